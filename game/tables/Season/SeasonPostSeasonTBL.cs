/// <summary>Where a team enters the post-season.</summary>
public sealed class PostSeasonSeedData
{
    /// <summary>The stage, as the season numbers its series.</summary>
    public readonly int seriesType;
    public readonly int leagueType;
    public readonly int seriesMatchNo;

    /// <summary>1 the first team of the series, 2 the second.</summary>
    public readonly int slotNo;
    readonly int ranking;
    public readonly int seedNo;

    public PostSeasonSeedData(Cells c)
    {
        seriesType = c.Int();
        leagueType = c.Int();
        seriesMatchNo = c.Int();
        slotNo = c.Int();
        ranking = c.Int();
        // One cell between the ranking and the seed is passed over. The reads follow the order of
        // the columns, so moving one shifts all that come after it.
        seedNo = c.Skip().Int();
    }

    public override string ToString() => $"{nameof(PostSeasonSeedData)}( {seriesType}, {seriesMatchNo}, {slotNo}, Seed.No({seedNo}) )";
}

/// <summary>One series: how many wins decide it and where its winner goes. Sides are -1, the first team, and -2, the second.</summary>
public sealed class PostSeasonMatchData
{
    public readonly int seriesType;
    public readonly int leagueType;
    public readonly int seriesMatchNo;
    /// <summary>
    /// Read in its turn to keep the later cells in step; the number of wins that decides the series
    /// is victoryPoint.
    /// </summary>
    readonly int matchPlayCount;
    public readonly int victoryPoint;
    public readonly int nextSeriesMatchNo;
    public readonly int nextSeriesSeedNo;

    /// <summary>0 where the winner of an earlier series comes in.</summary>
    public readonly int firstSeedNo;
    public readonly int secondSeedNo;

    public PostSeasonMatchData(Cells c)
    {
        seriesType = c.Int();
        leagueType = c.Int();
        seriesMatchNo = c.Int();
        matchPlayCount = c.Int();
        victoryPoint = c.Int();
        // Two cells after victoryPoint are passed over before the number of the next series.
        nextSeriesMatchNo = c.Skip(2).Int();
        // The file writes the side as a positive number. Negated, 1 becomes -1, the first team of
        // the next series, and 2 becomes -2, so a side cannot be mistaken for a seed, which is
        // kept only when above 0.
        nextSeriesSeedNo = -c.Int();
        // Both seeds are looked up once, while the row is being read, so the seed file must
        // already be in the table. A seed loaded later would not reach this row.
        firstSeedNo = SeasonPostSeasonTBL.GetSeedNo(seriesType, seriesMatchNo, 1);
        secondSeedNo = SeasonPostSeasonTBL.GetSeedNo(seriesType, seriesMatchNo, 2);
    }
}

/// <summary>Who is at home in one game of a stage's series.</summary>
public sealed class PostSeasonScheduleData(Cells c)
{
    public readonly int seriesType = c.Int();
    public readonly int round = c.Int();
    /// <summary>
    /// Sides are negated as in PostSeasonMatchData: a cell of 1 becomes -1, the first team, and 2
    /// becomes -2, the second.
    /// </summary>
    public readonly int awayTeam = -c.Int();
    public readonly int homeTeam = -c.Int();
}

/// <summary>The bracket of the post-season.</summary>
public sealed class SeasonPostSeasonTBL : TableBase<SeasonPostSeasonTBL>
{
    /// <summary>
    /// These names serve both as the files to load and as the cases by which AddLine tells their
    /// rows apart.
    /// </summary>
    const string seeds = "SeasonPostSeasonSeed",
        series = "SeasonPostSeasonRule",
        schedule = "SeasonPostSeasonSchedule";

    readonly List<PostSeasonSeedData> lstSeedData = [];
    readonly List<PostSeasonMatchData> lstMatchData = [];
    readonly List<PostSeasonScheduleData> lstScheduleData = [];

    SeasonPostSeasonTBL() { }

    /// <summary>
    /// Only the series are counted; seeds and schedule rows do not show in this number.
    /// </summary>
    protected override int Rows => lstMatchData.Count;

    /// <summary>Seeds first: the series look theirs up.</summary>
    protected override string[] Files => [seeds, series, schedule];

    protected override bool AddLine(Cells cells)
    {
        // The three files have different columns, so the name of the current file picks the
        // reader. Any name but the first two is read as a schedule, so a further file would need a
        // case of its own.
        Action<Cells> load = cells.fileName switch
        {
            seeds => LoadSeedData,
            series => LoadMatchData,
            _ => LoadScheduleData,
        };
        load(cells);
        return true;
    }

    void LoadSeedData(Cells cells)
    {
        // A row without a positive seed is dropped. GetSeedNo then answers 0 for that slot, the
        // same as for a slot with no row at all.
        if (new PostSeasonSeedData(cells) is { seedNo: > 0 } row)
            lstSeedData.Add(row);
    }

    void LoadMatchData(Cells cells) => lstMatchData.Add(new(cells));

    void LoadScheduleData(Cells cells) => lstScheduleData.Add(new(cells));

    public override void Destroy()
    {
        // Loading only appends, so all three lists must be emptied together or a reload would
        // double the bracket.
        lstSeedData.Clear();
        lstMatchData.Clear();
        lstScheduleData.Clear();
    }

    public static IReadOnlyList<PostSeasonMatchData> GetMatchDataList()
    {
        // An empty bracket is reported, but the caller still gets the empty list and not null.
        if (Inst.lstMatchData.Count == 0)
            Missing("post season match is not exists!");
        return Inst.lstMatchData;
    }

    public static List<PostSeasonScheduleData> GetScheduleDataList(int seriesType)
    {
        // FindAll builds a new list at each call, in the order of the file; for an unknown stage
        // it is empty, not null.
        var rows = Inst.lstScheduleData.FindAll(row => row.seriesType == seriesType);
        if (rows.Count == 0)
            Missing("series.type({1}) is not exists!", seriesType);
        return rows;
    }

    public static IReadOnlyList<PostSeasonSeedData> GetSeedDataList() => Inst.lstSeedData;

    /// <summary>
    /// The league is not compared, so the match number has to tell the series of a stage apart. A
    /// missing seed gives null without a report, since a slot may be waiting for the winner of an
    /// earlier series.
    /// </summary>
    public static PostSeasonSeedData? GetSeedData(int seriesType, int seriesMatchNo, int slotNo) =>
        Inst.lstSeedData.Find(row => row.seriesType == seriesType && row.seriesMatchNo == seriesMatchNo && row.slotNo == slotNo);

    public static int GetSeedNo(int seriesType, int seriesMatchNo, int slotNo) =>
        GetSeedData(seriesType, seriesMatchNo, slotNo)?.seedNo ?? 0;

    public override string ToString() => $"{nameof(SeasonPostSeasonTBL)}({lstSeedData.Count},{lstMatchData.Count},{lstScheduleData.Count})";
}
