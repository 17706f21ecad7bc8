namespace Tarq.Mechanism;

/// <summary>What a base coach can be told to do.</summary>
public enum CoachBehaviour
{
    None,
    kneelWait,
    Encourage,
    RotateMove,
    RotateFastMove,
    MoveRotate,
    FastMoveRotate,
    Rotate,
    MovePos,
    BatterHit,
    RunnerRun,
    BatterOut,
    RunnerJudge,
    DeadHeat,
    RunnerOut,
    RunnerSafe,
    JudgeAdvanceRun,
    RunnerOverRun,
    RunnerStopSign,
    RunnerReturnSign,
    Foul,
    FoulFly,
    InfieldFairHit,
    OutFieldFly,
    LoseBall,
    Setup,
    Ready,
    Release,
    Defense,
    Hold,
    TurnEnd,
    InningEnd,
    Max,
}

/// <summary>The spots that a coach walks to.</summary>
public enum CoachPosType
{
    Common,
    BatterHit,
    FlyHit,
    DeadHit,
    Operate,
    BetweenHome,
}

/// <summary>The call that a coach reacts to.</summary>
public enum CoachJudge
{
    Safe,
    DeadHeatSafe,
    Out,
    DeadHeatOut,
    ReturnOut,
    Look,
}

/// <summary>What a coach does when the plate appearance is over.</summary>
public enum CoachTurnEndType
{
    Common,
    MoveToRunner,
    Stand,
}

/// <summary>The sign on a fly to the outfield.</summary>
public enum CoachReturnType
{
    Normal,
    TagUp,
}

/// <summary>The sign on a loose ball.</summary>
public enum CoachRunSign
{
    Normal,
    Move,
    OverRun,
}

/// <summary>What a coach does about a foul ball that comes his way.</summary>
public enum FoulReaction
{
    CatchTry,
    Dodge,
    Crouch,
    Watch,
    WatchFoul,
    WalkForword,
    Release = 10,
}

/// <summary>The argument of a coach event at a base; its last digit is the base.</summary>
public enum BaseReachParam
{
    None,
    BatterOut,
    BaseSafe = 10,
    Base1Safe,
    Base2Safe,
    Base3Safe,
    BaseHSafe,
    BaseOut = 20,
    Base1Out,
    Base2Out,
    Base3Out,
    BaseHOut,
}
