/*
 * Describes trunk, limbs, hands and shoes as stacks of rings that a Loft joins into meshes. A
 * piece opens with Begin and a space, then sets paint, bones and light for the rings that follow,
 * and closes with End; these calls depend on their order. Jersey, Trousers and Spikes put whole
 * garments together from private pieces, while Arm and Hand make one side at a time. Pieces meet
 * by overlapping at matching heights, so moving a ring at an edge means checking its neighbour
 * too.
 */
using static Bodies.Paints;
using static Bodies.Skeleton;

namespace Bodies;

/// <summary>A person and his uniform, ring by ring. Limbs are written for the right side, in the space of the bone that they hang from.</summary>
static class BodyShapes
{
    /// <summary>
    /// The mirror comes first, in the bone's own space, and the bone's place in the model second.
    /// So x = .05 becomes -.05 on the left, and one set of numbers serves both sides.
    /// </summary>
    public static Matrix4x4 Space(int bone, Side side) => Matrix4x4.CreateScale((int)side, 1, 1) * modelled[bone];

    /// <summary>Heads, and what is worn on them, are a little larger than life.</summary>
    public static readonly Matrix4x4 headSpace = Matrix4x4.CreateScale(1.09f, new Vector3(0, 1.84f, 0));

    /// <summary>How much thicker than the normal build waist, chest and limbs are. Bones keep their lengths, so every motion fits everybody.</summary>
    static (double waist, double chest, double limbs) Girth(bodyType build) =>
        build switch
        {
            bodyType.fat => (1.2, 1.1, 1.12),
            bodyType.buff => (1.03, 1.09, 1.1),
            bodyType.slim => (0.94, 0.95, 0.92),
            _ => (1, 1, 1),
        };

    /// <summary>
    /// Thickens across the arm, in x and z, and leaves y alone, so rings stay at their joints: for
    /// a buff build a radius of .05 becomes .055. Sleeve and Arm both use this space, which keeps
    /// the cuff fitting the arm.
    /// </summary>
    public static Matrix4x4 ArmSpace(Side side, bodyType build)
    {
        float limbs = (float)Girth(build).limbs;
        return Matrix4x4.CreateScale(limbs, 1, limbs) * Space(Of(side).upperArm, side);
    }

    public static void Jersey(Loft loft, bodyType build)
    {
        var (waist, chest, _) = Girth(build);
        Trunk(loft, waist, chest);
        foreach (var side in sides)
            Sleeve(loft, Of(side), ArmSpace(side, build));
    }

    public static void Trousers(Loft loft, bodyType build, bool hasHighSocks)
    {
        var (waist, _, limbs) = Girth(build);
        foreach (var side in sides)
            Leg(loft, side, waist, limbs, hasHighSocks);
    }

    /// <summary>
    /// Takes no build, so shoes are the same for everybody. The foot bone is .98 - .45 - .44 = .09
    /// m above the ground and the main sole rings reach .072 + .018 = .09 below it, which puts the
    /// sole at y = 0.
    /// </summary>
    public static void Spikes(Loft loft)
    {
        foreach (var side in sides)
            Shoe(loft, Of(side), Space(Of(side).foot, side));
    }

    static void Trunk(Loft loft, double w, double c)
    {
        // h takes half of the waist's excess, for the back, and m lies midway between waist and
        // chest. For a fat build w is 1.2 and c 1.1, so h is 1.1 and m 1.15: the belly grows more
        // than the back.
        double h = (w + 1) / 2,
            m = (w + c) / 2;
        // With the identity as space, heights here are metres above the ground, unlike in the
        // limbs. The share in On rises as rings near the second bone, which spreads a bend over
        // several rings. The collar rings take no girth factor, so the neck opening is the same
        // for every build.
        loft.Begin(16, Matrix4x4.Identity, 2.3)
            .Paint(dark)
            .On(pelvis)
            .Ring(1.04, 0)
            .Ring(1.05, .17 * w, .113 * w, .12 * h)
            .Paint(jersey, printed: true)
            .On(pelvis, spine, .2)
            .Ring(1.09, .163 * w, .112 * w, .11 * h)
            .On(pelvis, spine, .55)
            .Ring(1.118, .171 * w, .119 * w, .116 * h, detail: true)
            .On(spine, chest, .2)
            .Ring(1.205, .171 * w, .119 * w, .112 * h)
            .On(spine, chest, .75)
            .Ring(1.3, .183 * m, .128 * m, .12 * c, detail: true)
            .On(chest)
            .Ring(1.39, .194 * c, .134 * c, .128 * c)
            .Ring(1.465, .19 * c, .116 * c, .124 * c)
            .Ring(1.522, .172 * c, .086 * c, .104 * c, pitch: 7)
            .Paint(trim)
            .Ring(1.563, .092, .08, .08, pitch: 18)
            .Paint(pads)
            .Ring(1.574, .076, .066, .07, pitch: 18, detail: true)
            .Ring(1.57, 0)
            .End();
    }

    /// <summary>The sleeve begins inside the chest and bends down over the shoulder.</summary>
    static void Sleeve(Loft loft, Limbs b, Matrix4x4 space) =>
        loft.Begin(10, space)
            .Paint(jersey)
            .On(chest, b.clavicle, .3)
            .Ring(.066, .086, .07, .082, x: -.088, roll: 50)
            .On(b.clavicle, b.shoulder, .25)
            .Ring(.01, .074, .082, .088, x: -.04, roll: 36)
            .On(b.clavicle, b.shoulder, .8)
            .Ring(-.03, .072, .078, .08, x: -.014, roll: 16, detail: true)
            .On(b.shoulder, b.upperArm, .4)
            .Ring(-.09, .072, .075, x: -.003, roll: 4)
            .Paint(trim)
            .On(b.upperArm)
            .Ring(-.18, .066, .07)
            .Paint(pads)
            .Ring(-.2, .065, .069, detail: true)
            .Ring(-.2, .04, .044)
            .End();

    /// <summary>From under the sleeve to the wrist; an undershirt may cover either half.</summary>
    public static void Arm(Loft loft, Side side, bodyType build, int upperPaint, int lowerPaint)
    {
        var b = Of(side);
        // Starts at -.19, just above the cuff at -.2, so the sleeve hides the edge, and the first
        // ring is darkened as if in its shade. The wrist is at -.3 - .27 = -.57; the last ring
        // passes it by .005 and shares the bones of the hand's first ring, so the two bend
        // together.
        loft.Begin(10, ArmSpace(side, build))
            .Paint(upperPaint)
            .On(b.upperArm)
            .Light(.75)
            .Ring(-.19, .054, .058)
            .Light(1)
            .On(b.upperArm, b.elbow, .4)
            .Ring(-.255, .05, .053, detail: true)
            .On(b.elbow)
            .Ring(-.3, .047, .045, .05)
            .Paint(lowerPaint)
            .On(b.forearm, b.elbow, .2)
            .Ring(-.36, .051, .053)
            .On(b.twist)
            .Ring(-.485, .038, .041)
            .Ring(-.535, .032, .036, detail: true)
            .On(b.twist, b.hand, .6)
            .Ring(-.575, .025, .031)
            .End();
    }

    public static void Hand(Loft loft, Side side, int paint)
    {
        var (b, space) = (Of(side), Space(Of(side).hand, side));
        // The rings at -.095 and -.143 lie on the finger joints, whose offsets are .095 and .048.
        // Their weight is split evenly between the bones on either side, so a closing hand bends
        // there without a break.
        loft.Begin(6, space, 2.8)
            .Paint(paint)
            .On(b.twist, b.hand, .6)
            .Ring(.005, .025, .03)
            .On(b.hand)
            .Ring(-.04, .026, .046, detail: true)
            .On(b.hand, b.fingers, .5)
            .Ring(-.095, .024, .05)
            .On(b.fingers, b.tips, .5)
            .Ring(-.143, .019, .047)
            .On(b.tips)
            .Ring(-.185, .014, .04, detail: true)
            .Ring(-.195, 0)
            .End();
        // The thumb, left out of the coarse mesh. It sets no paint and relies on the one given for
        // the hand above.
        if (!loft.isCoarse)
            loft.Begin(5, space)
                .On(b.hand)
                .Ring(-.02, .02, x: -.008, z: .02)
                .Ring(-.065, .016, x: -.034, z: .048)
                .Ring(-.1, .013, x: -.05, z: .046)
                .Ring(-.112, 0, x: -.054, z: .042)
                .End();
    }

    /// <summary>Each leg goes up to the belt as half of the trousers, so that their only seam is the one in the middle.</summary>
    static void Leg(Loft loft, Side side, double w, double l, bool hasHighSocks)
    {
        var (b, h) = (Of(side), (w + 1) / 2);
        // The thigh bone is .095 from the middle, so the top ring is centred at .095 - .06 = .035
        // and its outer edge lies at .035 + .158w - .035 = .158w: the waist widens about the
        // body's middle, not the leg's. That ring is at 1.06 m, inside the wider belt that the
        // trunk begins at 1.04.
        loft.Begin(12, Space(b.thigh, side), 2.1)
            .Paint(trousers)
            .On(pelvis)
            .Ring(.08, .158 * w - .035, .1 * w, .104 * h, x: -.06, inner: .08)
            .On(pelvis, b.hip, .25)
            .Ring(.025, .178 * h - .042, .11 * w, .128 * h, x: -.053, inner: .085, detail: true)
            .On(pelvis, b.hip, .85)
            .Ring(-.04, .12 * l, .112 * l, .136 * l, x: -.024, inner: .092)
            .On(b.hip, b.thigh, .65)
            .Ring(-.12, .104 * l, .112 * l, .118 * l, inner: .096)
            .On(b.thigh)
            .Ring(-.24, .096 * l, .104 * l, .1 * l, inner: .09, detail: true)
            .On(b.thigh, b.knee, .25)
            .Ring(-.37, .08 * l, .086 * l, .08 * l)
            .On(b.knee)
            .Ring(-.45, .073 * l, .078 * l, .07 * l)
            .On(b.calf, b.knee, .25)
            .Ring(-.52, .072 * l, .07 * l, .077 * l)
            .On(b.calf)
            .Light(.94);
        // Continues the same loft from the calf down. High socks step inwards at -.6, from trouser
        // to sock; long trousers run on to a dark ankle. Either way the last rings drop the limb
        // factor and end below the ankle at -.89, inside a shoe that has one size.
        if (hasHighSocks)
            loft.Ring(-.585, .069 * l, .065 * l, .081 * l, detail: true)
                .Paint(team)
                .Ring(-.6, .059 * l, .054 * l, .072 * l)
                .Paint(trim)
                .Ring(-.655, .056 * l, .05 * l, .067 * l, detail: true)
                .Paint(team)
                .Ring(-.68, .052 * l, .048 * l, .061 * l, detail: true)
                .Ring(-.8, .039, .042, .043, detail: true)
                .On(b.calf, b.foot, .7)
                .Ring(-.915, .037, .046, .042);
        else
            loft.Ring(-.62, .071 * l, .066 * l, .082 * l)
                .Light(.86)
                .Ring(-.78, .057 * l, .058 * l, .062 * l, detail: true)
                .Paint(dark)
                .On(b.calf, b.foot, .3)
                .Ring(-.865, .054, .062, .06)
                .On(b.foot)
                .Ring(-.92, .036, .05, .04);
        // Closes the loft for both branches, which leave it open.
        loft.End();
    }

    /// <summary>Its rings go from heel to toe; their front is the sole.</summary>
    static void Shoe(Loft loft, Limbs b, Matrix4x4 space) =>
        loft.Begin(8, Matrix4x4.CreateRotationX(MathF.PI / 2) * space, 2.8)
            .Paint(dark)
            .On(b.foot)
            .Ring(-.07, 0, z: .06)
            .Paint(dark, pale)
            .Ring(-.058, .036, .018, .07, z: .072)
            .Ring(.02, .046, .018, .092, z: .072)
            .Ring(.085, .05, .018, .055, z: .072, detail: true)
            .On(b.foot, b.toes, .5)
            .Ring(.14, .053, .018, .04, z: .072)
            .On(b.toes)
            .Ring(.205, .038, .016, .026, z: .072)
            .Ring(.222, 0, z: .07)
            .End();
}
