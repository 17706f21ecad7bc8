/*
 * Keeps the current fielding plan and answers questions about it for the rest of the defense.
 * Reset puts in an empty plan and clears SetupDone; Adopt installs a finished plan and sets it.
 * Between the two, the properties that read Info directly give the defaults of the empty plan,
 * while those that test SetupDone report no catch. The timing properties compare the defense clock
 * with the catch time plus a delay.
 */
namespace Tarq.Mechanism;

/// <summary>Who fields the batted ball, where, when and how. It is decided at contact and kept for the rest of the play.</summary>
public sealed partial class DHitCatchManager(DefenseManager dManager)
{
    // Values of a motion's RunMotion.
    const int RunningMotion = 1;
    const int DivingMotion = 2;

    /// <summary>
    /// Only Adopt sets this, so it is the sign that the plan is complete.
    /// </summary>
    public bool SetupDone { get; private set; }
    public bool PlayDone { get; set; }

    /// <summary>When the catcher's way to the ball ends.</summary>
    public float MoveEndTime { get; private set; } = -1;

    /// <summary>Null after a fair ball that nobody can field.</summary>
    public DHitCatchInfo? Info { get; private set; } = new();
    /// <summary>
    /// Reset does not clear this; OnHit refills it for each fair ball.
    /// </summary>
    public DHitCatchParseBallList ParseBallList { get; } = new();

    /// <summary>
    /// Without a catch this is float.MaxValue, so a comparison with the clock reads as a ball that
    /// is never reached.
    /// </summary>
    public float Time => Info?.Time ?? float.MaxValue;
    public Vector3 CatchPos => Info?.Position ?? Vector3.Zero;
    Vector3 StartPos => Info?.StartPos ?? Vector3.Zero;
    public DPlayer? CatchPlayer => Info?.Player;
    public E_PLAYER_POSITION CatchPlayerRole => SetupDone && CatchPlayer != null ? CatchPlayer.DefenseRole : E_PLAYER_POSITION.ePP_NONE;
    public DEFENSE_HIT_CATCH_TYPE CatchType => Info?.Type ?? DEFENSE_HIT_CATCH_TYPE.None;
    public HIT_CATCH_MOVE_TYPE MoveType => Info?.MoveType ?? HIT_CATCH_MOVE_TYPE.AT_BALL_REACH_TIME;
    public DHitCatchMotionInfo? MotionData => Info?.MotionInfo;

    /// <summary>
    /// Also true right after Reset, when Info is an empty plan without a player.
    /// </summary>
    public bool IsCatchInfoExist => Info != null;
    public bool IsToEndMotion => Info is { IsToEndMotion: true };
    public bool IsFly => Info is { IsFly: true };
    public bool IsLinedrive => Info is { IsLinedrive: true };
    public bool IsFumble => Info is { IsFumble: true };
    public bool IsOutFielderDivingFail => Info is { IsOutFielderDivingFail: true };
    public bool IsFenceHitCatchFail => Info is { IsFenceHitCatchFail: true };
    public bool IsFoulFenceHitCatchFail => Info is { IsFoulFenceHitCatchFail: true };

    /// <summary>
    /// An infielder fails by a fumble, an outfielder by a missed dive or a miss at the fence. A
    /// miss at the foul fence counts for both.
    /// </summary>
    public bool IsCatchFail
    {
        get
        {
            if (!SetupDone || CatchPlayer is not { } catcher)
                return false;
            return IsFoulFenceHitCatchFail || (catcher.isInfielder ? IsFumble : IsOutFielderDivingFail || IsFenceHitCatchFail);
        }
    }

    public bool IsDivingCatchMotion => SetupDone && MotionData is { IsDivingCatch: true };
    public bool IsHandCatchMotion => SetupDone && MotionData is { IsHandCatch: true };

    // Whether the catcher is still inside his catch motion.
    public bool IsOnRunningCatch => MotionData?.RunMotion == RunningMotion && IsWithin(DDefine.Running_Catch_Delay);
    public bool IsOnDivingCatch => MotionData?.RunMotion == DivingMotion && IsWithin(DDefine.Diving_Catch_Delay);
    public bool IsOnHandCatch => IsHandCatchMotion && IsWithin(DDefine.Hand_Catch_Delay);
    public bool IsOnCatch => MotionData != null && IsWithin(DDefine.Default_Catch_Delay);

    /// <summary>
    /// There is no lower limit, so this holds before the catch as well: with a catch at 3.2 s and a
    /// delay of 0.5 s it is true until 3.7 s, including his run to the ball.
    /// </summary>
    bool IsWithin(float secondsAfterCatch) => SetupDone && dManager.CurTime < Time + secondsAfterCatch;

    public Vector3 GetMoveVector() => SetupDone ? (CatchPos - StartPos).Normalized() : Vector3.Zero;

    public void SetPlayDone(bool done) => PlayDone = done;

    public void SetMoveEndTime(float time) => MoveEndTime = time;

    /// <summary>
    /// Info gets a new object, so a plan that someone still holds keeps its values.
    /// </summary>
    public void Reset()
    {
        SetupDone = PlayDone = false;
        MoveEndTime = -1;
        Info = new DHitCatchInfo();
    }

    /// <summary>
    /// MoveEndTime starts as the catch time and can be moved later through SetMoveEndTime without
    /// changing the plan.
    /// </summary>
    void Adopt(DHitCatchInfo info)
    {
        Info = info;
        MoveEndTime = info.Time;
        SetupDone = true;
    }

    // Nothing in the game uses this.
    public HIT_CATCH_SPEED_TYPE CatchSpeedType => Info?.CatchSpeedType ?? HIT_CATCH_SPEED_TYPE.None;
}
