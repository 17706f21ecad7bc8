namespace Match;

/// <summary>One side's set-up as received from a server.</summary>
public sealed class xTeamLoadData
{
    public int userID;
    public int userLevel;
    public int countryCode;

    /// <summary>The signed-in user plays this side.</summary>
    public bool isPlayTeam;
    public int div;
    public int teamTID;

    /// <summary>Empty: the club's name is shown.</summary>
    public string teamName = "";

    // 0 stands for the club's own uniform.
    public int teamUniformTID;
    public int awayUniformTID;
    public int homeUniformTID;
    public int starter;
    public List<xPlayerData>? players;
    public List<int> teamDecks = new(2);
    public int pitcherPower;
    public int batterPower;
    public List<IRecord>? seasonRecords;
    public int ranking;
    public int rankPoint;
    public int winStreak;

    public override string ToString() =>
        $"TEAM( {teamTID:D2}/{teamName} ), USER( {(isPlayTeam ? "MY" : "OP")}/{userID}/{countryCode} ), SP( {starter} ), "
        + $"UNIFORM( {teamUniformTID}/{awayUniformTID}/{homeUniformTID} ), PLAYER( {players?.Count ?? 0} )";

    // Nothing in the game uses these.
    public bool IsUserTeam() => UserInfo.Inst.account is { } account && account.accountID == userID;

    public int userStatus;
}
