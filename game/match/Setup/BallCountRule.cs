namespace Match;

/// <summary>Under FullCount every batter starts with three balls and two strikes.</summary>
public enum BallCountRule
{
    Normal,
    FullCount,
    Max,
}
