/*
 * Brings the server's season into seasonMgr, step by step. A_SEASON_LOAD starts the season and
 * fills standings and team totals; the pitcher, batter and round answers then follow, and each
 * moves the status on to the next step: Load_Pitcher, Load_Batter, Load_Round, Load_RoundPS. The
 * later steps need the teams and schedule that the first one set up, and fail if the season
 * manager isn't valid. A newly started season skips all this and goes straight to Playing. Ending
 * or leaving a season makes seasonMgr forget it.
 */
using Season;

namespace Net;

// Loading, starting and ending a season.
partial class GProtocol
{
    /// <summary>A record's counters by the number of their type. A batter's last three are 0.</summary>
    public static class RecordCounters
    {
        /// <summary>
        /// Used both as the length of the lists on the wire and as the range of type numbers, 0 to
        /// 17. A change here alters the layout of every message that carries counters.
        /// </summary>
        public const int count = 18;

        /// <summary>
        /// Builds a new list on each call, so no two rows share their counters.
        /// </summary>
        public static List<int> Empty() => [.. new int[count]];

        public static List<int> Of(BatterRecord record) => [.. Enumerable.Range(0, count).Select(i => record[(BatterRecord.Type)i])];

        public static List<int> Of(PitcherRecord record) => [.. Enumerable.Range(0, count).Select(i => record[(PitcherRecord.Type)i])];

        /// <summary>
        /// Writes into the record it is given and returns that same record, so it can wrap a
        /// constructor call or fill totals in place. The list needs at least 18 values; a shorter
        /// one throws part of the way through.
        /// </summary>
        public static BatterRecord Fill(BatterRecord record, List<int> values)
        {
            for (int i = 0; i < count; i++)
                record[(BatterRecord.Type)i] = values[i];
            return record;
        }

        public static PitcherRecord Fill(PitcherRecord record, List<int> values)
        {
            for (int i = 0; i < count; i++)
                record[(PitcherRecord.Type)i] = values[i];
            return record;
        }
    }

    /// <summary>A player's counters. The computer's players go by their card's table id.</summary>
    public class PlayerLine : IFields
    {
        public long uid;
        public List<int> counters = RecordCounters.Empty();

        /// <summary>
        /// Each counter travels as an unsigned short, so a player's figure can't go above 65535.
        /// The team totals below use a full int for the same 18 counters.
        /// </summary>
        public virtual void Fields(Wire w) =>
            w.Long(ref uid).Rows(ref counters, RecordCounters.count, static (w, ref n) => w.UShort(ref n));
    }

    public class SeasonBatterRow : PlayerLine
    {
        public int teamTID;

        /// <summary>
        /// The argument is evaluated before the call, so teamTID goes first on the wire, then uid
        /// and the counters.
        /// </summary>
        public override void Fields(Wire w) => base.Fields(w.Int(ref teamTID));
    }

    public sealed class SeasonPitcherRow : SeasonBatterRow
    {
        public int staminaScale;

        public override void Fields(Wire w)
        {
            // The base goes first here, which puts the stamina at the very end: teamTID, uid, 18
            // counters, staminaScale.
            base.Fields(w);
            w.Int(ref staminaScale);
        }
    }

    public sealed class TeamTotalsRow : IFields
    {
        public int teamTID;
        public List<int> counters = RecordCounters.Empty();

        public void Fields(Wire w) => w.Int(ref teamTID).Rows(ref counters, RecordCounters.count, static (w, ref n) => w.Int(ref n));
    }

    public sealed class StandingsRow : IFields
    {
        public int teamTID,
            ranking,
            win,
            lose,
            draw,
            successive;

        public void Fields(Wire w) => w.Int(ref teamTID).Int(ref ranking).Int(ref win).Int(ref lose).Int(ref draw).Int(ref successive);
    }

    public sealed class DifficultyRow : IFields
    {
        public int difficulty,
            playCount,
            victoryCount;
        public bool isEnable,
            isNew;

        public void Fields(Wire w) => w.Byte(ref difficulty).Int(ref playCount).Int(ref victoryCount).Bool(ref isEnable).Bool(ref isNew);
    }

    /// <summary>A game's score and each side's pitcher of decision.</summary>
    public sealed class PlayedGameRow : IFields
    {
        public int gameNo,
            awayScore,
            homeScore,
            awayPitcherTID,
            homePitcherTID;

        public void Fields(Wire w) =>
            w.Int(ref gameNo).Int(ref awayScore).Int(ref homeScore).Int(ref awayPitcherTID).Int(ref homePitcherTID);
    }

    public sealed class R_SEASON_LOAD : SafeRequest<A_SEASON_LOAD>;

    public sealed class A_SEASON_LOAD : Answer
    {
        public int difficulty,
            myTeamTID,
            prRoundIndex,
            allstarGameLeageuNo;
        public Series seriesType;
        public bool isMatchPlaying;
        public List<StandingsRow> standings = [];
        public List<TeamTotalsRow> pitching = [],
            batting = [];

        public override void Fields(Wire w)
        {
            w.Byte(ref difficulty).Int(ref seriesType).Int(ref myTeamTID).Int(ref prRoundIndex).Int(ref allstarGameLeageuNo);
            w.Bool(ref isMatchPlaying);
            // The three lists are on the wire only while a season is under way, so seriesType has
            // to be read before this test. For Create and SeasonEnd they keep their empty
            // defaults.
            if (seriesType is not (Series.Create or Series.SeasonEnd))
                w.List(ref standings).List(ref pitching).List(ref batting);
        }
    }

    public static Result OnSend_R_SEASON_LOAD() => Send(new R_SEASON_LOAD());

    public static Result OnRecv_A_SEASON_LOAD(PacketReader reader)
    {
        var result = Recv(reader, out A_SEASON_LOAD a);
        if (result.isFailed)
            return result;
        // With no season to rebuild, only the status changes: Create leads to Status.Create,
        // SeasonEnd to Status.Ending. The result still counts as a success.
        if (a.seriesType is Series.Create or Series.SeasonEnd)
        {
            seasonMgr.OnStatus(a.seriesType == Series.Create ? Status.Create : Status.Ending);
            return result;
        }
        // The answer was OK, but its difficulty and team don't make a season here, so the caller
        // gets a failed result instead.
        if (!StartSeason(a.difficulty, a.myTeamTID))
            return new(reader, false);
        // StartSeason has just set the season to round 0 of the pennant race; this second reset
        // moves it to the series and round that the server names.
        seasonMgr.Reset(a.seriesType, a.prRoundIndex, a.isMatchPlaying, false);
        seasonMgr.Result(Season.Utility.GetPostSeasonSeriesRankNo(a.seriesType, false));
        // Tells the loading sequence that the pitchers are the next thing to ask for.
        seasonMgr.OnStatus(Status.Load_Pitcher);
        var teams = seasonMgr.teamMgr;
        foreach (var row in a.standings)
        {
            // A row whose team isn't in this season is passed over. The game count is derived from
            // rankInfo, so it has to come after the record is applied.
            var team = teams.FindTeam(row.teamTID);
            team?.rankInfo.ApplyTeamRecord(row.win, row.lose, row.draw, row.successive);
            team?.SetGameCountFromRankInfo();
        }
        // Waits until every row is in, because places can only be compared once all teams have
        // their records.
        seasonMgr.teamRanking.ApplyRanking();
        foreach (var row in a.pitching)
            if (teams.FindTeam(row.teamTID)?.recordInfo.totalRecord is { } totals)
                RecordCounters.Fill(totals.pitcherRecords, row.counters);
        foreach (var row in a.batting)
            if (teams.FindTeam(row.teamTID)?.recordInfo.totalRecord is { } totals)
                RecordCounters.Fill(totals.batterRecords, row.counters);
        return result;
    }

    /// <summary>
    /// The order matters: each step runs only if the one before it succeeded, so bad data is turned
    /// away before seasonMgr is touched, and a failed start is not followed by a reset.
    /// </summary>
    static bool StartSeason(int difficulty, int teamTID) =>
        Season.Utility.IsVaildSeason(difficulty, teamTID)
        && seasonMgr.Start(difficulty, teamTID)
        && seasonMgr.Reset(Series.PennantRace, 0, matchPlaying: false, isResetStamina: false);

    public sealed class R_SEASON_LEVEL : SafeRequest<A_SEASON_LEVEL>;

    public sealed class A_SEASON_LEVEL : Answer
    {
        public List<DifficultyRow> levels = [];

        public override void Fields(Wire w) => w.List(ref levels);
    }

    public static Result OnSend_R_SEASON_LEVEL() => Send(new R_SEASON_LEVEL());

    public static Result OnRecv_A_SEASON_LEVEL(PacketReader reader, out DifficultyList list)
    {
        var result = Recv(reader, out A_SEASON_LEVEL a);
        // Built without a test of the result, so the out list is never null; an answer with no
        // rows gives a list with no entries.
        list = new(a.levels.Count);
        foreach (var row in a.levels)
            list.Add(row.difficulty, row.isEnable, row.playCount, row.victoryCount, row.isNew);
        // Comes after the loop because a recommendation has to choose among the rows already
        // added.
        list.Recommend(Manage.Power.Utility.GetMyTeamPower());
        return result;
    }

    public sealed class R_SEASON_START : SafeRequest<A_SEASON_START>
    {
        public int selectLv;

        public override void Fields(Wire w) => w.Byte(ref selectLv);
    }

    public sealed class A_SEASON_START : Answer
    {
        public int diff,
            teamTID;
        public Series seriesType;

        public override void Fields(Wire w) => w.Byte(ref diff).Int(ref teamTID).Int(ref seriesType);
    }

    public static Result OnSend_R_SEASON_START(int selectLv) => Send(new R_SEASON_START { selectLv = selectLv });

    public static Result OnRecv_A_SEASON_START(PacketReader reader)
    {
        var result = Recv(reader, out A_SEASON_START a);
        if (result.isFailed)
            return result;
        // The season runs on the difficulty and team from the answer, not on the level that was
        // asked for. seriesType only serves the log line, since StartSeason begins with the
        // pennant race.
        if (!StartSeason(a.diff, a.teamTID))
        {
            TagLog<Log>.Break("[SEASON] season data error : difficulty({0}), team({1}), {2}", a.diff, a.teamTID, a.seriesType);
            return new(reader, false);
        }
        // A new season has no records or played games to fetch, so the Load_ steps are left out.
        seasonMgr.OnStatus(Status.Playing);
        return result;
    }

    public sealed class R_SEASON_LOAD_PITCHER : SafeRequest<A_SEASON_LOAD_PITCHER>;

    public sealed class A_SEASON_LOAD_PITCHER : Answer
    {
        public List<SeasonPitcherRow> pitchers = [];

        public override void Fields(Wire w) => w.LongList(ref pitchers);
    }

    public static Result OnSend_R_SEASON_LOAD_PITCHER() => Send(new R_SEASON_LOAD_PITCHER());

    public static Result OnRecv_A_SEASON_LOAD_PITCHER(PacketReader reader) =>
        RecvSeasonStep<A_SEASON_LOAD_PITCHER>(reader, Status.Load_Batter, static a => a.pitchers.ForEach(LoadPitcher));

    public sealed class R_SEASON_LOAD_BATTER : SafeRequest<A_SEASON_LOAD_BATTER>;

    public sealed class A_SEASON_LOAD_BATTER : Answer
    {
        public List<SeasonBatterRow> batters = [];

        public override void Fields(Wire w) => w.LongList(ref batters);
    }

    public static Result OnSend_R_SEASON_LOAD_BATTER() => Send(new R_SEASON_LOAD_BATTER());

    public static Result OnRecv_A_SEASON_LOAD_BATTER(PacketReader reader) =>
        RecvSeasonStep<A_SEASON_LOAD_BATTER>(reader, Status.Load_Round, static a => a.batters.ForEach(LoadBatter));

    public sealed class R_SEASON_LOAD_ROUND : SafeRequest<A_SEASON_LOAD_ROUND>;

    public sealed class A_SEASON_LOAD_ROUND : Answer
    {
        public List<PlayedGameRow> games = [];

        public override void Fields(Wire w) => w.LongList(ref games);
    }

    public static Result OnSend_R_SEASON_LOAD_ROUND() => Send(new R_SEASON_LOAD_ROUND());

    public static Result OnRecv_A_SEASON_LOAD_ROUND(PacketReader reader) =>
        RecvSeasonStep<A_SEASON_LOAD_ROUND>(reader, Status.Load_RoundPS, static a => LoadGames(a.games));

    /// <summary>Reads one of the answers that fill a season which is being loaded.</summary>
    static Result RecvSeasonStep<A>(PacketReader reader, Status next, Action<A> apply)
        where A : Answer, new()
    {
        var result = Recv(reader, out A a);
        if (result.isFailed)
            return result;
        // The rows need the teams and schedule of a started season. Without them the step is
        // logged and turned into a failed result, and nothing is applied.
        if (!seasonMgr.isValid)
            return new(reader, Season.Log.Broken("season manager isn't valid!"));
        apply(a);
        // Moves on only after the rows are applied, so a failed step leaves the status where it
        // was.
        seasonMgr.OnStatus(next);
        return result;
    }

    static void LoadPitcher(SeasonPitcherRow row)
    {
        // Rows for a team that isn't in this season are dropped.
        if (seasonMgr.teamMgr.FindTeam(row.teamTID) is not { } team)
            return;
        // Only the user's own team has cards in userTeam. This stands before the test of games
        // played, so a rested pitcher gets his stamina but no record.
        if (team.isUserTeam)
            userTeam.players.FindCard(row.uid)?.SetStaminaScale(row.staminaScale);
        // The server sends the stamina of the whole staff, also of those who have not pitched.
        if (row.counters[(int)PitcherRecord.Type.Game] > 0)
            AddPitcherRecord(row, team, team.recordInfo);
    }

    static void LoadBatter(SeasonBatterRow row)
    {
        if (seasonMgr.teamMgr.FindTeam(row.teamTID) is { } team)
            AddBatterRecord(row, team, team.recordInfo);
    }

    /// <summary>
    /// Takes the base row type because the stamina has been dealt with by then and only uid and
    /// counters are needed.
    /// </summary>
    static void AddPitcherRecord(SeasonBatterRow row, Season.Team team, TeamRecord records)
    {
        if (FindSeasonCard(team, row.uid) is not { } card)
            return;
        var record = RecordCounters.Fill(new PitcherRecord(row.uid, card.cardTID, team.teamTID), row.counters);
        // The position comes from the card's table id, and enchant and potential from
        // FindSeasonCard, because the row itself holds none of them.
        record.SetBaseInfo((int)Manage.Utility.GetPlayerMainPosition(card.cardTID));
        record.SetCardInfo(card.enchant, card.potential);
        records.InsertPitcherRecord(record, true);
    }

    static void AddBatterRecord(SeasonBatterRow row, Season.Team team, TeamRecord records)
    {
        if (FindSeasonCard(team, row.uid) is not { } card)
            return;
        var record = RecordCounters.Fill(new BatterRecord(row.uid, card.cardTID, team.teamTID), row.counters);
        record.SetBaseInfo((int)Manage.Utility.GetPlayerMainPosition(card.cardTID));
        record.SetCardInfo(card.enchant, card.potential);
        records.InsertBatterRecord(record, true);
    }

    /// <summary>Null for a card that the user no longer has.</summary>
    static (int cardTID, int enchant, int potential)? FindSeasonCard(Season.Team team, long uid)
    {
        // For the user's team uid is the key of an owned card, so enchant and potential are those
        // the card has now.
        if (team.isUserTeam)
            return userTeam.players.FindCard(uid) is { } card ? (card.cardTID, card.enchant, card.potential.grade) : null;
        // For the other teams uid already is the card's table id, and all their players share the
        // enchant and potential of the difficulty. A uid of 1200 gives card 1200; if the table has
        // no row for the difficulty, both values are 0.
        var level = SeasonDifficultyTBL.GetData(seasonMgr.difficulty);
        return ((int)uid, level?.playerEnchant ?? 0, level?.playerPotential ?? 0);
    }

    static void LoadGames(List<PlayedGameRow> rows)
    {
        // Indexed once by game number so that each row is found without a search. Two scheduled
        // games with the same number would make this throw.
        var games = seasonMgr.pennantRace.matchSchedule.matchInfos.ToDictionary(static game => game.gameNo);
        foreach (var (index, row) in rows.Index())
        {
            if (!games.TryGetValue(row.gameNo, out var game))
            {
                // A row for an unknown game is logged with its place in the list, and the rest
                // still load.
                Season.Log.Error("[{0}] match({1}) find is failed!", index, row.gameNo);
                continue;
            }
            game.Result(row.awayScore, row.homeScore);
            game.ResultEx(row.awayPitcherTID, row.homePitcherTID);
            // Has to follow the two calls above, as it passes the finished game on to the teams.
            MatchPlaying.ApplyOtherResult(seasonMgr.teamMgr, game);
        }
    }

    /// <summary>The server has no season for the user any more.</summary>
    public abstract class SeasonClosed : Answer
    {
        public int unused;

        public override void Fields(Wire w) => w.Int(ref unused);
    }

    public sealed class R_SEASON_END : SafeRequest<A_SEASON_END>;

    public sealed class A_SEASON_END : SeasonClosed;

    public sealed class R_SEASON_EXIT : SafeRequest<A_SEASON_EXIT>
    {
        public Break code;

        public override void Fields(Wire w) => w.Byte(ref code);
    }

    public sealed class A_SEASON_EXIT : SeasonClosed;

    public static Result OnSend_R_SEASON_END() => Send(new R_SEASON_END());

    public static Result OnSend_R_SEASON_EXIT(Break code) => Send(new R_SEASON_EXIT { code = code });

    /// <summary>
    /// Both ways of closing a season differ only in the answer they read; CloseSeason does the rest
    /// for them.
    /// </summary>
    public static Result OnRecv_A_SEASON_END(PacketReader reader) => CloseSeason(Recv<A_SEASON_END>(reader));

    public static Result OnRecv_A_SEASON_EXIT(PacketReader reader) => CloseSeason(Recv<A_SEASON_EXIT>(reader));

    static Result CloseSeason(Result result)
    {
        // The local season is dropped only when the server agrees. After a failure it stays, so
        // the client doesn't lose a season the server may still hold.
        if (result.isOK)
            seasonMgr.Forget();
        return result;
    }
}
