namespace Match.UI;

/// <summary>The columns of a line score: one for each inning. The more there are, the narrower they get.</summary>
public static class LineColumns
{
    public const int fewest = 12;
    const int most = 20;

    public static int Count(int innings) => Math.Clamp(innings, fewest, most);

    /// <summary>The inning in the first column. Only an endless game leaves its first innings out.</summary>
    public static int First(int innings) => Math.Max(1, innings - most + 1);

    /// <summary>Gives the first cells of a row the same share of its width, and hides the others.</summary>
    public static void Share(float width, int count, IEnumerable<GameObject> cells)
    {
        foreach (var (column, cell) in cells.Index())
        {
            UIUtil.SetActive(cell, column < count);
            var rect = cell.GetComponent<RectTransform>()!;
            rect.sizeDelta = rect.sizeDelta with { X = width / count };
        }
    }
}
