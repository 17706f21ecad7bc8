namespace Season;

/// <summary>The derby's entrants: the home-run leaders of each league, and always the user's best hitter.</summary>
public sealed class HomerunRankers(int maxCount)
{
    readonly int maxCount = maxCount;

    /// <summary>In the order of their seeds.</summary>
    public readonly List<BatterRecord> rankers = new(maxCount);

    public bool isValid => rankers.Count == maxCount;

    public bool Apply(PlayerRecRankingEx rankingEx, int userTeamTID, int userTeamLeague)
    {
        rankers.Clear();
        bool isUserRanker = false;
        foreach (var ranking in rankingEx.recRankings)
            OnPickRanker(ranking, maxCount / rankingEx.leagueCount, userTeamTID, userTeamLeague, ref isUserRanker);
        rankers.Sort(BatterRecord.CompareByHomerun);
        if (rankers.Count < maxCount)
            return Log.Fail("[HR] hr-rankers lack! : {0}/{1}", rankers.Count, maxCount);
        return isUserRanker || Log.Fail("[HR] user's hr-ranker is not exists!");
    }

    void OnPickRanker(PlayerRecRanking ranking, int pickCount, int userTeamTID, int userTeamLeague, ref bool isUserRanker)
    {
        ranking.RefreshPlayerRecRanking(userTeamTID, false);
        var hitters = ranking.GetBatterRecordRanking(UnitS.Record.Type.B_Homerun, isRequireBats: false, isSkipValidCheck: true);
        var own = hitters.Where(record => record.teamTID == userTeamTID && !Utility.IsUnExistsCard(record));
        if (ranking.league == userTeamLeague && own.Concat(WithoutRecord(userTeamTID)).Any(AddRanker))
        {
            isUserRanker = true;
            pickCount--;
        }
        for (int i = 0; i < hitters.Count && pickCount > 0; i++)
            if (hitters[i].teamTID != userTeamTID && AddRanker(hitters[i]))
                pickCount--;
    }

    /// <summary>The user's batters by power. They are needed when every batter with a record has left the team.</summary>
    static IEnumerable<BatterRecord> WithoutRecord(int userTeamTID) =>
        UserInfo
            .Inst.team.players.GetRosterBatters()
            .OrderByDescending(static card => card.GetStat(PlayerStat.B_Power))
            .Select(card => new BatterRecord(card.cardUID, card.cardTID, userTeamTID));

    /// <summary>Refuses pitchers, unknown cards and those who are entered already.</summary>
    bool AddRanker(BatterRecord record)
    {
        if (!IsExistPlayerByPlayerTBL(record) || IsExistsPlayer(record))
            return false;
        // A record's own position is that of his first game, which may have been on the bench.
        if (Manage.Utility.GetPlayerMainPosition(record.cardTID) > PlayerPosition.RF)
            return false;
        rankers.Add(record);
        return true;
    }

    bool IsExistsPlayer(BatterRecord record) =>
        rankers.Exists(other => (other.teamTID, other.cardTID, other.uniqueID) == (record.teamTID, record.cardTID, record.uniqueID));

    static bool IsExistPlayerByPlayerTBL(BatterRecord record) => PlayerTBL.GetData(record.cardTID) != null;

    // Nothing in the game uses these.

    BatterRecord? GetRankerByIndex(int index) => rankers.ElementAtOrDefault(index);

    public BatterRecord? GetRankerByTeam(int teamTID) => GetRankerByTaem(teamTID, out _);

    BatterRecord? GetRankerByTaem(int teamTID, out int index)
    {
        index = rankers.FindIndex(record => record.teamTID == teamTID);
        return GetRankerByIndex(index);
    }
}
