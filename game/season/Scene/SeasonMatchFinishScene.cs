/*
 * Settles the games of a round that the user doesn't play. Enter and each MatchFinish refresh run
 * OnNextMatch, which reports one unreported game and waits for its answer to run again. Once none
 * is left and the round is ending, the round's result is applied and scene.OnNextRound takes over.
 */
namespace Season;

/// <summary>Simulates and reports the round's other games, one for each answer.</summary>
public sealed class SeasonMatchFinishScene(SeasonScene scene) : SubScene(scene, SceneType.MatchFinish)
{
    public override void Enter()
    {
        base.Enter();
        HideBars();
        OnNextMatch();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID == RefreshID.MatchFinish)
            OnNextMatch();
        return refreshID == RefreshID.MatchFinish;
    }

    public override bool Back() => true;

    void OnNextMatch()
    {
        var round = seasonMgr.GetMatchPlaying();
        // Simulated only when no game waits for its report and the round isn't ending, so coming
        // back midway goes on reporting.
        if (round?.FindUnreported() == null && !seasonMgr.IsRoundEnding() && seasonMgr.ApplyMatchStart())
            seasonMgr.SimulateMatch(isRandom: false);

        if (round?.FindUnreported() is { } game)
            protocol.SendMatchEnd(game);
        else if (seasonMgr.IsRoundEnding() && seasonMgr.ApplyRoundResult())
            scene.OnNextRound(true);
        else
        {
            Log.Break("!!!--ERROR--!!! : round finish : {0}, Round.No({1})", seasonMgr.seriesType, seasonMgr.roundNumber);
            protocol.request.OfferRetry(OnNextMatch);
        }
    }
}
