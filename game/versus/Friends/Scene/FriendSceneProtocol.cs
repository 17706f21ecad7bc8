/*
 * Links the server's answers about friends to the page on screen. RegisterRecvActions gives the
 * table a handler for each answer; a handler lets GProtocol read the packet into a Result and a
 * value, has Message.Check judge the Result, and passes the value to scene.OnRefresh under a
 * RefreshID that tells the page what has come. RegisterList and RegisterUser build such handlers
 * for answers that differ in reader, ID and toast, while the friend list and the search have
 * handlers of their own.
 */
using Friend;
using Net;
using static Net.PROTOCOL_TYPE;
using Page = Friend.SceneType;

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
        RegisterList(table, A_FRIEND_RECOMMEND_LIST, GProtocol.OnRecv_A_FRIEND_RECOMMEND_LIST, RefreshID.InviteList);
        RegisterList(table, A_FRIEND_REQUEST_LIST, GProtocol.OnRecv_A_FRIEND_REQUEST_LIST, RefreshID.RequestList);
        RegisterList(table, A_FRIEND_CONFIRM_LIST, GProtocol.OnRecv_A_FRIEND_CONFIRM_LIST, RefreshID.ConfirmList);

        RegisterUser(table, A_FRIEND_DELETE, GProtocol.OnRecv_A_FRIEND_DELETE, RefreshID.Delete, isNoLongerYourFriendText);
        RegisterUser(table, A_FRIEND_REQUEST, GProtocol.OnRecv_A_FRIEND_REQUEST, RefreshID.Request, yourRequestHasBeenSentToText);
        RegisterUser(table, A_FRIEND_CONFIRM, GProtocol.OnRecv_A_FRIEND_CONFIRM, RefreshID.Confirm, youAndAreFriendsNowText);
        RegisterUser(table, A_FRIEND_REFUSE, GProtocol.OnRecv_A_FRIEND_REFUSE, RefreshID.Refuse, requestIsDeclinedText);
        RegisterUser(table, A_FRIEND_CANCEL_REQUEST, GProtocol.OnRecv_A_FRIEND_CANCEL_REQUEST, RefreshID.Cancel, requestIsWithdrawnText);
        RegisterMatchActions(table);
    }

    /// <summary>During the cool-down the last recommendations are shown again.</summary>
    public void OnSend_R_FRIEND_RECOMMEND_LIST()
    {
        // Until the saved group expires nothing is sent; the group reaches the page under the same
        // RefreshID as a fresh answer, so the page needs no second path for it.
        if (friendMgr.saveGroup.expired)
            GProtocol.OnSend_R_FRIEND_RECOMMEND_LIST();
        else
            scene?.OnRefresh(RefreshID.InviteList, friendMgr.saveGroup);
    }

    /// <summary>Reads an answer of the server about one friend, or about a list of them.</summary>
    delegate Result Reader<T>(PacketReader reader, out T? value);

    /// <summary>
    /// Arguments are evaluated from left to right, so read has filled group before it is passed on
    /// as the last argument. RegisterUser relies on the same order.
    /// </summary>
    void RegisterList(PacketHandlerEx table, PROTOCOL_TYPE answer, Reader<Group> read, RefreshID refreshID) =>
        table.Register(answer, r => OnList(read(r, out var group), refreshID, group));

    void RegisterUser(PacketHandlerEx table, PROTOCOL_TYPE answer, Reader<User.Friend> read, RefreshID refreshID, int toastTID) =>
        table.Register(answer, r => OnUser(read(r, out var friend), refreshID, friend, toastTID));

    void OnList(Result result, RefreshID refreshID, Group? group)
    {
        if (Message.Check(result))
            scene?.OnRefresh(refreshID, group);
    }

    void OnUser(Result result, RefreshID refreshID, User.Friend? friend, int toastTID)
    {
        if (!Message.Check(result))
            return;
        // The page is refreshed even without a friend, but the toast takes him as its argument and
        // is skipped.
        scene?.OnRefresh(refreshID, friend);
        if (friend != null)
            Toast.Show(toastTID, friend);
    }

    void OnRecv_A_FRIEND_LIST(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_FRIEND_LIST(reader, out var group, out bool isMatch)))
            return;
        scene?.OnRefresh(RefreshID.FriendList, group);
        // The level-up check is left out when the question about an unfinished game is opened.
        if (isMatch)
            MessagePopupUI.Open(MsgType.OkCancel, OnContinueAnswered, unfinishedGameText, continueGameText);
        else
            UserLevelUp.OnChecking();
    }

    void OnRecv_A_FRIEND_SEARCH(PacketReader reader)
    {
        var result = GProtocol.OnRecv_A_FRIEND_SEARCH(reader, out var group);
        // A failure that is no alert bypasses Message.Check and reaches the page as Failed,
        // without a value. Success and alerts go on to OnList, where Message.Check decides.
        if (result.isFailed && !Message.IsAlert(result))
            scene?.OnRefresh(RefreshID.Failed);
        else
            OnList(result, RefreshID.InviteList, group);
    }
}
