/*
 * Base for tables with one value per parameter and level of play. LoadData resets the line
 * counter, then AddLine spreads each line over the levels, and Get reads a value back by level and
 * parameter. A line carries no key: its position in the file is the number of its parameter in E.
 */
using System.Runtime.CompilerServices;

/// <summary>One line a parameter and one column a level of play. Values outlive Destroy.</summary>
public abstract class LevelTable<TBL, L, E> : TableBase<TBL>
    where TBL : LevelTable<TBL, L, E>
    where L : struct, Enum
    where E : struct, Enum
{
    /// <summary>
    /// Both enums need a member Max that equals the number of values before it, counted from 0;
    /// without one, Enum.Parse throws as the type is initialized.
    /// </summary>
    static readonly int types = Convert.ToInt32(Enum.Parse<E>("Max"));
    static readonly int levels = Convert.ToInt32(Enum.Parse<L>("Max"));

    readonly float[][] data = [.. Enumerable.Range(0, levels).Select(_ => new float[types])];
    int lines;

    protected override int Rows => lines;
    protected override int maxData => types;

    public override bool LoadData(string path, string file)
    {
        // Without this reset a second load would go on behind the last line instead of overwriting
        // from parameter 0.
        lines = 0;
        return base.LoadData(path, file);
    }

    protected override bool AddLine(Cells cells)
    {
        if (cells.count != levels)
            Table.Log.Break("{0} : please check game level size( {1} != {2} )", this, cells.count, levels);
        // The third line, with lines at 2, fills data[0][2], data[1][2] and so on, one cell a
        // level.
        for (int at = 0; cells.more; at++)
            AddData(lines, at, cells.Float());
        lines++;
        return true;
    }

    bool AddData(int type, int level, float value)
    {
        if (type >= 0 && type < types && level >= 0 && level < levels)
        {
            data[level][type] = value;
            return true;
        }
        Table.Log.Break(
            "{0} : type({1}), level({2}), value({3}) add failed!",
            this,
            Enum.ToObject(typeof(E), type),
            Enum.ToObject(typeof(L), level),
            value
        );
        return false;
    }

    public override void Destroy() { }

    protected static float Get(L level, E type)
    {
        // Reinterprets the enums' memory without boxing, which is valid only while L and E have
        // int as their underlying type.
        int column = Unsafe.As<L, int>(ref level),
            row = Unsafe.As<E, int>(ref type);
        // As uint a negative number becomes huge, so one comparison rejects both ends of the
        // range.
        if ((uint)column < (uint)levels && (uint)row < (uint)types)
            return Inst.data[column][row];
        Missing("level({1}) type({2}) value is not exists!", level, type);
        return 0;
    }

    public override string ToString() => $"{GetType().Name}({levels}*{types})";
}
