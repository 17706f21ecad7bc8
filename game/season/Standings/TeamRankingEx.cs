/*
 * Sorts teams into groups by league and division and passes ranking calls on to each group, so
 * that ranks and gaps are counted within one group only. Groups come into being when their first
 * team is added, and Clear drops them all.
 */
namespace Season;

/// <summary>The standings: a ranked group for each division.</summary>
public sealed class TeamRankingEx(int capacity)
{
    sealed class RankGroup(int league, int division, int capacity)
    {
        public readonly int league = league;

        /// <summary>0 for the whole league.</summary>
        public readonly int division = division;
        public readonly TeamRanking teamRanking = new(capacity);
    }

    readonly List<RankGroup> groupList = new(Math.Max(1, capacity));

    public void Clear() => groupList.Clear();

    public void Add(TeamRankInfo team, int capacity, bool isDivisionRank)
    {
        // The flag and the capacity matter only when no group matches. With the flag off, the
        // first team of league 1 makes group (1, 0), and later teams of that league join it
        // whatever their division.
        var group = Find(team.league, team.division);
        if (group == null)
            groupList.Add(group = new(team.league, isDivisionRank ? team.division : 0, capacity));
        group.teamRanking.Add(team);
    }

    public void Remove(TeamRankInfo team) => GetRanking(team.league, team.division)?.Remove(team);

    RankGroup? Find(int league, int division) =>
        groupList.Find(group => group.league == league && (group.division == 0 || group.division == division));

    public TeamRanking? GetRanking(int league, int division) => Find(league, division)?.teamRanking;

    public void ApplyRanking() => groupList.ForEach(static group => group.teamRanking.ApplyRanking());

    public void ApplyUniqueRank() => groupList.ForEach(static group => group.teamRanking.ApplyUniqueRank());

    // Nothing in the game uses this.
    public void ApplyGameBehind() => groupList.ForEach(static group => group.teamRanking.ApplyGameBehind());
}
