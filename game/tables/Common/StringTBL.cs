/// <summary>The texts of the game. Its three files share one range of ids.</summary>
public sealed class StringTBL : TableBase<StringTBL>
{
    readonly StringList lstString = new("String", false);

    StringTBL() { }

    /// <summary>
    /// Initialize reads these in turn into the one lstString, and still tries the next when one
    /// can't be opened.
    /// </summary>
    protected override string[] Files => ["UIString", "PlanString", "ProductString"];
    /// <summary>
    /// Counts the texts of all files read so far, since nothing empties the list between them.
    /// </summary>
    protected override int Rows => lstString.datas.Count;

    protected override bool AddLine(Cells cells)
    {
        lstString.AddData(new StringData(cells));
        return true;
    }

    public override void Destroy() => lstString.Clear();

    public static string GetString(int stringID, int language) => Inst.lstString.GetString(stringID, language);

    public override string ToString() => lstString.ToString();
}
