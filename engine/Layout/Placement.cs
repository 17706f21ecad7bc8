/*
 * Turns the placement attributes of an element into anchors, pivot, position and size, or into a
 * point in space, and later writes them to a transform. Read parses the attributes, reports what
 * it can't use and carries on with defaults. For a rectangle it runs Axis once across and once
 * down, since both follow the same arithmetic apart from direction. Apply only reads the fields,
 * so one placement can serve many copies.
 */
using System.Numerics;

namespace Engine;

/// <summary>Where an object stands: a rectangle against its parent's, or a place in space.</summary>
sealed class Placement
{
    public Vector2 anchorMin,
        anchorMax,
        pivot,
        position,
        size;
    /// <summary>
    /// Scale one, turn zero and place zero mean "not given": Apply then leaves the transform's own
    /// values alone.
    /// </summary>
    public Vector3 scale = Vector3.One,
        turn,
        place;

    public void Apply(Transform t)
    {
        if (t is RectTransform r)
            r.Set(anchorMin, anchorMax, pivot, position, size);
        else if (place != default)
            t.localPosition = place;
        if (scale != Vector3.One)
            t.localScale = scale;
        if (turn != default)
            t.localEulerAngles = turn;
    }

    /// <summary>
    /// An axis with a size stands at the edge that "anchor" names (left and top unless said otherwise), "at" is its distance from there.
    /// An axis without one fills the parent, less the margin.
    /// </summary>
    public static Placement Read(Markup e, bool isRect)
    {
        var made = new Placement();
        // "2" scales x and y alike and leaves z at 1; "2 3" gives x 2, y 3, z 1.
        if (Number(e, "scale") is { } scale)
            made.scale = scale.Length == 3 ? new(scale[0], scale[1], scale[2]) : new(scale[0], scale[^1], 1);
        // A single number turns about z, the axis that faces the viewer of a flat layout.
        if (Number(e, "turn") is { } turn)
            made.turn = turn.Length == 3 ? new(turn[0], turn[1], turn[2]) : new(0, 0, turn[0]);
        if (!isRect)
        {
            if (Number(e, "at") is { } at)
                if (at.Length == 3)
                    made.place = new(at[0], at[1], at[2]);
                else
                    e.Error("a place in space needs three numbers");
            return made;
        }

        float[] size = Sizes(e),
            distance = Number(e, "at") ?? [];
        // One number alone would leave it open which axis is meant, so it is dropped after the
        // message and both axes use their margins.
        if (distance.Length is not (0 or 2))
        {
            e.Error("at=\"x y\" needs two numbers");
            distance = [];
        }
        Vector4 margin = default;
        if (e.Take("margin", out var writer) is { } text && !Values.TryMargin(text, out margin))
            writer.Error($"margin=\"{text}\" is not 1, 2 or 4 numbers");
        // Each counts 0, 1, 2 from left or top to the far side, so zeros are the top left corner.
        var (across, down) = (0, 0);
        if (e.Take("anchor", out writer) is { } anchor && !Values.TryAnchor(anchor, out across, out down))
            writer.Error($"anchor=\"{anchor}\" is none of left, right, top, bottom, center, or two of them");
        // With one number only x is set; y then gets the default that Axis picks.
        float[] pivot = Number(e, "pivot") ?? [];

        // The margin's X and Z are left and right; its W and Y, used below, are bottom and top.
        Axis(
            size[0],
            across,
            distance.Length > 0 ? distance[0] : null,
            margin.X,
            margin.Z,
            pivot.Length > 0 ? pivot[0] : null,
            out made.anchorMin.X,
            out made.anchorMax.X,
            out made.pivot.X,
            out made.position.X,
            out made.size.X
        );
        // Downwards in the file, upwards on the canvas.
        Axis(
            size[1],
            2 - down,
            distance.Length > 1 ? distance[1] : null,
            margin.W,
            margin.Y,
            pivot.Length > 1 ? pivot[1] : null,
            out made.anchorMin.Y,
            out made.anchorMax.Y,
            out made.pivot.Y,
            out made.position.Y,
            out made.size.Y,
            true
        );
        return made;
    }

    /// <summary>
    /// Works along an axis that grows right or up: edge 0 is the low side, 1 the middle, 2 the high
    /// side. For isDown, "at" still counts downwards and is flipped here.
    /// </summary>
    static void Axis(
        float length,
        int edge,
        float? at,
        float low,
        float high,
        float? pivot,
        out float anchorMin,
        out float anchorMax,
        out float ownPivot,
        out float position,
        out float size,
        bool isDown = false
    )
    {
        // NaN stands for "no length given", so the axis stretches. It can't be found with ==, as
        // NaN equals nothing.
        if (float.IsNaN(length))
        {
            // A distance from one edge is a margin there.
            if (at is { } first)
            {
                if (edge == 2 || isDown && edge == 1)
                    high = first;
                else
                    low = first;
            }
            (anchorMin, anchorMax) = (0, 1);
            // Size is relative to the parent when anchors are stretched. Margins of 10 and 20 with
            // pivot 0.5 give size -30 and position 10 - 15 = -5.
            size = -low - high;
            ownPivot = pivot ?? 0.5f;
            position = low + size * ownPivot;
            return;
        }
        float anchor = edge / 2f;
        anchorMin = anchorMax = anchor;
        size = length;
        ownPivot = pivot ?? anchor;
        // An inset from the high side points backwards, hence the minus. Right edge, at 10, length
        // 100, pivot 0.5: -10 + (0.5 - 1) * 100 = -60. In the middle, margins have no effect.
        float distance = edge switch
        {
            0 => at ?? low,
            2 => -(at ?? high),
            _ => isDown ? -(at ?? 0) : at ?? 0,
        };
        // The rectangle stands where it would with the pivot at the anchored edge.
        position = distance + (ownPivot - anchor) * length;
    }

    /// <summary>"640 320"; a star fills that axis, one number is the width.</summary>
    static float[] Sizes(Markup e)
    {
        if (e.Take("size", out var writer) is not { } text)
            return [float.NaN, float.NaN];
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        float[] sizes = [float.NaN, float.NaN];
        // "640" leaves the height at NaN, so it fills. Testing i > 1 first keeps a third part from
        // indexing past the two sizes.
        for (int i = 0; i < parts.Length; i++)
            if (i > 1 || parts[i] != "*" && !Values.TryFloat(parts[i], out sizes[i]))
            {
                writer.Error($"size=\"{text}\" is not a width and a height; * fills the parent");
                break;
            }
        return sizes;
    }

    /// <summary>
    /// Null means absent as well as unusable, so callers fall back to their default in both cases;
    /// only the second is reported.
    /// </summary>
    static float[]? Number(Markup e, string name)
    {
        if (e.Take(name, out var writer) is not { } text)
            return null;
        if (Values.Floats(text) is { Length: > 0 and < 4 } numbers)
            return numbers;
        writer.Error($"{name}=\"{text}\" is not up to three numbers");
        return null;
    }
}
