namespace Market;

/// <summary>The prices that follow from the market's tables. The screens show them and the server applies them.</summary>
public static class PriceRules
{
    public static int registCommissionPer => Config(MarketConfigType.REGIST_COMISSION_PER);
    public static int purchaseCommissionPer => Config(MarketConfigType.PURCHASE_COMMISION_PER);

    /// <summary>The most listings that a user may have, whatever their state.</summary>
    public static int maxEnrollCount => Config(MarketConfigType.MARKET_MAX_REGIST);

    /// <summary>How long a card is on sale, and out of its owner's hands, if nobody buys it.</summary>
    public static int hoursOnSale => Config(MarketConfigType.REG_MARKET_END_MINUTE) / 60;

    public static int Config(MarketConfigType type) => (int)MarketConfigTBL.GetValue(type);

    /// <summary>Rounds up to a multiple of the unit; without a unit the value stays.</summary>
    static long GetAtomic(long value, long unit) => unit > 0 && value % unit > 0 ? value + unit - value % unit : value;

    public static long RoundUp(long price) => GetAtomic(price, MarketAtomicPriceTBL.GetPriceUnitValue(price));

    /// <summary>The standard price of an upgraded card, from that of a fresh one. Null when its class has no multipliers.</summary>
    public static long? Adjusted(int cardTID, int enchant, long standardPrice)
    {
        if (
            PlayerTBL.Find(cardTID) is not { } card
            || MarketPriceEnchantPerTBL.GetData(card.cardKindTID, card.cardTitleTID, card.cardGradeTID) is not { } row
        )
            return null;
        double multiple = enchant < row.lstEnchantMultiple.Length ? row.lstEnchantMultiple[enchant] : 1;
        return RoundUp((long)(multiple * standardPrice));
    }

    /// <summary>What a card may be listed for. Both ends are rounded to the step of the standard price.</summary>
    public static (long lower, long upper) Band(long standardPrice)
    {
        long unit = MarketAtomicPriceTBL.GetPriceUnitValue(standardPrice);
        long lower = Percent(100 - Config(MarketConfigType.MARKET_MIN_PER), standardPrice);
        long upper = Percent(100 + Config(MarketConfigType.MARKET_MAX_PER), standardPrice);
        return (GetAtomic(lower, unit), GetAtomic(upper, unit));
    }

    /// <summary>Paid for listing, whether the card sells or not.</summary>
    public static long Fee(long price) => Percent(registCommissionPer, price);

    /// <summary>Kept from the proceeds of a sale.</summary>
    public static long Commission(long price) => Percent(purchaseCommissionPer, price);

    static long Percent(int percent, long price) => (long)(percent / 100.0 * price);
}
