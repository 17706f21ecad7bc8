namespace Tarq.Mechanism;

// A runner who isn't where his path begins runs there, instead of being put there at once.
public sealed partial class RunnerMove
{
    /// <summary>Metres beside the start of his path from which on he isn't put there at once, and metres a second at which he gets there.</summary>
    const float Astray = 0.25f,
        BackOnPathSpeed = 2.5f;

    /// <summary>
    /// How far he is still from where his path has him. He may have braked for a base before he was sent on, or have slid and turned
    /// round, or the other client told too late that he stopped.
    /// </summary>
    Vector3 astray;

    /// <summary>His path has just put him elsewhere.</summary>
    void StayAt(Vector3 foot)
    {
        var jump = foot - GetFootStepPos;
        if (jump.Length() < Astray)
            return;
        astray += jump;
        SetPosition(runner.GetPosition + jump);
    }

    void GetBackOnPath(float step)
    {
        if (astray == default)
            return;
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

    /// <summary>On the way that he still runs he would be farther back at that time.</summary>
    void FallBehind(float seconds)
    {
        var foot = GetFootStepPos;
        lag = MathF.Min(seconds, LongestLag);
        if (MoveEnd)
            return;
        FollowPath(bodyTime);
        StayAt(foot);
    }

    /// <summary>
    /// He ran on here until he was told to stop, and can't make up for that within the move: it begins nearer to its end. A few steps are
    /// over at once, and he gets there by and by.
    /// </summary>
    void ShortenWay(RMoveInfo move)
    {
        const float tolerance = 1.08f;
        if (move.moveType is not (RMoveType.Accel or RMoveType.Linear))
            return;
        float speed = move.moveType == RMoveType.Accel ? (AIFunc.GetAccelFirstSpeed(runner) + GetRunnerSpeed) / 2 : GetRunnerSpeed,
            longest = speed * tolerance * move.duration;
        if (Vector3.Distance(move.startPos, move.endPos) > longest)
            move.startPos = Utility.GetAwayPosition(move.endPos, move.startPos, move.duration < FirstStepsTime ? 0 : longest);
    }
}
