namespace Market;

/// <summary>A page of the market, with the requests that several pages make.</summary>
public abstract class SubScene(MarketScene scene, SceneType type, bool isRoot, bool isBack)
    : SubScene<MarketScene, MarketSceneUI, MarketSceneProtocol, SceneType, RefreshID>(scene, type, isRoot, isBack)
{
    const int boughtText = 5000215;

    protected static MarketManager marketManager => MarketManager.Inst;

    /// <summary>The server has refused a request, and the user has been told why.</summary>
    public virtual void OnRefused(RefreshID refreshID) { }

    protected static void Toast(int stringID) => ToastPopupUI.Open(stringID, 0, isActiveBlock: true);

    protected void SendWish(MarketListItemUI row, bool isAdd)
    {
        if (row.pb != null)
            sceneProtocol?.OnSend_R_TRADE_WISH_PLAYER(row.pb.cardTID, Convert.ToByte(isAdd));
    }

    protected void SendReport(PlayerBase card) => sceneProtocol?.OnSend_R_TRADE_REPORT(card.cardTID, card.enchant);

    /// <summary>The server checks the price, which may have changed since, and the buyer's gold.</summary>
    protected void ConfirmPurchase(RegCntInfo offer)
    {
        if (sceneUI?.ActiveUI<PurchaseConfirmPopupUI>(PopupType.PurchaseConfirm) is not { } popup)
            return;
        popup.PurchaseOKCallback = info =>
        {
            sceneProtocol?.OnSend_R_TRADE_PURCHASE(info.playerTID, info.playerEnchant, info.minPrice);
            popup.Shuts();
        };
        popup.Apply(offer);
    }

    protected static void AnnouncePurchase()
    {
        MainTopUI.Refresh();
        Toast(boughtText);
    }

    /// <summary>Whether the offers that came are of another card: one that was chosen while they were on their way could not be asked for.</summary>
    protected static bool AreOffersStale(PlayerBase? chosen) =>
        chosen != null && marketManager.regCntInfoList.Exists(offer => offer.playerTID != chosen.cardTID);
}

/// <summary>A page with its panel, which is hidden when the page is left.</summary>
public abstract class SubScene<TPanel>(MarketScene scene, SceneType type, bool isRoot, bool isBack) : SubScene(scene, type, isRoot, isBack)
    where TPanel : UIBase
{
    protected TPanel? subSceneUI { get; private set; }

    /// <param name="isActive">False for a panel that shows when its data have come.</param>
    protected TPanel? OpenPanel(bool isActive = true) => subSceneUI = sceneUI?.ActiveUI<TPanel>(sceneType, isActive);

    public override void Exit()
    {
        subSceneUI?.SetActive(false);
        subSceneUI = null;
    }
}
