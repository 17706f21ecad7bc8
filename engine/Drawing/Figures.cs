/*
 * Draws digits and a few signs from vector outlines instead of a system font. A glyph number is
 * the place of its character in order, and the same number picks the entry in shapes and in paths,
 * so a new character needs its outline at the matching place. Has tells whether Shape may be
 * called, and the glyph that Shape returns serves Bounds and Draw.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The game's own figures, cut like those on a jersey. One em is the height of a figure.</summary>
sealed class Figures : Face
{
    public static readonly Figures face = new();

    /// <summary>
    /// Both are in units of the outlines' plane. The 0 is 40 wide, and its advance of 46 includes
    /// the gap.
    /// </summary>
    const float height = 60,
        gap = 6;
    const string order = "0123456789.,+-:/ ";

    // Each on a plane 60 high, with the distance to the next one.
    static readonly (string path, float advance)[] shapes =
    [
        ("M8 0H32L40 8V52L32 60H8L0 52V8ZM15 10L12 13V47L15 50H25L28 47V13L25 10Z", 46),
        ("M17 0H28V50H37V60H7V50H16V13L6 17V7Z", 46),
        ("M0 19V8L8 0H32L40 8V27L32 35H15L12 38V50H40V60H0V33L8 25H25L28 22V13L25 10H15L12 13V19Z", 46),
        ("M0 18V8L8 0H32L40 8V24L34 30L40 36V52L32 60H8L0 52V42H12V47L15 50H25L28 47V38L25 35H13V25H25L28 22V13L25 10H15L12 13V18Z", 46),
        ("M0 0H12V28L15 31H28V0H40V60H28V41H8L0 33Z", 46),
        ("M0 0H38V10H12V23H32L40 31V52L32 60H8L0 52V42H12V47L15 50H25L28 47V36L25 33H0Z", 46),
        ("M8 0H32L40 8V17H28V13L25 10H15L12 13V23H32L40 31V52L32 60H8L0 52V8ZM12 33V47L15 50H25L28 47V36L25 33Z", 46),
        ("M0 0H40V14L25 60H12L27 13V10H0Z", 46),
        (
            "M8 0H32L40 8V24L34 30L40 36V52L32 60H8L0 52V36L6 30L0 24V8ZM15 10L12 13V22L15 25H25L28 22V13L25 10ZM15 35L12 38V47L15 50H25L28 47V38L25 35Z",
            46
        ),
        ("M32 60H8L0 52V43H12V47L15 50H25L28 47V37H8L0 29V8L8 0H32L40 8V52ZM28 27V13L25 10H15L12 13V24L15 27Z", 46),
        ("M0 48H12V60H0Z", 18),
        ("M0 48H12V60L5 70H0L3 60H0Z", 18),
        ("M11 18H21V27H30V37H21V46H11V37H2V27H11Z", 38),
        ("M0 27H24V37H0Z", 30),
        ("M0 12H12V24H0ZM0 38H12V50H0Z", 18),
        ("M18 0H29L11 60H0Z", 35),
        ("", 22),
    ];

    /// <summary>
    /// Must stay below shapes, because static fields are initialised in the order they are written.
    /// </summary>
    static readonly SKPath[] paths = [.. shapes.Select(Read)];

    static SKPath Read((string path, float advance) shape)
    {
        var path = SKPath.ParseSvgPathData(shape.path) ?? new SKPath();
        // Even-odd filling leaves the inner outline of a figure such as 0 open, whichever way it
        // winds.
        path.FillType = SKPathFillType.EvenOdd;
        return path;
    }

    Figures() { }

    public override float ascent => 1;
    public override float descent => 0;

    /// <summary>The room after a figure: the last one of a line does without it.</summary>
    public const float trailing = gap / height;

    public static bool Has(char c) => order.Contains(c);

    /// <summary>
    /// Only for characters that pass Has: for others the index is -1 and the lookup throws. '2'
    /// becomes glyph 2 with an advance of 46 / 60, about 0.77 em.
    /// </summary>
    public static ShapedGlyph Shape(char c, int at)
    {
        int i = order.IndexOf(c);
        return new(face, (ushort)i, at, shapes[i].advance / height, 0, 0);
    }

    /// <summary>
    /// Moves the base line from 60 on the plane to 0. At size 30 the 0 spans 0 to 20 across and -30
    /// to 0 down, while the comma, which reaches 70, ends 5 below the line. italic changes nothing.
    /// </summary>
    public override SKRect Bounds(ushort glyph, float size, bool italic)
    {
        var r = paths[glyph].Bounds;
        float k = size / height;
        return new(r.Left * k, (r.Top - height) * k, r.Right * k, (r.Bottom - height) * k);
    }

    public override void Draw(SKCanvas canvas, ushort glyph, float size, bool italic, float x, float y)
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Save();
        // These steps reach the path in reverse order: it is raised by 60 to stand on the base
        // line, then scaled, then moved to x, y.
        canvas.Translate(x, y);
        canvas.Scale(size / height);
        canvas.Translate(0, -height);
        canvas.DrawPath(paths[glyph], paint);
        canvas.Restore();
    }
}
