/*
 * Holds the attendance events: whom each is for and its cost, how it is described, and what it
 * gives on each day. The three tables are tied together by attendID. Events are a plain list,
 * descriptions are kept by id, and rewards are nested by id and then term, with the day searched
 * for last. Lookups of a single row can return null for an unknown id, so callers have to check.
 */
using Attendance;

/// <summary>An attendance event that can run, for whom, and what it costs.</summary>
public sealed class AttendActiveData(Cells c)
{
    public readonly int attendGroup = c.Int();
    public readonly int attendID = c.Int();
    public readonly AttendType attendType = c.EnumByNumber<AttendType>();
    public readonly int attendBuyType = c.Int();
    public readonly int attendBuyCost = c.Int();
}

/// <summary>The attendance events.</summary>
public sealed class AttendActiveTBL : ListTable<AttendActiveTBL, AttendActiveData>
{
    /// <summary>The track for achievers runs once for each time that this many achievement levels have been claimed.</summary>
    public const int achievementLevelsPerRun = 20;

    AttendActiveTBL() { }

    protected override AttendActiveData Read(Cells c) => new(c);

    /// <summary>
    /// Builds a new list on each call and leaves out the events for first-time payers. Those rows
    /// stay in the table, and GetData still finds them by id.
    /// </summary>
    public static List<AttendActiveData> GetDatas() => Inst.datas.FindAll(row => row.attendType != AttendType.FirstPaidUser);

    public static AttendActiveData? GetData(int attendID) =>
        Find(row => row.attendID == attendID, "attendID({1}) data does not exist", attendID);
}

/// <summary>How an attendance event is called and shown.</summary>
public sealed class AttendListData(Cells c)
{
    public readonly int attendID = c.Int();
    public readonly int attendDurationDay = c.Int();
    public readonly int attendRepeat = c.Int();
    readonly int titleStringID = c.Int();
    readonly int descStringID = c.Int();
    public readonly string bannerImgName = c.Text();

    /// <summary>
    /// The row keeps only the string's id; the text is looked up at each read of the property.
    /// </summary>
    public string title => Manage.Utility.GetString(titleStringID);
    public string desc => Manage.Utility.GetString(descStringID);
    /// <summary>
    /// Asks AssetManager at each read, so code that needs the texture repeatedly should hold on to
    /// the result.
    /// </summary>
    public Texture? bannerTexture => AssetManager.LoadAsset<Texture>("Texture/Banner", bannerImgName, true);
}

/// <summary>The descriptions of attendance events; the first of an id holds.</summary>
public sealed class AttendListTBL : KeyedTable<AttendListTBL, int, AttendListData>
{
    AttendListTBL() { }

    protected override AttendListData Read(Cells c) => new(c);

    protected override int Key(AttendListData row) => row.attendID;

    protected override bool KeepsFirst => true;

    public static AttendListData? GetData(int attendID) => Find(attendID, "attendID({1}) Dic does not exist");
}

/// <summary>The reward of one day.</summary>
public sealed class AttendItemData(Cells c)
{
    public readonly int attendID = c.Int();

    /// <summary>The cycle of a repeating event.</summary>
    public readonly int term = c.Int();
    public readonly int attendDay = c.Int();
    public readonly ItemUnit attendReward = c.Item();
    public readonly ItemUnit attendRewardEx = c.Item();
}

/// <summary>The rewards of attendance, by event and term.</summary>
public sealed class AttendItemTBL : RowTable<AttendItemTBL, AttendItemData>
{
    /// <summary>
    /// Event id, then term, then the days in the order in which they were added.
    /// </summary>
    readonly Dictionary<int, Dictionary<int, List<AttendItemData>>> dicData = [];

    AttendItemTBL() { }

    /// <summary>
    /// Counts events, not reward rows: one event with 2 terms of 7 days adds 14 rows but counts as
    /// 1.
    /// </summary>
    protected override int Rows => dicData.Count;

    protected override AttendItemData Read(Cells c) => new(c);

    public override void AddData(AttendItemData row)
    {
        // The new dictionary is assigned to terms inside the Add call, so the lines below fill the
        // very object that was stored. The list of days is made the same way. A repeated day is
        // not rejected; both rows are kept.
        if (!dicData.TryGetValue(row.attendID, out var terms))
            dicData.Add(row.attendID, terms = []);
        if (!terms.TryGetValue(row.term, out var days))
            terms.Add(row.term, days = []);
        days.Add(row);
    }

    /// <summary>
    /// Drops the outer entries only; a dictionary or list handed out earlier keeps its contents.
    /// </summary>
    public override void Destroy() => dicData.Clear();

    public static IReadOnlyDictionary<int, Dictionary<int, List<AttendItemData>>> all => Inst.dicData;

    public static Dictionary<int, List<AttendItemData>>? GetDic(int attendID)
    {
        if (Inst.dicData.TryGetValue(attendID, out var terms))
            return terms;
        Missing("attendID({1}) Dic does not exist", attendID);
        return null;
    }

    public static List<AttendItemData>? GetDatas(int attendID, int term)
    {
        // GetDic has already reported the unknown event, so null is passed on without a second
        // report. GetData does the same with the null from here.
        if (GetDic(attendID) is not { } terms)
            return null;
        if (terms.TryGetValue(term, out var days))
            return days;
        Missing("attendID({1}) term({2}) list does not exist", attendID, term);
        return null;
    }

    public static AttendItemData? GetData(int attendID, int term, int attendDay)
    {
        if (GetDatas(attendID, term) is not { } days)
            return null;
        // Takes the first row of that day. For event 3, term 1, day 8 in a term with days 1 to 7,
        // both dictionary lookups succeed, Find gives null, and Missing reports the three numbers.
        return days.Find(day => day.attendDay == attendDay)
            ?? Missing("Term({1}) UserType({2}) Sequence({3}) does not exist", attendID, term, attendDay);
    }
}
