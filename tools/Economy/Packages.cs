/*
 * Defines the boxes that hold several items and lists those in use. A package derives its worth
 * from its contents and turns itself into an ordinary item through box, which is how Items.all and
 * the shop see it. ItemTables writes the contents under the same id. The shop finds a package by
 * the end of its icon's name, through Packages.Of.
 */
namespace Tools;

/// <summary>A box with several things, given at once. Its item has the package's number.</summary>
public sealed record Package(int id, string icon, Languages name, (Item item, int count)[] contents)
{
    /// <summary>
    /// In gold, without markup or discount. For the rookie package that is 50,000 gold, 20 tickets
    /// at 500 and 3 whetstones at 4,000, together 72,000, plus the worth of one gold pack.
    /// </summary>
    public double worth => contents.Sum(part => part.item.worth * part.count);

    /// <summary>
    /// The value repeats the id, which ties the item to its row of contents in RulePackage. Each
    /// read builds a new item with the worth summed afresh.
    /// </summary>
    public Item box =>
        new(
            id,
            ItemEffectType.Box,
            worth,
            icon,
            name,
            new(
                "열면 들어 있는 모든 것을 받습니다.",
                "Open it and everything inside is yours.",
                "Ábrelo y todo lo que trae es tuyo.",
                "開けると中身をすべて受け取れます。",
                "打開即可獲得全部內容。"
            )
        )
        {
            value = id,
            filter = ItemFilterType.Package,
            use = ItemUseType.InvenUsable,
        };
}

/// <summary>The packages of the shop and its offers.</summary>
public static class Packages
{
    /// <summary>
    /// Contents may use Items, which is initialized on first use here, but not Packages.Of, since
    /// this list is still null while it is being built.
    /// </summary>
    public static readonly IReadOnlyList<Package> all =
    [
        new(
            9002001,
            "box_rookie",
            new("루키 패키지", "Rookie package", "Paquete novato", "ルーキーパッケージ", "新秀禮包"),
            [(Items.gold, 50_000), (Items.Pack(3), 1), (Items.quickTicket, 20), (Items.whetstone, 3)]
        ),
        new(
            9002002,
            "box_growth",
            new("육성 패키지", "Development package", "Paquete de desarrollo", "育成パッケージ", "培育禮包"),
            [(Items.training, 1_000), (Items.potential, 300), (Items.whetstone, 10)]
        ),
        new(
            9002003,
            "box_coach",
            new("코치 패키지", "Coach package", "Paquete del coach", "コーチパッケージ", "教練禮包"),
            [(Items.training, 3_000), (Items.potential, 1_000), (Items.whetstone, 30), (Items.kitbag, 5)]
        ),
        new(
            9002004,
            "box_season",
            new("시즌 패키지", "Season package", "Paquete de temporada", "シーズンパッケージ", "賽季禮包"),
            [(Items.gold, 200_000), (Items.quickTicket, 100), (Items.Pack(2), 5)]
        ),
        new(
            9002005,
            "box_versus",
            new("대전 패키지", "League play package", "Paquete de duelos", "対戦パッケージ", "對戰禮包"),
            [(Items.versusTicket, 30), (Items.rankedTicket, 20), (Items.Pack(3), 1)]
        ),
        new(
            9002006,
            "box_star",
            new("스타 패키지", "Star package", "Paquete estelar", "スターパッケージ", "球星禮包"),
            [(Items.Pack(4), 1), (Items.Pack(3), 3), (Items.gold, 300_000)]
        ),
        new(
            9002007,
            "box_legend",
            new("레전드 패키지", "Legend package", "Paquete legendario", "レジェンドパッケージ", "傳奇禮包"),
            [(Items.Pack(5), 1), (Items.Pack(4), 2), (Items.whetstone, 50), (Items.gold, 100_000)]
        ),
        new(
            9002008,
            "box_month",
            new("월간 패키지", "Monthly package", "Paquete mensual", "月間パッケージ", "每月禮包"),
            [(Items.freeCash, 1_500), (Items.quickTicket, 60), (Items.kitbag, 10)]
        ),
        new(
            9002009,
            "box_weekend",
            new("주말 패키지", "Weekend package", "Paquete de fin de semana", "週末パッケージ", "週末禮包"),
            [(Items.gold, 100_000), (Items.Pack(3), 2), (Items.training, 500)]
        ),
        new(
            9002010,
            "box_comeback",
            new("복귀 패키지", "Comeback package", "Paquete de regreso", "カムバックパッケージ", "回歸禮包"),
            [(Items.gold, 150_000), (Items.Pack(4), 1), (Items.whetstone, 10), (Items.quickTicket, 30)]
        ),
    ];

    /// <summary>
    /// The icon serves as the key: "rookie" finds "box_rookie". Renaming an icon therefore breaks
    /// the shelves that ask for it, and an unknown key throws because First finds nothing.
    /// </summary>
    public static Package Of(string icon) => all.First(package => package.icon == "box_" + icon);
}
