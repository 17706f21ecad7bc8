using static AddDefenderData;
using static AIDefenseConstantsType;
using static BallPhysicsConstantsType;
using static DefaultDefenderData;
using static SliceBattedBallData;

namespace Tools;

/// <summary>How fielders run, catch, throw and err, and how the ball flies. Metres, seconds; chances in percent.</summary>
sealed class FieldingConstants : Topic
{
    public const int Formation = 1,
        HomeRunFormation = 2;

    static readonly Sheet<DefaultDefenderData> defender = new()
    {
        // At each ball luck says whether he gets a quick start or a perfect one. Without either he reaches what comes near: seven of ten balls in play become outs.
        { CatchProbablitySafeZone, CatchProbablityDynamicZone, 100, 20, 9 },
        { CatchProbablityLineDrive, 30 },
        // Speed of a run and of its first step: at ease, hard, and flat out. A sprinter reaches 8.5 after ten metres.
        { SpeedSafeZone, FullSpeedReachDist, 4.9, 1.2, 7.4, 1.6, 7.8, 1.8, 9 },
        // In km/h; then how much it varies, and what is left of it to each side of the body.
        { ThrowSpeed, ThrowSpeedBackhandRate, 124, 4, 100, 92, 98, 94 },
        // A second step, a wide throw, a throw out of the running catch.
        { ThrowMotionTwoStepProb, ThrowCatchDelayCancelProb, 40, 9, 30 },
        // By how well he knows his place: legs, then arm.
        { DefensePositionPenalty_Swift_Max, DefensePositionPenalty_ThrowBallance_Min, 1, 0.85, 1, 0.85 },
        // A share of 1: three of four pitches in the dirt are blocked by an average catcher.
        { CatcherPastballBlockPer, 0.55 },
        { FencePlayDelay, 0.6 },
        // Mishaps of one fielder on one ball. Those that cost a base or an out are errors: some six a team in ten games.
        { FumbleProbability, JuggleProbability, 8, 2 },
        { Outfielder_Diving_Fail_Prob, Outfielder_Throw_OffTarget_Prob, 12, 12 },
        // Out of place: slow, and errors as a rule.
        { DefensePositionPenalty_Zero_Speed, CatcherPositionPenalty_Zero_StealThrowDelay, 0.75, 15, 80, 12, 15, 40, 0.5 },
    };

    /// <summary>At the highest stat, then at the lowest.</summary>
    static readonly Sheet<AddDefenderData> growth = new()
    {
        { Add_CatchProbablitySafeZone_Max, Add_CatchProbablityDynamicZone_Min, 0, 0, 8, -7, 4, -4 },
        { Add_CatchProbablityLineDrive_Max, Add_CatchProbablityLineDrive_Min, 5, -10 },
        { Add_SpeedSafeZone_Max, Add_SpeedDynamicZone_Min, 0.5, -0.3, 0.9, -0.5, 0.9, -0.5 },
        { Add_StartSpeedSafeZone_Max, Add_StartSpeedDynamicZone_Min, 0.3, -0.2, 0.6, -0.3, 0.6, -0.3 },
        { Add_FullSpeedReachDist_Max, Add_FullSpeedReachDist_Min, -2, 1 },
        // 112 to 152 km/h.
        { Add_ThrowSpeed_Max, Add_ThrowSpeed_Min, 28, -12 },
        { Add_ThrowSpeedDeviationRate_Max, Add_ThrowSpeedDeviationRate_Min, -2, 2 },
        { Add_ThrowSpeedFrontRate_Max, Add_ThrowSpeedBackhandRate_Min, 0, 0, 4, -4, 2, -3, 4, -4 },
        { Add_ThrowMotionTwoStepProb_Max, Add_ThrowCatchDelayCancel_Min, -25, 15, -7.2, 4.5, 40, -15 },
        { Add_PastballBlockPerStability_Max, Add_PastballBlockPerCompetence_Min, 0.2, 0, 0.2, 0 },
        { Add_FencePlayDelay_Max, Add_FencePlayDelay_Min, -0.4, 0.3 },
        { Add_FumbleProb_Max, Add_JuggleProb_MIn, -6.5, 4, -1.5, 1 },
        { Add_Outfielder_Diving_Fail_Max, Add_Outfielder_Throw_OffTarget_Prob_Min, -8, 5, -8, 5 },
    };

    static readonly Sheet<AIDefenseConstantsType> decisions = new()
    {
        { Default_Formation_ID, HomeRun_Formation_ID, Formation, HomeRunFormation },
        // Where a fumbled ball goes, and how fast.
        { ERR_BOUNCE_DIGREE_MIN, ERR_BOUNCE_SPEED_MAX, -60, 60, 20, 45 },
        // Two seconds up, or at the top of its way, an infield fly is called.
        { INFIELDFLY_CALL_LENGTH, INFIELDFLY_CALL_TIME, 45, 8, 2 },
        // The rest is unused: fielders take these from their stats and from fixed distances.
        { Best_Reaction_Time_Infielder, Non_Reaction_Time_Outfielder, 0.2, 0.4, 0.6, 0.3, 0.5, 0.8 },
        { Best_Run_100Meter_Time, Worst_Run_100Meter_Time, 11.5, 15 },
        { Best_Jump_Catch_Height, Non_Jump_Catch_Height, 2.9, 2.6, 2.4 },
        { Throw_Best_Speed, Throw_Worst_Speed, 152, 112 },
        { Step_Throw_Speed, Toss_Throw_Speed, 1, 0.95, 0.9, 0.85, 0.85, 0.75, 0.3 },
        { BaseJump_Throw_Distance, Toss_Throw_Distance, 30, 25, 10 },
        { Non_Catcher_Reaction_Time, Infielder_Distance_Limit, 0.5, 50 },
        { LineDrive_Arrival_Time_Min, LineDrive_Try_Distance, 0.3, 1, 2.5, 4 },
        { Bound_Catch_Possible_Distance, Bound_Catch_Try_Distance, 2, 3 },
        { Diving_Catch_Possible_Distance, Diving_Catch_Try_Height, 2, 0.75, 1, 3, 1, 1.2 },
        { Throw_Defense_Offset_Min, Throw_HomeBase_Offset, 0, 0.3, 0, 0, 0, 0 },
        { First_Defense_Time, Third_Defense_Time, 4.3, 11.5 },
        { Best_Direct_Throw_Limit, Non_Direct_Throw_Limit, 90, 65, 50 },
        { Best_Run_Offset, Non_Run_Offset, 0, 0.3, 0.6 },
        { BEST_JUMP_CATCH_TRY, WORST_DIVING_OUT_CATCH_TRY, 90, 50, 80, 40, 70, 30 },
        { JUG_ERR_PROTAGE_MIN, OUTFIELD_THR_ERR_PROTAGE_MAX, 0.5, 2, 0.5, 2, 0.2, 1, 1, 3, 0.5, 1.5, 1, 3, 0.5, 2 },
        { ERR_BOUNCE_MINIMUM_SPEED_1, ERR_BOUNCE_MINIMUM_SPEED_2, 15, 10 },
        { FENCEPLAY_TOFENCE_TIME_RATE_MAX, FENCEPLAY_BACKUP_DISTANCE_MAX, 1, 0.6, 3, 0.6, 0.2, 2, 0.6, 3, 3, 8 },
        { FENCE_CATCH_HEIGHT_MIN, FENCE_CATCH_GIVEUP, 2, 3.2, 80, 30, 70, 4 },
        { PITCHER_DEFENSE_STAT, PITCHER_THROW_STAT, 60, 50, 60 },
        { ERR_TEAMOVERROLE_LIMIT_MAX, JUG_ERR_TIME_LIMIT, 3, 1, 0.5 },
        { SPECIALMOTION_RATE, 30 },
        { FENCE_CATCH_DIRECTION_RATE, FENCE_CATCH_GIVEUP_DIRECTION_COUNT, 50, 1, 50, 1, 50, 1 },
        { ONEBOUND_TOHOME_DISTANCE_MIN, ONEBOUND_TO3B_RATE_MAX, 50, 80, 20, 90, 60, 90, 10, 60, 50, 80, 20, 80, 50, 80, 20, 80 },
        { FENCEPLAY_MIN_IMPACT_FORCE, 1 },
    };

    // A ball hit at 160 km/h and 28 degrees comes down after 120 m and 4.3 s; one hit at 140 on the ground is at the shortstop after 1.4 s and in the outfield after 3.
    static readonly Sheet<BallPhysicsConstantsType> ball = new()
    {
        // What is left of the speed after a ten-thousandth of a second: four fifths after one second.
        { BallSpeedDecreasePer10ThousandSec, 0.99998 },
        // After a bounce: straight down, and just grazing the grass. Steep balls leave flatter than they came.
        { BallBounce_Min_Power, BallAfterFirstBounce_XAngle_Correction, 0.3, 0.98, 1.25, 1.1 },
        { Bound_Curve_Steepness, 1.35 },
        // A throw loses 4 m/s each second.
        { ThrowBallSpeedDecrease, 4 },
    };

    // Balls hit hard along the lines bend up to 12 degrees towards foul ground, slow or low ones hardly.
    static readonly Sheet<SliceBattedBallData> slice = new()
    {
        { SLICE_BALL_BASE_ANGLE, 8 },
        { BATTING_LH_ANGLE_MAX, BATTING_LH_ANGLE_MIN, 60, 20, -10 },
        { BATTING_LH_ANGLE_MAX_RATIO, BATTING_LH_ANGLE_MIN_RATIO, 0.6, 1, 0 },
        { BATTING_PULL_ANGLE, BATTING_PUSH_ANGLE, -45, 0, 45 },
        { BATTING_PULL_ANGLE_RATIO, BATTING_PUSH_ANGLE_RATIO, 1, 0.1, 1.2 },
        { BATTING_SPEED_MAX, BATTING_SPEED_MIN, 430, 330, 200 },
        { BATTING_SPEED_MAX_RATIO, BATTING_SPEED_MIN_RATIO, 1.25, 1, 0.3 },
        // By force: how much of the way is straight.
        { BATTING_ANGLE_POINT1_MAX_SPEED, BATTING_ANGLE_POINT1_RATIO, 300, 100, 0.1 },
        { BATTING_ANGLE_POINT2_MAX_SPEED, BATTING_ANGLE_POINT2_RATIO, 360, 300, 0.25 },
        { BATTING_ANGLE_POINT3_MAX_SPEED, BATTING_ANGLE_POINT3_RATIO, 500, 360, 0.4 },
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
