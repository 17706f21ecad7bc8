using Tarq.Mechanism;

namespace Tarq;

public static class BallUtility
{
    /// <summary>
    /// Judges a path by where one arc comes down. With an index below 0 it is the arc that passes first base;
    /// a roller is judged as he passes it, a shorter ball where it stops. A ball on the line is foul.
    /// </summary>
    public static bool CheckFoulBall(BallPhysics? ball, int checkBoundIdx = -1)
    {
        if (ball == null)
        {
            Log.Error("[BALL]", "ball is't exist!");
            return false;
        }
        if (ball.GetImpactPosition(0).Z < 0)
            return true;
        if (ball.IsOverFence(out int index) && index == 0)
            return false;
        var point = checkBoundIdx < 0 ? DecidingPoint(ball) : ball.GetImpactPosition(checkBoundIdx);
        return !(point.Z > MathF.Abs(point.X));
    }

    static Vector3 DecidingPoint(BallPhysics ball)
    {
        float time = ball.Calc_Distance_Time(Mechanism.Utility.GetBasePos(MBaseType.Base1).Length());
        if (!(time > 0))
            return ball.GetPosition(ball.LiveTime);
        return ball.IsBounce(time, out int index) ? ball.GetImpactPosition(index) : ball.GetPosition(time);
    }
}
