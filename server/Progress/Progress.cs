/*
 * Keeps one row for each account and kind, with a lifetime total and a figure for the day of its
 * last change. Add and Reach both end in the private Add, the one place here that writes the
 * table. Played turns a finished game into several such counts, and Tell queues ticker news on the
 * current call.
 */
using Mission;

namespace Server;

/// <summary>The counters that missions, achievements and offers read. Computer managers have none.</summary>
public sealed class Progress
{
    readonly Call call;

    internal Progress(Call call) => this.call = call;

    Db db => call.db;

    public long Total(Account who, MissionKind kind) =>
        db.One($"SELECT total FROM progress WHERE account = {who.id} AND kind = {kind}", r => r.Long());

    /// <summary>
    /// The row keeps an old day's figure until its next change, so the day has to be part of the
    /// query.
    /// </summary>
    public long Today(Account who, MissionKind kind) =>
        db.One($"SELECT today FROM progress WHERE account = {who.id} AND kind = {kind} AND day = {Calendar.day}", r => r.Long());

    /// <summary>Every counter that has moved, in one query.</summary>
    public Dictionary<MissionKind, long> Totals(Account who) =>
        db.All($"SELECT kind, total FROM progress WHERE account = {who.id}", Counter).ToDictionary();

    public Dictionary<MissionKind, long> Today(Account who) =>
        db.All($"SELECT kind, today FROM progress WHERE account = {who.id} AND day = {Calendar.day}", Counter).ToDictionary();

    /// <summary>
    /// Reads by position: the queries must select the kind first and the figure second.
    /// </summary>
    static (MissionKind, long) Counter(Row r) => ((MissionKind)r.Int(), r.Long());

    /// <summary>Counts something that happened.</summary>
    public void Add(Account who, MissionKind kind, long count = 1)
    {
        if (!who.computer)
            Add(db, who.id, kind, count);
    }

    /// <summary>Raises a best value, such as a level; it never falls.</summary>
    public void Reach(Account who, MissionKind kind, long value)
    {
        if (!who.computer)
            Reach(db, who.id, kind, value);
    }

    /// <summary>
    /// Takes a bare account number, so the caller has to leave out computer managers itself.
    /// </summary>
    internal static void Reach(Db db, int account, MissionKind kind, long value)
    {
        long total = db.One($"SELECT total FROM progress WHERE account = {account} AND kind = {kind}", r => r.Long());
        // Adds the difference: a stored 5 and a value of 8 add 3, while a value of 4 gives -1,
        // which Add ignores. Today's figure grows by the same difference.
        Add(db, account, kind, value - total);
    }

    static void Add(Db db, int account, MissionKind kind, long count)
    {
        if (count <= 0)
            return;
        // A total of 10 with 4 on day 6 becomes 13 with 3 when 3 are added on day 7, and 15 with 5
        // after 2 more that day.
        db.Run(
            $"""
            INSERT INTO progress VALUES ({account}, {kind}, {count}, {Calendar.day}, {count})
            ON CONFLICT DO UPDATE SET total = total + {count}, today = iif(day = excluded.day, today, 0) + {count}, day = excluded.day
            """
        );
    }

    /// <summary>Counts a finished game and gives its experience, which it returns.</summary>
    public int Played(Account who, GameMode mode, GameStats game)
    {
        if (who.computer)
            return 0;
        // A loss passes 0, which Add drops without touching the row.
        int wins = game.won ? 1 : 0;
        (MissionKind, int)[] ofMode = mode switch
        {
            GameMode.Season => [(MissionKind.SeasonGame, 1), (MissionKind.SeasonWin, wins)],
            GameMode.NetworkMatch_Action => [(MissionKind.RankedWin, wins)],
            GameMode.ExerciseMatch => [(MissionKind.FriendGame, 1)],
            GameMode.NetworkMatch_Simul =>
            [
                (MissionKind.VersusGame, 1),
                (MissionKind.VersusWin, wins),
                (MissionKind.VersusHomerun, game.homeRuns),
                (MissionKind.VersusRBI, game.runsBattedIn),
                (MissionKind.VersusStrikeOut, game.strikeOuts),
                (MissionKind.VersusSave, game.saves),
            ],
            _ => throw new ArgumentOutOfRangeException(nameof(mode)),
        };
        // An unlisted mode has thrown by now, before anything was counted.
        foreach (var (kind, count) in ofMode)
            Add(who, kind, count);
        // These count in each mode, so a home run in a simulated network match raises both
        // VersusHomerun and Homerun.
        Add(who, MissionKind.Hit, game.hits);
        Add(who, MissionKind.Homerun, game.homeRuns);
        Add(who, MissionKind.StrikeOut, game.strikeOuts);
        who.exp += UserLevelTBL.expPerGame;
        return UserLevelTBL.expPerGame;
    }

    /// <summary>Puts news on everybody's ticker. The caller decides what is worth telling.</summary>
    /// <param name="price">What was paid; the card's standard price of today unless given.</param>
    public void Tell(Account who, News news, int cardTID, int enchant = 0, long? price = null)
    {
        var message = Ticker.Message(who.name, news, cardTID, enchant, price);
        // Queued as events of the call, not sent from here.
        foreach (var client in call.servers.gameClients)
            call.events.Add((client, message));
    }
}
