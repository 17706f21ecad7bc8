using Friend.UIs;
using Net;

namespace Friend;

/// <summary>The user's friends.</summary>
public sealed class FriendListScene(FriendScene scene) : ListScene<FriendListSceneUI>(scene, SceneType.FriendList)
{
    public override void Enter()
    {
        base.Enter();
        OpenPanel(isActive: false);
        GProtocol.OnSend_R_FRIEND_LIST();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args) =>
        refreshID switch
        {
            RefreshID.FriendList => Show(args, Group.Type.Friend),
            RefreshID.Delete => Redraw(),
            _ => false,
        };

    protected override bool OnAction(User.Friend friend, ActID act)
    {
        if (act == ActID.Delete)
            Ask(4010026, 4010027, 116000101, friend, GProtocol.OnSend_R_FRIEND_DELETE);
        else if (act == ActID.Match)
            GProtocol.GX.OnSend_R_EXERCISE_MATCH_CREATE(friend.userKey);
        return act is ActID.Delete or ActID.Match;
    }
}

/// <summary>Recommended users, and the search by name.</summary>
public sealed class FriendInviteScene(FriendScene scene) : ListScene<FriendInviteSceneUI>(scene, SceneType.FriendInvite)
{
    public override void Enter()
    {
        base.Enter();
        OpenPanel(isActive: false)?.SetEvent(OnRefresh, OnSearch);
        OnRefresh();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            case RefreshID.InviteList:
                return Show(args, Group.Type.Invite);
            case RefreshID.Request:
                return Redraw();
            case RefreshID.Failed:
                Toast.Show(4010025);
                return true;
            default:
                return false;
        }
    }

    void OnRefresh() => sceneProtocol?.OnSend_R_FRIEND_RECOMMEND_LIST();

    void OnSearch(string name)
    {
        if (string.IsNullOrWhiteSpace(name))
            Toast.Show(4010024);
        else if (name == UserInfo.Inst.accountName)
            Toast.Show(4010034);
        else if (friendMgr.userGroup.Exists(name))
            Toast.Show(4010035);
        else if (group?.Exists(name) == true)
            Toast.Show(4010046);
        else
            GProtocol.OnSend_R_FRIEND_SEARCH(name);
    }

    protected override bool OnAction(User.Friend friend, ActID act)
    {
        if (act == ActID.Request)
            OnRequest(friend);
        return act == ActID.Request;
    }

    void OnRequest(User.Friend friend)
    {
        bool isUser = friend.userKey == UserInfo.Inst.accountID;
        if (isUser || friendMgr.userGroup.Exists(friend.userKey))
        {
            Toast.Show(isUser ? 4010048 : 4010032);
            group?.Remove(friend.userKey);
            Redraw();
        }
        else if (friendMgr.isFull)
            Toast.Show(4010033);
        else
            Ask(4010029, 4010030, 116000103, friend, GProtocol.OnSend_R_FRIEND_REQUEST);
    }
}

/// <summary>The friend requests that the user has sent, or those that he has received.</summary>
public sealed class FriendInvitedScene(FriendScene scene, bool isRecv)
    : ListScene<FriendInvitedSceneUI>(scene, isRecv ? SceneType.InviteRecvList : SceneType.InviteSentList)
{
    Group.Type groupType => group?.type ?? Group.Type.Max;

    public override void Enter()
    {
        base.Enter();
        // Hidden until the list comes: the rows of the last visit are of a group that both tabs share.
        OpenPanel(isActive: false);
        if (isRecv)
            GProtocol.OnSend_R_FRIEND_CONFIRM_LIST();
        else
            GProtocol.OnSend_R_FRIEND_REQUEST_LIST();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args) =>
        refreshID switch
        {
            RefreshID.RequestList => Show(args, Group.Type.InviteSent),
            RefreshID.ConfirmList => Show(args, Group.Type.InviteRecv),
            RefreshID.Cancel => groupType == Group.Type.InviteSent && Redraw(),
            RefreshID.Confirm or RefreshID.Refuse => groupType == Group.Type.InviteRecv && Redraw(),
            _ => false,
        };

    protected override bool OnAction(User.Friend friend, ActID act) =>
        groupType == Group.Type.InviteRecv ? OnActionConfirm(friend, act) : OnActionRequest(friend, act);

    static bool OnActionRequest(User.Friend friend, ActID act)
    {
        if (act == ActID.Cancel)
            Ask(4010036, 4010037, 4010047, friend, GProtocol.OnSend_R_FRIEND_CANCEL_REQUEST);
        return act == ActID.Cancel;
    }

    static bool OnActionConfirm(User.Friend friend, ActID act)
    {
        if (act == ActID.Refuse)
            Ask(4010043, 4010044, 116000102, friend, GProtocol.OnSend_R_FRIEND_REFUSE);
        else if (act == ActID.Confirm && friendMgr.isFull)
            Toast.Show(4010042);
        else if (act == ActID.Confirm)
            Ask(4010039, 4010040, 4010008, friend, GProtocol.OnSend_R_FRIEND_CONFIRM);
        return act is ActID.Refuse or ActID.Confirm;
    }
}
