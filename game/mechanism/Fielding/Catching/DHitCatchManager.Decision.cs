/*
 * Picks the fielder for a batted ball and turns his plan into the current one. For a fair ball,
 * OnHit gathers a plan from each fielder, lets Decide_Catch choose and passes the choice through
 * SafeCatchCheck. For a foul, OnHit_Foul looks only at the first arc, and plans either for a ball
 * that comes down on the field or for one at the fence. Both start with Reset and end in Complete,
 * which fills in the details before it publishes the plan. If nobody can make the play, SetupDone
 * stays false.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.HIT_CATCH_SPEED_TYPE;

namespace Tarq.Mechanism;

public sealed partial class DHitCatchManager
{
    /// <summary>Degrees from centre field within which the first baseman leaves a grounder to others even with a runner on.</summary>
    const float FirstBasemanYieldAngle = 30;

    /// <summary>Degrees from centre field below which he leaves it to them however long they take.</summary>
    const float FirstBasemanAlwaysYieldAngle = 15;

    /// <summary>Seconds that the shortstop may be later, so that the third baseman can stay at his base.</summary>
    const float ShortstopGrace = 0.5f;

    static InfoContainer Situation => Instance.INFO_CONTAINER;

    public void OnHit(BallPhysics ball)
    {
        Reset();
        // The stretches must be parsed before the loop below, since each fielder's best time is
        // worked out from them.
        ParseBallList.Parse_Ball_Catchable_Range(ball);
        DHitCatchFunc.Calc_Hustle(ball, [.. dManager.FieldersFrom(ePP_1B, ePP_SS)]);
        var candidates = new List<DHitCatchInfo>();
        foreach (var fielder in dManager.FieldersFrom(ePP_P, ePP_RF))
            candidates.Add(DHitCatchFunc.Calc_Best_Reach_Time(ball, fielder, ParseBallList, RollSpeedType(fielder)));
        Info = DHitCatchFunc.SafeCatchCheck(Decide_Catch(candidates), ball, ParseBallList);
        if (Info != null)
            Complete(Info, ball);
    }

    /// <summary>
    /// SetupDetail must finish before Adopt, because Adopt sets SetupDone and copies Time into
    /// MoveEndTime. A later change of Time would not reach that copy.
    /// </summary>
    void Complete(DHitCatchInfo info, BallPhysics ball)
    {
        Log.OnIngame(
            null,
            info.IsFoulFenceHitCatch ? "{0} 선수의 {1} 파울 펜스 캐치 발동" : "{0} 선수의 {1} 캐치 발동",
            info.Player?.DefenseRole,
            info.CatchSpeedType
        );
        info.SetupDetail(ball);
        Adopt(info);
    }

    /// <summary>How hard this fielder goes after this ball.</summary>
    static HIT_CATCH_SPEED_TYPE RollSpeedType(DPlayer fielder)
    {
        // Renews the fielder's ToughCatch and DynamicCatch, which the options then override. The
        // final values stay on the fielder.
        fielder.SetToughDynamicCatchChance();
        var options = Instance.OPTION;
        bool noSafe = options.GetFlag(Option.Flag.Disable_Safe_Catch);
        bool noTough = options.GetFlag(Option.Flag.Disable_Tough_Catch);
        bool noDynamic = options.GetFlag(Option.Flag.Disable_Dynamic_Catch);
        // Disabling two kinds forces the third. A forced kind also beats its own Disable flag, and
        // Always_Safe_Catch, applied last, beats both.
        bool forcedDynamic = options.GetFlag(Option.Flag.Always_Dynamic_Catch) || (noSafe && noTough);
        bool forcedTough = options.GetFlag(Option.Flag.Always_Tough_Catch) || (noSafe && noDynamic);
        fielder.DynamicCatch = forcedDynamic || (fielder.DynamicCatch && !noDynamic);
        fielder.ToughCatch = forcedTough || (fielder.ToughCatch && !noTough);
        if (options.GetFlag(Option.Flag.Always_Safe_Catch))
            fielder.ToughCatch = fielder.DynamicCatch = false;
        if (fielder.DynamicCatch)
            return DynamicSpeed;
        return fielder.ToughCatch ? ToughSpeed : SafeSpeed;
    }

    /// <summary>A fly goes to the nearest fielder who can catch it, a grounder to the first who reaches it.</summary>
    /// <param name="candidates">In the order of the field positions.</param>
    DHitCatchInfo? Decide_Catch(List<DHitCatchInfo> candidates)
    {
        // The distance limit holds only for infielders on grounders; a deep fly stays in and is
        // settled in BestFly.
        var playable = candidates.FindAll(info => info.Player != null && (info.IsFly || !IsBeyondInfielder(info)));
        // A catchable fly wins even when a grounder plan is earlier: a fly at 4.0 s beats a
        // pick-up at 3.0 s.
        if (BestFly(playable.FindAll(info => info.IsFly)) is { } fly)
            return fly;
        if (playable.MinBy(info => info.Time) is not { } earliest)
            return null;
        var takenOver = RoleOf(earliest) switch
        {
            ePP_1B => InsteadOfFirstBaseman(playable),
            ePP_3B => InsteadOfThirdBaseman(playable, earliest.Time),
            _ => null,
        };
        // The corner infielder who gives up the ball is told not to hustle for it.
        if (takenOver != null)
            earliest.Player!.SetNoHustle(true);
        return takenOver ?? earliest;
    }

    static E_PLAYER_POSITION RoleOf(DHitCatchInfo info) => info.Player?.DefenseRole ?? ePP_NONE;

    /// <summary>
    /// Measured from home plate, which is the origin, not from where the infielder stands.
    /// </summary>
    static bool IsBeyondInfielder(DHitCatchInfo info) =>
        Utility.IsInFielder(RoleOf(info)) && info.Position.Length() > DDefine.Infielder_Catch_Max_Dist;

    static DHitCatchInfo? BestFly(List<DHitCatchInfo> flies)
    {
        DHitCatchInfo? best = null;
        float shortestRun = float.MaxValue;
        foreach (var fly in flies)
        {
            // The pitcher takes a fly only when nobody else can.
            if (RoleOf(fly) == ePP_P && flies.Count > 1)
                continue;
            float run = Vector3.Distance(fly.Player!.FootStepPos, fly.Position);
            // An outfielder calls off an infielder on a deep fly even with a longer run: 18 m
            // replaces 12 m. This relies on infielders coming before outfielders in the list, or a
            // later infielder with a shorter run would take the ball back.
            bool callsOffInfielder = best != null && IsBeyondInfielder(best) && Utility.IsOutFielder(RoleOf(fly));
            if (run < shortestRun || callsOffInfielder)
                (best, shortestRun) = (fly, run);
        }
        return best;
    }

    /// <summary>The first baseman stays at his base if the second baseman or the pitcher can make the play.</summary>
    static DHitCatchInfo? InsteadOfFirstBaseman(List<DHitCatchInfo> playable)
    {
        bool isPlayAtFirst = Situation.outCount == 2 || AIFunc.GetRunnerCount(RunnerCountType.alive) == 0;
        // With a runner on and fewer than two outs, he fields a ball at 35 degrees himself. At 20
        // degrees the others may take it if they are quick enough, and at 10 degrees however long
        // they take.
        if (!isPlayAtFirst && MathF.Abs(Situation.LRValue) >= FirstBasemanYieldAngle)
            return null;
        bool isUpTheMiddle = Situation.LRValue < FirstBasemanAlwaysYieldAngle;
        return playable.Where(CanTakeOver).MinBy(info => info.Time);

        // The limits are times on the clock, not margins over the first baseman's own time. If
        // neither man qualifies the result is null and the first baseman keeps the ball.
        bool CanTakeOver(DHitCatchInfo info) =>
            RoleOf(info) switch
            {
                ePP_2B => isUpTheMiddle || info.Time < DDefine.Yield1BTo2BTime,
                ePP_P => isUpTheMiddle || info.Time < DDefine.Yield1BToPTime,
                _ => false,
            };
    }

    static DHitCatchInfo? InsteadOfThirdBaseman(List<DHitCatchInfo> playable, float hisTime)
    {
        // Only a runner on second or third makes the base worth guarding; otherwise the third
        // baseman fields the ball himself.
        bool mustGuardThird = Instance.GetRunner(ePP_RUNNER_2B) != null || Instance.GetRunner(ePP_RUNNER_3B) != null;
        // If he gets there at 1.6 s, a shortstop at 2.0 s takes over and one at 2.2 s does not.
        return mustGuardThird ? playable.Find(info => RoleOf(info) == ePP_SS && info.Time < hisTime + ShortstopGrace) : null;
    }

    /// <summary>Only the catcher and the four infielders go after a foul fly.</summary>
    public void OnHit_Foul(BallPhysics ball)
    {
        Reset();
        var flight = ball.GetBallBounceItem(0);
        var plan = Utility.IsFloor_Sphere(flight.ImpactPos.Flat()) ? PlanFoulFly(flight) : PlanFoulFlyAtFence(flight);
        // Info is then still the empty plan from Reset, not null as after a fair ball that nobody
        // fields.
        if (plan == null)
            return;
        // A foul is not played again from the moment of contact, so the defense's clock runs ahead by the rest of the swing.
        plan.Time += GameGlobal.Inst.swingHitTiming;
        // The shift of Time has to come first, since SetupDetail derives the speeds from it.
        Complete(plan, ball);
    }

    DHitCatchInfo? PlanFoulFly(BallBounceItem flight)
    {
        var point = flight.ImpactPos.Flat();
        float time = flight.ImpactTime;
        // If the ball rises out of reach and drops back, he takes it as soon as it is low enough
        // again. Otherwise the landing point and time stand.
        if (
            flight.GetCatchableRange(DDefine.CatchableBoundBall_Height, out float rising, out _, out float falling, out _)
            && rising < falling
        )
            (point, time) = (flight.CalcPosition(falling), falling);

        var candidates = new List<DHitCatchInfo>();
        foreach (var fielder in dManager.FieldersFrom(ePP_C, ePP_SS))
        {
            fielder.SetToughDynamicCatchChance();
            var speed = SlowestSpeedInTime(fielder, point, time);
            if (speed != None)
                candidates.Add(DHitCatchInfo.Of(fielder, true, point, time, point.Y * Vec.CentimetresPerMetre, speed));
        }
        return Decide_Catch(candidates);
    }

    /// <summary>
    /// Tries the slowest pace first, and faster ones only if his flags allow them. For a ball at
    /// 4.0 s that he reaches in 4.3 s safely and 3.9 s at tough speed, the answer is ToughSpeed
    /// with either flag set and None without. Arriving exactly on time is too late.
    /// </summary>
    static HIT_CATCH_SPEED_TYPE SlowestSpeedInTime(DPlayer fielder, Vector3 point, float time)
    {
        if (fielder.Catch_Reach_Time(point, SafeSpeed) < time)
            return SafeSpeed;
        if ((fielder.ToughCatch || fielder.DynamicCatch) && fielder.Catch_Reach_Time(point, ToughSpeed) < time)
            return ToughSpeed;
        return fielder.DynamicCatch && fielder.Catch_Reach_Time(point, DynamicSpeed) < time ? DynamicSpeed : None;
    }

    DHitCatchInfo? PlanFoulFlyAtFence(BallBounceItem flight)
    {
        if (!Utility.Is_FoulFenceCatch_Availabe_Pos(flight.ImpactPos.Flat(), out var point, out var level))
            return null;
        // Only the nearest man is considered; if he cannot make the catch, no one else is tried.
        var nearest = dManager.FieldersFrom(ePP_C, ePP_SS).MinBy(fielder => Vector3.Distance(fielder.FootStepPos, point));
        return DHitCatchFunc.ChecckFoulFenceCatch(flight, point, nearest, level);
    }
}
