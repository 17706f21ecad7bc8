using Friend;
using Net;
using static Net.PROTOCOL_TYPE;

/// <summary>Turns the answers about friends into refreshes of the current page.</summary>
public sealed partial class FriendSceneProtocol() : SceneProtocol<FriendScene>("[FRIEND]")
{
    const int isNoLongerYourFriendText = 4010028,
        yourRequestHasBeenSentToText = 4010031,
        requestIsWithdrawnText = 4010038,
        youAndAreFriendsNowText = 4010041,
        requestIsDeclinedText = 4010045,
        unfinishedGameText = 4010118,
        continueGameText = 4010119;

    static FriendManager friendMgr => FriendManager.Inst;

    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        table.Register(A_FRIEND_LIST, OnRecv_A_FRIEND_LIST);
        table.Register(A_FRIEND_SEARCH, OnRecv_A_FRIEND_SEARCH);
        table.Register(
            A_FRIEND_RECOMMEND_LIST,
            r => OnList(GProtocol.OnRecv_A_FRIEND_RECOMMEND_LIST(r, out var g), RefreshID.InviteList, g)
        );
        table.Register(A_FRIEND_REQUEST_LIST, r => OnList(GProtocol.OnRecv_A_FRIEND_REQUEST_LIST(r, out var g), RefreshID.RequestList, g));
        table.Register(A_FRIEND_CONFIRM_LIST, r => OnList(GProtocol.OnRecv_A_FRIEND_CONFIRM_LIST(r, out var g), RefreshID.ConfirmList, g));

        table.Register(
            A_FRIEND_DELETE,
            r => OnUser(GProtocol.OnRecv_A_FRIEND_DELETE(r, out var f), RefreshID.Delete, f, isNoLongerYourFriendText)
        );
        table.Register(
            A_FRIEND_REQUEST,
            r => OnUser(GProtocol.OnRecv_A_FRIEND_REQUEST(r, out var f), RefreshID.Request, f, yourRequestHasBeenSentToText)
        );
        table.Register(
            A_FRIEND_CONFIRM,
            r => OnUser(GProtocol.OnRecv_A_FRIEND_CONFIRM(r, out var f), RefreshID.Confirm, f, youAndAreFriendsNowText)
        );
        table.Register(
            A_FRIEND_REFUSE,
            r => OnUser(GProtocol.OnRecv_A_FRIEND_REFUSE(r, out var f), RefreshID.Refuse, f, requestIsDeclinedText)
        );
        table.Register(
            A_FRIEND_CANCEL_REQUEST,
            r => OnUser(GProtocol.OnRecv_A_FRIEND_CANCEL_REQUEST(r, out var f), RefreshID.Cancel, f, requestIsWithdrawnText)
        );
        RegisterMatchActions(table);
    }

    /// <summary>During the cool-down the last recommendations are shown again.</summary>
    public void OnSend_R_FRIEND_RECOMMEND_LIST()
    {
        if (friendMgr.saveGroup.expired)
            GProtocol.OnSend_R_FRIEND_RECOMMEND_LIST();
        else
            scene?.OnRefresh(RefreshID.InviteList, friendMgr.saveGroup);
    }

    void OnList(Result result, RefreshID refreshID, Group? group)
    {
        if (Message.Check(result))
            scene?.OnRefresh(refreshID, group);
    }

    void OnUser(Result result, RefreshID refreshID, User.Friend? friend, int toastTID)
    {
        if (!Message.Check(result))
            return;
        scene?.OnRefresh(refreshID, friend);
        if (friend != null)
            Toast.Show(toastTID, friend);
    }

    void OnRecv_A_FRIEND_LIST(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_FRIEND_LIST(reader, out var group, out bool isMatch)))
            return;
        scene?.OnRefresh(RefreshID.FriendList, group);
        if (isMatch)
            MessagePopupUI.Open(MsgType.OkCancel, OnContinueAnswered, unfinishedGameText, continueGameText);
        else
            UserLevelUp.OnChecking();
    }

    void OnRecv_A_FRIEND_SEARCH(PacketReader reader)
    {
        var result = GProtocol.OnRecv_A_FRIEND_SEARCH(reader, out var group);
        if (result.isFailed && !Message.IsAlert(result))
            scene?.OnRefresh(RefreshID.Failed);
        else
            OnList(result, RefreshID.InviteList, group);
    }
}
