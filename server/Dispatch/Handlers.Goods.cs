using Net;

namespace Server;

/// <summary>The rows of the table of mail types.</summary>
public enum MailKind
{
    Office = 1,
    Shop,
    DailyMission,
    Achievement,
    Attendance,
    LevelUp,
    Season,
    Versus,
    Club,
    Friend,
    MarketSale,
    MarketReturn,
    Event,
    Pack,
}

/// <summary>What a player was given, for the answer that tells him.</summary>
/// <param name="mailed">The cards that had no room and went by mail.</param>
public sealed record Goods(List<ItemRow> items, List<Card> cards, List<NewCard> mailed);

partial class Handlers
{
    const int itemMail = 1,
        cardMail = 2;

    /// <summary>Credits money, experience, items and cards. Cards without room go by mail. Empty rows are left out.</summary>
    protected Goods Give(Account who, MailKind kind, IEnumerable<ItemRow>? items, IEnumerable<NewCard>? cards = null)
    {
        var given = WithoutEmptyRows(items);
        foreach (var item in given)
            who.Give(db, item.itemTID, item.count);
        AddBadge(who.id, GameNotiType.Item_New, given.Count(static item => Wallet.IsStoredAsItem(item.itemTID)));

        List<NewCard> all = [.. cards ?? []];
        int room = Cards.Room(db, who);
        List<NewCard> overflow = [.. all.Skip(room)];
        var added = Cards.Add(db, who, [.. all.Take(room)]);
        Mail(who.id, kind, null, overflow);
        return new(given, added, overflow);
    }

    /// <summary>Sends one mail for each item row and each card. A card keeps only its enchant. Computer managers get none.</summary>
    /// <param name="expires">When the mails run out; never, unless given.</param>
    protected void Mail(int account, MailKind kind, IEnumerable<ItemRow>? items, IEnumerable<NewCard>? cards = null, long? expires = null)
    {
        if (Who(account).computer)
            return;
        List<(int type, int id, int count)> mails =
        [
            .. WithoutEmptyRows(items).Select(static item => (itemMail, item.itemTID, item.count)),
            .. (cards ?? []).Select(static card => (cardMail, card.cardTID, card.enchant)),
        ];
        foreach (var (type, id, count) in mails)
            db.Run($"INSERT INTO mail VALUES (NULL, {account}, {kind}, {type}, {id}, {count}, {now}, {expires})");
    }

    /// <summary>The rewards of a table's row, as messages carry them.</summary>
    protected static List<ItemRow> Rows(IEnumerable<ItemUnit> units) =>
        [.. units.Select(static unit => new ItemRow(unit.itemTID, checked((int)unit.itemCount)))];

    static List<ItemRow> WithoutEmptyRows(IEnumerable<ItemRow>? items) =>
        [.. (items ?? []).Where(static item => item.itemTID > 0 && item.count > 0)];
}
