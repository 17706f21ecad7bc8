using static AddRunnerConstType;
using static BatterConst;
using static DefaultRunnerConstType;
using static OffenseConst;
using static RunnerMotionConstType;

namespace Tools;

/// <summary>How batters and runners move. Metres and seconds.</summary>
sealed class RunningConstants : Topic
{
    static readonly Sheet<DefaultRunnerConstType> runner = new()
    {
        // Speed in m/s at the highest and the lowest stat. With the first six metres at half speed and the swing before it, home to first takes 4.6 s at 7.2 m a second and 3.9 at 9.
        { BaseSpeedMPS_MAX, 9.51 },
        { BaseSpeedMPS_MIN, 6.78 },
        { AccelRunDefaultDistance, 6 }, // m until full speed
        { AccelRunDefaultSpeed, 3 }, // m/s of the first step
        { BaseLeadOffDistance, 3.1 }, // m that he leads off his base
        { BaseAdvCheckDistanceFlyBall, 9 }, // m that he goes off while he waits on a fly: a third of the way
        // How near the next base the user's word still counts, in metres.
        { ReturnInputLength, 8 }, // calls him back until here
        { Advance_Input_Length, 12 }, // sends him on from here
        // He slides when ball and runner would be there within this time, in seconds: at the highest and the lowest stat.
        { BaseRun_SlidingJudge_MAX, 0.28 },
        { BaseRun_SlidingJudge_MIN, 0.36 },
        { StealBase_SlidingJudge_MAX, 0.28 }, // the same at a steal
        { StealBase_SlidingJudge_MIN, 0.36 },
        // Steals, in seconds.
        { Steel_Success_Protage, 0.06 }, // a steal is close when both would be there within this time
        { Steal_Judgement_Delay, 0.36 }, // what the computer adds to the run when it weighs a steal
        { Steal_DelayTime, 0.14 }, // he needs a moment to read the pitcher
        // From these speeds on, in m/s, he adds something to his lead as the pitcher throws.
        { SecondLeadRunnerSpeed, 7.6 }, // a second lead
        { StealFakeLeadSpeed, 8.4 }, // also a feint
        { RunnerOverLeadDist, 1.2 }, // m by which a lead is too long
        // Seconds until he is back at a pick-off when he led too far.
        { OverLeadHoldSafeReturnTime, 0.7 }, // in time
        { OverLeadHoldOutReturnTime, 1.3 }, // too late
        // Nothing reads these.
        { BaseStartDelay_Spurt, 0 },
        { BaseStartDelay_Normal, 0.1 },
        { BaseStartDelay_GiveUp, 0.3 },
        { BaseAdvCheckTime, 0.2 },
        { BaseReturnCheckTime, 0.2 },
        { BaseAdvCheckTimeGroundBall, 0.2 },
        { Steal_Return_Delay, 0.3 },
        { Steal_ReverseReturn_Protage, 30 },
        { Steal_ReverseReturn_Delay, 0.2 },
        { Steal_Acceleration_Length, 6 },
        { SecondLeadingTime, 0.6 },
    };

    /// <summary>At the highest stat, then at the lowest.</summary>
    static readonly Sheet<AddRunnerConstType> growth = new()
    {
        // m/s.
        { ADD_BaseRunMPS_Spurt_MAX, 0.4 }, // flat out
        { ADD_BaseRunMPS_Spurt_MIN, 0 },
        { ADD_BaseRunMPS_Normal_MAX, 0.36 }, // as a rule; also the seconds by which he dares to be late at a base, and must be early at the one before
        { ADD_BaseRunMPS_Normal_MIN, 0.16 },
        // How many seconds later than the ball he dares to be there.
        { ADD_AdvCheckTimeGroundBall_MAX, 1.7 },
        { ADD_AdvCheckTimeGroundBall_MIN, 1.2 },
        { ADD_AdvCheckTimeFlyBall_MAX, 0.1 }, // the same after a fly, when fast runners go at even chances
        { ADD_AdvCheckTimeFlyBall_MIN, -0.1 },
        { ADD_HalfwayDistance_MAX, 2 }, // m that he goes off while he waits on a fly
        { ADD_HalfwayDistance_MIN, -1 },
        { ADD_BaseRun_CurvedRatio_MAX, 0 }, // how wide he takes a base, from 0: the best in the closest curve
        { ADD_BaseRun_CurvedRatio_MIN, 1 },
        { ADD_LeadOffDistance_MAX, 0.8 }, // m that he leads off his base
        { ADD_LeadOffDistance_MIN, -0.3 },
        { ADD_Steal_DelayTime_MAX, -0.15 }, // s until he has read the pitcher
        { ADD_Steal_DelayTime_MIN, 0.1 },
        { ADD_Hold_Out_Protage_MAX, 0.9 }, // share of pick-offs from which he gets back when he has gone too far
        { ADD_Hold_Out_Protage_MIN, 0.55 },
        // Nothing reads these.
        { ADD_BaseRunMPS_GiveUp_MAX, -1 },
        { ADD_BaseRunMPS_GiveUp_MIN, -1.5 },
        { ADD_BaseRun_Ratio_Adv1, 1 },
        { ADD_BaseRun_Ratio_Adv2, 1 },
        { ADD_BaseRun_Ratio_Adv3, 1 },
        { ADD_BaseRunSense_MAX, 1 },
        { ADD_BaseRunSense_MIN, 0 },
        { ADD_Steal_Judgement_Delay_MAX, -0.1 },
        { ADD_Steal_Judgement_Delay_MIN, 0.1 },
        { ADD_Steal_Return_Protage_MAX, 30 },
        { ADD_Steal_Return_Protage_MIN, 0 },
        { ADD_Steal_ReverseReturn_Delay_MAX, -0.1 },
        { ADD_Steal_ReverseReturn_Delay_MIN, 0.1 },
        { ADD_Steal_Return_Delay_MAX, -0.1 },
        { ADD_Steal_Return_Delay_MIN, 0.1 },
        { ADD_Steal_Acceleration_Length_MAX, -1 },
        { ADD_Steal_Acceleration_Length_MIN, 1 },
    };

    static readonly Sheet<BatterConst> batter = new()
    {
        { BatterAdditionalTime, 0.8 }, // s by which he must beat the ball to first to run through it at ease
        // Seconds until a swing is over, by where in the zone the ball is: at high and far balls a little later. Right-handed batters.
        { TopLeftSwingTime_R, 0.52 },
        { TopCenterSwingTime_R, 0.5 },
        { TopRightSwingTime_R, 0.54 },
        { MidLeftSwingTime_R, 0.48 },
        { CenterSwingTime_R, 0.45 },
        { MidRightSwingTime_R, 0.5 },
        { BottomLeftSwingTime_R, 0.5 },
        { BottomCenterSwingTime_R, 0.48 },
        { BottomRightSwingTime_R, 0.54 },
        // Left-handed batters.
        { TopLeftSwingTime_L, 0.54 },
        { TopCenterSwingTime_L, 0.5 },
        { TopRightSwingTime_L, 0.52 },
        { MidLeftSwingTime_L, 0.5 },
        { CenterSwingTime_L, 0.45 },
        { MidRightSwingTime_L, 0.48 },
        { BottomLeftSwingTime_L, 0.54 },
        { BottomCenterSwingTime_L, 0.48 },
        { BottomRightSwingTime_L, 0.5 },
        // Seconds.
        { HitEventDelayTime, 0.05 }, // from the contact until the runners react
        { HitReadyTime, 0.3 }, // from the stance to the swing
        { HitMotionTime, 0.15 }, // from the contact until he runs
        { BuntHitMotionTime, 0.1 }, // the same after a bunt
        { PowerSwingTime, 0.6 }, // of a swing with full force
        { BuntSwingTime, 0.25 }, // of a bunt
        { SafeSignTime, 2 }, // he signals safe at home when a tag would come sooner
    };

    static readonly Sheet<OffenseConst> offense = new()
    {
        // Runners look again when the ball has flown this far, in metres.
        { HitExpectDistance, 45 }, // past the infield
        { HomeRunExpectDistance, 95 }, // to the fence
        { GroundBallEnableTime, 2 }, // s that the ball must need to the next base for a man on second or third to go on a grounder
        { AccelRunRotateValue, 12 }, // degrees to the outside at which he sets off to round a base
        { Base1OutForceMotionDist, 14 }, // m before first from which he runs it out although he is out
        { DefaultBazierSectionCount, 10 }, // pieces of a curved way
        { DefaultLinearPathBlend, 0.5 }, // share of the straight way in it
        { ReturnRunPreventPercent, 0.35 }, // closer than this share of the way to the next base he does not turn back
        { FastReturnFlyCatchTime, 1.5 }, // s that a hard infield fly must last for him to go back at ease
        // Nothing reads these.
        { FlyBallEnableTime, 0.3 },
        { NetworkTimeCalibValue, 0.1 },
        { AIOverrunCheckFadeTime, 0.3 },
    };

    static readonly Sheet<RunnerMotionConstType> motion = new()
    {
        { CeremonyExtraTime, 1.5 }, // s by which he must beat the ball home to celebrate
        { HoldSlidingCalibDist, 1.2 }, // m of the way back at a pick-off that his slide covers
        // What he adds to his lead as the pitcher throws, in metres and seconds: a few steps, a feint, or a careful one.
        { SecondLeadNormalDist, 1.5 },
        { SecondLeadNormalTime, 0.7 },
        { SecondLeadFakeDist, 2 },
        { SecondLeadFakeTime, 0.7 },
        { SecondLeadSlowDist, 1.2 },
        { SecondLeadSlowTime, 0.9 },
        { RunnerTagUpDist, 0.4 }, // m before the base where he stops to tag up
        // Nothing reads these.
        { RunnerTurningTime, 0.4 },
        { HoldStandingDistance, 2 },
        { HoldTurnCalibDist, 0.3 },
        { HoldStandCalibDist, 0.3 },
        { HomeInPointingTime, 2 },
    };

    public override void Write(Output output)
    {
        runner.WriteThirdColumn(output, "DefaultRunnerConst");
        growth.WriteLines(output, "AddRunner");
        batter.WriteThirdColumn(output, "BatterConst");
        offense.WriteThirdColumn(output, "OffenseConst");
        motion.WriteThirdColumn(output, "RunnerMotionConst");
    }
}
