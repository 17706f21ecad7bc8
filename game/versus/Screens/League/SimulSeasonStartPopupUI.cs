namespace Versus;

/// <summary>Says for some seconds that a league season has ended and the next has begun.</summary>
public sealed class SimulSeasonStartPopupUI : UIBase
{
    const int newSeasonHasBegunText = 2001100,
        seasonIsOverText = 2001101,
        unclaimedRewardsAreMailedText = 2001102,
        firstSeasonIsOverText = 2001103;

    public Text label_MainDesc = null!,
        label_SubDesc = null!,
        label_Season = null!;

    ExpireTimer expireTimer;

    /// <param name="time">Seconds until it closes.</param>
    public void Apply(int endSeasonNo, int time)
    {
        SetLabel(endSeasonNo);
        SetTimer(time);
    }

    void SetLabel(int endSeasonNo)
    {
        UIUtil.SetText(label_MainDesc, newSeasonHasBegunText);
        UIUtil.SetActive(label_SubDesc, endSeasonNo != 1);
        UIUtil.SetText(label_SubDesc, unclaimedRewardsAreMailedText, endSeasonNo);
        if (endSeasonNo == 1)
            UIUtil.SetText(label_Season, firstSeasonIsOverText);
        else
            UIUtil.SetText(label_Season, seasonIsOverText, endSeasonNo, VersusManager.Inst.simul.simulInfo.season);
    }

    void SetTimer(int time) => expireTimer.Active(time);

    protected override void OnFixedStep()
    {
        if (expireTimer.isExpire)
            Shuts();
    }

    public void OnClose() => SetActive(false);

    public override bool Shuts()
    {
        OnClose();
        return true;
    }
}
