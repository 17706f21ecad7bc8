/// <summary>Whether a card may be sold.</summary>
public enum TradeType
{
    None,
    Lock,
    Impossible,
}
