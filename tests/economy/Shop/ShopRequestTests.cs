/*
 * Sends shop requests to the server's handlers and checks the answer, the account and the mails,
 * with the offers also followed on the player's screens. Change sets the scene through a Probe,
 * Ask runs a request and hands back its answer, and Refused checks that a refusal left nothing
 * behind. Goods sold for money need two steps, Order and then Redeem with a signed receipt; other
 * goods go through Buy. Many tests move the clock, because limits, deals and seasons depend on it.
 */
using Engine;
using Mission;
using Net;
using Pylon;
using Server;
using Shop;
using static Net.GProtocol;

namespace Tests.ShopRules;

/// <summary>The server's side of the shop, on the real tables.</summary>
public sealed class ShopRequestTests : WorldTest
{
    const int rookiePackage = 101,
        weeklyPackage = 102,
        monthlyPackage = 105,
        scoutPack = 205,
        tenScoutPacks = 207,
        dailyGoldPack = 208,
        weeklyPurse = 301,
        kitbag = 309,
        gemsMonthly = 502,
        gemsWeekly = 503,
        rookieDeal = 601,
        weekendDeal = 603,
        levelOffer = 701,
        winnersOffer = 702,
        legendPack = 9001005;

    readonly Player player;

    public ShopRequestTests() => player = world.Enter("Mina", 1);

    /// <summary>
    /// Loaded from the database at each use, so two reads around a request give its before and
    /// after.
    /// </summary>
    static Account me => Account.Load(db, account)!;
    /// <summary>
    /// Counts the mails of purchases and packs alone, so mail of other kinds does not disturb the
    /// numbers.
    /// </summary>
    static int mails =>
        db.One($"SELECT count(*) FROM mail WHERE account = {account} AND kind IN ({MailKind.Shop}, {MailKind.Pack})", r => r.Int());

    /// <summary>
    /// Runs the request on handlers of type T for this account and carries the answer out through a
    /// captured variable. A Refusal passes through to the caller, which Refused relies on.
    /// </summary>
    static A Ask<T, A>(Func<T, A> request)
        where T : Handlers, new()
    {
        A answer = default!;
        servers.Run((T handlers) => answer = request(handlers), account);
        return answer;
    }

    static void Change(Action<Probe> change) => servers.Run(change, account);

    static void GetRich() => Change(static p => (p.me.gold, p.me.cash) = (10_000_000, 100_000));

    static A_SHOPPRODUCT_PURCHASE Buy(int uid, int count = 1) =>
        Ask((Purchases h) => h.R_SHOPPRODUCT_PURCHASE(new() { uid = uid, count = count }));

    static A_SHOPPRODUCT_LIST List(CategoryType category) => Ask((Purchases h) => h.R_SHOPPRODUCT_LIST(new() { btCategory = category }));

    /// <summary>
    /// Opens an order for goods sold through the store. Redeem needs it, since the receipt names a
    /// product and not the goods.
    /// </summary>
    static void Order(int uid) => Ask((StoreOrders h) => h.R_IAP_START(new() { goodsUID = uid }));

    static A_IAP_PURCHASE Redeem(string receipt) => Ask((StoreOrders h) => h.R_IAP_PURCHASE(new() { purchaeData = receipt }));

    /// <summary>As the store writes it; for this player and in this home unless told otherwise.</summary>
    static SignedReceipt Signed(string transaction, int goods, string? player = null, string? home = null) =>
        SignedReceipt.Sign(
            home ?? servers.home,
            player ?? db.One($"SELECT player FROM account WHERE id = {account}", r => r.Text())!,
            transaction,
            InAppPurchaseTBL.GetData(ShopGoodsTBL.Find(goods)!.price)!.androidProd,
            ""
        );

    static string Receipt(string transaction, int goods) => Signed(transaction, goods).ToText();

    /// <summary>The reason of a refusal, which must have changed nothing.</summary>
    static int Refused(Action request)
    {
        // Compares the account, the number of cards and the number of mails; the account alone
        // would not show a card or a mail that was added.
        var before = (me, Cards.All(db, account).Count, mails);
        int result = Assert.Throws<Refusal>(request).result;
        Assert.Equal(before, (me, Cards.All(db, account).Count, mails));
        return result;
    }

    [Fact]
    public void Bad_purchases_are_refused_and_change_nothing() =>
        world.Server(static () =>
        {
            // One gold short of the price.
            Change(static p => p.me.gold = ShopGoodsTBL.Find(scoutPack)!.price - 1);
            Assert.Equal(Reason.NoMoney, Refused(() => Buy(scoutPack)));
            // Money must not be the reason for the refusals that follow.
            GetRich();
            foreach (
                var (uid, count, reason) in new[]
                {
                    (scoutPack, 0, Reason.Wrong),
                    (scoutPack, -1, Reason.Wrong),
                    (scoutPack, int.MaxValue, Reason.Wrong),
                    (0, 1, Reason.Wrong),
                    (rookiePackage, 1, Reason.Wrong),
                    (dailyGoldPack, 4, ShopRefusal.overLimit),
                    (weekendDeal, 1, ShopRefusal.notOnSale),
                }
            )
                Assert.Equal(reason, Refused(() => Buy(uid, count)));
            // The reverse case: a pack that costs gold cannot be ordered from the store.
            Assert.Equal(Reason.Wrong, Refused(() => Order(scoutPack)));
            // The offer has yet to be earned by reaching a level.
            Assert.Equal(ShopRefusal.notOnSale, Refused(() => Order(levelOffer)));
            Assert.Equal(Reason.Wrong, Refused(() => List(CategoryType.Max)));
        });

    [Fact]
    public void Cards_without_room_go_by_mail_and_a_full_inventory_buys_none() =>
        world.Server(static () =>
        {
            GetRich();
            // Leaves exactly three free places for the ten cards.
            Change(static p => p.me.inventory = Cards.All(db, account).Count + 3);
            var answer = Buy(tenScoutPacks);
            Assert.Equal((3, 7, 7), (answer.cards.Count, answer.overflowPlayerCnt, mails));
            var goods = ShopGoodsTBL.Find(tenScoutPacks)!;
            // The full price is paid and the full mileage given, although seven cards went by
            // mail.
            Assert.Equal((10_000_000 - goods.price, goods.bonusMileage), (answer.money.gold, answer.money.mileage));
            // Progress counts the ten cards drawn, not the three that found room.
            Change(static p => Assert.Equal(10, p.Progress.Total(p.me, MissionKind.CardDraft)));
            // The three cards filled the last places. With no room at all the purchase is refused
            // instead of being sent by mail.
            Assert.Equal(ShopRefusal.noRoom, Refused(() => Buy(scoutPack)));
        });

    [Fact]
    public void The_ticker_also_names_a_legend_that_goes_by_mail()
    {
        int mailed = world.Server(static () =>
        {
            Change(static p =>
            {
                // No free place is left, so the card has to go by mail.
                p.me.inventory = Cards.All(db, account).Count;
                p.Give(p.me, MailKind.Office, [new(legendPack, 1)]);
            });
            Ask((ItemInventory h) => h.R_ITEM_USE(new() { nItemID = legendPack, nItemCount = 1 }));
            // The mail's item is the card itself, and its id gives the name to look for in the
            // news.
            return db.One($"SELECT item FROM mail WHERE account = {account} AND kind = {MailKind.Pack}", r => r.Int());
        });
        player.Do(() =>
        {
            string legend = Manage.Utility.GetPlayerYearNameText(mailed, true);
            // Each poll takes one message from the queue and drops it if it is about something
            // else.
            user.Until($"the ticker names {legend}", () => IsNewsOf(BroadCastManager.Pop(), UserInfo.Inst.accountName, legend));
        });
    }

    static bool IsNewsOf(string news, string manager, string card) => news.Contains(manager) && news.Contains(card);

    [Fact]
    public void Several_packs_at_once_bring_the_mileage_of_each() =>
        world.Server(static () =>
        {
            GetRich();
            var goods = ShopGoodsTBL.Find(scoutPack)!;
            // Without a bonus the comparison below would hold for any number of packs, as 3 * 0 is
            // 0.
            Assert.True(goods.bonusMileage > 0);
            var answer = Buy(scoutPack, 3);
            Assert.Equal((10_000_000 - 3 * goods.price, 3 * goods.bonusMileage), (answer.money.gold, answer.money.mileage));
        });

    [Theory]
    [InlineData(dailyGoldPack, 1)]
    [InlineData(weeklyPackage, 7)]
    [InlineData(monthlyPackage, 30)]
    public void A_limit_starts_anew_at_the_midnight_that_ends_its_period(int uid, int days) =>
        world.Server(() =>
        {
            GetRich();
            var goods = ShopGoodsTBL.Find(uid)!;
            // Uses up the whole limit in one purchase.
            Buy(uid, goods.buyLimit);
            // Goes to 5 seconds before the next period begins, where the limit must still hold.
            Clock.Skip(TimeSpan.FromSeconds(Calendar.StartOf(days) - Calendar.now - 5));
            Assert.Equal(ShopRefusal.overLimit, Refused(() => Buy(uid)));
            var shelf = List(goods.category);
            Assert.Equal([new(uid, goods.buyLimit)], shelf.bought);
            // The end of a period ends only a sale that has a time limit.
            Assert.Equal(goods.isTimeLimit, shelf.goods.Find(row => row.goodsUID == uid)!.remainSec == 5);
            // Now 5 seconds past midnight: the list of purchases is empty and the whole limit can
            // be bought again.
            Clock.Skip(TimeSpan.FromSeconds(10));
            Assert.Empty(List(goods.category).bought);
            Buy(uid, goods.buyLimit);

            // Setting the clock back brings no period back.
            Clock.Skip(TimeSpan.FromHours(-20));
            Assert.Equal(ShopRefusal.overLimit, Refused(() => Buy(uid)));
        });

    [Fact]
    public void A_receipt_buys_what_was_ordered_last_and_only_once() =>
        world.Server(static () =>
        {
            string receipt = Receipt("a", rookiePackage);
            // A receipt is worth nothing while no order is open.
            Assert.Equal(ShopRefusal.spent, Refused(() => Redeem(receipt)));

            // Both have the same price; the first order was given up.
            Order(gemsMonthly);
            Order(rookiePackage);
            var before = me;
            // The receipt fits both orders, so the goods delivered show that the later order
            // counts.
            Assert.Equal(rookiePackage, Redeem(receipt).productUID);
            Assert.Equal((before.gold + 50_000, before.cash, 3), (me.gold, me.cash, mails));
            Assert.Equal(ShopRefusal.overLimit, Refused(() => Order(rookiePackage)));

            Order(gemsMonthly);
            // An order of the same price is open again, so this refusal is due to the receipt
            // having been used.
            Assert.Equal(ShopRefusal.spent, Refused(() => Redeem(receipt)));
            Assert.Equal(before.cash + 1_200, Redeem(Receipt("b", gemsMonthly)).cash);
            // A fresh receipt does not help either, because receipt "b" closed the order.
            Assert.Equal(ShopRefusal.spent, Refused(() => Redeem(Receipt("c", gemsMonthly))));
        });

    [Fact]
    public void A_forged_receipt_is_refused_and_leaves_the_order_open() =>
        world.Server(static () =>
        {
            // This one order stays open through the refusals below and is redeemed at the very
            // end.
            Order(gemsMonthly);
            var genuine = Signed("a", gemsMonthly);
            // Texts that cannot be read as a receipt for a known product: not JSON, the wrong
            // shape, half a surrogate pair both escaped and raw, a signature that is missing or
            // not Base64, and an unknown product.
            string[] unreadable =
            [
                "",
                "null",
                "[]",
                "{}",
                """{"product":"\ud800"}""",
                "{\"product\":\"\ud800\"}",
                $$"""{"transaction":"a","product":"{{genuine.product}}","payload":""}""",
                $$"""{"transaction":"a","product":"{{genuine.product}}","payload":"","signature":"?"}""",
                (genuine with { product = "x" }).ToText(),
            ];
            Assert.All(unreadable, static text => Assert.Equal(Reason.Wrong, Refused(() => Redeem(text))));
            // The last three texts still name a product, and the refusal must name it as well,
            // even the unknown "x".
            Assert.Equal([genuine.product, genuine.product, "x"], unreadable[^3..].Select(ProductOfRefusal));
            // These have the right form and a known product, but the signature does not cover what
            // they claim: it is empty, made for another transaction or product, for another
            // player, or for another server home. They are refused as spent, not as Wrong.
            SignedReceipt[] forged =
            [
                genuine with
                {
                    signature = [],
                },
                genuine with
                {
                    transaction = "b",
                },
                Signed("a", gemsWeekly) with
                {
                    product = genuine.product,
                },
                Signed("a", gemsMonthly, player: Auth.Digest("1")),
                Signed("a", gemsMonthly, home: Path.Combine(servers.home, "elsewhere")),
            ];
            Assert.All(forged, static receipt => Assert.Equal(ShopRefusal.spent, Refused(() => Redeem(receipt.ToText()))));
            Assert.All(forged, receipt => Assert.Equal(genuine.product, ProductOfRefusal(receipt.ToText())));
            // The genuine receipt still works, so no refusal closed the order or used up
            // transaction "a", which several forgeries carry too.
            Assert.Equal(gemsMonthly, Redeem(genuine.ToText()).productUID);
        });

    /// <summary>The store closes its transaction by it.</summary>
    static string ProductOfRefusal(string receipt) => ((A_IAP_PURCHASE)Assert.Throws<Refusal>(() => Redeem(receipt)).answer!).marketPID;

    [Fact]
    public void A_kit_bag_is_sold_closed_and_holds_one_thing() =>
        world.Server(static () =>
        {
            GetRich();
            // The answer may hold other rows, such as money, so the bag is picked out as the one
            // that is stored as an item.
            var bag = Assert.Single(Buy(kitbag).items, static row => Wallet.IsStoredAsItem(row.itemTID));
            Assert.Equal(ShopGoodsTBL.Find(kitbag)!.itemTID, bag.itemTID);
            // The content is settled when the bag is opened, and it is one thing.
            Assert.Single(Ask((ItemInventory h) => h.R_ITEM_USE(new() { nItemID = bag.itemTID, nItemCount = 1 })).items);
        });

    [Fact]
    public void The_season_pass_opens_the_paid_rewards_once_also_when_a_season_ends_after_the_order() =>
        world.Server(static () =>
        {
            int pass = Assert.Single(List(CategoryType.PVPPassTicket).goods).goodsUID;
            // No season has begun for this player yet. Loading the league starts one, after which
            // the order is accepted.
            Assert.Equal(ShopRefusal.noLeagueSeason, Refused(() => Order(pass)));
            Ask(static (League h) => h.R_PVPSIMUL_LOAD(new()));
            Order(pass);

            // Moves into the next term, so the season in which the pass was ordered is over.
            Calendar.Skip(TimeSpan.FromSeconds(Calendar.secondsToNextTerm));
            Assert.Equal(ShopRefusal.noLeagueSeason, Refused(() => Redeem(Receipt("a", pass))));
            Ask(static (League h) => h.R_PVPSIMUL_LOAD(new()));
            // The same transaction is accepted once a new season has begun, so the refusal before
            // it used up neither the receipt nor the order.
            Redeem(Receipt("a", pass));
            Assert.True(Ask(static (SeasonPass h) => h.IsBought(me)));
            Assert.Equal([new(pass, 1)], List(CategoryType.PVPPassTicket).bought);
            Assert.Equal(ShopRefusal.overLimit, Refused(() => Order(pass)));
            // The pass takes effect directly on the account and is not sent by mail.
            Assert.Equal(0, mails);
        });

    [Fact]
    public void A_special_price_is_had_once_although_a_week_ends_during_it() =>
        world.Server(static () =>
        {
            GetRich();
            // Starts on day 6 and looks again on day 8, so the turn of the first seven days lies
            // within the deal.
            Calendar.Skip(TimeSpan.FromDays(6));
            // Marks the player as having just come back, which puts a deal on sale for him.
            Change(static p => p.me.returned = Calendar.now);
            int deal = Assert.Single(List(CategoryType.SpecialPrice).goods).goodsUID;
            Buy(deal);
            Calendar.Skip(TimeSpan.FromDays(2));
            // A weekly limit would have started anew by now, but the deal counts as one for its
            // whole run.
            Assert.Equal(ShopRefusal.overLimit, Refused(() => Buy(deal)));

            // A later return brings the same deal back, and it can be bought again.
            Calendar.Skip(TimeSpan.FromDays(40));
            Change(static p => p.me.returned = Calendar.now);
            Assert.Equal(deal, Buy(deal).uid);
        });

    [Fact]
    public void The_special_price_follows_the_calendar() =>
        world.Server(static () =>
        {
            // The first day is a Wednesday.
            List<int> deals = [];
            for (int day = 0; day < 8; day++)
            {
                // SingleOrDefault also checks that there is never more than one deal at a time. A
                // day without one is written as 0.
                deals.Add(List(CategoryType.SpecialPrice).goods.SingleOrDefault()?.goodsUID ?? 0);
                // The extra minute adds up to 7 over the loop, so the checks drift away from the
                // edge of a day but stay within it.
                Clock.Skip(TimeSpan.FromDays(1) + TimeSpan.FromMinutes(1));
            }
            // Wednesday to Friday, then the weekend, then nothing on Monday and Tuesday, and
            // another deal on the next Wednesday.
            Assert.Equal([rookieDeal, rookieDeal, rookieDeal, weekendDeal, weekendDeal, 0, 0, 602], deals);
        });

    [Fact]
    public void An_offer_that_the_user_cannot_pay_opens_like_any_other()
    {
        // Changed before the offer is earned. The offer must open just the same.
        player.Do(static () => Pylon.PocketMoney.Add(months: -1));
        world.Server(static () => Change(static p => p.Progress.Reach(p.me, MissionKind.UserLevel, 5)));
        player.Do(static () =>
        {
            AppScene.Load(global::SceneType.MainMenuScene, true);
            Assert.Equal(levelOffer, user.WaitFor<ConditionShopPopupUI>().goodsUI.uid);
        });
    }

    [Fact]
    public void An_offer_is_made_once_and_outlives_its_time_until_the_user_leaves()
    {
        world.Server(static () =>
            Change(static p =>
            {
                // Earns two offers at once, the level offer and the winners' offer, but one popup
                // shows at a time.
                p.Progress.Reach(p.me, MissionKind.UserLevel, 5);
                p.Progress.Add(p.me, MissionKind.SeasonWin, 30);
            })
        );
        player.Do(static () =>
        {
            AppScene.Load(global::SceneType.MainMenuScene, true);
            user.WaitFor("ConditionShopPopupUI");
            // A new login brings the same offer again, still without the alert.
            new Walk(user).SignIn(false);
            Assert.Equal(levelOffer, user.WaitFor<ConditionShopPopupUI>().goodsUI.uid);
            Assert.False(user.Sees("ConditionShopPopupUI/Alert"));
            long bonus = ShopGoodsTBL.Find(levelOffer)!.bonusMileage;
            // The client must know the goods' mileage as the table gives it. The first part of the
            // pair rules out a match of 0 with 0.
            Assert.Equal((true, bonus), (bonus > 0, ShopManager.Inst.GetGoods(levelOffer)!.bonusMileage));
        });
        world.Skip(TimeSpan.FromDays(3));
        // Three days later the time has passed, yet the server still takes the order while the
        // user stays signed in.
        world.Server(static () => Order(levelOffer));
        player.Do(static () =>
        {
            user.WaitFor("ConditionShopPopupUI/Alert");
            // Closing an offer whose time is up asks first: Cancel keeps it open, and Ok on the
            // second try closes it.
            user.Press("ConditionShopPopupUI/Close");
            user.Press("MessagePopupUI/Cancel");
            user.Press("ConditionShopPopupUI/Close");
            user.Press("MessagePopupUI/Ok");

            // Only now comes the next one that he has earned, without a new login.
            user.Until("the next offer is open", static () => ScreenUser.Shown<ConditionShopPopupUI>()?.goodsUI.uid == winnersOffer);
            // No question follows here, as the winners' offer has just opened.
            user.Press("ConditionShopPopupUI/Close");
            user.WaitUntilGone("ConditionShopPopupUI");
            // The lobby's button shows all of them again.
            user.Press("MainMenu/Recovery");
            Assert.Equal(levelOffer, user.WaitFor<ConditionShopPopupUI>().goodsUI.uid);
            // Leaving ends the level offer, so after the new login the winners' offer comes first
            // and the server refuses an order for the other.
            new Walk(user).SignIn(false);
            Assert.Equal(winnersOffer, user.WaitFor<ConditionShopPopupUI>().goodsUI.uid);
        });
        world.Server(static () => Assert.Equal(ShopRefusal.notOnSale, Refused(() => Order(levelOffer))));
    }

    [Fact]
    public void Packs_keep_their_odds_and_cost_more_than_their_cards_sell_for() =>
        world.Server(static () =>
        {
            const int draws = 20_000;
            foreach (var pack in CardPackTBL.all.Values)
            {
                var cards = Packs.Draw(pack, draws);
                // The odds are listed by grade from 1, hence i + 1 for the index i.
                foreach (var (i, percent) in pack.odds.Index())
                {
                    double share = cards.Count(card => PlayerTBL.Find(card.cardTID)!.cardGradeTID == i + 1) / (double)draws;
                    double chance = percent / 100;
                    // Allows four standard deviations of the drawn share. For a chance of 10% that
                    // is 4 * sqrt(0.1 * 0.9 / 20000), about 0.85 percentage points. A chance of 0
                    // allows nothing, so such a grade may not be drawn at all.
                    Assert.Equal(chance, share, 4 * Math.Sqrt(chance * (1 - chance) / draws));
                }
                // The average selling price of a card without enchant, over the same draws.
                double mean = cards.Average(static card => CardPrice.Standard(card.cardTID, 0));
                foreach (var goods in ShopGoodsTBL.all.Values.Where(goods => goods.itemTID == pack.itemTID))
                {
                    // Price and bonus are both turned into gold, and the mileage that comes back
                    // lowers what was really paid.
                    double paid = goods.price * GoldValue(goods.buyMethod) - goods.bonusMileage * global::Tools.Economy.mileage;
                    Assert.True(paid > mean * goods.itemCount, $"{goods.goodsUID}: {paid:n0} for {mean * goods.itemCount:n0}");
                }
            }

            // Gives the value in gold of one unit of the currency; methods without a rate of their
            // own count as 1.
            static double GoldValue(BuyMethod method) =>
                method switch
                {
                    BuyMethod.Cash => global::Tools.Economy.cash,
                    BuyMethod.Mileage => global::Tools.Economy.mileage,
                    _ => 1,
                };
        });

    [Fact]
    public void What_costs_nothing_is_limited_and_adds_at_most_a_days_income() =>
        world.Server(static () =>
        {
            var worth = global::Tools.Items.all.ToDictionary(static item => item.id, static item => item.worth);
            // Goods bought through the store count as free here, along with those that have no
            // price.
            var free = ShopGoodsTBL.all.Values.Where(static goods => goods.buyMethod is BuyMethod.IAP or BuyMethod.Free).ToList();
            Assert.All(free, static goods => Assert.True(goods.buyLimit > 0 && goods.limitType != LimitType.None));
            // Spreads the worth of a full limit over its period: goods worth 700 with a weekly
            // limit of 2 add 200 a day. A count of 0 is taken as one item, and a bonus item
            // without a listed worth adds nothing. A main item that is not listed throws.
            double aDay = free.Sum(goods =>
                (worth[goods.itemTID] * Math.Max(1, goods.itemCount) + worth.GetValueOrDefault(goods.bonusItemTID) * goods.bonusItemCount)
                * goods.buyLimit
                / goods.limitType switch
                {
                    LimitType.Daily => 1,
                    LimitType.Weekly => 7,
                    LimitType.Monthly => 28,
                    _ => double.PositiveInfinity,
                }
            );
            // The lower bound of 1 makes sure that the sum found something to count.
            Assert.InRange(aDay, 1, global::Tools.Economy.day);
        });
}
