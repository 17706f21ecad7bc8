/*
 * Lays children out in a row or a column, with one set of code for both axes: axis 0 is x, axis 1
 * is y, and the subclass names the one the children follow. MeasureAxis combines the children's
 * sizes into what the group asks for, and PlaceAxis then hands out the room it really got. Placing
 * along the direction reads the group's measured sizes, so measuring that axis has to come first.
 * Both passes take child sizes from SizeOf, which keeps them in agreement.
 */
namespace Engine;

/// <summary>Places children one after the other.</summary>
public abstract class LinearLayout : LayoutGroup
{
    public float spacing
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    /// <summary>Gives the children the sizes they ask for; otherwise they keep their own.</summary>
    public bool controlWidth
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }
    public bool controlHeight
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    /// <summary>Shares out room that is left over.</summary>
    public bool expandWidth
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }
    public bool expandHeight
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    protected abstract int direction { get; }

    bool Controls(int axis) => axis == 0 ? controlWidth : controlHeight;

    (float min, float preferred, float flexible) SizeOf(RectTransform child, int axis)
    {
        // Expanding lifts a child's share to at least 1, so a child that asks for 3 still gets
        // three times the share of one that asks for nothing.
        bool fills = axis == 0 ? expandWidth : expandHeight;
        // A child that keeps its own size has equal min and preferred, so it never shrinks;
        // expanding only widens the slot it stands in.
        if (!Controls(axis))
            return (child.size[axis], child.size[axis], fills ? 1 : 0);
        float flexible = LayoutSize.Flexible(child, axis);
        return (LayoutSize.Min(child, axis), LayoutSize.Preferred(child, axis), fills ? MathF.Max(flexible, 1) : flexible);
    }

    protected override void MeasureAxis(int axis)
    {
        float min = 0,
            preferred = 0,
            flexible = 0;
        foreach (var child in items)
        {
            var size = SizeOf(child, axis);
            // Along the direction sizes add up; across it the largest child decides.
            if (axis == direction)
                (min, preferred, flexible) = (min + size.min, preferred + size.preferred, flexible + size.flexible);
            else
                (min, preferred, flexible) = (
                    MathF.Max(min, size.min),
                    MathF.Max(preferred, size.preferred),
                    MathF.Max(flexible, size.flexible)
                );
        }
        // Three children with spacing 10 add 20; the count check keeps an empty group from
        // subtracting one spacing.
        float around = padding.Of(axis) + (axis == direction && items.Count > 1 ? spacing * (items.Count - 1) : 0);
        Ask(axis, min + around, preferred + around, flexible);
    }

    protected override void PlaceAxis(int axis)
    {
        if (axis == direction)
            PlaceInTurn(axis);
        else
            PlaceAcross(axis);
    }

    void PlaceAcross(int axis)
    {
        float room = rectTransform.size[axis] - padding.Of(axis);
        foreach (var child in items)
        {
            var size = SizeOf(child, axis);
            if (Controls(axis))
            {
                // The minimum wins over the room: with room 100, preferred 150 and min 120 the
                // child gets 120 and sticks out.
                float length = MathF.Max(size.min, size.flexible > 0 ? room : MathF.Min(room, size.preferred));
                Put(child, axis, StartOf(axis, length), length);
            }
            else
                Put(child, axis, StartOf(axis, child.size[axis]));
        }
    }

    void PlaceInTurn(int axis)
    {
        float total = rectTransform.size[axis],
            min = minSize[axis],
            preferred = preferredSize[axis],
            flexible = flexibleSize[axis],
            spare = total - preferred;
        // Only when room is left and no child takes it does the row move as a block by its
        // alignment. Otherwise it starts at the edge, found by taking the alignment's share of the
        // room off again.
        float at =
            spare > 0 && flexible == 0
                ? StartOf(axis, preferred - padding.Of(axis))
                : StartOf(axis, 0) - (total - padding.Of(axis)) * Alignment(axis);
        float perShare = spare > 0 && flexible > 0 ? spare / flexible : 0;
        // How far children grow from min to preferred: with min 100, preferred 200 and total 150
        // it is 0.5. Below min it stays 0, so children overflow rather than shrink further.
        float between = preferred > min ? Math.Clamp((total - min) / (preferred - min), 0, 1) : 0;
        foreach (var child in items)
        {
            var size = SizeOf(child, axis);
            float length = size.min + (size.preferred - size.min) * between + size.flexible * perShare;
            if (Controls(axis))
                Put(child, axis, at, length);
            else
                Put(child, axis, at + (length - child.size[axis]) * Alignment(axis));
            at += length + spacing;
        }
    }
}

public class HorizontalLayout : LinearLayout
{
    protected sealed override int direction => 0;
}

public class VerticalLayout : LinearLayout
{
    protected sealed override int direction => 1;
}
