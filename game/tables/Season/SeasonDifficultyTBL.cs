/// <summary>A difficulty of the season: its schedule and how strong the other clubs are.</summary>
public sealed class SeasonDifficultyData(Cells c)
{
    public readonly int difficulty = c.Int();

    /// <summary>The file of its schedule.</summary>
    public readonly string schedule = c.Text();
    public readonly int nameStringTID = c.Int();
    public readonly string icon = c.Text();
    public readonly int matchCount = c.Int();
    public readonly int gameLevel = c.Int();
    public readonly int nextOpenTerms = c.Int();
    public readonly int nextDifficulty = c.Int();

    /// <summary>What is said to somebody who may not play it yet.</summary>
    public readonly int nextStringTID = c.Int();
    public readonly int avgTeamPower = c.Int();
    public readonly int playerEnchant = c.Int();
    public readonly int playerPotential = c.Int();
    public readonly int minTeamPower = c.Int();
    public readonly int maxTeamPower = c.Int();
    public readonly bool isPostSeason = c.Int() > 0;
}

/// <summary>The difficulties of the season.</summary>
public sealed class SeasonDifficultyTBL : ListTable<SeasonDifficultyTBL, SeasonDifficultyData>
{
    SeasonDifficultyTBL() { }

    protected override SeasonDifficultyData Read(Cells c) => new(c);

    public static SeasonDifficultyData? GetData(int difficulty) =>
        Find(row => row.difficulty == difficulty, "season difficulty({1}) is not exists!", difficulty);

    public static IReadOnlyList<SeasonDifficultyData> GetList() => Inst.datas;

    public static SeasonScheduleData? GetScheduleData(int difficulty) =>
        GetData(difficulty) is { } row ? SeasonScheduleTBL.GetData(row.schedule) : null;

    public static List<SeasonScheduleData.Match>? GetMatchList(int difficulty) => GetScheduleData(difficulty)?.lstMatchs;

    /// <summary>The day of a round; of the last one when there is no such round, and today without a schedule.</summary>
    public static DateTime GetRoundDate(int difficulty, int round) =>
        GetScheduleData(difficulty) is { } schedule && (schedule.GetRound(round) ?? schedule.GetLastRound()) is { } found
            ? found.date
            : Clock.now;
}

/// <summary>What a difficulty adds to the stats of the computer's cards at a position.</summary>
public sealed class SeasonDifficultyUpStatData(Cells c)
{
    readonly int difficulty = c.Int();
    readonly PlayerPosition position = c.EnumByNumber<PlayerPosition>();
    public readonly int[] stats = c.Many((int)PlayerStat.Max, c.Int);

    public int key => MakeKey(difficulty, position);

    public static int MakeKey(int difficulty, PlayerPosition position) => difficulty << 16 | (int)position & 0xFFFF;
}

public sealed class SeasonDifficultyUpStatTBL : KeyedTable<SeasonDifficultyUpStatTBL, int, SeasonDifficultyUpStatData>
{
    SeasonDifficultyUpStatTBL() { }

    protected override SeasonDifficultyUpStatData Read(Cells c) => new(c);

    protected override int Key(SeasonDifficultyUpStatData row) => row.key;

    public static SeasonDifficultyUpStatData? GetData(int difficulty, PlayerPosition position) =>
        Find(SeasonDifficultyUpStatData.MakeKey(difficulty, position))
        ?? Missing("difficulty({1}/{2}) is not exists!", difficulty, position);
}
