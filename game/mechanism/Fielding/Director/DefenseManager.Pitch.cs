/*
 * Runs the defence from the pitcher's wait to the catch, and through what can follow without fair
 * contact: steals, pick-offs, wild pitches, dropped third strikes and the home-run formation. The
 * entry points set shared state first (the clock CurTime, the ball holder, the flags in Info), and
 * then pass a formation event to FIELD_FORMATION_MANAGER. A pitch has a fixed order:
 * OnEnterThrowStart writes the catcher's parameters, OnCatcherCatchSetup reads one of them back to
 * time the catch, and calls delayed through DInvokeManager, keyed by method name, carry him
 * through the framing.
 */
using static E_PLAYER_POSITION;
using FormationEvent = Tarq.Mechanism.FIELD_FORMATION_EVENT;
using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tarq.Mechanism;

// The pitch, and the plays that start without a batted ball.
partial class DefenseManager
{
    /// <summary>Seconds after the catcher's catch begins.</summary>
    const float FramingStartDelay = 0.2f,
        FramingEndDelay = 1.25f;

    /// <summary>The catcher's motion is hurried by this factor once he has framed the pitch.</summary>
    const float AfterFramingSpeed = 10;

    /// <summary>The catcher's return throw: degrees, and momentum.</summary>
    const float ReturnThrowElevation = 20,
        ReturnThrowForce = 1.74f;

    /// <summary>Seconds until the catcher is out of his crouch on a steal.</summary>
    const float StealCatchMotionTime = 0.15f;

    static bool HasRunnersOn => AIFunc.GetRunnerCount(RunnerCountType.normal) >= 1;

    /// <summary>The pitcher's states end in 1 from the stretch, in 2 from the wind-up.</summary>
    static int PitchStance => HasRunnersOn ? 1 : 2;

    DPlayer? Pitcher => GetDPlayer(ePP_P);
    DPlayer? Catcher => GetDPlayer(ePP_C);

    /// <summary>
    /// Stops the play clock's run and puts the ball back in the pitcher's hand before his waiting
    /// pose starts. With setSign false the catcher is left as he is.
    /// </summary>
    public void OnEnterThrowWait(bool setSign)
    {
        Play = false;
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.PitcherThrow_Ready);
        AttachBall(ePP_P, BallAttachType.Hand);
        SetBallHavePlayer(ePP_P);

        Pitcher?.SetParameterFloat("PitchMotionSpeed", 1);
        Pitcher?.PlayAnimation($"DEFENDER.PITCHER.P_WAIT.P_wait_{PitchStance}", 0, 0);

        if (setSign && Catcher is { } catcher)
        {
            catcher.SetParameter("CatcherSignType", (int)AIFunc.GetCatcherSignType());
            catcher.SetTrigger("CatcherSign");
        }
    }

    /// <param name="indicatorPos">Where the catcher expects the pitch.</param>
    public void OnEnterThrowStart(Vector3 indicatorPos)
    {
        // Acts and triggers left from the last play are cleared before the new pose is set, or
        // they could break into it during the pitch.
        foreach (var fielder in Fielders)
        {
            fielder.ClearNotStartAct(D_ACT_TYPE.None, DPlayer.AllPending);
            AniParamFunc.ClearTriggers(fielder.GetActor());
            if (fielder.DefenseRole == ePP_P)
                fielder.PlayAnimation($"DEFENDER.PITCHER.P_THROW.P_throw_{PitchStance}", 0, 0);
            else if (fielder.DefenseRole == ePP_C)
                GiveTarget(fielder, indicatorPos);
            else
                fielder.SetReady(0, 0, bForce: true);
        }

        // From here until a catch or a steal names a holder the ball is nobody's, so PlayReserve
        // finds no fielder to play for. The clock restarts at zero, and times such as CurTime +
        // delay count from the start of the throwing motion.
        SetBallHavePlayer(ePP_NONE);
        CurTime = 0;
        Play = true;
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Pitcher_ThrowMotion_Start);
        if (Instance.OFFENSE_MANAGER.isStealScene)
            FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Runner_Steal);
    }

    /// <summary>The catcher sets up where he expects the pitch, and will catch it where it really goes.</summary>
    void GiveTarget(DPlayer catcher, Vector3 expected)
    {
        // The first lookup uses the expected point, and keeps just the motion type and the pose in
        // which he waits.
        AIFunc.GetCatcherCatchMotion(expected, out var motion, out _, out float readyX, out float readyY);
        catcher.SetParameter(nameof(E_PARAMETER_DEFENDER.CatcherCatchType), (int)motion);
        catcher.SetParameterFloat("CatcherCatchReadyX", readyX);
        catcher.SetParameterFloat("CatcherCatchReadyY", readyY);

        // The second lookup uses the spline's own end point at depth 0, and keeps the detail type
        // and the catch position. A pitch that misses its spot therefore shows him waiting in one
        // place and reaching to another.
        var actual = new Vector3(BALL_MANAGER.splineZeroPos, 0);
        AIFunc.GetCatcherCatchMotion(actual, out _, out var detail, out float catchX, out float catchY);
        catcher.SetParameter(nameof(E_PARAMETER_DEFENDER.CatcherCatchDetailType), (int)detail);
        catcher.SetParameterFloat("CatcherCatchX", catchX);
        catcher.SetParameterFloat("CatcherCatchY", catchY);

        // Framing starts from where the ball is really caught, not from where it was expected.
        AIFunc.GetFramingRate(catchX, catchY, out float framedX, out float framedY);
        catcher.SetParameterFloat("CatcherFramingX", framedX);
        catcher.SetParameterFloat("CatcherFramingY", framedY);

        // CatcherCatchFramingEnd left this at AfterFramingSpeed on the pitch before, so it has to
        // return to 1.
        catcher.SetParameterFloat("CatcherCatchEndMotionSpeed", 1);
        catcher.SetParameterBool(nameof(E_PARAMETER_DEFENDER.bPitcherThrow), true);
        // The trigger goes last, so that the motion it starts finds the parameters above already
        // set.
        catcher.SetTrigger("CatcherCatchReadyTrigger");
    }

    /// <summary>
    /// Needs the detail type that GiveTarget wrote, so it must come after OnEnterThrowStart. The
    /// wait is the ball's travel time less the time the motion takes to reach the catch: with 0.5 s
    /// of travel and a 0.2 s motion he starts after 0.3 s, and glove and ball meet.
    /// </summary>
    public void OnCatcherCatchSetup()
    {
        if (Catcher is not { } catcher)
            return;
        int detail = catcher.GetParameter(nameof(E_PARAMETER_DEFENDER.CatcherCatchDetailType));
        DInvokeManager.Invoke(nameof(OnCatcherCatch), OnCatcherCatch, Info.pitchBallReachTime - AIFunc.GetCatcherCatchMotionTime(detail));
    }

    /// <summary>
    /// Both framing calls count from this trigger, not from each other. He holds the frame at
    /// normal speed from 0.2 s to 1.25 s, and the rest of the motion then runs ten times as fast.
    /// </summary>
    void OnCatcherCatch()
    {
        if (Catcher is not { } catcher)
            return;
        catcher.SetTrigger("CatcherCatchTrigger");
        DInvokeManager.Invoke(nameof(CatcherCatchFramingStart), CatcherCatchFramingStart, FramingStartDelay);
        DInvokeManager.Invoke(nameof(CatcherCatchFramingEnd), CatcherCatchFramingEnd, FramingEndDelay);
    }

    void CatcherCatchFramingStart() => Catcher?.SetParameterFloat("CatcherCatchEndMotionSpeed", 1);

    void CatcherCatchFramingEnd() => Catcher?.SetParameterFloat("CatcherCatchEndMotionSpeed", AfterFramingSpeed);

    public Vector3 pitchersPlace => FIELD_FORMATION_MANAGER.pitchersPlace;

    /// <summary>A foul was called: pitcher and catcher make ready for the next pitch.</summary>
    public void GetSetAgain()
    {
        const float fade = 0.35f;
        // A foul along the line lets him turn to it only later.
        Pitcher?.CancelPosesFrom(DPlayer.AllPending);
        Pitcher?.GetActor()?.animator?.CrossFade("DEFENDER.PITCHER.P_RETURN.P_return", fade);
        Catcher?.GetActor()?.animator?.CrossFade("DEFENDER.CATCHER.C_READY.HD_ready", fade);
    }

    /// <summary>To first or third the ball goes after a strikeout. It is only for show.</summary>
    public void OnCatcherReturnBall(int returnBase)
    {
        // Any base other than 1 or 3 sends the ball back to the pitcher.
        var receiver = GetDPlayer(
            returnBase switch
            {
                3 => ePP_3B,
                1 => ePP_1B,
                _ => ePP_P,
            }
        );
        if (Catcher is not { model: not null } catcher || receiver == null)
            return;
        // The direction is taken between the feet, since the throw's rise comes separately from
        // ReturnThrowElevation.
        var direction = (receiver.FootStepPos - catcher.FootStepPos).Normalized();
        BALL_MANAGER.MakeDirectionalThrowBall(catcher.ThrowHandPos, direction, ReturnThrowElevation, ReturnThrowForce);

        // Momentum divided by mass is the launch speed, and the cosine keeps its horizontal part,
        // about 0.94 of it at 20 degrees. The distance is flat as well, so distance / speed
        // estimates the flight time, with the horizontal speed taken as constant.
        float speed = ReturnThrowForce / BallPhysicsUtil.cfBallMass * MathF.Cos(ReturnThrowElevation * Angles.toRadians);
        float distance = (receiver.GlovePos - catcher.ThrowHandPos).Flat().Length();
        // A receipt still waiting from an earlier return throw belongs to another receiver and
        // another flight, so it is dropped first.
        DInvokeManager.RemoveInvoke(nameof(CatchReturnedBall));
        DInvokeManager.Invoke(nameof(CatchReturnedBall), () => CatchReturnedBall(receiver), distance / speed);
    }

    /// <summary>The camera may be on somebody else, and stays there.</summary>
    void CatchReturnedBall(DPlayer receiver)
    {
        // By now something else may have been done with the ball. The type check keeps a late call
        // from pulling it out of another play into this glove.
        if (BALL_MANAGER.ballType == BallType.DirectionThrowBall && receiver.model?.glove is { } glove)
            BALL_MANAGER.CatchTheBall(glove);
    }

    public void OnSteal()
    {
        Pitcher?.SetMoundCheckException(false);
        Info.SetStealOrHoldOrWildPitch(true);
        // The formation and the fielders must get the old clock value before it is set to zero, as
        // they need it to shift the times they have stored. Swapped, they would all be handed 0.
        FIELD_FORMATION_MANAGER.ReCalcCurTime(CurTime);
        foreach (var fielder in DefensePlayer)
            fielder?.ReCalcCurTime(CurTime);
        CurTime = 0;
        FIELD_FORMATION_MANAGER.Set_Behaviour_ByHost = true;
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Steal_Defense);

        SetBallHavePlayer(ePP_C);
        AttachBall(ePP_C, BallAttachType.Glove);
        if (Catcher is { } catcher)
        {
            // The clock is 0 here, so the delay itself becomes the moment at which he may throw.
            // With a delay he counts as holding the ball until then; without one he is in the
            // CatcherCatch state at once.
            float delay = catcher.Catcher_Steal_Throw_Delay;
            catcher.CatchDelayEndTime = CurTime + delay;
            catcher.State = delay > 0 ? State.HaveBall : State.CatcherCatch;
            catcher.EndMotionTime = CurTime + StealCatchMotionTime;
            EndCatch(catcher, CatchEnd.CatcherStandsUp, FormationEvent.Throw_Catch_End_Act);
            BaseDefense();
        }
        SetPlay(true);
        // The other client's throw to the base may have arrived already. It can be played now
        // because the catcher was made the holder above, and PlayReserve matches on the holder's
        // role.
        PlayReserve();
    }

    /// <summary>The pitcher steps off.</summary>
    public void OnHold_Event()
    {
        // ChooseRoundingPartner looks at this kind of play too, and then sends the casual throw to
        // the pitcher first.
        Info.SetStealOrHoldOrWildPitch(true);
        CurTime = 0;
        SetBallHavePlayer(ePP_P);
        if (Pitcher is { } pitcher)
        {
            pitcher.SetMoundCheckException(false);
            pitcher.State = State.PitcherHold;
        }
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Pitcher_Hold);
        SetPlay(true);
    }

    /// <summary>The pick-off throw.</summary>
    public void OnHold_Throw(MBaseType Base)
    {
        FIELD_FORMATION_MANAGER.Set_Behaviour_ByHost = true;
        // The expected times must be worked out before GetExpectDefense is asked for the play at
        // this base. The client in control makes the throw, and if no play is expected there, none
        // is made. The runners get ready here, but start to run when OnThrowBallStart releases a
        // hold throw.
        TIME_EXPECT_MANAGER.ExpectTime_Simple(BallHolder, MBaseType.None);
        Info.HoldBase = Base;
        AIFunc.OnHold_RunnerSet();
        Instance.EVENT_MANAGER.OnEvent_Coach(COACH_EVENT_TYPE.Hold, (int)Base);
        if (IsMyClientControl() && TIME_EXPECT_MANAGER.GetExpectDefense(Base) is { } pickOff)
            Play_Throw(pickOff);
    }

    public void OnWildPitch()
    {
        // The ball gets away in every case. The chase needs a runner on base; with the bases empty
        // the catcher at most shows the bHit reaction, and his state stays as it was.
        LetPitchGetAway();
        if (HasRunnersOn)
            ChasePitch(FormationEvent.Wild_Pitch);
        else if (!AIFunc.IsNoRunner_NoBlock())
            Catcher?.SetParameterBool("bHit", true);
    }

    /// <summary>The third strike gets past the catcher.</summary>
    public void OnNotOut_WildPitch()
    {
        Info.SetNotOut(true);
        LetPitchGetAway();
        ChasePitch(FormationEvent.NotOut);
    }

    /// <summary>The third strike is blocked in the dirt.</summary>
    public void OnNotOut_Blocked()
    {
        // Unlike OnNotOut_WildPitch this launches no loose ball: the catcher keeps it and is named
        // the holder.
        MarkWildPitch();
        Info.SetNotOut(true);
        SetBallHavePlayer(ePP_C);
        FIELD_FORMATION_MANAGER.Set_Behaviour_ByHost = true;
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.NotOut);
        TIME_EXPECT_MANAGER.ExpectTime_Simple(Catcher, MBaseType.None);
        // He may be throwing at a stealer already.
        if (Catcher is not { } catcher || THROW_MANAGER.IsPending)
            return;

        // With runners on he stands up and the idle check follows. With the bases empty the batter
        // is the one runner left to put out, so the play is looked for at first base.
        if (HasRunnersOn)
        {
            catcher.State = State.HaveBall;
            EndCatch(catcher, CatchEnd.CatcherStandsUp, FormationEvent.Throw_Catch_End_Act);
            CATCH_IDLE_MANAGER.Setup(catcher, DDefine.Idle_Check_Time_NotOut);
        }
        else
        {
            catcher.State = State.NotOutBlock;
            BaseDefense(MBaseType.Base1);
        }
    }

    static void MarkWildPitch()
    {
        Info.SetHitBallCatchType(HITBALL_CATCH_TYPE.WildPitch, HITBALL_CATCH_TYPE.WildPitch);
        Info.SetStealOrHoldOrWildPitch(true);
    }

    /// <summary>
    /// Turns the pitch into a loose ball. It is released and launched again from the same point,
    /// with the angles and power in Info, by the call that serves for batted balls.
    /// </summary>
    void LetPitchGetAway()
    {
        MarkWildPitch();
        SetBallHavePlayer(ePP_NONE);
        var start = Info.wildPitchStartPos;
        BALL_MANAGER.OnLoseBall(start);
        BALL_MANAGER.MakeHitBall(start, Info.wildPitchLHDegeree, Info.wildPitchLRDegeree, Info.wildPitchPower, false, 0, 0);
    }

    /// <summary>
    /// LetPitchGetAway must have run, because the catch is set up against the flight of the ball as
    /// it is now. Without a catcher or a ball nothing happens, not even the formation event.
    /// </summary>
    void ChasePitch(FormationEvent reason)
    {
        if (Catcher is not { } catcher || Ball is not { } ball)
            return;

        catcher.SetReady(Info.wildPitchLRDegeree, Info.wildPitchLHDegeree, bForce: true);
        // The same Wild_Pitch_Delay goes to the chase and to the catcher's own formation event
        // below, so that the two stay in step.
        LOSE_BALL_CATCH_MANAGER.Setup_CatchMiss(catcher, ball, DDefine.Wild_Pitch_Delay, true);
        FIELD_FORMATION_MANAGER.Set_Behaviour_ByHost = true;
        FIELD_FORMATION_MANAGER.OnEvent(reason);
        FIELD_FORMATION_MANAGER.OnEventPlayer(FormationEvent.Catch_Miss_CatchPlayer, catcher, MBaseType.None, DDefine.Wild_Pitch_Delay);
        catcher.State = State.LoseBallCatch;
        TIME_EXPECT_MANAGER.ExpectTime_Simple(catcher, MBaseType.None);
    }

    public void OnStrikeOut()
    {
        if (IsSideRetired)
            FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Inning_End);
    }

    public void OnHomeRun()
    {
        // If the stadium has no such formation the shift is skipped, but the fielders are still
        // reset and sent to idle.
        SetFormationShift((int)AIDefenseConstTBL.GetData(AIDefenseConstantsType.HomeRun_Formation_ID), true);
        foreach (var fielder in DefensePlayer)
        {
            fielder?.Reset(true);
            fielder?.SetTrigger("Idle");
        }
    }

    public void SetFormationShift(int formationGroupTID, bool bHomerunFormation)
    {
        // Without data for this stadium and group the current formation and its ID stay as they
        // are.
        if (DefenseFormationTBL.GetFormationData_ByGroupTID(Info.stadiumTID, formationGroupTID) is not { } shift)
            return;
        CurrentFormationID = formationGroupTID;
        FIELD_FORMATION_MANAGER.Reset(ResetBaseOwner: false, ResetRecivedPacket: false);
        FIELD_FORMATION_MANAGER.OnFormationShift(
            shift,
            bHomerunFormation,
            Instance.GetRunner(ePP_RUNNER_1B),
            Instance.GetRunner(ePP_RUNNER_3B)
        );
    }

    public void OnRunnerRun(MBaseType Base)
    {
        // Goes on when a runner is heading for the base and isn't stealing. No runner at all fails
        // the pattern as well, and the batter's run to first is left out.
        if (Base == MBaseType.Base1 || RunnerChecks.HeadingFor(Base) is not { isSteal: false })
            return;
        // OnEvent is given no base here, so ParameterBase has to be set before it.
        FIELD_FORMATION_MANAGER.ParameterBase = Base;
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Runner_Start_To_Base);
    }

    public void OnRunnerArrive(MBaseType Base)
    {
        FIELD_FORMATION_MANAGER.ParameterBase = Base;
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Runner_Reach_Base);
    }
}
