namespace Friend;

/// <summary>The four tabs, and the screens before and after a friendly match.</summary>
public enum SceneType
{
    FriendList,
    FriendInvite,
    InviteSentList,
    InviteRecvList,
    MatchStart,
    MatchResult,
    Max,
}

public enum PopupType
{
    MatchRecordPopupUI = SceneType.Max,
    Max,
}

/// <summary>What an answer or event asks of the current page.</summary>
public enum RefreshID
{
    // With a group.
    FriendList,
    InviteList,
    RequestList,
    ConfirmList,

    // With the user who has left his list.
    Delete,
    Request,
    Cancel,
    Confirm,
    Refuse,

    /// <summary>A search has found nobody.</summary>
    Failed,
    MatchSetup,
    MatchStyle,
    MatchStarter,
    MatchReady,
    MatchStart,
}
