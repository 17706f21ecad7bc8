namespace Match;

/// <summary>The set-ups of the teams of a match, at most one for each user code and side.</summary>
public sealed class TeamManager
{
    List<TeamInfo> gameTeams { get; } = [];

    public TeamInfo? awayTeam => GetTeam(FieldType.Away);
    public TeamInfo? homeTeam => GetTeam(FieldType.Home);
    public int awayTeamTID => awayTeam?.teamTID ?? 0;
    public int homeTeamTID => homeTeam?.teamTID ?? 0;

    public bool Initialize()
    {
        Cleanup();
        return true;
    }

    public void Destroy() => Cleanup();

    void Cleanup() => gameTeams.Clear();

    public void AddTeam(TeamInfo? team)
    {
        if (team == null)
            return;
        // A user id may equal the club id of the computer team that he meets.
        gameTeams.RemoveAll(other => other.userCode == team.userCode && other.fieldType == team.fieldType);
        gameTeams.Add(team);
    }

    public TeamInfo? GetTeam(int userCode) => gameTeams.Find(team => team.userCode == userCode);

    public TeamInfo? GetTeam(FieldType type) => gameTeams.Find(team => team.fieldType == type);

    public TeamInfo? GetAITeam() => gameTeams.Find(static team => !team.myTeam);

    public TeamInfo? GetUserTeam() => gameTeams.Find(static team => team.myTeam);

    // Nothing in the game uses these.
    public int teamCount => gameTeams.Count;

    public void RemoveTeam(int userCode) => gameTeams.RemoveAll(team => team.userCode == userCode);

    public bool IsUserTeam(int teamTID) => GetUserTeam()?.teamTID == teamTID;
}
