using static Bodies.Side;

namespace Bodies;

/// <summary>Catches of a ball that comes from +z. The glove's pocket is at the ball at the time given, wherever that is.</summary>
public static class Catching
{
    /// <summary>Fingers up for a ball above the belt, down for one below it, and the back of the hand turned in for a low one across the body.</summary>
    internal static Motion Glove(this Motion m, Vector3 at, bool fingersUp, bool isBackhand, double fist = 0) =>
        fingersUp
            ? m.Reach(L, at.X, at.Y, at.Z, 15, 85, Math.Clamp(40 - (at.Y - 1.5) * 50, 5, 66), fist)
            : m.Reach(L, at.X, at.Y, at.Z, isBackhand ? 55 : -10, isBackhand ? 130 : -80, 25, fist);

    /// <summary>On his feet, from a grounder to a leap. He steps to the ball, takes it in, and ends as <see cref="Throwing.Throw"/> begins.</summary>
    /// <param name="step">Metres that he goes forwards until the catch.</param>
    /// <param name="throws">Seconds from the catch to the end.</param>
    public static Take Catch(Vector3 ball, double catches, double throws, double step)
    {
        double low = Math.Clamp((1.15 - ball.Y) / 1.05, 0, 1),
            leap = ball.Y > 2.15 ? Math.Max(.1, ball.Y - 2.25) : 0,
            wide = Math.Clamp(ball.X / .8, -1, 1);
        double x = ball.X * .45,
            z = step,
            apart = .24 + .2 * low + .12 * Math.Abs(wide),
            hips = .92 - .39 * low,
            lean = 4 + 60 * low;
        bool fingersUp = ball.Y > 1.05,
            isBackhand = wide > .5;
        var m = new Motion(Outfit.Fielder).Feet(.6).Ready().Root(0, 0);
        if (leap == 0)
            m.At(catches * .5)
                .Hips(x * .5, Math.Min(.8, hips + .2), z * .45 - .1)
                .Step(R, catches * .5, x + apart, z + .02, 22)
                .At(catches * .9)
                .Step(L, catches * .5, x - apart, z + .2, -16);
        else
            m.At(catches * .25)
                .Hips(0, .7, -.04)
                .Plant(L)
                .Plant(R)
                .At(catches * .5)
                .Hips(x * .3, .97, z * .25)
                .Chest(0, 14)
                .Plant(L, heel: 45)
                .Plant(R, heel: 45)
                .At(catches)
                .Foot(L, x - .14, z - .02, -10, leap + .03, 60)
                .Foot(R, x + .2, z - .2, 15, leap + .24, 80)
                .At(catches + .26)
                .Foot(L, x - apart, z + .2, -16)
                .Foot(R, x + apart, z + .02, 22);
        m.At(catches - .1)
            .Glove(ball + new Vector3(0, fingersUp ? -.04f - (float)leap * .4f : .05f, -.04f), fingersUp, isBackhand)
            .At(catches)
            .Hips(x, hips + leap + (leap > 0 ? .08 : 0), z - .2 * low)
            .Pelvis(12 * wide, lean * .8)
            .Chest(30 * wide, lean, 14 * wide + 12 * Math.Min(1, leap * 4))
            .Glove(ball, fingersUp, isBackhand)
            .Look(ball.X, ball.Y + leap, ball.Z + 1)
            .Meets(Contact.Glove, ball)
            .Root(0, z);
        if (Math.Abs(wide) < .5 && leap == 0)
            m.Reach(R, ball.X + .13, ball.Y + (fingersUp ? -.08 : .17), ball.Z - .02, 10, 80, 45);
        else
            m.Hand(R, .22, -.42, .12, twist: 40);
        double gathers = catches + (leap > 0 ? .32 : throws * .4),
            ends = catches + throws;
        return m.At(gathers)
            .Hips(x, Math.Min(.8, hips + .16), z - .08 * low)
            .Pelvis(14, lean * .6 + 8)
            .Chest(22, lean * .62 + 8)
            .Together(-.26, .3)
            .At((gathers + ends) / 2 + .04)
            .Step(R, (ends - gathers) / 2 + .06, x + .14, z + .1, 85)
            .At(ends)
            .Step(L, (ends - gathers) / 2, x + .04, z + .56, 55)
            .Gathered(x, z + .3)
            .Root(x, z + .3)
            .End();
    }

    /// <summary>Without breaking his stride: only the trunk and the glove's arm leave the run.</summary>
    /// <param name="ball">Seen from where his feet are at the catch.</param>
    public static Take OnTheRun(Vector3 ball, double catches, double throws, double speed = 6)
    {
        double low = Math.Clamp((1.15 - ball.Y) / 1.05, 0, 1),
            wide = Math.Clamp(ball.X / .8, -1, 1),
            ends = catches + throws,
            way = speed * catches;
        var at = ball + new Vector3(0, 0, (float)way);
        Vector3 Carried(double seconds, double up) => at + new Vector3(0, (float)up, (float)(speed * seconds * .8));
        return new Motion(Outfit.Fielder)
            .Strides(speed, -.2, ends + .2, R, time => .27 * low * Math.Exp(-Math.Pow((time - catches) / .2, 2)))
            .Free(L, .01, ends - .01)
            .At(catches - .12)
            .Glove(Carried(-.12, ball.Y > 1.05 ? -.15 : .14), ball.Y > 1.05, wide > .5)
            .At(catches)
            .Chest(18 + 25 * wide, 10 + 62 * low, 14 * wide)
            .Glove(at, ball.Y > 1.05, wide > .5)
            .Look(at.X, at.Y, at.Z + .6)
            .Meets(Contact.Glove, at)
            .At(catches + throws * .45)
            .Chest(8, 20 + 14 * low)
            .Hand(L, -.1, -.18, .38, fist: 1)
            .Look(0, 1.4, way + 30)
            .At(ends)
            .End();
    }

    /// <summary>Out of a run, flat through the air with the glove in front; he lands, slides, and gets up. To a high ball he rises at a slant.</summary>
    /// <param name="throws">Seconds from the catch until he is on his feet.</param>
    /// <param name="reach">Metres short of the ball that the play has brought him at the catch.</param>
    public static Take Dive(Vector3 ball, double catches, double throws, double reach = 2)
    {
        // The hips are an arm and a trunk behind the ball. On the ground they go the same way to a ball at any height, since the play
        // reckons from there; only then he is higher, and still in the air when he would have landed.
        double above = Math.Max(0, ball.Y - .45),
            slant = above * 18,
            flies = ball.Z - 1.16,
            high = Math.Max(.34, ball.Y - .38 * above - .08),
            falls = above * .65,
            speed = Math.Clamp(flies / catches * 1.1, 3, 8),
            x = ball.X + .14;
        double leaves = catches * .42,
            lands = catches + .109,
            lies = flies + speed * .22,
            ends = catches + throws;
        return new Motion(Outfit.Fielder)
            .RunUp(speed)
            .At(leaves * .5)
            .Hips(x * .1, .77, flies * .24)
            .Pelvis(0, 38)
            .Chest(0, 50)
            .Plant(L, heel: 10)
            .Leg(R, 25, 100)
            .Look(ball.X, ball.Y + .8, ball.Z + 3)
            .Hand(L, .04, -.16, .46)
            .Hand(R, .1, -.3, .26)
            .At(leaves)
            .Hips(x * .4, Math.Max(.7, high), flies * .46)
            .Pelvis(0, 62)
            .Chest(4, 68)
            .Plant(L, heel: 60)
            .Leg(R, -5, 85)
            .Hand(L, -.02, .32, .5, twist: 40)
            .Hand(R, .1, .1, .45, twist: 70)
            .At(catches)
            .Hips(x, high + .08, flies)
            .Pelvis(4, 88 - slant)
            .Chest(8, 84 - slant)
            .Leg(L, -88, 14, 45)
            .Leg(R, -78, 42, 45, .08)
            .Reach(L, ball.X, ball.Y, ball.Z, 0, -25, 15, 0)
            .Hand(R, .22, .52, .16, twist: 90, wrist: 30, fist: .1)
            .Look(ball.X, ball.Y + .1, ball.Z + .4)
            .Meets(Contact.Glove, ball)
            .Root(0, ball.Z - reach)
            .At(lands)
            .Hips(x, .175 + falls, flies + speed * .1)
            .Pelvis(2, 93 - slant / 2)
            .Chest(4, 82 - slant / 2)
            .Leg(L, -98 + slant, 36, 45)
            .Leg(R, -94 + slant, 62, 45, .1)
            .Reach(L, x - .14, .16 + falls, flies + speed * .1 + 1.14, 20, 10, 10, .7)
            .Reach(R, x + .42, .06 + falls, flies + speed * .1 + .86, 50, 90, 20)
            .At(lands + .2)
            .Hips(x, .15, lies)
            .Pelvis(0, 90)
            .Chest(0, 76)
            .Foot(L, x - .14, lies - .9, 0, .06, 110)
            .Leg(R, -88, 40, 45, .1)
            .Reach(L, x - .16, .24, lies + 1.12, 20, 10, 10, .7)
            .Reach(R, x + .36, .05, lies + .58, 50, 90, 50)
            .Root(x, lies)
            .At(lands + .3)
            .Hips(x, .24, lies)
            .Foot(L, x - .14, lies - .86, 0, heel: 78)
            .Foot(R, x + .2, lies - .86, 0, .03, 78)
            .At(lands + .46)
            .Hips(x, .52, lies - .2)
            .Foot(R, x + .24, lies - .74, 10, .08, 70)
            .Reach(R, x + .36, .05, lies + .5, 30, 90, 50)
            .At(ends - .3)
            .Hips(x, .62, lies - .3)
            .Pelvis(8, 62)
            .Chest(10, 70)
            .Plant(L, heel: 66)
            .Foot(R, x + .22, lies - .22, 30, heel: 10)
            .Reach(R, x + .3, .2, lies + .3, 20, 90, 30)
            .Hand(L, 0, -.12, .48)
            .Look(x, 1, lies + 30)
            .At(ends)
            .Step(L, .28, x + .12, lies + .24, 55, .12)
            .Plant(R, 85)
            .Gathered(x + .08, lies - .02)
            .Root(x + .08, lies - .02)
            .End();
    }

    public static Take Crouch() =>
        new Motion(Outfit.Catcher)
            .CrouchFeet()
            .Crouch()
            .Glove(new(-.04f, .76f, .5f), fingersUp: true, isBackhand: false)
            .At(.8)
            .Crouch(.012, .012)
            .Glove(new(-.03f, .78f, .51f), fingersUp: true, isBackhand: false)
            .At(1.6)
            .Crouch()
            .Glove(new(-.04f, .76f, .5f), fingersUp: true, isBackhand: false)
            .End(loop: true);

    /// <summary>The catcher holds up his glove where the pitch should go.</summary>
    public static Take ShowTarget(Vector3 at)
    {
        var m = new Motion(Outfit.Catcher);
        for (int i = 0; i < 3; i++)
            m.At(.5 * i).CrouchFeet().Crouch(at.X * .3, .02 * (i % 2)).Glove(at, fingersUp: true, isBackhand: false);
        return m.End(loop: true);
    }

    /// <summary>The catcher takes a pitch.</summary>
    public static Take Receive(Vector3 ball, double catches = .35)
    {
        double x = ball.X * .3,
            high = Math.Clamp((ball.Y - .8) * .35, -.03, .3);
        return new Motion(Outfit.Catcher)
            .CrouchFeet()
            .Crouch()
            .Glove(new(-.04f, .76f, .5f), fingersUp: true, isBackhand: false)
            .At(catches * .4)
            .Glove(new(-.04f, .62f, .5f), fingersUp: true, isBackhand: false)
            .At(catches)
            .Crouch(x, high)
            .Glove(ball, fingersUp: true, isBackhand: false)
            .Look(ball.X, ball.Y + .2, 2.5)
            .Meets(Contact.Glove, ball)
            .At(catches + .08)
            .Glove(ball - new Vector3(0, 0, .09f), true, false, 1)
            .At(catches + .3)
            .Glove(Vector3.Lerp(ball, new(0, .8f, .42f), .4f), true, false, 1)
            .At(catches + .6)
            .Crouch(x * .7, high * .7)
            .End();
    }

    /// <summary>He holds the glove still at the edge of the zone for the umpire to see, and only then lowers it.</summary>
    public static Take Frame(Vector3 at)
    {
        double x = at.X * .3,
            high = Math.Clamp((at.Y - .8) * .35, -.03, .3);
        return new Motion(Outfit.Catcher)
            .CrouchFeet()
            .Crouch(x, high)
            .Glove(at, true, false, 1)
            .At(.3)
            .Crouch(x, high)
            .Glove(at, true, false, 1)
            .At(.5)
            .Crouch(x * .5, high * .5)
            .Together(-.14, .34)
            .End();
    }

    /// <summary>What the catcher adds to the number that his fingers show.</summary>
    public enum Hint
    {
        None,

        /// <summary>The glove pats the ground.</summary>
        Low,

        /// <summary>The hand strokes the thigh on the side where the pitch should miss.</summary>
        Wide,
    }

    /// <summary>The catcher shows his fingers between his knees, then sets his target.</summary>
    /// <param name="flashes">How often the hand opens.</param>
    /// <param name="touches">With a runner on second, he first touches mask, chest and knee: only these tell which number counts.</param>
    public static Take Sign(int flashes, int touches = 0, Hint hint = Hint.None)
    {
        var hidden = new Vector3(-.38f, .48f, .34f);
        var m = new Motion(Outfit.Catcher)
            .CrouchFeet()
            .Crouch()
            .Glove(new(-.04f, .76f, .5f), fingersUp: true, isBackhand: false)
            .At(.25)
            .Glove(hidden, fingersUp: false, isBackhand: false);
        double time = .25;
        Vector3[] touched = [new(.1f, 1.1f, .16f), new(.1f, .86f, .14f), new(.34f, .5f, .22f)];
        for (int i = 0; i < touches; i++)
            m.At(time += i == 0 ? .45 : .3).Reach(R, touched[i].X, touched[i].Y, touched[i].Z, 20, 60, fist: .4);
        time += touches > 0 ? .14 : 0;
        for (int i = 0; i < 2 * flashes; i++)
            m.At(time += .14).Reach(R, .03, .33, .1, fist: i % 2 == 0 ? .1 : .9);
        if (hint == Hint.Wide)
            m.At(time += .2).Reach(R, .34, .44, .3, 20, 70, fist: .1).At(time += .2).Reach(R, .36, .42, .16, 20, 70, fist: .1);
        m.At(time).Glove(hidden, fingersUp: false, isBackhand: false);
        if (hint == Hint.Low)
            for (int i = 0; i < 4; i++)
                m.At(time += .15).Glove(new(-.1f, i % 2 == 0 ? .14f : .34f, .56f), fingersUp: false, isBackhand: false);
        return m.At(time + .35).Crouch().Glove(new(-.04f, .76f, .5f), fingersUp: true, isBackhand: false).End();
    }

    /// <summary>The glove up as a target for a throw.</summary>
    public static Take Target() =>
        Stances.Breathing(
            Outfit.Fielder,
            .62,
            (m, breath) =>
                m.Hips(0, .87 - .015 * breath, -.04)
                    .Pelvis(0, 16)
                    .Chest(0, 16)
                    .Glove(new(-.14f, 1.34f, .58f), fingersUp: true, isBackhand: false)
                    .Hand(R, -.02, -.16, .36, twist: 60)
        );

    /// <summary>One foot stays on the bag, the other strides at the throw.</summary>
    public static Take Stretch(double catches, double throws)
    {
        var ball = new Vector3(-.1f, 1.15f, 1.35f);
        return new Motion(Outfit.Fielder)
            .Feet(.5)
            .Ready()
            .At(catches)
            .Step(L, catches * .8, -.16, 1.1, -8)
            .Plant(R, heel: 40)
            .Hips(0, .68, .52)
            .Pelvis(14, 24)
            .Chest(32, 30)
            .Glove(ball, fingersUp: true, isBackhand: false)
            .Hand(R, .3, -.42, -.1)
            .Meets(Contact.Glove, ball)
            .At(catches + throws * .3)
            .Hips(0, .68, .52)
            .Glove(ball - new Vector3(0, 0, .08f), true, false, 1)
            .At(catches + throws)
            .Step(L, throws * .55, -.1, .36, 40)
            .Plant(R, 70)
            .Gathered(0, .1)
            .End();
    }

    /// <summary>Astride the bag with the glove down, waiting for the runner.</summary>
    public static Take TagReady(double high) =>
        Stances.Breathing(
            Outfit.Fielder,
            .8,
            (m, breath) => m.Low(high + .01 * breath).Glove(new(-.05f, (float)(.34 + 2 * high), .55f), false, false, 1)
        );

    /// <summary>The glove sweeps down across the bag, and is shown to the umpire.</summary>
    public static Take Tag() =>
        new Motion(Outfit.Fielder)
            .Feet(.8)
            .Low(.08)
            .Glove(new(-.2f, .55f, .5f), false, false, 1)
            .At(.15)
            .Low(-.06)
            .Glove(new(0, .14f, .68f), false, false, 1)
            .At(.35)
            .Low(-.04)
            .Glove(new(.2f, .2f, .62f), false, false, 1)
            .At(.8)
            .Hips(0, .86, 0)
            .Pelvis(0, 8)
            .Chest(-8, 6)
            .Hand(L, .16, .4, .36, fist: 1)
            .Look(0, 1.6, 20)
            .At(1.2)
            .Together(-.24)
            .End();

    static Motion Low(this Motion m, double high) =>
        m.Hips(0, .6 + high, -.12).Pelvis(0, 46).Chest(6, 58 - 90 * high).Hand(R, .14, -.36, .26).Look(0, .3, 3);

    /// <summary>The ball pops out of the glove twice before he has it.</summary>
    public static Take Juggle()
    {
        var m = new Motion(Outfit.Fielder).Feet(.6).Ready().Together();
        for (int i = 1; i <= 4; i++)
            m.At(.16 * i).Hands(-.1, i % 2 == 0 ? -.2 : .04, .46, twist: -70).Chest(0, i % 2 == 0 ? 30 : 20).Look(0, 1.1, .8);
        return m.At(.95).Together().Look(0, 1.4, 30).End();
    }
}
