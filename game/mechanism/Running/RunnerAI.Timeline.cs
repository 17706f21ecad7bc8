namespace Tarq.Mechanism;

// The timeline of states: requesting, planning, stepping and rewinding.
public sealed partial class RunnerAI
{
    /// <summary>The cursor stands on the current state.</summary>
    readonly RunnerList<RStateInfo> stateList = [];

    RStateInfo? curState => stateList.CurrentItem;
    public RunnerState currState => curState?.state ?? RunnerState.Wait;
    public RunnerState prevState => stateList.PrevItem?.state ?? RunnerState.none;
    public int currentStateIndex => stateList.currIdx;
    public float stateExitTime => curState?.exitTime ?? curTime;

    /// <summary>Enters a state that began remainTime seconds ago. Only the client that controls the attack goes beyond leads and steals.</summary>
    public void SetRunnerState(RunnerState newState, float remainTime = 0, bool isForceState = false)
    {
        if (newState >= RunnerState.Returnbase && !offense.IsMyClientControl())
            return;
        if (!isForceState && newState == currState)
            return;
        AppendAsCurrent(new RStateInfo(newState, curTime - remainTime));
        EnterCurrentState(isForceState);
    }

    /// <summary>Enters a state on either client, without a reach motion and without telling the other.</summary>
    public void SetStateForce_Recv(RunnerState state)
    {
        var record = new RStateInfo(state, curTime);
        AppendAsCurrent(record);
        int param = OnEnterState(true);
        record.exitTime = curTime + move.SetMove(state, param, false) + runnerMotion.SetEventMotion(state, param, false);
        ReserveState(false);
    }

    void AppendAsCurrent(RStateInfo record)
    {
        stateList.RemoveReserveItem();
        AddRunnerState(record);
        stateList.currIdx = stateList.LastIdx;
    }

    /// <summary>Appends a record; unless it follows the current one, that is cut off where the new one begins.</summary>
    void AddRunnerState(RStateInfo stateInfo)
    {
        if (stateList.NextItem is { } next && next.state == stateInfo.state && next.enterTime == stateInfo.enterTime)
            return;
        if (curState is { } current && (current.exitTime > stateInfo.enterTime || current.exitTime < curTime))
        {
            current.exitTime = stateInfo.enterTime;
            stateList.RemoveReserveItem();
        }
        stateList.Add(stateInfo);
    }

    public void RemoveReserveState(int index) => stateList.RemoveReserveItem(index);

    /// <summary>Enters the record at the cursor. In a replay its moves and motions are on the timelines already.</summary>
    void EnterCurrentState(bool isForceState, bool isReplay = false)
    {
        if (!(actor.isBatter || actor.isRunner) || curState is not { } record)
            return;
        OnExitState();
        int param = OnEnterState(isForceState);

        bool isStealRun = record.state == RunnerState.Run && prevState == RunnerState.Steal && !info.isHit;
        bool isSent = record.state >= RunnerState.DelayedSteal && !isStealRun;
        if (isSent && (!offense.IsMyClientControl() || isReplay || record.state == RunnerState.Reach))
            return;

        PlanState(record, param, isForceState, isSent);
        ReserveState(isSent);
        if (isSent)
        {
            Send(record);
            SendPacket();
        }
        else
            InfoPacketList.Clear();
    }

    /// <summary>Plans the state's moves and motions, and from them its end.</summary>
    void PlanState(RStateInfo record, int param, bool isForceState, bool isSent)
    {
        float moveEnd = curTime + move.SetMove(record.state, param, isForceState);
        float eventTime = runnerMotion.SetEventMotion(record.state, param, !isSent);

        // A forced lead is over at once; a forced run still has all its way to go before the arrival motion.
        bool isOver = isForceState && record.state != RunnerState.Run;
        float motionLength = runnerMotion.SetReachMotion(GetMotionCondition(param), moveEnd, out float motionEnd, isOver);
        if (motionLength > 0)
        {
            // From here on the motion carries him to the base.
            record.exitTime = motionEnd;
            move.AddMoveItem(RMoveInfo.StopMove(Vector3.Zero, motionEnd - motionLength, targetBase));
        }
        else
            record.exitTime = moveEnd + eventTime;
    }

    /// <summary>Plans the state that follows the current one.</summary>
    void ReserveState(bool sendPacket)
    {
        var next = currState switch
        {
            RunnerState.Steal or RunnerState.Turn => RunnerState.Run,
            RunnerState.Returnbase or RunnerState.OverLeadReturn or RunnerState.Hold => RunnerState.Reach,
            RunnerState.Run or RunnerState.HalfWayReturn => RunnerState.Reach,
            _ => RunnerState.none,
        };
        if (next == RunnerState.none)
            return;
        var record = new RStateInfo(next, stateExitTime);
        AddRunnerState(record);
        if (sendPacket && next == RunnerState.Reach)
            AddPacketItem(record, true);
    }

    public void Update(float curTime)
    {
        move.Update(curTime - move.lag);
        runnerMotion.Update(curTime - move.lag);
        OnUpdateState();
    }

    void OnUpdateState()
    {
        if (curState is not { } record)
            return;
        if (record.exitTime < curTime && stateList.currIdx < stateList.LastIdx)
        {
            stateList.currIdx++;
            EnterCurrentState(false, isReplay: !actor.isBatter && curTime < offense.rewindTime);
        }
        else if (record.state == RunnerState.Wait)
            OnUpdateWait();
        else if (record.state == RunnerState.Lead)
            OnUpdateLead();
        else if (record.state == RunnerState.Run)
            OnUpdateRun();
    }

    void ChangeReachTime(float fTime)
    {
        if (stateList.FindLast(record => record.state == RunnerState.Reach) is { } reach)
            reach.enterTime = fTime;
    }

    /// <summary>He is sent on: no slide, no stop, and he arrives when his path ends.</summary>
    public void ClearReserveMotion()
    {
        move.CancelPlannedStop();
        runnerMotion.ClearReserveMotion(false);
        // A slide that has begun takes its time.
        if (move.MoveEnd)
            return;
        float end = MoveEndTime;
        if (curState is { state: RunnerState.Run } run)
            run.exitTime = end;
        if (stateList.LastItem is { state: RunnerState.Reach } reach)
            reach.enterTime = reach.exitTime = end;
    }

    /// <summary>Gives him a base on a dead ball. What he had planned is dropped, or it would take the base away again.</summary>
    public void AwardBase(MBaseType mBase)
    {
        stateList.RemoveReserveItem();
        move.ClearReserveMove();
        ClearBaseInfo(mBase);
    }

    public void ChangeReachMotion_OnHomeRun(RReachMotion reachMotion, float actTime) =>
        OnReachMotionChanged(runnerMotion.ChangeReachMotion(reachMotion, actTime));

    /// <summary>A throw comes to his base: he slides instead of arriving upright.</summary>
    public void ApplyThrowMotion() => OnReachMotionChanged(runnerMotion.SetMotionAtThrow());

    void OnReachMotionChanged(float actTime)
    {
        if (currState == RunnerState.Run)
            move.RemoveLastMoveStop(actTime);
        ChangeReachTime(MoveEndTime);
    }

    public void SetStopMove(MBaseType target)
    {
        move.AddStopMove(target);
        SendPacket();
    }

    /// <summary>Puts him back to the moment of the hit; his timelines then play again.</summary>
    public void RewindRunner(float atTime)
    {
        var target = move.RewindMove(atTime);
        SetTargetBase(target == MBaseType.None ? startBase : target, true);
        runnerMotion.RewindMotion(atTime);
        RewindRunnerState(atTime);
        Update(atTime);
    }

    void RewindRunnerState(float fTime)
    {
        currentBase = startBase;
        int index = stateList.FindIndex(record => record.enterTime <= fTime && fTime < record.exitTime);
        if (stateList.Count == 0 || index == stateList.currIdx)
            return;
        stateList.currIdx = index < 0 ? stateList.LastIdx : index;
        OnEnterState(true);
    }
}
