/*
 * Sends the ranked hub's requests and shows what comes back. Enter opens the panel hidden, wires
 * its buttons and asks for the hub's data; VersusSceneProtocol then turns answers and events into
 * Refresh calls, which show the panel, open the record or week popups, and start or break the
 * waiting screen. Entering the queue and claiming the weekly view first pass CheckSeason, because
 * an expired season reloads the hub instead.
 */
using Net;

namespace Versus;

/// <summary>The ranked hub: the queue, the rankings and the turn of the week.</summary>
public sealed class VersusActionScene(VersusScene scene) : SubScene<VersusActionSceneUI>(scene, SceneType.Action)
{
    const int noTicketText = 2005031,
        needsTicketText = 2005032;

    const float weekNoticeSeconds = 3;

    static Action action => versusMgr.action;
    ActionMatchingUI? matchingUI => sceneUI?.GetPopupUI<ActionMatchingUI>(PopupType.ActionMatchingUI);

    public override void Enter()
    {
        base.Enter();
        // The panel stays inactive until RefreshAction, so the user doesn't see a hub without its
        // data.
        if (OpenPanel(isActive: false) is { } hub)
        {
            hub.onClickMatchStart = OnClickMatchStart;
            hub.onClickCheckReward = OnClickCheckReward;
            hub.onClickRecord = OnClickRecord;
            hub.onRanker = OnRanker;
            hub.onViewRankerRoster = OnViewRankerRoster;
        }
        action.Init();
        GProtocol.OnSend_R_PVPACTION_LOAD();
    }

    public override void Exit()
    {
        // Here the user walks away from the queue, so the stop flag is set. When a match has come,
        // the protocol sends MatchingBreak before it changes the page, so that the waiting screen
        // is broken off without the flag first.
        if (matchingUI is { isActive: true } waiting)
            waiting.Break(isSendStop: true);
        base.Exit();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            case RefreshID.RefreshAction when subSceneUI != null:
                subSceneUI.SetActive(true);
                subSceneUI.Apply();
                MainTopUI.Refresh();
                return true;
            case RefreshID.RefreshRecord:
                OpenPopup<VersusRecordPopupUI>(PopupType.VersusRecordPopupUI)?.Apply(isAction: true);
                return true;
            case RefreshID.RefreshActionWeekEnd:
                // It is still of the week that has ended.
                sceneUI?.Shown<ActionWeekRewardCheckPopupUI>(PopupType.ActionWeekRewardCheckPopupUI)?.Apply();
                // Without a DObject as first argument only the open reward popup is redrawn.
                if (args is [DObject week, ..])
                    OnWeekEnd(week);
                return true;
            // The guard itself opens the popup; if that fails, the refresh counts as not handled.
            case RefreshID.MatchingStart when OpenPopup<ActionMatchingUI>(PopupType.ActionMatchingUI) is { } waiting:
                waiting.Active(static () => GProtocol.OnSend_R_PVPACTION_EXIT_Q());
                return true;
            case RefreshID.MatchingBreak when matchingUI is { } waiting:
                waiting.Break(isSendStop: false);
                return true;
            default:
                return false;
        }
    }

    void OnWeekEnd(DObject week)
    {
        MainTopUI.Refresh();
        int endSeasonNo = week.Get<int>("EndSeasonNo");
        // Draws only count towards having played. Week 1 with 0-0-0 goes straight to the start
        // notice; week 1 with a single draw, or week 2 with no games, shows the result first, and
        // the notice follows from its button.
        var (wins, losses, draws) = (week.Get<int>("PrevWin"), week.Get<int>("PrevLose"), week.Get<int>("PrevDraw"));
        // The first week has a result only for those who played in it.
        if (endSeasonNo <= 1 && wins + losses + draws == 0)
            OnClickWeekStart();
        else if (OpenPopup<ActionWeekResultPopupUI>(PopupType.ActionWeekResultPopupUI) is { } popup)
        {
            popup.onClickWeekStart = OnClickWeekStart;
            popup.Apply(endSeasonNo, week.Get<int>("PrevScore"), wins, losses, week.Get<int>("PrevMaxWinning"));
        }
    }

    void OnClickMatchStart()
    {
        // The season comes first: once it has expired, the hub reloads and no ticket message
        // appears over it.
        if (CheckSeason(action.actionInfo.seasonTimer) && CheckTickets(action.ticketInfo, noTicketText, needsTicketText))
            GProtocol.OnSend_R_PVPACTION_ENTER_Q();
    }

    void OnClickCheckReward()
    {
        if (CheckSeason(action.actionInfo.seasonTimer))
            OpenPopup<ActionWeekRewardCheckPopupUI>(PopupType.ActionWeekRewardCheckPopupUI)?.Apply();
    }

    static void OnClickRecord() => GProtocol.OnSend_R_PVPACTION_RECORD();

    void OnClickWeekStart() =>
        OpenPopup<ActionWeekStartingUI>(PopupType.ActionWeekStartingUI)
            ?.Apply(action.actionInfo.rankPoint, action.actionInfo.season, weekNoticeSeconds);

    /// <summary>
    /// The two rankings keep separate pages, so the one that belongs to the requested type is sent.
    /// </summary>
    static void OnRanker(RankType type) =>
        GProtocol.OnSend_R_PVPACTION_RANKER(type, type == RankType.User ? action.ranks.pageUser : action.ranks.pageStreak);

    static void OnViewRankerRoster(Rank rank) => CProtocol.OnSend_R_USER_ROSTER_INFO(rank.gameIndex);
}
