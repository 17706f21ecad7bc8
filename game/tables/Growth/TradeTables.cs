using System.Diagnostics.CodeAnalysis;

/// <summary>How many cards of a grade make a trade, and what another offer costs.</summary>
public sealed class TradeGradeData(Cells c)
{
    public readonly int tID = c.Int();
    public readonly int cardGrade = c.Int();
    public readonly int cardValue = c.Int();
    public readonly MoneyType moneyType = c.EnumByNumber<MoneyType>();
    public readonly int moneyValue = c.Int();
}

/// <summary>The terms of trades by card grade.</summary>
public sealed class TradeGradeTBL : ListTable<TradeGradeTBL, TradeGradeData>
{
    TradeGradeTBL() { }

    protected override TradeGradeData Read(Cells c) => new(c);

    public static TradeGradeData? GetData(int cardGrade) =>
        Find(row => row.cardGrade == cardGrade, "cardGrade({1}) data is not exists!", cardGrade);

    public static bool TryGetData(int cardGrade, [NotNullWhen(true)] out TradeGradeData? data) => (data = GetData(cardGrade)) != null;
}

public readonly record struct TradeCardProbInfo(int cardGrade, int cardProb)
{
    public bool isValid => cardProb > 0;
}

/// <summary>One place of a trade's result: up to five grades with their chances.</summary>
public sealed class TradeResultPerData(Cells c)
{
    public readonly int cardGrade = c.Int();
    public readonly int slotNum = c.Int();
    public readonly TradeCardProbInfo[] lstTradeCardProbInfos = c.Many(5, () => new TradeCardProbInfo(c.Int(), c.Int()));
    public readonly int resultProb = c.Int();
}

/// <summary>What trades yield, by the grade of the traded cards.</summary>
public sealed class TradeResultPerTBL : GroupTable<TradeResultPerTBL, int, TradeResultPerData>
{
    TradeResultPerTBL() { }

    protected override TradeResultPerData Read(Cells c) => new(c);

    protected override int Key(TradeResultPerData row) => row.cardGrade;

    public static List<TradeResultPerData>? GetDataList(int cardGrade) => Find(cardGrade, "cardGrade({1}) data is not exists!");
}

/// <summary>What releasing a card of a family gives back, by its overall.</summary>
public sealed class ManagePlayerReleaseData(Cells c)
{
    readonly int kindTID = c.Int();
    readonly int titleTID = c.Int();
    public readonly int minOverall = c.Int();
    public readonly int maxOverall = c.Int();
    public readonly long itemValue = c.Long();

    public int key => MakeKey(kindTID, titleTID);

    public static int MakeKey(int kindTID, int titleTID) => kindTID << 16 | titleTID & 0xFFFF;
}

/// <summary>The worth of released cards.</summary>
public sealed class ManagePlayerReleaseTBL : GroupTable<ManagePlayerReleaseTBL, int, ManagePlayerReleaseData>
{
    ManagePlayerReleaseTBL() { }

    protected override ManagePlayerReleaseData Read(Cells c) => new(c);

    protected override int Key(ManagePlayerReleaseData row) => row.key;

    static ManagePlayerReleaseData? GetData(int kind, int titleTID, int overall)
    {
        if (Find(ManagePlayerReleaseData.MakeKey(kind, titleTID)) is not { } bands)
            return null;
        return bands.Find(band => band.minOverall <= overall && overall <= band.maxOverall)
            ?? Missing("ManagePlayerReleaseData range({1}) does not exist!", overall);
    }

    public static long GetDataValue(int kind, int titleTID, int overall) => GetData(kind, titleTID, overall)?.itemValue ?? 0;
}

/// <summary>The colour of a range of stat values.</summary>
public sealed class ManagePlayerStatColorData(Cells c)
{
    public readonly int TID = c.Int();
    public readonly int statMin = c.Int();
    public readonly int statMax = c.Int();
    public readonly int colorID = c.Int();
}

/// <summary>The colours of stat values.</summary>
public sealed class ManagePlayerStatColorTBL : ListTable<ManagePlayerStatColorTBL, ManagePlayerStatColorData>
{
    ManagePlayerStatColorTBL() { }

    protected override ManagePlayerStatColorData Read(Cells c) => new(c);

    public static int GetColorID(int stat) => Find(row => row.statMin <= stat && stat <= row.statMax)?.colorID ?? 0;
}
