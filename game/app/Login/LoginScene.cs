using System.Collections;
using Net;
using Tarq.Asset;

/// <summary>The second scene of every run: everything from the configuration to the touch that opens the game.</summary>
public sealed class LoginScene : PanelScene<LoginSceneUI, LoginSceneProtocol>
{
    const int noticeText = 900958,
        signInFailedText = 9999898,
        serverCantBeReachedText = 101000018;

    /// <summary>The number of data events after which a login is complete.</summary>
    const int loadCompleteCount = 5;
    const int cachingBandWidth = 5;

    static readonly UIResc uiSceneRC = new("UIs/In_Scenes", "LoginSceneUI");

    /// <summary>
    /// Asks before the tables are downloaded, and who plays. The desktop game doesn't: its servers are near, and whoever starts it for
    /// the first time is a guest until he signs in under the options.
    /// </summary>
    public static bool asksFirst = true;

    public TStateManager<LoginSequence>? sequenceMgr { get; private set; }
    int loadCount { get; set; }
    public bool isLoginComplete { get; private set; }
    public PatchInfos? patchInfos { get; private set; }

    public bool isLoadComplete => loadCount >= loadCompleteCount;
    public bool isCreatedTeam => UserInfo.Inst.team.isCreated;

    protected override void OnWake() => Engine.Log.enabled &= AppConfig.isDeveloper;

    protected override void OnStart()
    {
        AppScene.Push(this);
        AppMaster.Initialize();
        MainUI.SettingUI();
        Host.keepsScreenOn = true;
        AppSound.PlayBGMSound(BGMSoundType.Title, false, 1, 0);
        Initialize();
    }

    protected override void OnFrame() => sequenceMgr?.Update();

    bool Initialize()
    {
        isLoginComplete = false;
        InitNetwork();
        InitSceneUI();
        loadCount = 0;
        InitSceneProtocol();
        InitSequence();
        StartRoutine(InitAgreement());
        return true;
    }

    static void InitNetwork()
    {
        NetworkManager.Inst.WithdrawRequests(SERVER_TYPE.GSERVER);
        PacketChecker.UnlockAll();
        NetworkManager.Inst.Initialize(new NetworkActionDelegate());
    }

    bool InitSceneUI()
    {
        MainTopUI.Hide();
        MainBottomUI.Hide();
        sceneUI = MainUI.ActiveUI<LoginSceneUI>(UI.LoginScene, uiSceneRC, true, false);
        if (sceneUI == null)
            return true;
        sceneUI.onFacebook = OnLoginWithFacebook;
        sceneUI.onNaver = OnLoginWithNaver;
        sceneUI.onGoogle = OnLoginWithGoogle;
        sceneUI.onGuestLogin = OnGuestLogin;
        sceneUI.onGotoMainMenu = GameStart;
        sceneUI.SetConnectServer();
        return true;
    }

    void InitSceneProtocol()
    {
        sceneProtocol = new();
        sceneProtocol.Initialize(this);
    }

    bool InitSequence()
    {
        sequenceMgr ??= new();
        sequenceMgr.Add(LoginSequence.SEQ_CDN_CHECK, new LoginSeq_CdnCheck(this));
        sequenceMgr.Add(LoginSequence.SEQ_PYLON_INIT, new LoginSeq_PylonInit(this));
        sequenceMgr.Add(LoginSequence.SEQ_PATCH_ANALISYS, new LoginSeq_PatchAnalisys(this, cachingBandWidth));
        sequenceMgr.Add(LoginSequence.SEQ_PATCH_CACHING, new LoginSeq_PatchCaching(this));
        sequenceMgr.Add(LoginSequence.SEQ_PATCH_DOWNLOAD, new LoginSeq_PatchDownload(this));
        sequenceMgr.Add(LoginSequence.SEQ_GAME_ENTRY, new LoginSeq_GameEntry(this));
        sequenceMgr.Add(LoginSequence.SEQ_PYLON_LOGIN, new LoginSeq_PylonLogin(this));
        sequenceMgr.Add(LoginSequence.SEQ_GAME_LOGIN, new LoginSeq_GameLogin(this));
        return sequenceMgr.ChangeState(LoginSequence.SEQ_CDN_CHECK, true);
    }

    /// <summary>The place for terms that a player must agree to first.</summary>
    static IEnumerator InitAgreement()
    {
        yield return Wait.Seconds(1);
    }

    public override void Destroy()
    {
        sequenceMgr?.Destroy();
        sequenceMgr = null;
        base.Destroy();
    }

    public override bool OnBack()
    {
        if (isLoginComplete)
            AppMaster.ShowGameExit();
        return true;
    }

    public void TryGameServerConnect() => NetworkManager.Inst.ConnectToServerEx(OnConnectResult, SERVER_TYPE.GSERVER);

    void OnConnectResult(NetworkResult result)
    {
        // The scene may be gone before the answer comes.
        if (sequenceMgr == null)
            return;
        if (result.bResult)
            sequenceMgr.ChangeState(LoginSequence.SEQ_PYLON_LOGIN);
        else
            OnStopSequence(serverCantBeReachedText);
    }

    public void LoginCompelte()
    {
        isLoginComplete = true;
        sceneUI?.SetLoginComplete();
        if (!DamagedFiles.Report())
            ReportPort();
    }

    /// <summary>The host of others must know that they can't find him.</summary>
    static void ReportPort()
    {
        int wanted = NetworkSettings.gamePort;
        if (wanted == 0 || NetworkSettings.server != null || ServerPorts.current.game == wanted)
            return;
        string text = new StartProblem(StartProblem.portIsTaken, $"{wanted}").ToText();
        MessagePopupUI.Open(MsgType.Ok, null, Manage.Utility.GetString(noticeText), text);
    }

    public void GameStart()
    {
        if (isCreatedTeam)
            GoToMainMenuScene();
        else
            GoToTeamCreateScene();
    }

    void GoToMainMenuScene() => AppScene.Load(SceneType.MainMenuScene, true);

    void GoToTeamCreateScene() => AppScene.Load(SceneType.TeamCreateScene, true);

    /// <summary>Says why it can't go on; after that the application starts over.</summary>
    public void OnStopSequence(string text) =>
        MessagePopupUI.Open(MsgType.Ok, static _ => AppScene.Load(SceneType.LogoScene, true), Manage.Utility.GetString(noticeText), text);

    public void OnStopSequence(int stringID) => OnStopSequence(Manage.Utility.GetString(stringID));

    public BundlePatchCaching GetBundlePatchCaching() => gameObject.GetOrAdd<BundlePatchCaching>();

    public void SetPatchInfos(PatchInfos? infos) => patchInfos = infos;

    public void IncreaseLoadCount() => loadCount++;

    // The platform's own list signs players in; these buttons wait for a panel that shows them.
    void OnLoginWithFacebook() { }

    void OnLoginWithNaver() { }

    void OnLoginWithGoogle() { }

    void OnGuestLogin() { }

    public void OnLogin() => sceneUI?.SetConnectServer();

    // Nothing in the game uses this.
    public void LoginFailed() => ToastPopupUI.Open(signInFailedText, 0, isActiveBlock: true, isSkip: true);
}
