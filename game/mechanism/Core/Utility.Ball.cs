/*
 * Works out where a camera should look and for how long, and when a fair ball is signalled. The
 * two camera methods start from the ball's first impact, and replace it with the place of the
 * catch or pick-up once that has been set up. GetFairHitInfo uses the ball's computed flight, and
 * for an umpire also the planned catch. Without a ball the methods give neutral values: a zero
 * position, a zero time or -1.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// Where cameras look for the ball, and when it is signalled fair.
public static partial class Utility
{
    const float WildPitchCamHeight = 2;

    public static void CalcHitBallCam(out Vector3 tPos, out float FollowTime)
    {
        if (!FindFirstImpact(out tPos, out FollowTime))
            return;
        var hitCatch = Instance.DEFENSE_MANAGER.HIT_CATCH_MANAGER;
        // A ball that leaves the park keeps the first impact, as does one whose catch isn't set up
        // yet.
        if (!hitCatch.SetupDone || Info.hitResult is HitResult.Homerun or HitResult.GroundDouble)
            return;
        tPos = hitCatch.CatchPos.Flat();
        // Halfway between the two times of the catch: 3 and 5 give 4.
        FollowTime = (hitCatch.Time + hitCatch.MoveEndTime) / 2;
    }

    public static void CalcWildPitchCam(out Vector3 tPos, out float FollowTime)
    {
        if (!FindFirstImpact(out tPos, out FollowTime))
            return;
        // Without a pick-up that is set up, the first impact stays.
        if (Instance.DEFENSE_MANAGER.LOSE_BALL_CATCH_MANAGER is { SetupDone: true } pickUp)
            (tPos, FollowTime) = (pickUp.CatchPos, pickUp.Time);
        // Set last, so that it holds for the impact and the pick-up alike.
        tPos.Y = WildPitchCamHeight;
    }

    static bool FindFirstImpact(out Vector3 place, out float time)
    {
        var ball = Instance.DEFENSE_MANAGER?.Ball;
        place = ball?.GetImpactPosition(0).Flat() ?? Vector3.Zero;
        time = ball?.GetImpactTime(0) ?? 0;
        return ball != null;
    }

    public static Vector3 GetPosForCam() => Instance.DEFENSE_MANAGER?.GetBallPos_For_Camera() ?? Vector3.Zero;

    /// <summary>When an umpire or a coach signals a fair ball (-1 for never), and whether it is decided in the infield.</summary>
    public static void GetFairHitInfo(
        out float fairSignTime,
        out bool inField,
        bool isJudge = false,
        E_PLAYER_POSITION judgeRole = ePP_NONE
    )
    {
        fairSignTime = -1;
        inField = false;
        var ball = Instance.DEFENSE_MANAGER?.Ball;
        if (ball?.GetBallBounceItem(0) is not { } firstArc)
        {
            Engine.Log.Warning("No Ball Bound Item");
            return;
        }

        // The distance of first base from the origin serves as the radius of the infield.
        float infieldDistance = GetBasePos(MBaseType.Base1).Length();
        var hitCatch = Instance.DEFENSE_MANAGER!.HIT_CATCH_MANAGER;
        // An umpire goes by who makes the catch; other callers go by how far from the hit the ball
        // first lands.
        inField = isJudge
            ? hitCatch.CatchPlayerRole is ePP_1B or ePP_3B or ePP_P or ePP_C
            : Vec.FlatDistance(firstArc.ImpactPos, Info.hitPos) < infieldDistance;
        if (inField)
            fairSignTime = ball.Calc_Distance_Time(infieldDistance);
        else if (isJudge)
            fairSignTime = TimeOfBounceBeyond(ball, hitCatch.ParseBallList.CatchableBoundBallList.Count, judgeRole);
        else
            fairSignTime = firstArc.EndTime;
    }

    /// <summary>
    /// Finds the first bounce farther from the ball's position than the umpire stands from the
    /// origin, and returns the time for that distance. With the umpire at 30 and bounces at 20 and
    /// 35, the second one counts. If none is far enough, the result is -1, so no signal is given.
    /// </summary>
    static float TimeOfBounceBeyond(BallPhysics ball, int bounces, E_PLAYER_POSITION judgeRole)
    {
        float umpireDistance = Instance.JUDGE_MANAGER.JudgePosition(judgeRole).Length();
        // Limited by both counts, so that no impact past cfBallImpactCount is asked for.
        for (int i = 0; i < Math.Min(bounces, BallPhysicsUtil.cfBallImpactCount); i++)
        {
            float distance = Vector3.Distance(ball.GetPosition(), ball.GetImpactPosition(i));
            if (distance > umpireDistance)
                return ball.Calc_Distance_Time(distance);
        }
        return -1;
    }
}
