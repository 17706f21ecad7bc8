/// <summary>A daily mission of a mission season.</summary>
public sealed class MissionDailyData(Cells c)
{
    public readonly int tID = c.Int();
    public readonly int seasonNo = c.Int();
    public readonly int nameID = c.Int();
    public readonly int descID = c.Int();
    public readonly int type = c.Int();
    public readonly int condition = c.Int();
    public readonly ItemUnit reward = c.Item();
    public readonly string iconName = c.Text();
    public readonly ContentsID link = c.EnumByNumber<ContentsID>();
    public readonly ContentsID subLink = c.EnumByNumber<ContentsID>();

    /// <summary>
    /// type stays the raw number of the sheet, so the enum member is cast to int for the
    /// comparison.
    /// </summary>
    public bool isEnd => type == (int)Mission.MissionKind.End;
}

/// <summary>The daily missions.</summary>
public sealed class MissionDailyTBL : ListTable<MissionDailyTBL, MissionDailyData>
{
    MissionDailyTBL() { }

    protected override MissionDailyData Read(Cells c) => new(c);

    /// <summary>Seasons count from 1.</summary>
    public static int seasonCount => Inst.datas.Count == 0 ? 0 : Inst.datas.Max(static row => row.seasonNo);

    /// <summary>
    /// An unknown season gives an empty list, not null, and nothing is reported. The list is new on
    /// each call, so changing it leaves the table as it was.
    /// </summary>
    public static List<MissionDailyData> GetDatas(int seasonNo) => Inst.datas.FindAll(row => row.seasonNo == seasonNo);

    public static MissionDailyData? GetData(int tID) => Find(row => row.tID == tID, "TID({1}) does not exist", tID);
}

/// <summary>An achievement: its place in the tree, and the goal and reward of each of its levels.</summary>
public sealed class MissionAchievementData(Cells c)
{
    /// <summary>
    /// Also sets how many columns are read for conditions and rewards. Raising it to 6 makes each
    /// row take one more number and one more item, so the sheet has to grow with it.
    /// </summary>
    public const int MAX_LEVEL = 5;

    public readonly int tID = c.Int();

    /// <summary>By <see cref="Mission.Group"/>.</summary>
    public readonly int[] groups = c.Many((int)Mission.Group.MAX, c.Int);
    /// <summary>
    /// The groups before this take as many columns as the value of Mission.Group.MAX. A member
    /// added before MAX without a number of its own therefore moves this column and those after it.
    /// </summary>
    public readonly int smallName = c.Int();
    public readonly int desc = c.Int();
    public readonly int type = c.Int();
    /// <summary>
    /// The sheet lists all five conditions first and then all five rewards, not in pairs. The two
    /// arrays share their index: conditions[2] belongs with rewards[2].
    /// </summary>
    public readonly int[] conditions = c.Many(MAX_LEVEL, c.Int);
    public readonly ItemUnit[] rewards = c.Many(MAX_LEVEL, c.Item);
    public readonly string largeIcon = c.Text();
    public readonly int largeName = c.Int();
    public readonly string middleIcon = c.Text();
    public readonly int middleName = c.Int();
}

/// <summary>The achievements.</summary>
public sealed class MissionAchievementTBL : ListTable<MissionAchievementTBL, MissionAchievementData>
{
    MissionAchievementTBL() { }

    protected override MissionAchievementData Read(Cells c) => new(c);

    public static IReadOnlyList<MissionAchievementData> GetDatas() => Inst.datas;
}
