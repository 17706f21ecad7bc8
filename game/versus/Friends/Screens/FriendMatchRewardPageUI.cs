/*
 * Shows the result page of a friendly match by handing titles, money and experience to the
 * inherited reward page, provided that the reward holds a MatchReward.
 */
namespace Friend.UIs;

/// <summary>The gold and experience that a friendly match has brought.</summary>
public sealed class FriendMatchRewardPageUI : MatchRewardUI
{
    const int gameResultText = 1703001,
        forGameText = 1703006,
        friendlyGameText = 4010101;

    public override bool Apply(Match.GameReward? reward)
    {
        // The reward is read only after base.Apply has returned true; the ! counts on that ruling
        // out null.
        if (!base.Apply(reward) || reward!.grInfo is not MatchReward gains)
            return false;
        SetTitle(gains.mode);
        SetReward(gains);
        OnValid();
        return true;
    }

    void SetTitle(MatchMode mode)
    {
        unit_title.SetTitle(gameResultText);
        unit_title.SetLeftTitle(friendlyGameText);
        unit_title.SetRightTitle(Utility.GetMatchModeText(mode));
    }

    void SetReward(MatchReward gains)
    {
        // Without money its row is not set, but the experience still is.
        if (gains.gainMoney is { } money)
            SetReward(0, forGameText, money);
        SetUserExp(gains.userExpPoint, gains.gainExpPoint);
    }
}
