using static Bodies.Side;

namespace Bodies;

/// <summary>Going sideways and backwards, and what runners do between their sprints.</summary>
public static class Footwork
{
    /// <summary>A walk in any direction by somebody who keeps watching what is ahead of him.</summary>
    public static Take Walk(int degrees, double speed, Outfit outfit) =>
        degrees switch
        {
            0 => Gaits.Loop(speed, outfit),
            180 or -180 => Backwards(speed, outfit),
            _ => Gaits.Loop(speed, outfit).With(m => LookAcross(m, -Math.Sign(degrees), speed)).Turned(degrees),
        };

    static void LookAcross(Motion m, int side, double speed)
    {
        m.chest.Clear(-9, 9);
        m.looks.Clear();
        m.At(0).Chest(46 * side, 3).Look(300 * side, 1.5, speed / 2);
    }

    static Take Backwards(double speed, Outfit outfit)
    {
        const int steps = 4;
        double cycle = Gaits.Cycle(speed),
            each = cycle / steps;
        var m = new Motion(outfit).Look(0, 1.5, 300).Pelvis(0, 12).Chest(0, 14);
        for (int i = -4; i <= steps + 4; i++)
        {
            var side = i % 2 == 0 ? L : R;
            double z = -speed * each * i;
            m.At(each * i).Step(side, each * .9, .13 * (int)side, z - speed * each * .5 + .06, 6 * (int)side, .06, 12);
            m.Hips(0, .89, z).Root(0, z).Hand(side, .08, -.42, .3).Hand(side.Other(), .08, -.5, .12);
        }
        return m.At(cycle).End(loop: true);
    }

    /// <summary>At his lead he paws the dirt with a foot.</summary>
    public static Take Scrape()
    {
        var m = new Motion(Outfit.Runner).Feet(.74).Ready(low: -.04).At(.2).Hips(-.14, .85, -.1).Plant(R);
        for (int i = 1; i <= 4; i++)
            m.At(.1 + .2 * i).Foot(R, .35, i % 2 == 0 ? -.04 : .24, 14, .02, 25).Look(.3, 0, 1.5);
        return m.Hips(-.14, .85, -.1).At(1.2).Feet(.74).Ready(low: -.04).End();
    }

    /// <summary>A sprinter's start with the back foot on the bag and the eyes on the fly.</summary>
    public static Take TagUp() =>
        Stances.Breathing(
            Outfit.Runner,
            .3,
            (m, breath) =>
                m.Foot(L, -.14, -.36, -10, heel: 35)
                    .Foot(R, .16, .36, 6)
                    .Hips(0, .78 - .02 * breath, -.04 + .03 * breath)
                    .Pelvis(0, 30)
                    .Chest(22, 34)
                    .Hand(L, .02, -.24, .42)
                    .Hand(R, .12, -.46, -.1)
                    .Look(20, 12, 10),
            1.2
        );

    /// <summary>Between two bases he sways, ready to go either way.</summary>
    public static Take HalfWay() =>
        Stances.Breathing(
            Outfit.Runner,
            .8,
            (m, sway) =>
                m.Hips(.16 * sway - .08, .84, -.04).Pelvis(0, 16).Chest(0, 14, 5 - 10 * sway).Hands(.24, -.44, .24).Look(0, 12, 30),
            1.2
        );

    /// <summary>He pulls up, and turns his shoulders to look for the ball or the bag behind him.</summary>
    /// <param name="turn">Degrees to his right.</param>
    /// <param name="lean">Degrees that he bends to brake.</param>
    public static Take PullUp(double speed, double turn, double lean) =>
        Gaits
            .Stop(speed)
            .With(m =>
                m.At(.4)
                    .Chest(turn * .4, lean * .6, turn * .12)
                    .Hands(.36, -.36, .16)
                    .At(.6)
                    .Chest(turn * .7, lean)
                    .Look(turn, 1, 0)
                    .At(.95)
                    .Chest(turn * .4, lean * .3)
            );

    /// <summary>A fielder with the ball in his glove looks down, and stamps on the bag as he pulls up.</summary>
    /// <param name="low">Metres that he sinks into the last stride.</param>
    /// <param name="turn">Degrees to his left, where he may have to throw.</param>
    public static Take StepOnBase(double speed = 5, double low = 0, double turn = 0) =>
        Gaits
            .Stop(speed, Outfit.Fielder)
            .With(m =>
            {
                m.FreeArms(.01, 2).At(.2).Chest(0, 20 + 90 * low).Together(-.2).Look(0, 0, 2);
                if (low > 0)
                    m.At(.4).Hips(0, .82 - low, m.hips[.4f].Z);
                m.At(.95).Chest(-turn, 4).Together(-.24).Look(-turn, 1.5, 30);
            });

    /// <summary>Over the plate with both arms in the air.</summary>
    public static Take ScoreCheering() =>
        Gaits
            .Stop(8)
            .With(m =>
                m.FreeArms(.01, 2).At(.4).Chest(0, -8).Hands(.22, .54, .14, fist: 1).At(.95).Chest(0, 2).Hands(.26, .24, .2, fist: 1)
            );

    /// <summary>He slides past the catcher with one arm tucked away, and only the other hand brushes the plate.</summary>
    public static Take SlideTouch() =>
        Sliding
            .HeadFirst(3.2)
            .With(m =>
            {
                m.Of(R).hand.RemoveBetween(.2, .7);
                m.At(.32).Hand(R, .42, .1, -.12, twist: 70).At(.6).Hand(R, .44, .14, -.1, twist: 70);
            });
}
