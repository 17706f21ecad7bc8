using Net;
using Shop;
using static Net.GProtocol;

namespace Server;

/// <summary>What the shop, the store and the offers share: when goods are on sale, their limits, and what they hold.</summary>
abstract class ShopHandlers : Handlers
{
    /// <summary>Clients buy nothing whose time has run out, so goods without an end are said to have a year left.</summary>
    const int noEndSeconds = 365 * Calendar.secondsPerDay;

    protected static IEnumerable<ShopGoodsData> Shelf(CategoryType category) =>
        ShopGoodsTBL.all.Values.Where(goods => goods.category == category);

    /// <summary>The number of the period that a goods' limit counts in, and when it ends.</summary>
    (int number, long ends) Period(ShopGoodsData goods)
    {
        // Once for each time that it is offered, which a week's end may fall into.
        if (goods.category == CategoryType.SpecialPrice && SaleEnds(goods) is { } ends)
            return (Calendar.DayOf(ends), ends);
        if (goods.category == CategoryType.PVPPassTicket)
            return (Calendar.term, now + Calendar.secondsToNextTerm);
        var today = Calendar.date;
        int daysToNextMonth = DateTime.DaysInMonth(today.Year, today.Month) - today.Day + 1;
        return goods.limitType switch
        {
            LimitType.Daily => (Calendar.day, now + Calendar.secondsToNextDay),
            LimitType.Weekly => (Calendar.week, now + Calendar.secondsToNextWeek),
            LimitType.Monthly => (today.Year * 12 + today.Month, Calendar.StartOf(Calendar.day + daysToNextMonth)),
            _ => (0, now + noEndSeconds),
        };
    }

    /// <summary>When the sale to this player ends; null when there is none.</summary>
    protected long? SaleEnds(ShopGoodsData goods) =>
        goods.category switch
        {
            CategoryType.SpecialPrice => PersonalOffers.SpecialPrice(me) is var (special, ends) && special == goods ? ends : null,
            CategoryType.Condition => Feature<PersonalOffers>().Ends(goods),
            _ => goods.isTimeLimit ? Period(goods).ends : now + noEndSeconds,
        };

    protected int Bought(ShopGoodsData goods)
    {
        if (goods.category == CategoryType.PVPPassTicket)
            return Feature<SeasonPass>().IsBought(me) ? 1 : 0;
        return Bought(me, goods, Period(goods).number);
    }

    int Bought(Account who, ShopGoodsData goods, int period) =>
        db.One($"SELECT count FROM shop_bought WHERE account = {who.id} AND goods = {goods.goodsUID} AND period = {period}", r => r.Int());

    protected void CountBought(ShopGoodsData goods, int count) =>
        db.Run($"INSERT OR REPLACE INTO shop_bought VALUES ({me.id}, {goods.goodsUID}, {Period(goods).number}, {Bought(goods) + count})");

    /// <summary>The goods, if he may buy that many of it now; else a refusal.</summary>
    protected ShopGoodsData OnSale(int goodsUID, int count)
    {
        var goods = ShopGoodsTBL.Find(goodsUID) ?? throw Refuse(Reason.Wrong);
        if (SaleEnds(goods) == null)
            throw Refuse(ShopRefusal.notOnSale);
        if (goods.buyLimit > 0 && Bought(goods) + count > goods.buyLimit)
            throw Refuse(ShopRefusal.overLimit);
        return goods;
    }

    /// <summary>A package comes unpacked. A bag that holds one of several things is opened in the inventory.</summary>
    protected static List<ItemRow> Contents(ShopGoodsData goods, int count)
    {
        bool isBag = ItemTBL.Find(goods.itemTID)?.itemEffectType == ItemEffectType.RandomBox_Item;
        var package = isBag ? null : Grants.Unpack(goods.itemTID, goods.itemCount * count);
        return package ?? [new(goods.itemTID, goods.itemCount * count)];
    }

    protected static List<ItemRow> Bonus(ShopGoodsData goods, int count) =>
        [new(goods.bonusItemTID, goods.bonusItemCount * count), new(Wallet.ItemOf(MoneyType.Mileage), goods.bonusMileage * count)];

    protected static T Row<T>(ShopGoodsData goods, long ends)
        where T : GoodsRow, new() =>
        new()
        {
            goodsUID = goods.goodsUID,
            specialUID = goods.specialUID,
            mainCategory = goods.category,
            orderNo = goods.orderNo,
            itemTID = goods.itemTID,
            // Without a count, the client shows the bare name.
            itemCount = goods.itemCount > 1 ? goods.itemCount : 0,
            buyMethod = goods.buyMethod,
            price = goods.price,
            orgPrice = goods.orgPrice,
            discountPer = goods.discountPer,
            limitType = goods.limitType,
            buyLimit = goods.buyLimit,
            remainSec = Calendar.SecondsUntil(ends),
            slotSize = (byte)(goods.isLargeSlot ? 0 : 1),
            timeLimit = (byte)(goods.isTimeLimit ? 1 : 0),
            bonusItemTID = goods.bonusItemTID,
            bonusItemCount = goods.bonusItemCount,
            bonusMileage = goods.bonusMileage,
        };
}
