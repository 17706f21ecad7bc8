/*
 * Sends the requests that release, lock and trade player cards, and applies the answers to the
 * user's team and money. Each OnSend_ method fills a request for Send; the OnRecv_ method of the
 * matching name reads the answer with Recv, updates the shared userTeam or userInfo where needed,
 * and hands out the card or offer that came of it. Load, start and change each yield an offer with
 * an nTradeID, built by OfferOf. Change and result send such an id back, and result yields a
 * single card.
 */
using TeamManage;

namespace Net;

/// <summary>Releasing, locking and trading cards.</summary>
partial class GProtocol
{
    /// <summary>
    /// Lets List handle bare longs, which have no Fields of their own; the uid lists pass it as the
    /// layout of one element.
    /// </summary>
    static void Uid(Wire w, ref long uid) => w.Long(ref uid);

    public sealed class R_PLAYER_RELEASE : Request<A_PLAYER_RELEASE>
    {
        public List<long> uids = [];

        public override void Fields(Wire w) => w.List(ref uids, Uid);
    }

    public sealed class A_PLAYER_RELEASE : Answer
    {
        public List<long> uids = [];
        public long training;

        public override void Fields(Wire w) => w.List(ref uids, Uid).Long(ref training);
    }

    public sealed class R_PLAYER_LOCK : Request<A_PLAYER_LOCK>
    {
        public long playerUID;
        /// <summary>
        /// Travels as an Int that is 1 or 0, while the answer reads its flag with Bool, so the two
        /// layouts are not interchangeable.
        /// </summary>
        public int isLock;

        public override void Fields(Wire w) => w.Long(ref playerUID).Int(ref isLock);
    }

    public sealed class A_PLAYER_LOCK : Answer
    {
        public long playerUID;
        public bool isLock;

        public override void Fields(Wire w) => w.Long(ref playerUID).Bool(ref isLock);
    }

    public struct TradeCardRow : IFields
    {
        public int cardTID;
        /// <summary>
        /// An int in memory but a Byte in the message, so only 0 to 255 can come through.
        /// </summary>
        public int enchant;
        public TradeType tradeType;

        public void Fields(Wire w) => w.Int(ref cardTID).Byte(ref enchant).Byte(ref tradeType);
    }

    public sealed class R_PLAYER_TRADE_LOAD : SafeRequest<A_PLAYER_TRADE_LOAD>;

    public sealed class A_PLAYER_TRADE_LOAD : Answer
    {
        public int nTradeID;
        public List<TradeCardRow> cards = [];

        public override void Fields(Wire w) => w.Int(ref nTradeID).List(ref cards);
    }

    public sealed class R_PLAYER_TRADE_START : Request<A_PLAYER_TRADE_START>
    {
        public byte btGrade;
        public List<CardKey> cards = [];

        public override void Fields(Wire w) => w.Byte(ref btGrade).List(ref cards);
    }

    public sealed class A_PLAYER_TRADE_START : Answer
    {
        public int nTradeID;
        public List<TradeCardRow> cards = [];
        public List<long> removed = [];

        public override void Fields(Wire w) => w.Int(ref nTradeID).List(ref cards).List(ref removed, Uid);
    }

    public sealed class R_PLAYER_TRADE_RESULT : Request<A_PLAYER_TRADE_RESULT>
    {
        public int nTradeID;

        public override void Fields(Wire w) => w.Int(ref nTradeID);
    }

    public sealed class A_PLAYER_TRADE_RESULT : Answer
    {
        /// <summary>The result when the new card has no room.</summary>
        public const byte noRoom = 2;

        public long n64PlayerUID;
        public int nPlayerID;
        public int btEnchant;
        public TradeType btTradeType;

        public override void Fields(Wire w) => w.Long(ref n64PlayerUID).Int(ref nPlayerID).Byte(ref btEnchant).Byte(ref btTradeType);
    }

    public sealed class R_PLAYER_TRADE_CHANGE : Request<A_PLAYER_TRADE_CHANGE>
    {
        public int nTradeID;
        public MoneyType moneyType;
        public long nUseMoney;

        public override void Fields(Wire w) => w.Int(ref nTradeID).Byte(ref moneyType).Long(ref nUseMoney);
    }

    public sealed class A_PLAYER_TRADE_CHANGE : Answer
    {
        public int nTradeID;
        public List<TradeCardRow> cards = [];
        public long gold;
        public long cash;

        public override void Fields(Wire w) => w.Int(ref nTradeID).List(ref cards).Long(ref gold).Long(ref cash);
    }

    public static Result OnSend_R_PLAYER_RELEASE(List<PlayerBase> players) =>
        Send(new R_PLAYER_RELEASE { uids = players.ConvertAll(static card => card.cardUID) });

    /// <summary>
    /// Asks for the opposite of the present state: a locked card sends 0. The card itself is not
    /// changed here but when the answer arrives.
    /// </summary>
    public static Result OnSend_R_PLAYER_LOCK(PlayerBase player) => OnSend_R_PLAYER_LOCK(player.cardUID, !player.isLock);

    public static Result OnSend_R_PLAYER_LOCK(long playerUID, bool isLock) =>
        Send(new R_PLAYER_LOCK { playerUID = playerUID, isLock = isLock ? 1 : 0 });

    public static Result OnSend_R_PLAYER_TRADE_LOAD() => Send(new R_PLAYER_TRADE_LOAD());

    public static Result OnSend_R_PLAYER_TRADE_START(byte btGrade, List<PlayerBase> vecPlayers) =>
        Send(new R_PLAYER_TRADE_START { btGrade = btGrade, cards = vecPlayers.ConvertAll(KeyOf) });

    public static Result OnSend_R_PLAYER_TRADE_RESULT(int nTradeID) => Send(new R_PLAYER_TRADE_RESULT { nTradeID = nTradeID });

    public static Result OnSend_R_PLAYER_TRADE_CHANGE(int nTradeID, MoneyType moneyType, long nUseMoney) =>
        Send(
            new R_PLAYER_TRADE_CHANGE
            {
                nTradeID = nTradeID,
                moneyType = moneyType,
                nUseMoney = nUseMoney,
            }
        );

    public static Result OnRecv_A_PLAYER_RELEASE(PacketReader reader)
    {
        var result = Recv(reader, out A_PLAYER_RELEASE a);
        if (!result.isOK)
            return result;
        // The index only serves the log and counts from zero, so a missing third card shows as 02.
        // It does not stop the loop: the cards after it are still removed.
        foreach (var (i, uid) in a.uids.Index())
            if (userTeam.players.RemoveCard(uid) == null)
                Log.Error("RELEASE : player isn't exist!! : {0:D2} CARD( {1} )", i, uid);
        userInfo.SetMoney(MoneyType.Training, a.training);
        return result;
    }

    public static Result OnRecv_A_PLAYER_LOCK(PacketReader reader, out PlayerBase? card)
    {
        var result = Recv(reader, out A_PLAYER_LOCK a);
        // Null when the request failed or the team has no such card. The lock then follows the
        // answer's flag, not the one that was asked for.
        card = result.isOK ? userTeam.players.FindCard(a.playerUID) : null;
        card?.SetLock(a.isLock);
        return result;
    }

    public static Result OnRecv_A_PLAYER_TRADE_LOAD(PacketReader reader, out TradeListInfo? info)
    {
        var result = Recv(reader, out A_PLAYER_TRADE_LOAD a);
        // Built without a look at the result: an answer with no id or no cards gives null by
        // itself. This relies on Recv supplying an answer object on failure too.
        info = OfferOf(a.nTradeID, a.cards);
        return result;
    }

    public static Result OnRecv_A_PLAYER_TRADE_START(PacketReader reader, out TradeListInfo? info)
    {
        var result = Recv(reader, out A_PLAYER_TRADE_START a);
        // Runs whatever the result; an empty list removes nothing. Unlike in a release, a uid that
        // the team lacks is not logged.
        a.removed.ForEach(static uid => userTeam.players.RemoveCard(uid));
        info = OfferOf(a.nTradeID, a.cards);
        return result;
    }

    public static Result OnRecv_A_PLAYER_TRADE_CHANGE(PacketReader reader, out TradeListInfo? info)
    {
        var result = Recv(reader, out A_PLAYER_TRADE_CHANGE a);
        // Only a good answer may set the balance, since fields left at their default would set
        // gold and cash to 0.
        if (result.isOK)
            SetGoldCash(a.gold, a.cash);
        info = OfferOf(a.nTradeID, a.cards);
        return result;
    }

    public static Result OnRecv_A_PLAYER_TRADE_RESULT(PacketReader reader, out PlayerBase? card)
    {
        var result = Recv(reader, out A_PLAYER_TRADE_RESULT a);
        card = result.isOK ? BuildReceivedCard(a.n64PlayerUID, a.nPlayerID, a.btEnchant, a.btTradeType) : null;
        return result;
    }

    /// <summary>An offer without cards is no offer.</summary>
    static TradeListInfo? OfferOf(int id, List<TradeCardRow> rows)
    {
        // Both are needed: id 0 with four rows gives null, and so does id 7 with none.
        if (id <= 0 || rows.Count == 0)
            return null;
        var info = new TradeListInfo(id);
        info.SetPlayers(
            rows.ConvertAll(static row =>
            {
                // A row carries no uid, so an offered card is built from its cardTID and then
                // given its enchant and trade type. Only the answer to the trade's result names a
                // uid.
                var card = Factory.Player.BuildNewCard(row.cardTID);
                card.SetEnchant(row.enchant);
                card.SetTradeType(row.tradeType);
                return card;
            })
        );
        return info;
    }
}
