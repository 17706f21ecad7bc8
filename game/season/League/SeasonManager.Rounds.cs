using Match;
using Season;

partial class SeasonManager
{
    /// <summary>Null while no games are played.</summary>
    Stage? stage =>
        seriesType == Series.PennantRace ? pennantRace
        : seriesType.IsPostSeason() ? postSeason
        : null;

    /// <summary>Notes what the server has announced for after this round.</summary>
    public bool Next(Series type, int round)
    {
        seasonInfo.Next(type, round);
        return true;
    }

    /// <summary>Moves to a stage and a round index, and sets a new stage up.</summary>
    public bool Reset(Series type, int round, bool matchPlaying, bool isResetStamina)
    {
        bool isNewStage = type != seriesType;
        seasonInfo.Reset(type, round, matchPlaying);
        if (isNewStage)
        {
            if (!pennantRace.isValid && type is Series.PennantRace or Series.PennantResult)
                InitPennantRace();
            else if (type is >= Series.PostSeason_C and <= Series.SeriesResult && !postSeason.isValid)
                InitPostSeason();
            if (isResetStamina)
                Season.Utility.ResetStaminaAtUserPlayers();
        }
        matchDataMgr.SetSeiresType(type);
        matchDataMgr.isFinalSeriesDecidedBy = IsFinalSeriesDecidedBy;
        return true;
    }

    public void Reset(int round) => seasonInfo.Reset(round);

    public bool Result(int psSeriesRankNo)
    {
        seasonInfo.Result(psSeriesRankNo);
        return true;
    }

    public MatchPlaying? GetMatchPlaying() => seriesType == Series.PennantResult ? pennantRace.matchPlaying : stage?.matchPlaying;

    public bool ApplyNextRound() => stage?.ApplyNextRound(this) ?? false;

    public bool ApplyMatchStart() => stage?.ApplyMatchStart(this) ?? false;

    public bool ApplyMatchResult() => stage?.ApplyMatchResult(this) ?? false;

    public bool IsRoundEnding() => stage?.matchPlaying.IsRoundEnd() ?? false;

    public bool ApplyRoundResult()
    {
        if (seriesType == Series.PennantRace)
        {
            playerRecRankingEx.ClearPlayerRecRanking();
            playerPosRankingEx.ClearPlayerPosRanking();
            playerAwardMgr.ClearPlayerAwards();
        }
        return stage?.ApplyRoundResult(this) ?? false;
    }

    /// <summary>Plays out the round without the server.</summary>
    public bool ApplyRoundFinish(bool isUserMatch, bool isRandom)
    {
        if (isUserMatch && !ApplyMatchResult())
            return Season.Log.Fail("match({0}) result failed!", matchDataMgr.gameNo);
        while (ApplyMatchStart())
            if (!SimulateMatch(isRandom))
                return false;
        return true;
    }

    /// <summary>Simulates the game that is set up and takes its result back.</summary>
    public bool SimulateMatch(bool isRandom)
    {
        if (!Season.Utility.ApplySimulationEx(matchDataMgr, isRandom))
            return Season.Log.Fail("match({0}) simulation error!", matchDataMgr.gameNo);
        return ApplyMatchResult() || Season.Log.Fail("match({0}) simulation result failed!", matchDataMgr.gameNo);
    }

    /// <summary>Builds the bracket from the teams' seed numbers.</summary>
    public bool ApplyPostSeason()
    {
        if (!postSeason.isValid)
            Season.Log.Broken();
        if (!postSeason.ApplySeries())
            return Season.Log.Fail("post-season-series is failed!!");
        return postSeason.ApplySchedules(this) || Season.Log.Fail("post-season-schedules is failed!!");
    }

    public bool ApplyNextSeries(Series nextSeries)
    {
        if (!postSeason.isValid)
            Season.Log.Broken();
        return postSeason.ApplyNextSeries(this, nextSeries) || Season.Log.Fail("next {0} is failed!!", nextSeries);
    }

    /// <summary>The user's game of the current round; on its day, the all-star game.</summary>
    public MatchPlay? GetUserMatchPlay() =>
        GetMatchPlaying() is { } round ? round.FindAllStarMatchPlay() ?? round.FindMatchPlayByTeamTID(userTeamTID) : null;

    public int GetUserMatchPlayNo() => GetUserMatchPlay()?.gameNo ?? 0;

    public MatchSchedule? GetMatchSchedule(int matchNo) => GetMatchSchedule(seriesType, matchNo);

    MatchSchedule? GetMatchSchedule(Series type, int matchNo) =>
        type == Series.PennantRace ? pennantRace.matchSchedule : postSeason.FindScheduleByMatchNo(type, matchNo)?.matchSchedule;

    /// <summary>Notes whether the user's game can decide its series, and for whom.</summary>
    public void OnSeriesFinalMatch()
    {
        if (postSeason.FindScheduleByUserMatch(seriesType) is not { } series || GetUserMatchPlay() is not { } game)
            return;
        bool awayCanWin = series.GetTeamWinCount(game.awayTeamTID) + 1 == series.maxWinCount;
        bool homeCanWin = series.GetTeamWinCount(game.homeTeamTID) + 1 == series.maxWinCount;
        if (!awayCanWin && !homeCanWin)
            return;
        var side = (awayCanWin, homeCanWin) switch
        {
            (true, true) => FieldType.Max,
            (true, false) => FieldType.Away,
            _ => FieldType.Home,
        };
        seasonInfo.OnSeriesFinalMatch(side, seriesType == Series.PostSeason_S);
    }

    /// <summary>Whether the running game, ending with this score, decides the final series.</summary>
    public bool IsFinalSeriesDecidedBy(int awayScore, int homeScore) =>
        seasonInfo.isSeasonChampMatch && seasonInfo.IsSeriesFinalMatch(awayScore, homeScore);

    /// <summary>The match scene is about to give way to the season's.</summary>
    public void OnMatchSceneEnd(bool isHomerunDerby) => OnStatus(isHomerunDerby ? Status.HRDerbyFinish : Status.MatchResult);
}
