namespace Shop;

/// <summary>The question to somebody who has too little of something, and the place where he gets more.</summary>
/// <param name="name">What he lacks.</param>
public sealed record Shortage(string name, ContentsID place)
{
    public const int titleText = 3009901,
        toShopText = 3009902;
    const int moneyNames = 3009903;

    public static Shortage Of(MoneyType type) =>
        new(
            type is >= MoneyType.Gold and < MoneyType.Max ? Manage.Utility.GetString(moneyNames + (int)type) : "",
            ContentsID._30005_ShopMoney
        );

    public static string title => Manage.Utility.GetString(titleText);
    public string question => $"{name}\n{Manage.Utility.GetString(toShopText)}";

    public void OnAnswer(MsgID answer)
    {
        if (answer == MsgID.Ok)
            AppMove.Action(place);
    }
}
