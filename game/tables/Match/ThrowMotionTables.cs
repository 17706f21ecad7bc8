/*
 * Reads the two tables behind throwing motions: the rules that pick one, and the motions with
 * their times. Rules stay in a list because their order decides which of several that hold is
 * taken, while motions are kept by ParameterValue so that one can be looked up by number. Both row
 * types take their columns in sequence from the reader they are given, so the order of the reads
 * has to match the sheet.
 */
using Tarq.Mechanism;

/// <summary>A rule for the throwing motion.</summary>
public sealed class DThrowCondition : MotionCondition<THROW_CONDITION_TYPE>
{
    readonly int Index;
    public readonly int Result;

    /// <summary>The motion with one more step.</summary>
    public readonly int DoubleStepID;
    readonly int Count;

    public DThrowCondition(Cells c)
    {
        Index = c.Int();
        Result = c.Int();
        DoubleStepID = c.Int();
        // The conditions start after the three columns above, so this call has to stay last; it
        // goes on with the same reader.
        Count = ReadConditions(c);
    }
}

/// <summary>The rules for throwing motions; the first that holds is taken.</summary>
public sealed class DThrowMotionConditionTBL : ListTable<DThrowMotionConditionTBL, DThrowCondition>
{
    DThrowMotionConditionTBL() { }

    protected override DThrowCondition Read(Cells c) => new(c);

    public static IReadOnlyList<DThrowCondition> GetData() => Inst.datas;
}

/// <summary>A throwing motion and its times.</summary>
public sealed class DThrowMotionInfo(Cells c)
{
    public readonly int ParameterValue = c.Int();
    public readonly string MotionName = c.Text();
    public readonly float MotionTime = c.Float();
    public readonly float DelayTime = c.Float();
    public readonly float BeforeDelay = c.Float();
    public readonly int RotateType = c.Int();
    public readonly float RotateStartDelay = c.Float();
    public readonly float RotateTime = c.Float();
    public readonly bool IsAttachBall = c.Flag();
    public readonly bool IsGloveThrow = c.Flag();
}

/// <summary>The throwing motions.</summary>
public sealed class DThrowMotionInfoTBL : KeyedTable<DThrowMotionInfoTBL, int, DThrowMotionInfo>
{
    DThrowMotionInfoTBL() { }

    protected override DThrowMotionInfo Read(Cells c) => new(c);

    protected override int Key(DThrowMotionInfo row) => row.ParameterValue;

    public static DThrowMotionInfo? GetData(int parameterValue) => Find(parameterValue);
}
