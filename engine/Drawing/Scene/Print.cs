using SkiaSharp;

namespace Engine;

/// <summary>
/// Lettering that is projected on to the back and the front of a painted mesh in its bind pose. Measures are metres on the mesh,
/// x to the reader's right.
/// </summary>
public sealed class Print(IReadOnlyList<Print.Mark> marks)
{
    /// <summary>
    /// A line of text centred on x, standing on y, condensed when it is wider than it may be. Without text it is a bar; a picture takes
    /// the place of the text, and only what is white in it shows.
    /// </summary>
    public readonly record struct Mark(
        string? text,
        bool isOnFront,
        float x,
        float y,
        float height,
        float width,
        Lettering? lettering = null,
        SpriteImage? picture = null
    );

    // The part of the mesh that a print covers.
    internal const float wide = 0.5f,
        top = 1.95f,
        high = 1;
    const int pixelsPerMetre = 384;

    /// <summary>The height of a capital, in ems.</summary>
    const float capitals = 0.74f;

    public IReadOnlyList<Mark> marks { get; } = marks;

    /// <summary>Red holds the back, green the front. Reading its pixels waits until they are painted.</summary>
    public Texture texture => field ??= Begin();

    /// <summary>Starts to paint it on another thread.</summary>
    public void Prepare() => _ = texture;

    Texture Begin()
    {
        // Fonts belong to this thread.
        var shaped = marks.Select(mark => (mark, Shape(mark))).ToList();
        var size = new SKImageInfo((int)(wide * pixelsPerMetre), (int)(high * pixelsPerMetre), SKColorType.Rgba8888, SKAlphaType.Premul);
        return new(size.Width, size.Height, () => Paint(size, shaped)) { name = "print", isKept = true };
    }

    static byte[] Paint(SKImageInfo size, List<(Mark mark, List<ShapedGlyph> glyphs)> shaped)
    {
        using var picture = new SKBitmap(size);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Black);
        foreach (var side in shaped.GroupBy(one => one.mark.isOnFront))
        {
            using var channel = SKColorFilter.CreateBlendMode(side.Key ? SKColors.Lime : SKColors.Red, SKBlendMode.Modulate);
            using var layer = new SKPaint { ColorFilter = channel, BlendMode = SKBlendMode.Plus };
            canvas.SaveLayer(layer);
            foreach (var (mark, glyphs) in side)
                Draw(canvas, mark, glyphs);
            canvas.Restore();
        }
        return picture.Bytes;
    }

    static void Draw(SKCanvas canvas, Mark mark, List<ShapedGlyph> glyphs)
    {
        float width = mark.width * pixelsPerMetre,
            height = mark.height * pixelsPerMetre;
        canvas.Save();
        canvas.Translate(wide * pixelsPerMetre / 2, (top - mark.y) * pixelsPerMetre);
        canvas.Scale(mark.isOnFront ? -1 : 1, 1);
        canvas.Translate(mark.x * pixelsPerMetre, 0);
        if (mark.picture != null)
            mark.picture.Draw(canvas, new(-width / 2, -height, width / 2, 0));
        else if (mark.text == null)
        {
            using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.DrawRect(-width / 2, -height, width, height, white);
        }
        else if (glyphs.Count > 0)
            DrawGlyphs(canvas, glyphs, height, width, IsNumber(mark.text));
        else if (mark.text != "")
            mark.lettering?.Draw(canvas, mark.text, IsNumber(mark.text) ? height : height * capitals, width);
        canvas.Restore();
    }

    static bool IsNumber(string text) => text.All(char.IsAsciiDigit);

    /// <summary>None for a bar, and for a text that its own lettering writes. Digits alone are set in the game's own figures.</summary>
    static List<ShapedGlyph> Shape(Mark mark)
    {
        var glyphs = new List<ShapedGlyph>();
        if (mark.text is not { Length: > 0 } text || mark.lettering?.CanWrite(text) == true)
            return glyphs;
        if (IsNumber(text))
            glyphs.AddRange(text.Select(Figures.Shape));
        else
            Fonts.For(text.EnumerateRunes().Max().Value, true).Shape(text, 0, text.Length, Fonts.shapingLanguage, glyphs);
        return glyphs;
    }

    static void DrawGlyphs(SKCanvas canvas, List<ShapedGlyph> glyphs, float em, float widest, bool isNumber)
    {
        float width = (glyphs.Sum(g => g.advance) - (isNumber ? Figures.trailing : 0)) * em;
        canvas.Scale(Math.Min(1, widest / Math.Max(width, 1)), 1);
        float at = -width / 2;
        foreach (var g in glyphs)
        {
            g.face.Draw(canvas, g.glyph, em, false, at, 0);
            at += g.advance * em;
        }
    }
}
