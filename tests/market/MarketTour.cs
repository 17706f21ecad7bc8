/*
 * Drives the card market through its screen controls and checks card ownership, gold and on-screen
 * text after each trade. Prepare first writes spare cards, a key item and five listings straight
 * into the server's database, and Go then walks the pages in one fixed order. That order matters
 * because stages use what earlier ones leave behind: Buy takes the offer that Popular searched
 * for, Wishes removes what Filters wished for, and Unlock frees the card that Buy brought in.
 * Stages press through Step, which waits for an outcome and lets the screen settle, so Look takes
 * its pictures of a quiet screen.
 */
using Market;
using Server;

namespace Tests.CardMarket;

/// <summary>Goes through every page and popup of the market, and looks at what each step did to cards and gold.</summary>
public sealed class MarketTour : Tour
{
    /// <summary>
    /// Prepare gives two of these and Unlock spends one, so exactly one must remain at the end.
    /// </summary>
    const int key = 9000202;
    /// <summary>
    /// The seeded sale price makes the 10% commission easy to follow: 10,000 less 1,000 pays out
    /// 9,000, and two such sales pay 18,000.
    /// </summary>
    const long startGold = 5_000_000,
        soldFor = 10_000;

    static User.Team team => UserInfo.Inst.team;
    /// <summary>
    /// Read afresh at each use, so a stage that compares gold across a trade must keep the earlier
    /// sum in a local first.
    /// </summary>
    static long gold => UserInfo.Inst.GetMoney(MoneyType.Gold);
    static MarketManager market => MarketManager.Inst;
    static List<SellHistoryInfo> listings => market.sellHistoryInfoList.lstData;

    /// <summary>Spare cards, of which the best has potential; three sold listings, and two that have expired.</summary>
    public override void Prepare(Servers servers, int account) =>
        servers.Run(
            (Probe p) =>
            {
                p.me.gold = startGold;
                p.me.Give(p.db, key, 2);
                // The index counts all rows of the table, not just those of low grade, so this
                // thins the table before taking 14 different cards: nine to own and five to list.
                var rows = PlayerTBL.all.Values.Where((row, i) => i % 41 == 0 && row.cardGradeTID <= 3).Take(14).ToList();
                var cards = Cards.Add(p.db, p.me, [.. rows.Take(9).Select((row, i) => new NewCard(row.cardTID, i % 4))]);
                // MaxBy keeps the first card of the highest grade when several tie. The with
                // expression only makes a changed copy, so it has to be saved to reach the
                // database.
                Cards.Save(p.db, cards.MaxBy(card => PlayerTBL.Find(card.cardTID)!.cardGradeTID)! with { enchant = 10, grade = 1 });
                long past = Calendar.now - 60;
                // Index starts again at 0 after the skip, so listings 0 to 2 get a past time of
                // sale, while 3 and 4 get long.MaxValue, which stands for not sold.
                foreach (var (i, row) in rows.Skip(9).Index())
                    p.db.Run(
                        $"INSERT INTO listing VALUES (NULL, {account}, {row.cardTID}, {i}, {soldFor}, {past}, {past}, {(i < 3 ? past : long.MaxValue)})"
                    );
            },
            account
        );

    protected override void Go()
    {
        user.Press("MainMenuSceneUI/Market");
        user.WaitFor("BestWish/Entry");
        // The badge shows while finished listings wait for a decision; Listings clears all five,
        // so it must be gone afterwards.
        Assert.True(user.Sees("LeftTabFrameUI/Tab/New"));
        Listings();
        Assert.False(user.Sees("LeftTabFrameUI/Tab/New"));
        Sell();
        Popular();
        Buy();
        Filters();
        Wishes();
        Unlock();
        Back();
        user.WaitFor("MainMenuSceneUI");
    }

    /// <summary>
    /// The enum value picks the tab and the enum name gives the page to wait for, so a tab's
    /// position and a page's name must both agree with SceneType.
    /// </summary>
    void Page(Market.SceneType type)
    {
        Step($"LeftTabFrameUI/Tab[{(int)type}]");
        user.WaitFor($"{type}UI");
    }

    /// <summary>
    /// Without an outcome the condition holds at once, and only the pause in Settle separates this
    /// press from the next. Pass an outcome wherever the step depends on an answer from the server.
    /// </summary>
    void Step(string control, Func<bool>? outcome = null)
    {
        user.Press(control);
        user.Until($"{control} has had its effect", outcome ?? (() => true));
        Settle();
    }

    /// <summary>
    /// Closes any toast after the pause, so that it does not stay over the next control or picture.
    /// </summary>
    void Settle()
    {
        user.Wait(0.4f);
        ToastPopupUI.Close(true);
    }

    void Listings()
    {
        Page(Market.SceneType.SellScene);
        Step("SellSceneUI/Listings");
        // This exact sum holds only while nothing else has moved gold, so collecting the first
        // sale has to come before any relisting or trade.
        Step("Listing/Collect[0]", () => gold == startGold + 9_000);
        Look("market-sold");
        Assert.Equal("- 1,000", user.Read("Commission/Value"));
        Step("PlayerSellCompletePopupUI/Ok");

        Step("Listing/Decide[0]");
        Look("market-unsold");
        Step("PlayerSellFailPopupUI/Again");
        Step("PlayerSellRegistPopupUI/Highest");
        Step("PlayerSellRegistPopupUI/Ok");
        // None of the seeded listings is still on sale, so one in state REGIST can only be the
        // card just listed again.
        Step("PlayerSellRegistConfirmPopupUI/Ok", () => listings.Exists(sale => sale.state == TradeState.REGIST));
        Look("market-listings");

        // Five listings less the one collected leaves four; collecting the other two sales leaves
        // the relisted card and one expired listing.
        Step("SellHistoryPopupUI/CollectAll", () => listings.Count == 2);
        Look("market-sold-all");
        Assert.Equal("18,000", user.Read("Total/Value"));
        Step("PlayerSellCompletePopupUI/Ok");

        int cards = team.playerCount;
        Step("Listing/Decide");
        Step("PlayerSellFailPopupUI/TakeBack", () => team.playerCount == cards + 1);
        Back();
        user.WaitUntilGone("SellHistoryPopupUI");
    }

    void Sell()
    {
        // Kept before the sale, because the card leaves the team and the page cannot go on showing
        // it as selected.
        var card = user.WaitFor<SellSceneUI>().selectPb!;
        Look("market-sell");
        string standard = user.Read("Prices/Standard");
        Step("SellSceneUI/Sell");
        Look("market-form");
        Assert.True(user.Sees("PlayerSellRegistPopupUI/Warning"));
        long price = long.Parse(user.Read("PlayerSellRegistPopupUI/Body/Price"));
        Assert.Equal(standard, $"{price:N0}");

        Step("PlayerSellRegistPopupUI/Up");
        Step("PlayerSellRegistPopupUI/Ok");
        Look("market-form-confirm");
        Step("PlayerSellRegistConfirmPopupUI/Cancel");
        // Up had raised the price, yet after Cancel the form is back at the standard price, which
        // is what the card is then listed for.
        Assert.Equal($"{price}", user.Read("PlayerSellRegistPopupUI/Body/Price"));

        long before = gold;
        Step("PlayerSellRegistPopupUI/Ok");
        // The card relisted in Listings is still here, so the new listing is recognised by both
        // card and price.
        Step("PlayerSellRegistConfirmPopupUI/Ok", () => listings.Exists(sale => sale.playerTID == card.cardTID && sale.regPrice == price));
        Assert.Null(team.players.FindCard(card.cardUID));
        Assert.Equal(before - PriceRules.Fee(price), gold);
    }

    void Popular()
    {
        Page(Market.SceneType.PopularPlayerScene);
        Step("BestIncrease/Entry[1]");
        Look("market-popular");
        Step("BestIncrease/Entry/Offers", () => market.searchPlayerList.Count == 1);
    }

    void Buy()
    {
        // Card and price are read before the purchase, while the lists still hold the single
        // result from Popular.
        int wanted = market.searchPlayerList[0].cardTID;
        long price = market.regCntInfoList[0].minPrice,
            before = gold;
        Step("Offers/Buy");
        Look("market-confirm");
        Step("PurchaseConfirmPopupUI/_btnOK", () => gold == before - price);
        // A bought card arrives locked, and Unlock later finds it by that lock.
        Assert.Contains(team.players.GetNonRosterPlayers(), card => card.cardTID == wanted && card.tradeType == TradeType.Lock);
        Step("PurchaseSceneUI/_purchaseListBtn");
        Look("market-purchases");
        Assert.Equal($"{price:n0}", user.Read("Purchase/Price"));
        Step("PurchaseHistoryPopupUI/Ok");
        Step("Cards/MyTeam");
        Look("market-my-team");

        string typed = team.roster.GetLineupPitchers()[0].fullName[..2];
        user.Press("MarketSceneUI/SearchBar/Name");
        // Setting the text without Return brings up suggestions instead of starting a search.
        Engine.InputField.focused!.text = typed;
        Look("market-suggestions");
        string name = user.Read("Suggestion/Label[0]");
        Step("Suggestion[0]");
        Assert.Equal(name, user.WaitFor<SelectViewUI>().label_BigName.text);
        // Return searches for all names with these letters.
        user.Type("MarketSceneUI/SearchBar/Name", typed);
        Assert.Contains(typed, user.WaitFor<SelectViewUI>().label_BigName.text, StringComparison.OrdinalIgnoreCase);
        Assert.True(MarketManager.Inst.searchPlayerList.Count > 1);
    }

    void Filters()
    {
        Step("MarketSceneUI/Filters");
        Look("market-filter-name");
        Step("TeamTab");
        // The first choice in each list stands alone.
        Step("TeamChoice[1]");
        Look("market-filter-team");
        Step("PositionTab");
        Step("PositionChoice[1]");
        Look("market-filter-position");
        Step("GradeTab");
        Step("GradeChoice[4]");
        Look("market-filter-grade");
        Step("OverallTab");
        Step("Min/More");
        Look("market-filter-overall");
        Step("DetailSearchPopupUI/Ok");
        Assert.NotEmpty(market.searchPlayerList);
        // The expected triple mirrors the choices made above: league 2, pitchers, grade 4. Every
        // result must meet all of them at once.
        Assert.All(
            market.searchPlayerList,
            card => Assert.Equal((2, true, 4), (TeamInfoTBL.GetData(card.teamTID)!.leagueID, card.isPitcher, card.cardGradeTID))
        );

        // The two wishes made here are the ones that Wishes takes away again, so its counts of 1
        // and 0 depend on them.
        Step("Player/Wish[1]", () => market.GetWishListCount() == 1);
        Step("Player/Wish[3]", () => market.GetWishListCount() == 2);
        Step("Offer[4]");
        Step("Details/History");
        Look("market-buy", isRepeatable: false);
        Assert.NotEqual("0", user.Read("Graph/Today"));
        Step("Graph/List");
        Look("market-days", isRepeatable: false);
        Step("Graph/Close");
        Assert.False(user.Sees("Graph"));
    }

    /// <summary>Removing the selected card's wish takes its offers away, whichever level was chosen.</summary>
    void Wishes()
    {
        Page(Market.SceneType.WishListScene);
        Step("Offer[2]");
        Look("market-wishes");
        Step("Player/Wish[0]", () => market.GetWishListCount() == 1);
        Assert.False(user.Sees("Offer"));
        // With one wish left the empty panel shows one text, and with none it must show another,
        // so the first is kept for comparison.
        string toChoose = user.Read("Details/Empty");
        Step("Player/Wish", () => market.GetWishListCount() == 0);
        Assert.NotEqual(toChoose, user.Read("Details/Empty"));
        Look("market-no-wishes");
    }

    void Unlock()
    {
        Page(Market.SceneType.SellScene);
        // Single throws unless exactly one spare card is locked, so no other stage may leave a
        // second one.
        var bought = team.players.GetNonRosterPlayers().Single(card => card.tradeType == TradeType.Lock);
        // The handler is called directly rather than through Step, so Settle has to follow by
        // hand.
        user.WaitFor<SellSceneUI>().OnClickItem(bought);
        Settle();
        Assert.False(user.Sees("Prices/Sell"));
        Step("SellSceneUI/Unlock");
        Look("market-unlock");
        Step("TradeLockReleasePopupUI/button_Ok", () => bought.tradeType == TradeType.None);
        Assert.True(user.Sees("Prices/Sell"));
        Assert.Equal(1, UserInfo.Inst.items.GetItemByTID(key)!.count);
    }
}

public sealed class MarketTourTests : TourTest<MarketTour>;

public sealed class MarketPictures : TourPictures<MarketTour>;
