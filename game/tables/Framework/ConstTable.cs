using System.Runtime.CompilerServices;

/// <summary>One number for each member of an enumeration that ends with Max. Each line holds one, or the first line all.</summary>
public abstract class ConstTable<TBL, E, V> : TableBase<TBL>
    where TBL : ConstTable<TBL, E, V>
    where E : struct, Enum
    where V : struct, INumberBase<V>
{
    protected static readonly int Max = Convert.ToInt32(Enum.Parse<E>("Max"));

    protected readonly List<V> data = new(Max);

    /// <summary>The cell that holds the value, when each line has one.</summary>
    protected virtual int Column => 0;

    /// <summary>What a lookup logs that finds nothing: {0} is the table, {1} the member.</summary>
    protected virtual string missing => "{0} : {1} value find failed!";
    protected override int Rows => data.Count;
    protected override int maxData => Max;

    protected override bool AddLine(Cells cells)
    {
        if (!OneLine)
            return AddData(cells.Skip(Column).Number<V>());
        while (cells.more)
        {
            if (!AddData(cells.Number<V>()))
                return false;
        }
        return true;
    }

    public virtual bool AddData(V value)
    {
        if (data.Count >= Max)
        {
            Table.Log.Break("{0} : value({1}) add failed!", this, value);
            return false;
        }
        data.Add(value);
        return true;
    }

    public override void Destroy() => data.Clear();

    public static V GetData(E type)
    {
        var data = Inst.data;
        int index = Unsafe.As<E, int>(ref type);
        if ((uint)index < (uint)data.Count)
            return data[index];
        Table.Log.Error(Inst.missing, Inst, type);
        return V.Zero;
    }
}

/// <summary>The usual one: decimal numbers.</summary>
public abstract class ConstTable<TBL, E> : ConstTable<TBL, E, float>
    where TBL : ConstTable<TBL, E>
    where E : struct, Enum;
