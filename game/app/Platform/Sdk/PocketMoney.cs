namespace Pylon;

/// <summary>
/// What the player can spend in the store. He gets a small sum each month, may save it up, and nobody is ever charged for it.
/// </summary>
public static class PocketMoney
{
    /// <summary>In won, like the store's price steps: the price of a good package.</summary>
    const int aMonth = 12_000;

    /// <summary>Differences below this come from counting in fractions.</summary>
    const double dust = 1e-6;

    static double monthly => Currency.current.PriceOf(aMonth);

    /// <summary>In the store's currency. It is kept in months, so that it stays worth the same in another country.</summary>
    public static double left
    {
        get
        {
            var records = Records.inst;
            int month = Clock.utcNow.Year * 12 + Clock.utcNow.Month;
            int due = records.pocketMoneyMonth == 0 ? 1 : Math.Max(0, month - records.pocketMoneyMonth);
            if (due > 0)
                (records.pocketMoney, records.pocketMoneyMonth) = (records.pocketMoney + due, month);
            return records.pocketMoney * monthly;
        }
    }

    public static string leftText => Currency.current.TextOf(left);

    public static bool Covers(double price) => price <= left + dust;

    /// <summary>The caller saves the records.</summary>
    internal static void Spend(double price) => Records.inst.pocketMoney = Math.Max(0, (left - price) / monthly);

    /// <summary>For tests and measurements.</summary>
    internal static void Add(int months) => Records.inst.pocketMoney = left / monthly + months;
}
