/*
 * Closes the derby in two pages. The first simulates every pairing without a result and then
 * reports the end to the server, or resets the season if there is no derby or a simulation fails.
 * The second shows the result, and its button clears the match data and moves the season on.
 */
namespace Season;

/// <summary>The user's part in the derby is over: decides the pairings that are left and reports the end.</summary>
public sealed class HRDerbyFinishScene(SeasonScene scene) : SubScene(scene, SceneType.HRDerbyFinish)
{
    public override void Enter()
    {
        base.Enter();
        if (seasonMgr.hrDerbyMgr is { } derby && OnFinish(derby))
            protocol.OnSend_R_HR_END();
        else
        {
            Log.Break("[HR] !!!--ERROR--!!! : {0}", "SeasonHRDerbyFinishScene");
            scene.OnResetSeason();
        }
    }

    public override bool Back() => true;

    static bool OnFinish(HRDerbyManager derby)
    {
        // Where is lazy, so isResult is tested as each pairing is reached, after the earlier ones
        // were settled. OnResult comes before SetPlayer, which is handed the settled pairing.
        foreach (var pairing in derby.rounds.rounds.Where(static pairing => !pairing.isResult))
        {
            if (!derby.Simulate(pairing))
                return false;
            pairing.OnResult();
            derby.rounds.SetPlayer(pairing);
        }
        return true;
    }
}

public sealed class HRDerbyResultScene(SeasonScene scene) : PanelSubScene<HRDerbyResultSceneUI>(scene, SceneType.HRDerbyResult)
{
    public override void Enter()
    {
        base.Enter();
        MainTopUI.Hide();
        OpenPanel()?.Apply(seasonMgr, OnNextPage);
    }

    public override bool Back() => true;

    void OnNextPage()
    {
        // The derby's match data is gone and the module type refreshed before the next round is
        // set up.
        seasonMgr.matchDataMgr.Destroy();
        seasonMgr.matchDataMgr.RefreshModuleType();
        scene.OnNextRound(true);
    }
}
