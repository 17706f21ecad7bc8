/*
 * Holds the mode, money and experience of one match: the mode is worked out from the match data on
 * construction, while the money stays null and the points zero until the setters are called.
 */
using Match;

namespace Friend;

/// <summary>What a friendly match has earned.</summary>
public sealed class MatchReward(DataManager dataMgr)
{
    public MatchMode mode { get; } = Utility.GetMatchMode(dataMgr.setInfo);
    public ItemUnit? gainMoney { get; private set; }
    public long gainExpPoint { get; private set; }

    /// <summary>The user's experience after the match.</summary>
    public long userExpPoint { get; private set; }

    public void SetGainMoney(MoneyType type, long amount) => gainMoney = Manage.Item.Utility.MakeItemUnit(type, amount);

    public void SetGainUserExp(long userPoint, long gainPoint) => (userExpPoint, gainExpPoint) = (userPoint, gainPoint);
}
