/*
 * Reads the record missions, game result rewards and season pass of the simulated league into
 * read-only rows and looks them up. Each row type takes its cells while it is constructed, and
 * each table supplies Read, plus Key where its rows are grouped. Lookups go through the inherited
 * Find and can answer null, which the methods built on them pass on or turn into -1. The step
 * lookups of the season pass rest on After, so they need the rows of a term in rising order of
 * points.
 */
using MissionType = Versus.Mission.Type;

/// <summary>A step of a record mission.</summary>
public sealed class PvPSimulRecordMissionData(Cells c)
{
    const int rewardCount = 2;

    /// <summary>
    /// Field initializers run from top to bottom and each takes the next cells, so the order of
    /// these fields is the order of the columns. Moving one shifts the values of those after it.
    /// </summary>
    public readonly int stringTypeID = c.Int();
    public readonly int stringDescID = c.Int();
    public readonly MissionType type = c.EnumByNumber<MissionType>();
    public readonly int missionClass = c.Int();
    public readonly int recordGoal = c.Int();
    public readonly ItemUnit[] rewards = c.Many(rewardCount, c.Item);
}

/// <summary>The record missions of the simulated league.</summary>
public sealed class PvPSimulRecordMissionTBL : GroupTable<PvPSimulRecordMissionTBL, MissionType, PvPSimulRecordMissionData>
{
    PvPSimulRecordMissionTBL() { }

    protected override PvPSimulRecordMissionData Read(Cells c) => new(c);

    protected override MissionType Key(PvPSimulRecordMissionData row) => row.type;

    public static List<PvPSimulRecordMissionData>? GetList(MissionType missionType) =>
        Find(missionType, "mission type({1}) is not exists!");

    /// <summary>
    /// Picks the first row of the class within the group of its type. An unknown type has already
    /// returned null, so Missing here speaks only of a known type that lacks the class.
    /// </summary>
    public static PvPSimulRecordMissionData? GetData(MissionType missionType, int missionClass)
    {
        if (GetList(missionType) is not { } rows)
            return null;
        return rows.Find(row => row.missionClass == missionClass)
            ?? Missing("mission data({1}, {2}) is not exists!", missionType, missionClass);
    }

    /// <summary>Null beyond the last class, without a log line.</summary>
    public static PvPSimulRecordMissionData? FindData(MissionType missionType, int missionClass) =>
        GetList(missionType)?.Find(row => row.missionClass == missionClass);

    /// <summary>The title of a kind of mission.</summary>
    public static int GetTypeTIDInFirst(MissionType missionType)
    {
        // The first row speaks for the whole group. Without a group the title becomes -1, and that
        // negative number is still returned after the report, so callers must expect it.
        int title = GetList(missionType)?[0].stringTypeID ?? -1;
        if (title < 0)
            Missing("mission data ({1}) is not exists!", missionType);
        return title;
    }
}

/// <summary>An item for a result of a league game.</summary>
public sealed class PvPSimulGameResultRewardData(Cells c)
{
    /// <summary>
    /// Rows give these by number: counting on from Win = 1, Lose is 2 and PerfectGame 13, while
    /// GamePlay is set apart at 20. A member inserted in the middle would change what the existing
    /// rows mean.
    /// </summary>
    public enum RewardType
    {
        Win = 1,
        Lose,
        Hit,
        Homerun,
        RBI,
        Runs,
        StealSuccess,
        Ball4,
        PStrikeOut,
        QS,
        HitForTheCycle,
        NoHitter,
        PerfectGame,
        GamePlay = 20,
    }

    public readonly RewardType rewardType = c.EnumByNumber<RewardType>();
    public readonly ItemUnit item = c.Item();
}

/// <summary>The rewards of league games.</summary>
public sealed class PvPSimulGameResultRewardTBL : ListTable<PvPSimulGameResultRewardTBL, PvPSimulGameResultRewardData>
{
    PvPSimulGameResultRewardTBL() { }

    protected override PvPSimulGameResultRewardData Read(Cells c) => new(c);
}

/// <summary>Points of the season pass for a result of a league game.</summary>
public sealed class PvPSimulSeasonPassPointData(Cells c)
{
    /// <summary>
    /// Uses the enum of the game result rewards, so a number stands for the same result in both
    /// tables.
    /// </summary>
    public readonly PvPSimulGameResultRewardData.RewardType rewardType = c.EnumByNumber<PvPSimulGameResultRewardData.RewardType>();
    public readonly int itemValue = c.Int();
}

/// <summary>How the season pass advances.</summary>
public sealed class PvPSimulSeasonPassPointTBL : ListTable<PvPSimulSeasonPassPointTBL, PvPSimulSeasonPassPointData>
{
    PvPSimulSeasonPassPointTBL() { }

    protected override PvPSimulSeasonPassPointData Read(Cells c) => new(c);

    public PvPSimulSeasonPassPointData? GetData(PvPSimulGameResultRewardData.RewardType rewardType) =>
        Find(row => row.rewardType == rewardType, "PassPointData({1}) is not exists!", rewardType);
}

/// <summary>A step of the season pass: one reward for everybody, one for those who bought the pass.</summary>
public sealed class PvPSimulSeasonPassRewardData(Cells c)
{
    public readonly int passTerm = c.Int();
    /// <summary>
    /// The cast fits 0 to 255. In an unchecked context a larger number keeps only its low eight
    /// bits, so 256 would become 0.
    /// </summary>
    public readonly byte rewardType = (byte)c.Int();
    public readonly int rank = c.Int();
    /// <summary>
    /// The experience that completes the step: once experience equals it, After moves on to the
    /// following step.
    /// </summary>
    public readonly int point = c.Int();
    public readonly ItemUnit item_Free = c.Item();
    public readonly ItemUnit item_Cost = c.Item();
}

/// <summary>The steps of the season pass, by term.</summary>
public sealed class PvPSimulSeasonPassRewardTBL : GroupTable<PvPSimulSeasonPassRewardTBL, int, PvPSimulSeasonPassRewardData>
{
    PvPSimulSeasonPassRewardTBL() { }

    protected override PvPSimulSeasonPassRewardData Read(Cells c) => new(c);

    protected override int Key(PvPSimulSeasonPassRewardData row) => row.passTerm;

    public static List<PvPSimulSeasonPassRewardData>? GetListDataBySeason(int passTerm) => Find(passTerm, "PassTerm({1}) is not exists!");

    /// <summary>The step that is reached next; at the end the last.</summary>
    public static PvPSimulSeasonPassRewardData? GetData(int passTerm, int exp) =>
        GetListDataBySeason(passTerm) is { } rows ? After(rows, exp) : null;

    /// <summary>
    /// The step before the one in progress. With steps at 10, 30 and 60, experience 35 is working
    /// towards 60 and gives the step of 30, as does 70, where the last step stays in progress.
    /// Experience 5 is working towards the first step, so the result is null.
    /// </summary>
    public static PvPSimulSeasonPassRewardData? GetPrevData(int passTerm, int exp)
    {
        if (GetListDataBySeason(passTerm) is not { } rows)
            return null;
        int at = rows.FindIndex(row => row.point == After(rows, exp).point);
        return at > 0 ? rows[at - 1] : null;
    }

    /// <summary>
    /// Applies After twice, the second time from the points of the step in progress. With steps at
    /// 10, 30 and 60, experience 5 finds 10 and then 30. From 30 upward both calls end at 60, so
    /// the last step is then its own next.
    /// </summary>
    public static PvPSimulSeasonPassRewardData? GetNextData(int passTerm, int exp) =>
        GetListDataBySeason(passTerm) is { } rows ? After(rows, After(rows, exp).point) : null;

    /// <summary>
    /// The rank of the step in progress, not of the last one completed; -1 if the term has no rows.
    /// </summary>
    public static int GetRank(int passTerm, int exp) => GetData(passTerm, exp)?.rank ?? -1;

    /// <summary>
    /// The comparison is strict, so a step whose points are exactly reached counts as done. The
    /// first match is the nearest step only while points rise along the list, and the fallback to
    /// the last row needs a list that is not empty.
    /// </summary>
    static PvPSimulSeasonPassRewardData After(List<PvPSimulSeasonPassRewardData> rows, int point) =>
        rows.Find(row => row.point > point) ?? rows[^1];
}
