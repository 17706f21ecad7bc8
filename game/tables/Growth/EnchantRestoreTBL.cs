/// <summary>The cost of the n-th restore after a failed enchant.</summary>
public sealed class EnchantRestoreData(Cells c)
{
    /// <summary>
    /// The row's first cell is passed over, so the count comes from the second and the cost from
    /// the third.
    /// </summary>
    public readonly int count = c.Skip().Int();
    public readonly int cost = c.Int();
}

/// <summary>What restoring costs.</summary>
public sealed class EnchantRestoreTBL : ListTable<EnchantRestoreTBL, EnchantRestoreData>
{
    int maxCount;

    EnchantRestoreTBL() { }

    protected override EnchantRestoreData Read(Cells c) => new(c);

    public override void AddData(EnchantRestoreData row)
    {
        base.AddData(row);
        // Keeps a running maximum, so the rows may come in any order.
        maxCount = Math.Max(maxCount, row.count);
    }

    public override void Destroy()
    {
        base.Destroy();
        // Without this reset, a reload with fewer restores would keep the old, higher maximum.
        maxCount = 0;
    }

    public override string ToString() => $"{GetType().Name}({Rows}, Max({maxCount}))";

    public static int restoreMaxCount => Inst.maxCount;

    static EnchantRestoreData? GetData(int count) => Find(row => row.count == count, "count({1}) is not exists!", count);

    /// <summary>
    /// A count that has no row costs 0, so a result of 0 does not prove that the restore exists.
    /// </summary>
    public static int GetNeedCost(int count) => GetData(count)?.cost ?? 0;
}
