namespace Season;

/// <summary>One group of the standings, in the order of its last ranking.</summary>
public sealed class TeamRanking(int capacity)
{
    public readonly List<TeamRankInfo> teamRanks = new(Math.Max(Config.maxRankCount, capacity));

    int teamCount => teamRanks.Count;

    public void Clear() => teamRanks.Clear();

    public void Add(TeamRankInfo team) => teamRanks.Add(team);

    public void Remove(TeamRankInfo team) => teamRanks.Remove(team);

    public TeamRankInfo? Find(int tID) => teamRanks.Find(team => team.teamTID == tID);

    public TeamRankInfo? At(int index) => teamRanks.ElementAtOrDefault(index);

    /// <summary>Teams with the same record share a rank.</summary>
    public bool ApplyRanking() => Rank(static (left, right) => TeamRankInfo.CompareByGameRecords(left, right) == 0);

    public bool ApplyUniqueRank() => Rank(static (_, _) => false);

    bool Rank(Func<TeamRankInfo, TeamRankInfo, bool> areLevel)
    {
        teamRanks.Sort(TeamRankInfo.CompareByGameRecordsEx);
        foreach (var (team, rank) in Ranks.Of(teamRanks, areLevel))
            team.ApplyTeamRanking(teamRanks[0], rank);
        return teamCount > 0;
    }

    public bool ApplyGameBehind()
    {
        teamRanks.Sort(TeamRankInfo.CompareByTeamRanking);
        foreach (var team in teamRanks)
            team.ApplyGameBehind(teamRanks[0]);
        return teamCount > 0;
    }

    /// <summary>Closes the gaps in the ranks and the previous ranks, as after a team was removed.</summary>
    public bool Adjust()
    {
        teamRanks.Sort(TeamRankInfo.CompareByPrevRanking);
        foreach (int i in FirstOfEachRank(static team => team.prevRanking))
            teamRanks[i].ApplyPrevRanking(i + 1);
        teamRanks.Sort(TeamRankInfo.CompareByTeamRanking);
        foreach (int i in FirstOfEachRank(static team => team.ranking))
            teamRanks[i].ApplyTeamRanking(teamRanks[0], i + 1);
        return teamCount > 0;
    }

    List<int> FirstOfEachRank(Func<TeamRankInfo, int> rank) =>
        [.. Enumerable.Range(0, teamCount).Where(i => i == 0 || rank(teamRanks[i]) != rank(teamRanks[i - 1]))];

    // Nothing in the game uses this.

    public TeamRankInfo? FindByRanking(int rankIndex) => teamRanks.Find(team => team.ranking == rankIndex);
}
