namespace Tarq.Mechanism;

// Whether a ball passes near enough for an infielder to try for it.
partial class DFieldFormationFunction
{
    /// <summary>Metres. An infielder who gets this near to a bloop dives for it.</summary>
    public const float BloopReach = 5;

    /// <summary>Metres from the plate between which a bloop comes down.</summary>
    const float BloopMinDistance = 40,
        BloopMaxDistance = 80;

    /// <summary>Degrees of elevation: of a ball that is chased as a fly, and of one that the cut-off man goes out for.</summary>
    const float FlyAngle = 45,
        BloopAngle = 50;

    /// <summary>Seconds by which an infielder may be late and still try.</summary>
    const float MaxLateness = 1;

    /// <summary>When the fielder of the ball starts his catching motion.</summary>
    public static float CatchMotionStart => Hit.Time - (Hit.MotionData?.MotionTime ?? 0);

    static bool IsFieldedByAnother(DPlayer player) => Hit.SetupDone && Hit.CatchPlayer != null && Hit.CatchPlayer != player;

    public static HustlePlan? CalcInfielderHustle(DPlayer player)
    {
        if (player.NoHustleFlag || !IsFieldedByAnother(player) || Defense.Ball is not { } ball)
            return null;

        float deadline = MathF.Min(Hit.MoveEndTime, CatchMotionStart);
        var best = AtBestChance(player, ball, deadline);
        if (best != null || player.DefenseRole == E_PLAYER_POSITION.ePP_1B)
            return best;
        return AtNearestPoint(player, ball, deadline) ?? ForBloop(player, ball);
    }

    static HustlePlan? AtBestChance(DPlayer player, BallPhysics ball, float deadline)
    {
        float time = player.BestHustleTime;
        if (time >= deadline)
            return null;
        var point = ball.GetPosition(time).Flat();
        if (point.Length() >= DDefine.Infielder_Catch_Max_Dist)
            return null;

        // He runs at the fastest pace that doesn't get him there.
        float distance = Vector3.Distance(player.FootStepPos, point);
        float run = player.Dynamic_Speed_By_Dist(distance) * time;
        if (distance < run)
            run = player.Tough_Speed_By_Dist(distance) * time;
        if (distance < run)
            run = player.Safe_Speed_By_Dist(distance) * time;

        bool inTheAir = ball.GetBallBounceItem(0) is { } arc && time <= arc.ImpactTime && Instance.INFO_CONTAINER.LHValue > FlyAngle;
        return new HustlePlan(point, Utility.GetAwayPosition(player.FootStepPos, point, run), time, inTheAir);
    }

    static HustlePlan? AtNearestPoint(DPlayer player, BallPhysics ball, float deadline)
    {
        if (!CalculateUtility.GetNearestPosition(ball, player.FootStepPos, out _, out float passes))
            return null;

        var point = ball.GetPosition(passes);
        float distance = Vec.FlatDistance(point, player.GetPlayerPosNoY());
        float arrival = distance / player.Tough_Speed_By_Dist(distance) + (player.OnDelay ? DDefine.Pitcher_Delay : 0);
        bool justLate = passes < arrival && arrival < passes + MaxLateness;
        if (point.Y > DDefine.Hustle_Ball_Height_Max || arrival >= deadline || !justLate)
            return null;

        float run = player.Dynamic_Speed_By_Dist(Vec.FlatDistance(player.FootStepPos, point)) * arrival;
        return new HustlePlan(point.Flat(), Utility.GetAwayPosition(player.FootStepPos, point.Flat(), run), arrival, false);
    }

    static HustlePlan? ForBloop(DPlayer player, BallPhysics ball)
    {
        bool isCutOffMan = Defense.FIELD_FORMATION_MANAGER.GetBaseOwner(MBaseType.Relay) == player;
        if (Utility.IsInFielder(Hit.CatchPlayerRole) || !isCutOffMan || ball.GetBallBounceItem(0) is not { } arc)
            return null;

        var landing = arc.ImpactPos.Flat();
        if (landing.Length() is <= BloopMinDistance or >= BloopMaxDistance || Instance.INFO_CONTAINER.LHValue <= BloopAngle)
            return null;

        float run = player.Tough_Speed_By_Time(arc.ImpactTime) * arc.ImpactTime,
            distance = Vector3.Distance(player.FootStepPos, landing);
        var goal = Utility.GetAwayPosition(player.FootStepPos, landing, MathF.Min(run, distance));
        bool getsNear = distance < run + BloopReach;
        return getsNear && goal.Length() < Hit.CatchPos.Length() ? new HustlePlan(goal, Vector3.Zero, arc.ImpactTime, true) : null;
    }

    /// <summary>Where a liner passes that is just beyond a dive.</summary>
    public static Vector3? CalcInfielderLinedriveHustle(DPlayer player) =>
        NearestPass(player) is var (point, distance, time)
        && distance > DDefine.LineDriveDiving_HustleDistMin
        && distance <= DDefine.LineDriveDiving_HustleDistMax
        && point.Y * Vec.CentimetresPerMetre < DDefine.LineDriveDiving_HustleMaxHeight
        && time >= DDefine.LineDriveDiving_Hustle_MinTime
        && time <= DDefine.LineDriveDiving_Hustle_MaxTime
            ? point
            : null;

    /// <summary>Where a liner passes that the pitcher stabs at.</summary>
    public static Vector3? CalcPitcherLinedriveHustle(DPlayer player) =>
        NearestPass(player) is var (point, distance, time)
        && distance <= DDefine.LineDrive_Hustle_Distance_Max
        && point.Y * Vec.CentimetresPerMetre < DDefine.Height_High_Catch_Height
        && time >= DDefine.LineDriveMinTime
        && time <= DDefine.LineDriveMaxTime
            ? point
            : null;

    static (Vector3 point, float distance, float time)? NearestPass(DPlayer player)
    {
        if (
            !IsFieldedByAnother(player)
            || Defense.Ball is not { } ball
            || !CalculateUtility.GetNearestPosition(ball, player.FootStepPos, out _, out float time)
        )
            return null;
        var point = ball.GetPosition(time);
        return (point, Vec.FlatDistance(point, player.FootStepPos), time);
    }
}
