using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle of the canvas. Anchors are points of the parent's rectangle (0 to 1), the position is that of the pivot
/// against the anchors, the size is what the rectangle has over the distance between them.
/// </summary>
public sealed class RectTransform : Transform
{
    static readonly Vector2 middle = new(0.5f, 0.5f);
    Vector2 lower = middle,
        upper = middle,
        pivotPoint = middle,
        anchored,
        delta = new(100, 100);

    public Vector2 anchorMin
    {
        get => lower;
        set
        {
            if (lower != value)
            {
                lower = value;
                Resized();
            }
        }
    }
    public Vector2 anchorMax
    {
        get => upper;
        set
        {
            if (upper != value)
            {
                upper = value;
                Resized();
            }
        }
    }
    public Vector2 pivot
    {
        get => pivotPoint;
        set
        {
            if (pivotPoint != value)
            {
                pivotPoint = value;
                Invalidate();
            }
        }
    }
    public Vector2 anchoredPosition
    {
        get => anchored;
        set
        {
            if (anchored != value)
            {
                anchored = value;
                Invalidate();
            }
        }
    }
    public Vector2 sizeDelta
    {
        get => delta;
        set
        {
            if (delta != value)
            {
                delta = value;
                Resized();
            }
        }
    }

    void Resized()
    {
        Invalidate();
        LayoutQueue.Mark(this);
    }

    /// <summary>The lower left corner against the lower left anchor.</summary>
    public Vector2 offsetMin
    {
        get => anchored - delta * pivotPoint;
        set
        {
            var change = value - offsetMin;
            delta -= change;
            anchored += change * (Vector2.One - pivotPoint);
            Resized();
        }
    }

    /// <summary>The upper right corner against the upper right anchor.</summary>
    public Vector2 offsetMax
    {
        get => anchored + delta * (Vector2.One - pivotPoint);
        set
        {
            var change = value - offsetMax;
            delta += change;
            anchored += change * pivotPoint;
            Resized();
        }
    }

    Vector2 ParentSize => (parent as RectTransform)?.size ?? Vector2.Zero;

    public Vector2 size
    {
        get => upper == lower ? delta : ParentSize * (upper - lower) + delta;
        set => sizeDelta = value - ParentSize * (upper - lower);
    }

    public float width
    {
        get => size.X;
        set => size = size with { X = value };
    }
    public float height
    {
        get => size.Y;
        set => size = size with { Y = value };
    }

    /// <summary>The own rectangle around the pivot, in local units.</summary>
    public Rect rect
    {
        get
        {
            var s = size;
            return new Rect(-pivotPoint.X * s.X, -pivotPoint.Y * s.Y, s.X, s.Y);
        }
    }

    Vector2 AnchorPoint
    {
        get
        {
            if (parent is not RectTransform p)
                return Vector2.Zero;
            var r = p.rect;
            return new Vector2(r.x, r.y) + r.size * (lower + (upper - lower) * pivotPoint);
        }
    }

    public override Vector3 localPosition
    {
        get => new(AnchorPoint + anchored, base.localPosition.Z);
        set
        {
            base.localPosition = new Vector3(0, 0, value.Z);
            anchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    /// <summary>All five values in one step.</summary>
    public void Set(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 anchoredPosition, Vector2 sizeDelta)
    {
        (lower, upper, pivotPoint, anchored, delta) = (anchorMin, anchorMax, pivot, anchoredPosition, sizeDelta);
        Invalidate();
    }

    /// <summary>Fills the parent's rectangle.</summary>
    public void Stretch()
    {
        (lower, upper, anchored, delta) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        Resized();
    }

    /// <summary>Whether a point of the canvas (world units) lies in this rectangle.</summary>
    public bool Contains(Vector2 worldPoint)
    {
        var m = localToWorld;
        // Nearly everything on a canvas is only moved and scaled.
        if (m.M12 == 0 && m.M21 == 0 && m.M11 != 0 && m.M22 != 0)
            return rect.Contains(new((worldPoint.X - m.M41) / m.M11, (worldPoint.Y - m.M42) / m.M22));
        var p = WorldToLocal(new Vector3(worldPoint, 0));
        return rect.Contains(new Vector2(p.X, p.Y));
    }

    /// <summary>The corners in world units: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var r = rect;
        corners[0] = LocalToWorld(new(r.x, r.y, 0));
        corners[1] = LocalToWorld(new(r.x, r.yMax, 0));
        corners[2] = LocalToWorld(new(r.xMax, r.yMax, 0));
        corners[3] = LocalToWorld(new(r.xMax, r.y, 0));
    }
}
