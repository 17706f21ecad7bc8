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
        OnNextPairing();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID is not (RefreshID.HRRoundCheck or RefreshID.HRRoundStart))
            return false;
        OnNextPairing();
        return true;
    }

    public override bool Back() => true;

    void OnNextPairing()
    {
        var pairing = hrDerbyMgr.GetNonResultRound();
        if (pairing is { isUserCtrl: true, isPlaying: false })
            protocol.OnSend_R_HR_MATCHSTART(pairing);
        else if (pairing != null && hrDerbyMgr.Simulate(pairing))
        {
            if (pairing.isUserCtrl)
                Net.GProtocol.GX.OnSend_N_HR_MATCHPLAY(reportedSeconds, pairing);
            pairing.OnResult();
            protocol.OnSend_R_HR_MATCHEND(pairing);
        }
        else
            GoTo(Status.HRDerbyFinish, SceneType.HRDerbyFinish);
    }
}
