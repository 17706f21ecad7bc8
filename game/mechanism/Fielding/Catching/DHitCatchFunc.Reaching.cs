using static E_PLAYER_POSITION;
using static Tarq.Mechanism.HIT_CATCH_SPEED_TYPE;

namespace Tarq.Mechanism;

// Balls at the edge of a fielder's reach: line drives, leaps, and catches at a fence.
public static partial class DHitCatchFunc
{
    /// <summary>The times, within an arc, at which the ball rises and falls through a band of heights.</summary>
    public static bool GetCatchableRange(
        BallBounceItem arc,
        float bottom,
        float top,
        out float start1,
        out float end1,
        out float start2,
        out float end2
    )
    {
        const float Interval = 0.05f;
        if (arc.GetMaxY() < bottom || !arc.GetYPosTime(arc.StartPos.Y, bottom, out float up, out float down))
        {
            start1 = start2 = -1;
            end1 = end2 = float.MaxValue;
            return false;
        }
        start1 = up;
        end2 = down;
        float time = up;
        while (time < down && arc.CalcPosition(time).Y <= top)
            time += Interval;
        if (time >= down)
        {
            (end1, start2) = (down, up);
            return true;
        }
        end1 = time;
        while (time < down && arc.CalcPosition(time).Y >= top)
            time += Interval;
        start2 = MathF.Min(time, down);
        return true;
    }

    /// <summary>Whether a stretch passes a fielder within a range, and where it is nearest to him.</summary>
    static bool CheckLineDriveRange(Vector3 vStart, Vector3 vEnd, Vector3 playerPos, float range, out Vector3 meetPos)
    {
        meetPos = Vector3.Zero;
        float depth = playerPos.Length();
        if (vStart.Length() - depth > DDefine.LineDriveZRange || depth - vEnd.Length() > DDefine.LineDriveZRange)
            return false;
        meetPos = Utility.GetLineCrossPoint(playerPos, vStart, vEnd);
        return Vector3.Distance(meetPos, playerPos) <= range;
    }

    /// <summary>A ball that passes an infielder so closely that he takes it with a step or a dive.</summary>
    /// <param name="isBeaten">He gets no other try in this stretch.</param>
    static DHitCatchInfo? CheckLinedrive(BallPhysics ball, DPlayer player, DHitCatchParseBall stretch, out bool isBeaten)
    {
        isBeaten = false;
        var role = player.DefenseRole;
        if (!player.isInfielder || role == ePP_C)
            return null;
        float reach = role == ePP_P ? DDefine.PitcherLineDriveDist : DDefine.LineDriveDist;
        if (PassingOf(ball, player, stretch, DDefine.LineDriveDivingDist) is not var (point, time))
            return null;
        // A pop-up that drops just behind him is still far above his glove here.
        if (ball.GetPosition(time).Y > DDefine.Jump_Catch_Height)
            return null;
        bool isDive = Vector3.Distance(point, player.FootStepPos) > reach;
        if (isDive && !(IsJumpCatchPosition(role) && HeightAt(ball, time) < DDefine.LineDriveDivingMaxHeight))
            return null;

        bool isInWindow = isDive
            ? time is >= DDefine.LineDriveDivingMinTime and <= DDefine.LineDriveDivingMaxTime
            : IsInLinedriveWindow(time);
        if (!isInWindow)
            return null;
        if (Reacts(player, needsRoll: isDive || time <= DDefine.LineDriveMaxTime))
            return Linedrive(ball, player, stretch, point, time);
        isBeaten = role == ePP_P || IsSet(Option.Flag.Disable_Line_Drive_Catch);
        return null;
    }

    static bool IsInLinedriveWindow(float time) => time is >= DDefine.LineDriveMinTime and <= DDefine.EasyLineDriveMaxTime;

    static bool Reacts(DPlayer player, bool needsRoll)
    {
        if (IsSet(Option.Flag.Always_Line_Drive_Catch))
            return true;
        return !IsSet(Option.Flag.Disable_Line_Drive_Catch) && (!needsRoll || player.CheckLineDriveChance());
    }

    static DHitCatchInfo Linedrive(BallPhysics ball, DPlayer player, DHitCatchParseBall stretch, Vector3 point, float time)
    {
        var info = InStretch(ball, player, stretch, point, time, ToughSpeed);
        info.SetIsLinedrive(true);
        return info;
    }

    /// <summary>Where and when a ball passes a fielder within a range; null if it doesn't.</summary>
    static (Vector3 point, float time)? PassingOf(BallPhysics ball, DPlayer player, DHitCatchParseBall stretch, float range)
    {
        if (!CheckLineDriveRange(stretch.vStart, stretch.vEnd, player.FootStepPos, range, out var point))
            return null;
        // That point lies on a straight line to the bounce; a sliced ball passes beside it.
        float time = TimeOfPassing(ball, point, ball.Calc_Distance_Time(point.Length()));
        point = ball.GetPosition(time).Flat();
        return Vector3.Distance(point, player.FootStepPos) <= range ? (point, time) : null;
    }

    /// <summary>Refines a time of the ball's path, which is sampled so coarsely that a liner would be caught metres ahead of the glove.</summary>
    static float TimeOfPassing(BallPhysics ball, Vector3 point, float roughTime)
    {
        const float Uncertainty = 0.2f;
        const int Halvings = 7;
        float early = MathF.Max(0, roughTime - Uncertainty);
        float late = roughTime + Uncertainty;
        for (int i = 0; i < Halvings; i++)
        {
            float middle = (early + late) / 2;
            if (ball.GetPosition(middle).Flat().Length() < point.Flat().Length())
                early = middle;
            else
                late = middle;
        }
        return late;
    }

    /// <summary>A leap from where he stands.</summary>
    static DHitCatchInfo? CheckJumpCatchLinedrive(BallPhysics ball, DPlayer player, DHitCatchParseBall stretch)
    {
        if (!IsJumpCatchPosition(player.DefenseRole))
            return null;
        if (PassingOf(ball, player, stretch, DDefine.LineDriveDist) is not var (point, time))
            return null;
        if (ball.GetPosition(time).Y <= DDefine.CatchableBoundBall_Height || !IsInLinedriveWindow(time))
            return null;
        return Reacts(player, needsRoll: time <= DDefine.LineDriveMaxTime) ? Linedrive(ball, player, stretch, point, time) : null;
    }

    /// <summary>A leap while going back on a soft liner.</summary>
    static DHitCatchInfo? CheckJumpCatchRun(BallPhysics ball, DPlayer player, DHitCatchParseBall stretch, HIT_CATCH_SPEED_TYPE speedType)
    {
        if (
            !IsJumpCatchPosition(player.DefenseRole)
            || speedType == SafeSpeed
            || Instance.INFO_CONTAINER.LHValue > DDefine.Max_JumpCatch_Angle
        )
            return null;
        float depth = player.FootStepPos.Length();
        if (stretch.vEnd.Length() < depth)
            return null;
        for (int k = 0; k <= DDefine.BoundCatchCalcCount; k++)
        {
            var (point, time) = stretch.Sample(ball, k / DDefine.BoundCatchCalcCount);
            if (point.Length() >= depth && !Arrives(player, point, time, SafeSpeed) && Arrives(player, point, time, speedType))
                return InStretch(ball, player, stretch, point, time, speedType);
        }
        return null;
    }

    /// <summary>An outfielder takes a fly just before it would hit the fence.</summary>
    static DHitCatchInfo? CheckFenceHitCatch(BallPhysics ball, BallBounceItem firstArc, DPlayer player)
    {
        const float HighestCatch = 2.5f;
        const float LowestApproach = 1.5f;
        const float ApproachTime = 0.1f;
        if (!IsFenceCatchPosition(player.DefenseRole) || !firstArc.IsFenceCollision)
            return null;
        var point = firstArc.ImpactPos;
        var approach = firstArc.CalcPosition(firstArc.ImpactTime - ApproachTime);
        if (point.Y > HighestCatch || approach.Y < LowestApproach || !Arrives(player, point, firstArc.ImpactTime, DynamicSpeed))
            return null;
        var info = DHitCatchInfo.Of(player, true, point, firstArc.ImpactTime, point.Y * Vec.CentimetresPerMetre, DynamicSpeed);
        info.SetIsFenceHitCatch(true);
        info.CalcBallSpeed(approach, point, ApproachTime);
        return info;
    }

    /// <summary>Whoever gets to the fence in time tries; the farther he must reach over it, the more luck he needs.</summary>
    public static DHitCatchInfo? ChecckFoulFenceCatch(BallBounceItem firstArc, Vector3 point, DPlayer? player, Foul_Fence_Catch_Level level)
    {
        if (player == null)
            return null;
        float time = firstArc.ImpactTime;
        player.SetToughDynamicCatchChance();
        var speedType = Arrives(player, point, time, SafeSpeed) ? SafeSpeed : ToughSpeed;
        if (!Arrives(player, point, time, speedType))
            return null;
        bool holdsIt = level switch
        {
            Foul_Fence_Catch_Level.OverFence_2 => player.DynamicCatch,
            Foul_Fence_Catch_Level.OverFence_1 => player.ToughCatch,
            Foul_Fence_Catch_Level.NearFence => speedType == SafeSpeed || player.ToughCatch,
            _ => false,
        };
        // He takes the ball above the rail, not where it would land.
        if (firstArc.GetYPosTime(firstArc.StartPos.Y, DDefine.Fence_Foul_Catch_Max_Fence_Height, out _, out float atRail) && atRail > 0)
            time = MathF.Min(time, atRail);
        float height = firstArc.CalcPosition(time).Y;
        bool endsInNet = height > DDefine.Jump_Catch_Height;
        if (endsInNet)
            return null;
        var info = DHitCatchInfo.Of(player, true, point, time, height * Vec.CentimetresPerMetre, speedType);
        info.SetIsFoulFenceHitCatch(true);
        info.SetIsFoulFenceHitCatchFail(!holdsIt);
        info.SetFoulFenceCatchLevel(level);
        return info;
    }
}
