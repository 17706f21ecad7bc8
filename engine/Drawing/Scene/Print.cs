using SkiaSharp;

namespace Engine;

/// <summary>
/// Lettering that is projected on to the back and the front of a painted mesh in its bind pose. Measures are metres on the mesh,
/// x to the reader's right. It is rasterised only when it is first drawn.
/// </summary>
public sealed class Print(IReadOnlyList<Print.Mark> marks)
{
    /// <summary>A line of text centred on x, standing on y, condensed when it is wider than it may be. Without text it is a bar.</summary>
    public readonly record struct Mark(
        string? text,
        bool isOnFront,
        float x,
        float y,
        float height,
        float width,
        Lettering? lettering = null
    );

    // The part of the mesh that a print covers.
    internal const float wide = 0.5f,
        top = 1.95f,
        high = 1;
    const int pixelsPerMetre = 384;

    public IReadOnlyList<Mark> marks { get; } = marks;

    /// <summary>Red holds the back, green the front.</summary>
    public Texture texture => field ??= Rasterise();

    Texture Rasterise()
    {
        var size = new SKImageInfo((int)(wide * pixelsPerMetre), (int)(high * pixelsPerMetre), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var picture = new SKBitmap(size);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Black);
        foreach (var side in marks.GroupBy(mark => mark.isOnFront))
        {
            using var channel = SKColorFilter.CreateBlendMode(side.Key ? SKColors.Lime : SKColors.Red, SKBlendMode.SrcIn);
            using var layer = new SKPaint { ColorFilter = channel, BlendMode = SKBlendMode.Plus };
            canvas.SaveLayer(layer);
            foreach (var mark in side)
                Draw(canvas, mark);
            canvas.Restore();
        }
        return new(picture.Width, picture.Height, picture.Bytes) { name = "print" };
    }

    static void Draw(SKCanvas canvas, Mark mark)
    {
        float width = mark.width * pixelsPerMetre,
            height = mark.height * pixelsPerMetre;
        canvas.Save();
        canvas.Translate(wide * pixelsPerMetre / 2, (top - mark.y) * pixelsPerMetre);
        canvas.Scale(mark.isOnFront ? -1 : 1, 1);
        canvas.Translate(mark.x * pixelsPerMetre, 0);
        if (mark.text == null)
        {
            using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.DrawRect(-width / 2, -height, width, height, white);
        }
        else if (mark.text != "")
            DrawText(canvas, mark.text, height, width, mark.lettering);
        canvas.Restore();
    }

    /// <summary>Digits alone are set in the game's own figures.</summary>
    static void DrawText(SKCanvas canvas, string text, float em, float widest, Lettering? lettering)
    {
        const float capitals = 0.74f;
        bool isNumber = text.All(char.IsAsciiDigit);
        if (lettering?.CanWrite(text) == true)
        {
            lettering.Draw(canvas, text, isNumber ? em : em * capitals, widest);
            return;
        }
        var glyphs = new List<ShapedGlyph>();
        if (isNumber)
            glyphs.AddRange(text.Select(Figures.Shape));
        else
            Fonts.For(text.EnumerateRunes().Max().Value, true).Shape(text, 0, text.Length, Fonts.shapingLanguage, glyphs);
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
