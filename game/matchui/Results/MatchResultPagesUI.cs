/// <summary>The pages after a match of any mode: the result first, the reward last. A page with nothing to show is passed over.</summary>
public abstract class MatchResultPagesUI : UIBase
{
    const int noPage = -1,
        titleText = 1703001,
        noWayBackText = 1100094;

    public GameObject root_result = null!;
    public MatchRewardUI uiReward = null!;

    Action? onNextScene;
    int currPage = noPage;

    protected MatchResultUI? uiResult { get; private set; }

    /// <summary>In their order. Each shows its page in place of the others, or answers false.</summary>
    protected virtual Func<bool>[] pages => [ActiveResultUI, ActiveRewardUI];

    /// <summary>The result has the whole screen; the later pages bring the bottom bar back.</summary>
    public static void PrepareBars()
    {
        MainBottomUI.Active(true, true, titleText, "", null);
        MainBottomUI.Hide();
        MainTopUI.Hide();
    }

    public override void Init()
    {
        base.Init();
        uiResult ??= MatchResultUI.Load(root_result);
        uiResult?.onClickNext = OnClickNextPage;
        uiReward.InitUIs(OnClickNextPage);
        InactiveAll();
    }

    /// <summary>Shows the first page.</summary>
    /// <param name="onNextScene">Runs after the last one.</param>
    public void Begin(Action onDetailRecord, Action onNextScene)
    {
        uiResult?.onClickDetailRecord = onDetailRecord;
        this.onNextScene = onNextScene;
        OnChangePage(0, next: true);
    }

    public void OnClickPrevPage() => OnMovePage(next: false);

    public void OnClickNextPage() => OnMovePage(next: true);

    void OnMovePage(bool next)
    {
        if (isActive && currPage != noPage)
            OnChangePage(currPage + (next ? 1 : -1), next);
    }

    void OnChangePage(int page, bool next)
    {
        if (page < 0)
            ToastPopupUI.Open(noWayBackText, isActiveBlock: true);
        else if (page >= pages.Length)
            onNextScene?.Invoke();
        else if (pages[page]())
            currPage = page;
        else
            OnChangePage(page + (next ? 1 : -1), next);
    }

    public bool ActiveResultUI() => uiResult is { isValid: true } && Show(uiResult);

    public bool ActiveRewardUI()
    {
        if (!uiReward.isValid)
            return false;
        AppSound.PlayUISound(UIEffectSound.Reward);
        return Show(uiReward);
    }

    protected bool Show(Component page)
    {
        InactiveAll();
        UIUtil.SetActive(page, true);
        if (page == uiResult)
            MainBottomUI.Hide();
        else
            MainBottomUI.Show();
        return true;
    }

    public virtual void InactiveAll()
    {
        UIUtil.SetActive(uiResult, false);
        UIUtil.SetActive(uiReward, false);
    }
}
