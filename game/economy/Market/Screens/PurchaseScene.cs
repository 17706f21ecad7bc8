/*
 * Joins the purchase panel to the server protocol. Enter connects the callbacks and opens a tab;
 * this selects a card, whose offers are then requested through OnClickPlayer. Refresh turns the
 * answers into updates of the panel, and returns false for those it does not handle.
 */
namespace Market;

/// <summary>The page on which cards are bought.</summary>
public sealed class PurchaseScene(MarketScene scene, bool isRoot, bool isBack)
    : SubScene<PurchaseSceneUI>(scene, SceneType.PurchaseScene, isRoot, isBack)
{
    public override void Enter()
    {
        base.Enter();
        bool showsSearch = marketManager._isSearchType;
        // Cleared as soon as it is read, so a search opens the search tab for one visit only.
        marketManager._isSearchType = false;
        if (OpenPanel() is not { } panel)
            return;
        // The callbacks have to be set before Apply, which selects a card at once and would
        // otherwise ask for no offers.
        panel.OnClickPlayer = OnClickPlayer;
        panel.OnClickPurchase = ConfirmPurchase;
        panel.OnclickPurchaseList = OnclickPurchaseList;
        panel.OnClickTradeReport = offer => sceneProtocol?.OnSend_R_TRADE_REPORT(offer.playerTID, offer.playerEnchant);
        panel.OnClickWishPlayer = SendWish;
        panel.Apply(showsSearch ? PurchaseSceneUI.BtnType.search : panel.CurrentBtnType);
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (subSceneUI == null)
            return false;
        switch (refreshID)
        {
            case RefreshID.TRADE_PURCHASE:
                AnnouncePurchase();
                // Selecting the same card again also requests its offers anew, so the list follows
                // the purchase.
                subSceneUI.RefreshCards();
                return true;
            // Offers that AreOffersStale rejects for the selected card are not shown; they are
            // requested again instead.
            case RefreshID.TRADE_SEARCH when AreOffersStale(subSceneUI._selectPb):
                subSceneUI.AskForOffers();
                return true;
            case RefreshID.TRADE_SEARCH:
                subSceneUI.Apply(marketManager.regCntInfoList);
                return true;
            case RefreshID.TRADE_REPORT:
                subSceneUI.OnGraph(args[0] as SearchInfo);
                return true;
            case RefreshID.TRADE_WISH_PLAYER:
                subSceneUI.RefreshCards();
                return true;
            default:
                return false;
        }
    }

    void OnClickPlayer(int playerTID)
    {
        // A table id of 0 sends no request.
        if (playerTID != 0)
            sceneProtocol?.OnSend_R_TRADE_SEARCH(playerTID);
    }

    void OnclickPurchaseList() =>
        sceneUI?.ActiveUI<PurchaseHistoryPopupUI>(PopupType.PurchaseHistory)?.Apply(marketManager.PurchaseHistoryInfoList);
}
