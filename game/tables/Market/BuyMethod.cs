/*
 * Tells how goods are paid for, by the number in their row.
 */
namespace Shop;

public enum BuyMethod
{
    Gold = 0,
    Cash = 1,
    Mileage = 2,
    IAP = 3,
    Free = 4,
}
