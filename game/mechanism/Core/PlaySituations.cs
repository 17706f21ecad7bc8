namespace Tarq.Mechanism;

/// <summary>Who decides for one side of the field.</summary>
public enum MControlType
{
    None,
    Player,
    AI,
    Server,
    Replay_Recording,
    Replay_Playing,
    Max,
}

/// <summary>How a batted ball will be played, as the runners judge it.</summary>
public enum HITBALL_CATCH_TYPE
{
    None,
    EasyInfieldFly,
    HardInfieldFly,
    InfieldLineDrive,
    EasyOutfieldFly_Short,
    EasyOutfieldFly_Long,
    HardOutfieldFly,
    BatterFlyOut = HardOutfieldFly,
    EasyInfieldGround,
    HardInfieldGround,
    InfieldGroundHit,
    OutfieldHit_Short,
    OutfieldHit_Long,
    HomeRun,
    WildPitch,
}

/// <summary>What a runner is up to on this pitch.</summary>
public enum RunnerLeadState
{
    None,
    Steal,
    DelayedSteal,
    OverLead = 10,
}

/// <summary>A steal, by the base that the runner leaves.</summary>
public enum StealType
{
    Base1ToBase2,
    Base2ToBase3,
    Base3ToBaseH,
    Max,
}

/// <summary>How far a fielder must reach over the fence for a foul fly.</summary>
public enum Foul_Fence_Catch_Level
{
    None,
    NearFence,
    OverFence_1,
    OverFence_2,
}
