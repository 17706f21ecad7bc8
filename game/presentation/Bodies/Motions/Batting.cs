using static Bodies.Side;

namespace Bodies;

/// <summary>The batter stands at the origin with the pitcher along +z and the plate 0.88 m towards +x.</summary>
public static class Batting
{
    /// <summary>The play stands him this much nearer to the plate than his motions are written.</summary>
    internal const double boxOffset = .13;

    /// <summary>Seconds into a swing: the front foot is down, the stroke begins, the bat is at the ball.</summary>
    public const double loaded = .3,
        stroke = .36,
        contact = .45;

    internal static Motion InTheBox() => Stance.usual.InTheBox();

    internal static Motion Set(this Motion m) => m.Set(Stance.usual);

    /// <param name="waggled">From -1 to 1, the ends of the bat's way.</param>
    internal static Motion Set(this Motion m, Stance s, double waggled = 0) =>
        m.Hips(-.08, s.height - .01 * waggled, -.05 - .02 * waggled)
            .Pelvis(94 - 40 * s.open, s.lean + 5)
            .Chest(110 - 40 * s.open + 3 * waggled, s.lean)
            .Bat(
                .24,
                1.33 + s.hands + (s.height - .865) * .8 - .005 * (s.lean - 15),
                -.39,
                222 + s.waggle * waggled,
                s.rise + s.waggle * waggled / 2,
                0,
                30
            );

    /// <param name="outside">From -1, the inner edge of the zone, to 1.</param>
    /// <param name="high">From -1, at the knees, to 1.</param>
    /// <param name="hits">Seconds until the bat is at the ball. Stride and load give way; the stroke itself is always as quick.</param>
    public static Take Swing(double outside = 0, double high = 0, double hits = contact, Stance? from = null, SwingStyle? style = null)
    {
        style ??= SwingStyle.usual;
        // An inside ball is met further in front, with the hips more open; for a low one he bends and the barrel drops.
        var ball = new Vector3((float)(.88 + .2 * outside), (float)(.8 + .3 * high), (float)(.47 - .15 * outside));
        double turn = 90 + 16 * outside,
            rise = -25 + 15 * high + 3 * outside,
            open = 10 * outside,
            bend = -7 * high + 5 * outside,
            x = .06 * outside,
            y = .04 * high,
            lands = hits - .15;
        var hands = ball - Motion.Pointing(turn, rise) * Skeleton.sweetSpot;
        return style
            .Load((from ?? Stance.usual).InTheBox().At(.02).Plant(L), lands)
            .At(lands)
            .Hips(-.06, .81, .03)
            .Pelvis(90, 22)
            .Chest(116, 23)
            .Foot(L, .12, .64, 58)
            .Plant(R, knee: -6)
            .Bat(.25, 1.3, -.36, 238, 46, 8, 45)
            .Look(.6, 1.4, 10)
            .At(hits - .085)
            .Hips(-.04 + x, .805 + y, .06)
            .Pelvis(74, 20, 6)
            .Chest(88, 25 + bend, 10)
            .Plant(R, 80, 22, -12)
            .Bat(.34 + x, 1.14 + 2 * y, -.13, 210, 28, 25, 0)
            .At(hits - .038)
            .Pelvis(45 + open, 12, 10)
            .Chest(52 + open, 19 + bend, 22)
            .Bat(hands.X + .09, hands.Y + .02, hands.Z - .22, turn + 66, rise + 20, 35, -15)
            .At(hits)
            .Hips(-.02 + x, .83 + y, .08)
            .Pelvis(20 + open, 2, 12)
            .Chest(20 + open, 3 + bend / 3, 29 + bend)
            .Plant(R, 34, 52)
            .Plant(L)
            .Bat(hands.X, hands.Y, hands.Z, turn, rise, 35, -15)
            .Look(ball.X, ball.Y, ball.Z + .5)
            .Meets(Contact.Bat, ball)
            .At(hits + .055)
            .Chest(-12, -2, 27 + bend)
            .Bat(.16 + x, 1.19 + 2 * y, .65, 14 + open, -3, 10, 0)
            .Look(ball.X, ball.Y, ball.Z + 1)
            .At(hits + .125)
            .Pelvis(-6, -4, 8)
            .Chest(-48, -8, 17)
            .Bat(-.2, 1.38, .45, -68, 24, -5, 15)
            .At(hits + .25)
            .Hips(-.04, .86, .1)
            .Pelvis(-14, -4, 4)
            .Chest(-72, -9, 6)
            .Plant(R, 16, 66)
            .Plant(L, 42)
            .Bat(-.41, 1.48, .05, -165, 26, 10, 20)
            .Look(0, 6, 30)
            .At(hits + .45)
            .Chest(-76, -6, 3)
            .Bat(-.36, 1.48, -.07, -218, -2, 15, 20)
            .At(hits + .85)
            .Hips(-.04, .88, .16)
            .Pelvis(-4, 2)
            .Chest(-42, 2)
            .Plant(R, 22, 58)
            .Bat(-.34, 1.27, .24, -178, 42, 0, 5)
            .Look(0, 8, 30)
            .End()
            .With(m => style.End(m, hits));
    }

    /// <summary>He swings so hard that the upper hand comes off, and leans back to watch it go.</summary>
    public static Take PowerSwing(double outside, double high) =>
        Swing(outside, high)
            .With(m =>
            {
                m.Of(R).hand.RemoveBetween(contact + .2, 9);
                m.At(contact + .3).Hand(R, -.16, -.08, .4).At(contact + .85).Hand(R, .1, -.4, .28);
                m.At(contact + .45)
                    .Chest(-84, -16, 6)
                    .Bat(-.62, 1.62, -.12, -205, 24, 15)
                    .Of(R)
                    .hand.RemoveBetween(contact + .4, contact + .5);
            });

    /// <summary>Nothing stops the bat: it pulls him round and down on his back knee.</summary>
    public static Take Miss(double outside, double high) =>
        Swing(outside, high)
            .With(m =>
                m.At(contact + .25)
                    .Look(0, .4, 6)
                    .At(contact + .45)
                    .Hips(-.02, .68, .1)
                    .Chest(-80, 16, 4)
                    .At(contact + .85)
                    .Hips(-.04, .8, .14)
                    .Chest(-36, 20)
                    .Look(0, 0, 3)
            );

    /// <summary>He turns to the pitcher, slides the upper hand along the bat, and bends his knees to the height of the ball.</summary>
    public static Take Bunt(double high = 0, double hits = .6)
    {
        var ball = new Vector3(.88f, (float)(.95 + .25 * high), .55f);
        Motion Square(Motion m, double drawn)
        {
            var hands = ball - Motion.Pointing(80, 12) * Skeleton.sweetSpot;
            return m.Hips(.05, .74 + .12 * high, .02)
                .Pelvis(38, 18)
                .Chest(42, 26 - 12 * high)
                .Bat(hands.X, hands.Y, hands.Z - drawn, 80, 12, 0, 0, .36);
        }
        var m = InTheBox().At(.05).Plant(L).Plant(R);
        Square(m.At(hits * .6), -.04).Plant(R, 35, 40).Plant(L, 35);
        Square(m.At(hits), 0).Meets(Contact.Bat, ball).Look(ball.X, ball.Y, ball.Z + 1);
        return Square(m.At(hits + .25), .07).End();
    }

    /// <summary>He leans away from an inside pitch, and comes back.</summary>
    public static Take Dodge() =>
        InTheBox()
            .At(.2)
            .Hips(-.2, .9, -.05)
            .Pelvis(100, -4)
            .Chest(124, -16)
            .Bat(.02, 1.5, -.38, 222, 58, 0, 30)
            .At(.55)
            .Hips(-.19, .89, -.05)
            .Chest(120, -10)
            .Bat(.05, 1.46, -.38, 222, 58, 0, 30)
            .At(1.1)
            .Set()
            .End();

    /// <summary>Backwards out of the box, the bat lowered.</summary>
    public static Take StepOut()
    {
        var m = InTheBox();
        for (int i = 1; i <= 3; i++)
        {
            double x = -.55 * i;
            m.At(i * .5 - .25)
                .Step(R, .25, x + .12, -.22, 98)
                .At(i * .5)
                .Step(L, .25, x + .12, .2, 80)
                .Upright(x, 0, 90)
                .Root(x + boxOffset, 0)
                .Look(3, 1, 0);
        }
        return m.End();
    }
}
