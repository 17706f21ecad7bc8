using Net;

namespace Server;

/// <summary>How the answers of shop and inventory tell what was given: gold and cash in the money block, all else as item rows.</summary>
static class Grants
{
    /// <summary>What that many of a package hold; null when there is no such package.</summary>
    public static List<ItemRow>? Unpack(int package, int count) =>
        RulePackageTBL.Find(package)?.lstItem.ConvertAll(part => new ItemRow(part.packageTID, checked((int)part.packageCount * count)));

    public static List<GatheredCardRow> ToGatheredCardRows(this Goods given) =>
        given.cards.ConvertAll(static card => new GatheredCardRow(card.uid, card.cardTID, card.enchant, card.trade));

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
