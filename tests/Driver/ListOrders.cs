namespace Tests.Driver;

/// <summary>Holds a list against the order that was asked for.</summary>
static class ListOrders
{
    /// <summary>The first press has to sort the list, the second to turn it round, and the third to bring the first order back.</summary>
    /// <param name="turns">False for an order that always ascends.</param>
    public static void Check<T>(
        string what,
        Action press,
        Func<List<T>> shown,
        Comparison<T> compare,
        bool turns = true,
        bool beginsAscending = false
    )
    {
        press();
        var first = shown();
        press();
        var second = shown();
        press();
        beginsAscending |= !turns;
        bool thenAscends = beginsAscending != turns;
        Assert.True(Goes(first, compare, beginsAscending), $"{what} {(beginsAscending ? "ascends" : "descends")} at first: {Text(first)}");
        Assert.True(Goes(second, compare, thenAscends), $"{what} {(thenAscends ? "ascends" : "descends")} then: {Text(second)}");
        Assert.Equal(first, shown());
    }

    static bool Goes<T>(List<T> list, Comparison<T> compare, bool ascends) =>
        list.Zip(list.Skip(1)).All(pair => compare(pair.First, pair.Second) * (ascends ? 1 : -1) <= 0);

    static string Text<T>(List<T> list) => string.Join(", ", list);
}
