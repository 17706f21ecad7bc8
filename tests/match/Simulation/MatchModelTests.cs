/*
 * Checks the rules of the match model by putting a match straight into the state in question
 * instead of playing up to it. Most tests run inside InMatch, which sets up two clubs, starts the
 * game and tears it down again; they then set score, inning, outs or pitching records by hand and
 * ask the model for its decision. The derby test needs only the teams and works on setUp alone.
 */
using Engine;
using Match;
using static PlayerPosition;
using P = PitcherRecord.Type;

namespace Tests.Simulation;

public sealed class MatchModelTests : MatchModelTest
{
    [Fact]
    public void The_play_engine_counts_no_run_after_the_winning_one() =>
        InMatch(() =>
        {
            var info = match.gameInfo;
            // Seventeen changes lead from the top of the first to the bottom of the ninth.
            for (int half = 1; half < 18; half++)
                info.ChangeInning();
            Assert.Equal((9, InningType.Bottom), (info.inning, info.inningType));
            Assert.False(Tarq.Mechanism.Utility.IsWorkOff(false));
            // No half is given, so the run has to go to the home side, which is at bat, for the
            // next check to hold.
            info.AddScore(1);
            Assert.True(Tarq.Mechanism.Utility.IsWorkOff(false));
        });

    /// <summary>
    /// A null ending means that the game goes on: in the eighth whatever the score, in the top of
    /// the ninth unless the home side leads after three outs, and in the bottom of the ninth on a
    /// tie. A home lead there ends it even with nobody out, and a tie ends it only in the twelfth.
    /// </summary>
    [Theory]
    [InlineData(8, InningType.Bottom, 3, 0, 9, null)]
    [InlineData(9, InningType.Top, 3, 2, 3, GameStateType.WinningDefense)]
    [InlineData(9, InningType.Top, 3, 3, 2, null)]
    [InlineData(9, InningType.Bottom, 0, 2, 3, GameStateType.GoodBye_Hit)]
    [InlineData(9, InningType.Bottom, 2, 3, 2, null)]
    [InlineData(9, InningType.Bottom, 3, 3, 2, GameStateType.WinningDefense)]
    [InlineData(9, InningType.Bottom, 3, 4, 4, null)]
    [InlineData(12, InningType.Bottom, 3, 4, 4, GameStateType.Draw)]
    public void How_a_game_ends(int inning, InningType half, int outs, int away, int home, GameStateType? ending) =>
        InMatch(() =>
        {
            var info = match.gameInfo;
            info.AddScore(away, InningType.Top);
            info.AddScore(home, InningType.Bottom);
            (info.inning, info.inningType) = (inning, half);
            info.SetOutCount(outs);
            // The ending state is asked for only when the game is over; otherwise null stands for
            // it.
            Assert.Equal(ending, info.IsGameEnd() ? match.GetEndingState() : null);
        });

    // The home side leads throughout; each number is the outs of one of its pitchers.
    [Theory]
    [InlineData(3, new[] { 18, 6, 3 }, "W H S")]
    [InlineData(3, new[] { 15, 2, 10 }, "W - S")]
    [InlineData(1, new[] { 14, 10, 3 }, "- W S")]
    [InlineData(6, new[] { 18, 6, 3 }, "W - -")]
    [InlineData(6, new[] { 18, 9 }, "W S")]
    [InlineData(6, new[] { 15, 9, 3 }, "W H -")]
    [InlineData(2, new[] { 27 }, "W")]
    public void Win_save_and_holds(int lead, int[] outs, string expected) =>
        InMatch(() =>
        {
            var team = match.homeTeam;
            match.gameInfo.AddScore(lead, InningType.Bottom);
            // Lets the recorder note the lead while the starter is still in, before any reliever
            // comes.
            match.gameRecorder.ChangeScore();
            var staff = new List<Match.Player>();
            // The outs are booked directly, without plays, and add up to 27 in every row. Fifteen
            // outs win for the starter and fourteen do not. With a lead of six, a last man with
            // nine outs has a save and one with three has none.
            foreach (int made in outs)
            {
                // The first pass keeps the starter; after him the relievers are pitchers[5] and
                // then pitchers[6].
                if (staff.Count > 0)
                    Assert.True(team.ChangePlayer(1, team.pitcher!.cardTID, team.pitchers[4 + staff.Count]!.cardTID));
                staff.Add(team.pitcher!);
                team.pitcher!.recorder!.AddRecord(P.Outs, made);
            }
            // The second call must credit nothing.
            GameRecorder.OnGameEnd();
            GameRecorder.OnGameEnd();
            Assert.Equal(expected, string.Join(' ', staff.Select(pitcher => Decision(pitcher.pitcherRec!))));
            // Exactly one loss, although the end of the game has been reported twice.
            Assert.Equal(1, match.awayTeam.pitcher!.pitcherRec![P.Lose]);
            // A shutout goes only to a man who got all 27 outs himself; the away side has not
            // scored in any row.
            Assert.Equal(outs.Length == 1 ? 1 : 0, staff[0].pitcherRec![P.SHO]);
        });

    /// <summary>
    /// One letter for each credit, so a double win would show as "WW"; a pitcher without any gives
    /// "-".
    /// </summary>
    static string Decision(PitcherRecord record) =>
        (new string('W', record[P.Win]) + new string('H', record[P.Hold]) + new string('S', record[P.Save])).PadRight(1, '-');

    [Fact]
    public void A_dropped_third_strike_is_no_out_and_a_run_after_an_error_is_unearned() =>
        InMatch(() =>
        {
            var (batter, pitcher) = (match.attackTeam.curBatter!, match.defenseTeam.pitcher!);
            GameRecorder.OnEnterAtBat(batter, pitcher);
            // The strikeout must count for the pitcher although no out is made, hence 1 and 0 in
            // the check below.
            GameRecorder.OnStrikeOut(batter, isOut: false);
            GameRecorder.OnEnterAtBat(batter, pitcher);
            GameRecorder.OnBaseByError(batter);
            // Index 9 is the first man beyond the nine of the lineup, whose places run from 0 to
            // 8.
            var pinchRunner = match.attackTeam.batters[9]!;
            // The runner is replaced before he scores, so the run stays unearned only if the error
            // is remembered for his place and not just for the man.
            Assert.True(match.attackTeam.ChangePlayer(1, batter.cardTID, pinchRunner.cardTID));
            GameRecorder.OnRunsSocred(pinchRunner);
            var record = pitcher.pitcherRec!;
            Assert.Equal((1, 0, 0), (record[P.PStrikeOut], record[P.Outs], record[P.ER]));
            // The pinch runner takes over place 0 as its second man, and the run is his own.
            Assert.Equal(
                (0, 2, 1),
                (pinchRunner.batterRec!.lineup, pinchRunner.batterRec.order, pinchRunner.batterRec[BatterRecord.Type.Runs])
            );
        });

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Applying_the_books_list_gives_the_edited_field(int seed) =>
        InMatch(() =>
        {
            var random = new Random(seed);
            var (team, book) = (match.defenseTeam, match.gameAct.change.manager);
            book.Start(false);
            // The upper bound is exclusive, so this draws from 1 to 8 and never the pitcher at 0.
            int Fielder() => book.mainPlayers![random.Next(1, 9)].cardTID;
            Assert.False(book.Change(Fielder(), team.pitcher!.cardTID));
            Assert.True(book.Change(book.subPitchers[0].cardTID, team.pitcher.cardTID));
            Assert.True(book.Change(book.subBatters[0].cardTID, Fielder()));
            // The two draws may hit the same man, so the result of the change is not checked;
            // whatever the book holds afterwards is what counts.
            for (int i = 0; i < 4; i++)
                book.Change(Fielder(), Fielder());
            // Copied before the changes are completed, so that the field can be compared with the
            // list as it was edited.
            int[] edited = [.. book.mainPlayers!.Select(entry => entry.cardTID)];
            Assert.True(book.IsChanged());

            Assert.True(book.ChangeComplete(1, out var changes));
            match.gameAct.change.ChangePlayer(team, changes);
            // Compares man by man, which needs the book's list to run in the order of the
            // positions from the pitcher on.
            Assert.Equal(edited, Enumerable.Range(0, 9).Select(i => team.GetDefender(PlayerPosition.P + i)!.cardTID));
            Assert.False(book.IsChanged());
        });

    [Fact]
    public void The_closer_comes_for_the_ninth_but_not_before_three_batters() =>
        InMatch(() =>
        {
            match.gameInfo.AddScore(2, InningType.Bottom);
            match.gameInfo.inning = 9;
            var starter = match.homeTeam.pitcher!;
            starter.IncPitchCount(8);
            // Two batters faced keep the starter in although the ninth with a lead of two calls
            // for the closer; the third one, added below, frees the change.
            starter.recorder!.AddRecord(P.OpponentBat, 2);
            Assert.Null(GameAct.GetPitcherChange(match));
            starter.recorder.AddRecord(P.OpponentBat);
            Assert.Equal(CP, GameAct.GetPitcherChange(match)!.pitcherPos);
        });

    [Theory]
    [InlineData(9, 0, null)]
    [InlineData(9, 3, CP)]
    [InlineData(8, 0, CP)]
    public void A_reliever_who_came_in_for_the_ninth_stays_unless_runs_score(int enterInning, int earnedRuns, PlayerPosition? next) =>
        InMatch(() =>
        {
            var team = match.homeTeam;
            match.gameInfo.AddScore(2, InningType.Bottom);
            match.gameInfo.inning = 9;
            // A man who enters in the ninth comes with two out; the one from the eighth meets the
            // ninth with nobody out.
            match.gameInfo.SetOutCount(enterInning == 9 ? 2 : 0);
            Assert.True(team.ChangePlayer(enterInning, team.pitcher!.cardTID, team.pitchers[5]!.cardTID));
            team.pitcher.IncPitchCount(12);
            team.pitcher.recorder!.AddRecord(P.OpponentBat, 4);
            team.pitcher.recorder.AddRecord(P.ER, earnedRuns);
            // Scripts the chance, so that the answer depends on the row and not on the seed.
            Chance.Play.Script(0);
            Assert.Equal(next, GameAct.DrawReliever(match)?.pitcherPos);
        });

    [Fact]
    public void Every_aim_lies_in_the_area_that_was_asked_for() =>
        InMatch(() =>
        {
            // The value total closes the enum's list of areas and is not one itself. Each area is
            // tried fifty times, with the second argument running from 0 to 98 in steps of two.
            for (var area = strikezoneArea.top_left; area < strikezoneArea.total; area++)
            for (int i = 0; i < 50; i++)
                Assert.Equal(area, MatchUtility.GetStrikeZoneArea(MatchUtility.GetPitchPos(area, 2 * i)));
        });

    [Fact]
    public void The_derby_batter_leads_off_for_another_club()
    {
        SetUp();
        var (batter, pitcher) = (setUp.homeTeam!.GetLineupBatter(3)!, setUp.homeTeam.GetLineupPitcher(2)!);
        Assert.True(Factory.Team.BuildHRDerby(setUp, FieldType.Away, setUp.awayTeamTID, batter, true, pitcher.cardTID));
        Assert.Equal((batter.cardTID, pitcher.cardTID), (setUp.awayTeam!.GetLineupBatter(0)!.cardTID, setUp.awayTeam.startPitcherTID));
        // Leading off for the away club must not alter his place in his own lineup.
        Assert.Equal(3, batter.batterIndex);
    }
}
