/// <summary>
/// Gives the volume of each group of sounds and finds a sound's data by group and play type.
/// SoundList reads a file into a dictionary whose key joins the two numbers, and SoundListTBL keeps
/// one such list for the whole game. Both tables can be initialized twice, so each clears itself
/// before it reads.
/// </summary>
public enum SoundGroupType
{
    BGM = 1,
    Effect = 2,
    Cheer = 3,
    Commentary = 4,
    Max = 5,
}

/// <summary>How loud each group of sounds is, in percent.</summary>
public sealed class SoundGroupTBL : KeyedTable<SoundGroupTBL, SoundGroupType, SoundGroupTBL.Value>
{
    public sealed record Value(SoundGroupType type, int value)
    {
        /// <summary>
        /// 80 gives 0.8; worked out once, when the row is made.
        /// </summary>
        public float volume { get; } = (float)(value * 0.01);
    }

    SoundGroupTBL() { }

    /// <summary>Read before the login, and again with all tables.</summary>
    public override bool Initialize(bool isBinary)
    {
        Destroy();
        return base.Initialize(isBinary);
    }

    protected override Value Read(Cells c) => new(c.EnumByNumber<SoundGroupType>(), c.Int());

    protected override SoundGroupType Key(Value row) => row.type;

    protected override bool KeepsFirst => true;
    protected override string DroppedMessage => "{0} : data({1}) add failed!";

    public static int GetData(SoundGroupType type) => Find(type, "type({1}) is not exists!")?.value ?? 0;

    /// <summary>
    /// A group without a row is reported and gives 0, which is silence.
    /// </summary>
    public static float GetVolume(SoundGroupType type) => Find(type, "type({1}) is not exists!")?.volume ?? 0;
}

public sealed record SoundData(int soundID, SoundGroupType groupType, int playType, string filepath, int adjustVolume, bool loop)
{
    public int soundKey => SoundKey(groupType, playType);

    /// <summary>
    /// Effect with play type 15 gives 20015. Keys stay apart only while play types lie from 0 to
    /// 9999, since 10015 in BGM would give the same key.
    /// </summary>
    public static int SoundKey(SoundGroupType gType, int pType) => pType + (int)gType * 10000;
}

/// <summary>A named set of sounds.</summary>
public sealed class SoundList(string tblName)
{
    readonly Dictionary<int, SoundData> dicData = [];

    /// <summary>
    /// Here the path serves as the file name and the folder is left empty.
    /// </summary>
    public bool Load(string path, bool res) => LoadData("", path, res);

    public bool Load(string path, string file, bool res) => LoadData(path, file, res);

    /// <summary>
    /// Adds to what is already loaded; a list that is to be read again needs Clear first.
    /// </summary>
    public bool LoadData(string path, string file, bool res)
    {
        using var reader = new Table.CSVReader();
        if (!reader.Open(path, file, res))
            return false;
        foreach (var c in reader.Lines(file))
            AddData(new(c.Int(), c.EnumByNumber<SoundGroupType>(), c.Int(), c.Text(), c.Int(), c.Flag()));
        return true;
    }

    /// <summary>
    /// Add throws on a key that is already there, so two rows with one group and play type end the
    /// load with an exception.
    /// </summary>
    void AddData(SoundData data) => dicData.Add(data.soundKey, data);

    public void Clear() => dicData.Clear();

    public SoundData? GetSound(SoundGroupType groupType, int playType)
    {
        if (dicData.TryGetValue(SoundData.SoundKey(groupType, playType), out var data))
            return data;
        Table.Log.Error("{0} : data({1}.{2}) is not exists!", this, groupType, playType);
        return null;
    }

    public override string ToString() => $"{tblName}({dicData.Count})";
}

/// <summary>All sounds by group and play type.</summary>
public sealed class SoundListTBL : Singleton<SoundListTBL>, ITable
{
    readonly SoundList lstSound = new("SoundListTBL");

    SoundListTBL() { }

    /// <summary>Read before the login, and again with all tables.</summary>
    public bool Initialize(bool isBinary)
    {
        Destroy();
        return lstSound.LoadData("TBL", "SoundList", false);
    }

    public void Destroy() => lstSound.Clear();

    public static SoundData? GetSound(SoundGroupType groupType, int playType) => Inst.lstSound.GetSound(groupType, playType);

    public override string ToString() => lstSound.ToString();
}
