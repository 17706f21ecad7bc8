namespace Tools;

/// <summary>The first string id of each range of generated texts: items, offers, versus play, upgrades, clubs, missions and attendance.</summary>
static class EconomyText
{
    public const int ItemName = 117_100000,
        ItemDescription = 117_200000;
    public const int Offer = 117_300000,
        OfferLeft = 117_310000;
    public const int RankedGrade = 116_100000,
        RecordMission = 116_200000,
        RecordGoal = 116_210000;
    public const int EnchantGain = 104_500000;
    public const int ClubPower = 118_101000;
    public const int MissionName = 118_200000,
        MissionGoal = 118_210000,
        AchievementName = 118_220000,
        AchievementGoal = 118_230000,
        AchievementGroup = 118_240000;
    public const int AttendTitle = 118_300000,
        AttendText = 118_301000;
    public const int SpecialMission = 118_400000;
    public const int MoveTitle = 117_400000,
        MoveText = 117_401000;
}
