/// <summary>How the game answers to what happens on the network.</summary>
public sealed class NetworkActionDelegate : INetworkAction
{
    /// <summary>From the login scene itself there is no other way than by force.</summary>
    public void GoToLoginScene(bool force) => AppScene.Load(SceneType.LoginScene, 0, force || AppScene.sceneType == SceneType.LoginScene);

    public void GoToMenuScene() { }

    /// <summary>The session is back, but not what was under way. Before the main menu the user's data may be half there: it is loaded again.</summary>
    public void OnBreakGamePlay()
    {
        // The logo leads to the login by itself.
        if (AppScene.sceneType == SceneType.LogoScene)
            return;
        if (AppScene.sceneType is SceneType.LoginScene or SceneType.TeamCreateScene)
            GoToLoginScene(true);
        else
            AppScene.Load(SceneType.MainMenuScene);
    }

    public void OnReconnectMode(Action? reconnect) => reconnect?.Invoke();

    public void OnPacketDisorder() => Log.Error("=== OnPacketDisorder ===");

    public void OnException(string text) => Log.Error(text);
}
