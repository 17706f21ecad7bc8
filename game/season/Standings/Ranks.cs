namespace Season;

/// <summary>The order of a table's rows, and their ranks.</summary>
static class Ranks
{
    /// <summary>By a column. Of equal rows the user's stands first, and the others always keep one order.</summary>
    public static List<T> Sorted<T>(List<T> rows, Func<T, double> value, bool ascending, Func<T, bool> isUser, Func<T, long> id) =>
        [.. rows.OrderBy(row => ascending ? value(row) : -value(row)).ThenBy(row => !isUser(row)).ThenBy(id)];

    /// <summary>Numbers a sorted list as competitions do: 1, 2, 2, 4.</summary>
    public static IEnumerable<(T item, int rank)> Of<T>(IReadOnlyList<T> sorted, Func<T, T, bool> areLevel)
    {
        int rank = 0;
        for (int i = 0; i < sorted.Count; i++)
        {
            if (i == 0 || !areLevel(sorted[i - 1], sorted[i]))
                rank = i + 1;
            yield return (sorted[i], rank);
        }
    }
}
