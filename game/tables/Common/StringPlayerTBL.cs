/// <summary>The three names of a player. Spanish and Chinese take the English one; the name on the back is the same everywhere.</summary>
public sealed class StringPlayerData
{
    public readonly int tID;
    public readonly StringData[] datas;

    public StringPlayerData(Cells c)
    {
        tID = c.Int();
        datas = [Name(c), Name(c), Back(c)];
    }

    StringData Name(Cells c)
    {
        string korean = StringData.Convert(c.Text()),
            english = StringData.Convert(c.Text()),
            japanese = StringData.Convert(c.Text());
        return new(tID, [korean, english, japanese, english, english]);
    }

    StringData Back(Cells c)
    {
        string name = StringData.Convert(c.Text());
        return new(tID, [name, name, name, name, name]);
    }
}

/// <summary>The names of all players by their string id.</summary>
public sealed class StringPlayerTBL : KeyedTable<StringPlayerTBL, int, StringPlayerData>
{
    StringPlayerTBL() { }

    protected override StringPlayerData Read(Cells c) => new(c);

    protected override int Key(StringPlayerData row) => row.tID;

    /// <summary>Null for a player without a row, empty for an unknown kind of name.</summary>
    public static string? GetString(int stringID, StringPlayerType type, int language)
    {
        if (Find(stringID) is not { } data)
            return null;
        return type < StringPlayerType.Max ? data.datas[(int)type].GetString(language) : "";
    }

    public static IReadOnlyDictionary<int, StringPlayerData> GetDicData() => all;
}
