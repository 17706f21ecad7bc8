/*
 * Runs the deck screen: it wires the equip click, redraws on deck refreshes and sends the request
 * to equip. An upgrade deck is sent at once, while a team deck first needs a team picked in a
 * popup. Sending redraws nothing by itself; that happens in Refresh.
 */
using Net;

namespace TeamManage;

/// <summary>The set bonuses of the roster: one for cards of a team, one for upgraded cards.</summary>
public sealed class TeamDeckScene(TeamManageScene scene) : SubScene<TeamDeckSceneUI>(scene, SceneType.TeamDeck)
{
    protected override void OnEnter(TeamDeckSceneUI panel)
    {
        MainBottomUI.SetTitle(TeamManageSceneUI.decksText);
        panel.itemListViewUI.onEquipClick = OnEquipClick;
        panel.Apply(isReposition: true);
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID is not (RefreshID.TEAMDECK_UPDATE or RefreshID.TEAMDECK_RELEASE))
            return false;
        // Keeps the scroll position, so the list doesn't jump to the top after a deck was
        // equipped.
        subSceneUI?.Apply(isReposition: false);
        return true;
    }

    static void OnEquipClick(TeamDeckData data)
    {
        Sounds.Ok();
        if (data.teamDeckType == TeamDeckType.Enchant)
            Equip(data);
        else if (TeamManageScene.GetPopupUI<TeamDeckSelectPopupUI>(PopupType.TeamDeckSelect) is { } popup)
        {
            Manage.TeamDecks.Utility.Search(data, out var lstSatisfy, out var lstPossible);
            popup.Apply(lstSatisfy, lstPossible);
            // The clicked deck only fixes the size; the chosen team and that size lead to the
            // actual deck. If there is none, Equip ignores the null.
            popup.onOkClick = teamTID => Equip(TeamDeckTBL.GetData(TeamDeckType.Team, teamTID, data.teamDeckValue));
        }
    }

    static void Equip(TeamDeckData? deck)
    {
        if (deck != null && !Manage.TeamDecks.Utility.IsEquip(deck, userTeam.roster))
            GProtocol.OnSend_R_TEAMDECK_UPDATE(deck.tID, 0);
    }
}
