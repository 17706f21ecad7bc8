/*
 * Keeps the user's own listings, in the market's sellHistoryInfoList, in step with the server.
 * Loading replaces them, listing again updates one in place, and collecting the gold or taking the
 * card back removes one; tradeNo is what they are found by. Putting a card up for sale only takes
 * it out of the team, so its listing appears with the next load. The gold and cash in an answer
 * are applied as given. The last pair lifts the trade lock of an owned card at the cost of items.
 */
using Market;

namespace Net;

/// <summary>The seller's side of the card market: listing, re-pricing, collecting and taking back.</summary>
partial class GProtocol
{
    /// <summary>
    /// Comes both with the full market load and with the load of the sales alone; AddListing turns
    /// it into an entry in either case.
    /// </summary>
    public sealed class ListingRow : IFields
    {
        public long tradeNo,
            regPrice;
        public TradeCard card;
        public TradeState state;
        public double regDate;

        /// <summary>In seconds.</summary>
        public int remainTime;

        public void Fields(Wire w) =>
            w.Long(ref tradeNo).Row(ref card).Long(ref regPrice).Byte(ref state).Double(ref regDate).Int(ref remainTime);
    }

    /// <summary>
    /// Adds without looking for an entry with the same tradeNo, so the callers clear the list
    /// first. Price and remaining time go through setters of SellHistoryInfo, the rest is assigned
    /// directly.
    /// </summary>
    static void AddListing(ListingRow row)
    {
        var info = new SellHistoryInfo
        {
            tradeNo = row.tradeNo,
            playerTID = row.card.playerTID,
            playerEnchant = row.card.playerEnchant,
            state = row.state,
            regDate = row.regDate,
        };
        info.SetRegPrice(row.regPrice);
        info.SetRemainTime(row.remainTime);
        market.sellHistoryInfoList.Add(info);
    }

    /// <summary>
    /// For callers that expect the listing to be there: a miss is logged and gives null, and they
    /// then skip the change to the list but still report the server's result.
    /// </summary>
    static SellHistoryInfo? FindListing(long tradeNo)
    {
        if (!market.sellHistoryInfoList.TryGetValue(out var info, tradeNo))
            Log.Error("No sales records were found...");
        return info;
    }

    public sealed class R_TRADE_LOAD_REGIST : SafeRequest<A_TRADE_LOAD_REGIST>;

    public sealed class A_TRADE_LOAD_REGIST : Answer
    {
        public List<ListingRow> listings = [];

        public override void Fields(Wire w) => w.List(ref listings);
    }

    public static Result OnSend_R_TRADE_LOAD_REGIST() => Send(new R_TRADE_LOAD_REGIST());

    public static Result OnRecv_A_TRADE_LOAD_REGIST(PacketReader reader)
    {
        var result = Recv(reader, out A_TRADE_LOAD_REGIST a);
        if (!result.isOK)
            return result;
        // Empties only the sales. Purchases and wishes stay, unlike with the full load, because
        // this answer does not bring them.
        market.sellHistoryInfoList.Clear();
        a.listings.ForEach(AddListing);
        return result;
    }

    public sealed class AskedPriceRow : IFields
    {
        public long amount;
        public int count;

        public void Fields(Wire w) => w.Long(ref amount).Int(ref count);
    }

    public sealed class R_TRADE_REGIST_PREPARE : SafeRequest<A_TRADE_REGIST_PREPARE>
    {
        public TradeCard card;

        public override void Fields(Wire w) => w.Row(ref card);
    }

    public sealed class A_TRADE_REGIST_PREPARE : Answer
    {
        public TradeCard card;
        public List<AskedPriceRow> asked = [];
        public long standardPrice,
            minPrice,
            maxPrice;

        public override void Fields(Wire w) =>
            w.Row(ref card).List(ref asked).Long(ref standardPrice).Long(ref minPrice).Long(ref maxPrice);
    }

    public static Result OnSend_R_TRADE_REGIST_PREPARE(int playerTID, byte playerEnchant) =>
        Send(new R_TRADE_REGIST_PREPARE { card = new(playerTID, playerEnchant) });

    public static Result OnRecv_A_TRADE_REGIST_PREPARE(PacketReader reader, out SellRegistInfo info)
    {
        var result = Recv(reader, out A_TRADE_REGIST_PREPARE a);
        // Built before anybody looks at the result, so info is never null. After a refusal it is
        // no basis for a price, and the caller has to check the result first.
        info = new()
        {
            playerTID = a.card.playerTID,
            playerEnchant = a.card.playerEnchant,
            standardPrice = a.standardPrice,
            minPrice = a.minPrice,
            maxPrice = a.maxPrice,
        };
        foreach (var row in a.asked)
            info.Add(new(row.amount, row.count));
        // Needs the asked prices to be in already, so it follows the loop.
        info.Sort();
        return result;
    }

    public sealed class R_TRADE_REGIST : Request<A_TRADE_REGIST>
    {
        /// <summary>Always one.</summary>
        public byte cardCount = 1;
        /// <summary>
        /// Names one particular card the user owns, where the messages about prices and offers name
        /// a kind of card at a level.
        /// </summary>
        public long playerUID,
            regGold;

        public override void Fields(Wire w) => w.Byte(ref cardCount).Long(ref playerUID).Long(ref regGold);
    }

    public sealed class A_TRADE_REGIST : Answer
    {
        public long playerUID,
            regPrice,
            regCommision,
            gold,
            cash;
        public int remainTime;

        public override void Fields(Wire w) =>
            w.Long(ref playerUID).Long(ref regPrice).Long(ref regCommision).Long(ref gold).Long(ref cash).Int(ref remainTime);
    }

    public static Result OnSend_R_TRADE_REGIST(long playerUID, long regGold) =>
        Send(new R_TRADE_REGIST { playerUID = playerUID, regGold = regGold });

    public static Result OnRecv_A_TRADE_REGIST(PacketReader reader)
    {
        // The answer brings no tradeNo, without which an entry could not be found again, so no
        // listing is added here.
        var result = Recv(reader, out A_TRADE_REGIST a);
        if (!result.isOK)
            return result;
        SetGoldCash(a.gold, a.cash);
        // A card up for sale is no longer in the team. If it does not sell, it returns as a
        // received card through OnRecv_A_TRADE_RETURN_FAILED.
        userTeam.players.RemoveCard(a.playerUID);
        return result;
    }

    public sealed class R_TRADE_REGIST_AGAIN : Request<A_TRADE_REGIST_AGAIN>
    {
        /// <summary>
        /// Names the listing to renew, while regAmount is the new price asked for it.
        /// </summary>
        public long tradeNo,
            regAmount;
        public TradeCard card;

        public override void Fields(Wire w) => w.Long(ref tradeNo).Long(ref regAmount).Row(ref card);
    }

    public sealed class A_TRADE_REGIST_AGAIN : Answer
    {
        public long tradeNo,
            regPrice,
            regCommision,
            gold,
            cash;
        public int remainTime;

        public override void Fields(Wire w) =>
            w.Long(ref tradeNo).Long(ref regPrice).Long(ref regCommision).Long(ref gold).Long(ref cash).Int(ref remainTime);
    }

    public static Result OnSend_R_TRADE_REGIST_AGAIN(long tradeNo, long regAmount, int playerTID, byte playerEnchant) =>
        Send(
            new R_TRADE_REGIST_AGAIN
            {
                tradeNo = tradeNo,
                regAmount = regAmount,
                card = new(playerTID, playerEnchant),
            }
        );

    public static Result OnRecv_A_TRADE_REGIST_AGAIN(PacketReader reader)
    {
        var result = Recv(reader, out A_TRADE_REGIST_AGAIN a);
        if (!result.isOK)
            return result;
        // Applied before the listing is looked up, so the balance is right even when the entry is
        // missing here.
        SetGoldCash(a.gold, a.cash);
        if (FindListing(a.tradeNo) is not { } info)
            return result;
        // The entry is open for sale again, under the same tradeNo. Price and time are those the
        // server answered with, not those that were asked for.
        info.state = TradeState.REGIST;
        info.SetRegPrice(a.regPrice);
        info.SetRemainTime(a.remainTime);
        return result;
    }

    public sealed class R_TRADE_RETURN_PURCHASED : Request<A_TRADE_RETURN_PURCHASED>
    {
        public long tradeNo;

        public override void Fields(Wire w) => w.Long(ref tradeNo);
    }

    public sealed class A_TRADE_RETURN_PURCHASED : Answer
    {
        public long tradeNo,
            tradeCommision,
            returnGold,
            gold,
            cash;

        public override void Fields(Wire w) =>
            w.Long(ref tradeNo).Long(ref tradeCommision).Long(ref returnGold).Long(ref gold).Long(ref cash);
    }

    public static Result OnSend_R_TRADE_RETURN_PURCHASED(long tradeNo) => Send(new R_TRADE_RETURN_PURCHASED { tradeNo = tradeNo });

    public static Result OnRecv_A_TRADE_RETURN_PURCHASED(PacketReader reader, out SellHistoryInfo info)
    {
        var result = Recv(reader, out A_TRADE_RETURN_PURCHASED a);
        // Starts with what the answer knows, which is the trade and its sums but not the card. The
        // caller gets this object after a refusal too.
        info = new()
        {
            tradeNo = a.tradeNo,
            tradeCommision = a.tradeCommision,
            returnGold = a.returnGold,
        };
        if (!result.isOK)
            return result;
        // The card is known only from the entry in the list, so it is copied over before the entry
        // goes. A missing entry is tolerated without a log: the card fields keep their defaults,
        // and the gold is still booked below.
        if (market.sellHistoryInfoList.TryGetValue(out var sale, a.tradeNo))
        {
            (info.playerTID, info.playerEnchant) = (sale.playerTID, sale.playerEnchant);
            market.sellHistoryInfoList.Remove(sale);
        }
        SetGoldCash(a.gold, a.cash);
        return result;
    }

    public sealed class R_TRADE_RETURN_FAILED : Request<A_TRADE_RETURN_FAILED>
    {
        public long tradeNo;

        public override void Fields(Wire w) => w.Long(ref tradeNo);
    }

    public sealed class A_TRADE_RETURN_FAILED : Answer
    {
        public long tradeNo,
            playerUID;
        public TradeCard card;
        public TradeType tradeType;

        public override void Fields(Wire w) => w.Long(ref tradeNo).Long(ref playerUID).Row(ref card).Byte(ref tradeType);
    }

    public static Result OnSend_R_TRADE_RETURN_FAILED(long tradeNo) => Send(new R_TRADE_RETURN_FAILED { tradeNo = tradeNo });

    public static Result OnRecv_A_TRADE_RETURN_FAILED(PacketReader reader)
    {
        var result = Recv(reader, out A_TRADE_RETURN_FAILED a);
        if (!result.isOK)
            return result;
        // Comes before the search for the listing, so the user gets the card back even when the
        // list has no entry for it. Unlike a collected sale, this answer describes the card itself
        // and changes no balance.
        BuildReceivedCard(a.playerUID, a.card.playerTID, a.card.playerEnchant, a.tradeType);
        if (FindListing(a.tradeNo) is { } info)
            market.sellHistoryInfoList.Remove(info);
        return result;
    }

    public sealed class R_TRADE_LOCK_RELEASE : Request<A_TRADE_LOCK_RELEASE>
    {
        public long n64PlayerUID;

        public override void Fields(Wire w) => w.Long(ref n64PlayerUID);
    }

    public sealed class A_TRADE_LOCK_RELEASE : Answer
    {
        public long playerUID;
        public TradeType tradeType;
        /// <summary>
        /// What the release used up, as told by the server; the request names only the card.
        /// </summary>
        public int itemTID,
            usedCount;

        public override void Fields(Wire w) => w.Long(ref playerUID).Byte(ref tradeType).Int(ref itemTID).Int(ref usedCount);
    }

    public static Result OnSend_R_TRADE_LOCK_REALESE(long n64PlayerUID)
    {
        Manage.Utility.CallStack();
        return Send(new R_TRADE_LOCK_RELEASE { n64PlayerUID = n64PlayerUID });
    }

    public static Result OnRecv_A_TRADE_LOCK_REALESE(PacketReader reader)
    {
        var result = Recv(reader, out A_TRADE_LOCK_RELEASE a);
        if (!result.isOK)
            return result;
        userItems.UseItem(a.itemTID, a.usedCount);
        // A card that is not in the team is passed over, while the items are counted as used all
        // the same.
        userTeam.players.FindCard(a.playerUID)?.SetTradeType(a.tradeType);
        return result;
    }
}
