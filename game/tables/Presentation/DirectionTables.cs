/// <summary>
/// Keeps three tables for the cut-scenes of a match: the shots with their conditions, the times of
/// the fixed steps, and a number per cut-scene that decides at which graphics quality it plays.
/// Shots are gathered by cut-scene name and then by link into groups, from which a caller makes its
/// choice. The other two tables are arrays indexed by an enum, so each checks the range when it
/// looks up a value. Destroy empties the dictionary or puts the arrays back to their starting
/// state.
/// </summary>
public enum DirectionPlayerPartsType
{
    Default,
    GameEnd,
    Dugout,
    Champion,
    Object = 99,
}

public enum DirectionSetPositionType
{
    Default,
    Base1,
    Base2,
    Base3,
    BaseH,
    Mound,
    Position,
    Dummy,
}

/// <summary>A shot of a cut-scene and when it may be shown.</summary>
public sealed class IngameDirectionConditionData(Cells c)
{
    /// <summary>
    /// Each row has this many pairs of kind and value, thus six cells in a fixed place between
    /// situationID and nextDirection.
    /// </summary>
    public const int conditionCount = 3;

    /// <summary>The name of an <see cref="IngameDirectionType"/>.</summary>
    public readonly string type = c.Text();
    /// <summary>
    /// These fields read their cells in the order of declaration; moving one shifts the values of
    /// those after it.
    /// </summary>
    public readonly bool hasPlayerSpecialDirection = c.Flag();
    public readonly int specialPlayerTID = c.Int();

    /// <summary>Rows with the same link play together.</summary>
    public readonly int directionLink = c.Int();
    public readonly int stadium = c.Int();
    public readonly string camType = c.Text();
    public readonly int camTarget = c.Int();
    public readonly float directionTime = c.Float();
    public readonly bool SetAllDeactive = c.Flag();
    public readonly int motionPlayer = c.Int();
    public readonly DirectionPlayerPartsType partsType = c.EnumByName<DirectionPlayerPartsType>();
    public readonly string clipPath = c.Text();
    public readonly string motion = c.Text();
    public readonly DirectionSetPositionType SetPositionType = c.EnumByName<DirectionSetPositionType>();
    public readonly string SetPositionName = c.Text();
    public readonly Vector3 Position = c.Vector();
    public readonly int situationID = c.Int();
    readonly (int kind, int value)[] conditions = c.Many(conditionCount, () => (c.Int(), c.Int()));

    /// <summary>The cut-scene that follows, or an empty text.</summary>
    public readonly string nextDirection = c.Text() is { Length: > 1 } next ? next : "";
    public readonly int probability = c.Int();

    /// <summary>
    /// Built on first use and then kept; conditionValue has the value for the kind at the same
    /// index.
    /// </summary>
    public int[] condition => field ??= [.. conditions.Select(one => one.kind)];
    public int[] conditionValue => field ??= [.. conditions.Select(one => one.value)];
}

/// <summary>Shots that play together; the first one's probability is theirs.</summary>
public sealed class IngameDirectionConditionGroup(IngameDirectionConditionData first)
{
    public int link { get; } = first.directionLink;
    public int prob { get; } = first.probability;
    public List<IngameDirectionConditionData> list { get; } = [first];
}

/// <summary>The shots of every cut-scene.</summary>
public sealed class IngameDirectionConditionTBL : RowTable<IngameDirectionConditionTBL, IngameDirectionConditionData>
{
    readonly Dictionary<string, List<IngameDirectionConditionGroup>> dicData = [];

    IngameDirectionConditionTBL() { }

    protected override int Rows => dicData.Count;

    protected override IngameDirectionConditionData Read(Cells c) => new(c);

    /// <summary>
    /// Rows of one cut-scene with links 1, 1 and 2 make two groups, the first with two shots. Both
    /// levels are made when first needed, and groups keep the order in which their links first
    /// appear.
    /// </summary>
    public override void AddData(IngameDirectionConditionData data)
    {
        if (!dicData.TryGetValue(data.type, out var groups))
            dicData.Add(data.type, groups = []);
        if (groups.Find(group => group.link == data.directionLink) is { } group)
            group.list.Add(data);
        else
            groups.Add(new(data));
    }

    public override void Destroy() => dicData.Clear();

    public static IReadOnlyDictionary<string, List<IngameDirectionConditionGroup>> all => Inst.dicData;

    /// <summary>
    /// An unknown cut-scene gives null without a report.
    /// </summary>
    public static List<IngameDirectionConditionGroup>? GetData(string type) => Inst.dicData.GetValueOrDefault(type);
}

/// <summary>How long a fixed step of a match lasts and from when it may be skipped.</summary>
public sealed class IngameDirectionInfoData(Cells c)
{
    public readonly IngameDirectionInfo type = c.EnumByName<IngameDirectionInfo>();
    public readonly float playTime = c.Float();
    public readonly float skipDelayTime = c.Float();
    public readonly bool isPersonalSkip = c.Int() > 0;
}

/// <summary>The times of the fixed steps; the last row of a step holds.</summary>
public sealed class IngameDirectionInfoTBL : TableBase<IngameDirectionInfoTBL>
{
    readonly IngameDirectionInfoData?[] datas = new IngameDirectionInfoData?[(int)IngameDirectionInfo.Max];

    IngameDirectionInfoTBL() { }

    protected override int Rows => datas.Length;

    protected override bool AddLine(Cells cells) => AddData(new(cells));

    bool AddData(IngameDirectionInfoData data)
    {
        // Max is a member too but has no slot; without this test it would index past the array.
        if (data.type is >= 0 and < IngameDirectionInfo.Max)
        {
            datas[(int)data.type] = data;
            return true;
        }
        Table.Log.Error("{0} : type({1}, {2}) add failed!", this, (int)data.type, data.type);
        return false;
    }

    public override void Destroy() => Array.Clear(datas);

    /// <summary>
    /// A step outside the enum and one without a row are treated alike: both are reported and give
    /// null, which the two public methods turn into 0.
    /// </summary>
    static IngameDirectionInfoData? GetData(IngameDirectionInfo type)
    {
        var row = type is >= 0 and < IngameDirectionInfo.Max ? Inst.datas[(int)type] : null;
        if (row == null)
            Missing("type({1}) is not exists!", type);
        return row;
    }

    public static float GetPlayTime(IngameDirectionInfo type) => GetData(type)?.playTime ?? 0;

    public static float GetSkipDelayTime(IngameDirectionInfo type) => GetData(type)?.skipDelayTime ?? 0;
}

/// <summary>Which cut-scenes play at which graphics quality. Unknown names are skipped.</summary>
public sealed class IngameDirectionActiveTBL : TableBase<IngameDirectionActiveTBL>
{
    const int none = -1;

    readonly int[] values = new int[(int)IngameDirectionType.Max];

    IngameDirectionActiveTBL() => Destroy();

    protected override int Rows => values.Length;

    protected override bool AddLine(Cells cells)
    {
        // For an unknown name the number is left unread and the row is still reported as accepted.
        if (Enum.TryParse<IngameDirectionType>(cells.Text(), out var type))
            AddData(type, cells.Int());
        return true;
    }

    void AddData(IngameDirectionType type, int value) => values[(int)type] = value;

    public override void Destroy() => Array.Fill(values, none);

    /// <summary>
    /// A cut-scene without a row gives -1, which IsActive treats as always playing. Of the limiting
    /// numbers, 2 asks for a quality number above 1 and 3 for one above 0, so lower settings have
    /// the higher numbers.
    /// </summary>
    static int GetData(IngameDirectionType type) => type is >= 0 and < IngameDirectionType.Max ? Inst.values[(int)type] : none;

    /// <summary>1 plays at no quality, 2 at the lowest, 3 at all but the highest, any other number always.</summary>
    public static bool IsActive(IngameDirectionType type, Option.Graphic.Quality quality) =>
        GetData(type) switch
        {
            var value and >= 1 and <= 3 => (int)quality > 3 - value,
            _ => true,
        };
}
