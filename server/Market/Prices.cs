using Market;

namespace Server;

/// <summary>What a card is worth on the market.</summary>
static class Prices
{
    /// <summary>A day's price lies between these multiples of the standard price.</summary>
    const double lowestFactor = 0.9,
        highestFactor = 1.2;

    /// <summary>A day's factor is the mean of as many draws, its own and those of the days before, so that prices change slowly.</summary>
    public const int waveDays = 3;

    public static long Standard(int cardTID, int enchant) => CardPrice.Standard(cardTID, enchant);

    /// <summary>The standard price on a price step. Computer managers never ask less and never pay more.</summary>
    public static long Fair(int cardTID, int enchant) => PriceRules.RoundUp(Standard(cardTID, enchant));

    /// <summary>What the card traded for on a day, which may lie before the home's first.</summary>
    public static long OfDay(int cardTID, int enchant, int day) =>
        PriceRules.RoundUp((long)(Fair(cardTID, enchant) * DayFactor(cardTID, day)));

    /// <summary>The day's price as a multiple of the standard price, the same for every upgrade level.</summary>
    public static double DayFactor(int cardTID, int day)
    {
        double wave = Enumerable.Range(0, waveDays).Average(back => Managers.Dice(cardTID, "price", day - back).value);
        return lowestFactor + (highestFactor - lowestFactor) * wave;
    }
}
