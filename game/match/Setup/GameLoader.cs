namespace Match;

/// <summary>Restores a match that a server has kept.</summary>
// TODO(later)
public sealed class GameLoader
{
    public xTeamLoadInfo awayTeamInfo = new(),
        homeTeamInfo = new();

    public void ApplyMatchGame(GameManager gameMgr, bool isReconnect) { }
}
