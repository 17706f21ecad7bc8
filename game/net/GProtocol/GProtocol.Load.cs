/*
 * Takes in the user's account, cards, items, badge counts and shop offers, and puts them into the
 * shared managers such as userInfo, userTeam, userItems and shopMgr. Each event class lists its
 * body in wire order; its OnRecv method reads it with Recv, applies the values or rows, and hands
 * back the result of Recv. Order matters most for the player data, where cards must exist before
 * training, potential and lineups are applied to them, and the stats are refreshed last.
 */
namespace Net;

/// <summary>The five events that bring the user's data after the login.</summary>
partial class GProtocol
{
    public sealed class E_LOAD_USERDATA : Event
    {
        /// <summary>
        /// A mask with one bit, at the position given by the enum value: a value of 3 would give 1
        /// &lt;&lt; 3 = 8. The setting is negative, so a set bit means no push.
        /// </summary>
        public const int noAuctionPush = 1 << (int)Option.Units.ServerSetting.Push_Trade;

        public int accountID;
        public string accountName = "";
        public long expPoint;

        /// <summary>One below the level that is shown.</summary>
        public int accountLevel;
        public int teamTID,
            nationTID,
            inventorySize;
        public long gold,
            cash,
            training,
            potential,
            mileage;
        /// <summary>
        /// Goes to StartPeriod together with periodSec; for None the seconds are ignored.
        /// </summary>
        public UserType userType;
        public int periodSec;
        public int nameChangeCount,
            teamChangeCount,
            nationChangeCount;
        /// <summary>
        /// Holds settings as bits, of which the handler reads only the one for auction pushes.
        /// </summary>
        public int userSetting,
            dailySec;
        /// <summary>
        /// Closes the body with three Ints per element; the handler doesn't look at it.
        /// </summary>
        public List<(int, int, int)> unused = [];

        /// <summary>
        /// The chain is the wire order, with the narrow Byte for userType among wider values. A new
        /// field must go in at the place where the server sends it, whatever its place among the
        /// declarations.
        /// </summary>
        public override void Fields(Wire w) =>
            w.Int(ref accountID)
                .Text(ref accountName)
                .Long(ref expPoint)
                .Int(ref accountLevel)
                .Int(ref teamTID)
                .Int(ref nationTID)
                .Int(ref inventorySize)
                .Long(ref gold)
                .Long(ref cash)
                .Long(ref training)
                .Long(ref potential)
                .Long(ref mileage)
                .Byte(ref userType)
                .Int(ref periodSec)
                .Int(ref nameChangeCount)
                .Int(ref teamChangeCount)
                .Int(ref nationChangeCount)
                .Int(ref userSetting)
                .Int(ref dailySec)
                .List(ref unused, static (w, ref row) => w.Int(ref row.Item1).Int(ref row.Item2).Int(ref row.Item3));
    }

    public static Result OnRecv_E_LOAD_USERDATA(PacketReader reader)
    {
        var result = Recv(reader, out E_LOAD_USERDATA e);
        // After a login the server's copy of the season counts.
        seasonMgr.Forget();
        // Turns the negative bit round: with userSetting 0 the push is on, and with the bit set it
        // is off. Other bits have no effect.
        Option.Push.isSendAuction = (e.userSetting & E_LOAD_USERDATA.noAuctionPush) == 0;
        userTeam.SetTeamTID(e.teamTID);
        // At the start of the shown level: what goes beyond it waits for its reward.
        userInfo.SetAccountInfo(e.accountID, e.accountName, e.nationTID, UserLevelTBL.GetMinExpFromLevel(e.accountLevel + 1));
        // Follows SetAccountInfo, which first puts the user at the start of his level: an
        // accountLevel of 4 is shown as 5, so the start is the least experience of level 5.
        // Swapping the two would let that start value come in after the server's figure.
        userInfo.ChangeExpPoint(e.expPoint, false);
        // Each currency has its own field, place in Fields and call here; a new one needs all
        // three.
        userInfo.SetMoneyWithoutSave(MoneyType.Gold, e.gold);
        userInfo.SetMoneyWithoutSave(MoneyType.Cash, e.cash);
        userInfo.SetMoneyWithoutSave(MoneyType.Training, e.training);
        userInfo.SetMoneyWithoutSave(MoneyType.Potential, e.potential);
        userInfo.SetMoneyWithoutSave(MoneyType.Mileage, e.mileage);
        userInfo.SetNameChangeCount(e.nameChangeCount);
        userInfo.SetTeamChangeCount(e.teamChangeCount);
        userInfo.SetNationChangeCount(e.nationChangeCount);
        userInfo.SetPlayerInvenMaxCount(e.inventorySize);
        // Keeps the timer from getting zero or less: 0 or -5 becomes 1 second, while 3600 stays
        // 3600.
        AppTimer.OnDaily(Math.Max(1, e.dailySec));
        StartPeriod(e.userType, e.periodSec);
        return result;
    }

    public sealed class CardRow : IFields
    {
        public long nCardUID;
        public int nCardTID;
        /// <summary>
        /// The three travel as bytes, so 0 to 255. The handler applies Enchant and potentialGrade;
        /// maxEnchant is read but not passed to the card.
        /// </summary>
        public int Enchant,
            maxEnchant,
            potentialGrade;
        public bool isLock;
        public TradeType tradeType;

        public void Fields(Wire w) =>
            w.Long(ref nCardUID)
                .Int(ref nCardTID)
                .Byte(ref Enchant)
                .Byte(ref maxEnchant)
                .Byte(ref potentialGrade)
                .Bool(ref isLock)
                .Byte(ref tradeType);
    }

    /// <summary>
    /// Names a roster by number and gives it two team deck types, one for the team and one for the
    /// enchantment.
    /// </summary>
    public struct TeamDeckRow : IFields
    {
        public byte rosterNo;
        public int teamDeckTeamTypeID,
            teamDeckEnchantTypeID;

        public void Fields(Wire w) => w.Byte(ref rosterNo).Int(ref teamDeckTeamTypeID).Int(ref teamDeckEnchantTypeID);
    }

    public sealed class E_LOAD_PLAYERDATA : Event
    {
        /// <summary>
        /// The first three lists use LongList and the rest List. Both ends must use the same kind
        /// for a list, so don't swap one for the other.
        /// </summary>
        public List<CardRow> cards = [];
        public List<TrainingRow> trainings = [];
        public List<PotentialRow> potentials = [];
        public List<TeamDeckRow> decks = [];
        /// <summary>
        /// The three share a row type; the list a row comes in, not the row, decides the flags it
        /// is applied with.
        /// </summary>
        public List<RosterLineupRow> pitchers = [],
            battersWithDH = [],
            battersWithoutDH = [];

        public override void Fields(Wire w) =>
            w.LongList(ref cards)
                .LongList(ref trainings)
                .LongList(ref potentials)
                .List(ref decks)
                .List(ref pitchers)
                .List(ref battersWithDH)
                .List(ref battersWithoutDH);
    }

    /// <summary>
    /// Works in order of dependence: cards, then what improves them, then decks and lineups, then
    /// the stats.
    /// </summary>
    public static Result OnRecv_E_LOAD_PLAYERDATA(PacketReader reader)
    {
        var result = Recv(reader, out E_LOAD_PLAYERDATA e);
        foreach (var row in e.cards)
        {
            // BuildCard gives null when it makes no card; that row is skipped and the rest still
            // load.
            if (userTeam.players.BuildCard(row.nCardUID, row.nCardTID) is not { } card)
                continue;
            // The row brings no price, so the card starts at 0.
            card.SetPrice(0);
            card.SetEnchant(row.Enchant);
            card.SetLock(row.isLock);
            card.SetPotentialGrade(row.potentialGrade);
            card.SetTradeType(row.tradeType);
        }
        // Needs the loop above to have run, as these rows work on the cards in userTeam.players.
        // The same goes for the potentials.
        e.trainings.ForEach(static row => row.Apply(userTeam.players));
        e.potentials.ForEach(static row => row.Apply(userTeam.players));
        foreach (var deck in e.decks)
            userInfo.GetRoster(deck.rosterNo).ApplyTeamDecks(deck.teamDeckTeamTypeID, deck.teamDeckEnchantTypeID);
        // The first flag is true for pitchers and for batters with DH, and false for batters
        // without; the second is true for all three lists.
        e.pitchers.ForEach(static row => row.Apply(userTeam, true, true));
        e.battersWithDH.ForEach(static row => row.Apply(userTeam, true, true));
        e.battersWithoutDH.ForEach(static row => row.Apply(userTeam, false, true));
        // Comes last because enchantments, training, potentials, decks and lineups must all be in
        // place; any earlier, the stats would come from a half-loaded roster.
        userTeam.roster.RefreshStats();
        return result;
    }

    public sealed class E_LOAD_ITEMDATA : Event
    {
        public List<ItemRow> items = [];
        /// <summary>
        /// Read after the items and then left alone by the handler.
        /// </summary>
        public List<PairRow> unused = [];

        public override void Fields(Wire w) => w.List(ref items).List(ref unused);
    }

    /// <summary>
    /// Adds the items one row at a time, so an empty list leaves userItems as it was.
    /// </summary>
    public static Result OnRecv_E_LOAD_ITEMDATA(PacketReader reader)
    {
        var result = Recv(reader, out E_LOAD_ITEMDATA e);
        foreach (var row in e.items)
            userItems.AddItem(row.itemTID, row.count);
        return result;
    }

    public struct NotifyRow : IFields
    {
        public GameNotiType type;
        public int count,
            remainSec;

        public readonly void Apply() => GameNotiManager.Inst.SetNotiInfo(type, count, remainSec);

        /// <summary>
        /// Can't be readonly like Apply, because it passes the fields by reference for reading to
        /// fill.
        /// </summary>
        public void Fields(Wire w) => w.Byte(ref type).Int(ref count).Int(ref remainSec);
    }

    /// <summary>The counts behind the badges.</summary>
    public abstract class NotifyEvent : Event
    {
        public List<NotifyRow> rows = [];

        public override void Fields(Wire w) => w.List(ref rows);
    }

    /// <summary>
    /// Does the work for any event built on NotifyEvent, so a further one needs just an empty class
    /// and a one-line handler. The type argument must be the concrete event, which Recv creates and
    /// fills.
    /// </summary>
    static Result RecvNotify<E>(PacketReader reader)
        where E : NotifyEvent, new()
    {
        var result = Recv(reader, out E e);
        foreach (var row in e.rows)
            row.Apply();
        return result;
    }

    public sealed class E_LOAD_NOTIFYDATA : NotifyEvent;

    public static Result OnRecv_E_LOAD_NOTIFYDATA(PacketReader reader) => RecvNotify<E_LOAD_NOTIFYDATA>(reader);

    public sealed class E_LOAD_CRMDATA : Event
    {
        public List<ConditionGoodsRow> goods = [];

        public override void Fields(Wire w) => w.List(ref goods);
    }

    /// <summary>
    /// Each row becomes goods, goes into the shop through UpdateGoods, and what that returns is
    /// wrapped in an event for the UI. The shop therefore has the goods before the event that shows
    /// them is queued.
    /// </summary>
    public static Result OnRecv_E_LOAD_CRMDATA(PacketReader reader)
    {
        var result = Recv(reader, out E_LOAD_CRMDATA e);
        foreach (var row in e.goods)
            EventUIDispenser.AddEvent(new EventConditionShopData(shopMgr.UpdateGoods(row.ToGoods())));
        return result;
    }
}
