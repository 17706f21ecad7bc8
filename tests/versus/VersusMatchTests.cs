/*
 * Plays league and ranked matches through the client's screens against running servers and
 * compares what both sides hold afterwards. A test gets a Player from world, shortens the match if
 * it must reach an end, presses Play, lets world.AwaitResult carry it to the result and then
 * checks the hub and the database. Code inside Do and Get works on that player's client, code
 * inside world.Server on rooms, accounts and db, so values pass between them as return values and
 * captured locals. Other tests give up, quit, cut a connection or restart the servers and check
 * for whom the game counts.
 */
using Engine;
using Match;
using Net;
using Server;
using Versus;
using static Tests.Driver.VersusHands;
using Player = Tests.Driver.Player;

namespace Tests.VersusPlay;

/// <summary>From the lobby through real matches on the relay, and back to the hub.</summary>
public class VersusMatchTests : WorldTest
{
    /// <summary>
    /// Ids of texts, resolved with Manage.Utility.GetString, so that the checks follow the client's
    /// own wording instead of repeating it.
    /// </summary>
    const int textNoWayBack = 1100094,
        textExit = 9002025,
        textLostAway = 102000305,
        textConnectionLost = 102000300,
        textNoServer = 116000001,
        textAllIsSaved = 113000104;

    /// <summary>
    /// This and the shorthands below read the state of the client whose Do or Get is running, so
    /// use them inside such a block.
    /// </summary>
    static DataManager dataMgr => VersusManager.Inst.matchDataMgr;
    /// <summary>
    /// Readable only after a result has come in: while grInfo is null the cast yields null, and the
    /// first member read from it throws.
    /// </summary>
    static MatchReward reward => (MatchReward)dataMgr.gameReward.grInfo!;
    static int leagueTickets => (int)simul.ticketInfo.heldCount;
    static int rankedTickets => (int)VersusManager.Inst.action.ticketInfo.heldCount;

    /// <summary>
    /// Leaves the client in the ranked hub with the week's opening screen gone, so that the caller
    /// can press Play at once. Tests with two players give them different teams.
    /// </summary>
    Player InRankedHub(string name, int team)
    {
        var player = world.EnterLobby(name, team);
        player.Do(static () =>
        {
            user.OpenRanked();
            user.WaitUntilGone("ActionWeekStartingUI");
        });
        return player;
    }

    /// <summary>What the client shows is what the server has.</summary>
    void AssertInStep(Player player)
    {
        // The id is fetched from the client first, because the block below runs on the server and
        // needs it to find the account.
        int id = player.Get(static () => UserInfo.Inst.accountID);
        var stored = world.Server(() =>
        {
            var who = Account.Load(db, id)!;
            return (who.gold, who.exp, who.Held(db, TicketRule.league.item), who.Held(db, TicketRule.ranked.item));
        });
        // The ticket shorthands are ints, so they are widened to long again to give both tuples
        // the same type.
        Assert.Equal(
            stored,
            player.Get(static () =>
                (UserInfo.Inst.gold, UserInfo.Inst.accountLevelUp.accuLevel.expPoint, (long)leagueTickets, (long)rankedTickets)
            )
        );
    }

    /// <summary>Lets the player's next match begin late, before any client has heard of its rules. Whole ones belong to the bench.</summary>
    void StartNextMatchIn(int inning, Player player)
    {
        int id = player.Get(static () => UserInfo.Inst.accountID);
        // No room exists before Play is pressed, so the hook stays set and tries again until
        // Shorten has succeeded, then removes itself. Call this before the match is started. There
        // is one hook, so a second call replaces a request that is still waiting.
        world.meanwhile = () =>
        {
            if (world.Server(() => Shorten(id, inning)))
                world.meanwhile = null;
        };
    }

    static bool Shorten(int account, int inning)
    {
        // Matches only a list of exactly one entry that has a room with a record. An account in no
        // room, or in several, answers false, and the caller tries again.
        if (servers.Memory<Rooms>().Of(account) is not [{ room.record.match: var rules }])
            return false;
        // Both numbers must agree on where play begins: with 9 the match opens in the ninth
        // inning.
        rules.startInning = rules.playInning = inning;
        return true;
    }

    /// <summary>The key counts once in half a second.</summary>
    static void Back()
    {
        // 0.6 seconds is just over that half second, so two calls in a row both count.
        user.Wait(0.6f);
        user.GoBack();
    }

    /// <summary>
    /// Goes from the open result screen over the page of rewards to the given hub. It needs a game
    /// that brings rewards, since it waits for that page; a game that counts for nobody goes
    /// straight to the hub and would time out here.
    /// </summary>
    static void LeaveResult(string hub)
    {
        // Nobody has won or lost a tie.
        Assert.Equal(dataMgr.gameResult.matchResult == Match.MatchResult.Draw ? 0 : 2, Engine.World.FindAll<WinLosePitcher>().Count());
        user.Press("MatchResultUI/Next");
        user.WaitFor("Rewards");
        user.Wait(0.5f);
        user.Strike(Engine.Key.Enter);
        user.WaitFor(hub);
        user.Settle();
    }

    [Fact]
    public void A_league_game_is_watched_paid_once_and_marks_its_opponent()
    {
        var player = world.EnterLobby("one");
        StartNextMatchIn(8, player);
        // Taken before the game so that the pay can be checked as a difference: a reward booked
        // twice, or not at all, breaks the sum below.
        long gold = player.Get(static () => UserInfo.Inst.gold);
        player.Do(static () =>
        {
            user.OpenLeague();
            user.Press("Opponent3/Select");
            user.Press("VersusSimulSceneUI/Play");
            user.WaitFor("VersusMatchStartSceneUI");
            Assert.False(user.Sees("MainTopUI") || user.Sees("VersusMatchStartSceneUI/Ranked"));
        });
        world.AwaitResult(player);
        player.Do(() =>
        {
            Assert.False(user.Sees("MainTopUI") || user.Sees("MainBottomUI"));

            // The game and the league have separate enums for a result. The cast goes by number,
            // so it holds only while both give win, loss and draw the same values.
            var (result, league) = ((Versus.MatchResult)dataMgr.gameResult.matchResult, reward.simulReward!);
            // The player may be on either side, so his own record is chosen by the field type of
            // his team.
            var own =
                dataMgr.userTeamInfo!.fieldType == FieldType.Home ? dataMgr.gameResult.homeTeamRecord! : dataMgr.gameResult.awayTeamRecord!;
            Assert.Equal(result, league.mResult);
            Assert.Equal(result == Versus.MatchResult.Win ? 10 : 0, league.gBonusPoint);
            Assert.Equal(gold + reward.gainMoney!.itemCount + reward.gainRecMoney!.itemCount, UserInfo.Inst.gold);
            user.Press("MatchResultUI/FullRecord");
            user.Press("MatchRecordPopupUI/Close");
            user.Press("MatchResultUI/Next");
            // The first key press returns from the rewards to the result screen. The second is
            // refused there with a toast, so the result is still open when LeaveResult presses
            // Next again.
            Back();
            Assert.False(user.Sees("Rewards"));
            Back();
            Assert.Equal(Manage.Utility.GetString(textNoWayBack), user.Read("ToastPopupUI/Message"));
            LeaveResult("VersusSimulSceneUI");
            CloseLevelUp();

            // Opponent3 is the third entry of the list. The other two still hold max, the value of
            // an opponent who hasn't been played.
            Assert.Equal([Versus.MatchResult.max, Versus.MatchResult.max, result], simul.players.lstPlayer.Select(static p => p.result));
            // The account is new, so its totals are those of this one game: one game played, and
            // pass experience equal to the points just gained.
            Assert.Equal((1, league.gainPoint), (simul.simulInfo.GetTotalGame(), simul.seasonPass.exp));
            user.Press("VersusSimulSceneUI/Stats");
            user.WaitFor("VersusRecordPopupUI");
            Assert.Equal(own.GetTeamBatterRecord().HIT, simul.record.teamBatterRecord!.HIT);
            // The type stands in both tuples only so that a failure names the figure that differs.
            foreach (
                var type in new[] { PitcherRecord.Type.Outs, PitcherRecord.Type.Win, PitcherRecord.Type.Lose, PitcherRecord.Type.Save }
            )
                Assert.Equal((type, own.GetTeamPitcherRecord()[type]), (type, simul.record.teamPitcherRecord![type]));
            Assert.Equal(
                own.GetTeamPitcherRecord()[PitcherRecord.Type.PStrikeOut],
                simul.missions.GetMission(Versus.Mission.Type.PStrikeOut)!.recordValue
            );
            user.Press("VersusRecordPopupUI/Close");
            user.Wait(1);
            user.GoBack();
            user.WaitFor("MainMenuSceneUI");
        });
        AssertInStep(player);
        // Mission progress isn't covered by AssertInStep, so the table is read directly: the one
        // game must have raised the total to exactly 1.
        Assert.Equal(
            1,
            world.Server(static () =>
                db.One($"SELECT total FROM progress WHERE kind = {(global::Mission.MissionKind.VersusGame)}", r => r.Int())
            )
        );
    }

    [Fact]
    public void A_league_game_whose_reports_the_server_cannot_follow_counts_for_nobody()
    {
        var player = world.EnterLobby("one");
        StartNextMatchIn(9, player);
        player.Do(static () =>
        {
            user.OpenLeague();
            user.Press("Opponent3/Select");
            user.Press("VersusSimulSceneUI/Play");
            // The delegate must be there before it can be wrapped; a match that has only a game
            // keeper isn't far enough yet.
            user.Until("the match runs", static () => match?.gameKeeper != null && GameKeeper.onSendTurnEnd != null);
            var send = GameKeeper.onSendTurnEnd!;
            int outs = 0;
            // Withholds the report of a turn in which the out count leaves zero. With counts of 0,
            // 0, 1, 2 the third report is dropped: the keeper is reset and OK is answered, so the
            // client plays on as if it had been sent. After a turn seen at 0 the same happens
            // again.
            GameKeeper.onSendTurnEnd = () =>
            {
                bool isLost = outs == 0 && match!.gameInfo.outCount > 0;
                // Updated only after isLost has been worked out, which needs the count of the turn
                // before.
                outs = match!.gameInfo.outCount;
                if (!isLost)
                    return send();
                match.gameKeeper!.Reset();
                return Result.OK;
            };
        });
        world.AwaitResult(player);
        player.Do(static () =>
        {
            // No page of rewards follows.
            user.Press("MatchResultUI/Next");
            user.WaitFor("VersusSimulSceneUI");
            // The held count stays at 4, as after a game that counts, because the ticket comes
            // back by mail and not straight into the account.
            Assert.Equal((0, 4), (simul.totals.GetTotalGame(), leagueTickets));
        });
        AssertTicketIsMailed(player, isRanked: false);
        AssertInStep(player);
    }

    /// <summary>A first game brings the second level.</summary>
    static void CloseLevelUp()
    {
        user.WaitFor("UserLevelUpViewUI");
        // The condition acts as well as asks: each try waits past the half second in which the key
        // is ignored, then goes back again if the view is still open.
        user.Until(
            "the new level has been seen",
            static () =>
            {
                user.Wait(0.6f);
                if (user.Sees("UserLevelUpViewUI"))
                    user.GoBack();
                return !user.Sees("UserLevelUpViewUI");
            }
        );
    }

    [Fact]
    public void Alone_in_the_queue_one_plays_against_a_computer_manager()
    {
        var player = InRankedHub("one", 1);
        StartNextMatchIn(9, player);
        player.Do(static () =>
        {
            LetBotPlay(1);
            user.Press("VersusActionSceneUI/Play");
            user.WaitFor("ActionMatchingUI");
            user.WaitFor("VersusMatchStartSceneUI/Ranked");
            Assert.False(user.Sees("ActionMatchingUI"));
            // The ticket is taken when the match is made, not when its result is booked.
            Assert.Equal(4, rankedTickets);
            // The user's team may be home or away, so the rival is whichever of the two isn't his.
            var rival = dataMgr.userTeamInfo == dataMgr.homeTeam ? dataMgr.awayTeam! : dataMgr.homeTeam!;
            Assert.StartsWith("CPU-", rival.teamName);
            Assert.Equal((ranked.rank, true), (dataMgr.userTeamInfo!.ranking, rival.ranking > 0));
        });
        world.AwaitResult(player);
        player.Do(static () => AssertHubShowsTheGame());
        AssertInStep(player);
    }

    /// <summary>Answers the points that the game has brought.</summary>
    static int AssertHubShowsTheGame()
    {
        var (result, game) = (dataMgr.gameResult.matchResult, reward.actionReward!);
        // Points are lost by a defeat and by nothing else; a draw must not come out below zero.
        Assert.Equal(result == Match.MatchResult.Lose, game.gainPoint < 0);
        LeaveResult("VersusActionSceneUI");
        // Holds for a first ranked game only, since it counts from the 1000 points of a new
        // player: a gain of 16 must show as 1016 in the hub and in the reward alike.
        Assert.Equal((1000 + game.gainPoint, game.sRankPoint), (ranked.rankPoint, ranked.rankPoint));
        Assert.Equal((1, result == Match.MatchResult.Win ? 1 : 0), (ranked.GetTotalGame(), ranked.winCount));
        Assert.Equal(game.winStreakCount, ranked.streakWinCount);
        return game.gainPoint;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Once_a_game_is_decided_the_window_closes_without_a_question_and_its_result_counts(bool isRanked)
    {
        // InLeagueGame returns with its match already running, while the ranked player is still in
        // the hub and has to be given a short match and started below.
        var player = isRanked ? InRankedHub("one", 1) : InLeagueGame(firstInning: 9);
        if (isRanked)
            StartNextMatchIn(9, player);
        int lead = player.Get(() =>
        {
            if (isRanked)
            {
                LetBotPlay(1);
                user.Press("VersusActionSceneUI/Play");
            }
            // The wait has to last through the rest of the match, hence the very long limit.
            user.timeoutSeconds = 60 * 60;
            user.Until("the celebration", static () => match is { isEnding: true });
            // Before a game is decided, closing the window asks a question first. Here the program
            // must be quitting at once.
            Host.Close();
            Assert.True(Host.isQuitting);
            int homeLead = match!.gameInfo.homeScore - match.gameInfo.awayScore;
            World.Quit();
            // Turns the score into the player's own lead. At home 3, away 5 the home lead is -2,
            // so an away player gets 2 and must find a win. A lead of 0 is a draw, which counts as
            // a game but as neither win nor loss.
            return match.homeTeam.isMyTeam ? homeLead : -homeLead;
        });
        world.Leave(player);
        // Long enough that the match can no longer be resumed, so what the hub shows next is what
        // the server has booked.
        world.Skip(TimeSpan.FromMinutes(2));
        player = world.Enter("one");
        player.Do(() =>
        {
            new Walk(user).SignIn(false);
            user.WaitFor("MainMenuSceneUI");
            // The new level shows that the server has paid the experience, although the client
            // never saw its result screen.
            CloseLevelUp();
            user.Settle();
            Assert.False(user.Sees("NoticeUI"));
            OpenHub(isRanked);
            var totals = VersusManager.Inst.GetMode(isRanked).totals;
            Assert.Equal((1, lead > 0 ? 1 : 0, lead < 0 ? 1 : 0), (totals.GetTotalGame(), totals.win, totals.lose));
        });
    }

    [Fact]
    public void Two_people_in_the_queue_meet_each_other()
    {
        Player[] players = [InRankedHub("one", 1), InRankedHub("two", 2)];
        // Both players share one room, so shortening it through the first account is enough.
        StartNextMatchIn(9, players[0]);
        players[0].Do(static () => LetBotPlay(1));
        players[1].Do(static () => LetBotPlay(2));
        foreach (var player in players)
            player.Press("VersusActionSceneUI/Play");
        foreach (var player in players)
        {
            player.WaitFor("VersusMatchStartSceneUI");
            // Either player may get the home side, so the names are sorted before they are
            // compared.
            Assert.Equal(
                ["Manager1", "Manager2"],
                player.Get(static () => new[] { dataMgr.awayTeam!.teamName, dataMgr.homeTeam!.teamName }).Order()
            );
        }
        foreach (var player in players)
            world.AwaitResult(player);
        var scores = players
            .Select(static player => player.Get(static () => (dataMgr.gameResult.awayScore, dataMgr.gameResult.homeScore)))
            .ToArray();
        Assert.Equal(scores[0], scores[1]);
        var points = players.Select(static player => player.Get(static () => AssertHubShowsTheGame())).Order().ToArray();
        // Sorted upwards, the loser comes first: -12 and 16 after a decided game, 2 for each after
        // a draw.
        Assert.Equal(scores[0].awayScore == scores[0].homeScore ? [2, 2] : [-12, 16], points);
        Assert.All(players, AssertInStep);
    }

    [Fact]
    public void A_ranked_game_that_is_given_up_costs_its_ticket_and_points_and_pays_nothing()
    {
        var player = InRankedHub("one", 1);
        player.Do(static () =>
        {
            long gold = UserInfo.Inst.gold;
            user.Press("VersusActionSceneUI/Play");
            user.timeoutSeconds = 60;
            user.Until("the first pitch is near", static () => match?.GetGameState() == GameStateType.Ready2Hit);
            // Closing the window and the game's own exit must ask the same question. The first is
            // cancelled to show that the match goes on, the second confirmed to give it up.
            Host.Close();
            Assert.Equal(Manage.Utility.GetString(textExit), user.Read("MessagePopupUI/Message"));
            user.Press("MessagePopupUI/Cancel");
            Assert.False(Host.isQuitting);
            match!.gameInterface.OnGameExit();
            Assert.Equal(Manage.Utility.GetString(textExit), user.Read("MessagePopupUI/Message"));
            user.Press("MessagePopupUI/Ok");
            user.WaitFor("MainMenuSceneUI");
            user.OpenRanked();
            Assert.False(user.Sees("NoticeUI"));
            // One loss, fewer than the 1000 points of a new player, one ticket gone and the gold
            // unchanged.
            Assert.Equal((1, true, 4, gold), (ranked.loseCount, ranked.rankPoint < 1000, rankedTickets, UserInfo.Inst.gold));

            // The next game starts like any other.
            user.Press("VersusActionSceneUI/Play");
            user.WaitFor("VersusMatchStartSceneUI");
        });
        AssertInStep(player);
    }

    [Fact]
    public void Whose_ranked_opponent_has_given_up_has_won_also_when_he_leaves()
    {
        Player[] players = [InRankedHub("one", 1), InRankedHub("two", 2)];
        foreach (var player in players)
            player.Press("VersusActionSceneUI/Play");
        // The order decides the outcome. Player 0 leaves first and must find (0, 1), wins before
        // losses; player 1 leaves a game already won and must find (1, 0).
        foreach (var (i, player) in players.Index())
            player.Do(() =>
            {
                user.timeoutSeconds = 60;
                user.Until("the match runs", () => match?.GetGameState() == GameStateType.Ready2Hit);
                match!.gameInterface.OnGameExit();
                Assert.Equal(Manage.Utility.GetString(textExit), user.Read("MessagePopupUI/Message"));
                user.Press("MessagePopupUI/Ok");
                user.WaitFor("MainMenuSceneUI");
                user.OpenRanked();
                Assert.Equal((i, 1 - i), (ranked.winCount, ranked.loseCount));
            });
    }

    [Fact]
    public void When_both_leave_a_ranked_game_at_once_one_has_won_it()
    {
        Player[] players = [InRankedHub("one", 1), InRankedHub("two", 2)];
        foreach (var player in players)
            player.Press("VersusActionSceneUI/Play");
        foreach (var player in players)
            player.Do(static () => user.Await("the match runs", static () => match?.GetGameState() == GameStateType.Ready2Hit));
        // Both questions are opened before either is answered, so that the two confirmations can
        // follow each other directly.
        foreach (var player in players)
            player.Do(static () =>
            {
                match!.gameInterface.OnGameExit();
                Assert.Equal(Manage.Utility.GetString(textExit), user.Read("MessagePopupUI/Message"));
            });
        // No frame passes between the two.
        foreach (var player in players)
            player.Do(static () => MessagePopupUI.main!.OnOk());
        foreach (var player in players)
        {
            player.WaitFor("MainMenuSceneUI");
            player.Do(static () => user.Settle());
        }
        var ends = players.Select(static player =>
            player.Get(static () =>
            {
                user.OpenRanked();
                return (ranked.winCount, ranked.loseCount);
            })
        );
        // Either of them may be the winner. Sorting puts the loser's (0, 1) first, so the check
        // asks only that there is one of each.
        Assert.Equal([(0, 1), (1, 0)], ends.Order());
    }

    /// <summary>At once, or after the time in which he could have come back.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Whoever_quits_the_program_in_a_league_game_learns_at_its_next_start_that_he_has_lost(int minutes)
    {
        var player = world.EnterLobby("one");
        player.Do(static () =>
        {
            user.OpenLeague();
            user.Press("Opponent3/Select");
            user.Press("VersusSimulSceneUI/Play");
            user.Until("the match runs", static () => match?.gameKeeper != null);
        });
        world.Leave(player);
        world.Skip(TimeSpan.FromMinutes(minutes));
        // The notice is shown once: the first visit must read it, the second must find none.
        for (int visit = 0; visit < 2; visit++)
        {
            player = world.Enter("one");
            player.Do(static () =>
            {
                new Walk(user).SignIn(false);
                user.WaitFor("MainMenuSceneUI");
                user.Settle();
            });
            string? notice = player.Sees("NoticeUI/Text") ? player.Read("NoticeUI/Text") : null;
            Assert.Equal(visit == 0 ? player.Get(static () => Manage.Utility.GetString(textLostAway)) : null, notice);
            world.Leave(player);
        }
    }

    /// <summary>
    /// Signs in to an existing team and returns once the match against the third opponent runs.
    /// With the default inning of 1 the game is still far from its end, which suits tests that
    /// break it off; those that need a result pass 9.
    /// </summary>
    Player InLeagueGame(int firstInning = 1)
    {
        var player = world.Enter("one", 1);
        StartNextMatchIn(firstInning, player);
        player.Do(static () =>
        {
            // The session in which a team is founded can't be resumed.
            new Walk(user).SignIn(false);
            user.WaitFor("MainMenuSceneUI");
            user.OpenLeague();
            user.Press("Opponent3/Select");
            user.Press("VersusSimulSceneUI/Play");
            user.Until("the match runs", static () => match?.gameKeeper != null);
        });
        return player;
    }

    void Cut(Player player, params SERVER_TYPE[] connections)
    {
        int id = player.Get(static () => UserInfo.Inst.accountID);
        // Closes the server's end, so the client finds out through the network. The account must
        // have each named connection, or the lookup gives null and the call throws.
        world.Server(() => Array.ForEach(connections, server => servers.Find(server, id)!.Close()));
    }

    [Fact]
    public void Without_the_game_server_a_league_game_is_played_to_its_result_before_its_player_is_asked_to_reconnect()
    {
        var player = InLeagueGame(firstInning: 9);
        // The relay stays connected, so the match can still be played to its end.
        Cut(player, SERVER_TYPE.GSERVER);
        world.AwaitResult(player);
        player.Do(static () =>
        {
            var result = (Versus.MatchResult)dataMgr.gameResult.matchResult;
            user.Press("MatchResultUI/Next");
            user.WaitFor("Rewards");
            user.Wait(0.5f);
            // The lost connection must not interrupt the rewards; the question comes only after
            // Enter has closed them.
            Assert.False(user.Sees("MessagePopupUI"));
            user.Strike(Engine.Key.Enter);
            user.Press("MessagePopupUI/Ok");
            user.WaitFor("MainMenuSceneUI");
            CloseLevelUp();
            user.Settle();
            Assert.False(user.Sees("NoticeUI"));
            user.OpenLeague();
            // Index 2 is Opponent3. The server has booked the same result that the client showed,
            // although the two were disconnected when it fell.
            Assert.Equal(result, simul.players.lstPlayer[2].result);
        });
        player.TakeErrors();
    }

    /// <summary>Whoever leaves by the menu has been told what it costs.</summary>
    [Theory]
    [InlineData("by the menu")]
    [InlineData("without the relay")]
    public void Who_loses_the_connection_in_a_league_game_is_told_in_the_lobby_that_he_has_lost(string leaves)
    {
        var player = InLeagueGame();
        if (leaves == "by the menu")
            player.Do(static () =>
            {
                match!.gameInterface.OnGameExit();
                user.Press("MessagePopupUI/Ok");
            });
        else
            Cut(player, SERVER_TYPE.ASERVER);
        string? notice = player.Get(static () =>
        {
            user.timeoutSeconds = 30;
            user.WaitFor("MainMenuSceneUI");
            // Gives a late notice time to appear, so that null really means that none was shown.
            user.Wait(2);
            user.Settle();
            return user.Sees("NoticeUI/Text") ? user.Read("NoticeUI/Text") : null;
        });
        Assert.Equal(leaves == "by the menu" ? null : player.Get(static () => Manage.Utility.GetString(textLostAway)), notice);
        player.Do(static () => user.OpenLeague());
        // Both ways of leaving cost the same; only the notice differs.
        Assert.Equal(1, player.Get(static () => simul.simulInfo.lose));
        player.TakeErrors();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_under_which_the_servers_end_counts_for_nobody_and_its_ticket_comes_by_mail(bool isRanked)
    {
        Player[] players = isRanked ? [world.Enter("one", 1), world.Enter("two", 2)] : [world.Enter("one", 1)];
        foreach (var player in players)
            player.Do(() =>
            {
                // The session in which a team is founded can't be resumed.
                new Walk(user).SignIn(false);
                user.WaitFor("MainMenuSceneUI");
                OpenHub(isRanked);
                if (isRanked)
                    user.WaitUntilGone("ActionWeekStartingUI");
                else
                    user.Press("Opponent1/Select");
                LetBotPlay(1);
            });
        // Serves for both players below, which works because their accounts begin with the same
        // gold.
        long gold = players[0].Get(static () => UserInfo.Inst.gold);
        foreach (var player in players)
            player.Press(isRanked ? "VersusActionSceneUI/Play" : "VersusSimulSceneUI/Play");
        // Waits for an out so that the servers end under a match that is truly being played, not
        // one that is still loading.
        world.Hurry(() => players[0].Do(static () => user.Await("somebody is out", static () => match?.gameInfo.outCount > 0)));

        world.RestartServers();
        foreach (var player in players)
            player.Do(() =>
            {
                user.WaitFor("MainMenuSceneUI");
                // The condition also answers the question about reconnecting whenever it is open,
                // since it may come more than once before the connection stands.
                user.Until(
                    "the connection is back",
                    static () =>
                    {
                        user.Wait(0.5f);
                        if (user.Sees("MessagePopupUI"))
                            user.Press("MessagePopupUI/Ok");
                        return !NetworkManager.Inst.IsReconnect(SERVER_TYPE.GSERVER);
                    }
                );
                user.Wait(1);
                Assert.Contains("Your ticket is in the mail", user.Read("NoticeUI/Text"));
                // The second visit must find nothing more to book.
                for (int visit = 0; visit < 2; visit++)
                {
                    OpenHub(isRanked);
                    var mode = VersusManager.Inst.GetMode(isRanked);
                    // The ticket is still missing from the held count and no game is in the
                    // totals; the refund is looked for in the mail further down.
                    Assert.Equal((4, 0), (mode.ticketInfo.heldCount, mode.totals.GetTotalGame()));
                    Assert.Equal(gold, UserInfo.Inst.gold);
                }
            });
        foreach (var player in players)
        {
            AssertInStep(player);
            AssertTicketIsMailed(player, isRanked);
        }
    }

    void AssertTicketIsMailed(Player player, bool isRanked)
    {
        int id = player.Get(static () => UserInfo.Inst.accountID);
        world.Server(() =>
        {
            var ticket = isRanked ? TicketRule.ranked : TicketRule.league;
            // Comparing the whole list asks for exactly one mail with the price of one game: no
            // mail fails, and so does a second one.
            Assert.Equal(
                [ticket.cost],
                db.All($"SELECT count FROM mail WHERE account = {id} AND item = {ticket.item}", static r => r.Int())
            );
        });
    }

    static void OpenHub(bool isRanked)
    {
        if (isRanked)
            user.OpenRanked();
        else
            user.OpenLeague();
    }

    [Theory]
    [InlineData("countdown")]
    [InlineData("scene opens")]
    [InlineData("match loads")]
    public void A_relay_that_is_lost_before_the_first_pitch_leaves_nobody_in_an_empty_park(string moment)
    {
        var player = InRankedHub("one", 1);
        player.Do(() =>
        {
            user.Press("VersusActionSceneUI/Play");
            user.timeoutSeconds = 60;
            // The three moments follow one another on the way into the match. The last arm takes
            // every other name, so a new case needs an arm of its own above it.
            user.Until(
                $"the moment: {moment}",
                () =>
                    moment switch
                    {
                        "countdown" => user.Sees("VersusMatchStartSceneUI"),
                        "scene opens" => AppScene.sceneType == global::SceneType.GamePlayScene && Engine.Scenes.isReplacing,
                        _ => AppScene.scene is GamePlayScene { isLoading: true },
                    }
            );
        });
        player.Do(static () =>
        {
            // In this very frame, which a connection that is cut outside would hit only by luck.
            new NetworkActionDelegate().OnMatchServerLost();
            user.WaitFor("MainMenuSceneUI");
            Assert.Equal(Manage.Utility.GetString(textConnectionLost), user.Read("ToastPopupUI/Message"));
        });
    }

    [Fact]
    public void A_countdown_that_ends_as_the_relay_is_lost_leaves_no_loading_page_over_the_lobby()
    {
        var player = InRankedHub("one", 1);
        player.Do(static () =>
        {
            user.Press("VersusActionSceneUI/Play");
            user.timeoutSeconds = 60;
            user.WaitFor("VersusMatchStartSceneUI");
            // Leaving and starting are called back to back, with no frame between them, so the
            // start arrives when the match has already been left.
            NetworkActionDelegate.LeaveMatch();
            VersusScene.OnStartMatch(isContinue: false);
            user.WaitFor("MainMenuSceneUI");
            Assert.False(user.Sees("GameLoadingPageUI"));
        });
    }

    [Fact]
    public void A_relay_that_cannot_be_reached_is_told_and_the_hub_shows_the_game_as_lost()
    {
        var player = world.EnterLobby("one");
        player.Do(static () => user.OpenLeague());
        // Done after the hub is open and before Play, so only the coming connection to the relay
        // is affected. The copy changes the match port and keeps the others.
        world.Server(static () =>
        {
            // The game server names a port on which nobody listens.
            var ports = servers.ports with
            {
                match = 1,
            };
            typeof(Servers).GetProperty(nameof(Servers.ports))!.SetValue(servers, ports);
        });
        player.Do(static () =>
        {
            user.Press("Opponent1/Select");
            user.Press("VersusSimulSceneUI/Play");
            user.WaitFor("MessagePopupUI");
            Assert.Contains(Manage.Utility.GetString(textNoServer), ScreenText.Describe());
            user.Press("MessagePopupUI/Ok");
            user.Settle();
            // The game counts although no pitch was thrown: one ticket spent, one loss and no
            // experience for the season pass.
            Assert.Equal((4, 1, 0), (leagueTickets, simul.simulInfo.lose, simul.seasonPass.exp));
            Assert.True(user.Sees("Opponent1/Result"));
        });
        AssertInStep(player);
    }
}
