/*
 * Gives the pages that show cards their common actions: growing, details with the lock, and
 * changing the line-up. The popups are opened through the static methods of TeamManageScene, and
 * what the user chooses there comes back through callbacks that send the request. The derived page
 * says through isBatter which line-up is meant.
 */
using Net;

namespace TeamManage;

/// <summary>A page from which a card can be looked at, locked, developed and put into a line-up.</summary>
public abstract class RosterScene<TPanel>(TeamManageScene scene, SceneType type) : SubScene<TPanel>(scene, type)
    where TPanel : UIBase
{
    protected const int decksAtRiskTitle = 1920013,
        replaceText = 1910024;

    protected abstract bool isBatter { get; }

    protected static void OnGrow(PlayerBase card) => TeamManageScene.OnGrow(card);

    protected void OnPlayerDetail(PlayerBase card) =>
        TeamManageScene.OnPlayerDetail(card, isBatter && !card.isPitcher, static card => GProtocol.OnSend_R_PLAYER_LOCK(card));

    /// <summary>The open detail popup shows the new lock.</summary>
    protected void OnRefreshPlayerDetail()
    {
        if (sceneUI?.GetPopupUI<PlayerDetailPopupUI>(PopupType.PlayerDetail) is { isActive: true } detail)
            detail.ApplyLock();
    }

    protected void OpenChangePopup(PlayerBase card, bool isDH, LineupChangePopupUI.TabType tab) =>
        TeamManageScene.OnChangeLineup(isBatter, isDH, tab, card, (leaving, entering) => SendChange(isDH, leaving, entering));

    /// <summary>
    /// A card already in the roster only trades places, so no deck is checked. A card from outside
    /// replaces the leaving one, which can cost decks; then the user is asked first and Swap runs
    /// only on Ok.
    /// </summary>
    void SendChange(bool isDH, PlayerBase leaving, PlayerBase entering)
    {
        if (entering.isIncludeRoster)
            GProtocol.OnSend_R_LINEUP_POSITION_SWAP(isDH, isBatter, leaving, entering);
        else if (Manage.TeamDecks.Utility.IsRelease(leaving, entering, out var lost))
            Confirm(decksAtRiskTitle, Manage.TeamDecks.Utility.GetDescByChangeLineup(leaving, lost), replaceText, Swap);
        else
            Swap();

        void Swap() => GProtocol.OnSend_R_LINEUP_SWAP_INVEN(leaving, entering);
    }
}
