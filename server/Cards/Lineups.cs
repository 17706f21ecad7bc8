namespace Server;

/// <summary>The line-ups of a new team.</summary>
static class Lineups
{
    /// <summary>The values of the column "list".</summary>
    public const int pitchers = 0,
        withDH = 1,
        withoutDH = 2;
    const int lastBenchSlot = 14;

    /// <summary>Puts a card into the slots that a row of a line-up table names.</summary>
    public static void Place(Db db, int account, LineupCard entry, long uid)
    {
        if (PlayerDefinePositionIdTBL.IsPitcher(entry.posDHo))
        {
            Insert(pitchers, entry.idxDHo, entry.posDHo, uid);
            return;
        }
        Insert(withDH, entry.idxDHo, entry.posDHo, uid);
        if (entry.posDHx != PlayerPosition.DH)
        {
            Insert(withoutDH, entry.idxDHx, entry.posDHx, uid);
            return;
        }
        // Where the pitcher bats, the designated hitter moves to the end of the bench.
        Insert(withoutDH, entry.idxDHx, PlayerPosition.DH, null);
        Insert(withoutDH, lastBenchSlot, PlayerPosition.Max, uid);

        void Insert(int list, int slot, PlayerPosition position, long? card) =>
            db.Run($"INSERT INTO lineup VALUES ({account}, {list}, {slot}, {position}, {card})");
    }
}
