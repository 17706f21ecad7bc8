/*
 * Sends the one request that fits the current loading status and does nothing more. The status
 * isn't changed here, so each further step needs the status to move on and the page to be entered
 * again.
 */
namespace Season;

/// <summary>Entered once for each step of loading the season.</summary>
public sealed class SeasonLoadScene(SeasonScene scene) : SubScene(scene, SceneType.SeasonLoad, isRoot: true)
{
    public override void Enter()
    {
        base.Enter();
        OnLoading();
    }

    public override bool Back() => true;

    void OnLoading()
    {
        switch (seasonMgr.status)
        {
            case Status.Load_Info:
                protocol.OnSend_R_SEASON_LOAD();
                break;
            case Status.Load_Pitcher:
                protocol.OnSend_R_SEASON_LOAD_PITCHER();
                break;
            case Status.Load_Batter:
                protocol.OnSend_R_SEASON_LOAD_BATTER();
                break;
            case Status.Load_Round:
                protocol.OnSend_R_SEASON_LOAD_ROUND();
                break;
            // Must stand before the plain case: during the pennant race there is no bracket to
            // load, so the season goes on without a request.
            case Status.Load_RoundPS when seasonMgr.isPennantRace:
                scene.OnNextRound(false);
                break;
            case Status.Load_RoundPS:
                protocol.OnSend_R_POSTSEASON_LOAD();
                break;
            // Any other status is logged and nothing is sent.
            default:
                Log.Break("!!!--ERROR--!!! : {0}", seasonMgr.status);
                break;
        }
    }
}
