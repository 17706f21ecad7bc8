using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>What the lobby shows: the overview of all modes, badges and news.</summary>
sealed class Lobby : Handlers
{
    /// <summary>Each mode will add its part.</summary>
    public A_MAINMENU_LOAD R_MAINMENU_LOAD(R_MAINMENU_LOAD m)
    {
        if (News.Next() is { } news)
            Push(news);
        var answer = new A_MAINMENU_LOAD();
        answer.container.seasonData.teamTID = me.team;
        answer.container.marketData.rosterPrice = RosterPrice();
        return answer;
    }

    /// <summary>What the cards of the line-up cost on the market.</summary>
    long RosterPrice() =>
        db.All(
                $"""
                SELECT card, enchant FROM card WHERE account = {me.id} AND uid IN (SELECT card FROM lineup WHERE account = {me.id})
                """,
                r => Prices.Standard(r.Int(), r.Int())
            )
            .Sum();

    /// <summary>He has seen some of it; only the server makes more.</summary>
    public void N_NOTIFY_UPDATE(N_NOTIFY_UPDATE m)
    {
        var (count, ends) = Notices.Get(db, me.id, m.notiType);
        if (m.notiCount >= 0 && m.notiCount < count)
            Push(Notices.Set(db, me.id, m.notiType, m.notiCount, ends));
    }

    public void N_USER_SETTING_UPDATE(N_USER_SETTING_UPDATE m) => (me.settings, me.language) = (m.userSetting, m.language);
}

/// <summary>What a card is worth on the market.</summary>
static class Prices
{
    public static long Standard(int cardTID, int enchant)
    {
        if (MarketPriceStandardTBL.all.Count == 0 || PlayerTBL.Find(cardTID) is not { } card)
            return 0;
        int key = CardClassRow.MakeKey(card.cardKindTID, card.cardTitleTID, card.cardGradeTID);
        if (MarketPriceStandardTBL.Find(key) is not { } price)
            return 0;
        return (long)(
            price.standardPrice
            * (MarketPriceEnchantPerTBL.Find(key)?.lstEnchantMultiple[Math.Clamp(enchant, 0, MarketPriceEnchantPerData.MAX_ENCHANT)] ?? 1)
        );
    }
}

/// <summary>What other managers do with their cards: people whom the server plays.</summary>
static class News
{
    const int draw = 1,
        enchant = 2,
        buy = 3,
        bestGrade = 5;
    static readonly string[] managers =
    [
        "Aster",
        "Brightwell",
        "Corvin",
        "Dunmore",
        "Elowen",
        "Fenwick",
        "Galen",
        "Hollis",
        "Iona",
        "Kestle",
        "Larkin",
        "Maren",
        "Noor",
        "Orrin",
        "Piper",
        "Quill",
    ];

    /// <summary>Null when no card worth a word was found.</summary>
    public static E_BROADCAST_MESSAGE? Next()
    {
        const int tries = 100;
        var cards = PlayerTBL.GetDicData();
        // News are of cards with a price.
        var card = Enumerable
            .Range(0, MarketPriceStandardTBL.all.Count > 0 ? tries : 0)
            .Select(_ => cards.Values.ElementAt(Chance.Show.Int(0, cards.Count)))
            .FirstOrDefault(static c => c.cardGradeTID == bestGrade);
        if (card == null)
            return null;
        int type = Chance.Show.Int(draw, buy + 1),
            level = type == enchant ? Chance.Show.Int(7, 11) : 0;
        return new()
        {
            type = type,
            userName = managers[Chance.Show.Int(0, managers.Length)],
            playerID = card.cardTID,
            playerEnchant = level,
            playerPrice = Prices.Standard(card.cardTID, level),
        };
    }
}
