/*
 * Keeps signs, clouds, trees and lamps together on one square sheet, so that meshes can share a
 * single texture. The rectangles say where each picture lies, as shares of the sheet from 0 to 1,
 * while Paint and its helpers draw in pixels. The two are tied only by matching numbers: whoever
 * moves a rectangle must move the drawing too. The sheet starts out transparent, and that is what
 * cuts the shapes out.
 */
namespace Parks;

/// <summary>The sheet of all signs and cards of a park, and where each lies on it. White ones take their colour from the mesh.</summary>
static class CutOuts
{
    public const int cloudKinds = 3;
    const int size = 1024;

    public static readonly Rect tree = Part(512, 0, 256, 256);
    public static readonly Rect emblem = Part(768, 0, 256, 256);
    public static readonly Rect pine = Part(512, 272, 256, 256);
    public static readonly Rect lamps = Part(768, 288, 256, 128);
    public static readonly Rect pennant = Part(800, 448, 192, 80);
    public static readonly Rect clubName = Part(0, 560, 640, 128);
    public static readonly Rect boat = Part(768, 560, 128, 128);
    static readonly Color bark = Color.Parse("#4A3830");

    /// <summary>
    /// Kinds 0 to 2 start at 16, 144 and 272 pixels, leaving 32 empty pixels between one cloud and
    /// the next.
    /// </summary>
    public static Rect Cloud(int kind) => Part(0, 16 + kind * 128, 512, 96);

    /// <summary>The figure for one of the five measures of the fence.</summary>
    public static Rect Distance(int i) => Part(i % 3 * 336, 720 + i / 3 * 152, 320, 128);

    /// <summary>
    /// Divides pixels by the sheet's size. As the sheet is square, width over height stays the
    /// picture's true proportion, which Fittings relies on to size its signs.
    /// </summary>
    static Rect Part(float x, float y, float width, float height) => new(x / size, y / size, width / size, height / size);

    public static Texture Paint(ParkRecipe recipe, SpriteImage? mark)
    {
        using var sketch = new Sketch(size, size, Color.clear);
        var chance = recipe.NewChance();
        // Without a mark the emblem's place stays transparent. With one, 8 pixels are left free on
        // each side.
        if (mark != null)
            sketch.Image(mark, 776, 8, 240);
        // All clouds draw from the same source of chance in turn, so each comes out different.
        for (int kind = 0; kind < cloudKinds; kind++)
            PaintCloud(sketch, Cloud(kind).y * size, chance);
        PaintTrees(sketch);
        // Six columns by three rows, kept inside the lamps rectangle: the last lamp ends at 1012,
        // 405.
        for (int lamp = 0; lamp < 18; lamp++)
            sketch.Box(780 + lamp % 6 * 40, 299 + lamp / 6 * 38, 32, 30, Color.Parse("#FFF6E0"), 9);
        sketch.Polygon(Color.white, new(802, 452), new(988, 488), new(802, 524));
        PaintBoat(sketch, recipe.clubColor);
        sketch.Text(recipe.club, 320, 660, 108, Color.white, 600);
        // In the unit that the user has chosen, as the announced home runs are.
        bool inFeet = Option.Match.unitDistance == Option.Match.Distance.Feet;
        // The index ties each measure to its Distance rectangle. Figures are rounded to whole
        // numbers, so 121.6 metres reads 122.
        foreach (var (i, metres) in recipe.fence.Index())
            sketch.Text(
                $"{(inFeet ? Match.MatchUtility.ConvertMeterToFt(metres) : metres):0}",
                Distance(i).x * size + 165,
                Distance(i).y * size + 116,
                104,
                Color.white
            );
        return sketch.ToTexture("cut-outs", mipmaps: Mipmaps.Blended);
    }

    static void PaintCloud(Sketch sketch, float top, ChanceSource chance)
    {
        float left = 20,
            width = chance.Float(380, 470);
        for (int layer = 0; layer < 3; layer++)
        {
            sketch.Box(left, top + 62 - layer * 25, width, 28, Color.white, 14);
            // Shift and shrink add up to at most 0.3 + 0.65 of the layer below, so no layer sticks
            // out beyond it on the right.
            left += width * chance.Float(0.08f, 0.3f);
            width *= chance.Float(0.5f, 0.65f);
        }
    }

    static void PaintTrees(Sketch sketch)
    {
        // The trunk ends at 256, the lower edge of its rectangle, so the tree meets the ground
        // without a gap. The crown's discs then cover its top.
        sketch.Box(632, 170, 16, 86, bark);
        sketch.Disc(590, 150, 58, Color.Parse("#2A5C42"));
        sketch.Disc(688, 152, 56, Color.Parse("#2F6848"));
        sketch.Disc(636, 88, 72, Color.Parse("#33704A"));
        sketch.Disc(664, 104, 50, Color.Parse("#448652"));

        sketch.Box(634, 490, 12, 38, bark);
        // From the lowest tier to the highest, so that each overlaps the one beneath. The tips lie
        // at 384, 332 and 280.
        for (int tier = 2; tier >= 0; tier--)
        {
            var tip = new Vector2(640, 280 + tier * 52);
            var skirt = new Vector2(44 + tier * 20, 106 + tier * 6);
            sketch.Polygon(Color.Parse("#24523F"), tip, tip + skirt, tip + skirt with { X = -skirt.X });
            // Covers only the right half of the tier with a lighter green, as if lit from that
            // side.
            sketch.Polygon(Color.Parse("#326A4A"), tip, tip + skirt, tip + skirt with { X = 0 });
        }
    }

    static void PaintBoat(Sketch sketch, Color hull)
    {
        // The sails leave a gap of 6 pixels between them. Only the hull takes the club's colour.
        sketch.Polygon(Color.white, new(832, 566), new(832, 664), new(782, 664));
        sketch.Polygon(Color.Parse("#DCE2EE"), new(838, 584), new(878, 664), new(838, 664));
        sketch.Polygon(hull, new(778, 669), new(888, 669), new(874, 684), new(790, 684));
    }
}
