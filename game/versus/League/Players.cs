/*
 * Holds the opponents on offer, each with the user's result against him. Entries are looked up by
 * account id, and because most properties of a Player are init-only, a changed offer means
 * clearing the list and adding new objects.
 */
namespace Versus;

/// <summary>An opponent that the league offers.</summary>
public sealed class Player
{
    public required User.Account account { get; init; }
    public int teamTID { get; init; }
    public int power { get; init; }
    public long versusExp { get; init; }

    /// <summary>The user's result against him.</summary>
    public MatchResult result { get; init; } = MatchResult.max;

    /// <summary>Extra pass points for beating him.</summary>
    public int winBonusPoint { get; init; }
    public int slotIndex { get; init; }
    public byte division { get; init; }

    /// <summary>
    /// The account id serves as the key in Players.
    /// </summary>
    public int gameIndex => account.accountID;
    int nationID => account.accountNationTID;
    public string nameID => account.accountName;
    /// <summary>
    /// The max result stands for no game yet; a defeat or a draw also counts as played.
    /// </summary>
    public bool isPlayed => result != MatchResult.max;

    public override string ToString() => $"Team({teamTID:d2}), Slot({slotIndex}, {result}), User({gameIndex}, {nationID}, {nameID})";
}

/// <summary>The opponents on offer.</summary>
public sealed class Players
{
    public const int MaxSlot = 3;

    /// <summary>
    /// MaxSlot is only the initial capacity here; the list itself would grow past it.
    /// </summary>
    public List<Player> lstPlayer { get; } = new(MaxSlot);

    public void AddPlayer(Player player)
    {
        if (lstPlayer.Exists(listed => listed.gameIndex == player.gameIndex))
            Log.Warning("[Simul] Already exists : {0}", player);
        lstPlayer.Add(player);
    }

    public void ClearPlayers() => lstPlayer.Clear();

    /// <summary>
    /// Gives the slot stored in the player, not his position in the list, and -1 when nobody has
    /// this id.
    /// </summary>
    public int GetSlotIndex(int gameIndex) => lstPlayer.Find(player => player.gameIndex == gameIndex)?.slotIndex ?? -1;
}
