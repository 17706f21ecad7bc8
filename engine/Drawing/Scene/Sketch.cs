/*
 * Paints shapes, pictures and text into an in-memory bitmap, whose pixels then become a texture.
 * The drawing methods go through one canvas, so later calls cover earlier ones. Plain shapes share
 * a single brush that is recoloured just before each draw, while gradients, pictures and text
 * bring their own paint or none. Call ToTexture once the drawing is done and before Dispose.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Paints a texture from simple shapes. Units are pixels, y down.</summary>
public sealed class Sketch : IDisposable
{
    readonly SKBitmap bitmap;
    readonly SKCanvas canvas;
    readonly SKPaint brush = new() { IsAntialias = true };

    public Sketch(int width, int height, Color background)
    {
        bitmap = new(Format(width, height));
        canvas = new(bitmap);
        canvas.Clear(ToSkia(background));
    }

    /// <summary>
    /// Shared by the bitmap and by Image, and the same layout that SpriteImage.Paint fills: four
    /// bytes a pixel, premultiplied.
    /// </summary>
    static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    static SKColor ToSkia(Color c) => (SKColor)new SKColorF(c.r, c.g, c.b, c.a);

    /// <summary>
    /// Hands out the one shared brush, so use it at once: the next call recolours it.
    /// </summary>
    SKPaint Brush(Color color)
    {
        brush.Color = ToSkia(color);
        return brush;
    }

    public void Box(float x, float y, float width, float height, Color color, float rounding = 0) =>
        canvas.DrawRoundRect(x, y, width, height, rounding, rounding, Brush(color));

    public void Disc(float x, float y, float radius, Color color) => canvas.DrawCircle(x, y, radius, Brush(color));

    public void Line(Vector2 from, Vector2 to, float width, Color color)
    {
        // The width stays on the brush afterwards, which does no harm: the other shapes are
        // filled, and a fill ignores it.
        brush.StrokeWidth = width;
        canvas.DrawLine(from.X, from.Y, to.X, to.Y, Brush(color));
    }

    public void Polygon(Color color, params ReadOnlySpan<Vector2> corners)
    {
        using var builder = new SKPathBuilder();
        // Needs at least one corner, or the index throws. The fill joins the last corner to the
        // first.
        builder.MoveTo(corners[0].X, corners[0].Y);
        foreach (var corner in corners[1..])
            builder.LineTo(corner.X, corner.Y);
        using var path = builder.Detach();
        canvas.DrawPath(path, Brush(color));
    }

    /// <summary>A box whose colour changes from top to bottom.</summary>
    public void Gradient(float x, float y, float width, float height, Color top, Color bottom)
    {
        // The ramp's ends are canvas coordinates, not relative to the box.
        using var ramp = SKShader.CreateLinearGradient(
            new(x, y),
            new(x, y + height),
            [ToSkia(top), ToSkia(bottom)],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = ramp };
        canvas.DrawRect(x, y, width, height, paint);
    }

    public void Image(SpriteImage image, int x, int y, int size)
    {
        // Painted at the very size it is drawn, so nothing is resampled. A box that isn't square
        // is stretched to fit.
        using var pixels = SKImage.FromPixelCopy(Format(size, size), image.Paint(size, size));
        canvas.DrawImage(pixels, x, y, SKSamplingOptions.Default);
    }

    /// <summary>One bold line, centred on x, that shrinks to fit its room. Main thread only.</summary>
    public void Text(string text, float x, float baseline, float size, Color color, float room = float.MaxValue)
    {
        if (text == "")
            return;
        List<ShapedGlyph> glyphs = [];
        // One character without a figure sends the whole text to the font chosen for its first
        // character.
        if (text.All(Figures.Has))
            glyphs.AddRange(text.Select(Figures.Shape));
        else
            Fonts.For(text[0], true).Shape(text, 0, text.Length, Fonts.shapingLanguage, glyphs);
        float ems = glyphs.Sum(glyph => glyph.advance);
        // Advances are in units of the size: 5 ems at size 20 need 100 pixels, so a room of 80
        // gives size 16, and the pen starts 40 left of x.
        size = Math.Min(size, room / ems);
        float pen = x - ems * size / 2;

        // Faces draw in white: the layer gives the colour.
        using var tint = SKColorFilter.CreateBlendMode(ToSkia(color), SKBlendMode.SrcIn);
        using var layer = new SKPaint { ColorFilter = tint };
        canvas.SaveLayer(SKRect.Create(pen - size, baseline - size * 1.2f, (ems + 2) * size, size * 1.6f), layer);
        foreach (var glyph in glyphs)
        {
            glyph.face.Draw(canvas, glyph.glyph, size, false, pen, baseline);
            pen += glyph.advance * size;
        }
        // Only here does the layer reach the bitmap, tinted.
        canvas.Restore();
    }

    public Texture ToTexture(string name, Tiling tiling = Tiling.None, Mipmaps mipmaps = Mipmaps.Nearest) =>
        new(bitmap.Width, bitmap.Height, bitmap.Bytes)
        {
            name = name,
            tiling = tiling,
            mipmaps = mipmaps,
        };

    public void Dispose()
    {
        // The canvas goes before the bitmap it draws into.
        brush.Dispose();
        canvas.Dispose();
        bitmap.Dispose();
    }
}
