namespace Season;

/// <summary>What the running season knows of the match that is being played.</summary>
public static partial class Info
{
    /// <summary>Whether this result ends a series of the post-season.</summary>
    // TODO(later): the season's own state.
    public static bool IsSeriesFinalMatch(int awayScore, int homeScore) => false;
}
