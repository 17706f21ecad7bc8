/*
 * Connects the inventory panel to the team's data and to the server requests. OnEnter attaches the
 * panel's callbacks and draws the list; sorting, a tab change and most refreshes all end in
 * OnSort, which reads the reserve afresh and hands it to the panel. Releasing and adding room go
 * through a popup, whose callback sends the request.
 */
using Net;

namespace TeamManage;

/// <summary>The cards outside the roster: sorting, releasing, and room for more.</summary>
public sealed class PlayerInvenScene(TeamManageScene scene) : RosterScene<PlayerInvenSceneUI>(scene, SceneType.PlayerInven)
{
    /// <summary>
    /// Lives in the scene and not in the panel, so the chosen tab outlasts a redraw.
    /// </summary>
    PlayerInvenSceneUI.Type selectType = PlayerInvenSceneUI.Type.Batter;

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
        ApplyUI();
    }

    /// <summary>
    /// Returns true only for the events it handles. A changed lock just refreshes the rows and the
    /// detail view, so the selection stays; the others rebuild the list, which clears it.
    /// </summary>
    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID is RefreshID.RefreshInven or RefreshID.RefreshLineup or RefreshID.TEAMDECK_RELEASE)
            ApplyUI();
        else if (refreshID == RefreshID.RefreshLock)
        {
            subSceneUI?.list.RefreshItems();
            OnRefreshPlayerDetail();
        }
        else
            return false;
        return true;
    }

    void ApplyUI() => OnSort(PlayerSortUI.Sort.Overall, false);

    void OnSort(PlayerSortUI.Sort type, bool isAscending)
    {
        var reserve = userTeam.players.GetNonRosterPlayers();
        // The two flags must differ: a pitcher passes when the tab is not for batters, and a
        // batter when it is.
        var cards = PlayerSortUI.GetSortPlayers(reserve.FindAll(card => card.isPitcher != isBatter), type, isAscending);
        // The counts come from the unfiltered reserve, so they cover both tabs: 60 cards with 35
        // in reserve leave 25 on the roster.
        subSceneUI?.Apply(selectType, cards, userTeam.playerCount - reserve.Count, reserve.Count, maxCount);
        subSceneUI?.SetSortUI(type, isAscending);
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

    static void OnRemove(List<PlayerBase> lstPb) =>
        TeamManageScene
            .GetPopupUI<PlayerRemovePopupUI>(PopupType.PlayerRemove)
            ?.Apply(lstPb, () => GProtocol.OnSend_R_PLAYER_RELEASE(lstPb));
}
