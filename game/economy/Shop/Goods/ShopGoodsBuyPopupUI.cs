using System.Text;
using static Manage.Utility;

namespace Shop;

/// <summary>Describes something for sale, beside the slot that has its buy button.</summary>
public class ShopGoodsBuyPopupUI : PopupUI
{
    const int noLimitTID = 3000018,
        refundTID = 3000015,
        descHeadTID = 3000012,
        mileageHeadTID = 3000010,
        mileageTID = 3000011,
        packageHeadTID = 3000013,
        oddsHeadTID = 117020004,
        oddsTID = 117020011,
        amountTID = 3000019,
        lineTID = 3000020;
    protected const int poolSize = 5;

    public ShopGoodsUI goodsUI = null!;
    public Text? label_NoLimit,
        label_Desc,
        label_RefundNotice;
    readonly StringBuilder strBuilder = new();
    int goodsUID;

    protected override int titleTID => 3000009;
    protected GoodsData? listedGoods => ShopManager.Inst.GetGoods(goodsUID);

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_NoLimit, noLimitTID);
        UIUtil.SetText(label_RefundNotice, refundTID);
        goodsUI.Init();
        goodsUI.onExpire = OnExpire;
    }

    public virtual void Apply(GoodsData? goods)
    {
        goodsUID = goods?.goodsUID ?? 0;
        if (goods == null)
            return;
        goodsUI.Apply(goods);
        strBuilder.Clear();
        SetGoodsDesc(goods);
        SetMileageText(goods);
        SetOdds(goods);
        // The special shop's other tabs sell packages in this popup too.
        if (goods.mainCategory is CategoryType.Package or CategoryType.MonthlyMission)
            SetPackageElements(goods);
        UIUtil.SetText(label_Desc, strBuilder.ToString().TrimEnd());
        UIUtil.SetActive(label_NoLimit, !goods.IsLimited && !goods.isTimeLimit);
    }

    void SetGoodsDesc(GoodsData goods)
    {
        if (ItemTBL.Find(goods.itemTID) is { } item)
            AddParagraph(descHeadTID, GetStringFormat(lineTID, item.itemDesc));
    }

    void SetMileageText(GoodsData goods)
    {
        if (goods.bonusMileage >= 1)
            AddParagraph(mileageHeadTID, GetStringFormat(mileageTID, goods.bonusMileage));
    }

    void SetOdds(GoodsData goods)
    {
        if (CardPackTBL.Find(goods.itemTID) is not { } pack)
            return;
        var lines =
            from grade in Enumerable.Range(1, CardPackData.gradeCount).Reverse()
            where pack.odds[grade - 1] > 0
            select GetStringFormat(oddsTID, GetString(PlayerDefineCardGradeTBL.GetData(grade)?.stringTID ?? 0), pack.odds[grade - 1]);
        AddParagraph(oddsHeadTID, string.Join('\n', lines));
    }

    void AddParagraph(int headTID, string text) => strBuilder.Append($"{GetString(headTID)}\n{text}\n\n");

    void SetPackageElements(GoodsData goods)
    {
        if (RulePackageTBL.Find(goods.itemTID) is not { } package)
            return;
        strBuilder.Append($"{GetString(packageHeadTID)}\n");
        foreach (var part in package.lstItem)
        {
            string? name =
                part.packageKind == RulePackageKind.Card
                    ? PlayerTBL.Find(part.packageTID)?.fullName
                    : ItemTBL.Find(part.packageTID)?.itemName;
            if (name != null)
                strBuilder.Append(GetStringFormat(lineTID, GetStringFormat(amountTID, name, part.packageCount)));
            strBuilder.Append('\n');
        }
    }

    /// <summary>The items of a package; null for other goods.</summary>
    protected static List<RulePackageItemInfo>? PackageItems(GoodsData goods) =>
        RulePackageTBL.Find(goods.itemTID)?.lstItem.FindAll(static part => part.packageKind == RulePackageKind.Item);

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
        slot.transform.localScale = Vector3.One;
        slot.Apply(itemTID, count, UnitS.Item.NameType.Name);
        slot.SetComplete(false);
        slot.SetLock(false);
    }

    /// <summary>The countdown of the slot has ended.</summary>
    public virtual void OnExpire() { }
}
