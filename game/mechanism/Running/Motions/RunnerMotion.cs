/*
 * Keeps one runner's motions in a list and drives his animator from it as the offense clock passes
 * their play times. Update plays the record at currIdx when it is due and moves the cursor on,
 * while SetEventMotion and PlayForceReachMotion append a record and play it at once.
 * SetReachMotion plans the arrival as the last record, which ChangeReachMotion and
 * SetMotionAtThrow can still swap. Planned and dropped motions go to the other client, and its
 * packets come in through SetMotionByNetwork. RecordMotion stores the pose at the hit, to which
 * RewindMotion can go back.
 */
namespace Tarq.Mechanism;

/// <summary>Plays a runner's motions at their times: one on entering a state, one on arriving. The cursor stands on the next.</summary>
public sealed class RunnerMotion(RunnerAI run) : Runner_Ref<RMotionInfo>(run)
{
    /// <summary>The event motion that starts a run; it depends on the pose that he starts from.</summary>
    const int RunStartMotion = 10;
    /// <summary>
    /// RecordMotion saves this animator parameter in the motionValue of a run's start, and
    /// RewindMotion puts it back.
    /// </summary>
    const string CastType = nameof(atk_runner.nCastType);

    Actor actor => runner.actor;
    Animator? runnerAnimator => actor.animator;
    /// <summary>
    /// This and isReachMotionPlanned look at the last record alone, so an arrival with another
    /// motion behind it counts as neither played nor planned.
    /// </summary>
    public bool OnReachMotion => runnerList.LastItem is { motionType: RMotionType.ReachMotion, isPlay: true };
    bool isReachMotionPlanned => runnerList.LastItem is { motionType: RMotionType.ReachMotion, isPlay: false };

    /// <summary>
    /// The subtraction binds before ??, so -1 means that no motion is left; an overdue motion gives
    /// a negative number too.
    /// </summary>
    public override float GetRemainTime(float fTime) => runnerList.CurrentItem?.playTime - fTime ?? -1;

    public override void Reset()
    {
        base.Reset();
        ClearMotionParam();
        if (!actor.isBatter)
            AniParamFunc.SetTrigger(actor, "Idle");
    }

    void ClearMotionParam()
    {
        AniParamFunc.SetBool(actor, RunnerAI.LeadEndParameter, false);
        AniParamFunc.SetInt(actor, "EventMotionParam", 0);
        AniParamFunc.SetInt(actor, "EventMotionDetail", 0);
        AniParamFunc.SetInt(actor, "ReachMotionParam", 0);
        AniParamFunc.SetInt(actor, "ReachMotionDetail", 0);
        // A trigger stays set until a transition uses it, so one left over would start its motion
        // later.
        AniParamFunc.ResetTrigger(actor, "EventMotion");
        AniParamFunc.ResetTrigger(actor, "ReachMotion");
    }

    public void Update(float curTime)
    {
        if (runnerList.CurrentItem is not { } motion || curTime < motion.playTime)
            return;
        // A record already marked as played, such as a stored pose, is only stepped over. One call
        // deals with one record at most.
        if (motion.isPlay)
            currIdx++;
        else
            PlayMotion();
    }

    void PlayMotion()
    {
        if (runnerList.CurrentItem is not { } motion)
            return;
        motion.SetPlay(true);
        // Triggers that have not fired yet are dropped, or an earlier motion could still start
        // after this one.
        AniParamFunc.ClearTriggers(actor);
        if (motion.motionType == RMotionType.Record)
        {
            // The detail is the progress in hundredths, so 37 resumes the state at 0.37. The
            // cursor stays here; the next Update moves it on, because the record is marked as
            // played.
            runnerAnimator?.Play(motion.motionParam, 0, motion.detailParam / 100f);
            return;
        }

        // The enum member's name is also the animator's trigger and the stem of its two integers,
        // so renaming EventMotion or ReachMotion breaks the link. The integers are set before the
        // trigger, so that they are in place when the transition starts.
        string name = motion.motionType.ToString();
        AniParamFunc.SetInt(actor, name + "Param", motion.motionParam);
        AniParamFunc.SetInt(actor, name + "Detail", motion.detailParam);
        AniParamFunc.SetTrigger(actor, name);
        if (motion.motionType == RMotionType.ReachMotion)
        {
            RunnerUtiliy.CallBackSlidingSound((RReachMotion)motion.detailParam);
            Instance.CALLBACK_MANAGER.OnRunnerReachMotion(runner, (RReachMotion)motion.detailParam);
        }
        currIdx++;
    }

    /// <summary>Plays the last record now, whatever its time.</summary>
    void PlayReserveMotion(float curTime)
    {
        // Records between the old cursor and the last one are passed over unplayed. PlayNow then
        // moves the play time to the present, so a rewind finds the moment at which the motion
        // really began.
        currIdx = runnerList.LastIdx;
        runnerList.CurrentItem?.PlayNow(curTime);
        PlayMotion();
    }

    /// <summary>Appends a record, or inserts it at an index, and queues it for the other client.</summary>
    void AddMotion(RMotionInfo motionInfo, int index = -1)
    {
        runnerList.Insert(index < 0 ? runnerList.Count : Math.Min(index, runnerList.Count), motionInfo);
        // A stored pose stays on this client.
        if (motionInfo.motionType != RMotionType.Record)
            runner.AddPacketItem(motionInfo, motionInfo.motionType == RMotionType.EventMotion);
    }

    public void ClearReserveMotion(bool noPacket)
    {
        runnerList.RemoveReserveItem(currIdx);
        if (!noPacket)
            runner.Send(RMotionInfo.RemoveReserveMotion(now));
    }

    void RemoveMotionByTime(float fTime)
    {
        int index = runnerList.FindIndex(motion => motion.playTime > fTime);
        if (index < 0)
            return;
        runnerList.RemoveReserveItem(index);
        // If the last record left has been played, the next Update steps over it.
        currIdx = runnerList.LastIdx;
    }

    /// <summary>Plays the motion of a state just entered, and returns how long it holds the runner.</summary>
    public float SetEventMotion(RunnerState state, int param, bool noPacket)
    {
        // Relies on the order of RunnerState: up to OverLead the batter gets no motion, and his
        // plan stays untouched.
        if (actor.isBatter && state <= RunnerState.OverLead)
            return 0;
        ClearReserveMotion(noPacket);
        // Steal has no event motion, so it ends here and holds the runner for his role's delay.
        // The old plan is gone even when no row is found.
        if (RunnerUtiliy.SelectEventMotion(state, param) is not { } row)
            return state == RunnerState.Steal ? Instance.INFO_CONTAINER.GetStealDelayTime(runner.playerRole) : 0;
        AddMotion(new RMotionInfo(row));
        PlayReserveMotion(now);
        return row.motionTime;
    }

    /// <summary>Plans the arrival for a move that ends at reachTime. Returns for how long the motion itself carries the runner.</summary>
    public float SetReachMotion(RReachMotionCondition condition, float reachTime, out float actEndTime, bool isForce)
    {
        actEndTime = 0;
        if (RunnerUtiliy.SelectReachMotion(condition) is not { } row)
            return 0;

        // A TIME row of 4 metres at 8 metres a second slides for 0.5 seconds: it plays 0.5 before
        // start, ends at reachTime and returns 0.5. Another row with the value 1.5 and a start at
        // 10 ends at 11.5 and returns 1.5.
        float start = isForce ? now : row.CalcPlayTime(reachTime, runner.GetRunSpeed);
        AddMotion(new RMotionInfo(row, start - SlideTime(row)));
        bool endsWithMove = row.actCheckType == REACH_ACT_CHECK_TYPE.TIME;
        actEndTime = endsWithMove ? reachTime : start + row.motionValue;
        return endsWithMove ? SlideTime(row) : row.motionValue;
    }

    /// <summary>The seconds of his way that a slide covers; its row gives them in metres.</summary>
    float SlideTime(RReachMotionData row) => row.actCheckType == REACH_ACT_CHECK_TYPE.TIME ? row.motionValue / runner.GetRunSpeed : 0;

    /// <summary>Swaps the planned arrival. Returns the time of the one replaced, or -1.</summary>
    public float ChangeReachMotion(RReachMotion motion, float reachTime)
    {
        if (RunnerReachMotionTBL.GetData(motion) is not { } row)
            return -1;
        var record = new RMotionInfo(row, row.CalcPlayTime(reachTime, runner.GetRunSpeed) - SlideTime(row));
        // The cursor may stand past the end, hence the Math.Min. Arrivals behind it are left
        // alone.
        int index = runnerList.FindIndex(Math.Min(currIdx, runnerList.Count), planned => planned.motionType == RMotionType.ReachMotion);
        if (index < 0)
        {
            AddMotion(record);
            runner.SendPacket();
            return -1;
        }

        var old = runnerList[index];
        // The same arrival is already planned, and it keeps its old time.
        if (old.motionParam == row.param1 && old.detailParam == row.param2)
            return -1;
        runnerList[index] = record;
        // The removal has to go first: it drops what is planned after now, which would include the
        // new record.
        runner.Send(RMotionInfo.RemoveReserveMotion(now));
        runner.Send(record);
        return old.playTime;
    }

    /// <summary>
    /// Chooses the arrival anew and returns what ChangeReachMotion does, or -1 if nothing is to
    /// change. The batter on his way to first base keeps his plan, and other runners change only
    /// while an arrival is still waiting.
    /// </summary>
    public float SetMotionAtThrow()
    {
        if (runner.isSteal || OnReachMotion)
            return -1;
        var motion = CheckBatterReachAtThrow();
        if (motion == RReachMotion.None)
        {
            if (Instance.INFO_CONTAINER.StealOrHoldOrWildPitch || actor.isBatter || !isReachMotionPlanned)
                return -1;
            motion = GetRunnerReachAtThrow();
        }
        return ChangeReachMotion(motion, runner.MoveEndTime);
    }

    RReachMotion CheckBatterReachAtThrow()
    {
        if (!actor.isBatter)
            return RReachMotion.None;
        // Without time to celebrate at second base, the guard fails and the next arm gives
        // Base23LegPopUp.
        return runner.targetBase switch
        {
            MBaseType.Base2 when HasTimeToCelebrate() => RReachMotion.Base2CeremonySliding,
            MBaseType.Base2 or MBaseType.Base3 => RReachMotion.Base23LegPopUp,
            MBaseType.BaseH => RReachMotion.HomeBaseTouch,
            _ => RReachMotion.None,
        };

        bool HasTimeToCelebrate()
        {
            float runTime = AIFunc.CalcExpectedRunTime(runner, GetFootStepPos, Utility.GetBasePos(MBaseType.Base2));
            float margin = AIFunc.DefenseTime(MBaseType.Base2, runner.isForce) - runTime;
            // With the ball due after 9 seconds and the runner after 7.5, the margin is 1.5;
            // CeremonyExtraTime must be less than that.
            return RunnerUtiliy.CeremonyExtraTime < margin && RunnerUtiliy.HasAnybodyScored;
        }
    }

    RReachMotion GetRunnerReachAtThrow()
    {
        if (runner.targetBase == MBaseType.BaseH)
            return AIFunc.HomeSlidingLeftCheck();
        if (!runner.isAdvance)
            return RReachMotion.ReturnHeadFirst;
        return RunnerUtiliy.IsInfieldGrounder ? RReachMotion.Base23LegFirst : RReachMotion.Base23HeadFirst;
    }

    /// <summary>On arrival, plays a reach motion that is overdue. Whose body is behind the clock doesn't slide before he is near his base.</summary>
    public void CheckPlayedReachMotion()
    {
        bool isOverdue = isReachMotionPlanned && runnerList.LastItem!.playTime < runner.move.bodyTime;
        if (isOverdue && Instance.INFO_CONTAINER.hitResult != HitResult.Homerun)
            PlayReserveMotion(now);
    }

    /// <summary>
    /// An empty list gives true as well.
    /// </summary>
    public bool ReachMotionCheckAtReach() => runnerList.LastItem?.motionType != RMotionType.ReachMotion;

    /// <summary>
    /// Reads the animator and not the list: the detail of the last arrival played stays there until
    /// Reset clears it.
    /// </summary>
    public bool RunnerSlidingReach() => RunnerUtiliy.RunnerSlidingReach((RReachMotion)AniParamFunc.GetInt(actor, "ReachMotionDetail"));

    public void PlayForceReachMotion(MBaseType curbase)
    {
        var motion = curbase switch
        {
            MBaseType.Base1 => RReachMotion.Base1Break,
            MBaseType.Base2 or MBaseType.Base3 => RReachMotion.Base23Break,
            MBaseType.BaseH => RReachMotion.HomeBaseStand,
            _ => RReachMotion.None,
        };
        if (RunnerReachMotionTBL.GetData(motion) is not { } row)
            return;
        // Nothing planned is removed here; the new record goes to the end and the cursor jumps to
        // it.
        AddMotion(new RMotionInfo(row, now));
        PlayReserveMotion(now);
    }

    public void SetBatterRunnerOut()
    {
        if (RunnerUtiliy.SelectEventMotion(REventMotion.Out, 0) is not { } row)
            return;
        ClearReserveMotion(false);
        // The row's record carries the present time, so Update finds it due; it is not played
        // here.
        AddMotion(new RMotionInfo(row));
        runner.SendPacket();
    }

    /// <summary>Keeps his pose at the hit, unless a motion begins at that very moment.</summary>
    public void RecordMotion()
    {
        // PlayMotion has already moved the cursor past a motion that just began, so it is the
        // previous record.
        if (runnerList.PrevItem is { motionType: RMotionType.EventMotion } begun && begun.playTime == now)
        {
            if (begun.motionParam == RunStartMotion)
                begun.SetMotionValue(AniParamFunc.GetInt(actor, CastType));
            return;
        }
        if (runnerAnimator?.CurrentState() is not { } state)
            return;
        var pose = new RMotionInfo(RMotionType.Record, now, state.fullPathHash, (int)(state.normalizedTime * 100));
        pose.SetPlay(true);
        // Goes in at the cursor, before what is still planned, so a waiting arrival remains the
        // last record.
        AddMotion(pose, currIdx);
    }

    public void RewindMotion(float fTime)
    {
        // With records at 2, 5 and 9 and a time of 6, the one at 9 is marked unplayed, to be
        // played again when due, and the one at 5 is played anew.
        for (int i = runnerList.LastIdx; i >= 0; i--)
        {
            var motion = runnerList[i];
            if (motion.playTime > fTime)
            {
                motion.SetPlay(false);
                continue;
            }
            currIdx = i;
            // Has to be restored before PlayMotion sets the trigger, because the start of a run
            // depends on it.
            if (motion is { motionType: RMotionType.EventMotion, motionParam: RunStartMotion })
                AniParamFunc.SetInt(actor, CastType, (int)motion.motionValue);
            PlayMotion();
            return;
        }
    }

    public void SetMotionByNetwork(RunnerMotionEvent packet)
    {
        if (packet.playerRole != runner.playerRole)
            return;
        if (packet.motionType == RMotionType.Remove)
            RemoveMotionByTime(packet.playTime);
        else if (packet.motionType == RMotionType.EventMotion)
        {
            // A received event motion begins at once, whatever its time, so the cursor is put
            // where the record will be appended. Arrivals wait for their play time.
            runnerList.RemoveReserveItem();
            currIdx = runnerList.Count;
            AddMotion(new RMotionInfo(packet));
            PlayMotion();
        }
        else
            AddMotion(new RMotionInfo(packet));
    }
}
