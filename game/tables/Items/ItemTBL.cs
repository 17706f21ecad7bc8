/// <summary>
/// Describes the game's items and finds them by TID or by effect. Each row becomes an ItemData,
/// which takes its cells in the order of its fields, and AddData files it twice: in the base table
/// under its TID, and in dicUnit if it is the first with its effect. GetData and
/// GetItemByEffectType read from these two stores, so both have to be filled and emptied together.
/// The enums classify an item, and the row gives them as numbers.
/// </summary>
public enum ItemUseType
{
    None,
    InvenUsable,
    InvenUnable,
}

public enum ItemTypeAttribute
{
    None,
    Period,
    Amount,
}

/// <summary>What an item is or does; from 100 on it is money or points.</summary>
public enum ItemEffectType
{
    None,
    CardDraft,
    Box,
    RandomBox_Item,
    RandomBox_GameMoney,
    SeasonTicket,
    PvPSimulTicket,
    PvPActionTicket,
    EnchantItem,
    /// <summary>
    /// Numbering jumps to 100 here and runs on from it: Cash is 101 and Exp is 106. Rows store
    /// these numbers, so a member put in between would change the meaning of those after it.
    /// </summary>
    Gold = 100,
    Cash,
    Cash_Free,
    Mileage,
    Training,
    Potential,
    Exp,
}

/// <summary>The inventory's tabs.</summary>
[Flags]
public enum ItemFilterType
{
    None = 0,
    Draft = 1,
    Package = 2,
    RandomBox = 4,
    Item = 8,
    Max = 9,
}

/// <summary>Anything the game gives, sells or stores that is no player card.</summary>
public sealed class ItemData(Cells c)
{
    /// <summary>Where the inventory leads when the item is used.</summary>
    public sealed class MoveAction(Cells c)
    {
        public readonly ContentsID contentsID = c.EnumByNumber<ContentsID>();
        public readonly int titleID = c.Int();
        public readonly int msgID = c.Int();

        public bool isValid => contentsID != ContentsID._00000_None;
    }

    /// <summary>
    /// Field initializers run from top to bottom and each takes the next cell, so moving a field
    /// shifts the columns of those below it.
    /// </summary>
    public readonly int TID = c.Int();
    readonly int nameStringTID = c.Int();
    public readonly int descStringTID = c.Int();
    public readonly ItemUseType useType = c.EnumByNumber<ItemUseType>();
    public readonly ItemTypeAttribute typeAttribute = c.EnumByNumber<ItemTypeAttribute>();
    public readonly ItemEffectType itemEffectType = c.EnumByNumber<ItemEffectType>();
    public readonly int itemEffectValue = c.Int();
    public readonly string itemIcon_L = c.Text();
    public readonly string itemIcon_S = c.Text();
    public readonly ItemFilterType itemFilter = c.EnumByNumber<ItemFilterType>();
    /// <summary>
    /// Reads on from the same Cells and takes the last three cells of the row.
    /// </summary>
    public readonly MoveAction moveAction = new(c);

    /// <summary>
    /// Looked up at each call, so the row itself holds only the number of the string.
    /// </summary>
    public string itemName => Manage.Utility.GetString(nameStringTID);
    public string itemDesc => Manage.Utility.GetString(descStringTID);
}

/// <summary>Every item.</summary>
public sealed class ItemTBL : KeyedTable<ItemTBL, int, ItemData>
{
    readonly Dictionary<ItemEffectType, ItemData> dicUnit = [];

    ItemTBL() { }

    protected override ItemData Read(Cells c) => new(c);

    protected override int Key(ItemData row) => row.TID;

    public override void AddData(ItemData row)
    {
        base.AddData(row);
        // TryAdd leaves an existing entry alone, which makes the order of the rows decide which
        // item stands for an effect.
        dicUnit.TryAdd(row.itemEffectType, row);
    }

    public override void Destroy()
    {
        base.Destroy();
        // If entries stayed here, TryAdd would keep rows of the former load after the next one.
        dicUnit.Clear();
    }

    public static ItemData? GetData(int TID)
    {
        // A negative TID gives null without an error in the log; other unknown TIDs are logged
        // below.
        if (TID < 0)
            return null;
        var row = Find(TID);
        if (row == null)
            Log.Error($"[TBL] {Inst} : data({TID}) is not exists!");
        return row;
    }

    /// <summary>
    /// Goes through all rows at each call and builds a new list, which is empty when no item has
    /// the effect.
    /// </summary>
    public static List<ItemData> GetData(ItemEffectType effectType) =>
        [.. Inst.datas.Values.Where(row => row.itemEffectType == effectType)];

    /// <summary>The first item of the file with that effect: for money, the money itself.</summary>
    public static ItemData? GetItemByEffectType(ItemEffectType effectType)
    {
        if (Inst.dicUnit.TryGetValue(effectType, out var row))
            return row;
        Log.Error($"[TBL] {Inst} : {effectType} is not exists!");
        return null;
    }
}
