/*
 * Ties the friend pages together as one lobby scene: the manager creates a sub-scene for each
 * page, and the UI class supplies the tabs and the resource that each page or popup is loaded
 * from. The scene normally starts on a list, but when it opens on the set-up page it begins the
 * connection to the relay itself. Leaving it clears the temporary lists.
 */
using Friend;
using Page = Friend.SceneType;

/// <summary>The lobby scene of the friend lists, with the screens before and after a friendly match.</summary>
[Scene(SceneType.FriendScene)]
public sealed class FriendScene : LobbyScene<FriendSceneUI, FriendSceneProtocol, FriendSceneManager, Page, RefreshID>
{
    protected override UI uiSlot => UI.FriendScene;
    protected override UIResc uiSceneRC => new("UIs/Friend", "FriendSceneUI");

    Page selSceneType => curSceneType;

    /// <summary>The scene opens on the set-up page for a guest who has accepted an invitation.</summary>
    protected override void OnInitialized()
    {
        base.OnInitialized();
        // The page must already be chosen here. On any other page no connection is begun, and a
        // match starts later from the server's answer.
        if (selSceneType == Page.MatchStart)
            sceneProtocol?.OnConnectAServer();
    }

    public static void OnStartMatch() => GamePlayScene.Open();

    public override void Destroy()
    {
        // Only the recommended and temporary lists are emptied. The friends and the match record
        // stay, as the result pages need the record after the match.
        FriendManager.Inst.Cleanup();
        base.Destroy();
    }
}

public sealed class FriendSceneManager : SubSceneManager<FriendScene, Page, RefreshID, Friend.Log>
{
    protected override void AddSubScenes(FriendScene scene)
    {
        Add(new FriendListScene(scene));
        Add(new FriendInviteScene(scene));
        // One class serves both request tabs; the flag picks its page type and the list it asks
        // for.
        Add(new FriendInvitedScene(scene, isRecv: false));
        Add(new FriendInvitedScene(scene, isRecv: true));
        Add(new FriendMatchStartScene(scene));
        Add(new FriendMatchResultScene(scene));
    }
}

/// <summary>The scene's tabs, pages and popup.</summary>
public sealed class FriendSceneUI : ScenePanelManager<Page, PopupType>
{
    const int friendsText = 4010001,
        findFriendsText = 4010002,
        sentText = 4010003,
        receivedText = 4010004;

    protected override int slots => (int)PopupType.Max;

    public override void Init()
    {
        base.Init();
        InitTabUIs(
            (Page.FriendList, friendsText),
            (Page.FriendInvite, findFriendsText),
            (Page.InviteSentList, sentText),
            (Page.InviteRecvList, receivedText)
        );
        leftTabUIs?.SetNotiIconUI((int)Page.FriendList, GameNotiType.Friend_New);
        leftTabUIs?.SetNotiIconUI((int)Page.InviteRecvList, GameNotiType.Friend_Confirm);
    }

    public override bool Shuts()
    {
        AppSound.PlayUISound(UIEffectSound.Cancel);
        return base.Shuts();
    }

    public override T? ActiveUI<T>(Page type, bool isActive = true)
        where T : class
    {
        // The tabs show only on pages that come before MatchStart in the enum, so its order
        // matters: a new page with tabs must be declared ahead of MatchStart, or they vanish on
        // it.
        UIUtil.SetActive(leftTabUIs, type < Page.MatchStart);
        return base.ActiveUI<T>(type, isActive);
    }

    /// <summary>
    /// Both request pages load the same resource. A page missing here gets an empty resource name,
    /// so a new page needs its own entry.
    /// </summary>
    public override UIResc GetResc(Page type) =>
        type switch
        {
            Page.FriendList => new("UIs/Friend", "FriendListSceneUI"),
            Page.FriendInvite => new("UIs/Friend", "FriendInviteSceneUI"),
            Page.InviteSentList or Page.InviteRecvList => new("UIs/Friend", "FriendInvitedSceneUI"),
            Page.MatchStart => new("UIs/Friend", "FriendMatchStartSceneUI"),
            Page.MatchResult => new("UIs/Friend", "FriendMatchResultSceneUI"),
            _ => new(""),
        };

    public override UIResc GetResc(PopupType type) => type == PopupType.MatchRecordPopupUI ? MatchRecordPopupUI.uiResc : new("");
}
