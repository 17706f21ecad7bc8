/*
 * Tests the rules of the market on the server: what a listing costs and brings, who may buy, what
 * is refused, and that no way of trading makes gold out of nothing. Short helpers send requests as
 * a given account through Ask, and Refused checks both the reason and that a summary of the stored
 * state stays the same. People turns accounts into traders with known gold and room, and time
 * moves only when the calendar is skipped. The last tests don't trade at all but work out expected
 * gains from the tables.
 */
using Market;
using Mission;
using Server;
using TeamManage;
using static Net.GProtocol;

namespace Tests.CardMarket;

/// <summary>The server's side of the market, on the real tables.</summary>
public sealed class MarketServerTests : WorldTest
{
    const long startGold = 3_000_000;

    public MarketServerTests() => world.Enter("one", 1);

    /// <summary>
    /// The first card of grade 1 that isn't excluded, which makes it the same card throughout.
    /// </summary>
    static int bronze => CardOfGrade(1);

    static int CardOfGrade(int grade) => PlayerTBL.all.Values.First(row => row.cardGradeTID == grade && !row.isExcluded).cardTID;

    /// <summary>The player, and computer managers turned into people; all with gold and room.</summary>
    static List<int> People(int count)
    {
        // The expression in ORDER BY is 0 for the player and 1 for managers, so the player comes
        // first and People(1)[0] is he. Calling it again with the same count picks the same
        // accounts and sets their gold and room back, which some tests use as a reset.
        var ids = db.All($"SELECT id FROM account ORDER BY id IN (SELECT account FROM manager), id LIMIT {count}", r => r.Int());
        ids.ForEach(id => db.Run($"UPDATE account SET computer = 0, gold = {startGold}, inventory = 60 WHERE id = {id}"));
        return ids;
    }

    /// <summary>
    /// Sends one request to the handlers of type T as the given account and returns the answer. The
    /// answer leaves through a captured variable, as Run itself takes the work to be done. A
    /// Refusal passes through to the caller.
    /// </summary>
    static A Ask<T, A>(int account, Func<T, A> request)
        where T : Handlers
    {
        A answer = default!;
        servers.Run((T handlers) => answer = request(handlers), account);
        return answer;
    }

    /// <summary>
    /// Creates the card directly, without a purchase, so it costs no gold and may have any lock or
    /// level.
    /// </summary>
    static long Give(int account, int cardTID, TradeType trade = TradeType.None, int enchant = 0) =>
        Cards.Create(db, account, new(cardTID, enchant, trade)).uid;

    static long Gold(int account) => Account.Load(db, account)!.gold;

    /// <summary>
    /// Returns the number of the new listing, which is the last among those of the account.
    /// </summary>
    static long List(int account, long uid, long price)
    {
        Ask(account, (MarketSales h) => h.R_TRADE_REGIST(new() { playerUID = uid, regGold = price }));
        return Listing.Of(db, account)[^1].no;
    }

    static List<OfferRow> Offers(int account, int cardTID) =>
        Ask(account, (MarketPurchases h) => h.R_TRADE_SEARCH(new() { playerTID = cardTID })).offers;

    /// <summary>
    /// The offers are a list by level, so the level serves as the index.
    /// </summary>
    static OfferRow Lowest(int account, int cardTID, int enchant = 0) => Offers(account, cardTID)[enchant];

    static A_TRADE_PURCHASE Buy(int account, int cardTID, long price, int enchant = 0) =>
        Ask(account, (MarketPurchases h) => h.R_TRADE_PURCHASE(new() { card = new(cardTID, enchant), payPrice = price }));

    static A_TRADE_RETURN_PURCHASED Collect(int account, long no) =>
        Ask(account, (MarketSales h) => h.R_TRADE_RETURN_PURCHASED(new() { tradeNo = no }));

    static void TakeBack(int account, long no) => Ask(account, (MarketSales h) => h.R_TRADE_RETURN_FAILED(new() { tradeNo = no }));

    static A_TRADE_REGIST_AGAIN Reprice(int account, long no, TradeCard card, long price) =>
        Ask(
            account,
            (MarketSales h) =>
                h.R_TRADE_REGIST_AGAIN(
                    new()
                    {
                        tradeNo = no,
                        regAmount = price,
                        card = card,
                    }
                )
        );

    static void Wish(int account, int cardTID, byte isAdd) =>
        Ask(account, (MarketPurchases h) => h.R_TRADE_WISH_PLAYER(new() { wishPlayerTID = cardTID, isAdd = isAdd }));

    /// <summary>
    /// Condenses gold, cards, purchases and listings into one line that can be compared before and
    /// after. An unsold listing has long.MaxValue as its time of sale; the remainder makes it
    /// small, as the sum would otherwise be too large for the exact digits of the other columns to
    /// count.
    /// </summary>
    static string State() =>
        db.One(
            $"""
            SELECT (SELECT total(gold) FROM account) || ' ' || (SELECT total(uid) FROM card) || ' ' || (SELECT count(*) FROM purchase)
                || ' ' || (SELECT total(no + price + ends + sold % 1000003) FROM listing)
            """,
            r => r.Text()
        )!;

    static void Refused(byte result, Action request)
    {
        // Taken before the request, so a refusal that had already moved gold or a card shows up as
        // a difference. Whatever a case needs must therefore be created before Refused is called,
        // not inside the request.
        string before = State();
        Assert.Equal(result, Assert.Throws<Refusal>(request).result);
        Assert.Equal(before, State());
    }

    [Fact]
    public void A_card_that_nobody_bought_comes_back_with_its_level() =>
        world.Server(static () =>
        {
            const int level = 5;
            int me = People(1)[0];
            // The highest price allowed keeps buyers away until the listing has run out. Two days
            // later the card is taken back and is the newest row.
            long no = List(me, Give(me, bronze, enchant: level), PriceRules.Band(Prices.Today(bronze, level)).upper);
            Calendar.Skip(TimeSpan.FromDays(2));
            TakeBack(me, no);
            Assert.Equal((bronze, level), db.One($"SELECT card, enchant FROM card ORDER BY uid DESC LIMIT 1", r => (r.Int(), r.Int())));
        });

    [Fact]
    public void The_market_is_alive_on_the_first_day() =>
        world.Server(static () =>
        {
            int me = People(1)[0];
            var popular = Ask(me, (MarketReports h) => h.R_TRADE_POPULAR(new()));
            Assert.Equal((10, 10, 10), (popular.prices.Count, popular.increases.Count, popular.wishes.Count));
            // A list of increases may hold none that fell.
            Assert.All(popular.increases, row => Assert.True(row.increaseScale >= 1));
            // All cards are looked at for it, so it is kept, but not for long.
            Assert.Same(popular, Ask(me, (MarketReports h) => h.R_TRADE_POPULAR(new())));
            Calendar.Skip(TimeSpan.FromMinutes(2));
            Assert.NotSame(popular, Ask(me, (MarketReports h) => h.R_TRADE_POPULAR(new())));

            var days = Ask(me, (MarketReports h) => h.R_TRADE_REPORT(new() { card = new(bronze, 3) })).days;
            Assert.Equal((20260319, 20260401), (days[0].tradedDay, days[^1].tradedDay));
            // More than five different prices within the history, so that its graph isn't a flat
            // line.
            Assert.True(days.DistinctBy(day => day.tradedPrice).Count() > 5);

            // Each tenth card is enough and keeps the test short. Cards that are excluded are left
            // out.
            foreach (var card in PlayerTBL.all.Values.Where((row, i) => i % 10 == 0 && !row.isExcluded))
            {
                var offers = Offers(me, card.cardTID);
                Assert.True(offers[0].regCount > 0);
                // The cheapest offer asks what a seller gets, and a better card never costs less.
                Assert.All(offers, row => Assert.Equal(Prices.Today(card.cardTID, row.playerEnchant), row.minPrice));
                // Compares the prices by level with the same prices sorted, so they may be equal
                // but never fall.
                Assert.Equal(offers.Select(static row => row.minPrice).Order(), offers.Select(static row => row.minPrice));
            }
        });

    [Fact]
    public void However_many_were_bought_a_better_card_never_costs_less() =>
        world.Server(static () =>
        {
            int me = People(1)[0],
                bought = 0;
            // Gold and room for buying everything, so that neither ends the loop before the offers
            // do.
            db.Run($"UPDATE account SET gold = 1000000000, inventory = 400 WHERE id = {me}");
            for (int grade = 1; grade <= 5; grade++)
            {
                int card = CardOfGrade(grade);
                for (int level = 0; level <= MarketPriceEnchantPerData.MAX_ENCHANT; level++)
                {
                    // Buys a level empty, from +0 upwards, and asks for the offers anew after each
                    // purchase, since a purchase can change the cheapest price. Levels above that
                    // are sold out say nothing and are passed over. What is left there must cost
                    // at least as much as the card about to be bought.
                    for (var cheapest = Lowest(me, card, level); cheapest.regCount > 0; cheapest = Lowest(me, card, level), bought++)
                    {
                        var better = Offers(me, card).Skip(level + 1).Where(static row => row.regCount > 0);
                        Assert.All(better, row => Assert.True(row.minPrice >= cheapest.minPrice, $"grade {grade}, +{level}"));
                        Buy(me, card, cheapest.minPrice, level);
                    }
                }
            }
            // Without offers the loops would pass and prove nothing, so a minimum of purchases is
            // demanded.
            Assert.True(bought > 55, $"only {bought} were on sale");
        });

    [Fact]
    public void A_fair_price_sells_within_minutes_and_a_higher_one_expires() =>
        world.Server(static () =>
        {
            int me = People(1)[0];
            long fair = Prices.Today(bronze, 0);
            // Two listings of the same card that differ only in price. At once neither can be
            // settled: the fair one isn't sold yet, the dear one hasn't expired.
            long sold = List(me, Give(me, bronze), fair),
                dear = List(me, Give(me, bronze), PriceRules.Band(fair).upper);
            Refused(Reason.NotNow, () => Collect(me, sold));
            Refused(Reason.NotNow, () => TakeBack(me, dear));

            Calendar.Skip(TimeSpan.FromMinutes(10));
            var summary = Ask(me, (Server.Lobby h) => h.R_MAINMENU_LOAD(new())).container.marketData;
            // Both listings still count, one of them as sold, and one notice waits for the seller.
            Assert.Equal((2, 1, 1), (summary.regCount, summary.sellCount, Notices.Get(db, me, GameNotiType.Trade_Sell).count));
            Refused(TradeResult.AlreadySold, () => Reprice(me, sold, new(bronze, 0), fair));
            Refused(TradeResult.AlreadySold, () => TakeBack(me, sold));
            // A tenth is kept back, in whole numbers: of 1,234 the seller gets 1,234 - 123 =
            // 1,111. Collecting removes the listing and its notice, so a second try finds nothing
            // and is refused as Wrong.
            Assert.Equal(fair - fair / 10, Collect(me, sold).returnGold);
            Refused(Reason.Wrong, () => Collect(me, sold));
            Assert.Equal(0, Notices.Get(db, me, GameNotiType.Trade_Sell).count);
            // Both listings count for the mission about listing, but only the one that was sold
            // for the mission about sales.
            Assert.Equal(
                (2, 1),
                Ask(me, (Probe p) => (p.Progress.Total(p.me, MissionKind.MarketListing), p.Progress.Total(p.me, MissionKind.MarketSale)))
            );

            Calendar.Skip(TimeSpan.FromDays(1));
            // The dear one has expired by now. It can't be collected as a sale, only taken back,
            // and that needs room.
            Refused(Reason.NotNow, () => Collect(me, dear));
            db.Run($"UPDATE account SET inventory = 1 WHERE id = {me}");
            Refused(Reason.Full, () => TakeBack(me, dear));
            // Gives the room back that was taken two lines before. The card then returns, and only
            // once.
            People(1);
            TakeBack(me, dear);
            Refused(Reason.Wrong, () => TakeBack(me, dear));
        });

    [Fact]
    public void Of_two_buyers_the_first_gets_the_card() =>
        world.Server(static () =>
        {
            var people = People(3);
            var (seller, first, second) = (people[0], people[1], people[2]);
            // The lowest price allowed puts this listing before the offers of the computer
            // traders, so both buyers see it as the cheapest.
            long price = PriceRules.Band(Prices.Today(bronze, 0)).lower;
            long no = List(seller, Give(seller, bronze), price);
            Assert.Equal((price, price), (Lowest(first, bronze).minPrice, Lowest(second, bronze).minPrice));
            // The seller isn't offered his own card, so for him this price doesn't exist.
            Refused(TradeResult.PriceChanged, () => Buy(seller, bronze, price));

            var bought = Buy(first, bronze, price);
            Refused(TradeResult.PriceChanged, () => Buy(second, bronze, price));
            // The buyer pays the price and no more, and the card he gets is locked against being
            // sold on.
            Assert.Equal((startGold - price, TradeType.Lock), (Gold(first), bought.tradeType));
            Assert.Equal(1, Notices.Get(db, seller, GameNotiType.Trade_Sell).count);
            Refused(Reason.Wrong, () => Collect(first, no));
            Collect(seller, no);
            // The seller pays twice, when he lists and when he collects. At a price of 1,000 it is
            // 30 and then 100, so 870 remain.
            Assert.Equal(startGold + price - PriceRules.Fee(price) - PriceRules.Commission(price), Gold(seller));
        });

    [Fact]
    public void Bad_requests_are_refused_and_change_nothing() =>
        world.Server(static () =>
        {
            var people = People(2);
            int me = people[0];
            long fair = Prices.Today(bronze, 0);
            var (lower, upper) = PriceRules.Band(fair);
            // One card for each reason to refuse: another's, one locked for trade, one locked by
            // its owner and one in the lineup. The spare one is free of them, so that its refusals
            // come from the price, the gold or the number of listings.
            long spare = Give(me, bronze),
                foreign = Give(people[1], bronze),
                tradeLocked = Give(me, bronze, TradeType.Lock),
                locked = Give(me, bronze),
                starter = db.One($"SELECT card FROM lineup WHERE account = {me}", r => r.Long());
            db.Run($"UPDATE card SET locked = 1 WHERE uid = {locked}");

            Refused(Reason.Wrong, () => List(me, foreign, fair));
            foreach (long uid in new[] { tradeLocked, locked, starter })
                Refused(TradeResult.NotForSale, () => List(me, uid, fair));
            // The prices just outside both ends of the band, a negative one, and the largest
            // number there is, which would overflow in a careless calculation of the fee.
            foreach (long price in new[] { lower - 1, upper + 1, -fair, long.MaxValue })
                Refused(TradeResult.OutsideBand, () => List(me, spare, price));
            // Without any item there is none to pay for the release of the lock.
            db.Run($"DELETE FROM item WHERE account = {me}");
            Refused(Reason.NoItem, () => Ask(me, (MarketSales h) => h.R_TRADE_LOCK_RELEASE(new() { n64PlayerUID = tradeLocked })));

            long asked = Lowest(me, bronze).minPrice;
            Refused(TradeResult.PriceChanged, () => Buy(me, bronze, asked - 1));
            Refused(Reason.Wrong, () => Buy(me, -5, asked));
            Refused(Reason.Wrong, () => Buy(me, bronze, asked, enchant: 11));
            // Room is taken away while there is gold enough, then room is given back and the gold
            // taken. So each request has just one reason to be refused. With 1 gold the fee for a
            // listing can't be paid either.
            db.Run($"UPDATE account SET inventory = 1 WHERE id = {me}");
            Refused(Reason.Full, () => Buy(me, bronze, asked));
            db.Run($"UPDATE account SET inventory = 60, gold = 1 WHERE id = {me}");
            Refused(Reason.NoMoney, () => Buy(me, bronze, asked));
            Refused(Reason.NoMoney, () => List(me, spare, fair));

            People(1);
            long no = List(me, spare, upper);
            // The price is right for the card that is named, but the listing holds another card,
            // so the request is refused before it can swap the two.
            Refused(Reason.Wrong, () => Reprice(me, no, new(CardOfGrade(5), 0), Prices.Today(CardOfGrade(5), 0)));
            // Starts at 1 because the spare card is listed already. After the loop the number of
            // listings is exactly the maximum.
            for (int i = 1; i < PriceRules.maxEnrollCount; i++)
                List(me, Give(me, bronze), lower);
            // Given before the refusal is tested, as a new card would change the state that
            // Refused compares.
            long oneMore = Give(me, bronze);
            Refused(TradeResult.TooManyListings, () => List(me, oneMore, fair));

            // One card more than the wish list holds. All but the last are wished for; then a
            // second wish for the first, the removal of one that was never wished for, and a wish
            // beyond the limit are refused.
            var cards = PlayerTBL.all.Keys.Take(PriceRules.Config(MarketConfigType.MARKET_MAX_WISHPLAYER) + 1).ToList();
            cards[..^1].ForEach(card => Wish(me, card, 1));
            Refused(Reason.NotNow, () => Wish(me, cards[0], 1));
            Refused(Reason.NotNow, () => Wish(me, cards[^1], 0));
            Refused(TradeResult.TooManyWishes, () => Wish(me, cards[^1], 1));
        });

    [Fact]
    public void A_purchase_that_is_cut_off_before_its_commit_has_not_happened() =>
        world.Server(static () =>
        {
            var people = People(2);
            long price = PriceRules.Band(Prices.Today(bronze, 0)).lower;
            List(people[0], Give(people[0], bronze), price);
            string before = State();
            Assert.Throws<IOException>(() =>
                servers.Run(
                    (MarketPurchases h) =>
                    {
                        // The purchase itself succeeds and only then the handler throws, so Run
                        // has to undo what was already written. The same card can be bought
                        // afterwards at the same price, which shows that the listing is open
                        // again.
                        h.R_TRADE_PURCHASE(new() { card = new(bronze, 0), payPrice = price });
                        throw new IOException("the power fails");
                    },
                    people[1]
                )
            );
            Assert.Equal(before, State());
            Assert.Equal(price, Buy(people[1], bronze, price).boughtPrice);
        });

    /// <summary>Keeps its own books from the answers, and compares them with what is stored.</summary>
    [Fact]
    public void Over_thousands_of_steps_every_card_is_in_one_place_and_gold_adds_up() =>
        world.Server(static () =>
        {
            var people = People(4);
            db.Run($"UPDATE account SET inventory = 400");
            // Only two kinds of cards, so that people often meet as buyer and seller. Each of the
            // four gets 15 of both, which puts 120 cards in play.
            int[] kinds = [CardOfGrade(1), CardOfGrade(2)];
            var gold = people.ToDictionary(id => id, Gold);
            var held = people.ToDictionary(id => id, _ => new List<(long uid, int cardTID)>());
            foreach (int id in people)
            foreach (int kind in Enumerable.Repeat(kinds, 15).SelectMany(both => both))
                held[id].Add((Give(id, kind), kind));
            // Cards given here have higher numbers than those the accounts began with. This border
            // keeps the old ones out of the comparison at the end.
            long firstUID = held[people[0]][0].uid;
            // inPlay counts the cards held by the four or tied up in their listings. It rises when
            // a trader sells to one of them and falls when a sale to a trader is collected.
            int inPlay = held.Values.Sum(cards => cards.Count),
                betweenPeople = 0;
            HashSet<long> soldToPeople = [];
            // A fixed seed makes a failure repeatable.
            var random = new Random(20);

            for (int step = 0; step < 4000; step++)
            {
                // Mostly up to 7 seconds pass, but about once in 200 steps 25 hours, so that
                // listings also expire and prices change.
                Calendar.Skip(TimeSpan.FromSeconds(random.Next(200) == 0 ? 90_000 : random.Next(8)));
                try
                {
                    // A refusal is a normal outcome here. Step changes its books only after the
                    // answer has come, so a refused request leaves them as they were.
                    Step(people[random.Next(people.Count)]);
                }
                catch (Refusal) { }
            }

            foreach (int id in people)
            {
                Assert.Equal(gold[id], Gold(id));
                Assert.Equal(
                    held[id].Select(card => card.uid).Order(),
                    Cards.All(db, id).Select(card => card.uid).Where(uid => uid >= firstUID)
                );
            }
            // A listing that a person bought stays until its seller collects, while its card is
            // already in the buyer's hands. It is left out, or the card would count twice.
            int listed = people.SelectMany(id => Listing.Of(db, id)).Count(listing => !soldToPeople.Contains(listing.no));
            Assert.Equal(inPlay, held.Values.Sum(cards => cards.Count) + listed);
            Assert.True(betweenPeople > 100, $"only {betweenPeople} trades between people");

            // Between 0.4 and 1.3 times today's price: a card worth 1,000 is offered for 400 up to
            // nearly 1,300. So cheap offers, dear ones and refusals all occur.
            long AnyPrice(int cardTID) => (long)(Prices.Today(cardTID, 0) * (0.4 + random.NextDouble() * 0.9));

            void Step(int id)
            {
                int action = random.Next(5);
                // Mostly his own listings, now and then another's.
                var listings = Listing.Of(db, random.Next(10) == 0 ? people[0] : id);
                // The index may be one past the end, which gives null, and that is also what an
                // empty list gives. Then the actions on a listing do nothing in this step.
                var listing = listings.ElementAtOrDefault(random.Next(listings.Count + 1));
                if (action == 0)
                {
                    BuyOne(id, kinds[random.Next(kinds.Length)]);
                }
                else if (action == 1 && held[id].Count > 0)
                {
                    var card = held[id][random.Next(held[id].Count)];
                    long price = AnyPrice(card.cardTID);
                    List(id, card.uid, price);
                    // The fee for listing, 3 percent in whole numbers, is due at once and isn't
                    // given back later.
                    gold[id] -= price * 3 / 100;
                    held[id].Remove(card);
                }
                else if (action == 2 && listing != null)
                {
                    Collect(id, listing.no);
                    gold[id] += listing.price - listing.price / 10;
                    // A card sold to a person lives on with its buyer. One sold to a trader has
                    // left the game, and that is booked here, when the sale is collected.
                    inPlay -= soldToPeople.Contains(listing.no) ? 0 : 1;
                }
                else if (action == 3 && listing != null)
                {
                    // A new price costs a fee again, and the answer tells how much.
                    gold[id] -= Reprice(id, listing.no, listing.card, AnyPrice(listing.card.playerTID)).regCommision;
                }
                else if (listing != null)
                {
                    var back = Ask(id, (MarketSales h) => h.R_TRADE_RETURN_FAILED(new() { tradeNo = listing.no }));
                    held[id].Add((back.playerUID, back.card.playerTID));
                }
            }

            void BuyOne(int id, int kind)
            {
                // Remembers people's listings before the purchase. Comparing them with those after
                // it shows who sold: one that vanished was bought, and none means that a trader
                // supplied a new card. Two at once would make SingleOrDefault throw.
                var onSale = Listing.OnSale(db, new(kind, 0));
                long price = Lowest(id, kind).minPrice;
                long uid = Buy(id, kind, price).playerUID;
                // A bought card is locked for trade. The lock is lifted here so that cards go
                // round among the four again and again.
                db.Run($"UPDATE card SET trade = 0 WHERE uid = {uid}");
                gold[id] -= price;
                held[id].Add((uid, kind));
                if (onSale.Except(Listing.OnSale(db, new(kind, 0))).SingleOrDefault() is not { } taken)
                {
                    inPlay++;
                    return;
                }
                Assert.Equal(price, taken.price);
                // Add answers false for a number it already has, so a listing sold twice fails
                // here.
                Assert.True(soldToPeople.Add(taken.no));
                betweenPeople++;
            }
        });

    [Fact]
    public void The_history_shows_what_a_card_brings_and_waiting_for_a_better_day_earns_no_gold() =>
        world.Server(static () =>
        {
            int me = People(1)[0];
            foreach (int grade in Enumerable.Range(1, 5))
            {
                TradeCard card = new(CardOfGrade(grade), 0);
                var days = Ask(me, (MarketReports h) => h.R_TRADE_REPORT(new() { card = card })).days;
                // The last day of the history is today. Its price must agree with the standard
                // price of the selling form, the cheapest offer of the traders and the message on
                // the ticker.
                long today = days[^1].tradedPrice;
                Assert.Equal(today, Ask(me, (MarketSales h) => h.R_TRADE_REGIST_PREPARE(new() { card = card })).standardPrice);
                Assert.Equal(today, Traders.Offers(card.playerTID, card.playerEnchant, Calendar.day).Min());
                Assert.Equal(today, Ticker.Message("CPU-Buyer", News.Buy, card.playerTID, card.playerEnchant).playerPrice);

                var year = Enumerable.Range(0, 365).Select(day => Prices.OfDay(card.playerTID, card.playerEnchant, day)).ToList();
                long dearest = year.Max();
                // Even the dearest day of the year, less both fees, brings less than the cheapest
                // day costs. So buying low and waiting doesn't pay.
                Assert.True(dearest - PriceRules.Fee(dearest) - PriceRules.Commission(dearest) < year.Min());
            }
        });

    [Fact]
    public void A_card_that_is_too_dear_today_sells_on_the_day_that_pays_its_price() =>
        world.Server(static () =>
        {
            int me = People(1)[0];
            int day = Calendar.day;
            // Needs a card whose price rises overnight. Listed today at tomorrow's price it is too
            // dear, so it must still be unsold one second before the day ends and be sold ten
            // minutes later.
            int card = PlayerTBL.all.Keys.First(id => Prices.OfDay(id, 0, day + 1) > Prices.OfDay(id, 0, day));
            long no = List(me, Give(me, card), Prices.OfDay(card, 0, day + 1));
            Calendar.Skip(TimeSpan.FromSeconds(Calendar.secondsToNextDay - 1));
            Refused(Reason.NotNow, () => Collect(me, no));
            Calendar.Skip(TimeSpan.FromMinutes(10));
            Collect(me, no);
        });

    /// <summary>
    /// What a sale brings on the best day is less than what a card costs on the cheapest. So nothing makes gold as long as no upgrade leaves
    /// more worth, on average, than went into it. Extra cards count as free, and a card that fell is restored for as long as that pays.
    /// </summary>
    [Fact]
    public void No_upgrade_adds_more_worth_than_it_costs() =>
        world.Server(static () =>
        {
            double stone = global::Tools.Items.whetstone.worth;
            // One card stands for all that share kind, title and grade, which keeps the number of
            // cases small.
            foreach (var row in PlayerTBL.all.Values.DistinctBy(row => (row.cardKindTID, row.cardTitleTID, row.cardGradeTID)))
                for (int level = 0; level < MarketPriceEnchantPerData.MAX_ENCHANT; level++)
                {
                    var card = new DefaultInfo { playerTID = row.cardTID, playerEnchant = level }.BuildCard();
                    var materials = GrowthRules.Materials(card)!;
                    // Worked out once per level, since what a failed card is worth doesn't depend
                    // on the material. The card falls to +0 and the next restore is the first.
                    double failed = AfterFailure(row.cardTID, level, 0, 1);
                    Loses(level, materials.itemValue * stone, "with stones");
                    // A copy used as material is charged at its own standard price for its level.
                    // Stones, above, are charged by number and take their chance from the card's
                    // own level.
                    for (int copy = materials.minMtrl; copy <= materials.maxMtrl; copy++)
                        Loses(copy, CardPrice.Standard(row.cardTID, copy), $"with a copy at +{copy}");

                    void Loses(int copy, double cost, string how)
                    {
                        // Chances are in percent and take the highest bonus, but never more than
                        // 100: 95 with a bonus of 10 counts as 1.0, not 1.05.
                        double chance = Math.Min(100, materials.probability[copy] + materials.addSuccessMax) / 100;
                        // The average outcome. With a chance of 0.5, a success worth 1,000 and a
                        // failure worth 200 it is 600, which has to stay below the worth of the
                        // card before plus the material.
                        double after = chance * CardPrice.Standard(row.cardTID, level + 1) + (1 - chance) * failed;
                        Assert.True(after < CardPrice.Standard(row.cardTID, level) + cost, $"{card} {how}");
                    }
                }

            // The best a fallen card is worth: either sold as it is, or restored at the cost of
            // that restore. A restore is taken to reach each level above the present one up to the
            // old level equally often, from +2 with an old level of +4 thus +3 or +4. The level
            // rises with each call, so the recursion ends at the old level.
            static double AfterFailure(int cardTID, int before, int now, int restore)
            {
                double worth = CardPrice.Standard(cardTID, now);
                if (now == before)
                    return worth;
                double cost = EnchantRestoreTBL.GetNeedCost(restore) * (double)global::Tools.Economy.cash;
                var levels = Enumerable.Range(now + 1, before - now);
                return Math.Max(worth, levels.Average(level => AfterFailure(cardTID, before, level, restore + 1)) - cost);
            }
        });

    [Fact]
    public void A_bronze_card_with_nine_upgrades_costs_more_than_a_pack_that_holds_silver() =>
        world.Server(static () =>
        {
            int silverPack = global::Tools.Items.Pack(2).id;
            long price = ShopGoodsTBL.all.Values.First(row => row.itemTID == silverPack && row.buyMethod == Shop.BuyMethod.Gold).price;
            // The cheapest offer at +9 among all cards is compared, so the rule holds for the
            // bronze ones too.
            var offers = PlayerTBL.all.Keys.SelectMany(static id => Traders.Offers(id, 9, Calendar.day)).ToList();
            Assert.True(offers.Min() > price, $"{offers.Min()} is not more than {price}");
        });

    [Fact]
    public void Packs_and_stones_that_can_be_bought_without_limit_cost_more_than_they_bring() =>
        world.Server(static () =>
        {
            var prices = PlayerTBL.all.Values.ToLookup(row => row.cardGradeTID, row => (double)CardPrice.Standard(row.cardTID, 0));
            var stone = global::Tools.Items.whetstone;
            // Only goods without a limit matter, as only they can be bought over and over. Of
            // these the stones and the card packs are checked, since both have a worth in gold.
            var goods = ShopGoodsTBL
                .all.Values.Where(row => row is { limitType: Shop.LimitType.None, buyMethod: Shop.BuyMethod.Gold or Shop.BuyMethod.Cash })
                .Where(row => row.itemTID == stone.id || CardPackTBL.Find(row.itemTID) != null)
                .ToList();
            // Keeps the loop below from passing because nothing was found.
            Assert.NotEmpty(goods);
            foreach (var row in goods)
            {
                // The expected worth of a pack: the odds of each grade in percent times the
                // average price of its cards. Odds of 90 and 10 with averages of 100 and 1,000
                // give 90 + 100 = 190. The first entry belongs to grade 1, hence i + 1. What isn't
                // a pack is the stone.
                double worth =
                    CardPackTBL.Find(row.itemTID)?.odds.Select((odds, i) => odds / 100 * prices[i + 1].Average()).Sum() ?? stone.worth;
                // Prices in cash are turned into gold, so that both sides of the comparison have
                // one unit.
                long cost = row.price * (row.buyMethod == Shop.BuyMethod.Cash ? global::Tools.Economy.cash : 1);
                Assert.True(worth * row.itemCount < cost, $"goods {row.goodsUID}");
            }
        });

    [Fact]
    public void Trading_bought_cards_loses_gold_even_with_the_best_use_of_new_offers() =>
        world.Server(static () =>
        {
            var prices = PlayerTBL.all.Values.ToLookup(row => row.cardGradeTID, row => (double)CardPrice.Standard(row.cardTID, 0));
            // The share of a price that is left after both fees; fees of 3 and 10 percent would
            // leave 0.87.
            double kept = 1 - (PriceRules.registCommissionPer + PriceRules.purchaseCommissionPer) / 100.0;
            // He buys on the cheapest day and sells on the dearest.
            kept *= (1 + Prices.swing) / (1 - Prices.swing);
            Engine.Chance.Play.Seed(17);
            foreach (int grade in prices.Select(group => group.Key))
            {
                var offers = Enumerable.Range(0, 4000).Select(_ => DrawOffer(grade)).ToList();
                // Starts at 0 and is refined each round until it hardly changes. With offers of
                // 100 and 300 and a change for 50 the first round gives 200, the second 225, as
                // changing the poor offer now brings 150, and so on towards 250.
                double worth = 0;
                // Each offer is either taken and sold, or changed for another, whichever is worth more.
                for (int round = 0; round < 200; round++)
                    worth = offers.Average(offer => Math.Max(kept * offer.price, worth - offer.changeCost));
                // The cards to be given are counted at the cheapest price of their grade, which is
                // the best case for the trader.
                double cost = TradeGradeTBL.Find(row => row.cardGrade == grade)!.cardValue * prices[grade].Min();
                Assert.True(worth < cost, $"grade {grade}: {worth:N0} for {cost:N0}");
            }

            (double price, double changeCost) DrawOffer(int grade)
            {
                var slots = TradeResultPerTBL.GetDataList(grade)!;
                // Each slot draws a grade by its own odds, then one card of that grade, all
                // equally likely.
                var grades = slots.ConvertAll(slot => CardHandlers.Draw(slot.lstTradeCardProbInfos, odds => odds.cardProb).cardGrade);
                var drawn = grades.ConvertAll(each => prices[each].ElementAt(Engine.Chance.Play.Int(0, prices[each].Count())));
                // The worth of the offer is the average over its slots, weighted by their chances:
                // 100 at 60 and 200 at 40 make 140. What it costs to change the offer goes by the
                // highest grade in it.
                return (
                    slots.Zip(drawn).Sum(pair => pair.First.resultProb * pair.Second) / slots.Sum(slot => slot.resultProb),
                    ChangeCost(grades.Max())
                );
            }

            static double ChangeCost(int grade)
            {
                // Cash is turned into gold here as well, and any other kind of money counts one to
                // one.
                var row = TradeGradeTBL.GetData(grade)!;
                return row.moneyValue * (row.moneyType == MoneyType.Cash ? global::Tools.Economy.cash : 1);
            }
        });
}
