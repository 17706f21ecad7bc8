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
        Assert.NotEqual("0", GameGlobal.GetPlayerID());
        Assert.NotEqual(GameGlobal.GetPlayerID(), ben.Get(() => GameGlobal.GetPlayerID()));
    }

    public override void Dispose()
    {
        ben.Dispose();
        servers.Dispose();
        base.Dispose();
    }
}
