/*
 * Turns clock time into a place between two points; asking for a time at or past the end also sets
 * moveEnd.
 */
namespace Tarq.Mechanism;

/// <summary>A straight stretch at one speed.</summary>
public sealed class RLinearMovePath(RMoveInfo moveItem) : RMovePath(RMoveType.Linear, moveItem)
{
    readonly float reachTime = moveItem.duration;

    public override float GetReachTime() => reachTime;

    public override Vector3 GetPathPos(float fTime) => CalcLinearPath(fTime - startTime);

    Vector3 CalcLinearPath(float elapsed)
    {
        // Checked first, so a duration of 0 arrives at once instead of dividing by zero.
        if (elapsed >= reachTime)
            return Arrive();
        // One second into a four-second stretch gives a quarter of the way.
        return elapsed <= 0 ? startPos : Vec.Lerp(startPos, endPos, elapsed / reachTime);
    }

    public override string ToString() =>
        $"Linear Path Start Time : {startTime}, End Time {endTime}, Start Position : {startPos}, End Position : {endPos}";
}
