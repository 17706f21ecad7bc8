/*
 * Shows one goods with its description, and leaves buying and the countdown to the goodsUI slot
 * inside it. Init prepares the slot and its expiry callback, then Apply fills the popup. The popup
 * keeps just the UID, and Refresh looks the goods up again in ShopManager, so it works with the
 * record listed at that time. Derived popups extend Apply, which Refresh calls too.
 */
namespace Shop;

/// <summary>Describes something for sale, beside the slot that has its buy button.</summary>
public class ShopGoodsBuyPopupUI : PopupUI
{
    const int noLimitTID = 3000018,
        refundTID = 3000015;
    protected const int poolSize = 5;

    public ShopGoodsUI goodsUI = null!;
    public Text? label_NoLimit,
        label_Desc,
        label_RefundNotice;
    int goodsUID;

    protected override int titleTID => 3000009;
    protected GoodsData? listedGoods => ShopManager.Inst.GetGoods(goodsUID);

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_NoLimit, noLimitTID);
        UIUtil.SetText(label_RefundNotice, refundTID);
        goodsUI.Init();
        // OnExpire is virtual, so an override in a derived popup is what runs.
        goodsUI.onExpire = OnExpire;
    }

    public virtual void Apply(GoodsData? goods)
    {
        goodsUID = goods?.goodsUID ?? 0;
        if (goods == null)
            return;
        goodsUI.Apply(goods);
        UIUtil.SetText(label_Desc, GoodsText.Describe(goods));
        // The note needs both to be absent: a goods with no purchase limit but an end time doesn't
        // get it.
        UIUtil.SetActive(label_NoLimit, !goods.IsLimited && !goods.isTimeLimit);
    }

    /// <summary>The items of a package; null for other goods.</summary>
    protected static List<RulePackageItemInfo>? PackageItems(GoodsData goods) =>
        RulePackageTBL.GetData(goods.itemTID)?.lstItem.FindAll(static part => part.packageKind == RulePackageKind.Item);

    /// <summary>
    /// Does nothing when ShopManager no longer lists the goods. A sold-out goods closes the popup
    /// instead of being drawn again.
    /// </summary>
    public virtual void Refresh()
    {
        if (listedGoods is not { } goods)
            return;
        if (goods.IsComplete)
            SetActive(false);
        else
            Apply(goods);
    }

    public void CallGoodsList()
    {
        if (listedGoods is { } goods)
            Net.GProtocol.OnSend_R_SHOPPRODUCT_LIST(goods.mainCategory);
    }

    public static void SetItemUnit(ItemUnitUI? slot, int itemTID, long count)
    {
        if (slot == null)
            return;
        // The slot may come from a pool, so its scale and its complete and lock marks are set
        // anew.
        slot.transform.localScale = Vector3.One;
        slot.Apply(itemTID, count, UnitS.Item.NameType.Name);
        slot.SetComplete(false);
        slot.SetLock(false);
    }

    /// <summary>The countdown of the slot has ended.</summary>
    public virtual void OnExpire() { }
}
