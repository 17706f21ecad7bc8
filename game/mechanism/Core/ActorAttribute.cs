/*
 * Turns ratings between 0 and 1 into the figures used in play, by blending between a low and a
 * high table value. SetPositionStat stores a figure as it is; SetAttrib calculates one, and
 * fielding figures then pass through a penalty for weak competence at the position. Some
 * calculations read figures stored earlier, and nothing is recalculated when those change later.
 * So D_Position and C_Position must be stored first, then the two safe-zone speeds, and only then
 * the tough and dynamic zone speeds. A change to an earlier figure means setting the later ones
 * again.
 */
using static AddDefenderData;
using static AddRunnerConstType;
using static DefaultRunnerConstType;
using static Tarq.Mechanism.ActorAttributeType;
using Key = DefaultDefenderData;

namespace Tarq.Mechanism;

/// <summary>
/// A player's ratings as speeds, delays and chances. The order matters: first his competence at the position,
/// then the safe-zone speeds, then the rest.
/// </summary>
public sealed class ActorAttribute
{
    /// <summary>
    /// One slot for each type, indexed by its enum value, so Max is the size and not a valid type.
    /// Slots start at 0; a D_Position that was never stored therefore counts as no competence.
    /// </summary>
    float[] attributeValue { get; } = new float[(int)ActorAttributeType.Max];

    /// <summary>The fielding values have changed, and the fielder must read them again.</summary>
    public bool IsDefenseRefresh { get; private set; }

    /// <summary>
    /// Neither SetAttrib nor SetPositionStat raises this flag, so whoever changes the values has to
    /// do it.
    /// </summary>
    public void SetIsDefenseRefresh(bool bRefresh) => IsDefenseRefresh = bRefresh;

    public float GetAttrib(ActorAttributeType type) => attributeValue[(int)type];

    /// <summary>
    /// Stores the value without tables or penalties. It is the way to set D_Position and
    /// C_Position, for which SetAttrib would store 0. It does not update figures that depend on the
    /// one stored.
    /// </summary>
    public void SetPositionStat(ActorAttributeType type, float value) => attributeValue[(int)type] = value;

    /// <param name="ratio">Where the rating stands between the lowest (0) and the highest (1).</param>
    public void SetAttrib(ActorAttributeType type, float ratio, float mult = 1)
    {
        // The multiplier comes last, after the competence penalty and after the floor that
        // WithCompetence puts under zone speeds, so a multiplier below 1 can still take a speed
        // under that floor.
        attributeValue[(int)type] = mult * CalcAttributeStat(type, ratio);
        // Keeps the speed in metres per second in step with the one in km/h. The multiplier is not
        // passed on, because the stored km/h figure already contains it: 100 km/h with a
        // multiplier of 1.08 is stored as 108, and 108 * 1000 / 3600 gives 30 m/s. Passing it on
        // would count it twice.
        if (type == Base_Throw_Speed_KPH)
            SetAttrib(Base_Throw_Speed, ratio);
    }

    /// <summary>
    /// Fielding types go through CalcDefenderStat and its competence penalty, while runner types
    /// are a plain blend of two table values. Base_Throw_Speed ignores the ratio and converts the
    /// stored km/h figure. A type with no arm of its own gives 0, so a new type needs one here
    /// before SetAttrib can be used for it.
    /// </summary>
    float CalcAttributeStat(ActorAttributeType type, float ratio) =>
        type switch
        {
            Safe_Zone_Speed => CalcDefenderStat(ratio, Key.SpeedSafeZone, Add_SpeedSafeZone_Min, Add_SpeedSafeZone_Max),
            Safe_Zone_Start_Speed => CalcDefenderStat(
                ratio,
                Key.StartSpeedSafeZone,
                Add_StartSpeedSafeZone_Min,
                Add_StartSpeedSafeZone_Max
            ),
            Tough_Zone_Speed => CalcDefenderStat(ratio, Key.SpeedToughZone, Add_SpeedToughZone_Min, Add_SpeedToughZone_Max),
            Tough_Zone_Start_Speed => CalcDefenderStat(
                ratio,
                Key.StartSpeedToughZone,
                Add_StartSpeedToughZone_Min,
                Add_StartSpeedToughZone_Max
            ),
            Dynamic_Zone_Speed => CalcDefenderStat(ratio, Key.SpeedDynamicZone, Add_SpeedDynamicZone_Min, Add_SpeedDynamicZone_Max),
            Dynamic_Zone_Start_Speed => CalcDefenderStat(
                ratio,
                Key.StartSpeedDynamicZone,
                Add_StartSpeedDynamicZone_Min,
                Add_StartSpeedDynamicZone_Max
            ),
            Full_Speed_Reach_Dist => CalcDefenderStat(
                ratio,
                Key.FullSpeedReachDist,
                Add_FullSpeedReachDist_Min,
                Add_FullSpeedReachDist_Max
            ),
            Tough_Zone_Chance => CalcDefenderStat(
                ratio,
                Key.CatchProbablityToughZone,
                Add_CatchProbablityToughZone_Min,
                Add_CatchProbablityToughZone_Max
            ),
            Dynamic_Zone_Chance => CalcDefenderStat(
                ratio,
                Key.CatchProbablityDynamicZone,
                Add_CatchProbablityDynamicZone_Min,
                Add_CatchProbablityDynamicZone_Max
            ),
            Linedrive_Chance => CalcDefenderStat(
                ratio,
                Key.CatchProbablityLineDrive,
                Add_CatchProbablityLineDrive_Min,
                Add_CatchProbablityLineDrive_Max
            ),
            Fence_Play_Delay => CalcDefenderStat(ratio, Key.FencePlayDelay, Add_FencePlayDelay_Min, Add_FencePlayDelay_Max),
            Base_Throw_Speed_KPH => CalcDefenderStat(ratio, Key.ThrowSpeed, Add_ThrowSpeed_Min, Add_ThrowSpeed_Max),
            Throw_Speed_Deviation => CalcDefenderStat(
                ratio,
                Key.ThrowSpeedDeviationRate,
                Add_ThrowSpeedDeviationRate_Min,
                Add_ThrowSpeedDeviationRate_Max
            ),
            Throw_Front_Speed_Rate => CalcDefenderStat(
                ratio,
                Key.ThrowSpeedFrontRate,
                Add_ThrowSpeedFrontRate_Min,
                Add_ThrowSpeedFrontRate_Max
            ),
            Throw_Back_Speed_Rate => CalcDefenderStat(
                ratio,
                Key.ThrowSpeedBackRate,
                Add_ThrowSpeedBackRate_Min,
                Add_ThrowSpeedBackRate_Max
            ),
            Throw_ForeHand_Speed_Rate => CalcDefenderStat(
                ratio,
                Key.ThrowSpeedForehandRate,
                Add_ThrowSpeedForehandRate_Min,
                Add_ThrowSpeedForehandRate_Max
            ),
            Throw_BackHand_Speed_Rate => CalcDefenderStat(
                ratio,
                Key.ThrowSpeedBackhandRate,
                Add_ThrowSpeedBackhandRate_Min,
                Add_ThrowSpeedBackhandRate_Max
            ),
            Throw_TwoStep_Motion_Probability => CalcDefenderStat(
                ratio,
                Key.ThrowMotionTwoStepProb,
                Add_ThrowMotionTwoStepProb_Min,
                Add_ThrowMotionTwoStepProb_Max
            ),
            Throw_CancelDelay_Probability => CalcDefenderStat(
                ratio,
                Key.ThrowCatchDelayCancelProb,
                Add_ThrowCatchDelayCancel_Min,
                Add_ThrowCatchDelayCancel_Max
            ),
            Outfielder_Throw_OffTarget_Prob => CalcDefenderStat(
                ratio,
                Key.Outfielder_Throw_OffTarget_Prob,
                Add_Outfielder_Throw_OffTarget_Prob_Min,
                Add_Outfielder_Throw_OffTarget_Prob_Max
            ),
            EasyCatch_Fumble_Probability => CalcDefenderStat(ratio, Key.FumbleProbability, Add_FumbleProb_Min, Add_FumbleProb_Max),
            Throw_Juggle_Probability => CalcDefenderStat(ratio, Key.JuggleProbability, Add_JuggleProb_MIn, Add_JuggleProb_Max),
            Throw_Wide_Probability => CalcDefenderStat(ratio, Key.ThrowWideProb, Add_ThrowWideProb_Min, Add_ThrowWideProb_Max),
            Outfielder_Diving_Fail_Prob => CalcDefenderStat(
                ratio,
                Key.Outfielder_Diving_Fail_Prob,
                Add_Outfielder_Diving_Fail_Min,
                Add_Outfielder_Diving_Fail_Max
            ),
            R_Default_Speed => Between(BaseSpeedMPS_MIN, BaseSpeedMPS_MAX, ratio),
            R_Default_SlidingJudge => Between(BaseRun_SlidingJudge_MIN, BaseRun_SlidingJudge_MAX, ratio),
            R_Default_StealBase_SlidingJudge => Between(StealBase_SlidingJudge_MIN, StealBase_SlidingJudge_MAX, ratio),
            R_AddRun_Spurt => Between(ADD_BaseRunMPS_Spurt_MIN, ADD_BaseRunMPS_Spurt_MAX, ratio),
            R_AddRun_Normal => Between(ADD_BaseRunMPS_Normal_MIN, ADD_BaseRunMPS_Normal_MAX, ratio),
            R_AddRun_Giveup => Between(ADD_BaseRunMPS_GiveUp_MIN, ADD_BaseRunMPS_GiveUp_MAX, ratio),
            R_AddTime_Groundball => Between(ADD_AdvCheckTimeGroundBall_MIN, ADD_AdvCheckTimeGroundBall_MAX, ratio),
            R_AddTime_Flyball => Between(ADD_AdvCheckTimeFlyBall_MIN, ADD_AdvCheckTimeFlyBall_MAX, ratio),
            R_AddDist_Halfway => Between(ADD_HalfwayDistance_MIN, ADD_HalfwayDistance_MAX, ratio),
            R_AddDist_Lead => Between(ADD_LeadOffDistance_MIN, ADD_LeadOffDistance_MAX, ratio),
            R_AddRatio_CurvedMove => Between(ADD_BaseRun_CurvedRatio_MIN, ADD_BaseRun_CurvedRatio_MAX, ratio),
            R_AddStat_RunSense => Between(ADD_BaseRunSense_MIN, ADD_BaseRunSense_MAX, ratio),
            R_AddStat_Steal_Judge_Delay => Between(ADD_Steal_Judgement_Delay_MIN, ADD_Steal_Judgement_Delay_MAX, ratio),
            R_AddStat_Steal_Return_Protage => Between(ADD_Steal_Return_Protage_MIN, ADD_Steal_Return_Protage_MAX, ratio),
            R_AddStat_Steal_ReverseReturn_Delay => Between(ADD_Steal_ReverseReturn_Delay_MIN, ADD_Steal_ReverseReturn_Delay_MAX, ratio),
            R_AddStat_Steal_Return_Delay => Between(ADD_Steal_Return_Delay_MIN, ADD_Steal_Return_Delay_MAX, ratio),
            R_AddStat_Steal_Accel_Length => Between(ADD_Steal_Acceleration_Length_MIN, ADD_Steal_Acceleration_Length_MAX, ratio),
            R_AddStat_Steal_DelayTime => Between(ADD_Steal_DelayTime_MIN, ADD_Steal_DelayTime_MAX, ratio),
            R_Hold_Out_Protage => Between(ADD_Hold_Out_Protage_MIN, ADD_Hold_Out_Protage_MAX, ratio),
            Base_Throw_Speed => GetAttrib(Base_Throw_Speed_KPH) * 1000 / 3600,
            Catcher_Block_Probability => CalcBlockChance(ratio),
            Catcher_Steal_Throw_Delay => CalcCatcherDelay(ratio),
            B_ChaseAccelRate => CalcChaseAccel(ratio),
            _ => 0,
        };

    /// <summary>
    /// A step and not a blend: a ratio of 0 or less gives the whole penalty delay, and anything
    /// above 0, even 0.01, gives none.
    /// </summary>
    float CalcCatcherDelay(float ratio) => ratio <= 0 ? Default(Key.CatcherPositionPenalty_Zero_StealThrowDelay) : 0;

    /// <summary>
    /// Adds three parts: a fixed default, a share that grows with the ratio, and a share taken from
    /// the stored C_Position, which must therefore be set first. With a default of 50, a first
    /// range of 0 to 20 at ratio 0.5 and a second of 0 to 10 at competence 0.8, the result is 50 +
    /// 10 + 8 = 68.
    /// </summary>
    float CalcBlockChance(float ratio) =>
        Default(Key.CatcherPastballBlockPer)
        + Between(Add_PastballBlockPerStability_Min, Add_PastballBlockPerStability_Max, ratio)
        + Between(Add_PastballBlockPerCompetence_Min, Add_PastballBlockPerCompetence_Max, GetAttrib(C_Position));

    /// <summary>
    /// Uses the batter tables alone, so competence at a position has no effect on it.
    /// </summary>
    static float CalcChaseAccel(float ratio) =>
        DefaultBatterTBL.GetData(DefaultBatterData.ChaseAccelRate)
        + Vec.Lerp(
            AddBatterTBL.GetData(AddBatterData.Add_ChaseAccelRate_Min),
            AddBatterTBL.GetData(AddBatterData.Add_ChaseAccelRate_Max),
            ratio
        );

    /// <summary>The default plus what the rating adds, made worse by playing out of position.</summary>
    float CalcDefenderStat(float ratio, Key defaultData, AddDefenderData minAddData, AddDefenderData maxAddData)
    {
        // Key.Max or above stands for no default, and the result then rests on the added values
        // alone.
        float basis = defaultData < Key.Max ? Default(defaultData) : 0;
        // The figure at ratio 0, kept apart because WithoutCompetence starts some penalties from
        // it, so that a good rating gives no help there.
        float low = basis + AddDefenderTBL.GetData(minAddData);
        // With a default of 5 and additions from 0 to 2, a ratio of 0.5 gives low = 5 and value =
        // 6.
        float value = Vec.Lerp(low, basis + AddDefenderTBL.GetData(maxAddData), ratio);
        float competence = GetAttrib(D_Position);
        // Exactly 0 or less takes the harsher path; the smallest competence above 0 already takes
        // the graded one. With low = 5, value = 6 and a speed penalty of 0.8, no competence gives
        // a speed of 5 * 0.8 = 4, while a swift factor of 0.9 gives 6 * 0.9 = 5.4.
        return competence > 0 ? WithCompetence(defaultData, value, competence) : WithoutCompetence(defaultData, value, low);
    }

    /// <summary>
    /// Four kinds of penalty: catch chances fall to 0, speeds and the distance to full speed start
    /// from low, throwing balance still starts from the rated value, and the error and two-step
    /// chances are replaced by fixed table values. A key with no arm keeps its rated value. The
    /// ranges follow the numeric order of DefaultDefenderData, so moving or inserting a key there
    /// can change which penalty applies.
    /// </summary>
    static float WithoutCompetence(Key key, float value, float low) =>
        key switch
        {
            Key.CatchProbablityToughZone or Key.CatchProbablityDynamicZone or Key.CatchProbablityLineDrive => 0,
            >= Key.SpeedSafeZone and <= Key.StartSpeedDynamicZone => low * Default(Key.DefensePositionPenalty_Zero_Speed),
            Key.FullSpeedReachDist => low / Default(Key.DefensePositionPenalty_Zero_Speed),
            Key.FumbleProbability => Default(Key.DefensePositionPenalty_Zero_Fumble),
            Key.ThrowSpeedDeviationRate => value / Default(Key.DefensePositionPenalty_ThrowBallance_Min),
            >= Key.ThrowSpeedFrontRate and <= Key.ThrowSpeedBackhandRate => value * Default(Key.DefensePositionPenalty_ThrowBallance_Min),
            Key.ThrowMotionTwoStepProb => Default(Key.DefensePositionPenalty_Zero_TwoStepThrow),
            Key.ThrowWideProb => Default(Key.DefensePositionPenalty_Zero_ThrowWide),
            Key.JuggleProbability => Default(Key.DefensePositionPenalty_Zero_Juggle),
            Key.Outfielder_Throw_OffTarget_Prob => Default(Key.DefensePositionPenalty_Zero_OffTargetThrow),
            _ => value,
        };

    float WithCompetence(Key key, float value, float competence)
    {
        // Swift scales movement, catching and fumbles; balance scales throwing and juggling. Both
        // grow from their Min entry at competence 0 to their Max entry at 1. At 0, balance equals
        // the ThrowBallance_Min that WithoutCompetence uses, so the throw rates and the deviation
        // do not jump between the two paths.
        float swift = Between(Key.DefensePositionPenalty_Swift_Min, Key.DefensePositionPenalty_Swift_Max, competence);
        float balance = Between(Key.DefensePositionPenalty_ThrowBallance_Min, Key.DefensePositionPenalty_ThrowBallance_Max, competence);
        // Figures where more is better are multiplied, and figures where less is better are mostly
        // divided, so a factor below 1 makes both worse: a fumble chance of 0.04 with swift 0.8
        // becomes 0.05. The divisors must not be 0. Tough and dynamic zone speeds never drop below
        // the stored safe-zone speed: 6 * 0.8 = 4.8 is raised to 5 if the safe speed is 5. If that
        // speed is not set yet, the floor is 0 or an old value. The ranges here depend on the enum
        // order too.
        return key switch
        {
            >= Key.CatchProbablityToughZone and <= Key.StartSpeedSafeZone or Key.CatchProbablityLineDrive => value * swift,
            Key.SpeedToughZone or Key.SpeedDynamicZone => MathF.Max(value * swift, GetAttrib(Safe_Zone_Speed)),
            Key.StartSpeedToughZone or Key.StartSpeedDynamicZone => MathF.Max(value * swift, GetAttrib(Safe_Zone_Start_Speed)),
            Key.FullSpeedReachDist or Key.FumbleProbability => value / swift,
            Key.ThrowSpeedDeviationRate or Key.ThrowMotionTwoStepProb or Key.ThrowWideProb => value / balance,
            Key.JuggleProbability or Key.Outfielder_Throw_OffTarget_Prob => value / balance,
            >= Key.ThrowSpeedFrontRate and <= Key.ThrowSpeedBackhandRate => value * balance,
            _ => value,
        };
    }

    static float Default(Key key) => DefaultDefenderTBL.GetData(key);

    /// <summary>
    /// The four overloads differ only in the table they read, and the enum type of the two ends
    /// chooses it. Low and high mean the worst and best rating, not the smaller and larger number,
    /// so the high end of a delay may well be the smaller one.
    /// </summary>
    static float Between(Key low, Key high, float ratio) => Vec.Lerp(Default(low), Default(high), ratio);

    /// <summary>
    /// Gives only the addition; CalcBlockChance adds the default itself.
    /// </summary>
    static float Between(AddDefenderData low, AddDefenderData high, float ratio) =>
        Vec.Lerp(AddDefenderTBL.GetData(low), AddDefenderTBL.GetData(high), ratio);

    static float Between(DefaultRunnerConstType low, DefaultRunnerConstType high, float ratio) =>
        Vec.Lerp(DefaultRunnerConstTBL.GetData(low), DefaultRunnerConstTBL.GetData(high), ratio);

    static float Between(AddRunnerConstType low, AddRunnerConstType high, float ratio) =>
        Vec.Lerp(AddRunnerConstTBL.GetData(low), AddRunnerConstTBL.GetData(high), ratio);
}
