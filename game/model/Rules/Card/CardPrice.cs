/// <summary>What a card is worth by the market's tables.</summary>
public static class CardPrice
{
    /// <summary>
    /// A positive price on the card itself wins; otherwise the tables decide.
    /// </summary>
    public static long Of(PlayerBase card) => card.price > 0 ? card.price : Standard(card.cardTID, card.enchant);

    public static long Standard(int cardTID, int enchant)
    {
        if (MarketPriceStandardTBL.all.Count == 0 || PlayerTBL.Find(cardTID) is not { } card)
            return 0;
        int key = CardClassRow.MakeKey(card.cardKindTID, card.cardTitleTID, card.cardGradeTID);
        if (MarketPriceStandardTBL.Find(key) is not { } price)
            return 0;
        // Without an enchant row the multiplier is 1. Clamping keeps the index from 0 to
        // MAX_ENCHANT, and the cast drops the fraction.
        return (long)(
            price.standardPrice
            * (MarketPriceEnchantPerTBL.Find(key)?.lstEnchantMultiple[Math.Clamp(enchant, 0, MarketPriceEnchantPerData.MAX_ENCHANT)] ?? 1)
        );
    }
}
