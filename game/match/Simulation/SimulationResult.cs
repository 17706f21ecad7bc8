namespace Match;

/// <summary>The outcome of a simulated turn. Hits and home runs stand in the order of the runs that they score.</summary>
public enum SimulationResult
{
    _NONE,
    _BALLS,
    _BALLS_1POINT,
    _STRIKE_OUT,
    _HIT,
    _HIT_1POINT,
    _HIT_2POINT,
    _HIT_2BASE,
    _HIT_2BASE_1POINT,
    _HIT_2BASE_2POINT,
    _HIT_2BASE_3POINT,
    _HIT_3BASE,
    _HIT_3BASE_1POINT,
    _HIT_3BASE_2POINT,
    _HIT_3BASE_3POINT,
    _OUTFIELD_F_OUT,
    _OUTFIELD_F_OUT_2BASE_2_3BASE_OUT,
    _OUTFIELD_F_OUT_2BASE_2_3BASE,
    _OUTFIELD_F_OUT_3BASE_2_HOME_OUT,
    _OUTFIELD_F_OUT_3BASE_2_HOME_1POINT,
    _OUTFIELD_F_OUT_23BASE_2_3HOME_1POINT,
    _INFIELD_B_OUT,
    _INFIELD_B_2OUT,
    _INFIELD_B_1BASE_2_2BASE_OUT,
    _INFIELD_B_OUT_3BASE_2_HOME_1POINT,
    _INFIELD_B_3BASE_2_HOME_OUT,
    _INFIELD_B_2OUT_3BASE_2_HOME_1POINT,
    _INFIELD_B_2OUT_23BASE_2_3HOME_1POINT,
    _INFIELD_B_2OUT_13BASE_2_2HOME_1POINT,
    _STEAL_12BASE,
    _STEAL_12BASE_FAIL,
    _STEAL_23BASE,
    _STEAL_23BASE_FAIL,
    _STEAL_3HBASE,
    _STEAL_3HBASE_FAIL,
    _HOMERUN_1RUNNER,
    _HOMERUN_2RUNNER,
    _HOMERUN_3RUNNER,
    _HOMERUN_4RUNNER,
}

/// <summary>What a turn tells the simulator's loop.</summary>
public enum SimulationTurnResult
{
    _NONE,
    _CHANGE_PITCHER,
    _NEXT_BATTER,
    _STEAL_BASE,
    _SCORE,
    _INNING_CHANGE,
    _GAME_END,
    _HIGHLIGHT,
}

/// <summary>Which bases are taken.</summary>
public enum SimulationRunnerInfo
{
    _NB_RUNNER,
    _1B_RUNNER,
    _2B_RUNNER,
    _3B_RUNNER,
    _12B_RUNNER,
    _23B_RUNNER,
    _13B_RUNNER,
    _AB_RUNNER,
}
