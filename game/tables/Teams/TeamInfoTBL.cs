/// <summary>A club team: names, colours, league, uniform and stadium.</summary>
public sealed class TeamInfoData
{
    public readonly int teamTID;
    public readonly int teamNameFullNo;
    public readonly int teamNameShortNo;
    public readonly int teamHometownNo;
    public readonly int teamTeamNameNo;
    public readonly int teamMainColorTID;
    public readonly int teamSubColorTID;
    public readonly int teamSymbolColorTID;

    /// <summary>One of the regular teams of the leagues.</summary>
    public readonly bool isBase;
    public readonly int leagueID;
    public readonly int divisionID;
    public readonly bool isWithDH;
    public readonly int uniformTID;
    public readonly int stadiumTID;
    public readonly int stadiumName;
    readonly int stadiumLocation;

    public TeamInfoData(Cells c)
    {
        // The reads below follow the column order of the file; each takes the next cell.
        teamTID = c.Int();
        teamNameFullNo = c.Int();
        teamNameShortNo = c.Int();
        teamHometownNo = c.Int();
        teamTeamNameNo = c.Int();
        teamMainColorTID = c.Int();
        teamSubColorTID = c.Int();
        teamSymbolColorTID = c.Int();
        isBase = c.Flag();
        leagueID = c.Int();
        divisionID = c.Int();
        isWithDH = c.Flag();
        uniformTID = c.Int();
        stadiumTID = c.Int();
        stadiumName = c.Int();
        stadiumLocation = c.Int();

        // A team without a designated hitter is accepted only while Config.isWithoutDH is set.
        // Otherwise the flag is forced to true and the row logged, so the team still loads: a
        // false cell with the setting off ends up as true.
        if (isWithDH || Config.isWithoutDH)
            return;
        isWithDH = true;
        Table.Log.Error("{0} : Team({1})'s isWithDH data error.", TeamInfoTBL.Inst, teamTID);
    }

    /// <summary>
    /// With baseOnly false, regular and other teams both pass; with it true, only regular ones do.
    /// The league must match either way.
    /// </summary>
    public bool Predicate(int leagueID, bool baseOnly) => (!baseOnly || isBase) && this.leagueID == leagueID;

    public bool Predicate(int leagueID, int divisionID, bool baseOnly) => Predicate(leagueID, baseOnly) && this.divisionID == divisionID;
}

/// <summary>All club teams.</summary>
public sealed class TeamInfoTBL : KeyedTable<TeamInfoTBL, int, TeamInfoData>
{
    /// <summary>
    /// Keeps the teams in loading order, which decides what the "first team" lookups return.
    /// </summary>
    readonly List<TeamInfoData> lstData = [];
    /// <summary>
    /// Holds each league once in ascending order: teams of leagues 2, 1, 2 leave 1, 2.
    /// </summary>
    readonly SortedSet<int> leagueIDs = [];

    TeamInfoTBL() { }

    protected override TeamInfoData Read(Cells c) => new(c);

    protected override int Key(TeamInfoData row) => row.teamTID;

    /// <summary>
    /// The list and the league set are derived from the same rows as the keyed data, so all three
    /// must be filled here and emptied together in Destroy. Missing one there would leave old teams
    /// in the searches after a reload.
    /// </summary>
    public override void AddData(TeamInfoData row)
    {
        base.AddData(row);
        lstData.Add(row);
        leagueIDs.Add(row.leagueID);
    }

    public override void Destroy()
    {
        base.Destroy();
        lstData.Clear();
        leagueIDs.Clear();
    }

    public override string ToString() => $"{GetType().Name}({Rows},{leagueIDs.Count})";

    /// <summary>
    /// Ids below 1 stand for no team and give null without a lookup or a message.
    /// </summary>
    public static TeamInfoData? GetData(int teamTID) => teamTID < 1 ? null : Find(teamTID, "team({1}) is not exists!");

    /// <summary>
    /// Copies the set, so changing the result does not touch the table.
    /// </summary>
    public static List<int> GetLeagueIDs() => [.. Inst.leagueIDs];

    /// <summary>
    /// Considers regular teams only, and gives null without a message when the league has none.
    /// </summary>
    public static TeamInfoData? GetFirstTeamByLeagueID(int leagueID) => Inst.lstData.Find(row => row.Predicate(leagueID, true));

    public static TeamInfoData? GetFirstTeamByLeagueInfo(int leagueID, int divisionID) =>
        Inst.lstData.Find(row => row.Predicate(leagueID, divisionID, true));

    public static List<TeamInfoData> GetTeamListByLeagueID(int leagueID, bool baseOnly) =>
        Inst.lstData.FindAll(row => row.Predicate(leagueID, baseOnly));

    public static List<TeamInfoData> GetTeamListByLeagueInfo(int leagueID, int divisionID, bool baseOnly) =>
        Inst.lstData.FindAll(row => row.Predicate(leagueID, divisionID, baseOnly));

    /// <summary>
    /// Takes regular teams from every league, in loading order.
    /// </summary>
    public static List<TeamInfoData> GetBaseTeamList() => Inst.lstData.FindAll(row => row.isBase);
}
