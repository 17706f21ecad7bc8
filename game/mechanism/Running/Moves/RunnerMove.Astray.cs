namespace Tarq.Mechanism;

// A runner who isn't where his path begins runs there, instead of being put there at once.
public sealed partial class RunnerMove
{
    /// <summary>In metres. Up to this distance he is put on his path at once, unless his moves come late from the other client.</summary>
    const float NoticeableJump = 0.25f;

    /// <summary>Metres a second at which he gets back on his path at most.</summary>
    const float BackOnPathSpeed = 2.5f;

    /// <summary>
    /// How far he is still from where his path has him. He may have braked for a base before he was sent on, or have slid and turned
    /// round, or the other client told too late that he stopped.
    /// </summary>
    Vector3 astray;

    /// <summary>Keeps him where he stood, when a new path has just put him elsewhere.</summary>
    void StayAt(Vector3 foot)
    {
        var jump = foot - GetFootStepPos;
        if (jump.Length() < NoticeableJump && Instance.OFFENSE_MANAGER.IsMyClientControl())
            return;
        astray += jump;
        SetPosition(runner.GetPosition + jump);
    }

    void GetBackOnPath(float seconds)
    {
        // The motion that follows a planned stop carries him to his base from wherever he is, but only while nothing else moves him.
        bool isCarried = MoveEnd && runner.OnReachmotion && runnerList.LastItem is { moveType: RMoveType.Stop };
        if (isCarried && !Instance.OFFENSE_MANAGER.IsMyClientControl())
            astray = default;
        if (astray == default)
            return;
        // Who also has time to make up on his run takes as long for both: he already hurries.
        float speed = lag > 0 && !MoveEnd ? MathF.Min(BackOnPathSpeed, astray.Length() * CatchUpRate / lag) : BackOnPathSpeed,
            step = speed * seconds;
        var left = astray.Length() > step ? astray - astray.Normalized() * step : default;
        // A path that is being run places him by itself.
        if (MoveEnd)
            SetPosition(runner.GetPosition + left - astray);
        astray = left;
    }

    /// <summary>Seconds that he is behind the play, which decides as if he were where his path has him.</summary>
    public float SecondsBehind(Vector3 goal)
    {
        if (astray == default)
            return lag;
        var foot = GetFootStepPos;
        return lag + (Vector3.Distance(foot, goal) - Vector3.Distance(foot - astray, goal)) / GetRunnerSpeed;
    }

    void PutOnPath()
    {
        astray = default;
        FollowPath(bodyTime);
    }

    /// <summary>Puts him somewhere, whatever his path says.</summary>
    public void Place(Vector3 position)
    {
        astray = default;
        SetPosition(position);
    }

    /// <summary>
    /// A move has come so many seconds late, and is shown from its start. The path that he still runs had him farther back at that time;
    /// he stays where he is.
    /// </summary>
    void FallBehind(float seconds)
    {
        var foot = GetFootStepPos;
        lag = MathF.Min(seconds, LongestLag);
        if (MoveEnd)
            return;
        FollowPath(bodyTime);
        StayAt(foot);
    }

    /// <summary>Metres that he can run in such a move, when he hurries a little.</summary>
    public float FarthestIn(float seconds, RMoveType type)
    {
        const float hurry = 1.08f;
        float speed = type == RMoveType.Accel ? (AIFunc.GetAccelFirstSpeed(runner) + GetRunnerSpeed) / 2 : GetRunnerSpeed;
        return speed * hurry * seconds;
    }

    /// <summary>
    /// He ran on here after he had stopped at the other client, so his next move there is too short for the way that he has here: it
    /// begins nearer to its end. One of a few steps is over at once.
    /// </summary>
    void ShortenWay(RMoveInfo move)
    {
        if (move.moveType is not (RMoveType.Accel or RMoveType.Linear))
            return;
        float longest = FarthestIn(move.duration, move.moveType);
        if (Vector3.Distance(move.startPos, move.endPos) > longest)
            move.startPos = Utility.GetAwayPosition(move.endPos, move.startPos, move.duration < FirstStepsTime ? 0 : longest);
    }
}
