/*
 * Moves a runner along a straight line with even acceleration, so that he covers the distance in
 * exactly the planned duration.
 */
namespace Tarq.Mechanism;

/// <summary>The even acceleration that covers a distance in a given time.</summary>
public readonly struct AccelData(float reachTime, float distance, float startSpeed)
{
    /// <summary>
    /// Solves distance = speed * t + power * t * t / 2 for the power: 10 metres in 2 seconds from a
    /// speed of 3 give 2. It is negative if he starts too fast.
    /// </summary>
    readonly float accelPower = reachTime > 0 ? 2 * (distance - reachTime * startSpeed) / (reachTime * reachTime) : 0;
    readonly float startSpeed = startSpeed;

    public float GetDistance(float fTime) => startSpeed * fTime + accelPower * fTime * fTime * 0.5f;
}

/// <summary>The straight first steps of a run.</summary>
public sealed class RAccelMovePath : RMovePath
{
    readonly float reachTime;
    readonly float distance;
    readonly AccelData accelData;

    public RAccelMovePath(RMoveInfo moveItem, float runnerStartSpeed)
        : base(RMoveType.Accel, moveItem)
    {
        reachTime = moveItem.duration;
        distance = Vector3.Distance(startPos, endPos);
        accelData = new AccelData(reachTime, distance, runnerStartSpeed);
    }

    public override float GetReachTime() => reachTime;

    public override Vector3 GetPathPos(float fTime)
    {
        if (fTime < startTime)
            return startPos;
        if (fTime > endTime)
            return Arrive();
        // Guards the division below when start and end are the same place.
        if (reachTime <= 0 || distance <= 0)
            return endPos;
        return Vec.Lerp(startPos, endPos, accelData.GetDistance(fTime - startTime) / distance);
    }
}
