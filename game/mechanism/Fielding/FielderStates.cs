namespace Tarq.Mechanism;

/// <summary>What a fielder is busy with.</summary>
public enum DEFENSE_STATE_TYPE
{
    None,
    PitcherHold,
    CatcherCatch,
    HitCatch,
    LoseBallCatch,
    HustleTry,
    Throw,
    ThrowToRelay,
    BaseCover,
    ThrowCatch,
    RunToBase,
    Tag,
    HitBallWatchDelay,
    JustWatch,
    Backup,
    Pitcher1BCoverGiveup,
    HaveBall,
    Juggle,
    NotOutBlock,
}

/// <summary>A moment to which a play can be rewound.</summary>
public enum DEFENSE_REWIND_TIMING
{
    None,
    Timing_Pitcher_Throw,
    Timing_Ball_Hit,
}

/// <summary>A side of a fielder; the forehand is his glove side.</summary>
public enum DEFENSE_DIRECTION
{
    None,
    Front,
    Back,
    ForeHand,
    BackHand,
    Front_ForeHand,
    Front_BackHand,
    Back_ForeHand,
    Back_BackHand,
}

/// <summary>A family of run motions; its directional motions have the numbers that follow it.</summary>
public enum DEFENSE_RUN_TYPE
{
    None,
    Slow = 10,
    Normal = 20,
    Fast = 30,
    Step = 40,
    PitcherFast = 130,
    RunToBase = 200,
    BackRunBlend = 300,
}
