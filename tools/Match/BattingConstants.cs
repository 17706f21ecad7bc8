using static AddBatterData;
using static DefaultBatterData;
using static DefaultCommonData;

namespace Tools;

/// <summary>The zone, and how the bat meets the ball. Metres, degrees; percent unless a share is said.</summary>
sealed class BattingConstants : Topic
{
    static readonly Sheet<DefaultCommonData> common = new()
    {
        // Cards have 40 to 99, growth leads up to the limit.
        { Stat_Over, Stat_Min, 140, 120, 40 },
        { Pitching_Distance, 18.44 },
        // The plate is 0.43 wide and a ball counts that touches it; from the knees to the chest.
        { Szone_Width, Szone_YPos, 0.5, 0.6, 0.45 },
        { Swing_Time_Correction, Swing_Time_Variable, 0, 0 },
        // How far before the plate (behind it below 0) the ball can be met: fair between the inner two, foul beyond. At 26 m a second all of it takes a fifth of a second.
        { Distance_Pull_Foul_Max, Distance_Push_Foul_Max, 3.2, 2, 2, -1.6, -1.6, -2.6 },
        // Outside the zone by one, two, three and five balls; the bat loses force with the reach.
        { Ball_Distance_Area1, Ball_Distance_Area4, 0.07, 0.15, 0.25, 0.4 },
        { Ball_Area1_Decrease, Ball_Area5_Decrease, 0.97, 0.92, 0.84, 0.72, 0.55 },
        { Throw_Deceleration, Batting_Deceleration, 1, 1 },
        { DefaultShowRatio, Pitching_Gage_Speed, 0.2, 0.9 },
        // Inside the zone, from its edge to the middle.
        { Strike_Distance_Area1, Strike_Distance_Area4, 0.04, 0.09, 0.15, 0.22 },
        { Strike_Area1_Decrease, Strike_Area5_Decrease, 0.98, 1, 1.01, 1.03, 1.05 },
        { Vs_User_Difficulty, 1 },
    };

    static readonly Sheet<DefaultBatterData> batter = new()
    {
        // The computer's contact: inside the first box it is clean, in the second it is a matter of luck, outside a miss.
        { HitZoneWidth, RandZoneHeight, 0.2, 0.16, 0.5, 0.44 },
        // Shares of 1. A side that leads gets only lucky contact, so that must be nearly as good as a clean one: most misses and fouls come from timing.
        { NormalZoneHittingProb, NormalZoneFoulProbBackNet, 0.96, 0.26, 0.66 },
        // How far the computer's aim strays, in balls of 0.072 m.
        { ChaseAccelRate, ChaseAccuracy, 1, 2.5 },
        // A user's aim: within a ball's width it is solid, within two clean, within three a foul tip.
        { GuessBallRange, 0.15 },
        { PhysicalHittingPowerHitZone, PhysicalHittingCutHitZone, 0.06, 0.18, 0.27 },
        // The force of an average clean hit comes to 350, which flies off at 41 m a second, 147 km/h; the strongest reach 180.
        { HitBallPowerPullBatting, HitBallPowerNormalHeight, 1.03, 0.92, 401, 0.95, 0.93, 0.98, 0.55, 0.45, 0.76 },
        // Met early the ball is pulled, late it is pushed: at the ends almost to the line.
        { HitTimingPull, HitTimingPush, -40, 38 },
        // A clean hit leaves at 12 degrees; with the bat under the ball it climbs, over it it goes to the ground.
        { HitBallVAngleSpot, HitBallHAngleSpotWidthIn, 12, 12, -12 },
        { HitBallVAngleSpotHeightUp, HitBallVAngleSpotHeightDown, 34, -10 },
        { HitBallHAngleNormalWidthOut, HitBallHAngleNormalWidthIn, 16, -16 },
        { HitBallVAngleNormalHeightUp, HitBallVAngleNormalHeightDown, 54, -32 },
        // Less force the more the ball is cut, from below -50 to above 90 degrees.
        { HitBallVAnglePowerMinus50, HitBallVAnglePowerPlus90, 0.2, 0.22, 0.25, 0.5, 0.97, 0.94, 0.88, 0.8, 0.7, 0.6, 0.5, 0.7 },
        // Up behind the plate, where the catcher takes a few, back into the net, or into the stands beside the lines.
        { FoulBackNetPlusAngleDefaultV, FoulBackNetPlusAngleVMax, 109, 172 },
        { FoulPullPlusAngleDefaultH, FoulPullPlusAngleHMax, -100, -62 },
        { FoulPushPlusAngleDefaultH, FoulPushPlusAngleHMax, 62, 100 },
        // A bunt rolls off at 30 to 45 km/h along its line; a high ball is easily popped up.
        { NormalBuntedSpeed, NormalBuntedFoulPorb, 108, -25, 42, 25, -15, -45, 25 },
        // Unused by the game.
        { GuessBallHitSpeed, GuessBallBuntedAngleVMin, 1, 108, -25, 42, 25, -15, -45 },
        { GuessBallHitPower, 1 },
        { PitchPerColor1, PitchPerColor6, 5, 10, 20, 30, 40, 100 },
        { HotColdPerColor1, HotColdPerColor6, 0.2, 0.23, 0.26, 0.29, 0.33, 1 },
    };

    /// <summary>At the highest stat, then at the lowest. An average one (70) stands three eighths of the way up.</summary>
    static readonly Sheet<AddBatterData> growth = new()
    {
        { Add_GuessBallRange_Max, Add_GuessBallHitSpeed_Min, 0.04, -0.02, 0.1, -0.05 },
        { Add_NormalBuntedSpeedMin_Max, Add_NormalBuntedSpeedMin_Min, -70, -30 },
        // The inner end of a bunt's direction: the better hit closer to the line.
        { Add_NormalBuntedAngleLMin_Max, Add_NormalBuntedAngleRMin_Min, -42, -42, 28, 15 },
        { Add_NormalBuntedAngleVMax_Max, Add_NormalBuntedAngleVMin_Min, -25, 10, -8, 5, 10, -10 },
        { Add_NormalBuntedFoulPorb_Max, Add_NormalBuntedFoulPorb_Min, -15, 10 },
        { Add_HitBallHAngleSpotWidthOut_Max, Add_HitBallHAngleSpotWidthIn_Min, -4, 2, 4, -2 },
        { Add_HitBallVAngleSpotHeightUp_Max, Add_HitBallVAngleSpotHeightDown_Min, -8, 5, 5, -3 },
        { Add_HitBallHAngleNormalWidthOut_Max, Add_HitBallHAngleNormalWidthIn_Min, -6, 4, 6, -4 },
        { Add_HitBallVAngleNormalHeightUp_Max, Add_HitBallVAngleNormalHeightDown_Min, -10, 6, 10, -6 },
        { Add_ChaseAccelRate_Max, Add_ChaseAccelRate_Min, 0.2, -0.1 },
        { Add_ChaseAccuracy_Max, Add_ChaseAccuracy_Min, -1, 0.6 },
        { Add_NormalZoneHittingProb_Max, Add_NormalZoneFoulProb_Min, 4, -3, -6, 4 },
        // Shares of the force: the strongest hit an eighth harder than the weakest, which makes four times as many home runs.
        { Add_HitBallPowerSpot_Max, Add_HitBallPowerSpot_Min, 1.06, 0.96 },
        { Add_HitBallPowerSpotWidthOut_Max, Add_HitBallPowerSpotHeight_Min, 1.02, 0.99, 1.02, 0.99, 1.02, 0.99 },
        { Add_HitBallPowerNormalWidthOut_Max, Add_HitBallPowerNormalHeight_Min, 1.05, 0.98, 1.05, 0.98, 1.05, 0.98 },
        { Add_PhysicalHittingPowerArea_Max, Add_PhysicalHittingCutArea_Min, 0.025, -0.012, 0.05, -0.025, 0.05, -0.025 },
    };

    public override void Write(Output output)
    {
        common.WriteLines(output, "DefaultCommon");
        batter.WriteLines(output, "DefaultBatter");
        growth.WriteLines(output, "AddBatter");
    }
}
