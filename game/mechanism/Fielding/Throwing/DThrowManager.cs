/*
 * Holds the one current throw and works out when it starts, when the ball leaves the hand and how
 * it is launched. Setup builds it from a planned play: kind and direction first, then flight time
 * and launch, then motion and clock times, each step reading what the earlier ones stored in Info.
 * A juggle and a throw around the field share Aim, and a network event brings its launch ready
 * made. IsPending stays true from a setup until PlayDone is set, except for throws around the
 * field.
 */
namespace Tarq.Mechanism;

/// <summary>Turns the chosen play into the current throw: its target, times, motion and launch.</summary>
public sealed class DThrowManager(DefenseManager dManager)
{
    /// <summary>Seconds that a pitcher stands still after a pick-off, beyond his motion's delay.</summary>
    const float PickOffDelay = 1;

    public readonly DThrowInfo Info = new();

    public bool SetupDone { get; private set; }
    public bool PlayDone { get; set; }
    public bool IsPending => SetupDone && !PlayDone;

    public float Time => Info.Time;
    public DPlayer? Player => Info.Player;
    public Vector3 TargetPos => Info.TargetPos;
    public float LH => Info.LHAngle;
    public float SPEED => Info.Speed;
    public bool IsThrowWide => Info.IsThrowWide;
    public bool IsRounding => Info.IsRounding;
    /// <summary>
    /// Without a motion, both this and IsGloveThrow answer true.
    /// </summary>
    public bool IsAttachBall => Info.MotionInfo?.IsAttachBall ?? true;
    public bool IsGloveThrow => Info.MotionInfo?.IsGloveThrow ?? true;

    public void Reset()
    {
        SetupDone = PlayDone = false;
        Info.Init();
    }

    public void Setup(DBaseDefenseTimeInfo? play, bool bOnBaseCatch)
    {
        Reset();
        if (play is not { Player: { } thrower, Target: { } receiver })
            return;

        Info.Player = thrower;
        Info.TargetPlayer = receiver;
        Info.TargetBase = play.Base;
        Info.IsOnBaseCatch = bOnBaseCatch;
        // A throw to a base catch aims at the bag itself, any other at the receiver's feet as they
        // are now.
        Info.TargetPos = bOnBaseCatch && play.Base.IsBase() ? Utility.GetBasePos(play.Base) : receiver.FootStepPos;
        // Has to come before the launch and the motion: a pick-off gets another rise, and the
        // rules ask for the kind.
        CopyKind(play);

        var foot = thrower.FootStepPos;
        // After a running catch the body's facing says little about the throw, so the direction of
        // the run is used.
        var facing = play.PlayerOnRunningCatch ? play.RunCatchMoveVector : thrower.forwadVector();
        Info.Dir = DPlayerFunc.CalcDirection_WideForeHand(facing, thrower.isLeftHand, Info.TargetPos - foot);
        Info.LRAngle = play.throwLRAngle;
        // The relay check comes second so that it wins when both apply. Both must precede the
        // flight time, because the direction sets the fielder's speed.
        if (play.FrontDelay > 0)
            Info.Dir = DEFENSE_DIRECTION.ForeHand;
        if (play.Base == MBaseType.Relay)
            Info.Dir = DEFENSE_DIRECTION.Front;

        // The planned ReachTime includes the motion, which is taken off to leave the flight. With
        // a ReachTime of 3.0 and a motion of 0.8 the ball flies at least 2.2 s, even if 40 m at 20
        // m/s would take only 2.0.
        float motionTime = play.ActionStartTime - play.StartTime;
        float distance = Vector3.Distance(Info.TargetPos, foot);
        Info.RealReachTime = DThrowFunc.ClacRealRechTime(thrower, Info.Dir, play.ReachTime, motionTime, distance);
        CalcDetail(Info.RealReachTime, foot, -1, -1);

        // The second argument rules out the extra step for a thrower who has to wait.
        Info.MotionInfo = DThrowFunc.SelectMotion(Info, play.FrontDelay > 0);
        // Needs the motion chosen above, for its delay and its release time. The wait is only
        // recorded in WaitTime and shifts none of these times.
        StartMotionAt(play.StartTime + (Info.MotionInfo?.BeforeDelay ?? 0));
        Info.WaitTime = play.FrontDelay;
        if (Info.IsHold)
            Info.DelayEndTime += PickOffDelay;

        // Set after the launch above, which is therefore reckoned for a straight throw without a
        // bounce; a later CalcDetail takes both flags into account.
        Info.IsThrowWide = play.ThrowError;
        Info.IsThrowBound = play.ThrowBound;
        SetupDone = true;
    }

    void CopyKind(DBaseDefenseTimeInfo play)
    {
        Info.IsToss = play.Toss;
        Info.IsHold = play.Hold;
        Info.IsCatcherStealThrow = play.CatcherStealThrow;
        Info.IsCancelDelay = play.CancelDelay;
        Info.IsAfterRunningCatch = play.PlayerOnRunningCatch;
        Info.IsAfterDivingCatch = play.PlayerOnDivingCatch;
        Info.IsAfterBareHandCatch = play.PlayerOnBareHandCatch;
        Info.IsOnHitCatch = play.PlayerOnHitCatch;
        Info.IsEasyTo1B_SS_3B = play.easyTo1B_SS_3B;
        Info.IsEasyTo1B_P = play.easyTo1B_P;
        Info.IsEasyTo1B_Common = play.easyTo1B_Common;
        if (play.CatcherNotoutBlockThrow)
        {
            // Exactly one side is chosen: with a percentage of 30, a roll of 30 gives the left and
            // 31 the right.
            Info.IsCatcherNotoutBlockThrow_R = DDefine.NotOutThrowLeft_Percent < Chance.Play.Int(0, 100);
            Info.IsCatcherNotoutBlockThrow_L = !Info.IsCatcherNotoutBlockThrow_R;
        }
    }

    /// <summary>
    /// MotionInfo must be set before the call, or the general times are used. A start at 10.0 with
    /// a MotionTime of 0.6 and a DelayTime of 0.4 gives a release at 10.6 and an end at 11.0.
    /// </summary>
    void StartMotionAt(float time)
    {
        Info.Time = time;
        Info.BallStartTime = time + (Info.MotionInfo?.MotionTime ?? DDefine.General_Throw_Time);
        Info.DelayEndTime = Info.BallStartTime + (Info.MotionInfo?.DelayTime ?? DDefine.General_Throw_Delay_Time);
    }

    /// <summary>The launch of a throw that the air slows down. A target height of -1 means the height of the release.</summary>
    public void CalcDetail(float ballFlyTime, Vector3 startPos, float fTargetY, float catchDist)
    {
        // The speeds below divide by the flight time.
        if (ballFlyTime <= 0)
            ballFlyTime = DDefine.Minimum_Ball_Fly_Time;

        // The target is taken again at each call, since the relay man may have moved since the
        // setup.
        if (Info.TargetBase == MBaseType.Relay && Info.TargetPlayer != null)
            Info.TargetPos = Info.TargetPlayer.FootStepPos;
        else if (Info.IsOnBaseCatch && Info.TargetBase.IsBase())
        {
            // Only an outfielder's wide throw is aimed off the bag; an infielder's keeps the bag
            // as its target.
            bool offLine = Info.IsThrowWide && Info.Player is { isInfielder: false };
            Info.TargetPos = offLine ? Utility.GetBaseThrowWidePos(Info.TargetBase) : Utility.GetBasePos(Info.TargetBase);
        }

        var target = Info.TargetPos.Flat();
        // Caps only the time used for the launch; Info.RealReachTime stays as it was.
        ballFlyTime = MathF.Min(ballFlyTime, DThrowFunc.LongestFlight(Info.Player, startPos.Flat(), target));
        // Air resistance is made up for by a faster start: 40 m in 2 s with a deceleration of 4
        // needs 20 + 4 = 24 m/s.
        float xSpeed = DThrowFunc.CalcThrowBall_fXSpeed(ballFlyTime, startPos.Flat(), target, true);
        float ySpeed = DThrowFunc.CalcThrowBall_fYSpeed(Info, ballFlyTime, startPos, target, fTargetY, catchDist);
        SetLaunch(target - startPos.Flat(), xSpeed, ySpeed);
    }

    /// <summary>The launch of a soft throw that keeps its speed and arrives at the given height.</summary>
    public void CalcDetailEvenSpeed(float reachTime, Vector3 startPos, Vector3 endPos, float height)
    {
        if (reachTime <= 0)
            reachTime = DDefine.Minimum_Ball_Fly_Time;
        float xSpeed = DThrowFunc.CalcThrowBall_fXSpeed(reachTime, startPos.Flat(), endPos, false);
        // The rise makes up for gravity and the difference in height: for 1 s from 1.5 m down to
        // 1.0 m it is 2.4525 - 0.5 = 1.9525 m/s.
        float ySpeed = DThrowFunc.CalcYSpeed_WithHandHeight(reachTime, startPos.Y, height);
        SetLaunch(endPos - startPos.Flat(), xSpeed, ySpeed);
    }

    /// <summary>
    /// The direction is kept apart from the elevation: speeds of 24 along the ground and 7 upward
    /// give a Speed of 25 and an LHAngle of about 16.3 degrees.
    /// </summary>
    void SetLaunch(Vector3 direction, float xSpeed, float ySpeed)
    {
        Info.vDir = direction.Normalized();
        Info.Speed = DThrowFunc.CalcThrowBallSpeed(xSpeed, ySpeed);
        Info.LHAngle = DThrowFunc.CalcThrowBallLHAngle(xSpeed, ySpeed);
    }

    /// <summary>A throw that never happens: the ball slips out on its way from glove to hand.</summary>
    public void Setup_Juggle(DPlayer? player, DPlayer? targetPlayer, float startTime)
    {
        // There is no Reset here, so what Aim and the lines below do not set keeps its earlier
        // value, and PlayDone has to be cleared by hand.
        Aim(player, targetPlayer);
        Info.TargetBase = MBaseType.Juggle;
        Info.MotionInfo = DThrowFunc.DefaultMotion;
        Info.Time = startTime;
        Info.BallStartTime = startTime + DDefine.JuggleDelay;
        Info.DelayEndTime = Info.BallStartTime + DDefine.LoseBallDelay;
        SetupDone = true;
        PlayDone = false;
    }

    public void Setup_Rounding(DPlayer? player, DPlayer? targetPlayer, float startTime, bool alreadyRounding)
    {
        Reset();
        if (player == null || targetPlayer == null)
            return;

        var toTarget = targetPlayer.FootStepPos - player.FootStepPos;
        Info.Dir = DPlayerFunc.CalcDirection_WideForeHand(player.forwadVector(), player.isLeftHand, toTarget);
        // An infielder has no use for the outfielder's running motions. The type is changed before
        // the choice below reads it, and -1 leaves the motion to chance.
        if (player.isInfielder && player.RoundingType == ROUNDING_TYPE.Outfielder_Running)
            player.SetRoundingType(ROUNDING_TYPE.Normal, -1);

        int motion = DThrowFunc.SelectRoundingThrowMotion(
            player.RoundingType,
            player.RoundingParameter,
            Info.Dir,
            player.isInfielder,
            alreadyRounding
        );
        Setup_Rounding_Network(player, targetPlayer, motion, startTime);
    }

    /// <summary>The throw counts as played from the start: it never keeps a play open.</summary>
    public void Setup_Rounding_Network(DPlayer player, DPlayer targetPlayer, int roundingMotion, float startTime)
    {
        Aim(player, targetPlayer);
        // An unknown id leaves no motion, and StartMotionAt then works with the general times.
        Info.MotionInfo = DThrowMotionInfoTBL.GetData(roundingMotion);
        StartMotionAt(startTime);
        Info.RealReachTime = DThrowFunc.RoundingFlightTime(Vector3.Distance(player.FootStepPos, Info.TargetPos));
        // Must follow Aim, whose ClearKind would clear it again.
        Info.IsRounding = true;
        SetupDone = PlayDone = true;
    }

    void Aim(DPlayer? thrower, DPlayer? receiver)
    {
        Info.Player = thrower;
        Info.TargetPlayer = receiver;
        // Without a receiver the earlier target stays.
        Info.TargetPos = receiver?.FootStepPos ?? Info.TargetPos;
        Info.WaitTime = 0;
        Info.ClearKind();
    }

    public void Setup_By_Network(EventDefenderThrow eThrow)
    {
        Reset();
        if (
            dManager.GetDPlayer(eThrow.throwPlayerRole) is not { } thrower
            || dManager.GetDPlayer(eThrow.throwTargetRole) is not { } receiver
        )
            return;

        Info.Player = thrower;
        Info.TargetPlayer = receiver;
        Info.TargetBase = eThrow.targetBase;
        Info.TargetPos = eThrow.targetPosition;
        Info.MotionInfo = DThrowMotionInfoTBL.GetData(eThrow.motionParameter) ?? DThrowFunc.DefaultMotion;
        Info.Time = eThrow.fThrowStartTime;
        Info.BallStartTime = eThrow.fBallStartTime;
        // The end of the follow-through is not taken from the event but worked out from the
        // release and the local motion's delay.
        Info.DelayEndTime = Info.BallStartTime + (Info.MotionInfo?.DelayTime ?? DDefine.General_Throw_Delay_Time);
        Info.RealReachTime = eThrow.fBallReachTime;
        Info.WaitTime = eThrow.WaitTime;
        Info.LHAngle = eThrow.fThrowAngle;
        Info.Speed = eThrow.fThrowSpeed;
        Info.IsOnBaseCatch = eThrow.bOnBaseCatch;
        Info.IsThrowWide = eThrow.bThrowWide;
        Info.IsThrowBound = eThrow.bThrowBound;
        // Read from the thrower's present state and not from the event, so that state must be up
        // to date before the call.
        Info.IsHold = thrower.State == DEFENSE_STATE_TYPE.PitcherHold;
        // Adds the toss and block-throw flags; Reset has cleared them, and parsing only ever sets.
        Info.ParseFlag(eThrow.catchMotionParameter);
        SetupDone = true;
    }
}
