/// <summary>Where the resource of a number lies.</summary>
public sealed class AssetLoadData(Cells c)
{
    public readonly int tID = c.Int();
    public readonly string rescDir = c.Text();
    readonly string rescName = c.Text();

    /// <summary>
    /// A blank name means that rescDir is already the whole path. Otherwise the two are joined:
    /// "ui" and "icon" give "ui/icon".
    /// </summary>
    public string rescPath => string.IsNullOrWhiteSpace(rescName) ? rescDir : $"{rescDir}/{rescName}";
}

public sealed class AssetLoadTBL : KeyedTable<AssetLoadTBL, int, AssetLoadData>
{
    AssetLoadTBL() { }

    protected override AssetLoadData Read(Cells c) => new(c);

    protected override int Key(AssetLoadData row) => row.tID;

    /// <summary>
    /// An unknown number is reported through Log.Break, not Log.Error as in many other tables, and
    /// the caller gets null if the call returns.
    /// </summary>
    public static AssetLoadData? GetData(int tID)
    {
        var data = Find(tID);
        if (data == null)
            Table.Log.Break("{0} : tID({1}) is not exists!", Inst, tID);
        return data;
    }
}
