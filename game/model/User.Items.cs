/*
 * Keeps the user's items in a list and finds them by item id. AddItem raises the count of a held
 * kind or appends a new entry. SetItem and UseItem change the count and then let RemoveSpent drop
 * the entry if less than 1 is left. The item is returned even when it was dropped.
 */
namespace User;

/// <summary>An item that the user holds.</summary>
public sealed class Item(ItemUnit unit)
{
    public readonly ItemUnit unit = unit;

    public Item(int tID, long count) : this(new ItemUnit(tID, count)) { }

    public int tID => unit.itemTID;
    public ItemData? data => unit.itemData;
    public int count => unchecked((int)unit.itemCount);
    public bool isValid => data != null && count > 0;

    public static implicit operator ItemUnit(Item item) => item.unit;

    public void SetItem(long setCount) => unit.SetCount(setCount);

    public void UseItem(int useCount)
    {
        // Stops at 0: using 5 of 3 leaves 0, not -2. A useCount of 0 or less changes nothing.
        if (useCount > 0) SetItem(Math.Max(0, count - useCount));
    }

    public override string ToString() => unit.ToString()!;
}

/// <summary>The user's items, one entry a kind.</summary>
public sealed class Items
{
    readonly List<Item> list = new(32);

    public int count => list.Count;
    public IReadOnlyList<Item> all => list;
    public void Reset() => list.Clear();

    public void AddItem(int tID, long count)
    {
        if (GetItemByTID(tID) is { } held) held.SetItem(unchecked(held.count + (int)count));
        else list.Add(new(tID, count));
    }

    public Item? GetItemByTID(int tID) => list.Find(i => i.tID == tID);

    public Item? SetItem(int tID, long setCount)
    {
        var item = GetItemByTID(tID);
        // An unknown id changes nothing, and the null passes through RemoveSpent to the caller.
        item?.SetItem(setCount);
        return RemoveSpent(item);
    }

    public Item? UseItem(int tID, int useCount)
    {
        var item = GetItemByTID(tID);
        item?.UseItem(useCount);
        return RemoveSpent(item);
    }

    public Item? DelItem(int tID)
    {
        // Deletes whatever the count is; null means that nothing was held.
        if (GetItemByTID(tID) is not { } item) return null;
        list.Remove(item);
        Log.Warning("[ITEM] delete : {0}", item);
        return item;
    }

    Item? RemoveSpent(Item? item)
    {
        // The removal is part of the condition, so the warning is written only if the item was in
        // the list.
        if (item is { count: < 1 } && list.Remove(item)) Log.Warning("[ITEM] remove : {0}", item);
        return item;
    }
}
