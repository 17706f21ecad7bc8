namespace Tarq.Mechanism;

/// <summary>When the runners take their second look at a batted ball.</summary>
public enum RunnerDecisionType
{
    none,
    HitTime,
    BallDistTime,
    CatchTime,
}

/// <summary>The moments at which a runner asks himself whether he goes.</summary>
public enum EnableRunCheck
{
    not_reach_base_default,
    on_reach_base,
    on_groundball,
    on_wildPitch,
    on_flyball,
}

/// <summary>The runner slots, and the two answers for a role that has none.</summary>
public enum runnerIndex
{
    Destroy = -2,
    IndexError = -1,
    Batter,
    Runner1B,
    Runner2B,
    Runner3B,
    Total,
}

/// <summary>Which runners are counted.</summary>
public enum RunnerCountType
{
    normal,
    alive,
    alive_include_batter,
    dead,
    score,
    running,
}
