/// <summary>Limits of what one player's stats do to the other's.</summary>
public enum CorrectionStatValueData
{
    Stat_Variation_Max,
    Stat_Variation_Min,
    HittedFastBallSpeed_Limit,
    HittedBreakingBallSpeed_Limit,
    NormalPitchTension_Limit, // not read
    NormalPitchDirection_Limit, // not read
    NormalGuessRange_Limit, // not read
    PinchPitchTension_Limit, // not read
    PinchPitchDirection_Limit,
    PinchGuessRange_Limit, // not read
    CareLessPitch_Limit,
    HBPPitch_Limit,
    PastPitch_Limit,
    Max,
}
