/*
 * Ties the pages of team management to their shared popups and to the card that is handed from one
 * page to the next. The static methods open a popup, fill it and then set its callback, so pages
 * need not know where the popup lives; if it can't be had, they do without it. The chosen card is
 * static, so it can be left here before the page that takes it is entered.
 */
namespace TeamManage;

/// <summary>Line-ups, cards, growth, trade and decks.</summary>
[Scene(global::SceneType.TeamManageScene)]
public sealed class TeamManageScene : LobbyScene<TeamManageSceneUI, TeamManageSceneProtocol, TeamManageSceneManager, SceneType, RefreshID>
{
    /// <summary>The card that the next growth page begins with.</summary>
    static PlayerBase? selectPb { get; set; }

    public SceneType selSceneType => curSceneType;

    protected override UI uiSlot => UI.TeamManageScene;
    protected override UIResc uiSceneRC => new("UIs/TeamManage", nameof(TeamManageSceneUI));

    public static void SetSelectPb(PlayerBase? card) => selectPb = card;

    /// <summary>
    /// Reading clears the card, so it serves one entry only and a later visit doesn't begin with an
    /// old choice.
    /// </summary>
    public static PlayerBase? TakeSelectPb()
    {
        var card = selectPb;
        selectPb = null;
        return card;
    }

    /// <summary>Opens the popup.</summary>
    public static T? GetPopupUI<T>(PopupType type)
        where T : UIBase => MainUI.GetUI<TeamManageSceneUI>(UI.TeamManageScene)?.ActiveUI<T>(type);

    public static void OnGrow(PlayerBase card)
    {
        GetPopupUI<PlayerGrowSelectPopupUI>(PopupType.PlayerGrowSelect)?.Apply(card);
        Sounds.Ok();
    }

    public static void OnPlayerDetail(PlayerBase card, bool isBatter, Action<PlayerBase> onClickLock)
    {
        if (GetPopupUI<PlayerDetailPopupUI>(PopupType.PlayerDetail) is not { } popup)
            return;
        popup.Apply(card, isBatter, true);
        popup.onClickLock = onClickLock;
    }

    /// <param name="onClickChange">Gets the card that goes out and the one that comes in.</param>
    public static void OnChangeLineup(
        bool isBatter,
        bool isDH,
        LineupChangePopupUI.TabType tab,
        PlayerBase card,
        Action<PlayerBase, PlayerBase> onClickChange
    )
    {
        if (GetPopupUI<LineupChangePopupUI>(PopupType.LineupChange) is not { } popup)
            return;
        popup.Apply(isBatter, isDH, tab, card);
        popup.onClickChange = onClickChange;
        Sounds.Ok();
    }

    /// <summary>
    /// Only the page that is current hears of the refusal, even if another one sent the request.
    /// </summary>
    public void OnRequestFailed() => (sceneMgr?.current as SubScene)?.OnRequestFailed();
}
