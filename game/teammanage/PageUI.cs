namespace TeamManage;

/// <summary>A page of team management.</summary>
public abstract class PageUI : UIBase
{
    protected static User.Team userTeam => UserInfo.Inst.team;

    public virtual void Enter() => ApplyUI();

    protected abstract void ApplyUI();

    public virtual void OnAnswer(RefreshID id, object? record) => ApplyUI();

    /// <summary>Ends a series of requests: one has failed, or the page is left.</summary>
    public virtual void StopRun() { }

    /// <summary>For the tabs within a page.</summary>
    public void OnPage(int page) => MainUI.GetUI<TeamManageSceneUI>(UI.TeamManageScene)?.OnChange(page);
}
