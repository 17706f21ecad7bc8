/*
 * Shows the bracket and steers the derby from the play button on. The answer to the popup sets the
 * quick flag, then CheckHRDerbyAvailable either gets the user's pairing started, simulates one
 * other pairing or finishes. Server answers arrive in Refresh: HRRoundCheck repeats the check and
 * HRRoundStart enters the match.
 */
using Match;

namespace Season;

/// <summary>The derby's bracket, and the way into the user's pairing.</summary>
public sealed class HRDerbyStartScene(SeasonScene scene) : PanelSubScene<HRDerbyStartSceneUI>(scene, SceneType.HRDerbyStart)
{
    const int completeTitle = 2101107,
        completeText = 115134001;

    static HRDerbyManager hrDerbyMgr => seasonMgr.hrDerbyMgr!;

    public override void Enter()
    {
        base.Enter();
        MainTopUI.Hide();
        OpenPanel()?.Apply(seasonMgr, OnPlayBallEx);
    }

    /// <summary>Asks whether to decide the whole derby at once. Otherwise the user bats.</summary>
    void OnPlayBallEx() =>
        MessagePopupUI.Open(
            MsgType.OkCancel,
            answer =>
            {
                // Stored before the check, since OnEnterMatch reads it, possibly only after a
                // server answer. Cancel doesn't abort: it means that the user bats.
                seasonMgr.SetQuickHRDerby(answer == MsgID.Ok);
                CheckHRDerbyAvailable();
            },
            completeTitle,
            completeText
        );

    void CheckHRDerbyAvailable()
    {
        // Three cases: an open pairing of the user's is played, a settled one lets the next open
        // pairing be simulated, and none at all finishes the derby.
        var own = hrDerbyMgr.GetUserPlayRound();
        if (own is { isResult: false })
        {
            // After a restart only the server knows whether it is a rematch.
            if (own is { isPlaying: true, userMatchCnt: > 0 })
                OnEnterMatch();
            else
                protocol.OnSend_R_HR_MATCHSTART(own);
            return;
        }
        // The computer's pairings of the round come after his.
        var other = own == null ? null : hrDerbyMgr.GetNonResultRound();
        // One pairing is handled for each call. The next follows when the server's answer brings
        // HRRoundCheck.
        if (other == null || !hrDerbyMgr.Simulate(other))
        {
            FinishHRDerby();
            return;
        }
        other.OnResult();
        protocol.OnSend_R_HR_MATCHEND(other);
    }

    void OnEnterMatch()
    {
        // The quick way leaves for the simulation page before any status or match mode is touched.
        if (seasonMgr.isQuickHRDerby)
        {
            scene.OnChange(SceneType.HRDerbySimul, true);
            return;
        }
        // Statuses, game mode and module type are all set before the play scene opens, and
        // OnHRDerbyStart fills the match data it is given.
        seasonMgr.OnStatus(Status.HRDerbyPlaying);
        seasonMgr.OnMatchStatus(true);
        Match.Info.OnMatchMode(GameMode.Season);
        seasonMgr.matchDataMgr.SetModuleType(PlayModuleType.HomerunDerby);
        hrDerbyMgr.OnHRDerbyStart(seasonMgr.matchDataMgr, seasonInfo);
        GamePlayScene.Open();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID == RefreshID.HRRoundCheck)
            CheckHRDerbyAvailable();
        else if (refreshID == RefreshID.HRRoundStart)
            OnEnterMatch();
        return refreshID is RefreshID.HRRoundCheck or RefreshID.HRRoundStart;
    }

    public override bool Back()
    {
        scene.OnChange(SceneType.SeasonMain);
        return true;
    }
}
