/*
 * Lets a change of players be tried out on copies, without touching the players' own lineup data.
 * Set takes the player and copies his places, and PositionChange or PlayerChange then exchanges
 * the contents of two such objects. IsChanged compares the outcome with a given lineup entry.
 */
namespace Match;

/// <summary>A player with a copy of his places, which substitutions are tried out on.</summary>
public sealed class PlayerChangeData
{
    public Player? player;
    public LineupData? lineupData = new();

    public PlayerChangeData(Player? player) => Set(player);

    public bool isValid => player != null;
    public int cardTID => player?.cardTID ?? 0;
    public int slotIndex => player?.slotIndex ?? -1;
    public PlayerPosition position =>
        lineupData is null ? PlayerPosition.Max
        : lineupData.IsPitcherPosition() ? lineupData.pitcher_pos
        : lineupData.batter_pos;

    /// <summary>
    /// Null leaves the present player and places as they are; Reset or Clear empties them.
    /// </summary>
    public void Set(Player? player)
    {
        if (player == null)
            return;
        this.player = player;
        // After Clear there is no object to copy into, so one is made here.
        player.lineupData.CopyTo(lineupData ??= new());
    }

    public bool EqualData(int cardTID) => this.cardTID == cardTID;

    /// <summary>
    /// Keeps the lineup object for reuse, whereas Clear lets go of it.
    /// </summary>
    public void Reset()
    {
        player = null;
        lineupData?.Clear();
    }

    public void Clear() => (player, lineupData) = (null, null);

    public static bool IsChanged(PlayerChangeData data, LineupData lineupData) =>
        data.lineupData != lineupData || data.lineupData?.cardTID != lineupData.cardTID || data.cardTID != lineupData.cardTID;

    /// <summary>Each keeps his batting slot and takes the other's position.</summary>
    public static void PositionChange(PlayerChangeData inData, PlayerChangeData outData)
    {
        // From here on inData holds the player who was in outData, with his places, and the other
        // way round.
        SwapEntries(inData, outData);
        LineupData.SwapDefensePosition(inData.lineupData, outData.lineupData);
    }

    /// <summary>The substitute takes the other's entry and role, and leaves him his own on the bench.</summary>
    public static void PlayerChange(PlayerChangeData inData, PlayerChangeData outData)
    {
        SwapEntries(inData, outData);
        if (inData.lineupData is not { } bench || outData.lineupData is not { } inPlay)
            return;
        // The entries have changed hands already, so outData.player is the substitute and inPlay
        // is his copy. His own role decides which places are exchanged.
        if (outData.player is { isLineupPitcher: true })
            Swap(ref bench.pitcher_pos, ref inPlay.pitcher_pos);
        else
        {
            Swap(ref bench.batter_pos, ref inPlay.batter_pos);
            Swap(ref bench.batter_idx, ref inPlay.batter_idx);
        }
    }

    static void SwapEntries(PlayerChangeData left, PlayerChangeData right)
    {
        Swap(ref left.player, ref right.player);
        Swap(ref left.lineupData, ref right.lineupData);
    }

    static void Swap<T>(ref T lhs, ref T rhs) => LineupData.Swap(ref lhs, ref rhs);
}
