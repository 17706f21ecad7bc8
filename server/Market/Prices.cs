namespace Server;

/// <summary>What a card is worth on the market.</summary>
static class Prices
{
    public static long Standard(int cardTID, int enchant)
    {
        if (MarketPriceStandardTBL.all.Count == 0 || PlayerTBL.Find(cardTID) is not { } card)
            return 0;
        int key = CardClassRow.MakeKey(card.cardKindTID, card.cardTitleTID, card.cardGradeTID);
        if (MarketPriceStandardTBL.Find(key) is not { } price)
            return 0;
        return (long)(
            price.standardPrice
            * (MarketPriceEnchantPerTBL.Find(key)?.lstEnchantMultiple[Math.Clamp(enchant, 0, MarketPriceEnchantPerData.MAX_ENCHANT)] ?? 1)
        );
    }
}
