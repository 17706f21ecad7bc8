/*
 * Chooses how the user's game begins: a game in progress is loaded from the server, a quick one
 * goes to the simulation page, and any other is requested as new. The match data that follow come
 * back through Refresh, which opens the game scene or, when the game is already over, the result
 * page.
 */
using Match;

namespace Season;

/// <summary>Asks the server for the user's game, new or left off, and hands over to the match scene.</summary>
public sealed class SeasonMatchStartScene(SeasonScene scene) : SubScene(scene, SceneType.MatchStart)
{
    public override void Enter()
    {
        base.Enter();
        MainTopUI.Hide();
        OnSendMatchStart();
    }

    void OnSendMatchStart()
    {
        // Tested before the play style, so a game already in progress is loaded even when the
        // style is set to quick.
        if (seasonInfo.isMatchPlaying)
            protocol.OnSend_R_SEASON_MATCHLOAD();
        else if (seasonMgr.isQuickPlayStyle)
            scene.OnChange(SceneType.MatchSimul);
        else
            protocol.SendMatchStart(seasonMgr.GetUserMatchPlayNo(), seasonMgr.playStyle, seasonMgr.passInning);
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID is not (RefreshID.MatchStart or RefreshID.MatchResult))
            return false;
        seasonMgr.OnMatchStatus(true);
        if (refreshID == RefreshID.MatchStart)
            OnGoToStartMatch();
        else
            OnMatchIsOver();
        return true;
    }

    static void OnGoToStartMatch()
    {
        seasonMgr.OnSeriesFinalMatch();
        GamePlayScene.Open();
    }

    void OnMatchIsOver()
    {
        Net.GProtocol.GX.OnSend_N_USER_STATUS(MatchPlayerStatus.Init);
        GoTo(Status.MatchResult, SceneType.MatchResult);
    }

    public override bool Back()
    {
        scene.OnChange(SceneType.SeasonMain);
        return true;
    }
}
