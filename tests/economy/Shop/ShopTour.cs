/*
 * Walks through both shops in one visit, handing Look a name at each stop and checking gold, gems
 * and cards after purchases. Prepare sets the account's money and progress on the servers, then Go
 * runs the steps, whose order matters because later sums build on earlier purchases. ShopTourTests
 * and ShopPictures both run this same tour. Shopper holds the steps for reading, opening and
 * awaiting goods that the shop's other tests use too.
 */
using Mission;
using Server;
using Shop;

namespace Tests.ShopRules;

/// <summary>Both kinds of offer, every tab of both shops, and a purchase of each kind.</summary>
public sealed class ShopTour : Tour
{
    const int tenScoutPacks = 207,
        gemsOnce = 501;

    static UserInfo me => UserInfo.Inst;

    /// <summary>
    /// The sums checked later start from these 250,000 gold and 12,000 cash, so a change here must
    /// be carried through the steps.
    /// </summary>
    public override void Prepare(Servers servers, int account) =>
        servers.Run(
            static (Probe p) =>
            {
                (p.me.gold, p.me.cash) = (250_000, 12_000);
                p.Progress.Add(p.me, MissionKind.SeasonWin, 30);
                p.Progress.Add(p.me, MissionKind.Championship);
            },
            account
        );

    protected override void Go()
    {
        // Must come first: the offers appear in the main menu, and they raise the gold to the
        // 500,000 from which OpenPacks subtracts.
        SeeOffers();
        user.Press("MainMenu/Shop");
        user.WaitFor("ShopLobbySceneUI");
        Look("packages");
        user.OpenGoods(102);
        Look("package");
        Back();
        OpenPacks();
        // The tab number is cast to the category, which works only while the two agree. In the
        // special shop they do not, so categories are named there.
        foreach (var (tab, name) in new[] { (3, "items"), (4, "mileage") })
        {
            user.OpenTab(tab, (CategoryType)tab);
            Look(name);
        }
        BuyGems();
        SeeSpecialShop();
    }

    void SeeOffers()
    {
        user.WaitFor("ConditionShopPopupUI");
        Look("offer");
        // An offer opens by itself, so Return, which turned the page before it, buys nothing.
        user.Strike(Engine.Key.Enter);
        // View is the store's payment dialog, so its absence shows that the key began no purchase.
        Assert.False(user.Sees("View"));
        user.Press("ConditionShopPopupUI/Buy");
        user.WaitFor("View");
        Look("store");
        user.Press("View/Option0");
        user.WaitUntilGone("ConditionShopPopupUI");
        // The offer adds 200,000 to the 250,000 from Prepare.
        Assert.Equal(450_000, me.gold);
        user.WaitUntilGone("ToastPopupUI");
        Look("lobby");

        // The next offer comes with the next visit.
        AppScene.Load(SceneType.MainMenuScene, true);
        Assert.Equal(706, user.WaitFor<ConditionShopPopupUI>().goodsUI.uid);
        Back();

        user.Press("MainMenu/HalfPrice");
        user.WaitFor("SpecialPriceShopPopupUI");
        Look("special-price");
        user.Strike(Engine.Key.Enter);
        user.Wait(1);
        Assert.Equal(12_000, me.cash);
        user.Press("SpecialPriceShopPopupUI/Buy");
        user.WaitUntilGone("SpecialPriceShopPopupUI");
        user.WaitUntilGone("MainMenu/HalfPrice");
        // This offer costs cash and brings 50,000 gold, on top of the 450,000 from the first.
        Assert.Equal((500_000, 12_000 - ShopGoodsTBL.Find(601)!.price), (me.gold, me.cash));
        user.WaitUntilGone("ToastPopupUI");
    }

    void OpenPacks()
    {
        user.OpenTab(2, CategoryType.Draft);
        Look("packs");
        user.OpenGoods(tenScoutPacks);
        Look("pack");
        int cards = me.team.playerCount;
        user.Press("ShopGoodsBuyPopupUI/Buy");
        user.WaitFor("DraftOpenFxUI/Again");
        Look("opened");
        user.Press("DraftOpenFxUI/Again");
        Look("again");
        user.Press("DraftOpenFxUI/MessagePopupUI/Ok");
        user.Press("DraftOpenFxUI/Skip");
        user.WaitFor("DraftOpenFxUI/Again");
        // Two purchases of ten cards each, the second made with Again, and the price charged
        // twice.
        Assert.Equal((cards + 20, 500_000 - 2 * ShopGoodsTBL.Find(tenScoutPacks)!.price), (me.team.playerCount, me.gold));
        Back();
        // The goods are still open.
        user.Press("ShopGoodsBuyPopupUI/Close");
        user.WaitFor("ShopLobbySceneUI");
        // Whoever comes back finds the first tab.
        user.Press("MainTopUI/Inventory");
        user.WaitFor("MailInvenSceneUI");
        Back();
        user.WaitForGoods(CategoryType.Package);
    }

    /// <summary>The top bar's button changes the tab without loading the shop again.</summary>
    void BuyGems()
    {
        var scene = AppScene.scene;
        long gems = me.cash;
        user.Press("MainTopUI/Cash/Plus");
        user.WaitForGoods(CategoryType.Money);
        // The same scene object proves that the tab was changed without a reload.
        Assert.Same(scene, AppScene.scene);
        Look("money");
        user.OpenGoods(gemsOnce);
        // This month's pocket money has gone into the offer.
        user.Press("ShopGoodsBuyPopupUI/Buy");
        user.WaitFor("View");
        Look("declined");
        user.Press("View/Option0");
        // The payment was declined, so pressing the option only closes the dialog and no gems
        // arrive.
        Assert.Equal(gems, me.cash);
        Pylon.PocketMoney.Add(months: 3);
        user.Wait(0.5f);
        user.Press("ShopGoodsBuyPopupUI/Buy");
        user.Press("View/Option0");
        user.WaitUntilGone("ShopGoodsBuyPopupUI");
        Look("sold-out");
        // Compared with the gems noted on entry, since the special price has already taken some of
        // the cash.
        Assert.Equal(gems + 2_500, me.cash);
        user.WaitUntilGone("ToastPopupUI");
    }

    void SeeSpecialShop()
    {
        user.Press("ShopLobbySceneUI/SpecialShop");
        user.WaitForGoods(CategoryType.MonthlyPrice);
        Look("monthly");
        user.OpenGoods(803);
        Look("monthly-package");
        user.Press("ShopSpecialPopupUI/Buy");
        user.WaitUntilGone("ShopSpecialPopupUI");
        user.WaitUntilGone("ToastPopupUI");
        user.OpenTab(2, CategoryType.PVPPassTicket);
        Look("pass");
        user.OpenTab(3, CategoryType.MonthlyMission);
        Look("supplies");

        // A jump from here keeps its tab although this page ends.
        user.Press("MainTopUI/Gold/Plus");
        user.WaitForGoods(CategoryType.Money);
    }
}

/// <summary>What a user does in the shop.</summary>
static class Shopper
{
    /// <summary>
    /// Returns the visible slots in the order of the hierarchy, on which callers that use an index
    /// rely. When the list is not on screen the result is empty instead of an error.
    /// </summary>
    public static List<ShopGoodsUI> Slots() =>
        [
            .. ScreenUser
                .Shown<ShopListSceneUI>()
                ?.gameObject.GetAllInChildren<ShopGoodsUI>()
                .Where(static slot => slot.isActiveInHierarchy)
                ?? [],
        ];

    /// <summary>
    /// Looks at the first slot only. An empty list never satisfies it, and a list that already
    /// shows the category does so at once.
    /// </summary>
    public static void WaitForGoods(this ScreenUser user, CategoryType category) =>
        user.Until($"the list shows {category}", () => Slots() is [var first, ..] && first.data!.mainCategory == category);

    public static void OpenTab(this ScreenUser user, int number, CategoryType category)
    {
        user.Press($"ShopSceneUI/Tabs/Tab{number}");
        user.WaitForGoods(category);
    }

    /// <summary>Scrolls to a goods and presses it.</summary>
    public static void OpenGoods(this ScreenUser user, int uid)
    {
        // The goods must be in the open list: for an unknown uid FindIndex gives -1 and the
        // indexing below throws.
        var slots = Slots();
        int place = slots.FindIndex(slot => slot.uid == uid);
        // Places 0 to 4 are reached with the list at its start and later ones at its end. There is
        // no position between.
        ScreenUser.Shown<ShopListSceneUI>()!.listUiController.scroll.horizontalNormalizedPosition = place < 5 ? 0 : 1;
        user.Wait(0.1f);
        // Slots share one name and Press finds its target by name, so this slot gets its own for
        // the press and then its usual one back.
        slots[place].gameObject.name = $"Goods{uid}";
        user.Press($"Goods{uid}/Open");
        slots[place].gameObject.name = nameof(ShopGoodsUI);
    }
}

public sealed class ShopTourTests : TourTest<ShopTour>;

public sealed class ShopPictures : TourPictures<ShopTour>;
