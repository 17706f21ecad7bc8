/*
 * Walks an RLeavePath along a straight line in steps of 0.02 seconds, and checks that no step is
 * longer than the pace allows and that the path ends near its goal.
 */
using System.Numerics;
using Tarq.Mechanism;

namespace Tests.Running;

/// <summary>The way of a runner who is out.</summary>
public class LeavePathTests
{
    [Theory]
    [InlineData(18.1f)]
    [InlineData(20.05f)]
    [InlineData(23.4f)]
    public void He_keeps_his_pace_up_to_the_last_step(float distance)
    {
        const float pace = 4.5f,
            step = 0.02f;
        var goal = Vector3.UnitX * distance;
        // The time allowed follows from the pace: 18.1 at 4.5 a second takes about 4.02 seconds.
        var move = new RMoveInfo(RMoveType.Linear, MBaseType.BaseH, default, goal, 0, distance / pace, true);
        var path = new RLeavePath(move, Vector3.UnitZ, []);
        var place = path.GetPathPos(0);
        float longest = 0;
        for (float time = step; !path.moveEnd; time += step)
        {
            var next = path.GetPathPos(time);
            longest = Math.Max(longest, Vector3.Distance(place, next));
            place = next;
        }
        // A step at this pace is 0.09, so the longest must lie between 0.081 and 0.099. A leap to
        // the goal at the end would exceed that.
        Assert.InRange(longest, pace * step * 0.9f, pace * step * 1.1f);
        Assert.InRange(Vector3.Distance(place, goal), 0, 0.3f);
    }
}
