namespace Match;

/// <summary>What a loading step works on; only a label.</summary>
public enum RescType
{
    Cache,
    Stadium,
    Player,
    Match,
    Judge,
    Max,
}
