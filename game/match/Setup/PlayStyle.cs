namespace Match;

/// <summary>How the user takes part: he plays the attacking or defending halves, watches (AI), or has the match simulated.</summary>
[Flags]
public enum PlayStyle
{
    None = 0,
    Attack = 1,
    Defense = 2,
    PlayAll = 3,
    AI = 4,
    Simul = 8,
    Quick = 16,
}
