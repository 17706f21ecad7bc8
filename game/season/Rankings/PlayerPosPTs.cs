/*
 * Keeps players in a list that callers fill, sort and then read as ranks. AddPlayer only appends,
 * so RankSorting must run after the last addition and before a query for a first player or a rank.
 * The two rank queries first delete players whose cards the user has lost, then number the rest in
 * the present order. PlayerPosInfo holds such a list for one position, PlayerPosExInfo one for
 * several positions picked by a bit mask.
 */
namespace Season;

/// <summary>Players in the order of their points. Cards that the user no longer has are passed over.</summary>
public class PlayerPosPTs
{
    public readonly List<PlayerPosPoint> players = new(16);

    /// <summary>
    /// Overlap goes by PlayerPosPoint.Equals, that is by card and team and not by points. Without
    /// the check a second entry for the same player goes in.
    /// </summary>
    public bool AddPlayer(PlayerPosPoint player, bool checkOverlap)
    {
        if (checkOverlap && players.Contains(player))
            return false;
        players.Add(player);
        return true;
    }

    public bool IsExists(int teamTID, int cardTID) => players.Exists(player => player.teamTID == teamTID && player.cardTID == cardTID);

    public void Clear() => players.Clear();

    public void RankSorting(bool isRegular) => players.Sort(isRegular ? PlayerPosPoint.Compare : PlayerPosPoint.Compare_NonRegular);

    public static bool HasLeft(PlayerPosPoint player) => player.userTeam && Utility.IsUnExistsCard(player.record);

    public PlayerPosPoint? GetFirstPlayer() => players.Find(static player => !HasLeft(player));

    void RemoveUnEixistPlayer() => players.RemoveAll(HasLeft);

    public PlayerPosRank? GetTeamFirstPlayer(int teamTID)
    {
        RemoveUnEixistPlayer();
        // The rank is the one among all teams: a team whose best player stands seventh behind six
        // better ones gets 7, not 1.
        return Ranked().FirstOrDefault(entry => entry.data.teamTID == teamTID);
    }

    /// <summary>Null when nobody is ranked.</summary>
    public List<PlayerPosRank>? GetRankPlayerList(int limitCount)
    {
        RemoveUnEixistPlayer();
        // A limitCount of 0 gives an empty list, not null, as long as somebody is ranked.
        return players.Count > 0 ? [.. Ranked().Take(limitCount)] : null;
    }

    IEnumerable<PlayerPosRank> Ranked() =>
        Ranks
            .Of(players, static (left, right) => left.point == right.point)
            .Select(static entry => new PlayerPosRank(entry.rank, entry.item));
}

/// <summary>The players of one position.</summary>
public sealed class PlayerPosInfo(PlayerPosition position) : PlayerPosPTs
{
    public readonly PlayerPosition position = position;
}

/// <summary>A bit for each <see cref="PlayerPosition"/>.</summary>
public enum PlayerPosFlag
{
    Batter = 0b0_0011_1111_1101,
    Pitcher = 0b1_1100_0000_0010,
    All = Batter | Pitcher,
}

/// <summary>The best players of several positions together.</summary>
public sealed class PlayerPosExInfo(PlayerPosFlag flag) : PlayerPosPTs
{
    public readonly PlayerPosFlag flag = flag;

    /// <summary>
    /// The value of the position is the number of its bit: for value 1 the mask is shifted right by
    /// one, which gives 1 for Pitcher and 0 for Batter.
    /// </summary>
    public bool Has(PlayerPosition position) => ((int)flag >> (int)position & 1) != 0;

    /// <summary>How many each position sends.</summary>
    public static int GetCountByPos(PlayerPosFlag flag) =>
        flag switch
        {
            PlayerPosFlag.Batter or PlayerPosFlag.All => 5,
            PlayerPosFlag.Pitcher => 10,
            _ => 15,
        };
}
