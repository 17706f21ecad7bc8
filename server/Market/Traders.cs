using Market;

namespace Server;

/// <summary>What the computer managers do on the market. It follows from the dice and the day; only purchases are stored.</summary>
static class Traders
{
    /// <summary>By grade: how many fresh copies are offered on a day, at most.</summary>
    static readonly int[] mostOffers = [6, 6, 5, 4, 3];

    /// <summary>Each upgrade level makes it this much less likely that a card is on offer at all.</summary>
    const double rarityPerLevel = 0.07;

    /// <summary>The most by which an offer lies above the standard price.</summary>
    const double spread = 0.1;

    /// <summary>How long a card waits for a buyer at the lower end of the band and at the standard price, at most.</summary>
    const double bargainSeconds = 60,
        fairSeconds = 480;

    /// <summary>
    /// The prices that are asked on a day: once the standard price, and more for every other copy, but never more than for a better one.
    /// A price's index is its slot.
    /// </summary>
    public static List<long> Offers(int cardTID, int enchant, int day)
    {
        if (PlayerTBL.Find(cardTID) is not { isExcluded: false } card)
            return [];
        var dice = Managers.Dice(cardTID, $"offers {enchant}", day);
        if (dice.value < rarityPerLevel * enchant)
            return [];
        int most = Math.Max(1, mostOffers[Math.Clamp(card.cardGradeTID - 1, 0, mostOffers.Length - 1)] - enchant / 2);
        long standard = Prices.OfDay(cardTID, enchant, day);
        long better = enchant < MarketPriceEnchantPerData.MAX_ENCHANT ? Prices.OfDay(cardTID, enchant + 1, day) : long.MaxValue;
        var dearer = Enumerable
            .Range(1, dice.Int(0, most))
            .Select(_ => Math.Min(better, PriceRules.RoundUp((long)(standard * (1 + spread * dice.value)))));
        return [standard, .. dearer];
    }

    /// <summary>
    /// When a computer manager buys what was just listed. He pays the standard price of the day: what is too dear today may sell tomorrow.
    /// </summary>
    public static long TimeOfSale(Listing listing)
    {
        long from = listing.listed;
        for (int day = Calendar.day; from < listing.ends; from = Calendar.StartOf(++day))
        {
            long standard = Prices.OfDay(listing.card.playerTID, listing.card.playerEnchant, day);
            long sold = from + SecondsToSell(listing, standard);
            if (listing.price <= standard && sold < listing.ends)
                return sold;
        }
        return Listing.never;
    }

    /// <summary>The cheaper, the sooner.</summary>
    static int SecondsToSell(Listing listing, long standard)
    {
        long lowest = PriceRules.Band(standard).lower;
        double dearness = Math.Max(0, (double)(listing.price - lowest) / Math.Max(1, standard - lowest));
        double longest = double.Lerp(bargainSeconds, fairSeconds, dearness);
        return (int)(longest * Managers.Dice(listing.no, "buyer").Float(0.4f, 1));
    }

    /// <summary>How many of them wish for a card this week: the better the grade, the more.</summary>
    public static int Wishes(PlayerData card, int week) =>
        Managers.Dice(card.cardTID, "wishes", week).Int(0, card.cardGradeTID * card.cardGradeTID * 4);
}
