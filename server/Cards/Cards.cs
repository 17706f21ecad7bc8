using Mission;
using Net;

namespace Server;

/// <summary>The cards that accounts own. No other class writes the tables card, training and potential.</summary>
public static class Cards
{
    public const int legendGrade = 5;

    static Card Read(Row r) => new(r.Long(), r.Int(), r.Int(), r.Int(), r.Int(), r.Bool(), (TradeType)r.Int());

    public static List<Card> All(Db db, int account) =>
        db.All($"SELECT uid, card, enchant, maxEnchant, grade, locked, trade FROM card WHERE account = {account} ORDER BY uid", Read);

    /// <summary>One of his cards, or a refusal.</summary>
    public static Card Owned(Db db, Account who, long uid) =>
        db.One($"SELECT uid, card, enchant, maxEnchant, grade, locked, trade FROM card WHERE uid = {uid} AND account = {who.id}", Read)
        ?? throw new Refusal(Reason.Wrong);

    public static bool IsInLineup(Db db, long uid) => db.Any($"SELECT 1 FROM lineup WHERE card = {uid}");

    /// <summary>Whether its owner may list it on the market.</summary>
    public static bool IsForSale(Db db, Card card) => !card.locked && card.trade == TradeType.None && !IsInLineup(db, card.uid);

    /// <summary>One of his cards that is unlocked and in no line-up, or a refusal.</summary>
    public static Card Spare(Db db, Account who, long uid)
    {
        var card = Owned(db, who, uid);
        return card.locked || IsInLineup(db, uid) ? throw new Refusal(Reason.Wrong) : card;
    }

    /// <summary>Removes cards with their growth and returns what they were. Refuses unless each is spare and named once.</summary>
    public static List<Card> Take(Db db, Account who, IReadOnlyCollection<long> uids)
    {
        if (uids.Distinct().Count() != uids.Count)
            throw new Refusal(Reason.Wrong);
        List<Card> cards = [.. uids.Select(uid => Spare(db, who, uid))];
        foreach (long uid in uids)
            db.Run($"DELETE FROM card WHERE uid = {uid}");
        return cards;
    }

    /// <summary>How many more cards fit.</summary>
    public static int Room(Db db, Account who) =>
        Math.Max(0, who.inventory - db.One($"SELECT count(*) FROM card WHERE account = {who.id}", r => r.Int()));

    /// <summary>Adds all cards, or refuses with <see cref="Reason.Full"/>.</summary>
    public static List<Card> Add(Db db, Account who, params IReadOnlyCollection<NewCard> cards)
    {
        if (cards.Count == 0)
            return [];
        if (cards.Count > Room(db, who))
            throw new Refusal(Reason.Full);
        List<Card> added = [.. cards.Select(card => Create(db, who.id, card))];
        CountProgress(db, who.id);
        return added;
    }

    /// <summary>Adds a card without asking for room: for the roster of a new account.</summary>
    internal static Card Create(Db db, int account, NewCard card)
    {
        if (PlayerTBL.Find(card.cardTID) == null)
            throw new Refusal(Reason.Wrong);
        long uid = db.Insert(
            $"INSERT INTO card (account, card, enchant, maxEnchant, trade) VALUES ({account}, {card.cardTID}, {card.enchant}, {card.enchant}, {card.trade})"
        );
        return new(uid, card.cardTID, card.enchant, card.enchant, 0, false, card.trade);
    }

    internal static void CountProgress(Db db, int account)
    {
        var cards = db.All($"SELECT card FROM card WHERE account = {account}", r => r.Int());
        Progress.Reach(db, account, MissionKind.CardCount, cards.Count);
        if (hasStats)
            Progress.Reach(db, account, MissionKind.LegendCount, cards.Count(static id => PlayerTBL.Find(id)?.cardGradeTID == legendGrade));
    }

    /// <summary>Whether the table is loaded that a card's grade and power come from.</summary>
    internal static bool hasStats => PlayerStatTBL.all.Count > 0;

    /// <summary>Stores a changed card; its highest enchant follows by itself.</summary>
    public static Card Save(Db db, Card card)
    {
        card = card with { maxEnchant = Math.Max(card.maxEnchant, card.enchant) };
        db.Run(
            $"""
            UPDATE card SET enchant = {card.enchant}, maxEnchant = {card.maxEnchant}, grade = {card.grade}, locked = {card.locked},
                trade = {card.trade}
            WHERE uid = {card.uid}
            """
        );
        return card;
    }

    public static void SetTraining(Db db, TrainingRow row)
    {
        byte[] stats = [.. row.stats.SelectMany(static stat => new[] { stat.type, stat.value })];
        db.Run($"INSERT OR REPLACE INTO training VALUES ({row.cardUID}, {row.noStep}, {row.state}, {stats})");
    }

    public static void ClearTraining(Db db, long uid, int step) => db.Run($"DELETE FROM training WHERE card = {uid} AND step = {step}");

    public static void SetPotential(Db db, PotentialRow row) =>
        db.Run($"INSERT OR REPLACE INTO potential VALUES ({row.cardUID}, {row.type}, {row.curStep}, {row.maxStep})");

    public static void ClearPotential(Db db, long uid) => db.Run($"DELETE FROM potential WHERE card = {uid}");
}
