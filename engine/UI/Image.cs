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
    Sprite? picture;
    float amount = 1;
    FillMethod method;

    public Sprite? sprite
    {
        get => picture;
        set
        {
            if (picture == value)
                return;
            picture = value;
            Redraw();
            LayoutQueue.Mark(transform);
        }
    }

    public FillMethod fillMethod
    {
        get => method;
        set
        {
            if (method != value)
            {
                method = value;
                Redraw();
            }
        }
    }

    /// <summary>Which part shows, from the left or from below: 0 to 1.</summary>
    public float fillAmount
    {
        get => amount;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (amount != value)
            {
                amount = value;
                Redraw();
            }
        }
    }

    // A stretched picture needs only room for its borders.
    public override float preferredWidth =>
        picture == null ? 0
        : picture.border == default ? picture.size.X
        : picture.border.X + picture.border.Z;
    public override float preferredHeight =>
        picture == null ? 0
        : picture.border == default ? picture.size.Y
        : picture.border.Y + picture.border.W;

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
        var shown = method switch
        {
            FillMethod.Horizontal => whole with { width = whole.width * amount },
            FillMethod.Vertical => whole with { height = whole.height * amount },
            _ => whole,
        };
        if (shown.width <= 0 || shown.height <= 0)
            return;
        var color = shownColor;
        if (picture == null)
            brush.Fill(shown, color);
        else if (picture.image == null)
            PaintTexture(brush, whole, shown, color);
        // What has borders is drawn shorter, so that a bar keeps its round ends.
        else if (picture.border != default)
            NineSlice.Paint(brush, picture, picture.image, shown, color);
        else if (brush.Find(picture.image, whole.size, out var from, out var to))
            Part(brush, whole, shown, from, to, color);
    }

    void PaintTexture(Brush brush, Rect whole, Rect shown, Color color)
    {
        if (picture!.texture is not { } texture)
            return;
        if (texture.image is { } image)
        {
            if (brush.Find(image, whole.size, out var from, out var to))
                Part(brush, whole, shown, from, to, color);
            return;
        }
        brush.Use(texture);
        Part(brush, whole, shown, Vector2.Zero, Vector2.One, color);
    }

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
    Texture? picture;
    Rect part = new(0, 0, 1, 1);

    public Texture? texture
    {
        get => picture;
        set
        {
            if (picture != value)
            {
                picture = value;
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
        if (picture != null)
            rectTransform.size = new(picture.width, picture.height);
    }

    internal override void Paint(Brush brush)
    {
        var r = rectTransform.rect;
        if (r.width <= 0 || r.height <= 0 || !brush.Sees(r))
            return;
        r = brush.Snap(r);
        if (picture == null)
        {
            brush.Fill(r, shownColor);
            return;
        }
        Vector2 from = default,
            to = Vector2.One;
        if (picture.image is { } image)
        {
            if (!brush.Find(image, r.size / Vector2.Max(part.size, new(0.01f)), out from, out to))
                return;
        }
        else
            brush.Use(picture);
        var span = to - from;
        brush.Quad(r, from + span * new Vector2(part.x, 1 - part.yMax), from + span * new Vector2(part.xMax, 1 - part.y), shownColor);
    }
}

/// <summary>A line through points of the own rectangle.</summary>
public sealed class LineGraphic : MaskableGraphic
{
    Vector2[] path = [];
    float thick = 2;
    bool isRing;

    public Vector2[] points
    {
        get => path;
        set
        {
            path = value;
            Redraw();
        }
    }
    public float thickness
    {
        get => thick;
        set
        {
            if (thick != value)
            {
                thick = value;
                Redraw();
            }
        }
    }
    public bool closed
    {
        get => isRing;
        set
        {
            if (isRing != value)
            {
                isRing = value;
                Redraw();
            }
        }
    }

    internal override void Paint(Brush brush)
    {
        if (path.Length < 2)
            return;
        int n = isRing ? path.Length : path.Length - 1;
        for (int i = 0; i < n; i++)
            LinePainter.Segment(brush, path[i], path[(i + 1) % path.Length], thick, shownColor);
    }
}
