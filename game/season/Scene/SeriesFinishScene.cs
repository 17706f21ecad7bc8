/*
 * Moves the post-season on by a round without a game of the user's, then lets the MatchFinish page
 * simulate and report it.
 */
namespace Season;

/// <summary>A round of the post-season in which the user waits for other series.</summary>
public sealed class SeriesFinishScene(SeasonScene scene) : SubScene(scene, SceneType.SeriesFinish, isRoot: true)
{
    public override void Enter()
    {
        base.Enter();
        if (OnFinishPostSeasonRound())
            return;
        Log.Break("!!!--ERROR--!!! {0}", seasonMgr.seriesType);
        scene.OnBreakSeason(Break.NextRoundError);
    }

    bool OnFinishPostSeasonRound()
    {
        var (bracket, series) = (seasonMgr.postSeason, seasonInfo.nextSeriesType);
        seasonMgr.Reset(series, seasonInfo.nextRoundIndex, matchPlaying: false, isResetStamina: false);
        // The order counts: Reset has moved to the series first, and ApplyNextRound runs only if
        // that series is open and undecided. Otherwise Enter breaks the season.
        if (bracket.IsSeriesEnding(series) || !bracket.IsSeriesEnable(series) || !seasonMgr.ApplyNextRound())
            return false;
        GoTo(Status.MatchFinish, SceneType.MatchFinish);
        return true;
    }
}
