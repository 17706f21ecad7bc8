/// <summary>Points of a fielder's season towards the awards.</summary>
public sealed class SeasonAwardPointFielderTBL : TableBase<SeasonAwardPointFielderTBL>
{
    /// <summary>
    /// The five lists are independent: row by row, each gets a range of its own statistic, and a
    /// range in one has no tie to its neighbours in the others.
    /// </summary>
    readonly FloatRecordPointList lstAVGPoint = new();
    readonly Int32RecordPointList lstHitPoint = new();
    readonly Int32RecordPointList lstHRPoint = new();
    readonly Int32RecordPointList lstRBIPoint = new();
    readonly Int32RecordPointList lstSBPoint = new();

    SeasonAwardPointFielderTBL() { }

    /// <summary>
    /// Each line adds one range to each list, so the length of one stands for all.
    /// </summary>
    protected override int Rows => lstAVGPoint.Count;

    protected override bool AddLine(Cells cells)
    {
        // A range takes three cells, lower end, upper end and points, so a line has fifteen and
        // the order of these calls is that of the columns.
        lstAVGPoint.Add(new(cells));
        lstHitPoint.Add(new(cells));
        lstHRPoint.Add(new(cells));
        lstRBIPoint.Add(new(cells));
        lstSBPoint.Add(new(cells));
        return true;
    }

    public override void Destroy()
    {
        lstAVGPoint.Clear();
        lstHitPoint.Clear();
        lstHRPoint.Clear();
        lstRBIPoint.Clear();
        lstSBPoint.Clear();
    }

    /// <summary>
    /// Null and records of other kinds earn 0. Otherwise each list gives the points of its first
    /// range that holds the value; with 5 for the average, 3 for hits and nothing else, the sum is
    /// 8.
    /// </summary>
    public static int GetPoint(IRecord? rec) =>
        rec is not BatterRecord batter
            ? 0
            : Inst.lstAVGPoint.GetPoint(batter.AVG)
                + Inst.lstHitPoint.GetPoint(batter.HIT)
                + Inst.lstHRPoint.GetPoint(batter.GetRecord(BatterRecord.Type.Homerun))
                + Inst.lstRBIPoint.GetPoint(batter.GetRecord(BatterRecord.Type.RBI))
                + Inst.lstSBPoint.GetPoint(batter.GetRecord(BatterRecord.Type.StealSuccess));

    public override string ToString() =>
        $"{nameof(SeasonAwardPointFielderTBL)}({lstAVGPoint.Count},{lstHitPoint.Count},{lstHRPoint.Count},{lstRBIPoint.Count},{lstSBPoint.Count})";
}

/// <summary>Points of a pitcher's season towards the awards; each role has its own.</summary>
public sealed class SeasonAwardPointPitcherTBL
{
    public enum PitcherType
    {
        SP,
        RP,
        CP,
    }

    readonly FloatRecordPointList lstERAPoint = new();
    /// <summary>
    /// Holds ranges for wins, holds or saves, depending on the role whose file was loaded; GetPoint
    /// picks the matching count.
    /// </summary>
    readonly Int32RecordPointList lstWinPoint = new();
    readonly Int32RecordPointList lstOutPoint = new();
    readonly Int32RecordPointList lstSOPoint = new();
    readonly FloatRecordPointList lstWHIPPoint = new();

    /// <summary>
    /// Adds to the ranges already there, so a reload needs ClearData first.
    /// </summary>
    public bool LoadData(string path, string file)
    {
        using var reader = new Table.CSVReader();
        if (!reader.Open(path, file, false))
            return false;
        foreach (var cells in reader.Lines(file))
            AddLine(cells);
        return true;
    }

    void AddLine(Cells cells)
    {
        // Again three cells to a range. The first and last lists compare floats and leave out the
        // upper end; the middle three compare whole numbers and include it.
        lstERAPoint.Add(new(cells));
        lstWinPoint.Add(new(cells));
        lstOutPoint.Add(new(cells));
        lstSOPoint.Add(new(cells));
        lstWHIPPoint.Add(new(cells));
    }

    public void ClearData()
    {
        lstERAPoint.Clear();
        lstWinPoint.Clear();
        lstOutPoint.Clear();
        lstSOPoint.Clear();
        lstWHIPPoint.Clear();
    }

    public int GetPoint(IRecord? rec, PitcherType type)
    {
        if (rec is not PitcherRecord pitcher)
            return 0;
        // An unknown role scores 0 here and still gets the points for the other four statistics.
        int mainPoint = type switch
        {
            PitcherType.SP => lstWinPoint.GetPoint(pitcher.GetRecord(PitcherRecord.Type.Win)),
            PitcherType.RP => lstWinPoint.GetPoint(pitcher.GetRecord(PitcherRecord.Type.Hold)),
            PitcherType.CP => lstWinPoint.GetPoint(pitcher.GetRecord(PitcherRecord.Type.Save)),
            _ => 0,
        };
        return mainPoint
            + lstERAPoint.GetPoint(pitcher.ERA)
            + lstOutPoint.GetPoint(pitcher.GetRecord(PitcherRecord.Type.Outs))
            + lstSOPoint.GetPoint(pitcher.GetRecord(PitcherRecord.Type.PStrikeOut))
            + lstWHIPPoint.GetPoint(pitcher.WHIP);
    }

    public override string ToString() =>
        $"{lstERAPoint.Count},{lstWinPoint.Count},{lstOutPoint.Count},{lstSOPoint.Count},{lstWHIPPoint.Count}";
}

/// <summary>A table of one role's points.</summary>
public abstract class SeasonAwardPointRoleTable<TBL>(SeasonAwardPointPitcherTBL.PitcherType type) : Singleton<TBL>, ITable
    where TBL : SeasonAwardPointRoleTable<TBL>
{
    /// <summary>
    /// Each role table has its own instance, so the roles never share ranges.
    /// </summary>
    readonly SeasonAwardPointPitcherTBL tbl = new();

    /// <summary>
    /// The file name is the class name without its last three letters: SeasonAwardPointStarterTBL
    /// reads SeasonAwardPointStarter. Renaming a class therefore changes the file it looks for.
    /// </summary>
    public bool Initialize(bool isBinary) => tbl.LoadData("TBL", GetType().Name[..^3]);

    public void Destroy() => tbl.ClearData();

    int Point(IRecord? rec) => tbl.GetPoint(rec, type);

    public static int GetPoint(IRecord? rec) => Inst.Point(rec);

    public override string ToString() => $"{GetType().Name}({tbl})";
}

/// <summary>
/// The role passed on makes wins the main count of this table.
/// </summary>
public sealed class SeasonAwardPointStarterTBL : SeasonAwardPointRoleTable<SeasonAwardPointStarterTBL>
{
    SeasonAwardPointStarterTBL()
        : base(SeasonAwardPointPitcherTBL.PitcherType.SP) { }
}

/// <summary>
/// Here holds take the place of wins.
/// </summary>
public sealed class SeasonAwardPointRelieferTBL : SeasonAwardPointRoleTable<SeasonAwardPointRelieferTBL>
{
    SeasonAwardPointRelieferTBL()
        : base(SeasonAwardPointPitcherTBL.PitcherType.RP) { }
}

/// <summary>
/// Here saves take the place of wins.
/// </summary>
public sealed class SeasonAwardPointCloserTBL : SeasonAwardPointRoleTable<SeasonAwardPointCloserTBL>
{
    SeasonAwardPointCloserTBL()
        : base(SeasonAwardPointPitcherTBL.PitcherType.CP) { }
}
