/// <summary>The names and art of a card's kind, title and grade.</summary>
public sealed class PlayerDefineKindData(Cells c)
{
    /// <summary>
    /// Each initializer takes the next cell in the order written here, so moving a field makes it
    /// read another column.
    /// </summary>
    readonly int kindTID = c.Int();
    readonly int titleTID = c.Int();
    public readonly int kindStringTID = c.Int();
    public readonly int titleStringTID = c.Int();
    public readonly int gradeTID = c.Int();
    public readonly string cardBoarder = c.Text();
    public readonly string cardBG = c.Text();
    public readonly string cardEffect = c.Text();
    public readonly string iconBG = c.Text();
    public readonly string iconEffect = c.Text();
    public readonly string draftBG = c.Text();

    /// <summary>
    /// Packs the three numbers into one: kind 1, title 2, grade 3 give 65536 + 512 + 3 = 66051. A
    /// title or grade of 256 would share its key with 0.
    /// </summary>
    public int key => MakeKey(kindTID, titleTID, gradeTID);

    /// <summary>Titles and grades keep eight bits.</summary>
    public static int MakeKey(int kind, int title, int grade) => kind << 16 | (title & 0xFF) << 8 | grade & 0xFF;
}

/// <summary>How each family of cards looks at each grade.</summary>
public sealed class PlayerDefineKindTBL : KeyedTable<PlayerDefineKindTBL, int, PlayerDefineKindData>
{
    PlayerDefineKindTBL() { }

    protected override PlayerDefineKindData Read(Cells c) => new(c);

    protected override int Key(PlayerDefineKindData row) => row.key;

    /// <summary>
    /// Packs the numbers just as the rows do, then searches by that one key. The message gets the
    /// three separate numbers, since the packed key would be hard to read in a log.
    /// </summary>
    public static PlayerDefineKindData? GetData(int kindTID, int titleTID, int gradeTID) =>
        Find(PlayerDefineKindData.MakeKey(kindTID, titleTID, gradeTID))
        ?? Missing("id({1}/{2}/{3}) is not exists!", kindTID, titleTID, gradeTID);

    /// <summary>
    /// Goes through the rows at each call. DefaultIfEmpty makes an empty table answer 0, where Max
    /// alone would throw.
    /// </summary>
    public static int GetMaxGrade() => Inst.datas.Values.Select(row => row.gradeTID).DefaultIfEmpty().Max();
}
