/*
 * Takes a throw from decision to receipt. Play_Throw fills THROW_MANAGER and THROW_CATCH_MANAGER,
 * and Throw_Action schedules the motion and the release. OnThrowBallStart plans the path, launches
 * the ball and schedules either OnThrowCatch or OnThrowCatchMiss by its flight time. OnThrowCatch
 * makes the receiver the holder and leads on to the next play or to a rounding throw. The two
 * managers' records are shared by all these steps, so a new setup replaces the throw before it.
 */
using Behaviour = Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;
using FormationEvent = Tarq.Mechanism.FIELD_FORMATION_EVENT;

namespace Tarq.Mechanism;

// A throw: decision, motion, release and receipt.
partial class DefenseManager
{
    /// <summary>Seconds before the release.</summary>
    const float ThrowSoundLead = 0.25f;

    /// <summary>Seconds after the release at which those whom the throw has passed by stand down.</summary>
    const float AfterThrowDelay = 1;

    /// <summary>How a receiving motion moves the point at which the ball arrives: its table's "AdjustCalcType".</summary>
    enum CatchAdjustment
    {
        BesideTarget = 1,
        HeightOnly = 2,
        BesideReceiver = 3,
    }

    public void Play_Throw(DBaseDefenseTimeInfo play)
    {
        // The tagger is about to throw, so his tag ends first, without a search for another play.
        if (TAG_MANAGER.IsPending)
            CancelTag(false);
        if (play.Base == MBaseType.Juggle)
        {
            Play_Throw_Juggle(play);
            return;
        }
        CancelRoundingReady();

        // Relies on the order of MBaseType: values below Relay are taken as throws to a base.
        bool onBase = play.Base < MBaseType.Relay;
        THROW_MANAGER.Setup(play, onBase);
        if (!THROW_MANAGER.SetupDone)
            return;

        var info = THROW_MANAGER.Info;
        // The reach time now comes from the throw that was really set up. It must be written
        // before the check for a close play at home, which uses play.GetReachTime().
        play.ReachTime = DThrowFunc.Adjust_RealReachTime(info, info.Time);
        play.ActionStartTime = info.BallStartTime;
        var closePlay = AIFunc.IsBangBangPlayAtHomeTag(
            info.TargetBase,
            info.IsThrowWide,
            play.GetReachTime() - CurTime,
            out var closeRunner
        );
        if (closePlay != HOME_BASE_TAG_TYPE.None)
            CurTurn_BangBangPlay = true;

        Throw_Action();
        bool endsPlay = RunnerChecks.IsLastPlayAt(play.Base);
        THROW_CATCH_MANAGER.Setup(play, CurTime, onBase, play.ThrowError, endsPlay, info.IsToss, closePlay, closeRunner);
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Throw_Decision);
        // Sent last, when both the throw and its receipt are filled in.
        Ports.OnSend_N_MATCH_DEFENDER_THROW(info, THROW_CATCH_MANAGER.Info);
    }

    /// <summary>Starts the throw that is set up, in place of any that hasn't left the hand.</summary>
    public void Throw_Action()
    {
        // Removed before the setup is checked, so an old throw stops even when the new one
        // couldn't be set up.
        DInvokeManager.RemoveInvoke(nameof(OnThrowMotionStart));
        DInvokeManager.RemoveInvoke(nameof(OnThrowBallStart));
        if (!THROW_MANAGER.SetupDone)
            return;

        var info = THROW_MANAGER.Info;
        FIELD_FORMATION_MANAGER.RemoveReserveFormationBehaviour(info.Player, CurTime, false);
        ACT_MANAGER.ThrowAct(info);
        // A motion whose time has passed starts straight away. The release keeps its own absolute
        // time, so a late start doesn't push it back.
        if (info.Time < CurTime)
            OnThrowMotionStart();
        else
            InvokeAt(nameof(OnThrowMotionStart), OnThrowMotionStart, info.Time);
        InvokeAt(nameof(OnThrowBallStart), OnThrowBallStart, info.BallStartTime);
        InvokedThrowStartTIme = info.BallStartTime;
    }

    void OnThrowMotionStart()
    {
        var info = THROW_MANAGER.Info;
        // The throw may have been dropped or finished while this call was waiting.
        if (!THROW_MANAGER.IsPending || info.Player is not { } thrower)
            return;

        if (!info.IsRounding)
            Ports.PlayCommentary(info.IsHold ? Mechanism_Commentary.Hold : Mechanism_Commentary.Throw);
        if (THROW_MANAGER.IsAttachBall)
            AttachBall(thrower.DefenseRole, THROW_MANAGER.IsGloveThrow ? BallAttachType.Glove : BallAttachType.Hand);
        if (!info.IsToss)
            InvokeAt(nameof(ThrowSound), ThrowSound, info.BallStartTime - ThrowSoundLead);
    }

    static void ThrowSound() => Ports.PlayEffectSound(Mechanism_Effect_Sound.DefenseThrow);

    /// <summary>The release: launches the ball from where the hand really is, and times the receipt by its flight.</summary>
    void OnThrowBallStart()
    {
        var info = THROW_MANAGER.Info;
        var receipt = THROW_CATCH_MANAGER.Info;
        if (Ball is not { } ball || !THROW_MANAGER.SetupDone || info.Player is not { } thrower)
            return;

        if (info.IsHold)
        {
            Instance.EVENT_MANAGER.OnEvent_Offense(OFFENSE_EVENT_TYPE.PitcherThrowMotionStart, 1);
            AIFunc.OnHold_RunnerRun();
        }
        // An outfielder's wide throw stays wide. For an infielder the flag is exchanged for a
        // bounce and a missed catch, so OnThrowCatchMiss is scheduled below in place of
        // OnThrowCatch.
        if (info.IsThrowWide && thrower.isInfielder)
        {
            // An infielder's bad throw goes into the dirt and gets away.
            info.IsThrowWide = false;
            info.IsThrowBound = receipt.IsCatchMiss = true;
        }

        var release = THROW_MANAGER.IsGloveThrow ? thrower.GlovePos : thrower.ThrowHandPos;
        // With his back to a wall, his arm reaches into it.
        if (!Utility.IsFloor_Sphere(release.Flat()))
            release = thrower.FootStepPos with { Y = release.Y };
        // Casual throws, tosses and throws to a running receiver fly without air resistance, and
        // PlanPath then plans them at an even speed.
        bool airResist = !(info.IsRounding || info.IsToss || receipt.IsRunCatch);
        // Must come before PlanPath, which plans for the reach time that may be raised here.
        if (!IsMyClientControl())
            WaitForReceiver();
        // PlanPath can move info.TargetPos, and leaves the angle and speed that Launch takes from
        // THROW_MANAGER. The target is therefore read again after it.
        PlanPath(release, airResist);
        Launch(release, info.TargetPos, airResist);
        // The receiver meets the ball an arm's length before the target, so the flight is timed to
        // that shorter distance.
        float flight = TimeToReceiver(ball, Vec.FlatDistance(release, info.TargetPos) - DDefine.ArmStretchLength);
        PrepareReceiver(ball.GetPosition(flight), flight);
        // Null means that the time found above still holds.
        if (THROW_CATCH_MANAGER.SetupDone)
            flight = AdjustToCatchMotion(ball, release, airResist) ?? flight;

        if (receipt.IsCatchMiss)
            DInvokeManager.Invoke(nameof(OnThrowCatchMiss), OnThrowCatchMiss, flight);
        else
            DInvokeManager.Invoke(nameof(OnThrowCatch), OnThrowCatch, flight);

        THROW_MANAGER.PlayDone = true;
        thrower.ForgetRounding();
        // While the ball is in the air it has no holder, so a reserved play waits until
        // OnThrowCatch names one.
        SetBallHavePlayer(E_PLAYER_POSITION.ePP_NONE);
        AnnouncePlayAt(receipt.TargetBase);
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Throw_Ball_Start);
        DInvokeManager.Invoke(nameof(OnAfterThrow), OnAfterThrow, AfterThrowDelay);

        if (!thrower.isInfielder)
            Ports.SetupThrowToInfieldCam(flight);
        Ports.OnSetCamTarget(ball.gameObject);
        Instance.JUDGE_MANAGER.Set_Addtional_Rotate_Behav(true);
    }

    /// <summary>
    /// The other client's throw may find its receiver farther from his base than he was there. The ball doesn't fly much ahead of him. His run
    /// counts from the release: the throw may have been told long before it.
    /// </summary>
    void WaitForReceiver()
    {
        const float longestRun = 1;
        var (info, receipt) = (THROW_MANAGER.Info, THROW_CATCH_MANAGER.Info);
        if (!info.IsOnBaseCatch || receipt.Player is not { } receiver)
            return;
        float run = Vec.FlatDistance(receiver.FootStepPos, info.TargetPos) / DActManager.LateRunCatchSpeed;
        float arrival = CurTime + MathF.Min(run, longestRun);
        // RealReachTime counts from the release, while ReachTime is a moment on the play clock.
        // Say the release is at 2.0 and the run takes 0.8 s: arrival is 2.8, so a RealReachTime of
        // 0.5 becomes 0.8 and a ReachTime of 2.5 becomes 2.8. The maximum keeps a slower throw as
        // slow as it was, and a run counts for at most one second.
        info.RealReachTime = MathF.Max(info.RealReachTime, arrival - info.BallStartTime);
        receipt.ReachTime = MathF.Max(receipt.ReachTime, arrival);
    }

    void PlanPath(Vector3 release, bool airResist)
    {
        var info = THROW_MANAGER.Info;
        float timeLeft = DThrowFunc.Adjust_RealReachTime(info, CurTime);
        if (!airResist)
        {
            // A bouncing throw is aimed at the ground, any other at head height, converted from
            // centimetres to metres.
            float height = info.IsThrowBound ? 0 : DDefine.Head_Hight_Catch_Height / Vec.CentimetresPerMetre;
            THROW_MANAGER.CalcDetailEvenSpeed(timeLeft, release, info.TargetPos, height);
            return;
        }

        var cover = FIELD_FORMATION_MANAGER.GetFormationBehaviour(THROW_CATCH_MANAGER.Player);
        bool isCovering =
            cover?.actionType
            is Behaviour.Approching_Base
                or Behaviour.Base_Ready_Throw
                or Behaviour.Base_Hold_Ready
                or Behaviour.Relay_Ready;
        // A receiver still on his way to cover the base gets the ball where his run will end, not
        // at the target chosen earlier.
        if (THROW_CATCH_MANAGER.Info.IsOnBaseCatch && isCovering)
            info.TargetPos = cover!.endPos;
        THROW_MANAGER.CalcDetail(timeLeft, release, -1, -1);
    }

    /// <summary>
    /// Uses the angle and speed of the latest CalcDetail or CalcDetailEvenSpeed, so one of them
    /// must run before each launch. MakeThrowBall is given momentum, hence speed times mass.
    /// </summary>
    void Launch(Vector3 release, Vector3 target, bool airResist)
    {
        var direction = (target - release).Flat();
        BALL_MANAGER.MakeThrowBall(
            release,
            direction.Normalized(),
            THROW_MANAGER.LH,
            THROW_MANAGER.SPEED * BallPhysicsUtil.cfBallMass,
            airResist
        );
        THROW_CATCH_MANAGER.SetBallDir(direction);
    }

    float PlannedTimeToReceiver => THROW_CATCH_MANAGER.Time - CurTime;

    /// <summary>The planned time stands in when the game runs too fast to watch, or the ball never gets that far.</summary>
    float TimeToReceiver(BallPhysics ball, float distance)
    {
        float flight = ball.Calc_Distance_Time(distance);
        return Clock.timeScale <= DDefine.Too_Fast_Timescale_Standard && flight > 0 ? flight : PlannedTimeToReceiver;
    }

    void PrepareReceiver(Vector3 catchPos, float flight)
    {
        var receipt = THROW_CATCH_MANAGER.Info;
        receipt.IsThrowWide = THROW_MANAGER.IsThrowWide && !receipt.IsCatchMiss;
        // A receiver who has to leave the base for a wide ball, or who misses it, can't make the
        // out by standing on it. OnThrowCatch reports a base catch by this flag.
        if (receipt.IsThrowWide || receipt.IsCatchMiss)
            receipt.IsOnBaseCatch = false;
        // A running catch keeps the motion it has, unless it is a pick-off. For the others the
        // height must be set before SelectMotion.
        if (!receipt.IsRunCatch || receipt.IsHold)
        {
            receipt.Height = catchPos.Y * Vec.CentimetresPerMetre;
            THROW_CATCH_MANAGER.SelectMotion();
            THROW_CATCH_MANAGER.SetupMotion();
        }

        receipt.ActionTime = CurTime + flight;
        if (!THROW_CATCH_MANAGER.SetupDone)
            return;
        if (receipt.IsThrowWide)
            FIELD_FORMATION_MANAGER.RemoveReserveFormationBehaviour(receipt.Player, CurTime, true);
        ACT_MANAGER.ThrowCatchAct(receipt, catchPos);
    }

    /// <summary>Launches the ball again, at the glove of a motion that reaches for it. Returns the flight time if that changed.</summary>
    float? AdjustToCatchMotion(BallPhysics ball, Vector3 release, bool airResist)
    {
        if (THROW_CATCH_MANAGER.Info is not { MotionInfo: { CatchPosAdjust: true } motion, Player: { } receiver })
            return null;

        // The table's offset is for a right-hander and is mirrored for a left-hander: 0.4 becomes
        // -0.4.
        float side = receiver.isLeftHand ? -motion.XAdjust : motion.XAdjust;
        var target = THROW_MANAGER.TargetPos;
        var line = (target - release).Flat();
        switch ((CatchAdjustment)motion.AdjustCalcType)
        {
            case CatchAdjustment.BesideTarget:
                target = CalculateUtility.CalcAdjustXZPosition(line, Vector3.UnitZ, target, side, 0);
                THROW_MANAGER.CalcDetail(PlannedTimeToReceiver, release, motion.YAdjust, motion.ZAdjust);
                Launch(release, target, airResist);
                // This case alone returns a new time, measured to the glove, which is ZAdjust in
                // front of the target.
                return TimeToReceiver(ball, Vec.FlatDistance(release, target) - motion.ZAdjust);

            case CatchAdjustment.BesideReceiver:
                // The offset is taken from the receiver's feet rather than the target; the rest is
                // the same as for HeightOnly.
                target = CalculateUtility.CalcAdjustXZPosition(line, receiver.FootStepPos, receiver.FootStepPos, side, 0);
                goto case CatchAdjustment.HeightOnly;

            case CatchAdjustment.HeightOnly:
                // Planned again for the same arrival time, so the caller keeps the flight time it
                // has.
                THROW_MANAGER.CalcDetailEvenSpeed(PlannedTimeToReceiver, release, target, motion.YAdjust);
                Launch(release, target, airResist);
                break;
        }
        return null;
    }

    void OnAfterThrow() => FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Throw_Ball_After);

    void OnThrowCatch()
    {
        Ports.PlayEffectSound(Mechanism_Effect_Sound.DefenseCatch);
        FirstDefenseAfterCatchDone = true;
        THROW_CATCH_MANAGER.PlayDone = true;

        // A waiting throw from the other client would overwrite the record before this catch is judged.
        var receipt = THROW_CATCH_MANAGER.Info.Copy();
        if (receipt.Player is not { } receiver)
            return;

        // The holder must be set before PlayReserve, which looks for a waiting play by his role.
        SetBallHavePlayer(receiver.DefenseRole);
        AttachBall(receiver.DefenseRole, receipt.AttachType);
        PlayReserve();
        if (receipt.IsOnBaseCatch && receipt.TargetBase.IsBase())
            Ports.OnJudgeReport(AI_REPORT.eAR_DEFENDER_BASE_CATCH, receiver.DefenseRole, receipt.TargetBase);

        // The play also ends with the last possible play at this base, unless a tag is still
        // needed or it is a close play at home.
        bool endsPlay =
            IsSideRetired || (RunnerChecks.IsLastPlayAt(receipt.TargetBase) && !receipt.IsTagNeed && !receipt.IsClosePlayAtHome);
        receiver.SetParameter("CatchEndType", (int)CatchEnd.None);
        // The catch-end motion is for a play that goes on. It is left out after a rounding throw,
        // a close play at home or a catch without a motion.
        if (IsSideRetired)
            FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Inning_End);
        else if (!endsPlay && receipt is { MotionInfo: not null, IsRounding: false, IsClosePlayAtHome: false })
            EndCatch(receiver, CatchEnd.AfterReceipt, FormationEvent.Throw_Catch_End_Act, receipt.TargetBase);
        receiver.SetParameterBool("ThrowCatchToEndMotion", endsPlay);

        if (endsPlay && !IsSideRetired && AIFunc.IsRunnerOut(E_PLAYER_POSITION.ePP_BATTER) && AIFunc.IsRunnerTurnEnd())
        {
            // If the user has reserved a base, the first pass sets the flag and falls through to
            // BaseDefense, which allows one more real throw. When that is caught the flag is set,
            // and the rounding starts.
            if (EndSituationOneMoreThrow || USER_CONTROL_MANAGER.ReservedBase == MBaseType.None)
            {
                Play_Rounding(receiver, CurTime + DDefine.Default_Rounding_Start_Delay);
                return;
            }
            EndSituationOneMoreThrow = true;
        }
        BaseDefense(arriveBase: receipt.TargetBase, fromThrowCatch: true);
    }
}
