namespace Market;

/// <summary>The page of the cards that the user watches.</summary>
public sealed class WishListScene(MarketScene scene, bool isRoot, bool isBack) : SubScene(scene, SceneType.WishListScene, isRoot, isBack)
{
    WishListSceneUI? subSceneUI;

    public override void Enter()
    {
        base.Enter();
        subSceneUI = sceneUI?.ActiveUI<WishListSceneUI>(sceneType, false);
        if (subSceneUI == null)
            return;
        subSceneUI.onClickBuy = ConfirmPurchase;
        subSceneUI.onClickWish = SendWish;
        subSceneUI.onClickItem = OnClickItem;
        subSceneUI.onRefreshBuyList = OnClickItem;
        subSceneUI.onClickTradeReport = SendReport;
        sceneProtocol?.OnSend_R_TRADE_LOAD();
    }

    public override void Exit()
    {
        subSceneUI?.SetActive(false);
        subSceneUI = null;
        base.Exit();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (subSceneUI == null)
            return false;
        switch (refreshID)
        {
            case RefreshID.TRADE_LOAD:
                subSceneUI.SetActive(true);
                subSceneUI.Apply();
                return true;
            case RefreshID.TRADE_PURCHASE:
                AnnouncePurchase();
                subSceneUI.OnRefreshBuyList();
                return true;
            case RefreshID.TRADE_SEARCH when AreOffersStale(subSceneUI.selectPb):
                subSceneUI.OnRefreshBuyList();
                return true;
            case RefreshID.TRADE_SEARCH:
                subSceneUI.ApplyByClickWishList(marketManager.regCntInfoList);
                return true;
            case RefreshID.TRADE_REPORT:
                subSceneUI.OnGraph(args[0] as SearchInfo);
                return true;
            case RefreshID.TRADE_WISH_PLAYER:
                subSceneUI.ApplyByWish();
                return true;
            default:
                return false;
        }
    }

    void OnClickItem(PlayerBase card) => sceneProtocol?.OnSend_R_TRADE_SEARCH(card.cardTID);

    /// <summary>Somebody else may have been quicker: show what is on offer now.</summary>
    public override void OnRefused(RefreshID refreshID)
    {
        if (refreshID == RefreshID.TRADE_PURCHASE)
            subSceneUI?.OnRefreshBuyList();
    }
}
