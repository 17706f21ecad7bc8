/*
 * Frames a match with two pages: one counts down and then opens the game, the other shows result
 * and reward and then returns to the hub. Both read the match data from shared managers when they
 * are entered, so the data must be there before the page changes.
 */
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

    /// <summary>
    /// Returning true without acting marks the back key as handled.
    /// </summary>
    public override bool Back() => true;
}

/// <summary>The pages after a match, which lead back to the hub of its mode.</summary>
public sealed class VersusMatchResultScene(VersusScene scene) : SubScene<VersusMatchResultSceneUI>(scene, SceneType.MatchResult)
{
    public override void Enter()
    {
        base.Enter();
        MatchResultPagesUI.PrepareBars();
        // The panel needs its data before Begin shows the first page. Without a panel the user
        // goes straight on to the hub instead of being stuck here.
        if (OpenPanel(isActive: true) is { } panel)
        {
            panel.Apply(versusMgr.matchDataMgr);
            panel.Begin(OnDetailRecord, OnNextScene);
        }
        else
            OnNextScene();
    }

    public override void Exit()
    {
        MainTopUI.Refresh();
        base.Exit();
    }

    public override bool Back()
    {
        // Back turns one result page back rather than leaving the scene.
        subSceneUI?.OnClickPrevPage();
        return true;
    }

    void OnNextScene() => scene.OnChange(versusMgr.isAction ? SceneType.Action : SceneType.Simul);

    void OnDetailRecord() => OpenPopup<MatchRecordPopupUI>(PopupType.MatchRecordPopupUI)?.Apply(versusMgr.matchDataMgr);
}
