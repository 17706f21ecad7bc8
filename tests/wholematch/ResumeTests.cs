/*
 * Checks that a match can be taken up again from the server's MatchRecord, and that changes and
 * results agree between the record and the running match. Start, inherited from the base class,
 * plays a match that fills the record; a test then copies or edits it and hands it back through
 * Resume, Receive or a packet reader. Where a finished or half-finished match is only needed as
 * data, the stage is disposed at once and the record is rewritten by hand. Other tests build their
 * packets themselves and look at what the reader makes of them.
 */
using Bench.Matches;
using Engine;
using Match;
using Match.UI;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.WholeMatches;

/// <summary>What a server has kept of a match, and how the match goes on from it.</summary>
public class ResumeTests : KeptMatchTest
{
    /// <summary>What the board in the ballpark tells of a batter.</summary>
    static string OnBoard(GameManager match, Match.Player player)
    {
        // The text belongs to a throwaway object, so the wording comes from the real
        // SetBatterRecord without a ballpark.
        var text = new GameObject("Board").AddComponent<Text>();
        var display = new StadiumDisplay.SubDisplayUI { txt_BatterRecord = text };
        display.SetBatterRecord(player, match.gameSituation, match.gameInfo.inningType, GameMode.Season);
        return text.text;
    }

    [Theory]
    [InlineData(PlayStyle.AI)]
    [InlineData(PlayStyle.Simul)]
    public void A_match_goes_on_where_it_was_left(PlayStyle style)
    {
        // Doubles as the flag for the cut: empty means that the match has not been left yet.
        string left = "";
        using (var stage = Start(1, style))
        {
            // The current handler is kept so that its replacement below can still pass the turns
            // on to the record.
            var (match, report) = (stage.match, GameKeeper.onSendTurnEnd!);
            var relief = WantedChanges.Of(FieldType.Home, [new(1, match.homeTeam.pitchers[6]!.cardTID, match.homeTeam.pitcher!.cardTID)]);
            // A long frame of a fast-forwarded match would pass over the state.
            float frameTime = stage.frameTime;
            stage.frameTime = 0.005f;
            Assert.True(stage.RunUntil(() => match.gameInfo.inning == 2 && stage.state == GameStateType.BatterAdmission));
            stage.frameTime = frameTime;
            // In a match played from its start the board words a batter differently from
            // Hud.BatterToday. After resuming, the two must agree for batters with an at-bat.
            Assert.DoesNotContain(match.attackTeam.batters, player => player != null && OnBoard(match, player) == Hud.BatterToday(player));
            // The change is granted by the keeper, which enters it in the record, and then made in
            // the scene from the granted values, so both sides know the same reliever.
            var change = Assert.Single(new Keeper(record).ChangePlayers(relief).changes);
            match.gameAct.change.ChangePlayer(FieldType.Home, [new(change.inning, change.inCardTID, change.outCardTID)]);
            match.SetGameState(GameStateType.ChangePlayer, true);
            // Once the match has been left, turns are answered with OK and no longer reported, so
            // the record stays at the cut while the stage runs out.
            GameKeeper.onSendTurnEnd = () =>
            {
                if (left != "")
                    return Result.OK;
                var result = report();
                // The cut needs the third inning or later, an unfinished half and a runner on
                // first, so that there is a score, an out count and a base to restore. It comes
                // after the report, so the record includes this turn. Going through bytes makes
                // the resumed match start from what is stored and not from the live object.
                if (match.gameInfo is { inning: >= 3, outCount: < 3 } && record.match.runners.first.cardTID > 0)
                    (left, record) = (State(match), MatchRecord.FromBytes(record.ToBytes()));
                return result;
            };
            Assert.True(stage.RunUntil(() => left != ""), string.Join('\n', stage.watcher.faults));
        }
        using var resumed = Resume(style);
        Assert.Equal(left, State(resumed.match));
        // The relief made before the cut must not come back as a change still to be made.
        Assert.Empty(resumed.match.gameAct.change.defenseTeamChangeList.Concat(resumed.match.gameAct.change.offenseTeamChangeList));
        // A batter without a record is left out too, since comparing null with 0 gives false.
        foreach (var player in resumed.match.attackTeam.batters.OfType<Match.Player>().Where(player => player.batterRec?.AB > 0))
            Assert.Equal(Hud.BatterToday(player), OnBoard(resumed.match, player));
        int inning = resumed.match.gameInfo.inning;
        Assert.True(resumed.RunUntil(() => resumed.match.gameInfo.inning > inning), string.Join('\n', resumed.watcher.faults));
        Assert.Equal(Counters(resumed.match.gameRecorder.awayTeam.GetTeamRecord()), Counters(record.Records(FieldType.Away)));
        // The keeper throws at a turn that can't follow the one before.
        Assert.True(resumed.PlayToEnd(), string.Join('\n', resumed.watcher.faults));
        Assert.Equal((true, resumed.match.gameInfo.awayScore), (record.isOver, record.Score(FieldType.Away)));
    }

    [Fact]
    public void The_server_knows_at_once_who_has_the_win_in_hand_when_he_is_replaced()
    {
        using var stage = Start(1, PlayStyle.AI);
        var match = stage.match;
        // Waits for a moment between pitches when the fielding side leads, because only then does
        // its pitcher have a win in hand.
        Assert.True(
            stage.RunUntil(() => stage.state == GameStateType.Ready2Hit && Lead(match) > 0),
            string.Join('\n', stage.watcher.faults)
        );
        var starter = match.defenseTeam.pitcher!;
        // Eighteen outs are six innings, more than the five a starter needs for a win.
        starter.recorder!.SetRecord(PitcherRecord.Type.Outs, 18, false);
        var reliever = match.defenseTeam.pitchers[6]!;
        var change = new ChangeData(match.gameInfo.inning, reliever.cardTID, starter.cardTID);
        GameKeeper.OnSend_INGAME_PLAYER_CHANGE(match.defenseTeam.fieldType, [change]);
        Assert.True(stage.RunUntil(() => match.defenseTeam.pitcher == reliever));
        // The match is still running here, so the winner must have been noted at the change and
        // not at the end.
        Assert.Equal(starter.cardTID, record.match.winPitcherID);

        // The lead from the fielding side's view. At home 3, away 1 it is 2 while the home team
        // fields and -2 while the away team does.
        static int Lead(GameManager match) =>
            (match.gameInfo.homeScore - match.gameInfo.awayScore) * (match.defenseTeam == match.homeTeam ? 1 : -1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pinch_runner_takes_over_the_base_whichever_server_grants_him(bool isRelay)
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = "1" });
        var match = stage.match;
        Assert.True(stage.RunUntil(() => stage.state == GameStateType.Ready2Hit));
        var (leaving, entering) = (match.playerMgr.GetPlayer(E_PLAYER_POSITION.ePP_RUNNER_1B)!, match.attackTeam.batters[9]!);
        var change = new SubstitutionRow
        {
            inning = 1,
            outCardTID = leaving.cardTID,
            inCardTID = entering.cardTID,
        };
        var granted = new GrantedChanges { changes = [change] };
        // The same bytes are given to both readers, so the two rows differ only in the method that
        // reads them.
        byte[] answer = [0, .. PlayRecord.Of(granted).bytes];
        var read = isRelay ? AX.OnRecv_A_MATCH_INGAME_PLAYER_CHANGE : (Func<PacketReader, Result>)GX.OnRecv_A_MATCH_PLAYER_CHANGE;
        Assert.True(read(new PacketReader(answer)).isOK);
        // Reading the answer does not swap the runner yet; this state makes the change.
        match.SetGameState(GameStateType.ChangePlayer, true);

        var play = stage.Play(new() { hit = BattedBall.Fly(-25, 122) })!;
        Assert.Empty(stage.watcher.faults);
        // The fly leaves the park with a man on first, which makes two runs. The runner's run goes
        // to the player who entered and not to the one he replaced.
        Assert.Equal((2, 1, 0), (play.runs, entering.batterRec![BatterRecord.Type.Runs], leaving.batterRec![BatterRecord.Type.Runs]));
    }

    [Fact]
    public void The_relays_match_data_without_teams_is_a_failure()
    {
        AppMaster.Checking();
        // Only the mode is filled in, so loading has no teams to work with. The reader must report
        // that as failValue and not throw.
        var data = new AX.E_MATCH_DATA { match = new() { matchMode = GameMode.ExerciseMatch } };
        Assert.Equal(Result.failValue, AX.OnRecv_E_MATCH_DATA(new PacketReader(PlayRecord.Of(data).bytes), out _).client);
        Assert.Contains(TakeErrors(), static error => error.Contains("loading failed"));
    }

    [Fact]
    public void A_kept_match_can_be_finished_without_a_scene()
    {
        Start(1, PlayStyle.Simul).Dispose();
        var kept = record.match;
        // The away side's first batter becomes the runner on second, which is why the batting
        // index is moved on to 1.
        int runner = kept.away.players.Single(player => player.batterIndex == 0).cardTID;
        (kept.playInning, kept.outCount, kept.away.batterIndex) = (7, 1, 1);
        // A runner is kept together with the pitcher he reached base against, here the home
        // side's.
        kept.runners.second = new(runner, MatchRecord.Pitcher(kept.home)!.cardTID);
        // No side is given, and the default counts for the top half, as the last assertion shows.
        kept.scores = [new() { inning = 2, runs = 4 }];
        var data = Receive(PlayStyle.Simul);
        try
        {
            Match.Instance.Initialize(data, null, true);
            var match = Match.Instance.match;
            data.gameLoader!.ApplyMatchGame(match, true);
            Assert.Equal(kept.runners.second, match.gameKeeper!.runner_02Base);
            Match.Instance.matchSimulator!.Play();
        }
        finally
        {
            // Match.Instance is shared, so it is cleared even when an assertion above fails.
            Match.Instance.Destroy();
        }
        var board = data.gameResult.gameScore!;
        Assert.True(board.inning >= 9);
        // Play is taken up in the seventh inning, so innings 1 to 6 must still show just the four
        // kept runs in the second.
        Assert.Equal([0, 4, 0, 0, 0, 0], Enumerable.Range(1, 6).Select(inning => board.GetInningScore(inning, InningType.Top)));
    }

    /// <summary>
    /// A home lead in the bottom of the ninth decides at any out count, but in the top half only
    /// after the third out. A tie goes on, and the eighth inning is too early whatever the score.
    /// </summary>
    [Theory]
    [InlineData(9, InningType.Bottom, 1, 2, 3, true)]
    [InlineData(9, InningType.Top, 2, 2, 3, false)]
    [InlineData(10, InningType.Top, 3, 2, 3, true)]
    [InlineData(9, InningType.Bottom, 3, 3, 2, true)]
    [InlineData(9, InningType.Bottom, 3, 2, 2, false)]
    [InlineData(8, InningType.Bottom, 3, 2, 3, false)]
    public void A_decided_match_gives_its_result_instead(int inning, InningType half, int outs, int away, int home, bool isOver)
    {
        Start(1, PlayStyle.Simul).Dispose();
        var match = record.match;
        (match.playInning, match.playInningType, match.outCount, match.myFieldType) = (inning, half, outs, FieldType.Home);
        // The third entry belongs to neither side. Its nine runs must be left out, so the result
        // is still away to home.
        match.scores =
        [
            new() { inning = 1, runs = away },
            new()
            {
                inning = 2,
                side = FieldType.Home,
                runs = home,
            },
            new()
            {
                inning = 3,
                side = (FieldType)2,
                runs = 9,
            },
        ];
        Assert.Equal(isOver ? GX.matchIsOver : 0, GX.OnRecv_E_MATCH_DATA(new PacketReader(record.ToBytes())).client);
        var result = Info.matchDataMgr!.gameResult;
        Assert.Equal(isOver, result.isValid);
        // An undecided match leaves the result invalid, so there is no score to compare.
        if (isOver)
            Assert.Equal(
                (away, home, home > away ? MatchResult.Win : MatchResult.Lose),
                (result.awayScore, result.homeScore, result.matchResult)
            );
    }
}
