namespace Season;

/// <summary>Season teams, in the order in which they were made.</summary>
public sealed class TeamManager(int capacity)
{
    public readonly List<Team> teams = new(Math.Max(10, capacity));

    public bool isValid => teams.Count > 0;

    public void Clear() => teams.Clear();

    /// <summary>Adds the teams of a difficulty, and their lines to the standings. False when it has none.</summary>
    public bool AddSeasonTeams(int difficulty, int userTeamTID, TeamRankingEx standings)
    {
        if (SeasonLineupTBL.GetData(difficulty) is not { } lineups)
            return false;
        foreach (int teamTID in lineups.teams.Select(static lineup => lineup.teamTID))
        {
            var row = TeamInfoTBL.GetData(teamTID);
            bool isUser = teamTID == userTeamTID;
            var team = new Team(teamTID, isUser ? 0 : 1, row?.leagueID ?? 1, row?.divisionID ?? 1, isUser);
            teams.Add(team);
            standings.Add(team.rankInfo, Config.maxRankCount, Config.isDivisionRank);
        }
        return true;
    }

    public Team? FindTeam(int tID) => teams.Find(team => team.teamTID == tID);

    public Team? FindTeamBySeedNo(int seedNo) => teams.Find(team => team.seedNo == seedNo);

    public Team? FindUserTeam() => teams.Find(static team => team.isUserTeam);

    public List<Team> FindTeams(int league, int division) => teams.FindAll(team => team.league == league && team.division == division);

    /// <summary>A league below 1 stands for all.</summary>
    public List<Team> FindTeams(int league) => teams.FindAll(team => league < 1 || team.league == league);

    /// <summary>In the order in which they first occur.</summary>
    public IEnumerable<int> leagues => teams.Select(static team => team.league).Distinct();

    // Nothing in the game uses these.

    public Team? FindTeamByRank(int rank) => teams.Find(team => team.ranking == rank);

    public int teamCount => teams.Count;

    public void AddTeam(Team? team)
    {
        if (team != null)
            teams.Add(team);
    }

    public void RemoveTeam(Team? team)
    {
        if (team != null)
            teams.Remove(team);
    }
}
