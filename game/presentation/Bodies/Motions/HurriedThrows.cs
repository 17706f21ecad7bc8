using static Bodies.Side;

namespace Bodies;

/// <summary>Throws and tosses for which there is no time to set the feet, and those of the battery to the bases.</summary>
public static class HurriedThrows
{
    const double runningSpeed = 3;

    /// <summary>Across his body in full stride; then he pulls up.</summary>
    /// <param name="low">Metres that he is still bent down from the catch.</param>
    public static Take OnTheRun(double release, double after, double slot, double low = 0)
    {
        double cycle = Gaits.Cycle(runningSpeed),
            brakes = release > .5 ? 2 * cycle : cycle;
        var m = new Motion(Outfit.Fielder).Strides(runningSpeed, -cycle, brakes, L, time => low * Math.Exp(-time * time * 4));
        m.Brake(runningSpeed, brakes).FreeArms(-1, release + .45).At(0).Chest(40, 20 + 150 * low).Together().Look(0, 1.4, 30);
        return m.ArmWhip(release, slot, .4, 70).At(release + after).End();
    }

    /// <summary>He has gone far to his side for the ball: he jumps, and throws at the top of the leap.</summary>
    public static Take Leaping(double release, double after) =>
        Gathered()
            .At(.08)
            .Hips(0, .78, .04)
            .At(release - .22)
            .Hips(0, .95, .1)
            .Plant(L, heel: 40)
            .Plant(R, heel: 40)
            .Whip(release, .8, .4)
            .At(release)
            .Hips(0, 1.3, .25)
            .Foot(L, -.2, .6, 10, .5, 40)
            .Foot(R, .26, -.1, 30, .5, 70)
            .At(release + .3)
            .Foot(L, -.2, .6, -5)
            .Foot(R, .26, .4, 15)
            .At(release + .42)
            .Hips(0, .72, .36)
            .At(release + after)
            .Upright(.03, .4)
            .Root(.03, .4)
            .End();

    /// <summary>After a dive he throws from one knee, and only then gets up.</summary>
    public static Take FromKnee(double release, double after, bool tosses)
    {
        var m = new Motion(Outfit.Fielder).Kneeling(0, 0).Chest(50, 24).Together().Look(0, 1.2, 30).Root(0, 0);
        if (tosses)
            m.At(release * .55).Chest(30, 30).Hand(R, .2, -.5, .02, twist: -70).At(release).Chest(-8, 20).Hand(R, 0, -.1, .6, twist: -85);
        else
            m.ArmWhip(release, .5, .2, 70);
        return m.At(release + .3).Kneeling(0, 0).At(release + after).Step(R, .4, .2, .46, 12).Upright(0, .34).Root(0, .34).End();
    }

    /// <summary>From the stretch. Towards the base that he faces he lifts his knee as for a pitch; to the others he spins with a hop.</summary>
    public static Take PickOff(double release, double after, bool facesBase) =>
        Throwing
            .Throw(release, after, facesBase ? .5 : .25, .35)
            .With(m =>
            {
                m.At(0).Hips(0, .94, 0).Pelvis(88, 4).Chest(86, 5).Together(-.2);
                if (facesBase)
                    m.At(release - .3).Foot(L, .2, .3, 70, .26, 25).At(release - .25).Foot(L, .14, .42, 55, .22, 15);
                else
                    m.At(release - .25).Hips(0, .93, release >= .6 ? .85 : .1).Foot(R, .14, release >= .6 ? .55 : -.2, 85, .07, 20);
            });

    /// <summary>The catcher comes up out of his crouch with the ball at his ear.</summary>
    /// <param name="slot">Low to get round a batter who runs along the line.</param>
    public static Take FromCrouch(double release, double after, double slot) =>
        Throwing
            .Throw(release, after, slot, .7)
            .With(m =>
                m.At(0)
                    .Hips(0, .52, -.04)
                    .Pelvis(56, 24)
                    .Chest(60, 30)
                    .Together(-.02)
                    .At(release - .25)
                    .Hips(0, .72, .1)
                    .Hand(R, .2, .12, .14, elbow: 20, twist: 70)
            );

    /// <summary>Pushed out to the side, thumb down.</summary>
    public static Take BackhandToss(double release, double after) =>
        Throwing
            .Toss(release, after)
            .With(m =>
                m.At(release * .55)
                    .Chest(-20, 26)
                    .Hand(R, -.18, -.12, .3, 45, 90)
                    .At(release)
                    .Chest(-46, 22)
                    .Hand(R, .44, -.06, .44, 45, 125, fist: .2)
                    .At(release + .15)
                    .Hand(R, .46, .02, .44, 45, 125, fist: 0)
            );

    /// <summary>Shovelled straight out of the glove.</summary>
    public static Take GloveToss(double release, double after) =>
        Throwing
            .Toss(release, after)
            .With(m =>
                m.FreeArms(.01, release + after - .01)
                    .At(release * .55)
                    .Chest(10, 46)
                    .Hand(L, .04, -.56, .3, twist: -70)
                    .Hand(R, .26, -.46, .04)
                    .At(release)
                    .Chest(24, 28)
                    .Hand(L, .06, -.1, .68, twist: -85, fist: 0)
                    .At(release + .15)
                    .Hand(L, .06, .08, .66, twist: -85, fist: 0)
            );

    /// <summary>Still bent over from picking it up.</summary>
    public static Take ScoopToss(double release, double after) =>
        Throwing.Toss(release, after).With(m => m.At(0).Hips(0, .66, 0).Pelvis(50, 44).Chest(50, 56).Hand(R, .06, -.36, .5, twist: -40));

    static Motion Gathered() => new Motion(Outfit.Fielder).Gathered(0, 0).Foot(L, .04, .26, 55).Foot(R, .14, -.2, 85).Root(0, 0);
}
