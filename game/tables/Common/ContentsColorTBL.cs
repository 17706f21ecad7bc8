/// <summary>A colour that screens and texts name by its number.</summary>
public sealed class ContentsColorData(Cells c)
{
    public readonly int TID = c.Int();
    public readonly string name = c.Text();
    /// <summary>
    /// Reads red, green and blue in this order; there is no column for alpha, and Unity's Color
    /// then makes it opaque.
    /// </summary>
    public readonly Color color = new(c.Float(), c.Float(), c.Float());

    UIColor uiColor => color;
    /// <summary>
    /// Goes through UIColor, which writes the colour as text; the conversion from Color is
    /// implicit.
    /// </summary>
    public string haxColor => uiColor.ToString();
}

/// <summary>The colours of screens and texts.</summary>
public sealed class ContentsColorTBL : KeyedTable<ContentsColorTBL, int, ContentsColorData>
{
    ContentsColorTBL() { }

    protected override ContentsColorData Read(Cells c) => new(c);

    protected override int Key(ContentsColorData row) => row.TID;

    static ContentsColorData? GetData(int tID) => Find(tID, "ContentsColorData({1}) is not exists!");

    /// <summary>
    /// An unknown number is logged and gives white, so a screen can still be drawn.
    /// </summary>
    public static Color GetColor(int tID) => GetData(tID)?.color ?? Color.white;

    static UIColor GetUIColor(int tID) => GetColor(tID);

    /// <summary>
    /// The fallback is the same white as in GetColor, written as text.
    /// </summary>
    public static string GetHaxColor(int tID) => GetData(tID)?.haxColor ?? "ffffff";

    /// <summary>
    /// With an unknown number the text is given the white of GetColor.
    /// </summary>
    public static string GetString(int tID, string text) => GetUIColor(tID).ToString(text);

    public static IReadOnlyDictionary<int, ContentsColorData> GetDicData() => all;
}
