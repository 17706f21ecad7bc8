namespace Shop;

/// <summary>The question to somebody who has too little of something, and the place where he gets more.</summary>
/// <param name="name">What he lacks.</param>
public sealed record Shortage(string name, ContentsID place)
{
    const int titleText = 3009901,
        toShopText = 3009902,
        missionsTitleText = 118000510,
        toMissionsText = 117020014,
        moneyNames = 3009903;

    /// <summary>Missions earn what the shop can't sell him now. Only mileage comes from buying something else there.</summary>
    public static Shortage Of(MoneyType type) =>
        new(
            type is >= MoneyType.Gold and < MoneyType.Max ? Manage.Utility.GetString(moneyNames + (int)type) : "",
            type == MoneyType.Mileage ? ContentsID._30001_ShopPackage
                : Utility.IsSold(type) ? ContentsID._30005_ShopMoney
                : ContentsID._41001_DailyMission
        );

    bool leadsToMissions => place == ContentsID._41001_DailyMission;
    public string title => Manage.Utility.GetString(leadsToMissions ? missionsTitleText : titleText);
    public string question => $"{name}\n{Manage.Utility.GetString(leadsToMissions ? toMissionsText : toShopText)}";

    public void OnAnswer(MsgID answer)
    {
        if (answer == MsgID.Ok)
            AppMove.Action(place);
    }
}
