namespace Server;

/// <summary>What a card is worth on the market.</summary>
static class Prices
{
    public static long Standard(int cardTID, int enchant) => CardPrice.Standard(cardTID, enchant);
}
