/// <summary>How one bone of a shape lies.</summary>
public sealed class PlayerScaleDataItem(Cells c)
{
    /// <summary>
    /// These four reads form one bone's block of columns, and PlayerScaleData repeats the block for
    /// each bone. A column added here therefore widens the row once per bone.
    /// </summary>
    public readonly string name = c.Text();
    public readonly Vector3 position = c.Vector();

    /// <summary>In degrees.</summary>
    public readonly Vector3 rotation = c.Vector();
    public readonly Vector3 scale = c.Vector();
}

/// <summary>The shape of a body: a player's own, or one that many share.</summary>
public sealed class PlayerScaleData
{
    public readonly int TID;
    public readonly bodyType type;
    readonly string desc;
    readonly int dataCount;
    public readonly PlayerScaleDataItem[] boneData;

    public PlayerScaleData(Cells c)
    {
        TID = c.Int();
        type = c.EnumByNumber<bodyType>();
        desc = c.Text();
        dataCount = c.Int();
        // The width of a row depends on the data: dataCount says how many bone blocks follow. With
        // 2, name, position, rotation and scale are read twice from the same reader, so the count
        // must be read before this line.
        boneData = c.Many(dataCount, () => new PlayerScaleDataItem(c));
    }
}

/// <summary>The shapes of bodies.</summary>
public sealed class PlayerScaleTBL : KeyedTable<PlayerScaleTBL, int, PlayerScaleData>
{
    PlayerScaleTBL() { }

    protected override PlayerScaleData Read(Cells c) => new(c);

    protected override int Key(PlayerScaleData row) => row.TID;

    /// <summary>
    /// Finds without a message, so a missing shape is an ordinary answer here. The attribute tells
    /// the compiler that data is not null when the result is true.
    /// </summary>
    public static bool GetData(int TID, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out PlayerScaleData? data) =>
        (data = Find(TID)) != null;

    public static IReadOnlyDictionary<int, PlayerScaleData> GetDicData() => Inst.datas;
}

/// <summary>What shows a skin on hands and arms.</summary>
public sealed record PlayerSkinResourceData(int skinID, string rescHand, string rescArm, string rescPath);

/// <summary>The skins.</summary>
public sealed class PlayerSkinResourceTBL : KeyedTable<PlayerSkinResourceTBL, int, PlayerSkinResourceData>
{
    /// <summary>
    /// Keeps the skins in the order in which they were added, beside the keyed store of the base
    /// class. AddData and Destroy must change both, or GetList and GetData would disagree.
    /// </summary>
    readonly List<PlayerSkinResourceData> list = [];

    PlayerSkinResourceTBL() { }

    protected override int Rows => list.Count;

    /// <summary>
    /// C# evaluates arguments from left to right, so the columns are the id, the hand, the arm and
    /// the path.
    /// </summary>
    protected override PlayerSkinResourceData Read(Cells c) => new(c.Int(), c.Text(), c.Text(), c.Text());

    protected override int Key(PlayerSkinResourceData row) => row.skinID;

    public override void AddData(PlayerSkinResourceData row)
    {
        // The base class goes first: if it throws, the row doesn't reach the list either.
        base.AddData(row);
        list.Add(row);
    }

    public override void Destroy()
    {
        base.Destroy();
        list.Clear();
    }

    public static PlayerSkinResourceData? GetData(int TID) => Find(TID, "PlayerSkinResource({1}) is not exists!");

    public static IReadOnlyList<PlayerSkinResourceData> GetList() => Inst.list;
}

/// <summary>
/// The part's name is matched against the text in the data, so renaming a member here also requires
/// changing the data.
/// </summary>
public enum CoachParts
{
    Scale,
    arm,
    pants,
    helmet,
    face,
    beard,
    goggle,
    hair,
    neckless,
    underShirtHalfL,
    underShirtHalfR,
    spike,
    neck,
    hand_L,
    hand_R,
    Max,
}

/// <summary>What the coaches at the bases look like.</summary>
public sealed class CoachObjectTBL : TableBase<CoachObjectTBL>
{
    readonly Dictionary<CoachParts, int> datas = [];

    CoachObjectTBL() { }

    protected override string File => "CoachParts";
    protected override int Rows => datas.Count;

    protected override bool AddLine(Cells cells)
    {
        // The name is read before the number. Dictionary.Add throws if a part is listed twice, so
        // each part may have only one line.
        datas.Add(cells.EnumByName<CoachParts>(), cells.Int());
        return true;
    }

    public override void Destroy() => datas.Clear();

    public static int GetData(CoachParts _key)
    {
        if (Inst.datas.TryGetValue(_key, out int value))
            return value;
        Missing("{1} data is not exists!", _key);
        // Stands for a part without a line. Callers must test for it before using the result, as
        // the return type can't be null.
        return -1;
    }
}
