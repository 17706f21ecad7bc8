/*
 * Sends changes to the user's line-ups and team decks, and applies the answers to the roster.
 * KeyOf, SlotOf and RowsOf turn cards into wire rows for the requests; on the way back ApplyRows
 * checks that the cards exist and puts them in their slots. The batting line-up comes in two
 * versions, with and without DH, and in the second the DH row may carry no card. Sending moves
 * nothing: the readers change the roster once an answer is OK, and a card that ApplyRows can't
 * find makes the result a failed one.
 */
namespace Net;

/// <summary>Line-ups and team decks. Moving a card empties its deck layer, so every reader ends by refreshing the roster's stats.</summary>
partial class GProtocol
{
    /// <summary>The slot index of a card that has no place in a line-up.</summary>
    public const int noSlot = 255;

    /// <summary>
    /// The numbers 1, 2 and 3 go on the wire as a Byte, so a new kind belongs at the end, where it
    /// doesn't shift the others.
    /// </summary>
    public enum LineupKind
    {
        Pitchers = 1,
        WithDH,
        WithoutDH,
    }

    public struct CardKey : IFields
    {
        public long cardUID;
        public int cardTID;

        public void Fields(Wire w) => w.Long(ref cardUID).Int(ref cardTID);
    }

    public struct SlotKey : IFields
    {
        /// <summary>
        /// An int in memory but a Byte on the wire, where noSlot takes the largest value that a
        /// byte can hold.
        /// </summary>
        public int index;
        public PlayerPosition position;

        public void Fields(Wire w) => w.Byte(ref index).Byte(ref position);
    }

    public sealed class R_LINEUP_SWAP_INVEN : Request<A_LINEUP_SWAP_INVEN>
    {
        /// <summary>
        /// OnSend_R_LINEUP_SWAP_INVEN doesn't set this, so it goes out as 0. The reader uses the
        /// number in the answer to pick the roster to refresh.
        /// </summary>
        public byte rosterNo;
        public CardKey leaving;
        public CardKey entering;

        public override void Fields(Wire w) => w.Byte(ref rosterNo).Row(ref leaving).Row(ref entering);
    }

    public sealed class A_LINEUP_SWAP_INVEN : Answer
    {
        public byte rosterNo;
        public CardKey leaving;
        public CardKey entering;
        /// <summary>
        /// The slots that the entering card takes in the two versions of the line-up. An index of
        /// noSlot means that it has no place in that version.
        /// </summary>
        public SlotKey withDH;
        public SlotKey withoutDH;

        public override void Fields(Wire w) => w.Byte(ref rosterNo).Row(ref leaving).Row(ref entering).Row(ref withDH).Row(ref withoutDH);
    }

    public sealed class R_LINEUP_BATTER_ORDER : Request<A_LINEUP_BATTER_ORDER>
    {
        public byte rosterNo;
        public bool isWithDH;
        public List<LineupRow> rows = [];

        public override void Fields(Wire w) => w.Byte(ref rosterNo).Bool(ref isWithDH).List(ref rows);
    }

    public sealed class A_LINEUP_BATTER_ORDER : Answer
    {
        public byte rosterNo;
        public bool isWithDH;
        public List<LineupRow> rows = [];

        public override void Fields(Wire w) => w.Byte(ref rosterNo).Bool(ref isWithDH).List(ref rows);
    }

    public sealed class R_LINEUP_POSITION_SWAP : Request<A_LINEUP_POSITION_SWAP>
    {
        public byte rosterNo;
        public LineupKind kind;
        public CardKey dest;
        public SlotKey destSlot;
        public CardKey src;
        public SlotKey srcSlot;

        public override void Fields(Wire w) =>
            w.Byte(ref rosterNo).Byte(ref kind).Row(ref dest).Row(ref destSlot).Row(ref src).Row(ref srcSlot);
    }

    public sealed class A_LINEUP_POSITION_SWAP : Answer
    {
        public byte rosterNo;
        public LineupKind kind;
        /// <summary>
        /// These rows hold the slots to apply, so the reader doesn't work out the exchange itself.
        /// </summary>
        public LineupRow first = new();
        public LineupRow second = new();

        public override void Fields(Wire w) => w.Byte(ref rosterNo).Byte(ref kind).Row(ref first).Row(ref second);
    }

    public sealed class R_LINEUP_OPTIMIZE_PITCHER : Request<A_LINEUP_OPTIMIZE_PITCHER>
    {
        public byte rosterNo;
        public List<LineupRow> rows = [];

        public override void Fields(Wire w) => w.Byte(ref rosterNo).List(ref rows);
    }

    public sealed class A_LINEUP_OPTIMIZE_PITCHER : Answer
    {
        public byte rosterNo;
        public List<LineupRow> rows = [];

        public override void Fields(Wire w) => w.Byte(ref rosterNo).List(ref rows);
    }

    public sealed class R_LINEUP_OPTIMIZE_BATTER : Request<A_LINEUP_OPTIMIZE_BATTER>
    {
        public byte rosterNo;
        public List<LineupRow> withDH = [];
        public List<LineupRow> withoutDH = [];

        public override void Fields(Wire w) => w.Byte(ref rosterNo).List(ref withDH).List(ref withoutDH);
    }

    public sealed class A_LINEUP_OPTIMIZE_BATTER : Answer
    {
        public byte rosterNo;
        public List<LineupRow> withDH = [];
        public List<LineupRow> withoutDH = [];

        public override void Fields(Wire w) => w.Byte(ref rosterNo).List(ref withDH).List(ref withoutDH);
    }

    /// <summary>
    /// The two decks of one roster. The answer to an update and the release event both carry this
    /// block, which lets ApplyDecks serve them both.
    /// </summary>
    public struct TeamDeckBlock : IFields
    {
        public int nTeamTypeID;
        public int nEnchantTypeID;
        public byte btRosterNo;

        public void Fields(Wire w) => w.Int(ref nTeamTypeID).Int(ref nEnchantTypeID).Byte(ref btRosterNo);
    }

    public sealed class R_TEAMDECK_UPDATE : Request<A_TEAMDECK_UPDATE>
    {
        public int nTeamDeckID;
        public byte btRoster;

        public override void Fields(Wire w) => w.Int(ref nTeamDeckID).Byte(ref btRoster);
    }

    public sealed class A_TEAMDECK_UPDATE : Answer
    {
        public TeamDeckBlock decks;

        public override void Fields(Wire w) => w.Row(ref decks);
    }

    public sealed class E_TEAMDECK_RELEASE : EventWithResult
    {
        public TeamDeckBlock decks;

        public override void Fields(Wire w) => w.Row(ref decks);
    }

    static CardKey KeyOf(PlayerBase card) => new() { cardUID = card.cardUID, cardTID = card.cardTID };

    /// <summary>
    /// A card keeps its batter slot and its pitcher slot apart, and isBatter picks which pair of
    /// index and position is sent.
    /// </summary>
    static SlotKey SlotOf(PlayerBase card, bool isBatter) =>
        new() { index = isBatter ? card.batterIndex : card.pitcherIndex, position = isBatter ? card.batterPosition : card.pitcherPosition };

    /// <summary>Where the pitcher bats, his slot goes without a card.</summary>
    public static List<LineupRow> RowsOf(List<PlayerBase> lineup, bool isBatter, bool isWithDH) =>
        lineup.ConvertAll(card =>
        {
            var slot = SlotOf(card, isBatter);
            // Take card 501 with index 8 at position DH. With isWithDH false its row goes out as
            // card 0, index 8, DH; with isWithDH true it keeps 501. The index and position are
            // sent in both cases, so the slot itself isn't lost.
            bool isPitchersSlot = !isWithDH && slot.position == PlayerPosition.DH;
            return new LineupRow
            {
                nCardUID = isPitchersSlot ? 0 : card.cardUID,
                btLineUpIndex = slot.index,
                btLineUpPosition = slot.position,
            };
        });

    public static Result OnSend_R_LINEUP_SWAP_INVEN(PlayerBase lineupPlayer, PlayerBase invenPlayer) =>
        Send(new R_LINEUP_SWAP_INVEN { leaving = KeyOf(lineupPlayer), entering = KeyOf(invenPlayer) });

    /// <summary>
    /// A null line-up gives a failed result at once, and nothing is sent.
    /// </summary>
    public static Result OnSend_R_LINEUP_BATTER_ORDER(bool isWithDH, List<PlayerBase>? lineup) =>
        lineup == null ? Result.Failed : Send(new R_LINEUP_BATTER_ORDER { isWithDH = isWithDH, rows = RowsOf(lineup, true, isWithDH) });

    /// <summary>
    /// For pitchers isWithDH has no effect, as their kind is chosen first. The slots sent are those
    /// that the two cards hold now, before the swap.
    /// </summary>
    public static Result OnSend_R_LINEUP_POSITION_SWAP(bool isWithDH, bool isBatter, PlayerBase srcPlayer, PlayerBase destPlayer) =>
        Send(
            new R_LINEUP_POSITION_SWAP
            {
                kind =
                    !isBatter ? LineupKind.Pitchers
                    : isWithDH ? LineupKind.WithDH
                    : LineupKind.WithoutDH,
                dest = KeyOf(destPlayer),
                destSlot = SlotOf(destPlayer, isBatter),
                src = KeyOf(srcPlayer),
                srcSlot = SlotOf(srcPlayer, isBatter),
            }
        );

    /// <summary>
    /// isWithDH is true so that RowsOf leaves the card ids in place; there is no DH slot to empty
    /// among pitchers.
    /// </summary>
    public static Result OnSend_R_LINEUP_OPTIMIZE_PITCHER(List<PlayerBase> lineup) =>
        Send(new R_LINEUP_OPTIMIZE_PITCHER { rows = RowsOf(lineup, isBatter: false, isWithDH: true) });

    /// <summary>
    /// Both versions go in one request, so the answer can settle them together. In the second one a
    /// DH row loses its card id.
    /// </summary>
    public static Result OnSend_R_LINEUP_OPTIMIZE_BATTER(List<PlayerBase> lineupDH, List<PlayerBase> lineupNoDH) =>
        Send(
            new R_LINEUP_OPTIMIZE_BATTER
            {
                withDH = RowsOf(lineupDH, isBatter: true, isWithDH: true),
                withoutDH = RowsOf(lineupNoDH, isBatter: true, isWithDH: false),
            }
        );

    public static Result OnSend_R_TEAMDECK_UPDATE(int nTeamDeckID, byte btRoster) =>
        Send(new R_TEAMDECK_UPDATE { nTeamDeckID = nTeamDeckID, btRoster = btRoster });

    public static Result OnRecv_A_LINEUP_SWAP_INVEN(PacketReader reader, out List<PlayerBase> swapped)
    {
        swapped = [];
        var result = Recv(reader, out A_LINEUP_SWAP_INVEN a);
        if (!result.isOK)
            return result;
        var leaving = userTeam.players.FindCard(a.leaving.cardUID);
        var entering = userTeam.players.FindCard(a.entering.cardUID);
        // Both cards must be found before anything is moved, so a miss leaves the line-up as it
        // was and swapped empty.
        if (leaving == null || entering == null)
        {
            TagLog<Log>.Break("LINEUP SWAP : ==== ERROR ==== : OUT {0}, IN {1}", leaving, entering);
            return new(reader, false);
        }
        // The check keeps 255 from reaching ApplyLineup as if it were a real index. The two
        // versions are tested apart, so a card can enter one and not the other.
        if (a.withDH.index != noSlot)
            userTeam.roster.ApplyLineup(a.withDH.index, a.withDH.position, entering, isWithDH: true, log: true);
        if (a.withoutDH.index != noSlot)
            userTeam.roster.ApplyLineup(a.withoutDH.index, a.withoutDH.position, entering, isWithDH: false, log: true);
        // The order matters to callers: the card that left comes first and the one that entered
        // second.
        swapped = [leaving, entering];
        userInfo.GetRoster(a.rosterNo).RefreshStats();
        return result;
    }

    /// <summary>
    /// mayLackDH is true because a batting order without DH carries a DH row with card id 0, as
    /// RowsOf builds it.
    /// </summary>
    public static Result OnRecv_A_LINEUP_BATTER_ORDER(PacketReader reader)
    {
        var result = Recv(reader, out A_LINEUP_BATTER_ORDER a);
        return result.isOK ? new(reader, ApplyRows(a.rows, a.isWithDH, mayLackDH: true)) : result;
    }

    public static Result OnRecv_A_LINEUP_POSITION_SWAP(PacketReader reader)
    {
        var result = Recv(reader, out A_LINEUP_POSITION_SWAP a);
        if (!result.isOK)
            return result;
        // Looked up ahead of ApplyRows, which stops at the first miss. Without this check the
        // first card could move while the second didn't.
        var first = userTeam.players.FindCard(a.first.nCardUID);
        var second = userTeam.players.FindCard(a.second.nCardUID);
        // Pitchers count as with DH here: the kinds Pitchers and WithDH both give true, and
        // WithoutDH gives false.
        if (first != null && second != null)
            return new(reader, ApplyRows([a.first, a.second], a.kind != LineupKind.WithoutDH, mayLackDH: false));
        TagLog<Log>.Break("LINEUP SWAP : ==== ERROR ==== : P1 {0}, P2 {1}", first, second);
        return new(reader, false);
    }

    public static Result OnRecv_A_LINEUP_OPTIMIZE_PITCHER(PacketReader reader)
    {
        var result = Recv(reader, out A_LINEUP_OPTIMIZE_PITCHER a);
        // Passing true for isWithDH matches what OnSend_R_LINEUP_OPTIMIZE_PITCHER gives to RowsOf.
        return result.isOK ? new(reader, ApplyRows(a.rows, true, mayLackDH: false)) : result;
    }

    public static Result OnRecv_A_LINEUP_OPTIMIZE_BATTER(PacketReader reader)
    {
        var result = Recv(reader, out A_LINEUP_OPTIMIZE_BATTER a);
        if (!result.isOK)
            return result;
        // In the version with DH a DH row needs its card too, so a miss fails the result before
        // the other version is touched.
        if (!ApplyRows(a.withDH, true, mayLackDH: false))
            return new(reader, false);
        // Applied without a lookup, since the DH row may have no card to find. ApplyRows refreshed
        // the stats before these rows were applied, so they need a refresh of their own.
        a.withoutDH.ForEach(static row => row.Apply(userTeam, false, true));
        userInfo.GetRoster(a.rosterNo).RefreshStats();
        return result;
    }

    /// <summary>Stops at the first card that the user lacks.</summary>
    static bool ApplyRows(List<LineupRow> rows, bool isWithDH, bool mayLackDH)
    {
        foreach (var (i, row) in rows.Index())
        {
            // With mayLackDH true a DH row skips the lookup, which lets card id 0 through. At
            // another position, or with mayLackDH false, a card that isn't found ends the loop
            // with false.
            bool mayBeEmpty = mayLackDH && row.btLineUpPosition == PlayerPosition.DH;
            if (!mayBeEmpty && userTeam.players.FindCard(row.nCardUID) == null)
            {
                TagLog<Log>.Break(
                    "[No.{0}] Team player find failed!! : [{1:D2}/{2}] {3} CARD({4})",
                    i,
                    row.btLineUpIndex,
                    row.btLineUpPosition,
                    isWithDH ? "With.DH" : "Non.DH",
                    row.nCardUID
                );
                return false;
            }
            row.Apply(userTeam, isWithDH, true);
        }
        // Done once after the last row, so the stats are worked out from the finished line-up and
        // not from a half-changed one.
        userTeam.roster.RefreshStats();
        return true;
    }

    /// <summary>
    /// Arguments are evaluated from left to right, so Recv has filled a before a.decks is read. The
    /// order of the two parameters of ApplyDecks therefore matters.
    /// </summary>
    public static Result OnRecv_A_TEAMDECK_UPDATE(PacketReader reader) => ApplyDecks(Recv(reader, out A_TEAMDECK_UPDATE a), a.decks);

    public static Result OnRecv_E_TEAMDECK_RELEASE(PacketReader reader)
    {
        WaitingUI.Active(false, null);
        return ApplyDecks(Recv(reader, out E_TEAMDECK_RELEASE e), e.decks);
    }

    /// <summary>
    /// The common end of the update answer and the release event. The deck ids are put in before
    /// RefreshTeamDecks, so that it works from the new ones, and the roster is the one that the
    /// message names. A refusal leaves the decks unread.
    /// </summary>
    static Result ApplyDecks(Result result, TeamDeckBlock decks)
    {
        if (!result.isOK)
            return result;
        var roster = userInfo.GetRoster(decks.btRosterNo);
        roster.ApplyTeamDecks(decks.nTeamTypeID, decks.nEnchantTypeID);
        roster.RefreshTeamDecks();
        return result;
    }
}
