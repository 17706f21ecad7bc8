/*
 * The tests break the connection to the game server, or delay its answers, and check that the
 * client asks again for what it missed without asking twice. The constructor signs a player in and
 * waits until the lobby has loaded, so each test starts with no request open. Code in player.Do
 * runs for the client and code in world.Server for the servers, and the order of these calls
 * decides what is lost.
 */
using Mission;
using Net;
using Server;

namespace Tests.Lobby;

/// <summary>The lobby when the game server is lost and found again.</summary>
public sealed class LostConnectionTests : WorldTest
{
    readonly Player player;

    public LostConnectionTests()
    {
        player = world.Enter("Mina", 1);
        player.Do(static () =>
        {
            // Only a login gives what it takes to go on after a break.
            new Walk(user).SignIn(false);
            user.WaitFor("MainMenuSceneUI");
            user.Until("the lobby has loaded", static () => !Packet.IsDisorder(0));
        });
    }

    /// <summary>
    /// This closes the player's game connection from the server's side. It has to run inside
    /// world.Server, and the player must be connected, since Find is taken to succeed.
    /// </summary>
    static void Cut() => servers.Find(SERVER_TYPE.GSERVER, account)!.Close();

    [Fact]
    public void A_lobby_that_opened_without_a_connection_asks_once_when_there_is_one()
    {
        player.Do(static () => GProtocol.OnSend_R_MAINMENU_LOAD());
        world.Server(Cut);
        player.Do(static () =>
        {
            user.WaitFor("MessagePopupUI/Ok");
            // The message is left unanswered while the lobby opens again, so the lobby's request
            // has no connection to go out on and waits. Only the press on Ok below brings the
            // session back.
            AppScene.Load(SceneType.MainMenuScene, true);
            user.Until("its request waits", static () => Packet.IsWaiting(PROTOCOL_TYPE.R_MAINMENU_LOAD));
            user.Press("MessagePopupUI/Ok");
            user.Until("the session is back", static () => !NetworkManager.Inst.IsReconnect(SERVER_TYPE.GSERVER));
            user.Wait(0.5f);
            user.Until("the lobby has loaded", static () => !Packet.IsDisorder(0));
        });
        // Errors about a forced unlock are accepted here, and any other error fails the test. An
        // empty list passes as well.
        Assert.All(player.TakeErrors(), static error => Assert.Contains("force unlock", error));
    }

    [Fact]
    public void An_offer_whose_news_was_lost_with_the_connection_still_comes_and_opens_once()
    {
        player.Do(static () => GProtocol.OnSend_R_MAINMENU_LOAD());
        world.Server(static () =>
        {
            // The level is reached first, then the lobby's answer is made, and the connection is
            // closed last, all in one server step. The client therefore gets no chance to act in
            // between.
            As(static p => p.Progress.Reach(p.me, MissionKind.UserLevel, 5));
            servers.Run(static (Server.Lobby lobby) => lobby.R_MAINMENU_LOAD(new()), account);
            Cut();
        });
        player.Press("MessagePopupUI/Ok");
        player.Press("ConditionShopPopupUI/Close");
        player.Do(static () =>
        {
            user.WaitUntilGone("ConditionShopPopupUI");
            // A fresh visit to the lobby must not open the offer a second time, though the
            // Recovery button still opens it by hand.
            AppScene.Load(SceneType.MainMenuScene, true);
            user.Wait(0.5f);
            user.Until("the lobby has loaded", static () => !Packet.IsDisorder(0));
            Assert.False(user.Sees("ConditionShopPopupUI"));
            user.Press("MainMenu/Recovery");
            user.Press("ConditionShopPopupUI/Close");
            user.WaitUntilGone("ConditionShopPopupUI");
        });
        player.TakeErrors();
    }

    /// <summary>The servers are slow to answer what else asked for news.</summary>
    [Fact]
    public void A_day_that_begins_while_news_is_awaited_is_asked_for_once()
    {
        world.StopServers(2);
        player.Do(static () => CProtocol.OnSend_R_USER_LOGIN());
        world.Skip(TimeSpan.FromDays(1));
        player.Do(static () =>
        {
            user.Wait(1);
            // The login request must still be open after the day has changed, or the test would
            // not cover a day that begins during the wait.
            Assert.True(Packet.IsWaiting(PROTOCOL_TYPE.R_USER_LOGIN));
            user.Until("the news has come", static () => !Packet.IsDisorder(0));
        });
    }

    [Fact]
    public void A_day_that_begins_without_a_connection_is_asked_for_when_there_is_one()
    {
        world.Server(Cut);
        player.WaitFor("MessagePopupUI/Ok");
        world.Skip(TimeSpan.FromDays(1));
        player.Do(static () =>
        {
            // Longer than a server may owe an answer.
            user.Wait(32);
            user.Press("MessagePopupUI/Ok");
            // A timer that is missing counts as not running, so this waits until the daily timer
            // both exists and is active.
            user.Until("the new day runs", static () => AppTimer.GetTimer(AppTimer.Type.Daily) is { isActive: true });
        });
    }

    /// <summary>A page asks in the last step of its scene, and the lobby gets the answer.</summary>
    [Fact]
    public void A_scene_that_is_left_while_it_asks_leaves_no_request_open()
    {
        player.Do(static () =>
        {
            AppScene.Load(SceneType.InvenScene, true);
            user.WaitFor("MailInvenSceneUI");
            user.Until("the mails have come", static () => !Packet.IsDisorder(0));
            AppScene.Load(SceneType.MainMenuScene, true);
            // The request goes out right after the scene change is ordered, while the inventory is
            // still being left.
            GProtocol.OnSend_R_MAIL_LIST(1, 0);
            user.WaitFor("MainMenuSceneUI");
            user.Wait(0.5f);
            Assert.False(Packet.IsDisorder(0));
        });
    }
}
