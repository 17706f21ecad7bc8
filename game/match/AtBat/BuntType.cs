namespace Match;

/// <summary>The side to which a bunt is pushed.</summary>
public enum BuntType
{
    Left,
    Right,
}
