/*
 * Runs two separate games against shared servers and checks that a trade comes out the same in
 * both games and in the database. The constructor brings every test to the same point: the
 * seller's card is listed and the buyer's confirmation is open but not answered. Each test then
 * goes its own way, by completing the purchase, by restarting the servers while it is under way,
 * or by dropping both games and letting time pass. Code for a game goes through Do or Get on its
 * player, and code for the database through world.Server.
 */
using Market;
using Net;
using Server;

namespace Tests.CardMarket;

/// <summary>A card goes from one person's game to another's, also when the servers end on the way.</summary>
public sealed class MarketTradeTests : WorldTest
{
    const long startGold = 100_000;

    readonly Player seller,
        buyer;
    readonly int cardTID;
    readonly long price;

    /// <summary>The seller has listed a card at the standard price, and the buyer is asked whether he wants it.</summary>
    public MarketTradeTests()
    {
        seller = world.Enter("seller", 1);
        // The local copy lets the buyer's lambda below capture a plain int instead of this whole
        // test object.
        int card = cardTID = world.Server(static () =>
        {
            // Runs before the buyer enters, so the query cannot pick his account.
            int account = db.One($"SELECT id FROM account WHERE NOT computer", r => r.Int());
            return Cards.Create(db, account, new(PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID, 0)).cardTID;
        });
        buyer = world.Enter("buyer", 2);
        // Comes after both have entered and before either signs in, so both games start from the
        // same sum and the listing fee is taken from it.
        world.Server(static () => db.Run($"UPDATE account SET gold = {startGold} WHERE NOT computer"));
        seller.Do(ListSpareCard);
        price = world.Server(static () => db.One($"SELECT price FROM listing", r => r.Long()));
        buyer.Do(() =>
        {
            Driver.Login.SignIn();
            MarketManager.Inst.search.SearchPlayer(card);
            MarketManager.Inst._isSearchType = true;
            AppMove.Action(ContentsID._50002_MarketPurchase);
            user.WaitFor("Offer");
            user.Press("Offers/Buy");
            user.Wait(0.5f);
        });
    }

    static void ListSpareCard()
    {
        Driver.Login.SignIn();
        AppMove.Action(ContentsID._50003_MarketSell);
        var page = user.WaitFor<SellSceneUI>();
        // The handler is called directly on the next line, so this wait makes sure that the player
        // could have pressed the button.
        user.Until("a card can be listed", () => page.button_Sell.interactable);
        page.OnClickRegistPrepare();
        user.Press("PlayerSellRegistPopupUI/Ok");
        user.Press("PlayerSellRegistConfirmPopupUI/Ok");
        // Once the game shows the listing the server has answered, so the constructor can read its
        // price.
        user.Until("it is listed", static () => MarketManager.Inst.sellHistoryInfoList.lstData.Count == 1);
    }

    /// <summary>His gold, and the cards that he has bought.</summary>
    (long gold, int cards) buyerHas
    {
        get
        {
            // Copied for the same reason as in the constructor: the lambda then captures no test
            // object.
            int card = cardTID;
            return buyer.Get(() =>
                (
                    UserInfo.Inst.gold,
                    UserInfo.Inst.team.players.GetNonRosterPlayers().Count(own => own.cardTID == card && own.tradeType == TradeType.Lock)
                )
            );
        }
    }

    /// <summary>
    /// A missing notice counts as no badge, since the pattern does not match null.
    /// </summary>
    static bool hasBadge => GameNotiManager.Inst.GetNotiInfo(GameNotiType.Trade_Sell) is { isActive: true };

    [Fact]
    public void Two_people_trade_with_each_other()
    {
        seller.WaitUntilGone("ToastPopupUI");
        buyer.Press("PurchaseConfirmPopupUI/_btnOK");
        buyer.WaitFor("ToastPopupUI");
        Assert.Equal((startGold - price, 1), buyerHas);
        seller.Press("SellSceneUI/Listings");
        seller.Press("CollectAll");
        Assert.Equal($"{price - price / 10:N0}", seller.Read("Total/Value"));
        // The seller pays a 3% fee on listing and 10% commission on the sale, both rounded down.
        // At a price of 10,000 that is 100,000 - 300 + 10,000 - 1,000 = 108,700.
        Assert.Equal(startGold - price * 3 / 100 + price - price / 10, seller.Get(static () => UserInfo.Inst.gold));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Servers_that_end_between_a_purchase_and_its_answer_leave_all_of_it_or_nothing(bool isStored)
    {
        world.Leave(seller);
        buyer.Do(() =>
        {
            ScreenUser.Shown<PurchaseConfirmPopupUI>()!.OnClickOK();
            Assert.True(Packet.IsWaiting(PROTOCOL_TYPE.R_TRADE_PURCHASE));
            // Here the purchase is stored but its answer is lost; in the other case a single frame
            // passes and the servers end before anything is stored.
            if (isStored)
                user.LoseAnswer(PROTOCOL_TYPE.A_TRADE_PURCHASE);
            else
                ScreenUser.Frame();
        });
        world.RestartServers();
        buyer.Press("MessagePopupUI/Ok");
        buyer.Press("LoginComplete");
        buyer.WaitFor("MainMenuSceneUI");

        // After signing in again the game must agree with the database: paid and owning the card,
        // or neither.
        Assert.Equal(isStored ? (startGold - price, 1) : (startGold, 0), buyerHas);
        var (purchases, sold) = world.Server(static () =>
            db.One($"SELECT (SELECT count(*) FROM purchase), sold <= {Calendar.now} FROM listing", r => (r.Int(), r.Bool()))
        );
        Assert.Equal((isStored ? 1 : 0, isStored), (purchases, sold));
        // Errors are expected from the broken connection, but only of these kinds; having none
        // passes too.
        Assert.All(buyer.TakeErrors(), static error => Assert.Matches("disorder|Disorder|force unlock", error));
    }

    [Fact]
    public void A_seller_who_starts_his_game_again_sees_the_sale_in_the_lobby()
    {
        // With the buyer gone, the sale can only come about through the time skipped below.
        world.Leave(buyer);
        world.Leave(seller);
        world.RestartServers();
        var again = world.Enter("seller");
        again.Do(static () =>
        {
            Driver.Login.SignIn();
            AppScene.Load(global::SceneType.MainMenuScene, true);
            // The zero count and the missing badge are checked first, so that the later ones prove
            // a change.
            user.Until("nothing is sold", static () => Sold(0));
            Assert.False(hasBadge);
        });
        world.Skip(TimeSpan.FromMinutes(10));
        again.Do(static () =>
        {
            user.Until("the sale is announced", static () => hasBadge);
            AppScene.Reload();
            user.Until("the lobby counts it", static () => Sold(1));
        });

        static bool Sold(int count) => user.Read("MainMenuSceneUI/Sold") == Manage.Utility.GetStringFormat(1500027, count);
    }
}
