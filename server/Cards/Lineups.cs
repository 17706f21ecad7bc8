using Lineup;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>The line-ups of new teams and of computer managers.</summary>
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

        void Insert(int list, int slot, PlayerPosition position, long? card) => Lineups.Insert(db, account, list, slot, position, card);
    }

    static void Insert(Db db, int account, int list, int slot, PlayerPosition position, long? card) =>
        db.Run($"INSERT INTO lineup VALUES ({account}, {list}, {slot}, {position}, {card})");

    /// <summary>The strongest line-ups that a manager's cards can make, in place of those that he has.</summary>
    public static void SetBest(Db db, Account manager)
    {
        var cards = UserData.AllCards(db, manager);
        var staff = OptimizerUtility.PitcherOptimize(cards.GetPitchers())!;
        var hitters = OptimizerUtility.BatterOptimize(cards.GetBatters(), null, true)!;
        db.Run($"DELETE FROM lineup WHERE account = {manager.id}");
        Insert(pitchers, RowsOf(staff, false, true));
        Insert(withDH, RowsOf(hitters, true, true));
        Insert(withoutDH, RowsOf(OptimizerUtility.BatterOptimize(hitters, staff[0], false)!, true, false));

        void Insert(int list, List<LineupRow> rows)
        {
            foreach (var row in rows)
                Lineups.Insert(db, manager.id, list, row.btLineUpIndex, row.btLineUpPosition, row.nCardUID > 0 ? row.nCardUID : null);
        }
    }
}
