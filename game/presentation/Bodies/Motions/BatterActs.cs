using static Bodies.Batting;
using static Bodies.Side;

namespace Bodies;

/// <summary>What a batter does before and after a pitch, on the stage of <see cref="Batting"/>.</summary>
public static class BatterActs
{
    /// <summary>He follows the ball into the mitt, lets the bat sink, and gets set again.</summary>
    public static Take TakePitch() =>
        InTheBox()
            .At(.35)
            .Chest(118, 18)
            .Look(.9, .6, -1.2)
            .At(1)
            .Hips(-.08, .92, -.04)
            .Chest(104, 6)
            .Bat(.3, 1.14, -.2, 200, 62, 0, 10)
            .Look(.9, .8, -1.2)
            .At(1.8)
            .Look(.6, 1.7, 18)
            .Waggle(2);

    /// <summary>The bat comes back down from behind his shoulder.</summary>
    public static Take AfterMiss() =>
        InTheBox()
            .Hips(-.06, .92, .04)
            .Pelvis(60, 6)
            .Chest(40, 4)
            .Bat(.2, 1.12, .3, 20, 62)
            .At(.8)
            .Chest(84, 10)
            .Bat(.36, 1.08, .06, 100, 50)
            .Look(.9, .6, -1)
            .At(1.4)
            .Look(.6, 1.7, 18)
            .Waggle(1.6);

    /// <summary>He taps the plate, levels the bat at the pitcher, and takes his stance.</summary>
    public static Take Admission()
    {
        var m = InTheBox().Hips(-.06, .93, -.02).Chest(92, 8).Bat(.34, 1.1, 0, 90, 50).Look(.9, 0, 0);
        for (int i = 0; i < 3; i++)
            m.At(.45 + .18 * i).Hips(-.1, .86, -.02).Chest(92, 36).Bat(.36, .78, 0, 90, i == 1 ? -30 : -52).Look(.9, 0, 0);
        m.At(1.4).Hips(-.06, .9, .04).Chest(62, 10).Bat(.32, 1.22, .36, 24, 16).Look(.6, 1.7, 18);
        return m.At(1.7).Bat(.32, 1.26, .36, 24, 24).At(2.05).Bat(.38, 1.2, -.08, 120, 62).Waggle(2.4);
    }

    /// <summary>Set at that time, and the bat circling over his shoulder from there on.</summary>
    static Take Waggle(this Motion m, double from)
    {
        for (int i = 0; i < 3; i++)
            m.At(from + 1.2 * i).Set().At(from + 1.2 * i + .6).Chest(113, 16).Bat(.25, 1.34, -.41, 240, 67, 0, 34);
        return m.At(m.now + .6).Set().End();
    }

    /// <summary>Backing out of the box he waves the runner in.</summary>
    public static Take StepOutSigning() =>
        StepOut()
            .With(m =>
            {
                for (int i = 2; i <= 6; i++)
                    m.At(.25 * i).Hand(R, i % 2 == 0 ? .4 : .1, .36, .26, fist: 0);
            });

    /// <summary>From his stance he turns on his heels and walks off.</summary>
    /// <param name="turn">Where to: degrees to the right of the pitcher.</param>
    /// <param name="trunk">Chest, head and arms at each step; it gets the place that he has come to.</param>
    static Take Leave(this Motion m, double turn, double from, int steps, double each, double stride, Action<Motion, Vector3> trunk)
    {
        for (int i = 1; i <= steps; i++)
        {
            var side = i % 2 == 1 == turn < 90 ? L : R;
            double facing = double.Lerp(90, turn, Math.Min(1, i / 3.0));
            var place = Motion.Pointing(turn, 0) * (float)(stride * Math.Max(0, i - 2));
            var foot = place + new Vector3(.12f * (int)side, 0, i < 3 ? .12f : .1f + (float)stride / 2).Turned(Turns.Of((float)facing));
            m.At(from + each * i).Step(side, each * .85, foot.X, foot.Z, facing).Upright(place.X, place.Z, facing);
            m.Hips(place.X, .94, place.Z).Hand(side, .08, -.6, -.04).Hand(side.Other(), .08, -.56, .22);
            trunk(m, place + Motion.Pointing(facing, 0) * 3);
        }
        return m.End();
    }

    /// <summary>A left-hander's take is played mirrored, so his is written towards third.</summary>
    static double ToFirst(Side strong) => 45 * (int)strong;

    static double Facing(this Motion m) => m.pelvis.Last(m.now).X;

    /// <summary>Ball four: he has tossed the bat away. A look at the umpire, and off to first.</summary>
    public static Take Walked(Side strong = R) =>
        InTheBox()
            .Upright(-.04, 0, 92)
            .Hand(L, .3, -.4, .3)
            .Look(.9, 1.4, -2)
            .At(.4)
            .Upright(-.04, 0, 90)
            .Leave(ToFirst(strong), .4, 10, .42, .45, (m, ahead) => m.Look(ahead.X, 1.6, ahead.Z));

    /// <summary>His head goes back, then down, and he trudges to the dugout.</summary>
    /// <param name="disputes">On a called strike he first turns to the umpire with an open hand.</param>
    public static Take StruckOut(bool disputes)
    {
        var m = InTheBox();
        // After a swing the shot begins with the bat wrapped round his shoulder.
        if (!disputes)
            m.Hips(-.02, .74, .06).Pelvis(20, 4).Chest(-40, 14).Bat(-.26, 1.3, .22, -110, 24, 10, 20).Look(0, .4, 6);
        m.At(.6).Hips(-.04, .94, -.02).Pelvis(94, 2).Hand(L, .1, -.58, .16);
        if (disputes)
            m.Chest(130, 4)
                .Hand(R, .36, -.2, .36, twist: -70, fist: 0)
                .Look(.9, 1.6, -2.4)
                .At(1.2)
                .Chest(134, 8)
                .Hand(R, .42, -.12, .34, twist: -70, fist: 0);
        else
            m.Chest(90, -14).Hand(R, -.02, .34, .12, 20).Look(3, 9, 0).At(1.2).Chest(90, -8).Hand(R, -.02, .34, .14, 20).Look(3, 6, 0);
        return m.Leave(215, 1.2, 7, .48, .42, (m, ahead) => m.Chest(m.Facing(), 14).Look(ahead.X, -1, ahead.Z));
    }

    /// <summary>He turns his back on it, doubles over, and goes to first holding his arm.</summary>
    public static Take HitByPitch(Side strong = R) =>
        InTheBox()
            .At(.2)
            .Hips(-.14, .86, -.1)
            .Pelvis(116, 14)
            .Chest(150, 24)
            .Look(1, .6, -2)
            .At(.8)
            .Hips(-.12, .76, -.06)
            .Pelvis(100, 34)
            .Chest(110, 52)
            .Hand(L, .1, -.48, .32)
            .Hand(R, -.34, -.16, .18)
            .At(1.4)
            .Hips(-.1, .8, -.04)
            .Chest(100, 44)
            .Leave(
                ToFirst(strong),
                1.4,
                7,
                .5,
                .4,
                (m, ahead) => m.Chest(m.Facing(), 14, -6).Hand(L, .06, -.58, .12).Hand(R, -.34, -.16, .18).Look(ahead.X, .6, ahead.Z)
            );

    /// <summary>A glance at the loose ball, and he leans into his start for first.</summary>
    public static Take DroppedThirdStrike() =>
        InTheBox()
            .At(.4)
            .Chest(130, 16)
            .Look(.6, 0, -3)
            .At(.9)
            .Plant(R, 60, 30)
            .Step(L, .35, .2, .6, 45)
            .Hips(.08, .82, .14)
            .Pelvis(50, 22)
            .Chest(48, 28)
            .Hand(L, .14, -.5, .02)
            .Hand(R, .02, -.24, .4)
            .Look(19, 1, 19)
            .At(1.5)
            .Hips(.14, .78, .22)
            .Chest(44, 36)
            .End();
}
