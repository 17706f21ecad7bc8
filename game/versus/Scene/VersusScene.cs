/*
 * Ties the versus pages, their panels and their protocol into one lobby scene. VersusSceneManager
 * creates the pages, VersusSceneUI finds the resource for each page or popup, and OnStartMatch is
 * the common way out into the game, for a fresh match as well as for one that is resumed.
 */
using Net;
using Versus;
using Page = Versus.SceneType;

/// <summary>The lobby scene of league play and ranked games, with the screens before and after their matches.</summary>
[Scene(SceneType.VersusScene)]
public sealed class VersusScene : LobbyScene<VersusSceneUI, VersusSceneProtocol, VersusSceneManager, Page, RefreshID>
{
    protected override UI uiSlot => UI.VersusScene;
    protected override UIResc uiSceneRC => new("UIs/Versus", "VersusSceneUI");

    protected override void OnInitialized()
    {
        // Done before the base initialises, so the refill callbacks are in place for whatever that
        // sets going.
        AttatchTicketRefill();
        base.OnInitialized();
    }

    void AttatchTicketRefill()
    {
        // Plain assignment replaces an earlier callback, so entering the scene again doesn't send
        // the request twice. The lambdas are static and keep no hold on the scene.
        VersusManager.Inst.action.ticketInfo.pvpTicketRefill = static () => GProtocol.OnSend_R_PVPACTION_TICKETREFILL();
        VersusManager.Inst.simul.ticketInfo.pvpTicketRefill = static () => GProtocol.OnSend_R_PVPSIMUL_TICKETREFILL();
    }

    protected override void OnFixedStep() => VersusManager.Inst.FixedUpdate();

    /// <param name="isContinue">The match is under way already.</param>
    public static void OnStartMatch(bool isContinue)
    {
        // Only a ranked match that starts afresh announces itself for the sync; a resumed one goes
        // straight into the game.
        if (!isContinue && Match.Info.gameMode == GameMode.NetworkMatch_Action)
            Net.GProtocol.AX.OnSend_N_MATCH_SYNC();
        GamePlayScene.Open();
    }
}

/// <summary>The four pages. Each is a root, so the back key leaves the scene.</summary>
public sealed class VersusSceneManager : SubSceneManager<VersusScene, Page, RefreshID, Versus.Log>
{
    protected override void AddSubScenes(VersusScene scene)
    {
        Add(new VersusSimulScene(scene));
        Add(new VersusActionScene(scene));
        Add(new VersusMatchStartScene(scene));
        Add(new VersusMatchResultScene(scene));
    }
}

/// <summary>The scene's pages and popups.</summary>
public sealed class VersusSceneUI : ScenePanelManager<Page, PopupType>
{
    protected override int slots => (int)PopupType.Max;

    /// <summary>
    /// Enum names are part of the resource names, so renaming a member breaks loading: Simul gives
    /// "UIs/Versus/Simul" with "VersusSimulSceneUI", MatchStart gives "UIs/Versus" with
    /// "VersusMatchStartSceneUI".
    /// </summary>
    public override UIResc GetResc(Page type) =>
        type switch
        {
            Page.Simul or Page.Action => new($"UIs/Versus/{type}", $"Versus{type}SceneUI"),
            Page.MatchStart or Page.MatchResult => new("UIs/Versus", $"Versus{type}SceneUI"),
            _ => new(""),
        };

    /// <summary>
    /// The range relies on the order of PopupType: a popup of this folder must stand between
    /// VersusAIRefreshPopupUI and Max, and bear its resource's name.
    /// </summary>
    public override UIResc GetResc(PopupType type) =>
        type switch
        {
            PopupType.MatchRecordPopupUI => MatchRecordPopupUI.uiResc,
            >= PopupType.VersusAIRefreshPopupUI and < PopupType.Max => new("UIs/Versus/Popup", type.ToString()),
            _ => new(""),
        };
}
