/*
 * Keeps a fielder's planned acts, such as moves, turns, animations and head looks, and carries
 * them out as the defense clock advances. The Add methods append an act or set up an existing one
 * again; Update then steps those that have not ended, and a step may end rival acts or append a
 * turn. The Clear and Remove methods mostly just mark acts as ended. List order is order of
 * planning, and KeepLatestMove and PlaceAt depend on it. When the clock is set back, ReCalcCurTime
 * shifts the planned times to match.
 */
namespace Tarq.Mechanism;

// The list of timed acts. Acts are marked as ended rather than removed, so the list may grow while it is stepped.
public sealed partial class DPlayer
{
    /// <summary>A time before all acts: with it, every act that has not begun is dropped.</summary>
    public const float AllPending = -1;

    /// <summary>
    /// Seconds that the turn during a catch walk takes.
    /// </summary>
    const float CatchWalkTurnTime = 0.1f;

    public List<DAct> ActList { get; } = [];

    /// <summary>
    /// What he faces at rest. The delegate is asked anew each time, so the answer follows the ball;
    /// with no delegate it is the origin.
    /// </summary>
    Vector3 PlayPos => ballOrCatcherPos?.Invoke() ?? Vector3.Zero;

    public void Update(float fTime, BallPhysics? Ball)
    {
        if (actor == null)
            return;
        // Set before anything else, because Step and the Add methods read CurTime rather than take
        // the time as an argument.
        CurTime = fTime;
        // The comparison is strict, so the state still holds at exactly its end time.
        if (fTime > ThrowCatchToThrowMotionEndTime)
            IsThrowCatchState = false;
        if (fTime > CatchDelayEndTime)
            IsHitCatchState = false;
        KeepInsideField();
        FollowMound();

        // The animator can take only one trigger in a step.
        bool hasTriggered = false;
        // Indexed because Step can append a turn, and a foreach would throw when the list grows.
        // Count is read again on each pass, so an act appended now is also stepped now.
        for (int i = 0; i < ActList.Count; i++)
        {
            var act = ActList[i];
            if (act.End)
                continue;
            // Once one animation has fired, the others are not even updated and so stay due. If
            // two are due at 2.00 and 2.01 and the step comes at 2.02, the one earlier in the list
            // fires now and the other in a later step.
            if (act is not DActAnimation animation)
                Step(act, Ball);
            else if (!hasTriggered && animation.Update(fTime))
            {
                // Ends a stand-and-turn that has begun, so that it does not work against the new
                // animation; one still to come is kept.
                AddActStandAndTurn(false, -1);
                CheckAfterAniTrigger(animation.Trigger);
                hasTriggered = true;
            }
        }
    }

    /// <summary>
    /// Carries out one act that is not an animation. Acts that follow the ball are passed over
    /// while there is none, and stay in the list.
    /// </summary>
    void Step(DAct act, BallPhysics? ball)
    {
        switch (act)
        {
            case DActMove move:
                if (move.Update(CurTime))
                {
                    // Running replaces standing, so even a stand-and-turn that has not begun is
                    // dropped.
                    RemoveStandAndTurn();
                    KeepLatestMove();
                }
                break;
            case DActRotation rotation:
                // The turn that has just reported takes over from those under way; turns still to
                // come are left alone.
                if (rotation.Update(CurTime))
                    EndActs<DActRotation>(other => other.Start && other != rotation);
                break;
            case DActRotationToBall toBall when ball != null:
                toBall.Update(CurTime, ball.GetPosition());
                break;
            case DActStandTurn standTurn:
                // The target is fixed now, although the turn starts a little later; the origin
                // passed here is not forced, so he aims from where he then stands.
                if (standTurn.Update(CurTime, PlayPos, isLeftHand))
                    AddActRotation(CurTime + DDefine.Stand_Turn_Rotate_StartTime, DDefine.Stand_Turn_Rotate_Duration, FootStepPos, PlayPos);
                break;
            case DActHeadLook look when ball != null:
                look.Update(CurTime, ball.GetPosition());
                break;
            case DActCatchWalk walk:
                if (walk.Update(CurTime) && walk.shouldRotate)
                    AddActRotation(CurTime, CatchWalkTurnTime, FootStepPos, walk.RotateTargetPos);
                // Cleared whether or not a turn was added, so one request cannot lead to a turn in
                // every step.
                walk.shouldRotate = false;
                break;
            case DActParameter parameter:
                parameter.Update(CurTime);
                break;
        }
    }

    /// <summary>He is on one way at a time, the one that was planned last: two would pull him to and fro.</summary>
    void KeepLatestMove()
    {
        // The last in the list, not the one with the latest start. If A was planned before B, and
        // B began at 1.5, A is ended when it begins at 2.0. Had B not begun yet, A would go on.
        var latest = ActList.FindLast(static act => act is DActMove { Start: true, End: false });
        EndActs<DActMove>(move => move.Start && move != latest);
    }

    /// <summary>Where his ways since the last pitch had him at an earlier time.</summary>
    Vector3 PlaceAt(float time)
    {
        // Ended moves are not filtered out, since the question is about the past.
        var ways = ActList.OfType<DActMove>().Where(static move => move.isUnderWay).ToList();
        // With moves that start at 1.0 and 3.0, time 2.0 picks the first and 3.5 the second. Time
        // 0.5 comes before both and falls back to the first in the list; with no moves at all he
        // is taken to be where he stands now.
        var then = ways.FindLast(move => move.startTime <= time) ?? ways.FirstOrDefault();
        return then?.WhereAt(time) ?? transform.position;
    }

    T Add<T>(T act)
        where T : DAct
    {
        ActList.Add(act);
        return act;
    }

    /// <summary>
    /// Returns the first of the kind even if it has ended, which lets callers set it up again
    /// instead of adding a second one.
    /// </summary>
    T? Find<T>()
        where T : DAct => (T?)ActList.Find(static act => act is T);

    /// <summary>
    /// Only sets flags, so it can run while Update is stepping the list. The predicate must not add
    /// or remove acts, because this loop is a foreach.
    /// </summary>
    void EndActs<T>(Func<T, bool> which)
        where T : DAct
    {
        foreach (var act in ActList)
            if (act is T candidate && which(candidate))
                act.End = true;
    }

    public void AddActAnimation(float start, string trigger, string? param1 = null, int value1 = 0, string? param2 = null, int value2 = 0)
    {
        // The parameters are stored with the act. An empty name is skipped, and if both names are
        // the same the second value wins.
        var act = Add(new DActAnimation(SetTrigger, SetParameter) { StartTime = start, Trigger = trigger });
        if (!string.IsNullOrEmpty(param1))
            act.Parameter[param1] = value1;
        if (!string.IsNullOrEmpty(param2))
            act.Parameter[param2] = value2;
    }

    public void AddActParameter(float start, string name, float value, bool lerp = false) =>
        Add(
            new DActParameter(SetParameterFloat)
            {
                StartTime = start,
                Parameter = name,
                ParameterValue = value,
                Lerp = lerp,
                LerpTime = CurTime,
                BeforeLerpValue = GetParameterFloat(name),
            }
        );

    /// <summary>The move starts wherever he is by then.</summary>
    public void AddActMove(float start, float end, Vector3 to) =>
        Add(new DActMove(GetPlayerPosNoY, SetPosition_CheckOutSide)).Setup(start, end, to, bAccel: false);

    /// <summary>
    /// Like AddActMove, but he gathers speed on the way.
    /// </summary>
    public void AddActMoveAccel(float start, float end, Vector3 to) =>
        Add(new DActMove(GetPlayerPosNoY, SetPosition_CheckOutSide)).Setup(start, end, to, bAccel: true);

    /// <param name="origin">Counts only with <paramref name="bForceOrigPos"/>; otherwise he aims from where he then stands.</param>
    /// <param name="bThrow">He turns the way that his throwing hand asks for, or the other with <paramref name="bReverseThrow"/>.</param>
    public void AddActRotation(
        float start,
        float duration,
        Vector3 origin,
        Vector3 target,
        bool bThrow = false,
        bool bForceOrigPos = false,
        bool bReverseThrow = false
    ) =>
        Add(new DActRotation(transform, GetFootStepPos))
            .ReserveRotate(origin.Flat(), target.Flat(), duration, start, bThrow, isLeftHand != bReverseThrow, bForceOrigPos && !bThrow);

    /// <summary>
    /// A fielder has one head look at most, so a new call replaces the times and weight of the old
    /// one. Without a model or head component nothing is planned.
    /// </summary>
    public void AddHeadLook(float start, float end, float weight)
    {
        if (model?.NewHeadLookComponent is { } head)
            (Find<DActHeadLook>() ?? Add(new DActHeadLook())).Setup(head, start, end, weight);
    }

    public void AddActStandAndTurn(bool active, float start)
    {
        // Switching off ends only one that has begun, and start is then ignored.
        // RemoveStandAndTurn also drops one still to come.
        if (active)
            (Find<DActStandTurn>() ?? Add(new DActStandTurn(transform, SetTrigger, SetParameterFloat))).Setup(start);
        else
            EndActs<DActStandTurn>(static act => act.Start);
    }

    public void RemoveStandAndTurn() => EndActs<DActStandTurn>(static _ => true);

    /// <summary>
    /// An animation that has already been triggered is left alone.
    /// </summary>
    public void RemoveActAnimation(string trigger) => EndActs<DActAnimation>(act => !act.Start && act.Trigger == trigger);

    /// <summary>Drops the acts of a kind (None: of all kinds) that would start from a time on. Moves always stay.</summary>
    public void ClearNotStartAct(D_ACT_TYPE kind, float t) =>
        EndActs<DAct>(act => (kind == D_ACT_TYPE.None || act.type == kind) && IsDroppedFrom(act, t));

    /// <summary>
    /// A turn is judged by its end as well as its start, even if it is under way: from 2.0 on, a
    /// turn from 1.5 to 2.5 is dropped and one from 1.0 to 2.0 stays. An unstarted animation at
    /// exactly 2.0 is dropped. Stand-and-turns and catch walks go whatever the time, and moves fall
    /// through to false.
    /// </summary>
    static bool IsDroppedFrom(DAct act, float t) =>
        act switch
        {
            DActAnimation animation => !act.Start && animation.StartTime >= t,
            DActHeadLook look => !act.Start && look.StartTime >= t,
            DActParameter parameter => !act.Start && parameter.StartTime >= t,
            DActRotation rotation => t < rotation.StartTime || t < rotation.fTargetTime,
            _ => act is DActStandTurn or DActCatchWalk,
        };

    /// <summary>
    /// Takes in moves under way as well as those to come, unlike ClearNotStartAct, which spares
    /// both.
    /// </summary>
    public void ClearMovemet() => EndActs<DActMove>(static _ => true);

    /// <param name="bStarted">Only the turns that are under way.</param>
    public void ClearRotation(bool bStarted) => EndActs<DActRotation>(act => act.Start || !bStarted);

    public void ReCalculateRotate()
    {
        // Turns still to come are left out; only those under way are worked out again.
        foreach (var act in ActList)
            if (act is DActRotation { Start: true, End: false } rotation)
                rotation.ReCalcRotate();
    }

    public void StopHeadLookAt()
    {
        // Ending the act stops its updates; the component is switched off separately.
        EndActs<DActHeadLook>(static _ => true);
        model?.NewHeadLookComponent?.enabled = false;
    }

    /// <summary>The defense clock is about to be set back by so many seconds.</summary>
    public void ReCalcCurTime(float t)
    {
        // Shifts the times so that the waits stay the same. If the clock goes from 5.0 back to
        // 2.0, t is 3.0, and an animation planned for 5.5 moves to 2.5, still half a second ahead.
        foreach (var act in ActList)
        {
            switch (act)
            {
                // Must stay the first arm, or ended acts would match their kind below and be
                // shifted too.
                case { End: true }:
                    break;
                case DActAnimation animation:
                    animation.StartTime -= t;
                    break;
                case DActParameter parameter:
                    parameter.StartTime -= t;
                    break;
                case DActMove move:
                    move.ReCalcCurTime(t);
                    break;
                case DActRotation rotation:
                    rotation.ReCalcCurTime(t);
                    break;
            }
        }
    }

    // Nothing in the game uses these.
    public void AddActRotationToBall(float start, float duration) => Add(new DActRotationToBall(transform)).Setup(start, duration);

    public void AddActCatchWalk(bool active, Vector3 target, float start, float end)
    {
        // Switching off really removes the act instead of marking it, so it must not be called
        // inside a foreach over ActList.
        if (active)
            (Find<DActCatchWalk>() ?? Add(new DActCatchWalk(transform, SetTrigger, SetParameterFloat, SetParameterBool))).Setup(
                start,
                end,
                target
            );
        else
            ActList.RemoveAll(static act => act is DActCatchWalk);
    }

    public bool IsStandTurnOnPlay() => Find<DActStandTurn>() is { Start: true, End: false };

    /// <summary>
    /// Like RemoveActAnimation, but spares those planned before t; one at exactly t is dropped.
    /// </summary>
    public void ClearNotStartAnimation(string name, float t) =>
        EndActs<DActAnimation>(act => !act.Start && act.Trigger == name && act.StartTime >= t);
}
