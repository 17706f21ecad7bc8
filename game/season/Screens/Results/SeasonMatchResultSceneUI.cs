namespace Season;

/// <summary>The pages after a game: box score, player of the game, rewards.</summary>
public sealed class SeasonMatchResultSceneUI : UIBase
{
    public GameObject root_result = null!;
    public SeasonMatchRewardPageUI uiReward = null!;
    public SeasonMatchMvpInfoPageUI uiMvpInfo = null!;
    public Action<bool>? onMovePage;

    MatchResultUI? uiResult;

    public override void Init()
    {
        uiResult ??= MatchResultUI.Load(root_result);
        uiResult?.onClickNext = OnClickNextPage;
        uiReward.InitUIs(OnClickNextPage);
        uiMvpInfo.InitUIs(OnClickNextPage);
        InactiveAll();
    }

    public bool Apply(SeasonManager sMgr, Action<bool>? onMovePage, Action? onDetail)
    {
        this.onMovePage = onMovePage;
        if (sMgr.GetUserMatchPlay() is not { matchResult: not null } game)
            return false;
        uiResult?.onClickDetailRecord = onDetail;
        uiResult?.Apply(game, Utility.GetMatchTitleText(false), Utility.GetMatchSubTitleText());
        uiReward.Apply(game.matchReward);
        uiMvpInfo.Apply(game, sMgr.seasonInfo);
        return true;
    }

    public void InactiveAll()
    {
        UIUtil.SetActive(uiResult, false);
        UIUtil.SetActive(uiReward, false);
        UIUtil.SetActive(uiMvpInfo, false);
    }

    public bool ActiveResultUI() => uiResult is { isValid: true } && Show(uiResult);

    public bool ActiveMvpInfoUI() => uiMvpInfo.isValid && Show(uiMvpInfo);

    public bool ActiveRewardUI() => uiReward.isValid && Show(uiReward);

    bool Show(Component page)
    {
        UIUtil.SetActive(page, true);
        if (page == uiResult)
            MainBottomUI.Hide();
        else
            MainBottomUI.Show();
        return true;
    }

    public void OnClickPrevPage() => OnMovePage(false);

    public void OnClickNextPage() => OnMovePage(true);

    public void OnMovePage(bool next) => onMovePage?.Invoke(next);
}
