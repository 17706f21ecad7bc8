namespace Market;

/// <summary>What every market entry may say of a card. Prices are in gold.</summary>
public class DefaultInfo
{
    public long tradeNo { get; init; }
    public int playerTID { get; set; }
    public int playerEnchant { get; set; }
    public long standardPrice { get; set; }

    /// <summary>The lower end of the price band, or the lowest price on offer.</summary>
    public long minPrice { get; init; }
    public long maxPrice { get; init; }

    /// <summary>A card to show; nobody owns it.</summary>
    public PlayerBase BuildCard()
    {
        var card = Factory.Player.BuildNewCard(playerTID);
        card.SetEnchant(playerEnchant);
        return card;
    }
}

/// <summary>A card that the user bought.</summary>
public sealed class PurchaseHistoryInfo : DefaultInfo
{
    /// <summary>An OLE date; 0 for a purchase made since the market was loaded.</summary>
    public double boughtDate { get; init; }
    public long boughtPrice { get; init; }
}
