namespace Season;

/// <summary>The pages after a game: box score, player of the game, rewards.</summary>
public sealed class SeasonMatchResultSceneUI : MatchResultPagesUI
{
    public SeasonMatchMvpInfoPageUI uiMvpInfo = null!;

    protected override Func<bool>[] pages => [ActiveResultUI, ActiveMvpInfoUI, ActiveRewardUI];

    public override void Init()
    {
        base.Init();
        uiMvpInfo.InitUIs(OnClickNextPage);
    }

    public bool Apply(SeasonManager sMgr)
    {
        if (sMgr.GetUserMatchPlay() is not { matchResult: not null } game)
            return false;
        uiResult?.Apply(game, Utility.GetMatchTitleText(false), Utility.GetMatchSubTitleText());
        uiReward.Apply(game.matchReward);
        uiMvpInfo.Apply(game, sMgr.seasonInfo);
        return true;
    }

    public bool ActiveMvpInfoUI() => uiMvpInfo.isValid && Show(uiMvpInfo);

    public override void InactiveAll()
    {
        base.InactiveAll();
        UIUtil.SetActive(uiMvpInfo, false);
    }
}
