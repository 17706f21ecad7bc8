/*
 * Keeps one reusable play for each base and one for the cut-off man, and fills them from the state
 * of the fielder with the ball. ExpectTime_Simple walks the targets, and ExpectTime_PerBase
 * settles each one in a fixed order: a play at his own base, a toss, a throw, a throw through the
 * cut-off man, and last a run to the base. The selection methods compare the results with the
 * runners' times, so the plays have to be filled before a choice is asked for.
 */
using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tarq.Mechanism;

/// <summary>Works out how the play at each base and to the cut-off man would go, and which of them is best.</summary>
public sealed partial class DTimeExpectManager(DefenseManager dManager)
{
    /// <summary>Seconds that an outfielder loses by turning to first base.</summary>
    const float OutfieldToFirstDelay = 0.25f;

    /// <summary>By base; nothing is played at index 0.</summary>
    readonly DBaseDefenseTimeInfo?[] TimeExpectPerBase = [null, new(), new(), new(), new(), new()];

    float Now => dManager.CurTime;

    /// <summary>
    /// Not for None, whose entry is null; GetExpectDefense is the lookup that accepts any target.
    /// </summary>
    DBaseDefenseTimeInfo this[MBaseType target] => TimeExpectPerBase[(int)target]!;

    public void Reset()
    {
        // The plays are cleared in place, so a reference taken earlier sees the cleared values
        // too.
        foreach (var play in TimeExpectPerBase)
            play?.Init();
        BestDefense = MBaseType.None;
        SetupDouble = false;
        SetupDoubleThrower = null;
    }

    /// <summary>
    /// None counts as known although it has no play, which lets GetExpectTimeFromNow tell it from a
    /// target outside the table.
    /// </summary>
    static bool IsKnown(MBaseType target) => target is >= MBaseType.None and <= MBaseType.Relay;

    public DBaseDefenseTimeInfo? GetExpectDefense(MBaseType target) => IsKnown(target) ? TimeExpectPerBase[(int)target] : null;

    /// <summary>Seconds until a runner can be put out at the base. While a fly is in the air they count from the catch.</summary>
    public float GetExpectTimeFromNow(MBaseType target, bool bRunnerForce)
    {
        // None gives -1, and a target outside the table gives the largest float, a time that no
        // play can meet.
        if (GetExpectDefense(target) is not { } play)
            return IsKnown(target) ? -1 : float.MaxValue;
        // This time includes the cut-off man's own throw, which the plain reach time leaves out.
        if (play.Type == State.ThrowToRelay)
            return play.GetRelayExpectTimeFromNow(Now, bRunnerForce);

        var hit = dManager.HIT_CATCH_MANAGER;
        return play.GetReachTimeFromNow(dManager.IsHitCatchPending && hit.IsFly ? hit.Time : Now, bRunnerForce);
    }

    /// <summary>Fills the plays at all bases but one for the fielder who has, or will have, the ball.</summary>
    public void ExpectTime_Simple(DPlayer? player, MBaseType tagBase)
    {
        // Without a fielder the plays of the last call stay as they were.
        if (player == null)
            return;

        var (start, startNoDelay) = DTimeExpectFunc.CalcPlayerDefenseStartTime(dManager, player);
        var startPos = DTimeExpectFunc.CalcPlayerDefenseStartPos(dManager, player);
        // The cut-off play has to be ready before the bases, because an outfielder's throw through
        // him copies it.
        foreach (var target in Bases.RelayToFirst)
        {
            // Done before the tagBase test, so the skipped base is left blank and not with an old
            // play.
            this[target].Init();
            bool turnsToFirst = target == MBaseType.Base1 && !player.isInfielder && !dManager.LOSE_BALL_CATCH_MANAGER.SetupDone;
            float delay = turnsToFirst ? OutfieldToFirstDelay : 0;
            if (target != tagBase)
                ExpectTime_PerBase(this[target], player, target, start + delay, startNoDelay + delay, startPos, false);
        }
    }

    /// <summary>
    /// Fills one play. Each step that succeeds returns at once, so the order of the steps is the
    /// order of preference.
    /// </summary>
    void ExpectTime_PerBase(
        DBaseDefenseTimeInfo play,
        DPlayer player,
        MBaseType target,
        float start,
        float startNoDelay,
        Vector3 startPos,
        bool fromRelay
    )
    {
        // Needed again here because the call for second base below reuses a play that is already
        // partly filled.
        play.Init();
        // With nobody to cover the target, the play stays blank.
        if (dManager.FIELD_FORMATION_MANAGER.GetBaseOwner(target) is not { } owner)
            return;

        DescribeCatch(play, player);
        var runner = RunnerChecks.HeadingFor(target);
        // A forced runner is out when the bag is touched; an unforced one between bases has to be
        // tagged.
        play.tagNeed = play.Hold || (runner.IsBetweenBases() && !runner.isForce);
        if (player == owner && ExpectTime_BaseOwner(play, player, target, start))
            return;

        var targetPos = DTimeExpectFunc.GetDefenseTargetPos(owner, target);
        float distance = Vector3.Distance(startPos, targetPos);
        play.Base = target;
        play.StartTime = start;
        if (target == MBaseType.Relay && !player.isInfielder && distance < DDefine.Toss_Distance)
        {
            // The outfielder is already close to the cut-off man, so this entry holds a play at
            // second base instead. The last argument bars a relay, which would read the very entry
            // being filled.
            ExpectTime_PerBase(play, player, MBaseType.Base2, start, startNoDelay, startPos, true);
            return;
        }

        float ownArrival = start + DFieldFormationFunction.Calc_SpeedBaseCover(startPos, targetPos);
        float ready = DTimeExpectFunc.GetBaseCoverTime(target, Now, owner.FootStepPos, targetPos);
        // He throws only if he could not be at the base before the receiver. Arriving at 11.2
        // himself against a receiver ready at 11.5, he runs; against one ready at 11, or at the
        // same time, he throws.
        if (distance >= DDefine.Min_Throw_Dist && player != owner && ownArrival >= ready)
        {
            play.Target = owner;
            if (distance < DDefine.Toss_Distance && !IsSet(Option.Flag.Disable_Toss))
            {
                // The toss counts from the start without the catch pause and adds its own short
                // delay.
                Setup_ExpectTime_Toss(play, player, startPos, targetPos, startNoDelay + DDefine.Default_Toss_Delay, ready);
                return;
            }

            float readyWide = DTimeExpectFunc.GetBaseCoverTime(target, Now, owner.FootStepPos, Utility.GetBaseThrowWidePos(target));
            if (Setup_ExpectTime_Throw(play, player, startPos, targetPos, start, startNoDelay, ready, readyWide))
                return;
            if (!fromRelay && Setup_ExpectTime_Throw_ToRelay(play, this[MBaseType.Relay], targetPos))
                return;
        }
        // Also reached by a fielder who covers this base himself, as the throws above need another
        // receiver.
        Setup_ExpectTime_RuntoBase(play, ownArrival);
    }

    static bool IsSet(Option.Flag flag) => Instance.OPTION.GetFlag(flag);

    void DescribeCatch(DBaseDefenseTimeInfo play, DPlayer player)
    {
        var hit = dManager.HIT_CATCH_MANAGER;
        play.Player = player;
        play.Hold = player.State == State.PitcherHold;
        play.CatcherStealThrow = player.State == State.CatcherCatch;
        play.CatcherNotoutBlockThrow = player.State == State.NotOutBlock;
        // These details come from the catch of the hit ball, whatever state the fielder is in now.
        play.PlayerOnRunningCatch = hit.IsOnRunningCatch;
        play.PlayerOnDivingCatch = hit.IsOnDivingCatch;
        play.PlayerOnBareHandCatch = hit.IsOnHandCatch;
        play.PlayerOnHitCatch = hit.IsOnCatch;
        play.RunCatchMoveVector = hit.GetMoveVector();
    }

    /// <summary>The play of a fielder at the base that he covers. False when it is worked out like anybody else's.</summary>
    bool ExpectTime_BaseOwner(DBaseDefenseTimeInfo play, DPlayer owner, MBaseType target, float start)
    {
        var receipt = dManager.THROW_CATCH_MANAGER.Info;
        switch (owner.State)
        {
            // There is nobody to tag on a force: he has to step on the bag.
            case State.HaveBall when RunnerChecks.HeadingFor(target) is { isForce: true } runner && runner.IsBetweenBases():
                // The caller then times his run to the bag, because he cannot throw to himself.
                return false;

            case State.CatcherCatch
            or State.HaveBall:
                Vector3 foot = owner.FootStepPos,
                    bag = Utility.GetBasePos(target);
                // Also sets the StartTime from which the walk below is measured.
                SetTagReady(play, target, start);
                if (play.tagNeed && Vector3.Distance(foot, bag) > DDefine.Default_Tag_Dist)
                {
                    float walk =
                        owner.State == State.CatcherCatch
                            ? DFieldFormationFunction.Calc_SlowBaseCover(foot, bag)
                            : DFieldFormationFunction.Calc_WalkBaseCover(foot, bag);
                    // The reach time becomes the walk alone: a start of 10 and a walk of 0.6 give
                    // 0.6.
                    Setup_ExpectTime_RuntoBase(play, start + walk);
                }
                return true;

            case State.RunToBase:
                // Ends the work with only the catch details and tagNeed filled; no type or times
                // are set.
                return true;

            // He may have taken the throw at another base than his own.
            case State.ThrowCatch when receipt.TargetBase == target && target.IsBase() && receipt.IsOnBaseCatch:
                play.HoldThrowCatch = receipt.IsHold;
                play.HomeTagBangBangPlay = receipt.IsClosePlayAtHome;
                // For a held ball the pause that was added to the receipt time is taken off again,
                // so the tag can follow the catch directly.
                SetTagReady(play, target, receipt.IsHold ? start - DDefine.Throw_Catch_Delay : start);
                return true;

            default:
                return false;
        }
    }

    static void SetTagReady(DBaseDefenseTimeInfo play, MBaseType target, float start)
    {
        play.Type = State.Tag;
        // The caller returns before it sets Base itself, so it has to be done here.
        play.Base = target;
        play.StartTime = play.ActionStartTime = start;
        play.ReachTime = DDefine.Default_Tag_Ready_Time;
    }

    /// <summary>
    /// Needs StartTime to be set, since the arrival is a clock time: 12.5 from a start of 10 gives
    /// 2.5 seconds.
    /// </summary>
    static void Setup_ExpectTime_RuntoBase(DBaseDefenseTimeInfo play, float arrival)
    {
        play.Type = State.RunToBase;
        // Replaces a receiver who may have been noted before the throw proved impossible.
        play.Target = play.Player;
        play.ActionStartTime = play.StartTime;
        play.ReachTime = arrival - play.StartTime;
        play.RunForTag = play.tagNeed;
    }
}
