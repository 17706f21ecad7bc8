/*
 * Gathers the batter and pitcher records of a league's teams and sorts them by any record type on
 * request. Init sets the team manager and the number of top ranks, and RefreshPlayerRecRanking
 * then takes in the records and has the top rankers worked out from them. The ranking queries
 * filter and sort the gathered records at each call, whereas GetTopPlayers reads what the last
 * refresh prepared.
 */
using RecType = UnitS.Record.Type;

namespace Season;

/// <summary>Ranks the regular-season records of one league; a league below 1 stands for all.</summary>
public sealed class PlayerRecRanking(int league)
{
    public readonly int league = league;
    readonly RecordTopRankers topRankers = new();

    TeamManager? teamMgr { get; set; }
    List<BatterRecord> batterRecords { get; set; } = [];
    List<PitcherRecord> pitcherRecords { get; set; } = [];

    bool isValid => topRankers.isValid;

    /// <summary>
    /// Teams come in the order of their numbers, so the gathered records do not depend on the order
    /// in which the manager keeps its teams.
    /// </summary>
    IEnumerable<Team> teams => (teamMgr?.FindTeams(league) ?? []).OrderBy(static team => team.teamTID);

    public void Init(TeamManager teamMgr, int topRanking)
    {
        Clear();
        this.teamMgr = teamMgr;
        // Has to follow Clear, which also clears the top rankers.
        topRankers.Init(topRanking);
    }

    public void Clear()
    {
        ClearPlayerRecRanking();
        teamMgr = null;
        topRankers.Clear();
    }

    public void ClearPlayerRecRanking()
    {
        (batterRecords, pitcherRecords) = ([], []);
        topRankers.ClearTopRankers();
    }

    public void RefreshPlayerRecRanking(int userTeamTID, bool isForce)
    {
        // Validity is that of the top rankers; while they are valid, new games show up only after
        // a forced refresh or a clearing.
        if (isValid && !isForce)
            return;
        RefreshBatterRecords();
        RefreshPitcherRecords();
        // The top rankers are handed this ranking, so both record lists must be up to date before
        // the call.
        topRankers.RefreshTopRankers(this, userTeamTID);
    }

    /// <summary>
    /// The list is filled at once, so a record that a team adds later is missing until the next
    /// refresh.
    /// </summary>
    void RefreshBatterRecords() => batterRecords = [.. Present(static team => team.recordInfo.batterRecords)];

    void RefreshPitcherRecords() => pitcherRecords = [.. Present(static team => team.recordInfo.pitcherRecords)];

    /// <summary>Without those whose cards the user no longer has.</summary>
    IEnumerable<T> Present<T>(Func<Team, List<T>> records)
        where T : IRecord => teams.SelectMany(records).Where(static record => !Utility.IsUnExistsCard(record));

    /// <summary>
    /// A team that cannot be found counts as 0 games, and a single bat or out is then enough to
    /// qualify.
    /// </summary>
    int TeamGames(IRecord record) => teamMgr?.FindTeam(record.teamTID)?.rankInfo.gameCount ?? 0;

    public List<BatterRecord> GetBatterRecordRanking(RecType type, bool isRequireBats, bool isSkipValidCheck)
    {
        // The number must be more than games times the factor: if the factor were 3, a player
        // after 10 games would need 31 bats, and 30 would not do.
        var ranked = batterRecords
            .Where(record => !isRequireBats || record[BatterRecord.Type.Bat] > TeamGames(record) * Config.regulationsBats)
            .Where(record => isSkipValidCheck || Manage.Record.Utility.IsValidBatterRecord(type, record));
        return Sorted(type, ranked, Manage.Record.Utility.BatterOrder(type));
    }

    public List<PitcherRecord> GetPitcherRecordRanking(RecType type, bool isRequireInning, bool isSkipValidCheck)
    {
        // Innings are measured in outs, and here too a pitcher exactly at the limit is left out.
        var ranked = pitcherRecords
            .Where(record => !isRequireInning || record[PitcherRecord.Type.Outs] > TeamGames(record) * Config.regulationsOuts)
            .Where(record => isSkipValidCheck || Manage.Record.Utility.IsValidPitcherRecord(type, record));
        return Sorted(type, ranked, Manage.Record.Utility.PitcherOrder(type));
    }

    static List<T> Sorted<T>(RecType type, IEnumerable<T> records, Comparison<T>? order)
        where T : IRecord
    {
        // The filters run here, and the new list can be sorted without disturbing the gathered
        // records.
        var list = records.ToList();
        // An empty result is logged but still returned as an empty list, never as null.
        if (list.Count == 0)
            Log.Warning("{0} rank is failed!", type);
        // List.Sort may swap equal entries, so the unique number settles ties and the same records
        // come out in the same order each time. Without an order for the type they stay in team
        // order.
        if (order != null)
            list.Sort((left, right) => order(left, right) is not 0 and var first ? first : left.uniqueID.CompareTo(right.uniqueID));
        return list;
    }

    public List<TopRankerInfo>? GetTopPlayers(RecType recType, bool isBatter, int rankerCount) =>
        isBatter ? topRankers.GetTopRankBattersOfType(recType, rankerCount) : topRankers.GetTopRankPitchersOfType(recType, rankerCount);

    // Nothing in the game uses these.

    public RecordTopRankers recTopRankers => topRankers;

    /// <summary>His position from 1, not shared with equals; 0 when he is not ranked.</summary>
    public int GetRankingByBatterRecord(RecType type, int playerTID, int teamTID) =>
        GetBatterRecordRanking(type, isRequireBats: false, isSkipValidCheck: false)
            .FindIndex(record => record.cardTID == playerTID && record.teamTID == teamTID) + 1;

    public int GetRankingByPitcherRecord(RecType type, int playerTID, int teamTID) =>
        GetPitcherRecordRanking(type, isRequireInning: false, isSkipValidCheck: false)
            .FindIndex(record => record.cardTID == playerTID && record.teamTID == teamTID) + 1;

    public TopRankerInfo? GetTopPlayer(RecType recType, bool isBatter) =>
        isBatter ? topRankers.GetFirstRankBatter(recType) : topRankers.GetFirstRankPitcher(recType);
}
