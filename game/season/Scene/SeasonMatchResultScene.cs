namespace Season;

/// <summary>Reports the user's game, then shows its result, its best player and its reward.</summary>
public sealed class SeasonMatchResultScene(SeasonScene scene) : PanelSubScene<SeasonMatchResultSceneUI>(scene, SceneType.MatchResult)
{
    public override void Enter()
    {
        base.Enter();
        // A game whose answer was lost has been taken back already, and is only reported again.
        var game = seasonMgr.GetUserMatchPlay();
        if (game == null || (!game.IsExitsResult() && !seasonMgr.ApplyMatchResult()))
        {
            Log.Break("Play Match( No.{0} ) result failed!", seasonMgr.matchDataMgr.gameNo);
            scene.OnResetSeason();
            return;
        }
        MatchResultPagesUI.PrepareBars();
        OpenPanel(isActive: false);
        protocol.SendMatchEnd(game);
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID != RefreshID.MatchResult)
            return false;
        seasonMgr.OnStatus(Status.MatchFinish);
        if (subSceneUI == null || !subSceneUI.Apply(seasonMgr))
        {
            OnNextScene();
            return false;
        }
        ShowPanel();
        subSceneUI.Begin(OnDetailRecord, OnNextScene);
        return true;
    }

    public void OnNextPage() => subSceneUI?.OnClickNextPage();

    /// <summary>Only once: the last page's button stays in sight while the round ends.</summary>
    void OnNextScene()
    {
        if (scene.IsScene(SceneType.MatchResult))
            scene.OnChange(SceneType.MatchFinish, true);
    }

    void OnDetailRecord() => sceneUI?.ActiveUI<MatchRecordPopupUI>(PopupType.DetailRecord)?.Apply(seasonMgr);

    public override bool Back()
    {
        subSceneUI?.OnClickPrevPage();
        return true;
    }
}
