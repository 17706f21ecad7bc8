/*
 * Builds the regular season's schedule from the difficulty's table and plays it round by round.
 * Initialize turns the rows into MatchInfo objects, ApplyNextRound hands the current round's games
 * to the inherited matchPlaying, and OnRoundEnd carries their results into the teams and then the
 * ranking. The schedule and matchPlaying share the same MatchInfo objects, so a score applied to a
 * round shows in the schedule at once.
 */
namespace Season;

/// <summary>The regular season.</summary>
public sealed class PennantRace() : Stage(Config.dayMaxMatchCount)
{
    public MatchSchedule matchSchedule { get; } = new(0);

    /// <summary>The regular games of the user's team.</summary>
    public int maxUserMatchCount { get; private set; }

    /// <summary>0 when the schedule has none.</summary>
    int hrDerbyRoundNumber { get; set; }
    int allStarRoundNumber { get; set; }

    public int maxRoundNumber => matchSchedule.maxRoundNo;

    /// <summary>Every team plays as many games as the user's.</summary>
    public int maxMatchCount => maxUserMatchCount;

    protected override string Name(SeasonManager sMgr) => "pennant-race";

    public bool Initialize(SeasonManager sMgr, int dayMaxMatchCount)
    {
        isValid = InitSeasonSchedule(sMgr.seasonInfo, dayMaxMatchCount);
        return isValid || Log.Broken("pennant-race schedule initialize failed!");
    }

    bool InitSeasonSchedule(Info sInfo, int roundMatchCount)
    {
        // Without a table for the difficulty, the old schedule is left as it was.
        if (SeasonDifficultyTBL.GetMatchList(sInfo.difficulty) is not { } rows)
            return false;
        matchSchedule.Reset(rows.Count);
        maxUserMatchCount = hrDerbyRoundNumber = allStarRoundNumber = 0;
        var (round, roundMatch) = (0, 0);
        foreach (var row in rows)
        {
            // Numbers games within their round and starts over when the round changes: rounds 1,
            // 1, 2 give 1, 2, 1. Rows of a round must therefore stand together.
            roundMatch = row.round == round ? roundMatch + 1 : 1;
            round = row.round;
            var (away, home) = (row.awayTeamTID, row.homeTeamTID);
            bool isUser = sInfo.IsUserSeasonTeam(away) || sInfo.IsUserSeasonTeam(home);
            int stadium = Manage.Utility.GetStadiumTIDFromTeamTID(home);
            matchSchedule.Add(new(row.matchNo, round, roundMatch, TypeOf(row), row.info.date, away, home, isUser, stadium));
            // Only regular games count here, so a derby or all-star row never raises the user's
            // total.
            if (row.type == SeasonScheduleData.Type.Regular && isUser)
                maxUserMatchCount++;
            else if (row.type == SeasonScheduleData.Type.Homerun)
                hrDerbyRoundNumber = round;
            else if (row.type == SeasonScheduleData.Type.AllStar)
                allStarRoundNumber = round;
        }
        // Sorting comes first, because AdjustMatchNo numbers the user's games in list order.
        matchSchedule.Sort();
        matchSchedule.AdjustMatchNo();
        matchPlaying.Reset(roundMatchCount);
        return matchSchedule.matchCount > 0;
    }

    static MatchInfo.Type TypeOf(SeasonScheduleData.Match row) =>
        row.type switch
        {
            SeasonScheduleData.Type.AllStar => MatchInfo.Type.AS,
            SeasonScheduleData.Type.Homerun => MatchInfo.Type.HR,
            _ => MatchInfo.Type.RS,
        };

    public void Destroy()
    {
        matchSchedule.Clear();
        // Clears the staffs' stamina too, which the Reset in InitSeasonSchedule does not.
        matchPlaying.Clear();
        isValid = false;
    }

    public override bool ApplyNextRound(SeasonManager sMgr)
    {
        var games = new List<MatchInfo>(Config.dayMaxMatchCount);
        matchSchedule.GatherRoundMatches(sMgr.roundNumber, games);
        // Failed is reached only when the round has no open game or breaks the rule for special
        // games.
        return matchPlaying.ApplyNextRound(sMgr.roundNumber, games) || Failed(sMgr, "next-round");
    }

    protected override void OnRoundEnd(SeasonManager sMgr)
    {
        // Results must be in before the ranking is worked out from them.
        matchPlaying.ApplyRoundResult(sMgr.teamMgr, true);
        matchPlaying.ApplyRoundRanking(sMgr.teamRanking);
    }
}
