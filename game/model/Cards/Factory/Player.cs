/*
 * Makes cards, either plain from a table ID or raised to a season difficulty. The season overloads
 * build the plain card first, then give it enchant, potential grade and training gains, and hand
 * it back plain when there is no difficulty row.
 */
namespace Factory;

/// <summary>The one place where cards are made.</summary>
public static class Player
{
    public static PlayerBase BuildNewCard(int cardTID) => new(cardTID);

    public static PlayerBase BuildNewCard(long cardUID, int cardTID) => new(cardUID, cardTID);

    public static PlayerBase BuildSeasonPlayer(int cardTID, int diff) => BuildSeasonPlayer(cardTID, SeasonDifficultyTBL.GetData(diff));

    /// <summary>A card of the computer's clubs, as strong as the difficulty wants it.</summary>
    public static PlayerBase BuildSeasonPlayer(int cardTID, SeasonDifficultyData? difficulty)
    {
        var card = BuildNewCard(cardTID);
        if (difficulty == null)
            return card;
        card.SetEnchant(difficulty.playerEnchant);
        card.SetPotentialGrade(difficulty.playerPotential);
        if (SeasonDifficultyUpStatTBL.GetData(difficulty.difficulty, card.mainPosition) is { } gains)
        {
            // Stats.Set refuses a layer that does not exist yet, so Need has to make it first.
            card.playerStats.Need(PlayerBase.StatCategory.Training);
            card.playerStats.Set(PlayerBase.StatCategory.Training, gains.stats);
        }
        return card;
    }
}
