namespace TeamManage;

/// <summary>Shows a page while it is the current one, and passes the answers on to it.</summary>
public sealed class SubScene(TeamManageScene scene, SceneType type)
    : SubScene<TeamManageScene, TeamManageSceneUI, TeamManageSceneProtocol, SceneType, RefreshID>(scene, type, isRoot: true, isBack: false)
{
    PageUI? subSceneUI;

    public override void Enter()
    {
        base.Enter();
        subSceneUI = sceneUI?.ActiveUI<PageUI>(sceneType);
        subSceneUI?.Enter();
    }

    public override void Exit()
    {
        subSceneUI?.StopRun();
        subSceneUI?.SetActive(false);
        subSceneUI = null;
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID == RefreshID.RefreshLock)
            sceneUI?.GetPopupUI<PlayerDetailPopupUI>(PopupType.PlayerDetail)?.ApplyLock();
        subSceneUI?.OnAnswer(refreshID, args.FirstOrDefault());
        return subSceneUI != null;
    }

    public void OnRequestFailed() => subSceneUI?.StopRun();
}
