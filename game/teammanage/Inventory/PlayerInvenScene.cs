using Net;

namespace TeamManage;

/// <summary>The cards outside the roster: sorting, releasing, and room for more.</summary>
public sealed class PlayerInvenScene(TeamManageScene scene) : RosterScene<PlayerInvenSceneUI>(scene, SceneType.PlayerInven)
{
    PlayerInvenSceneUI.Type selectType = PlayerInvenSceneUI.Type.Batter;

    (PlayerSortUI.Sort key, bool isAscending) order;

    protected override bool isBatter => selectType == PlayerInvenSceneUI.Type.Batter;

    static int maxCount => UserInfo.Inst.maxPlayerInvenCount;

    protected override void OnEnter(PlayerInvenSceneUI panel)
    {
        panel.onChangeTab = OnChangeTab;
        panel.onChangeLineup = card => OpenChangePopup(card, isDefaultDH, LineupChangePopupUI.TabType.Inven);
        panel.onDetail = OnPlayerDetail;
        panel.onGrowup = OnGrow;
        panel.onRemove = OnRemove;
        panel.onAddInven = OnAddInven;
        panel.sortUI.onSort = OnSort;
        panel.toggle_Several.SetWithoutNotify(false);
        ApplyUI();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID is RefreshID.RefreshInven or RefreshID.RefreshLineup or RefreshID.TEAMDECK_RELEASE)
            ShowCards(isRefresh: true);
        else if (refreshID == RefreshID.RefreshLock)
        {
            subSceneUI?.RefreshLocks();
            OnRefreshPlayerDetail();
        }
        else
            return false;
        return true;
    }

    void ApplyUI() => OnSort(PlayerSortUI.Sort.Overall, false);

    void OnSort(PlayerSortUI.Sort key, bool isAscending)
    {
        order = (key, isAscending);
        ShowCards(isRefresh: false);
        subSceneUI?.SetSortUI(key, isAscending);
    }

    /// <param name="isRefresh">The list stays where it has been scrolled to.</param>
    void ShowCards(bool isRefresh)
    {
        var reserve = userTeam.players.GetNonRosterPlayers();
        var cards = PlayerSortUI.GetSortPlayers(reserve.FindAll(card => card.isPitcher != isBatter), order.key, order.isAscending);
        subSceneUI?.Apply(selectType, cards, isRefresh, userTeam.playerCount - reserve.Count, reserve.Count, maxCount);
    }

    void OnChangeTab(PlayerInvenSceneUI.Type type)
    {
        if (type == selectType)
            return;
        selectType = type;
        ApplyUI();
        Sounds.Ok();
    }

    static void OnAddInven() =>
        TeamManageScene
            .GetPopupUI<InvenAddCountPopupUI>(PopupType.InvenAddCount)
            ?.Apply(maxCount, static () => GProtocol.OnSend_R_USER_PLAYERINVEN_EXTEND());

    static void OnRemove(List<PlayerBase> lstPb)
    {
        if (lstPb is [var card])
            TeamManageScene.GetPopupUI<PlayerRemovePopupUI>(PopupType.PlayerRemove)?.Apply(card, Send);
        else
            TeamManageScene.GetPopupUI<GiveCardsPopupUI>(PopupType.GiveCards)?.ApplyRelease(lstPb, Send);

        void Send() => GProtocol.OnSend_R_PLAYER_RELEASE(lstPb);
    }
}
