namespace Tarq.Mechanism;

/// <summary>What a runner does as he reaches or leaves a base. The total is not the number of members.</summary>
public enum RReachMotion
{
    None,
    Base1Normal,
    Base1Compete1,
    Base1Compete2,
    Base1OverRun1,
    Base1OverRun2,
    Base1Break,
    Base23Normal,
    Base23Break,
    Base23HeadFirst,
    Base23LegFirst,
    Base23OverRun,
    Base23LegPopUp,
    Base23DynamicHeadFirst,
    ReturnHeadFirst,
    HomeBaseTouch,
    HomeBaseLegFirst,
    HomeBaseHeadFirst,
    HomeBaseStand,
    HomeBaseHammering,
    HomeBaseClap,
    HomeBasePointing,
    HomeBaseUppercut,
    Base1Ceremony1,
    Base1Ceremony2,
    Base2CeremonyStand,
    Base2CeremonySliding,
    HoldStandReturn,
    HoldTurningReturn,
    HoldSlidingReturn,
    TagUpBase12,
    TagUpBase3,
    HalfWayLook,
    LeadEnd_Normal,
    LeadEnd_Fake,
    OverLeadEnd,
    HomeBaseHeadFirstLeft,
    HomeBaseHeadFirstRight,
}

/// <summary>What a runner's motion answers to.</summary>
public enum REventMotion
{
    None,
    Wait,
    Lead,
    OverLead,
    Returnbase,
    OverLeadReturn,
    Hold,
    Run,
    HalfWay,
    HalfWayReturn,
    Turn,
    MoveStop,
    TagUp,
    MoveDugout,
    Out,
}

public enum REACH_ACT_CHECK_TYPE
{
    DISTANCE,
    TIME,
}

/// <summary>A motion at a base, and the distance or time before the base at which it begins.</summary>
public sealed class RReachMotionData(Cells c)
{
    public readonly RReachMotion motionName = c.EnumByName<RReachMotion>();
    public readonly int index = c.Int();
    public readonly int param1 = c.Int();
    public readonly int param2 = c.Int();
    public readonly REACH_ACT_CHECK_TYPE actCheckType = c.EnumByName<REACH_ACT_CHECK_TYPE>();
    public readonly float actValue = c.Float();
    public readonly float motionValue = c.Float();

    /// <summary>When the motion begins, for a runner whose move ends at reachTime.</summary>
    public float CalcPlayTime(float reachTime, float runnerSpeed) =>
        reachTime - (actCheckType == REACH_ACT_CHECK_TYPE.TIME ? actValue : actValue / runnerSpeed);
}

/// <summary>A motion for an event; type -1 fits every motion type.</summary>
public sealed class REventMotionData(Cells c)
{
    public readonly int index = c.Int();
    public readonly REventMotion state = c.EnumByName<REventMotion>();
    public readonly int motionType = c.Int();
    public readonly int param1 = c.Int();
    public readonly int param2 = c.Int();
    public readonly float motionTime = c.Float();
}
