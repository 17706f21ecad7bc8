/*
 * Draws pictures, parts of textures and lines as UI graphics. Property setters store a value and
 * ask for a redraw; Paint later turns the current values into calls on the brush. Image and
 * RawImage skip empty or unseen rectangles, snap the rest, and then either look up an image
 * through the brush or use the texture directly. Without a sprite or texture they fill the
 * rectangle with the plain color.
 */
using System.Numerics;

namespace Engine;

public enum FillMethod
{
    None,
    Horizontal,
    Vertical,
}

public class Image : MaskableGraphic
{
    /// <summary>
    /// A new sprite also marks the layout, because the preferred size comes from it; the fill
    /// properties only change what is drawn.
    /// </summary>
    public Sprite? sprite
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Redraw();
            LayoutQueue.Mark(transform);
        }
    }

    public FillMethod fillMethod
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Redraw();
            }
        }
    }

    /// <summary>Which part shows, from the left or from below: 0 to 1.</summary>
    public float fillAmount
    {
        get;
        set
        {
            // Clamped before the comparison, so setting 1.5 on a full image causes no redraw.
            value = Math.Clamp(value, 0, 1);
            if (field != value)
            {
                field = value;
                Redraw();
            }
        }
    } = 1;

    // A sprite that is stretched needs only room for its borders.
    public override float preferredWidth =>
        sprite == null ? 0
        : sprite.border == default ? sprite.size.X
        : sprite.border.X + sprite.border.Z;
    /// <summary>
    /// Y and W are the borders of this axis, X and Z those of the width: Y 10 and W 12 ask for a
    /// height of 22.
    /// </summary>
    public override float preferredHeight =>
        sprite == null ? 0
        : sprite.border == default ? sprite.size.Y
        : sprite.border.Y + sprite.border.W;

    public void SetNativeSize()
    {
        if (sprite != null)
            rectTransform.size = sprite.size;
    }

    internal override void Paint(Brush brush)
    {
        var whole = rectTransform.rect;
        if (whole.width <= 0 || whole.height <= 0 || !brush.Sees(whole))
            return;
        whole = brush.Snap(whole);
        // The whole rectangle is kept beside the shown part: images are looked up by the full
        // size, so a moving bar does not ask for another size at each step.
        var shown = fillMethod switch
        {
            FillMethod.Horizontal => whole with { width = whole.width * fillAmount },
            FillMethod.Vertical => whole with { height = whole.height * fillAmount },
            _ => whole,
        };
        // An amount of 0 ends here, which also keeps Part from dividing by a zero width or height.
        if (shown.width <= 0 || shown.height <= 0)
            return;
        var color = shownColor;
        if (sprite == null)
            brush.Fill(shown, color);
        else if (sprite.image == null)
            PaintTexture(brush, whole, shown, color);
        // What has borders is drawn shorter, so that a bar keeps its round ends.
        else if (sprite.border != default)
            NineSlice.Paint(brush, sprite, sprite.image, shown, color);
        else if (brush.Find(sprite.image, whole.size, out var from, out var to))
            Part(brush, whole, shown, from, to, color);
    }

    void PaintTexture(Brush brush, Rect whole, Rect shown, Color color)
    {
        // Paint calls this only with a sprite set. A sprite without a texture draws nothing.
        if (sprite!.texture is not { } texture)
            return;
        if (texture.image is { } image)
        {
            if (brush.Find(image, whole.size, out var from, out var to))
                Part(brush, whole, shown, from, to, color);
            // When the brush finds no image, nothing is drawn; the texture is not used in its
            // place.
            return;
        }
        brush.Use(texture);
        Part(brush, whole, shown, Vector2.Zero, Vector2.One, color);
    }

    /// <summary>
    /// Cuts the texture range in the same proportion as the rectangle. With from.X 0.2, to.X 0.6
    /// and a quarter of the width shown, right is 0.3. Texture y runs downward, so the lower half
    /// of a range from 0 to 1 goes from 0.5 to 1.
    /// </summary>
    static void Part(Brush brush, Rect whole, Rect shown, Vector2 from, Vector2 to, Color color)
    {
        // A filled part starts at the left or below, so its texture does too.
        float right = from.X + (to.X - from.X) * shown.width / whole.width,
            top = to.Y + (from.Y - to.Y) * shown.height / whole.height;
        brush.Quad(shown, new(from.X, top), new(right, to.Y), color);
    }
}

public class RawImage : MaskableGraphic
{
    Rect part = new(0, 0, 1, 1);

    public Texture? texture
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Redraw();
            }
        }
    }

    /// <summary>The part of the texture that shows, 0 to 1 from the lower left.</summary>
    public Rect uvRect
    {
        get => part;
        set
        {
            if (part != value)
            {
                part = value;
                Redraw();
            }
        }
    }

    public void SetNativeSize()
    {
        if (texture != null)
            rectTransform.size = new(texture.width, texture.height);
    }

    internal override void Paint(Brush brush)
    {
        var r = rectTransform.rect;
        if (r.width <= 0 || r.height <= 0 || !brush.Sees(r))
            return;
        r = brush.Snap(r);
        if (texture == null)
        {
            brush.Fill(r, shownColor);
            return;
        }
        Vector2 from = default,
            to = Vector2.One;
        if (texture.image is { } image)
        {
            // Asks for the size the entire image would have: 100 units showing half of it need
            // 200. The lower bound of 0.01 keeps an empty part from dividing by zero.
            if (!brush.Find(image, r.size / Vector2.Max(part.size, new(0.01f)), out from, out to))
                return;
        }
        else
            brush.Use(texture);
        var span = to - from;
        // uvRect counts from below but the texture from above, so y is turned over: a part with y
        // 0 and height 0.5 reads from 0.5 to 1. The result is then scaled into the range found for
        // the image.
        brush.Quad(r, from + span * new Vector2(part.x, 1 - part.yMax), from + span * new Vector2(part.xMax, 1 - part.y), shownColor);
    }
}

/// <summary>A line through points of the own rectangle.</summary>
public sealed class LineGraphic : MaskableGraphic
{
    /// <summary>
    /// Redraws on each assignment without comparing. Changing an element inside the array does not
    /// pass through here, so assign the array again after such a change.
    /// </summary>
    public Vector2[] points
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = [];
    public float thickness
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Redraw();
            }
        }
    } = 2;
    public bool closed
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Redraw();
            }
        }
    }

    internal override void Paint(Brush brush)
    {
        if (points.Length < 2)
            return;
        // Four points make three segments, or four when closed; the remainder below leads the last
        // one back to the first point.
        int n = closed ? points.Length : points.Length - 1;
        for (int i = 0; i < n; i++)
            LinePainter.Segment(brush, points[i], points[(i + 1) % points.Length], thickness, shownColor);
    }
}
