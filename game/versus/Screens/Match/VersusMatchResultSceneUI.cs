namespace Versus;

/// <summary>The two pages after a match against another manager: its result, and the reward page that the layout names.</summary>
public sealed class VersusMatchResultSceneUI : UIBase
{
    public GameObject root_result = null!;
    public MatchRewardUI uiReward = null!;

    MatchResultUI? uiResult;
    Action<bool>? onMovePage;

    public override void Init()
    {
        base.Init();
        uiResult ??= MatchResultUI.Load(root_result);
        uiResult?.onClickNext = OnClickNextPage;
        uiReward.InitUIs(OnClickNextPage);
    }

    /// <param name="onMovePage">Takes true for the next page, false for the one before.</param>
    public void Apply(Match.DataManager dataMgr, Action<bool>? onMovePage, System.Action? onDetailRecord)
    {
        this.onMovePage = onMovePage;
        uiResult?.onClickDetailRecord = onDetailRecord;
        uiResult?.Apply(dataMgr);
        uiReward.Apply(dataMgr.gameReward);
    }

    public void InactiveAll()
    {
        UIUtil.SetActive(uiResult, false);
        UIUtil.SetActive(uiReward, false);
    }

    /// <summary>False when the page has nothing to show.</summary>
    public bool ActiveResultUI()
    {
        if (uiResult is not { isValid: true })
            return false;
        uiResult.SetActive(true);
        MainBottomUI.Hide();
        return true;
    }

    /// <inheritdoc cref="ActiveResultUI"/>
    public bool ActiveRewardUI()
    {
        if (!uiReward.isValid)
            return false;
        UIUtil.SetActive(uiReward, true);
        MainBottomUI.Show();
        return true;
    }

    public void OnClickPrevPage() => OnMovePage(false);

    public void OnClickNextPage() => OnMovePage(true);

    public void OnMovePage(bool next) => onMovePage?.Invoke(next);
}
