namespace Server;

/// <summary>The servers' time. It never runs back, whatever is done to the machine's clock. Periods count from the home's first day.</summary>
public static class Calendar
{
    public const int secondsPerDay = 24 * 60 * 60,
        daysPerWeek = 7;

    static int firstDay,
        lastDay;

    /// <summary>The latest time that <see cref="now"/> has returned, and the seconds that are added to the machine's clock.</summary>
    static long mark,
        shift;

    /// <summary>Drawn when the home was made; the computer managers follow from it.</summary>
    public static int seed { get; private set; }

    /// <summary>
    /// Seconds since 1970. When the machine's clock is set back, this stands still until the clock has caught up; whole days are not
    /// waited for, but added to the clock from then on.
    /// </summary>
    public static long now
    {
        get
        {
            long behind = mark - (long)clock;
            if (behind >= secondsPerDay)
                shift += behind - behind % secondsPerDay;
            return mark = Math.Max(mark, (long)clock);
        }
    }

    /// <summary>The machine's clock was set back, and has not caught up yet.</summary>
    internal static bool isStanding => now > (long)clock;

    /// <summary>The shifted clock with its fractions, for timers.</summary>
    internal static double clock => (Clock.utcNow - DateTime.UnixEpoch).TotalSeconds + shift;

    /// <summary>Changes at local midnight; 0 on the first day. Who travels west has a longer day, and never an old one again.</summary>
    public static int day => lastDay = Math.Max(lastDay, DayOf(now));

    /// <summary>The date of <see cref="day"/>.</summary>
    public static DateOnly date => DateOnly.FromDayNumber(firstDay + day);
    public static int week => day / daysPerWeek;

    /// <summary>The season of the league against other managers.</summary>
    public static int term => day / daysPerTerm;
    public static int daysPerTerm => Math.Max(1, PvPSimulDefineTBL.GetData(PvPSimulDefineType.eVersusDefine_SeasonPeriod));

    public static int secondsToNextDay => SecondsUntil(StartOf(day + 1));
    public static int secondsToNextWeek => SecondsUntil(StartOf((week + 1) * daysPerWeek));
    public static int secondsToNextTerm => SecondsUntil(StartOf((term + 1) * daysPerTerm));

    /// <summary>At least 1: a client that is told 0 asks again at once, for ever.</summary>
    public static int SecondsUntil(long time) => (int)Math.Clamp(time - now, 1, int.MaxValue);

    public static DateTime ToLocal(long time) => DateTimeOffset.FromUnixTimeSeconds(time).LocalDateTime;

    public static int DayOf(long time) => Math.Max(0, DayNumber(time) - firstDay);

    /// <summary>The local midnight at which a day begins.</summary>
    public static long StartOf(int day) =>
        new DateTimeOffset(DateOnly.FromDayNumber(firstDay + day).ToDateTime(TimeOnly.MinValue, DateTimeKind.Local)).ToUnixTimeSeconds();

    /// <summary>Moves the servers' time forward, and not the machine's.</summary>
    public static void Skip(TimeSpan span) => shift += (long)span.TotalSeconds;

    static int DayNumber(long time) => DateOnly.FromDateTime(ToLocal(time)).DayNumber;

    internal static void Load(Db db)
    {
        if (!db.Any($"SELECT 1 FROM home"))
        {
            // A home that is older than this table: its first day is that of its first account.
            long today = new DateTimeOffset(Clock.utcNow).ToUnixTimeSeconds();
            var (first, last) = db.One(
                $"SELECT ifnull(min(created), {today}), ifnull(max(seen), 0) FROM account",
                r => (r.Long(), r.Long())
            );
            db.Run($"INSERT INTO home VALUES ({Chance.Play.Int(0, int.MaxValue)}, {DayNumber(first)}, {Math.Max(today, last)}, 0, 0)");
        }
        (seed, firstDay, lastDay, mark, shift) = db.One(
            $"SELECT seed, firstDay, lastDay, mark, shift FROM home",
            r => (r.Int(), r.Int(), r.Int(), r.Long(), r.Long())
        );
    }

    internal static void Save(Db db)
    {
        long time = now;
        db.Run(
            $"""
            UPDATE home SET mark = {time}, shift = {shift}, lastDay = {day}
            WHERE mark <> {time} OR shift <> {shift} OR lastDay <> {day}
            """
        );
    }
}
