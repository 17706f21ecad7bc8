public sealed record SummarySection(string caption, List<string> records);

/// <summary>Lays a summary out as a table: each section's caption on the left, its records beside it.</summary>
public sealed class SummaryListUI : Component
{
    /// <summary>In narrow letters; those of the East Asian scripts count twice.</summary>
    const int rowWidth = 36;
    const char firstWideLetter = '\u2E80';

    public GameObject go_Rows = null!,
        go_Empty = null!;
    public SummaryRowUI row = null!;

    public void Apply(List<SummarySection> summary)
    {
        UIUtil.DestroyChildren(go_Rows.transform);
        UIUtil.SetActive(go_Empty, summary.Count == 0);
        foreach (var (caption, records) in summary)
        foreach (var (i, line) in Pack(records).Index())
            UIUtil.AddRow(go_Rows, row).Apply(i == 0 ? caption : "", line);
    }

    /// <summary>Short records share a row.</summary>
    static List<string> Pack(List<string> records)
    {
        List<string> rows = [];
        foreach (string record in records)
            if (rows.Count > 0 && Width(rows[^1] + record) <= rowWidth)
                rows[^1] += ", " + record;
            else
                rows.Add(record);
        return rows;
    }

    static int Width(string text) => text.Sum(letter => letter < firstWideLetter ? 1 : 2);
}

public sealed class SummaryRowUI : Component
{
    public Text label_Caption = null!,
        label_Record = null!;

    public void Apply(string caption, string record)
    {
        UIUtil.SetText(label_Caption, caption);
        UIUtil.SetText(label_Record, record);
    }
}
