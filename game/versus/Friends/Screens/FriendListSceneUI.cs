namespace Friend.UIs;

/// <summary>A tab that is one list of users.</summary>
public class FriendListSceneUI : UIBase
{
    public FriendListUI uiList = null!;

    public override void Init()
    {
        base.Init();
        uiList.InitUIs();
    }

    public virtual void Apply(Group group, Action<User.Friend, ActID> action) => uiList.Apply(group, action);

    public virtual void Refresh() => uiList.Refresh();
}

/// <summary>The tab of the sent requests, and that of the received ones.</summary>
public sealed class FriendInvitedSceneUI : FriendListSceneUI;
