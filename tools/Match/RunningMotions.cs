using Tarq.Mechanism;
using static Tarq.Mechanism.REACH_ACT_CHECK_TYPE;
using static Tarq.Mechanism.RReachMotion;

namespace Tools;

/// <summary>The curves on which runners take the bases, and their motions there.</summary>
sealed class RunningMotions : Topic
{
    /// <summary>Where runners set off from each base, in metres: the bases are 27 m apart.</summary>
    static readonly (double x, double z)[] bases = [(0, 0), (19.1, 19.4), (0, 38.5), (-19.1, 19.4), (0, 0)];

    /// <summary>
    /// The bend of a curve: degrees to the outside and metres from where it begins. The best runner swings out by 2 m before a base, the worst by 3.5.
    /// Who turns for home has no further base to take and runs nearly straight.
    /// </summary>
    static readonly (double angle, double far) best = (-12, 17),
        worst = (-22, 18),
        bestHome = (-4, 14),
        worstHome = (-9, 15);

    /// <summary>How a motion at a base begins: metres or seconds before the base; and how long it is: metres for a slide, which is counted in seconds, else seconds.</summary>
    static readonly (RReachMotion motion, int kind, REACH_ACT_CHECK_TYPE check, double before, double length)[] reaches =
    [
        // First base is run through.
        (Base1Normal, 1, DISTANCE, 1, 0),
        (Base1Compete1, 1, DISTANCE, 1.5, 0),
        (Base1Compete2, 1, DISTANCE, 2, 0),
        (Base1OverRun1, 1, DISTANCE, 1, 0),
        (Base1OverRun2, 1, DISTANCE, 1, 0),
        (Base1Break, 1, DISTANCE, 3, 0),
        (Base23Normal, 2, DISTANCE, 3, 0),
        (Base23Break, 2, DISTANCE, 3, 0),
        (Base23OverRun, 2, DISTANCE, 1, 0),
        // Slides begin 3 to 4 m before the base, head first a little later.
        (Base23HeadFirst, 2, TIME, 0, 3.2),
        (Base23LegFirst, 2, TIME, 0, 3.6),
        (Base23LegPopUp, 2, TIME, 0, 3.6),
        (Base23DynamicHeadFirst, 2, TIME, 0, 3.8),
        (ReturnHeadFirst, 4, TIME, 0, 2.5),
        (HomeBaseTouch, 3, TIME, 0, 3.2),
        (HomeBaseLegFirst, 3, TIME, 0, 3.6),
        (HomeBaseHeadFirst, 3, TIME, 0, 3.2),
        (HomeBaseHeadFirstLeft, 3, TIME, 0, 3.4),
        (HomeBaseHeadFirstRight, 3, TIME, 0, 3.4),
        // At home the first number is also how many seconds he must be ahead of the ball to celebrate so; for pointing it is the second, and 12 m take that long.
        (HomeBaseStand, 3, DISTANCE, 1, 0),
        (HomeBaseHammering, 3, DISTANCE, 2.5, 0),
        (HomeBaseClap, 3, DISTANCE, 1.2, 0),
        (HomeBasePointing, 3, DISTANCE, 12, 1.6),
        (HomeBaseUppercut, 3, DISTANCE, 2, 0),
        (Base1Ceremony1, 1, DISTANCE, 3, 0),
        (Base1Ceremony2, 1, DISTANCE, 3, 0),
        (Base2CeremonyStand, 2, DISTANCE, 6, 0.8),
        (Base2CeremonySliding, 2, TIME, 0, 3.6),
        // Back from a lead: he turns and walks when that takes less than 0.4 s, steps back within 0.65, else dives.
        (HoldTurningReturn, 4, TIME, 0.4, 0),
        (HoldStandReturn, 4, TIME, 0.65, 0),
        (HoldSlidingReturn, 4, TIME, 0, 2),
        (TagUpBase12, 5, TIME, 0.1, 0),
        (TagUpBase3, 5, TIME, 0.1, 0),
        (HalfWayLook, 5, TIME, 0.3, 0),
        (LeadEnd_Normal, 6, TIME, 0.2, 0),
        (LeadEnd_Fake, 6, TIME, 0.2, 0),
        (OverLeadEnd, 6, TIME, 0.2, 0),
    ];

    const int any = -1;

    /// <summary>What he was doing, or any; the motion, its variant, and the seconds that it holds him.</summary>
    static readonly (REventMotion state, int kind, int motion, int detail, double time)[] events =
    [
        // The first lead lasts until the pitcher moves.
        (REventMotion.Wait, any, 1, 0, 3600),
        // A short lead, a normal one, a feint and a careful one.
        .. Leads(REventMotion.Lead, 2, 0),
        (REventMotion.OverLead, any, 3, 0, 0),
        .. Leads(REventMotion.Returnbase, 4, 0.4),
        (REventMotion.OverLeadReturn, any, 5, 0, 0),
        (REventMotion.Hold, (int)HoldStandReturn, 6, 1, 0),
        (REventMotion.Hold, (int)HoldTurningReturn, 6, 2, 0),
        (REventMotion.Hold, any, 6, 3, 0),
        // Only the start of a run depends on what he did before; its number is fixed.
        (REventMotion.Run, any, 10, 0, 0),
        (REventMotion.HalfWay, any, 8, 0, 0),
        (REventMotion.HalfWayReturn, any, 9, 0, 0),
        (REventMotion.Turn, any, 11, 0, 0.4),
        (REventMotion.MoveStop, any, 12, 0, 0.3),
        (REventMotion.TagUp, any, 13, 0, 0),
        (REventMotion.MoveDugout, 1, 14, 1, 0),
        (REventMotion.MoveDugout, any, 14, 0, 0),
        (REventMotion.Out, 0, 15, 0, 0),
    ];

    static IEnumerable<(REventMotion, int, int, int, double)> Leads(REventMotion state, int motion, double time) =>
        Enumerable.Range(2, 3).Select(kind => (state, kind, motion, kind, time)).Append((state, any, motion, 1, time));

    public override void Write(Output output)
    {
        var paths = output.Table("RunPath", 17);
        for (int from = 0; from < 4; from++)
        for (int section = from; section < 4; section++)
        {
            var (tight, wide) = section < 3 ? (best, worst) : (bestHome, worstHome);
            double[] Point((double x, double z) at) => [at.x, 0, at.z];
            paths.Row(
                (int)runPathType.OutField,
                from,
                section,
                Point(bases[section]),
                Point(bases[section + 1]),
                tight.angle,
                tight.far,
                0,
                0,
                wide.angle,
                wide.far,
                0,
                0
            );
        }

        var table = output.Table("RReachMotionData", 7);
        foreach (var one in reaches.OrderBy(one => one.motion))
            table.Row(one.motion.ToString(), (int)one.motion, one.kind, (int)one.motion, one.check.ToString(), one.before, one.length);

        table = output.Table("REventMotionData", 6);
        for (int i = 0; i < events.Length; i++)
            table.Row(i + 1, events[i].state.ToString(), events[i].kind, events[i].motion, events[i].detail, events[i].time);
    }
}
