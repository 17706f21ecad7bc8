namespace Tarq.Mechanism;

/// <summary>The base coaches' constants, in seconds, metres and degrees.</summary>
public static class CoachDefine
{
    public const float RotateMinTime = 0.8f;
    public const float QuerterFastRotateTime = 0.6f;

    /// <summary>The length of the turn clip at speed 1.</summary>
    public const float NormalRotateMotionTime = 1.75f;

    /// <summary>The animator's direction blends count in steps of this many degrees.</summary>
    public const float DegreesPerBlendStep = 18;
    public const float HitTimeActionDelay = 0.5f;
    public const float RunSignDelay = 1;

    /// <summary>A foul farther off centre, or passing farther away, needs no reaction.</summary>
    public const float FoulReactionAngle = 75,
        FoulReactionDist = 4;

    /// <summary>A foul that has bounced this often, or takes this long, is slow enough to be picked up.</summary>
    public const int TryCatchBoundCount = 2;
    public const float TryBallCatchTime = 1.2f;

    /// <summary>He ducks under a foul that is closer than the range and between the two heights.</summary>
    public const float FoulForwardRange = 1.5f,
        CrouchHeight = 1.3f,
        CrouchMaxHeight = 2.4f;

    /// <summary>The room that he leaves a fielder who chases a foul fly.</summary>
    public const float DefenseAwayDistance = 7;
    public const float ReactionStartDelay_Fast = 0.5f;
    public const float ReactionStartDelay_Slow = 0.3f;

    /// <summary>A play closer than this is a dead heat.</summary>
    public const float RunnerDeadHeatTime = 0.8f;

    /// <summary>With the ball farther away than this, nobody needs a safe sign.</summary>
    public const float SafeSignMaxTime = 1.7f;
    public const float coachMoveSpeed = 1.8f;
    public const float MoveDistMax = 10;
    public const float FastMoveValue = 1.3f;
    public const float ChangeIdlePoseDelay = 0.3f;
    public const float TurnEndReleaseDelay = 1.2f;

    /// <summary>How long he stands before he fidgets.</summary>
    public const float CoachStandPoseTime = 4;

    /// <summary>The idle in which he talks to the runner on his base.</summary>
    public const int OperateAnimValue = 4;

    /// <summary>How far from a runner he stops to congratulate him.</summary>
    public const float CheerActDist = 2.5f;

    /// <summary>An event's argument modulo this is its base.</summary>
    public const int EventValue = 10;
    public const int OverRunSignValue = 20;
    public const int StopSignValue = 30;
}
