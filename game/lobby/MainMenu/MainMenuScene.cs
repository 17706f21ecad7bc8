/*
 * Runs the lobby scene and its one message. OnStart builds the panel and the protocol, then asks
 * the server for the menu data; the answer comes to OnRecv_A_MAINMENU_LOAD, which hands it to the
 * panel. Until then the panel shows what is known locally. The panel's wishes to change page or
 * scene come back through the two callbacks set in Initialize.
 */
using Net;

namespace MainMenu;

/// <summary>The lobby: every way through the game begins here.</summary>
[Scene(SceneType.MainMenuScene)]
public sealed class MainMenuScene : PanelScene<MainMenuSceneUI, MainMenuSceneProtocol>
{
    static readonly UIResc uiSceneRC = new("UIs/MainMenu", "MainMenuSceneUI");

    protected override void OnStart()
    {
        AppScene.Push(this);
        AppSound.PlayRandomBGM();
        Host.keepsScreenOn = true;
        // Has to precede the request below: it creates sceneProtocol, and without one the send
        // would be skipped silently.
        Initialize();
        IsStartSpecialMission();
        sceneProtocol?.OnSend_R_MAINMENU_LOAD();
        PylonManager.IAP.VODA4_Restore();
    }

    bool Initialize()
    {
        sceneUI = MainUI.ActiveUI<MainMenuSceneUI>(UI.MainMenuScene, uiSceneRC, true, false);
        if (sceneUI != null)
        {
            // Apply can run before the callbacks are set because it changes the page directly
            // through OnChangeState.
            sceneUI.Apply();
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
        // The lobby is where all ways begin, so going back offers to leave the game instead of
        // another scene.
        AppMaster.ShowGameExit();
        return true;
    }

    /// <summary>
    /// The page travels as a number, since the panel's callback is an Action&lt;int&gt;; here it
    /// becomes a State again.
    /// </summary>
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
        // After a failed answer the panel keeps what Apply has shown, and the level-up check is
        // left out.
        if (!GProtocol.OnRecv_A_MAINMENU_LOAD(reader, out var container).isOK)
            return;
        sceneUI?.Adjust(container);
        UserLevelUp.OnChecking();
    }
}
