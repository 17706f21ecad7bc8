/// <summary>A stadium: its scene, names, fences and video board.</summary>
public sealed class StadiumData(Cells c)
{
    public sealed class Info(Cells c)
    {
        public readonly int seatCount = c.Int();
        public readonly float penceL = c.Float();
        public readonly float penceC = c.Float();
        public readonly float penceR = c.Float();
        public readonly float length = c.Float();

        /// <summary>0: the home team's dugout is on the first-base side.</summary>
        public readonly int home = c.Int();
        public readonly string szInitial = c.Text();
        public readonly bool isDome = c.Flag();
    }

    public sealed class Display(Cells c)
    {
        public readonly string HRFlashPath = c.Text();
        public readonly string HRFirePath = c.Text();
        public readonly string displayPath = c.Text();
        public readonly string timePath = c.Text();
    }

    /// <summary>
    /// Each initializer takes the next cells in the order of declaration, so these fields must
    /// follow the columns.
    /// </summary>
    public readonly int TID = c.Int();
    /// <summary>
    /// Two cells after the TID are passed over; without the skip every later field would read the
    /// wrong column.
    /// </summary>
    public readonly bool isUsed = c.Skip(2).Flag();
    public readonly int nameStringTID = c.Int();
    public readonly int regionStringTID = c.Int();
    public readonly string resource = c.Text();
    public readonly string icon = c.Text();
    /// <summary>
    /// Info takes the next eight cells from the same row and Display the four after them, so the
    /// two cannot be swapped.
    /// </summary>
    public readonly Info info = new(c);
    public readonly Display display = new(c);
}

/// <summary>The stadiums.</summary>
public sealed class StadiumTBL : ListTable<StadiumTBL, StadiumData>
{
    StadiumTBL() { }

    protected override StadiumData Read(Cells c) => new(c);

    /// <summary>
    /// An unknown TID is reported and gives null.
    /// </summary>
    public static StadiumData? GetData(int TID) => Find(row => row.TID == TID, "stadium({1}) is not exists!", TID);

    /// <summary>
    /// The first in table order; no message is passed for the case that none is in use.
    /// </summary>
    public static StadiumData? GetFirstUsedData() => Find(row => row.isUsed);

    public static IReadOnlyList<StadiumData> GetListData() => Inst.datas;

    // Nothing in the game uses this.
    public static List<int> GetUsableStadiumTIDs() => [.. Inst.datas.Where(row => row.isUsed).Select(row => row.TID)];
}
