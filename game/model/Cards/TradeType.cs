/// <summary>Whether a card may be sold, the strictest last.</summary>
public enum TradeType
{
    None,
    Lock,
    Impossible,
}
