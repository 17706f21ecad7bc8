namespace Match;

/// <summary>How early or late a swing came.</summary>
public enum SwingTiming
{
    VeryFast,
    Fast,
    Normal,
    Slow,
    VerySlow,
}
