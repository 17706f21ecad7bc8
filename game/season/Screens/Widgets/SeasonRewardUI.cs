/*
 * Shows the items of a reward in the slots of the layout. The setters for each kind of reward look
 * up a table row by difficulty and end in the general SetReward, so a missing row, a type of None
 * and an empty list all lead to the same empty line. PlaySound relies on what SetReward has left
 * visible and so comes after it. SeasonTopRewardsUI uses two of these panels for the best results
 * of one difficulty.
 */
namespace Season;

/// <summary>The items of a reward, or a line that says there are none. The layout gives its title and that line.</summary>
public sealed class SeasonRewardUI : Component
{
    public Text label_Empity = null!;
    public GameObject root_Reward = null!;
    public List<ItemUnitUI> list_Reward = [];

    public void SetReward(IReadOnlyList<ItemUnit?>? items)
    {
        bool hasReward = false;
        // Runs over the slots, not the items: with four slots and two items the last two are
        // switched off, and items beyond the slots are not shown. An invalid item leaves a gap in
        // its place.
        for (int i = 0; i < list_Reward.Count; i++)
        {
            var item = items?.ElementAtOrDefault(i);
            list_Reward[i].SetActive(item is { isValid: true });
            if (item is not { isValid: true })
                continue;
            list_Reward[i].Apply(item);
            hasReward = true;
        }
        UIUtil.SetActive(label_Empity, !hasReward);
        UIUtil.SetActive(root_Reward, hasReward);
    }

    /// <summary>For a page on which the user learns what he has won.</summary>
    public void PlaySound()
    {
        // The root is active just when the last SetReward found a valid item, so an empty reward
        // makes no sound.
        if (root_Reward.activeSelf)
            AppSound.PlayUISound(UIEffectSound.Reward);
    }

    public void SetRegularReward(int difficulty, int ranking) => SetReward(SeasonRegularRewardTBL.GetData(difficulty, ranking)?.items);

    void SetSeriesReward(int difficulty, SeasonPostSeasonRewardData.Type type) =>
        SetReward(type == SeasonPostSeasonRewardData.Type.None ? null : SeasonPostSeasonRewardTBL.GetData(difficulty, type)?.items);

    /// <summary>
    /// The final rank is first turned into a reward type, and None among those types ends in the
    /// empty line.
    /// </summary>
    public void SetSeriesReward(int difficulty, int ranking) =>
        SetSeriesReward(difficulty, Utility.GetPostSeasonRewardTypeFromRankNo(ranking));

    public void SetAwardReward(int difficulty, SeasonAwardRewardData.Type type) =>
        SetReward(type == SeasonAwardRewardData.Type.None ? null : SeasonAwardRewardTBL.GetRewardData(difficulty, type)?.items);

    public void SetHomerunDerbyReward(int difficulty, List<int> distances) =>
        SetReward([.. SumDerbyRewards(difficulty, distances).Select(sum => Manage.Item.Utility.MakeItemUnit(sum.Key, sum.Value))]);

    /// <summary>Each distance earns every step that it reaches.</summary>
    public static IEnumerable<KeyValuePair<MoneyType, long>> SumDerbyRewards(int difficulty, List<int> distances)
    {
        var steps = HomerunDerbyRewardTBL.GetDistanceRewardData(difficulty) ?? [];
        // A step counts once for each distance that reaches it, and the sums are kept apart by
        // kind of money. If 100 pays 10 and 120 pays 20 in the same money, distances of 125 and
        // 105 earn 10 + 20 + 10 = 40.
        return distances
            .SelectMany(distance => steps.Where(step => distance >= step.distance))
            .AggregateBy(step => step.money, 0L, (sum, step) => sum + step.value);
    }
}

/// <summary>The most that a season pays: for first place and for the championship.</summary>
public sealed class SeasonTopRewardsUI : Component
{
    public SeasonRewardUI unit_RSReward = null!,
        unit_PSReward = null!;

    public void SetReward(int difficulty)
    {
        // Zero or less means that no difficulty is chosen, and both panels then show their empty
        // line.
        bool isChosen = difficulty > 0;
        unit_RSReward.SetReward(isChosen ? SeasonRegularRewardTBL.GetData(difficulty, 1)?.items : null);
        unit_PSReward.SetReward(isChosen ? SeasonPostSeasonRewardTBL.GetWorldChampionReward(difficulty)?.items : null);
    }
}
