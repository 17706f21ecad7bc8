using static E_PLAYER_POSITION;
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;

namespace Tarq.Mechanism;

/// <summary>Travel times, and the places that the fielders without the ball go to.</summary>
public static partial class DFieldFormationFunction
{
    /// <summary>Seconds that a fielder needs to get up from a try for the ball.</summary>
    const float HustleRecoveryTime = 1;

    /// <summary>Metres: the cut-off man takes the long half of a throw longer than this, and stands no farther out than that.</summary>
    const float LongRelayDistance = 80,
        FirstLegDistance = 40,
        SecondLegDistance = 20;

    /// <summary>Seconds after the catch until which the cut-off man can still move; for less than the minimum he stays.</summary>
    const float RelayGraceTime = 1.5f,
        MinRelayRunTime = 1;

    /// <summary>Metres behind the catch at which an outfielder backs up an outfielder, and an infielder.</summary>
    const float BackUpDepth = 2,
        InfieldBackUpDepth = 10;

    /// <summary>Metres by which he stays short of that point behind an infielder, and of a catch that is far away.</summary>
    const float InfieldBackUpGap = 5,
        BackUpGap = 10;

    /// <summary>Metres from the plate beyond which the wall may be in the way, and the room he leaves to it.</summary>
    const float WallZone = 90,
        WallGap = 1;

    const float WallProbeHeight = 0.2f;

    static DefenseManager Defense => Instance.DEFENSE_MANAGER;
    static DHitCatchManager Hit => Defense.HIT_CATCH_MANAGER;

    public static float Calc_SafeZoneSpeed(Vector3 start, Vector3 end, DPlayer p)
    {
        float distance = Vector3.Distance(start, end);
        return distance / p.Safe_Speed_By_Dist(distance);
    }

    public static float Calc_SpeedBaseCover(Vector3 start, Vector3 end) => Vec.FlatDistance(start, end) / DDefine.Base_Cover_Speed_Best;

    public static float Calc_SlowBaseCover(Vector3 start, Vector3 end) => Vector3.Distance(start, end) / DDefine.Base_Cover_Speed_Slow;

    public static float Calc_WalkBaseCover(Vector3 start, Vector3 end) => Vector3.Distance(start, end) / DDefine.Base_Cover_Speed_Walk;

    public static float Calc_Walk(Vector3 start, Vector3 end) => Vector3.Distance(start, end) / DDefine.WalkSpeed;

    /// <summary>When a fielder is free for another job.</summary>
    public static float GetSecondPlayStartTime(DFieldFormationBehaviour? behav) =>
        behav?.actionType is Hustle_To_Ball or Hustle_To_Ball_Action or Hustle_To_Texas_Fly_Ball or Hustle_LineDrive_Infielder
            ? behav.endTime + HustleRecoveryTime
            : Defense.CurTime;

    /// <summary>The base that the cut-off man lines up with.</summary>
    public static MBaseType GetRelayTarget()
    {
        if (!Hit.SetupDone || !Hit.IsCatchInfoExist)
            return MBaseType.BaseH;
        if (Hit.IsFly)
            return LeadBase(AIFunc.HasRunner(ePP_RUNNER_3B), AIFunc.HasRunner(ePP_RUNNER_2B));
        return Instance.INFO_CONTAINER.hitBallCatchType switch
        {
            HITBALL_CATCH_TYPE.OutfieldHit_Short => LeadBase(AIFunc.HasRunner(ePP_RUNNER_2B), AIFunc.HasRunner(ePP_RUNNER_1B)),
            HITBALL_CATCH_TYPE.OutfieldHit_Long => MBaseType.BaseH,
            _ => MBaseType.Base2,
        };

        static MBaseType LeadBase(bool mayScore, bool mayTakeThird) =>
            mayScore ? MBaseType.BaseH
            : mayTakeThird ? MBaseType.Base3
            : MBaseType.Base2;
    }

    public static Vector3 BestRelayPos(MBaseType relayTarget, Vector3 CatchPos)
    {
        var target = Utility.GetBasePos(relayTarget);
        if (relayTarget == MBaseType.Base3)
            target = (2 * target + Utility.GetBasePos(MBaseType.BaseH)) / 3;

        float distance = Vector3.Distance(CatchPos, target);
        return distance > LongRelayDistance
            ? Utility.GetAwayPosition(CatchPos, target, FirstLegDistance)
            : Utility.GetAwayPosition(target, CatchPos, MathF.Min(distance / 2, SecondLegDistance));
    }

    /// <summary>As near to the best point as the cut-off man gets in time.</summary>
    public static Vector3 CalcRelayPos(DPlayer relayPlayer, float StartTime, float CatchTime, Vector3 CatchPos)
    {
        var foot = relayPlayer.FootStepPos;
        float time = CatchTime - StartTime + RelayGraceTime;
        if (time < MinRelayRunTime)
            return foot;

        var best = BestRelayPos(GetRelayTarget(), CatchPos);
        float reach = time * DDefine.Base_Cover_Speed_Slow;
        return reach < Vector3.Distance(foot, best) ? Utility.GetAwayPosition(foot, best, reach) : best;
    }

    /// <summary>Where an outfielder runs to back up the fielder of the ball.</summary>
    public static Vector3 CalcOutfielderHustlePos(DPlayer player, BallPhysics ball, DHitCatchManager hitCatchManager)
    {
        if (!hitCatchManager.SetupDone)
            return ball.GetImpactPosition(0);

        Vector3 foot = player.FootStepPos,
            catchPos = hitCatchManager.CatchPos,
            goal;
        if (Vector3.Distance(foot, catchPos) > BackUpGap)
            goal = Utility.ExtendVector(foot, catchPos, -BackUpGap);
        else if (Utility.IsInFielder(hitCatchManager.CatchPlayerRole))
            goal = Utility.ExtendVector(foot, Utility.ExtendVector(Vector3.Zero, catchPos, InfieldBackUpDepth), -InfieldBackUpGap);
        else
            goal = Utility.ExtendVector(Vector3.Zero, catchPos, BackUpDepth);
        return goal.Length() > WallZone ? ShortOfWall(foot, goal) : goal;
    }

    static Vector3 ShortOfWall(Vector3 foot, Vector3 goal)
    {
        var way = goal - foot;
        int walls = CalculateUtility.MakeLayer(GameObjectLayer.VisCollision);
        return Physics.Raycast(foot with { Y = WallProbeHeight }, way.Normalized(), out var hit, way.Length() + WallGap, walls)
            ? Utility.ExtendVector(foot, hit.point.Flat(), -WallGap)
            : goal;
    }

    /// <summary>The fielder has no part in a play that is under way, so he may relax.</summary>
    public static bool IsEndMotionPlay(DPlayer p)
    {
        var thrown = Defense.THROW_MANAGER;
        bool juggleIsOver = thrown.Info.TargetBase == MBaseType.Juggle && thrown.PlayDone;
        bool threw = thrown.SetupDone && thrown.Player == p && !juggleIsOver;
        return !threw && !IsInBasePlay(p) && !IsChasing(p);
    }

    /// <summary>He is about to throw, catch a throw, step on a base or tag.</summary>
    public static bool IsInBasePlay(DPlayer p) =>
        (Defense.THROW_MANAGER.IsPending && Defense.THROW_MANAGER.Player == p)
        || Defense.THROW_CATCH_MANAGER.IsReceiver(p)
        || (Defense.RUN_TO_BASE_MANAGER.IsPending && Defense.RUN_TO_BASE_MANAGER.Player == p)
        || (Defense.TAG_MANAGER.IsPending && Defense.TAG_MANAGER.Player == p);

    /// <summary>He is after a loose ball.</summary>
    public static bool IsChasing(DPlayer p) => Defense.IsBallLoose && Defense.LOSE_BALL_CATCH_MANAGER.CatchPlayer == p;
}
