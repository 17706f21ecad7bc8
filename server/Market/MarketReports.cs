/*
 * Answers questions about prices: today's standard prices, a card's last days and the rankings.
 * Random choices come from Managers.Dice seeded with the day, so the same day draws the same
 * sample and levels. Rankings take the longest path: R_TRADE_POPULAR returns the kept answer while
 * it is fresh, else RankCards builds three lists and Top cuts and completes each.
 */
using static Net.GProtocol;

namespace Server;

/// <summary>Standard prices, price histories and rankings.</summary>
sealed class MarketReports : MarketHandlers
{
    const int historyDays = 14,
        rankingLength = 10,
        rankingSeconds = 60;

    /// <summary>The rankings of prices look at a daily sample of this many cards, from this grade up.</summary>
    const int sampleSize = 150,
        lowestRankedGrade = 3;

    /// <summary>The most ids that one request may name.</summary>
    const int mostPrices = 1000;

    /// <summary>A day of the calendar as yyyyMMdd.</summary>
    internal static int DayNumber(int day)
    {
        // Year 2000, month 3, day 5 gives 20,000,000 + 300 + 5 = 20000305.
        var date = Calendar.ToLocal(Calendar.StartOf(day));
        return date.Year * 10_000 + date.Month * 100 + date.Day;
    }

    public A_TRADE_ST_PRICE R_TRADE_ST_PRICE(R_TRADE_ST_PRICE m)
    {
        if (m.playerIDs.Count > mostPrices)
            throw Refuse(Reason.Wrong);
        m.playerIDs.ForEach(static id => RequireCard(new(id, 0)));
        return new()
        {
            prices = m.playerIDs.ConvertAll(static id => new StandardPriceRow { playerTID = id, standardPrice = Prices.Today(id, 0) }),
        };
    }

    public A_TRADE_REPORT R_TRADE_REPORT(R_TRADE_REPORT m)
    {
        RequireCard(m.card);
        // Oldest first and ending today: on day 100 the range starts at 100 - 14 + 1 = 87 and ends
        // at 100.
        var days = Enumerable
            .Range(Calendar.day - historyDays + 1, historyDays)
            .Select(day => new DayPriceRow
            {
                tradedDay = DayNumber(day),
                tradedPrice = Prices.OfDay(m.card.playerTID, m.card.playerEnchant, day),
            });
        return new() { card = m.card, days = [.. days] };
    }

    sealed class KeptRankings
    {
        public A_TRADE_POPULAR? rankings;
        public int day;
        public long madeAt;
    }

    /// <summary>Made from all cards, so they are kept for a while. On a new day they are others.</summary>
    public A_TRADE_POPULAR R_TRADE_POPULAR(R_TRADE_POPULAR m)
    {
        var kept = Memory<KeptRankings>();
        // An answer made 10 seconds before the day changes is young enough but shows the old day,
        // so the day is compared too.
        if (kept.rankings is { } known && kept.day == Calendar.day && now - kept.madeAt < rankingSeconds)
            return known;
        var made = RankCards(Calendar.day);
        AfterCommit(() => (kept.rankings, kept.day, kept.madeAt) = (made, Calendar.day, now));
        return made;
    }

    A_TRADE_POPULAR RankCards(int day)
    {
        var cards = PlayerTBL.all.Values.Where(static card => !card.isExcluded).ToList();
        var dice = Managers.Dice(0, "traded", day);
        // Sorting by a random draw shuffles the cards, so Take picks a sample without repeats.
        var traded = cards.Where(static card => card.cardGradeTID >= lowestRankedGrade).OrderBy(_ => dice.value).Take(sampleSize).ToList();
        var wishes = db.All($"SELECT card, count(*) FROM wish GROUP BY card", static r => (r.Int(), r.Int())).ToDictionary();
        return new()
        {
            prices = Top(traded.Select(card => PriceRow(card.cardTID, day)), static row => row.bestPrice),
            increases = Top(traded.Select(card => IncreaseRow(card.cardTID, day)), static row => row.increaseScale),
            wishes = Top(cards.Select(card => WishRow(card, wishes.GetValueOrDefault(card.cardTID))), static row => row.wishCount),
        };
    }

    static List<T> Top<T>(IEnumerable<T> rows, Func<T, double> value)
        where T : PopularRow
    {
        List<T> top = [.. rows.OrderByDescending(value).Take(rankingLength)];
        // The standard price is worked out only for the rows that remain, at most ten, not for
        // every candidate.
        top.ForEach(static row => row.standardPrice = Prices.Today(row.card.playerTID, 0));
        return top;
    }

    static BestPriceRow PriceRow(int cardTID, int day)
    {
        // The upper bound is exclusive, so the + 1 lets the highest level be drawn.
        int enchant = Managers.Dice(cardTID, "best sale", day).Int(0, MarketPriceEnchantPerData.MAX_ENCHANT + 1);
        return new() { card = new(cardTID, enchant), bestPrice = Prices.OfDay(cardTID, enchant, day) };
    }

    static BestIncreaseRow IncreaseRow(int cardTID, int day)
    {
        // The cast avoids whole-number division: a price of 120 against 100 one wave earlier gives
        // 1.2 - 1 = 0.2, a scale of 20.
        double rise = (double)Prices.OfDay(cardTID, 0, day) / Prices.OfDay(cardTID, 0, day - Prices.waveDays) - 1;
        return new() { card = new(cardTID, 0), increaseScale = (float)(100 * rise) };
    }

    /// <summary>
    /// A card that no account wished for comes in with 0 for ofPeople and still ranks by what
    /// Traders adds for the week.
    /// </summary>
    static BestWishRow WishRow(PlayerData card, int ofPeople) =>
        new() { card = new(card.cardTID, 0), wishCount = ofPeople + Traders.Wishes(card, Calendar.week) };
}
