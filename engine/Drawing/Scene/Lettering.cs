using SkiaSharp;

namespace Engine;

/// <summary>
/// Capitals and figures for uniforms, drawn with one pen along the same lines. What differs is the pen: how thick it is, what corners
/// it leaves, how far the letters lean, and whether a fine line runs round them.
/// </summary>
/// <param name="weight">The pen's width, as a share of a letter's height.</param>
/// <param name="lean">Metres to the right for each metre up.</param>
/// <param name="width">Of a letter, as a share of its height.</param>
public sealed record Lettering(float weight, SKStrokeJoin corners, float lean = 0, float width = 0.55f, bool hasOutline = false)
{
    /// <summary>Shares of a letter's height: between two letters, between a letter and the line round it, and that line.</summary>
    const float apart = 0.13f,
        gap = 0.045f,
        outline = 0.04f;

    /// <summary>Pixels: round smaller letters a line would only blur them.</summary>
    const float smallestOutlined = 30;

    /// <summary>Of a sharp corner, in widths of the pen; a longer one is cut off.</summary>
    const float longestSpike = 1.6f;

    /// <summary>The last column and row of the grid on which the lines below run.</summary>
    const float right = 4,
        top = 8;

    /// <summary>Each stroke goes from point to point; a point is its column and its row, counted from the bottom left.</summary>
    static readonly Dictionary<char, string> lines = new()
    {
        ['0'] = "10 01 07 18 38 47 41 30 10",
        ['1'] = "06 28 20|00 40",
        ['2'] = "07 18 38 47 45 01 00 40",
        ['3'] = "07 18 38 47 45 34 14|34 43 41 30 10 01",
        ['4'] = "30 38 28 03 02 42",
        ['5'] = "48 08 05 35 44 41 30 10 01",
        ['6'] = "47 38 18 07 01 10 30 41 43 34 04",
        ['7'] = "07 08 48 47 20",
        ['8'] = "14 05 07 18 38 47 45 34 14 03 01 10 30 41 43 34",
        ['9'] = "01 10 30 41 47 38 18 07 05 14 44",
        ['A'] = "00 06 18 38 46 40|03 43",
        ['B'] = "34 04 08 38 47 45 34 43 41 30 00 04",
        ['C'] = "46 47 38 18 07 01 10 30 41 42",
        ['D'] = "00 08 38 47 41 30 00",
        ['E'] = "48 08 00 40|04 34",
        ['F'] = "48 08 00|04 34",
        ['G'] = "47 38 18 07 01 10 30 41 43 33",
        ['H'] = "00 08|40 48|04 44",
        ['I'] = "20 28",
        ['J'] = "48 41 30 10 01 02",
        ['K'] = "00 08|48 04 40",
        ['L'] = "08 00 40",
        ['M'] = "00 08 24 48 40",
        ['N'] = "00 08 40 48",
        ['O'] = "10 01 07 18 38 47 41 30 10",
        ['P'] = "00 08 38 47 45 34 04",
        ['Q'] = "10 01 07 18 38 47 41 30 10|31 40",
        ['R'] = "00 08 38 47 45 34 04|24 40",
        ['S'] = "48 18 07 05 14 34 43 41 30 00",
        ['T'] = "08 48|28 20",
        ['U'] = "08 01 10 30 41 48",
        ['V'] = "08 20 48",
        ['W'] = "08 10 26 30 48",
        ['X'] = "00 48|08 40",
        ['Y'] = "08 24 48|24 20",
        ['Z'] = "08 48 00 40",
        ['-'] = "14 34",
        ['\''] = "28 26",
        ['.'] = "20 21",
        [' '] = "",
    };

    const string narrow = "I'. ",
        broad = "MW";

    /// <summary>Whether all characters of a text are in <see cref="lines"/>. Any other text is drawn in a font.</summary>
    public bool CanWrite(string text) => text.All(lines.ContainsKey);

    /// <summary>Centred on 0 and standing on it, condensed when it would be wider than it may be.</summary>
    public void Draw(SKCanvas canvas, string text, float height, float widest)
    {
        bool isOutlined = hasOutline && height > smallestOutlined;
        float pen = weight * height,
            space = (apart + (isOutlined ? gap + outline : 0)) * height;
        using var builder = new SKPathBuilder();
        float at = 0;
        foreach (char letter in text)
        {
            float share =
                narrow.Contains(letter) ? 0.4f
                : broad.Contains(letter) ? 1.3f
                : 1;
            float wide = width * height * share - pen;
            foreach (string stroke in lines[letter].Split('|', StringSplitOptions.RemoveEmptyEntries))
            {
                string[] points = stroke.Split(' ');
                bool isClosed = points.Length > 2 && points[0] == points[^1];
                builder.AddPoly([.. points.SkipLast(isClosed ? 1 : 0).Select(Place)], isClosed);
            }
            SKPoint Place(string point) => new(at + (point[0] - '0') / right * wide, -pen / 2 - (point[1] - '0') / top * (height - pen));
            at += wide + pen + space;
        }
        using var path = builder.Detach();
        float whole = at - space;
        canvas.Scale(Math.Min(1, widest / Math.Max(whole, 1)), 1);
        canvas.Skew(-lean, 0);
        canvas.Translate((pen - whole) / 2 - lean * height / 2, 0);
        if (isOutlined)
        {
            Stroke(canvas, path, pen + 2 * (gap + outline) * height, SKBlendMode.SrcOver);
            Stroke(canvas, path, pen + 2 * gap * height, SKBlendMode.Clear);
        }
        Stroke(canvas, path, pen, SKBlendMode.SrcOver);
    }

    void Stroke(SKCanvas canvas, SKPath path, float pen, SKBlendMode mode)
    {
        using var paint = new SKPaint
        {
            Color = SKColors.White,
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = pen,
            StrokeJoin = corners,
            StrokeMiter = longestSpike,
            StrokeCap = corners == SKStrokeJoin.Round ? SKStrokeCap.Round : SKStrokeCap.Square,
            BlendMode = mode,
        };
        canvas.DrawPath(path, paint);
    }
}
