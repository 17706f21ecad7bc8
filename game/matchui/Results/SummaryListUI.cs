/// <summary>Lays a summary out as a table: each section's caption on the left, its records beside it.</summary>
public sealed class SummaryListUI : Component
{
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
            for (int i = 1; i < lines.Length; i++)
                UIUtil.AddRow(go_Rows, row).Apply(i == 1 ? lines[0] : "", lines[i]);
        }
    }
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
