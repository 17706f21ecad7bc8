namespace Match;

/// <summary>The outcome of a match from one side's view.</summary>
public enum MatchResult
{
    Win,
    Lose,
    Draw,
    Max,
}
