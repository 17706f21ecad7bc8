namespace Tarq.Mechanism;

/// <summary>Plays a runner's moves and puts his body on the path. The cursor stands on the next move to be started.</summary>
public sealed partial class RunnerMove : Runner_Ref<RMoveInfo>
{
    /// <summary>Metres from his base within which a runner no longer turns to follow his path.</summary>
    const float LookAheadMinDist = 2;

    /// <summary>Metres by which the start of a planned run gives way to where he stands.</summary>
    const float LongestStartShift = 1.5f;

    /// <summary>The most seconds that a body falls behind the clock, and the share by which it hurries to make them up.</summary>
    const float LongestLag = 1,
        CatchUpRate = 0.3f;

    /// <summary>Seconds at the start of a move in which he doesn't hurry: the change of pose moves him too.</summary>
    const float FirstStepsTime = 0.2f;

    /// <summary>Seconds by which the body is behind the clock, because a move of the other client came late.</summary>
    public float lag { get; private set; }

    /// <summary>The time on his moves and motions at which the body is. His states, which decide the play, keep to the clock.</summary>
    public float bodyTime => now - lag;

    public RunnerAIRunPath runPath { get; } = new();

    /// <summary>The path being run, or the last one.</summary>
    public RMovePath? currentPath { get; private set; }

    /// <summary>He rounds a base that he has just reached, so his next run needs no start.</summary>
    bool OverRun { get; set; }

    public RunnerMove(RunnerAI run)
        : base(run) =>
        runPath.Initialize(
            run.GetAttrib(ActorAttributeType.R_AddRatio_CurvedMove),
            OffenseConstTBL.GetData(OffenseConst.DefaultLinearPathBlend),
            AIFunc.CalcRunnerSpeed(run)
        );

    public float GetRunnerSpeed => runPath.runSpeed;

    public bool MoveEnd => currentPath is not { moveEnd: false };
    public Vector3 GetEndPos => currentPath?.GetEndPos() ?? GetFootStepPos;
    public Vector3 CurrentEndPos => currentPath?.GetEndPos() ?? Vector3.Zero;

    /// <summary>An acceleration counts as the run that it opens.</summary>
    public RMoveType GetCurrentMoveType => acceleratingInto?.moveType ?? currentPath?.moveType ?? RMoveType.None;
    public float GetEndTime => MoveEnd ? now : acceleratingInto?.ArriveTime ?? currentPath!.endTime;

    RMoveInfo? acceleratingInto => currentPath?.moveType == RMoveType.Accel ? runnerList.LastItem : null;

    public override float GetRemainTime(float fTime) => currentPath?.GetRemainTime(fTime) ?? -1;

    public override void Reset()
    {
        base.Reset();
        currentPath = null;
        OverRun = false;
        lag = 0;
        astray = default;
    }

    void SetRunnerSpeed() => runPath.SetRunSpeed(AIFunc.CalcRunnerSpeed(runner));

    public void SetOverRun(bool flag) => OverRun = flag;

    void StopMove() => currentPath?.StopMove();

    public void CatchUp(float seconds)
    {
        if (MoveEnd || bodyTime > currentPath!.startTime + FirstStepsTime)
            lag = MathF.Max(0, lag - seconds * CatchUpRate);
        GetBackOnPath(seconds);
    }

    public void Update(float curTime)
    {
        if (CheckPathUpdate(curTime))
            FollowPath(curTime);
    }

    /// <summary>Starts the next move when it is due, and tells whether a path is being run.</summary>
    bool CheckPathUpdate(float curTime)
    {
        if (runnerList.Count == 0 || currIdx > runnerList.Count)
            return false;
        if (currentPath == null)
        {
            // A first record that is a stop makes no path, and is started only once.
            if (currIdx == runnerList.Count)
                return false;
            currIdx = runnerList.LastIdx;
            CreateMove();
        }
        else if (runnerList.CurrentItem is { } due && curTime >= due.startTime)
        {
            // While he waited for the move, a motion may have carried him a step away from its start.
            if (MoveEnd && due.moveType == RMoveType.Accel && Vector3.Distance(GetFootStepPos, due.startPos) < LongestStartShift)
                due.startPos = GetFootStepPos;
            CreateMove();
        }
        return !MoveEnd;
    }

    /// <summary>Starts the move at the cursor.</summary>
    void CreateMove()
    {
        // After a stop the motions have moved the body: the old path no longer knows where he is.
        if (!MoveEnd)
            FollowPath(bodyTime);
        AniParamFunc.SetBool(runner.actor, nameof(atk_common.Advance), runner.isAdvance);
        if (runnerList.CurrentItem is not { } item)
            return;

        if (!Instance.OFFENSE_MANAGER.IsMyClientControl())
            ShortenWay(item);
        var foot = GetFootStepPos;
        switch (item.moveType)
        {
            case RMoveType.Accel:
                StartStraight(new RAccelMovePath(item, AIFunc.GetAccelFirstSpeed(runner)));
                break;
            case RMoveType.Linear:
                StartStraight(new RLinearMovePath(item));
                break;
            case RMoveType.Curve:
                StartCurve(item);
                break;
            case RMoveType.Stop when item.startTime <= bodyTime:
                StopMove();
                item.startPos = item.endPos = GetFootStepPos;
                break;
        }
        SetTargetOf(item);
        currIdx++;
        if (item.moveType == RMoveType.Stop)
            return;
        FollowPath(bodyTime);
        StayAt(foot);
    }

    /// <summary>A plan to go on past this base, made since the move was, stays.</summary>
    void SetTargetOf(RMoveInfo item)
    {
        var planned = runner.reserveBase;
        runner.SetTargetBase(item.targetBase, false);
        if (Instance.OFFENSE_MANAGER.IsMyClientControl() && runner.isAdvance && planned > runner.targetBase)
            runner.SetNextBase(planned);
    }

    void StartStraight(RMovePath path)
    {
        currentPath = path;
        if (path.isLookAt)
            Utility.SetLookAt(model, path.endPos);
    }

    void StartCurve(RMoveInfo item)
    {
        if (FindSection(item.section) is { } path)
            currentPath = new RCurveMovePath(runPath.GetPathList(item.section)!, path, item.startTime, item.duration);
    }

    RunPathData? FindSection(RunSection section)
    {
        var path = runPath.GetPath(section);
        if (path == null)
            Engine.Log.Error($"RunPath has no {section}");
        return path;
    }

    void FollowPath(float time)
    {
        if (currentPath is not { } path)
            return;
        var place = path.GetPathPos(time) + astray;
        if (path.isLookAt && !MoveEnd && IsOnOpenWay())
            Utility.SetLookAt(model, path.moveType == RMoveType.Curve ? place : path.GetEndPos());
        SetPosition(place);
    }

    bool IsOnOpenWay() =>
        !runner.OnReachmotion && Vector3.Distance(GetFootStepPos, Utility.GetBasePos(runner.targetBase)) > LookAheadMinDist;

    /// <summary>Appends a move and queues it for the other client. An index other than -1 first drops the moves from there on.</summary>
    public void AddMoveItem(RMoveInfo? moveItem, int index = -1)
    {
        if (moveItem == null || moveItem == runnerList.LastItem)
            return;
        if (moveItem.moveType == RMoveType.Accel && runner.currentBase == runner.startBase)
            ApplyStartDistance(moveItem.endPos, runner.startBase);
        runnerList.RemoveReserveItem(index);
        runnerList.Add(moveItem);
        runner.AddPacketItem(moveItem, false);
    }

    public void AddStopMove(MBaseType target) => AddMoveItem(RMoveInfo.StopMove(Vector3.Zero, -1, target));

    void ApplyStartDistance(Vector3 startPos, MBaseType startBase) =>
        runPath.ApplyAccelDist(startPos, Vector3.Distance(Utility.GetBasePos(startBase), startPos), (int)startBase, (int)startBase);

    /// <summary>Drops the moves that have not been started.</summary>
    public void ClearReserveMove()
    {
        runnerList.RemoveReserveItem(currIdx);
        currIdx = runnerList.Count;
    }

    /// <summary>Removes the last move if it is of this type and does not start before the time.</summary>
    public bool RemoveLastItem(float removeTime, RMoveType mType)
    {
        if (runnerList.LastItem is not { } last || last.moveType != mType || removeTime > last.startTime)
            return false;
        runnerList.RemoveAt(runnerList.LastIdx);
        currIdx = Math.Min(currIdx, runnerList.Count);
        return true;
    }

    /// <summary>Cancels the stop that was planned for a reach motion, here and on the other client.</summary>
    public void RemoveLastMoveStop(float changeActTime)
    {
        if (changeActTime >= 0 && RemoveLastItem(changeActTime, RMoveType.Stop))
            runner.Send(new RMoveInfo(RMoveType.RemoveMotionMove, MBaseType.None, Vector3.Zero, Vector3.Zero, now, changeActTime, true));
    }

    /// <summary>Where the last run ends that is known so far, if he gets there between now and the given time.</summary>
    public Vector3? FindEndBefore(float time)
    {
        const float rounding = 0.01f;
        if (
            runnerList.LastItem is not { moveType: not RMoveType.Stop } last
            || last.ArriveTime <= bodyTime
            || last.ArriveTime > time + rounding
        )
            return null;
        return last.moveType == RMoveType.Curve ? Utility.GetBasePos(last.targetBase) : last.endPos;
    }

    /// <summary>He runs on instead of stopping, also when the stop is due in this very step.</summary>
    public void CancelPlannedStop()
    {
        bool isNext = runnerList.CurrentItem is { moveType: RMoveType.Stop };
        RemoveLastMoveStop(isNext ? MathF.Min(now, runnerList.CurrentItem!.startTime) : now);
    }

    public void SetMoveByNetwork(RMoveInfo moveItem)
    {
        // It replaces only what would begin after it: who is behind the clock may have several moves still before him.
        int replaced = runnerList.FindIndex(Math.Min(currIdx, runnerList.Count), planned => planned.startTime >= moveItem.startTime);
        AddMoveItem(moveItem, replaced < 0 ? runnerList.Count : replaced);
        // A move that should have begun already is shown from its start, or he would jump ahead.
        if (moveItem.moveType != RMoveType.Stop && moveItem.startTime < bodyTime)
            FallBehind(now - moveItem.startTime);
        if (currentPath == null || currentPath.endTime < bodyTime)
            CreateMove();
    }

    /// <summary>Goes back to the move that was being run at a time, and returns the base that it led to.</summary>
    public MBaseType RewindMove(float fTime)
    {
        lag = 0;
        astray = default;
        int index = runnerList.FindIndex(item => item.startTime <= fTime && fTime < item.ArriveTime);
        if (index < 0)
            return RewindToPause(fTime);

        currIdx = index;
        if (currentPath != null && currentPath.startTime <= fTime && fTime < currentPath.endTime)
        {
            currentPath.moveEnd = false;
            Update(fTime);
        }
        else
        {
            CreateMove();
            PutOnPath();
        }
        return runnerList[index].targetBase;
    }

    /// <summary>He stood still at that time. If he set off later, he waits for that move where it begins.</summary>
    MBaseType RewindToPause(float fTime)
    {
        int next = runnerList.FindIndex(item => item.startTime > fTime && item.moveType != RMoveType.Stop);
        if (next < 0)
            return runnerList.LastItem?.targetBase ?? MBaseType.None;

        currIdx = next;
        StopMove();
        SetPosition(runnerList[next].startPos);
        return next > 0 ? runnerList[next - 1].targetBase : MBaseType.None;
    }
}
