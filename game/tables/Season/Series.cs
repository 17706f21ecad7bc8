namespace Season;

/// <summary>Where a season stands.</summary>
public enum Series
{
    None = -1,
    Create,
    PennantRace,
    PennantResult,
    PostSeason_C,
    PostSeason_B,
    PostSeason_A,
    PostSeason_S,
    SeriesResult,
    SeasonEnd,
}

public static class SeriesExtensions
{
    /// <summary>One of the four stages in which series are played.</summary>
    public static bool IsPostSeason(this Series series) => series is >= Series.PostSeason_C and <= Series.PostSeason_S;
}
