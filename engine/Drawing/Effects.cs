/*
 * Rewrites the corners that a graphic has left in its brush, once for each enabled Shadow,
 * Outline, Gradient or GrayScale on the same object. Each effect works on the result of the one
 * before it, so a Shadow that follows an Outline copies the outline too. Shadow and Outline add
 * quads, a Gradient recolours them and may split them first, and GrayScale fades the corner
 * colours and sets the brush's grey.
 */
using System.Numerics;

namespace Engine;

/// <summary>Lets the effects on a graphic's object change what the graphic has painted, in the order of the components.</summary>
static class Effects
{
    public static void Apply(Graphic graphic, Brush brush)
    {
        var parts = graphic.gameObject.parts;
        for (int i = 1; i < parts.Count; i++)
        {
            if (!parts[i].enabled || brush.painted.Length == 0)
                continue;
            switch (parts[i])
            {
                case Shadow { style: ShadowStyle.Single } s:
                    Copies(brush, s, [s.distance]);
                    break;
                case Shadow s:
                    Copies(brush, s, [s.distance, new(s.distance.X, 0), new(0, s.distance.Y)]);
                    break;
                case Outline o:
                    var (x, y) = (o.distance.X, o.distance.Y);
                    Copies(brush, o, [new(x, y), new(-x, y), new(x, -y), new(-x, -y)]);
                    break;
                case Gradient g:
                    Blend(brush, g);
                    break;
                case GrayScale g:
                    brush.grey = Math.Clamp(g.effectFactor, 0, 1);
                    // A colorFactor of 1 keeps the corner's colour and 0 turns it white; its alpha
                    // stays the same.
                    foreach (ref var c in brush.painted)
                        c.color = Color.Lerp(Color.white.WithAlpha(c.color.a), c.color, g.colorFactor);
                    break;
            }
        }
    }

    /// <summary>
    /// The copies are written first and the original last, so that it is drawn over them. An
    /// Outline around one quad needs 4 * (4 + 1) = 20 corners: 16 of copies, then the original at
    /// 16 to 19.
    /// </summary>
    static void Copies(Brush brush, CopyEffect effect, ReadOnlySpan<Vector2> offsets)
    {
        // This replaces the colour of each copied corner. With useGraphicAlpha the alphas are
        // multiplied: 0.5 on a corner of 0.5 gives 0.25.
        var color = effect.color;
        var all = brush.PaintAnew(brush.painted.Length * (offsets.Length + 1), out var original);
        int at = 0;
        foreach (var offset in offsets)
        foreach (var c in original)
            all[at++] = c with
            {
                position = c.position + offset,
                color = effect.useGraphicAlpha ? color.WithAlpha(color.a * c.color.a) : color,
            };
        original.CopyTo(all[at..]);
    }

    static void Blend(Brush brush, Gradient g)
    {
        // Radial gradients need subdivided quads; four vertices would not show them.
        if (g.type is GradientType.Radial or GradientType.Diamond)
            Divide(brush, 8);
        Vector2 min = new(float.MaxValue),
            max = new(float.MinValue);
        // The bounds span all that is painted so far, copies of earlier effects included, so the
        // gradient runs once across the whole instead of starting anew in each quad.
        foreach (var c in brush.painted)
            (min, max) = (Vector2.Min(min, c.position), Vector2.Max(max, c.position));
        // Corners on one line would give a side of zero; the minimum keeps the division below
        // finite.
        var size = Vector2.Max(max - min, new(1e-3f));
        foreach (ref var c in brush.painted)
        {
            var p = (c.position - min) / size;
            var fromMiddle = Vector2.Abs(p - new Vector2(0.5f)) * 2;
            // The last two kinds are 0 in the middle. At a corner of the bounds they reach about
            // 1.41 and 2, which the clamp below cuts to 1 if offset is 0.
            float t = g.type switch
            {
                GradientType.Horizontal => p.X,
                GradientType.Vertical => 1 - p.Y,
                GradientType.Radial => fromMiddle.Length(),
                _ => fromMiddle.X + fromMiddle.Y,
            };
            var color = Color.Lerp(g.color1, g.color2, Math.Clamp(t + g.offset, 0, 1));
            c.color = g.blend switch
            {
                GradientBlend.Override => color.WithAlpha(color.a * c.color.a),
                GradientBlend.Add => new(c.color.r + color.r, c.color.g + color.g, c.color.b + color.b, c.color.a),
                _ => c.color * color,
            };
        }
    }

    /// <summary>
    /// Splits each run of four corners into parts * parts quads, so 8 turns 4 corners into 256. For
    /// k = 0 to 3 the corners of a cell are (0, 0), (1, 0), (1, 1), (0, 1), the same way round that
    /// Inside reads q.
    /// </summary>
    static void Divide(Brush brush, int parts)
    {
        var all = brush.PaintAnew(brush.painted.Length * parts * parts, out var from);
        int at = 0;
        for (int i = 0; i < from.Length; i += 4)
        for (int y = 0; y < parts; y++)
        for (int x = 0; x < parts; x++)
        for (int k = 0; k < 4; k++)
            all[at++] = Inside(from.Slice(i, 4), (float)(x + (k is 1 or 2 ? 1 : 0)) / parts, (float)(y + k / 2) / parts);
    }

    static Corner Inside(ReadOnlySpan<Corner> q, float u, float v) =>
        new()
        {
            position = Vector2.Lerp(Vector2.Lerp(q[0].position, q[1].position, u), Vector2.Lerp(q[3].position, q[2].position, u), v),
            uv = Vector2.Lerp(Vector2.Lerp(q[0].uv, q[1].uv, u), Vector2.Lerp(q[3].uv, q[2].uv, u), v),
            color = q[0].color,
        };
}
