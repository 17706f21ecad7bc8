/*
 * Plays season games in the match scene, breaks them off in various ways, and checks that they go
 * on where they stopped and count once. Most tests have the same course: start a game from the
 * hub, wait for a certain moment, leave, call Restart, then resume and compare with what was noted
 * before. TakePitchesUntil drives a game batted by hand, Situation sums up its state in a line,
 * and AssertCountedOnce closes the tests that play a game to its end.
 */
using Engine;
using Match;
using Net;
using Season;
using Server;
using Page = Season.SceneType;

namespace Tests.Seasons;

/// <summary>From the hub into the match scene, and back through the result.</summary>
public class PlayedSeasonTests : SeasonTest
{
    /// <summary>
    /// Null while the scene is loading or already destroyed, so the conditions below can be asked
    /// at any time and are simply false until there is a game.
    /// </summary>
    static GameManager? match => AppScene.scene is GamePlayScene { isLoading: false, isDestroyed: false } ? Instance.gameMgr : null;

    static string Situation() =>
        $"{match!.gameInfo.inning} {match.gameInfo.inningType} {match.gameInfo.awayScore}-{match.gameInfo.homeScore}";

    /// <summary>Asks for every pitch and takes it.</summary>
    static void TakePitchesUntil(Func<bool> holds)
    {
        // Gives up after 3000 waits of half a second, 1500 seconds in all, and then reports what
        // the screen shows.
        for (int waits = 0; !holds(); waits++)
        {
            Assert.True(waits < 3000, ScreenText.Describe());
            // Space is struck only in a game played by hand, and not from the release of a pitch
            // to the end of its throw.
            if (match is { isManualGame: true } && match.GetGameState() is not (>= GameStateType.ThrowRelease and <= GameStateType.Throw))
                user.Strike(Key.Space);
            user.Wait(0.5f);
        }
    }

    void AssertCountedOnce()
    {
        player.Do(static () =>
        {
            // Each game gives one pitcher a win and one a loss, so over all teams both sums equal
            // the number of games in the round. A result applied twice would double them, and the
            // user's gameCount would be 2 instead of 1.
            var pitchers = season.teamMgr.teams.SelectMany(static team => team.recordInfo.pitcherRecords).ToList();
            Assert.Equal((2, 1), (season.roundNumber, season.userTeam!.rankInfo.gameCount));
            Assert.Equal(Season.Config.dayMaxMatchCount, pitchers.Sum(static record => record[PitcherRecord.Type.Win]));
            Assert.Equal(Season.Config.dayMaxMatchCount, pitchers.Sum(static record => record[PitcherRecord.Type.Lose]));
        });
        Assert.Equal((Season.Config.dayMaxMatchCount, storedGold), (storedGames, shownGold));
        AssertSameAfterRestart();
    }

    [Fact]
    public void Games_that_an_older_schedule_gave_to_the_other_park_keep_their_results()
    {
        player.Do(static () => hands.PlayDay());
        // An UPDATE reads the old values on its right side, so this exchanges home and away in one
        // step without a spare column. Score and pitchers change sides with their teams, so each
        // game keeps its winner.
        world.Server(static () =>
            db.Run(
                $"""
                UPDATE season_game SET
                    (away, home, awayScore, homeScore, awayPitcher, homePitcher) = (home, away, homeScore, awayScore, homePitcher, awayPitcher)
                """
            )
        );
        AssertSameAfterRestart();
        player.Do(static () => hands.PlayDay());
        // The season begins in round 1, so two days lead to round 3. The second day shows that the
        // exchanged games don't keep the season from going on.
        Assert.Equal(3, player.Get(static () => season.roundNumber));
    }

    [Fact]
    public void A_played_game_goes_on_after_a_restart_also_once_one_of_its_players_was_replaced()
    {
        string situation = player.Get(static () =>
        {
            // Has to be set before the game starts: he takes over only in the eighth inning.
            season.ApplyPlayStartInning(8);
            hands.StartGame("Attack");
            TakePitchesUntil(static () => match is { isManualGame: true } && match.GetGameState() == GameStateType.Ready2Hit);
            Assert.Equal((8, true), (match!.gameInfo.inning, match.attackTeam.isMyTeam));
            // One out is awaited, so that the resumed game has something to lose: a half inning
            // begun anew would show none.
            TakePitchesUntil(static () => match.gameInfo.outCount == 1 && match.GetGameState() == GameStateType.Ready2Hit);
            return Situation();
        });
        // The swap is made on the server while the game is broken off, so the resumed game meets a
        // lineup that has changed since it began.
        ReplaceFirstBatter();
        Restart();
        player.Do(() =>
        {
            hands.ResumeGame();
            hands.WaitForMatch();
            Assert.Equal((situation, 1), (Situation(), match!.gameInfo.outCount));
            TakePitchesUntil(static () => hands.IsAt(Page.MatchResult));
            hands.LeaveResult();
        });
        AssertCountedOnce();
    }

    void ReplaceFirstBatter() =>
        world.Server(static () =>
        {
            // The new card is of the same kind but has its own uid, so whatever looks for the old
            // uid in the lineup no longer finds it.
            var batter = UserData.Team(db, Account.Load(db, account)!).roster.GetLineupBatters()[0];
            var swap = new GProtocol.R_LINEUP_SWAP_INVEN
            {
                leaving = new() { cardUID = batter.cardUID },
                entering = new() { cardUID = Cards.Create(db, account, new(batter.cardTID)).uid },
            };
            servers.Run((LineupChanges changes) => changes.R_LINEUP_SWAP_INVEN(swap), account);
        });

    /// <summary>He bats only, from an inning on. Before he leaves he has changed nothing, his mind, or his mind twice.</summary>
    [Theory]
    [InlineData(1, "", nameof(PlayModuleType.SingleSimulation))]
    [InlineData(1, "Watch", nameof(PlayModuleType.SingleView))]
    [InlineData(1, "Watch Play", nameof(PlayModuleType.SingleView))]
    [InlineData(5, "Play Play", nameof(PlayModuleType.SingleSimulation))]
    public void A_game_goes_on_in_the_way_in_which_it_was_left(int startInning, string choices, string expected)
    {
        // The first choice tells where he must stand before he can make it. "Watch" is chosen
        // while batting by hand, so the game is played up to his first pitch. "Play Play" is
        // chosen while the game is simulated, here before the fifth inning.
        bool playsFirst = choices.StartsWith("Watch");
        // With no choices he leaves while the other side bats; with "Play Play" his own team is
        // batting.
        bool isAtBat = choices != "";
        player.Do(() =>
        {
            season.ApplyPlayStartInning(startInning);
            hands.StartGame("Attack");
            if (playsFirst)
                TakePitchesUntil(static () => match is { isManualGame: true } && match.GetGameState() == GameStateType.Ready2Hit);
            else
                TakePitchesUntil(() => match is { isSimulationGame: true } && match.attackTeam.isMyTeam == isAtBat);
            // All of them before the server has answered. An error in the log would fail the test.
            foreach (string choice in choices.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                // Looked up anew for each choice, as the one before may have changed what is
                // shown.
                var menu = ScreenUser.Shown<Match.UI.GameMenuUI>()!;
                if (choice == "Watch")
                    menu.OnViewMode();
                else
                    menu.OnManualMode();
            }
            user.Wait(0.1f);
        });
        Restart();
        player.Do(() =>
        {
            hands.ResumeGame();
            hands.WaitForMatch();
            Assert.Equal(expected, $"{Instance.playModuleType}");
        });
    }

    /// <summary>However he leaves in mid-play, that pitch is thrown again.</summary>
    [Theory]
    [InlineData("by the menu")]
    [InlineData("by closing the window")]
    [InlineData("for another page")]
    public void A_play_that_still_runs_does_not_count(string leaving)
    {
        int pitches = player.Get(() =>
        {
            hands.StartGame("Watch");
            user.Until("a ball in play", static () => match?.GetGameState() == GameStateType.Control);
            // The ball is already in play, so its pitch is in this number: if 12 is read here, the
            // resumed game must show 11.
            int thrown = match!.defenseTeam.pitcher!.pitchCount;
            if (leaving == "by the menu")
            {
                // The menu asks before it leaves, the other two ways don't.
                match.gameInterface.OnGameExit();
                user.Press("MessagePopupUI/Ok");
            }
            else if (leaving == "for another page")
                AppScene.Load(global::SceneType.MainMenuScene, true);
            else
                World.Quit();
            return thrown;
        });
        Restart();
        player.Do(() =>
        {
            hands.ResumeGame();
            hands.WaitForMatch();
            Assert.Equal(pitches - 1, match!.defenseTeam.pitcher!.pitchCount);
        });
    }

    [Fact]
    public void A_watched_game_outlives_a_lost_substitution_and_keeps_its_decisions_when_left_at_the_last_out()
    {
        player.Do(static () =>
        {
            hands.StartGame("Watch");
            // The answer can be lost only while the request is on its way, so this waits for just
            // that moment.
            user.Until("a substitution", static () => Packet.IsWaiting(PROTOCOL_TYPE.R_MATCH_PLAYER_CHANGE));
            user.LoseAnswer(PROTOCOL_TYPE.A_MATCH_PLAYER_CHANGE);
        });
        BreakOff();
        player.Do(static () =>
        {
            hands.ResumeGame();
            hands.WaitForMatch();
            // The answer was lost but the substitution was not: the game that the server hands
            // back contains it.
            Assert.NotEmpty(
                Instance.dataMgr!.gameLoader!.awayTeamInfo.changeDatas!.Concat(Instance.dataMgr.gameLoader.homeTeamInfo.changeDatas!)
            );
            // Reports after the turn that decides the game get lost. A walk-off home run has no ceremony, so there is one at once.
            var send = GameKeeper.onSendTurnEnd!;
            bool isDecided = false;
            GameKeeper.onSendTurnEnd = () =>
            {
                // Uses isDecided as the turn before left it. The turn that ends the game is
                // therefore still sent, and only those after it are answered with OK without
                // reaching the server.
                var result = isDecided ? Result.OK : send();
                isDecided = match!.gameInfo.IsGameEnd();
                return result;
            };
            // He leaves a moment after the last out, before the game has come to its result by
            // itself.
            user.Until("the last out", () => isDecided);
            user.Wait(0.1f);
        });
        AssertOnlyNetworkErrors();
        Restart();
        player.Do(static () =>
        {
            // No wait for the match here: the game is already decided, so resuming it leads to the
            // result.
            hands.ResumeGame();
            hands.LeaveResult();
        });
        AssertCountedOnce();
    }

    /// <summary>The answer finds another scene. An error in the log would fail the test.</summary>
    [Fact]
    public void A_game_can_be_left_while_it_asks_for_the_next_half_inning() =>
        player.Do(static () =>
        {
            hands.StartGame("Watch");
            hands.WaitForMatch();
            // Leaves just as the half inning ends, while the request for the next one is still
            // open.
            user.LeaveAsHalfEnds();
            user.WaitFor("SeasonMainSceneUI");
            hands.Settle();
        });

    [Fact]
    public void A_derby_batted_by_hand_goes_on_after_a_restart_and_the_all_star_game_follows()
    {
        const int exitText = 9002025;
        player.Do(static () =>
        {
            while (!season.isPlayHRDerby)
                hands.PlayDay();
            StepUpToBat();
            match!.gameInterface.OnGameExit();
            Assert.Equal(Manage.Utility.GetString(exitText), user.Read("MessagePopupUI/Message"));
            // Declines to leave, so the derby goes on and its clock runs down.
            user.Press("MessagePopupUI/Cancel");
            user.Until("half the time is gone", static () => season.hrDerbyMgr!.GetUserPlayRound()!.GetUserPlayer()!.remainTime < 30);
            user.Wait(0.1f);
        });
        Restart();
        player.Do(static () =>
        {
            StepUpToBat();
            // The clock goes on from just under 30 and isn't set back to the full time. The lower
            // bound allows for what runs off while he steps up again.
            Assert.InRange(season.hrDerbyMgr!.info.remainTime, 20, 30);
            // He never swings, so sooner or later he is out.
            while (!hands.IsAt(Page.HRDerbyResult))
            {
                user.Wait(0.5f);
                // The button can be pressed only between turns, so it is tried every half second
                // and left alone while someone bats.
                if (ScreenUser.Shown<Match.UI.HRDerbyVersusUI>() is { button_Next.interactable: true } versus)
                    versus.OnClick();
            }
            Assert.False(season.hrDerbyMgr!.hrDerby.GetChampion()!.isUserCtrl);
            hands.TurnPages(Page.HRDerbyResult, "HRDerbyResultSceneUI");
            hands.StartGame("Watch");
            hands.WaitForMatch();
            // "Watch" was pressed, yet the all-star game runs as a simulation.
            Assert.Equal((true, PlayModuleType.SingleSimulation), (Instance.dataMgr!.isAllStar, Instance.playModuleType));
            user.Until("a pitch", static () => match!.GetGameState() == GameStateType.Ready2Hit);
            user.Wait(0.1f);
        });
        Restart();
        player.Do(static () =>
        {
            hands.ResumeGame();
            hands.LeaveResult();
            // The all-star game, resumed and finished, must not be offered a second time.
            Assert.False(season.isPlayAllStar);
        });
        Assert.Equal(storedGold, shownGold);
        AssertSameAfterRestart();

        static void StepUpToBat()
        {
            // A derby is entered again through its own start page, not by ResumeGame. Cancel
            // declines to have all rounds played at once, which leaves him to bat.
            user.Press("SeasonMainSceneUI/Play");
            user.Press("HRDerbyStartSceneUI/Play");
            user.Press("MessagePopupUI/Cancel");
            user.Press("HRDerbyVersusUI/Next");
        }
    }
}
