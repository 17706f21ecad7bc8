/*
 * Holds one PlayerPosRanking for each league of a team manager and passes refreshes and clearing
 * on to all of them. Init creates the rankings, which stay empty until RefreshPlayerPosRanking
 * fills them for the ordinary season.
 */
namespace Season;

/// <summary>A position ranking for each league.</summary>
public sealed class PlayerPosRankingEx(int capacity)
{
    readonly List<PlayerPosRanking> posRankings = new(Math.Max(1, capacity));

    public void Init(TeamManager teamMgr)
    {
        // Leagues that already have a ranking are skipped and keep the manager they were given;
        // Clear must come first to change it.
        foreach (int league in teamMgr.leagues.Where(league => GetPosRanking(league) == null))
        {
            posRankings.Add(new(league));
            posRankings[^1].Init(teamMgr);
        }
    }

    public PlayerPosRanking? GetPosRanking(int league) => posRankings.Find(ranking => ranking.league == league);

    public void RefreshPlayerPosRanking(int difficulty, bool isForce) =>
        posRankings.ForEach(ranking => ranking.RefreshPlayerPosRanking(difficulty, isForce, false));

    /// <summary>
    /// Empties the lists but keeps the rankings and their manager, so a refresh can fill them again
    /// without Init.
    /// </summary>
    public void ClearPlayerPosRanking()
    {
        foreach (var ranking in posRankings)
        {
            ranking.ClearPlayerPosList();
            ranking.ClearPlayerPosExList();
        }
    }

    public void Clear()
    {
        posRankings.ForEach(static ranking => ranking.Clear());
        posRankings.Clear();
    }
}
