using Tools;

namespace Bench.Month;

/// <summary>Prints what the player holds each evening and what each source has paid, and holds both against the economy sheet.</summary>
sealed class MonthReport(Ledger ledger)
{
    /// <summary>By this share a source may miss the sheet: games are won and lost, and not every mission gets done.</summary>
    const double tolerance = 0.25;

    /// <param name="aDay">The sheet's income of a day, or the tickets of a day's games.</param>
    /// <param name="mostDays">The money overflows when he holds more of it than he earns in this many days.</param>
    sealed record Stock(string title, Item item, double aDay, int mostDays);

    static readonly Stock[] stocks =
    [
        new("gold", Items.gold, Economy.goldADay, Economy.passDays),
        new("gems", Items.cash, Economy.cashADay, Economy.passDays),
        new("training", Items.training, Economy.trainingADay, Economy.passDays),
        new("potential", Items.potential, Economy.potentialADay, Economy.passDays),
        new("season t.", Items.quickTicket, Economy.gamesADay, 14),
        new("league t.", Items.versusTicket, Economy.leagueGamesADay, 14),
        new("ranked t.", Items.rankedTicket, Desk.rankedGamesADay, 14),
    ];

    static readonly Source[] sources = Enum.GetValues<Source>();

    int days;

    static IEnumerable<object> titles => stocks.Select(static stock => stock.title);

    /// <summary>The difficulty of the season that is recommended for a team's strength.</summary>
    public static int Recommended(int power) => SeasonDifficultyTBL.GetList().Last(level => level.minTeamPower <= power).difficulty;

    static void Print(object name, params IEnumerable<object?> cells) =>
        Console.WriteLine($"{name, -15}" + string.Concat(cells.Select(static cell => FormattableString.Invariant($"{cell, 11:N0}"))));

    static IEnumerable<object> Cells(Func<Stock, double> value) => stocks.Select(stock => (object)value(stock));

    public void AddDay(int day, int difficulty)
    {
        days = day;
        if (day == 0)
            Print("day", [.. titles, "level", "strength", "cards", "difficulty"]);
        Print(day, [.. Cells(stock => ledger.Held(stock.item)), ledger.who.level, ledger.power, ledger.cardCount, difficulty]);
        // What he has bought may last him longer.
        foreach (
            var stock in stocks.Where(stock =>
                ledger.Held(stock.item) - ledger.Earned(Source.Store, stock.item) > stock.aDay * stock.mostDays
            )
        )
            ledger.faults.Add($"day {day}: too much {stock.title}");
    }

    public List<string> Finish()
    {
        Console.WriteLine($"\nSeasons: {string.Join(", ", ledger.seasons)}\n");
        var left = ledger.missionsLeft.CountBy(static kind => kind).OrderByDescending(static kind => kind.Value);
        Console.WriteLine($"Missions left, in days: {string.Join(", ", left.Select(static kind => $"{kind.Key} {kind.Value}"))}\n");
        Print("earned a day", [.. titles, "worth", "sheet", "and packs"]);
        foreach (var source in sources)
        {
            double worth = ledger.Worth(source) / days;
            double? sheet = Sheet(source);
            Print(source, [.. Cells(stock => Earned(source, stock)), worth, sheet, ledger.WorthOfPacks(source) / days]);
            if (days >= Economy.passDays && Math.Abs(worth / sheet - 1 ?? 0) > tolerance)
                ledger.faults.Add($"{source} misses the sheet");
        }
        var all = Cells(stock => sources.Sum(source => Earned(source, stock)));
        Print("all", [.. all, sources.Sum(ledger.Worth) / days, null, sources.Sum(ledger.WorthOfPacks) / days]);
        Print("sheet's day", [.. Cells(static stock => stock.aDay), null, Economy.day]);
        return ledger.faults;
    }

    double Earned(Source source, Stock stock) => (double)ledger.Earned(source, stock.item) / days;

    /// <summary>Null for what comes once, or depends on his rank.</summary>
    double? Sheet(Source source) =>
        source switch
        {
            Source.SeasonGames or Source.LeagueGames => ledger.Promised(source) / days,
            Source.Missions => Economy.missionsADay,
            Source.Attendance => Economy.attendanceADay,
            Source.LeaguePass => Economy.day * Economy.passShare,
            Source.LeagueMissions => Economy.leagueGamesADay * Economy.leagueGame * Economy.recordShare,
            _ => null,
        };
}
