/// <summary>An ordered collection of item amounts, without null entries.</summary>
public sealed class ItemUnits
{
    readonly List<ItemUnitEx> items;

    ItemUnits(int capacity) => items = new(capacity);

    /// <summary>Shares the entries of a list or an array.</summary>
    public ItemUnits(IReadOnlyCollection<ItemUnitEx?>? source)
        : this(source?.Count ?? 0) => items.AddRange(source?.OfType<ItemUnitEx>() ?? []);

    public int count => items.Count;
    public bool isValid => count > 0;
    public ItemUnitEx? this[int index] => At(index);

    public ItemUnitEx? At(int index) => items.ElementAtOrDefault(index);

    public void Add(ItemUnitEx? item)
    {
        if (item != null)
            items.Add(item);
    }

    /// <summary>Removes the first entry of an item.</summary>
    public bool Remove(int itemTID) => items.Find(item => item.itemTID == itemTID) is { } first && items.Remove(first);

    public void Clear() => items.Clear();

    public ItemUnits Clone() => new(items.ConvertAll(static item => item.Clone()));
}
