namespace Friend.UIs;

/// <summary>The gold and experience that a friendly match has brought.</summary>
public sealed class FriendMatchRewardPageUI : MatchRewardUI
{
    public override bool Apply(Match.GameReward? reward)
    {
        if (!base.Apply(reward) || reward!.grInfo is not MatchReward gains)
            return false;
        SetTitle(gains.mode);
        SetReward(gains);
        OnValid();
        return true;
    }

    void SetTitle(MatchMode mode)
    {
        unit_title.SetTitle(1703001);
        unit_title.SetLeftTitle(4010101);
        unit_title.SetRightTitle(Utility.GetMatchModeText(mode));
    }

    void SetReward(MatchReward gains)
    {
        if (gains.gainMoney is { } money)
            SetReward(0, 1703006, money);
        SetUserExp(gains.userExpPoint, gains.gainExpPoint);
    }
}
