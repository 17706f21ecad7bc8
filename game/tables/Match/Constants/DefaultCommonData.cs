/// <summary>Limits of stats, the strike zone and the distances of the field.</summary>
public enum DefaultCommonData
{
    Stat_Over, // not read
    Stat_Max,
    Stat_Min,
    Pitching_Distance,
    Szone_Width,
    Szone_Height,
    Szone_YPos,
    Swing_Time_Correction, // not read
    Swing_Time_Variable, // not read
    Distance_Pull_Foul_Max,
    Distance_Pull_Foul_Min,
    Distance_Pull_Hit,
    Distance_Push_Hit,
    Distance_Push_Foul_Min,
    Distance_Push_Foul_Max,
    Ball_Distance_Area1,
    Ball_Distance_Area2,
    Ball_Distance_Area3,
    Ball_Distance_Area4,
    Ball_Area1_Decrease,
    Ball_Area2_Decrease,
    Ball_Area3_Decrease,
    Ball_Area4_Decrease,
    Ball_Area5_Decrease,
    Throw_Deceleration, // not read
    Batting_Deceleration, // not read
    DefaultShowRatio,
    Pitching_Gage_Speed,
    Strike_Distance_Area1,
    Strike_Distance_Area2,
    Strike_Distance_Area3,
    Strike_Distance_Area4,
    Strike_Area1_Decrease,
    Strike_Area2_Decrease,
    Strike_Area3_Decrease,
    Strike_Area4_Decrease,
    Strike_Area5_Decrease,
    Vs_User_Difficulty, // not read
    Max,
}
