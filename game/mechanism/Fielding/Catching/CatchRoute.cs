namespace Tarq.Mechanism;

/// <summary>
/// Lays out a fielder's way to a ball as timed acts. Each kind of way gives the time at which it hands over to the catch.
/// This file has the ways that end on the move.
/// </summary>
/// <param name="motionTime">Seconds from the start of the catch motion to the catch.</param>
sealed partial class CatchRoute(DPlayer player, DHitCatchMotionInfo motion, float start, float catchTime, float motionTime)
{
    /// <summary>Metres a second below which a run of its own to the start of the catch motion isn't worth it.</summary>
    const float SlowestApproach = 3;

    /// <summary>Seconds of a line drive's motion before the feet move.</summary>
    const float LinedriveStepDelay = 0.2f;

    static readonly Vector3 Home = Vector3.Zero;

    readonly Vector3 foot = player.FootStepPos;

    float MotionStart => catchTime - motionTime;

    /// <summary>When he turns for the catch: not before the turn at the start of his run has begun, which would turn him away again.</summary>
    float FacingTime => MathF.Max(MotionStart, start + DDefine.Run_Rotate_Delay + Clock.fixedDelta);

    /// <summary>Motions are made for right-handers.</summary>
    float Mirror => player.isLeftHand ? -1 : 1;
    bool IsCatcher => player.DefenseRole == E_PLAYER_POSITION.ePP_C;

    public bool IsTooLateToRun => start > MotionStart;

    Vector3 Adjusted(Vector3 point, float side, float depth) =>
        CalculateUtility.CalcAdjustXZPosition(point, side * Mirror, depth, player.DefenseRole);

    Vector3 Extended(Vector3 point, float distance) => distance == 0 ? point : Utility.ExtendVector(foot, point, distance);

    /// <summary>Where his feet are when his glove is at the ball.</summary>
    Vector3 StandFor(Vector3 ball)
    {
        // A dive goes on the way that he runs, wherever the plate is, with the glove ahead of him.
        if (motion.IsDivingCatch)
            return Extended(ball, motion.ActStartAdjustDist);
        return Extended(Adjusted(ball, motion.CatchPosAdjustX, motion.CatchPosAdjustZ), motion.CatchPosAdjustZ);
    }

    int FastRunTo(Vector3 target) => DPlayerFunc.GetDirectionalRunType(player, DEFENSE_RUN_TYPE.Fast, target, Home - foot);

    float TurnDelay(int runType) => AIFunc.GetRunStartRotateDelay(player.DefenseRole, runType);

    void StartRun(int runType, Vector3 target, float turnTime = DDefine.Run_Rotate_Duration)
    {
        player.AddActAnimation(start, "Run", "RunType", runType);
        var facing = DPlayerFunc.GetRotateTarget_ByRunType(runType, foot, target, player.isLeftHand);
        player.AddActRotation(start + TurnDelay(runType), turnTime, foot, facing);
    }

    void WatchBall(int runType, float until) =>
        player.AddHeadLook(DPlayerFunc.GetHeadLookStartTimeByRunType(runType, start), until, DDefine.Catch_LookAt_Weight);

    /// <summary>Turns him the way that the catch motion asks for.</summary>
    /// <param name="from">Where he comes from.</param>
    void FaceForCatch(Vector3 from, Vector3 stand)
    {
        var turn = (CatchTurn)motion.RotateType;
        switch (turn)
        {
            case CatchTurn.None:
                break;
            case CatchTurn.ToPlateAtOnce:
                FaceFromStand(DDefine.Fast_Rotation_Time, Home);
                break;
            case CatchTurn.ToPlate:
                FaceFromStand(motionTime, Home);
                break;
            case CatchTurn.GloveSideOfRun or CatchTurn.ArmSideOfRun:
                player.AddActRotation(
                    FacingTime,
                    DDefine.Fast_Rotation_Time,
                    stand,
                    Across(stand - foot, turn == CatchTurn.GloveSideOfRun)
                );
                break;
            case CatchTurn.ToPlateUntilHeThrows:
                FaceFromStand(motion.DelayTime + motionTime, Home);
                break;
            case CatchTurn.GloveSideOfPlate or CatchTurn.ArmSideOfPlate:
                FaceFromStand(motionTime, Across(stand - Home, turn == CatchTurn.GloveSideOfPlate));
                break;
            default:
                // After a short run he is past that place by then.
                player.AddActRotation(FacingTime, motionTime, from, stand, bForceOrigPos: true);
                break;
        }

        void FaceFromStand(float duration, Vector3 target) =>
            player.AddActRotation(FacingTime, duration, stand, target, bForceOrigPos: true);

        Vector3 Across(Vector3 line, bool toGloveSide) =>
            stand + CalculateUtility.RotateVectorToAngle(line, (toGloveSide ? 90 : -90) * Mirror);
    }

    /// <summary>No time to run: the catch motion itself carries him.</summary>
    public float Lunge(Vector3 ball)
    {
        player.AddActRotation(start, motionTime, foot, ball);
        player.AddActMove(start, catchTime, motion.IsDivingCatch ? StandFor(ball) : Adjusted(ball, motion.CatchPosAdjustX, 0));
        return catchTime;
    }

    /// <summary>He arrives together with the ball.</summary>
    public float RunThrough(Vector3 ball)
    {
        var stand = StandFor(ball);
        player.AddActMoveAccel(start, catchTime, stand);
        int runType = FastRunTo(stand);
        StartRun(runType, stand);
        FaceForCatch(foot, stand);
        WatchBall(runType, MotionStart);
        return catchTime;
    }

    /// <summary>He runs to where the catch motion begins, and moves into the ball from there.</summary>
    public float RunAndStepIn(Vector3 ball)
    {
        if (IsTooLateToRun)
            return RunThrough(ball);
        var beside = Adjusted(ball, motion.CatchPosAdjustX, 0);
        var approach = Extended(Adjusted(beside, motion.ActStartPosAdjustX, motion.ActStartPosAdjustZ), motion.ActStartAdjustDist);
        var stand = Extended(beside, motion.CatchPosAdjustZ);
        bool isDetour = Vector3.Distance(approach, stand) > Vector3.Distance(foot, stand);
        if (isDetour || Vector3.Distance(approach, foot) / (MotionStart - start) < SlowestApproach)
            return RunThrough(ball);

        player.AddActMove(start, MotionStart, approach);
        player.AddActMove(MotionStart + motion.SecondMoveTime, catchTime, stand);
        int runType = FastRunTo(stand);
        StartRun(runType, approach, AIFunc.GetRunStartRotateDuration(runType));
        if (IsCatcher)
            player.AddActRotation(FacingTime, motionTime, approach, stand);
        else
            FaceForCatch(approach, stand);
        WatchBall(runType, MotionStart);
        return MotionStart;
    }

    /// <summary>He stops short of the fence, reads the carom and goes for the ball.</summary>
    public float PlayCarom(Vector3 ball, BallPhysics path)
    {
        const float BrakingTime = 0.5f;
        var play = player.PlanFencePlay(path.FenceImpactTime, path.FenceImpactForce, path.GetFenceImpactPos(), ball, catchTime);
        int runType = FastRunTo(ball);
        player.AddActRotation(start + TurnDelay(runType), DDefine.Run_Rotate_Duration, foot, play.stopPos);
        player.AddActMoveAccel(start, play.stopTime, play.stopPos);
        float braking = play.stopTime - BrakingTime;
        if (start < braking)
            StartRun(runType, play.stopPos);
        var side = DPlayerFunc.CalcDirection_WideSide(play.stopPos - foot, player.isLeftHand, ball - play.stopPos, out _);
        Stop(braking, side == DEFENSE_DIRECTION.ForeHand ? StopToForeHand : StopToBackHand);

        float restart = path.FenceImpactTime + play.delay;
        player.AddActRotation(restart + TurnDelay(runType), DDefine.Run_Rotate_Duration, play.stopPos, ball);
        player.AddActMoveAccel(restart, catchTime, ball);
        player.AddActAnimation(restart, "Run", "RunType", RunTypes.FastStraight);
        WatchBall(runType, play.stopTime);
        return braking;
    }

    public float ReachForLinedrive(Vector3 ball, bool isDive)
    {
        float from = MathF.Max(0, MotionStart) + (isDive ? 0 : LinedriveStepDelay);
        // His glove goes to one side or the other, as seen from the plate. He may still face a runner or the base that he was covering.
        player.AddActRotation(start, DDefine.Fast_Rotation_Time, foot, Home);
        if (Vector3.Distance(foot, ball) > MathF.Abs(motion.ActStartAdjustDist))
            player.AddActMove(from, catchTime, Utility.ExtendVector(foot, ball, motion.ActStartAdjustDist));
        return catchTime;
    }

    /// <summary>He drifts back to the fence with his eyes on the ball.</summary>
    public float BackToFence(Vector3 ball)
    {
        var stand = StandFor(ball);
        if (IsTooLateToRun)
            player.AddActMoveAccel(start, catchTime, stand);
        else
        {
            var takeOff = Utility.ExtendVector(foot, stand, motion.ActStartAdjustDist);
            player.AddActMoveAccel(start, MotionStart, takeOff);
            player.AddActMove(MotionStart, catchTime, stand);
        }

        float speed = Vector3.Distance(foot, stand) / (catchTime - start);
        int runType = DPlayerFunc.GetDirectionalRunType(player, DEFENSE_RUN_TYPE.BackRunBlend, stand, Home - foot);
        StartRun(runType, stand);
        if (speed < DDefine.Base_Cover_Speed_Slow)
            player.AddActAnimation(MotionStart * Chance.Play.Float(0.4f, 0.6f), "SlowRunJogTrigger");
        player.SetParameterFloat("SlowRunBlend", Utility.Ratio(DDefine.Base_Cover_Speed_Walk, DDefine.Base_Cover_Speed_Slow, speed));
        player.AddActRotation(FacingTime, motionTime, foot, stand);
        WatchBall(runType, MotionStart);
        player.ActiveCheckOutSide(-1);
        return catchTime;
    }

    /// <summary>A step or two, without a run motion.</summary>
    public float StepTo(Vector3 ball)
    {
        var stand = StandFor(ball);
        player.AddActMove(start, catchTime, stand);
        player.AddActRotation(start, DDefine.Fast_Rotation_Time, foot, stand);
        return catchTime;
    }

    /// <summary>He runs down a loose ball, which may lie in any direction.</summary>
    public float Chase(Vector3 ball, bool isWildPitch)
    {
        var beside = CalculateUtility.CalcAdjustXZPosition(ball - foot, ball, motion.CatchPosAdjustX * Mirror, 0);
        var stand = Extended(beside, motion.CatchPosAdjustZ);
        player.AddActMove(start, catchTime, stand);
        if (IsTooLateToRun)
            player.AddActRotation(MotionStart, DDefine.Run_Rotate_Duration, foot, stand);
        else if (isWildPitch || MotionStart < DDefine.Run_Rotate_Duration + DDefine.Run_Rotate_Delay)
            StartRun(RunTypes.ToBaseFront, stand);
        else
            StartRun(DPlayerFunc.GetDirectionalRunType(player, DEFENSE_RUN_TYPE.RunToBase, stand, player.forwadVector()), stand);
        return catchTime;
    }
}
