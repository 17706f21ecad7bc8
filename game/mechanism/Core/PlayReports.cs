namespace Tarq.Mechanism;

/// <summary>A moment of a play that may call for a ruling.</summary>
public enum AI_REPORT
{
    eAR_NONE,
    eAR_FLY_CATCH,
    eAR_DEFENDER_BASE_CATCH,
    eAR_ATTACKER_BASE_REACH,
    eAR_DEFENDER_BASE_REACH,
    eAR_DEFENDER_BASE_TAG,
    eAR_ERRORBALL_CATCH,

    /// <summary>The ball has got away from a fielder.</summary>
    eAR_DEFENDER_MISPLAY,
}

/// <summary>The cameras of a home-run trot.</summary>
public enum MCameraType
{
    HomeRun_Base1,
    HomeRun_Base2,
    HomeRun_Base3,
    HomeRun_Score1,
}

/// <summary>The step of a tag that the other client is told of.</summary>
public enum BASE_TAG_TYPE
{
    None,
    Base_Tag_Cast,
    Base_Tag_Action,
    Base_Tag_Cancel,
}

/// <summary>Moments of a play that the commentator speaks of.</summary>
public enum Mechanism_Commentary
{
    None,
    Error,
    Hold,
    Throw,
    HitCatch,
    NiceCatch,
    Hit,
}

/// <summary>Sounds of a play.</summary>
public enum Mechanism_Effect_Sound
{
    None,
    DefenseCatch,
    CatchMiss,
    DefenseThrow,
    RunnerSliding,
    DefenderSliding,
}
