using static Manage.Utility;

namespace TeamManage;

/// <summary>A page of team management.</summary>
public abstract class SubScene(TeamManageScene scene, SceneType type, bool isRoot)
    : SubScene<TeamManageScene, TeamManageSceneUI, TeamManageSceneProtocol, SceneType, RefreshID>(scene, type, isRoot, isBack: false)
{
    protected static User.Team userTeam => UserInfo.Inst.team;

    /// <summary>Whether the team's games are played with the designated hitter.</summary>
    protected static bool isDefaultDH => userTeam.isWithDH;

    /// <summary>The server has refused a request, and the user is being told.</summary>
    public virtual void OnRequestFailed() { }

    /// <summary>Asks a question; one button names the action, the other is Cancel.</summary>
    protected static void Confirm(int titleID, string text, int okID, Action onOk) =>
        MessagePopupUI.Open(
            MsgType.OkCancel,
            answer =>
            {
                if (answer == MsgID.Ok)
                    onOk();
            },
            GetString(titleID),
            text,
            GetString(okID)
        );
}

/// <summary>A page with a panel, which is shown while the page is the current one.</summary>
public abstract class SubScene<TPanel>(TeamManageScene scene, SceneType type, bool isRoot = true) : SubScene(scene, type, isRoot)
    where TPanel : UIBase
{
    protected TPanel? subSceneUI { get; private set; }

    public override void Enter()
    {
        base.Enter();
        subSceneUI = sceneUI?.ActiveUI<TPanel>(sceneType);
        if (subSceneUI != null)
            OnEnter(subSceneUI);
    }

    /// <summary>Binds and fills the panel.</summary>
    protected abstract void OnEnter(TPanel panel);

    public override void Exit()
    {
        subSceneUI?.SetActive(false);
        subSceneUI = null;
    }
}
