namespace Match;

/// <summary>A change that was applied, kept until it has been shown.</summary>
public sealed class ChangeInfo(Player _in, Player _out, ChangeInfo.ChangeType _type)
{
    public enum ChangeType
    {
        None,
        PlayerChange,
        PositionChange,
    }

    public readonly Player inPlayer = _in;
    public readonly Player outPlayer = _out;
    readonly ChangeType changeType = _type;

    /// <summary>Two fielders have traded positions, and nobody has left the game.</summary>
    public bool isSwap => changeType == ChangeType.PositionChange;

    int defenseRank => inPlayer.isPitcher ? 0 : (int)changeType;

    /// <summary>A new pitcher first, then substitutes, then changes of position.</summary>
    public static int SortDefense(ChangeInfo left, ChangeInfo right) => left.defenseRank.CompareTo(right.defenseRank);

    /// <summary>A pinch hitter before pinch runners.</summary>
    public static int SortOffense(ChangeInfo left, ChangeInfo right) => right.inPlayer.isBatter.CompareTo(left.inPlayer.isBatter);
}
