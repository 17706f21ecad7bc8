/// <summary>Where a batter swings: weights of the nine parts of the strike zone, counted from 1.</summary>
public sealed class PlayerReportBatterData(Cells c)
{
    public readonly int reportBatterTID = c.Int();
    public readonly int[] courseAVG = [0, .. c.Many(9, c.Int)];
    public readonly int[] hitWeight = c.Many(5, c.Int);
}

/// <summary>Scouting reports on batters, for the computer.</summary>
public sealed class PlayerReportBatterTBL : KeyedTable<PlayerReportBatterTBL, int, PlayerReportBatterData>
{
    PlayerReportBatterTBL() { }

    protected override PlayerReportBatterData Read(Cells c) => new(c);

    protected override int Key(PlayerReportBatterData row) => row.reportBatterTID;

    public static PlayerReportBatterData? GetData(int reportBatterID) => Find(reportBatterID, "player({1}) is not exists!");
}

/// <summary>Where and what a pitcher throws: weights of courses 1 to 9 in the zone and 10 to 13 outside it, and of his pitches.</summary>
public sealed class PlayerReportPitcherData(Cells c)
{
    public readonly int reportPitcherTID = c.Int();
    public readonly int[] courseWeight = [0, .. c.Many(13, c.Int)];
    public readonly int[] pitchWeight = c.Many((int)PitchType.Max, c.Int);
}

/// <summary>Scouting reports on pitchers, for the computer.</summary>
public sealed class PlayerReportPitcherTBL : KeyedTable<PlayerReportPitcherTBL, int, PlayerReportPitcherData>
{
    PlayerReportPitcherTBL() { }

    protected override PlayerReportPitcherData Read(Cells c) => new(c);

    protected override int Key(PlayerReportPitcherData row) => row.reportPitcherTID;

    public static PlayerReportPitcherData? GetData(int reportPitcherID) => Find(reportPitcherID, "player({1}) is not exists!");
}
