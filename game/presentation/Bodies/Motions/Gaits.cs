using static Bodies.Side;

namespace Bodies;

/// <summary>Walking and running, by speed. A foot on the ground has one place on the stage, so it can't slide.</summary>
public static class Gaits
{
    const double fastestWalk = 2.2;

    /// <summary>Seconds for two steps.</summary>
    public static double Cycle(double speed) => Math.Round(speed <= fastestWalk ? 1.32 - 0.2 * speed : 0.88 - 0.048 * speed, 2);

    /// <summary>Begins as the left foot lands. Its root goes at that speed; play it faster or slower for speeds nearby.</summary>
    public static Take Loop(double speed, Outfit outfit = Outfit.Runner)
    {
        double cycle = Cycle(speed);
        return new Motion(outfit).Strides(speed, -cycle, 2 * cycle).At(cycle).End(loop: true);
    }

    /// <summary>The steps before a motion that begins on the run: at 0 that foot lands, with the hips over the origin.</summary>
    public static Motion RunUp(this Motion m, double speed, Side lands = L) => m.Strides(speed, -Cycle(speed), 0, lands).At(0);

    /// <summary>Out of a run, three short steps leaning back, until he stands.</summary>
    public static Take Stop(double speed, Outfit outfit = Outfit.Runner) => new Motion(outfit).RunUp(speed).Brake(speed, 0).End();

    /// <summary>Two more strides at full speed before he stops, and a breath before he turns.</summary>
    public static Take RunOut(double speed) =>
        new Motion(Outfit.Runner).Strides(speed, -Cycle(speed), Cycle(speed)).Brake(speed, Cycle(speed)).At(Cycle(speed) + 1.45).End();

    /// <summary>The keys of <see cref="Stop"/>, after strides whose left foot lands at that time.</summary>
    public static Motion Brake(this Motion m, double speed, double from)
    {
        const double brakes = .6;
        double Z(double time) => speed * (from + time * (1 - time / brakes / 2));
        Motion At(double time) => m.At(from + time);
        double way = Z(brakes);
        At(.08).Plant(L, heel: 30).Leg(R, 20, 95);
        foreach (double time in new[] { .1, .2, .4, brakes })
            At(time).Hips(0, .86 - .08 * Math.Sin(time / brakes * 2.4), Z(time)).Root(0, Z(time));
        At(.16).Leg(L, -12, 60).Pelvis(-6, -4).Chest(6, -8).Hand(L, .14, -.3, .34).Hand(R, .2, -.44, .08);
        At(.2).Foot(R, .12, Z(.2) + .62, 8, heel: -12);
        At(.26).Plant(R);
        At(.36).Plant(R, heel: 20);
        At(.3).Leg(L, 28, 62);
        At(.4).Foot(L, -.18, way + .12, -14).Pelvis(6, 6).Chest(-4, 6).Hand(L, .22, -.46, .14).Hand(R, .18, -.36, .3);
        At(brakes).Step(R, .22, .18, way + .12, 14).Chest(0, 16);
        return At(brakes + .35).Upright(0, way);
    }

    /// <summary>Sideways to his right without crossing his feet, low and ready: a runner's lead, a fielder's shift.</summary>
    public static Take Shuffle(double distance, double seconds, Outfit outfit = Outfit.Runner)
    {
        int steps = (int)Math.Ceiling(distance / .5);
        var m = new Motion(outfit).Feet(.6).Ready(low: -.04).Root(0, 0);
        for (int i = 1; i <= steps; i++)
        {
            double x = distance * i / steps,
                each = seconds / steps;
            m.At(each * (i - .5))
                .Step(R, each / 2, x + .3, .12, 14, .05)
                .Hips(x - distance / steps / 2, .81, -.1)
                .At(each * i)
                .Step(L, each / 2, x - .3, .12, -14, .05)
                .Ready(x, low: -.04)
                .Root(x, 0);
        }
        return m.End();
    }

    /// <summary>Keys for all parts between two times, going straight along +z.</summary>
    /// <param name="low">For each time, the metres that he runs lower than he would.</param>
    public static Motion Strides(this Motion m, double speed, double from, double to, Side lands = L, Func<double, double>? low = null)
    {
        bool walks = speed <= fastestWalk;
        double cycle = Cycle(speed),
            effort = walks ? 0 : Math.Clamp((speed - 3) / 5, 0, 1);
        double By(double jog, double sprint) => jog + (sprint - jog) * effort;
        // The share of the cycle in which a foot is down, and how far before the hips it lands.
        double down = walks ? 0.6 : By(0.78, 0.9) / (speed * cycle),
            ahead = walks ? 0.14 + 0.25 * speed * cycle : By(0.34, 0.37);
        bool Within(double time) => time >= from - 1e-4 && time <= to + 1e-4;

        for (int i = (int)Math.Floor(from / cycle * 12); i * cycle / 12 <= to + 1e-4; i++)
        {
            double time = i * cycle / 12,
                phase = i / 12.0,
                angle = phase * Math.Tau;
            double swing = Math.Cos(angle + (walks ? 0 : 0.55)) * -(int)lands,
                load = Math.Cos(2 * (angle - down * Math.PI)),
                sway = Math.Sin(angle) * (int)lands;
            m.At(time).Root(0, speed * time).Look(0, 1.5, speed * time + 30);
            if (walks)
                m.Hips(0.02 * sway, 0.95 + 0.016 * load, speed * time).Pelvis(6 * swing, 2, -2 * sway).Chest(-5 * swing, 3);
            else
                m.Hips(0.012 * sway, 0.905 - By(0.04, 0.03) * load - (low?.Invoke(time) ?? 0), speed * time)
                    .Pelvis(By(6, 10) * swing, By(9, 19), -3 * sway)
                    .Chest(By(-10, -17) * swing, By(11, 27) + 1.5 * load);
            foreach (var side in Skeleton.sides)
            {
                // Each arm goes with the other leg; the elbow closes on the way forwards.
                double forth = swing * (int)side,
                    upper = walks ? -2 + 18 * forth : By(-12, 2) + By(34, 68) * forth,
                    lower = upper + (walks ? 20 + 10 * forth : By(92, 88) + By(10, 22) * forth);
                double forearm = side == L && m.outfit is Outfit.Fielder or Outfit.Catcher ? 0.42 : 0.355;
                var (u, l) = (Math.SinCos(double.DegreesToRadians(upper)), Math.SinCos(double.DegreesToRadians(lower)));
                m.Hand(
                    side,
                    walks ? 0.06 : 0.03 - 0.07 * forth,
                    -0.3 * u.Cos - forearm * l.Cos,
                    0.3 * u.Sin + forearm * l.Sin,
                    elbow: -8 - 10 * forth,
                    fist: walks ? 0.45 : 0.85
                );
            }
        }

        // Of the time in the air: thigh, knee and ankle.
        (double part, double thigh, double knee, double ankle)[] recovery = walks
            ? [(0.3, 4, 58, 8), (0.65, 25, 42, 0)]
            :
            [
                (0.17, By(-18, -27), By(52, 62), 32),
                (0.36, By(2, 4), By(86, 126), 28),
                (0.56, By(28, 50), By(84, 126), 14),
                (0.75, By(42, 70), By(58, 86), 4),
                (0.89, By(37, 53), By(28, 40), 6),
            ];
        foreach (var side in Skeleton.sides)
            for (double landing = (Math.Floor(from / cycle) - (side == lands ? 1 : 0.5)) * cycle; landing <= to + 1e-4; landing += cycle)
            {
                double x = (int)side * (walks ? 0.1 : 0.07),
                    z = speed * landing + ahead,
                    turn = (int)side * (walks ? 7 : 3);
                foreach (
                    var (part, heel) in walks
                        ? new (double, double)[] { (0, -16), (0.2, 0), (0.6, 2), (1, 48) }
                        : [(0, By(2, 14)), (0.4, By(2, 8)), (1, By(50, 58))]
                )
                    if (Within(landing + part * down * cycle))
                        m.At(landing + part * down * cycle).Foot(side, x, z, turn, heel: heel);
                foreach (var (part, thigh, knee, ankle) in recovery)
                    if (landing + (down + part * (1 - down)) * cycle is var time && Within(time))
                        m.At(time).Leg(side, thigh, knee, ankle);
            }
        return m;
    }

    /// <summary>So many seconds of a gait.</summary>
    public static Take Stretch(double speed, double seconds, Outfit outfit = Outfit.Runner) =>
        new Motion(outfit).Strides(speed, -.3, seconds + .3).At(seconds).End();

    /// <summary>On the spot, to the right by so many degrees, the nearer foot first.</summary>
    public static Take Turn(double degrees, double seconds, Outfit outfit)
    {
        const int steps = 2;
        var m = new Motion(outfit).Feet(.4).Upright().Look(0, 1.6, 30).Root(0, 0);
        var first = degrees < 0 ? L : R;
        for (int i = 1; i <= steps; i++)
        {
            double turn = degrees * i / steps,
                each = seconds / steps / 2;
            foreach (var side in new[] { first, first.Other() })
            {
                var foot = new Vector3(.2f * (int)side, 0, .12f).Turned(Turns.Of((float)turn));
                m.At(each * (side == first ? 2 * i - 1 : 2 * i)).Step(side, each, foot.X, foot.Z, turn + 14 * (int)side, .05);
            }
            var ahead = Motion.Pointing(turn, 0) * 30;
            m.Upright(0, 0, turn).Root(0, 0, turn).Look(ahead.X, 1.6, ahead.Z);
        }
        return m.End();
    }
}
