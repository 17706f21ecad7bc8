/*
 * Receives the packets of both versus modes, lets GProtocol or CProtocol read them, and passes the
 * outcome to the current page as a RefreshID. RegisterRecvActions sets up the table and the
 * RelayHandOver, which must exist before its handlers are registered. A match arrives in two
 * steps: E_MATCH_SERVER starts the hand-over, and E_MATCH_DATA ends it and leads to the countdown
 * or directly into the game. If the hand-over fails, the waiting screen is broken off and the
 * current page is loaded again.
 */
using Net;
using Versus;
using static Net.PROTOCOL_TYPE;
using CategoryType = Shop.CategoryType;
using Page = Versus.SceneType;

/// <summary>Turns the answers and events of both modes into refreshes of the current page, and hands a match over to the relay.</summary>
public sealed class VersusSceneProtocol() : SceneProtocol<VersusScene>("[VERSUS]")
{
    /// <summary>
    /// Null until RegisterRecvActions has run; the match handlers rely on that.
    /// </summary>
    RelayHandOver handOver = null!;

    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        // Created first, because the login handler below is bound to this very instance.
        handOver = new(scene!, OnHandOverFailed);
        table.Register(E_MATCH_SERVER, OnRecv_E_MATCH_SERVER);
        table.Register(PROTOCOL_TYPE_AX.A_ACCOUNT_LOGIN, handOver.OnRecv_A_ACCOUNT_LOGIN);
        table.Register(PROTOCOL_TYPE_AX.E_MATCH_DATA, OnRecv_E_MATCH_DATA);

        table.Register(A_PVPSIMUL_LOAD, OnRecv_A_PVPSIMUL_LOAD);
        table.Register(A_PVPSIMUL_TICKETREFILL, r => Refresh(GProtocol.OnRecv_A_PVPSIMUL_TICKETREFILL(r), RefreshID.RefreshSimul));
        table.Register(A_PVPSIMUL_REROLLENEMY, r => Refresh(GProtocol.OnRecv_A_PVPSIMUL_REROLLENEMY(r), RefreshID.RefreshSimul));
        table.Register(A_PVPSIMUL_ADREFILL, r => Refresh(GProtocol.OnRecv_A_PVPSIMUL_ADREFILL(r), RefreshID.RefreshSimul));
        table.Register(A_PVPSIMUL_MATCHSTART, r => Refresh(GProtocol.OnRecv_A_PVPSIMUL_MATCHSTART(r), RefreshID.RefreshSimul));
        table.Register(A_PVPSIMUL_RECORD, r => Refresh(GProtocol.OnRecv_A_PVPSIMUL_RECORD(r), RefreshID.RefreshRecord));
        // Arguments are evaluated from left to right, so reading the packet has filled the
        // received object before it is passed on to the page, which shows it as the reward.
        table.Register(
            A_PVPSIMUL_MISSIONREWARD,
            r => Refresh(GProtocol.OnRecv_A_PVPSIMUL_MISSIONREWARD(r, out var received), RefreshID.RefreshSimulMission, received)
        );
        table.Register(
            A_PVPSIMUL_PASSREWARD,
            r => Refresh(GProtocol.OnRecv_A_PVPSIMUL_PASSREWARD(r, out var received), RefreshID.RefreshPassReward, received)
        );
        table.Register(
            E_PVPSIMUL_END,
            r => Refresh(GProtocol.OnRecv_E_PVPSIMUL_END(r, out int endSeasonNo), RefreshID.RefreshSimulSeasonStart, endSeasonNo)
        );

        table.Register(A_PVPACTION_LOAD, OnRecv_A_PVPACTION_LOAD);
        table.Register(A_PVPACTION_TICKETREFILL, r => Refresh(GProtocol.OnRecv_A_PVPACTION_TICKETREFILL(r), RefreshID.RefreshAction));
        table.Register(A_PVPACTION_RANKER, r => Refresh(GProtocol.OnRecv_A_PVPACTION_RANKER(r), RefreshID.RefreshAction));
        table.Register(A_PVPACTION_ENTER_Q, r => Refresh(GProtocol.OnRecv_A_PVPACTION_ENTER_Q(r), RefreshID.MatchingStart));
        table.Register(A_PVPACTION_EXIT_Q, OnRecv_A_PVPACTION_EXIT_Q);
        table.Register(A_PVPACTION_RECORD, r => Refresh(GProtocol.OnRecv_A_PVPACTION_RECORD(r), RefreshID.RefreshRecord));
        table.Register(
            E_PVPACTION_END,
            r => Refresh(GProtocol.OnRecv_E_PVPACTION_END(r, out var week), RefreshID.RefreshActionWeekEnd, week)
        );

        table.Register(A_SHOPPRODUCT_LIST, OnRecv_A_SHOPPRODUCT_LIST);
        table.Register(A_SHOPPRODUCT_PURCHASE, OnRecv_A_SHOPPRODUCT_PURCHASE);
        table.Register(A_IAP_PURCHASE, static r => CheckPremiumPass(CProtocol.OnRecv_A_IAP_PURCHASE(r)));
    }

    /// <summary>Refreshes the current page, or tells the user why the request has failed.</summary>
    bool Refresh(Result result, RefreshID refreshID, params object?[] args)
    {
        // A failed result stops here, so the page keeps showing its old state.
        if (!Message.Check(result))
            return false;
        // The return value speaks only for the request; whether the page had a use for the refresh
        // isn't reported.
        scene?.OnRefresh(refreshID, args);
        return true;
    }

    void OnRecv_A_PVPSIMUL_LOAD(PacketReader reader)
    {
        if (Refresh(GProtocol.OnRecv_A_PVPSIMUL_LOAD(reader), RefreshID.RefreshSimul))
            UserLevelUp.OnChecking();
    }

    void OnRecv_A_PVPACTION_LOAD(PacketReader reader)
    {
        if (!Refresh(GProtocol.OnRecv_A_PVPACTION_LOAD(reader, out bool isInQueue), RefreshID.RefreshAction))
            return;
        // The user may still be queued from before. The hub is refreshed first, then the waiting
        // screen opens over it.
        if (isInQueue)
            scene?.OnRefresh(RefreshID.MatchingStart);
        UserLevelUp.OnChecking();
    }

    /// <summary>A refusal means that an opponent was found first; that match goes on.</summary>
    void OnRecv_A_PVPACTION_EXIT_Q(PacketReader reader)
    {
        // The result is read directly and not through Message.Check, so a refusal brings up no
        // message while the match is being set up.
        if (GProtocol.OnRecv_A_PVPACTION_EXIT_Q(reader).isOK)
            scene?.OnRefresh(RefreshID.RefreshAction);
    }

    void OnRecv_A_SHOPPRODUCT_LIST(PacketReader reader)
    {
        // Only the first product is used; an empty list leaves the popup without goods.
        if (Message.Check(GProtocol.OnRecv_A_SHOPPRODUCT_LIST(reader, out var goods)) && goods.Count > 0)
            RefreshPassBuyPopup(goods[0]);
    }

    void OnRecv_A_SHOPPRODUCT_PURCHASE(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_SHOPPRODUCT_PURCHASE(reader, out int uid, out _, out _)))
            return;
        if (ShopManager.Inst.GetGoods(uid) is not { } goods)
            return;
        // The pass must be marked as bought before the refresh below, or the pass popup would be
        // redrawn with its buy button still enabled.
        CheckPremiumPass(goods.mainCategory);
        RefreshPassBuyPopup(goods);
    }

    static void CheckPremiumPass(CategoryType category)
    {
        if (category == CategoryType.PVPPassTicket)
            VersusManager.Inst.simul.seasonPass.SetPassBuy(true);
    }

    void RefreshPassBuyPopup(Shop.GoodsData goods)
    {
        if (goods.mainCategory != CategoryType.PVPPassTicket)
            return;
        // No reward is passed, so the page redraws the pass without a reward popup. That brings
        // the pass to the front, and the buy popup's Apply then moves itself above it or closes.
        scene?.OnRefresh(RefreshID.RefreshPassReward);
        scene?.sceneUI?.GetPopupUI<SimulPassBuyPopupUI>(PopupType.SimulPassBuyPopupUI)?.Apply(goods);
    }

    bool isInRankedHub => scene?.IsEqualSubScene(Page.Action) == true;

    void OnRecv_E_MATCH_SERVER(PacketReader reader)
    {
        // A failure ends quietly: no ticket is taken off and no hand-over begins.
        if (GProtocol.OnRecv_E_MATCH_SERVER(reader).isFailed)
            return;
        // The server has taken a ranked ticket with the pairing, and no answer says so.
        if (isInRankedHub && VersusManager.Inst.action.ticketInfo is var tickets)
            UserInfo.Inst.items.UseItem(tickets.itemTID, tickets.cost);
        handOver.Begin();
    }

    void OnRecv_E_MATCH_DATA(PacketReader reader)
    {
        // Must come before a page change: BreakMatching works only while the ranked hub is
        // current, and the hub's Exit would otherwise find the waiting screen active and break it
        // with the stop flag set.
        BreakMatching();
        if (!handOver.OnRecv_E_MATCH_DATA(reader, out bool activeStartUI))
            return;
        // A fresh match passes through the countdown page, which calls OnStartMatch itself; one
        // that is under way skips it.
        if (activeStartUI)
            scene?.OnChange(Page.MatchStart, true);
        else
            VersusScene.OnStartMatch(isContinue: true);
    }

    void OnHandOverFailed()
    {
        // After refused match data this is the second break in a row, as OnRecv_E_MATCH_DATA has
        // already made one, so breaking must bear repetition.
        BreakMatching();
        scene?.OnChangeSubScene();
    }

    void BreakMatching()
    {
        if (isInRankedHub)
            scene?.OnRefresh(RefreshID.MatchingBreak);
    }
}
