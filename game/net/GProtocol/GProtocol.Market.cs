/*
 * Keeps the client's copy of the card market, held by MarketManager, in step with the server. An
 * OnSend_ method builds a request, and the matching OnRecv_ method reads the answer through Recv
 * and applies it. The full load empties the copy and builds it anew, a search replaces the offers,
 * and a purchase or a wish changes what is there. Rankings, standard prices and price reports go
 * only to the caller, through out parameters. Requests that merely ask derive from SafeRequest,
 * while buying and wishing derive from Request.
 */
using Market;

namespace Net;

/// <summary>The card market: what is on offer, prices, rankings, buying and wishes.</summary>
partial class GProtocol
{
    /// <summary>
    /// Fetched anew at each use, so nothing here holds on to an older instance.
    /// </summary>
    static MarketManager market => MarketManager.Inst;

    /// <summary>The market's own reasons for a refusal.</summary>
    public static class TradeResult
    {
        /// <summary>The offer is gone, or is no longer the lowest.</summary>
        public const byte PriceChanged = 2;
        public const byte OutsideBand = 3;
        public const byte TooManyListings = 4;

        /// <summary>The card is locked, in a line-up, or may not be traded.</summary>
        public const byte NotForSale = 5;
        public const byte AlreadySold = 6;
        public const byte TooManyWishes = 7;
    }

    /// <summary>A card at an upgrade level.</summary>
    public record struct TradeCard(int playerTID, int playerEnchant) : IFields
    {
        /// <summary>
        /// Declared as fields because a property cannot be passed by ref, which Fields needs. They
        /// take the place of the properties the record would otherwise generate, and still count in
        /// its equality. The level is an int here but one byte on the wire.
        /// </summary>
        public int playerTID = playerTID,
            playerEnchant = playerEnchant;

        public void Fields(Wire w) => w.Int(ref playerTID).Byte(ref playerEnchant);
    }

    public sealed class PurchaseRow : IFields
    {
        public long tradeNo,
            boughtPrice;
        public TradeCard card;
        public double boughtDate;

        public void Fields(Wire w) => w.Long(ref tradeNo).Row(ref card).Long(ref boughtPrice).Double(ref boughtDate);
    }

    /// <summary>A listing that is over. The client keeps none.</summary>
    public sealed class ClosedListingRow : IFields
    {
        /// <summary>
        /// Private, as nothing reads them. They exist so that the row is read to its end and the
        /// lists after it start at the right place.
        /// </summary>
        long tradeNo,
            price;
        TradeCard card;
        TradeState state;
        double regDate,
            endDate;

        public void Fields(Wire w) =>
            w.Long(ref tradeNo).Row(ref card).Long(ref price).Byte(ref state).Double(ref regDate).Double(ref endDate);
    }

    public sealed class R_TRADE_LOAD : SafeRequest<A_TRADE_LOAD>;

    public sealed class A_TRADE_LOAD : Answer
    {
        public int standardDate;
        public List<ListingRow> listings = [];
        public List<ClosedListingRow> closed = [];
        public List<PurchaseRow> purchases = [];
        public List<int> wishes = [];

        /// <summary>
        /// The closed listings must be read although the receiver ignores them, since purchases and
        /// wishes follow. Wishes are bare ints with no Fields of their own, hence the lambda that
        /// reads or writes one id.
        /// </summary>
        public override void Fields(Wire w) =>
            w.Int(ref standardDate).List(ref listings).List(ref closed).List(ref purchases).List(ref wishes, (w, ref id) => w.Int(ref id));
    }

    public static Result OnSend_R_TRADE_LOAD() => Send(new R_TRADE_LOAD());

    public static Result OnRecv_A_TRADE_LOAD(PacketReader reader)
    {
        var result = Recv(reader, out A_TRADE_LOAD a);
        // A refusal leaves the market as it was, because nothing has been cleared yet.
        if (!result.isOK)
            return result;
        // Has to come first: the steps below only add, so loading again on top of the old rows
        // would list the same sales and purchases twice.
        market.Clear();
        market.SetStandardDate(a.standardDate);
        a.listings.ForEach(AddListing);
        foreach (var row in a.purchases)
            AddPurchase(row.tradeNo, row.card, row.boughtPrice, row.boughtDate);
        foreach (int id in a.wishes)
            market.AddWish(id);
        return result;
    }

    /// <summary>
    /// Serves both the loaded history and a purchase just made, which has no date to give and
    /// passes 0.
    /// </summary>
    static void AddPurchase(long tradeNo, TradeCard card, long price, double date) =>
        market.PurchaseHistoryInfoList.Add(
            new()
            {
                tradeNo = tradeNo,
                playerTID = card.playerTID,
                playerEnchant = card.playerEnchant,
                boughtPrice = price,
                boughtDate = date,
            }
        );

    /// <summary>A row of a ranking; each ranking has a value of its own between the card and its standard price.</summary>
    public abstract class PopularRow : IFields
    {
        public TradeCard card;
        public long standardPrice;

        public abstract void Fields(Wire w);

        /// <summary>
        /// Fills the part that the rankings share and returns the same object, so a row can be
        /// built, filled and added in one expression. The ranking's own value must already be in
        /// it, given to its constructor.
        /// </summary>
        public DefaultInfo Fill(DefaultInfo info)
        {
            (info.playerTID, info.playerEnchant, info.standardPrice) = (card.playerTID, card.playerEnchant, standardPrice);
            return info;
        }
    }

    public sealed class BestPriceRow : PopularRow
    {
        public long bestPrice;

        /// <summary>
        /// The ranking's value sits between the two shared figures, so the base class cannot write
        /// its part in one go and each ranking spells out its whole row.
        /// </summary>
        public override void Fields(Wire w) => w.Row(ref card).Long(ref bestPrice).Long(ref standardPrice);
    }

    public sealed class BestIncreaseRow : PopularRow
    {
        public float increaseScale;

        public override void Fields(Wire w) => w.Row(ref card).Float(ref increaseScale).Long(ref standardPrice);
    }

    public sealed class BestWishRow : PopularRow
    {
        public int wishCount;

        public override void Fields(Wire w) => w.Row(ref card).Int(ref wishCount).Long(ref standardPrice);
    }

    public sealed class R_TRADE_POPULAR : SafeRequest<A_TRADE_POPULAR>;

    public sealed class A_TRADE_POPULAR : Answer
    {
        public List<BestPriceRow> prices = [];
        public List<BestIncreaseRow> increases = [];
        public List<BestWishRow> wishes = [];

        public override void Fields(Wire w) => w.List(ref prices).List(ref increases).List(ref wishes);
    }

    public static Result OnSend_R_TRADE_POPULAR() => Send(new R_TRADE_POPULAR());

    public static Result OnRecv_A_TRADE_POPULAR(PacketReader reader, out BestListContainer? container)
    {
        // Stays null after a refusal, which the caller must expect; an accepted answer with no
        // rows gives a container with empty lists instead.
        container = null;
        var result = Recv(reader, out A_TRADE_POPULAR a);
        if (!result.isOK)
            return result;
        container = new();
        foreach (var row in a.prices)
            container.bestPriceList.Add(row.Fill(new BestPriceList.Data(row.bestPrice)));
        foreach (var row in a.increases)
            container.bestIncreaseList.Add(row.Fill(new BestIncreaseList.Data(row.increaseScale)));
        // Cards that nobody wishes for are left out: counts of 5, 0 and 2 give two entries.
        foreach (var row in a.wishes.Where(static row => row.wishCount > 0))
            container.bestWishList.Add(row.Fill(new BestWishList.Data(row.wishCount)));
        // Runs once the three lists are filled, so the order in which rows arrive need not be
        // relied on.
        container.SortAll();
        return result;
    }

    public sealed class StandardPriceRow : IFields
    {
        public int playerTID;
        public long standardPrice;

        public void Fields(Wire w) => w.Int(ref playerTID).Long(ref standardPrice);
    }

    public sealed class R_TRADE_ST_PRICE : SafeRequest<A_TRADE_ST_PRICE>
    {
        public List<int> playerIDs = [];

        /// <summary>
        /// Uses LongList, as the answer does, where the market's other messages use List. They are
        /// separate calls of Wire, so one should not be swapped for the other without the same
        /// change at the other end.
        /// </summary>
        public override void Fields(Wire w) => w.LongList(ref playerIDs, (w, ref id) => w.Int(ref id));
    }

    public sealed class A_TRADE_ST_PRICE : Answer
    {
        public List<StandardPriceRow> prices = [];

        public override void Fields(Wire w) => w.LongList(ref prices);
    }

    public static Result OnSend_R_TRADE_ST_PRICE(List<int> playerIDs) => Send(new R_TRADE_ST_PRICE { playerIDs = playerIDs });

    public static Result OnRecv_A_TRADE_ST_PRICE(PacketReader reader, out List<DefaultInfo> infos)
    {
        var result = Recv(reader, out A_TRADE_ST_PRICE a);
        // Converted without a look at the result: an answer without prices gives an empty list,
        // not null. Only the card and its price are filled in, and the upgrade level keeps its
        // default because the row has none.
        infos = a.prices.ConvertAll(static row => new DefaultInfo { playerTID = row.playerTID, standardPrice = row.standardPrice });
        return result;
    }

    public sealed class OfferRow : IFields
    {
        public int playerEnchant,
            regCount;
        public long minPrice;

        public void Fields(Wire w) => w.Byte(ref playerEnchant).Long(ref minPrice).Int(ref regCount);
    }

    public sealed class R_TRADE_SEARCH : SafeRequest<A_TRADE_SEARCH>
    {
        public int playerTID;

        public override void Fields(Wire w) => w.Int(ref playerTID);
    }

    public sealed class A_TRADE_SEARCH : Answer
    {
        /// <summary>
        /// Sent once for the whole answer, as the offers differ only in level, price and count. The
        /// receiver copies it into each entry.
        /// </summary>
        public int playerTID;
        public List<OfferRow> offers = [];

        public override void Fields(Wire w) => w.Int(ref playerTID).List(ref offers);
    }

    public static Result OnSend_R_TRADE_SEARCH(int playerTID) => Send(new R_TRADE_SEARCH { playerTID = playerTID });

    /// <param name="last">The last of the offers; null when there is none.</param>
    public static Result OnRecv_A_TRADE_SEARCH(PacketReader reader, out RegCntInfo? last)
    {
        last = null;
        var result = Recv(reader, out A_TRADE_SEARCH a);
        if (!result.isOK)
            return result;
        // Cleared only after the result is known to be good, so a refused search keeps the offers
        // of the one before.
        market.regCntInfoList.Clear();
        foreach (var row in a.offers)
        {
            // Overwritten on each turn, so the final row wins: offers at levels 0, 1 and 3 give
            // three entries, and last is the one at level 3. With no offers the loop does not run
            // and last stays null.
            last = new()
            {
                playerTID = a.playerTID,
                playerEnchant = row.playerEnchant,
                minPrice = row.minPrice,
                regCount = row.regCount,
            };
            market.regCntInfoList.Add(last);
        }
        return result;
    }

    public sealed class DayPriceRow : IFields
    {
        public int tradedDay;
        public long tradedPrice;

        public void Fields(Wire w) => w.Int(ref tradedDay).Long(ref tradedPrice);
    }

    public sealed class R_TRADE_REPORT : SafeRequest<A_TRADE_REPORT>
    {
        public TradeCard card;

        public override void Fields(Wire w) => w.Row(ref card);
    }

    public sealed class A_TRADE_REPORT : Answer
    {
        public TradeCard card;
        public List<DayPriceRow> days = [];

        public override void Fields(Wire w) => w.Row(ref card).List(ref days);
    }

    /// <summary>
    /// The level comes in as a byte, widens to the int of TradeCard, and goes out as a byte again,
    /// so nothing is lost.
    /// </summary>
    public static Result OnSend_R_TRADE_REPORT(int playerTID, byte playerEnchant) =>
        Send(new R_TRADE_REPORT { card = new(playerTID, playerEnchant) });

    public static Result OnRecv_A_TRADE_REPORT(PacketReader reader, out SearchInfo? info)
    {
        var result = Recv(reader, out A_TRADE_REPORT a);
        // Null marks a refusal, and the next line then does nothing. An accepted answer without
        // trades still gives an object, with an empty report.
        info = result.isOK ? new() : null;
        info?.SetTradeReportList(a.days.ConvertAll(static row => new TradeReportData(row.tradedDay, row.tradedPrice)));
        return result;
    }

    public sealed class R_TRADE_PURCHASE : Request<A_TRADE_PURCHASE>
    {
        public TradeCard card;
        /// <summary>
        /// Goes with the card and without a trade number: the buyer asks for a card at a price, and
        /// the answer tells which trade was made and what it cost.
        /// </summary>
        public long payPrice;

        public override void Fields(Wire w) => w.Row(ref card).Long(ref payPrice);
    }

    public sealed class A_TRADE_PURCHASE : Answer
    {
        public long tradeNo,
            playerUID,
            boughtPrice,
            gold,
            cash;
        public TradeCard card;
        public TradeType tradeType;

        public override void Fields(Wire w) =>
            w.Long(ref tradeNo).Long(ref playerUID).Row(ref card).Byte(ref tradeType).Long(ref boughtPrice).Long(ref gold).Long(ref cash);
    }

    public static Result OnSend_R_TRADE_PURCHASE(int playerTID, byte playerEnchant, long payPrice) =>
        Send(new R_TRADE_PURCHASE { card = new(playerTID, playerEnchant), payPrice = payPrice });

    public static Result OnRecv_A_TRADE_PURCHASE(PacketReader reader)
    {
        var result = Recv(reader, out A_TRADE_PURCHASE a);
        if (!result.isOK)
            return result;
        // Both amounts are handed on as the answer gives them. Nothing is subtracted here, so
        // boughtPrice serves only the history.
        SetGoldCash(a.gold, a.cash);
        // The bought card is known by the playerUID of the answer; the request named only its kind
        // and level.
        BuildReceivedCard(a.playerUID, a.card.playerTID, a.card.playerEnchant, a.tradeType);
        // The answer carries no date, so the entry is dated 0 until the next full load rebuilds
        // the history with the server's dates.
        AddPurchase(a.tradeNo, a.card, a.boughtPrice, 0);
        return result;
    }

    public sealed class R_TRADE_WISH_PLAYER : Request<A_TRADE_WISH_PLAYER>
    {
        public int wishPlayerTID;
        /// <summary>
        /// 1 stands for adding, which is the value the receiver tests for; it reads any other value
        /// as removing.
        /// </summary>
        public byte isAdd;

        public override void Fields(Wire w) => w.Int(ref wishPlayerTID).Byte(ref isAdd);
    }

    public sealed class A_TRADE_WISH_PLAYER : Answer
    {
        public int wishPlayerTID;
        public byte isAdd;

        public override void Fields(Wire w) => w.Int(ref wishPlayerTID).Byte(ref isAdd);
    }

    public static Result OnSend_R_TRADE_WISH_PLAYER(int wishPlayerTID, byte isAdd) =>
        Send(new R_TRADE_WISH_PLAYER { wishPlayerTID = wishPlayerTID, isAdd = isAdd });

    /// <summary>Toggles the wish whatever the flag says; the flag only tells the caller what to announce.</summary>
    public static Result OnRecv_A_TRADE_WISH_PLAYER(PacketReader reader, out int playerTID, out bool isAdd)
    {
        // Both out values are taken before the result is checked, so they are set after a refusal
        // as well and mean something only together with an OK result.
        var result = Recv(reader, out A_TRADE_WISH_PLAYER a);
        (playerTID, isAdd) = (a.wishPlayerTID, a.isAdd == 1);
        // Must run once for an accepted answer: a second toggle would undo the first. A refused
        // wish changes nothing.
        if (result.isOK)
            market.ToggleWish(playerTID);
        return result;
    }
}
