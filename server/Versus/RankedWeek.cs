using Versus;

namespace Server;

/// <summary>A person's ranked week. It stays his current one, also beyond its end, until he opens the ranked screen again.</summary>
sealed class RankedWeek
{
    /// <summary>Where everybody begins.</summary>
    public const int startPoints = 1000;

    /// <summary>The most that a win can bring, and the difference in points at which one side is ten times the favourite.</summary>
    const double stake = 32,
        spread = 400;

    /// <summary>A defeat costs less than a win brings, so that playing pays.</summary>
    const double defeatShare = 0.75;
    const int minWinPoints = 5,
        bonusPerWin = 2,
        maxBonus = 10;

    public int account,
        week;
    public int points = startPoints;
    public int wins,
        losses,
        draws,
        streak,
        bestStreak,
        prevRank,
        prevStreakRank;

    /// <summary>As players count it, from 1.</summary>
    public int number => week + 1;
    public bool hasPlayed => wins + losses + draws > 0;

    /// <summary>The next week begins a grade lower, but nobody falls below the start that way.</summary>
    public int nextWeekPoints =>
        Math.Max(Math.Min(points, startPoints), PvPActionGradeTBL.GetData(points, int.MaxValue)?.nextSeasonRankPoint ?? 0);

    /// <summary>Counts a game against somebody with <paramref name="rivalPoints"/>, and answers what it has changed.</summary>
    public (int matchPoints, int bonus) Count(MatchResult result, int rivalPoints)
    {
        double chance = 1 / (1 + Math.Pow(10, (rivalPoints - points) / spread));
        int matchPoints = result switch
        {
            MatchResult.Win => Math.Max(minWinPoints, (int)Math.Round(stake * (1 - chance))),
            MatchResult.Lose => -Math.Min(points, (int)Math.Ceiling(stake * chance * defeatShare)),
            _ => ActionInfo.drawPoints,
        };
        wins += result == MatchResult.Win ? 1 : 0;
        losses += result == MatchResult.Lose ? 1 : 0;
        draws += result == MatchResult.Draw ? 1 : 0;
        streak = result == MatchResult.Win ? streak + 1 : 0;
        bestStreak = Math.Max(bestStreak, streak);
        int bonus = Math.Clamp((streak - ActionInfo.streakWinMinValue + 1) * bonusPerWin, 0, maxBonus);
        points += matchPoints + bonus;
        return (matchPoints, bonus);
    }

    public static RankedWeek? Find(Db db, int account) =>
        db.One($"SELECT * FROM ranked WHERE account = {account} ORDER BY week DESC LIMIT 1", Read);

    /// <summary>Refuses a player who has never opened the ranked screen.</summary>
    public static RankedWeek Of(Db db, Account who) => Find(db, who.id) ?? throw new Refusal(Reason.NotNow);

    public static List<RankedWeek> All(Db db, int week) => db.All($"SELECT * FROM ranked WHERE week = {week}", Read);

    static RankedWeek Read(Row r) =>
        new()
        {
            account = r.Int(),
            week = r.Int(),
            points = r.Int(),
            wins = r.Int(),
            losses = r.Int(),
            draws = r.Int(),
            streak = r.Int(),
            bestStreak = r.Int(),
            prevRank = r.Int(),
            prevStreakRank = r.Int(),
        };

    public void Save(Db db) =>
        db.Run(
            $"""
            INSERT OR REPLACE INTO ranked
            VALUES ({account}, {week}, {points}, {wins}, {losses}, {draws}, {streak}, {bestStreak}, {prevRank}, {prevStreakRank})
            """
        );
}
