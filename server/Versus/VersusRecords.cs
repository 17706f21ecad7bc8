/*
 * Stores what finished games add up to and reads it back for the record screens and the season's
 * cards. `Close` is the way in: it lists the game, adds the players' counters to `versus_counter`
 * and pays the account. The two request handlers go through `Load`, which reads the same tables
 * for one mode. Rows are kept by account and mode, so league and ranked play don't mix, and
 * `Clear` empties both tables for one mode.
 */
using Net;
using static Net.GProtocol;
using static Net.VersusRecordAnswer;

namespace Server;

/// <summary>What both modes do with a finished game: its gold and experience, and the season's statistics.</summary>
sealed class VersusRecords : Handlers
{
    /// <summary>
    /// Kept for an account in one mode; `AddRecent` deletes older rows.
    /// </summary>
    const int recentMatches = 10;

    /// <summary>Keeps the answer within one packet, however many cards have played.</summary>
    const int maxPlayerRows = 100;

    public A_PVPSIMUL_RECORD R_PVPSIMUL_RECORD(R_PVPSIMUL_RECORD m) => Load<A_PVPSIMUL_RECORD>(GameMode.NetworkMatch_Simul);

    public A_PVPACTION_RECORD R_PVPACTION_RECORD(R_PVPACTION_RECORD m) => Load<A_PVPACTION_RECORD>(GameMode.NetworkMatch_Action);

    /// <summary>
    /// The answer is made first because its team lists are filled in passing, and their lengths
    /// decide how many counter types are summed. The recent games come newest first, and the inner
    /// join leaves out an opponent who has no account row.
    /// </summary>
    A Load<A>(GameMode mode)
        where A : VersusRecordAnswer, new()
    {
        var answer = new A();
        answer.pitchers = Players(mode, isPitching: true, answer.teamPitching);
        answer.batters = Players(mode, isPitching: false, answer.teamBatting);
        answer.recent = db.All(
            $"""
            SELECT opponent, name, team, nation, exp, result, awayScore, homeScore, points
            FROM versus_recent JOIN account ON account.id = opponent
            WHERE versus_recent.account = {me.id} AND mode = {mode} ORDER BY versus_recent.id DESC
            """,
            r => new MatchRow
            {
                accountID = r.Int(),
                accountName = r.Text(),
                userTeamID = r.Int(),
                nationTID = r.Int(),
                expPoint = r.Long(),
                matchResult = (Versus.MatchResult)r.Int(),
                awayScore = r.Int(),
                homeScore = r.Int(),
                getPoint = r.Int(),
            }
        );
        return answer;
    }

    /// <summary>Those with the most games first. All of them are added to <paramref name="totals"/>.</summary>
    List<PlayerRow> Players(GameMode mode, bool isPitching, List<int> totals)
    {
        var players = Counters(me, mode, isPitching);
        // Summed before the list is cut to `maxPlayerRows`, so the team's totals also count the
        // cards that are not sent.
        foreach (var row in players)
            for (int type = 0; type < totals.Count; type++)
                totals[type] += row.counters[type];
        // The same index is read for batters and pitchers, so the sort relies on both enums giving
        // Game the same number.
        return [.. players.OrderByDescending(static row => row.counters[(int)BatterRecord.Type.Game]).Take(maxPlayerRows)];
    }

    /// <summary>
    /// Turns one database row per counter into one `PlayerRow` per card. A type without a row keeps
    /// the value that a new `PlayerRow` starts with.
    /// </summary>
    List<PlayerRow> Counters(Account who, GameMode mode, bool isPitching)
    {
        Dictionary<long, PlayerRow> players = [];
        var counters = db.All(
            $"SELECT card, type, value FROM versus_counter WHERE account = {who.id} AND mode = {mode} AND pitching = {isPitching}",
            r => (key: r.Long(), type: r.Int(), value: r.Int())
        );
        foreach (var (key, type, value) in counters)
        {
            players.TryAdd(key, new() { key = key });
            // Capped at 65535 on reading, while the table keeps the full sum: a stored 70000 is
            // reported as 65535, and enters the team's totals as that too.
            players[key].counters[type] = Math.Min(value, ushort.MaxValue);
        }
        return [.. players.Values];
    }

    /// <summary>What a team's cards have done in the current season of a mode.</summary>
    internal List<IRecord> SeasonOf(Account who, GameMode mode, IEnumerable<PlayerBase> cards)
    {
        // A computer's figures are worked out from the days played instead of being read from the
        // counters.
        if (who.computer)
            return ManagerSeason.Records(cards, DaysPlayed(mode));
        var rows = Counters(who, mode, isPitching: false).ConvertAll(static row => (row, isPitching: false));
        rows.AddRange(Counters(who, mode, isPitching: true).ConvertAll(static row => (row, isPitching: true)));
        // An inner join in the order of the cards: one that has not played gives no record, and
        // one that has both batted and pitched gives two. The key must be built as in
        // `AddCounters`, or nothing matches.
        return
        [
            .. from card in cards
            join line in rows on Versus.Record.MakeKey(card.cardUID, card.cardTID) equals line.row.key
            select line.isPitching
                ? RecordCounters.Fill(new PitcherRecord(card.cardUID, card.cardTID, who.team), line.row.counters)
                : (IRecord)RecordCounters.Fill(new BatterRecord(card.cardUID, card.cardTID, who.team), line.row.counters),
        ];
    }

    /// <summary>Since the mode's current season has begun.</summary>
    static double DaysPlayed(GameMode mode)
    {
        var (days, secondsLeft) =
            mode == GameMode.NetworkMatch_Action
                ? (Calendar.daysPerWeek, Calendar.secondsToNextWeek)
                : (Calendar.daysPerTerm, Calendar.secondsToNextTerm);
        // The cast keeps the fraction of a day: in a span of 7 days with one and a half left, 5.5
        // have been played.
        return days - (double)secondsLeft / Calendar.secondsPerDay;
    }

    /// <summary>Lists the game among the recent ones and, unless it was given up, counts and pays it.</summary>
    /// <param name="points">The pass or rank points that it brought.</param>
    internal VersusGains Close(Account who, GameMode mode, VersusGame game, int points)
    {
        AddRecent(who, mode, game, points);
        var gains = new VersusGains();
        // A forfeit skips counters, gold and experience, but its gains still carry the account's
        // present gold, cash and experience, which are read after the payment.
        if (!game.isForfeit)
        {
            game.records.pitcherRecords.ForEach(record => AddCounters(who, mode, record));
            game.records.batterRecords.ForEach(record => AddCounters(who, mode, record));
            (gains.gainMoney, gains.gainRecMoney) = (game.resultGold, game.featGold + RareGold(who, game));
            who.gold += gains.gainMoney + gains.gainRecMoney;
            gains.gainExp = Progress.Played(who, mode, game.stats);
        }
        (gains.gold, gains.cash, gains.expPoint) = (who.gold, who.cash, who.exp);
        return gains;
    }

    /// <summary>Paid for one game a day, since nobody has more of them.</summary>
    long RareGold(Account who, VersusGame game)
    {
        // The day is looked up without the mode, so a rare feat in a league game uses up the
        // ranked one of that day too. A game without such gold returns before the day is marked.
        if (game.rareGold == 0 || db.Any($"SELECT 1 FROM rare_feat WHERE account = {who.id} AND day = {Calendar.day}"))
            return 0;
        db.Run($"INSERT OR REPLACE INTO rare_feat VALUES ({who.id}, {Calendar.day})");
        return game.rareGold;
    }

    /// <summary>For a new season.</summary>
    internal void Clear(Account who, GameMode mode)
    {
        // The mark in `rare_feat` stays, so a new season does not allow a second payment on the
        // same day.
        db.Run($"DELETE FROM versus_counter WHERE account = {who.id} AND mode = {mode}");
        db.Run($"DELETE FROM versus_recent WHERE account = {who.id} AND mode = {mode}");
    }

    void AddRecent(Account who, GameMode mode, VersusGame game, int points)
    {
        // The NULL lets SQLite assign the id, by which the games are ordered.
        db.Run(
            $"""
            INSERT INTO versus_recent
            VALUES (NULL, {who.id}, {mode}, {game.opponent}, {game.result}, {game.awayScore}, {game.homeScore}, {points})
            """
        );
        // LIMIT -1 means no limit, so all rows after the newest ten are deleted. It runs after the
        // insert: with ten listed, the new game pushes out the oldest.
        db.Run(
            $"""
            DELETE FROM versus_recent WHERE id IN
                (SELECT id FROM versus_recent WHERE account = {who.id} AND mode = {mode} ORDER BY id DESC LIMIT -1 OFFSET {recentMatches})
            """
        );
    }

    /// <summary>
    /// Generic over the record and its enum, so batters and pitchers share it; the `pitching`
    /// column keeps their type numbers apart.
    /// </summary>
    void AddCounters<R, E>(Account who, GameMode mode, CountRecord<R, E> record)
        where R : CountRecord<R, E>
        where E : struct, Enum
    {
        long key = Versus.Record.MakeKey(record.uniqueID, record.cardTID);
        // Zero counters are not stored. An existing row is added to: 3 hits stored and 2 in this
        // game make 5.
        foreach (var type in Enum.GetValues<E>())
            if (record[type] is > 0 and var value)
                db.Run(
                    $"""
                    INSERT INTO versus_counter VALUES ({who.id}, {mode}, {record is PitcherRecord}, {key}, {Convert.ToInt32(type)}, {value})
                    ON CONFLICT DO UPDATE SET value = value + excluded.value
                    """
                );
    }
}
