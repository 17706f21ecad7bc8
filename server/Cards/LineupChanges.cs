/*
 * Handles swaps with the inventory, swaps within a line-up, batting orders and complete new
 * line-ups. Each handler writes through Store, which checks the rows and the positions of one
 * list, and then calls Settle, which checks the lists against each other and releases decks that
 * no longer fit. Settle has to come after the last Store, because a batter replaced in one list
 * only would fail its comparison.
 */
using Net;
using static LineupCountDefine;
using static Net.GProtocol;

namespace Server;

/// <summary>Changes of the line-ups. Each is written first, and then the line-ups are checked as a whole; a refusal rolls it back.</summary>
sealed class LineupChanges : CardHandlers
{
    public A_LINEUP_SWAP_INVEN R_LINEUP_SWAP_INVEN(R_LINEUP_SWAP_INVEN m)
    {
        // Going through Model refuses uids that are not the player's.
        long leaving = Model(m.leaving.cardUID).cardUID,
            entering = Model(m.entering.cardUID).cardUID;
        Require(Cards.IsInLineup(db, leaving) && !Cards.IsInLineup(db, entering));
        // A pitcher stands in one list and a batter in two. For a pitcher the second call finds
        // nothing and answers noSlot.
        var withDH = Replace(Model(leaving).isPitcher ? Lineups.pitchers : Lineups.withDH);
        var withoutDH = Replace(Lineups.withoutDH);
        Settle();
        return new()
        {
            leaving = m.leaving,
            entering = m.entering,
            withDH = withDH,
            withoutDH = withoutDH,
        };

        SlotKey Replace(int list)
        {
            if (Load(list).Find(row => row.nCardUID == leaving) is not { } row)
                return new() { index = noSlot };
            // The new card takes over slot and position; Store refuses it if a batter would
            // replace a pitcher or the reverse.
            row.nCardUID = entering;
            // The other line-up may have the card at another position, which must not stand in the way.
            Store(list, [row], checksPositions: list != Lineups.withoutDH);
            return new() { index = row.btLineUpIndex, position = row.btLineUpPosition };
        }
    }

    public A_LINEUP_BATTER_ORDER R_LINEUP_BATTER_ORDER(R_LINEUP_BATTER_ORDER m)
    {
        int list = m.isWithDH ? Lineups.withDH : Lineups.withoutDH;
        // Compares pairs of card and position without the slot, so only the order may change: a
        // catcher may move from slot 2 to 5, but not to another position.
        var starters = Load(list).Take(BatterLineupCount).Select(Assignment).ToHashSet();
        Require(m.rows.Count == BatterLineupCount && starters.SetEquals(m.rows.Select(Assignment)));
        Store(list, m.rows);
        Settle();
        return new() { isWithDH = m.isWithDH, rows = m.rows };
    }

    public A_LINEUP_POSITION_SWAP R_LINEUP_POSITION_SWAP(R_LINEUP_POSITION_SWAP m)
    {
        // The list number is the distance of the kind from Pitchers, so the kinds must be declared
        // in the order of the list constants.
        Require(Enum.IsDefined(m.kind));
        int list = m.kind - LineupKind.Pitchers;
        var rows = Load(list);
        LineupRow first = Find(m.dest, m.destSlot),
            second = Find(m.src, m.srcSlot);
        (first.nCardUID, second.nCardUID) = (second.nCardUID, first.nCardUID);
        // Slots and positions stay where they are; only the cards have changed places.
        Store(list, [first, second]);
        Settle();
        return new()
        {
            kind = m.kind,
            first = first,
            second = second,
        };

        // Asking for the slot too makes a repeated request fail instead of swapping back.
        LineupRow Find(CardKey card, SlotKey slot) =>
            rows.Find(row => card.cardUID > 0 && row.nCardUID == card.cardUID && row.btLineUpIndex == slot.index)
            ?? throw Refuse(Reason.Wrong);
    }

    public A_LINEUP_OPTIMIZE_PITCHER R_LINEUP_OPTIMIZE_PITCHER(R_LINEUP_OPTIMIZE_PITCHER m)
    {
        // With the full count and Store's refusal of repeated slots, a request cannot leave part
        // of the staff out.
        Require(m.rows.Count == TotalPitcherCount);
        Store(Lineups.pitchers, m.rows);
        Settle();
        return new() { rows = m.rows };
    }

    public A_LINEUP_OPTIMIZE_BATTER R_LINEUP_OPTIMIZE_BATTER(R_LINEUP_OPTIMIZE_BATTER m)
    {
        // Both lists are needed at once, since Settle compares their cards.
        Require(m.withDH.Count == TotalBatterCount && m.withoutDH.Count == TotalBatterCountEx);
        Store(Lineups.withDH, m.withDH);
        Store(Lineups.withoutDH, m.withoutDH);
        Settle();
        return new() { withDH = m.withDH, withoutDH = m.withoutDH };
    }

    static (long, PlayerPosition) Assignment(LineupRow row) => (row.nCardUID, row.btLineUpPosition);

    /// <summary>
    /// An empty slot is read as card 0. Store relies on the order by slot to split starters from
    /// bench.
    /// </summary>
    List<LineupRow> Load(int list) =>
        db.All(
            $"SELECT coalesce(card, 0), slot, position FROM lineup WHERE account = {me.id} AND list = {list} ORDER BY slot",
            static r => new LineupRow
            {
                nCardUID = r.Long(),
                btLineUpIndex = r.Int(),
                btLineUpPosition = (PlayerPosition)r.Int(),
            }
        );

    /// <summary>
    /// Writes the given rows over existing slots and leaves the others alone. Without
    /// checksPositions a card may stand where it has no competence.
    /// </summary>
    void Store(int list, List<LineupRow> rows, bool checksPositions = true)
    {
        var before = Load(list);
        // Of two rows for one slot, the later would silently overwrite the earlier.
        Require(rows.DistinctBy(static row => row.btLineUpIndex).Count() == rows.Count);
        foreach (var row in rows)
        {
            // The update changes existing slots only and would do nothing for a slot beyond them.
            Require(row.btLineUpIndex < before.Count);
            // Without a designated hitter this place in the order belongs to the pitcher, so it
            // must hold no card.
            bool isPitchersSlot = list == Lineups.withoutDH && row.btLineUpPosition == PlayerPosition.DH;
            if (isPitchersSlot)
                Require(row.nCardUID == 0);
            else
            {
                var card = Model(row.nCardUID);
                // A card that already had this position in this list may keep it even without
                // competence, as after a swap with the inventory.
                bool staysPut = before.Exists(old => Assignment(old) == Assignment(row));
                Require(card.isPitcher == (list == Lineups.pitchers));
                Require(
                    !checksPositions
                        || staysPut
                        || row.btLineUpPosition == PlayerPosition.Max
                        || card.GetCompetence(row.btLineUpPosition) > 0
                );
            }
            // The empty place is stored as NULL, not as 0, which Load turns back into 0.
            long? uid = isPitchersSlot ? null : row.nCardUID;
            db.Run(
                $"UPDATE lineup SET position = {row.btLineUpPosition}, card = {uid} WHERE account = {me.id} AND list = {list} AND slot = {row.btLineUpIndex}"
            );
        }
        // Starters may trade places, but no position comes, goes or moves to the bench.
        int starters = list == Lineups.pitchers ? PitcherLineupCount : BatterLineupCount;
        var after = Load(list);
        // Sorting makes this a comparison of what positions there are, not of where: C, 1B, 2B may
        // become 2B, C, 1B, but a second C instead of 1B is refused. The bench is compared
        // separately.
        Require(Positions(before[..starters]).SequenceEqual(Positions(after[..starters])));
        Require(Positions(before[starters..]).SequenceEqual(Positions(after[starters..])));

        static IEnumerable<PlayerPosition> Positions(List<LineupRow> rows) => rows.Select(static row => row.btLineUpPosition).Order();
    }

    /// <summary>Refuses a card that is in the team twice, and batters who are in only one of the two line-ups.</summary>
    void Settle()
    {
        // Empty slots are dropped and the uids sorted, so the two lists may differ in order and
        // bench but not in their cards.
        Require(Uids(Lineups.withDH).SequenceEqual(Uids(Lineups.withoutDH)));
        // The list without the designated hitter holds the same cards, as just checked, and needs
        // no count. Counting by cardTID also refuses two copies with different uids.
        foreach (int list in (int[])[Lineups.pitchers, Lineups.withDH])
            Require(Uids(list).CountBy(uid => Model(uid).cardTID).All(static card => card.Value == 1));
        // Runs for accepted line-ups only, as the roster may have lost cards that a deck counted.
        Feature<Decks>().ReleaseUnmet();

        IEnumerable<long> Uids(int list) => Load(list).Select(static row => row.nCardUID).Where(static uid => uid > 0).Order();
    }
}
