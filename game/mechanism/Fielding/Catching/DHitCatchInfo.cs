/*
 * Holds a fielding plan as it grows from a bare proposal to a finished catch. Of and Setup record
 * who, where and when, and callers add flags through the setters. Once a plan is chosen,
 * SetupDetail derives the rest in a fixed order: kind, failure roll, direction, run speed, then
 * motion, each step reading what the earlier ones stored. A plan that comes from the other client
 * skips SetupDetail and gets its results through the setters. The steps also read and change the
 * shared DPlayer, so SetupDetail belongs only to the plan that is played.
 */
using static Tarq.Mechanism.DEFENSE_HIT_CATCH_TYPE;

namespace Tarq.Mechanism;

/// <summary>One way in which one fielder can field a ball: where, when, how fast and with which motion.</summary>
public sealed class DHitCatchInfo
{
    public DPlayer? Player { get; private set; }
    /// <summary>
    /// After a fumble this is the plain kind plus Catch_Fumble, so a comparison with a plain kind
    /// such as Ground_Easy no longer matches.
    /// </summary>
    public DEFENSE_HIT_CATCH_TYPE Type { get; private set; }
    public HIT_CATCH_SPEED_TYPE CatchSpeedType { get; private set; }
    public Vector3 StartPos { get; private set; }
    public Vector3 Position { get; private set; }

    /// <summary>Of the ball, in centimetres.</summary>
    public float Height { get; private set; }

    /// <summary>On the defense clock.</summary>
    public float Time { get; set; } = float.MaxValue;
    public bool IsFly { get; private set; }
    public bool IsLinedrive { get; private set; }

    /// <summary>He waits for the carom off the fence.</summary>
    public bool IsFencePlay { get; private set; }
    /// <summary>
    /// True when the ball struck the fence before the moment of the catch.
    /// </summary>
    public bool IsAfterFence { get; private set; }

    /// <summary>The catch ends the play, so no throw follows.</summary>
    public bool IsToEndMotion { get; private set; }

    /// <summary>An outfielder takes the ball at the top of its first bounce.</summary>
    public bool IsOneBoundStopCatch { get; private set; }
    public bool IsFumble { get; private set; }
    public bool IsOutFielderDivingFail { get; private set; }
    public bool IsJumpCatch { get; private set; }
    public bool IsFenceHitCatch { get; private set; }
    public bool IsFenceHitCatchFail { get; private set; }
    public bool IsFoulFenceHitCatch { get; private set; }
    public bool IsFoulFenceHitCatchFail { get; private set; }
    public Foul_Fence_Catch_Level FoulFenceCatchLevel { get; private set; }

    /// <summary>Where the catch point lies, seen from a fielder who faces home plate.</summary>
    public DEFENSE_DIRECTION Dir { get; private set; }
    /// <summary>
    /// Signed: above zero is the glove side of a right-hander and the backhand side of a
    /// left-hander.
    /// </summary>
    public float CatchAngle { get; private set; }

    /// <summary>Over the ground, in km/h.</summary>
    public float BallSpeed { get; private set; }
    /// <summary>
    /// The pace in metres per second that brings him to the catch point just in time, not the pace
    /// he is best at.
    /// </summary>
    public float AverageSpeedOfPlayer { get; private set; }

    /// <summary>Seconds that he has to spare at safe speed.</summary>
    public float RemainTimeWithBestSpeed { get; private set; }
    public DHitCatchMotionInfo? MotionInfo { get; private set; }
    HitCatchMotionType MotionType { get; set; }
    public HIT_CATCH_MOVE_TYPE MoveType { get; private set; }

    /// <summary>The plan of a fielder who starts from where he stands now.</summary>
    public static DHitCatchInfo Of(DPlayer? player, bool isFly, Vector3 catchPos, float fTime, float height, HIT_CATCH_SPEED_TYPE speedType)
    {
        var info = new DHitCatchInfo();
        info.Setup(player, isFly, catchPos, fTime, height, speedType);
        return info;
    }

    public void Setup(DPlayer? player, bool isFly, Vector3 catchPos, float fTime, float height, HIT_CATCH_SPEED_TYPE speedType)
    {
        // Without a player the plan keeps its defaults: Player stays null and Time stays at
        // float.MaxValue. Decide_Catch drops such a plan by its null Player.
        if (player == null)
            return;
        Player = player;
        CatchSpeedType = speedType;
        StartPos = player.FootStepPos;
        Position = catchPos;
        IsFly = isFly;
        Height = height;
        Time = fTime;
    }

    public void SetIsLinedrive(bool flag) => IsLinedrive = flag;

    public void SetIsFencePlay(bool flag) => IsFencePlay = flag;

    public void SetIsOneBoundStopCatch(bool flag) => IsOneBoundStopCatch = flag;

    public void SetIsFumble(bool flag) => IsFumble = flag;

    public void SetIsOutFielderDivingFail(bool flag) => IsOutFielderDivingFail = flag;

    public void SetIsJumpCatch(bool flag) => IsJumpCatch = flag;

    public void SetIsFenceHitCatch(bool flag) => IsFenceHitCatch = flag;

    public void SetIsFenceHitCatchFail(bool flag) => IsFenceHitCatchFail = flag;

    public void SetIsFoulFenceHitCatch(bool flag) => IsFoulFenceHitCatch = flag;

    public void SetIsFoulFenceHitCatchFail(bool flag) => IsFoulFenceHitCatchFail = flag;

    public void SetFoulFenceCatchLevel(Foul_Fence_Catch_Level value) => FoulFenceCatchLevel = value;

    public void SetDir(DEFENSE_DIRECTION value) => Dir = value;

    public void SetCatchAngle(float value) => CatchAngle = value;

    public void SetBallSpeed(float value) => BallSpeed = value;

    public void SetAverageSpeedOfPlayer(float value) => AverageSpeedOfPlayer = value;

    public void SetRemainTimeWithBestSpeed(float value) => RemainTimeWithBestSpeed = value;

    public void SetMotionInfo(DHitCatchMotionInfo? value) => MotionInfo = value;

    public void SetMoveType(HIT_CATCH_MOVE_TYPE value) => MoveType = value;

    public void SetType(DEFENSE_HIT_CATCH_TYPE value) => Type = value;

    /// <summary>
    /// Positions are in metres, so 3.6 turns metres per second into km/h: 20 m in 0.5 s is 40 m/s,
    /// or 144 km/h. A time of zero or less gives 0 instead of a division by zero.
    /// </summary>
    public void CalcBallSpeed(Vector3 pos1, Vector3 pos2, float fTime) =>
        BallSpeed = fTime > 0 ? Vec.FlatDistance(pos1, pos2) / fTime * 3.6f : 0;

    /// <summary>
    /// A fence time of zero or less counts as no impact. With an impact at 3.1 s, a catch at 3.8 s
    /// is after the fence and one at 2.9 s is not.
    /// </summary>
    void CheckAfterFence(float fenceTime, float fTime) => IsAfterFence = fenceTime > 0 && fenceTime < fTime;

    /// <summary>
    /// A caught fly leaves nothing to throw for when no runner is on or when it makes the third
    /// out, hence the test for two outs already. Setup_By_Network calls this too, since the result
    /// is not sent.
    /// </summary>
    public void CheckEndMotion() =>
        IsToEndMotion = IsFly && (AIFunc.GetRunnerCount(RunnerCountType.normal) < 1 || Instance.INFO_CONTAINER.outCount > 1);

    /// <summary>Completes the plan that was chosen: its kind, whether it fails, and its motion.</summary>
    public void SetupDetail(BallPhysics ball)
    {
        if (Player is not { } player)
            return;
        CheckAfterFence(ball.FenceImpactTime, Time);
        CheckEndMotion();
        // A foul fly arrives with the ball's height still in Position. Height already keeps that
        // value, and the direction and distance below are meant along the ground.
        Position = Position.Flat();
        StartPos = player.FootStepPos;
        // The failure roll reads Type, so the kind has to be settled first.
        Type = DecideType();
        RollFailure(player);

        // Home plate is the origin, so -StartPos points from the fielder to the plate. The angle
        // is measured from that line to the line of his run.
        Dir = DPlayerFunc.CalcDirection_WideSide(-StartPos, player.isLeftHand, Position - StartPos, out float angle);
        CatchAngle = angle;
        // The catcher's direction is overruled, but CatchAngle keeps the measured value.
        if (player.DefenseRole == E_PLAYER_POSITION.ePP_C)
            Dir = DEFENSE_DIRECTION.Front;

        CalcRunSpeed(player);
        ChooseFailureMotion(player);
        // A failure motion chosen just before must survive, so the normal choice runs only while
        // there is none.
        if (MotionInfo == null)
            ChooseMotion();
        player.IsHitCatchState = true;
    }

    /// <summary>
    /// A line drive outranks a fence catch, and both outrank the speed. RollFailure therefore rolls
    /// nothing for a line drive, as its kind matches none of the cases there. An unlisted speed
    /// leaves Type as it was.
    /// </summary>
    DEFENSE_HIT_CATCH_TYPE DecideType()
    {
        if (IsLinedrive)
            return IsFly ? Fly_Linedrive : Ground_Linedrive;
        if (IsFenceHitCatch)
            return Fly_FenceHit;
        return CatchSpeedType switch
        {
            HIT_CATCH_SPEED_TYPE.SafeSpeed => IsFly ? Fly_Easy : Ground_Easy,
            HIT_CATCH_SPEED_TYPE.ToughSpeed => IsFly ? Fly_Tough : Ground_Tough,
            HIT_CATCH_SPEED_TYPE.DynamicSpeed => IsFly ? Fly_Dynamic : Ground_Dynamic,
            _ => Type,
        };
    }

    /// <summary>
    /// At most one roll is made: a fumble for an infielder on an easy grounder, a missed dive for
    /// an outfielder on a tough or dynamic fly, or a miss at the fence.
    /// </summary>
    void RollFailure(DPlayer player)
    {
        if (player.isInfielder && Type == Ground_Easy)
            IsFumble = DPlayerFunc.IsFumble(player);
        else if (!player.isInfielder && Type is Fly_Tough or Fly_Dynamic)
            IsOutFielderDivingFail = DPlayerFunc.IsOutfielderDivingFail(player);
        else if (!player.isInfielder && Type == Fly_FenceHit)
            IsFenceHitCatchFail = DPlayerFunc.IsOutfielderFenceHitCatchFail(player);
        // The offset keeps the kind and marks the fumble in a single value; ApplyMotion reads the
        // mark back by comparing with Catch_Fumble.
        if (IsFumble)
            Type += (int)Catch_Fumble;
    }

    void CalcRunSpeed(DPlayer player)
    {
        AverageSpeedOfPlayer = 0;
        if (Time <= 0)
            return;
        // He cannot run during his reaction, nor during the extra delay while OnDelay is set, so
        // neither counts as running time.
        float runTime = Time - DDefine.CatchReactionTime - (player.OnDelay ? DDefine.Pitcher_Delay : 0);
        float distance = Vector3.Distance(StartPos, Position);
        // With 2.5 s left to run, 15 m needs 6 m/s. When no time is left the division would give a
        // negative or infinite speed, so his dynamic speed for that distance is used.
        AverageSpeedOfPlayer = runTime > 0 ? distance / runTime : player.Dynamic_Speed_By_Dist(distance);
        // Negative when safe speed is too slow: a ball at 3.0 s that he reaches in 3.4 s gives
        // -0.4.
        RemainTimeWithBestSpeed = Time - player.Catch_Reach_Time(Position, HIT_CATCH_SPEED_TYPE.SafeSpeed);
    }

    /// <summary>
    /// A fumble gets no motion here, so MotionInfo stays null and ChooseMotion picks one as for a
    /// clean catch.
    /// </summary>
    void ChooseFailureMotion(DPlayer player)
    {
        if (IsOutFielderDivingFail)
        {
            int dive = Dir switch
            {
                DEFENSE_DIRECTION.BackHand => CatchMotionIds.DiveMissBackHand,
                DEFENSE_DIRECTION.ForeHand => CatchMotionIds.DiveMissForeHand,
                _ => CatchMotionIds.DiveMissFront,
            };
            MotionInfo = DHitCatchMotionInfoTBL.GetData(dive);
            (MotionType, MoveType) = (HitCatchMotionType.DYNAMIC_GROUND_HIGH, HIT_CATCH_MOVE_TYPE.AT_BALL_REACH_TIME);
        }
        else if (IsFenceHitCatchFail || IsFoulFenceHitCatchFail)
        {
            // The comparison with zero comes first, then the hand flips it. An angle of 40 is the
            // glove side for a right-hander and the backhand for a left-hander; -40 is the
            // reverse.
            bool isGloveSide = CatchAngle > 0 != player.isLeftHand;
            int atFence = isGloveSide ? CatchMotionIds.FenceMissForeHand : CatchMotionIds.FenceMissBackHand;
            int atFoulFence = isGloveSide ? CatchMotionIds.FoulFenceMissForeHand : CatchMotionIds.FoulFenceMissBackHand;
            MotionInfo = DHitCatchMotionInfoTBL.GetData(IsFenceHitCatchFail ? atFence : atFoulFence);
            (MotionType, MoveType) = (HitCatchMotionType.FENCE_HIT, HIT_CATCH_MOVE_TYPE.FENCE_HIT_MOVE);
        }
    }

    void ChooseMotion()
    {
        MotionInfo = DHitCatchFunc.SelectMotion(this, out var motionType, out var moveType);
        MotionType = motionType;
        // This has to come before the fallback motion is filled in, because it tells a failed
        // selection by MotionInfo still being null.
        MoveType = MotionInfo == null ? HIT_CATCH_MOVE_TYPE.AT_BALL_REACH_TIME : moveType;
        MotionInfo ??= DHitCatchMotionInfoTBL.GetData(CatchMotionIds.OnTheRun);
    }
}
