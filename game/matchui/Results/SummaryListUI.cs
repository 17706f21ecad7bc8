/// <summary>Lays a summary out as a table: each section's caption on the left, its records beside it.</summary>
public sealed class SummaryListUI : Component
{
    /// <summary>In narrow letters; those of the East Asian scripts count twice.</summary>
    const int rowWidth = 36;
    const char firstWideLetter = '\u2E80';

    public GameObject go_Rows = null!,
        go_Empty = null!;
    public SummaryRowUI row = null!;

    public void Apply(string summary)
    {
        UIUtil.DestroyChildren(go_Rows.transform);
        UIUtil.SetActive(go_Empty, summary == "");
        foreach (string section in summary.Split("\n\n", StringSplitOptions.RemoveEmptyEntries))
        {
            string[] lines = section.Split('\n');
            var rows = Pack(lines[1..]);
            for (int i = 0; i < rows.Count; i++)
                UIUtil.AddRow(go_Rows, row).Apply(i == 0 ? lines[0] : "", rows[i]);
        }
    }

    /// <summary>Short records share a row.</summary>
    static List<string> Pack(string[] records)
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
