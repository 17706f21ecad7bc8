/*
 * Turns decisions about the runners into a target base and a state on RunnerAI. Orders decided on
 * this client go mainly through SetBaseRun, which drops them when IsMyClientControl is false. The
 * _Network methods make no such test and put the other client's events on the runner. AIFunc and
 * this class call each other: SetReturnRunner asks IsStealStopState, which may itself order a run
 * through SetBaseRun.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// Orders to the runners, given by the rules in AIFunc or by the other client.
public sealed partial class OffenseManager
{
    /// <summary>Sends a runner to a base. One who has to go back turns round first, unless forceAdvance is set.</summary>
    public void SetBaseRun(RunnerAI? runner, MBaseType targetBase, bool forceRun = false, bool forceAdvance = false)
    {
        if (runner == null || !IsMyClientControl())
            return;
        // An order to the base he is already bound for is dropped, but a runner in HalfWay is let
        // through. Without forceRun he is not sent behind startBase either.
        bool isOnHisWay = targetBase == runner.targetBase && runner.currState != RunnerState.HalfWay;
        if (!forceRun && (isOnHisWay || targetBase < runner.startBase))
            return;

        // Must be read before SetTargetBase, because isAdvance is looked at again afterwards for
        // the new target. A runner on his way back is in Run already, so a new Run forward is
        // passed as forced.
        bool isRunningBack = runner.currState == RunnerState.Run && !runner.isAdvance;
        runner.SetTargetBase(targetBase, forceRun);
        // A runner called back to first on his way to second enters Turn, and the order ends
        // there. With forceAdvance he goes into Run at once.
        if (!runner.isAdvance && !forceAdvance)
        {
            runner.SetRunnerState(RunnerState.Turn);
            return;
        }
        // A motion reserved for third is dropped when he is now to go only as far as second.
        if (runner.currState == RunnerState.Run && runner.targetBase < runner.reserveBase)
            runner.ClearReserveMotion();
        runner.SetRunnerState(RunnerState.Run, 0, forceRun || isRunningBack);
    }

    public void SetRunnerState(RunnerAI? runner, RunnerState state, float remainTime = 0, bool isForce = false) =>
        runner?.SetRunnerState(state, remainTime, isForce);

    public void SetBaseReturnRun_OnLead(RunnerAI? runner)
    {
        // A null runner fails this test too. Control is not tested here, so the caller has to know
        // that this client decides.
        if (runner?.currState is not (RunnerState.Lead or RunnerState.OverLead or RunnerState.Returnbase))
            return;
        runner.SetTargetBase(runner.startBase, true);
        runner.SetRunnerState(RunnerState.Run);
    }

    public void SetupRunnerMustReturn()
    {
        // The flag is also cleared for a runner in TagUp or Reach, whatever it was before. The
        // batter in slot 0 is not touched.
        foreach (var runner in BaseRunners)
            runner.SetMustReturn(runner.currState is not (RunnerState.TagUp or RunnerState.Reach));
    }

    public void SetReturnRunner(RunnerAI? runner)
    {
        if (runner == null || !IsMyClientControl())
            return;
        runner.SetMustReturn(true);
        // For a reserved stealer the call returns false after sending him to his currentBase
        // himself, so he must not get a second order here.
        if (AIFunc.IsStealStopState(runner, true))
            ReturnFromLead(runner);
    }

    public void SetReturnRunner()
    {
        foreach (var runner in BaseRunners)
            SetReturnRunner(runner);
    }

    public void ReturnFromLead(RunnerAI runner) =>
        runner.SetRunnerState(runner.isOverLead ? RunnerState.OverLeadReturn : RunnerState.Returnbase);

    /// <summary>A runner stays at a base: those behind him who were heading for his go back, unless they are forced.</summary>
    public bool ForceBackRun_PrevRunner(E_PLAYER_POSITION position, MBaseType targetBase)
    {
        if (!IsMyClientControl() || info.outCount > 2 || GetRunner(position) == null || NextBehind(position) is not { } behind)
            return false;
        // The chain ends at a runner who is bound elsewhere or forced, and at first base, which
        // has no base behind it.
        if (behind.targetBase != targetBase || targetBase == MBaseType.Base1 || behind.runState == RunDirection.RunTo1B || behind.isForce)
            return false;
        // The man further back is turned first. If the runner from third stays there while those
        // from second and first run to third and second, the one from first is sent back to first,
        // then the other to second. The inner result is ignored: true only tells that the next man
        // behind was sent back.
        ForceBackRun_PrevRunner(behind.playerRole, targetBase - 1);
        SetBaseRun(behind, behind.currentBase);
        return true;
    }

    /// <summary>Also the batter, when nobody began the play between them.</summary>
    RunnerAI? NextBehind(E_PLAYER_POSITION position)
    {
        // The walk goes down from slot 3, so the first lower role that is not out is the nearest
        // man behind.
        foreach (var runner in RunnersLeadFirst)
            if (runner.playerRole < position && !runner.isOut)
                return runner;
        return null;
    }

    /// <summary>For the runner of a role, or for all with no role.</summary>
    public void SetEnableRun(bool isEnable, E_PLAYER_POSITION position = ePP_NONE)
    {
        foreach (var runner in Runners)
        {
            if (position == ePP_NONE || runner.playerRole == position)
                runner.SetEnableRun(isEnable);
        }
    }

    /// <summary>Everybody may run but the man at whom the throw is aimed.</summary>
    public void SetEnableRun_Throw(E_PLAYER_POSITION playerRole)
    {
        foreach (var runner in Runners)
            runner.SetEnableRun(runner.playerRole != playerRole);
    }

    public void SetOverrunCheckHurry(MBaseType targetBase) => GetRunner(GetRunnerAheadToBase(targetBase))?.SetOverrunCheckForce(true);

    public void SetRunnerStateAtPitcherThrow(RunnerAI? runner, bool isForce)
    {
        if (runner == null)
            return;
        if (isForce)
            runner.SetRunnerOnLeadPos();
        runner.SetRunnerState(runner.isOverLead ? RunnerState.OverLead : RunnerState.Lead, 0, isForce);
    }

    public void SetRunnerState_Network(RunnerAI targetRunner, RunnerStateEvent packetitem, RunDirection checkCurrBase)
    {
        if (packetitem.state == RunnerState.MoveDugOut && targetRunner.LeavesOnceArrived(packetitem))
            return;
        // The arrival test needs the old currentBase, so it has to come before SetCurrentBase.
        // With currentBase first, targetBase second and a running event that gives second, he is
        // made to arrive before the new values are set. None leaves a base as it is.
        var current = RunnerUtiliy.GetCurrentBaseByDirection(checkCurrBase);
        // He runs on from a base that he has not quite reached here. Unless he gets there, nobody reports it.
        if (packetitem.state == RunnerState.Run && current > targetRunner.currentBase && current == targetRunner.targetBase)
            targetRunner.ArriveByNetwork();
        if (current != MBaseType.None)
            targetRunner.SetCurrentBase(current);
        if (RunnerUtiliy.GetTargetBaseByDirection(checkCurrBase) is not MBaseType.None and var target)
            targetRunner.SetTargetBase(target, false);

        var state = packetitem.state;
        // This value carries two facts, so it is split into the over-lead flag on info and the
        // state Hold.
        if (state == OChangeToBaseInfo.OverLeadingHold)
        {
            info.SetRunnerOverLead(targetRunner.playerRole, true);
            state = RunnerState.Hold;
        }
        targetRunner.SetStateByNetwork(new RStateInfo(state, packetitem.enterTime, packetitem.exitTime));
    }

    public void SetRunnerMove_Network(RunnerAI targetRunner, RunnerMoveEvent packetItem)
    {
        // The end of a curve is the key to a section of his run path. Without that section the
        // event is dropped before the runner is changed.
        if (packetItem.moveType == RMoveType.Curve && !HasSection(targetRunner, packetItem.endPos))
        {
            Engine.Log.Warning($"Dropped a received curve that names no run path: {packetItem.endPos}");
            return;
        }

        // The start is worked out here. Outside the Wait case the move begins where the one before
        // startTime ended, so that the two join; only without such a move does it begin at his
        // feet.
        Vector3 start;
        if (targetRunner.playerRole != ePP_BATTER && targetRunner.currState == RunnerState.Wait)
            start = Utility.GetLeadPathPos(targetRunner.currentBase, targetRunner.leadEndPosition);
        else
            start = targetRunner.move.FindEndBefore(packetItem.startTime) ?? targetRunner.GetFootStepPos;
        targetRunner.SetMoveByNetwork(new RMoveInfo(packetItem, start));
    }

    static bool HasSection(RunnerAI runner, Vector3 key) => runner.move.runPath.GetPath(RunSection.Of(key)) != null;

    public void SetRunnerMotion_Network(RunnerAI targetRunner, RunnerMotionEvent packetItem)
    {
        if (packetItem.motionType == RMotionType.BatterEvent && targetRunner.playerRole == ePP_BATTER)
            targetRunner.PlayBatterEventMotion(packetItem.param, packetItem.detail);
        else
            targetRunner.SetMotionByNetwork(packetItem);
    }
}
