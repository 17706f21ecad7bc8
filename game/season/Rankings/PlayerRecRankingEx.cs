/*
 * Holds one PlayerRecRanking for each league of a team manager. Init creates them, and
 * RefreshPlayerRecRanking then fills a single league at a time, so each league has to be refreshed
 * before its records are read.
 */
namespace Season;

/// <summary>A record ranking for each league.</summary>
public sealed class PlayerRecRankingEx(int capacity)
{
    public readonly List<PlayerRecRanking> recRankings = new(Math.Max(1, capacity));

    public int leagueCount => recRankings.Count;

    public void Init(TeamManager teamMgr, int topRanking)
    {
        // A league that already has a ranking keeps its manager and its number of top ranks; new
        // values take effect only after Clear.
        foreach (int league in teamMgr.leagues.Where(league => GetRecRanking(league) == null))
        {
            recRankings.Add(new(league));
            recRankings[^1].Init(teamMgr, topRanking);
        }
    }

    public PlayerRecRanking? GetRecRanking(int league) => recRankings.Find(ranking => ranking.league == league);

    /// <summary>
    /// A league without a ranking is passed over silently.
    /// </summary>
    public void RefreshPlayerRecRanking(int userTeamTID, int league, bool isForce) =>
        GetRecRanking(league)?.RefreshPlayerRecRanking(userTeamTID, isForce);

    /// <summary>
    /// The rankings themselves stay, ready for the next refresh; Clear drops them and makes a new
    /// Init necessary.
    /// </summary>
    public void ClearPlayerRecRanking() => recRankings.ForEach(static ranking => ranking.ClearPlayerRecRanking());

    public void Clear()
    {
        recRankings.ForEach(static ranking => ranking.Clear());
        recRankings.Clear();
    }

    // Nothing in the game uses this.

    public PlayerRecRanking? GetRecRankingByIndex(int index) => recRankings.ElementAtOrDefault(index);
}
