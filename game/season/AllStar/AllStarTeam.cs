/*
 * Holds the players picked for one all-star team and checks them on entry. The picking code fills
 * the team through Add, which turns down an incomplete player or a person who is already there.
 * Once all are in, Sort puts the batters before the pitchers, each group by lineup, and the two
 * GetLineup methods return their group in that order.
 */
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

    public bool isPitcher => Manage.Utility.IsPitcherPosition(position);

    /// <summary>
    /// A new player fails this until his lineup, position and card id are set, since their defaults
    /// are -1, None and 0.
    /// </summary>
    public bool IsValid() => lineup >= 0 && position != PlayerPosition.None && playerTID > 0;

    /// <summary>Batters, then pitchers.</summary>
    public static int Compare(AllStarPlayer left, AllStarPlayer right) =>
        (left.isPitcher, left.lineup).CompareTo((right.isPitcher, right.lineup));

    public override string ToString() =>
        $"[AllStarPlayer] {lineup}, {position}({pBase?.mainPosition}), uID({uniqueID}), uPID({uPlayerID}), Team({ownTeamTID}), {pBase}";
}

/// <summary>The all-stars of one league.</summary>
public sealed class AllStarTeam(int teamTID)
{
    public readonly int teamTID = teamTID;
    public readonly List<AllStarPlayer> players = new(LineupCountDefine.TotalCount);

    public bool isValid => players.Count >= LineupCountDefine.TotalCount;

    public bool IsExists(int uPlayerID) => players.Exists(player => player.uPlayerID == uPlayerID);

    public bool Add(AllStarPlayer player)
    {
        if (!player.IsValid())
            return Log.Broken("[AS] Un-Valid : {0}", player);
        // Compares the person and not the card, so a second card with the same uPlayerID is turned
        // down.
        if (IsExists(player.uPlayerID))
            return Log.Broken("[AS] is exists player. : {0}", player);
        players.Add(player);
        return true;
    }

    /// <summary>
    /// Add only appends, so this has to run after the last one. False sorts before true, which puts
    /// the batters first.
    /// </summary>
    public void Sort() => players.Sort(AllStarPlayer.Compare);

    public List<AllStarPlayer> GetLineupPitchers() => players.FindAll(static player => player.isPitcher);

    public List<AllStarPlayer> GetLineupBatters() => players.FindAll(static player => !player.isPitcher);
}
