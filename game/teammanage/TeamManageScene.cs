using Net;

namespace TeamManage;

/// <summary>Line-ups, cards, growth, trade and decks.</summary>
[Scene(global::SceneType.TeamManageScene)]
public sealed class TeamManageScene : LobbyScene<TeamManageSceneUI, TeamManageSceneProtocol, TeamManageSceneManager, SceneType, RefreshID>
{
    /// <summary>The card that the next growth page begins with.</summary>
    public static PlayerBase? selectPb { get; private set; }

    protected override UI uiSlot => UI.TeamManageScene;
    protected override UIResc uiSceneRC => new("UIs/TeamManage", nameof(TeamManageSceneUI));

    public static void SetSelectPb(PlayerBase? card) => selectPb = card;

    public static PlayerBase? TakeSelectPb()
    {
        var card = selectPb;
        selectPb = null;
        return card;
    }

    /// <summary>Opens the popup.</summary>
    public static T? GetPopupUI<T>(PopupType type)
        where T : UIBase
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        return MainUI.GetUI<TeamManageSceneUI>(UI.TeamManageScene)?.ActiveUI<T>(type);
    }

    public static void OnGrow(PlayerBase card) => GetPopupUI<PlayerGrowSelectPopupUI>(PopupType.PlayerGrowSelect)?.Apply(card);

    public static void OnPlayerDetail(PlayerBase card, bool isMyCard = true)
    {
        if (GetPopupUI<PlayerDetailPopupUI>(PopupType.PlayerDetail) is not { } popup)
            return;
        popup.Apply(card, !card.isPitcher, isMyCard);
        popup.onClickLock = static card => GProtocol.OnSend_R_PLAYER_LOCK(card);
    }

    public static void OnChangeLineup(bool isDH, PlayerBase card) =>
        GetPopupUI<LineupChangePopupUI>(PopupType.LineupChange)?.Apply(isDH, card);

    public void OnRequestFailed() => (sceneMgr?.current as SubScene)?.OnRequestFailed();
}
