/*
 * Turns the kind of batted ball into orders for the runners, in two stages. OnExpectRunnerState
 * acts on the expected kind: on an outfield fly with fewer than two outs it sends strayed runners
 * back and sets the catch hold, otherwise it lets them advance. OnCatchRunnerState then acts on
 * the catch or the drop: the common step lifts the hold and settles the batter, and one handler
 * per kind of ball moves the runners. The fly and ground ball handlers give orders only on the
 * client that controls the offense.
 */
using static Tarq.Mechanism.HITBALL_CATCH_TYPE;

namespace Tarq.Mechanism;

// What the runners do once they can judge a batted ball, and when it is caught or dropped.
public static partial class AIFunc
{
    /// <summary>This client decides for the runners from now on, and nobody else will tell them how the catch that they wait for has ended.</summary>
    public static void OnTakenOver()
    {
        float catchTime = defense.GetCatchRemainTime();
        bool isCatchAwaited = catchTime > 0;
        // The state is read after PlanAhead, so a runner whom it leaves halfway counts too. Then a
        // decision is scheduled even when the catch time has run out: -0.3 becomes 0.
        foreach (var runner in offense.Runners)
        {
            runner.PlanAhead();
            isCatchAwaited |= runner.currState == RunnerState.HalfWay;
        }
        if (info.isHit && isCatchAwaited)
            offense.SetHitRunningDecisionType(RunnerDecisionType.CatchTime, MathF.Max(0, catchTime));
    }

    public static void OnExpectRunnerState()
    {
        var type = info.hitBallCatchType;
        if (IsOutfieldFly(type))
            Expect_FlyBall();
        else if (type is OutfieldHit_Short or OutfieldHit_Long)
            Expect_Hit();
        else if (type == HomeRun)
            Expect_Homerun();
    }

    /// <summary>
    /// With two outs nobody needs to tag up, so all advance and no hold is set. Otherwise the hold
    /// makes Verify_Advance refuse the user's orders until CatchState_Common or Expect_Hit lifts
    /// it.
    /// </summary>
    static void Expect_FlyBall()
    {
        if (!isMine)
            return;
        if (info.outCount > 1)
        {
            SetAllRunnerAdvance(false);
            return;
        }

        offense.SetCatchHold(true);
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            runner.SetJudgeResultWait(true);
            if (runner.currentBase > runner.startBase || !runner.isBaseReach)
                GoBackToTagUp(runner);
        }
        if (defense.GetCatchRemainTime() > 0)
            DecideAtCatch();
    }

    static void Expect_Hit()
    {
        offense.SetTagupScene(false);
        offense.SetEnableRun(true);
        offense.SetCatchHold(false);
        SetAllRunnerAdvance(false);
    }

    static void Expect_Homerun() => SetAllRunnerAdvance(false);

    /// <summary>A runner more than one base away has no way back and is out.</summary>
    static void GoBackToTagUp(RunnerAI runner)
    {
        // From first base, a runner whose currentBase is third is out (3 > 1 + 1). One at second
        // gets first as his next base before he is sent back.
        if (runner.currentBase > runner.startBase + 1)
        {
            runner.SetOut(true);
            return;
        }
        if (runner.currentBase > runner.startBase)
            runner.SetNextBase(runner.startBase);
        SendBack(runner);
    }

    /// <summary>
    /// A runner waiting halfway needs his own return state; any other gets an ordinary run to his
    /// start base.
    /// </summary>
    static void SendBack(RunnerAI runner)
    {
        if (runner.currState == RunnerState.HalfWay)
            runner.SetRunnerState(RunnerState.HalfWayReturn);
        else
            offense.SetBaseRun(runner, runner.startBase);
    }

    /// <summary>
    /// The common step must come first: after a drop it takes away the duty to return before a
    /// handler sends anybody on. Kinds not listed get the common step alone.
    /// </summary>
    public static void OnCatchRunnerState(bool bSuccess)
    {
        CatchState_Common(bSuccess);
        switch (info.hitBallCatchType)
        {
            case EasyInfieldFly or HardInfieldFly or InfieldLineDrive:
                CatchState_InFieldFly(bSuccess);
                break;
            case EasyOutfieldFly_Short or EasyOutfieldFly_Long or HardOutfieldFly:
                CatchState_OutFieldFly(bSuccess);
                break;
            case EasyInfieldGround or HardInfieldGround or WildPitch:
                CatchState_GroundBall(bSuccess);
                break;
            case OutfieldHit_Short or OutfieldHit_Long or HomeRun:
                CatchState_Hit(bSuccess);
                break;
        }
    }

    /// <summary>
    /// After the third out the handlers that ask this give no more orders.
    /// </summary>
    static bool canStillDecide => isMine && info.outCount <= 2;

    static void CatchState_Common(bool bSuccessCatch)
    {
        offense.SetEnableRun(true);
        offense.SetCatchHold(false);
        if (bSuccessCatch)
            return;
        offense.SetTagupScene(false);
        ReleaseFromTaggingUp();
        if (offense.batter is not { } batter)
            return;
        // The wait must end before the arrival is settled, because SettleBatter returns at once
        // while it is set.
        batter.SetJudgeResultWait(false);
        CheckState_CatchFailed_RunnerValid(batter);
        CheckState_CatchFailed_Batter_Process(batter);
    }

    /// <summary>Nobody can be doubled off on a ball that was dropped.</summary>
    static void ReleaseFromTaggingUp()
    {
        foreach (var runner in offense.BaseRunners)
            runner.SetMustReturn(false);
    }

    static void CheckState_CatchFailed_RunnerValid(RunnerAI batter)
    {
        if (!info.isFoul && !batter.isOut)
            IsValidBaseReach(batter);
    }

    /// <summary>With two outs a batter who has stopped may take one more base on the error.</summary>
    static void CheckState_CatchFailed_Batter_Process(RunnerAI batter)
    {
        bool hasStopped = batter.currentBase > MBaseType.None && !batter.isAdvance;
        if (
            !isMine
            || offense.currOutCount != 2
            || !hasStopped
            || !IsEnableAIRunCheck()
            || !IsEnableRunAI(EnableRunCheck.not_reach_base_default, batter)
        )
            return;
        batter.ClearReserveMotion();
        offense.SetBaseRun(batter, batter.currentBase + 1);
    }

    static void CatchState_InFieldFly(bool bSuccess)
    {
        // A catch with currOutCount at 2 leaves nobody a reason to go back.
        if (!canStillDecide || (bSuccess && offense.currOutCount == 2))
            return;
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            if (bSuccess)
                SendBack(runner);
            else if (IsPushedOnByBatter(runner))
                SendToNextBase(runner);
        }
    }

    /// <summary>After a dropped fly the batter needs first base, also from a runner who is on his way back to it.</summary>
    static bool IsPushedOnByBatter(RunnerAI runner) =>
        !info.isFoul && runner.currentBase == runner.startBase && AreBasesFilledBehind(runner.playerRole);

    static void CatchState_GroundBall(bool bSuccess)
    {
        if (!canStillDecide || bSuccess)
            return;
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            if (runner.currentBase == runner.startBase && IsEnableRunAI(EnableRunCheck.on_groundball, runner))
                SendToNextBase(runner);
        }
    }

    static void CatchState_OutFieldFly(bool bSuccess)
    {
        // This stands before the control check, so the duty to return is set on a client that
        // gives no orders as well.
        if (bSuccess)
            offense.SetupRunnerMustReturn();
        offense.SetCatchHold(false);
        if (!canStillDecide)
            return;

        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            // Everyone waits for a verdict first, and only those who go are released below. A
            // tagged-up runner who stays keeps waiting.
            runner.SetJudgeResultWait(true);
            // The "or" belongs to the state pattern, so the base must match for both states.
            bool isTaggedUp = runner.currentBase == runner.startBase && runner.currState is RunnerState.TagUp or RunnerState.Reach;
            bool goes = bSuccess ? isTaggedUp && IsEnableRunAI(EnableRunCheck.on_flyball, runner) : GoesOnDroppedFly(runner);
            if (goes)
            {
                runner.SetJudgeResultWait(false);
                SendToNextBase(runner);
            }
            else if (!bSuccess)
                SendBack(runner);
            else if (!isTaggedUp)
                GoBackToTagUp(runner);
        }

        // A pushed runner goes without the AI being asked. On a dropped foul both conditions fail,
        // so everybody returns.
        static bool GoesOnDroppedFly(RunnerAI runner) =>
            IsPushedOnByBatter(runner) || (!info.isFoul && IsEnableRunAI(EnableRunCheck.on_groundball, runner));
    }

    static void CatchState_Hit(bool bSuccess)
    {
        Instance.EVENT_MANAGER.OnEvent_Coach(COACH_EVENT_TYPE.CatchFlyBall, bSuccess ? 0 : 1);
        offense.SetCatchHold(false);
        // Unlike the other handlers, this one includes the batter and checks neither control nor
        // outs.
        foreach (var runner in offense.RunnersLeadFirst)
        {
            if (HasYetToAdvance(runner))
                offense.SetBaseRun(runner, runner.currentBase + 1);
        }
    }
}
