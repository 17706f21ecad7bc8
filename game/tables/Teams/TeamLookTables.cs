/// <summary>A named colour of a team.</summary>
public sealed class TeamColorData(Cells c)
{
    public readonly int nColorTID = c.Int();
    public readonly string szColorName = c.Text();
    /// <summary>
    /// Arguments are evaluated from left to right, so the three cells fill the colour's components
    /// in file order.
    /// </summary>
    public readonly Color color = new(c.Float(), c.Float(), c.Float());
}

/// <summary>The colours of teams.</summary>
public sealed class TeamColorTBL : KeyedTable<TeamColorTBL, int, TeamColorData>
{
    TeamColorTBL() { }

    protected override TeamColorData Read(Cells c) => new(c);

    protected override int Key(TeamColorData row) => row.nColorTID;

    /// <summary>
    /// Ids below 1 mean no colour and return null quietly. A positive id that is not found is
    /// logged and also returns null, so callers must handle null in both cases.
    /// </summary>
    public static TeamColorData? GetData(int TID)
    {
        if (TID < 1)
            return null;
        var row = Find(TID);
        if (row == null)
            Log.Error($"[TBL] {Inst} : color({TID}) is not exists!");
        return row;
    }
}

/// <summary>A team's emblem in its sizes.</summary>
public sealed class TeamResourceData(Cells c)
{
    /// <summary>
    /// Declaration order is column order: the id, then the four emblem texts.
    /// </summary>
    public readonly int teamTID = c.Int();
    public readonly string emblem_32 = c.Text();
    public readonly string emblem_64 = c.Text();
    public readonly string emblem_256 = c.Text();
    public readonly string emblem_256_P = c.Text();
}

/// <summary>The emblems of teams.</summary>
public sealed class TeamResourceTBL : KeyedTable<TeamResourceTBL, int, TeamResourceData>
{
    TeamResourceTBL() { }

    protected override TeamResourceData Read(Cells c) => new(c);

    protected override int Key(TeamResourceData row) => row.teamTID;

    /// <summary>
    /// Unlike the colour lookup, this has no early exit for ids below 1: an id of 0 is searched for
    /// and logged when absent.
    /// </summary>
    public static TeamResourceData? GetData(int teamTID)
    {
        var row = Find(teamTID);
        if (row == null)
            Log.Error($"[TBL] {Inst} : team({teamTID}) is not exists!");
        return row;
    }
}
