using Match;
using Match.UI;
using Net;

/// <summary>The scene of a match: it loads the match, steps it, and leaves for the mode's scene. It holds no rules.</summary>
[Scene(SceneType.GamePlayScene)]
public sealed class GamePlayScene : Component, IScene
{
    const int textExitTitle = 9002023,
        textExit = 9002025,
        textExitOfHost = 111000237,
        textQuit = 113000105;

    // The result pages of the versus and the friend scene.
    const int versusResultPage = 3,
        friendResultPage = 5;

    /// <summary>A match in which no second has passed without a fault for so long won't mend itself.</summary>
    const float longestFailure = 5;

    static readonly UIResc uiSceneRC = new("UIs/GamePlay", "GamePlaySceneUI");

    GamePlaySceneProtocol? sceneProtocol;

    /// <summary>Set while the match loads.</summary>
    GameLoadScene? loadScene;

    /// <summary>Those that the user has been told of.</summary>
    readonly HashSet<string> reportedFaults = [];
    float lastFaultAt = float.NegativeInfinity,
        failingSince;
    bool isGivenUp;

    public GamePlaySceneUI? sceneUI { get; private set; }
    public bool isLoading => loadScene != null;
    DataManager? dataMgr => Match.Instance.dataMgr;
    GameManager? gameMgr => Match.Instance.gameMgr;

    /// <summary>
    /// Opens the scene behind the loading page, unless the user is on his way elsewhere already, as after a lost connection: the lobby would
    /// stay under that page.
    /// </summary>
    public static void Open()
    {
        if (Scenes.isReplacing)
            return;
        GameLoadingPageUI.Open();
        AppScene.Load(SceneType.GamePlayScene);
    }

    protected override void OnStart() =>
        Guard(() =>
        {
            AppScene.Push(this);
            Host.keepsScreenOn = true;
            Host.mayClose = MayClose;
            Initialize();
        });

    bool Initialize()
    {
        AppMaster.Checking();
        loadScene = new GameLoadScene(this);
        try
        {
            loadScene.Enter();
        }
        catch (Exception e)
        {
            OnLoadFailed(e);
            return false;
        }
        MainTopUI.Hide();
        MainBottomUI.Hide();
        // A program that starts in this scene has shown the lobby's picture by now.
        SceneBGUI.instance?.SetActive(false);
        GameGlobal.Inst.Initialize();
        sceneProtocol = new GamePlaySceneProtocol();
        sceneProtocol.Initialize(this);
        sceneUI = MainUI.ActiveUI<GamePlaySceneUI>(UI.GamePlayScene, uiSceneRC);
        if (sceneUI == null)
            Match.Log.Break("sceneUI create failed! : {0}", uiSceneRC);
        Match.Instance.AttachDelegate("OnPlayerChange", OnPlayerChange);
        Match.Instance.AttachDelegate("OnGameEnd", OnGameEnd);
        Match.Instance.AttachDelegate("OnGameExit", OnGameExit);
        MainUI.ApplyCameraClear(CameraClear.Depth);
        FPSDisplay.isMatch = true;
        return true;
    }

    /// <summary>An exception is shown to the user, and the scene goes on.</summary>
    void Guard(Action step)
    {
        if (isGivenUp)
            return;
        try
        {
            step();
        }
        catch (Exception e)
        {
            OnFault(e);
        }
    }

    /// <summary>Shown in every frame, a fault that comes back would never let the user answer it.</summary>
    void OnFault(Exception e)
    {
        if (Clock.realTime - lastFaultAt > 1)
            failingSince = Clock.realTime;
        lastFaultAt = Clock.realTime;
        isGivenUp = lastFaultAt - failingSince > longestFailure;
        if (reportedFaults.Add($"{e.GetType()} {e.StackTrace}") || isGivenUp)
            AppCrash.CrashProcess(e);
        if (isGivenUp)
            ReturnToLobby();
    }

    static void ReturnToLobby()
    {
        NetworkManager.Inst.Disconnect(SERVER_TYPE.ASERVER);
        AppSound.PlayRandomBGM();
        AppScene.Load(SceneType.MainMenuScene);
    }

    protected override void OnFrame()
    {
        if (loadScene != null)
            Guard(loadScene.Execute);
        if (isLoading)
            return;
        if (Clock.timeScale > 0)
            GameGlobal.timeScale = Clock.timeScale;
        Guard(Match.Instance.Update);
    }

    protected override void OnLateFrame()
    {
        if (!isLoading)
            Guard(Match.Instance.LateUpdate);
    }

    protected override void OnFixedStep()
    {
        if (!isLoading)
            Guard(Match.Instance.FixedUpdate);
    }

    public void OnLoadFinish()
    {
        var finished = loadScene;
        loadScene = null;
        finished?.Exit();
        // Behind the loading page, so that no long collection falls into the play.
        Host.UnloadUnused();
        if (dataMgr?.gameMode == GameMode.Season)
            GProtocol.GX.OnSend_N_USER_STATUS(MatchPlayerStatus.Init);
    }

    /// <summary>Without this the loading page would stay for ever.</summary>
    public void OnLoadFailed(Exception e)
    {
        // The loader stays unfinished, so the match is never stepped.
        loadScene = null;
        Host.isHurried = false;
        GameLoadingPageUI.Close();
        AppCrash.CrashProcess(e);
        ReturnToLobby();
    }

    protected override void OnPaused(bool paused)
    {
        Match.Log.Output("GamePlayScene::OnApplicationPause arg : {0}", paused);
        OnPauseEvent(paused);
    }

    /// <summary>A local match waits for its user. A live one goes on without him, and he has to get back in.</summary>
    void OnPauseEvent(bool isPause)
    {
        // While it loads, no panel exists that could end a pause.
        if (gameMgr is not { } match || Match.Instance.isLoading)
            return;
        if (match.isNetworkGame)
        {
            if (!isPause && !match.isEnding)
                match.SetGameState(Match.GameStateType.Reconnect, true);
            return;
        }
        if (!isPause)
            match.gameInterface.OnGamePause();
        match.gameInterface.OnPause(true);
    }

    public bool OnBack()
    {
        Match.Instance.OnBack();
        return true;
    }

    void OnPlayerChange(object?[] args)
    {
        if (args is not [List<ChangeData> changes, ..])
        {
            Match.Log.Error("[ GAME END ] NOT Parameter !!");
            return;
        }
        Match.Log.Output("[ PlAYER CHANGE ] List<Match.ChangeData>.Count({0})", changes.Count);
        Match.Instance.match.gameInterface.OnChangePlayerComplete(changes);
    }

    void OnGameEnd(object?[] args)
    {
        if (args is not [GameMode mode, PlayModuleType module, ..])
        {
            Match.Log.Error("[ GAME END ] NOT Parameter !!");
            return;
        }
        Match.Log.Output("[ GAME END ] GameMode({0}), PlayModule({1})", mode, module);
        AppSound.PlayRandomBGM();
        switch (mode)
        {
            case GameMode.NetworkMatch_Action or GameMode.NetworkMatch_Simul:
                AppScene.Load(SceneType.VersusScene, versusResultPage);
                break;
            case GameMode.ExerciseMatch:
                AppScene.Load(SceneType.FriendScene, friendResultPage);
                break;
            case GameMode.Season:
                SeasonManager.Inst.OnMatchSceneEnd(Match.Instance.match.isHomerunDerby);
                AppScene.Load(SceneType.SeasonScene);
                return;
            case GameMode.Editor:
                // The test match belongs to no mode: its last picture stays.
                Match.Log.Warning("[ GAME END ] NOT Change scene !! : {0}, {1}", mode, module);
                break;
            default:
                Match.Log.Error("[ GAME END ] NOT Change scene !! : {0}, {1}", mode, module);
                break;
        }
        NetworkManager.Inst.Disconnect(SERVER_TYPE.ASERVER);
    }

    static void OnGameExit(object?[] args) => MessagePopupUI.Open(MsgType.OkCancel, OnExitAnswer, textExitTitle, textExit);

    /// <summary>
    /// Closing the window would lose a league or ranked match, and on the host's machine end any live one for both. Once it is decided, the relay
    /// knows its result. Over an open question, also this one, the window closes at once.
    /// </summary>
    bool MayClose()
    {
        var mode = Match.Instance.MatchInfo.gameMode;
        bool isLost = mode is GameMode.NetworkMatch_Action or GameMode.NetworkMatch_Simul,
            endsForBoth =
                NetworkSettings.isHost
                && gameMgr is { isNetworkGame: true, opTeam.matchPlayerState: MatchPlayerStatus.Play or MatchPlayerStatus.View };
        if (
            !(isLost || endsForBoth)
            || gameMgr is { isEnding: true }
            || isLoading
            || isGivenUp
            || MessagePopupUI.main is not { isActive: false }
        )
            return true;
        MessagePopupUI.Open(MsgType.OkCancel, OnCloseAnswer, textExitTitle, isLost ? textExit : textExitOfHost, textQuit);
        return false;
    }

    static void OnCloseAnswer(MsgID answer)
    {
        if (answer == MsgID.Ok)
            Host.Quit();
    }

    static void OnExitAnswer(MsgID answer)
    {
        if (answer != MsgID.Ok)
            return;
        var mode = Match.Instance.MatchInfo.gameMode;
        Match.Log.Output("[ GAME EXIT ] GameMode({0}), PlayModule({1})", mode, Match.Instance.playModuleType);
        if (mode == GameMode.ExerciseMatch)
            FriendManager.Inst.SetMatch(null);
        AppScene.Load(
            mode switch
            {
                GameMode.Season => SceneType.SeasonScene,
                // Nobody has signed in for a test match.
                GameMode.Editor => SceneType.LogoScene,
                _ => SceneType.MainMenuScene,
            }
        );
        // The play may have ended the game, with music of its own.
        AppSound.PlayRandomBGM();
        NetworkManager.Inst.Disconnect(SERVER_TYPE.ASERVER);
    }

    /// <summary>What has been called stays so, however the user leaves.</summary>
    public void OnLeave() =>
        Guard(static () =>
        {
            Match.Instance.gameMgr?.FinishTurn();
            NetworkManager.Inst.SendWaiting();
        });

    protected override void OnQuit() => OnLeave();

    protected override void OnDestroyed()
    {
        FPSDisplay.isMatch = false;
        Host.mayClose = null;
        loadScene?.Break();
        loadScene = null;
        sceneProtocol?.Destroy();
        sceneProtocol = null;
        if (sceneUI != null)
            MainUI.CleanUIs();
        sceneUI = null;
        Match.Instance.Destroy();
        MainUI.ApplyCameraClear(CameraClear.SolidColor);
        AppScene.Leave(this);
        Host.UnloadUnused();
    }
}
