namespace Net;

/// <summary>The user's new totals after a grant, and how much gold and cash it brought.</summary>
public struct MoneyBlock : IFields
{
    public long gold,
        cash,
        goldAdded,
        cashAdded,
        training,
        potential,
        mileage,
        exp;

    public void Fields(Wire w) =>
        w.Long(ref gold)
            .Long(ref cash)
            .Long(ref goldAdded)
            .Long(ref cashAdded)
            .Long(ref training)
            .Long(ref potential)
            .Long(ref mileage)
            .Long(ref exp);

    /// <summary>Stores the five kinds of money, but not the experience.</summary>
    public readonly void SetTotals()
    {
        var user = UserInfo.Inst;
        user.SetMoney(MoneyType.Gold, gold);
        user.SetMoney(MoneyType.Cash, cash);
        user.SetMoney(MoneyType.Training, training);
        user.SetMoney(MoneyType.Potential, potential);
        user.SetMoney(MoneyType.Mileage, mileage);
    }
}

/// <summary>A card from a pack.</summary>
public struct GatheredCardRow(long uid, int tid, int enchant, TradeType tradeType) : IFields
{
    public long uid = uid;
    public int tid = tid,
        enchant = enchant;
    public TradeType tradeType = tradeType;

    public void Fields(Wire w) => w.Long(ref uid).Int(ref tid).Byte(ref enchant).Byte(ref tradeType);
}
