/*
 * Shows the pages before and after a friendly match. The set-up page takes the shared match record
 * at the MatchSetup refresh and draws from it on later ones. The user's choices are checked here
 * and sent to the relay, and the page changes only when the relay's event has updated the record
 * and caused another refresh. The result page reads the match data from the same record, so the
 * record must outlive the match; every way out of it leads to the friend list.
 */
using Friend.UIs;
using Match;
using Net;
using static Net.GProtocol.AX;

namespace Friend;

/// <summary>The set-up of a friendly match, up to its countdown.</summary>
public sealed class FriendMatchStartScene(FriendScene scene) : SubScene<FriendMatchStartSceneUI>(scene, SceneType.MatchStart)
{
    const int onlyHostCanChangeKindText = 4010116,
        onlyYourOwnStarterText = 4010117,
        yourFriendIsntReadyYetText = 4010120,
        cantBeSimulatedNowText = 116000105;

    MatchInfo? fmInfo;

    public override void Enter()
    {
        base.Enter();
        MainTopUI.Hide();
        // Drops the record of an earlier visit. Until MatchSetup brings the new one, refreshes
        // give false and the button handlers that need a record do nothing.
        fmInfo = null;
        if (OpenPanel(isActive: false) is not { } panel)
            return;
        panel.onPlayMatch = FriendScene.OnStartMatch;
        panel.onStartMatch = OnStartMatch;
        panel.onInviteMatch = OnInviteMatch;
        panel.onChangeMatchMode = OnChangeMatchMode;
        panel.onChangeStarter = OnChangeStarter;
    }

    /// <summary>There is no way back from the countdown.</summary>
    public override bool Back()
    {
        if (fmInfo is { state: MatchState.MatchStart })
            return true;
        FriendSceneProtocol.LeaveMatch();
        return false;
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        // Only this refresh fetches the record. The others rely on it being the same object,
        // changed in place by the protocol.
        if (refreshID == RefreshID.MatchSetup)
            fmInfo = friendMgr.matchInfo;
        if (subSceneUI == null || fmInfo == null)
            return false;
        switch (refreshID)
        {
            case RefreshID.MatchSetup:
                subSceneUI.SetActive(true);
                subSceneUI.Apply(fmInfo);
                return true;
            case RefreshID.MatchReady or RefreshID.MatchStart:
                subSceneUI.SetMatchState(fmInfo);
                return true;
            case RefreshID.MatchStarter:
                subSceneUI.SetMatchStarter(fmInfo);
                return true;
            case RefreshID.MatchStyle:
                subSceneUI.SetMatchMode(fmInfo);
                return true;
            default:
                return false;
        }
    }

    void OnChangeMatchMode(MatchMode mode)
    {
        // Choosing the kind that already holds sends nothing, so there is no event to wait for.
        if (fmInfo == null || mode == fmInfo.mode)
            return;
        if (!fmInfo.isHost)
            Toast.Show(onlyHostCanChangeKindText);
        else if (mode == MatchMode._09_Simulation && fmInfo is { isMatchingOk: true, isSingle: false })
            // Only one client can simulate a match: the guest would have nothing to see.
            Toast.Show(cantBeSimulatedNowText);
        else
            OnSend_N_EXERCISE_MATCHSTYLE(Utility.GetPlayStyle(mode), (byte)Utility.GetPlayInning(mode), Utility.GetBallCountRule(mode));
        // The list shows what holds, until the relay has changed it.
        subSceneUI?.SetMatchMode(fmInfo);
    }

    void OnChangeStarter(FieldType side, int index)
    {
        // Without a record the team is null and the choice is dropped, just like a choice of the
        // present starter. Only then is ownership checked, so pressing the other team's present
        // starter shows no toast.
        var team = side == FieldType.Home ? fmInfo?.dataMgr.homeTeam : fmInfo?.dataMgr.awayTeam;
        if (team == null || index == team.starter)
            return;
        // The relay is told the pitcher's card, not his place in the list, so the index must first
        // lead to a pitcher in the lineup.
        if (!team.isUserTeam)
            Toast.Show(onlyYourOwnStarterText);
        else if (team.GetLineupPitcher(index) is { } pitcher)
            OnSend_N_EXERCISE_PITCHER_SELECT(pitcher.cardTID);
        else
            Log.Break("!!!--ERROR--!!!");
    }

    static void OnInviteMatch()
    {
        // No waiting screen keeps the user from pressing again.
        if (!Packet.IsWaiting(PROTOCOL_TYPE_AX.R_EXERCISE_INVITE))
            OnSend_R_EXERCISE_INVITE();
    }

    /// <summary>The host starts; the guest says that he is ready, or takes that back.</summary>
    void OnStartMatch()
    {
        if (fmInfo == null)
            return;
        // The guest's button is a toggle: one who is ready sends 0 to take it back, one who is not
        // sends 1. The host's start needs a ready guest, an offline friend, whose side counts as
        // ready from the outset, or the simulated mode.
        if (!fmInfo.isHost)
            WaitForEvent(OnSend_N_EXERCISE_MATCHREADY((byte)(fmInfo.isAwayReady ? 0 : 1)));
        else if (fmInfo.canStart)
            WaitForEvent(OnSend_N_EXERCISE_MATCHSTART());
        else
        {
            Toast.Show(yourFriendIsntReadyYetText);
            Log.Error("[Match] friendlay match break! : isNonAwayReady");
        }
    }

    /// <summary>The relay's event takes the waiting screen down again.</summary>
    static void WaitForEvent(Result sent)
    {
        // If the sending failed, no event would come to close the waiting screen, so it is not
        // opened.
        if (sent.isOK)
            WaitingUI.Active(true);
    }
}

/// <summary>The pages after a friendly match, which lead back to the friend list.</summary>
public sealed class FriendMatchResultScene(FriendScene scene) : SubScene<Versus.VersusMatchResultSceneUI>(scene, SceneType.MatchResult)
{
    public override void Enter()
    {
        base.Enter();
        // Without a record there is nothing to show, so the page moves on at once instead of
        // leaving the user on an empty screen.
        if (friendMgr.matchInfo is not { } fmInfo)
        {
            Log.Break("!!!--ERROR--!!!");
            OnNextScene();
            return;
        }
        MatchResultPagesUI.PrepareBars();
        if (OpenPanel(isActive: true) is { } panel)
        {
            panel.Apply(fmInfo.dataMgr);
            panel.Begin(() => OnDetailRecord(fmInfo.dataMgr), OnNextScene);
        }
        else
            OnNextScene();
    }

    public override void Exit()
    {
        MainTopUI.Refresh();
        base.Exit();
    }

    public override bool Back()
    {
        // Back turns to the previous result page and does not leave the scene.
        subSceneUI?.OnClickPrevPage();
        return true;
    }

    void OnNextScene() => scene.OnChange(SceneType.FriendList, force: true);

    void OnDetailRecord(DataManager dataMgr) => sceneUI?.ActiveUI<MatchRecordPopupUI>(PopupType.MatchRecordPopupUI)?.Apply(dataMgr);
}
