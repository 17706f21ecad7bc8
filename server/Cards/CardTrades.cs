/*
 * Start takes the player's cards, stores a trade and draws its offer; change draws a new offer for
 * a price; result draws one card from the offer by weight, adds it and deletes the trade. The
 * state between these requests is in the tables card_trade and card_trade_offer. An account has
 * one trade at a time, because start refuses while another is pending.
 */
using Mission;
using static Net.GProtocol;

namespace Server;

/// <summary>Trades several cards of one grade for one card, drawn from an offer. The offer is stored until the player takes that card.</summary>
sealed class CardTrades : CardHandlers
{
    /// <param name="type">Whether the drawn card may be sold.</param>
    sealed record Trade(int id, int grade, TradeType type);

    /// <summary>
    /// Queried at each access, so it follows the inserts and deletes of the same request.
    /// </summary>
    Trade? pending =>
        db.One(
            $"SELECT id, grade, trade FROM card_trade WHERE account = {me.id}",
            static r => new Trade(r.Int(), r.Int(), (TradeType)r.Int())
        );

    /// <summary>
    /// The id from the client is only compared with the account's own pending trade, so another
    /// account's id is refused.
    /// </summary>
    Trade Named(int id) => pending is { } trade && trade.id == id ? trade : throw Refuse(Reason.Wrong);

    List<(int cardTID, int weight)> Offer(Trade trade) =>
        db.All($"SELECT card, weight FROM card_trade_offer WHERE trade = {trade.id} ORDER BY slot", static r => (r.Int(), r.Int()));

    List<TradeCardRow> Rows(Trade trade) =>
        Offer(trade).ConvertAll(slot => new TradeCardRow { cardTID = slot.cardTID, tradeType = trade.type });

    public A_PLAYER_TRADE_LOAD R_PLAYER_TRADE_LOAD(R_PLAYER_TRADE_LOAD m) =>
        pending is { } trade ? new() { nTradeID = trade.id, cards = Rows(trade) } : new();

    public A_PLAYER_TRADE_START R_PLAYER_TRADE_START(R_PLAYER_TRADE_START m)
    {
        if (pending != null)
            throw Refuse(Reason.NotNow);
        // A grade without a table row yields null, which equals no count and is refused too.
        Require(TradeGradeTBL.Find(row => row.cardGrade == m.btGrade)?.cardValue == m.cards.Count);
        var uids = m.cards.ConvertAll(static card => card.cardUID);
        var taken = Cards.Take(db, me, uids);
        // The grades are known only from the rows that Take returns, so this check comes after the
        // deletion and needs a refusal to undo it.
        Require(taken.TrueForAll(card => PlayerTBL.Find(card.cardTID)?.cardGradeTID == m.btGrade));
        // Else cards that can't be sold would become some that can.
        var type = taken.Max(static card => card.trade);
        int id = (int)db.Insert($"INSERT INTO card_trade (account, grade, trade) VALUES ({me.id}, {(int)m.btGrade}, {type})");
        var trade = new Trade(id, m.btGrade, type);
        DrawOffer(trade);
        return new()
        {
            nTradeID = trade.id,
            cards = Rows(trade),
            removed = uids,
        };
    }

    /// <summary>The price follows the best card on offer, whatever the client names.</summary>
    public A_PLAYER_TRADE_CHANGE R_PLAYER_TRADE_CHANGE(R_PLAYER_TRADE_CHANGE m)
    {
        var trade = Named(m.nTradeID);
        // With cards of grades 2, 2 and 4 on offer, the price is that of grade 4.
        int best = Offer(trade).Max(static slot => PlayerTBL.Find(slot.cardTID)!.cardGradeTID);
        var price = TradeGradeTBL.GetData(best) ?? throw Refuse(Reason.Wrong);
        Pay(price.moneyType, price.moneyValue);
        DrawOffer(trade);
        return new()
        {
            nTradeID = trade.id,
            cards = Rows(trade),
            gold = me.gold,
            cash = me.cash,
        };
    }

    public A_PLAYER_TRADE_RESULT R_PLAYER_TRADE_RESULT(R_PLAYER_TRADE_RESULT m)
    {
        var trade = Named(m.nTradeID);
        // Asked before the draw, so that the client gets this request's own answer instead of the
        // general refusal of Add, and the trade stays pending.
        if (Cards.Room(db, me) == 0)
            throw Refuse(A_PLAYER_TRADE_RESULT.noRoom);
        // The new card inherits the trade type that was fixed when the cards were handed in.
        var card = Cards.Add(db, me, new NewCard(Draw(Offer(trade), static slot => slot.weight).cardTID, trade: trade.type))[0];
        db.Run($"DELETE FROM card_trade WHERE id = {trade.id}");
        Progress.Add(me, MissionKind.Trade);
        return new()
        {
            n64PlayerUID = card.uid,
            nPlayerID = card.cardTID,
            btTradeType = card.trade,
        };
    }

    /// <summary>
    /// Fills each slot in two draws: first a grade by the slot's chances, then a card of that
    /// grade, all equally likely.
    /// </summary>
    void DrawOffer(Trade trade)
    {
        var drawn = new HashSet<int>();
        foreach (var slot in TradeResultPerTBL.GetDataList(trade.grade) ?? throw Refuse(Reason.Wrong))
        {
            int grade = Draw(slot.lstTradeCardProbInfos, static chance => chance.cardProb).cardGrade;
            // Leaving out the cards drawn for earlier slots keeps a card from standing in the
            // offer twice.
            var pool = PlayerTBL.all.Values.Where(row => row.cardGradeTID == grade && !drawn.Contains(row.cardTID)).ToList();
            int cardTID = pool[Chance.Play.Int(0, pool.Count)].cardTID;
            drawn.Add(cardTID);
            // Replaces what an earlier draw put in this slot; the weight stored here decides later
            // in the result request.
            db.Run($"INSERT OR REPLACE INTO card_trade_offer VALUES ({trade.id}, {slot.slotNum}, {cardTID}, {slot.resultProb})");
        }
    }
}
