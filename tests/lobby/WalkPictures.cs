/*
 * Drives the game in a real window from the logo scene to the lobby and its play modes, and saves
 * a picture of the main stops. Texts and scenes have to be wired to their sources before the first
 * scene loads, and the test servers advance with each step of the ScreenUser. The short waits let
 * a page settle before it is captured.
 */
using Engine;
using Tests.App;
using Tests.Driver;

namespace Tests.Lobby;

/// <summary>The whole way of a new player in the real window, to be looked at.</summary>
public sealed class WalkPictures : WindowTest
{
    [WindowFact]
    public void From_the_logo_to_the_lobby()
    {
        AppConfig.Setting();
        Layouts.text = Manage.Utility.GetString;
        Scenes.source = Layouts.Scene;
        using var servers = new TestServers(home);
        var user = new ScreenUser(servers.Step);
        AppScene.Load(SceneType.LogoScene, true);
        user.Press("MessagePopupUI/Ok");
        user.Press("Guest");
        user.Press("LoginComplete");
        user.WaitFor<TeamCreate.TeamCreateSceneUI>();
        user.Wait(0.3f);
        Capture("walk-welcome");
        user.Press("TeamCreateWelcomePageUI/Next");
        user.Wait(0.3f);
        Capture("walk-clubs");
        user.Press("TeamSelectUI/Roster");
        user.Wait(0.3f);
        Capture("walk-roster");
        user.Press("RosterPreviewPopupUI/Close");
        user.Press("TeamSelectUI/Next");
        user.Wait(0.3f);
        Capture("walk-confirm");
        user.Press("TeamConfirmPopupUI/Yes");
        user.WaitFor<MainMenu.MainMenuSceneUI>();
        user.Wait(0.5f);
        CaptureInAllSizes("walk-lobby");
        // Written before the entries with [TBL] are dropped below, so the file still lists them.
        File.WriteAllLines("/tmp/lobby.errors", errors);
        user.Press("MainMenuSceneUI/Play");
        user.Wait(0.5f);
        Capture("walk-modes");
        errors.RemoveAll(e => e.Contains("[TBL]"));
        AppData.Destroy();
        AppString.Destroy();
        MainUI.Destroy();
    }
}
