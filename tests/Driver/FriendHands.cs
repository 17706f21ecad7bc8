/*
 * Wraps the friend screens' paths in extension methods on `ScreenUser`, which press, type and then
 * settle so that the next step meets a finished screen; the last two helpers go straight to the
 * database.
 */
using Server;

namespace Tests.Driver;

/// <summary>The ways through the friend screens, and friendships that nobody had to ask for.</summary>
static class FriendHands
{
    public static FriendManager friendMgr => FriendManager.Inst;

    public static void OpenFriends(this ScreenUser user)
    {
        user.Press("MainMenuSceneUI/Friends");
        user.WaitFor("FriendListSceneUI");
        user.Settle();
    }

    /// <summary>
    /// Tabs are addressed by the enum's number, so its values must match the order on the screen.
    /// </summary>
    public static void OpenTab(this ScreenUser user, Friend.SceneType tab)
    {
        user.Press($"LeftTabFrameUI/Tab[{(int)tab}]");
        user.Settle();
    }

    /// <summary>Presses a row's button and says yes to its question.</summary>
    public static void Confirm(this ScreenUser user, string button)
    {
        user.Press(button);
        user.Press("MessagePopupUI/Ok");
        user.Settle();
    }

    public static void Search(this ScreenUser user, string name)
    {
        user.Type("FriendInviteSceneUI/Wanted", name);
        user.Settle();
    }

    public static void Choose(this ScreenUser user, Friend.MatchMode mode) => user.Choose("SetUp/Mode", $"Item {(int)mode}");

    public static void AwaitToast(this ScreenUser user, int textID, params object[] args)
    {
        string text = Manage.Utility.GetStringFormat(textID, args);
        // Looks for the toast before reading its message, so nothing is read while none is shown.
        user.Until($"the toast says '{text}'", () => user.Sees("ToastPopupUI") && user.Read("ToastPopupUI/Message") == text);
    }

    /// <summary>
    /// Stores the friendship in both directions; a pair that is already there is ignored.
    /// </summary>
    public static void Befriend(Db db, int one, int other) =>
        db.Run($"INSERT OR IGNORE INTO friend VALUES ({one}, {other}), ({other}, {one})");

    /// <summary>
    /// Throws when no manager is in the wanted state.
    /// </summary>
    public static int Manager(Db db, bool isOnline) => Managers.All(db).First(manager => Managers.IsOnline(manager.id) == isOnline).id;
}
