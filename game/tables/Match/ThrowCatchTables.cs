using Tarq.Mechanism;

/// <summary>A rule for the motion in which a throw is caught; the lowest priority among those that hold wins.</summary>
public sealed class DThrowCatchMotionCondition : MotionCondition<THROW_CATCH_CONDITION_TYPE>
{
    readonly int Index;
    public readonly int Result;
    public readonly int Priority;
    readonly int Count;

    public DThrowCatchMotionCondition(Cells c)
    {
        Index = c.Int();
        Result = c.Int();
        Priority = c.Int();
        Count = ReadConditions(c);
    }
}

/// <summary>The rules for catching throws.</summary>
public sealed class DThrowCatchMotionConditionTBL : ListTable<DThrowCatchMotionConditionTBL, DThrowCatchMotionCondition>
{
    DThrowCatchMotionConditionTBL() { }

    protected override DThrowCatchMotionCondition Read(Cells c) => new(c);

    public static IReadOnlyList<DThrowCatchMotionCondition> GetData() => Inst.datas;
}

/// <summary>A motion in which a throw is caught.</summary>
public sealed class DThrowCatchMotionInfo(Cells c)
{
    public readonly int ParameterValue = c.Int();
    public readonly string MotionName = c.Text();
    public readonly float MotionTime = c.Float();
    public readonly float DelayTime = c.Float();
    public readonly float EndMotionTime = c.Float();
    public readonly bool AttachToHand = c.Flag();
    public readonly bool CatchPosAdjust = c.Flag();
    public readonly float XAdjust = c.Float();
    public readonly float YAdjust = c.Float();
    public readonly float ZAdjust = c.Float();
    public readonly int AdjustCalcType = c.Int();
    public readonly bool End_RotationToMound = c.Flag();
}

/// <summary>The motions in which throws are caught.</summary>
public sealed class DThrowCatchMotionInfoTBL : KeyedTable<DThrowCatchMotionInfoTBL, int, DThrowCatchMotionInfo>
{
    DThrowCatchMotionInfoTBL() { }

    protected override DThrowCatchMotionInfo Read(Cells c) => new(c);

    protected override int Key(DThrowCatchMotionInfo row) => row.ParameterValue;

    public static DThrowCatchMotionInfo? GetData(int parameterValue) => Find(parameterValue);
}

/// <summary>A rule for the motion of a tag.</summary>
public sealed class DTagCastMotionCondition : MotionCondition<TAG_CAST_CONDITION_TYPE>
{
    readonly int Index;
    public readonly int Result;
    readonly int Count;

    public DTagCastMotionCondition(Cells c)
    {
        Index = c.Int();
        Result = c.Int();
        Count = ReadConditions(c);
    }
}

/// <summary>The rules for tags; the first that holds is taken.</summary>
public sealed class DTagCastMotionConditionTBL : ListTable<DTagCastMotionConditionTBL, DTagCastMotionCondition>
{
    DTagCastMotionConditionTBL() { }

    protected override DTagCastMotionCondition Read(Cells c) => new(c);

    public static IReadOnlyList<DTagCastMotionCondition> GetData() => Inst.datas;
}

/// <summary>A motion in which a runner is tagged.</summary>
public sealed class DTagCastMotionInfo(Cells c)
{
    public readonly int ParameterValue = c.Int();
    public readonly string MotionName = c.Text();
    public readonly float MotionTime = c.Float();
    public readonly float DelayTime = c.Float();
    public readonly float MotionEndTime = c.Float();
    public readonly bool IncludeActionMotion = c.Flag();
}

/// <summary>The motions in which runners are tagged.</summary>
public sealed class DTagCastMotionInfoTBL : KeyedTable<DTagCastMotionInfoTBL, int, DTagCastMotionInfo>
{
    DTagCastMotionInfoTBL() { }

    protected override DTagCastMotionInfo Read(Cells c) => new(c);

    protected override int Key(DTagCastMotionInfo row) => row.ParameterValue;

    public static DTagCastMotionInfo? GetData(int parameterValue) => Find(parameterValue);
}
