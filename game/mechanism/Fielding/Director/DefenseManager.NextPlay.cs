using FormationEvent = Tarq.Mechanism.FIELD_FORMATION_EVENT;
using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tarq.Mechanism;

// What the fielder with the ball does next, and his run to a base.
partial class DefenseManager
{
    /// <summary>Seconds between stepping on a base and looking for the next play.</summary>
    const float AfterBaseReachDelay = 0.05f;

    static bool IsSideRetired => Info.outCount >= 3;
    static CallBackManager Ports => Instance.CALLBACK_MANAGER;

    DPlayer? BallHolder => GetDPlayer(BallHavePlayer);

    /// <summary>The first play was made, and nobody is running any more.</summary>
    bool IsPlayOver => FirstDefenseAfterCatchDone && Utility.IsEnableTurnEnd(false);

    bool CanStartPlay => !IsSideRetired && !THROW_MANAGER.IsPending && !RUN_TO_BASE_MANAGER.IsPending;

    /// <summary>Where the user has told his fielders to throw, until the ball is there.</summary>
    public MBaseType orderedBase =>
        USER_CONTROL_MANAGER.ReservedBase != MBaseType.None ? USER_CONTROL_MANAGER.ReservedBase
        : IsPlayerControl() && THROW_CATCH_MANAGER.IsPending ? THROW_CATCH_MANAGER.Base
        : MBaseType.None;

    public void OnBaseButton(MBaseType Base)
    {
        if (USER_CONTROL_MANAGER.OnBaseButton(Base))
            BaseDefense(Base);
    }

    /// <summary>Decides whether the holder throws, runs, tags or keeps the ball.</summary>
    /// <param name="UserControl">The base that the user chose.</param>
    /// <param name="arriveBase">The base at which the ball has just arrived.</param>
    void BaseDefense(MBaseType UserControl = MBaseType.None, MBaseType arriveBase = MBaseType.None, bool fromThrowCatch = false)
    {
        bool userChose = UserControl != MBaseType.None;
        if (!IsPlayDone(true, false, UserControl))
            return;
        if (!userChose)
            FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.BaseDefenseFunction);
        TIME_EXPECT_MANAGER.ExpectTime_Simple(BallHolder, MBaseType.None);
        if (!IsMyClientControl())
            return;

        var receipt = THROW_CATCH_MANAGER.Info;
        if (fromThrowCatch && receipt.IsClosePlayAtHome && TryTag(TIME_EXPECT_MANAGER.GetExpectDefense(MBaseType.BaseH), true))
            return;

        if (IsPlayOver && !(fromThrowCatch && receipt.IsHold) && !EndSituationOneMoreThrow)
        {
            if (!userChose)
                return;
            EndSituationOneMoreThrow = true;
        }
        if (!CanStartPlay)
            return;

        if (EndSituationOneMoreThrow && userChose)
            PlayOneMoreThrow(UserControl);
        else if (!receipt.IsRounding)
            ChooseAndPlay(UserControl, arriveBase, fromThrowCatch);
    }

    /// <summary>After the play the user still gets one throw, unless the ball is already going round the infield.</summary>
    void PlayOneMoreThrow(MBaseType target)
    {
        if (THROW_CATCH_MANAGER.Info.IsRounding && !DInvokeManager.IsInvoking(nameof(OnThrowBallStart)))
            return;
        if (
            target != MBaseType.Relay
            && TIME_EXPECT_MANAGER.GetExpectDefense(target) is { Type: State.Throw, Player.isInfielder: true } play
        )
            Play_Throw(play);
    }

    void ChooseAndPlay(MBaseType chosen, MBaseType arriveBase, bool fromThrowCatch)
    {
        var play = TIME_EXPECT_MANAGER.SelectBestDefense_Situation(IsPlayerControl(), arriveBase, false);
        if (TryTag(play, fromThrowCatch))
            return;
        if (play?.Type == State.Tag)
            play = null;

        if (IsPlayerControl() && chosen == MBaseType.None)
        {
            chosen = USER_CONTROL_MANAGER.ReservedBase;
            USER_CONTROL_MANAGER.Reset();
            if (chosen == MBaseType.None)
            {
                BallHolder?.State = State.HaveBall;
                return;
            }
        }
        if (chosen == MBaseType.Relay && Utility.IsInFielder(BallHavePlayer))
            return;
        if (chosen != MBaseType.None)
            play = TIME_EXPECT_MANAGER.GetExpectDefense(chosen);

        if (play == null)
        {
            BallHolder?.State = State.HaveBall;
            CATCH_IDLE_MANAGER.Setup(BallHolder, 0);
        }
        else if (play.Type is State.Throw or State.ThrowToRelay)
            Play_Throw(play);
        else if (play.Type == State.RunToBase)
            PlayRunToBase(play);
    }

    /// <summary>Right at the catch of a batted ball: starts a throw that needs no pause.</summary>
    void BaseDefenseBeforeCatchDelay()
    {
        TIME_EXPECT_MANAGER.ExpectTime_Simple(BallHolder, MBaseType.None);
        if (!IsMyClientControl() || IsPlayOver || !CanStartPlay || THROW_CATCH_MANAGER.Info.IsRounding)
            return;

        var play = TIME_EXPECT_MANAGER.SelectBestDefense_Situation(IsPlayerControl(), MBaseType.None, false);
        if (IsPlayerControl())
            play = TIME_EXPECT_MANAGER.GetExpectDefense(USER_CONTROL_MANAGER.ReservedBase);
        if (play is not { Type: State.Throw, CancelDelay: true })
            return;

        USER_CONTROL_MANAGER.Reset();
        HIT_CATCH_MANAGER.PlayDone = true;
        DInvokeManager.RemoveInvoke(nameof(OnHitCatchEnd));
        Play_Throw(play);
    }

    void PlayRunToBase(DBaseDefenseTimeInfo play)
    {
        RUN_TO_BASE_MANAGER.Setup(play);
        RunToBase_Action();
        FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Defender_Run_To_Base);
        if (RUN_TO_BASE_MANAGER.SetupDone)
            Ports.OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(RUN_TO_BASE_MANAGER.Info);
    }

    public void RunToBase_Action()
    {
        var run = RUN_TO_BASE_MANAGER;
        if (!run.SetupDone)
            return;
        if (TAG_MANAGER.IsPending)
            CancelTag(false);

        FIELD_FORMATION_MANAGER.RemoveReserveFormationBehaviour(run.Player, CurTime, false);
        ACT_MANAGER.RunToBaseAct(run.Info);
        InvokeAt(nameof(OnBaseReach), OnBaseReach, run.Time);
        InvokeAt(nameof(OnBaseReachNextDefense), OnBaseReachNextDefense, run.Time + AfterBaseReachDelay);
        AnnouncePlayAt(run.Base);
    }

    void OnBaseReach()
    {
        var run = RUN_TO_BASE_MANAGER;
        if (!run.SetupDone || run.Player is not { } carrier)
            return;

        FirstDefenseAfterCatchDone = true;
        if (run.Base.IsBase())
            Ports.OnJudgeReport(AI_REPORT.eAR_DEFENDER_BASE_CATCH, carrier.DefenseRole, run.Base);
        // The other client's carrier may throw before he has arrived here.
        if (carrier.State != State.Throw)
            carrier.State = State.HaveBall;
        run.PlayDone = true;
    }

    void OnBaseReachNextDefense()
    {
        var run = RUN_TO_BASE_MANAGER;
        if (IsSideRetired)
            FIELD_FORMATION_MANAGER.OnEvent(FormationEvent.Inning_End);
        else
            FIELD_FORMATION_MANAGER.OnEventPlayer(FormationEvent.Throw_Catch_End_Act, run.Player, run.Base, 0);
        BaseDefense(arriveBase: run.Base);
    }

    /// <summary>Lets the runner and the coaches react to a play at a base.</summary>
    public static void AnnouncePlayAt(MBaseType target)
    {
        AIFunc.SetRunnerMotionOnThrow(target);
        Instance.EVENT_MANAGER.OnEvent_Coach(COACH_EVENT_TYPE.StartDefense, (int)target);
    }

    /// <summary>Lets a fielder with the ball straighten up once his motion is over.</summary>
    public void EndCatch(DPlayer fielder, CatchEnd how, FormationEvent endAct, MBaseType at = MBaseType.None)
    {
        fielder.SetParameter("CatchEndType", (int)how);
        FIELD_FORMATION_MANAGER.OnEventPlayer(endAct, fielder, at, 0);
    }
}
