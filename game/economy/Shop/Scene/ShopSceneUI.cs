/*
 * Maps the shop's page and popup types to their UI resources, and gives both pages one common
 * panel. ShopListSceneUI is a thin shell: it owns a ShopListUIController, starts and clears it
 * with itself, and passes each IShopList call on to it. Clicks go the other way, from the
 * controller to the ShopLogicHub that Apply was given.
 */
namespace Shop;

/// <summary>Holds the shop's two pages and its buy popups.</summary>
public sealed class ShopSceneUI : ScenePanelManager<SceneType, PopupType>
{
    static readonly UIResc lobbyRC = new("UIs/Shop", "ShopLobbySceneUI"),
        specialRC = new("UIs/Shop", "ShopSpecialSceneUI"),
        goodsBuyRC = new("UIs/Shop/Popup", "ShopGoodsBuyPopupUI"),
        specialBuyRC = new("UIs/Shop/Popup", "ShopSpecialPopupUI");

    /// <summary>
    /// Max serves as the count here, so it has to stay above the popup types in use.
    /// </summary>
    protected override int slots => (int)PopupType.Max;

    public override UIResc GetResc(SceneType type) =>
        type switch
        {
            SceneType.Lobby => lobbyRC,
            SceneType.Special => specialRC,
            _ => new("", ""),
        };

    public override UIResc GetResc(PopupType type) =>
        type switch
        {
            PopupType.GoodsBuy => goodsBuyRC,
            PopupType.ShopSpecial => specialBuyRC,
            _ => new("", ""),
        };
}

/// <summary>What a page offers the hub.</summary>
public interface IShopList
{
    void Apply(ShopLogicHub hub);
    void Exit();
    void Adjust(List<GoodsData> goods);
    void RefreshGoods(int uid);

    /// <summary>The list that was asked for won't come.</summary>
    void KeepList();
}

/// <summary>The panel of a page; its controller does the work.</summary>
public abstract class ShopListSceneUI(ControllerType type) : UIBase, IShopList
{
    /// <summary>
    /// The type comes from the subclass's constructor call, so the controller knows its kind before
    /// Init runs.
    /// </summary>
    public ShopListUIController listUiController = new() { ctrlType = type };

    public override void Init()
    {
        base.Init();
        listUiController.Init(this);
    }

    public override void Clear()
    {
        base.Clear();
        listUiController.Clear();
    }

    public virtual void Apply(ShopLogicHub hub)
    {
        // Both handlers are set before the controller's Apply, so a tab or goods event raised
        // during it already reaches the hub.
        listUiController.onChangeTab = hub.OnClickTab;
        listUiController.onClickGoods = hub.OnClickGoods;
        listUiController.Apply();
    }

    public virtual void Exit() => listUiController.Exit();

    public virtual void Adjust(List<GoodsData> goods) => listUiController.Adjust(goods);

    public virtual void RefreshGoods(int uid) => listUiController.Refresh(uid);

    public void KeepList() => listUiController.KeepList();
}

public sealed class ShopLobbySceneUI() : ShopListSceneUI(ControllerType.Normal)
{
    const int nothingToShowTID = 1100073;

    /// <summary>
    /// Inside this namespace SceneType means the shop's pages, so the game's scenes need global::.
    /// The page goes along as the scene's subtype.
    /// </summary>
    public void OnClickSpecialShop() => AppScene.Load(global::SceneType.ShopScene, (int)SceneType.Special, true);

    // Nothing in the game uses this.
    public void OnClickProbability() => ToastPopupUI.Open(nothingToShowTID);
}

public sealed class ShopSpecialSceneUI() : ShopListSceneUI(ControllerType.Special);
