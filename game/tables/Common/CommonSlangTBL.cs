/// <summary>
/// Tests a text against the list of forbidden words, going through the rows until one matches.
/// </summary>
public sealed record CommonSlangData(int tID, string value);

/// <summary>Words that club texts may not hold.</summary>
public sealed class CommonSlangTBL : ListTable<CommonSlangTBL, CommonSlangData>
{
    CommonSlangTBL() { }

    protected override CommonSlangData Read(Cells c) => new(c.Int(), c.Text());

    /// <summary>
    /// Ignores case and word borders: "cat" is also found in "Concatenate".
    /// </summary>
    public static bool IsContain(string text) => all.Any(d => text.Contains(d.value, StringComparison.OrdinalIgnoreCase));
}
