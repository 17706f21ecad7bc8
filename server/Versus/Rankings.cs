using Versus;

namespace Server;

/// <summary>How somebody stands in a ranked week.</summary>
readonly record struct Ranker(int id, bool computer, int points, int streak, int bestStreak)
{
    public int Value(RankType type) => type == RankType.User ? points : bestStreak;
}

/// <summary>The two rankings of a week as they are now. People's results are stored; those of computer managers are drawn, and grow with time.</summary>
sealed class Rankings
{
    /// <summary>Where the weakest and the strongest manager end an average week, and how far luck moves that.</summary>
    const int lowestPoints = 880,
        highestPoints = 1720,
        luck = 90;

    /// <summary>The share of his week's gain that a manager has at its start.</summary>
    const double startShare = 0.5;
    const int longestStreak = 12;

    readonly List<Ranker> rankers;

    public Rankings(Db db, int week)
    {
        var managers = Managers.All(db);
        double elapsed = Elapsed(week);
        rankers =
        [
            .. RankedWeek.All(db, week).Select(static row => new Ranker(row.account, false, row.points, row.streak, row.bestStreak)),
            .. managers.Select((manager, place) => Invent(manager.id, (double)place / managers.Count, week, elapsed)),
        ];
    }

    /// <summary>The best first. A tie goes to points, then to people.</summary>
    public List<Ranker> By(RankType type) =>
        [
            .. rankers
                .OrderByDescending(ranker => ranker.Value(type))
                .ThenByDescending(static ranker => ranker.points)
                .ThenBy(static ranker => (ranker.computer, ranker.id)),
        ];

    /// <summary>From 1; 0 for one who is not in this week.</summary>
    public int RankOf(int id, RankType type) => By(type).FindIndex(ranker => ranker.id == id) + 1;

    public Ranker Of(int id) => rankers.Find(ranker => ranker.id == id);

    /// <summary>From 0 to 1, in whole hours.</summary>
    static double Elapsed(int week)
    {
        const int secondsPerHour = 60 * 60,
            hoursPerWeek = Calendar.daysPerWeek * 24;
        long hours = (Calendar.now - Calendar.StartOf(week * Calendar.daysPerWeek)) / secondsPerHour;
        return week < Calendar.week ? 1 : Math.Clamp((double)hours / hoursPerWeek, 0, 1);
    }

    /// <param name="strength">From 0 to 1.</param>
    static Ranker Invent(int id, double strength, int week, double elapsed)
    {
        var dice = Managers.Dice(id, "ranked", week);
        // Each plays most on other days, so that they overtake each other.
        double played = Math.Pow(elapsed, 0.5 + dice.value * 1.5);
        double final = lowestPoints + (highestPoints - lowestPoints) * strength * strength + dice.Int(-luck, luck + 1);
        double points = RankedWeek.startPoints + (final - RankedWeek.startPoints) * (startShare + (1 - startShare) * played);
        int bestStreak = (int)Math.Ceiling(longestStreak * (0.2 + 0.8 * strength) * dice.value * Math.Sqrt(played));
        return new(id, true, (int)points, (int)(bestStreak * dice.value), bestStreak);
    }
}
