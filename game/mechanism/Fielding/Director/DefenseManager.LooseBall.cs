/*
 * Plays a ball that gets loose through a fumble, a juggle, an outfielder's miss or a missed throw,
 * up to the pick-up that leads back to BaseDefense. Each of these cases relaunches the ball with
 * LoosenBall and then plans the pick-up in LOSE_BALL_CATCH_MANAGER, because the plan reads the new
 * flight. After a fumble or juggle, a timed call sends the same fielder after the ball; otherwise
 * StartChase announces a chaser and OnLoseBallCatch_Action starts him. Both ways meet in
 * GoAfterLooseBall, which schedules OnLoseBallCatch.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// Fumbles, juggles, failed dives and missed throws: the ball gets loose, and somebody picks it up.
public sealed partial class DefenseManager
{
    /// <summary>The height at which a ball comes off a glove that is down.</summary>
    const float GloveHeight = 0.5f;

    /// <summary>How a ball gets away: degrees above the ground, and its force.</summary>
    readonly record struct Bounce(float elevation, float force)
    {
        /// <summary>
        /// A missed catch leaves as flat as a fumble but with 2.5 times the force; a juggle pops up
        /// steeply with little force, so it stays nearer the fielder.
        /// </summary>
        public static readonly Bounce Fumble = new(10, 40);
        public static readonly Bounce Juggle = new(45, 15);
        public static readonly Bounce MissedCatch = new(10, 100);
        public static readonly Bounce MissedThrow = new(20, 60);
    }

    /// <summary>
    /// Call this before working out a catch time or planning a pick-up, since both count seconds
    /// from the start of the new flight. The yaw is in degrees.
    /// </summary>
    void LoosenBall(Vector3 point, float yaw, Bounce bounce)
    {
        BALL_MANAGER.OnLoseBall(point);
        BALL_MANAGER.MakeHitBall(point, bounce.elevation, yaw, bounce.force, false, 0, 0);
    }

    /// <summary>
    /// Runs at the planned catch time in place of OnHitCatch. The pick-up is planned here at once,
    /// but the fielder goes after the ball only in OnHitCatchError_Action, LoseBallDelay seconds
    /// later.
    /// </summary>
    void OnHitCatchError()
    {
        if (HIT_CATCH_MANAGER.CatchPlayer is not { model: not null } catcher || Ball is not { } ball)
            return;
        DErrorJudgeManager.RecordBeforeError(catcher);
        catcher.SetFumbled(true);
        HIT_CATCH_MANAGER.SetPlayDone(true);
        // Added to the yaw from the world origin to the catch point, so 0 lets the ball run on
        // outward and 180 sends it back. At a yaw of 30 it leaves the second baseman at -60 and
        // the shortstop at 120.
        float deflection = catcher.DefenseRole switch
        {
            ePP_P => 180,
            ePP_2B => -90,
            ePP_SS => 90,
            _ => 0,
        };
        LoosenBall(BALL_MANAGER.GetBallPos() with { Y = GloveHeight }, Vec.Yaw(HIT_CATCH_MANAGER.CatchPos) + deflection, Bounce.Fumble);
        LOSE_BALL_CATCH_MANAGER.Setup_Fumble(catcher, ball);
        Instance.CALLBACK_MANAGER.PlayCommentary(Mechanism_Commentary.Error);
        Instance.CALLBACK_MANAGER.PlayEffectSound(Mechanism_Effect_Sound.CatchMiss);
    }

    void OnHitCatchError_Action()
    {
        if (LOSE_BALL_CATCH_MANAGER.CatchPlayer is not { } fielder || Ball is not { } ball)
            return;
        // Only the motion is chosen again; the pick-up time from Setup_Fumble stays, and the catch
        // is scheduled by it.
        LOSE_BALL_CATCH_MANAGER.ReSetup_Motion(fielder, ball);
        GoAfterLooseBall(isOwnError: true);
    }

    void OnHitCatchDivingFail() =>
        OnOutfielderMiss(HIT_CATCH_MANAGER.CatchPos with { Y = GloveHeight }, Info.LRValue, FIELD_FORMATION_EVENT.Outfielder_DivingMiss);

    /// <summary>
    /// The ball rebounds from where it is now, with the yaw of a diving miss turned round by 180
    /// degrees.
    /// </summary>
    void OnHitCatchFenceHitFail() =>
        OnOutfielderMiss(
            Ball?.GetPosition() ?? HIT_CATCH_MANAGER.CatchPos,
            Info.LRValue - 180,
            FIELD_FORMATION_EVENT.Outfielder_FenceHitCatchMiss
        );

    /// <summary>The outfielder who gets to the ball first chases it; the one who missed it must get up before.</summary>
    void OnOutfielderMiss(Vector3 point, float yaw, FIELD_FORMATION_EVENT miss)
    {
        if (HIT_CATCH_MANAGER.CatchPlayer is not { model: not null } catcher || Ball is not { } ball)
            return;
        catcher.SetFumbled(true);
        HIT_CATCH_MANAGER.SetPlayDone(true);
        LoosenBall(point, yaw, Bounce.MissedCatch);
        // Catch times go in steps of half a second, so ties are likely and the distance to the
        // point of the miss settles them: runs of 2.2 and 2.4 seconds both count as 2.5. Without
        // an outfielder in the list, MinBy gives null and the catcher chases the ball himself.
        var chaser =
            Fielders
                .Where(fielder => !fielder.isInfielder)
                .MinBy(fielder =>
                    (
                        DLoseBallCatchFunc.CalcLoseBallCatchTime(fielder, ball, DelayOf(fielder)),
                        Vector3.Distance(fielder.FootStepPos, point)
                    )
                )
            ?? catcher;
        StartChase(chaser, ball, DelayOf(chaser), miss);
        Info.SetHitBallCatchType(HITBALL_CATCH_TYPE.OutfieldHit_Long);

        float DelayOf(DPlayer fielder) => fielder == catcher ? DDefine.DivingMissDelay : 0;
    }

    /// <summary>
    /// Plans and announces the chase without moving the chaser. The plan comes first so that it is
    /// ready when the events go out, and both get the same delay.
    /// </summary>
    void StartChase(DPlayer chaser, BallPhysics ball, float delay, FIELD_FORMATION_EVENT miss)
    {
        LOSE_BALL_CATCH_MANAGER.Setup_CatchMiss(chaser, ball, delay, false);
        FIELD_FORMATION_MANAGER.OnEventPlayer(FIELD_FORMATION_EVENT.Catch_Miss_CatchPlayer, chaser, MBaseType.None, delay);
        FIELD_FORMATION_MANAGER.OnEvent(miss);
    }

    /// <summary>
    /// True while a pick-up, or a step that leads to one, is still to come. An entry is marked as
    /// ended just before its method runs, so a running step does not count itself.
    /// </summary>
    bool IsChaseScheduled =>
        DInvokeManager.IsInvoking(nameof(OnLoseBallCatch))
        || DInvokeManager.IsInvoking(nameof(OnLoseBallCatch_Action))
        || DInvokeManager.IsInvoking(nameof(OnHitCatchError_Action))
        || DInvokeManager.IsInvoking(nameof(OnJuggle_Catch));

    /// <summary>The first who can get there picks up a ball that has been loose for a while.</summary>
    void ChaseAbandonedBall()
    {
        if (Ball is not { } ball || Fielders.MinBy(PickUpTime) is not { } chaser)
            return;
        float time = PickUpTime(chaser);
        // PickUpTime counts from when the ball got loose, so its age is taken off for the defense
        // clock. If it has been loose for 3 seconds and the run takes 2, time is 5: he meets it
        // where it is at 5, at CurTime + 2. Setup_CatchMiss would count the age twice.
        LOSE_BALL_CATCH_MANAGER.Setup_CatchMiss_Action(chaser, CurTime + time - ball.ActionTime, ball.GetPosition(time));
        FIELD_FORMATION_MANAGER.OnEventPlayer(FIELD_FORMATION_EVENT.Catch_Miss_CatchPlayer, chaser, MBaseType.None, 0);

        float PickUpTime(DPlayer fielder) => DLoseBallCatchFunc.CalcLoseBallCatchTime(fielder, ball, ball.ActionTime);
    }

    /// <summary>The ball is foul, which ends the play.</summary>
    void OnHitCatchFoulFenceHitFail()
    {
        if (HIT_CATCH_MANAGER.CatchPlayer is { model: not null })
            HIT_CATCH_MANAGER.SetPlayDone(true);
    }

    void OnThrowCatchMiss()
    {
        var thrown = THROW_MANAGER.Info;
        if (thrown.IsHold)
            AIFunc.OnHold_Error();
        Instance.CALLBACK_MANAGER.PlayCommentary(Mechanism_Commentary.Error);
        DErrorJudgeManager.ThrowErrorJudge(thrown.Player, thrown.TargetBase);
        LoosenBall(thrown.TargetPos, Vec.Yaw(THROW_CATCH_MANAGER.BallDir), Bounce.MissedThrow);
        SetBallHavePlayer(ePP_NONE);
        THROW_CATCH_MANAGER.PlayDone = true;
        Instance.EVENT_MANAGER.OnEvent_Coach(COACH_EVENT_TYPE.DefenseError, (int)THROW_CATCH_MANAGER.Base);

        // The other client learns of the chase from the host's formation behaviours.
        if (!FIELD_FORMATION_MANAGER.IsFormationHost() || THROW_CATCH_MANAGER.Player is not { } receiver || Ball is not { } ball)
            return;
        var chaser = ChooseThrowChaser(receiver, THROW_CATCH_MANAGER.Base, ball);
        // Done before StartChase, so that the removal cannot touch the behaviour that the chase
        // gives him.
        if (chaser != receiver)
            FIELD_FORMATION_MANAGER.RemoveReserveFormationBehaviour(chaser, CurTime, true);
        StartChase(chaser, ball, chaser == receiver ? DDefine.ThrowLoseBallDelay : 0, FIELD_FORMATION_EVENT.Throw_Ball_Catch_Miss);
    }

    /// <summary>
    /// The receiver must first recover, while the backup starts at once but has to be strictly
    /// faster. With a delay of 1 second and a run of 1.5 the receiver needs 2.5, so a backup who
    /// also needs 2.5 leaves him the ball.
    /// </summary>
    DPlayer ChooseThrowChaser(DPlayer receiver, MBaseType target, BallPhysics ball)
    {
        if (BackupOf(receiver, target) is not { } backup)
            return receiver;
        float receiverTime = DLoseBallCatchFunc.CalcLoseBallCatchTime(receiver, ball, DDefine.ThrowLoseBallDelay);
        if (DLoseBallCatchFunc.CalcLoseBallCatchTime(backup, ball, 0) < receiverTime)
            return backup;
        if (target == MBaseType.Base1)
            FIELD_FORMATION_MANAGER.OnEventPlayer(FIELD_FORMATION_EVENT.BackupStop, backup, MBaseType.None, 0);
        return receiver;
    }

    /// <summary>
    /// Null leaves the ball to the receiver. At home and second base position alone decides, with a
    /// swap if the usual backup is the receiver; at first base a fielder counts only while his
    /// current behaviour is backing it up.
    /// </summary>
    DPlayer? BackupOf(DPlayer receiver, MBaseType target)
    {
        return target switch
        {
            MBaseType.BaseH => GetDPlayer(receiver.DefenseRole == ePP_P ? ePP_C : ePP_P),
            MBaseType.Base2 => GetDPlayer(receiver.DefenseRole == ePP_2B ? ePP_SS : ePP_2B),
            MBaseType.Base1 => IfBehindFirst(ePP_C) ?? IfBehindFirst(ePP_RF),
            _ => null,
        };

        DPlayer? IfBehindFirst(E_PLAYER_POSITION role)
        {
            if (GetDPlayer(role) is not { } fielder || fielder == receiver)
                return null;
            var behaviour = FIELD_FORMATION_MANAGER.GetFormationBehaviour(fielder)?.actionType;
            return behaviour is FIELD_FORMATION_BEHAVIOUR.Base_BackUp_1B or FIELD_FORMATION_BEHAVIOUR.Base_BackUp_1B_Ready ? fielder : null;
        }
    }

    /// <summary>The fielder means to throw, and loses the ball between glove and hand.</summary>
    void Play_Throw_Juggle(DBaseDefenseTimeInfo play)
    {
        THROW_MANAGER.Setup_Juggle(play.Player, play.Target, play.StartTime);
        Juggle_Action();
        Instance.CALLBACK_MANAGER.OnSend_N_MATCH_DEFENDER_THROW(THROW_MANAGER.Info, THROW_CATCH_MANAGER.Info);
    }

    public void Juggle_Action()
    {
        // The pending throw must go, or it would be played as well as the juggle.
        DInvokeManager.RemoveInvoke(nameof(OnThrowMotionStart));
        DInvokeManager.RemoveInvoke(nameof(OnThrowBallStart));
        if (THROW_MANAGER.Info is not { Player: { } juggler } juggle)
            return;
        juggler.State = DEFENSE_STATE_TYPE.Juggle;
        LOSE_BALL_CATCH_MANAGER.SetJuggled(true);
        FIELD_FORMATION_MANAGER.RemoveReserveFormationBehaviour(juggler, juggle.Time, false);
        // OnJuggle_Ball finds the juggler through BallHavePlayer.
        SetBallHavePlayer(juggler.DefenseRole);
        // OnJuggle_Ball plans the pick-up that OnJuggle_Catch starts, so it must run first; if
        // both come due in one step, the order of scheduling here decides.
        InvokeAt(nameof(OnJuggle_Motion), OnJuggle_Motion, juggle.Time);
        InvokeAt(nameof(OnJuggle_Ball), OnJuggle_Ball, juggle.BallStartTime);
        InvokeAt(nameof(OnJuggle_Catch), OnJuggle_Catch, juggle.DelayEndTime);
    }

    void OnJuggle_Motion()
    {
        if (THROW_MANAGER.Player is not { } juggler)
            return;
        DErrorJudgeManager.RecordBeforeError(juggler);
        ACT_MANAGER.JuggleAct(juggler, CurTime, THROW_MANAGER.TargetPos);
    }

    void OnJuggle_Ball()
    {
        THROW_MANAGER.PlayDone = true;
        if (GetDPlayer(BallHavePlayer) is not { } juggler || Ball is not { } ball)
            return;
        juggler.SetJuggled(true);
        // Turned from the line between his feet and the target. For a throw at a yaw of 40, a
        // third baseman loses the ball at 100 and a shortstop at -20.
        float deflection = juggler.DefenseRole switch
        {
            ePP_2B or ePP_CF => 180,
            ePP_3B or ePP_RF => 60,
            ePP_SS or ePP_LF => -60,
            _ => 0,
        };
        LoosenBall(juggler.ThrowHandPos, Vec.Yaw(THROW_MANAGER.TargetPos - juggler.FootStepPos) + deflection, Bounce.Juggle);
        LOSE_BALL_CATCH_MANAGER.Setup_Fumble(juggler, ball);
        Instance.CALLBACK_MANAGER.PlayCommentary(Mechanism_Commentary.Error);
    }

    void OnJuggle_Catch()
    {
        // Drops the base that the user reserved before the ball got loose, so the next throw needs
        // a new order.
        USER_CONTROL_MANAGER.Reset();
        GoAfterLooseBall(isOwnError: true);
    }

    /// <summary>Starts the chase that a formation behaviour has announced.</summary>
    public void OnLoseBallCatch_Action()
    {
        USER_CONTROL_MANAGER.Reset();
        GoAfterLooseBall(isOwnError: false);
    }

    /// <param name="isOwnError">He has dropped the ball himself, so the runners think again.</param>
    void GoAfterLooseBall(bool isOwnError)
    {
        var pickUp = LOSE_BALL_CATCH_MANAGER;
        if (pickUp.CatchPlayer is not { } fielder || Ball is not { } ball)
            return;
        ACT_MANAGER.CatchAct(fielder, CurTime, ball, pickUp.Info, true);
        fielder.State = DEFENSE_STATE_TYPE.LoseBallCatch;
        if (isOwnError)
            Info.SetHitBallCatchType(fielder.isInfielder ? HITBALL_CATCH_TYPE.HardInfieldGround : HITBALL_CATCH_TYPE.OutfieldHit_Long);
        TIME_EXPECT_MANAGER.ExpectTime_Simple(fielder, MBaseType.None);
        // The time is already on the defense clock, fixed when the pick-up was planned.
        InvokeAt(nameof(OnLoseBallCatch), OnLoseBallCatch, pickUp.Time);
    }

    void OnLoseBallCatch()
    {
        // The pick-up opens a new first play; with the flag still set, BaseDefense could take the
        // play as over and not throw.
        FirstDefenseAfterCatchDone = false;
        var pickUp = LOSE_BALL_CATCH_MANAGER;
        if (pickUp.CatchPlayer is not { model: not null } fielder)
            return;
        fielder.StopHeadLookAt();
        SetBallHavePlayer(fielder.DefenseRole);
        AttachBall(fielder.DefenseRole, BallAttachType.Glove);
        fielder.SetParameter("CatchEndType", pickUp.MotionData?.CatchEndType ?? 0);
        // The holder and the finished pick-up are set before BaseDefense, which acts for
        // BallHolder and returns at once unless IsPlayDone agrees.
        pickUp.SetPlayDone(true);
        FIELD_FORMATION_MANAGER.OnEventPlayer(FIELD_FORMATION_EVENT.LoseBall_Catch_End_Act, fielder, MBaseType.None, 0);
        PlayReserve();
        BaseDefense();
    }
}
