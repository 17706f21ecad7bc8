/*
 * Rules and motion data for catching batted balls. Each kind of catch has its own table of
 * DHitCatchCondition rows, read by the shared base HitCatchTable; a caller takes the list from
 * GetData and tests its rules with Holds, inherited from MotionCondition. The motions themselves
 * are in DHitCatchMotionInfoTBL, looked up by ParameterValue. Both row types consume their cells
 * strictly from left to right, so the order of the reads is the column layout of the tables.
 */
using Tarq.Mechanism;

/// <summary>A rule for the motion in which a batted ball is caught.</summary>
public sealed class DHitCatchCondition : MotionCondition<HIT_CATCH_CONDITION_TYPE>
{
    readonly int Index;
    public readonly int Result;
    /// <summary>
    /// The number of conditions as the line gives it. With 0 the lists stay empty and Holds returns
    /// true, so such a rule fits every ball.
    /// </summary>
    public readonly int Count;

    /// <summary>
    /// The conditions vary in number and take the rest of the line, so ReadConditions has to come
    /// after the two fixed cells.
    /// </summary>
    public DHitCatchCondition(Cells c)
    {
        Index = c.Int();
        Result = c.Int();
        Count = ReadConditions(c);
    }
}

/// <summary>The rules for one kind of catch: every rule that holds offers its motion.</summary>
public abstract class HitCatchTable<TBL> : ListTable<TBL, DHitCatchCondition>
    where TBL : HitCatchTable<TBL>
{
    protected override DHitCatchCondition Read(Cells c) => new(c);

    /// <summary>
    /// Hands out the table's own list behind a read-only interface, not a copy. Testing the rules
    /// and choosing among those that hold is left to the caller.
    /// </summary>
    public static IReadOnlyList<DHitCatchCondition> GetData() => Inst.datas;
}

/// <summary>
/// Each table passes itself as TBL, which gives it a base type, and thus an instance and rows, of
/// its own. The classes differ in nothing else; a new kind of catch needs only another class of
/// this shape.
/// </summary>
public sealed class DHitCatchMotion_Easy_High_FlyTBL : HitCatchTable<DHitCatchMotion_Easy_High_FlyTBL>
{
    DHitCatchMotion_Easy_High_FlyTBL() { }
}

public sealed class DHitCatchMotion_Easy_GroundTBL : HitCatchTable<DHitCatchMotion_Easy_GroundTBL>
{
    DHitCatchMotion_Easy_GroundTBL() { }
}

public sealed class DHitCatchMotion_Easy_WaistTBL : HitCatchTable<DHitCatchMotion_Easy_WaistTBL>
{
    DHitCatchMotion_Easy_WaistTBL() { }
}

public sealed class DHitCatchMotion_Easy_HeightTBL : HitCatchTable<DHitCatchMotion_Easy_HeightTBL>
{
    DHitCatchMotion_Easy_HeightTBL() { }
}

public sealed class DHitCatchMotion_SafeFast_GroundTBL : HitCatchTable<DHitCatchMotion_SafeFast_GroundTBL>
{
    DHitCatchMotion_SafeFast_GroundTBL() { }
}

public sealed class DHitCatchMotion_SafeFast_WaistTBL : HitCatchTable<DHitCatchMotion_SafeFast_WaistTBL>
{
    DHitCatchMotion_SafeFast_WaistTBL() { }
}

public sealed class DHitCatchMotion_SafeFast_HeightTBL : HitCatchTable<DHitCatchMotion_SafeFast_HeightTBL>
{
    DHitCatchMotion_SafeFast_HeightTBL() { }
}

public sealed class DHitCatchMotion_Tough_GroundTBL : HitCatchTable<DHitCatchMotion_Tough_GroundTBL>
{
    DHitCatchMotion_Tough_GroundTBL() { }
}

public sealed class DHitCatchMotion_Tough_WaistTBL : HitCatchTable<DHitCatchMotion_Tough_WaistTBL>
{
    DHitCatchMotion_Tough_WaistTBL() { }
}

public sealed class DHitCatchMotion_Tough_HeightTBL : HitCatchTable<DHitCatchMotion_Tough_HeightTBL>
{
    DHitCatchMotion_Tough_HeightTBL() { }
}

public sealed class DHitCatchMotion_Dynamic_GroundTBL : HitCatchTable<DHitCatchMotion_Dynamic_GroundTBL>
{
    DHitCatchMotion_Dynamic_GroundTBL() { }
}

public sealed class DHitCatchMotion_Line_DriveTBL : HitCatchTable<DHitCatchMotion_Line_DriveTBL>
{
    DHitCatchMotion_Line_DriveTBL() { }
}

public sealed class DHitCatchMotion_Fence_PlayTBL : HitCatchTable<DHitCatchMotion_Fence_PlayTBL>
{
    DHitCatchMotion_Fence_PlayTBL() { }
}

/// <summary>A motion in which a batted ball is caught: its times and where it begins.</summary>
public sealed class DHitCatchMotionInfo(Cells c)
{
    /// <summary>In a row.</summary>
    public const int cells = 19;

    /// <summary>
    /// Initializers run in the order in which the fields are written, and each takes the next value
    /// of the line. Moving, adding or removing one shifts all that follow; the 19 reads down to
    /// IsDivingCatch must agree with the constant cells.
    /// </summary>
    public readonly int ParameterValue = c.Int();
    public readonly string MotionName = c.Text();
    public readonly float MotionTime = c.Float();
    public readonly float DelayTime = c.Float();
    public readonly float CommonEndMotionTime = c.Float();
    public readonly int HasEndMotion = c.Int();
    /// <summary>
    /// An object initializer may replace this value, but only after the constructor has read it
    /// from the line, so the later columns stay aligned.
    /// </summary>
    public int MoveType { get; init; } = c.Int();
    public readonly int RunMotion = c.Int();
    public readonly int RotateType = c.Int();
    public readonly int CatchEndType = c.Int();
    public readonly float ActStartPosAdjustX = c.Float();
    public readonly float ActStartPosAdjustZ = c.Float();
    public readonly float CatchPosAdjustX = c.Float();
    public readonly float CatchPosAdjustZ = c.Float();
    public readonly float ActStartAdjustDist = c.Float();
    public readonly int DelayRotateType = c.Int();
    public readonly float SecondMoveTime = c.Float();
    public readonly bool IsHandCatch = c.Flag();
    public readonly bool IsDivingCatch = c.Flag();
}

/// <summary>The motions in which batted balls are caught.</summary>
public sealed class DHitCatchMotionInfoTBL : KeyedTable<DHitCatchMotionInfoTBL, int, DHitCatchMotionInfo>
{
    DHitCatchMotionInfoTBL() { }

    protected override DHitCatchMotionInfo Read(Cells c) => new(c);

    protected override int Key(DHitCatchMotionInfo row) => row.ParameterValue;

    /// <summary>
    /// The result can be null, so callers must be ready for a number without a motion.
    /// </summary>
    public static DHitCatchMotionInfo? GetData(int parameterValue) => Find(parameterValue);
}
