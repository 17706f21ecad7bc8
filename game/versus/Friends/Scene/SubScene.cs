using Friend.UIs;

namespace Friend;

/// <summary>A page of the scene, with its panel. The tabs are roots; only the friend list is returned to.</summary>
public abstract class SubScene<TPanel>(FriendScene scene, SceneType sceneType)
    : SubScene<FriendScene, FriendSceneUI, FriendSceneProtocol, SceneType, RefreshID, TPanel>(
        scene,
        sceneType,
        isRoot: sceneType < SceneType.MatchStart,
        isBack: sceneType == SceneType.FriendList
    )
    where TPanel : UIBase
{
    protected static FriendManager friendMgr => FriendManager.Inst;
}

/// <summary>A tab with a list of users.</summary>
public abstract class ListScene<TPanel>(FriendScene scene, SceneType sceneType) : SubScene<TPanel>(scene, sceneType)
    where TPanel : FriendListSceneUI
{
    /// <summary>The list that is shown; null until one has come.</summary>
    protected Group? group { get; private set; }

    public override void Exit()
    {
        group = null;
        base.Exit();
    }

    /// <summary>Shows the list that a refresh has brought. False if it is not of this type.</summary>
    protected bool Show(object?[] args, Group.Type type)
    {
        if (subSceneUI == null || args is not [Group brought, ..] || brought.type != type)
            return false;
        group = brought;
        subSceneUI.SetActive(true);
        subSceneUI.Apply(brought, OnRowPressed);
        return true;
    }

    protected bool Redraw()
    {
        subSceneUI?.Refresh();
        return subSceneUI != null;
    }

    void OnRowPressed(User.Friend friend, ActID act)
    {
        if (act == ActID.Lineup)
            CProtocol.OnSend_R_USER_ROSTER_INFO(friend.userKey);
        else if (!OnAction(friend, act))
            Log.Break("UI event error : {0}, {1}", act, friend);
    }

    /// <summary>False for a button that this list doesn't have.</summary>
    protected abstract bool OnAction(User.Friend friend, ActID act);

    /// <summary>Asks a question about a user, and sends a request with his key if the answer is yes.</summary>
    protected static void Ask(int titleTID, int questionTID, int okTID, User.Friend friend, Func<int, Net.Result> send) =>
        MessagePopupUI.Open(
            MsgType.OkCancel,
            answer =>
            {
                if (answer == MsgID.Ok)
                    send(friend.userKey);
            },
            Manage.Utility.GetString(titleTID),
            Manage.Utility.GetStringFormat(questionTID, friend.userName),
            Manage.Utility.GetString(okTID)
        );
}
