namespace Tarq.Mechanism;

public sealed partial class DActManager
{
    /// <summary>Stands in for a missing motion: no offsets, a plain run to the ball.</summary>
    static readonly DHitCatchMotionInfo neutralCatch = new(new Cells(string.Join(',', Enumerable.Repeat(0, DHitCatchMotionInfo.cells))))
    {
        MoveType = (int)HIT_CATCH_MOVE_TYPE.AT_BALL_REACH_TIME,
    };

    /// <summary>Replaces whatever the fielder was doing by his way to the ball and his catch.</summary>
    /// <returns>The time at which the way hands over to the catch.</returns>
    public float CatchAct(DPlayer player, float CurTime, BallPhysics ball, DHitCatchInfo? catchInfo, bool LoseBallCatch)
    {
        const float TurnAfterCatch = 0.2f;
        dManager.FIELD_FORMATION_MANAGER.RemoveReserveFormationBehaviour(player, CurTime, false);
        player.Reset(false);
        if (catchInfo == null)
            return 0;

        var motion = catchInfo.MotionInfo ?? neutralCatch;
        float catchTime = catchInfo.Time;
        float motionTime = catchInfo.MotionInfo?.MotionTime ?? DDefine.CatchReactionTime;
        player.StateParameter = motion.ParameterValue;
        player.CatchDelayEndTime = catchTime + motion.DelayTime;
        player.EndMotionTime = catchTime + motion.CommonEndMotionTime;
        if (!catchInfo.IsToEndMotion && motion.DelayRotateType == 1)
            player.AddActRotation(catchTime + TurnAfterCatch, motion.DelayTime, catchInfo.Position, Utility.MoundPos);
        player.SetParameterBool("HitCatchToEndMotion", catchInfo.IsToEndMotion);
        player.SetParameter("HitCatchType", motion.ParameterValue);
        player.SetParameterFloat("CatchHeight", catchInfo.Height / Vec.CentimetresPerMetre);

        float start = player.OnDelay && !LoseBallCatch ? CurTime + DDefine.Pitcher_Delay : CurTime;
        float handOver = SetupCatchMove(
            player,
            ball,
            start,
            catchTime,
            catchInfo.Position,
            motion,
            motionTime,
            catchInfo.IsLinedrive,
            catchInfo.IsAfterFence,
            catchInfo.MoveType
        );
        AddCatchAnimation(player, catchInfo, CurTime, catchTime - motionTime);
        return handOver;
    }

    /// <param name="CatchReactionTime">Seconds from the start of the catch motion to the catch.</param>
    /// <param name="forceMoveType">None, and any line drive, take the motion's own.</param>
    float SetupCatchMove(
        DPlayer player,
        BallPhysics ball,
        float fStartTime,
        float fTime,
        Vector3 vPos,
        DHitCatchMotionInfo? data,
        float CatchReactionTime,
        bool isLineDrive,
        bool isAfterFence,
        HIT_CATCH_MOVE_TYPE forceMoveType
    )
    {
        data ??= neutralCatch;
        var route = new CatchRoute(player, data, fStartTime, fTime, CatchReactionTime);
        if (route.IsTooLateToRun && !isLineDrive)
            return route.Lunge(vPos);
        bool usesOwnMove = isLineDrive || forceMoveType == HIT_CATCH_MOVE_TYPE.None;
        return (usesOwnMove ? (HIT_CATCH_MOVE_TYPE)data.MoveType : forceMoveType) switch
        {
            HIT_CATCH_MOVE_TYPE.AT_BALL_REACH_TIME => route.RunThrough(vPos),
            HIT_CATCH_MOVE_TYPE.AT_BALL_REACH_TIME_2STEP => route.RunAndStepIn(vPos),
            HIT_CATCH_MOVE_TYPE.GROUND_ARRIVE_AND_WAIT => route.WaitForGrounder(vPos, isAfterFence),
            HIT_CATCH_MOVE_TYPE.FLY_ARRIVE_AND_WAIT => route.WaitUnderFly(vPos),
            HIT_CATCH_MOVE_TYPE.CATCHER_FOUL_FLY_ARRIVE_AND_WAIT => route.WaitUnderFoulPop(vPos),
            HIT_CATCH_MOVE_TYPE.FENCE_PLAY_MOVE => route.PlayCarom(vPos, ball),
            HIT_CATCH_MOVE_TYPE.FENCE_PLAY_ARRIVE_AND_WAIT => route.WaitForCarom(vPos),
            HIT_CATCH_MOVE_TYPE.FENCE_HIT_MOVE => route.BackToFence(vPos),
            HIT_CATCH_MOVE_TYPE.LINEDRIVE_MOVE when isLineDrive => route.ReachForLinedrive(vPos, isDive: false),
            HIT_CATCH_MOVE_TYPE.LINEDRIVE_DIVING_MOVE when isLineDrive => route.ReachForLinedrive(vPos, isDive: true),
            HIT_CATCH_MOVE_TYPE.NO_MOTION_MOVE => route.StepTo(vPos),
            HIT_CATCH_MOVE_TYPE.LOSE_BALL_CHASE => route.Chase(vPos, isWildPitch: false),
            HIT_CATCH_MOVE_TYPE.WILD_PITCH_BALL_CHASE => route.Chase(vPos, isWildPitch: true),
            _ => fTime,
        };
    }

    static void AddCatchAnimation(DPlayer player, DHitCatchInfo catchInfo, float now, float motionStart)
    {
        // In seconds of the motion.
        const float DiversCreep = 0.05f;
        const float FadeTime = 0.2f;
        if (!catchInfo.IsLinedrive || catchInfo.IsJumpCatch)
        {
            if (catchInfo.IsLinedrive)
                player.CrossFadeInFixedTime(DefenseManager.InfielderWaitState, FadeTime);
            player.ClearNotStartAct(D_ACT_TYPE.Animation, motionStart);
            player.AddActAnimation(motionStart, "HitCatch");
            return;
        }

        // A line drive's motion begins at once, and creeps until it is due. A pitcher slows his follow-through instead.
        player.ClearNotStartAct(D_ACT_TYPE.Animation, now);
        bool isFollowingThrough = player.DefenseRole == E_PLAYER_POSITION.ePP_P;
        if (isFollowingThrough)
            SlowFollowThrough(player, motionStart);
        // After a longer wait, who dives for a high ball would be on the ground again before it is there.
        bool leaps = catchInfo is { MotionInfo.IsDivingCatch: true, Height: > DDefine.Low_Catch_Height };
        float slowest = leaps ? DiversCreep / MathF.Max(motionStart - now, DiversCreep) : WaitingSpeed;
        player.SetParameterFloat(ReactionSpeed, MathF.Min(WaitingSpeed, slowest));
        player.AddActParameter(motionStart, ReactionSpeed, 1);
        player.AddActAnimation(isFollowingThrough ? motionStart : MathF.Min(motionStart, now), "HitCatch");
    }
}
