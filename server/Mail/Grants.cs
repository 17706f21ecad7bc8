using Net;

namespace Server;

/// <summary>How the inventory's answers tell what was given: gold and cash in the money block, all else as item rows.</summary>
static class Grants
{
    public static List<ItemRow> RowsBesideMoneyBlock(this Goods given) =>
        given.items.FindAll(static row => MoneyOf(row) is not (MoneyType.Gold or MoneyType.Cash));

    public static MoneyBlock ToMoneyBlock(this Goods given, Account who) =>
        new()
        {
            gold = who.gold,
            cash = who.cash,
            goldAdded = Sum(given, MoneyType.Gold),
            cashAdded = Sum(given, MoneyType.Cash),
            training = who.training,
            potential = who.potential,
            mileage = who.mileage,
            exp = who.exp,
        };

    static MoneyType MoneyOf(ItemRow row) => Manage.Item.Utility.GetMoneyType(row.itemTID);

    static long Sum(Goods given, MoneyType type) => given.items.Where(row => MoneyOf(row) == type).Sum(static row => (long)row.count);
}
