namespace Season;

/// <summary>Reports the user's game, then shows its result, its best player and its reward.</summary>
public sealed class SeasonMatchResultScene(SeasonScene scene) : PanelSubScene<SeasonMatchResultSceneUI>(scene, SceneType.MatchResult)
{
    public enum Page
    {
        None = -1,
        Result,
        MVP,
        Reward,
        Max,
    }

    const int titleText = 1703001;

    /// <summary>None until the report has been answered.</summary>
    public Page currPage { get; private set; } = Page.None;

    public override void Enter()
    {
        base.Enter();
        currPage = Page.None;
        // A game whose answer was lost has been taken back already, and is only reported again.
        var game = seasonMgr.GetUserMatchPlay();
        if (game == null || (!game.IsExitsResult() && !seasonMgr.ApplyMatchResult()))
        {
            Log.Break("Play Match( No.{0} ) result failed!", seasonMgr.matchDataMgr.gameNo);
            scene.OnResetSeason();
            return;
        }
        MainBottomUI.Active(true, true, titleText, "", null);
        HideBars();
        OpenPanel(isActive: false);
        protocol.SendMatchEnd(game);
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID != RefreshID.MatchResult)
            return false;
        seasonMgr.OnStatus(Status.MatchFinish);
        if (subSceneUI == null || !subSceneUI.Apply(seasonMgr, OnMovePage, OnDetailRecord))
        {
            OnNextScene();
            return false;
        }
        subSceneUI.SetActive(true);
        OnChangePage(Page.Result, next: true);
        return true;
    }

    public void OnNextPage() => OnMovePage(true);

    void OnMovePage(bool next)
    {
        if (currPage == Page.None)
            return;
        var target = currPage + (next ? 1 : -1);
        if (target < Page.Result)
            Toast(noWayBackText);
        else if (target >= Page.Max)
            OnNextScene();
        else
            OnChangePage(target, next);
    }

    /// <summary>A page with nothing to show is passed over.</summary>
    void OnChangePage(Page page, bool next)
    {
        currPage = page;
        subSceneUI!.InactiveAll();
        bool isShown = page switch
        {
            Page.Result => subSceneUI.ActiveResultUI(),
            Page.MVP => subSceneUI.ActiveMvpInfoUI(),
            _ => subSceneUI.ActiveRewardUI(),
        };
        if (!isShown)
            OnMovePage(next);
    }

    void OnNextScene() => scene.OnChange(SceneType.MatchFinish, true);

    void OnDetailRecord() => sceneUI?.ActiveUI<MatchRecordPopupUI>(PopupType.DetailRecord)?.Apply(seasonMgr);

    public override bool Back()
    {
        OnMovePage(false);
        return true;
    }
}
