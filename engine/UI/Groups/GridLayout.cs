using System.Numerics;

namespace Engine;

public enum GridConstraint
{
    Flexible,
    FixedColumns,
    FixedRows,
}

/// <summary>Places children in cells of one size.</summary>
public class GridLayout : LayoutGroup
{
    Vector2 cell = new(100, 100),
        gap;
    GridConstraint rule;
    int limit = 2;
    bool byColumns;

    public Vector2 cellSize
    {
        get => cell;
        set
        {
            cell = value;
            Changed();
        }
    }
    public Vector2 spacing
    {
        get => gap;
        set
        {
            gap = value;
            Changed();
        }
    }
    public GridConstraint constraint
    {
        get => rule;
        set
        {
            rule = value;
            Changed();
        }
    }
    public int constraintCount
    {
        get => limit;
        set
        {
            limit = Math.Max(1, value);
            Changed();
        }
    }

    /// <summary>Fills columns first instead of rows.</summary>
    public bool columnsFirst
    {
        get => byColumns;
        set
        {
            byColumns = value;
            Changed();
        }
    }

    static int Parts(int count, int by) => (count + by - 1) / by;

    /// <summary>How many cells fit along an axis; at least one.</summary>
    int Fitting(int axis) =>
        Math.Max(
            1,
            (int)MathF.Floor((rectTransform.size[axis] - padding.Of(axis) + gap[axis] + 0.001f) / MathF.Max(cell[axis] + gap[axis], 0.001f))
        );

    float Length(int axis, int cells) => MathF.Max(0, cells * (cell[axis] + gap[axis]) - gap[axis]);

    protected override void MeasureAxis(int axis)
    {
        int n = items.Count,
            least,
            wanted;
        if (rule == (axis == 0 ? GridConstraint.FixedColumns : GridConstraint.FixedRows))
            least = wanted = limit;
        else if (rule != GridConstraint.Flexible)
            least = wanted = Parts(n, limit);
        else if (axis == 0)
            (least, wanted) = (1, (int)MathF.Ceiling(MathF.Sqrt(n)));
        else
            least = wanted = Parts(n, Fitting(0));
        Ask(axis, padding.Of(axis) + Length(axis, least), padding.Of(axis) + Length(axis, wanted), 0);
    }

    protected override void PlaceAxis(int axis)
    {
        int n = items.Count;
        if (n == 0)
            return;
        int columns =
            rule == GridConstraint.FixedColumns ? limit
            : rule == GridConstraint.FixedRows ? Parts(n, limit)
            : Fitting(0);
        int rows =
            rule == GridConstraint.FixedRows ? limit
            : rule == GridConstraint.FixedColumns ? Parts(n, limit)
            : Fitting(1);
        int inLine = byColumns ? rows : columns;
        bool alongLine = byColumns == (axis == 1);
        int used = alongLine ? Math.Min(inLine, n) : Parts(n, inLine);
        float start = StartOf(axis, Length(axis, used));
        for (int i = 0; i < n; i++)
            Put(items[i], axis, start + (alongLine ? i % inLine : i / inLine) * (cell[axis] + gap[axis]), cell[axis]);
    }
}
