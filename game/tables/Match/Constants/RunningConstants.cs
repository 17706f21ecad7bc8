/// <summary>Times of the batter's motions; the swings by the nine parts of the zone, for right and left-handed batters.</summary>
public enum BatterConst
{
    BatterAdditionalTime,
    TopLeftSwingTime_R,
    TopCenterSwingTime_R,
    TopRightSwingTime_R,
    MidLeftSwingTime_R,
    CenterSwingTime_R,
    MidRightSwingTime_R,
    BottomLeftSwingTime_R,
    BottomCenterSwingTime_R,
    BottomRightSwingTime_R,
    TopLeftSwingTime_L,
    TopCenterSwingTime_L,
    TopRightSwingTime_L,
    MidLeftSwingTime_L,
    CenterSwingTime_L,
    MidRightSwingTime_L,
    BottomLeftSwingTime_L,
    BottomCenterSwingTime_L,
    BottomRightSwingTime_L,
    HitEventDelayTime,
    HitReadyTime,
    HitMotionTime,
    BuntHitMotionTime,
    PowerSwingTime,
    BuntSwingTime,
    SafeSignTime,
    Max,
}

/// <summary>How runners judge a batted ball.</summary>
public enum OffenseConst
{
    HitExpectDistance,
    HomeRunExpectDistance,
    GroundBallEnableTime,
    FlyBallEnableTime, // not read
    AccelRunRotateValue,
    NetworkTimeCalibValue, // not read
    AIOverrunCheckFadeTime, // not read
    Base1OutForceMotionDist,
    DefaultBazierSectionCount,
    DefaultLinearPathBlend,
    ReturnRunPreventPercent, // not read
    FastReturnFlyCatchTime,
    Max,
}

/// <summary>Distances and times of leads, turns and returns.</summary>
public enum RunnerMotionConstType
{
    RunnerTurningTime, // not read
    CeremonyExtraTime,
    HoldStandingDistance, // not read
    HoldSlidingCalibDist,
    HoldTurnCalibDist, // not read
    HoldStandCalibDist, // not read
    SecondLeadNormalDist,
    SecondLeadNormalTime,
    SecondLeadFakeDist,
    SecondLeadFakeTime,
    SecondLeadSlowDist,
    SecondLeadSlowTime,
    HomeInPointingTime, // not read
    RunnerTagUpDist,
    Max,
}

/// <summary>How long batters swing, wait and signal.</summary>
public sealed class BatterConstTBL : ConstTable<BatterConstTBL, BatterConst>
{
    BatterConstTBL() { }

    protected override int Column => 2;
}

/// <summary>What runners expect of a batted ball, and how they round the bases.</summary>
public sealed class OffenseConstTBL : ConstTable<OffenseConstTBL, OffenseConst>
{
    OffenseConstTBL() { }

    protected override int Column => 2;
}

/// <summary>How runners lead, turn and come back.</summary>
public sealed class RunnerMotionConstTBL : ConstTable<RunnerMotionConstTBL, RunnerMotionConstType>
{
    RunnerMotionConstTBL() { }

    protected override int Column => 2;
}
