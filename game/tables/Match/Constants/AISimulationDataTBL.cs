/// <summary>Chances of a game that is only reckoned, at the lowest and the highest difference of stats.</summary>
public enum AISimulationDataType
{
    /// <summary>
    /// Numbering starts at 0 and follows the order here, so each MIN is even and its MAX is the
    /// next odd number: APM_OUT_PER_MIN is 2 and APM_OUT_PER_MAX is 3. An entry put in between
    /// shifts the numbers of those after it.
    /// </summary>
    APM_DEFAULT_VALUE_MIN,
    APM_DEFAULT_VALUE_MAX,
    APM_OUT_PER_MIN,
    APM_OUT_PER_MAX,
    APM_OUT_K_PER_MIN,
    APM_OUT_K_PER_MAX,
    APM_OUT_I_PER_MIN,
    APM_OUT_I_PER_MAX,
    APM_OUT_InD_PER_MIN,
    APM_OUT_InD_PER_MAX,
    APM_OUT_I_RUN_TRY_PER_MIN,
    APM_OUT_I_RUN_TRY_PER_MAX,
    APM_OUT_I_RUN_SUC_PER_MIN,
    APM_OUT_I_RUN_SUC_PER_MAX,
    APM_OUT_O_RUN_TRY_PER_MIN,
    APM_OUT_O_RUN_TRY_PER_MAX,
    APM_OUT_O_RUN_SUC_PER_MIN,
    APM_OUT_O_RUN_SUC_PER_MAX,
    APM_OUT_O_HOME_TRY_PER_MIN,
    APM_OUT_O_HOME_TRY_PER_MAX,
    APM_OUT_O_HOME_SUC_PER_MIN,
    APM_OUT_O_HOME_SUC_PER_MAX,
    APM_BB_PER_MIN,
    APM_BB_PER_MAX,
    APM_HB_PER_MIN,
    APM_HB_PER_MAX,
    APM_HIT_HR_PER_MIN,
    APM_HIT_HR_PER_MAX,
    APM_HIT_2B_PER_MIN,
    APM_HIT_2B_PER_MAX,
    APM_HIT_3B_PER_MIN,
    APM_HIT_3B_PER_MAX,
    APM_HIT_PLUSBASE_TRY_PER_MIN,
    APM_HIT_PLUSBASE_TRY_PER_MAX,
    APM_HIT_PLUSBASE_SUC_PER_MIN,
    APM_HIT_PLUSBASE_SUC_PER_MAX,
    /// <summary>
    /// Steals take four entries for each base, a TRY pair and then a SUC pair: 36 to 39 for 1BR, 40
    /// to 43 for 2BR, 44 to 47 for 3BR.
    /// </summary>
    APM_STEAL_1BR_TRY_PER_MIN,
    APM_STEAL_1BR_TRY_PER_MAX,
    APM_STEAL_1BR_SUC_PER_MIN,
    APM_STEAL_1BR_SUC_PER_MAX,
    APM_STEAL_2BR_TRY_PER_MIN,
    APM_STEAL_2BR_TRY_PER_MAX,
    APM_STEAL_2BR_SUC_PER_MIN,
    APM_STEAL_2BR_SUC_PER_MAX,
    APM_STEAL_3BR_TRY_PER_MIN,
    APM_STEAL_3BR_TRY_PER_MAX,
    APM_STEAL_3BR_SUC_PER_MIN,
    APM_STEAL_3BR_SUC_PER_MAX,
    APM_ERROR_COUNT_MIN,
    APM_ERROR_COUNT_MAX,
    /// <summary>
    /// Unread entries still count: without these four, Max would fall from 54 to 50.
    /// </summary>
    APM_PITCHING_STAMINA_MINUS_MIN, // not read
    APM_PITCHING_STAMINA_MINUS_MAX, // not read
    APM_PITCHING_COUNT_MIN, // not read
    APM_PITCHING_COUNT_MAX, // not read
    Max,
}

/// <summary>The odds of games that are played without a scene.</summary>
public sealed class AISimulationDataTBL : ConstTable<AISimulationDataTBL, AISimulationDataType>
{
    /// <summary>
    /// Private, so no other class can construct this table with new.
    /// </summary>
    AISimulationDataTBL() { }

    protected override bool OneLine => true;
}
