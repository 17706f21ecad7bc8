using Engine;
using Server;
using Server.Content;

namespace Tests.App;

/// <summary>The whole way from the logo to the touch that opens the game, against the real servers.</summary>
public sealed class LoginTests : GameTest
{
    readonly ContentServer content;
    readonly Servers servers;

    public LoginTests()
    {
        content = new ContentServer(Assets.root);
        Directory.CreateDirectory(home);
        new ServerPorts(0, 0, 0, content.port).Write(home);
        servers = Servers.Start(home);
        ServerPorts.current = ServerPorts.Read(home)!;
    }

    public override void Dispose()
    {
        base.Dispose();
        NetworkManager.Inst.Release();
        servers.Dispose();
        content.Dispose();
        Tarq.Asset.Bundles.Clear();
    }

    void Wait(Func<bool> condition) => Until(() =>
    {
        servers.Step();
        return condition();
    });

    static LoginScene? login => Shown<LoginScene>();

    [Fact]
    public void AFirstStartAsksDownloadsSignsInAndWaitsForTheTouch()
    {
        AppScene.Load(SceneType.LogoScene, true);
        Wait(() => Shown<MessagePopupUI>() != null);
        Click("Ok");
        Wait(() => Shown<Pylon.View>() != null);
        Click("Option0");
        Wait(() => login!.isLoginComplete);
        Assert.True(login!.sceneUI!.loginCompleteUI.activeInHierarchy);
        Assert.NotEqual("0", GameGlobal.GetPlayerID());
        // Tables and films that are still to be made say so.
        Assert.DoesNotContain(TakeErrors(), e => !e.Contains("[TBL]") && !e.Contains("VideoClip"));
    }
}
