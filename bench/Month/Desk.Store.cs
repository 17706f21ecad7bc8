using Pylon;
using Server;
using Tools;
using static Net.GProtocol;

namespace Bench.Month;

partial class Desk
{
    /// <summary>How long he waits for a half-price offer that takes all he has; the first thirty wins earn him one.</summary>
    const int daysOfPatience = 10;

    /// <summary>Buys what strengthens his team the most for its price, for as long as something is on sale that he can pay.</summary>
    public void SpendPocketMoney()
    {
        // The lobby makes the offers.
        Ask(new R_MAINMENU_LOAD());
        foreach (var goods in ShopGoodsTBL.all.Values.Where(IsWanted).OrderByDescending(Value))
            if (Store.ProductOf(goods.price)!.isAffordable && IsOnSale(goods))
                ledger.Book(Source.Store, () => Order(goods));
    }

    static bool IsWanted(ShopGoodsData goods) =>
        goods.buyMethod == Shop.BuyMethod.IAP
        && goods.category != Shop.CategoryType.PVPPassTicket
        && (
            Calendar.day >= daysOfPatience
            || goods.category == Shop.CategoryType.Condition && Store.ProductOf(goods.price)!.price > PocketMoney.left / 2
        );

    static double Value(ShopGoodsData goods) => Worth(goods.itemTID) * Math.Max(1, goods.itemCount) / Store.ProductOf(goods.price)!.price;

    /// <summary>Without tickets, which only buy games.</summary>
    static double Worth(int itemTID) =>
        Packages.all.FirstOrDefault(package => package.id == itemTID) is { } box
            ? box.contents.Sum(static part => part.count * Worth(part.item))
        : Items.all.FirstOrDefault(item => item.id == itemTID) is { } single ? Worth(single)
        : 0;

    static double Worth(Item item) =>
        item == Items.quickTicket || item == Items.versusTicket || item == Items.rankedTicket ? 0 : item.worth;

    bool IsOnSale(ShopGoodsData goods)
    {
        var shelf = Ask(new R_SHOPPRODUCT_LIST { btCategory = goods.category });
        return shelf.goods.Exists(row => row.goodsUID == goods.goodsUID)
            && !shelf.bought.Exists(row => row.goodsUID == goods.goodsUID && row.buyCount >= goods.buyLimit);
    }

    void Order(ShopGoodsData goods)
    {
        var product = Store.ProductOf(goods.price)!;
        Ask(new R_IAP_START { goodsUID = goods.goodsUID });
        PocketMoney.Spend(product.price);
        var receipt = SignedReceipt.Sign(servers.home, Auth.Digest(playerID), Guid.NewGuid().ToString("n"), product.marketPid, "");
        Ask(new R_IAP_PURCHASE { purchaeData = receipt.ToText() });
        CollectMail();
        Console.WriteLine($"buys {goods.itemTID} for {product.displayPrice}");
    }
}
