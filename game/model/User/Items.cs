/*
 * Keeps the user's items in one list that is searched from the front by id or effect. AddItem
 * raises a held entry in its place, so only a new kind goes to the end. SetItem and UseItem drop
 * an entry whose count falls below 1 but still return it, so an item in the caller's hands may
 * have left the list. OptimizeValid clears out the invalid entries in one pass.
 */
namespace User;

/// <summary>An item that the user holds.</summary>
public sealed class Item(ItemUnit unit)
{
    public readonly ItemUnit unit = unit;

    public Item(int tID, long count)
        : this(new ItemUnit(tID, count)) { }

    public int tID => unit.itemTID;
    public ItemData? data => unit.itemData;

    /// <summary>The count as messages carry it. Rules use the full count.</summary>
    public int count => unchecked((int)unit.itemCount);
    /// <summary>
    /// Tests the full long: 4294967296 cut to an int is 0, so a test on count would take that item
    /// for spent.
    /// </summary>
    public bool isSpent => unit.itemCount < 1;
    public bool isValid => data != null && !isSpent;

    public static implicit operator ItemUnit(Item item) => item.unit;

    public void SetItem(long setCount) => unit.SetCount(setCount);

    public void UseItem(int useCount) => unit.SubCount(useCount);

    /// <summary>
    /// False for an item without table data, because null equals no effect type.
    /// </summary>
    public bool IsItemEffectType(ItemEffectType type) => data?.itemEffectType == type;

    public override string ToString() => unit.ToString();
}

/// <summary>The user's items, one entry a kind, in the order in which they came.</summary>
public sealed class Items
{
    readonly List<Item> list = new(32);

    public int count => list.Count;
    public IReadOnlyList<Item> all => list;

    public void Reset() => list.Clear();

    public void AddItem(int tID, long count)
    {
        // Adds to the long in the unit, as count would cut a large amount. Nothing is dropped
        // here; an entry left below 1 goes at its next SetItem or UseItem, or in OptimizeValid.
        if (GetItemByTID(tID) is { } held)
            held.SetItem(held.unit.itemCount + count);
        else
            list.Add(new(tID, count));
    }

    public Item? GetItemByTID(int tID) => list.Find(i => i.tID == tID);

    /// <summary>
    /// With several items of the effect, the one that came first is returned; null if there is
    /// none.
    /// </summary>
    public Item? GetFirstItem(ItemEffectType effectType) => list.Find(i => i.IsItemEffectType(effectType));

    /// <summary>The items of these tabs, tab by tab.</summary>
    public List<Item> GetItemsByFilterType(ItemFilterType invenFilterType) =>
        [
            .. list.Where(i => i.data is { itemFilter: not ItemFilterType.None } row && (row.itemFilter & ~invenFilterType) == 0)
                .OrderBy(static i => i.data!.itemFilter),
        ];

    public Item? SetItem(int tID, long setCount)
    {
        var item = GetItemByTID(tID);
        // For an id that is not held nothing happens, and the method returns null.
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
        if (GetItemByTID(tID) is not { } item)
            return null;
        // Removes the whole entry, however many are left.
        list.Remove(item);
        Log.Warning("[ITEM] delete : {0}", item);
        return item;
    }

    /// <summary>Drops what is spent, and what no table knows.</summary>
    public void OptimizeValid()
    {
        // FindAll makes a second list, so removing from the first does not break the loop.
        foreach (var item in list.FindAll(static i => !i.isValid))
            Remove(item);
    }

    Item? RemoveSpent(Item? item)
    {
        // The pattern also fails for null, so an id that was not found passes through untouched.
        if (item is { isSpent: true })
            Remove(item);
        return item;
    }

    void Remove(Item item)
    {
        list.Remove(item);
        Log.Warning("[ITEM] remove : {0}", item);
    }

    // Nothing in the game uses this.
    public List<Item> GetItems(ItemEffectType effectType) => list.FindAll(i => i.IsItemEffectType(effectType));
}
