namespace Season;

/// <summary>The bracket. The series of one stage run side by side: round r is game r of each that is still open.</summary>
public sealed partial class PostSeason() : Stage(maxOpenSeries)
{
    const int maxOpenSeries = 4;

    public readonly List<PostSeasonSchedule> schedules = new(12);

    /// <summary>The league that has won the all-star game: its champion is the first team of the final. 0 when none has.</summary>
    int allstarWinLeague { get; set; }

    protected override string Name(SeasonManager sMgr) => sMgr.seriesType.ToString();

    public bool Initialize()
    {
        Destroy();
        isValid = true;
        return true;
    }

    public void Destroy()
    {
        schedules.Clear();
        matchPlaying.Clear();
        allstarWinLeague = 0;
        isValid = false;
    }

    public void SetAllStarWinLeague(int league) => allstarWinLeague = league;

    /// <summary>The seeded slots of the bracket, each with the team that the final standings put there.</summary>
    public static List<(PostSeasonSeedData seed, int teamTID)> GetSeeds(TeamRankingEx standings)
    {
        var seeds = new List<(PostSeasonSeedData, int)>();
        foreach (var league in SeasonPostSeasonTBL.GetSeedDataList().GroupBy(static seed => seed.leagueType))
        {
            var entrants = new EntryTeams(league.Key, Config.divisionCount);
            entrants.RefreshRanking(standings, true);
            seeds.AddRange(league.OrderBy(static seed => seed.seedNo).Select((seed, i) => (seed, entrants.GetSeedTeamTID(i + 1))));
        }
        return seeds;
    }

    /// <summary>For a bracket that the server has not seeded.</summary>
    public static void SeedFromStandings(SeasonManager sMgr)
    {
        foreach (var (seed, teamTID) in GetSeeds(sMgr.teamRanking))
            sMgr.teamMgr.FindTeam(teamTID)?.SetSeedNo(seed.seedNo);
    }

    public bool ApplySeries()
    {
        schedules.Clear();
        foreach (var row in Utility.GetPostSeasonMatchList())
            schedules.Add(new(row, allstarWinLeague));
        return schedules.Count > 0;
    }

    public bool ApplySchedules(SeasonManager sMgr) =>
        schedules.TrueForAll(series =>
            series.ApplyMatchSchedule(sMgr) || Log.Fail("PostSeason({0}) match({1}) is error!", series.seriesType, series.seriesMatchNo)
        );

    /// <summary>Moves the winners of the stage before into this one.</summary>
    public bool ApplyNextSeries(SeasonManager sMgr, Series nextSeriesType)
    {
        matchPlaying.RestStaffs();
        return nextSeriesType > Series.PostSeason_S || Of(nextSeriesType - 1).All(series => series.AdjustNextSeries(sMgr)) || Log.Broken();
    }

    public override bool ApplyNextRound(SeasonManager sMgr)
    {
        if (IsSeriesEnding(sMgr.seriesType))
            return Log.Broken();
        var games = new List<MatchInfo>(maxOpenSeries);
        foreach (var series in Open(sMgr.seriesType))
            if (!series.GatherRoundMatches(sMgr.roundNumber, games))
                return Log.Broken();
        return matchPlaying.ApplyNextRound(sMgr.roundNumber, games) || Failed(sMgr, "next-round");
    }

    protected override void OnRoundEnd(SeasonManager sMgr)
    {
        matchPlaying.ApplyRoundResult(sMgr.teamMgr, false);
        foreach (var series in Open(sMgr.seriesType))
            series.RefreshSeries(sMgr);
    }

    IEnumerable<PostSeasonSchedule> Of(Series type) => schedules.Where(series => series.seriesType == type);

    IEnumerable<PostSeasonSchedule> Open(Series type) => Of(type).Where(static series => !series.isSeriesEnding);

    /// <summary>The first round of a stage that still has a game to be played.</summary>
    public int GetOpenRoundIndex(Series type) => Open(type).Select(static series => series.playedCount).DefaultIfEmpty().Min();

    public bool IsSeriesEnding(Series type) => !Open(type).Any();

    public bool IsSeriesEnable(Series type) => Of(type).All(static series => series.isSeriesEnable);

    public PostSeasonSchedule? FindScheduleByMatchNo(Series type, int matchNo) =>
        Of(type).FirstOrDefault(series => series.seriesMatchNo == matchNo);

    public PostSeasonSchedule? FindScheduleByUserMatch(Series type) => Of(type).FirstOrDefault(static series => series.isUserMatch);

    // Nothing in the game uses these.

    public PostSeasonSchedule? FindScheduleByMatchTeam(Series type, int awayTeamTID, int homeTeamTID) =>
        Of(type).FirstOrDefault(series => series.firstTeamTID == awayTeamTID || series.firstTeamTID == homeTeamTID);

    /// <summary>0 while the series is undecided.</summary>
    public int GetTeamTIDByResult(Series series, int matchNo, bool isWinner)
    {
        var found = FindScheduleByMatchNo(series, matchNo);
        return (isWinner ? found?.winTeamTID : found?.loseTeamTID) ?? 0;
    }

    public bool GatherResultMatches(Series type, int startRoundIndex, List<MatchInfo> matches)
    {
        foreach (var series in Of(type))
            series.GatherResultMatches(startRoundIndex, matches);
        return matches.Count > 0;
    }

    public bool GatherDisplayMatches(Series type, List<MatchInfo> matches) =>
        (Of(type).All(series => series.GatherDisplayMatches(matches)) || Log.Broken()) && matches.Count > 0;

    public bool GatherDisplayMatches(Series type, int roundNumber, List<MatchInfo> matches)
    {
        foreach (var series in Of(type))
            series.GatherRoundMatches(roundNumber, matches);
        return matches.Count > 0;
    }
}
