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

    /// <summary>The cards of all line-ups together, where no slot is empty.</summary>
    const int cardsInAll = 40;

    /// <summary>Gives an account the cards of a new team, in its line-ups.</summary>
    public static void Found(Db db, int account, TeamCreateLineupData lineup)
    {
        // Some first teams would bring weeks of income on the market.
        foreach (var entry in lineup.players)
            Place(db, account, entry, Cards.Create(db, account, new(entry.cardTID, entry.enchant, TradeType.Impossible)).uid);
    }

    /// <summary>After a damage of the database: who lacks cards in his line-ups gets new ones. Returns who.</summary>
    public static List<int> Refill(Db db)
    {
        var incomplete = db.All(
            $"SELECT id FROM account WHERE (SELECT count(card) FROM lineup WHERE account = id) < {cardsInAll}",
            static r => r.Int()
        );
        foreach (int id in incomplete)
        {
            var owner = Account.Load(db, id)!;
            if (TrySetBest(db, owner))
                continue;
            // Too few are left.
            db.Run($"DELETE FROM lineup WHERE account = {id}");
            Found(db, id, TeamCreateLineupTBL.all.GetValueOrDefault(owner.team) ?? TeamCreateLineupTBL.all.Values.First());
        }
        return incomplete;
    }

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

    /// <summary>The strongest line-ups that a manager's cards can make, in place of those that he has. False when they are too few.</summary>
    public static bool TrySetBest(Db db, Account manager)
    {
        var cards = UserData.AllCards(db, manager);
        if (
            OptimizerUtility.PitcherOptimize(cards.GetPitchers()) is not { } staff
            || OptimizerUtility.BatterOptimize(cards.GetBatters(), null, true) is not { } hitters
        )
            return false;
        db.Run($"DELETE FROM lineup WHERE account = {manager.id}");
        Insert(pitchers, RowsOf(staff, false, true));
        Insert(withDH, RowsOf(hitters, true, true));
        Insert(withoutDH, RowsOf(OptimizerUtility.BatterOptimize(hitters, staff[0], false)!, true, false));
        return true;

        void Insert(int list, List<LineupRow> rows)
        {
            foreach (var row in rows)
                Lineups.Insert(db, manager.id, list, row.btLineUpIndex, row.btLineUpPosition, row.nCardUID > 0 ? row.nCardUID : null);
        }
    }
}
