namespace Versus;

/// <summary>The countdown before a match. There is no way back from it.</summary>
public sealed class VersusMatchStartScene(VersusScene scene) : SubScene<VersusMatchStartSceneUI>(scene, SceneType.MatchStart)
{
    /// <summary>Seconds.</summary>
    const int counter = 6;

    public override void Enter()
    {
        base.Enter();
        MainTopUI.Hide();
        MainBottomUI.Hide();
        if (Match.Info.matchDataMgr is { } dataMgr)
            OpenPanel(isActive: true)?.Apply(dataMgr, counter, static () => VersusScene.OnStartMatch(isContinue: false));
    }

    public override bool Back() => true;
}

/// <summary>The pages after a match, which lead back to the hub of its mode.</summary>
public sealed class VersusMatchResultScene(VersusScene scene) : SubScene<VersusMatchResultSceneUI>(scene, SceneType.MatchResult)
{
    public enum Page
    {
        None = -1,
        Result,
        Reward,
        Max,
    }

    public Page currPage { get; private set; } = Page.Max;

    public override void Enter()
    {
        base.Enter();
        MainBottomUI.Active(true, true, 1703001, "", null);
        MainBottomUI.Hide();
        MainTopUI.Hide();
        OpenPanel(isActive: true)?.Apply(versusMgr.matchDataMgr, OnMovePage, OnDetailRecord);
        OnChangePage(Page.Result, force: true, next: true);
    }

    public override void Exit()
    {
        MainTopUI.Refresh();
        base.Exit();
    }

    public override bool Back()
    {
        OnMovePage(next: false);
        return true;
    }

    /// <summary>A page that has nothing to show is skipped, in the direction of <paramref name="next"/>.</summary>
    public void OnChangePage(Page page, bool force, bool next)
    {
        if (subSceneUI == null)
        {
            OnNextScene();
            return;
        }
        if (page == currPage && !force)
            return;
        currPage = page;
        subSceneUI.InactiveAll();
        bool isShown = page == Page.Reward ? subSceneUI.ActiveRewardUI() : page == Page.Result && subSceneUI.ActiveResultUI();
        if (!isShown)
            OnMovePage(next);
    }

    public void OnMovePage(bool next)
    {
        var page = currPage + (next ? 1 : -1);
        if (page < Page.Result)
            ToastPopupUI.Open(1100094);
        else if (page >= Page.Max)
            OnNextScene();
        else
            OnChangePage(page, force: false, next);
    }

    public void OnNextScene() => scene.OnChange(versusMgr.isAction ? SceneType.Action : SceneType.Simul);

    public void OnDetailRecord() => OpenPopup<MatchRecordPopupUI>(PopupType.MatchRecordPopupUI)?.Apply(versusMgr.matchDataMgr);
}
