/*
 * Drives the league hub. Enter wires the panel and asks for the data, clicks become requests once
 * their local checks pass, and the answers return through Refresh, which shows the panel and opens
 * or redraws the popups. The pass and mission popups are opened by the same methods for a click
 * and for an answer, so their content and handlers are set again each time. Claims go through
 * marks: the pass popup marks rewards in the shared season pass, and OnClickPassReward sends what
 * is marked.
 */
using Net;
using static PvPSimulDefineType;
using Item = Manage.Item.Utility;

namespace Versus;

/// <summary>The league's hub: it opens the popups and turns their buttons into requests.</summary>
public sealed class VersusSimulScene(VersusScene scene) : SubScene<VersusSimulSceneUI>(scene, SceneType.Simul)
{
    const int nothingToShowText = 1100073,
        chooseOpponentFirstText = 2000015,
        noTicketText = 2000028,
        needsTicketText = 2000029,
        thereIsNothingToClaimText = 2001209,
        rewardsText = 3100008;

    const int seasonNoticeSeconds = 5;
    const string errorPrefix = "[VersusSimulScene] - OnClickRefresh : ";

    static Simul simul => versusMgr.simul;

    public override void Enter()
    {
        base.Enter();
        // Opened inactive; RefreshSimul shows it once the answer to the load request is there.
        if (OpenPanel(isActive: false) is { } hub)
        {
            hub.onClickAIRefresh = OnClickAIRefresh;
            hub.onRefresh = OnClickRefresh;
            hub.onClickMatchStart = OnClickMatchStart;
            hub.onClickPass = OnClickPass;
            hub.onClickMission = OnClickMission;
            hub.onClickRecord = OnClickRecord;
            hub.onClickRoster = OnClickRoster;
        }
        simul.Init();
        GProtocol.OnSend_R_PVPSIMUL_LOAD();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            // Without a panel the case doesn't match, and the refresh is reported as not handled.
            case RefreshID.RefreshSimul when subSceneUI != null:
                subSceneUI.SetActive(true);
                subSceneUI.Apply();
                MainTopUI.Refresh();
                return true;
            case RefreshID.RefreshRecord:
                OpenPopup<VersusRecordPopupUI>(PopupType.VersusRecordPopupUI)?.Apply(isAction: false);
                return true;
            case RefreshID.RefreshPassReward:
                // The pass is opened or redrawn before the reward, so that the reward popup comes
                // up after it.
                OnClickPass();
                ShowReward(args);
                return true;
            case RefreshID.RefreshSimulMission:
                OnClickMission();
                ShowReward(args);
                return true;
            case RefreshID.RefreshSimulSeasonStart:
                // What is open in front of the hub is still of the season that has ended.
                sceneUI?.Shown<SimulPassPopupUI>(PopupType.SimulPassPopupUI)?.Apply();
                sceneUI?.Shown<SimulRecordMissionPopupUI>(PopupType.SimulRecordMissionPopupUI)?.Apply();
                // Only a positive number opens the season notice; with 0 the hub is just
                // refreshed.
                if (args is [int endSeasonNo and > 0, ..])
                    OnSimulSeasonStartPopupUI(endSeasonNo);
                Refresh(RefreshID.RefreshSimul, []);
                return true;
            default:
                return false;
        }
    }

    void ShowReward(object?[] args)
    {
        // Badges are updated even when no reward came along, as after the purchase of the pass,
        // which refreshes with empty arguments.
        subSceneUI?.ApplyBadges();
        if (args is not [DObject received, ..])
            return;
        MainTopUI.Refresh();
        Inven.RewardPopupUI.Open(received.Get<List<Inven.RewardInfo>>("RecvInfos"), Inven.RewardPopupUI.ViewType.Single, rewardsText);
    }

    void OnClickAIRefresh()
    {
        if (OpenPopup<VersusAIRefreshPopupUI>(PopupType.VersusAIRefreshPopupUI) is not { } popup)
            return;
        popup.Apply();
        popup.onClickRefresh = OnClickRefresh;
    }

    static void OnClickRefresh(RerollEnemy type)
    {
        // The advert reroll ends in a toast and sends nothing. For the other types a request goes
        // out only when FindObstacle returns null.
        if (type == RerollEnemy.AD)
            ToastPopupUI.Open(nothingToShowText);
        else if (FindObstacle(type) is { } obstacle)
            MessagePopupUI.Open(MsgType.Ok, null, "Error", errorPrefix + obstacle, null, null);
        else
            GProtocol.OnSend_R_PVPSIMUL_REROLLENEMY(type);
    }

    /// <summary>Why a reroll can't be asked for. The panels check first, so players don't see these texts.</summary>
    static string? FindObstacle(RerollEnemy type)
    {
        switch (type)
        {
            // A free reroll is held up only by a timer that is still running; a missing timer
            // doesn't block it.
            case RerollEnemy.Free when simul.aiRefreshInfo.refreshTime is { isExpire: false } timer:
                Log.Error(
                    "[VS.S] [VersusSimulScene] - OnClickRefresh  RefreshTime don't Expire!! :  RefreshTime({0}) )",
                    Manage.Utility.GetExpireTime(timer)
                );
                return "RefreshTime don't Expire";
            case RerollEnemy.Paid:
                return FindShortfall();
            // Blocks on the first opponent not yet played. With five opponents and four played,
            // the fifth is named in the text; with all five played, Find returns null and the
            // reroll may go out.
            case RerollEnemy.MatchFinish when simul.players.lstPlayer.Find(static player => !player.isPlayed) is { } open:
                return $"MATCHFINISH is not player.result{open.result}, userAccount{open.account}";
            default:
                return null;
        }
    }

    static string? FindShortfall()
    {
        // Item and price both come from the define table, and the item may be a currency or an
        // ordinary item, which changes only the wording.
        int item = PvPSimulDefineTBL.GetData(eVersusDefine_RefreshItem);
        int need = PvPSimulDefineTBL.GetData(eVersusDefine_RefreshItemCount);
        long held = Item.GetUserItemCount(item, true);
        bool isMoney = Item.IsMoneyType(item);
        // Tested before the price, so holding nothing is an obstacle even at a price of 0. At a
        // price of 10, holding 0 ends here, 4 gives one of the "lack of" texts below, and 10
        // passes with null.
        if (held <= 0)
            return isMoney ? $"itemData is Null or Type is Different !! : itemTID({item}) : MoneyID(0)" : "itemData is Null !!";
        if (held >= need)
            return null;
        return isMoney
            ? $"lack of Money!! : ItemType({item}) ItemCount({need}) > Money({held})"
            : $"lack of MyItemCount!! : ItemType({item}) ItemCount({need}) > MyItemCount({held})";
    }

    static void OnClickRoster(int userKey) => CProtocol.OnSend_R_USER_ROSTER_INFO(userKey);

    static void OnClickRecord() => GProtocol.OnSend_R_PVPSIMUL_RECORD();

    /// <param name="slotIndex">Below 0 when no opponent is selected.</param>
    void OnClickMatchStart(int slotIndex)
    {
        // An expired season stops the check before the tickets are looked at, so the reload isn't
        // joined by a ticket message.
        if (!CheckSeason(simul.seasonPass.timer) || !CheckTickets(simul.ticketInfo, noTicketText, needsTicketText))
            return;
        // The sign must be tested before the cast: as a byte, -1 would become 255 and name a slot
        // that nobody chose.
        if (slotIndex < 0)
            ToastPopupUI.Open(chooseOpponentFirstText);
        else
            GProtocol.OnSend_R_PVPSIMUL_MATCHSTART((byte)slotIndex);
    }

    void OnClickPass()
    {
        if (OpenPopup<SimulPassPopupUI>(PopupType.SimulPassPopupUI) is not { } popup)
            return;
        popup.Apply();
        popup.onClickPassBuy = OnClickPassBuy;
        popup.onClickPassReward = OnClickPassReward;
    }

    static void OnClickPassReward()
    {
        // Collects what the popup has marked just before, be it one reward or several. If the
        // click marked nothing and no older mark is left, the user gets a toast instead of an
        // empty request.
        var marked = simul.seasonPass.passRewards.FindAll(static reward => reward.isUse);
        if (marked.Count == 0)
            ToastPopupUI.Open(thereIsNothingToClaimText);
        else
            GProtocol.OnSend_R_PVPSIMUL_PASSREWARD(simul.seasonPass.passTerm, marked);
    }

    /// <summary>The answer fills the popup.</summary>
    void OnClickPassBuy()
    {
        // The price is asked for only when there is a popup to receive it. The answer reaches it
        // through RefreshPassBuyPopup in VersusSceneProtocol.
        if (OpenPopup<SimulPassBuyPopupUI>(PopupType.SimulPassBuyPopupUI) != null)
            GProtocol.OnSend_R_SHOPPRODUCT_LIST(Shop.CategoryType.PVPPassTicket);
    }

    void OnClickMission()
    {
        if (OpenPopup<SimulRecordMissionPopupUI>(PopupType.SimulRecordMissionPopupUI) is not { } popup)
            return;
        popup.Apply();
        popup.onClickMissionReward = OnClickMissionReward;
    }

    static void OnClickMissionReward(Mission.Type type, int missionClass) => GProtocol.OnSend_R_PVPSIMUL_MISSIONREWARD(type, missionClass);

    /// <summary>
    /// The notice gets the number of the season that ended, together with the seconds it stays.
    /// </summary>
    void OnSimulSeasonStartPopupUI(int endSeasonNo) =>
        OpenPopup<SimulSeasonStartPopupUI>(PopupType.SimulSeasonStartPopupUI)?.Apply(endSeasonNo, seasonNoticeSeconds);
}
