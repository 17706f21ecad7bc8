namespace Season;

/// <summary>How many of the user's season games a day takes. The server counts them, and tells how many there were.</summary>
public static class DayLimits
{
    /// <summary>Many more than anybody plays in an evening. Further games count for the season, and earn no gold.</summary>
    public const int paidGames = 100;

    /// <summary>A whole season of the longest kind. Without this bound, made-up seasons would follow each other for their prizes.</summary>
    public const int mostGames = 200;

    static int played =>
        GameNotiManager.Inst.GetNotiInfo(GameNotiType.Season_Games) is { isActive: true, notiCount: var count } ? count : 0;

    public static int paidGamesLeft => Math.Max(0, paidGames - played);
    public static int gamesLeft => Math.Max(0, mostGames - played);
}
