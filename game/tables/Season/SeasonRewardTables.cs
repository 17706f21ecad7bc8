/// <summary>What a row of rewards gives: an amount of gold, then pairs of an item and its count.</summary>
static class RewardCells
{
    /// <summary>
    /// The gold counts as the first of the rewards, so the row gives up 1 + 2 * (rewardCount - 1)
    /// cells: three for a count of 2, five for a count of 3. The list may come out shorter, or
    /// empty.
    /// </summary>
    public static List<ItemUnit> Rewards(this Cells c, int rewardCount)
    {
        var items = new List<ItemUnit>(rewardCount);
        int gold = c.Int();
        // Gold is handed out as an item like the rest, under the number of the item whose effect
        // is gold. It is left out when the amount is not positive or ItemTBL finds no such item,
        // so ItemTBL has to be loaded before the tables that call this.
        if (gold > 0 && ItemTBL.GetItemByEffectType(ItemEffectType.Gold) is { } money)
            items.Add(new(money.TID, gold));
        // Both cells of a pair are read before either is tested, so an unused pair still moves the
        // reader on to the next one. A pair is kept only if item and count are both above 0.
        for (int i = 1; i < rewardCount; i++)
            if ((item: c.Int(), count: c.Int()) is { item: > 0, count: > 0 } pair)
                items.Add(new(pair.item, pair.count));
        return items;
    }
}

/// <summary>What a place at the end of the regular season earns.</summary>
public sealed class SeasonRegularRewardData(Cells c)
{
    /// <summary>
    /// Gold and one pair, three cells in all.
    /// </summary>
    const int rewardCount = 2;

    /// <summary>
    /// Initializers run from top to bottom and each takes the next cell, so the order of these
    /// fields is the order of the columns. Sorting them differently would read the wrong cells.
    /// </summary>
    public readonly int difficulty = c.Int();
    public readonly int ranking = c.Int();
    public readonly List<ItemUnit> items = c.Rewards(rewardCount);
}

/// <summary>The rewards of the regular season.</summary>
public sealed class SeasonRegularRewardTBL : ListTable<SeasonRegularRewardTBL, SeasonRegularRewardData>
{
    SeasonRegularRewardTBL() { }

    protected override SeasonRegularRewardData Read(Cells c) => new(c);

    /// <summary>
    /// Both numbers must match, and the first such row wins. The two values after the message fill
    /// its places {1} and {2}.
    /// </summary>
    public static SeasonRegularRewardData? GetData(int difficulty, int ranking) =>
        Find(
            row => row.difficulty == difficulty && row.ranking == ranking,
            "({1}) ranking({2}) reward is not exists!",
            difficulty,
            ranking
        );
}

/// <summary>What an award for one of the user's players earns.</summary>
public sealed class SeasonAwardRewardData(Cells c)
{
    /// <summary>
    /// The table gives these by number, while ConvertAwardType matches them to PlayerAwardType by
    /// name. Moving an entry changes what the rows mean, and renaming one on this side only turns
    /// its award into None.
    /// </summary>
    public enum Type
    {
        None,
        Season_MVP,
        Best_Pitcher,
        Best_Batter,
        Best_Closer,
        Golden_C,
        Golden_1B,
        Golden_2B,
        Golden_3B,
        Golden_SS,
        Golden_LF,
        Golden_CF,
        Golden_RF,
        Golden_P,
        Max,
    }

    const int rewardCount = 2;

    public readonly int difficulty = c.Int();
    public readonly Type type = c.EnumByNumber<Type>();
    public readonly List<ItemUnit> items = c.Rewards(rewardCount);
}

/// <summary>The rewards of the season's awards.</summary>
public sealed class SeasonAwardRewardTBL : ListTable<SeasonAwardRewardTBL, SeasonAwardRewardData>
{
    SeasonAwardRewardTBL() { }

    protected override SeasonAwardRewardData Read(Cells c) => new(c);

    public static SeasonAwardRewardData? GetRewardData(int difficulty, SeasonAwardRewardData.Type awardType) =>
        Find(row => row.difficulty == difficulty && row.type == awardType, "({1}) award({2}) is not exists!", difficulty, awardType);

    /// <summary>
    /// The award is translated by name first. One without a counterpart here is looked up as None,
    /// and gives null unless the table has a row for None.
    /// </summary>
    public static SeasonAwardRewardData? GetRewardData(int difficulty, PlayerAwardType awardType) =>
        GetRewardData(difficulty, Season.Utility.ConvertAwardType(awardType));
}

/// <summary>Gold for what happens in a game.</summary>
public sealed class SeasonGameRewardData(Cells c)
{
    /// <summary>
    /// Rows refer to these by number, so a new kind belongs at the end; one put in between would
    /// shift the meaning of existing rows.
    /// </summary>
    public enum Type
    {
        None,
        Win,
        Lose,
        Hit,
        Homerun,
        RBI,
        Runs,
        Steal,
        Balls,
        StrikeOut,
        QS,
        MVP,
    }

    public readonly int difficulty = c.Int();
    public readonly Type type = c.EnumByNumber<Type>();
    public readonly int goldValue = c.Int();
    public readonly int maxCount = c.Int();
}

/// <summary>The rewards of season games.</summary>
public sealed class SeasonGameRewardTBL : ListTable<SeasonGameRewardTBL, SeasonGameRewardData>
{
    SeasonGameRewardTBL() { }

    protected override SeasonGameRewardData Read(Cells c) => new(c);

    public static SeasonGameRewardData? GetData(int difficulty, SeasonGameRewardData.Type type) =>
        Find(row => row.difficulty == difficulty && row.type == type, "game reward({1}/{2}) is not exists!", difficulty, type);

    /// <summary>
    /// Gives the first row of the difficulty, whatever its type, so the result depends on the order
    /// of the file. Use the overload with a type for the gold of a particular event.
    /// </summary>
    public static SeasonGameRewardData? GetData(int difficulty) =>
        Find(row => row.difficulty == difficulty, "game reward({1}) is not exists!", difficulty);
}

/// <summary>What a result in the post-season earns.</summary>
public sealed class SeasonPostSeasonRewardData(Cells c)
{
    public enum Type
    {
        None,
        WildCard,
        Division,
        Championship,
        FinalSeries,
        WorldChampion,
    }

    /// <summary>
    /// Gold and two pairs, five cells in all.
    /// </summary>
    const int rewardCount = 3;

    public readonly int difficulty = c.Int();
    public readonly Type type = c.EnumByNumber<Type>();
    public readonly List<ItemUnit> items = c.Rewards(rewardCount);
}

/// <summary>The rewards of the post-season.</summary>
public sealed class SeasonPostSeasonRewardTBL : ListTable<SeasonPostSeasonRewardTBL, SeasonPostSeasonRewardData>
{
    SeasonPostSeasonRewardTBL() { }

    protected override SeasonPostSeasonRewardData Read(Cells c) => new(c);

    public static SeasonPostSeasonRewardData? GetData(int difficulty, SeasonPostSeasonRewardData.Type type) =>
        Find(row => row.difficulty == difficulty && row.type == type, "({1}) reward({2}) is not exists!", difficulty, type);

    /// <summary>
    /// The title is an ordinary row with type WorldChampion, so a missing one is reported by
    /// GetData and comes back as null.
    /// </summary>
    public static SeasonPostSeasonRewardData? GetWorldChampionReward(int difficulty) =>
        GetData(difficulty, SeasonPostSeasonRewardData.Type.WorldChampion);
}
