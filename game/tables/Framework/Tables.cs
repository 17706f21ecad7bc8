/// <summary>What all tables share: they read the lines of their files and store a row of each.</summary>
public abstract class TableBase<TBL> : Singleton<TBL>, ITable
    where TBL : class
{
    /// <summary>The file's name in the folder TBL; without one, the class name less its ending.</summary>
    protected virtual string File => GetType().Name[..^3];
    protected virtual string[] Files => [File];

    /// <summary>How many rows the table holds, for its text.</summary>
    protected abstract int Rows { get; }

    /// <summary>How many rows a table of fixed size must hold; 0 for any number.</summary>
    protected virtual int maxData => 0;

    /// <summary>True when all stands in the first line.</summary>
    protected virtual bool OneLine => false;

    /// <summary>Stores one line; false refuses it and ends the load.</summary>
    protected abstract bool AddLine(Cells cells);
    public abstract void Destroy();

    public virtual bool Initialize(bool isBinary)
    {
        bool all = true;
        foreach (string file in Files)
            all &= LoadData("TBL", file);
        return all;
    }

    public virtual bool LoadData(string path, string file)
    {
        using var reader = new Table.CSVReader();
        if (!reader.Open(path, file, false))
            return false;
        foreach (var cells in reader.Lines(file))
        {
            if (!AddLine(cells))
                return false;
            if (OneLine)
                return Loaded();
        }
        return AtEnd();
    }

    /// <summary>After the last line, or when a one-line file has none.</summary>
    protected virtual bool AtEnd() => !OneLine && Loaded();

    /// <summary>After the last line of a file: what is worked out from all rows, and whether they are complete.</summary>
    protected virtual bool Loaded()
    {
        if (maxData == 0 || Rows == maxData)
            return true;
        Table.Log.Break("{0} : please check the table! - data({1}) != max({2})", this, Rows, maxData);
        return false;
    }

    /// <summary>Logs what a lookup did not find, after the table's text ({0}).</summary>
    protected static void Missing(string format, params object?[] args) => Table.Log.Error("{0} : " + format, [Inst, .. args]);

    public override string ToString() => $"{GetType().Name}({Rows})";
}

/// <summary>Makes a row of each line; the subclass stores it.</summary>
public abstract class RowTable<TBL, D> : TableBase<TBL>
    where TBL : class
{
    /// <summary>The same, and returns null for the missing row.</summary>
    protected static new D? Missing(string format, params object?[] args)
    {
        TableBase<TBL>.Missing(format, args);
        return default;
    }

    protected abstract D Read(Cells c);
    public abstract void AddData(D row);

    protected override bool AddLine(Cells cells)
    {
        var row = Read(cells);
        try
        {
            AddData(row);
        }
        catch (ArgumentException e)
        {
            throw cells.Refused(e.Message);
        }
        return true;
    }
}

/// <summary>Rows by one of their columns.</summary>
public abstract class KeyedTable<TBL, K, D> : RowTable<TBL, D>
    where TBL : KeyedTable<TBL, K, D>
    where K : notnull
    where D : class
{
    protected readonly Dictionary<K, D> datas = [];

    protected abstract K Key(D row);

    /// <summary>Of two rows with one key the first counts. Otherwise the second ends the load.</summary>
    protected virtual bool KeepsFirst => false;

    /// <summary>What is logged for a row that is dropped so: {0} is the table, {1} the key.</summary>
    protected virtual string? DroppedMessage => null;

    protected override int Rows => datas.Count;

    public override void AddData(D row)
    {
        if (!KeepsFirst)
            datas.Add(Key(row), row);
        else if (!datas.TryAdd(Key(row), row) && DroppedMessage is { } message)
            Table.Log.Error(message, this, Key(row));
    }

    public override void Destroy() => datas.Clear();

    public static IReadOnlyDictionary<K, D> all => Inst.datas;

    /// <summary>The row, or null; nothing is logged.</summary>
    public static D? Find(K key) => Inst.datas.GetValueOrDefault(key);

    /// <summary>The row, or null after a message: {0} is the table, {1} the key.</summary>
    protected static D? Find(K key, string missing) => Find(key) ?? Missing(missing, key);
}

/// <summary>Rows in the order of the file.</summary>
public abstract class ListTable<TBL, D> : RowTable<TBL, D>
    where TBL : ListTable<TBL, D>
    where D : class
{
    protected readonly List<D> datas = [];

    protected override int Rows => datas.Count;

    public override void AddData(D row) => datas.Add(row);

    public override void Destroy() => datas.Clear();

    public static IReadOnlyList<D> all => Inst.datas;

    /// <summary>The first row that matches, or null; nothing is logged.</summary>
    public static D? Find(Predicate<D> match) => Inst.datas.Find(match);

    /// <summary>The first row that matches, or null after a message: {0} is the table, the rest the arguments.</summary>
    protected static D? Find(Predicate<D> match, string missing, params object?[] args) => Inst.datas.Find(match) ?? Missing(missing, args);
}

/// <summary>Lists of rows that share a key, each in the order of the file.</summary>
public abstract class GroupTable<TBL, K, D> : RowTable<TBL, D>
    where TBL : GroupTable<TBL, K, D>
    where K : notnull
    where D : class
{
    protected readonly Dictionary<K, List<D>> datas = [];

    protected abstract K Key(D row);

    protected override int Rows => datas.Count;

    public override void AddData(D row)
    {
        if (datas.TryGetValue(Key(row), out var rows))
            rows.Add(row);
        else
            datas.Add(Key(row), [row]);
    }

    public override void Destroy() => datas.Clear();

    public static IReadOnlyDictionary<K, List<D>> all => Inst.datas;

    /// <summary>The rows of a key, or null; nothing is logged.</summary>
    public static List<D>? Find(K key) => Inst.datas.GetValueOrDefault(key);

    /// <summary>The rows, or null after a message: {0} is the table, {1} the key.</summary>
    protected static List<D>? Find(K key, string missing)
    {
        var rows = Find(key);
        if (rows == null)
            Missing(missing, key);
        return rows;
    }
}
