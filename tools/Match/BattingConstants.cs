using static AddBatterData;
using static DefaultBatterData;
using static DefaultCommonData;

namespace Tools;

/// <summary>The zone, and how the bat meets the ball. Metres, degrees; percent unless a share is said.</summary>
sealed class BattingConstants : Topic
{
    static readonly Sheet<DefaultCommonData> common = new()
    {
        // Stats of cards: 40 to 99, and growth leads up to the limit.
        { Stat_Max, 120 }, // the limit
        { Stat_Min, 40 },
        { Pitching_Distance, 18.44 }, // m, from the mound to the plate
        // The strike zone, in metres. The plate is 0.43 wide and a ball counts that touches it; from the knees to the chest.
        { Szone_Width, 0.5 },
        { Szone_Height, 0.6 },
        { Szone_YPos, 0.45 }, // its lower edge above the ground
        // How many metres before the plate (behind it below 0) the ball can be met: fair between the two hits, foul beyond. At 26 m a second all of it takes a fifth of a second.
        { Distance_Pull_Foul_Max, 3.2 }, // the earliest foul
        { Distance_Pull_Foul_Min, 2 },
        { Distance_Pull_Hit, 2 }, // the earliest hit
        { Distance_Push_Hit, -1.6 }, // the latest hit
        { Distance_Push_Foul_Min, -1.6 },
        { Distance_Push_Foul_Max, -2.6 }, // the latest foul
        // Rings outside the zone, in metres: one, two, three and five balls.
        { Ball_Distance_Area1, 0.07 },
        { Ball_Distance_Area2, 0.15 },
        { Ball_Distance_Area3, 0.25 },
        { Ball_Distance_Area4, 0.4 },
        // What is left of the bat's force in each ring and beyond the last, as a share: it falls with the reach.
        { Ball_Area1_Decrease, 0.97 },
        { Ball_Area2_Decrease, 0.92 },
        { Ball_Area3_Decrease, 0.84 },
        { Ball_Area4_Decrease, 0.72 },
        { Ball_Area5_Decrease, 0.55 },
        // Rings inside the zone, in metres from its edge to the middle.
        { Strike_Distance_Area1, 0.04 },
        { Strike_Distance_Area2, 0.09 },
        { Strike_Distance_Area3, 0.15 },
        { Strike_Distance_Area4, 0.22 },
        // The bat's force in each of them, as a share.
        { Strike_Area1_Decrease, 0.98 },
        { Strike_Area2_Decrease, 1 },
        { Strike_Area3_Decrease, 1.01 },
        { Strike_Area4_Decrease, 1.03 },
        { Strike_Area5_Decrease, 1.05 },
        { DefaultShowRatio, 0.2 }, // share of the way from its start that the pitch's mark has gone when it shows
        { Pitching_Gage_Speed, 0.9 }, // speed of the gauge that times the user's release
        // Nothing reads these.
        { Stat_Over, 140 },
        { Swing_Time_Correction, 0 },
        { Swing_Time_Variable, 0 },
        { Throw_Deceleration, 1 },
        { Batting_Deceleration, 1 },
        { Vs_User_Difficulty, 1 },
    };

    static readonly Sheet<DefaultBatterData> batter = new()
    {
        // The computer's contact, in metres around its aim: inside the first box it is clean, in the second it is a matter of luck, outside a miss.
        { HitZoneWidth, 0.197 },
        { HitZoneHeight, 0.152 },
        { RandZoneWidth, 0.478 },
        { RandZoneHeight, 0.42 },
        // Luck in the second box, as shares of 1. A side that leads gets only lucky contact, so that must be nearly as good as a clean one: most misses and fouls come from timing.
        { NormalZoneHittingProb, 0.935 }, // touches the ball at all
        { NormalZoneFoulProb, 0.245 }, // of those, fouls it off
        { NormalZoneFoulProbBackNet, 0.66 }, // of all fouls, goes back into the net
        { ChaseAccelRate, 1 }, // factor on how fast the bat follows the ball
        { ChaseAccuracy, 2.5 }, // how far automatic contact and the computer's aim stray, in balls of 0.072 m
        // A user's aim, in metres: within a ball's width it is solid, within two clean, within three a foul tip.
        { PhysicalHittingPowerHitZone, 0.06 },
        { PhysicalHittingContactHitZone, 0.192 },
        { PhysicalHittingCutHitZone, 0.27 },
        // The force of an average clean hit comes to 357, which flies off at 42 m a second, 151 km/h; the strongest reach 185.
        { HitBallPowerSpot, 409.2 }, // the force before all shares
        // Shares of it, by timing.
        { HitBallPowerPullBatting, 1 }, // met as early as can be
        { HitBallPowerPushBatting, 0.92 }, // met as late as can be
        // Shares of it at the edge of the clean box: towards the end of the bat, towards the hands, above or below.
        { HitBallPowerSpotWidthOut, 0.95 },
        { HitBallPowerSpotWidthIn, 0.93 },
        { HitBallPowerSpotHeight, 0.98 },
        // The same at the edge of the outer box.
        { HitBallPowerNormalWidthOut, 0.55 },
        { HitBallPowerNormalWidthIn, 0.45 },
        { HitBallPowerNormalHeight, 0.75 },
        // Degrees to the side of the earliest and the latest hit, just past the lines; evenly less in between.
        { HitTimingPull, -47 },
        { HitTimingPush, 53 },
        // Degrees upwards: a clean hit leaves at 12; with the bat under the ball it climbs, over it it goes to the ground.
        { HitBallVAngleSpot, 11.5 }, // met in the middle
        { HitBallVAngleSpotHeightUp, 44 }, // at the edge of the clean box
        { HitBallVAngleSpotHeightDown, -20.5 },
        { HitBallVAngleNormalHeightUp, 60 }, // at the edge of the outer box: a pop-up
        { HitBallVAngleNormalHeightDown, -36 },
        // Degrees to the side that the end of the bat and the hands add, in the same boxes.
        { HitBallHAngleSpotWidthOut, 9.5 },
        { HitBallHAngleSpotWidthIn, -9.5 },
        { HitBallHAngleNormalWidthOut, 17.7 },
        { HitBallHAngleNormalWidthIn, -17.7 },
        // Share of the force by the angle upwards, in degrees: less the more the ball is cut.
        { HitBallVAnglePowerMinus50, 0.2 },
        { HitBallVAnglePowerMinus40, 0.22 },
        { HitBallVAnglePowerMinus30, 0.25 },
        { HitBallVAnglePowerMinus20, 0.5 },
        { HitBallVAnglePowerMinus10, 0.93 },
        { HitBallVAnglePowerPlus30, 0.97 },
        { HitBallVAnglePowerPlus40, 0.89 },
        { HitBallVAnglePowerPlus50, 0.8 },
        { HitBallVAnglePowerPlus60, 0.7 },
        { HitBallVAnglePowerPlus70, 0.6 },
        { HitBallVAnglePowerPlus80, 0.5 },
        { HitBallVAnglePowerPlus90, 0.7 },
        // Fouls, in degrees: back into the net, or into the stands beside the lines. Nearly all are out of a fielder's reach.
        { FoulBackNetPlusAngleDefaultV, 109 }, // upwards, from
        { FoulBackNetPlusAngleVMax, 172 }, // to
        { FoulPullPlusAngleDefaultH, -100 }, // to the left, from
        { FoulPullPlusAngleHMax, -62 }, // to
        { FoulPushPlusAngleDefaultH, 62 }, // to the right, from
        { FoulPushPlusAngleHMax, 100 }, // to
        // A bunt rolls off at 30 to 45 km/h along its line; a high ball is easily popped up.
        { NormalBuntedSpeed, 108 }, // the hardest, in the force of hits
        { NormalBuntedAngleL, -25 }, // degrees to the side, at most
        { NormalBuntedAngleR, 42 },
        { NormalBuntedAngleVMax, 25 }, // degrees upwards: the highest
        { NormalBuntedAngleVCenter, -15 }, // as it should be
        { NormalBuntedAngleVMin, -45 }, // the lowest
        { NormalBuntedFoulPorb, 25 }, // percent that go foul
        // Nothing reads these.
        { GuessBallRange, 0.15 },
        { GuessBallHitSpeed, 1 },
        { GuessBallBuntedSpeed, 108 },
        { GuessBallBuntedAngleL, -25 },
        { GuessBallBuntedAngleR, 42 },
        { GuessBallBuntedAngleVMax, 25 },
        { GuessBallBuntedAngleVCenter, -15 },
        { GuessBallBuntedAngleVMin, -45 },
        { PitchPerColor1, 5 },
        { PitchPerColor2, 10 },
        { PitchPerColor3, 20 },
        { PitchPerColor4, 30 },
        { PitchPerColor5, 40 },
        { PitchPerColor6, 100 },
        { HotColdPerColor1, 0.2 },
        { HotColdPerColor2, 0.23 },
        { HotColdPerColor3, 0.26 },
        { HotColdPerColor4, 0.29 },
        { HotColdPerColor5, 0.33 },
        { HotColdPerColor6, 1 },
        { GuessBallHitPower, 1 },
    };

    /// <summary>At the highest stat, then at the lowest. An average one (70) stands three eighths of the way up.</summary>
    static readonly Sheet<AddBatterData> growth = new()
    {
        // Bunts: force, then degrees, then percent of fouls.
        { Add_NormalBuntedSpeedMin_Max, -20 },
        { Add_NormalBuntedSpeedMin_Min, -30 },
        // The inner end of a bunt's direction: the better hit closer to the line.
        { Add_NormalBuntedAngleLMin_Max, -42 },
        { Add_NormalBuntedAngleLMin_Min, -42 },
        { Add_NormalBuntedAngleRMin_Max, 28 },
        { Add_NormalBuntedAngleRMin_Min, 15 },
        { Add_NormalBuntedAngleVMax_Max, -25 },
        { Add_NormalBuntedAngleVMax_Min, 10 },
        { Add_NormalBuntedAngleVCenter_Max, -8 },
        { Add_NormalBuntedAngleVCenter_Min, 5 },
        { Add_NormalBuntedAngleVMin_Max, 10 },
        { Add_NormalBuntedAngleVMin_Min, -10 },
        { Add_NormalBuntedFoulPorb_Max, -15 },
        { Add_NormalBuntedFoulPorb_Min, 10 },
        // Degrees, by contact: the better keep closer to a line drive.
        { Add_HitBallHAngleSpotWidthOut_Max, -4 },
        { Add_HitBallHAngleSpotWidthOut_Min, 2 },
        { Add_HitBallHAngleSpotWidthIn_Max, 4 },
        { Add_HitBallHAngleSpotWidthIn_Min, -2 },
        { Add_HitBallVAngleSpotHeightUp_Max, -8 },
        { Add_HitBallVAngleSpotHeightUp_Min, 5 },
        { Add_HitBallVAngleSpotHeightDown_Max, 5 },
        { Add_HitBallVAngleSpotHeightDown_Min, -3 },
        { Add_HitBallHAngleNormalWidthOut_Max, -6 },
        { Add_HitBallHAngleNormalWidthOut_Min, 4 },
        { Add_HitBallHAngleNormalWidthIn_Max, 6 },
        { Add_HitBallHAngleNormalWidthIn_Min, -4 },
        { Add_HitBallVAngleNormalHeightUp_Max, -10 },
        { Add_HitBallVAngleNormalHeightUp_Min, 6 },
        { Add_HitBallVAngleNormalHeightDown_Max, 10 },
        { Add_HitBallVAngleNormalHeightDown_Min, -6 },
        { Add_ChaseAccelRate_Max, 0.2 }, // factor on how fast the bat follows the ball
        { Add_ChaseAccelRate_Min, -0.1 },
        { Add_ChaseAccuracy_Max, -1 }, // balls by which the computer's aim strays
        { Add_ChaseAccuracy_Min, 0.6 },
        // Percent, in the outer box.
        { Add_NormalZoneHittingProb_Max, 4 }, // touches the ball
        { Add_NormalZoneHittingProb_Min, -3 },
        { Add_NormalZoneFoulProb_Max, -6 }, // fouls it off
        { Add_NormalZoneFoulProb_Min, 4 },
        // Factors on the force, by power: the strongest hit an eighth harder than the weakest, which makes four times as many home runs.
        { Add_HitBallPowerSpot_Max, 1.06 },
        { Add_HitBallPowerSpot_Min, 0.96 },
        { Add_HitBallPowerSpotWidthOut_Max, 1.02 },
        { Add_HitBallPowerSpotWidthOut_Min, 0.99 },
        { Add_HitBallPowerSpotWidthIn_Max, 1.02 },
        { Add_HitBallPowerSpotWidthIn_Min, 0.99 },
        { Add_HitBallPowerSpotHeight_Max, 1.02 },
        { Add_HitBallPowerSpotHeight_Min, 0.99 },
        { Add_HitBallPowerNormalWidthOut_Max, 1.05 },
        { Add_HitBallPowerNormalWidthOut_Min, 0.98 },
        { Add_HitBallPowerNormalWidthIn_Max, 1.05 },
        { Add_HitBallPowerNormalWidthIn_Min, 0.98 },
        { Add_HitBallPowerNormalHeight_Max, 1.05 },
        { Add_HitBallPowerNormalHeight_Min, 0.98 },
        // Metres around a user's aim, by contact.
        { Add_PhysicalHittingPowerArea_Max, 0.025 },
        { Add_PhysicalHittingPowerArea_Min, -0.012 },
        { Add_PhysicalHittingContactArea_Max, 0.05 },
        { Add_PhysicalHittingContactArea_Min, -0.025 },
        { Add_PhysicalHittingCutArea_Max, 0.05 },
        { Add_PhysicalHittingCutArea_Min, -0.025 },
        // Nothing reads these.
        { Add_GuessBallRange_Max, 0.04 },
        { Add_GuessBallRange_Min, -0.02 },
        { Add_GuessBallHitSpeed_Max, 0.1 },
        { Add_GuessBallHitSpeed_Min, -0.05 },
    };

    public override void Write(Output output)
    {
        common.WriteLines(output, "DefaultCommon");
        batter.WriteLines(output, "DefaultBatter");
        growth.WriteLines(output, "AddBatter");
    }
}
