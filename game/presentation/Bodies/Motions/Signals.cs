using static Bodies.Side;

namespace Bodies;

/// <summary>What umpires and coaches show, and how people cheer and flinch. Each begins and ends upright.</summary>
public static class Signals
{
    static Motion Standing(Outfit outfit = Outfit.Plain) => new Motion(outfit).Feet(.46).Upright().Look(0, 1.4, 12);

    static Take Rest(this Motion m, double seconds) => m.At(seconds).Upright().End();

    public static Take Safe() =>
        Standing()
            .At(.25)
            .Hips(0, .86, -.04)
            .Chest(0, 24)
            .Hand(L, -.3, -.08, .36, twist: 90)
            .Hand(R, -.3, 0, .38, twist: 90)
            .At(.45)
            .Hips(0, .84, 0)
            .Chest(0, 18)
            .Hands(.65, .03, 0, twist: 90, fist: 0)
            .At(1)
            .Hips(0, .86, 0)
            .Hands(.64, 0, .04, twist: 90, fist: 0)
            .Rest(1.5);

    /// <summary>On a close play he lunges at it and spreads his arms twice.</summary>
    public static Take SafeClose()
    {
        var m = Standing().At(.3).Step(L, .25, -.34, .6, -14).Hips(-.06, .74, .2).Pelvis(0, 24);
        for (int i = 0; i < 2; i++)
        {
            m.At(.22 + .48 * i).Chest(0, 36).Hand(L, -.3, -.08, .36, twist: 90).Hand(R, -.3, 0, .38, twist: 90);
            m.At(.44 + .48 * i).Chest(0, 24).Hands(.65, .06, 0, twist: 90, fist: 0);
        }
        return m.At(1.1).Hips(-.06, .76, .2).Hands(.64, .03, .02, twist: 90, fist: 0).At(1.5).Step(L, .3, -.23, .12, -14).Rest(1.5);
    }

    /// <summary>He jerks away from a liner with a knee up and an arm before his face.</summary>
    public static Take Flinch(Outfit outfit) =>
        Standing(outfit)
            .At(.02)
            .Plant(L)
            .At(.22)
            .Hips(.16, .92, -.08)
            .Pelvis(24, -4)
            .Chest(46, -10, 14)
            .Foot(L, -.1, .2, 10, .26, 30)
            .Hand(L, -.06, .24, .3, 30)
            .Hand(R, .3, -.2, .2)
            .At(.6)
            .Foot(L, -.23, .12, -14)
            .Chest(50, 6, 6)
            .Look(6, 1, -4)
            .At(1.4)
            .Look(0, 1.4, 12)
            .Rest(1.4);

    /// <summary>A coach bends for a foul that rolls by, and looks after it.</summary>
    public static Take ReachForFoul() =>
        Standing()
            .At(.45)
            .Hips(.08, .62, -.12)
            .Pelvis(8, 46)
            .Chest(10, 66)
            .Reach(R, .4, .2, .5, 0, -60, 20, 0)
            .Hand(L, .2, -.4, .1)
            .Look(.4, 0, 1.5)
            .At(.8)
            .Hips(.08, .7, -.1)
            .Chest(44, 48)
            .Hand(R, .3, -.46, .2)
            .Look(5, 0, -3)
            .At(1.4)
            .Look(0, 1.4, 12)
            .Rest(1.4);

    /// <summary>He brings a raised fist down.</summary>
    public static Take Out() =>
        Standing()
            .At(.35)
            .Chest(12, -3)
            .Hand(R, .2, .42, .06, fist: 1)
            .At(.5)
            .Hips(0, .92, 0)
            .Chest(-10, 12)
            .Hand(R, .1, .06, .42, fist: 1)
            .At(1)
            .Hand(R, .1, .08, .4, fist: 1)
            .Rest(1.5);

    /// <summary>A punch with the whole body, for a third strike or a close out.</summary>
    public static Take PunchOut() =>
        Standing()
            .At(.35)
            .Hips(.04, .9, -.04)
            .Pelvis(20, 6)
            .Chest(40, 4)
            .Hand(R, .16, -.04, .08, 40, fist: 1)
            .Hand(L, .14, 0, .56, fist: 1)
            .At(.55)
            .Hips(-.04, .82, .04)
            .Pelvis(-20, 14)
            .Chest(-42, 20)
            .Hand(R, .1, .06, .62, twist: 80, fist: 1)
            .Hand(L, .12, -.26, .04, fist: 1)
            .At(1.1)
            .Hips(-.04, .84, .04)
            .Chest(-38, 16)
            .Hand(R, .1, .04, .6, twist: 80, fist: 1)
            .Rest(1.7);

    /// <summary>An arm straight out to his right: a strike, a fair ball, the way back to the bag.</summary>
    public static Take Point() =>
        Standing()
            .At(.25)
            .Hand(R, .1, .1, .26, fist: .8)
            .At(.42)
            .Chest(20, 4)
            .Hand(R, .62, .04, .16, twist: 80, fist: .6)
            .Look(10, 1.4, 6)
            .At(1)
            .Chest(18, 4)
            .Hand(R, .61, 0, .16, twist: 80, fist: .6)
            .Look(10, 1.4, 6)
            .At(1.5)
            .Look(0, 1.4, 12)
            .Rest(1.5);

    /// <summary>Foul, time, stop.</summary>
    public static Take HandsUp() =>
        Standing().At(.35).Hands(.24, .54, .16, twist: 80, fist: 0).At(1.1).Hands(.28, .52, .14, twist: 80, fist: 0).Rest(1.6);

    /// <summary>The arm goes round and round: keep running.</summary>
    public static Take Windmill()
    {
        const int keysPerTurn = 8,
            turnsShown = 4;
        var m = Standing().At(.25).Hips(0, .88, 0).Chest(0, 12).Hand(L, .56, 0, .28);
        for (int i = 0; i <= keysPerTurn * turnsShown; i++)
        {
            var (sin, cos) = Math.SinCos(Math.Tau * i / keysPerTurn);
            m.At(.25 + .07 * i).Hand(R, .42, -.44 * cos, .1 - .4 * sin, fist: .8);
        }
        return m.Hips(0, .88, 0).Hand(L, .56, 0, .28).Rest(m.now + .4);
    }

    /// <summary>Both palms press towards the ground: slide.</summary>
    public static Take Down() =>
        Repeated(
            Standing(),
            3,
            .25,
            (m, beat) => m.Hips(0, .8 - .08 * beat, -.08).Pelvis(0, 28).Chest(0, 34).Hands(.2, -.04 - .3 * beat, .46, twist: 90, fist: 0)
        );

    public static Take Clap() => Repeated(Standing(), 4, .15, (m, beat) => m.Hands(-.04 - .13 * beat, -.14, .36, fist: 0));

    /// <summary>The ways of calling for a fly.</summary>
    public static IEnumerable<Take> CallsForIt() =>
        [
            // The bare hand waves the others off.
            CallForIt(.2, (m, beat) => m.Hand(R, .2 + .25 * beat, .5 - .1 * beat, .1, fist: 0)),
            // Both arms push them away.
            CallForIt(.3, (m, beat) => m.Hands(.2 + .32 * beat, .04, .3 - .26 * beat, fist: 0)),
            // He points at it, and then at himself.
            CallForIt(.3, (m, beat) => m.Hand(R, beat == 0 ? .06 : -.16, beat == 0 ? .62 : -.16, beat == 0 ? .16 : .24, fist: .6)),
            // He has it: the glove is up already, and the bare hand keeps the others back.
            CallForIt(.25, (m, beat) => m.Hand(L, .04, .46, .26).Hand(R, .42 + .1 * beat, -.08 + .08 * beat, .1, fist: 0)),
        ];

    static Take CallForIt(double halfBeat, Action<Motion, int> arms) =>
        Repeated(Standing(Outfit.Fielder), 2, halfBeat, (m, beat) => arms(m.Chest(0, -8).Look(0, 20, 10), beat));

    public static Take FistPump() =>
        Repeated(Standing(), 2, .22, (m, beat) => m.Chest(-12 * beat, 10 * beat).Hand(R, .1, .44 - .5 * beat, .22, fist: 1));

    public static Take Cheer() =>
        Repeated(Standing(), 3, .25, (m, beat) => m.Chest(0, -6).Hands(.2, .38 + .2 * beat, .12, fist: 1).Look(0, 5, 12));

    static Take Repeated(Motion m, int times, double halfBeat, Action<Motion, int> pose)
    {
        for (int i = 0; i <= 2 * times; i++)
            pose(m.At(.3 + halfBeat * i), i % 2);
        return m.Rest(m.now + .45);
    }

    /// <summary>Under a ball that comes too near, with the arms before the face.</summary>
    public static Take Duck(Outfit outfit) =>
        Standing(outfit)
            .At(.22)
            .Hips(0, .6, -.14)
            .Pelvis(0, 40)
            .Chest(20, 58)
            .Hands(-.08, .22, .26, 20)
            .Look(0, 0, 1)
            .At(.8)
            .Hips(0, .62, -.14)
            .Pelvis(0, 40)
            .Chest(16, 54)
            .Hands(-.06, .18, .28, 20)
            .At(1.4)
            .Look(0, 1.4, 12)
            .Rest(1.4);

    /// <summary>He follows a ball over his shoulder, or high above him.</summary>
    public static Take Watch(Outfit outfit, double turn, double high)
    {
        var ball = Motion.Pointing(turn, 0) * 20;
        return Standing(outfit)
            .At(.5)
            .Pelvis(turn * .25)
            .Chest(turn * .5, -high * .4)
            .Look(ball.X, 1.6 + high, ball.Z)
            .At(2)
            .Pelvis(turn * .3)
            .Chest(turn * .55, -high * .3)
            .Look(ball.X, 1.6 + high * .6, ball.Z)
            .At(2.8)
            .Look(0, 1.4, 12)
            .Rest(2.8);
    }
}
