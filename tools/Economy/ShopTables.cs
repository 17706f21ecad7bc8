/*
 * Writes the shop's four tables, one row for each entry of the static arrays, numbered by the
 * entry's place from 1. Topic.GenerateAll finds the class by reflection and calls Write. An
 * offer's key leads to its package through Packages.Of, and its name goes to Output.Name, which
 * returns the id that the row stores. The three offer loops share one counter for these ids, so
 * the order of loops and entries settles which id a name gets.
 */
namespace Tools;

/// <summary>The store's products, and the names and conditions of the shop's offers.</summary>
sealed class ShopTables : Topic
{
    /// <summary>Prices in won. A product's number is its place, from 1.</summary>
    internal static readonly int[] prices = [1_200, 2_500, 5_900, 9_900, 12_000, 25_000, 39_000, 49_000, 79_000, 119_000];

    /// <summary>
    /// The key "rookie" also stands in conditions, so both offers point to the same package and the
    /// same "offer_rookie" cell; "season" and "star" are shared likewise by monthly and conditions.
    /// </summary>
    internal static readonly (string key, Languages name)[] specials =
    [
        ("rookie", new("루키 특가", "Rookie deal", "Oferta de novato", "ルーキー特価", "新秀特價")),
        ("growth", new("육성 응원 특가", "Development deal", "Oferta de desarrollo", "育成応援特価", "培育特價")),
        ("weekend", new("주말 특가", "Weekend deal", "Oferta de fin de semana", "週末特価", "週末特價")),
        ("comeback", new("복귀 환영 특가", "Welcome-back deal", "Oferta de bienvenida", "おかえり特価", "歡迎回歸特價")),
    ];

    /// <summary>
    /// An entry added here moves the text ids of all conditions up by one: specials take offer + 1
    /// to 4, these 5 to 7, conditions 8 to 13.
    /// </summary>
    static readonly (string key, Languages name)[] monthly =
    [
        ("month", new("이달의 패키지", "Package of the month", "Paquete del mes", "今月のパッケージ", "本月禮包")),
        (
            "season",
            new(
                "이달의 시즌 패키지",
                "Season package of the month",
                "Paquete de temporada del mes",
                "今月のシーズンパッケージ",
                "本月賽季禮包"
            )
        ),
        (
            "star",
            new("이달의 스타 패키지", "Star package of the month", "Paquete estelar del mes", "今月のスターパッケージ", "本月球星禮包")
        ),
    ];

    /// <summary>An offer opens when this has been reached.</summary>
    internal static readonly (string key, Mission.MissionKind kind, int goal, Languages name)[] conditions =
    [
        (
            "rookie",
            Mission.MissionKind.UserLevel,
            5,
            new("5레벨 달성 축하", "Level 5 special", "Especial de nivel 5", "レベル5達成記念", "5級達成紀念")
        ),
        (
            "season",
            Mission.MissionKind.SeasonWin,
            30,
            new("30승 달성 축하", "30-win special", "Especial de 30 victorias", "30勝達成記念", "30勝達成紀念")
        ),
        (
            "coach",
            Mission.MissionKind.Enchant,
            50,
            new("강화 50회 기념", "50-upgrade special", "Especial de 50 mejoras", "強化50回記念", "強化50次紀念")
        ),
        (
            "versus",
            Mission.MissionKind.VersusWin,
            20,
            new("대전 20승 기념", "20-win league special", "Especial de 20 duelos ganados", "対戦20勝記念", "對戰20勝紀念")
        ),
        (
            "star",
            Mission.MissionKind.PostSeason,
            1,
            new(
                "첫 가을 야구 기념",
                "First postseason special",
                "Especial de la primera postemporada",
                "初のポストシーズン記念",
                "首次季後賽紀念"
            )
        ),
        (
            "legend",
            Mission.MissionKind.Championship,
            1,
            new("첫 우승 기념", "First title special", "Especial del primer título", "初優勝記念", "首次奪冠紀念")
        ),
    ];

    public override void Write(Output output)
    {
        var products = output.Table("InAppPurchase", 6);
        // Two digits at least: the first product is "pennant.goods.01" at 1200, the tenth
        // "pennant.goods.10". A price put in the middle renumbers those after it.
        for (int i = 0; i < prices.Length; i++)
            products.Row(i + 1, $"pennant.goods.{i + 1:00}", $"pennant.goods.{i + 1:00}", "KRW", "₩", prices[i]);

        // Raised before each use, so the first offer gets offer + 1. Output.Name throws if an id
        // already holds a different text.
        int text = EconomyText.offer;
        // Registered once; the special and condition rows repeat its id, while monthly rows have
        // no cell for it.
        int gone = output.Name(
            EconomyText.offerLeft,
            new(
                "지금 닫으면 이 상품은 다시 나오지 않습니다.",
                "Close it now and this offer won't come back.",
                "Si la cierras ahora, esta oferta no volverá.",
                "いま閉じると、この商品は二度と現れません。",
                "現在關閉的話，此商品將不再出現。"
            )
        );
        CsvTable special = output.Table("SpecialPriceShop", 5),
            months = output.Table("MonthlySpecialShop", 4),
            condition = output.Table("ConditionShop", 8);
        for (int i = 0; i < specials.Length; i++)
            special.Row(i + 1, Packages.Of(specials[i].key).id, "offer_" + specials[i].key, output.Name(++text, specials[i].name), gone);
        for (int i = 0; i < monthly.Length; i++)
            months.Row(i + 1, Packages.Of(monthly[i].key).id, "offer_" + monthly[i].key, output.Name(++text, monthly[i].name));
        for (int i = 0; i < conditions.Length; i++)
        {
            var (key, kind, goal, name) = conditions[i];
            // The kind is cast because CsvTable refuses enumeration members. "rookie" ends in its
            // kind's number, 5, 0.
            condition.Row(i + 1, Packages.Of(key).id, "offer_" + key, output.Name(++text, name), gone, (int)kind, goal, 0);
        }
    }
}
