/// <summary>Turns the pages after a match against another manager: first the result, then the reward.</summary>
/// <param name="onNextScene">Runs after the last page.</param>
public sealed class MatchResultPages(Versus.VersusMatchResultSceneUI? panel, Action onNextScene)
{
    public enum Page
    {
        None = -1,
        Result,
        Reward,
        Max,
    }

    public Page currPage { get; private set; } = Page.None;

    public void Begin(Match.DataManager dataMgr, Action onDetailRecord)
    {
        MainBottomUI.Active(true, true, 1703001, "", null);
        MainBottomUI.Hide();
        MainTopUI.Hide();
        panel?.Apply(dataMgr, OnMovePage, onDetailRecord);
        OnChangePage(Page.Result, force: true, next: true);
    }

    /// <summary>A page that has nothing to show is skipped, in the direction of <paramref name="next"/>.</summary>
    public void OnChangePage(Page page, bool force, bool next)
    {
        if (panel == null)
        {
            onNextScene();
            return;
        }
        if (page == currPage && !force)
            return;
        currPage = page;
        panel.InactiveAll();
        bool isShown = page == Page.Reward ? panel.ActiveRewardUI() : page == Page.Result && panel.ActiveResultUI();
        if (!isShown)
            OnMovePage(next);
    }

    public void OnMovePage(bool next)
    {
        var page = currPage + (next ? 1 : -1);
        if (page < Page.Result)
            ToastPopupUI.Open(1100094);
        else if (page >= Page.Max)
            onNextScene();
        else
            OnChangePage(page, force: false, next);
    }
}
