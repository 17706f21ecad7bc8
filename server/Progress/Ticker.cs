using static Net.GProtocol;

namespace Server;

/// <summary>What the ticker tells of a card.</summary>
public enum News
{
    Draw = 1,
    Enchant,
    Buy,
}

/// <summary>The news line of the bottom bar.</summary>
static class Ticker
{
    const int lowestEnchant = 7,
        highestEnchant = 10;

    public static E_BROADCAST_MESSAGE Message(string name, News news, int cardTID, int enchant, long? price = null) =>
        new()
        {
            type = (int)news,
            userName = name,
            playerID = cardTID,
            playerEnchant = enchant,
            playerPrice = price ?? Prices.Today(cardTID, enchant),
        };

    /// <summary>News of a computer manager and a legend; null when there is neither.</summary>
    public static E_BROADCAST_MESSAGE? Invent(Db db)
    {
        if (Managers.All(db) is not { Count: > 0 } managers)
            return null;
        var legends = PlayerTBL.GetDicData().Values.Where(static card => card.cardGradeTID == Cards.legendGrade).ToList();
        if (legends.Count == 0)
            return null;
        var news = (News)Chance.Show.Int((int)News.Draw, (int)News.Buy + 1);
        int enchant = news == News.Enchant ? Chance.Show.Int(lowestEnchant, highestEnchant + 1) : 0;
        return Message(
            managers[Chance.Show.Int(0, managers.Count)].name,
            news,
            legends[Chance.Show.Int(0, legends.Count)].cardTID,
            enchant
        );
    }
}
