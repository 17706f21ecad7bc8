/*
 * Ends the season in one of two ways when entered. If the series is already SeasonEnd, it goes
 * straight to the result page. Otherwise it seeds a bracket if there is none, plays out each stage
 * that is still open and reports the end of the post-season to the server.
 */
namespace Season;

/// <summary>The user's season is over: says how it ended, and decides the series that are left.</summary>
public sealed class SeasonFinishScene(SeasonScene scene) : SubScene(scene, SceneType.SeasonFinish, isRoot: true)
{
    /// <summary>
    /// The text IDs between these two belong to the places: place 1 gives 2112921 and place 5 gives
    /// 2112917, so the IDs must stay consecutive.
    /// </summary>
    const int missedText = 2112916,
        championText = 2112921;

    public override void Enter()
    {
        base.Enter();
        seasonMgr.OnStatus(Status.Result);
        if (seasonMgr.seriesType == Series.SeasonEnd)
        {
            OnFailedPostSeason();
            return;
        }
        // One text for each place, from the fifth up to the champion's.
        if (seasonMgr.seriesType.IsPostSeason())
            Toast(championText + 1 - seasonInfo.seriesRankNo);
        OnFinishPostSeason();
    }

    public override bool Back() => true;

    void OnFailedPostSeason()
    {
        // The text about missing out is shown only at a difficulty that has a post-season at all.
        if (SeasonDifficultyTBL.GetData(seasonMgr.difficulty) is { isPostSeason: true })
            Toast(missedText);
        OnFinishSeason();
    }

    void OnFinishSeason() => GoTo(Status.Result, SceneType.SeasonResult);

    void OnFinishPostSeason()
    {
        if (!seasonMgr.postSeason.isValid)
        {
            // The standings get unique places before they seed the bracket, and the season is
            // reset to the first stage before the bracket is applied.
            seasonMgr.teamRanking.ApplyUniqueRank();
            PostSeason.SeedFromStandings(seasonMgr);
            seasonMgr.Reset(Series.PostSeason_C, 0, matchPlaying: false, isResetStamina: false);
            if (!seasonMgr.ApplyPostSeason())
                Log.Broken();
        }
        // Relies on the stages having consecutive values in playing order. A stage that fails is
        // logged, and the end is still reported.
        for (var series = Series.PostSeason_C; series <= Series.PostSeason_S; series++)
            if (!OnResultSeries(series, isRandom: true))
                Log.Broken();
        OnSeasonResult();
    }

    void OnSeasonResult()
    {
        seasonMgr.Reset(Series.SeriesResult, 0, matchPlaying: false, isResetStamina: false);
        protocol.OnSend_R_POSTSEASON_END();
    }

    /// <summary>Plays a stage out from its first open round.</summary>
    static bool OnResultSeries(Series series, bool isRandom)
    {
        var bracket = seasonMgr.postSeason;
        // A stage that isn't open yet is set up first. If that fails, there is nothing to play.
        if (!bracket.IsSeriesEnable(series) && !seasonMgr.ApplyNextSeries(series))
            return false;
        // Each pass resets the season to the next open round, then sets it up, finishes it and
        // applies its result. The first step that fails ends the loop, which could otherwise
        // repeat the same round forever.
        while (!bracket.IsSeriesEnding(series))
        {
            seasonMgr.Reset(series, bracket.GetOpenRoundIndex(series), matchPlaying: false, isResetStamina: false);
            if (!seasonMgr.ApplyNextRound() || !seasonMgr.ApplyRoundFinish(false, isRandom) || !seasonMgr.ApplyRoundResult())
                return false;
        }
        return true;
    }
}
