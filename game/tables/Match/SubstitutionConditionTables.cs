/// <summary>Which pitchers the computer may bring in, and when. -1 stands for any.</summary>
public sealed class PitcherChangeConditionData
{
    /// <summary>1: only in a watched season game.</summary>
    public readonly int mode;

    /// <summary>1: in the pennant race; 2, 3: in the post-season, in its last series.</summary>
    public readonly int mode_sub;
    public readonly int inning;

    /// <summary>0 tied, 1 ahead, 2 behind.</summary>
    public readonly int lead;
    public readonly int scoreGap_below;
    public readonly int scoreGap_above;
    public readonly int condition;
    public readonly float stamina;

    /// <summary>Places in the staff after the first four, in the order in which they are tried; the last one is always the fifth man.</summary>
    public readonly int[] pitcherType = new int[7];

    public PitcherChangeConditionData(Cells c)
    {
        mode = c.Int();
        mode_sub = c.Int();
        inning = c.Int();
        lead = c.Int();
        scoreGap_below = c.Int();
        scoreGap_above = c.Int();
        condition = c.Int();
        stamina = c.Int();
        for (int i = 0; i < pitcherType.Length - 1; i++)
            pitcherType[i] = c.Int();
    }

    public override string ToString() =>
        $"mode({mode}), mode_sub({mode_sub}), inning({inning}), lead({lead}), scoreGap_below({scoreGap_below}), scoreGap_above({scoreGap_above}), condition({condition}), stamina({stamina})";
}

/// <summary>The rules for another pitcher.</summary>
public sealed class PitcherChangeConditionTBL : ListTable<PitcherChangeConditionTBL, PitcherChangeConditionData>
{
    PitcherChangeConditionTBL() { }

    protected override PitcherChangeConditionData Read(Cells c) => new(c);

    public static IReadOnlyList<PitcherChangeConditionData> GetData() => Inst.datas;
}

/// <summary>Who may hit for somebody else. -1 stands for any gap.</summary>
public sealed class BatterChangeConditionData(Cells c)
{
    public readonly int mode = c.Int();
    public readonly int mode_sub = c.Int();
    readonly int _same_position = c.Int();
    readonly int _diff_hand = c.Int();
    public readonly int condition = c.Int();
    public readonly int contact_gap_min = c.Int();
    public readonly int contact_gap_max = c.Int();
    public readonly int power_gap_min = c.Int();
    public readonly int power_gap_max = c.Int();

    /// <summary>He must know the batter's position.</summary>
    public bool same_position => _same_position == 1;

    /// <summary>He must bat from the side that the pitcher does not throw from.</summary>
    public bool diff_hand => _diff_hand == 1;

    public override string ToString() =>
        $"mode({mode}), mode_sub({mode_sub}), same_position({same_position}), diff_hand({diff_hand}), condition({condition}), contact_gap_min({contact_gap_min}), contact_gap_max({contact_gap_max}), power_gap_min({power_gap_min}), power_gap_max({power_gap_max})";
}

/// <summary>The rules for a pinch hitter.</summary>
public sealed class BatterChangeConditionTBL : ListTable<BatterChangeConditionTBL, BatterChangeConditionData>
{
    BatterChangeConditionTBL() { }

    protected override BatterChangeConditionData Read(Cells c) => new(c);

    public static IReadOnlyList<BatterChangeConditionData> GetData() => Inst.datas;
}

/// <summary>Who may run for somebody else. -1 stands for any gap.</summary>
public sealed class RunnerChangeConditionData(Cells c)
{
    public readonly int mode = c.Int();
    public readonly int mode_sub = c.Int();

    /// <summary>1: he must know the runner's position.</summary>
    public readonly int same_position = c.Int();
    public readonly int runner_base = c.Int();
    public readonly int condition = c.Int();
    public readonly int running_sense_gap_max = c.Int();
    public readonly int steal_sense_gap_max = c.Int();

    public override string ToString() =>
        $"mode({mode}), mode_sub({mode_sub}), same_position({same_position}), runner_base({runner_base}), condition({condition}), running_sense_gap_max({running_sense_gap_max}), steal_sense_gap_max({steal_sense_gap_max})";
}

/// <summary>The rules for a pinch runner.</summary>
public sealed class RunnerChangeConditionTBL : ListTable<RunnerChangeConditionTBL, RunnerChangeConditionData>
{
    RunnerChangeConditionTBL() { }

    protected override RunnerChangeConditionData Read(Cells c) => new(c);

    public static IReadOnlyList<RunnerChangeConditionData> GetData() => Inst.datas;

    public override string ToString() => nameof(RunnerChangeConditionTBL);
}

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

// Nothing in the game uses these two tables. They are not registered, and have no files.
/// <summary>When another batter is thought of.</summary>
public sealed class AIBatterChangeJudmentData(Cells c)
{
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

public sealed class AIBatterChangeJudmentTBL : ListTable<AIBatterChangeJudmentTBL, AIBatterChangeJudmentData>
{
    AIBatterChangeJudmentTBL() { }

    protected override AIBatterChangeJudmentData Read(Cells c) => new(c);

    public static IReadOnlyList<AIBatterChangeJudmentData> GetList() => Inst.datas;
}

/// <summary>When another pitcher is thought of.</summary>
public sealed class AIPitcherChangeConstData(Cells c)
{
    readonly int judmentType = c.Int();
    readonly int inning = c.Int();
    readonly int inningType = c.Int();
    readonly BaseRunnerState runnerState = c.EnumByNumber<BaseRunnerState>();
    readonly int leadState = c.Int();
    readonly int scoreUnitMin = c.Int();
    readonly int scoreUnitMax = c.Int();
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
