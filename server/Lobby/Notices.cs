/*
 * Keeps the badge counts in the notice table and builds the rows that announce them; a badge
 * without an end is NULL in the table but -1 in code, and the queries convert between the two.
 */
using static Net.GProtocol;

namespace Server;

/// <summary>The counts behind the badges.</summary>
static class Notices
{
    public const long never = -1;

    public static List<NotifyRow> Load(Db db, int account, int leastCount = 1) =>
        db.All(
            $"SELECT kind, count, ifnull(ends, -1) FROM notice WHERE account = {account} AND count >= {leastCount} ORDER BY kind",
            r => Row((GameNotiType)r.Int(), r.Int(), r.Long())
        );

    /// <summary>
    /// An end that has passed gives 0 seconds, since -1 is kept for badges without one; clamping
    /// before the cast stops a far end from overflowing.
    /// </summary>
    static NotifyRow Row(GameNotiType kind, int count, long ends) =>
        new()
        {
            type = kind,
            count = count,
            remainSec = ends < 0 ? -1 : (int)Math.Clamp(ends - Calendar.now, 0, int.MaxValue),
        };

    /// <summary>Stores a count and returns the event that announces it.</summary>
    public static E_NOTIFY_UPDATE Set(Db db, int account, GameNotiType kind, int count, long ends = never)
    {
        db.Run(
            $"INSERT INTO notice VALUES ({account}, {kind}, {count}, nullif({ends}, -1)) ON CONFLICT DO UPDATE SET count = excluded.count, ends = excluded.ends"
        );
        return new() { rows = [Row(kind, count, ends)] };
    }

    /// <summary>
    /// A kind without a row reads as count 0 with no end.
    /// </summary>
    public static (int count, long ends) Get(Db db, int account, GameNotiType kind) =>
        db.All($"SELECT count, ifnull(ends, -1) FROM notice WHERE account = {account} AND kind = {kind}", r => (r.Int(), r.Long()))
            is [var row]
            ? row
            : (0, never);
}
