/*
 * Arranges the collected children in equal cells, filling row by row or column by column. A
 * rebuild measures and places the horizontal axis before the vertical one, and a flexible grid
 * needs that order: its height follows from how many columns fit the width it has by then.
 * Measuring only reports sizes through Ask, while placing works out the columns and rows again
 * from the actual rectangle.
 */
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
        get;
        set
        {
            field = value;
            Changed();
        }
    }
    public int constraintCount
    {
        get;
        set
        {
            // At least 1, because Parts divides by this count.
            field = Math.Max(1, value);
            Changed();
        }
    } = 2;

    /// <summary>Fills columns first instead of rows.</summary>
    public bool columnsFirst
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    /// <summary>
    /// Division rounded up: 7 items by 3 give (7 + 2) / 3 = 3 lines, the last one not full. No
    /// items give 0.
    /// </summary>
    static int Parts(int count, int by) => (count + by - 1) / by;

    /// <summary>How many cells fit along an axis; at least one.</summary>
    int Fitting(int axis) =>
        Math.Max(
            1,
            (int)MathF.Floor((rectTransform.size[axis] - padding.Of(axis) + gap[axis] + 0.001f) / MathF.Max(cell[axis] + gap[axis], 0.001f))
        );

    /// <summary>
    /// There is one gap fewer than cells: 3 cells of 100 with gaps of 10 take 3 * 110 - 10 = 320.
    /// For 0 cells the result would be minus one gap, hence the lower limit.
    /// </summary>
    float Length(int axis, int cells) => MathF.Max(0, cells * (cell[axis] + gap[axis]) - gap[axis]);

    protected override void MeasureAxis(int axis)
    {
        int n = items.Count,
            least,
            wanted;
        // The fixed axis asks for its full count even with fewer children. A flexible grid can
        // shrink to one column but prefers a roughly square shape: 10 children want 4 columns.
        if (constraint == (axis == 0 ? GridConstraint.FixedColumns : GridConstraint.FixedRows))
            least = wanted = constraintCount;
        else if (constraint != GridConstraint.Flexible)
            least = wanted = Parts(n, constraintCount);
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
            constraint == GridConstraint.FixedColumns ? constraintCount
            : constraint == GridConstraint.FixedRows ? Parts(n, constraintCount)
            : Fitting(0);
        int rows =
            constraint == GridConstraint.FixedRows ? constraintCount
            : constraint == GridConstraint.FixedColumns ? Parts(n, constraintCount)
            : Fitting(1);
        int inLine = columnsFirst ? rows : columns;
        // True on the axis along which neighbouring items follow each other. With 7 items in 3
        // columns, filled by rows, item 5 gets column 5 % 3 = 2 and row 5 / 3 = 1.
        bool alongLine = columnsFirst == (axis == 1);
        int used = alongLine ? Math.Min(inLine, n) : Parts(n, inLine);
        // Aligns only the cells in use, so 2 items in a grid 5 columns wide are centred as a pair.
        float start = StartOf(axis, Length(axis, used));
        for (int i = 0; i < n; i++)
            Put(items[i], axis, start + (alongLine ? i % inLine : i / inLine) * (cell[axis] + gap[axis]), cell[axis]);
    }
}
