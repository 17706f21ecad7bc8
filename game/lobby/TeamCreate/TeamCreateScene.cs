using Net;

namespace TeamCreate;

/// <summary>Where a new player picks his club. The lobby opens when the server has sent all of the new account.</summary>
[Scene(SceneType.TeamCreateScene)]
public sealed class TeamCreateScene : PanelScene<TeamCreateSceneUI, TeamCreateSceneProtocol>
{
    /// <summary>An account is complete after this many data events.</summary>
    const int loadCompleteCount = 5;

    static readonly UIResc uiSceneRC = new("UIs/TeamCreate", "TeamCreateSceneUI");

    int loadCount { get; set; }
    public bool isLoadComplete => loadCount >= loadCompleteCount;

    protected override void OnStart()
    {
        AppScene.Push(this);
        Host.keepsScreenOn = true;
        PacketChecker.UnlockAll();
        Initialize();
    }

    bool Initialize()
    {
        sceneProtocol = new();
        sceneProtocol.Initialize(this);
        sceneUI = MainUI.ActiveUI<TeamCreateSceneUI>(UI.TeamCreateScene, uiSceneRC, true, false);
        if (sceneUI != null)
            sceneUI.onCreate = OnCreate;
        return true;
    }

    /// <summary>There is no way back without a team.</summary>
    public override bool OnBack() => true;

    void OnCreate(int teamTID, int nationTID) => sceneProtocol?.OnSend_R_ACCOUNT_CREATE(teamTID, nationTID);

    public void IncreaseLoadCount() => loadCount++;

    public void OnLoadComplete() => AppScene.Load(SceneType.MainMenuScene, true);

    public void OnLoadFailed() => AppScene.Load(SceneType.LoginScene, true);
}

/// <summary>The messages that found an account.</summary>
public sealed class TeamCreateSceneProtocol() : SceneProtocol<TeamCreateScene>("[TEAM.CREATE]", "TeamCreate scene")
{
    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.A_ACCOUNT_CREATE, OnRecv_A_ACCOUNT_CREATE);
        RegisterLoads(table, OnLoaded);
    }

    public void OnSend_R_ACCOUNT_CREATE(int teamTID, int nationTID) => GProtocol.OnSend_R_ACCOUNT_CREATE(teamTID, nationTID);

    void OnRecv_A_ACCOUNT_CREATE(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_ACCOUNT_CREATE(reader)))
            scene?.OnLoadFailed();
    }

    void OnLoaded(Result result)
    {
        if (scene == null)
            return;
        scene.IncreaseLoadCount();
        if (scene.isLoadComplete)
            scene.OnLoadComplete();
    }
}
