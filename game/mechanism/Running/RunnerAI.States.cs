/*
 * Carries out what a runner's change of state does to his target, his steal, the base he holds and
 * the events others hear. EnterCurrentState moves no cursor itself: it runs OnExitState, then
 * OnEnterState, whose number goes to move.SetMove and runnerMotion.SetEventMotion to pick the move
 * and motion. While he runs, OnUpdateRun may reserve the next base shortly before he arrives.
 * Entering Reach then takes the base and either starts another Run or lets him stay, so a long run
 * is a chain of Run and Reach, one base at a time.
 */
namespace Tarq.Mechanism;

// What a runner does on entering, in and on leaving each state.
public sealed partial class RunnerAI
{
    /// <summary>Seconds before the end of his move, and before his arrival motion, at which he decides whether to go on.</summary>
    const float OverrunCheckMoveTime = 1,
        OverrunCheckMotionTime = 0.5f;

    /// <summary>Returns the parameter from which the state's moves and motions are chosen.</summary>
    int OnEnterState(bool isForceState) =>
        curState?.state switch
        {
            null => -1,
            RunnerState.Wait => OnEnterWait(),
            RunnerState.Lead => OnEnterLead(isForceState),
            RunnerState.OverLead => OnEnterOverLead(isForceState),
            RunnerState.Steal or RunnerState.DelayedSteal => OnEnterSteal(),
            RunnerState.Returnbase => OnEnterReturnbase(),
            RunnerState.OverLeadReturn => OnEnterOverLeadReturn(),
            RunnerState.Hold => OnEnterHold(),
            RunnerState.Run => OnEnterRun(),
            RunnerState.HalfWay => OnEnterHalfway(),
            RunnerState.HalfWayReturn => OnEnterHalfway_Return(),
            RunnerState.Reach => OnEnterReach(),
            RunnerState.Turn => OnEnterTurn(),
            RunnerState.MoveStop => OnEnterMovestop(),
            RunnerState.TagUp => OnEnterTagup(),
            RunnerState.MoveDugOut => OnEnterMoveDugOut(),
            _ => 0,
        };

    /// <summary>
    /// The cursor already stands on the new state, so the one being left is prevState, while
    /// currState inside the exit handlers is the one being entered. SetStateForce_Recv and
    /// RewindRunnerState skip this step.
    /// </summary>
    void OnExitState()
    {
        if (prevState == RunnerState.Wait)
            OnExitWait();
        else if (prevState == RunnerState.Lead)
            OnExitLead();
        else if (prevState == RunnerState.OverLead)
            OnExitOverLead();
    }

    int OnEnterSteal()
    {
        SetTargetBase(startBase + 1, true);
        return 0;
    }

    /// <summary>
    /// The kind of lead is worked out afresh, not remembered from OnEnterLead.
    /// </summary>
    int OnEnterReturnbase()
    {
        GiveUpLead();
        return (int)CheckSecondLead();
    }

    int OnEnterOverLeadReturn()
    {
        GiveUpLead();
        return 0;
    }

    /// <summary>
    /// With startBase as target, the Reach planned after these states gives him back the base he
    /// started from.
    /// </summary>
    void GiveUpLead()
    {
        info.SetStealDelayTime(playerRole, 0);
        // If he goes after all, it is because the throw got away.
        if (AIFunc.IsPickOff)
            info.SetStealType(playerRole, RunnerLeadState.None);
        SetTargetBase(startBase, true);
    }

    int OnEnterHold()
    {
        GiveUpLead();
        FaceBase(startBase);
        if (isOverLead)
            return (int)RReachMotion.HoldSlidingReturn;
        // Distance over speed gives the seconds he needs to get back: 3 metres at 6 metres a
        // second make 0.5.
        return (int)RunnerUtiliy.CalcHoldReturnType(Vector3.Distance(GetFootStepPos, Utility.GetBasePos(startBase)) / GetRunSpeed);
    }

    int OnEnterRun()
    {
        // Rearmed for each run, since OnUpdateRun clears it once it has decided.
        aiOverrunCheck = true;
        info.SetStealDelayTime(playerRole, 0);
        SetAdditionalSteal();
        AniParamFunc.SetBool(actor, nameof(atk_common.Advance), isAdvance);
        if (isAdvance)
        {
            Instance.JUDGE_MANAGER.OnTagup(prevState, targetBase);
            Instance.EVENT_MANAGER.OnEvent_Defense(DEFENSE_EVENT_TYPE.RunnerRun, (int)targetBase);
        }
        return 0;
    }

    /// <summary>A runner who takes off during somebody else's steal or pick-off is stealing too.</summary>
    void SetAdditionalSteal()
    {
        if (isHeadingForNextBase && !isSteal && AIFunc.CheckDelayedStealState())
            info.SetStealType(playerRole, RunnerLeadState.DelayedSteal);
    }

    /// <summary>
    /// No state is planned after HalfWay, so he waits there until another is requested;
    /// HalfWayReturn does plan a Reach.
    /// </summary>
    int OnEnterHalfway()
    {
        SetTargetBase(currentBase + 1, false);
        return 0;
    }

    int OnEnterHalfway_Return()
    {
        SetTargetBase(startBase, true);
        return 0;
    }

    int OnEnterTagup()
    {
        SetTargetBase(currentBase, true);
        return 1;
    }

    int OnEnterTurn()
    {
        Instance.EVENT_MANAGER.OnEvent_Coach(COACH_EVENT_TYPE.RunnerTurn, (int)runState);
        if (prevState == RunnerState.Returnbase)
            FaceBase(startBase + 1);
        move.SetOverRun(false);
        return 0;
    }

    int OnEnterMovestop()
    {
        ClearBaseInfo(startBase);
        FaceBase(startBase + 1);
        return 0;
    }

    int OnEnterMoveDugOut()
    {
        if (actor.isBatter)
            AIFunc.SwitchBatterToRunnerParts();
        Utility.SetLookAt(model, Utility.GetRunnerDugOutPos(actor.isHomeTeam, targetBase));
        return actor.isHomeTeam ? 1 : 0;
    }

    /// <summary>
    /// Only the client in control decides what follows an arrival; the other takes the base and
    /// waits to be told of the next run.
    /// </summary>
    int OnEnterReach()
    {
        runnerMotion.CheckPlayedReachMotion();
        if (!isOut)
            AnnounceArrival();
        if (targetBase == MBaseType.BaseH && runnerMotion.RunnerSlidingReach())
            AIFunc.SetBatterSafeSign_WildPitch();

        if (!offense.IsMyClientControl())
            OnEnterReach_ByPacket();
        else if (AIFunc.CheckVaildBaseReach(isForce, isOut))
            PullUp();
        else
        {
            // The base must be taken first, because RunOnFromBase and StayOnBase work from
            // currentBase. The overrun flag is reset before RunOnFromBase, which may set it again.
            TakeBase();
            move.SetOverRun(false);
            if (!RunOnFromBase())
                StayOnBase();
        }
        return 0;
    }

    void OnEnterReach_ByPacket()
    {
        TakeBase();
        if (reserveBase > targetBase)
            SetTargetBase(reserveBase, false);
    }

    void AnnounceArrival()
    {
        if (prevState is RunnerState.Run or RunnerState.Hold)
            Instance.EVENT_MANAGER.OnEvent_Coach(COACH_EVENT_TYPE.RunnerSafeReach, (int)BaseReachParam.BaseSafe + (int)targetBase);
        if (!isScore)
            Instance.EVENT_MANAGER.OnEvent_Defense(DEFENSE_EVENT_TYPE.RunnerArrive, (int)targetBase);
    }

    void TakeBase()
    {
        isEnableRun = true;
        // A runner who is out keeps his old currentBase.
        if (!isOut)
            currentBase = targetBase;
        if (isMustReturn && currentBase == startBase)
            isJudgeResultWait = isMustReturn = false;
        AIFunc.IsValidBaseReach(this);
    }

    /// <summary>Rounds the base, or heads back one base because of a caught fly. False when he stays.</summary>
    bool RunOnFromBase()
    {
        // With a caught fly, a runner from first who reaches third is 2 too far and heads for
        // second. There he is 1 too far, and goes on to first only if mustTagUp holds.
        int basesTooFar = currentBase - startBase;
        bool mustGoBack = isMustReturn && (basesTooFar == 2 || (basesTooFar == 1 && offense.mustTagUp));
        if (reserveBase > targetBase)
        {
            if (AIFunc.IsOverrunCancel(this, reserveBase))
                return false;
            runnerMotion.ClearReserveMotion(false);
            move.SetOverRun(true);
            // He goes to the next base only, even if reserveBase lies further.
            SetTargetBase(currentBase + 1, false);
        }
        else if (mustGoBack)
        {
            runnerMotion.ClearReserveMotion(false);
            SetTargetBase(currentBase - 1, true);
        }
        else
            return false;
        // Run is entered while Reach is still being entered, so the cursor has moved on when
        // OnEnterReach returns.
        SetRunnerState(RunnerState.Run);
        return true;
    }

    void StayOnBase()
    {
        SetTargetBase(currentBase, true);
        PullUp();
        if (currentBase <= MBaseType.Base3)
            offense.ForceBackRun_PrevRunner(playerRole, currentBase);
    }

    /// <summary>Brakes a runner who arrives without an arrival motion.</summary>
    void PullUp()
    {
        if (prevState != RunnerState.Run || !runnerMotion.ReachMotionCheckAtReach())
            return;
        // EnterCurrentState sends nothing for a Reach, so what is queued has to go out here.
        runnerMotion.PlayForceReachMotion(targetBase);
        SendPacket();
    }

    /// <summary>Decides, shortly before the base, whether he goes on past it.</summary>
    void OnUpdateRun()
    {
        if (move.MoveEnd || !offense.IsMyClientControl() || runState > RunDirection.RunTo3B || reserveBase == targetBase + 1)
            return;
        // After the third out he is sent on without the checks below.
        if (info.outCount >= 3 && !isOut && !isScore)
        {
            PlanToGoOn();
            return;
        }

        // Both times must be short: 0.8 seconds of move and 0.4 of motion will do, 0.8 and 0.6
        // will not. overrunCheckForce replaces this test alone.
        bool isNearBase = moveRemainTime < OverrunCheckMoveTime && motionRemainTime < OverrunCheckMotionTime;
        if (isOut || !AIFunc.IsEnableAIRunCheck() || !aiOverrunCheck || !(overrunCheckForce || isNearBase))
            return;
        // A refusal here leaves aiOverrunCheck set, so he asks again at the next update. Once this
        // passes, the check is spent, even if IsEnableRunAI then says no.
        if (!AIFunc.CheckNextBase(this))
        {
            offense.SetOverrunCheckHurry(targetBase);
            return;
        }
        if (AIFunc.IsEnableRunAI(EnableRunCheck.not_reach_base_default, this))
            PlanToGoOn();
        aiOverrunCheck = false;
    }

    /// <summary>
    /// He does not turn to the next base yet: RunOnFromBase does that on arrival, when it finds
    /// reserveBase beyond targetBase. Dropping the planned slide and stop lets him reach the bag at
    /// full run.
    /// </summary>
    void PlanToGoOn()
    {
        SetNextBase(targetBase + 1);
        ClearReserveMotion();
    }
}
