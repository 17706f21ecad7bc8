/// <summary>One line of whole numbers, each named by its column. What a further line says is refused.</summary>
public abstract class ColumnTable<TBL, E> : TableBase<TBL>
    where TBL : ColumnTable<TBL, E>
    where E : struct, Enum
{
    readonly Dictionary<E, int> dicData = [];

    /// <summary>How the table's messages begin.</summary>
    protected virtual string Name => GetType().Name;
    protected override int Rows => dicData.Count;

    protected override bool AddLine(Cells cells)
    {
        for (int column = 0; cells.more; column++)
        {
            var type = (E)Enum.ToObject(typeof(E), column);
            if (!dicData.TryAdd(type, cells.Int()))
                Table.Log.Error(Name + " - type is already exists!!!  [type: {0}]", type);
        }
        return true;
    }

    public override void Destroy() => dicData.Clear();

    public static int GetValue(E type)
    {
        if (Inst.dicData.TryGetValue(type, out int value))
            return value;
        Table.Log.Error(Inst.Name + " - type is Not exists!!!  [type: {0}]", type);
        return 0;
    }
}
