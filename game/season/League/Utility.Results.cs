/*
 * Answers win and loss questions and turns post-season stages into places and rewards, reading the
 * running season through seasonMgr without changing it. Overall records come straight from a
 * team's rank line. Home, away, recent and head-to-head records are counted anew on each call: a
 * filter picks from the finished games, and Tally scores them from one team's side.
 */
namespace Season;

// Questions to the standings and the schedule. A pair is wins (x) and losses (y); draws count in neither.
partial class Utility
{
    /// <summary>
    /// A lazy query: each use walks the schedule again, in the order of its list.
    /// </summary>
    static IEnumerable<MatchInfo> playedGames => seasonMgr.pennantRace.matchSchedule.matchInfos.Where(static game => game.isMatchEnd);

    public static int GetRemainMatchCount(TeamRankInfo? line) => line == null ? 0 : seasonMgr.pennantRace.maxMatchCount - line.gameCount;

    /// <summary>
    /// Half the difference of the two win-loss margins, positive while topTeam leads: 90-60 against
    /// 85-65 gives (30 - 20) * 0.5 = 5.
    /// </summary>
    public static float CulcSeasonGameBehind(TeamRankInfo topTeam, TeamRankInfo compareTeam) =>
        (topTeam.winCount - topTeam.loseCount - (compareTeam.winCount - compareTeam.loseCount)) * 0.5f;

    public static (int x, int y) GetUserMatchResult() => GetTeamMatchResult(seasonMgr.userTeam);

    /// <summary>
    /// A missing team reads as 0 wins and 0 losses.
    /// </summary>
    static (int x, int y) GetTeamMatchResult(Team? team) => team == null ? default : (team.rankInfo.winCount, team.rankInfo.loseCount);

    public static (int x, int y) GetAwayMatchResult(int teamTID) => Tally(teamTID, playedGames.Where(game => game.awayTeamTID == teamTID));

    public static (int x, int y) GetHomeMatchResult(int teamTID) => Tally(teamTID, playedGames.Where(game => game.homeTeamTID == teamTID));

    /// <summary>
    /// The last games by list order, so the schedule must list them in order of play. A team with
    /// fewer than count gets all it has.
    /// </summary>
    public static (int x, int y) GetRecentMatchResult(int teamTID, int count) =>
        Tally(teamTID, playedGames.Where(game => game.HasTeam(teamTID)).TakeLast(count));

    /// <summary>
    /// Wins and losses are those of the left team; swapping the arguments swaps the pair.
    /// </summary>
    public static (int x, int y) GetOpponentMatchResult(int leftTeamTID, int rightTeamTID) =>
        Tally(leftTeamTID, playedGames.Where(game => game.HasTeam(leftTeamTID) && game.GetOpponent(leftTeamTID) == rightTeamTID));

    /// <summary>
    /// Draws are counted by OtherRecord but dropped from the pair, so the two numbers can add up to
    /// less than the games passed in.
    /// </summary>
    static (int x, int y) Tally(int teamTID, IEnumerable<MatchInfo> games)
    {
        var tally = new OtherRecord();
        foreach (var game in games)
            tally.Result(game.GetDeltaScore(teamTID));
        return (tally.winCount, tally.loseCount);
    }

    public static (int x, int y) GetUserSeriesMatchResult(Series series) =>
        seasonMgr.postSeason.FindScheduleByUserMatch(series) is { } own
            ? (own.GetTeamWinCount(seasonMgr.userTeamTID), own.GetTeamLoseCount(seasonMgr.userTeamTID))
            : default;

    public static IReadOnlyList<PostSeasonMatchData> GetPostSeasonMatchList() => SeasonPostSeasonTBL.GetMatchDataList();

    public static List<PostSeasonScheduleData> GetPostSeasonScheduleList(Series seriesType) =>
        SeasonPostSeasonTBL.GetScheduleDataList((int)seriesType);

    /// <summary>The user's place after a series: 1 the champion, 5 out in the first; 0 for any other stage.</summary>
    public static int GetPostSeasonSeriesRankNo(Series series, bool victory) =>
        series.IsPostSeason() ? Series.PostSeason_S - series + (victory ? 1 : 2) : 0;

    /// <summary>
    /// Gives the stage in which a team with that place went out. Places 1 and 2 share the final,
    /// since both its winner and its loser end there.
    /// </summary>
    public static Series GetPostSeasonSeriesFromRankNo(int rankNo) =>
        rankNo switch
        {
            1 or 2 => Series.PostSeason_S,
            3 => Series.PostSeason_A,
            4 => Series.PostSeason_B,
            5 => Series.PostSeason_C,
            _ => Series.None,
        };

    /// <summary>
    /// Counts down from WorldChampion, so the five reward types must stay consecutive with
    /// WorldChampion the highest: place 3 gives WorldChampion - 2.
    /// </summary>
    public static SeasonPostSeasonRewardData.Type GetPostSeasonRewardTypeFromRankNo(int rankNo) =>
        rankNo is >= 1 and <= 5 ? SeasonPostSeasonRewardData.Type.WorldChampion - (rankNo - 1) : SeasonPostSeasonRewardData.Type.None;

    // Nothing in the game uses these.

    static TeamRankInfo? GetTeamRankInfo(int league, int division, int teamTID) =>
        seasonMgr.teamRanking.GetRanking(league, division)?.Find(teamTID);

    public static int GetTeamRanking(int teamTID) =>
        TeamInfoTBL.GetData(teamTID) is { } row ? GetTeamRankInfo(row.leagueID, row.divisionID, teamTID)?.ranking ?? 0 : 0;

    /// <summary>True when both teams of the user's regular game are of the same league.</summary>
    public static bool IsInterLeagueByUserMatchPlaying() =>
        seasonMgr.seriesType <= Series.PennantRace
        && seasonMgr.GetUserMatchPlay() is { } game
        && IsSameLeague(game.awayTeamTID, game.homeTeamTID);
}
