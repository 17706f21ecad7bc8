/// <summary>One text in its five languages.</summary>
public sealed class StringData
{
    public readonly int stringID;

    /// <summary>By language: Korean, English, Japanese, Chinese, Spanish.</summary>
    readonly string[] szString;

    public StringData(int stringID, string[] texts) => (this.stringID, szString) = (stringID, texts);

    /// <summary>Reads an id and its texts. The file has them as Korean, English, Spanish, Japanese, Chinese.</summary>
    public StringData(Cells c)
    {
        stringID = c.Int();
        string korean = Convert(c.Text()),
            english = Convert(c.Text()),
            spanish = Convert(c.Text()),
            japanese = Convert(c.Text()),
            chinese = Convert(c.Text());
        szString = [korean, english, japanese, chinese, spanish];
    }

    public string GetString(int language) => szString[language];

    /// <summary>Turns what a table writes for line breaks and commas into the real ones: the small comma stands for the wide one of Chinese.</summary>
    public static string Convert(string text) =>
        text.Replace("\\n", "\n", StringComparison.Ordinal).Replace("\uFF0C", ", ", StringComparison.Ordinal).Replace('\uFE50', '\uFF0C');
}

/// <summary>Texts by their id; the first one of an id stays.</summary>
public sealed class StringList(string tblName, bool logView)
{
    readonly Dictionary<int, StringData> dicData = [];

    public IReadOnlyDictionary<int, StringData> datas => dicData;

    public bool Load(string path, bool res)
    {
        using var reader = new Table.CSVReader();
        return reader.Open(path, res) && ReadAll(reader, path);
    }

    public bool Load(string path, string file, bool res)
    {
        using var reader = new Table.CSVReader();
        return reader.Open(path, file, res) && ReadAll(reader, file);
    }

    bool ReadAll(Table.CSVReader reader, string file)
    {
        while (reader.ReadLine(out string? line))
            AddData(new StringData(new Cells(file, reader.line, line)));
        return true;
    }

    public bool AddData(StringData data)
    {
        if (dicData.TryAdd(data.stringID, data))
            return true;
        Table.Log.Break("Same key already exists in the dictionary. ( key = {0} )", data.stringID);
        return false;
    }

    public StringData? GetData(int stringID) => dicData.GetValueOrDefault(stringID);

    public string GetString(int stringID, int language)
    {
        if (dicData.TryGetValue(stringID, out var data))
            return data.GetString(language);
        if (logView)
            Table.Log.Error("{0} : data({1},{2}) is not exists!", this, stringID, language);
        return "";
    }

    public void Clear() => dicData.Clear();

    public override string ToString() => $"{tblName}({dicData.Count})";
}
