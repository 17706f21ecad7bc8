using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// <summary>A set of glyphs: a font of the system, or the game's own figures. Sizes are those of one em.</summary>
abstract class Face
{
    /// <summary>Room above and below the base line that lines of this face take.</summary>
    public abstract float ascent { get; }
    public abstract float descent { get; }

    /// <summary>The pixels that a glyph covers around its origin, y down.</summary>
    public abstract SKRect Bounds(ushort glyph, float size, bool italic);
    public abstract void Draw(SKCanvas canvas, ushort glyph, float size, bool italic, float x, float y);
}

/// <summary>One weight of a system font.</summary>
sealed class FontFace : Face
{
    const int unitsPerEm = 2048;
    const float slant = -0.21f;

    readonly SKTypeface typeface;
    readonly Font? shaper;
    readonly SKFont plain;
    readonly bool emboldens;

    // All faces use the same line metrics, so that a fallback glyph does not shift its line.
    public override float ascent => 0.98f;
    public override float descent => 0.27f;

    public FontFace(SKTypeface typeface, bool bold)
    {
        this.typeface = typeface;
        plain = new SKFont(typeface);
        emboldens = bold && typeface.FontWeight < (int)SKFontStyleWeight.SemiBold;
        using var file = typeface.OpenStream(out int index);
        if (file == null)
        {
            Log.Warning("This system has no fonts, so no text can be seen.");
            return;
        }
        using var blob = file.ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(blob, index);
        shaper = new Font(face);
        shaper.SetScale(unitsPerEm, unitsPerEm);
        shaper.SetFunctionsOpenType();
    }

    public bool Has(int rune) => plain.ContainsGlyph(rune);

    /// <summary>Picks and places the glyphs of part of a text.</summary>
    public void Shape(ReadOnlySpan<char> text, int from, int length, Language language, List<ShapedGlyph> into)
    {
        if (shaper == null)
        {
            for (int i = from; i < from + length; i++)
                into.Add(new(this, 0, i, ShapedText.IsWide(text[i]) ? 1 : 0.5f, 0, 0));
            return;
        }
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text, from, length);
        buffer.GuessSegmentProperties();
        buffer.Direction = Direction.LeftToRight;
        buffer.Language = language;
        shaper.Shape(buffer);
        var glyphs = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        const float em = 1f / unitsPerEm;
        for (int i = 0; i < glyphs.Length; i++)
            into.Add(
                new(
                    this,
                    (ushort)glyphs[i].Codepoint,
                    (int)glyphs[i].Cluster,
                    places[i].XAdvance * em,
                    places[i].XOffset * em,
                    places[i].YOffset * em
                )
            );
    }

    SKFont Sized(float size, bool italic) =>
        new(typeface, size)
        {
            Subpixel = true,
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.Slight,
            Embolden = emboldens,
            SkewX = italic && !typeface.IsItalic ? slant : 0,
        };

    public override SKRect Bounds(ushort glyph, float size, bool italic)
    {
        using var font = Sized(size, italic);
        Span<float> widths = stackalloc float[1];
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([glyph], widths, bounds);
        return bounds[0];
    }

    public override void Draw(SKCanvas canvas, ushort glyph, float size, bool italic, float x, float y)
    {
        using var font = Sized(size, italic);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([glyph], font);
        using var blob = builder.Build();
        if (blob != null)
            canvas.DrawText(blob, x, y, paint);
    }
}

/// <summary>A glyph with its place in the text and its sizes in ems.</summary>
readonly record struct ShapedGlyph(Face face, ushort glyph, int at, float advance, float dx, float dy);
