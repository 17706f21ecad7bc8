/// <summary>Loads every registered table once; one that fails does not hold up the others.</summary>
public sealed class TableManager : Singleton<TableManager>, ITable
{
    readonly List<ITable> lstTable = [];

    TableManager() { }

    public bool isValid => lstTable.Count > 0;
    public IReadOnlyList<ITable> tables => lstTable;

    /// <summary>What was wrong in the first file that could not be read to its end; null for none. The servers don't start then.</summary>
    public string? damaged { get; private set; }

    public bool Register(ITable? table)
    {
        if (table == null)
            return false;
        if (lstTable.Contains(table))
        {
            Table.Log.Error("Table is exists! : {0}", table);
            return false;
        }
        lstTable.Add(table);
        return true;
    }

    public bool Initialize(bool isBinary)
    {
        foreach (var table in lstTable)
        {
            try
            {
                if (!table.Initialize(isBinary))
                    Table.Log.Error("Table initialize failed! : {0}", table);
            }
            catch (Exception e)
            {
                // The message says file, line and column; the trace alone would not.
                Table.Log.Error("Table read failed!! : {0}\n{1}", table, e.Message + "\n" + e.StackTrace);
                damaged ??= e.Message;
            }
        }
        return true;
    }

    public void Destroy()
    {
        foreach (var table in lstTable)
            table.Destroy();
        lstTable.Clear();
        damaged = null;
    }

    public override string ToString() => $"TableManager({lstTable.Count})";
}
