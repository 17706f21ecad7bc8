namespace Tools;

/// <summary>The first string id of each range of generated texts: items, offers, versus play, upgrades, clubs, missions and attendance.</summary>
static class EconomyText
{
    public const int itemName = 117_100000,
        itemDescription = 117_200000;
    public const int offer = 117_300000,
        offerLeft = 117_310000;
    public const int rankedGrade = 116_100000,
        recordMission = 116_200000,
        recordGoal = 116_210000;
    public const int enchantGain = 104_500000;
    public const int clubPower = 118_101000;
    public const int missionName = 118_200000,
        missionGoal = 118_210000,
        achievementName = 118_220000,
        achievementGoal = 118_230000,
        achievementGroup = 118_240000;
    public const int attendTitle = 118_300000,
        attendText = 118_301000;
    public const int specialMission = 118_400000;
    public const int moveTitle = 117_400000,
        moveText = 117_401000;
}
