using Market;

namespace Server;

/// <summary>The standard price of a card, which is another one each day: the most that computer managers pay, and the least that they ask.</summary>
static class Prices
{
    /// <summary>
    /// How far a day's price may lie from the card's value. The fees take more than the whole range, so that nobody earns gold by buying
    /// on a cheap day and selling on a dear one.
    /// </summary>
    public const double swing = 0.05;

    /// <summary>A day's price is the mean of as many draws, its own and those of the days before, so that prices change slowly.</summary>
    public const int waveDays = 3;

    public static long Today(int cardTID, int enchant) => OfDay(cardTID, enchant, Calendar.day);

    /// <summary>The day may lie before the home's first.</summary>
    public static long OfDay(int cardTID, int enchant, int day)
    {
        double wave = Enumerable.Range(0, waveDays).Average(back => Managers.Dice(cardTID, "price", day - back).value);
        double factor = 1 + swing * (2 * wave - 1);
        long fresh = PriceRules.RoundUp((long)(CardPrice.Standard(cardTID, 0) * factor));
        return PriceRules.Adjusted(cardTID, enchant, fresh) ?? fresh;
    }
}
