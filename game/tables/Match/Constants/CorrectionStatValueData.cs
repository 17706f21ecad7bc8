/// <summary>Limits of what one player's stats do to the other's.</summary>
public enum CorrectionStatValueData
{
    Stat_Variation_Max,
    Stat_Variation_Min,
    HittedFastBallSpeed_Limit,
    HittedBreakingBallSpeed_Limit,
    NormalPitchTension_Limit,
    NormalPitchDirection_Limit,
    NormalGuessRange_Limit,
    PinchPitchTension_Limit,
    PinchPitchDirection_Limit,
    PinchGuessRange_Limit,
    CareLessPitch_Limit,
    HBPPitch_Limit,
    PastPitch_Limit,
    Max,
}
