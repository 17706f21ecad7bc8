/*
 * Checks the shop's rules on the client's own objects: how ShopManager keeps goods and picks an
 * offer, how GoodsData copies itself and counts its limit, and how a lack of money leads to the
 * shop. The constructor sets up AppMove and the shop manager before each test. Time is moved by
 * resetting Clock, not by waiting.
 */
using Engine;
using Shop;

namespace Tests.ShopRules;

public sealed class ShopTests : PanelTest
{
    static ShopManager shop => ShopManager.Inst;

    public ShopTests()
    {
        AppMove.Initialize();
        shop.Initialize();
    }

    static GoodsData Offer(int uid, int seconds, int bought = 0) =>
        new()
        {
            goodsUID = uid,
            mainCategory = CategoryType.Condition,
            buyCount = bought,
            remainTimer = new(seconds),
        };

    [Fact]
    public void Goods_keep_one_record_and_offers_end()
    {
        // Offers 1 and 2 are open, 3 has been bought and 4 has no time left.
        foreach (var goods in new[] { Offer(1, 100), Offer(2, 100), Offer(3, 50, bought: 1), Offer(4, 0) })
            shop.UpdateGoods(goods);
        // With true, the open offer that ends first is chosen. Offer 3 would end sooner but is
        // bought, and 1 and 2 tie at 100 seconds, so the first one wins.
        Assert.Equal(1, shop.GetAnyGoodsByCategory(CategoryType.Condition, true)!.goodsUID);
        var second = shop.GetGoods(2);
        // The update must change the record already held, because others keep a reference to it.
        // With 90 seconds left, offer 2 now ends before 1 and is chosen, while false still gives
        // the first.
        Assert.Same(second, shop.UpdateGoods(Offer(2, 90)));
        Assert.Same(second, shop.GetAnyGoodsByCategory(CategoryType.Condition, true));
        Assert.Equal(1, shop.GetAnyGoodsByCategory(CategoryType.Condition, false)!.goodsUID);
        // One second past the longest offer. Nothing can be chosen any more, yet all four records
        // stay listed.
        Clock.Reset(Clock.now.AddSeconds(101));
        Assert.Null(shop.GetAnyGoodsByCategory(CategoryType.Condition, true));
        Assert.Equal(4, shop.GetGoodsList(CategoryType.Condition).Count);
    }

    /// <summary>Screens keep the record, so an answer is copied into it.</summary>
    [Fact]
    public void A_copied_goods_has_all_that_the_other_has()
    {
        var (from, to) = (new GoodsData(), new GoodsData());
        var fields = typeof(GoodsData).GetFields();
        // Gives each public field a value that differs from a new object's, so a field forgotten
        // in Copy shows up. Numbers follow the index, so the third field gets 3, or 62 seconds if
        // it is a timer.
        foreach (var (i, field) in fields.Index())
            field.SetValue(
                from,
                field.FieldType == typeof(bool) ? !(bool)field.GetValue(from)!
                    : field.FieldType == typeof(ExpireTimer) ? new ExpireTimer(i + 60)
                    : field.FieldType.IsEnum ? Enum.GetValues(field.FieldType).GetValue(1)
                    : Convert.ChangeType(i + 1, field.FieldType)
            );
        to.Copy(from);
        Assert.All(fields, field => Assert.Equal(Value(field, from), Value(field, to)));

        static object? Value(System.Reflection.FieldInfo field, GoodsData goods) =>
            field.GetValue(goods) is ExpireTimer timer ? (int)timer.totalSeconds : field.GetValue(goods);
    }

    /// <summary>
    /// A limit of 0 means none, so 5 bought is not complete. Of a limit of 3, 2 bought leaves the
    /// goods open and 4 completes it.
    /// </summary>
    [Theory]
    [InlineData(0, 5, false, false)]
    [InlineData(3, 2, true, false)]
    [InlineData(3, 4, true, true)]
    public void A_limit_of_none_never_ends(int limit, int bought, bool isLimited, bool isComplete)
    {
        var goods = new GoodsData { buyLimit = limit, buyCount = bought };
        Assert.Equal((isLimited, isComplete), (goods.IsLimited, goods.IsComplete));
    }

    [Fact]
    public void Too_little_money_offers_the_way_to_the_shop()
    {
        int closed = 0;
        Shop.Utility.onCloseAllPopup = () => closed++;
        UserInfo.Inst.SetMoney(MoneyType.Gold, 99);
        // Exactly the price is enough and opens no message; one gold more is refused with one.
        Assert.True(Shop.Utility.IsEnoughMoney(MoneyType.Gold, 99));
        Assert.False(MessagePopupUI.main!.isActive);
        Assert.False(Shop.Utility.IsEnoughMoney(MoneyType.Gold, 100));
        Assert.EndsWith("3009902", user.Read("MessagePopupUI/Message"));
        Frames(1);
        user.Press("MessagePopupUI/Ok");
        Assert.Equal((1, CategoryType.Money), (closed, shop.linkInfo.category));
        // A lack of items is refused as well, but without a message.
        Assert.False(Shop.Utility.IsEnoughItemCount(0, 1));
        Assert.False(MessagePopupUI.main.isActive);
    }
}
