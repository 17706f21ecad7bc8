/*
 * Scores a player's game by multiplying the count of each event in his record by the points that
 * the table gives the event. LoadData zeroes the line counter and lets the base class read the
 * file, AddLine stores one event's points under its GameMvpPointType number, and Loaded accepts
 * the table only if the number of stored lines fits the enumeration. After that the two
 * GetGamePlayPoint methods pair a batter's or a pitcher's counts with their events and leave the
 * arithmetic to Sum.
 */
using Season;

namespace Season
{
    /// <summary>What counts for the most valuable player of a game.</summary>
    public enum GameMvpPointType
    {
        None,
        Win,
        Save,
        Hold,
        Out,
        SO,
        Hit,
        _2B,
        _3B,
        HR,
        RBI,
        SB,
        Max,
    }
}

/// <summary>The points for what a player does in a game.</summary>
public sealed class SeasonGameMvpPointTBL : TableBase<SeasonGameMvpPointTBL>
{
    /// <summary>
    /// Max is 12, so there are 12 places: 0 for None and 1 to 11 for the events.
    /// </summary>
    readonly int[] points = new int[(int)GameMvpPointType.Max];
    int lines;

    SeasonGameMvpPointTBL() { }

    protected override int Rows => points.Length;

    protected override bool AddLine(Cells cells)
    {
        int index = cells.Int(),
            point = cells.Int();
        // A line with an index outside 0 to 11 does not stop the loading, but it is not counted
        // either, so Loaded can still notice it.
        if (index < 0 || index >= points.Length)
            return true;
        points[index] = point;
        lines++;
        return true;
    }

    public override bool LoadData(string path, string file)
    {
        // Without this a second load would count on from the first, reach 22 instead of 11, and be
        // refused.
        lines = 0;
        return base.LoadData(path, file);
    }

    protected override bool Loaded()
    {
        // The first place belongs to no event.
        int all = points.Length - 1;
        if (lines == all)
            return true;
        Table.Log.Break("{0} : please check the table! - data({1}) != max({2})", this, lines, all);
        return false;
    }

    public override void Destroy() => Array.Clear(points);

    public static int GetGamePlayPoint(BatterRecord record) => Inst.CalculatePoint(record);

    public static int GetGamePlayPoint(PitcherRecord record) => Inst.CalculatePoint(record);

    int CalculatePoint(BatterRecord record) =>
        Sum(
            (record.HIT, GameMvpPointType.Hit),
            (record.GetRecord(BatterRecord.Type.Hit2), GameMvpPointType._2B),
            (record.GetRecord(BatterRecord.Type.Hit3), GameMvpPointType._3B),
            (record.GetRecord(BatterRecord.Type.Homerun), GameMvpPointType.HR),
            (record.GetRecord(BatterRecord.Type.RBI), GameMvpPointType.RBI),
            (record.GetRecord(BatterRecord.Type.StealSuccess), GameMvpPointType.SB)
        );

    int CalculatePoint(PitcherRecord record) =>
        Sum(
            (record.GetRecord(PitcherRecord.Type.Win), GameMvpPointType.Win),
            (record.GetRecord(PitcherRecord.Type.Save), GameMvpPointType.Save),
            (record.GetRecord(PitcherRecord.Type.Hold), GameMvpPointType.Hold),
            (record.GetRecord(PitcherRecord.Type.Outs), GameMvpPointType.Out),
            (record.GetRecord(PitcherRecord.Type.PStrikeOut), GameMvpPointType.SO)
        );

    int Sum(params ReadOnlySpan<(int count, GameMvpPointType type)> events)
    {
        int sum = 0;
        // A negative count adds nothing. With 3 points for Hit and 10 for HR, two hits and one
        // home run give 2 * 3 + 1 * 10 = 16.
        foreach (var (count, type) in events)
            sum += Math.Max(0, count) * points[(int)type];
        return sum;
    }
}
