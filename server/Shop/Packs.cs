using Mission;

namespace Server;

/// <summary>Opens card packs, for the shop and for the item inventory.</summary>
sealed class Packs : Handlers
{
    /// <summary>Draws and gives one card for each pack; the caller has taken the packs or their price. Cards without room go by mail.</summary>
    internal Goods Open(Account who, int itemTID, int count)
    {
        var pack = CardPackTBL.Find(itemTID) ?? throw Refuse(Reason.Wrong);
        var drawn = Draw(pack, count);
        var got = Give(who, MailKind.Pack, null, drawn);
        Progress.Add(who, MissionKind.CardDraft, count);
        int legend = drawn.FindIndex(static card => PlayerTBL.Find(card.cardTID)?.cardGradeTID == Cards.legendGrade);
        if (legend >= 0)
            Progress.Tell(who, News.Draw, drawn[legend].cardTID);
        return got;
    }

    /// <summary>The grade by the pack's odds, then any card of that grade.</summary>
    internal static List<NewCard> Draw(CardPackData pack, int count)
    {
        var byGrade = PlayerTBL.all.Values.GroupBy(static card => card.cardGradeTID).ToDictionary(g => g.Key, g => g.ToList());
        List<int> grades = [.. Enumerable.Range(1, CardPackData.gradeCount)];
        List<NewCard> cards = [];
        for (int i = 0; i < count; i++)
        {
            var pool = byGrade[CardHandlers.Draw(grades, grade => pack.odds[grade - 1])];
            cards.Add(new(pool[Chance.Play.Int(0, pool.Count)].cardTID));
        }
        return cards;
    }
}
