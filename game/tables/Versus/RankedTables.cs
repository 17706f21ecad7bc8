using Versus;

/// <summary>A grade of ranked players.</summary>
public sealed class PvPActionGradeData(Cells c)
{
    public readonly int grade = c.Int();
    public readonly int gradeStringID = c.Int();
    public readonly string imageName = c.Text();
    public readonly int minPoint = c.Int();
    public readonly int maxPoint = c.Int();

    /// <summary>From 1: the lowest rank that still gets this row; below 0: the row is for all.</summary>
    public readonly int limitPlayerCount = c.Int();
    public readonly int nextSeasonGrade = c.Int();
    public readonly int nextSeasonRankPoint = c.Int();
    public readonly int minPointForUI = c.Int();
    public readonly int maxPointForUI = c.Int();
    public readonly int fxCode = c.Int();
}

/// <summary>The grades of ranked players.</summary>
public sealed class PvPActionGradeTBL : ListTable<PvPActionGradeTBL, PvPActionGradeData>
{
    PvPActionGradeTBL() { }

    /// <summary>Where the gauge of the highest grade ends.</summary>
    public static int MaxPoint => Inst.datas.Select(static row => row.maxPointForUI).DefaultIfEmpty().Max();

    protected override PvPActionGradeData Read(Cells c) => new(c);

    public static PvPActionGradeData? GetData(int rankPoint, int rankNo)
    {
        var rows = Inst.datas.FindAll(row => row.minPoint <= rankPoint && rankPoint <= row.maxPoint);
        return rows.Count == 1
            ? rows[0]
            : rows.Find(row => row.limitPlayerCount >= Math.Max(1, rankNo))
                ?? rows.Find(row => row.limitPlayerCount < 0)
                ?? Missing("Grade (Point : {1}) is not exists!", rankPoint);
    }
}

/// <summary>What a band of ranks earns each week; an empty pair gives a unit without an item.</summary>
public sealed class PvPActionWeeklyRewardData(Cells c)
{
    const int rewardCount = 4;

    public readonly RankType type = c.EnumByNumber<RankType>();
    public readonly int minRank = c.Int();
    public readonly int maxRank = c.Int();
    public readonly ItemUnit[] rewards = c.Many(rewardCount, c.Item);
}

/// <summary>The weekly rewards of ranked players.</summary>
public sealed class PvPActionWeeklyRewardTBL : GroupTable<PvPActionWeeklyRewardTBL, RankType, PvPActionWeeklyRewardData>
{
    PvPActionWeeklyRewardTBL() { }

    protected override int Rows => datas.Count;

    protected override PvPActionWeeklyRewardData Read(Cells c) => new(c);

    protected override RankType Key(PvPActionWeeklyRewardData row) => row.type;

    public static List<PvPActionWeeklyRewardData>? GetList(RankType type) => Find(type, "RewardData type({1}) is not exists!");

    public static PvPActionWeeklyRewardData? GetData(RankType type, int rank)
    {
        if (GetList(type) is not { } rows)
            return null;
        return rows.Find(row => row.minRank <= rank && rank <= row.maxRank) ?? Missing("RewardData({1}, {2}) is not exists!", type, rank);
    }
}
