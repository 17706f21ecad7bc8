using System.Collections;

/// <summary>Which scene is open, and the way back from it.</summary>
public sealed class AppScene : Singleton<AppScene>
{
    /// <summary>A scene of the flow, with the sub-scenes to return to: one for each time that it stands on the way back.</summary>
    sealed class SceneInfo(SceneType sceneType, bool isRootScene, bool isBackScene) : TSceneManager<SceneType>.IScene
    {
        readonly Stack<int> left = new();

        public readonly SceneType sceneType = sceneType;
        public int subSceneType => left.TryPeek(out int subScene) ? subScene : 0;
        public bool isRootScene { get; } = isRootScene;
        public bool isBackScene { get; } = isBackScene;

        public void SetSubSceneType(int value) => left.Push(value);

        /// <summary>Removes the sub-scene that the user left last, and gives it.</summary>
        public int Return() => left.TryPop(out int subScene) ? subScene : 0;

        /// <summary>For a scene that is opened anew: nothing in it is on the way back any more.</summary>
        public void Forget() => left.Clear();

        public void Enter() { }

        public void Execute() { }

        public void Exit() { }
    }

    readonly TSceneManager<SceneType> _sceneMgr = new(null, 8);
    SceneType _curSceneType;
    int _subSceneType;
    bool _isChangeTold,
        _showsWaiting;
    Action<SceneType, int>? _onChangeScene;
    SceneLoad? _asyncLoad;

    AppScene()
    {
        Add(SceneType.LogoScene, isRoot: true, isBack: false);
        Add(SceneType.LoginScene, isRoot: true, isBack: true);
        Add(SceneType.MainMenuScene, isRoot: true, isBack: true);
        Add(SceneType.ShopScene, isRoot: false, isBack: true);
        Add(SceneType.TeamCreateScene, isRoot: true, isBack: false);
        Add(SceneType.TeamManageScene, isRoot: false, isBack: true);
        Add(SceneType.InvenScene, isRoot: false, isBack: true);
        Add(SceneType.FriendScene, isRoot: false, isBack: true);
        Add(SceneType.MissionScene, isRoot: false, isBack: true);
        Add(SceneType.MarketScene, isRoot: false, isBack: true);
        Add(SceneType.ClubScene, isRoot: false, isBack: true);
        Add(SceneType.VersusScene, isRoot: false, isBack: true);
        Add(SceneType.SeasonScene, isRoot: false, isBack: true);
        Add(SceneType.GamePlayScene, isRoot: false, isBack: false);
    }

    void Add(SceneType type, bool isRoot, bool isBack) => _sceneMgr.Add(type, new SceneInfo(type, isRoot, isBack));

    public static IScene? scene { get; private set; }
    public static SceneType sceneType => Inst._curSceneType;
    public static int subSceneType => Inst._subSceneType;

    public static int stackCount => Inst._sceneMgr.stackCount;

    /// <summary>The one handler of scene changes.</summary>
    public static void OnChangeScene(Action<SceneType, int> handler) => Inst._onChangeScene = handler;

    public static void Load(SceneType type, bool force = false) => Inst.OnNextScene(type, 0, force);

    public static void Load(SceneType type, int subSceneType, bool force = false) => Inst.OnNextScene(type, subSceneType, force);

    /// <summary>Opens the present page anew.</summary>
    public static void Reload() => Load(sceneType, subSceneType, true);

    public static void Back(bool force = false) => Inst.OnPrevScene();

    /// <summary>Called by every scene component when it starts.</summary>
    public static void Push(IScene opened)
    {
        scene = opened;
        Inst._showsWaiting = false;
        WaitingUI.Break();
        Clock.timeScale = 1;
    }

    /// <summary>Called by a scene that ends. Otherwise it would stay in memory until the next one has started.</summary>
    public static void Leave(IScene closed)
    {
        if (scene == closed)
            scene = null;
    }

    /// <summary>The open scene has changed to another part of it.</summary>
    public static void Change(int subSceneType)
    {
        (Inst._subSceneType, Inst._isChangeTold) = (subSceneType, true);
        Inst._onChangeScene?.Invoke(Inst._curSceneType, subSceneType);
        EventUIDispenser.Execute();
    }

    bool isLoading => _asyncLoad is { isDone: false };

    void OnNextScene(SceneType type, int subSceneType, bool force)
    {
        FxUIBase.Destroy();
        if (type == SceneType.GamePlayScene)
            AppSound.StopBGMSound();
        if (isLoading || !RecordMove(type, force))
            return;
        _curSceneType = _sceneMgr.currentScene;
        _subSceneType = subSceneType;
        StartLoad();
    }

    SceneInfo? open => _sceneMgr.currentObject as SceneInfo;

    /// <summary>Keeps the way back. False when the scene can't be opened.</summary>
    bool RecordMove(SceneType type, bool force)
    {
        var left = open;
        if (!_sceneMgr.Change(type, force))
            return false;
        // A scene that opens another page of its own is both the opened and the left one.
        open?.Forget();
        left?.SetSubSceneType(_subSceneType);
        return true;
    }

    void OnPrevScene()
    {
        AppSound.PlayRandomBGM();
        if (isLoading || !_sceneMgr.Return())
            return;
        _subSceneType = (_sceneMgr.currentObject as SceneInfo)?.Return() ?? 0;
        _curSceneType = _sceneMgr.currentScene;
        StartLoad();
    }

    void StartLoad()
    {
        if (_curSceneType == SceneType.None)
            return;
        scene?.OnLeave();
        AppMaster.appMgr.StartRoutine(LoadScene(_curSceneType));
    }

    IEnumerator LoadScene(SceneType type)
    {
        WaitingUI.Active(true);
        (_isChangeTold, _showsWaiting) = (false, true);
        yield return _asyncLoad = Scenes.Load(GetLoadSceneName(type));
        // A first page that has been entered already may have hidden the bars, which this would show again.
        if (!_isChangeTold)
            _onChangeScene?.Invoke(_sceneMgr.currentScene, _subSceneType);
        // A scene that has started has ended this wait; what shows now belongs to its own first request.
        if (_showsWaiting)
            WaitingUI.Active(false);
        EventUIDispenser.Execute();
    }

    static string GetLoadSceneName(SceneType type) => ContentsScene.IsScene(type) ? ContentsScene.sceneName : type.ToString();

    // Nothing in the game uses this.
    public static void LOG(string format, params object?[] args) =>
        Log.Info(LogLine.Make("<color=white>[[ SCENE ]]</color>", format, args));
}
