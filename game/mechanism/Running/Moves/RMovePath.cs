namespace Tarq.Mechanism;

/// <summary>A stretch being run. The position depends on the clock alone, so a path can be asked again after a rewind.</summary>
public abstract class RMovePath
{
    public Vector3 startPos;
    public Vector3 endPos;
    public RMoveType moveType;
    bool setupDone;

    /// <summary>The end was reached, or the runner was stopped.</summary>
    public bool moveEnd;
    public float startTime;
    public bool isLookAt;

    public float endTime => startTime + GetReachTime();

    protected RMovePath() { }

    protected RMovePath(RMoveType type, RMoveInfo item) =>
        (moveType, startTime, startPos, endPos, isLookAt) = (type, item.startTime, item.startPos, item.endPos, item.isLookAt);

    public virtual Vector3 GetEndPos() => endPos;

    /// <summary>How long the whole stretch takes.</summary>
    public abstract float GetReachTime();

    public abstract Vector3 GetPathPos(float fTime);

    public virtual float GetRemainTime(float fTime) => endTime - fTime;

    public void Reset() => (setupDone, moveEnd) = (false, false);

    public void StopMove() => (setupDone, moveEnd) = (false, true);

    public override string ToString() => "";

    protected Vector3 Arrive()
    {
        moveEnd = true;
        return GetEndPos();
    }

    // Nothing in the game uses this.
    public virtual Vector3 GetStartPos() => startPos;
}
