/// <summary>Match values that depend on how well the computer plays.</summary>
public enum GameConfigType
{
    ContactBoxMax, // not read
    ContactBoxMin, // not read
    ContactBoxExtMax, // not read
    ContactBoxExtMin, // not read
    ThrowDistance, // not read
    StrikeZoneWidth, // not read
    StrikeZoneHeight, // not read
    StrikeZonePosY, // not read
    StrikeZoneBeginPerone, // not read
    StrikeZoneEndPerone, // not read
    StealStartTimeMax, // not read
    StealStartTimeMin, // not read
    StealStartTimeMaxAI, // not read
    StealStartTimeMinAI, // not read
    ConditionEffectBest,
    ConditionEffectGood,
    ConditionEffectNormal,
    ConditionEffectBad,
    ConditionEffectWorst,
    StaminaEffect1st,
    StaminaEffect2nd,
    StaminaEffect3rd,
    StaminaEffect4th,
    StaminaEffect5th,
    CatcherMotionZone_Width, // not read
    CatcherMotionZone_Height, // not read
    CatcherMotionZone_PosY, // not read
    LeftBuntLFoulDegree, // not read
    LeftBuntRFoulDegree, // not read
    LeftBuntLLineDegree, // not read
    LeftBuntRLineDegree, // not read
    LeftBuntLInfieldDegree, // not read
    LeftBuntRInfieldDegree, // not read
    RightBuntRFoulDegree, // not read
    RightBuntLFoulDegree, // not read
    RightBuntRLineDegree, // not read
    RightBuntLLineDegree, // not read
    RightBuntRInfieldDegree, // not read
    RightBuntLInfieldDegree, // not read
    BuntFoulDegreeRatioMax, // not read
    BuntFoulDegreeRatioMin, // not read
    BuntLineDegreeRatioMax, // not read
    BuntLineDegreeRatioMin, // not read
    BuntZone_Height_Degree_HI, // not read
    BuntZone_Height_Degree_LO, // not read
    BuntZone_Height_Degree_OFFSET, // not read
    Bunt_Power_Max, // not read
    Bunt_Power_Min, // not read
    StatCompareMin, // not read
    StatCompareMax, // not read
    StatCompareOffsetMin, // not read
    StatCompareOffsetMax, // not read
    StrikeZoneDistance1, // not read
    StrikeZoneDistance2, // not read
    StrikeZoneDistance3, // not read
    StrikeZoneDistance4, // not read
    PenaltyPower1, // not read
    PenaltyPower2, // not read
    PenaltyPower3, // not read
    PenaltyPower4, // not read
    PenaltyPower5, // not read
    Pitching_Control_Best, // not read
    Pitching_Control_Power, // not read
    Pitching_Control_Normal, // not read
    Pitching_Control_Fail, // not read
    PenaltyPowerConstMove, // not read
    Hit_Positon_LH_Degree_Max, // not read
    Hit_Positon_LH_Degree_Mid, // not read
    Hit_Positon_LH_Degree_Min, // not read
    Hit_Positon_LR_Degree_Min, // not read
    Hit_Positon_LR_Degree_Mid, // not read
    Hit_Positon_LR_Degree_Max, // not read
    Hit_Timing_Degree_Fast_Max, // not read
    Hit_Timing_Degree_Slow_Max, // not read
    Hit_Manual_Contect_Degree_LR_Max, // not read
    Hit_Manual_Contect_Degree_LR_Min, // not read
    Hit_Manual_Contect_Degree_LH_Max, // not read
    Hit_Manual_Contect_Degree_LH_Min, // not read
    Hit_Zone_Contect_Degree_LR_Max, // not read
    Hit_Zone_Contect_Degree_LR_Min, // not read
    Hit_Zone_Contect_Degree_H_Min, // not read
    Hit_Zone_Contect_Degree_H_Max, // not read
    Hit_Zone_Contect_Degree_L_Min, // not read
    Hit_Zone_Contect_Degree_L_Max, // not read
    Hit_Zone_Contect_Degree_Ran_H, // not read
    Hit_Zone_Contect_Degree_Ran_L, // not read
    Hit_Zone_BattingEye_Degree_LH_Max, // not read
    Hit_Zone_BattingEye_Degree_LH_Min, // not read
    Hit_Zone_BattingEye_Degree_LH_Correct, // not read
    Hit_Batter_Power_Outskirt, // not read
    Hit_Batter_Power_Center, // not read
    Hit_Batter_Power_Base, // not read
    Hit_Manual_Contect_Variable, // not read
    Hit_Manual_Power_Variable, // not read
    Hit_Zone_Contect_Variable, // not read
    Hit_Zone_Power_Variable, // not read
    Hit_Timing_Power_Variable, // not read
    Hit_Pitcher_Speed_Max, // not read
    Hit_Pitcher_Speed_Min, // not read
    Hit_Pitcher_Power_Variable1, // not read
    Hit_Pitcher_Power_Variable2, // not read
    Hit_Pitcher_Power_Variable3, // not read
    Ball_Penalty_Decreas_Eye_Max, // not read
    Ball_Penalty_Decreas_Eye_Min, // not read
    Hit_Zone_Minus_Power_LH_Degree_Max, // not read
    Hit_Zone_Minus_Power_LH_Degree_Min, // not read
    Hit_Zone_Minus_Power_LH_Modify_Max, // not read
    Hit_Zone_Minus_Power_LH_Modify_Min, // not read
    Hit_Zone_Minus_Power_LH_Per_Power_Max, // not read
    Hit_Zone_Minus_Power_LH_Per_Power_Min, // not read
    Hit_Manual_Power_LH_Degree_Max, // not read
    Hit_Manual_Power_LH_Degree_Min, // not read
    Hit_Manual_Power_LH_Modify_Max, // not read
    Hit_Manual_Power_LH_Modify_Min, // not read
    Hit_Zone_Plus_Power_LH_Degree_Max, // not read
    Hit_Zone_Plus_Power_LH_Degree_Min, // not read
    Hit_Zone_Plus_Power_LH_Modify_Max, // not read
    Hit_Zone_Plus_Power_LH_Modify_Min, // not read
    Hit_Zone_Plus_Power_LH_Per_Contact_Max, // not read
    Hit_Zone_Plus_Power_LH_Per_Contact_Min, // not read
    Hit_Manual_Plus_Power_LH_Degree_Max, // not read
    Hit_Manual_Plus_Power_LH_Degree_Min, // not read
    Hit_Manual_Plus_Power_LH_Modify_Max, // not read
    Hit_Manual_Plus_Power_LH_Modify_Min, // not read
    Hit_Foul_Backnet_Default_Angle, // not read
    Hit_Foul_Backnet_Protage_Contact_Max, // not read
    Hit_Foul_Backnet_Protage_Contact_Min, // not read
    Hit_Foul_Backnet_Plus_Angle_Max, // not read
    Hit_Foul_Backnet_Plus_Angle_Min, // not read
    HitBlendDeadZone_X,
    HitBlendDeadZone_Y,
    STEAL_STARTTIME_WORST_MAX, // not read
    STEAL_STARTTIME_WORST_MIN, // not read
    STEAL_STARTTIME_BEST_MAX, // not read
    STEAL_STARTTIME_BEST_MIN, // not read
    STEAL_STARTTIME_WORST_MAX_AI, // not read
    STEAL_STARTTIME_WORST_MIN_AI, // not read
    STEAL_STARTTIME_BEST_MAX_AI, // not read
    STEAL_STARTTIME_BEST_MIN_AI, // not read
    S_ZONE_BATTING_EYE_MIN, // not read
    S_ZONE_BATTING_EYE_MAX, // not read
    S_ZONE_BATTING_EYE_MIN_START, // not read
    S_ZONE_BATTING_EYE_MAX_START, // not read
    Condition_Best_Probability, // not read
    Condition_Good_Probability, // not read
    Condition_Normal_Probability, // not read
    Condition_Bad_Probability, // not read
    Condition_Worst_Probability, // not read
    Max,
}
