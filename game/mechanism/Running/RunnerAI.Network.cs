namespace Tarq.Mechanism;

// The records that the client in control of the attack sends, and that the other client plays.
public sealed partial class RunnerAI
{
    /// <summary>The records that wait to be sent, in order.</summary>
    readonly List<InfoBase> InfoPacketList = [];

    public void AddPacketItem(InfoBase info, bool first)
    {
        if (offense.IsMyClientControl())
            InfoPacketList.Insert(first ? 0 : InfoPacketList.Count, info);
    }

    public void SendPacket()
    {
        if (!offense.IsMyClientControl())
            return;
        foreach (var record in InfoPacketList)
            Send(record);
        InfoPacketList.Clear();
    }

    /// <summary>Sends one record at once, past the queue.</summary>
    public void Send(InfoBase record)
    {
        var port = Instance.CALLBACK_MANAGER;
        switch (record)
        {
            case RStateInfo state:
                port.OnSend_N_MATCH_ATTACKER_SET_STATE(
                    new ORunnerStateInfo
                    {
                        runnerRole = playerRole,
                        runnerState = (byte)state.state,
                        runDirection = (byte)runState,
                        enterTime = state.enterTime,
                        exitTime = state.exitTime,
                    }
                );
                break;
            case RMoveInfo item:
                port.OnSend_N_MATCH_ATTACKER_MOVE(
                    new ORunnerMoveInfo
                    {
                        runnerRole = playerRole,
                        moveType = (byte)item.moveType,
                        targetBase = item.targetBase,
                        startTime = item.startTime,
                        endTime = item.duration,
                        endPos = item.endPos,
                        isLookAt = item.isLookAt,
                    }
                );
                break;
            case RMotionInfo motion:
                port.OnSend_N_MATCH_ATTACKER_MOTION(
                    new ORunnerMotionInfo
                    {
                        runnerRole = playerRole,
                        motionType = (byte)motion.motionType,
                        playTime = motion.playTime,
                        param1 = motion.motionParam,
                        param2 = motion.detailParam,
                    }
                );
                break;
        }
    }

    /// <summary>What comes after his present state was to be told by the other client, which is gone.</summary>
    public void PlanAhead()
    {
        if (stateList.currIdx == stateList.LastIdx)
            ReserveState(true);
    }

    public void ArriveByNetwork()
    {
        AppendAsCurrent(new RStateInfo(RunnerState.Reach, curTime));
        EnterCurrentState(false);
    }

    /// <summary>
    /// When this client's clock is behind, it hears that a runner leaves the field before he has crossed the plate here. He does that first:
    /// nobody else reports his run.
    /// </summary>
    public bool LeavesOnceArrived(RunnerStateEvent leaving)
    {
        bool isArriving = !isOut && stateList.currIdx < stateList.LastIdx && stateList.LastItem is { state: RunnerState.Reach };
        if (!isArriving || stateList.LastItem!.enterTime > leaving.enterTime)
            return false;
        stateList.LastItem.exitTime = leaving.enterTime;
        stateList.Add(new RStateInfo(leaving.state, leaving.enterTime, leaving.exitTime));
        return true;
    }

    /// <summary>A record that lies ahead, and every arrival, waits on the timeline until its time comes.</summary>
    public void SetStateByNetwork(RStateInfo stateInfo)
    {
        // The run that leads there may itself still wait, since this client's clock is set back at a hit.
        bool isEndOfWaitingRun =
            stateInfo.state == RunnerState.Reach
            && stateList.LastIdx > stateList.currIdx
            && stateList.LastItem is { state: RunnerState.Run };
        if (isEndOfWaitingRun)
        {
            stateList.Add(stateInfo);
            return;
        }
        stateList.RemoveReserveItem();
        var current = curState;
        if (current?.state == stateInfo.state)
        {
            current.exitTime = stateInfo.exitTime;
            return;
        }
        AddRunnerState(stateInfo);
        if (current != null && (current.exitTime < stateInfo.enterTime || stateInfo.state == RunnerState.Reach))
            return;
        stateList.currIdx = stateList.LastIdx;
        EnterCurrentState(false);
    }

    public void SetMoveByNetwork(RMoveInfo moveItem)
    {
        if (moveItem.moveType != RMoveType.RemoveMotionMove)
        {
            move.SetMoveByNetwork(moveItem);
            return;
        }
        // The time of the stop travels in place of a duration.
        float stopTime = moveItem.duration;
        move.RemoveLastItem(stopTime, RMoveType.Stop);
        ChangeReachTime(stopTime);
    }

    /// <summary>Corrects a running time that was measured from his body, so that a slow connection puts nobody out.</summary>
    public float WithoutLag(float runTime, MBaseType to) => MathF.Max(0, runTime - move.SecondsBehind(Utility.GetBasePos(to)));

    public void SetMotionByNetwork(RunnerMotionEvent packetItem) => runnerMotion.SetMotionByNetwork(packetItem);
}
