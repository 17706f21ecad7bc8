/*
 * Builds heads, hair, beards and glasses. Face draws neck and skull, then ears, nose and flat
 * features; Hair, Beard and Glasses each fill a loft of their own. Flat pieces are strips laid on
 * a second loft, "under", which holds the bare surface and serves for measuring only: a function
 * of t gives x and the lower and upper edge, and a small lift keeps one layer above another. Beard
 * and Face take the same entry of the jaws, so a beard fits its head. Shape numbers in Looks count
 * from 1, the arrays from 0.
 */
using static Bodies.BodyShapes;
using static Bodies.Paints;
using static Bodies.Skeleton;

namespace Bodies;

/// <summary>
/// Heads. Above the cheekbones all are one shape, so that every cap fits; below there are eight. Eyes, brows and mouth lie flat on the
/// skin, and only near by.
/// </summary>
static class HeadShapes
{
    /// <summary>Half the widths of chin, jaw and cheeks, and how far the chin goes down and ahead.</summary>
    readonly record struct Jaw(double chin, double jaw, double cheek, double down = 0, double ahead = 0);

    /// <summary>
    /// In metres, unlike eyes, brows and mouths. The length lowers the nose's underside and may be
    /// negative for a short nose; bridge is half the width between the eyes, and tip how far the
    /// nose stands out.
    /// </summary>
    readonly record struct Nose(double width, double length, double bridge, double tip);

    /// <summary>How far the lids open up and down, and how much the outer corner lies above the inner one; in millimetres.</summary>
    readonly record struct Eye(double up, double down, double slant);

    /// <summary>How high the brow begins, rises and ends, and its thickness; in millimetres.</summary>
    readonly record struct Brow(double inner, double rise, double outer, double thick);

    /// <summary>Half its width, how much its corners rise, and the thickness of the lower lip; in millimetres.</summary>
    readonly record struct Mouth(double wide, double smile, double lip);

    static readonly int[] leftAndRight = [-1, 1];

    /// <summary>Just dark enough to have no warm rim, which would be a row of bright dots along a nose or a beard.</summary>
    const double noRim = .81;

    /// <summary>A pixel of a portrait, in millimetres.</summary>
    const double cardPixel = 2.8;

    // All shapes are those of his cards, in the order of their pieces: see Looks.
    static readonly Jaw[] jaws =
    [
        new(.046, .070, .080),
        new(.057, .078, .081, .002, .002),
        new(.044, .067, .079, .010, .004),
        new(.060, .083, .086, .004, -.002),
        new(.041, .068, .084, .002),
        new(.047, .071, .080, -.005),
        new(.062, .085, .086, .008, -.001),
        new(.050, .068, .079, .012, .005),
    ];
    /// <summary>
    /// The place in the array is the number in Looks, less one. Inserting or reordering entries
    /// changes the faces of existing people, and a number beyond the end throws. The same holds for
    /// the other tables of shapes.
    /// </summary>
    static readonly Nose[] noses =
    [
        new(.017, .000, .008, .024),
        new(.020, .000, .008, .021),
        new(.015, .003, .011, .028),
        new(.016, -.003, .006, .021),
        new(.018, .004, .009, .026),
        new(.023, .001, .007, .021),
    ];
    static readonly Eye[] eyes =
    [
        new(8, 4.5, 0),
        new(6, 4, .5),
        new(6, 3.5, 2),
        new(5, 3.5, 1),
        new(6, 5, 0),
        new(9.5, 5, 0),
        new(8, 2, -.5),
        new(7, 4, -2.5),
    ];
    static readonly Brow[] brows =
    [
        new(0, 3, 0, 5.5),
        new(0, 1, 0, 7),
        new(-2, 2, 2, 5),
        new(1, 4, -2, 4.5),
        new(-1, 3, 1, 7),
        new(1, 1, 1, 4.5),
        new(2, 4, 0, 5.5),
    ];
    static readonly Mouth[] mouths =
    [
        new(22, 0, 6),
        new(24, 1.5, 5),
        new(23, -.5, 8),
        new(23, 1, 5),
        new(26, 3, 6),
        new(21, -1, 4),
        new(25, 1.5, 8),
    ];

    /// <summary>On a cheek.</summary>
    static readonly (double x, double y)[] freckles = [(.023, 1.701), (.031, 1.695), (.036, 1.704), (.043, 1.698), (.029, 1.7085)];

    /// <summary>A bow that is 0 at both ends and 1 in the middle.</summary>
    static double Bow(double t) => 4 * t * (1 - t);

    /// <summary>
    /// A long chin is spread over the lower rings, whole at the bottom, then .8 and .5 of it, and
    /// none from 1.681 up. With down at .012 the first four lie at 1.595, 1.601, 1.6214 and 1.651,
    /// still in rising order. From 1.728 up nothing depends on the jaw, which is what caps and hair
    /// count on.
    /// </summary>
    static Loft AddSkull(Loft loft, Jaw j) =>
        loft.Begin(16, headSpace, 2.2)
            .Paint(skin)
            .On(head)
            .Ring(1.607 - j.down, 0, z: .06)
            .Ring(1.613 - j.down, j.chin * .72, .032 + j.ahead, .045, z: .058, pitch: 12)
            .Ring(1.631 - j.down * .8, j.chin, .044 + j.ahead, .055, z: .056, pitch: 10, detail: true)
            .Ring(1.657 - j.down * .5, j.jaw, .073 + j.ahead * .6, .075, z: .028, pitch: 8)
            .Ring(1.681, (j.jaw + j.cheek) / 2, .085, .085, z: .015, pitch: 4, detail: true)
            .Ring(1.705, j.cheek, .089, .088, z: .013)
            .Ring(1.728, .08, .083, .09, z: .013, detail: true)
            .Light(.8)
            .Ring(1.75, .081, .09, .09, z: .013)
            .Light(.4)
            .Ring(1.772, .081, .089, .09, z: .013, detail: true)
            .Ring(1.835, 0)
            .End();

    /// <summary>What pieces of the same detail are laid on.</summary>
    static Loft Skin(Loft loft, Jaw jaw) => AddSkull(new(loft.isCoarse), jaw);

    public static void Face(Loft loft, Looks looks, bool isHappy)
    {
        // The neck passes from chest to neck to head, so that it bends instead of tearing when the
        // head turns. Its top ring ends inside the skull.
        loft.Begin(8, Matrix4x4.Identity)
            .Paint(skin)
            .On(chest, neck, .3)
            .Light(.95)
            .Ring(1.53, .072, .064, .07)
            .On(neck, head, .3)
            .Light(.75)
            .Ring(1.595, .064, .06, .066)
            .On(head)
            .Light(.6)
            .Ring(1.67, .064, .06, .066)
            .End();
        var jaw = jaws[looks.head - 1];
        var nose = noses[looks.nose - 1];
        AddSkull(loft, jaw);
        // From afar neck and skull are the whole face.
        if (loft.isCoarse)
            return;
        // The ears name neither paint nor bone and take those left by AddSkull, so they must
        // follow it.
        foreach (int side in leftAndRight)
            loft.Begin(6, Matrix4x4.CreateScale(side, 1, 1) * headSpace)
                .Ring(1.69, 0, x: .079, z: .012)
                .Ring(1.706, .009, .013, x: .084, z: .008)
                .Ring(1.738, .012, .019, x: .089, z: .002)
                .Ring(1.754, 0, x: .087)
                .End();
        AddNose(loft, nose);
        // Still without a nose: eyes, brows and cheeks are laid on the plain skull.
        var under = Skin(loft, jaw);
        foreach (int side in leftAndRight)
        {
            AddEye(loft, under, side, eyes[looks.eyes - 1], isHappy);
            AddBrow(loft, under, side, brows[looks.brows - 1], looks.browsRaised * cardPixel + (isHappy ? 1.5 : 0));
            AddCheek(loft, under, side, looks);
        }
        if (looks.trinket == Trinket.NoseStrip)
        {
            // The strip has to lie over the nose, so the surface gets one now. On the skull alone
            // it would be buried: the skull reaches z .102 at that height, the first nose about
            // .121. The mouth comes later but lies below the nose and is not affected.
            AddNose(under, nose);
            loft.Paint(pale).Lay(under, .004, 7, t => (.021 * (2 * t - 1), 1.7035 + .004 * Bow(t), 1.71 + .004 * Bow(t)));
        }
        // A bubble takes the place of the calm mouth. A happy face smiles openly even with gum.
        if (looks.trinket == Trinket.BubbleGum && !isHappy)
            AddBubble(loft);
        else
            AddMouth(loft, under, mouths[looks.mouth - 1], isHappy);
    }

    /// <summary>Folds, eye black and freckles.</summary>
    static void AddCheek(Loft loft, Loft under, int side, Looks looks)
    {
        // A fold from beside the nose, (.024, 1.688), down to (.036, 1.666). The bow gives it 3 mm
        // in the middle and nothing at the ends.
        if (looks.isGrey)
            loft.Paint(line).Lay(under, .0008, 4, t => (side * (.024 + .012 * t), 1.688 - .022 * t, 1.688 - .022 * t + .003 * Bow(t)));
        if (looks.trinket == Trinket.EyeBlack)
            loft.Paint(dark).Lay(under, .0012, 4, t => (side * (.021 + .027 * t), 1.709 + .001 * t, 1.7152 + .001 * t));
        if (looks.hasFreckles)
            foreach (var (x, y) in freckles)
                loft.Paint(lip).Lay(under, .0008, 2, t => (side * (x + .0034 * t), y, y + .0034));
    }

    /// <summary>
    /// A ball round height 1.6575, about where the mouth would be. Its back, at z .0965, sinks into
    /// the face, which is at .101 for the first jaw, so no gap shows.
    /// </summary>
    static void AddBubble(Loft loft) =>
        loft.Begin(8, headSpace)
            .Paint(gum)
            .On(head)
            .Ring(1.638, 0, z: .117)
            .Ring(1.644, .0145, z: .117)
            .Ring(1.6575, .0205, z: .117)
            .Ring(1.671, .0145, z: .117)
            .Ring(1.677, 0, z: .117)
            .End();

    /// <summary>
    /// Only the three lower rings move with the length; the bridge stays between the eyes. No ring
    /// closes the top, because it ends at z .1, just under the skin of the forehead. The backs of
    /// the rings are hidden in the skull too.
    /// </summary>
    static void AddNose(Loft loft, Nose nose) =>
        loft.Begin(6, headSpace)
            .Paint(skin)
            .On(head)
            .Light(noRim)
            .Ring(1.682 - nose.length, 0, z: .1)
            .Ring(1.688 - nose.length, nose.width, nose.tip * .75, .01, z: .097)
            .Ring(1.698 - nose.length, nose.width * .8, nose.tip, .01, z: .097)
            .Ring(1.72, nose.bridge, .014, .01, z: .094)
            .Ring(1.745, nose.bridge * .8, .006, .01, z: .094)
            .End();

    static void AddEye(Loft loft, Loft under, int side, Eye eye, bool isHappy)
    {
        const double inner = .0175,
            wide = .034,
            y = 1.7275;
        // From millimetres to metres. Joy lifts the lower lid: 4.5 mm of opening below becomes
        // 1.35.
        double up = eye.up * 1.1 / 1000,
            down = (isHappy ? eye.down * .3 : eye.down) / 1000,
            slant = eye.slant / 1000;
        // Here t goes from the inner corner, 0, to the outer one, 1, for both eyes; side only
        // mirrors x. Lids meet at the corners, where the bow is 0.
        double Line(double t) => y + slant * t;
        double Upper(double t) => Line(t) + up * Bow(t);
        double Lower(double t) => Line(t) - down * Bow(t);
        // Opens a part for the strips and puts it on the head. Brows, cheeks and mouth open none
        // of their own and go on with this one, so an eye must come before them.
        loft.Begin(4, headSpace).On(head);
        loft.Paint(white).Lay(under, .0008, 6, t => (side * (inner + wide * t), Lower(t), Upper(t)));
        const double middle = .48,
            radius = .22;
        loft.Paint(iris)
            .Lay(
                under,
                .0014,
                5,
                t =>
                {
                    // Middle and radius are shares of the eye's width, so the iris spans .26 to .7
                    // of it. The root of the bow makes a true circle, 7.5 mm in radius.
                    double at = middle + radius * (2 * t - 1),
                        tall = radius * wide * Math.Sqrt(Bow(t)),
                        center = y + slant * middle + (up - down) / 2;
                    // The lids cut the circle off. In the first eye it would reach 1.7371, but the
                    // upper lid is at 1.7363 there; without the limits the iris would spill onto
                    // the skin.
                    return (side * (inner + wide * at), Math.Max(center - tall, Lower(at)), Math.Min(center + tall, Upper(at)));
                }
            );
        // The lashes lie highest, over white and iris. They begin 1 mm before the inner corner,
        // end 2 mm past the outer one and thicken from 3 to 5 mm.
        loft.Paint(dark).Lay(under, .0026, 6, t => (side * (inner - .001 + (wide + .003) * t), Upper(t), Upper(t) + .003 + .002 * t));
    }

    static void AddBrow(Loft loft, Loft under, int side, Brow brow, double lift)
    {
        // The colour needs its full name, since the parameter brow hides it.
        loft.Paint(Paints.brow)
            .Lay(
                under,
                .002,
                5,
                t =>
                {
                    // The parts add up in millimetres. The fourth brow has .5 - 1 + 4 = 3.5 in the
                    // middle, which puts it at 1.748 without lift. Half the thickness falls to .55
                    // of itself at the outer end.
                    double y = 1.7445 + (lift + brow.inner * (1 - t) + brow.outer * t + brow.rise * Bow(t)) / 1000,
                        half = brow.thick / 1750 * (1 - .45 * t * t);
                    return (side * (.0145 + .039 * t), y - half, y + half);
                }
            );
    }

    static void AddMouth(Loft loft, Loft under, Mouth mouth, bool isHappy)
    {
        const double y = 1.6605;
        if (isHappy)
        {
            // Corners lie 6 mm above the middle whatever the mouth's own smile, which counts only
            // when he is calm, as does the lip.
            double Edge(double t) => y + .006 * (1 - Bow(t));
            double X(double t) => mouth.wide * 1.18 / 1000 * (2 * t - 1);
            loft.Paint(line).Lay(under, .0008, 7, t => (X(t), Edge(t) - .013 * Bow(t), Edge(t) + .002));
            // Teeth hang from the upper edge, 7.5 mm tall in an opening of 15, and a little
            // narrower, so that dark shows below and beside them.
            loft.Paint(white).Lay(under, .0014, 7, t => (X(t) * .9, Edge(t) - .0075 * Bow(t), Edge(t)));
            return;
        }
        double wide = mouth.wide * 1.12 / 1000,
            smile = mouth.smile / 1000,
            lower = mouth.lip / 1000;
        // The middle stays put and the corners move: up 3 mm for the fifth mouth, down 1 for the
        // sixth.
        double Middle(double t) => y + smile * (1 - Bow(t));
        loft.Paint(lip).Lay(under, .0008, 6, t => (wide * .8 * (2 * t - 1), y - .001 - lower * 1.2 * Bow(t), y - .001));
        loft.Paint(line).Lay(under, .0014, 6, t => (wide * (2 * t - 1), Middle(t) - .0014, Middle(t) + .0006 + .0016 * Bow(t)));
    }

    public static void Hair(Loft loft, int cut, int style)
    {
        // The cases below add the lower rings, and the top common to all follows from 1.765. A
        // case must therefore stay below that height, with its rings rising, and must not end the
        // loft.
        loft.Begin(12, headSpace, 2.2).Paint(hair).On(head);
        switch (cut, style)
        {
            // Higher styles reach further down and ahead: 1.706 and .02 for style 1, 1.694 and
            // .028 for style 3.
            case (1, _):
                loft.Ring(1.672, .058, .01, .064, z: -.016).Ring(1.712 - .006 * style, .0825, .016 + .004 * style, .08, z: -.01);
                break;
            case (2, 1 or 3):
                loft.Ring(1.668, .05, .01, .06, z: -.02)
                    .Ring(1.69, .088, .018, .09, z: -.014)
                    .Ring(1.725, .1, .03, .104, z: -.01)
                    .Ring(1.752, .094, .04, .1, z: -.008, detail: true);
                break;
            case (2, _):
                loft.Ring(1.645, .062, .004, .07, z: -.022).Ring(1.68, .089, .008, .088, z: -.014).Ring(1.73, .091, .03, .092, z: -.01);
                break;
            case (_, 1 or 3 or 5):
                // Style 3 ends 30 mm higher, at 1.575, and style 5 is 12 mm fuller. Both changes
                // shrink on the way up, to meet the common top.
                double shorter = style == 3 ? .03 : 0,
                    fuller = style == 5 ? .012 : 0;
                // The lowest hair follows the chest by .6 and the next ring by .3, so the ends
                // swing less than the head when it turns.
                loft.On(head, chest, .6)
                    .Ring(1.545 + shorter, .05 + fuller, .012, .014, z: -.1)
                    .On(head, chest, .3)
                    .Ring(1.6 + shorter / 2, .076 + fuller, .026, .028, z: -.082)
                    .On(head)
                    .Ring(1.68, .091 + fuller, .034, .07, z: -.03)
                    .Ring(1.735, .093 + fuller / 2, .034, .092, z: -.01);
                break;
            default:
                loft.Ring(1.668, .058, .01, .066, z: -.016).Ring(1.71, .086, .02, .086, z: -.01);
                break;
        }
        loft.Ring(1.765, .086, .078, .09)
            .Ring(1.8, .083, .092, .086, z: .004, detail: true)
            .Ring(1.833, .06, .066, .062, z: .002)
            .Ring(1.85, 0)
            .End();
        if (cut < 3 || style is not (2 or 4))
            return;
        // Locks round the neck, or a tail.
        int locks = style == 2 ? 9 : 1;
        for (int i = 0; i < locks; i++)
        {
            // Angle 0 is straight back. Nine locks stand 26 degrees apart, from -104 to 104, which
            // leaves the face free, and end by turns at 1.565 and 1.579. A tail is a single
            // thicker lock at 0.
            double angle = locks == 1 ? 0 : (i - (locks - 1) / 2d) * 26 * Math.PI / 180,
                x = Math.Sin(angle),
                z = -Math.Cos(angle),
                thick = locks == 1 ? .026 : .0145,
                end = 1.565 + (i % 2) * .014;
            loft.Begin(locks == 1 ? 6 : 4, headSpace)
                .On(head)
                .Ring(1.745, thick * .8, x: x * .08, z: z * .082 - .006)
                .Ring(1.69, thick * 1.1, x: x * .092, z: z * .094 - .01)
                .On(head, chest, .25)
                .Ring(end + .03, thick, x: x * .09, z: z * .1 - .01, detail: locks > 1)
                .On(head, chest, .4)
                .Ring(end, 0, x: x * .086, z: z * .1 - .012)
                .End();
        }
    }

    public static void Beard(Loft loft, string trim, int shape)
    {
        var jaw = jaws[shape - 1];
        var under = Skin(loft, jaw);
        // The thickness over the skin. Short, strap and the trims without a jawline share the last
        // value.
        double thick = trim switch
        {
            "full" => .011,
            "stubble" => .0012,
            _ => .005,
        };
        // A strap starts 12 mm lower and so leaves the cheeks bare. A full beard is twice as thick
        // on the chin, .022, as elsewhere.
        if (trim is "full" or "short" or "stubble" or "strap")
            AddJawline(loft, jaw, thick, trim == "strap" ? .012 : 0, trim == "full" ? .022 : thick);
        // A strap has no moustache. From afar a jawline is all there is, so a goatee or horseshoe
        // adds nothing.
        if (loft.isCoarse || trim == "strap")
            return;
        loft.Begin(4, headSpace).Paint(hair).On(head);
        // Moustache and cheeks stay flatter than a full beard, 4 mm against 11, while stubble
        // keeps its 1.2.
        double lift = Math.Min(thick, .004);
        double X(double t, double wide) => wide * (2 * t - 1);
        if (trim == "goatee")
            loft.Lay(under, .006, 7, t => (X(t, .024), 1.613 - jaw.down + .012 * (1 - Bow(t)), 1.6465 + .004 * (1 - Bow(t))), rows: 3);
        // Strips beside the mouth, joining the moustache above. Those of a goatee stop at 1.632,
        // those of a horseshoe go on towards the chin and follow its length.
        if (trim is "goatee" or "horseshoe")
            foreach (int side in leftAndRight)
                loft.Lay(
                    under,
                    .0045,
                    3,
                    t => (side * (.0245 + .012 * t), trim == "goatee" ? 1.632 : 1.62 - jaw.down * .8, 1.671 - .004 * t),
                    rows: 3
                );
        // Fills the cheek between jawline and moustache. It is as wide as the jaw allows: for the
        // first, x goes from .0265 to .0585.
        if (trim is "full" or "short" or "stubble")
            foreach (int side in leftAndRight)
                loft.Lay(under, lift, 4, t => (side * (.0265 + (jaw.jaw - .038) * t), 1.641 + .008 * t, 1.672 - .013 * t), rows: 2);
        // The moustache, for every trim that gets this far. The root makes its ends blunt, and its
        // lower edge drops from 1.6655 in the middle to 1.6595 at the corners.
        loft.Lay(under, lift, 8, t => (X(t, .034), 1.6655 - .006 * (1 - Bow(t)), 1.6665 + .0095 * Math.Sqrt(Bow(t))));
    }

    /// <summary>From ear to ear, below the mouth.</summary>
    /// <param name="lower">How much further below the mouth it begins than right under the lip.</param>
    /// <param name="chin">How thick it is on the chin.</param>
    static void AddJawline(Loft loft, Jaw j, double thick, double lower, double chin) =>
        loft.Begin(16, headSpace, 2.2)
            .Paint(hair)
            .On(head)
            .Light(noRim)
            .Ring(1.606 - j.down - chin, 0, z: .06)
            .Ring(1.612 - j.down - chin, j.chin * .75 + thick, .034 + j.ahead + thick, .03, z: .058, pitch: 12)
            .Ring(1.631 - j.down * .8, j.chin + thick, .046 + j.ahead + thick, .035, z: .056, pitch: 12)
            .Ring(1.657 - j.down * .5 - lower, j.jaw + thick, .073 + j.ahead * .6 + thick, .022, z: .028, pitch: 8)
            .Ring(1.716 - lower, j.cheek + thick * .5, .112 + thick * .5, .003, z: .013, pitch: 36)
            .End();

    /// <summary>Before his eyes, or on his cap. There a batting helmet hides them.</summary>
    public static void Glasses(Loft loft, Looks looks)
    {
        bool isOnCap = looks.hasShadesOnCap,
            isDark = looks.trinket == Trinket.Shades;
        double y = isOnCap ? 1.801 : 1.738,
            wide = isOnCap ? .0925 : .0835,
            front = isOnCap ? .077 : .064;
        // The arms follow the temples. Nearly a rectangle, they go into the head only behind the lenses.
        loft.Begin(16, headSpace, 5)
            .Paint(dark)
            .On(head)
            .Ring(y - .002, wide, front, .01, z: .013)
            .Ring(y + .002, wide, front, .01, z: .013)
            .End();
        // From afar clear glasses are only their arms, but dark lenses still show.
        if (loft.isCoarse && !isDark)
            return;
        // The first jaw serves for all heads: Heads names this shape by shades and cap, not by
        // head, so it must not depend on the wearer's jaw. At the height of the lenses the heads
        // differ only in the width of the cheeks.
        var under = isOnCap ? GearShapes.AddCrown(new(loft.isCoarse)) : Skin(loft, jaws[0]);
        // On the cap they stand on the peak, and the crown bulges between their edges.
        double lift = isOnCap ? .005 : .012,
            tall = isOnCap ? .021 : .035;
        loft.Begin(4, headSpace).On(head);
        foreach (int side in leftAndRight)
        {
            // A lens is round below and straight above.
            double Upper(double t) => y + .004 - .003 * t * t;
            // The small power fills out the corners: at t = .1 the lens already has .74 of its
            // full height, where a plain bow would have .36.
            double Lower(double t) => Upper(t) - tall * Math.Pow(Bow(t), .3);
            double X(double t) => side * (.008 + .055 * t);
            if (isDark)
            {
                loft.Paint(dark).Lay(under, lift, 9, t => (X(t), Lower(t), Upper(t)), rows: 2);
                continue;
            }
            // Kept below the upper edge, since the lens has no height at its corners and the rim
            // would stick out above it.
            loft.Paint(line).Lay(under, .0095, 11, t => (X(t), Lower(t), Math.Min(Lower(t) + .0032, Upper(t))));
            loft.Paint(dark).Lay(under, .0105, 9, t => (X(t), Upper(t) - .0042, Upper(t)));
        }
        // The bridge reaches x ±.011 and so overlaps the lenses, which begin at .008.
        loft.Paint(dark).Lay(under, lift, 3, t => (.011 * (2 * t - 1), y - .003, y + .002));
    }
}
