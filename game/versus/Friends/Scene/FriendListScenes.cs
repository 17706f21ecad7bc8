/*
 * Runs the lobby lists of friends, recommended users, and requests sent or received. On entering,
 * a scene opens its panel hidden and asks the server for its list; the answer arrives as a refresh
 * that shows the rows, while news about a single user only redraws them. A press on a row reaches
 * OnAction, which first checks what the client already knows and then asks the user to confirm
 * before a packet goes out. Creating a match is the exception, as it is sent without a question.
 */
using Friend.UIs;
using Net;

namespace Friend;

/// <summary>The user's friends.</summary>
public sealed class FriendListScene(FriendScene scene) : ListScene<FriendListSceneUI>(scene, SceneType.FriendList)
{
    const int removeFriendText = 4010026,
        removeFromYourFriendsText = 4010027,
        removeText = 116000101;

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
            Ask(removeFriendText, removeFromYourFriendsText, removeText, friend, GProtocol.OnSend_R_FRIEND_DELETE);
        else if (act == ActID.Match)
            GProtocol.GX.OnSend_R_EXERCISE_MATCH_CREATE(friend.userKey);
        // The result says whether the act belongs to this list, not whether anything was sent: a
        // deletion gives true even if the user then says no.
        return act is ActID.Delete or ActID.Match;
    }
}

/// <summary>Recommended users, and the search by name.</summary>
public sealed class FriendInviteScene(FriendScene scene) : ListScene<FriendInviteSceneUI>(scene, SceneType.FriendInvite)
{
    const int enterManagersNameText = 4010024,
        noManagerHasThatNameText = 4010025,
        friendRequestText = 4010029,
        askToBeYourFriendText = 4010030,
        youAreFriendsAlreadyText = 4010032,
        yourFriendListIsFullText = 4010033,
        thatIsYourOwnNameText = 4010034,
        isFriendAlreadyText = 4010035,
        thatManagerIsInListBelowText = 4010046,
        notToYourselfText = 4010048,
        sendRequestText = 116000103;

    public override void Enter()
    {
        base.Enter();
        // Without a panel the two events stay unwired, but the list is still asked for.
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
            // A failure is reported as an unknown name, and the rows below stay as they are
            // because nothing is redrawn.
            case RefreshID.Failed:
                RefuseSearch(noManagerHasThatNameText);
                return true;
            default:
                return false;
        }
    }

    void OnRefresh() => sceneProtocol?.OnSend_R_FRIEND_RECOMMEND_LIST();

    /// <summary>
    /// Names that can be judged here never reach the server: blank ones, the user's own, a
    /// friend's, and one already in the list below. The comparison is exact, so a name that differs
    /// only in case is still sent. While there is no group, the last test counts as not found and
    /// the search goes out.
    /// </summary>
    void OnSearch(string name)
    {
        if (string.IsNullOrWhiteSpace(name))
            RefuseSearch(enterManagersNameText);
        else if (name == UserInfo.Inst.accountName)
            RefuseSearch(thatIsYourOwnNameText);
        else if (friendMgr.userGroup.Exists(name))
            RefuseSearch(isFriendAlreadyText);
        else if (group?.Exists(name) == true)
            RefuseSearch(thatManagerIsInListBelowText);
        else
            GProtocol.OnSend_R_FRIEND_SEARCH(name);
    }

    void RefuseSearch(int reasonID)
    {
        Toast.Show(reasonID);
        // The focus returns to the input, so that the user can correct the name at once.
        subSceneUI?.input_Search.FocusAgain();
    }

    protected override bool OnAction(User.Friend friend, ActID act)
    {
        if (act == ActID.Request)
            OnRequest(friend);
        return act == ActID.Request;
    }

    /// <summary>
    /// Checks by key, because the rows may be older than the friend list: someone shown here can
    /// have become a friend since. That test comes before the one for a full list, so an outdated
    /// row is dropped even when there is no room for another friend.
    /// </summary>
    void OnRequest(User.Friend friend)
    {
        bool isUser = friend.userKey == UserInfo.Inst.accountID;
        if (isUser || friendMgr.userGroup.Exists(friend.userKey))
        {
            Toast.Show(isUser ? notToYourselfText : youAreFriendsAlreadyText);
            // Removing a key that is not in the group does nothing, so the redraw is harmless
            // then.
            group?.Remove(friend.userKey);
            Redraw();
        }
        else if (friendMgr.isFull)
            Toast.Show(yourFriendListIsFullText);
        else
            Ask(friendRequestText, askToBeYourFriendText, sendRequestText, friend, GProtocol.OnSend_R_FRIEND_REQUEST);
    }
}

/// <summary>The friend requests that the user has sent, or those that he has received.</summary>
public sealed class FriendInvitedScene(FriendScene scene, bool isRecv)
    : ListScene<FriendInvitedSceneUI>(scene, isRecv ? SceneType.InviteRecvList : SceneType.InviteSentList)
{
    const int acceptText = 4010008,
        withdrawRequestText = 4010036,
        withdrawYourRequestToText = 4010037,
        acceptRequestText = 4010039,
        becomeFriendsWithText = 4010040,
        yourFriendListIsFullText = 4010042,
        declineRequestText = 4010043,
        declineRequestFromText = 4010044,
        withdrawText = 4010047,
        declineText = 116000102;

    /// <summary>
    /// Without a group this gives Max, which matches neither kind of request, so single-user news
    /// redraws nothing.
    /// </summary>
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

    /// <summary>
    /// Single-user news counts only while the group holds the matching kind. If it holds received
    /// requests, for example, Cancel gives false and leaves the rows alone.
    /// </summary>
    public override bool Refresh(RefreshID refreshID, object?[] args) =>
        refreshID switch
        {
            RefreshID.RequestList => Show(args, Group.Type.InviteSent),
            RefreshID.ConfirmList => Show(args, Group.Type.InviteRecv),
            RefreshID.Cancel => groupType == Group.Type.InviteSent && Redraw(),
            RefreshID.Confirm or RefreshID.Refuse => groupType == Group.Type.InviteRecv && Redraw(),
            _ => false,
        };

    /// <summary>
    /// The group's present type decides, not isRecv, so that an act is always judged by the rows
    /// that are really loaded.
    /// </summary>
    protected override bool OnAction(User.Friend friend, ActID act) =>
        groupType == Group.Type.InviteRecv ? OnActionConfirm(friend, act) : OnActionRequest(friend, act);

    static bool OnActionRequest(User.Friend friend, ActID act)
    {
        if (act == ActID.Cancel)
            Ask(withdrawRequestText, withdrawYourRequestToText, withdrawText, friend, GProtocol.OnSend_R_FRIEND_CANCEL_REQUEST);
        return act == ActID.Cancel;
    }

    /// <summary>
    /// A full friend list stops an acceptance before the question is asked, but not a refusal,
    /// which needs no room. Both give true, since the act was dealt with.
    /// </summary>
    static bool OnActionConfirm(User.Friend friend, ActID act)
    {
        if (act == ActID.Refuse)
            Ask(declineRequestText, declineRequestFromText, declineText, friend, GProtocol.OnSend_R_FRIEND_REFUSE);
        else if (act == ActID.Confirm && friendMgr.isFull)
            Toast.Show(yourFriendListIsFullText);
        else if (act == ActID.Confirm)
            Ask(acceptRequestText, becomeFriendsWithText, acceptText, friend, GProtocol.OnSend_R_FRIEND_CONFIRM);
        return act is ActID.Refuse or ActID.Confirm;
    }
}
