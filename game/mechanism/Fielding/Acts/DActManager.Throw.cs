using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tarq.Mechanism;

// The acts of throwing and of catching a throw.
partial class DActManager
{
    /// <summary>Seconds before the release by which a thrower has turned, unless his motion says otherwise.</summary>
    const float ThrowTurnLead = 0.2f;

    /// <summary>Seconds that a receiver takes to face the mound after the play.</summary>
    const float TurnToMoundTime = 1;

    /// <summary>Metres short of the base at which a throw is caught on the run.</summary>
    const float RunCatchShort = 0.7f,
        ForeHandRunCatchShort = 0.3f;

    /// <summary>Metres beside his line at which a runner takes a throw from the front.</summary>
    const float RunCatchSideStep = 0.2f;

    /// <summary>Seconds before his catch at which a receiver on the run turns to the thrower.</summary>
    const float RunCatchTurnLead = 0.2f;

    /// <summary>Metres a second at which a receiver who was told late runs at most.</summary>
    public const float LateRunCatchSpeed = 10;

    const float JuggleFadeTime = 0.2f;
    const int StopForCatch = 2;

    /// <summary>Receiving motions on the run, by where the throw comes from.</summary>
    enum RunCatch
    {
        Back = 101,
        Front,
        ForeHand,
        BackHand,
        OverShoulder,
    }

    /// <summary>How a thrower turns: his motion's "RotateType".</summary>
    enum ThrowTurn
    {
        None,
        ToTarget,
        GloveSide,
        ArmSide,
        AwayFromTarget,
        HalfGloveSide,
        HalfArmSide,
    }

    public void ThrowAct(DThrowInfo Info)
    {
        if (Info.Player is not { } thrower)
            return;

        DActFunc.RemoveCatchEndBehaviour(thrower);
        thrower.Reset(false);
        thrower.EndMotionTime = Info.DelayEndTime;
        thrower.State = State.Throw;
        AniParamFunc.ClearTriggers(thrower.GetActor());
        thrower.SetParameter("ThrowType", Info.MotionInfo?.ParameterValue ?? 0);

        if (Info.WaitTime > 0 && !Info.IsHold)
        {
            thrower.Animate(Info.Time - Info.WaitTime, "WaitForThrow");
            thrower.TurnToThrow(Info.Time - Info.WaitTime, DDefine.Fast_Rotation_Time, Info.TargetPos);
        }

        if (Info.Time < dManager.CurTime)
            thrower.SetTrigger("Throw");
        else
            thrower.Animate(Info.Time, "Throw");
        if (Info.Time == dManager.CurTime)
            thrower.Update(dManager.CurTime, dManager.Ball);

        if (Info.MotionInfo is { } motion)
            TurnForThrow(thrower, motion, Info.Time, Info.TargetPos);
    }

    static void TurnForThrow(DPlayer thrower, DThrowMotionInfo motion, float throwTime, Vector3 target)
    {
        float start = throwTime + motion.RotateStartDelay;
        float duration = motion.RotateTime < 0 ? motion.MotionTime - ThrowTurnLead : motion.RotateTime;
        var foot = thrower.FootStepPos;
        switch ((ThrowTurn)motion.RotateType)
        {
            case ThrowTurn.ToTarget:
                thrower.TurnToThrow(start, duration, target);
                break;
            case ThrowTurn.AwayFromTarget:
                thrower.TurnToThrow(start, duration, 2 * foot - target);
                break;
            case ThrowTurn.GloveSide:
                TurnAside(90);
                break;
            case ThrowTurn.ArmSide:
                TurnAside(-90);
                break;
            case ThrowTurn.HalfGloveSide:
                TurnAside(45);
                break;
            case ThrowTurn.HalfArmSide:
                TurnAside(-45);
                break;
        }

        void TurnAside(float degrees)
        {
            if (thrower.model != null)
                thrower.Turn(start, duration, thrower.Aside(foot, target, degrees));
        }
    }

    /// <summary>Built at the release, when it is known where the ball will come.</summary>
    public void ThrowCatchAct(DThrowCatchInfo Info, Vector3 catchPos)
    {
        if (Info is not { Player: { } receiver, ThrowPlayer: { } thrower })
            return;

        var motion = Info.MotionInfo;
        float motionTime = motion?.MotionTime ?? DDefine.CatchReactionTime;
        int catchType = motion?.ParameterValue ?? 0;
        receiver.State = State.ThrowCatch;
        if (motion != null)
        {
            receiver.StateParameter = catchType;
            receiver.CatchDelayEndTime = Info.ActionTime + motion.DelayTime;
            receiver.EndMotionTime = Info.ActionTime + motion.EndMotionTime;
        }

        float start = Info.CatchAnimationStartTime = Info.ActionTime - motionTime;
        receiver.RemoveStandAndTurn();
        receiver.StopHeadLookAt();
        if (Info.IsThrowWide && !Info.IsCatchMiss)
            RunActFunction(receiver, catchPos, dManager.CurTime, Info.ActionTime, start, thrower.FootStepPos);
        receiver.ClearNotStartAct(D_ACT_TYPE.Animation, start);

        MeetThrow(Info);
        if (!Info.IsRunCatch)
            receiver.TurnToThrow(start, motionTime, thrower.FootStepPos);

        if (motion is { End_RotationToMound: true })
            receiver.AddActRotation(
                receiver.CatchDelayEndTime,
                TurnToMoundTime,
                receiver.FootStepPos,
                Utility.MoundPos,
                false,
                true,
                false
            );
        receiver.Animate(start, "ThrowCatch", "ThrowCatchType", catchType);
    }

    /// <summary>He takes the throw on his way to the base, or on it. The other client's order to go there may come after its throw.</summary>
    public void MeetThrow(DThrowCatchInfo Info)
    {
        const float nearEnough = 0.8f;
        if (Info.IsRunCatch)
        {
            RunToCatch(Info);
            return;
        }
        bool isOnBase = Info is { IsOnBaseCatch: true, IsHold: false } && Info.TargetBase.IsBase();
        if (dManager.IsMyClientControl() || !isOnBase || Info.Player is not { } receiver)
            return;

        float now = dManager.CurTime;
        var bag = Utility.GetBasePos(Info.TargetBase);
        float distance = Vec.FlatDistance(receiver.FootStepPos, bag);
        if (distance < nearEnough)
            return;
        receiver.ClearMovemet();
        receiver.Move(now, MathF.Max(Info.CatchAnimationStartTime, now + distance / LateRunCatchSpeed), bag);
    }

    /// <summary>He takes the throw on his way to the base.</summary>
    void RunToCatch(DThrowCatchInfo Info)
    {
        if (Info is not { Player: { } receiver, ThrowPlayer: { } thrower })
            return;
        float start = Info.CatchAnimationStartTime,
            arrival = Info.ActionTime;
        var catchPoint = PlanRunCatch(
            receiver,
            (RunCatch)(Info.MotionInfo?.ParameterValue ?? 0),
            Utility.GetBasePos(Info.TargetBase),
            thrower.FootStepPos,
            start,
            arrival - start
        );
        if (!dManager.IsMyClientControl())
        {
            // The other client's throw may come too late for the whole run.
            receiver.ClearMovemet();
            arrival = MathF.Max(arrival, dManager.CurTime + Vec.FlatDistance(receiver.FootStepPos, catchPoint) / LateRunCatchSpeed);
        }
        receiver.Move(dManager.CurTime, arrival, catchPoint);
    }

    /// <summary>Adds the turn of a catch on the run, and returns where the catch is made.</summary>
    static Vector3 PlanRunCatch(DPlayer receiver, RunCatch kind, Vector3 bag, Vector3 throwFrom, float start, float duration)
    {
        var point = Utility.ExtendVector(receiver.FootStepPos, bag, kind == RunCatch.ForeHand ? -ForeHandRunCatchShort : -RunCatchShort);
        var downstream = 2 * point - throwFrom;
        switch (kind)
        {
            case RunCatch.Front:
                receiver.Turn(start, duration, throwFrom);
                return CalculateUtility.CalcAdjustXZPosition(point, receiver.isLeftHand ? RunCatchSideStep : -RunCatchSideStep, 0);
            case RunCatch.ForeHand or RunCatch.BackHand:
                FaceFromPoint(receiver.Aside(point, downstream, kind == RunCatch.ForeHand ? -90 : 90));
                return point;
            case RunCatch.Back or RunCatch.OverShoulder:
                FaceFromPoint(downstream);
                return point;
            default:
                receiver.Turn(start - RunCatchTurnLead, duration, throwFrom);
                return bag;
        }

        void FaceFromPoint(Vector3 toward) => receiver.AddActRotation(start, duration, point, toward);
    }

    /// <summary>The receiver leaves his base for a throw that is off line.</summary>
    static void RunActFunction(
        DPlayer player,
        Vector3 targetPos,
        float startTime,
        float finalTargetTime,
        float waitMotionLimitTime,
        Vector3 rotateTargetPos
    )
    {
        // He may still be on his way to the base.
        player.ClearMovemet();
        var goal = targetPos.Flat();
        float end = MathF.Min(startTime + DFieldFormationFunction.Calc_SpeedBaseCover(player.FootStepPos, goal), finalTargetTime);
        float stop = end - DDefine.Base_Reach_Stop_Time;
        if (startTime < stop)
            player.Run(startTime, (int)DEFENSE_RUN_TYPE.Fast);
        player.Turn(startTime, DDefine.Fast_Rotation_Time, goal);
        player.Move(startTime, end, goal);
        if (waitMotionLimitTime > stop)
            player.Animate(stop, "RunStop", "RunStopType", StopForCatch);
        player.Turn(end, DDefine.Fast_Rotation_Time, rotateTargetPos);
    }

    public void RoundingReadyAct(float fTime, DPlayer p, DPlayer target)
    {
        p.Animate(fTime + DDefine.Fast_Rotation_Time, "RoundingReady");
        p.Turn(fTime, DDefine.Fast_Rotation_Time, target.FootStepPos);
    }

    public void JuggleAct(DPlayer p, float time, Vector3 targetPos)
    {
        DActFunc.RemoveCatchEndBehaviour(p);
        p.ClearNotStartAct(D_ACT_TYPE.Animation, DPlayer.AllPending);
        p.CrossFadeInFixedTime("DEFENDER.DEFENSE.ERROR.JUGGLE", JuggleFadeTime, 0, 0);
        p.Turn(time, DDefine.Default_Rotation_Time, targetPos);
    }
}
