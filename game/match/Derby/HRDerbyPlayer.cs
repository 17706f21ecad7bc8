/*
 * Holds the entrants of a derby and the totals that each gathers over its pairings. A pairing
 * keeps its own tally and hands it over through AddRecord when it closes, then marks a won round
 * with SetResult. HRDerbyPlayers is a plain list that is searched from the front by seed, card or
 * user flag.
 */
namespace Match;

/// <summary>An entrant of the home-run derby, with his totals over all of it.</summary>
public sealed class HRDerbyPlayer
{
    public readonly PlayerBase player;

    /// <summary>His seed, from 1.</summary>
    public readonly int number;
    public readonly int teamTID;
    public readonly bool isUserCtrl;

    public HRDerbyPlayer(PlayerBase player, int number, int teamTID, bool isUserCtrl)
    {
        (this.player, this.number, this.teamTID, this.isUserCtrl) = (player, number, teamTID, isUserCtrl);
        player.SetCondition(ConditionState.Normal);
    }

    /// <summary>The last round that he won; 0 for none.</summary>
    public int result { get; private set; }
    public int totalCount { get; private set; }
    float maxDistance { get; set; }
    int maxCombo { get; set; }
    public int totalPoint { get; private set; }

    public long cardUID => player.cardUID;
    public int cardTID => player.cardTID;

    public void SetResult(int value) => result = value;

    /// <summary>
    /// Count, distance and points arrive as finished totals and replace the old ones; only the
    /// combo is still compared with the best so far.
    /// </summary>
    void SetRecord(int count, float distance, int point, int combo) =>
        (totalCount, maxDistance, totalPoint, maxCombo) = (count, distance, point, Math.Max(maxCombo, combo));

    /// <summary>
    /// Counts and points add up, while the longer distance stays: 5 home runs and 130 m, with 3 and
    /// 120 m added, become 8 and 130 m.
    /// </summary>
    public void AddRecord(int count, float distance, int point, int combo) =>
        SetRecord(totalCount + count, MathF.Max(maxDistance, distance), totalPoint + point, combo);

    public override string ToString() => $"Seed No({number}), Team({teamTID}), {player}";
}

/// <summary>The entrants of a derby.</summary>
public sealed class HRDerbyPlayers(int capacity)
{
    public readonly List<HRDerbyPlayer> players = new(capacity);

    public HRDerbyPlayer AddPlayer(HRDerbyPlayer player)
    {
        players.Add(player);
        return player;
    }

    /// <summary>
    /// Null when no entrant has the number.
    /// </summary>
    public HRDerbyPlayer? GetPlayer(int number) => players.Find(player => player.number == number);

    public HRDerbyPlayer? FindUserControlPlayer() => players.Find(player => player.isUserCtrl);

    // Nothing in the game uses these.

    public int FindUserControlPlayerID() => FindUserControlPlayer()?.cardTID ?? -1;

    public HRDerbyPlayer? FindPlayer(long cardUID) => players.Find(player => player.cardUID == cardUID);
}
