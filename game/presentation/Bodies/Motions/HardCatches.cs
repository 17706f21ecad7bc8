using static Bodies.Side;

namespace Bodies;

/// <summary>Catches on the ground, at the wall and at the bases, and balls that get away. Most are a plain catch with other keys laid over it.</summary>
public static class HardCatches
{
    /// <summary>Feet first under a sinking ball.</summary>
    public static Take Slide(float side, double catches)
    {
        var ball = new Vector3(side * .25f - .1f, .5f, 2.45f);
        return Sliding
            .FeetFirst(3.71, 5.5, Outfit.Fielder)
            .With(m =>
                m.Free(L, .05, catches + .35)
                    .At(catches * .5)
                    .Chest(0, 4)
                    .Hand(L, .08, -.24, .5, twist: -40)
                    .At(catches)
                    .Chest(14 + 12 * side, -6)
                    .Glove(ball, fingersUp: false, isBackhand: false)
                    .Look(ball.X, ball.Y + .4, ball.Z + 1)
                    .Meets(Contact.Glove, ball)
                    .At(catches + .25)
                    .Chest(0, -20)
                    .Hand(L, 0, -.06, .42, twist: -30, fist: 1)
            );
    }

    /// <summary>One knee goes down behind the glove: an outfielder's safe stop, a catcher's at the plate.</summary>
    public static Take OnOneKnee(Vector3 ball, double catches, double throws, double step)
    {
        bool isLow = ball.Y < .5;
        var m = new Motion(Outfit.Fielder).Feet(.6).Ready().Root(0, 0);
        m.At(catches * .85).Step(L, catches * .7, -.2, step + .26, -10).Step(R, catches * .7, .16, step - .76, 0, heel: 70);
        return m.At(catches)
            .Kneeling(0, step - .2)
            .Pelvis(10, isLow ? 40 : 14)
            .Chest(12, isLow ? 62 : 16)
            .Glove(ball, fingersUp: false, isBackhand: false)
            .Reach(R, ball.X + .14, ball.Y + .17, ball.Z - .04, 10, 80, 45)
            .Look(ball.X, ball.Y, ball.Z + 1)
            .Meets(Contact.Glove, ball)
            .Root(0, step)
            .At(catches + throws * .3)
            .Hips(0, .54, step - .2)
            .Chest(20, 26)
            .Together(-.24)
            .At(catches + throws)
            .Step(R, throws * .7, .14, step - .1, 85)
            .Plant(L, 30)
            .Gathered(0, step + .05)
            .Root(0, step + .3)
            .End();
    }

    /// <summary>The throwing hand picks it up, and the glove stays out of the way.</summary>
    public static Take BareHanded(this Take take)
    {
        var (catches, _, ball) = take.motion.contacts[0];
        return take.With(m =>
            m.Free(R, .01, take.length - .01).At(catches).Chest(4, 74).Reach(R, ball.X + .2, ball.Y + .1, ball.Z - .06, 10, -40, 10)
        );
    }

    /// <summary>Running away from the ball, he looks back and up for it.</summary>
    public static Take OverShoulder(this Take take)
    {
        var (catches, _, ball) = take.motion.contacts[0];
        return take.With(m =>
            m.At(catches * .45).Chest(-34, 0).Look(-8, 8, ball.Z - 2).At(catches).Chest(6, 2).Look(ball.X - .3, ball.Y + .6, ball.Z + .4)
        );
    }

    /// <summary>Under a fly he keeps his eyes on the sky until the ball is in the glove.</summary>
    public static Take EyesUp(this Take take)
    {
        var (catches, _, ball) = take.motion.contacts[0];
        return take.With(m => m.At(0).Chest(0, 12).Look(0, 14, ball.Z + 8).At(catches).Look(ball.X, ball.Y + 2, ball.Z + 1.2));
    }

    /// <summary>Eyes up, both palms open at the belt.</summary>
    public static Take Basket(this Take take)
    {
        var (catches, _, ball) = take.motion.contacts[0];
        return take.With(m => m.At(catches * .6).Look(0, 9, 5).At(catches).Reach(R, ball.X + .16, ball.Y, ball.Z - .06, 0, -80, 10, 0));
    }

    /// <summary>The bare hand feels for the wall, or comes down on the rail of the stands, and pushes him off it again.</summary>
    public static Take AtWall(this Take take, bool isRail)
    {
        var (catches, _, ball) = take.motion.contacts[0];
        double up = isRail ? -.3 : .12;
        return take.With(m =>
            m.At(catches * .55)
                .Hand(R, .4, up, .36, twist: 85, wrist: 50, fist: 0)
                .At(catches)
                .Hand(R, .42, up - .16, .3, 20, 85, 60, 0)
                .Pelvis(0, isRail ? 26 : -4)
                .At(catches + .16)
                .Hand(R, .36, up - .06, .34, 20, 85, 50, 0)
        );
    }

    /// <summary>The ball is past him: he looks back after it with empty hands.</summary>
    /// <param name="from">Seconds into the take at which his arms give up.</param>
    public static Take Missed(this Take take, double from)
    {
        double z = take.motion.hips[take.length].Z;
        return take.With(m =>
            m.FreeArms(from, take.length + 1).At(take.length).Chest(84, 12).Hands(.24, -.52, .16, twist: -40, fist: 0).Look(6, .4, z - 8)
        );
    }

    /// <summary>The pivot of a double play: both hands meet the ball, and the feet skip round off the bag.</summary>
    public static Take Pivot(double catches, double throws, bool isAcross)
    {
        var ball = new Vector3(-.1f, 1.35f, .5f);
        double x = isAcross ? .2 : -.2;
        return new Motion(Outfit.Fielder)
            .Feet(.56)
            .Ready(low: -.06)
            .At(catches)
            .Hips(0, .86, 0)
            .Pelvis(10, 10)
            .Chest(14, 10)
            .Glove(ball, fingersUp: true, isBackhand: false)
            .Reach(R, .04, 1.3, .46, 10, 80, 45)
            .Meets(Contact.Glove, ball)
            .At(catches + throws * .4)
            .Hips(x / 2, .97, .05)
            .Together(-.04)
            .At(catches + throws * .7)
            .Step(R, throws * .7, x + .14, -.1, 85, .16)
            .At(catches + throws)
            .Step(L, throws * .8, x + .04, .4, 55, .2)
            .Gathered(x, .15)
            .Root(0, .3)
            .End();
    }

    /// <summary>A first baseman's stretch with the glove turned over, for a throw behind him.</summary>
    public static Take Backhanded(this Take take)
    {
        var (catches, _, ball) = take.motion.contacts[0];
        return take.With(m => m.At(catches).Pelvis(36, 26).Chest(58, 30).Reach(L, ball.X, ball.Y, ball.Z, 45, 120, 25, 0));
    }

    /// <summary>The catcher drops on both knees, glove between them and chin down.</summary>
    public static Take Block(double arrives)
    {
        var ball = new Vector3(0, .2f, .45f);
        Motion Down(Motion m) =>
            m.Hips(0, .52, -.16)
                .Pelvis(0, 32)
                .Chest(0, 54)
                .Foot(L, -.24, -.62, -14, heel: 70)
                .Foot(R, .24, -.62, 14, heel: 70)
                .Glove(ball, fingersUp: false, isBackhand: false)
                .Reach(R, .08, .3, .3, 10, -40)
                .Look(0, 0, .8);
        var m = Crouched().At(arrives - .35).CrouchFeet().Crouch(0, .05).Glove(new(-.04f, .62f, .5f), fingersUp: true, isBackhand: false);
        m.At(arrives - .18).Hips(0, .58, -.16).Foot(L, -.3, -.24, -24, .05, 36).Foot(R, .3, -.26, 24, .05, 38);
        Down(m.At(arrives)).Meets(Contact.Glove, ball);
        return Down(m.At(arrives + .35)).At(arrives + .6).Chest(0, 22).Together(-.26).Look(0, 1.2, 18).End();
    }

    /// <summary>The catcher stays on his feet and picks a short hop with a sweep of the glove.</summary>
    public static Take Scoop(double arrives)
    {
        var ball = new Vector3(0, .2f, .45f);
        return Crouched()
            .At(arrives - .2)
            .Crouch(.04, .04)
            .Glove(new(-.05f, .2f, .36f), fingersUp: false, isBackhand: false)
            .At(arrives)
            .Chest(10, 42)
            .Glove(ball, fingersUp: false, isBackhand: false)
            .Look(0, 0, 1)
            .Meets(Contact.Glove, ball)
            .At(arrives + .25)
            .Glove(new(-.1f, .7f, .6f), false, false, 1)
            .At(arrives + .6)
            .Crouch()
            .Together(-.2)
            .End();
    }

    static Motion Crouched() =>
        new Motion(Outfit.Catcher).CrouchFeet().Crouch().Glove(new(-.04f, .76f, .5f), fingersUp: true, isBackhand: false);

    /// <summary>The catcher springs up, and his bare hand goes to the mask.</summary>
    /// <param name="lookHeight">High for a foul fly, on the ground for a pitch that got away.</param>
    public static Take Rise(double lookHeight)
    {
        var m = Crouched().At(.15).Hand(R, -.1, .2, .24, fist: .8).At(.4).Hips(0, .88, -.04).Pelvis(14, 10).Chest(30, 12 - lookHeight);
        m.Foot(L, -.3, .12, -20).Foot(R, .3, .06, 32).Hand(R, .1, .4, .14, fist: .8).Hand(L, .1, -.4, .34).Look(4, lookHeight, 1);
        return m.At(.8).Hand(R, .3, -.4, .14, fist: .8).At(1.2).Hips(0, .85, -.04).Chest(40, 14 - lookHeight).Look(4, lookHeight, -1).End();
    }

    /// <summary>The ball is in play: he gets up, with his eyes on the field.</summary>
    public static Take Watch()
    {
        var m = Crouched().At(.15).Hand(R, -.1, .2, .24, fist: .8).At(.4).Hips(0, .88, -.04).Pelvis(0, 10).Chest(0, 8);
        m.Foot(L, -.3, .12, -20).Foot(R, .3, .06, 32).Hand(R, .1, .1, .3, fist: .8).Hand(L, .1, -.4, .34).Look(0, 8, 30);
        return m.At(.8).Hand(R, .2, -.4, .2, fist: .8).At(1.2).Hips(0, .85, -.04).Chest(0, 10).Look(0, 8, 30).End();
    }

    /// <summary>From one knee before the plate, with the ball held in the glove by the bare hand.</summary>
    public static Take TagAtHome() =>
        new Motion(Outfit.Fielder)
            .Kneeling(0, -.1)
            .Chest(20, 20)
            .Together(-.24)
            .At(.18)
            .Pelvis(0, 40)
            .Chest(0, 62)
            .Glove(new(0, .16f, .66f), false, false, 1)
            .Reach(R, .1, .26, .6, 10, 60)
            .Look(0, 0, 1.5)
            .At(.4)
            .Chest(-24, 56)
            .Glove(new(-.36f, .22f, .52f), false, false, 1)
            .Hand(R, 0, -.3, .4)
            .At(.8)
            .Kneeling(0, -.1)
            .Chest(-6, 6)
            .Hand(L, .16, .44, .3, fist: 1)
            .Look(0, 1.6, 20)
            .At(1.2)
            .Step(R, .35, .24, .2, 14)
            .Upright(0, .14)
            .Together(-.24)
            .End();
}
