/// <summary>How the game answers to what happens on the network.</summary>
public sealed class NetworkActionDelegate : INetworkAction
{
    const int textMatchServerLost = 102000300;
    const float toastSeconds = 4;

    /// <summary>From the login scene itself there is no other way than by force.</summary>
    public void GoToLoginScene(bool force) => AppScene.Load(SceneType.LoginScene, 0, force || AppScene.sceneType == SceneType.LoginScene);

    public void GoToMenuScene() { }

    /// <summary>A live match tries to get back in. Whatever else waits for the relay would wait for ever.</summary>
    public void OnMatchServerLost()
    {
        var match = Match.Instance.isLoading ? null : Match.Instance.gameMgr;
        if (match is { isEnding: true })
            return;
        if (match is { isNetworkGame: true })
            match.SetGameState(Match.GameStateType.Reconnect, true);
        else
            LeaveMatch();
    }

    /// <summary>Back to the lobby, since the relay is gone.</summary>
    public static void LeaveMatch()
    {
        FriendManager.Inst.SetMatch(null);
        AppScene.Load(SceneType.MainMenuScene, true);
        ToastPopupUI.Open(textMatchServerLost, toastSeconds);
    }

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
