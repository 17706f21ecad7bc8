/*
 * Draws one quad over the whole rectangle if FindPanel succeeds for its size, and otherwise cuts
 * the sprite into three rows and three columns. Four positions and four texture coordinates per
 * axis mark the cuts; the loop pairs them from the top row down, one quad for each cell that has
 * an extent.
 */
using System.Numerics;

namespace Engine;

/// <summary>Draws a sprite whose borders keep their size while its middle is stretched.</summary>
static class NineSlice
{
    public static void Paint(Brush brush, Sprite sprite, SpriteImage image, Rect r, Color color)
    {
        if (brush.FindPanel(sprite, image, r.size, out var upper, out var lower))
        {
            brush.Quad(r, upper, lower, color);
            return;
        }
        if (!brush.Find(image, sprite.size, out var from, out var to, out float whiteFrom, out float whiteTo))
            return;
        var (left, bottom, right, top) = (sprite.border.X, sprite.border.Y, sprite.border.Z, sprite.border.W);
        // Too small for its borders: they shrink together.
        float shrink = Math.Min(1, Math.Min(r.width / Math.Max(left + right, 0.01f), r.height / Math.Max(top + bottom, 0.01f)));
        // Only positions shrink, not texture coordinates, so a border is squeezed rather than
        // cropped: 20 and 20 in a width of 30 become 15 each.
        ReadOnlySpan<float> xs = [r.x, r.x + left * shrink, r.xMax - right * shrink, r.xMax];
        ReadOnlySpan<float> ys = [r.yMax, r.yMax - top * shrink, r.y + bottom * shrink, r.y];
        var unit = (to - from) / sprite.size;
        ReadOnlySpan<float> us = [from.X, from.X + left * unit.X, to.X - right * unit.X, to.X];
        ReadOnlySpan<float> vs = [from.Y, from.Y + top * unit.Y, to.Y - bottom * unit.Y, to.Y];
        // The middle of a plain panel is one piece, which is quicker to draw than three.
        bool isPlain = top / sprite.size.Y >= whiteFrom && 1 - bottom / sprite.size.Y <= whiteTo;
        for (int row = 0; row < 3; row++)
        {
            // With a height of 100 and borders of 20, the middle spans 0.2 to 0.8 of the sprite,
            // which must lie within whiteFrom and whiteTo.
            if (row == 1 && isPlain)
            {
                if (ys[1] - ys[2] >= 0.001f)
                    brush.Fill(new(r.x, ys[2], r.width, ys[1] - ys[2]), color);
                continue;
            }
            for (int column = 0; column < 3; column++)
            {
                float width = xs[column + 1] - xs[column],
                    height = ys[row] - ys[row + 1];
                if (width < 0.001f || height < 0.001f)
                    continue;
                brush.Quad(new(xs[column], ys[row + 1], width, height), new(us[column], vs[row]), new(us[column + 1], vs[row + 1]), color);
            }
        }
    }
}
