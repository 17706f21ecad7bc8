/*
 * Walks the sorted list lazily, comparing each item only with its predecessor: a level one keeps
 * the rank, another takes its position.
 */
namespace Season;

/// <summary>Numbers a sorted list as competitions do: 1, 2, 2, 4.</summary>
static class Ranks
{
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
