/*
 * Lists a category's goods for the player and sells them for game money. A purchase passes the
 * checks of OnSale, is paid and counted towards its limit, and only then are the goods and their
 * bonus given.
 */
using Net;
using Shop;
using static Net.GProtocol;

namespace Server;

/// <summary>The lists of goods, and purchases with game money.</summary>
sealed class Purchases : ShopHandlers
{
    /// <summary>Keeps the cards of one purchase within what an answer can list.</summary>
    const int maxCount = 10;

    public A_SHOPPRODUCT_LIST R_SHOPPRODUCT_LIST(R_SHOPPRODUCT_LIST m)
    {
        if (m.btCategory is <= CategoryType.None or >= CategoryType.Max)
            throw Refuse(Reason.Wrong);
        var answer = new A_SHOPPRODUCT_LIST();
        foreach (var goods in Shelf(m.btCategory))
        {
            if (SaleEnds(goods) is not { } ends)
                continue;
            answer.goods.Add(Row<GoodsRow>(goods, ends));
            // Goods he has not bought in the current period are left out of this list.
            if (Bought(goods) is > 0 and var count)
                answer.bought.Add(new(goods.goodsUID, count));
        }
        return answer;
    }

    public A_SHOPPRODUCT_PURCHASE R_SHOPPRODUCT_PURCHASE(R_SHOPPRODUCT_PURCHASE m)
    {
        if (m.count is < 1 or > maxCount)
            throw Refuse(Reason.Wrong);
        var goods = OnSale(m.uid, m.count);
        Pay(goods, m.count);
        CountBought(goods, m.count);
        // Packs become cards at once; anything else is given as items.
        var got = CardPackTBL.Find(goods.itemTID) != null ? OpenPacks(goods, m.count) : Give(me, MailKind.Shop, Contents(goods, m.count));
        var bonus = Give(me, MailKind.Shop, Bonus(goods, m.count));
        got.items.AddRange(bonus.items);
        return new()
        {
            uid = m.uid,
            count = m.count,
            items = got.RowsBesideMoneyBlock(),
            cards = got.ToGatheredCardRows(),
            money = got.ToMoneyBlock(me),
            overflowPlayerCnt = got.mailed.Count,
        };
    }

    void Pay(ShopGoodsData goods, int count)
    {
        // Goods for real money go through StoreOrders, which asks for a receipt.
        if (goods.buyMethod == BuyMethod.IAP)
            throw Refuse(Reason.Wrong);
        // Free goods skip only the payment and still count towards their limit. The cast comes
        // before the multiplication, so 300,000,000 times 10 does not overflow an int.
        if (goods.buyMethod != BuyMethod.Free)
            me.Pay(db, Shop.Utility.ConvertBuyMethodToMoneyType(goods.buyMethod), (long)goods.price * count);
    }

    /// <summary>
    /// One free place is enough, even for six packs, since cards without room are mailed.
    /// </summary>
    Goods OpenPacks(ShopGoodsData goods, int count) =>
        Cards.Room(db, me) == 0 ? throw Refuse(ShopRefusal.noRoom) : Feature<Packs>().Open(me, goods.itemTID, goods.itemCount * count);
}
