using static Bodies.Side;

namespace Bodies;

/// <summary>Poses that many motions begin or end in, and the loops of those who wait in them.</summary>
public static class Stances
{
    /// <summary>Trunk and arms of somebody who stands upright over a place; the feet are left to the motion.</summary>
    public static Motion Upright(this Motion m, double x = 0, double z = 0, double turn = 0) =>
        m.Hips(x, .968, z).Pelvis(turn, 3).Chest(turn, 1).Hand(L, .1, -.67, .14, twist: 10).Hand(R, .09, -.63, .08, twist: 10);

    /// <summary>The same for a fielder who expects the ball.</summary>
    public static Motion Ready(this Motion m, double x = 0, double z = 0, double low = 0) =>
        m.Hips(x, .8 - low, z - .1)
            .Pelvis(0, 34)
            .Chest(0, 40 + low * 100)
            .Look(x, 1, z + 30)
            .Hand(L, -.02, -.27, .56, twist: -45, wrist: 10, fist: 0)
            .Hand(R, .01, -.27, .5, twist: 10, fist: .3);

    /// <summary>Both feet, side by side around a place.</summary>
    public static Motion Feet(this Motion m, double apart, double x = 0, double z = 0) =>
        m.Foot(L, x - apart / 2, z + .12, -14).Foot(R, x + apart / 2, z + .12, 14);

    /// <summary>The ball hand in the glove, before the breastbone.</summary>
    public static Motion Together(this Motion m, double up = -.14, double ahead = .3) =>
        m.Hand(L, -.21, up + .03, ahead + .04, elbow: 8, twist: -10, wrist: -12, fist: .3)
            .Hand(R, -.17, up, ahead - .01, elbow: 8, twist: 15, fist: .7);

    public static Take Stand(Outfit outfit, double seconds = 3.2) =>
        new Motion(outfit)
            .Feet(.36)
            .Upright()
            .Look(0, 1.6, 30)
            .At(seconds / 2)
            .Hips(.025, .962, 0)
            .Pelvis(3, 2, -2)
            .Chest(-2, -1, 1.5)
            .At(seconds)
            .Upright()
            .End(loop: true);

    public static Take Ready(double low = 0, Outfit outfit = Outfit.Fielder) =>
        Breathing(outfit, .74, (m, breath) => m.Ready(.03 * breath, low: low + .025 * breath), 1.2);

    /// <summary>The catcher on his heels, the bare hand safe behind his leg.</summary>
    public static Motion Crouch(this Motion m, double x = 0, double high = 0) =>
        m.Hips(x, .37 + high, -.16).Pelvis(0, 20).Chest(6, 25, x * 60).Look(0, 1.4, 18).Hand(R, .16, -.52, .06, twist: 60, fist: 1);

    public static Motion CrouchFeet(this Motion m) => m.Foot(L, -.3, .12, -28, heel: 22, knee: 4).Foot(R, .3, .06, 32, heel: 28, knee: 4);

    /// <summary>Hips and legs of somebody on his right knee.</summary>
    public static Motion Kneeling(this Motion m, double x, double z) =>
        m.Hips(x, .53, z).Pelvis(10, 12).Foot(L, x - .2, z + .46, -10).Foot(R, x + .16, z - .56, 0, heel: 70);

    /// <summary>A coach on one knee, a forearm on the other.</summary>
    public static Take Kneel() =>
        Breathing(
            Outfit.Plain,
            .4,
            (m, breath) => m.Kneeling(0, 0).Chest(4, 20 + 3 * breath).Reach(L, -.1, .66, .44, 20, 70).Hand(R, .06, -.46, .08, 35, 60)
        );

    /// <summary>A loop between two shades of one pose: <paramref name="pose"/> gets 0, then 1.</summary>
    public static Take Breathing(Outfit outfit, double feetApart, Action<Motion, double> pose, double seconds = 2)
    {
        var m = new Motion(outfit).Feet(feetApart).Look(0, 1.5, 30);
        for (int i = 0; i < 3; i++)
            pose(m.At(seconds * i / 2), i % 2);
        return m.End(loop: true);
    }

    public static Take HandsOnKnees(double low = 0) =>
        Breathing(
            Outfit.Plain,
            .66,
            (m, breath) =>
                m.Hips(0, .82 - low - .012 * breath, -.14)
                    .Pelvis(0, 40)
                    .Chest(0, 42 + 2 * breath)
                    .Reach(L, -.25, .64 - low / 2, .14, 20, 80, 20)
                    .Reach(R, .25, .64 - low / 2, .14, 20, 80, 20)
        );

    public static Take HandsOnHips(double nod = 0, double lookHeight = 1.6) =>
        Breathing(
            Outfit.Plain,
            .44,
            (m, breath) => m.Upright(.02 * breath).Chest(0, nod + 2 * breath).Hands(.04, -.44, .04, 35, 60).Look(0, lookHeight, 6),
            3
        );

    public static Take HoldingBall() =>
        Breathing(Outfit.Fielder, .44, (m, breath) => m.Upright(.02 * breath).Together(-.26 + .015 * breath));

    public static Take AboutToThrow() =>
        Breathing(Outfit.Fielder, .4, (m, breath) => m.Foot(L, .04, .26, 55).Foot(R, .14, -.2, 85).Gathered(0, .02 * breath), 1);
}
