using Net;
using Pylon;
using Shop;
using static Net.GProtocol;

namespace Server;

/// <summary>Purchases through the store. A receipt names only a price step, so the order that came before it says what it buys.</summary>
sealed class StoreOrders : ShopHandlers
{
    public A_IAP_START R_IAP_START(R_IAP_START m)
    {
        var goods = OnSale(m.goodsUID, 1);
        if (goods.buyMethod != BuyMethod.IAP || InAppPurchaseTBL.GetData(goods.price) is not { } product)
            throw Refuse(Reason.Wrong);
        if (LacksLeagueSeason(goods))
            throw Refuse(ShopRefusal.noLeagueSeason);
        db.Run($"INSERT OR REPLACE INTO store_order VALUES ({me.id}, {product.androidProd}, {goods.goodsUID})");
        return new() { goodsUID = goods.goodsUID };
    }

    /// <summary>What was paid for is given, also when its sale has ended since the order.</summary>
    public A_IAP_PURCHASE R_IAP_PURCHASE(R_IAP_PURCHASE m)
    {
        string product = SignedReceipt.ProductIn(m.purchaeData);
        var refusal = new A_IAP_PURCHASE { marketPID = product };
        if (SignedReceipt.Parse(m.purchaeData) is not { } receipt || InAppPurchaseTBL.Find(row => row.androidProd == product) == null)
            throw Refuse(Reason.Wrong, refusal);
        if (!IsUnspent(receipt) || Ordered(product) is not { } goods)
            throw Refuse(ShopRefusal.spent, refusal);
        // The season has ended since the order: the receipt stays good for the next one.
        if (LacksLeagueSeason(goods))
            throw Refuse(ShopRefusal.noLeagueSeason, refusal);

        db.Run($"DELETE FROM store_order WHERE account = {me.id} AND product = {product}");
        db.Run($"INSERT INTO store_receipt VALUES ({receipt.transaction}, {me.id}, {goods.goodsUID}, {now})");
        CountBought(goods, 1);
        Deliver(goods);
        return new()
        {
            marketPID = product,
            productUID = goods.goodsUID,
            category = goods.category,
            itemTID = goods.itemTID,
            itemCount = goods.itemCount,
            gold = me.gold,
            cash = me.cash,
            mileage = me.mileage,
        };
    }

    /// <summary>The store gave it to this player, and it has bought nothing yet.</summary>
    bool IsUnspent(SignedReceipt receipt) =>
        receipt.IsGenuine(call.servers.home, db.One($"SELECT player FROM account WHERE id = {me.id}", r => r.Text())!)
        && !db.Any($"SELECT 1 FROM store_receipt WHERE id = {receipt.transaction}");

    ShopGoodsData? Ordered(string product) =>
        ShopGoodsTBL.Find(db.One($"SELECT goods FROM store_order WHERE account = {me.id} AND product = {product}", r => r.Int()));

    bool LacksLeagueSeason(ShopGoodsData goods) =>
        goods.category == CategoryType.PVPPassTicket && LeagueSeason.Find(db, me.id)?.term != Calendar.term;

    /// <summary>The answer tells only of gold, gems and mileage; all else goes by mail.</summary>
    void Deliver(ShopGoodsData goods)
    {
        if (goods.category == CategoryType.PVPPassTicket)
            Feature<SeasonPass>().Unlock(me);
        List<ItemRow> all = [.. Contents(goods, 1), .. Bonus(goods, 1)];
        Give(me, MailKind.Shop, all.Where(ComesAtOnce));
        Mail(me.id, MailKind.Shop, all.Where(static item => !ComesAtOnce(item)));
    }

    static bool ComesAtOnce(ItemRow item) =>
        Manage.Item.Utility.GetMoneyType(item.itemTID) is MoneyType.Gold or MoneyType.Cash or MoneyType.Mileage;
}
