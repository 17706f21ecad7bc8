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
        // With the first six metres at half speed and the swing before it, home to first takes 4.6 s at 7.2 m a second and 3.9 at 9.
        { BaseSpeedMPS_MAX, BaseSpeedMPS_MIN, 9.25, 6.6 },
        { AccelRunDefaultDistance, AccelRunDefaultSpeed, 6, 3 },
        { BaseLeadOffDistance, 3.4 },
        // Waiting on a fly he stands a third of the way off; the user can send him within the last 12 m before a base, and call him back until 8 m before the next.
        { BaseAdvCheckDistanceFlyBall, 9 },
        { ReturnInputLength, Advance_Input_Length, 8, 12 },
        // A steal is close when both would be there within this time. He needs a moment to read the pitcher.
        { Steel_Success_Protage, Steal_Judgement_Delay, 0.06, 0.28, 0.36, 0.31 },
        { Steal_DelayTime, 0.06 },
        { SecondLeadingTime, 0.6 },
        // From 7.6 m a second he takes a second lead, from 8.4 he also feints.
        { SecondLeadRunnerSpeed, StealFakeLeadSpeed, 7.6, 8.4 },
        { RunnerOverLeadDist, OverLeadHoldOutReturnTime, 1.2, 0.7, 1.3 },
        // Unused by the game.
        { BaseStartDelay_Spurt, BaseStartDelay_GiveUp, 0, 0.1, 0.3 },
        { BaseAdvCheckTime, BaseAdvCheckTimeGroundBall, 0.2, 0.2, 0.2 },
        { Steal_Return_Delay, Steal_ReverseReturn_Delay, 0.3, 30, 0.2 },
        { StealBase_SlidingJudge_MAX, Steal_Acceleration_Length, 0.28, 0.36, 6 },
    };

    /// <summary>At the highest stat, then at the lowest.</summary>
    static readonly Sheet<AddRunnerConstType> growth = new()
    {
        { ADD_BaseRunMPS_Spurt_MAX, ADD_BaseRunMPS_GiveUp_MIN, 0.4, 0, 0.55, 0.3, -1, -1.5 },
        { ADD_BaseRun_Ratio_Adv1, ADD_BaseRun_Ratio_Adv3, 1, 1, 1 },
        // How much later than the ball he dares to be there.
        { ADD_AdvCheckTimeGroundBall_MAX, ADD_AdvCheckTimeFlyBall_MIN, 0.6, 0.1, 0.7, 0.25 },
        { ADD_HalfwayDistance_MAX, ADD_HalfwayDistance_MIN, 2, -1 },
        // The best take the bases in the closest curve.
        { ADD_BaseRun_CurvedRatio_MAX, ADD_BaseRunSense_MIN, 0, 1, 1, 0 },
        { ADD_LeadOffDistance_MAX, ADD_LeadOffDistance_MIN, 0.8, -0.3 },
        { ADD_Steal_Judgement_Delay_MAX, ADD_Steal_Acceleration_Length_MIN, -0.1, 0.1, 30, 0, -0.1, 0.1, -0.1, 0.1, -1, 1 },
        { ADD_Steal_DelayTime_MAX, ADD_Steal_DelayTime_MIN, -0.15, 0.1 },
        // A share of 1: how often he is back in time when he has gone too far.
        { ADD_Hold_Out_Protage_MAX, ADD_Hold_Out_Protage_MIN, 0.9, 0.55 },
    };

    static readonly Sheet<BatterConst> batter = new()
    {
        { BatterAdditionalTime, 0.8 },
        // A swing is over after half a second, at high and far balls a little later. Right-handed batters, then left-handed ones.
        { TopLeftSwingTime_R, BottomRightSwingTime_R, 0.52, 0.5, 0.54, 0.48, 0.45, 0.5, 0.5, 0.48, 0.54 },
        { TopLeftSwingTime_L, BottomRightSwingTime_L, 0.54, 0.5, 0.52, 0.5, 0.45, 0.48, 0.54, 0.48, 0.5 },
        { HitEventDelayTime, BuntSwingTime, 0.05, 0.3, 0.15, 0.1, 0.6, 0.25 },
        { SafeSignTime, 2 },
    };

    static readonly Sheet<OffenseConst> offense = new()
    {
        // Runners look again when the ball has flown this far: past the infield, or to the fence.
        { HitExpectDistance, HomeRunExpectDistance, 45, 95 },
        { GroundBallEnableTime, FlyBallEnableTime, -0.6, 0.3 },
        // To round a base he sets off 12 degrees to the outside.
        { AccelRunRotateValue, 12 },
        { NetworkTimeCalibValue, AIOverrunCheckFadeTime, 0.1, 0.3 },
        { Base1OutForceMotionDist, 14 },
        { DefaultBazierSectionCount, DefaultLinearPathBlend, 10, 0.5 },
        // A share of 1: closer than this to the next base he does not turn back.
        { ReturnRunPreventPercent, 0.35 },
        { FastReturnFlyCatchTime, 1.5 },
    };

    static readonly Sheet<RunnerMotionConstType> motion = new()
    {
        { RunnerTurningTime, CeremonyExtraTime, 0.4, 1.5 },
        { HoldStandingDistance, HoldStandCalibDist, 2, 1.2, 0.3, 0.3 },
        // What he adds to his lead as the pitcher throws: a few steps, a feint, or a careful one.
        { SecondLeadNormalDist, SecondLeadSlowTime, 1.5, 0.7, 2, 0.7, 1.2, 0.9 },
        { HomeInPointingTime, 2 },
        { RunnerTagUpDist, 0.4 },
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
