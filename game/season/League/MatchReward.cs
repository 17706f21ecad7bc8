namespace Season;

/// <summary>What the server paid for the user's game.</summary>
public sealed class MatchReward(Info sInfo, MatchPlay userMatch)
{
    public readonly int difficulty = sInfo.difficulty;
    public readonly Series seriesType = sInfo.seriesType;
    public readonly MatchPlay userMatch = userMatch;

    /// <summary>For the result, for what the players did, and for the most valuable player.</summary>
    public ItemUnit? gainMoney { get; private set; }
    public ItemUnit? gainRecMoney { get; private set; }
    public ItemUnit? gainMvpMoney { get; private set; }
    public long gainExpPoint { get; private set; }

    /// <summary>The user's experience after the game.</summary>
    public long userExpPoint { get; private set; }

    public bool isAllStar => userMatch.isAllStar;

    public void SetGainMoney(MoneyType type, long value) => gainMoney = Manage.Item.Utility.MakeItemUnit(type, value);

    public void SetGainRecMoney(MoneyType type, long value) => gainRecMoney = Manage.Item.Utility.MakeItemUnit(type, value);

    public void SetGainMvpMoney(MoneyType type, long value) => gainMvpMoney = Manage.Item.Utility.MakeItemUnit(type, value);

    public void SetGainUserExp(long userPoint, long gainPoint) => (userExpPoint, gainExpPoint) = (userPoint, gainPoint);
}
