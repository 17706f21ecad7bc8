using static Net.GProtocol;

namespace Server;

/// <summary>A card that nobody owns yet.</summary>
public readonly record struct NewCard(int cardTID, int enchant = 0, TradeType trade = default);

/// <summary>An owned card. Change it by <c>Cards.Save(db, card with { ... })</c>.</summary>
/// <param name="grade">The grade of its potential.</param>
public sealed record Card(long uid, int cardTID, int enchant, int maxEnchant, int grade, bool locked, TradeType trade)
{
    public CardRow ToRow() =>
        new()
        {
            nCardUID = uid,
            nCardTID = cardTID,
            Enchant = enchant,
            maxEnchant = maxEnchant,
            potentialGrade = grade,
            isLock = locked,
            tradeType = trade,
        };
}
