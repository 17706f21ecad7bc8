/*
 * Runs two games against one set of servers and checks that each player gets his own identity and
 * his own messages. Anna plays in the test's own game, while Ben is a separate Player with his own
 * folder. Each one's waiting steps the servers and the other game, so neither stands still while
 * the other waits.
 */
using Engine;
using Tests.App;

namespace Tests.Driver;

/// <summary>Two people at one set of servers, each with a game of his own.</summary>
public sealed class TwoPlayersTests : GameTest
{
    readonly TestServers servers;
    readonly ScreenUser anna;
    readonly Player ben;

    public TwoPlayersTests()
    {
        servers = new TestServers(home);
        // While one player waits, the others are stepped.
        ben = new Player(
            Path.Combine(home, "player2"),
            home,
            () =>
            {
                servers.Step();
                ScreenUser.Frame();
            }
        );
        anna = new ScreenUser(() =>
        {
            servers.Step();
            ben.Step();
        });
    }

    [Fact]
    public void Both_sign_in_as_themselves()
    {
        AppScene.Load(SceneType.LogoScene, true);
        ben.Do(() => AppScene.Load(SceneType.LogoScene, true));
        anna.Press("MessagePopupUI/Ok");
        ben.Press("MessagePopupUI/Ok");
        anna.Press("Guest");
        ben.Press("Guest");
        anna.WaitFor("Click to play");
        ben.WaitFor("Click to play");
        // "0" would mean that nobody is signed in, and two such ids would make the comparison
        // below meaningless.
        Assert.NotEqual("0", GameGlobal.GetPlayerID());
        Assert.NotEqual(GameGlobal.GetPlayerID(), ben.Get(() => GameGlobal.GetPlayerID()));
    }

    [Fact]
    public void The_second_is_told_too_that_the_servers_database_was_damaged()
    {
        // The file is empty: its name alone has to bring up the message, which must contain the
        // whole path.
        string aside = Path.Combine(home, "server.db.damaged-20260101-120000");
        File.WriteAllText(aside, "");
        ben.Do(() => AppScene.Load(SceneType.LogoScene, true));
        ben.Press("MessagePopupUI/Ok");
        ben.Press("Guest");
        ben.WaitFor("Click to play");
        Assert.Contains(aside, ben.Get(() => ScreenUser.Shown<MessagePopupUI>()!.label_Msg.text));
    }

    public override void Dispose()
    {
        // Ben goes before the servers, since his game is still connected to them.
        ben.Dispose();
        servers.Dispose();
        base.Dispose();
    }
}
