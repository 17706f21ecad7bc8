namespace Market;

/// <summary>A card on the market, as lists show it.</summary>
public class RegCntInfo
{
    public int playerTID { get; set; }
    public int playerEnchant { get; set; }
}
