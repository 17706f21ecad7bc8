/*
 * Serves the buyer: loading his market screen, searching offers, buying and keeping wishes. Search
 * and purchase both go through OffersOfOthers, which takes the sorted list from MarketHandlers and
 * drops the caller's own listings, so both judge the cheapest offer alike. A bought listing is
 * marked by its sold time, a computer manager's offer by its slot in the purchase row, and either
 * mark keeps it from being offered again that day.
 */
using Market;
using static Net.GProtocol;

namespace Server;

/// <summary>The buyer's side of the market: offers, purchases and the wish list.</summary>
sealed class MarketPurchases : MarketHandlers
{
    /// <summary>How many purchases the history shows.</summary>
    const int historyLength = 50;

    public A_TRADE_LOAD R_TRADE_LOAD(R_TRADE_LOAD m)
    {
        var purchases = db.All(
            $"SELECT no, card, enchant, price, bought FROM purchase WHERE account = {me.id} ORDER BY no DESC LIMIT {historyLength}",
            static r => new PurchaseRow
            {
                tradeNo = r.Long(),
                card = new(r.Int(), r.Int()),
                boughtPrice = r.Long(),
                boughtDate = Calendar.ToLocal(r.Long()).ToOADate(),
            }
        );
        // The query has to sort downwards to keep the newest 50; the answer lists them oldest
        // first.
        purchases.Reverse();
        return new()
        {
            standardDate = MarketReports.DayNumber(Calendar.day),
            listings = Listing.Of(db, me.id).ConvertAll(static listing => listing.ToRow()),
            purchases = purchases,
            wishes = Wishes(),
        };
    }

    /// <summary>Names every upgrade level. One that nobody offers has the day's price and a count of 0.</summary>
    public A_TRADE_SEARCH R_TRADE_SEARCH(R_TRADE_SEARCH m)
    {
        RequireCard(new(m.playerTID, 0));
        int day = Calendar.day;
        var answer = new A_TRADE_SEARCH { playerTID = m.playerTID };
        for (int enchant = 0; enchant <= MarketPriceEnchantPerData.MAX_ENCHANT; enchant++)
        {
            var offers = OffersOfOthers(new(m.playerTID, enchant), day);
            answer.offers.Add(
                new()
                {
                    playerEnchant = enchant,
                    minPrice = offers.Count > 0 ? offers[0].price : Prices.OfDay(m.playerTID, enchant, day),
                    regCount = offers.Count,
                }
            );
        }
        return answer;
    }

    /// <summary>Buys the cheapest offer if it still costs what the buyer saw. It takes a key to sell the card on.</summary>
    public A_TRADE_PURCHASE R_TRADE_PURCHASE(R_TRADE_PURCHASE m)
    {
        RequireCard(m.card);
        int day = Calendar.day;
        // Offers are sorted by price, so the first is the cheapest. An empty list and a changed
        // price, even a lower one, get the same refusal, before any gold is taken.
        if (OffersOfOthers(m.card, day) is not [var offer, ..] || offer.price != m.payPrice)
            throw Refuse(TradeResult.PriceChanged);
        PayGold(offer.price);
        var card = Cards.Add(db, me, new NewCard(m.card.playerTID, m.card.playerEnchant, TradeType.Lock))[0];
        // Setting the sold time is enough to turn the listing's state to FINISH, as the state is
        // worked out from its times.
        if (offer.listing is { } listing)
        {
            (listing with { sold = now }).Save(db);
            Feature<MarketSales>().CountSold(listing.account);
        }
        // The slot is null for a person's listing; for a manager's offer it makes Offers skip that
        // slot for the rest of the day.
        long no = db.Insert(
            $"INSERT INTO purchase VALUES (NULL, {me.id}, {card.cardTID}, {card.enchant}, {offer.price}, {now}, {day}, {offer.slot})"
        );
        if (PlayerTBL.Find(card.cardTID)?.cardGradeTID == Cards.legendGrade)
            Progress.Tell(me, News.Buy, card.cardTID, card.enchant, offer.price);
        return new()
        {
            tradeNo = no,
            playerUID = card.uid,
            card = m.card,
            tradeType = card.trade,
            boughtPrice = offer.price,
            gold = me.gold,
            cash = me.cash,
        };
    }

    /// <summary>The client toggles on every success, so a request that would change nothing is refused.</summary>
    public A_TRADE_WISH_PLAYER R_TRADE_WISH_PLAYER(R_TRADE_WISH_PLAYER m)
    {
        RequireCard(new(m.wishPlayerTID, 0));
        var wishes = Wishes();
        bool isAdd = m.isAdd == 1;
        // Refuses adding a card already wished for and removing one that isn't, as both sides of
        // the comparison are then equal.
        if (wishes.Contains(m.wishPlayerTID) == isAdd)
            throw Refuse(Reason.NotNow);
        if (!isAdd)
            db.Run($"DELETE FROM wish WHERE account = {me.id} AND card = {m.wishPlayerTID}");
        else if (wishes.Count < PriceRules.Config(MarketConfigType.MARKET_MAX_WISHPLAYER))
            db.Run($"INSERT INTO wish VALUES (NULL, {me.id}, {m.wishPlayerTID})");
        else
            throw Refuse(TradeResult.TooManyWishes);
        return new() { wishPlayerTID = m.wishPlayerTID, isAdd = m.isAdd };
    }

    List<int> Wishes() => db.All($"SELECT card FROM wish WHERE account = {me.id} ORDER BY id", static r => r.Int());

    /// <summary>
    /// A manager's offer has no listing, so the account compared is null, differs from the caller's
    /// id and the offer stays in.
    /// </summary>
    List<Offer> OffersOfOthers(TradeCard card, int day) => Offers(card, day).FindAll(offer => offer.listing?.account != me.id);
}
