namespace Shop;

public enum SceneType
{
    Lobby = 0,
    Special = 1,
    Max = 2,
}

/// <summary>The popups' slots go on from those of the pages.</summary>
public enum PopupType
{
    GoodsBuy = 2,
    ShopSpecial = 3,
    Max = 4,
}

public enum RefreshID
{
    /// <summary>The goods that arrived; none when the request failed.</summary>
    RefreshList = 0,

    /// <summary>The goods' uid, the new cards, and how many more had no room.</summary>
    BuyGoods = 1,
}

/// <summary>The shop and the special shop.</summary>
[Scene(global::SceneType.ShopScene)]
public sealed class ShopScene : LobbyScene<ShopSceneUI, ShopSceneProtocol, ShopSceneManager, SceneType, RefreshID>
{
    static readonly UIResc sceneRC = new("UIs/Shop", "ShopSceneUI");

    protected override UI uiSlot => UI.ShopScene;
    protected override UIResc uiSceneRC => sceneRC;

    protected override void OnStart()
    {
        base.OnStart();
        PylonManager.IAP.VODA4_Restore();
    }

    protected override void OnInitialized() => AdjustScene();

    void AdjustScene() => OnChangeSubScene();
}

public sealed class ShopSceneManager : SubSceneManager<ShopScene, SceneType, RefreshID, Log>
{
    protected override void AddSubScenes(ShopScene scene)
    {
        Add(new ShopLobbyScene(scene));
        Add(new ShopSpecialScene(scene));
    }
}

/// <summary>A page of the shop: a list of goods under tabs.</summary>
public abstract class SubScene(ShopScene scene, SceneType sceneType, bool isRoot, bool isBack)
    : SubScene<ShopScene, ShopSceneUI, ShopSceneProtocol, SceneType, RefreshID>(scene, sceneType, isRoot, isBack)
{
    ShopListSceneUI? subSceneUI;
    ShopLogicHub? logicHub;

    public override void Enter()
    {
        base.Enter();
        subSceneUI = sceneUI?.ActiveUI<ShopListSceneUI>(sceneType, false);
        if (subSceneUI == null)
            return;
        logicHub = new(sceneUI!, sceneProtocol!, subSceneUI);
        subSceneUI.Apply(logicHub);
    }

    public override void Exit()
    {
        logicHub = null;
        subSceneUI?.SetActive(false);
        subSceneUI?.Exit();
        subSceneUI = null;
        base.Exit();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args) => logicHub?.Refresh(refreshID, args) ?? false;
}

public sealed class ShopLobbyScene(ShopScene scene) : SubScene(scene, SceneType.Lobby, isRoot: true, isBack: false);

public sealed class ShopSpecialScene(ShopScene scene) : SubScene(scene, SceneType.Special, isRoot: false, isBack: true);
