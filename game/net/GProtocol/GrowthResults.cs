/*
 * Holds the outcomes of enchanting, potential and training for one card, as values fixed mostly at
 * construction. EnchantResult does more than hold: it works out the stat differences between two
 * levels and tracks how many restores remain after a failure. SetRestoreCount and SetRelayResult
 * are the ways to update a result later.
 */
using State = PlayerBase.Training.State;

namespace Net;

/// <summary>What an answer did to one of the user's cards. It only tells: the reader of the answer has changed the card.</summary>
public abstract class GrowthResult(PlayerBase destCard)
{
    public readonly PlayerBase destCard = destCard;
}

public sealed class EnchantResult(PlayerBase destCard, bool isSuccess, int oldLevel, int newLevel, int maxLevel) : GrowthResult(destCard)
{
    public readonly bool isSuccess = isSuccess;
    public readonly int oldEnchantValue = oldLevel,
        curEnchantValue = newLevel,
        maxEnchant = maxLevel;
    /// <summary>
    /// Stat by stat, the layer of the new level minus that of the old one: 8 against 6 gives 2, and
    /// a lost level gives negative numbers.
    /// </summary>
    public readonly int[] changeStats = [.. Layer(destCard, newLevel).Zip(Layer(destCard, oldLevel), static (now, then) => now - then)];
    /// <summary>
    /// A success starts with the restores used up, so none remain and isRestorable is false; a
    /// failure starts with none used.
    /// </summary>
    int restoreCount { get; set; } = isSuccess ? EnchantRestoreTBL.restoreMaxCount : 0;
    /// <summary>
    /// A failure that left the level unchanged has nothing to restore.
    /// </summary>
    bool isRestoreEnd { get; set; } = oldLevel == newLevel;

    public int maxRestoreCount => EnchantRestoreTBL.restoreMaxCount;
    public int remainRestoreCount => maxRestoreCount - restoreCount;
    public bool isRestorable => !isRestoreEnd && remainRestoreCount > 0;
    /// <summary>
    /// The price of the next restore, hence the count so far plus one.
    /// </summary>
    public int needRestoreCost => EnchantRestoreTBL.GetNeedCost(restoreCount + 1);

    /// <summary>What a level adds to the ratings.</summary>
    static int[] Layer(PlayerBase card, int level)
    {
        // Works on a clone, so that trying out a level leaves the user's card as it is.
        var copy = card.Clone();
        copy.SetEnchant(level);
        // A card without enchant stats counts as all zeros, which keeps the subtraction in
        // changeStats working.
        return copy.playerStats.Get(PlayerBase.StatCategory.Enchant)?.stats ?? new int[(int)PlayerStat.Max];
    }

    public void SetRestoreCount(int count, bool isEnd) => (restoreCount, isRestoreEnd) = (count, isEnd);
}

public sealed class PotentialGrade(PlayerBase destCard, int oldGradeTID, int curGradeTID) : GrowthResult(destCard)
{
    readonly int oldGradeTID = oldGradeTID,
        curGradeTID = curGradeTID;
}

public sealed class PotentialGrowUp(PlayerBase destCard, PlayerBase.Potential.Stat stat, int oldStep, bool isSuccess)
    : GrowthResult(destCard)
{
    public readonly PlayerBase.Potential.Stat stat = stat;
    readonly int oldStep = oldStep;
    public readonly bool isSuccess = isSuccess;
}

public sealed class TrainingResult(PlayerBase destCard, PlayerBase.Training.Step step, State targetState, int tryCount)
    : GrowthResult(destCard)
{
    public readonly PlayerBase.Training.Step step = step;
    public readonly List<State> results = [];
    readonly State targetState = targetState;
    public readonly int tryCount = tryCount;
    public int[] bonusStats { get; init; } = [];

    public void SetRelayResult(State state) => results.Add(state);
}

public sealed class TrainingReset(PlayerBase destCard, int noStep) : GrowthResult(destCard)
{
    public readonly int noStep = noStep;
}
