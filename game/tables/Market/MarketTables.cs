public enum MarketConfigType
{
    MARKET_MIN_PER,
    MARKET_MAX_PER,
    REGIST_COMISSION_PER,
    PURCHASE_COMMISION_PER,
    REG_MARKET_START_MINUTE,
    REG_MARKET_END_MINUTE,
    REG_EXPIRE_MINUTE,
    NOPURCHASE_DOWN_START_COUNT,
    NOPURCHASE_DOWN_PER,
    MARKET_MAX_REGIST,
    MARKET_MAX_WISHPLAYER,
}

/// <summary>Percentages, times and limits of the card market.</summary>
public sealed class MarketConfigTBL : ColumnTable<MarketConfigTBL, MarketConfigType>
{
    MarketConfigTBL() { }

    protected override string Name => "[Error] MarketConfigTBL";
}

/// <summary>The steps in which a price of this height moves.</summary>
public sealed record MarketAtomicPriceData(long standardPrice_Min, long standardPrice_Max, long priceUnitValue);

/// <summary>Price steps; where ranges overlap, the first holds.</summary>
public sealed class MarketAtomicPriceTBL : ListTable<MarketAtomicPriceTBL, MarketAtomicPriceData>
{
    MarketAtomicPriceTBL() { }

    protected override MarketAtomicPriceData Read(Cells c) => new(c.Long(), c.Long(), c.Long());

    /// <summary>0 when no range holds the price.</summary>
    public static long GetPriceUnitValue(long standardPrice) =>
        Find(row => row.standardPrice_Min <= standardPrice && standardPrice <= row.standardPrice_Max)?.priceUnitValue ?? 0;
}

/// <summary>A row for cards of one kind, title and grade.</summary>
public abstract class CardClassRow
{
    public abstract int key { get; }

    /// <summary>Titles and grades keep eight bits.</summary>
    public static int MakeKey(int kind, int title, int grade) => PlayerDefineKindData.MakeKey(kind, title, grade);
}

/// <summary>Rows by card class; the first of a class holds.</summary>
public abstract class CardClassTable<TBL, D> : KeyedTable<TBL, int, D>
    where TBL : CardClassTable<TBL, D>
    where D : CardClassRow
{
    protected override int Key(D row) => row.key;

    protected override bool KeepsFirst => true;
    protected override string DroppedMessage => $"[Error] {GetType().Name} - key is already exist!!!";

    public static D? GetData(int cardKind, int cardTitle, int cardGrade)
    {
        var row = Find(CardClassRow.MakeKey(cardKind, cardTitle, cardGrade));
        if (row == null)
            Table.Log.Error($"[Error] {typeof(TBL).Name} - data not exist!!!");
        return row;
    }
}

public sealed class MarketPriceEnchantPerData(Cells c) : CardClassRow
{
    public const int MAX_ENCHANT = 10;

    readonly int cardKind = c.Int();
    readonly int cardTitle = c.Int();
    readonly int cardGrade = c.Int();

    /// <summary>By enchant level.</summary>
    public readonly double[] lstEnchantMultiple = c.Many(MAX_ENCHANT + 1, c.Double);

    public override int key => MakeKey(cardKind, cardTitle, cardGrade);
}

/// <summary>How many times the standard price an enchanted card is worth.</summary>
public sealed class MarketPriceEnchantPerTBL : CardClassTable<MarketPriceEnchantPerTBL, MarketPriceEnchantPerData>
{
    MarketPriceEnchantPerTBL() { }

    protected override MarketPriceEnchantPerData Read(Cells c) => new(c);
}

public sealed class MarketPriceFloorData(Cells c) : CardClassRow
{
    readonly int cardKind = c.Int();
    readonly int cardTitle = c.Int();
    readonly int cardgrade = c.Int();
    public readonly long minPrice = c.Long();

    public override int key => MakeKey(cardKind, cardTitle, cardgrade);
}

/// <summary>The lowest price of a card class.</summary>
public sealed class MarketPriceFloorTBL : CardClassTable<MarketPriceFloorTBL, MarketPriceFloorData>
{
    MarketPriceFloorTBL() { }

    protected override MarketPriceFloorData Read(Cells c) => new(c);
}

public sealed class MarketPriceStandardData(Cells c) : CardClassRow
{
    readonly int cardKind = c.Int();
    readonly int cardTitle = c.Int();
    readonly int cardgrade = c.Int();
    public readonly long standardPrice = c.Long();

    public override int key => MakeKey(cardKind, cardTitle, cardgrade);
}

/// <summary>The price at which a card class begins.</summary>
public sealed class MarketPriceStandardTBL : CardClassTable<MarketPriceStandardTBL, MarketPriceStandardData>
{
    MarketPriceStandardTBL() { }

    protected override MarketPriceStandardData Read(Cells c) => new(c);
}
