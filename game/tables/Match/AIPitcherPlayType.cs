/// <summary>What the computer weighs on the mound.</summary>
public enum AIPitcherPlayType
{
    /// <summary>
    /// Members are numbered from 0 in this order, and the release limits come in pairs with the
    /// upper one first.
    /// </summary>
    Pitcher_Release_Best_Max,
    Pitcher_Release_Best_Min,
    Pitcher_Release_Good_Max,
    Pitcher_Release_Good_Min,
    Pitcher_Release_Normal_Max,
    Pitcher_Release_Normal_Min,
    Pitcher_Release_Bad_Max,
    Pitcher_Release_Bad_Min,
    /// <summary>
    /// Still takes number 8; removing it or another unread member would renumber all that follow.
    /// </summary>
    Pitcher_Release_Best_Fatigue_Max, // not read
    Pitcher_Release_Best_Fatigue_Min,
    Pitcher_Release_Good_Fatigue_Max, // not read
    Pitcher_Release_Good_Fatigue_Min,
    Pitcher_Release_Normal_Fatigue_Max, // not read
    Pitcher_Release_Normal_Fatigue_Min,
    Pitcher_Release_Bad_Fatigue_Max, // not read
    Pitcher_Release_Bad_Fatigue_Min,
    AIPitchingInside_0S2B,
    AIPitchingInside_0S3B,
    AIPitchingInside_1S3B,
    AIPitchingInside_2S3B,
    AIPitchingInside_2S0B,
    AIPitchingInside_def,
    AIPitchingInside_First,
    /// <summary>
    /// Pickoffs have a pair for first and for second base, but none for third.
    /// </summary>
    Pitcher_Pickoff_1B_Max,
    Pitcher_Pickoff_1B_Min,
    Pitcher_Pickoff_2B_Max,
    Pitcher_Pickoff_2B_Min,
    Pitcher_Stuff_Protage,
    PITCHER_CENTERPITCH,
    PITCHER_LINEPITCH1_CONTROL_MAX,
    PITCHER_LINEPITCH1_CONTROL_MIN,
    PITCHER_LINEPITCH2_CONTROL_MAX,
    PITCHER_LINEPITCH2_CONTROL_MIN,
    PITCHER_LINEPITCH3_CONTROL_MAX, // not read
    PITCHER_LINEPITCH3_CONTROL_MIN, // not read
    /// <summary>
    /// A single value, where the control entries around it are pairs.
    /// </summary>
    PITCHER_LINEPITCH1_BEST_STUFF,
    PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MAX,
    PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN,
    /// <summary>
    /// Equals the number of members before it, 38, as long as none is given a number of its own;
    /// new ones belong above it.
    /// </summary>
    Max,
}
