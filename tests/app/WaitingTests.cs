/*
 * Delays or breaks a player's connection around a change of scene and checks that the waiting
 * screen, the open question and the player's data come out right. Most tests enter by a real
 * login, lose an answer or the connection, confirm the message and wait for the lobby. Code inside
 * Do and Get runs in the player's own game, while world.Server runs on the servers' side. The
 * errors that a break leaves behind are taken and matched at the end where a test expects them.
 */
using Engine;
using Net;

namespace Tests.App;

/// <summary>The waiting screen around a change of scene, when the servers are slow or gone.</summary>
public class WaitingTests : WorldTest
{
    [Theory]
    [InlineData(SceneType.MissionScene)]
    [InlineData(SceneType.MarketScene)]
    public void A_scene_cannot_be_left_before_its_first_answer_has_come(SceneType scene)
    {
        // The scene goes into the player's game as a plain number and is cast back there.
        int number = (int)scene;
        world
            .EnterLobby("Mina")
            .Do(() =>
            {
                AppScene.Load((SceneType)number);
                // Without the servers.
                var alone = new ScreenUser();
                // This user was given no step for the servers, so during his wait no answer can
                // come. Going back must therefore leave the scene as it is; the waiting screen
                // ends only once the other user lets the servers run.
                alone.Wait(1);
                alone.GoBack();
                Assert.Equal((SceneType)number, AppScene.sceneType);
                user.WaitUntilGone("WaitingUI");
            });
    }

    [Fact]
    public void A_scene_that_opens_without_a_connection_leaves_the_question_in_reach()
    {
        var player = EnterAndLoseConnection();
        player.Do(static () =>
        {
            user.WaitFor("MessagePopupUI");
            AppScene.Load(SceneType.MissionScene);
            // The request has to be out before the button is pressed, as only then does the
            // waiting screen compete with the question for the press.
            user.Until("the scene has asked", static () => Packet.IsWaiting(PROTOCOL_TYPE.R_USER_MISSION_LOAD));
            user.Press("MessagePopupUI/Ok");
            user.WaitFor("MainMenuSceneUI");
            user.WaitUntilGone("WaitingUI");
        });
    }

    [Fact]
    public void A_question_opened_while_reconnecting_goes_with_its_scene()
    {
        EnterAndLoseConnection()
            .Do(static () =>
            {
                user.WaitFor("MessagePopupUI");
                AppScene.Load(SceneType.MissionScene);
                user.WaitFor("MissionSceneUI");
                // The handler is called directly and the next question opened at once, with no
                // frame between, so it is up before the reconnection can finish.
                MessagePopupUI.main!.OnOk();
                // The callback fails the test: a question that closes with its scene must not be
                // answered on the user's behalf.
                MessagePopupUI.Open(MsgType.OkCancel, static _ => Assert.Fail("Its scene is gone."), "Question", "Go on?");
                user.WaitFor("MainMenuSceneUI");
                Assert.False(MessagePopupUI.main.isActive);
            });
    }

    [Fact]
    public void What_a_lost_answer_would_have_given_is_there_after_the_break()
    {
        var player = EnterByLogin();
        int ticket = player.Get(static () =>
        {
            int item = PvPSimulDefineTBL.GetData(PvPSimulDefineType.eVersusDefine_TicketTID);
            // He must have no ticket beforehand, or the five at the end would not prove that they
            // came from the lost refill.
            Assert.Null(UserInfo.Inst.items.GetItemByTID(item));
            Assert.True(GProtocol.OnSend_R_PVPSIMUL_TICKETREFILL().isOK);
            // The servers carry out the refill and only the answer is lost, so the tickets have to
            // arrive with the next login.
            user.LoseAnswer(PROTOCOL_TYPE.A_PVPSIMUL_TICKETREFILL);
            return item;
        });
        LoseConnection();
        player.Press("MessagePopupUI/Ok");
        player.Press("LoginComplete");
        player.WaitFor("MainMenuSceneUI");
        player.Do(() => Assert.Equal(5, UserInfo.Inst.items.GetItemByTID(ticket)!.count));
        AssertOnlyNetworkErrors(player);
    }

    [Fact]
    public void A_lobby_whose_summary_was_lost_asks_for_it_again()
    {
        var player = EnterByLogin();
        player.Do(static () =>
        {
            AppScene.Load(SceneType.MainMenuScene, true);
            // Losing the answer makes sense only once the request is out. The same wait after the
            // break shows that the lobby asked a second time.
            user.Until("the lobby has asked", static () => Packet.IsWaiting(PROTOCOL_TYPE.R_MAINMENU_LOAD));
            user.LoseAnswer(PROTOCOL_TYPE.A_MAINMENU_LOAD);
        });
        LoseConnection();
        player.Press("MessagePopupUI/Ok");
        player.Do(static () => user.Until("the lobby has asked", static () => Packet.IsWaiting(PROTOCOL_TYPE.R_MAINMENU_LOAD)));
        player.WaitUntilGone("WaitingUI");
        AssertOnlyNetworkErrors(player);
    }

    [Fact]
    public void News_and_a_new_day_that_came_during_a_break_are_there_after_it()
    {
        var player = EnterByLogin();
        world.Skip(TimeSpan.FromDays(1));
        player.Do(static () => user.LoseAnswer(PROTOCOL_TYPE.A_USER_LOGIN));
        LoseConnection();
        player.WaitFor("MessagePopupUI/Ok");
        // Counted while the connection is down and before the mail is written, so a higher count
        // later can only come from news received after the break.
        int mails = player.Get(static () => Mails);
        world.Server(static () => As(static p => p.Mail(p.me.id, Server.MailKind.Shop, new ItemRow(1, 1))));
        player.Press("MessagePopupUI/Ok");
        player.Do(() => user.Until("he hears of the mail", () => Mails > mails));
        player.Do(static () => user.Until("the next day is awaited", static () => AppTimer.GetTimer(AppTimer.Type.Daily)!.isActive));
        AssertOnlyNetworkErrors(player);
    }

    /// <summary>
    /// No entry for new mail counts as none.
    /// </summary>
    static int Mails => GameNotiManager.Inst.GetNotiInfo(GameNotiType.Mail_New)?.notiCount ?? 0;

    /// <summary>
    /// Passes when each error speaks of disorder or a forced unlock, and also when there are none;
    /// any other error fails the test.
    /// </summary>
    static void AssertOnlyNetworkErrors(Driver.Player player) =>
        Assert.All(player.TakeErrors(), static error => Assert.Matches("disorder|Disorder|force unlock", error));

    /// <summary>
    /// Closes the connection from the servers' side. Single throws unless exactly one client is
    /// connected, so this works with one player only.
    /// </summary>
    void LoseConnection() => world.Server(static () => servers.gameClients.Single().Close());

    Driver.Player EnterAndLoseConnection()
    {
        var player = EnterByLogin();
        LoseConnection();
        return player;
    }

    /// <summary>
    /// Waits for the lobby and for the waiting screen to go, so that no request of the login is
    /// still open when a test starts to lose answers.
    /// </summary>
    Driver.Player EnterByLogin()
    {
        var player = world.Enter("Mina", 1);
        player.Do(static () =>
        {
            // Only a login gives what it takes to go on after a break.
            new Walk(user).SignIn(false);
            user.WaitFor("MainMenuSceneUI");
            user.WaitUntilGone("WaitingUI");
        });
        return player;
    }
}
