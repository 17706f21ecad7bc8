/// <summary>A row that is kept with the columns read so far when one of them is bad.</summary>
public abstract class SpecialMissionRow
{
    /// <summary>
    /// Runs a row's reads as one unit, so that a bad column ends the reading of that row but not
    /// its construction. The constructor returns normally, and Read hands the partly filled row on.
    /// </summary>
    protected static void Guard(Action read)
    {
        try
        {
            read();
        }
        catch (FormatException e)
        {
            // Only FormatException is absorbed here; any other exception still leaves the
            // constructor and reaches whoever is loading the table.
            Table.Log.Error(e.Message);
        }
    }
}

/// <summary>A mission for new and returning users.</summary>
public sealed class SpecialMissionData : SpecialMissionRow
{
    /// <summary>
    /// These can't be readonly, because C# doesn't allow a lambda to assign readonly fields, and
    /// the reads happen inside the one given to Guard.
    /// </summary>
    public int tID,
        type,
        term,
        duration,
        property,
        skip,
        resetDaily,
        title;

    public SpecialMissionData(Cells c) =>
        Guard(() =>
        {
            // The order of the assignments is the order of the columns. If term is bad, tID and
            // type keep what was read, while term and the five fields after it stay 0.
            tID = c.Int();
            type = c.Int();
            term = c.Int();
            duration = c.Int();
            property = c.Int();
            skip = c.Int();
            resetDaily = c.Int();
            title = c.Int();
        });
}

public sealed class SpecialMissionTBL : ListTable<SpecialMissionTBL, SpecialMissionData>
{
    SpecialMissionTBL() { }

    protected override SpecialMissionData Read(Cells c) => new(c);

    public static IReadOnlyList<SpecialMissionData> GetDatas() => Inst.datas;

    public static SpecialMissionData? GetData(int tID) => Find(row => row.tID == tID, "TID({1}) does not exist", tID);
}

/// <summary>A step of a special mission.</summary>
public sealed class SpecialMissionListData : SpecialMissionRow
{
    public int tID,
        sequence,
        codeID,
        arrivePoint,
        titleID,
        descID,
        rewardType,
        openContentsID;
    /// <summary>
    /// Null when this column or one before it could not be read, so code that uses a step's reward
    /// has to allow for that.
    /// </summary>
    public ItemUnit? reward;
    ContentsID link,
        subLink;

    public SpecialMissionListData(Cells c) =>
        Guard(() =>
        {
            tID = c.Int();
            sequence = c.Int();
            codeID = c.Int();
            arrivePoint = c.Int();
            titleID = c.Int();
            descID = c.Int();
            rewardType = c.Int();
            reward = c.Item();
            openContentsID = c.Int();
            // Read last, so a bad number in an earlier column leaves both links at the enum's zero
            // value, even if their own columns are good.
            link = c.EnumByNumber<ContentsID>();
            subLink = c.EnumByNumber<ContentsID>();
        });
}

public sealed class SpecialMissionListTBL : ListTable<SpecialMissionListTBL, SpecialMissionListData>
{
    SpecialMissionListTBL() { }

    protected override SpecialMissionListData Read(Cells c) => new(c);

    /// <summary>
    /// Gives the steps in table order, without sorting by sequence; an unknown mission gives an
    /// empty list.
    /// </summary>
    public static List<SpecialMissionListData> GetDatas(int tid) => Inst.datas.FindAll(row => row.tID == tid);

    /// <summary>
    /// A step is identified by mission and sequence together, since sequence numbers may repeat
    /// between missions. The first match is returned.
    /// </summary>
    public static SpecialMissionListData? GetData(int tid, int seq) =>
        Find(row => row.sequence == seq && row.tID == tid, "TID({1}) does not exist", tid);
}

/// <summary>Which achievement counts for a step of a special mission.</summary>
public sealed class SpecialMissionCodeData : SpecialMissionRow
{
    public int tID,
        CodeID,
        achievementID,
        achievementPoint,
        achievementTitle;

    public SpecialMissionCodeData(Cells c) =>
        Guard(() =>
        {
            // A bad achievementID leaves tID and CodeID set and the last three fields at 0.
            tID = c.Int();
            CodeID = c.Int();
            achievementID = c.Int();
            achievementPoint = c.Int();
            achievementTitle = c.Int();
        });
}

public sealed class SpecialMissionCodeTBL : ListTable<SpecialMissionCodeTBL, SpecialMissionCodeData>
{
    SpecialMissionCodeTBL() { }

    protected override SpecialMissionCodeData Read(Cells c) => new(c);
}
