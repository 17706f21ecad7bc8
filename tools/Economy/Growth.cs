namespace Tools;

/// <summary>How cards grow: chances and gains. Costs follow from the days that the economy allows.</summary>
public static class Growth
{
    public const int levels = 10;

    /// <summary>The chance in percent to leave an enchant level with a fresh copy of the card. A grown copy adds 8 a level.</summary>
    static readonly int[] enchantChances = [100, 95, 90, 80, 70, 60, 50, 40, 30, 20];

    /// <summary>Stones are read as a copy of the card's own level, and are as good as a fresh one. So a real copy must be of a lower level.</summary>
    public static int EnchantChance(int level, int copy) => Math.Min(100, enchantChances[level] + (copy < level ? 8 * copy : 0));

    /// <summary>What extra cards add to a chance at most, in percent.</summary>
    public const int mostFromExtras = 30;

    public static int HighestCopy(int level) => Math.Max(0, level - 1);

    /// <summary>One point a stat, and one more at levels 5 and 10 for special cards.</summary>
    public static int EnchantGain(CardFamily family, int level) =>
        level == 0 ? 0
        : family.number > 1 && level % 5 == 0 ? 2
        : 1;

    /// <summary>Enchant stones in place of a copy: one more for each level.</summary>
    public static int Stones(int level) => 1 + level;

    /// <summary>The day's first restore costs a day's gems, later ones more each time.</summary>
    public static int RestoreCost(int count) => Economy.Round(Economy.cashADay * (0.6 + 0.4 * count));

    /// <summary>
    /// A card's worth at each level, as multiples of a fresh one. Every level adds most of what the cheapest way up to it costs, with the
    /// tries that fail. Extra cards count as free: whoever has them from packs shall not upgrade for a profit either.
    /// </summary>
    public static IEnumerable<double> EnchantWorths(CardFamily family, int grade)
    {
        const double share = 0.8;
        double card = Economy.Card(grade, family);
        List<double> worths = [card];
        for (int level = 0; level < levels; level++)
        {
            double failed = WorthAfterFailure(worths, level, 0);
            double CostWith(double material, int copy)
            {
                double chance = Math.Min(100, EnchantChance(level, copy) + mostFromExtras) / 100.0;
                return (worths[level] + material - (1 - chance) * failed) / chance;
            }
            double cheapest = Enumerable.Range(0, HighestCopy(level) + 1).Min(copy => CostWith(worths[copy], copy));
            cheapest = Math.Min(cheapest, CostWith(Stones(level) * Items.whetstone.worth, level));
            worths.Add(double.Lerp(worths[level], cheapest, share));
        }
        return worths.Select(worth => Math.Round(worth / card, 3));
    }

    /// <summary>What a card is worth that fell from one level to another, when it is restored for as long as that pays.</summary>
    static double WorthAfterFailure(List<double> worths, int before, int now, int restores = 0)
    {
        if (now == before)
            return worths[now];
        double restored = Enumerable.Range(now + 1, before - now).Average(level => WorthAfterFailure(worths, before, level, restores + 1));
        return Math.Max(worths[now], restored - RestoreCost(restores + 1) * Economy.cash);
    }

    // Training: two of three tries succeed, one of four perfectly. Points are spread over the card's six stats.
    public const int trainGood = 40,
        trainPerfect = 25;
    public const int goodGain = 3,
        perfectGain = 6;

    public static int TrainingCost(int step)
    {
        // Later steps cost more; together, with their failures, they take the days that the economy allows.
        double weight = 10 + step,
            all = Enumerable.Range(1, levels).Sum(n => 10.0 + n);
        return Economy.Round(Economy.trainingADay * Economy.trainingDays * weight / all * trainPerfect / 100);
    }

    // Potential: each of the six stats climbs its own steps; the grade says how far.
    static readonly int[] potentialChances = [100, 90, 80, 70, 60, 50, 40, 30, 25, 20];

    public static int PotentialChance(int step) => potentialChances[step - 1];

    public static int PotentialGain(int step) => step > 8 ? 2 : 1;

    public static int PotentialCost(int step)
    {
        double weight = 10 + step,
            all = Enumerable.Range(1, levels).Sum(n => (10.0 + n) * 100 / PotentialChance(n)) * 6;
        return Economy.Round(Economy.potentialADay * Economy.potentialDays * weight / all);
    }

    /// <summary>From C to S: the odds in percent and the last step.</summary>
    public static readonly (PotentialGradeData.Type grade, int chance, int lastStep)[] potentialGrades =
    [
        (PotentialGradeData.Type.C, 50, 4),
        (PotentialGradeData.Type.B, 32, 6),
        (PotentialGradeData.Type.A, 14, 8),
        (PotentialGradeData.Type.S, 4, 10),
    ];

    /// <summary>In gems, whatever grade the user is after.</summary>
    public const int potentialDrawCost = 50;

    /// <summary>The candidates of an offer, of whom each is as likely to come.</summary>
    public const int tradeCandidates = 5;

    /// <summary>Cards of one grade that make a trade, and its odds for the same grade and the next two. Legends trade for legends.</summary>
    public const int tradeCards = 5;

    public static int[] TradeOdds(int grade) =>
        grade < 4 ? [64, 33, 3]
        : grade == 4 ? [70, 30]
        : [100];
}

/// <summary>The tables of enchanting, potential, training, trades and releases.</summary>
sealed class GrowthTables : Topic
{
    const int millionths = 1_000_000;

    public override void Write(Output output)
    {
        WriteEnchant(output);
        WritePotential(output);
        WriteTraining(output);
        WriteTrades(output);
        WriteInventory(output);
    }

    static void WriteEnchant(Output output)
    {
        CsvTable gains = output.Table("EnchantBasicStat", 16),
            materials = output.Table("EnchantBasicMaterial", 20),
            extras = output.Table("EnchantAddMaterial", 5);
        foreach (var family in CardFamily.all)
        {
            for (int level = 0; level <= Growth.levels; level++)
            {
                int gain = Growth.EnchantGain(family, level);
                gains.Row(
                    family.kind,
                    family.title,
                    level,
                    Enumerable.Repeat(gain, (int)PlayerStat.Max),
                    level == 0 ? 0 : output.Name(EconomyText.enchantGain + gain, GainText(gain))
                );
            }
            for (int level = 0; level < Growth.levels; level++)
                materials.Row(
                    family.kind,
                    family.title,
                    level,
                    0,
                    Growth.HighestCopy(level),
                    Items.whetstone.id,
                    Growth.Stones(level),
                    Enumerable
                        .Range(0, EnchantBasicMaterialData.cProbability)
                        .Select(copy => Growth.EnchantChance(level, copy) * millionths),
                    Growth.mostFromExtras * millionths,
                    0
                );
            // By how much better the extra card is than the one that grows.
            foreach (var (from, to, chance) in new[] { (-200, -21, 1), (-20, -11, 2), (-10, -1, 4), (0, 9, 7), (10, 200, 10) })
                extras.Row(family.kind, family.title, from, to, chance * millionths);
        }

        var restores = output.Table("EnchantRestore", 3);
        for (int count = 1; count <= 10; count++)
            restores.Row(count, count, Growth.RestoreCost(count));
    }

    static Languages GainText(int gain) =>
        new($"모든 능력치 +{gain}", $"All ratings +{gain}", $"Todos los atributos +{gain}", $"全能力+{gain}", $"全部能力值+{gain}");

    static void WritePotential(Output output)
    {
        var grades = output.Table("PotentialGrade", 7);
        foreach (var family in CardFamily.all)
        foreach (var (grade, chance, lastStep) in Growth.potentialGrades)
            grades.Row(
                family.kind,
                family.title,
                (int)grade,
                chance * millionths,
                lastStep,
                $"potential_{grade.ToString().ToLowerInvariant()}",
                Growth.potentialDrawCost
            );

        var steps = output.Table("PotentialStep", 4);
        for (int step = 1; step <= Growth.levels; step++)
            steps.Row(step, Growth.PotentialChance(step) * millionths, Growth.PotentialGain(step), Growth.PotentialCost(step));
    }

    static void WriteTraining(Output output)
    {
        CsvTable steps = output.Table("TrainingStep", 4),
            gains = output.Table("TrainingStepPer", 13);
        for (int step = 1; step <= Growth.levels; step++)
        {
            steps.Row(step, step, Growth.TrainingCost(step), Economy.Round(Economy.cashADay / 5 * (1 + step / 5.0)));
            // The client reads the first two cells and the last; the odds between are the server's.
            foreach (
                var (result, chance, gain) in new[]
                {
                    (1, 100 - Growth.trainGood - Growth.trainPerfect, 0),
                    (2, Growth.trainGood, Growth.goodGain),
                    (3, Growth.trainPerfect, Growth.perfectGain),
                }
            )
                gains.Row(step, result, chance * millionths, new int[9], gain);
        }
    }

    static void WriteTrades(Output output)
    {
        CsvTable terms = output.Table("TradeGrade", 5),
            results = output.Table("TradeResultPer", 13),
            releases = output.Table("ManagePlayerRelease", 5),
            colors = output.Table("ManagePlayerStatColor", 4);
        foreach (var grade in CardGrade.all)
        {
            bool forGold = grade.id <= 2;
            // Dear enough that changing offers until a better grade comes up makes no gold on the market.
            double redraw = Economy.Card(grade.id) * 0.75;
            terms.Row(
                grade.id,
                grade.id,
                Growth.tradeCards,
                (int)(forGold ? MoneyType.Gold : MoneyType.Cash),
                Economy.Round(forGold ? redraw : redraw / Economy.cash)
            );
            int[] odds = Growth.TradeOdds(grade.id);
            for (int slot = 1; slot <= Growth.tradeCandidates; slot++)
                results.Row(
                    grade.id,
                    slot,
                    Enumerable.Range(0, 5).SelectMany(i => i < odds.Length && odds[i] > 0 ? [grade.id + i, odds[i]] : new[] { 0, 0 }),
                    100 / Growth.tradeCandidates
                );
        }

        // A released card gives back a fifth of its worth in training points.
        foreach (var family in CardFamily.all)
        foreach (var grade in CardGrade.all)
            releases.Row(
                family.kind,
                family.title,
                grade.min,
                grade.max,
                Economy.Round(Economy.Card(grade.id, family) / 5.0 / Economy.training)
            );

        foreach (
            var (id, from, to, letter) in new[] { (1, 0, 59, "D"), (2, 60, 69, "C"), (3, 70, 79, "B"), (4, 80, 89, "A"), (5, 90, 999, "S") }
        )
            colors.Row(id, from, to, ColorId.Letter(letter));
    }

    static void WriteInventory(Output output)
    {
        const int first = 150,
            last = 600,
            step = 50;
        CsvTable byItem = output.Table("ManageInventory", 4),
            byMoney = output.Table("PlayerInventory", 4);
        for (int count = first; count <= last; count += step)
        {
            int price = count == last ? 0 : Economy.Round(Economy.cashADay * count / first);
            byItem.Row(count, count == last ? 0 : step, Items.cash.id, price);
            byMoney.Row(count, count == last ? 0 : step, (int)MoneyType.Cash, price);
        }
    }
}
