/// <summary>Which fielders the computer may replace, and by whom. -1 stands for any.</summary>
public sealed class DefenderChangeConditionData(Cells c)
{
    public readonly int mode = c.Int();
    public readonly int mode_sub = c.Int();
    /// <summary>1: the substitute must know the fielder's position.</summary>
    public readonly int same_position = c.Int();
    /// <summary>The lowest condition of a substitute.</summary>
    public readonly int condition = c.Int();
    public readonly int defense_gap_min = c.Int();
    public readonly int defense_gap_max = c.Int();
    /// <summary>The positions, as <see cref="PlayerPosition"/>, in the order in which they are tried.</summary>
    public readonly int[] defenderType = c.Many(8, c.Int);

    public override string ToString() =>
        $"mode({mode}), mode_sub({mode_sub}), same_position({same_position}), condition({condition}), defense_gap_min({defense_gap_min}), defense_gap_max({defense_gap_max})";
}

/// <summary>The rules of defensive substitutions.</summary>
public sealed class DefenderChangeConditionTBL : ListTable<DefenderChangeConditionTBL, DefenderChangeConditionData>
{
    DefenderChangeConditionTBL() { }

    protected override DefenderChangeConditionData Read(Cells c) => new(c);
    public static IReadOnlyList<DefenderChangeConditionData> GetData() => Inst.datas;
}

/// <summary>Six rules of four numbers: inning, lead, change value, most players.</summary>
public enum DefenderChangePointDataType
{
    D_ChangePoint_Inn1, D_ChangePoint_Inn1Score, D_ChangePoint_Inn1Point, D_ChangePoint_Inn1PlayerCount,
    D_ChangePoint_Inn2, D_ChangePoint_Inn2Score, D_ChangePoint_Inn2Point, D_ChangePoint_Inn2PlayerCount,
    D_ChangePoint_Inn3, D_ChangePoint_Inn3Score, D_ChangePoint_Inn3Point, D_ChangePoint_Inn3PlayerCount,
    D_ChangePoint_Inn4, D_ChangePoint_Inn4Score, D_ChangePoint_Inn4Point, D_ChangePoint_Inn4PlayerCount,
    D_ChangePoint_Inn5, D_ChangePoint_Inn5Score, D_ChangePoint_Inn5Point, D_ChangePoint_Inn5PlayerCount,
    D_ChangePoint_Inn6, D_ChangePoint_Inn6Score, D_ChangePoint_Inn6Point, D_ChangePoint_Inn6PlayerCount,
    Max,
}

/// <summary>When the computer thinks of defensive substitutions.</summary>
public sealed class DefenderChangePointTBL : ConstTable<DefenderChangePointTBL, DefenderChangePointDataType>
{
    DefenderChangePointTBL() { }
    protected override string missing => "[TBL] {0} : rule({1}) find failed!";
}

/// <summary>When a pinch hitter is thought of. Not registered: nothing asks for it.</summary>
public sealed class AIBatterChangeJudmentData(Cells c)
{
    public readonly int inning = c.Int();
    public readonly int inningType = c.Int();
    public readonly BaseRunnerState runnerState = c.EnumByNumber<BaseRunnerState>();
    public readonly int outMin = c.Int();
    public readonly int outMax = c.Int();
    public readonly int leadState = c.Int();
    public readonly int scoreUnitMin = c.Int();
    public readonly int scoreUnitMax = c.Int();
    public readonly int batType = c.Int();

    public override string ToString() =>
        $"{nameof(AIBatterChangeJudmentData)}, {inning}, {inningType}, {runnerState}, out({outMin}~{outMax}), score({leadState}, {scoreUnitMin}~{scoreUnitMax}), {batType}";
}

public sealed class AIBatterChangeJudmentTBL : ListTable<AIBatterChangeJudmentTBL, AIBatterChangeJudmentData>
{
    AIBatterChangeJudmentTBL() { }

    protected override AIBatterChangeJudmentData Read(Cells c) => new(c);
    public static IReadOnlyList<AIBatterChangeJudmentData> GetList() => Inst.datas;
}

/// <summary>When another pitcher is thought of. Not registered: nothing asks for it.</summary>
public sealed class AIPitcherChangeConstData(Cells c)
{
    public readonly int judmentType = c.Int();
    public readonly int inning = c.Int();
    public readonly int inningType = c.Int();
    public readonly BaseRunnerState runnerState = c.EnumByNumber<BaseRunnerState>();
    public readonly int leadState = c.Int();
    public readonly int scoreUnitMin = c.Int();
    public readonly int scoreUnitMax = c.Int();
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
