/*
 * Holds a card's batting and pitching places as mutable fields and moves players by trading those
 * fields between two instances. The constructor copies the starting places from the card; the swap
 * methods then alter both instances in place and leave cardTID alone, so each object stays with
 * its player. Equality and the hash look at the four places only.
 */
namespace Match;

/// <summary>A player's places in the running match. Substitutions swap these; the card stays as it is.</summary>
public sealed class LineupData : IEquatable<LineupData>
{
    public int cardTID;

    /// <summary>0 to 8 the batting order, then the bench.</summary>
    public int batter_idx = -1;
    public PlayerPosition batter_pos = PlayerPosition.None;

    /// <summary>0 to 4 the rotation, then the bullpen.</summary>
    public int pitcher_idx = -1;
    public PlayerPosition pitcher_pos = PlayerPosition.None;

    /// <summary>
    /// Without a card the field defaults stand: cardTID 0, indexes -1, positions None. Clear copies
    /// this blank state.
    /// </summary>
    public LineupData(PlayerBase? playerBase = null)
    {
        if (playerBase == null)
            return;
        cardTID = playerBase.cardTID;
        (batter_idx, batter_pos) = (playerBase.batterIndex, playerBase.batterPosition);
        (pitcher_idx, pitcher_pos) = (playerBase.pitcherIndex, playerBase.pitcherPosition);
    }

    (int, PlayerPosition, int, PlayerPosition) place => (batter_idx, batter_pos, pitcher_idx, pitcher_pos);

    public void Clear() => new LineupData().CopyTo(this);

    public void CopyTo(LineupData dstData)
    {
        dstData.cardTID = cardTID;
        (dstData.batter_idx, dstData.batter_pos, dstData.pitcher_idx, dstData.pitcher_pos) = place;
    }

    /// <summary>
    /// An index of -1 never counts as bench.
    /// </summary>
    public bool IsSubPosition() => batter_idx >= LineupCountDefine.BatterLineupCount || pitcher_idx >= LineupCountDefine.PitcherLineupCount;

    public bool IsPitcherPosition() => pitcher_pos is PlayerPosition.P or PlayerPosition.SP or PlayerPosition.RP or PlayerPosition.CP;

    /// <summary>The same places, whoever holds them.</summary>
    public bool Equals(LineupData? other) => other is not null && place == other.place;

    public override bool Equals(object? obj) => Equals(obj as LineupData);

    /// <summary>
    /// A swap changes the hash, so do not swap an instance while it is a key in a hashed
    /// collection.
    /// </summary>
    public override int GetHashCode() => place.GetHashCode();

    public static bool operator ==(LineupData? left, LineupData? right) => left?.Equals(right) ?? right is null;

    public static bool operator !=(LineupData? left, LineupData? right) => !(left == right);

    public static void Swap<T>(ref T lhs, ref T rhs) => (lhs, rhs) = (rhs, lhs);

    public static void SwapPlayer(LineupData? src, LineupData? dst)
    {
        if (src is null || dst is null)
            return;
        SwapPitcher(src, dst);
        Swap(ref src.pitcher_pos, ref dst.pitcher_pos);
    }

    /// <summary>Each keeps his role in the staff.</summary>
    public static void SwapPitcher(LineupData src, LineupData dst)
    {
        // With an SP at index 0 and an RP at index 6, the RP ends at index 0 but is still RP.
        Swap(ref src.batter_idx, ref dst.batter_idx);
        Swap(ref src.batter_pos, ref dst.batter_pos);
        Swap(ref src.pitcher_idx, ref dst.pitcher_idx);
    }

    /// <summary>
    /// The batting order stays: only the fielding positions trade.
    /// </summary>
    public static void SwapDefensePosition(LineupData? src, LineupData? dst)
    {
        if (src is not null && dst is not null)
            Swap(ref src.batter_pos, ref dst.batter_pos);
    }
}
