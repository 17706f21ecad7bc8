/*
 * Numbers the kinds of purchase limit that a goods row can carry.
 */
namespace Shop;

public enum LimitType
{
    None = 0,
    Limited = 1,
    Daily = 2,
    Weekly = 3,
    Monthly = 4,
    Max = 5,
}
