/*
 * Keeps a short list of leaders for each batting and pitching title. Init has to come first, as it
 * creates the lists that RefreshTopRankers then fills from the sorted rankings of a
 * PlayerRecRanking, down to the rank given to Init. isValid turns true only at the end of a
 * refresh and false again on each clearing or Init. The getters read the stored lists and compute
 * no ranks themselves, so they show the state of the last refresh.
 */
using static UnitS.Record.Type;
using RecType = UnitS.Record.Type;

namespace Season;

/// <summary>The leaders of one league, category by category.</summary>
public sealed class RecordTopRankers
{
    /// <summary>
    /// Only the types named here and in pitchingTitles get a list. Each needs an order from
    /// Manage.Record.Utility, because the result is taken as non-null and called during the
    /// refresh.
    /// </summary>
    static readonly RecType[] battingTitles = [B_AVG, B_HIT, B_Homerun, B_StealSuccess, B_RBI, B_Runs, B_OBP, B_SLG];
    static readonly RecType[] pitchingTitles = [P_Win, P_Hold, P_Save, P_WHIP, P_Inning, P_PStrikeOut, P_ERA];

    /// <summary>The worst rank that is kept.</summary>
    int topRanking { get; set; }
    List<TopRankers<BatterRecord>> topBattersList { get; set; } = [];
    List<TopRankers<PitcherRecord>> topPitchersList { get; set; } = [];
    public bool isValid { get; private set; }

    /// <summary>
    /// Flattened anew at each use, so a player who leads in three titles appears three times.
    /// </summary>
    IEnumerable<TopRankerInfo> batters => topBattersList.SelectMany(static list => list.rankers);
    IEnumerable<TopRankerInfo> pitchers => topPitchersList.SelectMany(static list => list.rankers);

    public void Init(int ranking)
    {
        (isValid, topRanking) = (false, ranking);
        topBattersList = [];
        topPitchersList = [];
        foreach (var type in battingTitles)
            topBattersList.Add(new(type, Sort.Players.IsRequireBats(type), Manage.Record.Utility.BatterOrder(type)!));
        foreach (var type in pitchingTitles)
            topPitchersList.Add(new(type, Sort.Players.IsRequireInning(type), Manage.Record.Utility.PitcherOrder(type)!));
    }

    /// <summary>
    /// Drops the lists themselves, so Init is needed before the next refresh can fill anything.
    /// ClearTopRankers only empties them and keeps their types and orders.
    /// </summary>
    public void Clear() => (isValid, topBattersList, topPitchersList) = (false, [], []);

    public void ClearTopRankers()
    {
        isValid = false;
        topBattersList.ForEach(static list => list.Clear());
        topPitchersList.ForEach(static list => list.Clear());
    }

    public bool RefreshTopRankers(PlayerRecRanking recRanking, int userTeamTID)
    {
        // Adding only appends, so without this the leaders of the last refresh would stay in front
        // of the new ones.
        ClearTopRankers();
        foreach (var list in topBattersList)
            ApplyTopRankers(list, recRanking.GetBatterRecordRanking(list.recType, list.isRequire, false), userTeamTID);
        foreach (var list in topPitchersList)
            ApplyTopRankers(list, recRanking.GetPitcherRecordRanking(list.recType, list.isRequire, false), userTeamTID);
        isValid = true;
        return true;
    }

    /// <summary>Players share a rank only when their tie-breaks are level too.</summary>
    void ApplyTopRankers<T>(TopRankers<T> topRankers, List<T> sorted, int userTeamTID)
        where T : IRecord
    {
        // Ranks are cut by number and not by head count: with topRanking 3 and ranks that run 1,
        // 2, 3, 3 and then higher, four players are kept. TakeWhile stops at the first rank beyond
        // the limit, so the ranks must never fall along the list.
        var ranked = Ranks.Of(sorted, (left, right) => topRankers.comparison(left, right) == 0);
        foreach (var (record, rank) in ranked.TakeWhile(entry => entry.rank <= topRanking))
            topRankers.Add(record, rank, userTeamTID);
        // Moves the user's players ahead of others with the same rank. Without a team ID above 0
        // the order of the ranking is left as it came.
        if (userTeamTID > 0)
            topRankers.Sort();
    }

    TopRankers<BatterRecord>? GetTopRankBatters(RecType recType) => topBattersList.Find(list => list.recType == recType);

    TopRankers<PitcherRecord>? GetTopRankPitchers(RecType recType) => topPitchersList.Find(list => list.recType == recType);

    /// <summary>
    /// Null both when the type has no list, which is logged, and when its list is empty, which is
    /// not.
    /// </summary>
    public TopRankerInfo? GetFirstRankBatter(RecType recType) => GetTopRankBattersOfType(recType, 1)?.FirstOrDefault();

    public TopRankerInfo? GetFirstRankPitcher(RecType recType) => GetTopRankPitchersOfType(recType, 1)?.FirstOrDefault();

    public List<TopRankerInfo>? GetTopRankBattersOfType(RecType recType, int rankerCount) =>
        First(GetTopRankBatters(recType)?.rankers, recType, rankerCount);

    public List<TopRankerInfo>? GetTopRankPitchersOfType(RecType recType, int rankerCount) =>
        First(GetTopRankPitchers(recType)?.rankers, recType, rankerCount);

    /// <summary>
    /// A missing list gives null and a log entry, an empty one gives an empty list. The result is a
    /// new list, so callers may change it without touching the stored leaders, and a count beyond
    /// the end gives all there are.
    /// </summary>
    static List<TopRankerInfo>? First(List<TopRankerInfo>? rankers, RecType recType, int count)
    {
        if (rankers == null)
            Log.Break("!!!--ERROR--!!!, {0}", recType);
        return rankers?.Take(count).ToList();
    }

    // Nothing in the game uses these.

    public List<TopRankerInfo> GetTopRankInfoOfBatter(long uID) => [.. batters.Where(ranker => ranker.uniqueID == uID)];

    public List<TopRankerInfo> GetTopRankInfoOfPitcher(long uID) => [.. pitchers.Where(ranker => ranker.uniqueID == uID)];

    /// <summary>
    /// Ranks below topRanking were never stored, so a larger limitRanking finds nothing more.
    /// </summary>
    public List<TopRankerInfo> GetTopRankBattersOfTeam(int tID, int limitRanking) =>
        [.. batters.Where(ranker => ranker.teamTID == tID && ranker.ranking <= limitRanking)];

    public List<TopRankerInfo> GetTopRankPitchersOfTeam(int tID, int limitRanking) =>
        [.. pitchers.Where(ranker => ranker.teamTID == tID && ranker.ranking <= limitRanking)];
}
