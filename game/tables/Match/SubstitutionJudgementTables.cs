/// <summary>When a pinch hitter is thought of. Not registered: nothing asks for it.</summary>
public sealed class AIBatterChangeJudmentData(Cells c)
{
    /// <summary>
    /// Field initializers run from top to bottom and each call takes the next column from the same
    /// reader, so the order of these fields is the order of the columns. Moving or inserting one
    /// shifts the values of those below it.
    /// </summary>
    readonly int inning = c.Int();
    readonly int inningType = c.Int();
    readonly BaseRunnerState runnerState = c.EnumByNumber<BaseRunnerState>();
    readonly int outMin = c.Int();
    readonly int outMax = c.Int();
    readonly int leadState = c.Int();
    readonly int scoreUnitMin = c.Int();
    readonly int scoreUnitMax = c.Int();
    readonly int batType = c.Int();

    public override string ToString() =>
        $"{nameof(AIBatterChangeJudmentData)}, {inning}, {inningType}, {runnerState}, out({outMin}~{outMax}), score({leadState}, {scoreUnitMin}~{scoreUnitMax}), {batType}";
}

/// <summary>
/// Read builds one row at a time, and the rows end up in datas, the list that GetList hands out.
/// </summary>
public sealed class AIBatterChangeJudmentTBL : ListTable<AIBatterChangeJudmentTBL, AIBatterChangeJudmentData>
{
    AIBatterChangeJudmentTBL() { }

    protected override AIBatterChangeJudmentData Read(Cells c) => new(c);

    /// <summary>
    /// Returns the table's own list behind a read-only type; no copy is made here, so callers share
    /// it with the table.
    /// </summary>
    public static IReadOnlyList<AIBatterChangeJudmentData> GetList() => Inst.datas;
}

/// <summary>When another pitcher is thought of. Not registered: nothing asks for it.</summary>
public sealed class AIPitcherChangeConstData(Cells c)
{
    readonly int judmentType = c.Int();
    readonly int inning = c.Int();
    readonly int inningType = c.Int();
    readonly BaseRunnerState runnerState = c.EnumByNumber<BaseRunnerState>();
    readonly int leadState = c.Int();
    readonly int scoreUnitMin = c.Int();
    readonly int scoreUnitMax = c.Int();
    /// <summary>
    /// Seven more numbers fill this array. The count is fixed here, so the width of the sheet and
    /// this number must change together. ToString leaves the array out.
    /// </summary>
    public readonly int[] pitcherType = c.Many(7, c.Int);

    public override string ToString() =>
        $"{nameof(AIPitcherChangeConstData)}, {judmentType}, {inning}, {inningType}, {runnerState}, score({leadState}, {scoreUnitMin}~{scoreUnitMax})";
}

public sealed class AIPitcherChangeConstTBL : ListTable<AIPitcherChangeConstTBL, AIPitcherChangeConstData>
{
    AIPitcherChangeConstTBL() { }

    protected override AIPitcherChangeConstData Read(Cells c) => new(c);

    public static IReadOnlyList<AIPitcherChangeConstData> GetList() => Inst.datas;
}
