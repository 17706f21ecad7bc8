/*
 * Serves a seller's requests about cards on the market. A listing's outcome is settled up front:
 * PutOnSale checks the price, takes the fee and stores when a computer manager will buy, so that
 * sale happens simply by the time passing. Listing and re-pricing both go through it. The row
 * stays until the seller collects the gold of a sold listing or takes back the card of an expired
 * one. Timers only refresh the badge; no sale depends on them.
 */
using Market;
using Mission;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>The seller's side of the market: listing, re-pricing, collecting, taking back, and lifting a trade lock.</summary>
sealed class MarketSales : MarketHandlers
{
    /// <summary>How many of the lowest asking prices the listing form shows.</summary>
    const int pricesShown = 20;

    public A_TRADE_LOAD_REGIST R_TRADE_LOAD_REGIST(R_TRADE_LOAD_REGIST m)
    {
        CountSold(me.id);
        return new() { listings = Listing.Of(db, me.id).ConvertAll(static listing => listing.ToRow()) };
    }

    public A_TRADE_REGIST_PREPARE R_TRADE_REGIST_PREPARE(R_TRADE_REGIST_PREPARE m)
    {
        RequireCard(m.card);
        long standard = Prices.Today(m.card.playerTID, m.card.playerEnchant);
        var (lower, upper) = PriceRules.Band(standard);
        // Equal prices share a row: 500, 500 and 520 become 500 twice and 520 once, and the limit
        // counts rows, not offers. The lowest come first only as long as Offers returns the
        // cheapest first.
        var asked = Offers(m.card, Calendar.day).CountBy(static offer => offer.price).Take(pricesShown);
        return new()
        {
            card = m.card,
            asked = [.. asked.Select(static price => new AskedPriceRow { amount = price.Key, count = price.Value })],
            standardPrice = standard,
            minPrice = lower,
            maxPrice = upper,
        };
    }

    /// <summary>The listing keeps only the card and its upgrade level.</summary>
    public A_TRADE_REGIST R_TRADE_REGIST(R_TRADE_REGIST m)
    {
        var card = Cards.Owned(db, me, m.playerUID);
        if (!Cards.IsForSale(db, card))
            throw Refuse(TradeResult.NotForSale);
        // Sold and expired listings count too until they are collected or taken back, since their
        // rows remain.
        if (Listing.Of(db, me.id).Count >= PriceRules.maxEnrollCount)
            throw Refuse(TradeResult.TooManyListings);
        Cards.Take(db, me, [card.uid]);
        // Inserted with price and times still zero, because PutOnSale needs the row's number: it
        // keys the dice that decide how fast the card sells. PutOnSale then saves the real values.
        long no = db.Insert($"INSERT INTO listing VALUES (NULL, {me.id}, {card.cardTID}, {card.enchant}, 0, 0, 0, {Listing.never})");
        var listing = PutOnSale(no, new(card.cardTID, card.enchant), m.regGold);
        Progress.Add(me, MissionKind.MarketListing);
        return new()
        {
            playerUID = card.uid,
            regPrice = listing.price,
            regCommision = PriceRules.Fee(listing.price),
            gold = me.gold,
            cash = me.cash,
            remainTime = listing.remainTime,
        };
    }

    public A_TRADE_REGIST_AGAIN R_TRADE_REGIST_AGAIN(R_TRADE_REGIST_AGAIN m)
    {
        // A listing may be re-priced while it is running or after it has expired. Either way
        // PutOnSale charges a full new fee and restarts its time.
        var listing = Unsold(m.tradeNo);
        if (listing.card != m.card)
            throw Refuse(Reason.Wrong);
        listing = PutOnSale(listing.no, listing.card, m.regAmount);
        return new()
        {
            tradeNo = listing.no,
            regPrice = listing.price,
            regCommision = PriceRules.Fee(listing.price),
            gold = me.gold,
            cash = me.cash,
            remainTime = listing.remainTime,
        };
    }

    public A_TRADE_RETURN_PURCHASED R_TRADE_RETURN_PURCHASED(R_TRADE_RETURN_PURCHASED m)
    {
        var listing = Mine(m.tradeNo);
        if (listing.state != TradeState.FINISH)
            throw Refuse(Reason.NotNow);
        listing.Delete(db);
        // This comes off the proceeds, besides the fee paid at listing. If it is 50 on a price of
        // 1000, the seller gets 950.
        long commission = PriceRules.Commission(listing.price);
        me.gold += listing.price - commission;
        Progress.Add(me, MissionKind.MarketSale);
        return new()
        {
            tradeNo = listing.no,
            tradeCommision = commission,
            returnGold = listing.price - commission,
            gold = me.gold,
            cash = me.cash,
        };
    }

    public A_TRADE_RETURN_FAILED R_TRADE_RETURN_FAILED(R_TRADE_RETURN_FAILED m)
    {
        var listing = Unsold(m.tradeNo);
        if (listing.state != TradeState.FAIL)
            throw Refuse(Reason.NotNow);
        listing.Delete(db);
        // The card is made anew from the two values that the listing kept, so the reply has to
        // tell its uid and trade type.
        var card = Cards.Add(db, me, new NewCard(listing.card.playerTID, listing.card.playerEnchant))[0];
        return new()
        {
            tradeNo = listing.no,
            playerUID = card.uid,
            card = listing.card,
            tradeType = card.trade,
        };
    }

    public A_TRADE_LOCK_RELEASE R_TRADE_LOCK_RELEASE(R_TRADE_LOCK_RELEASE m)
    {
        var card = Cards.Owned(db, me, m.n64PlayerUID);
        if (card.trade != TradeType.Lock)
            throw Refuse(Reason.NotNow);
        int key = (int)CommonConfigTBL.GetValue(CommonConfigType.REG_MARKET_UNLOCK_ITEM);
        int cost = (int)CommonConfigTBL.GetValue(CommonConfigType.REG_MARKET_UNLOCK_COST);
        me.Pay(db, key, cost);
        card = Cards.Save(db, card with { trade = TradeType.None });
        return new()
        {
            playerUID = card.uid,
            tradeType = card.trade,
            itemTID = key,
            usedCount = cost,
        };
    }

    /// <summary>Timers end with the servers.</summary>
    protected internal override void OnLogin(List<Event> events) => Listing.Of(db, me.id).ForEach(TellWhenSold);

    protected internal override void CountBadges(Account who) => CountSold(who.id);

    protected internal override void Summarize(A_MAINMENU_LOAD summary)
    {
        // Three running, one expired and two sold listings give a regCount of 6 and a sellCount of
        // 2.
        var listings = Listing.Of(db, me.id);
        summary.container.marketData.regCount = listings.Count;
        summary.container.marketData.sellCount = listings.Count(static listing => listing.state == TradeState.FINISH);
    }

    /// <summary>Sets the badge of sales that wait to be collected.</summary>
    internal void CountSold(int account) =>
        Badge(
            account,
            GameNotiType.Trade_Sell,
            db.One($"SELECT count(*) FROM listing WHERE account = {account} AND sold <= {now}", static r => r.Int())
        );

    /// <summary>Takes the fee, starts the listing's time and settles whether and when a computer manager buys.</summary>
    Listing PutOnSale(long no, TradeCard card, long price)
    {
        var (lower, upper) = PriceRules.Band(Prices.Today(card.playerTID, card.playerEnchant));
        if (price < lower || price > upper)
            throw Refuse(TradeResult.OutsideBand);
        // Taking back an unsold card returns no gold, so this fee is spent whether or not the card
        // sells.
        PayGold(PriceRules.Fee(price));

        long ends = now + 60L * PriceRules.Config(MarketConfigType.REG_MARKET_END_MINUTE);
        var listing = new Listing(no, me.id, card, price, now, ends, Listing.never);
        // TimeOfSale reads the price and both times, so the listing is built first without a sale.
        // A price at the band's lower end sells within 24 to 60 seconds, one at the standard price
        // within 192 to 480. A dearer one waits for a later day whose standard price reaches it,
        // and stays at never if none comes before the end.
        listing = listing with { sold = Traders.TimeOfSale(listing) };
        listing.Save(db);
        TellWhenSold(listing);
        return listing;
    }

    /// <summary>Only for the badge of a seller who is there when a computer manager buys. Each login asks for it anew.</summary>
    void TellWhenSold(Listing listing)
    {
        var awaited = Memory<AwaitedSales>().all;
        // The time is part of the key because a re-priced listing keeps its number but may need a
        // timer for its new sale time. A second login finds the same pair and starts no other
        // timer.
        var sale = (listing.no, listing.sold);
        if (listing is not { state: TradeState.REGIST, sold: not Listing.never } || awaited.Contains(sale))
            return;
        AfterCommit(() => awaited.Add(sale));
        Later(
            Calendar.SecondsUntil(listing.sold),
            (MarketSales sales) =>
            {
                sales.AfterCommit(() => awaited.Remove(sale));
                // Counted afresh from the table, not raised by one, so a timer left from before a
                // re-pricing announces no false sale.
                sales.CountSold(listing.account);
            }
        );
    }

    /// <summary>Those that have a timer.</summary>
    sealed class AwaitedSales
    {
        public readonly HashSet<(long no, long time)> all = [];
    }

    /// <summary>
    /// Only the seller's own listings are searched, so another seller's number fails just like one
    /// that doesn't exist.
    /// </summary>
    Listing Mine(long no) => Listing.Of(db, me.id).Find(listing => listing.no == no) ?? throw Refuse(Reason.Wrong);

    Listing Unsold(long no) => Mine(no) is { state: not TradeState.FINISH } listing ? listing : throw Refuse(TradeResult.AlreadySold);
}
