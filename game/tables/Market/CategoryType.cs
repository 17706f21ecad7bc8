/*
 * Sorts the shop's goods into categories by the number that their row stores.
 */
namespace Shop;

public enum CategoryType
{
    None = 0,
    Package = 1,
    Draft = 2,
    Item = 3,
    Mileage = 4,
    Money = 5,
    SpecialPrice = 6,
    Condition = 7,
    MonthlyPrice = 8,
    PVPPassTicket = 9,
    MonthlyMission = 10,
    Max = 11,
}
