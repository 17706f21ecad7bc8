using static Season.SeasonAwardsSceneUI;

namespace Season;

/// <summary>The awards of the regular season, page by page.</summary>
public sealed class SeasonAwardsScene(SeasonScene scene) : PanelSubScene<SeasonAwardsSceneUI>(scene, SceneType.SeasonAwards, isRoot: true)
{
    uiPage currPage;

    public override void Enter()
    {
        base.Enter();
        MainTopUI.Hide();
        OpenPanel()?.onMovePage = OnMovePage;
        OnChangePage(uiPage.BestPosition);
    }

    public override bool Back()
    {
        OnMovePage(false);
        return true;
    }

    void OnMovePage(bool next)
    {
        if (!next && currPage == uiPage.BestPosition)
            Toast(noWayBackText);
        else
            OnChangePage(currPage + (next ? 1 : -1));
    }

    void OnChangePage(uiPage page)
    {
        if (subSceneUI == null || page > uiPage.RankReward)
        {
            OnNextStage();
            return;
        }
        currPage = page;
        subSceneUI.SetActivePage(seasonMgr, page);
    }

    /// <summary>The page stays while the bracket is loaded, and the season must move on only once.</summary>
    void OnNextStage()
    {
        if (seasonInfo.isPennantRaceResult)
            scene.OnNextRound(true);
    }
}
