using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// A batted ball from the swing to the glove. While the bat is on its way the fielders begin a provisional catch; at contact
// they are put back, and the defense is played for real.
public sealed partial class DefenseManager
{
    public const string InfielderWaitState = "DEFENDER.DEFENSE.READY.Infielder_Defense_Wait1";

    /// <summary>Seconds after contact by which the fielders have read the ball.</summary>
    const float HitExpectTime = 0.5f;

    /// <summary>The moment of contact becomes time 0.</summary>
    /// <param name="delay">
    /// Seconds for which the other client's swing was on its way. Who runs to cover a stolen base has gone on since, but the catch was planned
    /// for where he was.
    /// </param>
    public void OnHit(float delay = 0)
    {
        FIELD_FORMATION_MANAGER.Set_Behaviour_ByHost = Info.isFoul;
        FirstDefenseAfterCatchDone = false;
        Info.SetStealOrHoldOrWildPitch(false);
        Info.SetNotOut(false);
        SetBallHavePlayer(ePP_NONE);
        FIELD_FORMATION_MANAGER.ReCalcCurTime(CurTime);
        GetDPlayer(ePP_P)?.RecordThrowNormalizedTime();
        GetDPlayer(ePP_C)?.SetReady(Info.LRValue, Info.LHValue);
        foreach (var fielder in Fielders)
        {
            fielder.RecordPosition(DEFENSE_REWIND_TIMING.Timing_Ball_Hit, delay);
            fielder.ReCalcCurTime(CurTime);
        }
        CurTime = 0;
    }

    public void OnHitDefenseSetup()
    {
        if (IsReplayPlaying() && Info.OffenseControlType == MControlType.Replay_Playing)
            return;
        SendCatcher(DecideCatcher());
    }

    /// <summary>For the other client's batter, whose message has brought the plan.</summary>
    public void OnHitDefenseSetup_Network()
    {
        if (Info.hitResult == HitResult.Homerun)
            Info.SetHitBallCatchType(HITBALL_CATCH_TYPE.HomeRun);
        SendCatcher(HIT_CATCH_MANAGER.SetupDone ? HIT_CATCH_MANAGER.CatchPlayer : null);
    }

    void SendCatcher(DPlayer? catcher)
    {
        Info.SetHitCatchPlayer(catcher?.DefenseRole ?? ePP_NONE);
        if (catcher == null)
        {
            FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.Batter_Hit);
            return;
        }
        catcher.BallHaveTime = HIT_CATCH_MANAGER.Time;
        OnHitActionStart(false);
        FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.Batter_Hit);
        TIME_EXPECT_MANAGER.ExpectTime_Simple(catcher, MBaseType.None);
        if (HIT_CATCH_MANAGER is { IsFly: true, IsCatchFail: false })
            Info.SetHitResult(HitResult.FlyOut);
        if (catcher.DefenseRole == ePP_C)
            Instance.EVENT_MANAGER.OnEvent_Defense(DEFENSE_EVENT_TYPE.Catcher_Camera_Parts_Set, 1);
    }

    /// <returns>Null if nobody plays the ball.</returns>
    DPlayer? DecideCatcher()
    {
        if (Info.hitResult is HitResult.BuntOut or HitResult.Homerun || Ball is not { } ball)
        {
            Info.SetHitBallCatchType(Info.hitResult == HitResult.Homerun ? HITBALL_CATCH_TYPE.HomeRun : HITBALL_CATCH_TYPE.None);
            return null;
        }
        if (Info.hitResult != HitResult.Foul)
            HIT_CATCH_MANAGER.OnHit(ball);
        else
        {
            HIT_CATCH_MANAGER.OnHit_Foul(ball);
            if (!HIT_CATCH_MANAGER.SetupDone)
                return null;
        }

        var catchType = AIFunc.Decide_Hit_Catch_Type();
        Info.SetHitBallCatchType(catchType, AIFunc.Hit_Catch_Type_First_Decision(catchType));
        if (HIT_CATCH_MANAGER.SetupDone && Info.hitResult == HitResult.GroundDouble)
        {
            bool isCutOff = Utility.IsFloor(HIT_CATCH_MANAGER.CatchPos) && TimeOfLeavingField(ball) > HIT_CATCH_MANAGER.Time;
            if (isCutOff)
                Info.SetHitResult(HitResult.GroundBall);
            else
                HIT_CATCH_MANAGER.Reset();
        }
        return HIT_CATCH_MANAGER.SetupDone ? HIT_CATCH_MANAGER.CatchPlayer : null;
    }

    /// <summary>When a ball bounces over the outfield fence, or into the stands beside the lines.</summary>
    static float TimeOfLeavingField(BallPhysics ball) =>
        !ball.IsOverFence(out _) && ball.IsOutSideFenceAfterFair(out int arc) ? ball.GetImpactTime(arc) : ball.GetOverFenseTime();

    /// <summary>Sends the catcher to the ball.</summary>
    /// <param name="InvokeCatchFunction">The catch counts; otherwise it is only shown until the rewind.</param>
    void OnHitActionStart(bool InvokeCatchFunction)
    {
        CurTime = 0;
        var plan = HIT_CATCH_MANAGER;
        if (plan.CatchPlayer is not { } catcher || Ball is not { } ball)
            return;
        plan.SetMoveEndTime(ACT_MANAGER.CatchAct(catcher, CurTime, ball, plan.Info, false));
        catcher.State = DEFENSE_STATE_TYPE.HitCatch;
        if (!InvokeCatchFunction)
        {
            InvokeAt("OnTempCatch", OnBeforeRewindCatch, plan.Time);
            return;
        }

        if (plan.IsFumble)
        {
            InvokeAt(nameof(OnHitCatchError), OnHitCatchError, plan.Time);
            InvokeAt(nameof(OnHitCatchError_Action), OnHitCatchError_Action, plan.Time + DDefine.LoseBallDelay);
        }
        else if (plan.IsOutFielderDivingFail)
            InvokeAt(nameof(OnHitCatchDivingFail), OnHitCatchDivingFail, plan.Time);
        else if (plan.IsFenceHitCatchFail)
            InvokeAt(nameof(OnHitCatchFenceHitFail), OnHitCatchFenceHitFail, plan.Time);
        else if (plan.IsFoulFenceHitCatchFail)
            InvokeAt(nameof(OnHitCatchFoulFenceHitFail), OnHitCatchFoulFenceHitFail, plan.Time);
        else
        {
            InvokeAt(nameof(OnHitCatch), OnHitCatch, plan.Time);
            InvokeAt(nameof(OnHitCatchEnd), OnHitCatchEnd, catcher.CatchDelayEndTime);
        }
        InvokeAt(nameof(OnCatchMoveDone), OnCatchMoveDone, plan.MoveEndTime);
    }

    void OnBeforeRewindCatch()
    {
        if (HIT_CATCH_MANAGER.CatchPlayer is not { } catcher)
            return;
        AttachBall(catcher.DefenseRole, BallAttachType.Glove);
        catcher.SetParameter("CatchEndType", HIT_CATCH_MANAGER.MotionData?.CatchEndType ?? 0);
        if (!HIT_CATCH_MANAGER.IsToEndMotion)
            FIELD_FORMATION_MANAGER.OnEventPlayer(FIELD_FORMATION_EVENT.Hit_Catch_End_Act, catcher, MBaseType.None, 0);
    }

    public void OnRewind(DEFENSE_REWIND_TIMING timing)
    {
        if (timing != DEFENSE_REWIND_TIMING.Timing_Ball_Hit)
            return;
        isAfterRewind = true;
        CurTime = 0;
        ResetPlaysAfterCatch();
        FIELD_FORMATION_MANAGER.Reset(ResetBaseOwner: false, ResetRecivedPacket: false);
        FIELD_FORMATION_MANAGER.Set_Behaviour_ByHost = true;
        HIT_CATCH_MANAGER.SetPlayDone(false);
        foreach (var fielder in Fielders)
            Rewind(fielder, timing);
        FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.Batter_Hit_Rewind);
        FIELD_FORMATION_MANAGER.Update(CurTime, null);
        InvokeAt(nameof(OnHitExpectDone), OnHitExpectDone, HitExpectTime);

        bool isDead = Info.hitResult is HitResult.BuntOut or HitResult.Homerun or HitResult.GroundDouble;
        if (isDead || (Info.hitResult == HitResult.Foul && !HIT_CATCH_MANAGER.IsFly))
            return;
        OnHitActionStart(true);
        TIME_EXPECT_MANAGER.ExpectTime_Simple(HIT_CATCH_MANAGER.CatchPlayer, MBaseType.None);
        SetupHitCommentary();
    }

    /// <summary>Puts a fielder back where he stood when the swing began. The pitcher just finishes his motion.</summary>
    static void Rewind(DPlayer fielder, DEFENSE_REWIND_TIMING timing)
    {
        fielder.ClearNotStartAct(D_ACT_TYPE.None, DPlayer.AllPending);
        if (fielder.DefenseRole == ePP_P)
        {
            // Where he was going is planned again, here or by the other client.
            fielder.ClearMovemet();
            return;
        }
        AniParamFunc.ClearTriggers(fielder.GetActor());
        fielder.SetParameterBool("ShouldRotate_OnExit", false);
        fielder.SetReady(Info.LRValue, Info.LHValue, bForce: true);
        fielder.animator?.AnnounceJump();
        fielder.SetPosition(fielder.GetRecordPosition(timing));
        fielder.SetRotation(fielder.GetRecordRotation(timing));
        // His way is planned from his feet, which must not be those of a dive that he has yet to make.
        fielder.animator?.Advance(0);
    }

    void OnHitCatch()
    {
        var plan = HIT_CATCH_MANAGER;
        if (plan.CatchPlayer is not { model: not null } catcher)
            return;
        catcher.StopHeadLookAt();
        SetBallHavePlayer(catcher.DefenseRole);
        PlayReserve();
        AttachBall(catcher.DefenseRole, plan.IsHandCatchMotion ? BallAttachType.Hand : BallAttachType.Glove);
        if (plan.CatchType is >= DEFENSE_HIT_CATCH_TYPE.Fly_Easy and <= DEFENSE_HIT_CATCH_TYPE.Fly_FenceHit)
        {
            Instance.CALLBACK_MANAGER.OnJudgeReport(AI_REPORT.eAR_FLY_CATCH, catcher.DefenseRole, MBaseType.None);
            Instance.EVENT_MANAGER.OnEvent_Coach(COACH_EVENT_TYPE.CatchFlyBall, Utility.HitballCatchFail() ? 1 : 0);
        }

        catcher.SetParameter("CatchEndType", plan.MotionData?.CatchEndType ?? 0);
        bool isSideOut = Info.outCount >= 3;
        if (plan.IsToEndMotion)
        {
            FirstDefenseAfterCatchDone = true;
            Play_Rounding(catcher, CurTime + DDefine.Default_Rounding_Start_Delay);
        }
        else if (!isSideOut)
            FIELD_FORMATION_MANAGER.OnEventPlayer(FIELD_FORMATION_EVENT.Hit_Catch_End_Act, catcher, MBaseType.None, 0);
        FIELD_FORMATION_MANAGER.OnEvent(isSideOut ? FIELD_FORMATION_EVENT.Inning_End : FIELD_FORMATION_EVENT.Hit_Ball_Catch);
        BaseDefenseBeforeCatchDelay();

        bool isNice = plan.IsDivingCatchMotion || (plan.IsLinedrive && plan.IsFly);
        Instance.CALLBACK_MANAGER.PlayCommentary(isNice ? Mechanism_Commentary.NiceCatch : Mechanism_Commentary.HitCatch);
        if (plan.IsFly)
            Instance.CALLBACK_MANAGER.PlayEffectSound(Mechanism_Effect_Sound.DefenseCatch);
    }

    void OnHitCatchEnd()
    {
        HIT_CATCH_MANAGER.SetPlayDone(true);
        if (THROW_MANAGER.SetupDone)
            return;
        PlayReserve();
        BaseDefense();
    }

    void OnCatchMoveDone() => FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.Hit_Ball_Catcher_Arrive_Position);

    void OnHitExpectDone() => FIELD_FORMATION_MANAGER.OnEvent(FIELD_FORMATION_EVENT.Hit_Ball_Expect_Done);

    /// <summary>A hit is called once the ball has both landed and left the infield.</summary>
    void SetupHitCommentary()
    {
        if (HIT_CATCH_MANAGER is not { IsFly: false, CatchPlayer.isInfielder: false } || Ball is not { } ball)
            return;
        float throughInfield = ball.Calc_Distance_Time(DDefine.Infielder_Catch_Max_Dist);
        float time = throughInfield > 0 ? MathF.Min(throughInfield, HIT_CATCH_MANAGER.Time) : HIT_CATCH_MANAGER.Time;
        InvokeAt(nameof(HitCommentary), HitCommentary, MathF.Max(time, ball.GetImpactTime(0)));
    }

    void HitCommentary() => Instance.CALLBACK_MANAGER.PlayCommentary(Mechanism_Commentary.Hit);
}
