using System.Numerics;

namespace Engine;

/// <summary>Draws lines with soft edges, since there is no multisampling.</summary>
static class LinePainter
{
    public static void Segment(Brush brush, Vector2 a, Vector2 b, float thickness, Color color)
    {
        var along = b - a;
        float length = along.Length();
        if (length < 1e-4f)
            return;
        along /= length;
        float soft = 0.5f / Math.Max(brush.scale, 0.01f),
            core = Math.Max(thickness / 2 - soft, 0);
        Vector2 across = new(-along.Y, along.X),
            inner = across * core,
            outer = across * (core + 2 * soft);
        // The ends reach a little further, so that two segments meet without a gap.
        a -= along * core * 0.5f;
        b += along * core * 0.5f;
        if (core > 0)
            brush.Fill(a + inner, b + inner, b - inner, a - inner, color);
        Edge(brush, a, b, inner, outer, color);
        Edge(brush, a, b, -inner, -outer, color);
    }

    static void Edge(Brush brush, Vector2 a, Vector2 b, Vector2 inner, Vector2 outer, Color color)
    {
        brush.Fill(a + outer, b + outer, b + inner, a + inner, color);
        var q = brush.painted[^4..];
        q[0].color = q[1].color = color.WithAlpha(0);
    }
}
