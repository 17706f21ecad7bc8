namespace Shop;

/// <summary>Something that the shop sells.</summary>
public sealed class GoodsData
{
    const int nameAndCountText = 3000026;

    public int goodsUID;
    public CategoryType mainCategory;
    public int orderNo,
        itemTID,
        itemCount;
    public BuyMethod buyMethod;
    public int iapCode,
        price,
        orgPrice,
        discountPer;
    public long bonusMileage;
    public int bonusItemTID,
        bonusItemCount;
    public LimitType limitType;
    public int buyCount;

    /// <summary>0: no limit.</summary>
    public int buyLimit;
    public ExpireTimer remainTimer = new(0),
        resetTimer = new(0);
    public int specialUID;
    public bool isLargeSlot = true,
        isTimeLimit;

    public bool IsOnSale => discountPer > 0;
    public bool IsLimited => buyLimit > 0;

    /// <summary>The user has bought all that he may.</summary>
    public bool IsComplete => buyLimit != 0 && buyCount >= buyLimit;

    bool isRenewed => IsLimited && limitType is LimitType.Daily or LimitType.Weekly or LimitType.Monthly;

    /// <summary>Sold out until the next day, week or month, which its timer shows.</summary>
    public bool Returns => IsComplete && isRenewed && isTimeLimit && !remainTimer.isExpire;

    /// <summary>It was on sale for a limited time, which has run out.</summary>
    public bool IsOver => isTimeLimit && remainTimer.isExpire;

    public bool IsAffordable => Utility.IsAffordable(buyMethod, price);

    /// <summary>Goods of the store name a step of its prices where others have their price.</summary>
    public Pylon.StoreProduct? iapPrice => Pylon.Store.ProductOf(price);
    public Pylon.StoreProduct? iapOrgPrice => Pylon.Store.ProductOf(orgPrice);

    public string GoodsName =>
        ItemTBL.GetData(itemTID) is not { } item ? ""
        : itemCount < 1 ? item.itemName
        : Manage.Utility.GetStringFormat(nameAndCountText, item.itemName, Manage.Utility.GetNumberString(itemCount));

    /// <summary>A personal offer has a name of its own.</summary>
    public string OfferName =>
        mainCategory == CategoryType.Condition && ConditionShopTBL.GetData(specialUID) is { } offer
            ? Manage.Utility.GetString(offer.titleStringID)
            : GoodsName;
    public string GoodNameWithoutCount => ItemTBL.GetData(itemTID)?.itemName ?? "";

    public void Reset() => Copy(new());

    /// <summary>Takes all over, also what the other record left empty.</summary>
    public void Copy(GoodsData data)
    {
        (goodsUID, mainCategory, orderNo, itemTID, itemCount) = (
            data.goodsUID,
            data.mainCategory,
            data.orderNo,
            data.itemTID,
            data.itemCount
        );
        (buyMethod, iapCode, price, orgPrice, discountPer) = (data.buyMethod, data.iapCode, data.price, data.orgPrice, data.discountPer);
        (bonusMileage, bonusItemTID, bonusItemCount) = (data.bonusMileage, data.bonusItemTID, data.bonusItemCount);
        (limitType, buyCount, buyLimit, specialUID) = (data.limitType, data.buyCount, data.buyLimit, data.specialUID);
        (isLargeSlot, isTimeLimit) = (data.isLargeSlot, data.isTimeLimit);
        remainTimer.Active((int)data.remainTimer.totalSeconds);
        resetTimer.Active((int)data.resetTimer.totalSeconds);
    }
}
