using Net;

namespace MainMenu;

/// <summary>The lobby: every way through the game begins here.</summary>
[Scene(SceneType.MainMenuScene)]
public sealed class MainMenuScene : PanelScene<MainMenuSceneUI, MainMenuSceneProtocol>, IPage
{
    /// <summary>The sub-scene that opens with the daily rewards in front of it, for a user without season tickets.</summary>
    public const int dailyRewards = 1;

    static readonly UIResc uiSceneRC = new("UIs/MainMenu", "MainMenuSceneUI");

    protected override void OnStart()
    {
        AppScene.Push(this);
        AppSound.PlayRandomBGM();
        Host.keepsScreenOn = true;
        Initialize();
        IsStartSpecialMission();
        Reload();
        // Not once more on the way back to it.
        if (AppScene.subSceneType == dailyRewards && AppScene.arrival == Arrival.Forward)
            AttendancePopupUI.OpenFor(Season.Utility.GetQuickTicketCount());
        PylonManager.IAP.VODA4_Restore();
    }

    protected override IPage page => this;
    public GameNotiType[] news { get; } = [GameNotiType.Trade_Sell];
    public bool showsWhoIsOnline => false;

    public void Reload()
    {
        sceneProtocol?.OnSend_R_MAINMENU_LOAD();
        LearnWhatIsSoldOut();
    }

    /// <summary>A user who lacks money is sent to the shop only if it can still sell him some.</summary>
    static void LearnWhatIsSoldOut()
    {
        var money = ShopManager.Inst.GetGoodsList(Shop.CategoryType.Money);
        if (money.Count == 0 || money.Exists(static goods => goods.IsOutdated))
            GProtocol.OnSend_R_SHOPPRODUCT_LIST(Shop.CategoryType.Money);
    }

    bool Initialize()
    {
        sceneUI = MainUI.ActiveUI<MainMenuSceneUI>(UI.MainMenuScene, uiSceneRC, true, false);
        if (sceneUI != null)
        {
            sceneUI.Apply();
            // Back from a game mode, the user sees the page from which he opened it.
            if (AppScene.arrival != Arrival.Rebuilt && AppScene.previousScene is SceneType.SeasonScene or SceneType.VersusScene)
                sceneUI.OnChangeState(State.GameMode);
            sceneUI.onMoveContents = OnMoveContents;
            sceneUI.onClickSceneChange = OnClickSceneChange;
        }
        sceneProtocol = new();
        sceneProtocol.Initialize(this);
        PylonManager.IAP.PylonPromotion_SetEngagementReady(true);
        if (Pylon.Auth.playerInfo is { } player)
            PylonManager.SetAccount(player);
        return true;
    }

    void IsStartSpecialMission() => SpecialMission.SpecialMissionPopupUI.Open();

    public override bool OnBack()
    {
        AppMaster.ShowGameExit();
        return true;
    }

    void OnMoveContents(int stateNum) => sceneUI?.OnChangeState((State)stateNum);

    void OnClickSceneChange(SceneType sceneType, int subType, bool force) => AppScene.Load(sceneType, subType, force);
}

/// <summary>The messages of the lobby.</summary>
public sealed class MainMenuSceneProtocol() : SceneProtocol<MainMenuScene>("[MAIN.MENU]", "MainMenuScene")
{
    MainMenuSceneUI? sceneUI => scene?.sceneUI;

    protected override void RegisterRecvActions(PacketHandlerEx table) =>
        table.Register(PROTOCOL_TYPE.A_MAINMENU_LOAD, OnRecv_A_MAINMENU_LOAD);

    public void OnSend_R_MAINMENU_LOAD() => GProtocol.OnSend_R_MAINMENU_LOAD();

    void OnRecv_A_MAINMENU_LOAD(PacketReader reader)
    {
        if (!GProtocol.OnRecv_A_MAINMENU_LOAD(reader, out var container).isOK)
            return;
        NetworkActionDelegate.OnMatchSettled();
        sceneUI?.Adjust(container);
        UserLevelUp.OnChecking();
    }
}
