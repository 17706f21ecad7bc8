using static Net.GProtocol;

namespace Server;

/// <summary>What the buyer's and the seller's side of the market share.</summary>
abstract class MarketHandlers : Handlers
{
    /// <summary>A person's listing, or one of the computer managers' offers of today by its slot.</summary>
    protected sealed record Offer(long price, Listing? listing, int? slot);

    /// <summary>Refuses a card or an upgrade level that doesn't exist.</summary>
    protected static void RequireCard(TradeCard card)
    {
        if (PlayerTBL.Find(card.playerTID) == null || card.playerEnchant is < 0 or > MarketPriceEnchantPerData.MAX_ENCHANT)
            throw Refuse(Reason.Wrong);
    }

    /// <summary>Everything on sale, the cheapest first. At the same price, people sell before computer managers.</summary>
    protected List<Offer> Offers(TradeCard card, int day)
    {
        var (cardTID, enchant) = (card.playerTID, card.playerEnchant);
        var taken = db.All(
            $"SELECT slot FROM purchase WHERE card = {cardTID} AND enchant = {enchant} AND day = {day} AND slot IS NOT NULL",
            static r => r.Int()
        );
        var ofPeople = Listing.OnSale(db, card).Select(static listing => new Offer(listing.price, listing, null));
        var ofManagers = Traders
            .Offers(cardTID, enchant, day)
            .Select(static (price, slot) => new Offer(price, null, slot))
            .Where(offer => !taken.Contains(offer.slot!.Value));
        return [.. ofPeople.Concat(ofManagers).OrderBy(static offer => offer.price)];
    }

    protected void PayGold(long amount)
    {
        if (me.gold < amount)
            throw Refuse(Reason.NoMoney);
        me.gold -= amount;
    }
}
