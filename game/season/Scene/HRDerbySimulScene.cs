/*
 * Runs the derby without play, in a loop that goes through the server. OnStartDerby takes one open
 * pairing, and the answer comes back through Refresh, which calls it again. This ends when no
 * pairing is open or one cannot be simulated.
 */
namespace Season;

/// <summary>Simulates and reports the derby's pairings, one for each answer.</summary>
public sealed class HRDerbySimulScene(SeasonScene scene) : SubScene(scene, SceneType.HRDerbySimul)
{
    const float reportedSeconds = 60;

    static HRDerbyManager hrDerbyMgr => seasonMgr.hrDerbyMgr!;

    public override void Enter()
    {
        base.Enter();
        HideBars();
        OnStartDerby();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID is not (RefreshID.HRRoundCheck or RefreshID.HRRoundStart))
            return false;
        OnStartDerby();
        return true;
    }

    public override bool Back() => true;

    /// <summary>Takes the next open pairing. The user's is first started on the server.</summary>
    void OnStartDerby()
    {
        // A user pairing that isn't playing yet is only announced here. It is simulated on the
        // next pass, once isPlaying is set.
        var pairing = hrDerbyMgr.GetNonResultRound();
        if (pairing is { isUserCtrl: true, isPlaying: false })
            protocol.OnSend_R_HR_MATCHSTART(pairing);
        else if (pairing != null && hrDerbyMgr.Simulate(pairing))
            OnEndDerby(pairing);
        else
            FinishHRDerby();
    }

    void OnEndDerby(Match.HRDerbyRound pairing)
    {
        // The user's pairing sends a play report before its end, always with the same
        // reportedSeconds, however long the simulation took.
        if (pairing.isUserCtrl)
            Net.GProtocol.GX.OnSend_N_HR_MATCHPLAY(reportedSeconds, pairing);
        pairing.OnResult();
        protocol.OnSend_R_HR_MATCHEND(pairing);
    }
}
