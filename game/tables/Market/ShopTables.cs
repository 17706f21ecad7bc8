/// <summary>A product of the stores. Second cells of these tables are notes of their editors.</summary>
public sealed class InAppPurchaseData(Cells c)
{
    public readonly int iapCode = c.Int();
    /// <summary>
    /// No cell is skipped in this table: the second one is already the Android product.
    /// </summary>
    public readonly string androidProd = c.Text();
    public readonly string iosProd = c.Text();
    public readonly string currency = c.Text();
    public readonly string currencySymbol = c.Text();
    public readonly int price = c.Int();
}

/// <summary>What is sold for real money.</summary>
public sealed class InAppPurchaseTBL : ListTable<InAppPurchaseTBL, InAppPurchaseData>
{
    InAppPurchaseTBL() { }

    protected override InAppPurchaseData Read(Cells c) => new(c);

    /// <summary>
    /// Searches the list by code and gives null when no product has it, so callers must check.
    /// </summary>
    public static InAppPurchaseData? GetData(int iapCode) => Find(row => row.iapCode == iapCode);
}

public sealed class SpecialPriceShopData(Cells c)
{
    public readonly int uID = c.Int();
    /// <summary>
    /// Skip passes over the second cell; without it the note would be read as the resource and
    /// every later field would be one cell off.
    /// </summary>
    public readonly string popupResc = c.Skip().Text();
    public readonly int titleStringID = c.Int();
    public readonly int alertStringID = c.Int();
}

/// <summary>The special-price offers.</summary>
public sealed class SpecialPriceShopTBL : ListTable<SpecialPriceShopTBL, SpecialPriceShopData>
{
    SpecialPriceShopTBL() { }

    protected override SpecialPriceShopData Read(Cells c) => new(c);

    public static SpecialPriceShopData? GetData(int uid) => Find(row => row.uID == uid);
}

public sealed class MonthlySpecialShopData(Cells c)
{
    public readonly int uID = c.Int();
    public readonly string popupResc = c.Skip().Text();
    /// <summary>
    /// The row ends here, with no alert string as the special-price offers have.
    /// </summary>
    public readonly int titleStringID = c.Int();
}

/// <summary>The monthly offers.</summary>
public sealed class MonthlySpecialShopTBL : ListTable<MonthlySpecialShopTBL, MonthlySpecialShopData>
{
    MonthlySpecialShopTBL() { }

    protected override MonthlySpecialShopData Read(Cells c) => new(c);

    public static MonthlySpecialShopData? GetData(int uID) => Find(row => row.uID == uID);
}

public sealed class ConditionShopData(Cells c)
{
    public readonly int tID = c.Int();
    /// <summary>
    /// Taken from the third cell, since the second is skipped.
    /// </summary>
    public readonly string rescName = c.Skip().Text();
    public readonly int titleStringID = c.Int();
    public readonly int alertStringID = c.Int();
    public readonly int missionType = c.Int();
    public readonly int missionClearVal = c.Int();
    /// <summary>
    /// Private, because callers only learn through IsHolding whether it is above zero.
    /// </summary>
    readonly int popupHoldingTime = c.Int();

    // Nothing in the game uses this.
    public bool IsHolding => popupHoldingTime > 0;
}

/// <summary>The offers that open when something is achieved.</summary>
public sealed class ConditionShopTBL : ListTable<ConditionShopTBL, ConditionShopData>
{
    ConditionShopTBL() { }

    protected override ConditionShopData Read(Cells c) => new(c);

    public static ConditionShopData? GetData(int tID) => Find(row => row.tID == tID);
}

/// <summary>
/// RulePackageData makes entries of kind Item only, whatever the row holds.
/// </summary>
public enum RulePackageKind
{
    None,
    Item,
    Card,
    Max,
}

/// <summary>
/// Being a record, it compares by value: two entries with the same kind, TID and count are equal.
/// </summary>
public sealed record RulePackageItemInfo(RulePackageKind packageKind, int packageTID, long packageCount);

/// <summary>What a package holds.</summary>
public sealed class RulePackageData
{
    /// <summary>
    /// The number of TID and count pairs that are read from each row, filled or not.
    /// </summary>
    public const int MAX_PACKAGE_COUNT = 10;

    public readonly int TID;
    public readonly List<RulePackageItemInfo> lstItem = [];

    /// <summary>
    /// Written as a full constructor because the pairs have to be read in a loop, after the TID and
    /// the skipped note.
    /// </summary>
    public RulePackageData(Cells c)
    {
        TID = c.Int();
        c.Skip();
        for (int i = 0; i < MAX_PACKAGE_COUNT; i++)
        {
            // Arguments are evaluated from left to right, so the TID is read before the count.
            // Both cells are taken before the check below, even for an empty place; otherwise the
            // next pair would start at the wrong cell.
            var item = new RulePackageItemInfo(RulePackageKind.Item, c.Int(), c.Long());
            // A TID below 1 marks an empty place, which is dropped. Pairs of (501, 2), (0, 0),
            // (502, 1) and then zeros give two entries, with 502 at index 1, so an index in the
            // list is not the place in the row.
            if (item.packageTID >= 1)
                lstItem.Add(item);
        }
    }

    public override string ToString() => $"{nameof(RulePackageData)}, tID({TID}), item count({lstItem.Count})";
}

/// <summary>The packages of the shop.</summary>
public sealed class RulePackageTBL : KeyedTable<RulePackageTBL, int, RulePackageData>
{
    RulePackageTBL() { }

    protected override RulePackageData Read(Cells c) => new(c);

    protected override int Key(RulePackageData row) => row.TID;

    /// <summary>
    /// The message is handed to Find for a TID that has no package; the result is then null.
    /// </summary>
    public static RulePackageData? GetData(int TID) => Find(TID, "tID({1}) is not exists!");
}

/// <summary>Something that the shop sells. The server reads this table; clients know goods from its answers.</summary>
public sealed class ShopGoodsData(Cells c)
{
    /// <summary>
    /// The row is read as seventeen cells in a line with none skipped, so a new column needs its
    /// field at the same place in this list.
    /// </summary>
    public readonly int goodsUID = c.Int();
    public readonly int specialUID = c.Int();
    public readonly Shop.CategoryType category = c.EnumByNumber<Shop.CategoryType>();
    public readonly int orderNo = c.Int();
    public readonly int itemTID = c.Int();
    public readonly int itemCount = c.Int();
    public readonly Shop.BuyMethod buyMethod = c.EnumByNumber<Shop.BuyMethod>();

    /// <summary>For goods of the store, both prices are codes of <see cref="InAppPurchaseTBL"/>.</summary>
    public readonly int price = c.Int();
    /// <summary>
    /// Read as a plain number of its own; nothing here checks it against price and discountPer.
    /// </summary>
    public readonly int orgPrice = c.Int();
    public readonly int discountPer = c.Int();
    public readonly Shop.LimitType limitType = c.EnumByNumber<Shop.LimitType>();
    public readonly int buyLimit = c.Int();
    public readonly bool isLargeSlot = c.Flag();
    public readonly bool isTimeLimit = c.Flag();
    public readonly int bonusItemTID = c.Int();
    public readonly int bonusItemCount = c.Int();
    public readonly int bonusMileage = c.Int();
}

/// <summary>
/// Files goods under their goodsUID and adds no lookup of its own to those of the base table.
/// </summary>
public sealed class ShopGoodsTBL : KeyedTable<ShopGoodsTBL, int, ShopGoodsData>
{
    ShopGoodsTBL() { }

    protected override ShopGoodsData Read(Cells c) => new(c);

    protected override int Key(ShopGoodsData row) => row.goodsUID;
}

/// <summary>The chances of a pack's card, in percent, for each grade from bronze to legend.</summary>
public sealed class CardPackData(Cells c)
{
    /// <summary>
    /// Sets both the length of odds and the number of cells read for it, so the table's columns
    /// must change along with it.
    /// </summary>
    public const int gradeCount = 5;

    public readonly int itemTID = c.Int();
    /// <summary>
    /// Kept as written, without the factor that the enchant tables apply: a cell of 12.5 stays
    /// 12.5. Index 0 is the lowest grade and index 4 the highest.
    /// </summary>
    public readonly double[] odds = c.Many(gradeCount, c.Double);
}

/// <summary>
/// Keyed by the pack's item, so the odds are found with the TID of the item that is opened.
/// </summary>
public sealed class CardPackTBL : KeyedTable<CardPackTBL, int, CardPackData>
{
    CardPackTBL() { }

    protected override CardPackData Read(Cells c) => new(c);

    protected override int Key(CardPackData row) => row.itemTID;
}
