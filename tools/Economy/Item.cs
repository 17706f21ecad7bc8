/*
 * Holds the catalogue of money, tickets, materials, packs and bags as immutable records, each with
 * a worth that the shop turns into prices. Gold is worth 1, so every other worth reads as an
 * amount of gold. Money and Bag build the items that follow a pattern, and a Pack derives its item
 * from its odds. Items.all joins them with the boxes of Packages, whose contents come from Items
 * in turn, so the order in which the two classes initialize matters.
 */
namespace Tools;

/// <summary>A row of the item table. The effect's value means: the lowest grade of a pack's cards, the package that a box holds, the most that a bag gives.</summary>
public sealed record Item(int id, ItemEffectType effect, double worth, string icon, Languages name, Languages description)
{
    /// <summary>
    /// Stays 0 where the effect needs no number, as for money, tickets, materials and the pass. It
    /// is not the worth: a purse is worth 10,000 but has a value of 20,000.
    /// </summary>
    public int value { get; init; }
    /// <summary>
    /// Tickets and materials rely on this default; the other kinds set a filter of their own, which
    /// is None for money and the pass.
    /// </summary>
    public ItemFilterType filter { get; init; } = ItemFilterType.Item;
    /// <summary>
    /// Stays None for money and the pass, while everything else in the catalogue sets InvenUsable.
    /// </summary>
    public ItemUseType use { get; init; } = ItemUseType.None;
    /// <summary>Where the inventory leads when the item is used elsewhere.</summary>
    public ContentsID leads { get; init; }
}

/// <summary>Everything that is given, sold or stored and is no card.</summary>
public static class Items
{
    // The client asks for the mileage by its number.
    public static readonly Item
        gold = Money(1, ItemEffectType.Gold, 1, "gold", new("골드", "Gold", "Oro", "ゴールド", "金幣"), new("구단 운영에 두루 쓰입니다.", "Pays for most things a team needs.", "Paga casi todo lo que necesita un equipo.", "球団の運営に幅広く使います。", "球隊營運的基本開銷。")),
        cash = Money(2, ItemEffectType.Cash, Economy.cash, "dia", new("다이아", "Gems", "Gemas", "ダイヤ", "鑽石"), new("특별한 상품과 다시 하기에 쓰입니다.", "Buys special items and second chances.", "Compra objetos especiales y segundas oportunidades.", "特別な商品ややり直しに使います。", "可購買特別商品或重新嘗試。")),
        freeCash = Money(3, ItemEffectType.Cash_Free, Economy.cash, "dia", new("다이아", "Gems", "Gemas", "ダイヤ", "鑽石"), new("플레이로 얻은 다이아입니다.", "Gems earned by playing.", "Gemas ganadas jugando.", "プレイで手に入れたダイヤです。", "透過遊玩獲得的鑽石。")),
        mileage = Money(4, ItemEffectType.Mileage, Economy.mileage, "mileage", new("마일리지", "Mileage", "Millas", "マイレージ", "里程點數"), new("상점에서 살 때마다 쌓입니다.", "Grows with every purchase in the shop.", "Crece con cada compra en la tienda.", "ショップで買うたびに貯まります。", "每次在商店購買時累積。")),
        training = Money(5, ItemEffectType.Training, Economy.training, "training", new("훈련 포인트", "Training points", "Puntos de entrenamiento", "練習ポイント", "訓練點數"), new("선수를 훈련시킬 때 씁니다.", "Spent on training players.", "Se gastan al entrenar jugadores.", "選手の練習に使います。", "用於訓練球員。")),
        potential = Money(6, ItemEffectType.Potential, Economy.potential, "potential", new("잠재력 포인트", "Potential points", "Puntos de potencial", "潜在能力ポイント", "潛力點數"), new("선수의 잠재력을 키울 때 씁니다.", "Spent on a player's potential.", "Se gastan en el potencial de un jugador.", "選手の潜在能力を伸ばすのに使います。", "用於提升球員潛力。")),
        exp = Money(7, ItemEffectType.Exp, 10, "exp", new("경험치", "Experience", "Experiencia", "経験値", "經驗值"), new("감독 레벨을 올려 줍니다.", "Raises your level as a manager.", "Sube tu nivel de mánager.", "監督レベルが上がります。", "提升總教練等級。"));

    /// <summary>
    /// Each worth is that of a single piece, in gold. It feeds the shop's prices and mileage, the
    /// worth of packages and, for the tickets and the whetstone, the counts in a kit bag, so
    /// changing one number moves several tables.
    /// </summary>
    public static readonly Item
        quickTicket = new(9000101, ItemEffectType.SeasonTicket, 500, "ticket_season", new("시즌 티켓", "Season ticket", "Ticket de temporada", "シーズンチケット", "賽季票券"), new("시즌 경기를 바로 끝냅니다.", "Finishes a season game at once.", "Termina al instante un partido de temporada.", "シーズンの試合をすぐに終わらせます。", "立即完成一場賽季比賽。")) { use = ItemUseType.InvenUsable, leads = ContentsID._20000_Season },
        versusTicket = new(9000102, ItemEffectType.PvPSimulTicket, 1_000, "ticket_versus", new("리그 티켓", "League ticket", "Ticket de liga", "リーグチケット", "聯賽票券"), new("다른 감독의 팀과 겨룹니다.", "Takes on another manager's team.", "Reta al equipo de otro mánager.", "ほかの監督のチームと対戦します。", "與其他總教練的球隊較量。")) { use = ItemUseType.InvenUsable, leads = ContentsID._21000_VersusSimul },
        rankedTicket = new(9000103, ItemEffectType.PvPActionTicket, 1_500, "ticket_ranked", new("랭킹전 티켓", "Ranked ticket", "Ticket de clasificatoria", "ランク戦チケット", "排名賽票券"), new("실시간 랭킹전에 나섭니다.", "Enters a ranked game played live.", "Entra a un partido clasificatorio en vivo.", "リアルタイムのランク戦に参加します。", "參加即時排名賽。")) { use = ItemUseType.InvenUsable, leads = ContentsID._22000_VersusAction },
        whetstone = new(9000201, ItemEffectType.EnchantItem, 4_000, "whetstone", new("강화석", "Upgrade stone", "Piedra de mejora", "強化石", "強化石"), new("강화할 때 같은 카드를 대신합니다.", "Takes the place of a second copy when you upgrade a card.", "Reemplaza a la segunda copia al mejorar una carta.", "強化のとき、同じカードの代わりになります。", "強化時可代替同名卡片。")) { use = ItemUseType.InvenUsable, leads = ContentsID._11005_PlayerEnchant },
        // Its effect names the group of materials in the message for somebody who has none.
        key = new(9000202, ItemEffectType.EnchantItem, 3_000, "key", new("이적 열쇠", "Transfer key", "Llave de traspaso", "移籍の鍵", "轉會鑰匙"), new("이적이 잠긴 카드를 다시 팔 수 있게 합니다.", "Lets you sell a card whose transfer is locked.", "Permite vender una carta con el traspaso bloqueado.", "移籍ロックされたカードを売れるようにします。", "讓被鎖定轉會的卡片可以再次出售。")) { use = ItemUseType.InvenUsable, leads = ContentsID._50003_MarketSell };

    /// <summary>Only sold, never held: buying it unlocks the paid rewards of league play.</summary>
    public static readonly Item
        pass = new(9000301, ItemEffectType.None, Economy.day * Economy.passDays * Economy.passShare * 4, "pass", new("시즌 패스", "Season pass", "Pase de temporada", "シーズンパス", "賽季通行證"), new("이번 리그 대전 시즌의 추가 보상을 모두 엽니다.", "Unlocks the extra rewards of this season of league play.", "Desbloquea las recompensas extra de esta temporada de duelos.", "今シーズンのリーグ対戦の追加報酬を解放します。", "解鎖本季聯賽的額外獎勵。")) { filter = ItemFilterType.None };

    /// <summary>Card packs. The odds are those of the grades from bronze to legend, in percent.</summary>
    public static readonly IReadOnlyList<Pack> packs =
    [
        new(9001001, "pack_scout", new("스카우트 팩", "Scout pack", "Sobre de cazatalentos", "スカウトパック", "球探包"), [62, 30, 7, 0.9, 0.1]),
        new(9001002, "pack_silver", new("실버 팩", "Silver pack", "Sobre de plata", "シルバーパック", "銀牌包"), [0, 80, 17.5, 2.2, 0.3]),
        new(9001003, "pack_gold", new("골드 팩", "Gold pack", "Sobre de oro", "ゴールドパック", "金牌包"), [0, 0, 90, 9, 1]),
        new(9001004, "pack_platinum", new("플래티넘 팩", "Platinum pack", "Sobre de platino", "プラチナパック", "白金包"), [0, 0, 0, 94, 6]),
        new(9001005, "pack_legend", new("레전드 팩", "Legend pack", "Sobre de leyenda", "レジェンドパック", "傳奇包"), [0, 0, 0, 0, 100]),
    ];

    /// <summary>
    /// Takes a grade from 1 to 5 and relies on the order of packs: the pack at index 0 must start
    /// at grade 1, the next at grade 2 and so on. Pack(3) reads index 2, the gold pack, whose odds
    /// are 0 up to its third entry. A grade outside the range throws. Each call builds the item
    /// anew.
    /// </summary>
    public static Item Pack(int lowestGrade) => packs[lowestGrade - 1].item;

    /// <summary>Bags with a surprise: money up to a limit, or one of the tickets and materials.</summary>
    public static readonly Item
        purse = Bag(9003001, ItemEffectType.RandomBox_GameMoney, 10_000, "purse", new("골드 주머니", "Gold purse", "Bolsa de oro", "ゴールド袋", "金幣袋"), new("열어 보기 전에는 금액을 모릅니다.", "Nobody knows how much is in it until it is opened.", "Nadie sabe cuánto trae hasta abrirla.", "開けるまで中身の額は分かりません。", "打開之前沒有人知道金額。")),
        kitbag = Bag(9003002, ItemEffectType.RandomBox_Item, 5_000, "kitbag", new("장비 가방", "Kit bag", "Bolsa de equipo", "用具バッグ", "裝備袋"), new("티켓이나 강화 재료가 하나 들어 있습니다.", "Holds a ticket or something to develop your cards.", "Trae un ticket o algo para mejorar tus cartas.", "チケットか強化素材がひとつ入っています。", "內含一張票券或一份強化材料。"));

    /// <summary>
    /// Static fields are initialized from top to bottom, so this list has to stay below the items
    /// it names, or it would hold nulls. ShopGoods sells what is listed here without its markup.
    /// </summary>
    public static readonly IReadOnlyList<Item> moneys = [gold, cash, freeCash, mileage, training, potential, exp];
    /// <summary>
    /// Must stay a property. Packages.all needs Items to be initialized first; as a field, this
    /// would read Packages.all while that is still null whenever Packages is touched before Items.
    /// Each read builds the boxes and the packs' items anew.
    /// </summary>
    public static IEnumerable<Item> all =>
        [.. moneys, quickTicket, versusTicket, rankedTicket, whetstone, key, pass, .. packs.Select(pack => pack.item), purse, kitbag, .. Packages.all.Select(package => package.box)];

    /// <summary>
    /// Number 4 becomes id 9000004. The filter is None, unlike the default for items.
    /// </summary>
    static Item Money(int number, ItemEffectType effect, double worth, string icon, Languages name, Languages description) =>
        new(9000000 + number, effect, worth, icon, name, description) { filter = ItemFilterType.None };

    /// <summary>
    /// The mean is the worth that prices are made from, and the value, the upper limit, is twice
    /// that: a purse with a mean of 10,000 gets a limit of 20,000. Change the mean and both move
    /// together.
    /// </summary>
    static Item Bag(int id, ItemEffectType effect, int mean, string icon, Languages name, Languages description) =>
        new(id, effect, mean, icon, name, description) { value = mean * 2, filter = ItemFilterType.RandomBox, use = ItemUseType.InvenUsable };
}

/// <summary>A pack with one card.</summary>
public sealed record Pack(int id, string icon, Languages name, double[] odds)
{
    /// <summary>
    /// Finds the first chance above 0 and counts from one: [0, 80, 17.5, 2.2, 0.3] gives index 1
    /// and so grade 2. At least one chance has to be positive; with none, FindIndex returns -1, the
    /// grade becomes 0 and Description fails on its index. The odds of a pack should add up to 100,
    /// since the worth divides each by 100.
    /// </summary>
    public int lowestGrade => 1 + Array.FindIndex(odds, chance => chance > 0);

    /// <summary>Worth what its cards are on average.</summary>
    public Item item => new(id, ItemEffectType.CardDraft, Economy.Round(odds.Select((chance, i) => chance / 100 * Economy.Card(i + 1)).Sum()), icon, name, Description())
    {
        value = lowestGrade,
        filter = ItemFilterType.Draft,
        use = ItemUseType.InvenUsable,
    };

    Languages Description()
    {
        // Grades count from one and the list from zero, hence the step back.
        var grade = CardGrade.all[lowestGrade - 1].name;
        // A pack that starts at the last grade can't hold a better card, so its text leaves out
        // "or better". The legend pack takes this way when the list ends with its grade.
        if (lowestGrade == CardGrade.all.Count)
            return new($"{grade.korean} 등급의 선수 카드 1장.", $"One player card of {grade.english} grade.", $"Una carta de jugador de grado {grade.spanish}.",
                $"{grade.japanese}の選手カード1枚。", $"一張{grade.chinese}級的球員卡。");
        return new($"{grade.korean} 등급 이상의 선수 카드 1장.", $"One player card of {grade.english} grade or better.", $"Una carta de jugador de grado {grade.spanish} o superior.",
            $"{grade.japanese}以上の選手カード1枚。", $"一張{grade.chinese}級以上的球員卡。");
    }
}
