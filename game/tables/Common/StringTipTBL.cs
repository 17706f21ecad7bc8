/// <summary>What loading screens say.</summary>
public sealed class StringTipTBL : ListTable<StringTipTBL, StringData>
{
    StringTipTBL() { }

    protected override StringData Read(Cells c) => new(c);

    /// <summary>
    /// The count is checked first because an empty table has no row to pick; it gives an empty
    /// text.
    /// </summary>
    public static string GetRandomTip(int language) => all.Count == 0 ? "" : all[Chance.Show.Int(0, all.Count)].GetString(language);
}
