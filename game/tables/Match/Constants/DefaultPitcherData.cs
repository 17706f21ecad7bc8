/// <summary>Pitching before a player's stats count: tension, misses, stamina, release.</summary>
public enum DefaultPitcherData
{
    /// <summary>
    /// The five boundaries are 0 to 4 and their Prob entries 8 to 12, so a boundary and its Prob
    /// lie 8 apart, with the three ControlDirection entries between them.
    /// </summary>
    PitchingTensionBoundary1, PitchingTensionBoundary2, PitchingTensionBoundary3, PitchingTensionBoundary4,
    PitchingTensionBoundary5, PitchingControlDirectionCenter, PitchingControlDirectionBorder, PitchingControlDirectionOutMost,
    PitchingTensionBoundary1Prob, PitchingTensionBoundary2Prob, PitchingTensionBoundary3Prob, PitchingTensionBoundary4Prob,
    PitchingTensionBoundary5Prob, PitchingCarelessPitchDefault, PitchingHitByPitchDefault, PitchingPastballDefault,
    PitchingCarelessPitchBallPower, PitchingCarelessPitchBallSpeed, PitchingCarelessPitchBallBreaking,
    PitchingFastBallPowerDefault, PitchingBreakingBallPowerDefault, PitchingBallPowerRand, PitchingBallSpeedRand,
    /// <summary>
    /// The DecreaseStamina grades run Missing, Normal, Good, Perfect, Bad, so their numbers do not
    /// rise with quality. Each has Min before Max, from 24 to 33.
    /// </summary>
    PitchingPickOffDecreaseStamina, DecreaseStamina_Missing_Min, DecreaseStamina_Missing_Max, DecreaseStamina_Normal_Min,
    DecreaseStamina_Normal_Max, DecreaseStamina_Good_Min, DecreaseStamina_Good_Max, DecreaseStamina_Perfect_Min,
    /// <summary>
    /// From here the order turns: RECOVERY_INN_PROTAGE and the Pastball pairs below put the maximum
    /// before the minimum.
    /// </summary>
    DecreaseStamina_Perfect_Max, DecreaseStamina_Bad_Min, DecreaseStamina_Bad_Max, RECOVERY_INN_PROTAGE_MAX,
    RECOVERY_INN_PROTAGE_MIN, RECOVERY_INN_VARIABLE_BASIC, RECOVERY_INN_VARIABLE_DECREASE_CON, RECOVERY_INN_BASIC,
    RECOVERY_INN_LIMIT, PITCH_DECREASE_STAMINA_SP, PITCH_DECREASE_STAMINA_RP, PITCH_DECREASE_STAMINA_CP,
    PitchingPastballLocationHeight, PitchingHitByPitchLocationIncourse, PitchingPastballHAngle_Max, PitchingPastballHAngle_Min,
    PitchingPastballLAngle, PitchingPastballRAngle, PitchingPastballPower_Max, PitchingPastballPower_Min,
    /// <summary>
    /// Speed entries are 51 to 55 and Stuff entries 56 to 60, both from Best down to Miss, so a
    /// grade's Stuff is its Speed plus 5.
    /// </summary>
    PitchingRelease_Best_Speed, PitchingRelease_Good_Speed, PitchingRelease_Normal_Speed, PitchingRelease_Bad_Speed,
    PitchingRelease_Miss_Speed, PitchingRelease_Best_Stuff, PitchingRelease_Good_Stuff, PitchingRelease_Normal_Stuff,
    PitchingRelease_Bad_Stuff, PitchingRelease_Miss_Stuff, PitchingRelease_Perfect_GAGE_CONST, PitchingRelease_Normal_GAGE_CONST,
    PitchingRelease_Miss_GAGE_CONST, PitchingRelease_Perfect_GAGE_DOWN, PitchingRelease_Normal_GAGE_DOWN,
    /// <summary>
    /// Max comes to 71, the number of entries before it, and has to stay last for that to hold.
    /// </summary>
    PitchingRelease_Miss_GAGE_UP, Throw_Decrease_Con, Hit_Decrease_Con, HR_Decrease_Con, Hold_Decrease_Con, Max,
}
