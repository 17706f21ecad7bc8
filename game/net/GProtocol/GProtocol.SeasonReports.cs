/*
 * Carries the end of a season or post-season game to the server and brings the answer back into
 * the client's state. A Send method finds the game by its number, gives up if it is absent or has
 * no result, fills the request and sends it. The matching Recv method parses the answer, advances
 * the season through NextRoundAnswer.Apply, and then handles the stamina, ticket and earnings that
 * its answer type adds. Flags passed to the base classes' constructors choose which optional
 * fields travel. The handlers share seasonMgr, userTeam, userItems and userInfo.
 */
using Match;
using Season;

namespace Net;

// What the reports of the regular season and of the post-season are made of.
partial class GProtocol
{
    /// <summary>
    /// Travels both ways: the report of a quick game sends these rows and the answer to a played
    /// game returns them, so one field order serves writing and reading.
    /// </summary>
    public sealed class StaminaRow : IFields
    {
        public long cardUID;
        public int staminaScale;

        public void Fields(Wire w) => w.Long(ref cardUID).Int(ref staminaScale);
    }

    /// <summary>One side of a simulated game.</summary>
    public sealed class ReportedSide
    {
        public int teamTID,
            score,
            pitcherTID;
        public List<PlayerLine> pitchers = [],
            batters = [];

        /// <summary>
        /// A missing team record gives empty lists, not null: the ?. chain stops at the null record
        /// and ?? supplies []. GameReport.Fields can then write the lists without a check.
        /// </summary>
        public static ReportedSide Of(int teamTID, int score, int pitcherTID, TeamRecord? record) =>
            new()
            {
                teamTID = teamTID,
                score = score,
                pitcherTID = pitcherTID,
                pitchers =
                    record?.pitcherRecords.ConvertAll(static r => new PlayerLine { uid = r.uniqueID, counters = RecordCounters.Of(r) })
                    ?? [],
                batters =
                    record?.batterRecords.ConvertAll(static r => new PlayerLine { uid = r.uniqueID, counters = RecordCounters.Of(r) })
                    ?? [],
            };
    }

    /// <summary>A game that the client has simulated whole.</summary>
    public sealed class GameReport
    {
        public int matchNo;

        /// <summary>Only in the post-season, where all games of a series have the same number.</summary>
        public int roundNo;

        /// <summary>Only for the user's game.</summary>
        public long mvpUID;
        public List<StaminaRow> stamina = [];
        public ReportedSide away = new(),
            home = new();

        public static GameReport Of(MatchPlay game)
        {
            var result = game.matchResult;
            // For an all-star game the null becomes an empty stamina list below, so no pitcher's
            // stamina is reported. A null userPitcherHPs ends the same way.
            var stamina = game.isAllStar ? null : result.userPitcherHPs;
            return new()
            {
                matchNo = game.gameNo,
                roundNo = game.roundNo,
                mvpUID = game.GetMvpPlayerUID(),
                stamina =
                    stamina?.ConvertAll(static row => new StaminaRow { cardUID = row.cardUID, staminaScale = row.staminaScale }) ?? [],
                away = ReportedSide.Of(game.awayTeamTID, result.awayScore, result.awayPitcherTID, result.awayTeamRecord),
                home = ReportedSide.Of(game.homeTeamTID, result.homeScore, result.homePitcherTID, result.homeTeamRecord),
            };
        }

        /// <summary>
        /// The flags come from the request class; the report itself may hold values that are not
        /// written. A regular-season computer game writes matchNo and goes straight on to the
        /// sides, while a post-season user game writes matchNo, roundNo and mvpUID first. Nothing
        /// on the wire marks a skipped field, so both ends must agree on the flags.
        /// </summary>
        public void Fields(Wire w, bool isPostSeason, bool isUserGame)
        {
            w.Int(ref matchNo);
            if (isPostSeason)
                w.Int(ref roundNo);
            if (isUserGame)
                w.Long(ref mvpUID);
            // The two sides are interleaved, so neither can be written as one row: away numbers,
            // home numbers, stamina, then the pitchers of both sides before the batters of both.
            w.Int(ref away.teamTID).Int(ref away.score).Int(ref away.pitcherTID);
            w.Int(ref home.teamTID).Int(ref home.score).Int(ref home.pitcherTID);
            if (isUserGame)
                w.List(ref stamina);
            w.List(ref away.pitchers).List(ref home.pitchers).List(ref away.batters).List(ref home.batters);
        }
    }

    /// <summary>
    /// A subclass fixes both flags in its base call, and with them the wire layout. SendQuickGame
    /// and SendComputerGame replace the empty report before sending.
    /// </summary>
    public abstract class SimulatedGameEnd<A>(bool isPostSeason, bool isUserGame) : Request<A>
        where A : Answer, new()
    {
        public GameReport report = new();

        public override void Fields(Wire w) => report.Fields(w, isPostSeason, isUserGame);
    }

    /// <summary>The end of a game whose turns the server has kept.</summary>
    public abstract class PlayedGameEnd<A> : Request<A>
        where A : Answer, new()
    {
        public long mvpUID;
        /// <summary>
        /// Kept as ints like the match result's scores, but written through UShort, so a score has
        /// to fit in 16 bits without a sign.
        /// </summary>
        public int awayScore,
            homeScore;

        public override void Fields(Wire w) => w.Long(ref mvpUID).UShort(ref awayScore).UShort(ref homeScore);
    }

    /// <summary>Every report is answered with the stage and round that follow the current round.</summary>
    public abstract class NextRoundAnswer(bool isPostSeason) : Answer
    {
        public int nextRoundIndex;
        public Series nextSeriesType;

        public override void Fields(Wire w)
        {
            // In the post-season the two values sit between two ints that are read and dropped: of
            // 9, 3, 2, 9 on the wire, nextRoundIndex takes 3 and nextSeriesType takes 2. Leaving
            // out either dummy would shift whatever is read after it, including the rows that
            // subclasses read after base.Fields.
            int unused = 0;
            if (isPostSeason)
                w.Int(ref unused).Int(ref nextRoundIndex).Int(ref nextSeriesType).Int(ref unused);
            else
                w.Int(ref nextRoundIndex).Int(ref nextSeriesType);
        }

        /// <summary>Confirms the game that was reported. The next one is only sent after the answer, so it is the first unreported.</summary>
        internal void Apply()
        {
            // Has to run before seasonMgr.Next, while the season still stands at the round of the
            // reported game. If no unreported game is found, the ?. chain does nothing and the
            // season still advances.
            seasonMgr.GetMatchPlaying()?.FindUnreported()?.OnReported();
            // Compared before Next receives the new series type. A later series starts at index 0
            // whatever index came: going from type value 1 to 2, a received 4 becomes 0, but with
            // equal types the 4 is kept. The regular season uses the index as received.
            bool isNewSeries = isPostSeason && seasonMgr.seriesType < nextSeriesType;
            seasonMgr.Next(nextSeriesType, isNewSeries ? 0 : nextRoundIndex);
        }
    }

    /// <summary>What the user's game has earned, and what he has now.</summary>
    public sealed class GameEarnings : IFields
    {
        public long gainMoney,
            gainRecMoney,
            gainMvpMoney,
            gainExpPoint,
            gold,
            cash,
            expPoint;

        public void Fields(Wire w) =>
            w.Long(ref gainMoney)
                .Long(ref gainRecMoney)
                .Long(ref gainMvpMoney)
                .Long(ref gainExpPoint)
                .Long(ref gold)
                .Long(ref cash)
                .Long(ref expPoint);

        /// <summary>
        /// The totals gold, cash and expPoint are set even if there is no user game. The gain
        /// figures are not added to them; they only fill the MatchReward handed to the game.
        /// </summary>
        internal void Apply()
        {
            SetGoldCash(gold, cash);
            userInfo.ChangeExpPoint(expPoint, false);
            if (seasonMgr.GetUserMatchPlay() is not { } game)
                return;
            var reward = new Season.MatchReward(seasonMgr.seasonInfo, game);
            reward.SetGainMoney(MoneyType.Gold, gainMoney);
            reward.SetGainRecMoney(MoneyType.Gold, gainRecMoney);
            reward.SetGainMvpMoney(MoneyType.Gold, gainMvpMoney);
            reward.SetGainUserExp(expPoint, gainExpPoint);
            game.matchReward.SetReward(reward);
        }
    }

    public abstract class PlayedGameAnswer(bool isPostSeason) : NextRoundAnswer(isPostSeason)
    {
        public List<StaminaRow> stamina = [];
        public GameEarnings earnings = new();

        public override void Fields(Wire w)
        {
            // The round fields come first on the wire, so the base call must stay ahead of the
            // rows.
            base.Fields(w);
            w.List(ref stamina).Row(ref earnings);
        }
    }

    public abstract class QuickGameAnswer(bool isPostSeason) : NextRoundAnswer(isPostSeason)
    {
        public ItemRow usedTicket;
        public GameEarnings earnings = new();

        public override void Fields(Wire w)
        {
            base.Fields(w);
            w.Row(ref usedTicket).Row(ref earnings);
        }
    }

    /// <summary>The game starts with the match data that follow.</summary>
    public abstract class GameStartAnswer : Answer
    {
        public int matchNo,
            passInning;
        public PlayStyle matchStyle;

        /// <summary>
        /// The style and the inning take one byte each, so passInning can't exceed 255 on the wire.
        /// </summary>
        public override void Fields(Wire w) => w.Int(ref matchNo).Byte(ref matchStyle).Byte(ref passInning);
    }

    /// <summary>What the end of the regular season or of the post-season pays: the new totals, and the items.</summary>
    public sealed class SeasonPrizes : IFields
    {
        public long gold,
            cash;
        public List<ItemRow> items = [];

        public void Fields(Wire w) => w.Long(ref gold).Long(ref cash).List(ref items);

        /// <summary>
        /// The items are received before the totals are set, so the answer's gold and cash have the
        /// last word.
        /// </summary>
        internal void Apply()
        {
            items.ForEach(static row => Receive(row));
            SetGoldCash(gold, cash);
        }
    }

    /// <summary>
    /// Gives null both when there is no user game and when its number differs: asking for 12 while
    /// the user's game is 13 finds nothing. Callers treat the two cases alike.
    /// </summary>
    static MatchPlay? FindUserGame(int matchNo) => seasonMgr.GetUserMatchPlay() is { } game && game.gameNo == matchNo ? game : null;

    /// <summary>
    /// Logs and returns Result.Failed, which the Send methods pass straight on, so no request goes
    /// out.
    /// </summary>
    static Result NoSuchGame(string what, int matchNo, string step)
    {
        Season.Log.Break("!!!--ERROR--!!! : {0}( No.{1} ) {2}", what, matchNo, step);
        return Result.Failed;
    }

    static Result SendPlayedGame<A>(PlayedGameEnd<A> request, string stage, int matchNo)
        where A : Answer, new()
    {
        if (FindUserGame(matchNo) is not { } game || !game.IsExitsResult())
            return NoSuchGame($"{stage} Match", matchNo, "end failed!");
        // Only the MVP and the scores are filled in; unlike the simulated games, no player lines
        // are sent.
        request.mvpUID = game.GetMvpPlayerUID();
        (request.awayScore, request.homeScore) = (game.matchResult.awayScore, game.matchResult.homeScore);
        return Send(request);
    }

    static Result SendQuickGame<A>(SimulatedGameEnd<A> request, string stage, int matchNo)
        where A : Answer, new()
    {
        if (FindUserGame(matchNo) is not { } game || !game.IsExitsResult())
            return NoSuchGame($"{stage} Match.Q", matchNo, "end failed!");
        // Must precede GameReport.Of, which copies the stamina rows out of this same match result.
        // RecvQuickGame later sets the cards from those rows too.
        Season.Utility.CalcuateRecoveryStamina(game.matchResult);
        request.report = GameReport.Of(game);
        return Send(request);
    }

    static Result SendComputerGame<A>(SimulatedGameEnd<A> request, string stage, int matchNo)
        where A : Answer, new()
    {
        // Looks through the games of the current match play by number, not just at the user's own,
        // and leaves stamina recovery out.
        if (seasonMgr.GetMatchPlaying()?.FindMatchPlayByGameNo(matchNo) is not { } game || !game.IsExitsResult())
            return NoSuchGame($"{stage} Match.AI", matchNo, "end failed!");
        request.report = GameReport.Of(game);
        return Send(request);
    }

    static Result RecvComputerGame<A>(PacketReader reader)
        where A : NextRoundAnswer, new()
    {
        var result = Recv(reader, out A a);
        if (result.isOK)
            a.Apply();
        return result;
    }

    static Result RecvPlayedGame<A>(PacketReader reader)
        where A : PlayedGameAnswer, new()
    {
        var result = Recv(reader, out A a);
        if (result.isFailed)
            return result;
        // Stays behind the failure check, since a refused report must not advance the season.
        a.Apply();
        // The server's values are set on the cards directly. A row whose card the team lacks is
        // logged and skipped, and the remaining rows are still handled.
        foreach (var row in a.stamina)
        {
            if (userTeam.players.FindCard(row.cardUID) is { } card)
                card.SetStaminaScale(row.staminaScale);
            else
                Log.Error("[OnRecv_A_SEASON_MATCHEND] PlayerUID({0}) is Error !!!", row.cardUID);
        }
        a.earnings.Apply();
        return result;
    }

    static Result RecvQuickGame<A>(PacketReader reader)
        where A : QuickGameAnswer, new()
    {
        var result = Recv(reader, out A a);
        if (result.isFailed)
            return result;
        a.Apply();
        // A ticket is spent only if both its id and its count are above 0, so a zeroed row means
        // that none was used.
        if (a.usedTicket is { itemTID: > 0, count: > 0 })
            userItems.UseItem(a.usedTicket.itemTID, a.usedTicket.count);
        a.earnings.Apply();
        // The server keeps no stamina from the all-star game, so the cards must not either.
        if (seasonMgr.GetUserMatchPlay() is { isAllStar: false } game)
            foreach (var row in game.matchResult.userPitcherHPs ?? [])
                userTeam.players.FindCard(row.cardUID)?.SetStaminaScale(row.staminaScale);
        return result;
    }
}
