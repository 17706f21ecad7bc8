/// <summary>An amount of one item.</summary>
public class ItemUnit
{
    public int itemTID { get; }
    public ItemData? itemData { get; }
    public long itemCount { get; private set; }

    public ItemUnit() { }

    public ItemUnit(int itemTID, long itemCount)
    {
        this.itemTID = itemTID;
        this.itemCount = itemCount;
        // A TID below 1 stands for no item: the lookup and its error are skipped, itemData stays
        // null and isValid is false.
        if (itemTID >= 1)
            itemData = ItemTBL.GetData(itemTID);
    }

    /// <summary>
    /// The copy shares the ItemData of its source, which spares a second lookup, but has its own
    /// count.
    /// </summary>
    ItemUnit(ItemUnit src) => (itemTID, itemData, itemCount) = (src.itemTID, src.itemData, src.itemCount);

    public virtual bool isValid => itemData != null;

    public void SetCount(long count) => itemCount = count;

    public bool AddCount(long count)
    {
        // Refuses zero and negative amounts, so adding can't be used to subtract.
        if (count < 1)
            return false;
        itemCount += count;
        return true;
    }

    public bool SubCount(long count)
    {
        if (count < 1)
            return false;
        // Stops at zero: taking 8 from 5 leaves 0 and still returns true, so the result doesn't
        // tell whether there was enough.
        itemCount = Math.Max(itemCount - count, 0);
        return true;
    }

    public virtual ItemUnit Clone() => new(this);

    public override string ToString() => $"{itemTID}, {itemCount}, {itemData?.itemName ?? "null"}";
}
