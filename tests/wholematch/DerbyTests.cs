/*
 * Plays a home run derby through the scene, and checks the tournament's bookkeeping and the
 * contact scale without one. PlayedDerby runs one pairing per call and keeps its state between
 * calls, so the pairings of a test build on each other. Its callback receives the name of each
 * screen shown, which one test uses to gather complaints and the picture test to save images.
 */
using Engine;
using Match;

namespace Tests.WholeMatches;

public sealed class DerbyTests : EngineTest
{
    [Fact]
    public void A_tie_is_played_again_a_win_leads_on_and_a_loss_ends_the_derby()
    {
        Host.platform = new HeadlessPlatform();
        var user = new ScreenUser();
        // Gathered during play and asserted at the end, so that one bad screen does not hide the
        // next.
        List<string> complaints = [];
        using var played = new PlayedDerby(screen =>
        {
            complaints.AddRange(Legibility.Complaints(screen));
            if (screen == "home-run" && !Match.Instance.match.gameSound.IsPlaying(EffectSoundType.BurningCrowd))
                complaints.Add("home-run: nobody is on his feet");
        });
        var batter = played.derby.players.FindUserControlPlayer()!;

        // Nobody scores, so the pairing ends 0:0 and round 1 is played again.
        played.PlayPairing(swings: false, rivalHomeRuns: 0);
        Assert.Equal((true, 1), (played.derby.info.isDrawRound, played.derby.roundNumber));
        // Concentration rises by 5 from 50 with each pitch let go: 6 pitches give 80, and from 10
        // on it stays at 100.
        Assert.Equal(Math.Min(100, 50 + 5 * played.pitches), played.derby.info.concentrate);

        played.PlayPairing(swings: true, rivalHomeRuns: 0);
        Assert.True(batter is { result: 1, totalCount: > 0 });
        // Pairs of round and pairing. The tie and its replay both report (1, 1), then the other
        // three pairings of the round follow.
        Assert.Equal([(1, 1), (1, 1), (1, 2), (1, 3), (1, 4)], played.reported);

        // No home runs against two is a loss in round 2. The result stays at the one win, and the
        // rest of the derby is still reported up to the final, (3, 1).
        played.PlayPairing(swings: false, rivalHomeRuns: 2);
        Assert.Equal((1, HRDerbyStatus.Ending), (batter.result, played.derby.info.status));
        Assert.Equal([(2, 1), (2, 2), (3, 1)], played.reported[5..]);
        Assert.Equal(GameStateType.GameExit, played.state);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_round_stops_at_a_tie_and_counts_no_pairing_twice()
    {
        Host.platform = new HeadlessPlatform();
        AppMaster.Checking();
        var manager = new global::Season.HRDerbyManager(1);
        manager.ApplyRounds();
        for (int number = 1; number <= 8; number++)
            manager.ApplyRanker(Factory.Player.BuildNewCard(1240101), number, number, false);
        var first = manager.rounds.GetRounds(1);
        void Score(int pairing, int away, int home)
        {
            first[pairing].awayPlayer!.SetHomerun(away, 0, 0, 0);
            first[pairing].homePlayer!.SetHomerun(home, 0, 0, 0);
        }
        Score(0, 4, 2);
        Score(1, 3, 3);
        Score(2, 0, 1);
        Score(3, 1, 5);
        // Pairing 1 is tied at 3:3, so the round stops there: pairings 2 and 3 have scores but no
        // result yet.
        Assert.False(manager.rounds.RoundFinish(1));
        Assert.Equal([true, true, false, false], first.Select(pairing => pairing.isResult));

        first[1].OnRematch();
        Score(1, 2, 1);
        Assert.True(manager.rounds.RoundFinish(1));
        Assert.Equal([(1, 5), (2, 6)], manager.rounds.GetRounds(2).Select(next => (next.awayPlayer!.number, next.homePlayer!.number)));
        // RoundFinish has run twice, yet the 4 home runs of pairing 0 are counted once and not as
        // 8. The 5 are 3 from the tie and 2 from the rematch.
        Assert.Equal([4, 5], manager.players.players.Take(2).Select(entrant => entrant.totalCount));
    }

    /// <summary>
    /// The rows sit at the edges of the steps: 20 still gives 60 and 21 gives 65, while 101 shows
    /// that the scale stops at 100.
    /// </summary>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(20, 60)]
    [InlineData(21, 65)]
    [InlineData(91, 100)]
    [InlineData(100, 100)]
    [InlineData(101, 100)]
    public void Concentration_scales_contact(int concentration, int percent)
    {
        Host.platform = new HeadlessPlatform();
        AppMaster.Checking();
        Assert.Equal(percent, HomerunDerbyModule.ContactScale(concentration));
    }
}

public sealed class DerbyPictures : WindowTest
{
    [WindowTheory]
    [InlineData(Option.Language.Type.ENG)]
    [InlineData(Option.Language.Type.KOR)]
    public void A_pairing(Option.Language.Type language)
    {
        (Option.Language.system, Option.Language.player) = (language, language);
        // Numbers the pictures in the order they are shown, as in "derby-eng-01-home-run", so a
        // screen that comes twice keeps both.
        int shown = 0;
        using var played = new PlayedDerby(screen => Save($"derby-{language}-{++shown:d2}-{screen}".ToLower()));
        played.PlayPairing(swings: true, rivalHomeRuns: 0);
        Assert.True(played.pitches > 2);
    }
}
