/*
 * Leads a friendly match from its creation to the countdown. The server names the relay, the
 * hand-over connects and logs in, and the match data then yields the shared record and opens the
 * set-up page. From there on, each relay event first updates that record and then refreshes the
 * page, which draws only what the record says. A match being continued skips the set-up and goes
 * straight to play. Leaving cuts the connection and clears the record, after which most late
 * events are dropped.
 */
using Friend;
using Match;
using Net;
using static Net.GProtocol;
using MatchInfo = Friend.MatchInfo;
using Page = Friend.SceneType;
using Rules = Friend.Utility;

// A friendly match: the way to the relay, the invitation and the set-up.
partial class FriendSceneProtocol
{
    const int hostHasLeftText = 4010121,
        teamCantBeLoadedText = 4010122,
        yourFriendHasJoinedText = 4010123,
        youHaveJoinedText = 4010124,
        gameCantBeSetUpText = 4010125,
        yourFriendHasLeftText = 4010126,
        invitationIsDeclinedText = 4010208,
        friendCantPlayText = 4010209,
        cantBeContinuedText = 116000106;

    /// <summary>
    /// Null until RegisterMatchActions has run, so that must come before any connection is begun.
    /// </summary>
    RelayHandOver handOver = null!;

    /// <summary>The match that comes has been set up already, even if its first pitch was never thrown.</summary>
    bool isContinuing;

    void RegisterMatchActions(PacketHandlerEx table)
    {
        // Created before the table is filled, because one of its own methods is registered as a
        // handler below.
        handOver = new(scene!, OnHandOverFailed);
        table.Register(PROTOCOL_TYPE.A_EXERCISE_MATCH_CREATE, OnRecv_A_EXERCISE_MATCH_CREATE);
        table.Register(PROTOCOL_TYPE.E_MATCH_SERVER, OnRecv_E_MATCH_SERVER);
        table.Register(PROTOCOL_TYPE_AX.A_ACCOUNT_LOGIN, handOver.OnRecv_A_ACCOUNT_LOGIN);
        table.Register(PROTOCOL_TYPE_AX.E_USER_STATUS, OnRecv_E_USER_STATUS);
        table.Register(PROTOCOL_TYPE_AX.E_MATCH_DATA, OnRecv_E_MATCH_DATA);
        table.Register(PROTOCOL_TYPE_AX.E_MATCH_STATUS, static r => AX.OnRecv_E_MATCH_STATUS_(r, out _));
        table.Register(PROTOCOL_TYPE_AX.A_EXERCISE_INVITE, OnRecv_A_EXERCISE_INVITE);
        table.Register(PROTOCOL_TYPE_AX.E_EXERCISE_INVITE_REFUSE, OnRecv_E_EXERCISE_INVITE_REFUSE);
        table.Register(PROTOCOL_TYPE_AX.E_EXERCISE_PITCHER_SELECT, OnRecv_E_EXERCISE_PITCHER_SELECT);
        table.Register(PROTOCOL_TYPE_AX.E_EXERCISE_MATCHSTYLE, OnRecv_E_EXERCISE_MATCHSTYLE);
        table.Register(PROTOCOL_TYPE_AX.E_EXERCISE_MATCHREADY, OnRecv_E_EXERCISE_MATCHREADY);
        table.Register(PROTOCOL_TYPE_AX.E_EXERCISE_MATCHSTART, OnRecv_E_EXERCISE_MATCHSTART);
    }

    public void OnConnectAServer()
    {
        // With the old record gone, the next match data builds a new one instead of carrying over
        // the last friend and his ready state.
        friendMgr.SetMatch(null);
        handOver.Begin();
    }

    public static void LeaveMatch()
    {
        netMgr.Disconnect(SERVER_TYPE.ASERVER);
        // Its answer won't come any more, and its lock would keep the next match from inviting anybody.
        Packet.Unlock(PROTOCOL_TYPE_AX.R_EXERCISE_INVITE);
        friendMgr.SetMatch(null);
    }

    /// <summary>A guest would be left on an empty set-up page.</summary>
    void OnHandOverFailed() => scene?.OnChange(Page.FriendList);

    void OnContinueAnswered(MsgID answer)
    {
        // Continuing needs both the user's Ok and a packet that was really sent. In every other
        // case the flag falls back to false, and no relay is expected.
        isContinuing = answer == MsgID.Ok && GX.OnSend_N_EXERCISE_MATCH_CONTINUE().isOK;
        if (isContinuing)
            handOver.Expect();
    }

    /// <summary>The record of the match that an event is about; it must be there.</summary>
    static MatchInfo? ExpectMatch()
    {
        if (friendMgr.matchInfo == null)
            Friend.Log.Break("!!!--ERROR--!!!");
        return friendMgr.matchInfo;
    }

    /// <summary>Like <see cref="Message.Check"/>, with a toast for the results that have no text of their own.</summary>
    static bool Check(Result result, int toastTID, float seconds = 0)
    {
        // A success or a result with its own alert goes to Message.Check; only the rest get the
        // toast given by the caller.
        if (result.isOK || Message.IsAlert(result))
            return Message.Check(result);
        Toast.Show(toastTID, seconds);
        return false;
    }

    void OnRecv_A_EXERCISE_MATCH_CREATE(PacketReader reader)
    {
        // Reset before the result is looked at. A flag left from a continued match would send this
        // one past its set-up page.
        isContinuing = false;
        if (!Check(GX.OnRecv_A_EXERCISE_MATCH_CREATE(reader), gameCantBeSetUpText))
            friendMgr.SetMatch(null);
    }

    void OnRecv_E_MATCH_SERVER(PacketReader reader)
    {
        if (Check(GProtocol.OnRecv_E_MATCH_SERVER(reader), cantBeContinuedText))
            OnConnectAServer();
        else
            handOver.End();
    }

    /// <summary>The relay sends the data again when the match becomes a simulated one or stops being one; the record then stays.</summary>
    void OnRecv_E_MATCH_DATA(PacketReader reader)
    {
        // Nothing below runs unless the hand-over accepts the packet; it also tells whether the
        // set-up page is due.
        if (!handOver.OnRecv_E_MATCH_DATA(reader, out bool activeStartUI))
            return;
        if (!Rules.BuildFromMatchData(out var built))
        {
            LeaveMatch();
            AppScene.Back();
            ToastPopupUI.Open(teamCantBeLoadedText, Toast.noticeSeconds, isActiveBlock: true);
            return;
        }
        // A record that exists is kept, with its ready state and progress. Only its mode is read
        // again, since a switch to or from simulation is what makes the data come twice.
        var fmInfo = friendMgr.matchInfo ?? built;
        fmInfo.SetMatchMode(Rules.GetMatchMode(fmInfo.dataMgr.setInfo));
        friendMgr.SetMatch(fmInfo);
        if (activeStartUI && !isContinuing)
        {
            // The page comes first: entering it sets its record to null, and the refresh after it
            // fills that in again. The other way round, the page would stay hidden.
            scene?.OnChange(Page.MatchStart);
            scene?.OnRefresh(RefreshID.MatchSetup);
        }
        else
            FriendScene.OnStartMatch();
    }

    void OnRecv_E_USER_STATUS(PacketReader reader)
    {
        AX.OnRecv_E_USER_STATUS_(reader, out var status);
        var (away, home) = status;
        // Once the countdown has begun, or when a match is continued, comings and goings no longer
        // touch the set-up.
        if (friendMgr.matchInfo is not { isStarting: false } fmInfo || isContinuing)
            return;
        // The host is tested first, so if both sides are gone the match is given up instead of
        // waiting for another guest.
        if (home == MatchPlayerStatus.Disconnect)
        {
            AppScene.Back();
            Toast.Notice(hostHasLeftText);
            LeaveMatch();
        }
        else if (away == MatchPlayerStatus.Disconnect)
        {
            OnGuestChanged(fmInfo, MatchState.Matching);
            if (fmInfo.isHost)
                Toast.Notice(yourFriendHasLeftText);
        }
        else if (away == MatchPlayerStatus.Init && home == MatchPlayerStatus.Init)
        {
            // Joining makes the match ready to be set up, not the guest: he must still say that he
            // is ready before the host can start a match that is not simulated.
            OnGuestChanged(fmInfo, MatchState.MatchReady);
            Toast.Notice(fmInfo.isHost ? yourFriendHasJoinedText : youHaveJoinedText);
        }
    }

    void OnGuestChanged(MatchInfo fmInfo, MatchState state)
    {
        FriendMatchingUI.Close();
        // Cleared on leaving and on joining alike. Otherwise a guest who was ready and left would
        // let the host start at once with the next one.
        fmInfo.SetAwayReady(false);
        fmInfo.SetMatchState(state);
        scene?.OnRefresh(RefreshID.MatchReady);
    }

    static void OnRecv_A_EXERCISE_INVITE(PacketReader reader)
    {
        if (
            !Check(AX.OnRecv_A_EXERCISE_INVITE(reader), friendCantPlayText, Toast.longSeconds)
            || ExpectMatch() is not { mode: var mode } fmInfo
        )
            return;
        FriendMatchingUI.Open(
            isRecv: false,
            fmInfo.friend,
            Rules.GetBallCountRule(mode),
            Rules.GetPlayInning(mode),
            static _ => AX.OnSend_N_EXERCISE_INVITE_CANCEL()
        );
    }

    static void OnRecv_E_EXERCISE_INVITE_REFUSE(PacketReader reader)
    {
        AX.OnRecv_E_EXERCISE_INVITE_REFUSE(reader, out int refuseType);
        FriendMatchingUI.Close();
        // Only a refusal by the friend himself is called declined; other reasons say that he
        // cannot play.
        if (refuseType == refusedByUser)
            Toast.Show(invitationIsDeclinedText);
        else
            Toast.Show(friendCantPlayText, Toast.longSeconds);
    }

    void OnRecv_E_EXERCISE_PITCHER_SELECT(PacketReader reader)
    {
        Message.Check(AX.OnRecv_E_EXERCISE_PITCHER_SELECT(reader));
        // After a refusal the list still shows the one that was wished for.
        if (ExpectMatch() != null)
            scene?.OnRefresh(RefreshID.MatchStarter);
    }

    void OnRecv_E_EXERCISE_MATCHSTYLE(PacketReader reader)
    {
        if (!Message.Check(AX.OnRecv_E_EXERCISE_MATCHSTYLE(reader)) || ExpectMatch() is not { } fmInfo)
            return;
        // Read after the packet has been handled, so that the mode follows the match settings and
        // not the user's wish.
        fmInfo.SetMatchMode(Rules.GetMatchMode(fmInfo.dataMgr.setInfo));
        scene?.OnRefresh(RefreshID.MatchStyle);
    }

    void OnRecv_E_EXERCISE_MATCHREADY(PacketReader reader)
    {
        // A missing record is no error here, unlike in ExpectMatch: the event is simply dropped.
        if (friendMgr.matchInfo is not { } fmInfo)
            return;
        // Only the guest waits for this event. The host may be waiting for his start, and that
        // screen must stay. Closing comes before the check, so a refusal does not leave the guest
        // locked.
        if (!fmInfo.isHost)
            WaitingUI.Active(false);
        var result = AX.OnRecv_E_EXERCISE_MATCHREADY(reader, out bool isReady);
        // A guest may take his Ready back just as the host starts. The server refuses that, and the countdown shows him why.
        if (fmInfo.isStarting || !Message.Check(result))
            return;
        fmInfo.SetAwayReady(isReady);
        scene?.OnRefresh(RefreshID.MatchReady);
    }

    void OnRecv_E_EXERCISE_MATCHSTART(PacketReader reader)
    {
        if (friendMgr.matchInfo is not { } fmInfo)
            return;
        // The mirror case: only the host waits for the start, and his screen closes even if it was
        // refused.
        if (fmInfo.isHost)
            WaitingUI.Active(false);
        if (!Message.Check(AX.OnRecv_E_EXERCISE_MATCHSTART(reader)))
            return;
        fmInfo.SetHomeReady(true);
        // Set before the refresh, which draws from it. From here on the page refuses to go back,
        // and changes in the guest's status are ignored.
        fmInfo.SetMatchState(MatchState.MatchStart);
        scene?.OnRefresh(RefreshID.MatchStart);
    }
}
