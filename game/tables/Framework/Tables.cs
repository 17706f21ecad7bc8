/// <summary>What all tables share: they read the lines of their files and store a row of each.</summary>
public abstract class TableBase<TBL> : Singleton<TBL>, ITable where TBL : class
{
    /// <summary>The file's name in the folder TBL; without one, the class name less its ending.</summary>
    protected virtual string File => GetType().Name[..^3];
    protected virtual string[] Files => [File];
    /// <summary>How many rows the table holds, for its text.</summary>
    protected abstract int Rows { get; }

    protected abstract void AddLine(Cells cells);
    public abstract void Destroy();

    public virtual bool Initialize(bool isBinary)
    {
        bool all = true;
        foreach (string file in Files) all &= LoadData("TBL", file);
        return all;
    }

    protected virtual bool LoadData(string path, string file)
    {
        using var reader = new Table.CSVReader();
        if (!reader.Open(path, file, false)) return false;
        while (reader.ReadLine(out string[]? cells)) AddLine(new Cells(file, reader.line, cells));
        return true;
    }

    public override string ToString() => $"{GetType().Name}({Rows})";
}

/// <summary>Rows by one of their columns. A key that comes again ends the load.</summary>
public abstract class KeyedTable<TBL, K, D> : TableBase<TBL> where TBL : KeyedTable<TBL, K, D> where K : notnull where D : class
{
    protected readonly Dictionary<K, D> datas = [];

    protected abstract D Read(Cells c);
    protected abstract K Key(D row);

    protected override int Rows => datas.Count;
    protected override void AddLine(Cells cells) => Add(Read(cells));
    protected virtual void Add(D row) => datas.Add(Key(row), row);
    public override void Destroy() => datas.Clear();

    public static IReadOnlyDictionary<K, D> all => Inst.datas;
    /// <summary>The row, or null without a word.</summary>
    public static D? Find(K key) => Inst.datas.GetValueOrDefault(key);
}

/// <summary>Rows in the order of the file.</summary>
public abstract class ListTable<TBL, D> : TableBase<TBL> where TBL : ListTable<TBL, D> where D : class
{
    protected readonly List<D> datas = [];

    protected abstract D Read(Cells c);

    protected override int Rows => datas.Count;
    protected override void AddLine(Cells cells) => Add(Read(cells));
    protected virtual void Add(D row) => datas.Add(row);
    public override void Destroy() => datas.Clear();

    public static IReadOnlyList<D> all => Inst.datas;
}
