/*
 * Turns the shop's messages into changes of shopMgr, the user's money and the popups on screen.
 * Goods arrive as rows, become GoodsData through ToGoods and are registered with
 * shopMgr.UpdateGoods; later answers look them up there by goodsUID. A purchase with game money
 * takes one request and one answer. A store purchase takes two exchanges: the answer to IAP_START
 * lets shopMgr begin the purchase, then IAP_PURCHASE brings the purchase data to the server and
 * ends in IAPComplete or IAPRefused. Personal offers come as an event and are queued for showing.
 */
using Shop;

namespace Net;

/// <summary>The shop's goods, purchases with game money and through the store, and personal offers.</summary>
partial class GProtocol
{
    /// <summary>
    /// Text ids for the toast that closes a successful purchase: the first for game money, the
    /// second for the store.
    /// </summary>
    const int purchasedTID = 3000051,
        storePurchasedTID = 3000021;

    /// <summary>Why nothing was sold.</summary>
    public static class ShopRefusal
    {
        /// <summary>A receipt that will never be credited: the store may close its transaction.</summary>
        public const byte spent = 2;
        public const byte notOnSale = 3;
        public const byte overLimit = 4;

        /// <summary>A pass belongs to a season of league play, which he has to have entered.</summary>
        public const byte noLeagueSeason = 5;

        /// <summary>Not even one card has room.</summary>
        public const byte noRoom = 6;
    }

    /// <summary>
    /// One entry of the goods list as it crosses the wire. Fields fixes the order for this class
    /// and its subclass; only the two leading keys can be varied, through Keys.
    /// </summary>
    public class GoodsRow : IFields
    {
        public int goodsUID,
            specialUID,
            orderNo,
            itemTID,
            itemCount,
            price,
            orgPrice,
            discountPer,
            buyLimit,
            remainSec,
            bonusItemTID,
            bonusItemCount;
        public CategoryType mainCategory;
        public BuyMethod buyMethod;
        public LimitType limitType;

        /// <summary>0 is a large slot.</summary>
        public byte slotSize;
        public byte timeLimit;
        public long bonusMileage;

        /// <summary>
        /// Both keys are ints, so a wrong order would still parse and silently swap them. For
        /// goodsUID 10 and specialUID 7 this order is 10, 7, while ConditionGoodsRow has 7, 10.
        /// </summary>
        protected virtual Wire Keys(Wire w) => w.Int(ref goodsUID).Int(ref specialUID);

        public void Fields(Wire w) =>
            Keys(w)
                .Byte(ref mainCategory)
                .Int(ref orderNo)
                .Int(ref itemTID)
                .Int(ref itemCount)
                .Byte(ref buyMethod)
                .Int(ref price)
                .Int(ref orgPrice)
                .Int(ref discountPer)
                .Byte(ref limitType)
                .Int(ref buyLimit)
                .Int(ref remainSec)
                .Byte(ref slotSize)
                .Byte(ref timeLimit)
                .Int(ref bonusItemTID)
                .Int(ref bonusItemCount)
                .Long(ref bonusMileage);

        /// <summary>
        /// Two bytes become flags by opposite tests: slotSize 0 gives a large slot and any other
        /// value does not, while only timeLimit 1 gives a time limit. The buy count is not part of
        /// the row; it comes from BuyCountRow and from purchase answers.
        /// </summary>
        public GoodsData ToGoods() =>
            new()
            {
                specialUID = specialUID,
                goodsUID = goodsUID,
                mainCategory = mainCategory,
                orderNo = orderNo,
                itemTID = itemTID,
                itemCount = itemCount,
                buyMethod = buyMethod,
                price = price,
                orgPrice = orgPrice,
                discountPer = discountPer,
                limitType = limitType,
                buyLimit = buyLimit,
                remainTimer = new(remainSec),
                isLargeSlot = slotSize == 0,
                isTimeLimit = timeLimit == 1,
                bonusItemTID = bonusItemTID,
                bonusItemCount = bonusItemCount,
                bonusMileage = bonusMileage,
            };
    }

    /// <summary>A personal offer has its two keys the other way round.</summary>
    public sealed class ConditionGoodsRow : GoodsRow
    {
        protected override Wire Keys(Wire w) => w.Int(ref specialUID).Int(ref goodsUID);
    }

    /// <summary>
    /// The constructor parameters only give the fields their first values; Fields then works on the
    /// fields by reference, so a row can also be filled from the wire.
    /// </summary>
    public struct BuyCountRow(int goodsUID, int buyCount) : IFields
    {
        public int goodsUID = goodsUID,
            buyCount = buyCount;

        public void Fields(Wire w) => w.Int(ref goodsUID).Int(ref buyCount);
    }

    public sealed class R_SHOPPRODUCT_LIST : SafeRequest<A_SHOPPRODUCT_LIST>
    {
        public CategoryType btCategory;

        public override void Fields(Wire w) => w.Byte(ref btCategory);
    }

    public sealed class A_SHOPPRODUCT_LIST : Answer
    {
        /// <summary>
        /// The goods and the counts are separate lists that are matched by goodsUID, not by
        /// position, so their lengths may differ.
        /// </summary>
        public List<GoodsRow> goods = [];
        public List<BuyCountRow> bought = [];

        public override void Fields(Wire w) => w.List(ref goods).List(ref bought);
    }

    public static Result OnSend_R_SHOPPRODUCT_LIST(CategoryType btCategory) => Send(new R_SHOPPRODUCT_LIST { btCategory = btCategory });

    /// <summary>
    /// Registers the goods and hands the caller the objects that shopMgr.UpdateGoods returns, not
    /// the freshly converted ones.
    /// </summary>
    public static Result OnRecv_A_SHOPPRODUCT_LIST(PacketReader reader, out List<GoodsData> lstGoods)
    {
        var result = Recv(reader, out A_SHOPPRODUCT_LIST a);
        lstGoods = a.goods.ConvertAll(static row => shopMgr.UpdateGoods(row.ToGoods()));
        // Runs after the goods are registered, so that counts for new goods find their target. The
        // count is assigned, not added, so fetching the list again doesn't inflate it. Counts for
        // goods that shopMgr doesn't know are skipped.
        foreach (var row in a.bought)
            if (shopMgr.GetGoods(row.goodsUID) is { } goods)
                goods.buyCount = row.buyCount;
        // Matches only a list of exactly one entry whose category is SpecialPrice. Two such
        // entries, or a single entry of another category, open nothing.
        if (lstGoods is [{ mainCategory: CategoryType.SpecialPrice } offer])
            SpecialPriceShopPopupUI.Open(offer);
        return result;
    }

    public sealed class R_SHOPPRODUCT_PURCHASE : Request<A_SHOPPRODUCT_PURCHASE>
    {
        public int uid,
            count;

        public override void Fields(Wire w) => w.Int(ref uid).Int(ref count);
    }

    public sealed class A_SHOPPRODUCT_PURCHASE : Answer
    {
        public int uid,
            count;
        public List<ItemRow> items = [];
        public List<GatheredCardRow> cards = [];
        public MoneyBlock money = new();
        public int overflowPlayerCnt;

        public override void Fields(Wire w) =>
            w.Int(ref uid).Int(ref count).List(ref items).List(ref cards).Row(ref money).Int(ref overflowPlayerCnt);
    }

    public static Result OnSend_R_SHOPPRODUCT_PURCHASE(int uid, int count) => Send(new R_SHOPPRODUCT_PURCHASE { uid = uid, count = count });

    /// <summary>
    /// Applies a purchase with game money and collects the cards it brought for the caller.
    /// </summary>
    public static Result OnRecv_A_SHOPPRODUCT_PURCHASE(
        PacketReader reader,
        out int uid,
        out List<PlayerBase> lstPlayer,
        out int overflowPlayerCnt
    )
    {
        // The out values are set before the failure check, because each return needs them. After a
        // refusal lstPlayer is an empty list, not null.
        var result = Recv(reader, out A_SHOPPRODUCT_PURCHASE a);
        (uid, lstPlayer, overflowPlayerCnt) = (a.uid, [], a.overflowPlayerCnt);
        if (result.isFailed)
            return result;
        // The answer holds the number just bought, not the total, so it is added: 2 bought earlier
        // and 3 now make 5. In the goods list the server's count replaces the old one instead.
        if (shopMgr.GetGoods(uid) is { } goods)
            goods.buyCount += a.count;
        a.items.ForEach(Receive);
        // Only cards that BuildReceivedCard could build reach lstPlayer, so it can be shorter than
        // the answer's list.
        foreach (var row in a.cards)
            if (BuildReceivedCard(row.uid, row.tid, row.enchant, row.tradeType) is { } card)
                lstPlayer.Add(card);
        // Follows the items and cards and precedes the refresh, so that the top bar is redrawn
        // with the new totals.
        a.money.SetTotals();
        MainTopUI.Refresh();
        ToastPopupUI.Open(purchasedTID, 0, isActiveBlock: true, isSkip: true);
        return result;
    }

    public sealed class R_IAP_START : Request<A_IAP_START>
    {
        public int goodsUID;

        public override void Fields(Wire w) => w.Int(ref goodsUID);
    }

    public sealed class A_IAP_START : Answer
    {
        public int goodsUID;

        public override void Fields(Wire w) => w.Int(ref goodsUID);
    }

    /// <summary>
    /// Asks the server first; the store purchase itself begins only when OnRecv_A_IAP_START gets a
    /// good answer.
    /// </summary>
    public static Result OnSend_R_IAP_START(int goodsUID)
    {
        Engine.Log.Info($"[Debug.Log] Send Packet - OnSend_R_IAP_START - goodsUID : {goodsUID}");
        return Send(new R_IAP_START { goodsUID = goodsUID });
    }

    public static Result OnRecv_A_IAP_START(PacketReader reader)
    {
        var result = Recv(reader, out A_IAP_START a);
        if (result.isFailed)
        {
            Engine.Log.Info($"[Debug.Log] Recv Packet - OnRecv_A_IAP_START - FAILED code:{a.result}");
            return result;
        }
        Engine.Log.Info($"[Debug.Log] Recv Packet - OnRecv_A_IAP_START - goodsUID : {a.goodsUID}");
        // Takes no argument, and the answer's goodsUID is only logged, so shopMgr must already
        // know which goods are being bought.
        shopMgr.IAPPurchase();
        return result;
    }

    public sealed class R_IAP_PURCHASE : Request<A_IAP_PURCHASE>
    {
        public byte zoneType;
        public string purchaeData = "";

        public override void Fields(Wire w) => w.Byte(ref zoneType).Ascii(ref purchaeData);
    }

    public sealed class A_IAP_PURCHASE : Answer
    {
        public string marketPID = "";
        public int productUID,
            itemTID,
            itemCount;
        public CategoryType category;
        public long gold,
            cash,
            mileage;

        /// <summary>
        /// Has Fields run for a refusal as well, since marketPID is needed then to tell shopMgr
        /// which store transaction was refused.
        /// </summary>
        public override bool hasFields => true;

        public override void Fields(Wire w)
        {
            w.Ascii(ref marketPID);
            // The other seven fields follow only on success. With a result of 2, for example,
            // marketPID is all there is to read, and productUID and the money fields keep their 0.
            if (result == 0)
                w.Int(ref productUID)
                    .Byte(ref category)
                    .Int(ref itemTID)
                    .Int(ref itemCount)
                    .Long(ref gold)
                    .Long(ref cash)
                    .Long(ref mileage);
        }
    }

    public static Result OnSend_R_IAP_PURCHASE(byte zoneType, string purchaeData) =>
        Send(new R_IAP_PURCHASE { zoneType = zoneType, purchaeData = purchaeData });

    /// <summary>
    /// Settles a store purchase either way. After a refusal marketPID is still filled, but
    /// productUID is 0 and category has its default, so callers should check the result before
    /// using those two.
    /// </summary>
    public static Result OnRecv_A_IAP_PURCHASE(PacketReader reader, out string marketPID, out int productUID, out CategoryType category)
    {
        var result = Recv(reader, out A_IAP_PURCHASE a);
        (marketPID, productUID, category) = (a.marketPID, a.productUID, a.category);
        if (result.isFailed)
        {
            Engine.Log.Info($"[Debug.Log] Recv Packet - OnRecv_A_IAP_PURCHASE - FAILED code:{a.result}");
            // Passes on the transaction's marketPID but not the result code; a caller that has to
            // tell the refusals apart needs the returned result.
            shopMgr.IAPRefused(marketPID);
            return result;
        }
        // These are new totals, not amounts to add. They are set before IAPComplete and the toast,
        // so whatever runs there already finds the new balance.
        userInfo.SetMoney(MoneyType.Gold, a.gold);
        userInfo.SetMoney(MoneyType.Cash, a.cash);
        userInfo.SetMoney(MoneyType.Mileage, a.mileage);
        MainTopUI.Refresh();
        shopMgr.IAPComplete(category, marketPID, productUID);
        ToastPopupUI.Open(storePurchasedTID, 0, isActiveBlock: true, isSkip: true);
        Engine.Log.Info($"[Debug.Log] Recv Packet - OnRecv_A_IAP_PURCHASE - productUID : {productUID}");
        return result;
    }

    /// <summary>
    /// Uses ConditionGoodsRow so that the keys are read with specialUID first; plain GoodsRow
    /// entries would mix up the two ids.
    /// </summary>
    public sealed class E_USERCRM_LIST : EventWithResult
    {
        public List<ConditionGoodsRow> goods = [];

        public override void Fields(Wire w) => w.List(ref goods);
    }

    /// <summary>The offers are shown at once.</summary>
    public static Result OnEvent_A_USERCRM_LIST(PacketReader reader)
    {
        var result = Recv(reader, out E_USERCRM_LIST e);
        if (result.isFailed)
            return result;
        // Each offer is registered with shopMgr before it is wrapped in an event, so the popup
        // works on the object that shopMgr returns.
        foreach (var row in e.goods)
            EventUIDispenser.AddEvent(new EventConditionShopData(shopMgr.UpdateGoods(row.ToGoods())));
        // Called once after the loop, when all offers are queued. An empty list adds nothing, but
        // Execute still runs.
        EventUIDispenser.Execute();
        return result;
    }

    /// <summary>
    /// Derives from Notice and not from Request, so it names no answer type.
    /// </summary>
    public sealed class N_USERCRM_CLOSE : Notice
    {
        public int nCRMUID;

        public override void Fields(Wire w) => w.Int(ref nCRMUID);
    }

    // Nothing in the game uses this.
    public static Result OnSend_N_USERCRM_CLOSE(int nCRMUID) => Send(new N_USERCRM_CLOSE { nCRMUID = nCRMUID });
}
