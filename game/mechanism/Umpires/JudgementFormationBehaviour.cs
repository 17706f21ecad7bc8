/*
 * Decides an umpire's whole response while it is being constructed: when the constructor returns,
 * the acts are already in the Judge's list. Setup works from inside or outside the diamond,
 * through look target and positions, to signal, step time and acts. The Judge carries isInside,
 * needMove and the rewind pose from one behaviour to the next, so constructing one changes state
 * that later ones read. Runners, ball and fielders are read at that moment and not followed
 * afterwards.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.JDefine;
using static Tarq.Mechanism.JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;

namespace Tarq.Mechanism;

/// <summary>One umpire's reaction to an event: where he goes, where he looks and what he signals, written as acts into his list.</summary>
public sealed partial class JudgementFormationBehaviour
{
    /// <summary>The spots inside the diamond: the second-base umpire's at the pitch and for a play at his base, and the third-base umpire's.</summary>
    public static readonly Vector3 secondInsideAtPitch = new(2.5f, 0, 35),
        secondInsideAtPlay = new(0.9f, 0, 34),
        thirdInside = new(-24, 0, 17);

    public readonly JUDGEMENT_FORMATION_BEHAVIOUR_TYPE BehavType;
    public readonly Judge Judgement;
    /// <summary>
    /// Counted from the start time passed in, so delays added to Behav_StartTime or Move_StartTime
    /// do not extend it. The manager uses it to tell how long a behaviour still has to run.
    /// </summary>
    public readonly float Behav_EndTime;
    readonly float Rotate_StartTime;
    readonly bool IsFlyOut;
    readonly bool IsRewind;
    float Behav_StartTime;
    float Move_StartTime;
    float Move_EndTime;
    float Turn_angle;
    bool IsInsidePos;
    bool NeedMove;
    /// <summary>
    /// Stays false unless ChoosePlateSpot sets it, on a wild pitch while the runner on third is not
    /// going. ChooseSignal reads it to pick the side.
    /// </summary>
    bool isBallLeft;

    Vector3 M_StartPos { get; set; }
    Vector3 M_EndPos { get; set; }
    Vector3 R_LookAtTarget { get; set; }
    public E_PARAMETER_JUDGE MotionParameter { get; private set; }

    public JudgementFormationBehaviour(
        Judge judgeP,
        JUDGEMENT_FORMATION_BEHAVIOUR_TYPE actionType,
        float startTime,
        bool isFly,
        bool isRewind
    )
    {
        (Judgement, BehavType, IsFlyOut, IsRewind) = (judgeP, actionType, isFly, isRewind);
        Behav_StartTime = Move_StartTime = Rotate_StartTime = startTime;
        Behav_EndTime = startTime + Judgement_Standard_Behav_EndTime;
        judgeP.needLerpRotate = false;
        Setup();
    }

    public E_PLAYER_POSITION JudgeRole => Judgement.playerRole;
    public bool isCallAtBase => BehavType is Out or Safe or Timg_Sign;
    public bool isFairSign => MotionParameter is >= E_PARAMETER_JUDGE.tFair_1B_Long and <= E_PARAMETER_JUDGE.tFair_Action;

    bool isHome => JudgeRole == ePP_JUDGE_H;
    bool isFirst => JudgeRole == ePP_JUDGE_1B;
    bool isSecond => JudgeRole == ePP_JUDGE_2B;
    bool isThird => JudgeRole == ePP_JUDGE_3B;
    bool isHitToFielder => BehavType is >= Infield_Hit_P and <= Outfield_Hit_RF;
    bool isFairBall => BehavType is >= Fair_1B_Long and <= Fair_3B_Short;
    /// <summary>
    /// The word or joins two patterns here, not two conditions, so the role test covers both kinds:
    /// the third-base umpire gets false on Fair_1B_Short.
    /// </summary>
    bool isBallOnHisLine =>
        (isFirst && BehavType is Fair_1B_Long or Fair_1B_Short) || (isThird && BehavType is Fair_3B_Long or Fair_3B_Short);
    static RunnerAI? Batter => Instance.GetRunner(ePP_BATTER);
    static RunnerAI? Runner3B => Instance.GetRunner(ePP_RUNNER_3B);
    static bool isBatterLeft => Batter is { isLeftHand: true };
    static bool isThirdRunning => Runner3B?.currState == RunnerState.Run;

    void Setup()
    {
        // The side comes first because the look target, the positions and the signal all read it.
        // Set_M_EndPos must run before Set_MotionParameter, which needs NeedMove and isBallLeft,
        // and the step time in turn needs the signal.
        Set_IsInsidePos();
        Set_R_LookAtTarget();
        Set_M_StartPos();
        Set_M_EndPos();
        Set_MotionParameter(out int rand);
        Set_Move_EndTime();
        WriteActs(rand);
    }

    void Set_IsInsidePos()
    {
        // These kinds keep the isInside that an earlier behaviour stored on the judge, so an out
        // call is made from the side he already took. A new enum member placed after Out falls
        // under this rule too.
        bool staysPut = BehavType is Turn_End or InningEnd or >= Out;
        if (!staysPut)
            Judgement.SetIsInside(BelongsInside());
        IsInsidePos = Judgement.isInside;
    }

    bool BelongsInside() =>
        JudgeRole switch
        {
            ePP_JUDGE_1B => BehavType is Infield_Hit_P or Infield_Hit_C or Infield_Hit_3B or Infield_Hit_SS,
            ePP_JUDGE_2B => AIFunc.HasRunner(ePP_RUNNER_1B) || AIFunc.HasRunner(ePP_RUNNER_2B),
            _ => isThird,
        };

    void Set_R_LookAtTarget()
    {
        var defense = Instance.DEFENSE_MANAGER;
        if (isBallOnHisLine)
        {
            JudgementFormationFunction.SetFairJudgePosition(out var bounce, JudgeRole);
            R_LookAtTarget = bounce;
            return;
        }
        // What finds no arm ends at Vector3.Zero, including a ready umpire outside the diamond and
        // a wild pitch with the runner on third going.
        R_LookAtTarget = BehavType switch
        {
            Ready_Stand or Ready when isSecond && IsInsidePos => Utility.GetBasePos(MBaseType.Base3),
            Hold1B or Rotate_To_1Base => LookAtRunnerOr(MBaseType.Base1),
            Hold2B or RunTo2B or Rotate_To_2Base => LookAtRunnerOr(MBaseType.Base2),
            Hold3B or RunTo3B or Rotate_To_3Base => LookAtRunnerOr(MBaseType.Base3),
            RunToHB or Rotate_To_HBase => LookAtRunnerOr(MBaseType.BaseH),
            Rotate_To_Relay => LookAtRunnerOr(MBaseType.Relay),
            WildPitch when !isThirdRunning => defense.LOSE_BALL_CATCH_MANAGER.CatchPos,
            Fly_Ball or Fly_Out_Catcher_Catch => defense.HIT_CATCH_MANAGER.CatchPos,
            _ when isFairBall || isHitToFielder || BehavType is Out or Safe => Utility.GetBasePos(Judgement.ownBase),
            _ => Vector3.Zero,
        };
    }

    /// <summary>His own base when a runner is coming to it, else the place of the play.</summary>
    Vector3 LookAtRunnerOr(MBaseType place)
    {
        if (IsRunnerComing())
            return Utility.GetBasePos(Judgement.ownBase);
        if (place == MBaseType.Relay)
            return Instance.DEFENSE_MANAGER.THROW_CATCH_MANAGER.Player?.GetPlayerPosNoY() ?? Vector3.Zero;
        return Utility.GetBasePos(place);
    }

    bool IsRunnerComing()
    {
        if (isHome)
            return isThirdRunning && Runner3B!.targetBase == MBaseType.BaseH;
        foreach (var runner in Instance.OFFENSE_MANAGER.Runners)
        {
            // The startBase test leaves out a runner going back to where he began: for the
            // second-base umpire, one going from first to second counts, one returning to second
            // does not.
            if (runner.startBase < Judgement.ownBase && runner.targetBase == Judgement.ownBase)
                return true;
        }
        return false;
    }

    void Set_M_StartPos()
    {
        // A rewind starts from the spot stored at the ready pose or at the hit, since GetPos would
        // give where he stands by now.
        if (IsRewind)
            M_StartPos = Judgement.Rewind_StartPos;
        else if (BehavType is Ready_Stand or Ready)
            M_StartPos = isSecond && IsInsidePos ? secondInsideAtPitch : Judgement.standingPoint;
        else
            M_StartPos = Judgement.GetPos();
    }

    void Set_M_EndPos()
    {
        M_EndPos = M_StartPos;
        if (BehavType == RunToHB && !isHome)
            return;
        bool mayMove = BehavType switch
        {
            Hold1B or Hold2B or Hold3B or RunTo2B or RunTo3B => isSecond,
            Rotate_To_HBase => isHome,
            Ready_Stand or Ready or Turn_End or InningEnd or HomeRun or Out or Safe or Fly_Ball or >= Rotate_To_1Base => false,
            _ => true,
        };
        if (mayMove && BehavType != Rotate_To_HBase)
            M_EndPos = ChooseSpot();

        // A rewind repeats the decision of the hit.
        NeedMove =
            mayMove
            && (IsRewind ? Judgement.needMove : Vector3.Distance(Judgement.GetPos(), M_EndPos) >= Judgement_NeedToMove_Standard_Dist);
        // Set_ActList_Move reads the judge's copy, not the field. A distance exactly equal to the
        // threshold already counts as a move.
        Judgement.SetNeedMove(NeedMove);
    }

    Vector3 ChooseSpot()
    {
        // Judging the line overrides inside and outside: the first-base umpire then goes to z 21
        // at x 24, where outside alone would give z 17.
        bool judgesLine = isBallOnHisLine || BehavType == Fair_Action;
        return JudgeRole switch
        {
            ePP_JUDGE_1B when judgesLine => new(24, 0, 21),
            ePP_JUDGE_1B => IsInsidePos ? new(20, 0, 26) : new(24, 0, 17),
            ePP_JUDGE_2B => IsInsidePos ? secondInsideAtPlay : Judgement.standingPoint,
            ePP_JUDGE_3B when judgesLine => new(-24, 0, 21),
            ePP_JUDGE_3B => IsInsidePos ? thirdInside : Judgement.standingPoint,
            _ => ChoosePlateSpot(),
        };
    }

    Vector3 ChoosePlateSpot()
    {
        if (BehavType == Fly_Out_Catcher_Catch)
        {
            // The returned bool can be ignored: when he is far enough from the catcher, the out
            // value is his present position, so he stays.
            JudgementFormationFunction.Check_FoulFlyOut_NeedToMove(Judgement, out var outOfTheWay);
            return outOfTheWay;
        }
        if (BehavType == WildPitch && !isThirdRunning)
        {
            isBallLeft = Judgement.bCalc_WildPitch_Dir();
            return new(isBallLeft ? -2 : 2, 0, -1);
        }
        // For a play at the plate he steps to the side that the batter leaves free.
        bool expectsPlay = BehavType == WildPitch || IsAnybodyRunningHome();
        // With a left-handed batter he goes to x -2.1, with a right-handed one to 2.1, both at z
        // -2.9. Without a batter, or with nobody going home, he keeps M_StartPos.
        return expectsPlay && Batter != null ? new(isBatterLeft ? -2.1f : 2.1f, 0, -2.9f) : M_StartPos;
    }

    /// <summary>
    /// Wider than isThirdRunning: a runner who started from second and is now running home counts
    /// as well.
    /// </summary>
    static bool IsAnybodyRunningHome()
    {
        foreach (var runner in Instance.OFFENSE_MANAGER.Runners)
        {
            if (runner.targetBase == MBaseType.BaseH && runner.currState == RunnerState.Run)
                return true;
        }
        return false;
    }
}
