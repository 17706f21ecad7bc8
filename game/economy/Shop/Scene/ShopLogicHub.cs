/*
 * Turns server answers and user clicks on a shop page into updates of its list, its popups and the
 * pack effect. Refresh takes the answers: a goods list is sorted and given to the list UI, and a
 * purchase updates popups and list before its cards are revealed. The click methods go the other
 * way, to the protocol or to a buy popup. A repurchase from the effect comes back here through
 * onSendRepurchase and goes out as a purchase request.
 */
namespace Shop;

/// <summary>Joins a page's list with the protocol, the buy popups and the opening of packs.</summary>
public sealed class ShopLogicHub(ShopSceneUI sceneUI, ShopSceneProtocol sceneProtocol, IShopList iList)
{
    IEnumerable<ShopGoodsBuyPopupUI> openPopups =>
        new[] { PopupType.GoodsBuy, PopupType.ShopSpecial }
            .Select(sceneUI.GetPopupUI<ShopGoodsBuyPopupUI>)
            .OfType<ShopGoodsBuyPopupUI>()
            .Where(static popup => popup.isActive);

    public bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID, args)
        {
            case (RefreshID.RefreshList, [List<GoodsData> goods]):
                goods.Sort(CompareByOrderNo);
                AdjustUI(goods);
                if (goods.Count > 0)
                    RefreshPopup();
                return true;
            // Has to follow the case above: it catches a list refresh whose arguments hold no
            // goods list, and keeps the list as it is.
            case (RefreshID.RefreshList, _):
                iList.KeepList();
                return true;
            case (RefreshID.BuyGoods, [int uid, List<PlayerBase> cards, int overflow]):
                RefreshPopup();
                RefreshGoods(uid);
                ShowCards(uid, cards, overflow);
                return true;
            // Also reached when the id fits but the arguments don't, such as null cards; false
            // then says that nothing was handled.
            default:
                return false;
        }
    }

    void ShowCards(int uid, List<PlayerBase> cards, int overflow)
    {
        if (cards.Count == 0)
        {
            // Without cards there is no effect to report the overflow when it closes, so it is
            // told here.
            if (overflow > 0)
                ToastPopupUI.Open(Manage.Utility.GetStringFormat(DraftOpenFxUI.shopOverflowTID, overflow));
            return;
        }
        if (DraftOpenFxUI.Open(cards, uid, true, overflow) is { } effect)
            effect.onSendRepurchase = Send_R_SHOPPRODUCT_PURCHASE;
        ToastPopupUI.Close(isForce: true);
    }

    /// <summary>The highest order number comes first.</summary>
    static int CompareByOrderNo(GoodsData left, GoodsData right) => right.orderNo.CompareTo(left.orderNo);

    void AdjustUI(List<GoodsData> goods) => iList.Adjust(goods);

    void RefreshGoods(int uid) => iList.RefreshGoods(uid);

    /// <summary>An open buy popup shows the new count, or closes when that is sold out.</summary>
    void RefreshPopup()
    {
        foreach (var popup in openPopups)
            popup.Refresh();
    }

    public void OnClickTab(CategoryType category)
    {
        // A failed send keeps the list; after a good one, the goods arrive through Refresh.
        if (sceneProtocol.OnSend_R_SHOPPRODUCT_LIST(category).isFailed)
            iList.KeepList();
    }

    public void OnClickGoods(GoodsData goods)
    {
        // Goods can expire while they are listed, so the time is checked again at the click.
        if (CheckExpire(goods))
            return;
        var type = goods.mainCategory == CategoryType.MonthlyPrice ? PopupType.ShopSpecial : PopupType.GoodsBuy;
        sceneUI.ActiveUI<ShopGoodsBuyPopupUI>(type)?.Apply(goods);
    }

    static bool CheckExpire(GoodsData goods)
    {
        if (!goods.remainTimer.isExpire)
            return false;
        ToastPopupUI.Open(ShopGoodsUI.expiredTID);
        return true;
    }

    void Send_R_SHOPPRODUCT_PURCHASE(int uid) => sceneProtocol.OnSend_R_SHOPPRODUCT_PURCHASE(uid, 1);
}
