using System.Numerics;

namespace Engine;

public readonly record struct Padding(float left, float right, float top, float bottom)
{
    internal float Of(int axis) => axis == 0 ? left + right : top + bottom;
}

/// <summary>Places its children; inactive ones and those that ignore layout are left out.</summary>
public abstract class LayoutGroup : Component
{
    /// <summary>The children to place, in their order. Collected anew by each <see cref="MeasureHorizontally"/>.</summary>
    protected readonly List<RectTransform> items = [];
    internal Vector2 minSize,
        preferredSize,
        flexibleSize,
        placedSize = new(float.NaN);

    public Padding padding
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }
    public TextAnchor childAlignment
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    /// <summary>Places the children now instead of at the end of the frame.</summary>
    public void RebuildNow() => LayoutQueue.RebuildNow(rectTransform);

    protected void Changed()
    {
        if (isActiveAndEnabled)
            LayoutQueue.Mark(transform);
    }

    internal override bool needsRectangle => true;

    protected override void OnEnabled() => LayoutQueue.Add(this);

    protected override void OnDisabled()
    {
        LayoutQueue.Remove(this);
        placedSize = new(float.NaN);
    }

    // A rebuild runs these four in this order.

    /// <summary>Collects the children and adds up the widths they ask for.</summary>
    protected virtual void MeasureHorizontally()
    {
        items.Clear();
        for (int i = 0; i < transform.childCount; i++)
            if (
                transform[i] is RectTransform child
                && child.gameObject.activeSelf
                && child.gameObject.GetComponent<LayoutElement>() is not { enabled: true, ignoreLayout: true }
            )
                items.Add(child);
        MeasureAxis(0);
    }

    protected virtual void PlaceHorizontally() => PlaceAxis(0);

    protected virtual void MeasureVertically() => MeasureAxis(1);

    protected virtual void PlaceVertically() => PlaceAxis(1);

    protected abstract void MeasureAxis(int axis);
    protected abstract void PlaceAxis(int axis);

    internal void Measure(int axis)
    {
        if (axis == 0)
            MeasureHorizontally();
        else
            MeasureVertically();
    }

    internal void Place(int axis)
    {
        if (axis == 0)
            PlaceHorizontally();
        else
            PlaceVertically();
        placedSize = rectTransform.size;
    }

    /// <summary>What the group itself asks for along an axis.</summary>
    protected void Ask(int axis, float min, float preferred, float flexible) =>
        (minSize[axis], preferredSize[axis], flexibleSize[axis]) = (min, MathF.Max(min, preferred), flexible);

    /// <summary>0 for the left or upper end, 1 for the other.</summary>
    protected float Alignment(int axis) => (axis == 0 ? (int)childAlignment % 3 : (int)childAlignment / 3) * 0.5f;

    /// <summary>Where contents of a length begin, from the left or upper edge.</summary>
    protected float StartOf(int axis, float length) =>
        (axis == 0 ? padding.left : padding.top) + (rectTransform.size[axis] - padding.Of(axis) - length) * Alignment(axis);

    /// <summary>Puts a child at a distance from the left or upper edge.</summary>
    protected static void Put(RectTransform child, int axis, float from, float? length = null)
    {
        var size = child.size;
        if (length != null)
            size[axis] = length.Value;
        var place = child.anchoredPosition;
        var pivot = child.pivot;
        place[axis] = axis == 0 ? from + size.X * pivot.X : -from - size.Y * (1 - pivot.Y);
        child.anchorMin = child.anchorMax = Vector2.UnitY;
        child.sizeDelta = size;
        child.anchoredPosition = place;
    }
}

/// <summary>Makes the rectangle as large as what it holds asks for.</summary>
public sealed class ContentFitter : Component
{
    bool width,
        height;

    public bool fitWidth
    {
        get => width;
        set
        {
            width = value;
            Changed();
        }
    }
    public bool fitHeight
    {
        get => height;
        set
        {
            height = value;
            Changed();
        }
    }

    /// <summary>The greatest width: a longer text breaks its lines.</summary>
    public float maxWidth
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = float.MaxValue;

    internal override bool needsRectangle => true;

    protected override void OnEnabled() => LayoutQueue.Arranges(this, true);

    protected override void OnDisabled() => LayoutQueue.Arranges(this, false);

    void Changed()
    {
        if (isActiveAndEnabled)
            LayoutQueue.Mark(transform);
    }

    internal void Fit(int axis)
    {
        if (!isActiveAndEnabled || !(axis == 0 ? width : height))
            return;
        float length = LayoutSize.Preferred(rectTransform, axis);
        if (axis == 0)
            rectTransform.width = MathF.Min(length, maxWidth);
        else
            rectTransform.height = length;
    }
}
