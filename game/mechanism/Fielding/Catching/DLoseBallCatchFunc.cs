namespace Tarq.Mechanism;

public static class DLoseBallCatchFunc
{
    const float ShortestRun = 1;
    const float LongestRun = 10;
    const float Interval = 0.5f;

    /// <summary>Seconds from the moment the ball gets loose until a fielder who starts after a delay can pick it up.</summary>
    public static float CalcLoseBallCatchTime(DPlayer player, BallPhysics ball, float defaultDelay)
    {
        for (float run = ShortestRun; run < LongestRun; run += Interval)
        {
            float distance = Vector3.Distance(player.FootStepPos, ball.GetPosition(defaultDelay + run));
            if (distance / player.Safe_Speed_By_Dist(distance) < run)
                return defaultDelay + run;
        }
        return defaultDelay + LongestRun;
    }
}
