/// <summary>A rule for shifting the fielders: the formation, and the ranges within which it holds, ends included.</summary>
public sealed class AutoFormationData(Cells c)
{
    public readonly int TID = c.Int();
    public readonly int formationGroupTID = c.Int();

    /// <summary>The user's runs less the other side's.</summary>
    public readonly int scoreMin = c.Int();
    public readonly int scoreMax = c.Int();
    public readonly int inningMin = c.Int();
    public readonly int inningMax = c.Int();
    public readonly int outCountMin = c.Int();
    public readonly int outCountMax = c.Int();
    public readonly int strikeCountMin = c.Int();
    public readonly int strikeCountMax = c.Int();
    public readonly int ballCountMin = c.Int();
    public readonly int ballCountMax = c.Int();

    /// <summary>1: the rule holds with exactly these bases taken.</summary>
    public readonly int runnerEmpty = c.Int();
    public readonly int runner1B = c.Int();
    public readonly int runner2B = c.Int();
    public readonly int runner3B = c.Int();
    public readonly int runner1B2B = c.Int();
    public readonly int runner1B3B = c.Int();
    public readonly int runner2B3B = c.Int();
    public readonly int runnerFull = c.Int();
    public readonly int runner1BSpeedMin = c.Int();
    public readonly int runner1BSpeedMax = c.Int();
    public readonly int runner2BSpeedMin = c.Int();
    public readonly int runner2BSpeedMax = c.Int();
    public readonly int runner3BSpeedMin = c.Int();
    public readonly int runner3BSpeedMax = c.Int();

    /// <summary>1 left-handed batters, 2 right-handed ones, 0 all.</summary>
    public readonly int HitType = c.Int();
    public readonly int hitterSpeedMin = c.Int();
    public readonly int hitterSpeedMax = c.Int();
    public readonly int hitterPowerMin = c.Int();
    public readonly int hitterPowerMax = c.Int();
    public readonly bool isAutoIcon = c.Int() > 0;

    public override string ToString() => $"{nameof(AutoFormationData)}, tID({TID}), group({formationGroupTID})";
}

/// <summary>The shifts that the fielders make by themselves.</summary>
public sealed class AutoDefenseFormationTBL : ListTable<AutoDefenseFormationTBL, AutoFormationData>
{
    AutoDefenseFormationTBL() { }

    protected override AutoFormationData Read(Cells c) => new(c);

    public static IReadOnlyList<AutoFormationData> GetDataList() => Inst.datas;

    // Nothing in the game uses these.
    public static AutoFormationData? GetFormationData(int TID) => Find(row => row.TID == TID, "tID({1}) isn't exists!", TID);

    public static AutoFormationData? GetDataFromGroupTID(int formGroupTID) =>
        Find(row => row.formationGroupTID == formGroupTID, "group({1}) isn't exists!", formGroupTID);

    public static bool GetDataAuto(AutoFormationData? autoData) => autoData?.isAutoIcon ?? false;
}
