/*
 * Lists the user's mail page by page, takes in what the mails hold, and uses or deletes items. The
 * send methods just pack their arguments; the local mailbox and inventory change when an OnRecv
 * method reads an answer that is OK. Collecting mail and using an item follow one path: item rows,
 * then cards, then ReceiveMoney, with the reward lines gathered in one list for the caller. The
 * mail list also depends on the refresh flag kept by MailInvenScene.
 */
using Inven;

namespace Net;

/// <summary>The mailbox, and the use and deletion of items.</summary>
partial class GProtocol
{
    /// <summary>
    /// A starting size for the reward lists and not a limit, as a List grows past it.
    /// </summary>
    const int rewardCapacity = 16;

    public sealed class R_MAIL_LIST : SafeRequest<A_MAIL_LIST>
    {
        public int nPageNo;
        public byte btSortType;

        public override void Fields(Wire w) => w.Int(ref nPageNo).Byte(ref btSortType);
    }

    public sealed class A_MAIL_LIST : Answer
    {
        /// <summary>
        /// page counts from 1, on which the sort numbers in OnRecv_A_MAIL_LIST rely.
        /// </summary>
        public int page,
            pageTotal,
            totalCount;
        public List<User.MailData> mails = [];

        public override void Fields(Wire w) => w.Int(ref page).Int(ref pageTotal).Int(ref totalCount).List(ref mails);
    }

    public static Result OnSend_R_MAIL_LIST(int nPageNo, byte btSortType) =>
        Send(new R_MAIL_LIST { nPageNo = nPageNo, btSortType = btSortType });

    public static Result OnRecv_A_MAIL_LIST(PacketReader reader)
    {
        var result = Recv(reader, out A_MAIL_LIST a);
        if (!result.isOK)
            return result;
        userMails.SetTotalCount(a.totalCount);
        MailInvenScene.SetPage(a.page);
        // A refresh drops the mails loaded so far, which must happen before the new ones are
        // added. The flag is cleared at once, so the pages that follow add to the list instead of
        // replacing it.
        if (MailInvenScene.isRefresh)
        {
            userMails.Reset();
            MailInvenScene.SetIsRefresh(false);
        }
        foreach (var (i, data) in a.mails.Index())
        {
            var mail = new User.Mail(data);
            // Numbers run on across pages: if a page held 20 mails, the fifth mail of page 3 would
            // have i = 4 and get 4 + 2 * 20 = 44.
            mail.SetSortNum(i + (a.page - 1) * Define.pageCount);
            userMails.AddMail(mail);
        }
        userMails.Sort();
        return result;
    }

    public sealed class R_MAIL_RECV : Request<A_MAIL_RECV>
    {
        public List<(long uID, byte mailItemType)> mails = [];

        public override void Fields(Wire w) => w.List(ref mails, static (w, ref mail) => w.Long(ref mail.uID).Byte(ref mail.mailItemType));
    }

    /// <summary>A card from the mail.</summary>
    public struct ReceivedCardRow(long playerUID, int playerTID, int enchantNo) : IFields
    {
        public long playerUID = playerUID;
        public int playerTID = playerTID,
            enchantNo = enchantNo;

        public void Fields(Wire w) => w.Long(ref playerUID).Int(ref playerTID).Byte(ref enchantNo);
    }

    public sealed class A_MAIL_RECV : Answer
    {
        public List<long> uIDs = [];
        public List<ItemRow> items = [];
        public List<ReceivedCardRow> cards = [];
        public MoneyBlock money;

        /// <summary>Cards that stay in the mailbox for want of room.</summary>
        public int overCount;

        public override void Fields(Wire w) =>
            w.List(ref uIDs, static (w, ref uID) => w.Long(ref uID)).List(ref items).List(ref cards).Row(ref money).Int(ref overCount);
    }

    public static Result OnSend_R_MAIL_RECV(List<User.Mail> mails) =>
        Send(new R_MAIL_RECV { mails = mails.ConvertAll(static mail => (mail.uID, mail.data.mailItemType)) });

    public static Result OnRecv_A_MAIL_RECV(PacketReader reader, out List<RewardInfo> lstRecvInfos, out int overCount)
    {
        lstRecvInfos = new(rewardCapacity);
        var result = Recv(reader, out A_MAIL_RECV a);
        // An out parameter must be set on every path, so this comes before the check. It relies on
        // Recv giving an object even when the result isn't OK.
        overCount = a.overCount;
        if (!result.isOK)
            return result;
        // The answer, not the request, names the mails to drop, so a mail that it leaves out stays
        // in the list.
        a.uIDs.ForEach(userMails.DelMail);
        ReceiveItems(lstRecvInfos, a.items);
        foreach (var card in a.cards)
            ReceiveCard(lstRecvInfos, card.playerUID, card.playerTID, card.enchantNo);
        ReceiveMoney(lstRecvInfos, a.money);
        return result;
    }

    public sealed class R_ITEM_USE : Request<A_ITEM_USE>
    {
        public int nItemID,
            nItemCount;

        public override void Fields(Wire w) => w.Int(ref nItemID).Int(ref nItemCount);
    }

    public sealed class A_ITEM_USE : Answer
    {
        public ItemRow used;
        public List<ItemRow> items = [];
        /// <summary>
        /// The reader takes nothing from these rows, but they have to be read to reach the cards,
        /// money and count behind them.
        /// </summary>
        public List<(int, byte, int)> unused = [];
        public List<GatheredCardRow> cards = [];
        public MoneyBlock money;

        /// <summary>How many cards went by mail.</summary>
        public int over;

        public override void Fields(Wire w) =>
            w.Row(ref used)
                .List(ref items)
                .List(ref unused, static (w, ref row) => w.Int(ref row.Item1).Byte(ref row.Item2).Int(ref row.Item3))
                .List(ref cards)
                .Row(ref money)
                .Int(ref over);
    }

    public static Result OnSend_R_ITEM_USE(int nItemID, int nItemCount) =>
        Send(new R_ITEM_USE { nItemID = nItemID, nItemCount = nItemCount });

    /// <summary>
    /// After a success dObject holds "useItem", "recvInfos" and "over". After a refusal it is
    /// empty, so test the result before asking for a key.
    /// </summary>
    public static Result OnRecv_A_ITEM_USE(PacketReader reader, out DObject dObject)
    {
        dObject = new();
        var result = Recv(reader, out A_ITEM_USE a);
        if (!result.isOK)
            return result;
        dObject.Add("useItem", userItems.UseItem(a.used.itemTID, a.used.count));
        List<RewardInfo> rewards = new(rewardCapacity);
        ReceiveItems(rewards, a.items);
        // These rows carry a trade type as well, so they go through another method than the cards
        // from the mail.
        foreach (var card in a.cards)
            ReceiveGatheredCard(rewards, card.uid, card.tid, card.enchant, card.tradeType);
        ReceiveMoney(rewards, a.money);
        dObject.Add("recvInfos", rewards);
        dObject.Add("over", a.over);
        return result;
    }

    public sealed class R_ITEM_DELETE : Request<A_ITEM_DELETE>
    {
        public int nItemID;

        public override void Fields(Wire w) => w.Int(ref nItemID);
    }

    public sealed class A_ITEM_DELETE : Answer
    {
        public int nItemID;

        public override void Fields(Wire w) => w.Int(ref nItemID);
    }

    public static Result OnSend_R_ITEM_DELETE(int nItemID) => Send(new R_ITEM_DELETE { nItemID = nItemID });

    public static Result OnRecv_A_ITEM_DELETE(PacketReader reader)
    {
        var result = Recv(reader, out A_ITEM_DELETE a);
        if (result.isOK)
            userItems.DelItem(a.nItemID);
        return result;
    }

    /// <summary>Comes last: the totals already hold any money and experience among the items.</summary>
    static void ReceiveMoney(List<RewardInfo> rewards, MoneyBlock money)
    {
        // SetTotals sets the balances; the two added amounts serve for the reward lines.
        money.SetTotals();
        userInfo.ChangeExpPoint(money.exp, false);
        AddMoneyLine(rewards, MoneyType.Gold, money.goldAdded);
        AddMoneyLine(rewards, MoneyType.Cash, money.cashAdded);
    }
}
