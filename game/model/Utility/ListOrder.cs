/// <summary>The one way in which lists are sorted that have a key and a direction.</summary>
public static class ListOrder
{
    /// <summary>Sorts a list in place. Descending turns the whole of it round, equal ones too.</summary>
    public static List<T> Arrange<T>(this List<T> items, Comparison<T> compare, bool isAscending)
    {
        T[] sorted = [.. items.Order(Comparer<T>.Create(compare))];
        if (!isAscending)
            Array.Reverse(sorted);
        items.Clear();
        items.AddRange(sorted);
        return items;
    }
}
