using static Bodies.Side;

namespace Bodies;

/// <summary>The motions of cut-scenes. They loop or outlast their shots, so that nobody freezes in the picture.</summary>
public static class Celebrations
{
    const double trotSpeed = 3.5;

    static readonly string[] happy =
    [
        "trot",
        "cheer",
        "clap",
        "fist_pump",
        "score_cheering",
        "come_home",
        "exult",
        "walk_the_line",
        "welcome",
        "leap",
        "high_five",
        "greet",
        "roar",
    ];

    /// <summary>Between two pitches or plays, when some smile and others don't.</summary>
    static readonly string[] atEase = ["admission", "step_out", "walked", "hands_on_hips"];

    /// <summary>Whether everybody smiles in the motion of that name.</summary>
    public static bool IsHappy(string motion) => happy.Any(one => motion.StartsWith(one, StringComparison.Ordinal));

    public static bool IsAtEase(string motion) => atEase.Any(one => motion.StartsWith(one, StringComparison.Ordinal));

    /// <summary>Round the bases; with a fist in the air if he likes.</summary>
    public static Take Trot(bool raisesFist) =>
        Gaits
            .Loop(trotSpeed)
            .With(m =>
            {
                if (raisesFist)
                    m.Free(R, -9, 9).At(0).Chest(0, 4).Hand(R, .14, .58, .14, fist: 1).Look(0, 40, 300);
            });

    /// <summary>The last strides home, and both hands to the sky on the plate, 10 m from where he begins.</summary>
    public static Take ComeHome()
    {
        double brakes = 3 * Gaits.Cycle(4.2);
        var m = new Motion(Outfit.Runner).Strides(4.2, -1, brakes).Brake(4.2, brakes).FreeArms(brakes + .05, 9);
        m.At(brakes + .6).Chest(0, -10).Hands(.16, .6, .14, fist: .8).Look(0, 30, 20).At(brakes + 1.2).Hands(.2, .58, .12, fist: .8);
        for (int i = 0; i < 26; i++)
            m.At(brakes + 1.6 + .17 * i).Chest(0, 4).Hands(-.04 - .13 * (i % 2), -.1, .36, fist: 0).Look(0, 1.6, 40);
        return m.End();
    }

    /// <summary>On his base after driving in a run: he claps hard, points to the dugout, and shakes both fists.</summary>
    public static Take Exult()
    {
        var m = new Motion(Outfit.Runner).Feet(.5).Upright().Look(0, 1.6, 12);
        for (int i = 0; i < 6; i++)
            m.At(.25 + .15 * i).Hips(0, .93, 0).Chest(0, 12).Hands(-.02 - .15 * (i % 2), -.12, .36, fist: 0);
        m.At(1.4).Hips(0, .96, 0).Chest(-10, -4).Hand(L, .24, .2, .54, fist: .7).Hand(R, .06, .2, .56, fist: .7).Look(-4, 2.4, 12);
        m.At(2).Hand(L, .24, .24, .52, fist: .7).Hand(R, .06, .24, .54, fist: .7);
        for (int i = 0; i < 4; i++)
            m.At(2.4 + .25 * i).Hips(0, .94 - .07 * (i % 2), 0).Chest(0, 14 * (i % 2)).Hands(.14, .2 - .36 * (i % 2), .26, fist: 1);
        return m.At(3.8).Upright().Look(0, 1.6, 12).At(5).Upright().End(loop: true);
    }

    /// <summary>Along his teammates, with his right hand up for theirs.</summary>
    public static Take WalkTheLine() =>
        Gaits.Loop(1.1).With(m => m.Free(R, -9, 9).At(0).Chest(14, 0).Hand(R, .24, .36, .22, twist: 80, fist: 0).Look(120, 1.6, 300));

    /// <summary>He bounces on his toes and holds out a hand to slap.</summary>
    /// <param name="seconds">For one bounce: neighbours each have their own.</param>
    public static Take Welcome(double seconds)
    {
        var m = new Motion(Outfit.Plain).Look(-3, 1.6, 10);
        for (int i = -1; i <= 3; i++)
        {
            int up = i & 1;
            m.At(seconds * i / 2).Foot(L, -.2, .12, -14, heel: 24 * up).Foot(R, .2, .12, 14, heel: 24 * up);
            m.Hips(0, .91 + .1 * up, 0).Chest(-6, 8 - 8 * up).Hand(R, .06, .3 + .08 * up, .36, twist: 80, fist: 0);
            m.Hand(L, .16, -.2 + .14 * up, .26, fist: 1);
        }
        return m.At(seconds).End(loop: true);
    }

    /// <summary>Up and down with both arms in the air, or with one.</summary>
    /// <param name="seconds">For one leap: those who stand together each have their own.</param>
    public static Take Leap(double seconds, bool bothArms, Outfit outfit = Outfit.Fielder)
    {
        var m = new Motion(outfit).Look(0, 4, 12);
        for (int i = -1; i <= 1; i++)
        {
            m.At(seconds * i).Feet(.4).Hips(0, .76, -.04).Pelvis(0, 20).Chest(0, 16).Hands(.2, .16, .3, fist: 1);
            foreach (var (part, hips, up, heel) in new[] { (.22, .98, 0, 35), (.5, 1.26, .26, 55), (.78, .98, 0, 30) })
                m.At(seconds * (i + part)).Hips(0, hips, 0).Foot(L, -.2, .12, -14, up, heel).Foot(R, .2, .12, 14, up, heel);
            m.At(seconds * (i + .5)).Pelvis(0, 0).Chest(0, -8).Hands(.2, .58, .1, fist: 1);
            if (!bothArms)
                m.Hand(L, .26, -.2, .3);
        }
        return m.At(seconds).End(loop: true);
    }

    /// <summary>Right hands meet over the middle between two who stand 1.1 m apart.</summary>
    public static Take HighFive() =>
        new Motion(Outfit.Fielder)
            .Feet(.44)
            .Upright()
            .Look(0, 1.7, 3)
            .At(.5)
            .Chest(20, -6)
            .Hand(R, .2, .44, -.04, twist: 80, fist: 0)
            .At(.7)
            .Hips(0, .96, .08)
            .Chest(-16, 8)
            .Reach(R, 0, 1.95, .53, twist: 80, fist: 0)
            .At(1.1)
            .Chest(-8, 10)
            .Hand(R, .08, -.1, .3, fist: 1)
            .At(1.6)
            .Upright()
            .End(loop: true);

    /// <summary>A pitcher loosens his shoulder and slaps the ball into his glove.</summary>
    public static Take Limber()
    {
        const int keysPerTurn = 6;
        var m = new Motion(Outfit.Fielder).Feet(.44).Upright().Look(0, 1, 18);
        for (int i = 1; i < 2 * keysPerTurn; i++)
        {
            var (sin, cos) = Math.SinCos(Math.Tau * i / keysPerTurn);
            m.At(.15 + .15 * i).Chest(6 * sin, 2, 4 * cos).Hand(R, .36, -.34 * cos, .14 + .3 * sin);
        }
        for (int i = 0; i < 3; i++)
            m.At(2.2 + .5 * i).Chest(0, 6).Together(-.22).Hand(R, .06, .02, .3).At(2.4 + .5 * i).Together(-.26);
        return m.At(4.2).Upright().End(loop: true);
    }

    /// <summary>A pitcher's roar after a third strike: he crouches, and rips his fist in.</summary>
    public static Take Roar()
    {
        var m = new Motion(Outfit.Fielder).Feet(.6).Upright().Look(0, 1.4, 18);
        for (int i = 0; i < 2; i++)
        {
            m.At(.35 + .7 * i).Hips(0, .92, 0).Chest(18, -6).Hand(R, .16, .36, .26, fist: 1).Hand(L, .2, -.4, .2);
            m.At(.6 + .7 * i).Hips(0, .78, -.04).Pelvis(-8, 18).Chest(-18, 28).Hand(R, .06, -.22, .2, twist: -60, fist: 1);
        }
        return m.At(2).Upright().Hand(R, .1, .56, .2, fist: .8).Look(0, 9, 12).At(3.2).Upright().Look(0, 1.4, 18).End(loop: true);
    }

    /// <summary>A hand to the peak of the cap, then a wave to the stands.</summary>
    public static Take Greet(Outfit outfit)
    {
        var m = new Motion(outfit).Feet(.4).Upright().Look(0, 3, 12).At(.5).Chest(0, 8).Hand(R, -.1, .3, .24, 20);
        for (int i = 0; i < 6; i++)
            m.At(1 + .28 * i).Chest(4 * i - 10, -3).Hand(R, i % 2 == 0 ? .14 : .36, .5, .14, twist: 80, fist: 0);
        return m.At(3.2).Upright().End(loop: true);
    }
}
