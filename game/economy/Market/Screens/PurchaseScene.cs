namespace Market;

/// <summary>The page on which cards are bought.</summary>
public sealed class PurchaseScene(MarketScene scene, bool isRoot, bool isBack) : SubScene(scene, SceneType.PurchaseScene, isRoot, isBack)
{
    PurchaseSceneUI? _subScene;

    public override void Enter()
    {
        base.Enter();
        bool showsSearch = marketManager._isSearchType;
        marketManager._isSearchType = false;
        _subScene = sceneUI?.ActiveUI<PurchaseSceneUI>(sceneType);
        if (_subScene == null)
            return;
        _subScene.OnClickPlayer = OnClickPlayer;
        _subScene.OnClickPurchase = ConfirmPurchase;
        _subScene.OnclickPurchaseList = OnclickPurchaseList;
        _subScene.OnClickTradeReport = offer => sceneProtocol?.OnSend_R_TRADE_REPORT(offer.playerTID, offer.playerEnchant);
        _subScene.OnClickWishPlayer = SendWish;
        _subScene.Apply(showsSearch ? PurchaseSceneUI.BtnType.search : _subScene.CurrentBtnType);
    }

    public override void Exit()
    {
        _subScene?.SetActive(false);
        _subScene = null;
        base.Exit();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (_subScene == null)
            return false;
        switch (refreshID)
        {
            case RefreshID.TRADE_PURCHASE:
                AnnouncePurchase();
                _subScene.AskForOffers();
                return true;
            case RefreshID.TRADE_SEARCH when AreOffersStale(_subScene._selectPb):
                _subScene.AskForOffers();
                return true;
            case RefreshID.TRADE_SEARCH:
                _subScene.Apply(marketManager.regCntInfoList);
                return true;
            case RefreshID.TRADE_REPORT:
                _subScene.OnGraph(args[0] as SearchInfo);
                return true;
            case RefreshID.TRADE_WISH_PLAYER:
                _subScene.RefreshCards();
                return true;
            default:
                return false;
        }
    }

    /// <summary>Somebody else may have been quicker: show what is on offer now.</summary>
    public override void OnRefused(RefreshID refreshID)
    {
        if (refreshID == RefreshID.TRADE_PURCHASE)
            _subScene?.AskForOffers();
    }

    void OnClickPlayer(int playerTID)
    {
        if (playerTID != 0)
            sceneProtocol?.OnSend_R_TRADE_SEARCH(playerTID);
    }

    void OnclickPurchaseList() =>
        sceneUI?.ActiveUI<PurchaseHistoryPopupUI>(PopupType.PurchaseHistory)?.Apply(marketManager.PurchaseHistoryInfoList);
}
