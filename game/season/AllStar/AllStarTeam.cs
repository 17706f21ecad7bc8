namespace Season;

/// <summary>A player picked for the all-star game.</summary>
public sealed class AllStarPlayer
{
    /// <summary>The user's card, or 0 for another club's player.</summary>
    public long uniqueID;
    public int playerTID;
    public int uPlayerID;
    public int ownTeamTID;
    public PlayerPosition position = PlayerPosition.None;

    /// <summary>His slot among the batters or in the staff.</summary>
    public int lineup = -1;
    public PlayerBase? pBase;
}

/// <summary>The all-stars of one league.</summary>
public sealed class AllStarTeam(int teamTID)
{
    public readonly int teamTID = teamTID;
    public readonly List<AllStarPlayer> players = new(LineupCountDefine.TotalCount);

    public bool isValid => players.Count >= LineupCountDefine.TotalCount;
}
