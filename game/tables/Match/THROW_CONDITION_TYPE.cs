namespace Tarq.Mechanism;

/// <summary>What a rule for the throwing motion may ask.</summary>
public enum THROW_CONDITION_TYPE
{
    None,
    Front,
    Back,
    ForeHand,
    BackHand,
    InFielder,
    DistMin,
    DistMax,
    TargetBase,
    Attribute,
    CatchMotion,
    ThrowType,
    CatchRun,
    Base1,
    Base2,
    Base3,
    BaseH,
    Random,
    ThrowCatchType,
    HitCatchType,
    MinAngle,
    MaxAngle,
    IsLeftHand,
    RunnerRemainTime,
    OnHitCatch,
    Max,
}
