/*
 * Pages through the caller's mail, hands out the contents of the mail he picks and counts what is
 * left for the badge. Receiving runs in a fixed order: each uid is checked through Owned, then the
 * rows are deleted, then Give grants the contents and the answer reports them. A mail that never
 * expires has NULL in the table, which the queries read as 0 and Read turns into the infinite
 * flag.
 */
using Net;
using User;
using static Net.GProtocol;

namespace Server;

/// <summary>Lists a player's mail and hands out what comes with it.</summary>
sealed class Mailbox : Handlers
{
    const byte newestFirst = 0,
        expiringFirst = 1;
    const int pageSize = Inven.Define.pageCount;

    /// <summary>The page asked for is echoed even when it is empty: any other number makes the client ask again.</summary>
    public A_MAIL_LIST R_MAIL_LIST(R_MAIL_LIST m)
    {
        if (m.nPageNo < 1 || m.btSortType is not (newestFirst or expiringFirst))
            throw Refuse(Reason.Wrong);
        int total = Count(me);
        // The page count rounds up, so one mail beyond a full page adds a page and an empty
        // mailbox has 0. When sorting by newest, the first key is NULL for every row, which leaves
        // uid to decide; when sorting by expiry, mail that never expires comes last. The long
        // literal keeps a huge page number from overflowing the offset.
        return new()
        {
            page = m.nPageNo,
            pageTotal = (total + pageSize - 1) / pageSize,
            totalCount = total,
            mails = db.All(
                $"""
                SELECT uid, kind, ifnull(expires, 0), type, item, count FROM mail WHERE account = {me.id}
                ORDER BY iif({m.btSortType == expiringFirst}, expires, NULL) NULLS LAST, uid DESC
                LIMIT {pageSize} OFFSET {(m.nPageNo - 1L) * pageSize}
                """,
                Read
            ),
        };
    }

    /// <summary>Cards without room stay in the mailbox.</summary>
    public A_MAIL_RECV R_MAIL_RECV(R_MAIL_RECV m)
    {
        // A uid named twice would be loaded twice before the delete and so be granted twice.
        if (m.mails.Count == 0 || m.mails.DistinctBy(static mail => mail.uID).Count() < m.mails.Count)
            throw Refuse(Reason.Wrong);
        // One uid that is missing, expired or another account's refuses the whole request before
        // anything is deleted.
        var mails = m.mails.ConvertAll(mail => Owned(mail.uID));
        var items = mails.FindAll(static mail => !mail.isCard);
        // With three cards asked for and room for two, the first two in the request are taken, the
        // third keeps its row and overCount is 1.
        List<MailData> cards = [.. mails.Where(static mail => mail.isCard).Take(Cards.Room(db, me))];
        List<long> taken = [.. items.Concat(cards).Select(static mail => mail.uID)];
        foreach (long uid in taken)
            db.Run($"DELETE FROM mail WHERE uid = {uid}");

        // A card's mail carries its enchant level in itemCount, where an item's carries the
        // quantity.
        var given = Give(
            me,
            MailKind.Office,
            items.Select(static mail => new ItemRow(mail.itemID, mail.itemCount)),
            cards.Select(static mail => new NewCard(mail.itemID, enchant: mail.itemCount))
        );
        return new()
        {
            uIDs = taken,
            items = given.RowsBesideMoneyBlock(),
            cards = given.cards.ConvertAll(static card => new ReceivedCardRow(card.uid, card.cardTID, card.enchant)),
            money = given.ToMoneyBlock(me),
            overCount = mails.Count - taken.Count,
        };
    }

    protected internal override void CatchUp(Account who) => db.Run($"DELETE FROM mail WHERE account = {who.id} AND expires <= {now}");

    protected internal override void CountBadges(Account who) => Badge(who.id, GameNotiType.Mail_New, Count(who));

    /// <summary>
    /// Tests the expiry itself, since a mail can run out between two runs of CatchUp.
    /// </summary>
    int Count(Account who) =>
        db.One($"SELECT count(*) FROM mail WHERE account = {who.id} AND (expires IS NULL OR expires > {now})", r => r.Int());

    MailData Owned(long uid) =>
        db.One(
            $"""
            SELECT uid, kind, ifnull(expires, 0), type, item, count FROM mail
            WHERE uid = {uid} AND account = {me.id} AND (expires IS NULL OR expires > {now})
            """,
            Read
        ) ?? throw Refuse(Reason.Wrong);

    static MailData Read(Row r)
    {
        var (uid, kind, expires) = (r.Long(), r.Int(), r.Long());
        bool isInfinite = expires == 0;
        return new()
        {
            uID = uid,
            mailType = kind,
            isInfinite = isInfinite ? (byte)1 : (byte)0,
            remainSec = isInfinite ? int.MaxValue : Calendar.SecondsUntil(expires),
            mailItemType = (byte)r.Int(),
            itemID = r.Int(),
            itemCount = r.Int(),
        };
    }
}
