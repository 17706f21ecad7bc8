/*
 * Plans how one fielder meets a batted ball by comparing the time he needs to reach a point with
 * the time the ball gets there. Calc_Best_Reach_Time tries a catch at the fence, leaps, balls in
 * the air or off a bounce, rolling balls and finally the ball at rest, and returns the first plan
 * found, so the order of the tests is the order of preference. SafeCatchCheck takes such a plan,
 * repeats the search at SafeSpeed and swaps in the easier plan when little is lost. Calc_Hustle
 * stands apart and leaves its results on the players. Distances from home are plain vector
 * lengths, because home is the origin; ball positions are in metres, but plan heights are in
 * centimetres.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.HIT_CATCH_SPEED_TYPE;

namespace Tarq.Mechanism;

/// <summary>
/// Where and when a fielder can field a batted ball. The whole path is known at contact, so nothing is stepped.
/// Each test gives its plan, or null if the fielder can't get the ball that way.
/// </summary>
public static partial class DHitCatchFunc
{
    static bool IsSet(Option.Flag flag) => Instance.OPTION.GetFlag(flag);

    /// <summary>
    /// Relies on the numeric order of the enum, so reordering or inserting positions between ePP_1B
    /// and ePP_SS changes who may leap.
    /// </summary>
    static bool IsJumpCatchPosition(E_PLAYER_POSITION role) => role is >= ePP_1B and <= ePP_SS;

    static bool IsFenceCatchPosition(E_PLAYER_POSITION role) => Utility.IsOutFielder(role);

    /// <summary>His earliest way to the ball; at worst he picks it up where it stops.</summary>
    public static DHitCatchInfo Calc_Best_Reach_Time(
        BallPhysics ball,
        DPlayer player,
        DHitCatchParseBallList stretches,
        HIT_CATCH_SPEED_TYPE speedType
    )
    {
        if (CheckFenceHitCatch(ball, ball.GetBallBounceItem(0), player) is { } atFence)
            return atFence;
        // All leaps are tried before any ordinary catch, so a leap in one stretch is taken even if
        // he could also field the ball in another.
        if (IsJumpCatchPosition(player.DefenseRole))
        {
            foreach (var stretch in stretches.Jump_CatchableBallList)
            {
                // The leap from a standstill comes before the one on the run, which is ruled out
                // at SafeSpeed.
                if ((CheckJumpCatchLinedrive(ball, player, stretch) ?? CheckJumpCatchRun(ball, player, stretch, speedType)) is not { } leap)
                    continue;
                leap.SetIsJumpCatch(true);
                return leap;
            }
        }
        foreach (var stretch in stretches.CatchableBoundBallList)
            if (CheckCatchableBoundBall(ball, player, stretch, speedType) is { } inAir)
                return inAir;
        for (int i = 0; i < BallPhysicsUtil.cfBallRollCount; i++)
            if (CheckRollBall(ball, i, player, speedType) is { } rolling)
                return rolling;

        // The fallback always yields a plan, so callers needn't expect null. Its time is the later
        // of his arrival and the ball's stop: arriving at 4 seconds for a ball that stops at 5
        // gives 5, arriving at 6.2 gives 6.2.
        var rest = ball.GetPosition(ball.LiveTime);
        // The backup time is recorded at SafeSpeed whatever speed was asked for, and only when
        // every other test has failed.
        player.RenewBestBackup(player.Catch_Reach_Time(rest, SafeSpeed));
        return DHitCatchInfo.Of(player, false, rest, MathF.Max(player.Catch_Reach_Time(rest, speedType), ball.LiveTime), 0, speedType);
    }

    /// <summary>Whether he is at a point before the ball. Only outfielders play a carom off the fence.</summary>
    static bool ArriveTimeCheck(
        DPlayer player,
        Vector3 point,
        float ballTime,
        BallPhysics ball,
        bool isFencePlay,
        HIT_CATCH_SPEED_TYPE speedType
    )
    {
        // Off the fence, the reach time also depends on when, where and how hard the ball struck
        // it, so the plain arrival test doesn't serve there.
        if (!isFencePlay)
            return Arrives(player, point, ballTime, speedType);
        return !player.isInfielder
            && player.FencePlay_Reach_Time(ball.FenceImpactTime, ball.FenceImpactForce, ball.GetFenceImpactPos(), point) < ballTime;
    }

    /// <summary>
    /// Strictly earlier: a fielder who arrives at the same instant as the ball is too late.
    /// </summary>
    static bool Arrives(DPlayer player, Vector3 point, float ballTime, HIT_CATCH_SPEED_TYPE speedType) =>
        player.Catch_Reach_Time(point, speedType) < ballTime;

    static float HeightAt(BallPhysics ball, float time) => ball.GetPosition(time).Y * Vec.CentimetresPerMetre;

    /// <summary>
    /// BoundIdx 0 is the arc before the first bounce, so only that stretch counts as a fly. The
    /// ball's speed is worked out over the whole stretch, not at the catch point.
    /// </summary>
    static DHitCatchInfo InStretch(
        BallPhysics ball,
        DPlayer player,
        DHitCatchParseBall stretch,
        Vector3 point,
        float time,
        HIT_CATCH_SPEED_TYPE speedType
    )
    {
        var info = DHitCatchInfo.Of(player, stretch.BoundIdx == 0, point, time, HeightAt(ball, time), speedType);
        info.CalcBallSpeed(stretch.vStart, stretch.vEnd, stretch.End - stretch.Start);
        return info;
    }

    static DHitCatchInfo? CheckCatchableBoundBall(
        BallPhysics ball,
        DPlayer player,
        DHitCatchParseBall stretch,
        HIT_CATCH_SPEED_TYPE speedType
    )
    {
        if (CheckLinedrive(ball, player, stretch, out bool isBeaten) is { } liner)
            return liner;
        // A pitcher who fails to react, or a fielder whose line drive catches are switched off,
        // must not get the same ball from the sampling below. Later stretches stay open to him.
        if (isBeaten)
            return null;

        // Holds for the whole stretch once the ball strikes the fence before its end. An impact
        // time of zero or less counts as no impact.
        bool isFencePlay = ball.FenceImpactTime > 0 && ball.FenceImpactTime < stretch.End;
        // Must come before the sampling, which would settle for the first point he can reach
        // instead of the top of the bounce.
        if (speedType == SafeSpeed && !isFencePlay && CheckOneBoundStop(ball, player, stretch) is { } onOneHop)
            return onOneHop;

        bool isPitcher = player.DefenseRole == ePP_P;
        for (int k = 0; k <= DDefine.BoundCatchCalcCount; k++)
        {
            var (point, time) = stretch.Sample(ball, k / DDefine.BoundCatchCalcCount);
            // Samples are skipped rather than ending the search, since a ball that comes too soon
            // for the pitcher may be playable a little later. Before the first bounce he doesn't
            // yield to the infielders.
            if (isPitcher && (time < DDefine.Pitcher_CatchTime_Min || (stretch.BoundIdx != 0 && PitcherLeaves(ball, player, point))))
                continue;
            if (!ArriveTimeCheck(player, point, time, ball, isFencePlay, speedType))
                continue;
            var info = InStretch(ball, player, stretch, point, time, speedType);
            // The flag leads to the fence motions later and keeps SafeCatchCheck from replacing
            // the plan.
            info.SetIsFencePlay(isFencePlay);
            return info;
        }
        return null;
    }

    /// <summary>A grounder that has passed the pitcher, or runs toward a corner, belongs to the infielders.</summary>
    static bool PitcherLeaves(BallPhysics ball, DPlayer pitcher, Vector3 point)
    {
        float depth = point.Flat().Length();
        // Both parts are needed: a deep ball that is still close to the pitcher stays his unless
        // the angle test below takes it away.
        if (depth > DDefine.Pitcher_Defense_Max_Dist && Vec.FlatDistance(point, pitcher.FootStepPos) > DDefine.Pitcher_Defense_Min_Dist)
            return true;
        return depth > DDefine.Pitcher_Defense_Yield_To_Infielder_Dist
            && MathF.Abs(ball.LRDegree) > DDefine.Pitcher_Defense_Yield_To_Infielder_Angle;
    }

    /// <summary>An outfielder comes in and takes a ball that drops before him at the top of its bounce.</summary>
    static DHitCatchInfo? CheckOneBoundStop(BallPhysics ball, DPlayer player, DHitCatchParseBall stretch)
    {
        const float LowestBounce = 1;
        const float WidestAngle = 60;
        if (player.isInfielder || stretch is not { BoundIdx: 1, LineType: BOUNDBALL_LINE_TYPE.BOUNDBALL_LINE_TYPE_FULL })
            return null;
        var arc = ball.GetBallBounceItem(stretch.BoundIdx);
        // If he can easily reach the landing point before the ball, it doesn't drop in front of
        // him and there is no hop to wait for.
        if (arc.GetMaxY() <= LowestBounce || Arrives(player, stretch.vStart, stretch.Start, SafeSpeed))
            return null;
        // The time of the peak counts from the start of the arc, so the arc's own start is added
        // to get a time on the ball's clock.
        float time = arc.StartTime + arc.Max_Height_Time;
        var point = ball.GetPosition(time).Flat();
        // The negated position points from the fielder toward home, so the angle is 0 for a ball
        // straight in front of him and grows as he has to turn aside.
        DPlayerFunc.CalcDirection_WideSide(-player.FootStepPos, player.isLeftHand, point - player.FootStepPos, out float angle);
        if (MathF.Abs(angle) > WidestAngle || !Arrives(player, point, time, SafeSpeed))
            return null;
        var info = InStretch(ball, player, stretch, point, time, SafeSpeed);
        info.SetIsOneBoundStopCatch(true);
        return info;
    }

    /// <summary>
    /// Finds the span of the roll worth searching, walks it in coarse steps to the first point he
    /// reaches in time, then refines that point.
    /// </summary>
    static DHitCatchInfo? CheckRollBall(BallPhysics ball, int index, DPlayer player, HIT_CATCH_SPEED_TYPE speedType)
    {
        // Held as a float so that the divisions by it give fractions; with whole numbers they
        // would stay 0 until the last step.
        const float Steps = DDefine.RollCatchCalcCount;
        if (ball.GetBallRollItem(index) is not { IsUse: true } roll)
            return null;
        var start = roll.StartPos;
        var end = roll.ImpactPos;
        var nearest = Utility.GetLineCrossPoint(player.GetPlayerPosNoY(), start, end);
        // The crossing point lies on an endless line, so its distance from home shows whether it
        // falls within the roll. For a roll from 30 to 50 metres, a crossing at 55 is off it and
        // the midpoint is used, at 40 on a roll straight out from home.
        bool isOffRoll = nearest.LengthSquared() < start.LengthSquared() || nearest.LengthSquared() > end.LengthSquared();
        if (isOffRoll || player.DefenseRole == ePP_C)
            nearest = (start + end) / 2;

        // If the ball passes the nearest point before he is there, he must cut it off farther on.
        var (from, to) = BallTime(nearest) < player.Catch_Reach_Time(nearest, speedType) ? (nearest, end) : (start, nearest);
        for (int k = 0; k <= Steps; k++)
        {
            var point = Vector3.Lerp(from, to, k / Steps);
            if (BallTime(point) < DDefine.Minimum_Catch_Delay || (player.DefenseRole == ePP_P && PitcherLeaves(ball, player, point)))
                continue;
            if (!IsInTime(point))
                continue;
            // The step before was passed over and this one is in time, so the earliest point lies
            // between them. The first step has none before it.
            if (k > 0)
                point = FirstInTime(Vector3.Lerp(from, to, (k - 1) / Steps), point);
            var info = DHitCatchInfo.Of(player, false, point, BallTime(point), 0, speedType);
            info.CalcBallSpeed(start, point, info.Time - roll.StartTime);
            return info;
        }
        return null;

        float BallTime(Vector3 point) => roll.Calc_Distance_Time(Vec.FlatDistance(start, point));

        bool IsInTime(Vector3 point) => Arrives(player, point, BallTime(point), speedType);

        Vector3 FirstInTime(Vector3 missed, Vector3 reached)
        {
            // The end of the gap isn't tested again, because it is already known to be in time; it
            // is the answer when no finer point is.
            for (int i = 0; i < Steps; i++)
                if (Vector3.Lerp(missed, reached, i / Steps) is var point && IsInTime(point))
                    return point;
            return reached;
        }
    }

    /// <summary>Finds when each infielder could lunge at a ball that gets past him.</summary>
    public static void Calc_Hustle(BallPhysics ball, params DPlayer?[] infielders)
    {
        const float Interval = 0.1f;
        var before = ball.StartPos;
        for (int i = 1; i * Interval < ball.LiveTime; i++)
        {
            float time = i * Interval;
            var place = ball.GetPosition(time);
            // Both ends of the interval must be low, so a ball still dropping into reach doesn't
            // count yet.
            bool isLow = MathF.Max(place.Y, before.Y) <= DDefine.Hustle_Ball_Height_Max;
            bool isInInfield =
                place.Flat().Length() is >= DDefine.Infielder_Hustle_Ball_Default_Dist and <= DDefine.Infielder_Hustle_Ball_Max_Dist;
            // The factor 3.6 turns metres a second into kilometres an hour: 3 metres in 0.1
            // seconds is 30 metres a second, or 108.
            bool isFast = Vec.FlatDistance(before, place) / Interval * 3.6f >= DDefine.Infielder_Hustle_Ball_Min_Speed;
            if (isLow && isInInfield && isFast)
                foreach (var infielder in infielders)
                    CheckHustle(infielder, place.Flat(), time);
            // Moved on even when the interval failed a test, so that the next speed again spans
            // just one interval.
            before = place;
        }
    }

    /// <summary>
    /// Counts only points farther from home than the player, and only where an easy run is too slow
    /// but a hustle is enough. It may report several times for one ball, once for each sample that
    /// qualifies.
    /// </summary>
    static void CheckHustle(DPlayer? player, Vector3 point, float ballTime)
    {
        if (player == null || point.Length() <= player.FootStepPos.Length())
            return;
        if (!Arrives(player, point, ballTime, SafeSpeed) && Arrives(player, point, ballTime, Hustle))
            player.RenewBestHustle(ballTime);
    }

    /// <summary>A fielder doesn't sprint for a ball that he gets nearly as soon at an easy pace.</summary>
    public static DHitCatchInfo? SafeCatchCheck(DHitCatchInfo? info, BallPhysics ball, DHitCatchParseBallList stretches)
    {
        // In centimetres: a ball that low is on the ground.
        const float LowestFlyCatch = 1;
        // Always_Safe_Catch overrides Disable_Safe_Catch when both are set.
        if (IsSet(Option.Flag.Disable_Safe_Catch) && !IsSet(Option.Flag.Always_Safe_Catch))
            return info;
        if (info is not { Player: { } player, IsLinedrive: false, IsFencePlay: false, CatchSpeedType: not SafeSpeed })
            return info;
        // Runs the whole search again, so it can also renew the player's backup time.
        var safe = Calc_Best_Reach_Time(ball, player, stretches, SafeSpeed);
        // The easy plan must be the same kind of play: a fly is not given up for a bounce, nor
        // taken at the moment it lands.
        if (safe.IsFly != info.IsFly || (safe.IsFly && safe.Height < LowestFlyCatch))
            return info;
        if (player.isInfielder && safe.Position.Length() is > DDefine.Safe_Catch_Max_Infield_Dist or < DDefine.Mound_Dist)
            return info;
        bool isInfieldGrounder = player.isInfielder && !info.IsFly;
        // Judged by the time of the faster plan, before the delay of the easy one is added.
        if (isInfieldGrounder && MustHurry(info.Time))
            return info;
        if (
            Vector3.Distance(safe.Position, info.Position) > DDefine.Safe_Catch_Distance_Diff
            || safe.Time - info.Time > DDefine.Safe_Catch_Time_Diff
        )
            return info;
        // The draw is made for infield grounders only; other plays that get this far take the easy
        // plan. Were the constant 0.7, a draw of 0.6 would take the easy plan and 0.8 would keep
        // the fast one.
        return isInfieldGrounder && Chance.Play.value >= DDefine.Ground_Ball_Safe_Catch_Infielder_Random ? info : safe;
    }

    static bool MustHurry(float catchTime)
    {
        // The count includes the batter, so 1 means he is alone and only 2 or more means there are
        // runners on base.
        bool hasRunners = AIFunc.GetRunnerCount(RunnerCountType.alive_include_batter) > 1;
        return catchTime > (hasRunners ? DDefine.Safe_Catch_Time_Max_RunnerExist : DDefine.Safe_Catch_Time_Max);
    }
}
