namespace Tools;

/// <summary>Percentages, steps and prices of the card market.</summary>
sealed class MarketTables : Topic
{
    /// <summary>By <see cref="MarketConfigType"/>: the band around the standard price, the two fees, minutes until a sale shows and ends, what happens to a price that nobody pays, and the most sales and wishes.</summary>
    static readonly int[] config = [50, 100, 3, 10, 10, 1_440, 2_880, 3, 10, 20, 20];

    public override void Write(Output output)
    {
        output.Table("MarketConfig", config.Length).Row(config);

        var steps = output.Table("MarketAtomicPrice", 3);
        // A price moves by a hundredth of where its range begins.
        for (long from = 1; from < 10_000_000_000; from = from == 1 ? 1_000 : from * 10)
            steps.Row(from, from == 1 ? 999 : from * 10 - 1, from == 1 ? 10 : from / 100);

        CsvTable enchants = output.Table("MarketPriceEnchantPer", 14),
            floors = output.Table("MarketPriceFloor", 4),
            standards = output.Table("MarketPriceStandard", 4);
        foreach (var family in CardFamily.all)
        foreach (var grade in CardGrade.all)
        {
            int price = Economy.Card(grade.id, family);
            enchants.Row(family.kind, family.title, grade.id, Growth.EnchantWorths(family, grade.id));
            floors.Row(family.kind, family.title, grade.id, Economy.Round(price / 2.0));
            standards.Row(family.kind, family.title, grade.id, price);
        }
    }
}
