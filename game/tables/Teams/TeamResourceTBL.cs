/// <summary>The pictures of a team.</summary>
public sealed class TeamResourceData(Cells c)
{
    public readonly int teamTID = c.Int();
    /// <summary>
    /// Declarators on one line are initialised from left to right, so the emblems take their cells
    /// in this order.
    /// </summary>
    public readonly string emblem_32 = c.Text(), emblem_64 = c.Text(), emblem_256 = c.Text(), emblem_256_P = c.Text();
}

public sealed class TeamResourceTBL : KeyedTable<TeamResourceTBL, int, TeamResourceData>
{
    TeamResourceTBL() { }

    protected override TeamResourceData Read(Cells c) => new(c);
    protected override int Key(TeamResourceData row) => row.teamTID;

    /// <summary>
    /// Passes no message for a missing id; callers must expect null.
    /// </summary>
    public static TeamResourceData? GetData(int teamTID) => Find(teamTID);
}
