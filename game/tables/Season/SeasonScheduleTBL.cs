/// <summary>The rounds and matches of one season.</summary>
public sealed class SeasonScheduleData(string tblName)
{
    public enum Type
    {
        None,
        Regular,
        Homerun,
        AllStar,
    }

    /// <summary>
    /// The matches of a round share one Round object, which is how they come by its kind and date.
    /// </summary>
    public sealed record Round(int round, Type type, DateTime date);

    public sealed record Match(Round info, int matchNo, int awayTeamTID, int homeTeamTID)
    {
        public int round => info.round;
        public Type type => info.type;
    }

    public readonly string tblName = tblName;
    public readonly Dictionary<int, Round> dicRounds = [];
    public readonly List<Match> lstMatchs = [];

    /// <summary>Adds a match. A round's kind and date are those of its first line.</summary>
    public void Load(Cells c)
    {
        // A line holds the match number, the round, the round's kind, year, month and day, then
        // the away and the home club.
        int matchNo = c.Int(),
            number = c.Int();
        // For a known round the kind and the three parts of the date are passed over. Those are
        // four cells, and skipping any other number would take the clubs from the wrong columns.
        if (dicRounds.TryGetValue(number, out var round))
            c.Skip(4);
        else
            dicRounds.Add(number, round = new(number, c.EnumByNumber<Type>(), new DateTime(c.Int(), c.Int(), c.Int())));
        // Arguments are evaluated from left to right, so the away club is read before the home
        // club.
        lstMatchs.Add(new(round, matchNo, c.Int(), c.Int()));
    }

    public Round? GetRound(int round)
    {
        // A missing round is logged as an error even when the caller has a substitute, as
        // GetRoundDate has with the last round.
        if (dicRounds.TryGetValue(round, out var found))
            return found;
        Table.Log.Error("{0} : round({1}) is not exists!", this, round);
        return null;
    }

    /// <summary>That of the last line, whatever its number.</summary>
    public Round? GetLastRound() => lstMatchs.Count > 0 ? lstMatchs[^1].info : null;

    public override string ToString() => $"{tblName}( R({dicRounds.Count}) / M({lstMatchs.Count}) )";
}

/// <summary>Season schedules, each read when it is first asked for.</summary>
public sealed class SeasonScheduleTBL : Singleton<SeasonScheduleTBL>, ITable
{
    readonly List<SeasonScheduleData> lstData = [];

    SeasonScheduleTBL() { }

    /// <summary>
    /// There is nothing to read in advance, because the file names come from the difficulties;
    /// GetData opens a file when it is needed.
    /// </summary>
    public bool Initialize(bool isBinary) => true;

    public void Destroy() => lstData.Clear();

    public override string ToString() => $"{GetType().Name}({lstData.Count})";

    public static SeasonScheduleData? GetData(string tblName)
    {
        // A schedule read once is found by its name from then on. A failed load is not remembered,
        // so each later request tries the file again and logs again.
        var schedule = Inst.lstData.Find(row => row.tblName == tblName) ?? Inst.Load("TBL", tblName);
        if (schedule == null)
            Table.Log.Error("{0} : schedule({1}) is not exists!", Inst, tblName);
        return schedule;
    }

    SeasonScheduleData? Load(string path, string file)
    {
        // Disposes of the reader on each way out, also when the file cannot be opened.
        using var reader = new Table.CSVReader();
        if (!reader.Open(path, file, false))
            return null;
        var schedule = new SeasonScheduleData(file);
        foreach (var cells in reader.Lines(file))
            schedule.Load(cells);
        // Added only after the last line, so a schedule whose reading throws is not left half
        // filled for later requests.
        lstData.Add(schedule);
        return schedule;
    }
}
