/*
 * Gives the runners their first orders when the ball is hit and plans when they decide again.
 * OffenseManager.OnHitRunnerState notes the outs in currOutCount, then calls OnHitRunnerState
 * here, which sorts out dead balls, turns unfinished steals into runs and picks a HitState method
 * by the kind of ball. Those methods set shared flags such as the catch hold, and leave the orders
 * to the client that decides, by isMine or by the test in SetBaseRun. The planned second look
 * waits in OffenseManager until OUpdate calls OnCatchRunnerState or OnExpectRunnerState.
 * SetRunnerMotionOnThrow works apart from this, when a throw starts.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.HITBALL_CATCH_TYPE;

namespace Tarq.Mechanism;

// What the runners do at the moment of the hit, and when a throw comes their way.
public static partial class AIFunc
{
    /// <summary>Seconds after an outfielder's catch until the runners react to it.</summary>
    const float CatchReactionTime = 0.2f;

    /// <summary>
    /// Leaves the batter out. It needs no isMine test, because SetBaseRun refuses orders on a
    /// client that does not decide.
    /// </summary>
    static void SetAllRunnerRun()
    {
        foreach (var runner in offense.BaseRunnersLeadFirst)
            SendToNextBase(runner);
    }

    /// <summary>
    /// A runner on his lead goes back without a Turn, and both flags are ignored for him. That
    /// branch does not test control, so ask isMine before calling.
    /// </summary>
    static void SetAllRunnerReturnRun(bool forceRun, bool forceAdvance)
    {
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            if (runner.currState is RunnerState.Lead or RunnerState.OverLead)
                offense.SetBaseReturnRun_OnLead(runner);
            else
                offense.SetBaseRun(runner, runner.startBase, forceRun, forceAdvance);
        }
    }

    /// <summary>Everybody who has not gained a base yet goes for it, the batter too once he has left the box.</summary>
    static void SetAllRunnerAdvance(bool forceRun)
    {
        if (info.IsBigHomeRun())
            return;
        foreach (var runner in offense.RunnersLeadFirst)
        {
            if (HasYetToAdvance(runner))
                offense.SetBaseRun(runner, runner.currentBase + 1, forceRun);
        }
    }

    /// <summary>
    /// Once he has gained a base, currentBase differs from startBase and he is not sent on again.
    /// One who was called back goes only if IsPushedOnByBatter allows it.
    /// </summary>
    static bool HasYetToAdvance(RunnerAI runner) =>
        runner.currentBase == runner.startBase
        && runner.runState != RunDirection.OnBatterBox
        && (!runner.isCalledBack || IsPushedOnByBatter(runner));

    static void OnBallDead()
    {
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            if (runner.isSteal)
            {
                runner.SetTargetBase(runner.startBase, false);
                runner.SetRunnerState(RunnerState.MoveStop);
            }
            else
                runner.SetRunnerState(RunnerState.Returnbase);
        }
    }

    static void SendToNextBase(RunnerAI runner) => offense.SetBaseRun(runner, runner.startBase + 1);

    /// <summary>
    /// Counts to the catch itself, without CatchReactionTime. It replaces a look planned earlier,
    /// as there is room for only one.
    /// </summary>
    static void DecideAtCatch() => offense.SetHitRunningDecisionType(RunnerDecisionType.CatchTime, defense.GetCatchRemainTime());

    public static void OnHitRunnerState(bool bFoul)
    {
        var defType = info.IsStealState() ? info.hitBallCatchType : info.hitBallCatchType_FirstDecision;
        if (!CheckState_Not_HitState(defType, bFoul))
            return;
        CheckState_Common();
        // A batted foul gets this far only as a fly; CheckState_Not_HitState has dealt with the
        // others.
        if (bFoul && defense.HIT_CATCH_MANAGER.SetupDone)
        {
            HitState_InFieldFoulFly();
            return;
        }

        if (info.IsBigHomeRun())
            SetAllRunnerRun();
        else if (info.hitResult == HitResult.Homerun)
            HitState_HomeRun(defType);
        else
            ReactToBallInPlay(defType);
        // Has to follow the reactions, which still ask info.OnReserveSteal. The early returns
        // above skip it.
        info.ResetStealInfo();
    }

    static void ReactToBallInPlay(HITBALL_CATCH_TYPE defType)
    {
        switch (defType)
        {
            // The guard covers both fly types, and this case must stay above the next. A fly whose
            // catch time is at or below the limit falls through and is treated as a line drive.
            case EasyInfieldFly
            or HardInfieldFly when OffenseConstTBL.GetData(OffenseConst.FastReturnFlyCatchTime) < defense.HIT_CATCH_MANAGER.Time:
                HitState_InFieldFly(defType);
                break;
            case EasyInfieldFly or HardInfieldFly or InfieldLineDrive:
                HitState_InFieldLineDrive(defType);
                break;
            case EasyInfieldGround or HardInfieldGround:
                HitState_GroundBall();
                break;
            case InfieldGroundHit:
                HitState_Hit();
                break;
            case WildPitch:
                HitState_WildPitch();
                break;
            case HomeRun:
                HitState_HomeRun(defType);
                break;
            // Takes what the cases above leave, outfield flies among them. None gets no reaction.
            case not None:
                HitState_OutField(defType);
                break;
        }
    }

    /// <summary>True for a ball in play; otherwise the runners are sent back.</summary>
    static bool CheckState_Not_HitState(HITBALL_CATCH_TYPE defType, bool isFoul)
    {
        // A batted ball counts if it is fair or a foul fly, an unhit pitch only if it is wild. So
        // a foul grounder ends in CheckState_Foul.
        if (info.isHit ? !isFoul || defense.HIT_CATCH_MANAGER.IsFly : defType == WildPitch)
            return true;
        if (info.isHit)
            CheckState_Foul(defType);
        else
            CheckState_NonHit();
        return false;
    }

    /// <summary>A steal that has not got going yet becomes a plain run.</summary>
    static void CheckState_Common()
    {
        foreach (var runner in offense.BaseRunners)
        {
            if (!info.OnReserveSteal(runner.playerRole) || runner.currState is not (RunnerState.Steal or RunnerState.DelayedSteal))
                continue;
            runner.RemoveReserveState(runner.currentStateIndex + 1);
            if (!isMine)
                continue;
            // SetBaseRun drops an order to the base a runner is already bound for, which for a
            // stealer is the next one. Setting his target back to startBase first lets the order
            // through.
            runner.SetTargetBase(runner.startBase, true);
            SendToNextBase(runner);
        }
    }

    static void CheckState_Foul(HITBALL_CATCH_TYPE defType)
    {
        // Relies on the order of the enum: a type added between these two would count as a fly
        // here.
        if (defType is >= EasyInfieldFly and <= HardOutfieldFly)
            offense.batter?.SetJudgeResultWait(true);
        OnBallDead();
    }

    static void CheckState_NonHit()
    {
        if (isMine)
            return;
        foreach (var runner in offense.BaseRunners)
            offense.ReturnFromLead(runner);
    }

    static void CheckState_Tagup(HITBALL_CATCH_TYPE defType)
    {
        // A line drive or a ball of type HomeRun opens no tag-up scene. For these, and with two
        // outs, the flag is cleared while running and catch hold stay as they were.
        offense.SetTagupScene(offense.currOutCount <= 1 && (defType is EasyInfieldFly or HardInfieldFly || IsOutfieldFly(defType)));
        if (!offense.isTagupScene)
            return;
        offense.SetEnableRun(false);
        offense.SetCatchHold(true);
    }

    static bool IsOutfieldFly(HITBALL_CATCH_TYPE type) => type is EasyOutfieldFly_Short or EasyOutfieldFly_Long or HardOutfieldFly;

    static void HitState_InFieldFoulFly()
    {
        offense.SetupRunnerMustReturn();
        if (!isMine)
            return;
        SetAllRunnerReturnRun(forceRun: false, forceAdvance: false);
        DecideAtCatch();
    }

    /// <summary>
    /// Passes the overload without parameters, which calls back each base runner.
    /// </summary>
    static void HitState_InFieldFly(HITBALL_CATCH_TYPE defType) => OnInfieldAirBall(defType, offense.SetReturnRunner);

    static void HitState_InFieldLineDrive(HITBALL_CATCH_TYPE defType) =>
        OnInfieldAirBall(defType, () => SetAllRunnerReturnRun(forceRun: true, forceAdvance: false));

    static void OnInfieldAirBall(HITBALL_CATCH_TYPE defType, Action sendRunnersBack)
    {
        // With two outs a catch ends the inning anyway, so the runners lose nothing by going at
        // once. Below that they could be put out for leaving early, so they must return.
        bool runOnContact = offense.currOutCount >= 2;
        if (runOnContact)
            offense.batter?.SetJudgeResultWait(true);
        else
        {
            offense.SetupRunnerMustReturn();
            offense.SetCatchHold(true);
            CheckState_Tagup(defType);
        }
        if (!isMine)
            return;

        if (runOnContact)
            SetAllRunnerRun();
        else
            sendRunnersBack();
        // Also with two outs: if the ball is dropped, batter and runners must learn that they are free.
        DecideAtCatch();
    }

    static void HitState_GroundBall()
    {
        offense.batter?.SetJudgeResultWait(false);
        if (!isMine)
            return;
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            // With two outs nobody is held. Otherwise a runner whom the rule refuses is marked to
            // return, not just left standing.
            if (offense.currOutCount == 2 || IsEnableRunAI(EnableRunCheck.on_groundball, runner, isHitBall: true))
                SendToNextBase(runner);
            else
                offense.SetReturnRunner(runner);
        }
        DecideAtCatch();
    }

    static void HitState_Hit()
    {
        offense.batter?.SetJudgeResultWait(false);
        SetAllRunnerRun();
    }

    static void HitState_WildPitch()
    {
        if (!isMine)
            return;
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            if (IsEnableRunAI(EnableRunCheck.on_wildPitch, runner))
                offense.SetBaseRun(runner, runner.currentBase + 1);
        }
    }

    static void HitState_HomeRun(HITBALL_CATCH_TYPE defType)
    {
        // The type need not be HomeRun, since OnHitRunnerState also comes here by the hit result.
        // An outfield fly can thus open a tag-up scene.
        CheckState_Tagup(defType);
        if (!isMine)
            return;
        if (info.outCount < 2)
            PlanSecondLook(isHomeRun: true);
        else
            SetAllRunnerRun();
    }

    static void HitState_OutField(HITBALL_CATCH_TYPE defType)
    {
        bool isFly = IsOutfieldFly(defType);
        if (isFly)
            CheckState_Tagup(defType);
        else
        {
            offense.SetCatchHold(false);
            offense.batter?.SetJudgeResultWait(false);
        }
        if (!isMine)
            return;

        // Below two outs flies and hits alike get a second look. With two outs even a fly sends
        // the runners off, and nothing is planned.
        if (info.outCount < 2)
            PlanSecondLook(isHomeRun: false);
        if (isFly && info.outCount < 2)
            OnTagUpMove();
        else
            SetAllRunnerRun();
    }

    /// <summary>The runners look again once the ball has flown far enough to be judged, or at the catch if that comes first.</summary>
    static void PlanSecondLook(bool isHomeRun)
    {
        float judgeTime = FlightTimeTo(OffenseConst.HitExpectDistance);
        float catchTime = defense.GetCatchRemainTime() + CatchReactionTime;
        // With 1.5 seconds to the catch, catchTime is 1.7: a judgeTime of 2.0 plans the look at
        // the catch, one of 1.6 plans it by distance. A catch time of zero or less is not used.
        // For a home run the comparison is the same, but the distance look waits for
        // HomeRunExpectDistance.
        if (catchTime > 0 && catchTime < judgeTime)
            offense.SetHitRunningDecisionType(RunnerDecisionType.CatchTime, catchTime);
        else
            offense.SetHitRunningDecisionType(
                RunnerDecisionType.BallDistTime,
                isHomeRun ? FlightTimeTo(OffenseConst.HomeRunExpectDistance) : judgeTime
            );

        // Without ball physics this gives 0, so the distance look falls due as soon as the clock
        // moves on.
        static float FlightTimeTo(OffenseConst distance) =>
            Instance.BALL_MANAGER.ballPhysics?.Calc_Distance_Time(OffenseConstTBL.GetData(distance)) ?? 0;
    }

    static void OnTagUpMove()
    {
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            // The runner from third tags up without asking the rule. The one from second goes
            // halfway if it refuses him, like the runner from first, unless a reserved steal makes
            // IsStealStopState send him back.
            if (
                runner.playerRole == ePP_RUNNER_3B
                || (runner.playerRole == ePP_RUNNER_2B && IsEnableRunAI(EnableRunCheck.on_flyball, runner, isHitBall: true))
            )
                runner.SetRunnerState(RunnerState.TagUp);
            else if (IsStealStopState(runner, true))
                runner.SetRunnerState(RunnerState.HalfWay);
        }
    }

    /// <summary>Whether a runner can simply stop. A stealer cannot; with isReturnBase he is sent running back.</summary>
    public static bool IsStealStopState(RunnerAI? runner, bool isReturnBase)
    {
        // False here keeps callers from giving an order on a client that does not decide.
        if (!isMine)
            return false;
        if (runner == null || !info.OnReserveSteal(runner.playerRole))
            return true;
        // The question has an effect: a reserved stealer is ordered back here, so callers need
        // only handle the true case.
        if (isReturnBase)
            offense.SetBaseRun(runner, runner.currentBase);
        return false;
    }

    /// <summary>A throw to a base starts. A runner whom it will beat stays committed to that base, and slides.</summary>
    public static void SetRunnerMotionOnThrow(MBaseType TargetBase)
    {
        if (TargetBase == MBaseType.None || TargetBase == info.HoldBase || !isMine)
            return;
        // Compares the time the defense needs with the time left in his state. With stateExitTime
        // 12 and the clock at 10.5 he has 1.5 seconds: a throw needing 1.2 beats him, one needing
        // 1.5 changes nothing.
        if (
            GetBaseAheadRunner(TargetBase) is not { isBaseReach: false } runner
            || DefenseTime(TargetBase) >= runner.stateExitTime - offense.curTime
        )
            return;
        offense.SetEnableRun_Throw(runner.playerRole);
        runner.ApplyThrowMotion();
    }
}
