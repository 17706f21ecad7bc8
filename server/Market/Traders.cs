using Market;

namespace Server;

/// <summary>What the computer managers do on the market. It follows from the dice and the day; only purchases are stored.</summary>
static class Traders
{
    /// <summary>By grade: how many fresh copies are offered on a day, at most.</summary>
    static readonly int[] mostOffers = [6, 6, 5, 4, 3];

    /// <summary>Each upgrade level makes it this much less likely that a card is on offer at all.</summary>
    const double rarityPerLevel = 0.07;

    /// <summary>The most by which an offer lies above the day's lowest possible one.</summary>
    const double spread = 0.1;

    /// <summary>How long a card waits for a buyer at the lower end of the band and at the standard price, at most.</summary>
    const double bargainSeconds = 60,
        fairSeconds = 480;

    /// <summary>The prices that are asked on a day. A price's index is its slot.</summary>
    public static List<long> Offers(int cardTID, int enchant, int day)
    {
        if (PlayerTBL.Find(cardTID) is not { isExcluded: false } card)
            return [];
        var dice = Managers.Dice(cardTID, $"offers {enchant}", day);
        if (dice.value < rarityPerLevel * enchant)
            return [];
        int most = Math.Max(1, mostOffers[Math.Clamp(card.cardGradeTID - 1, 0, mostOffers.Length - 1)] - enchant / 2);
        double least = Prices.Fair(cardTID, enchant) * Math.Max(1, Prices.DayFactor(cardTID, day));
        return [.. Enumerable.Range(0, dice.Int(1, most + 1)).Select(_ => PriceRules.RoundUp((long)(least * (1 + spread * dice.value))))];
    }

    /// <summary>How long a listing waits until a computer manager buys it: the cheaper, the sooner. Null when none will.</summary>
    public static int? SecondsToSell(long listingNo, long price, long fairPrice)
    {
        if (price > fairPrice)
            return null;
        long lowest = PriceRules.Band(fairPrice).lower;
        double dearness = (double)(price - lowest) / Math.Max(1, fairPrice - lowest);
        double longest = double.Lerp(bargainSeconds, fairSeconds, dearness);
        return (int)(longest * Managers.Dice(listingNo, "buyer").Float(0.4f, 1));
    }

    /// <summary>How many of them wish for a card this week: the better the grade, the more.</summary>
    public static int Wishes(PlayerData card, int week) =>
        Managers.Dice(card.cardTID, "wishes", week).Int(0, card.cardGradeTID * card.cardGradeTID * 4);
}
