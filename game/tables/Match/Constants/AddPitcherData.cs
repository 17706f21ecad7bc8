/// <summary>What the pitcher's stats add, at the highest and the lowest stat.</summary>
public enum AddPitcherData
{
    Add_NormalTensionValue_Max, // not read
    Add_NormalTensionValue_Min, // not read
    Add_ScoringPositionTensionValue_Max, // not read
    Add_ScoringPositionTensionValue_Min, // not read
    Add_NormalControlDirection_Max, // not read
    Add_NormalControlDirection_Min, // not read
    Add_ScoringPositionControlDirection_Max,
    Add_ScoringPositionControlDirection_Min,
    Add_PitchingBallPowerRand_Max,
    Add_PitchingBallPowerRand_Min,
    Add_CarelessPitch_Max,
    Add_CarelessPitch_Min,
    Add_HitByPitch_Max,
    Add_HitByPitch_Min,
    Add_Pastball_Max,
    Add_Pastball_Min,
    Add_FastBallPower_Max,
    Add_FastBallPower_Min,
    Add_BreakingBallPower_Max,
    Add_BreakingBallPower_Min,
    Max,
}
