/// <summary>
/// Names the currency of a price; tables store its number, so the order matters.
/// </summary>
public enum MoneyType
{
    Gold,
    Cash,
    Training,
    Potential,
    Mileage,
    Max,
}
