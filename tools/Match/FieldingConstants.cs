using static AddDefenderData;
using static AIDefenseConstantsType;
using static BallPhysicsConstantsType;
using static DefaultDefenderData;
using static SliceBattedBallData;

namespace Tools;

/// <summary>How fielders run, catch, throw and err, and how the ball flies. Metres, seconds; chances in percent.</summary>
sealed class FieldingConstants : Topic
{
    public const int formation = 1,
        homeRunFormation = 2;

    static readonly Sheet<DefaultDefenderData> defender = new()
    {
        // At each ball luck says whether he gets a quick start or a perfect one, in percent. Without either he reaches what comes near: seven of ten balls in play become outs.
        { CatchProbablityToughZone, 16.3 }, // quick
        { CatchProbablityDynamicZone, 7.5 }, // perfect
        { CatchProbablityLineDrive, 43 }, // reaches a line drive beside him, in percent
        // Speed of a run and of its first step, in m/s: at ease, hard, and flat out. At ease is also how they run to cover a base, and it must be enough for most flies.
        { SpeedSafeZone, 5.8 },
        { StartSpeedSafeZone, 1.3 },
        { SpeedToughZone, 6.4 },
        { StartSpeedToughZone, 1.6 },
        { SpeedDynamicZone, 7.4 },
        { StartSpeedDynamicZone, 1.8 },
        { FullSpeedReachDist, 11 }, // m until he runs at full speed: outfielders get there, infielders hardly ever
        // Throws.
        { ThrowSpeed, 126 }, // km/h
        { ThrowSpeedDeviationRate, 4 }, // percent by which it varies
        { ThrowSpeedFrontRate, 100 }, // percent that is left of it for a ball taken in front
        { ThrowSpeedBackRate, 98 }, // behind him; from the wall he must still reach the cut-off man
        { ThrowSpeedForehandRate, 98 }, // on the side of his glove
        { ThrowSpeedBackhandRate, 94 }, // on the other side
        { ThrowMotionTwoStepProb, 28 }, // percent of throws that need a second step
        { ThrowWideProb, 1.2 }, // percent that pull the baseman off his base, pick-offs too
        { ThrowCatchDelayCancelProb, 30 }, // percent of throws straight out of the running catch
        // By how well he knows his place, as shares: at best, then at worst.
        { DefensePositionPenalty_Swift_Max, 1 }, // of his speed
        { DefensePositionPenalty_Swift_Min, 0.85 },
        { DefensePositionPenalty_ThrowBallance_Max, 1 }, // of his throws
        { DefensePositionPenalty_ThrowBallance_Min, 0.92 },
        { CatcherPastballBlockPer, 0.55 }, // share of pitches in the dirt that a catcher blocks, before his stats: an average one blocks three of four
        { FencePlayDelay, 2 }, // s that a ball off the fence holds him up
        // Mishaps of one fielder on one ball, in percent. Those that cost a base or an out are errors: some six a team in ten games.
        { FumbleProbability, 9.7 }, // drops an easy ball
        { JuggleProbability, 3.8 }, // juggles it before the throw
        { Outfielder_Diving_Fail_Prob, 2 }, // dives past it, and it rolls to the wall
        { Outfielder_Throw_OffTarget_Prob, 7.5 }, // throws past his man
        // Somebody who has never played there: slow, and errors as a rule.
        { DefensePositionPenalty_Zero_Speed, 0.75 }, // share of the lowest speed
        { DefensePositionPenalty_Zero_Fumble, 15 }, // percent, as above
        { DefensePositionPenalty_Zero_TwoStepThrow, 80 },
        { DefensePositionPenalty_Zero_Juggle, 12 },
        { DefensePositionPenalty_Zero_ThrowWide, 15 },
        { DefensePositionPenalty_Zero_OffTargetThrow, 40 },
        { CatcherPositionPenalty_Zero_StealThrowDelay, 0.5 }, // s later that he throws at a steal
        // Nothing reads these.
        { CatchProbablitySafeZone, 100 },
    };

    /// <summary>At the highest stat, then at the lowest.</summary>
    static readonly Sheet<AddDefenderData> growth = new()
    {
        // Percent of quick and of perfect starts, and of line drives reached.
        { Add_CatchProbablityToughZone_Max, 8 },
        { Add_CatchProbablityToughZone_Min, -7 },
        { Add_CatchProbablityDynamicZone_Max, 4 },
        { Add_CatchProbablityDynamicZone_Min, -4 },
        { Add_CatchProbablityLineDrive_Max, 5 },
        { Add_CatchProbablityLineDrive_Min, -10 },
        // Speeds in m/s: at ease, hard, flat out.
        { Add_SpeedSafeZone_Max, 0.5 },
        { Add_SpeedSafeZone_Min, -0.3 },
        { Add_SpeedToughZone_Max, 0.9 },
        { Add_SpeedToughZone_Min, -0.5 },
        { Add_SpeedDynamicZone_Max, 0.9 },
        { Add_SpeedDynamicZone_Min, -0.5 },
        { Add_StartSpeedSafeZone_Max, 0.3 }, // of the first step
        { Add_StartSpeedSafeZone_Min, -0.2 },
        { Add_StartSpeedToughZone_Max, 0.6 },
        { Add_StartSpeedToughZone_Min, -0.3 },
        { Add_StartSpeedDynamicZone_Max, 0.6 },
        { Add_StartSpeedDynamicZone_Min, -0.3 },
        { Add_FullSpeedReachDist_Max, -2 }, // m until full speed
        { Add_FullSpeedReachDist_Min, 1 },
        { Add_ThrowSpeed_Max, 25 }, // km/h, which makes 117 to 151
        { Add_ThrowSpeed_Min, -9 },
        // Percent of that speed.
        { Add_ThrowSpeedDeviationRate_Max, -2 }, // by which it varies
        { Add_ThrowSpeedDeviationRate_Min, 2 },
        { Add_ThrowSpeedFrontRate_Max, 0 },
        { Add_ThrowSpeedFrontRate_Min, 0 },
        { Add_ThrowSpeedBackRate_Max, 2 },
        { Add_ThrowSpeedBackRate_Min, -2 },
        { Add_ThrowSpeedForehandRate_Max, 2 },
        { Add_ThrowSpeedForehandRate_Min, -3 },
        { Add_ThrowSpeedBackhandRate_Max, 4 },
        { Add_ThrowSpeedBackhandRate_Min, -4 },
        // Percent of throws: with a second step, wide, out of the running catch.
        { Add_ThrowMotionTwoStepProb_Max, -25 },
        { Add_ThrowMotionTwoStepProb_Min, 15 },
        { Add_ThrowWideProb_Max, -1 },
        { Add_ThrowWideProb_Min, 0 },
        { Add_ThrowCatchDelayCancel_Max, 40 },
        { Add_ThrowCatchDelayCancel_Min, -15 },
        // Shares of pitches in the dirt that a catcher blocks, by stat and by how well he knows the place.
        { Add_PastballBlockPerStability_Max, 0.2 },
        { Add_PastballBlockPerStability_Min, 0 },
        { Add_PastballBlockPerCompetence_Max, 0.2 },
        { Add_PastballBlockPerCompetence_Min, 0 },
        { Add_FencePlayDelay_Max, -0.4 }, // s that a ball off the fence holds him up
        { Add_FencePlayDelay_Min, 0.3 },
        // Mishaps, in percent.
        { Add_FumbleProb_Max, -6.7 },
        { Add_FumbleProb_Min, 5 },
        { Add_JuggleProb_Max, -1.2 },
        { Add_JuggleProb_MIn, 0.8 },
        { Add_Outfielder_Diving_Fail_Max, -1.5 },
        { Add_Outfielder_Diving_Fail_Min, 1 },
        { Add_Outfielder_Throw_OffTarget_Prob_Max, -8 },
        { Add_Outfielder_Throw_OffTarget_Prob_Min, 5 },
        // Nothing reads these.
        { Add_CatchProbablitySafeZone_Max, 0 },
        { Add_CatchProbablitySafeZone_Min, 0 },
    };

    static readonly Sheet<AIDefenseConstantsType> decisions = new()
    {
        { Default_Formation_ID, formation },
        { HomeRun_Formation_ID, homeRunFormation }, // when the ball leaves the park
        // Where a fumbled ball goes, and how fast.
        { ERR_BOUNCE_DIGREE_MIN, -60 }, // degrees to the side
        { ERR_BOUNCE_DIGREE_MAX, 60 },
        { ERR_BOUNCE_SPEED_MIN, 20 }, // km/h
        { ERR_BOUNCE_SPEED_MAX, 45 },
        { INFIELDFLY_CALL_TIME, 2 }, // s in the air, or the top of its way, after which an infield fly is called
        // Nothing reads these.
        { Best_Reaction_Time_Infielder, 0.2 },
        { Worst_Reaction_Time_Infielder, 0.4 },
        { Non_Reaction_Time_Infielder, 0.6 },
        { Best_Reaction_Time_Outfielder, 0.3 },
        { Worst_Reaction_Time_Outfielder, 0.5 },
        { Non_Reaction_Time_Outfielder, 0.8 },
        { Best_Run_100Meter_Time, 11.5 },
        { Worst_Run_100Meter_Time, 15 },
        { Best_Jump_Catch_Height, 2.9 },
        { Worst_Jump_Catch_Height, 2.6 },
        { Non_Jump_Catch_Height, 2.4 },
        { Throw_Best_Speed, 152 },
        { Throw_Worst_Speed, 112 },
        { Step_Throw_Speed, 1 },
        { Normal_Throw_Speed, 0.95 },
        { Side_Throw_Speed, 0.9 },
        { Turn_Throw_Speed, 0.85 },
        { BaseJump_Throw_Speed, 0.85 },
        { Knee_Throw_Speed, 0.75 },
        { Toss_Throw_Speed, 0.3 },
        { BaseJump_Throw_Distance, 30 },
        { Knee_Throw_Distance, 25 },
        { Toss_Throw_Distance, 10 },
        { Non_Catcher_Reaction_Time, 0.5 },
        { Infielder_Distance_Limit, 50 },
        { LineDrive_Arrival_Time_Min, 0.3 },
        { LineDrive_Arrival_Time_Max, 1 },
        { LineDrive_Possible_Distance, 2.5 },
        { LineDrive_Try_Distance, 4 },
        { Bound_Catch_Possible_Distance, 2 },
        { Bound_Catch_Try_Distance, 3 },
        { Diving_Catch_Possible_Distance, 2 },
        { Diving_Catch_Possible_Time, 0.75 },
        { Diving_Catch_Possible_Height, 1 },
        { Diving_Catch_Try_Distance, 3 },
        { Diving_Catch_Try_Time, 1 },
        { Diving_Catch_Try_Height, 1.2 },
        { Throw_Defense_Offset_Min, 0 },
        { Throw_Defense_Offset_Max, 0.3 },
        { Throw_FirstBase_Offset, 0 },
        { Throw_SecondBase_Offset, 0 },
        { Throw_ThirdBase_Offset, 0 },
        { Throw_HomeBase_Offset, 0 },
        { First_Defense_Time, 4.3 },
        { Third_Defense_Time, 11.5 },
        { Best_Direct_Throw_Limit, 90 },
        { Worst_Direct_Throw_Limit, 65 },
        { Non_Direct_Throw_Limit, 50 },
        { Best_Run_Offset, 0 },
        { Worst_Run_Offset, 0.3 },
        { Non_Run_Offset, 0.6 },
        { BEST_JUMP_CATCH_TRY, 90 },
        { WORST_JUMP_CATCH_TRY, 50 },
        { BEST_DIVING_IN_CATCH_TRY, 80 },
        { WORST_DIVING_IN_CATCH_TRY, 40 },
        { BEST_DIVING_OUT_CATCH_TRY, 70 },
        { WORST_DIVING_OUT_CATCH_TRY, 30 },
        { JUG_ERR_PROTAGE_MIN, 0.5 },
        { JUG_ERR_PROTAGE_MAX, 2 },
        { FUM_ERR_PROTAGE_MIN, 0.5 },
        { FUM_ERR_PROTAGE_MAX, 2 },
        { TUN_ERR_PROTAGE_MIN, 0.2 },
        { TUN_ERR_PROTAGE_MAX, 1 },
        { INFIELD_MUF_ERR_PROTAGE_MIN, 1 },
        { INFIELD_MUF_ERR_PROTAGE_MAX, 3 },
        { OUTFIELD_MUF_ERR_PROTAGE_MIN, 0.5 },
        { OUTFIELD_MUF_ERR_PROTAGE_MAX, 1.5 },
        { INFIELD_THR_ERR_PROTAGE_MIN, 1 },
        { INFIELD_THR_ERR_PROTAGE_MAX, 3 },
        { OUTFIELD_THR_ERR_PROTAGE_MIN, 0.5 },
        { OUTFIELD_THR_ERR_PROTAGE_MAX, 2 },
        { ERR_BOUNCE_MINIMUM_SPEED_1, 15 },
        { ERR_BOUNCE_MINIMUM_SPEED_2, 10 },
        { FENCEPLAY_TOFENCE_TIME_RATE_MAX, 1 },
        { FENCEPLAY_TOFENCE_TIME_RATE_MIN, 0.6 },
        { FENCEPLAY_FENCEDISTANCE, 3 },
        { FENCEPLAY_DELAY_MAX, 0.6 },
        { FENCEPLAY_DELAY_MIN, 0.2 },
        { FENCEPLAY_SAFE_DISTANCE, 2 },
        { FENCEPLAY_DECREASE_SPEED_RATE, 0.6 },
        { FENCEPLAY_DECREASE_SPEED_VALUE, 3 },
        { FENCEPLAY_BACKUP_DISTANCE_MIN, 3 },
        { FENCEPLAY_BACKUP_DISTANCE_MAX, 8 },
        { FENCE_CATCH_HEIGHT_MIN, 2 },
        { FENCE_CATCH_HEIGHT_MAX, 3.2 },
        { FENCE_CATCH_TRY, 80 },
        { FENCE_CATCH_SUCCESS_MIN, 30 },
        { FENCE_CATCH_SUCCESS_MAX, 70 },
        { FENCE_CATCH_GIVEUP, 4 },
        { PITCHER_DEFENSE_STAT, 60 },
        { PITCHER_SPEED_STAT, 50 },
        { PITCHER_THROW_STAT, 60 },
        { ERR_TEAMOVERROLE_LIMIT_MAX, 3 },
        { ERR_TEAMOVERROLE_LIMIT_MIN, 1 },
        { JUG_ERR_TIME_LIMIT, 0.5 },
        { SPECIALMOTION_RATE, 30 },
        { FENCE_CATCH_DIRECTION_RATE, 50 },
        { FENCE_CATCH_DIRECTION_COUNT, 1 },
        { FENCE_CATCH_TRY_DIRECTION_RATE, 50 },
        { FENCE_CATCH_TRY_DIRECTION_COUNT, 1 },
        { FENCE_CATCH_GIVEUP_DIRECTION_RATE, 50 },
        { FENCE_CATCH_GIVEUP_DIRECTION_COUNT, 1 },
        { ONEBOUND_TOHOME_DISTANCE_MIN, 50 },
        { ONEBOUND_TOHOME_DISTANCE_MAX, 80 },
        { ONEBOUND_TOHOME_RATE_MIN, 20 },
        { ONEBOUND_TOHOME_RATE_MAX, 90 },
        { ONEBOUND_TO1B_DISTANCE_MIN, 60 },
        { ONEBOUND_TO1B_DISTANCE_MAX, 90 },
        { ONEBOUND_TO1B_RATE_MIN, 10 },
        { ONEBOUND_TO1B_RATE_MAX, 60 },
        { ONEBOUND_TO2B_DISTANCE_MIN, 50 },
        { ONEBOUND_TO2B_DISTANCE_MAX, 80 },
        { ONEBOUND_TO2B_RATE_MIN, 20 },
        { ONEBOUND_TO2B_RATE_MAX, 80 },
        { ONEBOUND_TO3B_DISTANCE_MIN, 50 },
        { ONEBOUND_TO3B_DISTANCE_MAX, 80 },
        { ONEBOUND_TO3B_RATE_MIN, 20 },
        { ONEBOUND_TO3B_RATE_MAX, 80 },
        { FENCEPLAY_MIN_IMPACT_FORCE, 1 },
        { INFIELDFLY_CALL_LENGTH, 45 },
        { INFIELDFLY_CALL_HEIGHT_MIN, 8 },
    };

    // A ball hit at 160 km/h and 28 degrees comes down after 120 m and 4.3 s; one hit at 140 on the ground is at the shortstop after 1.4 s and in the outfield after 3.
    static readonly Sheet<BallPhysicsConstantsType> ball = new()
    {
        { BallSpeedDecreasePer10ThousandSec, 0.99998 }, // what is left of the speed after a ten-thousandth of a second: four fifths after one second
        // What a bounce leaves of the speed, as shares.
        { BallBounce_Min_Power, 0.3 }, // straight down
        { BallBounce_Max_Power, 0.98 }, // just grazing the grass
        { Bound_Curve_Steepness, 1.35 }, // the higher, the later the share grows between the two
        // Steep balls leave flatter than they came: the level part of their direction grows by this factor.
        { BallFirstBounce_XAngle_Correction, 1.25 },
        { BallAfterFirstBounce_XAngle_Correction, 1.1 },
        { ThrowBallSpeedDecrease, 8.2 }, // m/s that a throw loses each second: hardly any across the infield, so that it costs only long ones
    };

    // Balls hit hard along the lines bend up to 12 degrees towards foul ground, slow or low ones hardly.
    static readonly Sheet<SliceBattedBallData> slice = new()
    {
        { SLICE_BALL_BASE_ANGLE, 8 }, // degrees, before the three factors that follow
        // By the angle upwards: degrees, then the factor at each.
        { BATTING_LH_ANGLE_MAX, 60 },
        { BATTING_LH_ANGLE_BASE, 20 },
        { BATTING_LH_ANGLE_MIN, -10 },
        { BATTING_LH_ANGLE_MAX_RATIO, 0.6 },
        { BATTING_LH_ANGLE_BASE_RATIO, 1 },
        { BATTING_LH_ANGLE_MIN_RATIO, 0 },
        // By the direction: degrees, then the factor at each.
        { BATTING_PULL_ANGLE, -45 },
        { BATTING_LR_ANGLE_BASE, 0 },
        { BATTING_PUSH_ANGLE, 45 },
        { BATTING_PULL_ANGLE_RATIO, 1 },
        { BATTING_LR_ANGLE_BASE_RATIO, 0.1 },
        { BATTING_PUSH_ANGLE_RATIO, 1.2 },
        // By the force: force, then the factor at each.
        { BATTING_SPEED_MAX, 430 },
        { BATTING_SPEED_BASE, 330 },
        { BATTING_SPEED_MIN, 200 },
        { BATTING_SPEED_MAX_RATIO, 1.25 },
        { BATTING_SPEED_BASE_RATIO, 1 },
        { BATTING_SPEED_MIN_RATIO, 0.3 },
        // How much of the way is straight, as a share, for each range of force.
        { BATTING_ANGLE_POINT1_MAX_SPEED, 300 },
        { BATTING_ANGLE_POINT1_MIN_SPEED, 100 },
        { BATTING_ANGLE_POINT1_RATIO, 0.1 },
        { BATTING_ANGLE_POINT2_MAX_SPEED, 360 },
        { BATTING_ANGLE_POINT2_MIN_SPEED, 300 },
        { BATTING_ANGLE_POINT2_RATIO, 0.25 },
        { BATTING_ANGLE_POINT3_MAX_SPEED, 500 },
        { BATTING_ANGLE_POINT3_MIN_SPEED, 360 },
        { BATTING_ANGLE_POINT3_RATIO, 0.4 },
    };

    public override void Write(Output output)
    {
        defender.WriteLines(output, "DefaultDefender");
        growth.WriteLines(output, "AddDefender");
        decisions.WriteOneLine(output, "AIDefenseConst");
        ball.WriteLines(output, "BallPhysicsConstants");
        slice.WriteOneLine(output, "SliceBattedBall");
    }
}
