/*
 * Shows the watched cards once the market data have loaded, and asks for the offers of whichever
 * card is chosen. Choosing a card and renewing its offers both end in OnClickItem, whose answer
 * arrives in Refresh as TRADE_SEARCH. A purchase renews the offers in the same way.
 */
namespace Market;

/// <summary>The page of the cards that the user watches.</summary>
public sealed class WishListScene(MarketScene scene, bool isRoot, bool isBack)
    : SubScene<WishListSceneUI>(scene, SceneType.WishListScene, isRoot, isBack)
{
    public override void Enter()
    {
        base.Enter();
        if (OpenPanel(isActive: false) is not { } panel)
            return;
        panel.onClickBuy = ConfirmPurchase;
        panel.onClickWish = SendWish;
        panel.onClickItem = OnClickItem;
        panel.onRefreshBuyList = OnClickItem;
        panel.onClickTradeReport = SendReport;
        sceneProtocol?.OnSend_R_TRADE_LOAD();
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
            // Must stand before the plain case, or the offers of one card would appear under
            // another. If card 9 is chosen while those of card 7 are on their way, they are
            // discarded and card 9 is asked for. An empty answer counts as current.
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
}
