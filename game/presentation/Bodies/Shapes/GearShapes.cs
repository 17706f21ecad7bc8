/*
 * Builds caps, helmets, guards, gloves and bats from rings. Each public method draws one piece
 * into the Loft it is given: Begin opens a part in some space, Paint and On choose the colour and
 * bones for what follows, and Ring adds cross-sections in the order of the calls, a ring of zero
 * width drawing an end to a point. Some parts name no bone and go on with the one chosen before,
 * so the order of the parts matters. Cap, Helmet and Mask are put together from the private crown,
 * shell and peak. AddCrown also serves HeadShapes as the surface for shades on a cap.
 */
using static Bodies.Paints;
using static Bodies.Skeleton;

namespace Bodies;

/// <summary>What people wear and carry. Each piece is a mesh of its own on the same bones.</summary>
static class GearShapes
{
    /// <summary>Lays rings along +z; their front then faces down.</summary>
    static readonly Matrix4x4 lying = Matrix4x4.CreateRotationX(MathF.PI / 2);

    public static void Cap(Loft loft)
    {
        AddCrown(loft);
        Peak(loft, trim, .19);
    }

    /// <summary>
    /// Returns the finished loft because HeadShapes.Glasses lays lenses on it. Whoever moves these
    /// rings must check the height of the glasses on the cap, 1.801, as well.
    /// </summary>
    public static Loft AddCrown(Loft loft) =>
        loft.Begin(12, BodyShapes.headSpace, 2.15)
            .Paint(team, printed: true)
            .On(head)
            .Ring(1.762, .091, .102, .104, z: .008, pitch: -7)
            .Ring(1.81, .088, .1, .097, z: .008, pitch: -6)
            .Ring(1.85, .068, .086, .074, z: .008, pitch: -5)
            .Ring(1.87, .034, .042, .036, z: .006, detail: true)
            .Ring(1.874, 0)
            .End();

    /// <summary>
    /// Turned by lying, a ring's first number is its distance ahead and -z its height, so z: -1.762
    /// puts the root level with the crown's lowest ring. Names no bone, so the crown or shell,
    /// which choose the head, must come first. The reach has to exceed .145, or the third ring
    /// would fall behind the second at .125: .19 gives .17, .19 and .193.
    /// </summary>
    static void Peak(Loft loft, int paint, double reach) =>
        loft.Begin(8, lying * BodyShapes.headSpace)
            .Paint(paint, pads)
            .Ring(.05, .092, .004, .024, z: -1.762)
            .Ring(.125, .086, .002, .026, z: -1.763)
            .Ring(reach - .02, .066, .002, .018, z: -1.76, detail: true)
            .Ring(reach, .03, .002, .005, z: -1.765)
            .Ring(reach + .003, 0, z: -1.766)
            .End();

    static void Shell(Loft loft) =>
        loft.Begin(14, BodyShapes.headSpace, 2.1)
            .Paint(shell, printed: true)
            .On(head)
            .Ring(1.736, .1, .116, .118, z: .004, pitch: -17)
            .Ring(1.79, .103, .113, .115, z: .002, pitch: -8)
            .Ring(1.838, .088, .097, .097, pitch: -3)
            .Ring(1.871, .053, .059, .059, detail: true)
            .Ring(1.883, 0)
            .End();

    /// <param name="flaps">The ears that are covered.</param>
    /// <param name="guardsJaw">The flap goes on along the cheek.</param>
    public static void Helmet(Loft loft, Side[] flaps, bool guardsJaw = false)
    {
        Shell(loft);
        Peak(loft, shell, .175);
        // Multiplying x by the side's number lets one set of rings serve either ear. With no
        // flaps, shell and peak remain. Guarding the jaw changes one depth, .09 for .04, so that
        // ring ends at z .112 instead of .062.
        foreach (var flap in flaps)
            loft.Begin(8, Matrix4x4.CreateScale((int)flap, 1, 1) * BodyShapes.headSpace)
                .Paint(shell)
                .Ring(1.652, 0, x: .082, z: .03)
                .Ring(1.668, .014, guardsJaw ? .09 : .04, .04, x: .088, z: .022)
                .Ring(1.715, .02, .062, x: .093, z: .006)
                .Ring(1.775, .016, .075, x: .09)
                .End();
    }

    public static void Mask(Loft loft)
    {
        Shell(loft);
        var face = lying * Matrix4x4.CreateTranslation(0, 1.7f, 0) * BodyShapes.headSpace;
        // The rings go ahead to .114, then turn back to .06 with smaller widths. That order makes
        // a frame with an inner wall round the open face, not a closed cap.
        loft.Begin(10, face, 2.6)
            .Paint(dark)
            .Ring(.03, .094, .1, .09)
            .Ring(.112, .086, .11, .092)
            .Ring(.114, .064, .078, .066)
            .Ring(.06, .066, .08, .068)
            .End();
        // Four bars, each bent forward in the middle. The first runs from z .1 at its ends,
        // through .132 at x ±.0468, to .142 in the centre.
        foreach (var (y, wide, ahead) in new[] { (1.775, .078, .142), (1.705, .086, .156), (1.665, .08, .152), (1.625, .062, .138) })
        {
            loft.Begin(4, Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, (float)y, 0) * BodyShapes.headSpace)
                .Paint(pale);
            loft.Ring(-wide, .006, z: .1, pitch: 60)
                .Ring(-wide * .6, .006, z: ahead - .01, pitch: 25)
                .Ring(0, .006, z: ahead, detail: true)
                .Ring(wide * .6, .006, z: ahead - .01, pitch: -25)
                .Ring(wide, .006, z: .1, pitch: -60)
                .End();
        }
    }

    /// <summary>Gear comes in one size, which goes over every build.</summary>
    public static void ChestGuard(Loft loft)
    {
        const double w = 1.08,
            c = 1.06;
        // Depth behind is .02 or .03 in these rings against up to .12 in front, so the guard
        // covers the front of the body and not the back.
        loft.Begin(10, Matrix4x4.CreateTranslation(0, 0, .05f), 3)
            .Paint(pads)
            .On(pelvis)
            .Ring(1.02, 0, z: .05)
            .Ring(1.04, .09, .08 * w, .02);
        // The share passes from spine to chest on the way up, 0, .3, .85, until the chest takes
        // over alone, so a bending back curves the guard. Trim and pads rings .012 apart have the
        // same size: the colour changes without a step.
        foreach (
            var (y, wide, ahead, share) in new[]
            {
                (1.13, .145 * w, .098 * w, 0),
                (1.23, .155 * w, .102 * w, .3),
                (1.33, .168 * c, .112 * c, .85),
            }
        )
            loft.On(spine, chest, share).Paint(trim).Ring(y, wide, ahead, .02, detail: true).Paint(pads).Ring(y + .012, wide, ahead, .02);
        loft.On(chest).Ring(1.42, .17 * c, .11 * c, .02).Ring(1.5, .165 * c, .075 * c, .03).Ring(1.54, .13, .025, .03).End();
    }

    public static void ShinGuards(Loft loft)
    {
        const double limbs = 1.06;
        foreach (var side in sides)
        {
            var b = Of(side);
            // The leftmost matrix works first: rings are widened by 1.166 and deepened by 1.113,
            // then set on the leg, then moved .025 ahead unscaled. Heights count from the thigh
            // down to the shin although the bones change on the way, which keeps the tube in one
            // piece across the knee.
            loft.Begin(
                    8,
                    Matrix4x4.CreateScale((float)limbs * 1.1f, 1, (float)limbs * 1.05f)
                        * BodyShapes.Space(b.thigh, side)
                        * Matrix4x4.CreateTranslation(0, 0, .025f),
                    2.4
                )
                .Paint(shell)
                .On(b.thigh)
                .Ring(-.3, .06, .076, .01)
                .On(b.thigh, b.knee, .25)
                .Ring(-.37, .078, .086, .02)
                .On(b.knee)
                .Ring(-.45, .074, .085, .02)
                .Paint(trim)
                .On(b.calf, b.knee, .3)
                .Ring(-.515, .068, .062, .02, detail: true)
                .Paint(shell)
                .On(b.calf)
                .Ring(-.535, .07, .064, .03)
                .Ring(-.66, .066, .058, .03, detail: true)
                .Ring(-.86, .054, .052, .02)
                .End();
        }
    }

    /// <summary>A bowl around the pocket. Its fingers close with those of the hand.</summary>
    public static void Glove(Loft loft, Side side, bool isMitt)
    {
        var (b, hand) = (Of(side), BodyShapes.Space(Of(side).hand, side));
        double wide = isMitt ? .122 : .1;
        loft.Begin(8, hand).Paint(pocket).On(b.twist, b.hand, .7).Ring(.02, .034, .04).On(b.hand).Ring(-.06, .036, .062).End();
        // Rings from the back of the hand to the rim, and down into the pocket again.
        loft.Begin(12, Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -.145f, .008f) * hand, 2.3)
            .Paint(leather)
            .Ring(-.046, 0)
            .Ring(-.034, .085, wide * .62)
            .Ring(.008, .13, wide * .95)
            .Ring(.052, .135, wide, detail: true)
            .Paint(pocket)
            .Ring(.058, .112, wide * .78)
            .Light(.8)
            .Ring(.016, .07, wide * .45, detail: true)
            .Ring(.006, 0)
            .End();
        // A mitt has no separate fingers, and from afar the bowl is enough.
        if (isMitt || loft.isCoarse)
            return;
        for (int i = 0; i < 4; i++)
        {
            // Fingers stand .04 apart, from -.066 to .054. The sine gives them uneven lengths: the
            // tips lie near -.284, -.302, -.294 and -.266.
            double z = -.066 + i * .04,
                tip = -.275 - .028 * Math.Sin((i + .3) * 1.05);
            loft.Begin(5, hand)
                .Paint(leather)
                .On(b.hand)
                .Ring(-.13, .02, x: .02, z: z * .75)
                .On(b.hand, b.fingers, .15)
                .Ring(-.225, .024, x: .006, z: z)
                .On(b.hand, b.fingers, .3)
                .Ring(tip + .012, .021, x: -.026, z: z * 1.05, roll: -30)
                .Ring(tip, 0, x: -.038, z: z * 1.05)
                .End();
        }
    }

    /// <summary>Its rings are measured from the lower hand.</summary>
    public static void Bat(Loft loft, Side side, bool isBroken = false)
    {
        // Turns the y axis along the bat, then moves it to the fist, then into the hand's place in
        // the model. Height 0 is therefore at the fist.
        var space =
            Matrix4x4.CreateFromQuaternion(Turns.Between(Vector3.UnitY, batInHand))
            * Matrix4x4.CreateTranslation(Fist(side))
            * modelled[Of(side).hand];
        loft.Begin(8, space)
            .Paint(wood)
            .On(Of(side).hand)
            .Ring(-.078, 0)
            .Ring(-.07, .026)
            .Paint(dark)
            .Ring(-.052, .015, detail: true)
            .Paint(wood)
            .Ring(.2, .016);
        // The loft is still open here, and either branch must end it. The broken handle runs out
        // at .3 and the splinter starts at .22, offset to opposite sides, so the two breaks
        // overlap.
        if (isBroken)
            loft.Ring(.3, 0, x: .012).End();
        else
            Barrel(loft);
    }

    /// <summary>What flies off a broken bat, around its own middle.</summary>
    public static void Splinter(Loft loft) =>
        Barrel(loft.Begin(8, Matrix4x4.CreateTranslation(0, -.52f, 0)).Paint(wood).Ring(.22, 0, x: -.012));

    /// <summary>
    /// Goes on with a loft that the caller has begun and painted, and ends it. The caller's last
    /// ring must lie below .36.
    /// </summary>
    static void Barrel(Loft loft) =>
        loft.Ring(.36, .023, detail: true).Ring(.54, .035).Ring(.78, .037).Ring(.8, .024, detail: true).Ring(.803, 0).End();

    /// <summary>
    /// Uses the arm of the fat build whoever wears it, as the elbow guard does.
    /// </summary>
    public static void WristBand(Loft loft, Side side) =>
        loft.Begin(8, BodyShapes.ArmSpace(side, bodyType.fat))
            .Paint(pale)
            .On(Of(side).twist)
            .Ring(-.47, .043, .046)
            .Ring(-.535, .036, .04)
            .End();

    /// <summary>
    /// The middle ring follows the elbow alone and its neighbours .4 and .2 of it, so the guard
    /// bends with the arm. That ring is deeper behind, .064 against .05, where the joint sticks
    /// out.
    /// </summary>
    public static void ElbowGuard(Loft loft, Side side)
    {
        var b = Of(side);
        loft.Begin(8, BodyShapes.ArmSpace(side, bodyType.fat))
            .Paint(dark)
            .On(b.upperArm, b.elbow, .4)
            .Ring(-.23, .056, .058)
            .On(b.elbow)
            .Ring(-.3, .056, .05, .064)
            .On(b.forearm, b.elbow, .2)
            .Ring(-.37, .055, .057)
            .End();
    }

    /// <summary>
    /// Measured from the thigh but moved by the calf: -.66 to -.87 lies below the knee, and would
    /// be far too low if counted from the calf.
    /// </summary>
    public static void FootGuard(Loft loft, Side side) =>
        loft.Begin(8, BodyShapes.Space(Of(side).thigh, side))
            .Paint(dark)
            .On(Of(side).calf)
            .Ring(-.66, .08, .082, .02)
            .Ring(-.87, .066, .074, .02)
            .End();

    /// <summary>
    /// Three rings .006 apart, the middle one widest, make a thin band. It follows the neck by .3,
    /// the rest being chest.
    /// </summary>
    public static void Chain(Loft loft) =>
        loft.Begin(10, Matrix4x4.Identity)
            .Paint(leather)
            .On(chest)
            .On(chest, neck, .3)
            .Ring(1.575, .072, .072, .07, pitch: 20)
            .Ring(1.581, .075, .076, .072, pitch: 20)
            .Ring(1.587, .07, .07, .068, pitch: 20)
            .End();
}
