using System.Collections;

/// <summary>How the game answers to what happens on the network.</summary>
public sealed class NetworkActionDelegate : INetworkAction
{
    const int textMatchServerLost = 102000300;
    const float toastSeconds = 4;

    /// <summary>The server may have changed the user's cards, items or money without the client hearing of it.</summary>
    bool isUserDataInDoubt;

    /// <summary>The open scene waited for something.</summary>
    bool isAnswerLost;

    /// <summary>From its countdown to its result, a match against another manager runs over the relay alone.</summary>
    public bool putsOffReconnecting =>
        AppScene.sceneType switch
        {
            SceneType.GamePlayScene => IsOnRelay(Match.Info.gameMode),
            SceneType.VersusScene => (Versus.SceneType)AppScene.subSceneType is Versus.SceneType.MatchStart or Versus.SceneType.MatchResult,
            _ => false,
        };

    static bool IsOnRelay(GameMode mode) => mode is GameMode.NetworkMatch_Action or GameMode.NetworkMatch_Simul or GameMode.ExerciseMatch;

    /// <summary>From the login scene itself there is no other way than by force.</summary>
    public void GoToLoginScene(bool force)
    {
        isUserDataInDoubt = isAnswerLost = false;
        AppScene.Load(SceneType.LoginScene, 0, force || AppScene.sceneType == SceneType.LoginScene);
    }

    public void OnRequestsLost(SERVER_TYPE server, List<Packet.Tag> requests)
    {
        if (server == SERVER_TYPE.GSERVER)
        {
            isAnswerLost = true;
            isUserDataInDoubt |= requests.Exists(static tag => Net.Catalogue.Find(tag) is not { isSafe: true });
        }
        else if (server == SERVER_TYPE.CSERVER)
            ClubConnection.OnRequestLost();
    }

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
        // The match's scene is just being opened, and no other can be opened before it stands.
        if (Scenes.isReplacing && AppScene.sceneType == SceneType.GamePlayScene)
        {
            AppMaster.appMgr.StartRoutine(LeaveOpenedMatch());
            return;
        }
        FriendManager.Inst.SetMatch(null);
        AppScene.Load(SceneType.MainMenuScene, true);
        ToastPopupUI.Open(textMatchServerLost, toastSeconds);
        // The game server says what has become of the match.
        CProtocol.OnSend_R_USER_LOGIN();
    }

    static IEnumerator LeaveOpenedMatch()
    {
        yield return Wait.While(static () => Scenes.isReplacing);
        LeaveMatch();
    }

    /// <summary>The session is back, but not what was under way. User data that is in doubt, or only half there, is loaded again.</summary>
    public void OnBreakGamePlay()
    {
        // The logo leads to the login by itself.
        if (AppScene.sceneType == SceneType.LogoScene)
            return;
        if (isAnswerLost || AppScene.sceneType != SceneType.MainMenuScene)
        {
            // The scene is left or built anew, and with it goes a match, a room, or a question that was opened while reconnecting.
            MessagePopupUI.Withdraw();
            NetworkManager.Inst.WithdrawRequests(SERVER_TYPE.GSERVER);
            NetworkManager.Inst.Disconnect(SERVER_TYPE.ASERVER);
        }
        if (isUserDataInDoubt || AppScene.sceneType is SceneType.LoginScene or SceneType.TeamCreateScene)
            GoToLoginScene(true);
        else
        {
            // Else the lobby would stay as empty as the lost answer has left it.
            AppScene.Load(SceneType.MainMenuScene, force: isAnswerLost);
            // For the news that was missed, and a new day whose first request was lost.
            CProtocol.OnSend_R_USER_LOGIN();
        }
        isAnswerLost = false;
    }

    public void OnReconnectMode(Action? reconnect) => reconnect?.Invoke();

    public void OnPacketDisorder() => Log.Error("=== OnPacketDisorder ===");

    public void OnException(string text) => Log.Error(text);
}
