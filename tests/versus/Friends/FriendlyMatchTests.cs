/*
 * Plays friendly matches from the invitation to the paid reward, with one to three real clients
 * and a server in one test world. The helpers at the top make friends directly in the database,
 * open the set-up, bring host and guest together, and leave, continue or finish a match.
 * Statements inside a delegate given to a player run as that client, so user, fmInfo and match
 * there are that client's own, while delegates given to world.Server see the database. Account
 * numbers are therefore read from the clients first and then carried over. The tests cover failed
 * invitations, live games between people, simulated games, games against computer managers, and
 * leaving in the middle.
 */
using Engine;
using Friend;
using Friend.UIs;
using Match;
using Net;
using Server;
using Tests.VersusPlay;
using static Tests.Driver.FriendHands;
using static Tests.Driver.VersusHands;
using Player = Tests.Driver.Player;

namespace Tests.FriendPlay;

/// <summary>Real clients set up friendly matches on their screens, and play them through the relay.</summary>
public class FriendlyMatchTests : WorldTest
{
    /// <summary>
    /// Numbers in the game's table of texts. AwaitToast takes them as they are, and GetString turns
    /// them into the words that are compared with labels and message boxes.
    /// </summary>
    const int textReady = 4010108,
        textNotReady = 4010109,
        textHostHasLeft = 4010121,
        textFriendHasJoined = 4010123,
        textYouHaveJoined = 4010124,
        textFriendHasLeft = 4010126,
        textWithdrawn = 4010207,
        textNotAccepted = 4010208,
        textCannotPlay = 4010209,
        textExit = 9002025,
        textExitOfHost = 111000237,
        textClosed = 116000117,
        textBackForNextBatter = 112000050,
        textNoServer = 116000001,
        textFriendIsHere = 116000105;

    /// <summary>
    /// Only valid while a set-up or match exists: after the host has left, matchInfo is null on the
    /// guest's side.
    /// </summary>
    static Friend.MatchInfo fmInfo => friendMgr.matchInfo!;

    static int Account(Player player) => player.Get(static () => UserInfo.Inst.accountID);

    /// <summary>
    /// The friendship is written straight into the database, so no request is sent and no badge
    /// appears. Both numbers are fetched beforehand, since they can only be read inside the
    /// clients.
    /// </summary>
    Player FriendOf(Player other, string name)
    {
        var player = world.EnterLobby(name, 2);
        var (one, two) = (Account(player), Account(other));
        world.Server(() => Befriend(db, one, two));
        return player;
    }

    /// <summary>
    /// A manager who is online can be invited to a live game. With one who is offline there is no
    /// invitation, and the player starts alone.
    /// </summary>
    Player WithManager(bool isOnline)
    {
        var player = world.EnterLobby("one");
        int id = Account(player);
        world.Server(() => Befriend(db, id, Manager(db, isOnline)));
        return player;
    }

    static void OpenSetUp()
    {
        user.OpenFriends();
        user.Press("Friend/Play");
        user.WaitFor("SetUp");
    }

    /// <summary>
    /// An old toast must be gone first, or it could be taken for the answer to this invitation: the
    /// tests await textCannotPlay three times in a row.
    /// </summary>
    static void Invite(Player host)
    {
        host.Do(static () => user.WaitUntilGone("ToastPopupUI"));
        host.Press("SetUp/Invite");
    }

    /// <summary>
    /// Needs the host on an open set-up and the guest where an invitation may appear. Afterwards
    /// both share the set-up, and the host's waiting window has closed.
    /// </summary>
    static void Join(Player host, Player guest)
    {
        Invite(host);
        guest.Press("FriendMatchingUI/Accept");
        guest.Do(static () => user.AwaitToast(textYouHaveJoined));
        host.Do(static () => user.AwaitToast(textFriendHasJoined));
        Assert.False(host.Sees("FriendMatchingUI"));
    }

    static void AwaitMatch() => user.Await("the match runs", static () => match != null);

    /// <summary>
    /// Waits under world.Hurry, because a pitch may be long in coming. The match may still be null
    /// when the wait begins.
    /// </summary>
    void AwaitPitch(Player player) =>
        world.Hurry(() =>
            player.Do(static () => user.Await("a pitch is due", static () => match?.GetGameState() == GameStateType.ThrowWait))
        );

    /// <summary>
    /// Leaves the match without ending it: the server keeps it, and Continue can take it up again.
    /// </summary>
    static void Quit()
    {
        match!.gameInterface.OnGameExit();
        Assert.Equal(Manage.Utility.GetString(textExit), user.Read("MessagePopupUI/Message"));
        user.Press("MessagePopupUI/Ok");
        user.WaitFor("MainMenuSceneUI");
        user.Settle();
    }

    /// <summary>
    /// Needs a match left open by Quit or by a closed client. Opening the friends brings the
    /// question whether to go on, which is answered with yes.
    /// </summary>
    static void Continue()
    {
        user.OpenFriends();
        user.Press("MessagePopupUI/Ok");
        // Until it comes, no other game can be started.
        Assert.True(user.Sees("WaitingUI"));
        AwaitMatch();
    }

    /// <summary>From the result page to the friend list. The game has been paid once, and nothing is left to continue.</summary>
    void LeaveResult(Player player, long goldBefore)
    {
        long gold = player.Get(() =>
        {
            // A win pays 300 and any other result 100. The result is read here, before the pages
            // that lead away from it.
            long earned = fmInfo.dataMgr.gameResult.matchResult == MatchResult.Win ? 300 : 100;
            user.Press("MatchResultUI/FullRecord");
            user.Press("MatchRecordPopupUI/Close");
            user.Press("MatchResultUI/Next");
            Assert.Contains($"{earned}", user.Read("Rewards/Amount"));
            Assert.Equal(Friend.Utility.GetMatchModeText(fmInfo.mode), user.Read("Rewards/Right"));
            Assert.Equal(goldBefore + earned, UserInfo.Inst.gold);
            user.Press("Rewards/Next");
            user.WaitFor("FriendListSceneUI");
            user.Settle();
            // If the match still counted as open, the friend list would now ask whether to
            // continue it.
            Assert.False(user.Sees("MessagePopupUI"));
            return UserInfo.Inst.gold;
        });
        int id = Account(player);
        // The client's own sum could be right while nothing was stored, so it is compared with the
        // account in the database.
        Assert.Equal(gold, world.Server(() => Server.Account.Load(db, id)!.gold));
    }

    [Fact]
    public void An_invitation_is_declined_withdrawn_runs_out_and_is_refused_by_a_busy_client()
    {
        var host = world.EnterLobby("one");
        var guest = FriendOf(host, "two");
        // He leaves, and then presses again, before the answer has come.
        host.Do(static () =>
        {
            OpenSetUp();
            // The action is called directly, because pressing the button would give the answer
            // time to arrive before he leaves.
            user.WaitFor<FriendMatchStartSceneUI>().onInviteMatch!();
            AppMaster.OnBack();
            user.Press("Friend/Play");
            var setUp = user.WaitFor<FriendMatchStartSceneUI>();
            // Two calls in a row stand for a double press. Together with the one from the set-up
            // he left, three invitations have gone out, and still one refusal must settle
            // everything.
            setUp.onInviteMatch!();
            setUp.onInviteMatch!();
        });
        Assert.Contains("Manager1", guest.Read("Received/Message"));
        guest.Press("FriendMatchingUI/Decline");
        host.Do(static () => user.AwaitToast(textNotAccepted));
        // No waiting window may be left over from one of the earlier invitations.
        Assert.False(host.Sees("FriendMatchingUI"));

        Invite(host);
        guest.WaitFor("FriendMatchingUI");
        // Withdrawing must also close the window on the guest's side, without anything pressed
        // there.
        host.Press("FriendMatchingUI/Withdraw");
        host.Do(static () => user.AwaitToast(textWithdrawn));
        guest.WaitUntilGone("FriendMatchingUI");

        // The guest's countdown ends first.
        Invite(host);
        host.Do(static () =>
        {
            user.Wait(29);
            Assert.True(user.Sees("FriendMatchingUI"));
            user.AwaitToast(textNotAccepted);
        });

        // Removed from the guest's friends, the host can't call him from a set-up that is still open.
        var (one, two) = (Account(host), Account(guest));
        world.Server(static () => db.Run($"DELETE FROM friend"));
        Invite(host);
        host.Do(static () => user.AwaitToast(textCannotPlay));
        // The friendship is restored so that the next refusal can only come from what the guest is
        // doing.
        world.Server(() => Befriend(db, one, two));

        guest.Do(static () => user.OpenLeague());
        Invite(host);
        host.Do(static () => user.AwaitToast(textCannotPlay));
        Assert.False(guest.Sees("FriendMatchingUI"));
        // The busy client refuses by himself and must not be drawn into a match on the way.
        Assert.Equal(0, guest.Get(static () => ServerInfo.Inst.matchUID));

        // The last case: still a friend, but no longer connected.
        world.Leave(guest);
        Invite(host);
        host.Do(static () => user.AwaitToast(textCannotPlay));
    }

    /// <summary>The host takes it back, or leaves as well, before the guest has reached the relay.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_accepts_an_invitation_as_it_is_withdrawn_is_told_so_in_the_lobby(bool isHostGone)
    {
        var host = world.EnterLobby("one");
        var guest = FriendOf(host, "two");
        host.Do(static () => OpenSetUp());
        Invite(host);
        guest.WaitFor("FriendMatchingUI");
        host.WaitFor("FriendMatchingUI");
        // Neither waits for a frame, so both happen in the same one.
        guest.Do(static () => MainUI.GetUI<FriendMatchingUI>(UI.FriendMatchingUI)!.OnAccept());
        host.Do(() =>
        {
            // The host takes the invitation back while the guest's acceptance is still on its way.
            MainUI.GetUI<FriendMatchingUI>(UI.FriendMatchingUI)!.OnCancel();
            if (isHostGone)
                FriendSceneProtocol.LeaveMatch();
        });
        // Both cases must end alike for the guest, with the message that the match is closed and
        // then the main menu.
        Assert.Equal(guest.Get(static () => Manage.Utility.GetString(textClosed)), guest.Read("MessagePopupUI/Message"));
        guest.Press("MessagePopupUI/Ok");
        guest.WaitFor("MainMenuSceneUI");
    }

    [Fact]
    public void A_second_invitation_declines_the_first_and_leads_to_its_own_match()
    {
        var guest = world.EnterLobby("one");
        Player[] hosts = [FriendOf(guest, "two"), FriendOf(guest, "three")];
        foreach (var host in hosts)
        {
            host.Do(static () => OpenSetUp());
            Invite(host);
        }
        // The second invitation has taken the place of the first, so the first host hears at once
        // that he was not accepted, while the second goes on waiting.
        hosts[0].Do(static () => user.AwaitToast(textNotAccepted));
        Assert.True(hosts[1].Sees("FriendMatchingUI"));
        guest.Press("FriendMatchingUI/Accept");
        guest.Do(static () => user.AwaitToast(textYouHaveJoined));
        // Manager3 is the second host, so accepting led to the newer match, and as a guest.
        Assert.Equal(("Manager3", false), guest.Get(static () => (fmInfo.friend.userName, fmInfo.isHost)));

        guest.Do(static () => user.WaitUntilGone("ToastPopupUI"));
        guest.GoBack();
        guest.WaitFor("MainMenuSceneUI");
        hosts[1].Do(static () => user.AwaitToast(textFriendHasLeft));

        // The same two meet again after the guest has left, which shows that nothing of the first
        // meeting stands in the way. This time the host leaves.
        Join(hosts[1], guest);
        hosts[1].Do(static () => user.WaitUntilGone("ToastPopupUI"));
        hosts[1].GoBack();
        hosts[1].WaitFor("FriendListSceneUI");
        guest.Do(static () => user.AwaitToast(textHostHasLeft));
        guest.WaitFor("MainMenuSceneUI");
        // Nothing of the match may remain, or the next set-up would begin with old data.
        Assert.True(guest.Get(static () => friendMgr.matchInfo == null));
    }

    [Fact]
    public void A_guest_who_cannot_reach_the_relay_is_told_and_finds_his_friend_list()
    {
        var guest = world.EnterLobby("one");
        int id = Account(guest);
        world.Server(() =>
        {
            // Nobody listens on that port.
            var invite = new GProtocol.InviteInfo
            {
                userName = "Host",
                teamTID = 2,
                svrAdress = ServerPorts.host,
                svrPort = 1,
            };
            // The invitation comes from the server alone, with an address at which no relay
            // answers.
            servers.Run((Probe p) => p.Push(id, new GProtocol.GX.E_EXERCISE_INVITE { invite = invite }), id);
        });
        guest.Press("FriendMatchingUI/Accept");
        Assert.Equal(guest.Get(static () => Manage.Utility.GetString(textNoServer)), guest.Read("MessagePopupUI/Message"));
        guest.Press("MessagePopupUI/Ok");
        guest.WaitFor("FriendListSceneUI");
        // The bar at the top belongs to the normal screens, so its return shows that he is fully
        // out of the set-up.
        Assert.True(guest.Sees("MainTopUI"));
    }

    [Fact]
    public void Two_people_agree_on_a_live_inning_and_play_it_though_one_steps_out()
    {
        var host = world.EnterLobby("one");
        var guest = FriendOf(host, "two");
        Player[] both = [host, guest];
        // One amount serves for both players at the end, which holds as long as both accounts
        // start with the same gold.
        long gold = host.Get(static () => UserInfo.Inst.gold);
        Assert.False(guest.Sees("Friends/New"));
        guest.Do(static () => user.OpenFriends());
        host.Do(static () => OpenSetUp());
        Join(host, guest);

        // Each client picks his own starter and reports the card, so that the pitchers on the
        // field can be compared later.
        int[] starters = [.. both.Select(static player => player.Get(static () => ChooseAnotherStarter()))];
        host.Do(static () =>
        {
            // A simulated game needs no guest, so with one present the choice is refused by a
            // toast. The live mode after it is accepted.
            user.Choose(MatchMode._09_Simulation);
            user.AwaitToast(textFriendIsHere);
            user.Choose(MatchMode._01_Action);
            user.Settle();
            // The host can't start before the guest is ready.
            Assert.False(user.WaitFor<Friend.UIs.FriendMatchStartSceneUI>().matchStartUI.btn_Start.interactable);
        });
        guest.Do(static () =>
        {
            Assert.Equal(Friend.Utility.GetMatchModeText(MatchMode._01_Action), user.Read("SetUp/Kind"));
            // The label names what the next press would do. The guest starts out not ready, so
            // three presses make him ready, not ready and ready again, and he ends up ready.
            foreach (int label in new[] { textNotReady, textReady, textNotReady })
            {
                user.Press("SetUp/Start");
                user.Settle();
                user.Wait(0.5f);
                Assert.Equal(Manage.Utility.GetString(label), user.Read("SetUp/Start"));
            }
        });
        // The mode changes under a guest who is ready, and ends on the one-inning game again.
        foreach (var mode in new[] { MatchMode._03_Action, MatchMode._01_Action })
        {
            int chosen = (int)mode;
            host.Do(() => user.Choose((MatchMode)chosen));
            guest.Do(() => user.Until("he sees it", () => fmInfo.mode == (MatchMode)chosen));
        }
        // Only the guest himself takes it back.
        Assert.All(both, static player => Assert.True(player.Get(static () => fmInfo.isAwayReady)));
        host.Press("SetUp/Start");
        guest.WaitFor("SetUp/Countdown");
        // Going back during the countdown must not stop the match: both still reach the first
        // pitch.
        guest.GoBack();

        // Each side gets its own bot, so that the match goes on without presses.
        host.Do(static () => LetBotPlay(1));
        guest.Do(static () => LetBotPlay(2));
        foreach (var player in both)
        {
            AwaitPitch(player);
            // A game of one inning begins in the ninth. The host is the home team, so his starter
            // comes first here.
            Assert.Equal((9, starters[0], starters[1]), player.Get(static () => InningAndPitchers()));
        }
        // An out shows that the game is under way on the guest's side, so he leaves it in the
        // middle of play.
        world.Hurry(() => guest.Do(static () => user.Await("somebody is out", static () => match!.gameInfo.outCount > 0)));
        guest.Do(static () =>
        {
            Quit();
            Continue();
            string told = Manage.Utility.GetString(textBackForNextBatter);
            // On his return he can't take over at once and is told to wait for the next batter.
            user.Until("he is told for what he waits", () => user.Sees("GameBottomUI") && user.Read("GameBottomUI") == told);
        });
        foreach (var player in both)
            world.AwaitResult(player);
        // Both clients work out the result for themselves, so equal scores show that they stayed
        // in step though one was away.
        Assert.Single(both.Select(static player => player.Get(static () => Score())).Distinct());
        foreach (var player in both)
            LeaveResult(player, gold);
        // The guest came from the friend list, which must not be on his way back a second time.
        Assert.Equal(1, guest.Get(static () => AppScene.stackCount));
    }

    static (int away, int home) Score() => (fmInfo.dataMgr.gameResult.awayScore, fmInfo.dataMgr.gameResult.homeScore);

    static (int inning, int home, int away) InningAndPitchers() =>
        (match!.gameInfo.inning, match.homeTeam.pitcher!.cardTID, match.awayTeam.pitcher!.cardTID);

    /// <summary>Answers his card.</summary>
    static int ChooseAnotherStarter()
    {
        var team = fmInfo.dataMgr.userTeamInfo!;
        // The five starters go round: after 0 comes 1, and after 4 comes 0. The wanted one is thus
        // always another than the present one.
        int wanted = (team.starter + 1) % 5;
        user.Choose("SetUp/Starter", $"Item {wanted}");
        // The card may only be read once the change has arrived, or it would still be the old
        // starter's.
        user.Until("the starter has changed", () => team.starter == wanted);
        return team.startPitcherTID;
    }

    [Fact]
    public void A_game_against_a_friend_who_is_online_is_simulated_without_him()
    {
        var host = world.EnterLobby("one");
        var guest = FriendOf(host, "two");
        long gold = host.Get(static () => UserInfo.Inst.gold);
        host.Do(static () =>
        {
            OpenSetUp();
            // Going to the live mode and back shows that the invite button follows the mode each
            // time. The simulated mode comes last, as that is the game to be played.
            foreach (var mode in new[] { MatchMode._09_Simulation, MatchMode._09_Action, MatchMode._09_Simulation })
            {
                user.Choose(mode);
                user.Until("the mode has changed", () => fmInfo.mode == mode);
                Assert.Equal(mode != MatchMode._09_Simulation, user.Sees("SetUp/Invite"));
            }
            int starter = ChooseAnotherStarter();
            user.Press("SetUp/Start");
            AwaitMatch();
            Assert.Equal(starter, InningAndPitchers().home);
        });
        world.AwaitResult(host);
        // Nine innings tire the deciding pitchers, which their cards must not show.
        host.Do(static () =>
            Assert.All(
                Engine.World.FindAll<WinLosePitcher>().Select(static box => box.card.playerBase!),
                static card => Assert.Equal(card.GetPitcherOverall(PlayerBase.StatFlags.OverallStat), card.overall)
            )
        );
        LeaveResult(host, gold);
        // The friend was online all the time but took no part, so his gold must not change.
        Assert.Equal(gold, guest.Get(static () => UserInfo.Inst.gold));
    }

    [Fact]
    public void A_simulated_game_goes_on_where_it_was_left_also_before_its_first_pitch()
    {
        var player = WithManager(isOnline: false);
        long gold = player.Get(static () => UserInfo.Inst.gold);
        player.Do(static () =>
        {
            OpenSetUp();
            Assert.False(user.Sees("SetUp/Invite"));
            user.Press("SetUp/Start");
            user.WaitFor("SetUp/Countdown");
        });
        // He leaves during the countdown, so the match exists on the server but no pitch has been
        // thrown.
        world.Leave(player);
        player = world.Enter("one");
        player.Do(static () =>
        {
            new Walk(user).SignIn(false);
            Continue();
            user.Await("the second inning", static () => match!.gameInfo.inning == 2);
            // The score is noted before he quits and must be the same after the return.
            var (away, home) = (match!.gameInfo.awayScore, match.gameInfo.homeScore);
            Quit();
            Continue();
            // Just after Continue the match may still stand at its beginning, so the test waits
            // until the inning has been restored before it compares.
            user.Await("the match has gone on", static () => match!.gameInfo.inning > 1);
            Assert.Equal((2, away, home), (match!.gameInfo.inning, match.gameInfo.awayScore, match.gameInfo.homeScore));
        });
        world.AwaitResult(player);
        LeaveResult(player, gold);
    }

    /// <summary>An error in the log would fail the test.</summary>
    [Fact]
    public void A_simulated_game_can_be_left_while_it_asks_for_the_next_half_inning()
    {
        var player = WithManager(isOnline: false);
        player.Do(static () =>
        {
            OpenSetUp();
            user.Press("SetUp/Start");
            AwaitMatch();
            // The moment matters: he leaves just as a half inning ends and the next one is being
            // asked for, so the answer finds no match any more.
            user.LeaveAsHalfEnds();
            user.WaitFor("MainMenuSceneUI");
            user.Settle();
        });
    }

    [Fact]
    public void Who_does_not_want_to_go_on_with_a_game_is_asked_once()
    {
        var player = WithManager(isOnline: false);
        player.Do(static () =>
        {
            OpenSetUp();
            user.Press("SetUp/Start");
            AwaitMatch();
            Quit();
            user.OpenFriends();
            // With this refusal the open match is given up for good.
            user.Press("MessagePopupUI/Cancel");
            // Going through the tabs gives the question a chance to come again, which it must not
            // do.
            foreach (var tab in new[] { Friend.SceneType.FriendInvite, Friend.SceneType.FriendList })
                user.OpenTab(tab);
            Assert.False(user.Sees("MessagePopupUI"));
        });
    }

    [Fact]
    public void The_team_of_a_friend_who_is_away_can_be_played_live()
    {
        var player = WithManager(isOnline: false);
        long gold = player.Get(static () => UserInfo.Inst.gold);
        player.Do(static () =>
        {
            OpenSetUp();
            // The offline friend is simulated unless a live mode is chosen. Nobody has to accept,
            // so the game starts without an invitation.
            user.Choose(MatchMode._01_Action);
            user.Until("the mode has changed", static () => fmInfo.mode == MatchMode._01_Action);
            user.Press("SetUp/Start");
            LetBotPlay(1);
        });
        world.AwaitResult(player);
        LeaveResult(player, gold);
    }

    [Fact]
    public void Who_takes_over_again_from_the_computer_can_pause_and_leave_his_live_game()
    {
        var player = WithManager(isOnline: false);
        player.Do(static () =>
        {
            OpenSetUp();
            user.Choose(MatchMode._01_Action);
            user.Until("the mode has changed", static () => fmInfo.mode == MatchMode._01_Action);
            user.Press("SetUp/Start");
            AwaitMatch();
            user.Await("the first pitch is due", static () => match!.GetGameState() == GameStateType.Ready2Hit);
            // Watching hands the player's side to the computer, and Play takes it back. The test
            // waits for a real throw in between, so the change happens during play.
            user.Press("GameMenuUI/Watch");
            user.Await("the ball is thrown", static () => match!.isViewGame && match.GetGameState() == GameStateType.Throw);
            user.Press("GameMenuUI/Play");
            // He has control again only when the match counts as manual and waits for him. Only
            // then is the back key pressed.
            user.Await("the next pitch is due", static () => match!.isManualGame && match.GetGameState() == GameStateType.Ready2Hit);
            AppMaster.OnBack();
            user.Await("the match is paused", static () => user.Sees("GamePauseUI"));
            user.Press("GamePauseUI/GiveUp");
            user.Press("MessagePopupUI/Ok");
            user.WaitFor("MainMenuSceneUI");
        });
    }

    /// <summary>
    /// A game of one inning starts in the ninth, of three in the seventh and of nine in the first.
    /// The full-count mode begins each batter with three balls.
    /// </summary>
    [Theory]
    [InlineData(MatchMode._01_Action, 9, 0)]
    [InlineData(MatchMode._03_Action, 7, 0)]
    [InlineData(MatchMode._09_Action, 1, 0)]
    [InlineData(MatchMode._09_FullCount, 1, 3)]
    public void A_computer_manager_accepts_and_plays_in_each_live_mode(MatchMode mode, int firstInning, int balls)
    {
        var player = WithManager(isOnline: true);
        long gold = player.Get(static () => UserInfo.Inst.gold);
        int chosen = (int)mode;
        player.Do(() =>
        {
            OpenSetUp();
            user.Choose((MatchMode)chosen);
            user.Settle();
            user.Press("SetUp/Invite");
            // The computer manager declares himself ready without any help from the test.
            user.Until("the manager is ready", static () => fmInfo.isAwayReady);
            user.Press("SetUp/Start");
            LetBotPlay(1);
        });
        AwaitPitch(player);
        Assert.Equal((firstInning, balls), player.Get(static () => (match!.gameInfo.inning, match.gameInfo.ballCount)));
        // Only the shortest game is played to its end and paid. For the others the correct start
        // is enough, as nine innings would take long.
        if (mode != MatchMode._01_Action)
            return;
        world.AwaitResult(player);
        LeaveResult(player, gold);
    }

    /// <summary>With the host's window the servers close, too.</summary>
    [Fact]
    public void The_host_is_asked_before_he_ends_the_match_of_another_person()
    {
        var host = world.EnterLobby("one");
        var guest = FriendOf(host, "two");
        host.Do(OpenSetUp);
        Join(host, guest);
        guest.Press("SetUp/Start");
        host.Do(static () => user.Until("the guest is ready", static () => fmInfo.isAwayReady));
        host.Press("SetUp/Start");
        AwaitPitch(host);
        host.Do(static () =>
        {
            File.WriteAllText(Path.Combine(Host.dataFolder, "network.json"), """{ "listen": "0.0.0.0" }""");
            NetworkSettings.Load(Host.dataFolder);
            Host.Close();
            // Close has not ended anything yet: it has only put the question, and the match still
            // runs.
            Assert.Equal(Manage.Utility.GetString(textExitOfHost), user.Read("MessagePopupUI/Message"));
        });
    }
}
