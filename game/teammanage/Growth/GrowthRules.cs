namespace TeamManage;

/// <summary>The chances and prices of growth. The screens show them and the server applies them.</summary>
public static class GrowthRules
{
    public const int maxExtras = 5,
        manyTries = 10,
        statsOfRole = 6;

    /// <summary>In percent.</summary>
    public readonly record struct EnchantChance(double basic, double extra, double extraCap)
    {
        public double total => Math.Min(100, basic + extra);

        /// <summary>No further extra card is taken. The last one counts whole, also beyond the cap.</summary>
        public bool isFull => total >= 100 || extraCap > 0 && extra >= extraCap;
    }

    public static IEnumerable<PlayerStat> StatsOf(bool isPitcher) =>
        Enumerable.Range(isPitcher ? 0 : statsOfRole, statsOfRole).Select(static i => (PlayerStat)i);

    /// <summary>Null at the highest level.</summary>
    public static EnchantBasicMaterialData? Materials(PlayerBase card) =>
        card.enchant < EnchantBasicStatData.maxEnchant
            ? EnchantBasicMaterialTBL.GetData(card.cardKindTID, card.cardTitleTID, card.enchant)
            : null;

    public static bool IsBaseMaterial(PlayerBase target, PlayerBase card) =>
        card.cardTID == target.cardTID
        && card.cardUID != target.cardUID
        && Materials(target) is { } row
        && card.enchant >= row.minMtrl
        && card.enchant <= row.maxMtrl;

    /// <summary>Without a base card the item stands in, which counts as a card of the target's level.</summary>
    public static EnchantChance ChanceOf(PlayerBase target, PlayerBase? baseCard, IEnumerable<PlayerBase> extras) =>
        Materials(target) is { } row
            ? new(GetBaseProbability(row, baseCard ?? target), extras.Sum(card => GetExtraProbability(target, card)), row.addSuccessMax)
            : default;

    static double GetBaseProbability(EnchantBasicMaterialData row, PlayerBase baseCard) => row.probability[baseCard.enchant];

    /// <summary>Depends on how good the extra card is beside the target.</summary>
    static double GetExtraProbability(PlayerBase target, PlayerBase extra) =>
        EnchantAddMaterialTBL.GetData(target.cardKindTID, target.cardTitleTID)?.GetProbability(OwnOverall(extra) - OwnOverall(target)) ?? 0;

    /// <summary>Whether all these extra cards can be added in some order: the chance must not be full before the last one.</summary>
    public static bool TakesExtras(PlayerBase target, PlayerBase? baseCard, List<PlayerBase> extras) =>
        extras.Count == 0 || extras.Count <= maxExtras && extras.Exists(last => !ChanceOf(target, baseCard, extras.Except([last])).isFull);

    /// <summary>Without decks and position penalty, which depend on the line-up that was read last.</summary>
    static int OwnOverall(PlayerBase card)
    {
        const PlayerBase.StatFlags own =
            PlayerBase.StatFlags.TableStat
            | PlayerBase.StatFlags.EnchantStat
            | PlayerBase.StatFlags.PotentialStat
            | PlayerBase.StatFlags.TrainingStat;
        return card.isPitcher ? card.playerStats.GetPitcherOverall(own, 0, 0, 1) : card.playerStats.GetBatterOverall(own, 0, 0, 1);
    }

    /// <summary>Every try after the first includes a reset.</summary>
    public static (long points, long cash) TrainingCost(int step, int tries) =>
        TrainingStepTBL.GetData(step) is { } row ? (tries * row.needPoint, (tries - 1) * row.initCost) : default;

    /// <summary>
    /// Whether the card's level opens the step. A card that fell to a lower level keeps its results, but can't train those steps again:
    /// a reset would only cost gems.
    /// </summary>
    public static bool IsOpen(PlayerBase card, TrainingStepData step) => card.enchant >= step.enchant;

    public static long ReleaseValue(IEnumerable<PlayerBase> cards) =>
        cards.Sum(static card => ManagePlayerReleaseTBL.GetDataValue(card.cardKindTID, card.cardTitleTID, OwnOverall(card)));
}
