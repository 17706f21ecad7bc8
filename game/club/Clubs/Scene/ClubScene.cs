/*
 * Ties the club pages together: the scene opens the entry page or the member's page by membership,
 * and its manager registers one SubScene for each. The static Tell and Confirm let popups and
 * pages show a message or a question without holding a scene. SubScene gives both pages the shared
 * user and club data and the two pickers. The pages reload the scene when the membership changes,
 * which brings control back to OnInitialized.
 */
using Net;

namespace Club;

/// <summary>The scene of clubs: finding or founding one, or, for a member, his own.</summary>
[Scene(global::SceneType.ClubScene)]
public sealed class ClubScene : LobbyScene<ClubSceneUI, ClubSceneProtocol, ClubSceneManager, SceneType, RefreshID>
{
    /// <summary>
    /// Shared by the scene and the static popup helpers, so both refer to the same panel.
    /// </summary>
    static readonly UIResc panel = new("UIs/Club", nameof(ClubSceneUI));

    protected override UI uiSlot => UI.ClubScene;
    protected override UIResc uiSceneRC => panel;

    User.Club myClub => UserInfo.Inst.club;

    /// <summary>The membership alone decides the page, whichever was asked for. When it changes, the scene opens anew.</summary>
    protected override void OnInitialized()
    {
        // The connection is reopened before a page is entered, because the member's page asks for
        // its club at once.
        ClubConnection.Reopen();
        OnChange(myClub.isJoinClub ? SceneType.ClubMain : SceneType.ClubEntry, true);
        OnActiveLoadingUI();
    }

    /// <summary>
    /// Goes through MainUI and not a scene instance, which is what lets Tell and Confirm be static.
    /// If the panel or popup can't be had, the result is null and the callers skip the message.
    /// </summary>
    static T? GetPopupUI<T>(PopupType popupType)
        where T : UIBase => MainUI.ActiveUI<ClubSceneUI>(UI.ClubScene, panel)?.ActiveUI<T>(popupType);

    static void OnActiveLoadingUI() => GetPopupUI<ClubLoadingUI>(PopupType.ClubLoading)?.Apply();

    static void OnOpenClubMessagePopupUI(MsgType msgType, dgMsgInvoke? onMsg, string title, string message, int okID) =>
        GetPopupUI<ClubMessagePopupUI>(PopupType.ClubMessage)?.Apply(msgType, onMsg, title, message, okID);

    static void OnOpenClubMessagePopupUI(MsgType msgType, dgMsgInvoke? onMsg, int titleID, int messageID) =>
        GetPopupUI<ClubMessagePopupUI>(PopupType.ClubMessage)?.Apply(msgType, onMsg, titleID, messageID);

    /// <summary>
    /// Passes no callback: the user can only acknowledge the message.
    /// </summary>
    public static void Tell(int titleID, int messageID) => OnOpenClubMessagePopupUI(MsgType.Ok, null, titleID, messageID);

    /// <summary>Asks first; only the button that names the action leads to it.</summary>
    public static void Confirm(Action action, int okID, int titleID, int messageID, params object?[] args) =>
        OnOpenClubMessagePopupUI(
            MsgType.OkCancel,
            answer =>
            {
                // Any other answer ends here, so cancelling has no effect. The texts are formatted
                // when the question opens, but the action runs later and sees the state of that
                // moment.
                if (answer == MsgID.Ok)
                    action();
            },
            Manage.Utility.GetString(titleID),
            Manage.Utility.GetStringFormat(messageID, args),
            okID
        );
}

public sealed class ClubSceneManager : SubSceneManager<ClubScene, SceneType, RefreshID, Log>
{
    protected override void AddSubScenes(ClubScene scene)
    {
        // Both pages must be registered, since OnInitialized switches to either of them by its
        // SceneType.
        Add(new ClubEntryScene(scene));
        Add(new ClubMainScene(scene));
    }
}

/// <summary>A page of the club scene.</summary>
public abstract class SubScene(ClubScene scene, SceneType sceneType)
    : SubScene<ClubScene, ClubSceneUI, ClubSceneProtocol, SceneType, RefreshID>(scene, sceneType, isRoot: true, isBack: false)
{
    protected static ClubManager clubManager => ClubManager.Inst;
    protected static UserInfo userInfo => UserInfo.Inst;
    protected static User.Club userClub => userInfo.club;

    /// <summary>
    /// Hides the page under the same sceneType with which Enter showed it.
    /// </summary>
    public override void Exit() => sceneUI?.Inactive((int)sceneType);

    /// <summary>
    /// Founding and management share this picker, so onChosen replaces the callback of the last use
    /// before Apply shows the present emblem.
    /// </summary>
    protected void ChooseEmblem(int emblemTID, Action<int> onChosen)
    {
        if (sceneUI?.ActiveUI<ClubEmblemChangePopupUI>(PopupType.ClubEmblemChange) is not { } popup)
            return;
        popup.onClickOK = onChosen;
        popup.Apply(emblemTID, true);
    }

    protected void ChooseTeam(int teamTID, Action<int> onChosen)
    {
        if (sceneUI?.ActiveUI<ClubTeamChangePopupUI>(PopupType.ClubTeamChange) is not { } popup)
            return;
        popup.onClickOK = onChosen;
        popup.Apply(teamTID, true);
    }
}
