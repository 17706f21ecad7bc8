namespace Tarq.Mechanism;

/// <summary>What a runner is doing. The numbers travel to the other client.</summary>
public enum RunnerState
{
    none,
    Wait,
    Lead,
    OverLead,
    Steal,
    DelayedSteal,
    Returnbase,
    OverLeadReturn,
    Hold,
    stealcancel_return,
    Run,
    HalfWay,
    HalfWayReturn,
    Reach,
    Turn,
    MoveStop,
    TagUp,
    MoveDugOut,
    total,
}

/// <summary>Running to base b is b, returning to it b + 4, standing on it b + 8.</summary>
public enum RunDirection
{
    None,
    RunTo1B,
    RunTo2B,
    RunTo3B,
    RunToH,
    Return1B,
    Return2B,
    Return3B,
    OnBatterBox,
    OnBase1B,
    OnBase2B,
    OnBase3B,
    OnBaseH,
    TOTAL,
}

/// <summary>The second lead that a runner takes as the pitch is delivered; First is none.</summary>
public enum RunnerLead
{
    None,
    First,
    Normal,
    Fake,
    Slow,
    Max,
}
