/// <summary>What the next extension of the card inventory costs and gives.</summary>
public sealed class ManageInventoryData(Cells c)
{
    public readonly int currCount = c.Int();

    /// <summary>0 when it cannot grow further.</summary>
    public readonly int addInvenValue = c.Int();
    public readonly int itemUID = c.Int();
    public readonly long itemValue = c.Long();
}

/// <summary>The steps of the card inventory, paid with items.</summary>
public sealed class ManageInventoryTBL : ListTable<ManageInventoryTBL, ManageInventoryData>
{
    ManageInventoryTBL() { }

    protected override ManageInventoryData Read(Cells c) => new(c);

    public static ManageInventoryData? GetData(int currInvenCount) =>
        Find(row => row.currCount == currInvenCount, "currInvenCount({1}) is not exists!", currInvenCount);
}

public sealed class PlayerInventoryData(Cells c)
{
    public readonly int currCount = c.Int();
    public readonly int addInvenValue = c.Int();
    public readonly byte moneyType = c.Byte();
    public readonly long moneyValue = c.Long();
}

/// <summary>The same steps, paid with money.</summary>
public sealed class PlayerInventoryTBL : ListTable<PlayerInventoryTBL, PlayerInventoryData>
{
    PlayerInventoryTBL() { }

    protected override PlayerInventoryData Read(Cells c) => new(c);

    public static PlayerInventoryData? GetData(int currInvenCount) =>
        Find(row => row.currCount == currInvenCount, "currInvenCount({1}) is not exists!", currInvenCount);
}
