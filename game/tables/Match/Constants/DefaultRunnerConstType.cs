/// <summary>Running the bases before a player's stats count.</summary>
public enum DefaultRunnerConstType
{
    BaseSpeedMPS_MAX,
    BaseSpeedMPS_MIN,
    BaseStartDelay_Spurt, // not read
    BaseStartDelay_Normal, // not read
    BaseStartDelay_GiveUp, // not read
    BaseAdvCheckTime, // not read
    BaseReturnCheckTime, // not read
    BaseAdvCheckTimeGroundBall, // not read
    BaseAdvCheckDistanceFlyBall,
    BaseLeadOffDistance,
    ReturnInputLength,
    Advance_Input_Length,
    Steel_Success_Protage,
    BaseRun_SlidingJudge_MAX,
    BaseRun_SlidingJudge_MIN,
    Steal_Judgement_Delay,
    Steal_Return_Delay, // not read
    Steal_ReverseReturn_Protage, // not read
    Steal_ReverseReturn_Delay, // not read
    StealBase_SlidingJudge_MAX,
    StealBase_SlidingJudge_MIN,
    Steal_Acceleration_Length, // not read
    Steal_DelayTime,
    AccelRunDefaultDistance,
    AccelRunDefaultSpeed,
    SecondLeadingTime, // not read
    SecondLeadRunnerSpeed,
    StealFakeLeadSpeed,
    RunnerOverLeadDist,
    OverLeadHoldSafeReturnTime,
    OverLeadHoldOutReturnTime,
    Max,
}
