/*
 * Writes a row for each entry of Items.all, then the RulePackage rows that tell what a package or
 * a kit bag holds. Packages bring fixed counts, while those of the kit bag are worked out from the
 * worth of its entries. Both pass through the local function Contents, which brings each row to
 * the same width.
 */
namespace Tools;

/// <summary>The items and the packages.</summary>
sealed class ItemTables : Topic
{
    public override void Write(Output output)
    {
        int title = output.Name(EconomyText.moveTitle, new("사용하기", "Use item", "Usar objeto", "アイテムを使う", "使用道具"));
        int text = output.Name(
            EconomyText.moveText,
            new(
                "{0} 화면에서 쓰는 아이템입니다. 지금 갈까요?",
                "You use it under {0}. Go there now?",
                "Se usa en {0}. ¿Ir ahora?",
                "{0}の画面で使います。移動しますか？",
                "這個道具要在{0}畫面使用。要前往嗎？"
            )
        );
        var table = output.Table("Item", 13);
        foreach (var item in Items.all)
        {
            bool leads = item.leads != 0;
            // Texts are numbered by the last five digits of the id: 9003002 adds 3002 to both
            // bases. Two items that share those digits would share their text numbers.
            table.Row(
                item.id,
                output.Name(EconomyText.itemName + item.id % 100000, item.name),
                output.Name(EconomyText.itemDescription + item.id % 100000, item.description),
                (int)item.use,
                (int)ItemTypeAttribute.Amount,
                (int)item.effect,
                item.value,
                "item_" + item.icon,
                "icon_" + item.icon,
                (int)item.filter,
                (int)item.leads,
                leads ? title : 0,
                leads ? text : 0
            );
        }

        var packages = output.Table("RulePackage", 2 + 2 * RulePackageData.MAX_PACKAGE_COUNT);
        foreach (var package in Packages.all)
            Contents(package.id, package.name, package.contents);

        // A kit bag holds one of its row's entries, each worth what the bag is.
        Item[] kit = [Items.quickTicket, Items.versusTicket, Items.rankedTicket, Items.whetstone, Items.training, Items.potential];
        // The bag is worth 5,000, so its entry for season tickets at 500 holds 10 and that for
        // league tickets at 1,000 holds 5.
        Contents(Items.kitbag.id, Items.kitbag.name, [.. kit.Select(item => (item, Economy.Count(item, Items.kitbag.worth)))]);

        // Writes pairs of item and count, with zeros for unused places. Entries past
        // MAX_PACKAGE_COUNT are dropped without an error.
        void Contents(int id, Languages name, (Item item, int count)[] contents) =>
            packages.Row(
                id,
                name.english,
                Enumerable
                    .Range(0, RulePackageData.MAX_PACKAGE_COUNT)
                    .SelectMany(i => i < contents.Length ? [contents[i].item.id, contents[i].count] : new[] { 0, 0 })
            );
    }
}
