/*
 * Rebuilds the post-season in seasonMgr from one load answer, then starts and ends its games and
 * closes the season. The load depends on its order: the state is reset, the seeds are set,
 * ApplyPostSeason runs, the played games are counted from first to last, and the players' records
 * are added at the end. Ends of games use the same helpers as the regular season, with another tag
 * and isPostSeason set. The final answer brings the user's rank and prizes and puts the season
 * into its result status.
 */
using Match;
using Season;

namespace Net;

partial class GProtocol
{
    const string postSeasonTag = "[PS]";

    /// <summary>How far one series has come.</summary>
    public sealed class SeriesStateRow : IFields
    {
        public Series seriesType;
        public int seriesMatchNo,
            roundIndex,
            unused;

        /// <summary>0 while it is open.</summary>
        public int state;

        public void Fields(Wire w) => w.Int(ref seriesType).Int(ref seriesMatchNo).Int(ref roundIndex).Int(ref unused).Int(ref state);
    }

    public sealed class SeedRow : IFields
    {
        public Series seriesType;
        public int seriesMatchNo,
            teamTID,
            slotNo;

        public void Fields(Wire w)
        {
            // Takes the values that nobody needs, one after another. They must still be read, or
            // the next row would start inside this one; when writing they go out as zeros.
            int unused = 0;
            w.Int(ref seriesType).Int(ref seriesMatchNo).Int(ref teamTID).Byte(ref slotNo);
            w.Byte(ref unused).Byte(ref unused).Byte(ref unused).Int(ref unused);
        }
    }

    /// <summary>A played game of the post-season.</summary>
    public sealed class MatchInfoEx : IFields
    {
        public Series seriesType;
        public int seriesMatchNo,
            roundNumber,
            awayTeamScore,
            homeTeamScore,
            awayPitcherTID,
            homePitcherTID;

        public void Fields(Wire w)
        {
            w.Int(ref seriesType).Int(ref seriesMatchNo).Int(ref roundNumber);
            w.Int(ref awayTeamScore).Int(ref homeTeamScore).Int(ref awayPitcherTID).Int(ref homePitcherTID);
        }

        /// <summary>
        /// Sorts by series, then match, then round, so match 1 round 5 comes before match 2 round 1
        /// of the same series. The series compare by their enum values, so renumbering Series would
        /// change the order.
        /// </summary>
        public static int Compare(MatchInfoEx left, MatchInfoEx right) =>
            (left.seriesType, left.seriesMatchNo, left.roundNumber).CompareTo((right.seriesType, right.seriesMatchNo, right.roundNumber));
    }

    public sealed class R_POSTSEASON_LOAD : SafeRequest<A_POSTSEASON_LOAD>;

    public sealed class A_POSTSEASON_LOAD : Answer
    {
        public int allStarWinLeague;
        public List<SeriesStateRow> series = [];
        public List<SeedRow> seeds = [];
        public List<MatchInfoEx> games = [];

        /// <summary>What the players have done in these games.</summary>
        public List<SeasonBatterRow> pitchers = [],
            batters = [];

        public override void Fields(Wire w)
        {
            w.Int(ref allStarWinLeague).List(ref series).List(ref seeds).LongList(ref games);
            // An answer may end after the games, and both lists then stay empty. When writing they
            // are always included.
            if (!w.isReading || w.left > 0)
                w.LongList(ref pitchers).LongList(ref batters);
        }
    }

    public static Result OnSend_R_POSTSEASON_LOAD() => Send(new R_POSTSEASON_LOAD());

    public static Result OnRecv_A_POSTSEASON_LOAD(PacketReader reader)
    {
        // Stands in when no series is open. Min throws on an empty sequence of ints, so this value
        // is appended: open rounds 3 and 1 give 1, and none gives 99.
        const int noOpenRound = 99;
        var result = Recv(reader, out A_POSTSEASON_LOAD a);
        if (!seasonMgr.isValid || !seasonMgr.postSeason.isValid)
            Season.Log.Break("Post-Season object isn't valid!");
        if (result.isFailed)
            return result;
        seasonMgr.postSeason.SetAllStarWinLeague(a.allStarWinLeague);
        // Only series of the current type that are still open count. The query runs while the
        // argument for Reset is worked out, so it sees the seriesType from before the reset.
        var open = a.series.Where(static row => row.seriesType == seasonMgr.seriesType && row.state < 1);
        seasonMgr.Reset(open.Select(static row => row.roundIndex).Append(noOpenRound).Min());
        a.seeds.ForEach(ApplySeed);
        if (!seasonMgr.ApplyPostSeason())
            Season.Log.Broken();
        // Counting a series moves its winner on, so earlier series have to be counted before the
        // ones that the winner plays next. The order in the answer is not relied on.
        a.games.Sort(MatchInfoEx.Compare);
        a.games.ForEach(ApplySeriesGame);
        // Goes into recordInfoPS. Rows of a team that isn't found are passed over.
        foreach (var row in a.pitchers)
            if (seasonMgr.teamMgr.FindTeam(row.teamTID) is { } team)
                AddPitcherRecord(row, team, team.recordInfoPS);
        foreach (var row in a.batters)
            if (seasonMgr.teamMgr.FindTeam(row.teamTID) is { } team)
                AddBatterRecord(row, team, team.recordInfoPS);
        return result;
    }

    static void ApplySeed(SeedRow row)
    {
        // A row for which the table has no seed is skipped without a word, while an unknown team
        // is reported below.
        if (SeasonPostSeasonTBL.GetSeedData((int)row.seriesType, row.seriesMatchNo, row.slotNo) is not { } seed)
            return;
        if (seasonMgr.teamMgr.FindTeam(row.teamTID) is not { } team)
        {
            Season.Log.Broken();
            return;
        }
        // A seed's ranking is over the league, so the team keeps its place in its division.
        team.SetSeedNo(seed.seedNo);
        // The user's rank follows from the series that his team is seeded in. With several such
        // rows Result is called for each, in the order of the answer.
        if (team.isUserTeam)
            seasonMgr.Result(Season.Utility.GetPostSeasonSeriesRankNo(row.seriesType, false));
    }

    /// <summary>Counting the series also moves its winner on.</summary>
    static void ApplySeriesGame(MatchInfoEx row)
    {
        // Needs the series to be in the schedule already, which is why games are applied after the
        // seeds and ApplyPostSeason.
        if (seasonMgr.postSeason.FindScheduleByMatchNo(row.seriesType, row.seriesMatchNo) is not { } series)
            return;
        if (series.FindRoundMatch(row.roundNumber) is { } game)
        {
            game.Result(row.awayTeamScore, row.homeTeamScore);
            game.ResultEx(row.awayPitcherTID, row.homePitcherTID);
        }
        else
            Season.Log.Error(
                "[PS] <color=yellow>{0}</color> : Match.No(<color=yellow>{1}</color>), Round.No(<color=yellow>{2}</color>) find is faild!",
                row.seriesType,
                row.seriesMatchNo,
                row.roundNumber
            );
        // Runs after every game, and also when the round wasn't found and only the error was
        // logged.
        series.RefreshSeries(seasonMgr);
    }

    public sealed class R_POSTSEASON_MATCHSTART : SafeRequest<A_POSTSEASON_MATCHSTART>
    {
        public int matchNo,
            roundNo,
            awayTeamTID,
            homeTeamTID,
            passInning;
        public PlayStyle matchStyle;

        /// <summary>
        /// Has roundNo in addition to what the regular season sends, since the rounds of one series
        /// share its match number.
        /// </summary>
        public override void Fields(Wire w) =>
            w.Int(ref matchNo).Int(ref roundNo).Int(ref awayTeamTID).Int(ref homeTeamTID).Byte(ref matchStyle).Byte(ref passInning);
    }

    public sealed class A_POSTSEASON_MATCHSTART : GameStartAnswer;

    public static Result OnSend_R_POSTSEASON_MATCHSTART(int matchNo, PlayStyle matchStyle, int passInning)
    {
        if (FindUserGame(matchNo) is not { } game)
            return NoSuchGame("[PS] Match", matchNo, "start failed!");
        return Send(
            new R_POSTSEASON_MATCHSTART
            {
                matchNo = matchNo,
                roundNo = game.roundNo,
                awayTeamTID = game.awayTeamTID,
                homeTeamTID = game.homeTeamTID,
                matchStyle = matchStyle,
                passInning = passInning,
            }
        );
    }

    public static Result OnRecv_A_POSTSEASON_MATCHSTART(PacketReader reader) => Recv<A_POSTSEASON_MATCHSTART>(reader);

    /// <summary>
    /// The request itself doesn't say that it is a post-season game: its base takes no such flag,
    /// and only the answer's does.
    /// </summary>
    public sealed class R_POSTSEASON_MATCHEND : PlayedGameEnd<A_POSTSEASON_MATCHEND>;

    public sealed class A_POSTSEASON_MATCHEND() : PlayedGameAnswer(isPostSeason: true);

    public static Result OnSend_R_POSTSEASON_MATCHEND(int matchNo) => SendPlayedGame(new R_POSTSEASON_MATCHEND(), postSeasonTag, matchNo);

    public static Result OnRecv_A_POSTSEASON_MATCHEND(PacketReader reader) => RecvPlayedGame<A_POSTSEASON_MATCHEND>(reader);

    public sealed class R_POSTSEASON_MATCHEND_Q() : SimulatedGameEnd<A_POSTSEASON_MATCHEND_Q>(isPostSeason: true, isUserGame: true);

    public sealed class A_POSTSEASON_MATCHEND_Q() : QuickGameAnswer(isPostSeason: true);

    public static Result OnSend_R_POSTSEASON_MATCHEND_Q(int matchNo) =>
        SendQuickGame(new R_POSTSEASON_MATCHEND_Q(), postSeasonTag, matchNo);

    public static Result OnRecv_A_POSTSEASON_MATCHEND_Q(PacketReader reader) => RecvQuickGame<A_POSTSEASON_MATCHEND_Q>(reader);

    /// <summary>
    /// Marked as safe through the interface, like its counterpart in the regular season, and again
    /// the user's own simulated game is not.
    /// </summary>
    public sealed class R_POSTSEASON_MATCHEND_AI()
        : SimulatedGameEnd<A_POSTSEASON_MATCHEND_AI>(isPostSeason: true, isUserGame: false),
            ISafeRequest;

    public sealed class A_POSTSEASON_MATCHEND_AI() : NextRoundAnswer(isPostSeason: true);

    public static Result OnSend_R_POSTSEASON_MATCHEND_AI(int matchNo) =>
        SendComputerGame(new R_POSTSEASON_MATCHEND_AI(), postSeasonTag, matchNo);

    public static Result OnRecv_A_POSTSEASON_MATCHEND_AI(PacketReader reader) => RecvComputerGame<A_POSTSEASON_MATCHEND_AI>(reader);

    public sealed class R_POSTSEASON_END : Request<A_POSTSEASON_END>;

    public sealed class A_POSTSEASON_END : Answer
    {
        public int rankNo,
            unused;
        public SeasonPrizes prizes = new();

        /// <summary>
        /// The same field takes two values in a row, the second over the first. Both calls are
        /// needed for the prizes to be read from the right place.
        /// </summary>
        public override void Fields(Wire w) => w.Int(ref rankNo).Int(ref unused).Int(ref unused).Row(ref prizes);
    }

    public static Result OnSend_R_POSTSEASON_END() => Send(new R_POSTSEASON_END());

    public static Result OnRecv_A_POSTSEASON_END(PacketReader reader)
    {
        var result = Recv(reader, out A_POSTSEASON_END a);
        // Nothing in seasonMgr changes on a failure, so the post-season stays as it was.
        if (result.isFailed)
            return result;
        // Comes first, so that it can't undo the rank and the status set after it. The players'
        // stamina is left alone.
        seasonMgr.Reset(Series.SeasonEnd, 0, matchPlaying: false, isResetStamina: false);
        seasonMgr.Result(a.rankNo);
        seasonMgr.OnStatus(Status.Result);
        a.prizes.Apply();
        return result;
    }
}
