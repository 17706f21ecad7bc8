/*
 * Writes one row of settings, the kinds of mail and of announcement, the frame of each screen and
 * a single asset entry. Each helper called by Write opens and fills its own table from literals
 * and takes nothing from the others. Texts are registered through Output.Name under a base id plus
 * a position, so the place of an entry in its list is part of the data. New mails and
 * announcements belong at the end, since an entry put in between renumbers all that follow.
 */
namespace Tools;

/// <summary>The small tables that every screen shares: limits, mails, announcements and the frame of each screen.</summary>
sealed class CommonTables : Topic
{
    // Texts of this topic begin here.
    const int titles = 101001000,
        mails = 101002000,
        news = 101003000;

    /// <summary>
    /// The text bases above lie 1000 apart, which is the room each helper has before its ids reach
    /// the next range.
    /// </summary>
    public override void Write(Output output)
    {
        Config(output);
        Mails(output);
        BroadCasts(output);
        Screens(output);
        // This table has one row, too little for a helper of its own.
        output.Table("AssetLoad", 3).Row(1, "Texture/BG", "bg_01");
    }

    /// <summary>
    /// Builds one wide row with a column for each CommonConfigType below Max, in the order of the
    /// enum's numbers.
    /// </summary>
    static void Config(Output output)
    {
        // The order here is free, since the row is built by enum number. Naming a key twice raises
        // no error: the later value wins. The starting gold and gems are plain numbers beside
        // Economy.goldADay of 31,500 and cashADay of 50.4, so they must be changed by hand when
        // the economy changes.
        var values = new Dictionary<CommonConfigType, int>
        {
            [CommonConfigType.LoginTime] = 0,
            [CommonConfigType.NewUser_Maintain] = 7,
            [CommonConfigType.ReturnUser_Maintain] = 7,
            [CommonConfigType.ReturnUser_Define] = 30,
            [CommonConfigType.DailyMission_NumberCurrent] = 5,
            [CommonConfigType.DailyMission_NumberRecv] = 5,
            [CommonConfigType.DailyMission_ChangeDate] = 0,
            // A new account begins with three days' gold and two days' gems.
            [CommonConfigType.Default_Gold] = 100_000,
            [CommonConfigType.Default_Cash] = 100,
            [CommonConfigType.Friend_Max_Resist] = 50,
            [CommonConfigType.Friend_Max_Receive] = 30,
            [CommonConfigType.Friend_Max_Send] = 30,
            [CommonConfigType.Friend_Recommend] = 10,
            [CommonConfigType.Friend_RefreshTime] = 10,
            [CommonConfigType.FriendlyMatch_AcceptTime] = 30,
            [CommonConfigType.FriendlyMatch_StartTime] = 10,
            [CommonConfigType.FriendlyMatch_RelayTime] = 30,
            [CommonConfigType.SPECIALMISSION_NEWUSER_TERM] = 7,
            [CommonConfigType.SPECIALMISSION_RETURNUSER_TERM] = 7,
            [CommonConfigType.REG_MARKET_UNLOCK_ITEM] = Items.key.id,
            [CommonConfigType.REG_MARKET_UNLOCK_COST] = 1,
        };
        // Each number from 0 to Max - 1 is looked up, so a setting without a value stops the run
        // with a KeyNotFoundException instead of leaving a column empty or shifting the rest.
        output
            .Table("CommonConfig", (int)CommonConfigType.Max)
            .Row(Enumerable.Range(0, (int)CommonConfigType.Max).Select(i => values[(CommonConfigType)i]));
    }

    /// <summary>
    /// Gives each kind of mail a number and a title.
    /// </summary>
    static void Mails(Output output)
    {
        // A kind's number is its place here counted from 1: the shop is 2, the card pack 14.
        // Swapping two entries swaps the titles of their numbers.
        Languages[] kinds =
        [
            new("운영 소식", "From the league office", "De la oficina de la liga", "リーグ事務局から", "聯盟辦公室來信"),
            new("상점 구매", "From the shop", "De la tienda", "ショップから", "商店購買"),
            new("일일 미션 보상", "Daily mission", "Misión diaria", "デイリーミッション報酬", "每日任務獎勵"),
            new("업적 보상", "Trophy", "Trofeo", "実績報酬", "成就獎勵"),
            new("출석 보상", "Daily rewards", "Recompensas diarias", "ログインボーナス", "簽到獎勵"),
            new("레벨 업 보상", "Level up", "Subida de nivel", "レベルアップ報酬", "升級獎勵"),
            new("시즌 보상", "Season reward", "Recompensa de temporada", "シーズン報酬", "賽季獎勵"),
            new("대전 보상", "League reward", "Recompensa de liga", "対戦報酬", "對戰獎勵"),
            new("클럽 보상", "From your club", "De tu club", "クラブ報酬", "俱樂部獎勵"),
            new("친구의 선물", "From a friend", "De un amigo", "フレンドからの贈り物", "好友贈禮"),
            new("이적 시장 대금", "Sold on the market", "Vendido en el mercado", "移籍市場の売上", "轉會市場款項"),
            new("이적 시장 반환", "Back from the market", "De vuelta del mercado", "移籍市場からの返却", "轉會市場退回"),
            new("이벤트 보상", "Event reward", "Recompensa de evento", "イベント報酬", "活動獎勵"),
            new("카드 팩 개봉", "From a card pack", "De un sobre de cartas", "カードパックから", "開啟卡包"),
        ];
        var table = output.Table("CommonMailType", 2);
        // The same i + 1 serves as mail type and as offset of the text id, so type 1 has text
        // 101002001 and type 14 has 101002014.
        for (int i = 0; i < kinds.Length; i++)
            table.Row(i + 1, output.Name(mails + i + 1, kinds[i]));
    }

    /// <summary>{0} user, {1} overall, {2} kind of card, {3} year, {4} enchant, {5} price.</summary>
    static void BroadCasts(Output output)
    {
        // Languages order the placeholders differently, so the numbers in braces tie a value to
        // its place and must stay the same in all five texts. User, kind of card and year occur in
        // each announcement; the overall only in the first, the enchant only in the second and the
        // price only in the third.
        Languages[] kinds =
        [
            new(
                "{0} 감독이 {3} {2} 카드(OVR {1})를 뽑았습니다.",
                "{0} has drawn a {3} {2} card with an overall of {1}.",
                "{0} ha sacado una carta {2} de {3} con {1} de media.",
                "{0}監督が{3} {2}カード（OVR {1}）を引きました。",
                "{0}總教練抽到了{3} {2}卡片（OVR {1}）。"
            ),
            new(
                "{0} 감독이 {3} {2} 카드를 +{4} 강화했습니다.",
                "{0} has upgraded a {3} {2} card to +{4}.",
                "{0} mejoró una carta {2} de {3} a +{4}.",
                "{0}監督が{3} {2}カードを+{4}に強化しました。",
                "{0}總教練將{3} {2}卡片強化至+{4}。"
            ),
            new(
                "{0} 감독이 {3} {2} 카드를 {5} 골드에 영입했습니다.",
                "{0} has signed a {3} {2} card for {5} gold.",
                "{0} ha fichado una carta {2} de {3} por {5} de oro.",
                "{0}監督が{3} {2}カードを{5}ゴールドで獲得しました。",
                "{0}總教練以{5}金幣簽下{3} {2}卡片。"
            ),
        ];
        var table = output.Table("CommonBroadCast", 5);
        // The first two cells both hold the kind's number from 1, and the text ids run from
        // 101003001 to 101003003.
        for (int i = 0; i < kinds.Length; i++)
            table.Row(i + 1, i + 1, 0, 0, output.Name(news + i + 1, kinds[i]));
    }

    /// <summary>
    /// These go into the third and the fifth column, one for each part of the frame. The lobby's
    /// row shows that the fifth is the bottom bar.
    /// </summary>
    const int show = 1,
        leave = 2;

    /// <summary>
    /// Gives each listed screen a row keyed by the name of its ContentsID member, so renaming a
    /// member changes the key in the table. The first two rows are written directly because they
    /// leave parts of the frame alone; the rest share the local Screen function, which shows both
    /// parts.
    /// </summary>
    static void Screens(Output output)
    {
        // Screen takes its title ids from the row count of this table, so the rows must be written
        // one after another in a fixed order.
        var table = output.Table("CommonSceneConfig", 6);
        // The logo, the login and the match have no frame, and leave an existing one unchanged.
        table.Row(nameof(ContentsID._00000_None), "", leave, 0, leave, 0);
        // The lobby has two pages, which set the bottom bar themselves.
        table.Row(nameof(ContentsID._10000_MainMenu), "Texture/BG/park", show, 0, leave, 0);
        // The title's id is read from table.rows before this row is added. A screen inserted or
        // moved here therefore shifts the title ids of those after it, which does no harm as long
        // as the table and the texts are written in the same run.
        Screen(ContentsID._11000_TeamManage, new("구단 관리", "Team", "Equipo", "チーム管理", "球隊管理"));
        Screen(ContentsID._11001_BatterLineup, new("타순", "Batting", "Bateo", "打順", "打序"));
        Screen(ContentsID._11002_PitcherLineup, new("투수진", "Pitching staff", "Lanzadores", "投手陣", "投手群"));
        Screen(ContentsID._11003_PlayerInven, new("보유 선수", "Your cards", "Tus cartas", "所属選手", "持有球員"));
        Screen(ContentsID._11004_PlayerGrowth, new("선수 육성", "Development", "Desarrollo", "選手育成", "球員培育"));
        // The optional last argument is the item whose id goes into the fourth column. Screens
        // without one, like those above, get 0 there.
        Screen(ContentsID._11005_PlayerEnchant, new("강화", "Upgrade", "Mejora", "強化", "強化"), Items.whetstone);
        Screen(ContentsID._11006_PlayerTraining, new("훈련", "Training", "Entrenamiento", "練習", "訓練"), Items.training);
        Screen(ContentsID._11007_PlayerPotential, new("잠재력", "Potential", "Potencial", "潜在能力", "潛力"), Items.potential);
        // The three ways to play each name their own ticket, so a new mode with its own ticket
        // needs that item here.
        Screen(ContentsID._20000_Season, new("시즌", "Season", "Temporada", "シーズン", "賽季"), Items.quickTicket);
        Screen(ContentsID._21000_VersusSimul, new("리그 대전", "League play", "Duelos de liga", "リーグ対戦", "聯賽"), Items.versusTicket);
        Screen(ContentsID._22000_VersusAction, new("랭킹전", "Ranked", "Clasificatorias", "ランク戦", "排名賽"), Items.rankedTicket);
        Screen(ContentsID._30000_Shop, new("상점", "Shop", "Tienda", "ショップ", "商店"), Items.mileage);
        // Both shop screens name mileage; each row stands alone, so a change to one must be
        // repeated in the other.
        Screen(ContentsID._30006_ShopSpecial, new("특별 상점", "Specials", "Especiales", "特別ショップ", "特別商店"), Items.mileage);
        Screen(ContentsID._31000_Inven, new("보관함", "Storage", "Almacén", "保管庫", "保管箱"));
        Screen(ContentsID._31001_MailInven, new("우편함", "Mail", "Correo", "メール", "信箱"));
        Screen(ContentsID._31002_ItemInven, new("아이템", "Items", "Objetos", "アイテム", "道具"));
        Screen(ContentsID._40000_Friend, new("친구", "Friends", "Amigos", "フレンド", "好友"));
        Screen(ContentsID._40010_Matching, new("친선 경기", "Friendly game", "Partido amistoso", "親善試合", "友誼賽"));
        Screen(ContentsID._41000_Mission, new("미션", "Missions", "Misiones", "ミッション", "任務"));
        Screen(ContentsID._41001_DailyMission, new("일일 미션", "Daily missions", "Misiones diarias", "デイリーミッション", "每日任務"));
        Screen(ContentsID._41002_Achievement, new("업적", "Achievements", "Logros", "実績", "成就"));
        Screen(ContentsID._50000_Market, new("이적 시장", "Market", "Mercado", "移籍市場", "轉會市場"));
        Screen(ContentsID._50001_MarketPopular, new("인기 선수", "Popular players", "Populares", "人気選手", "熱門球員"));
        Screen(ContentsID._50002_MarketPurchase, new("선수 영입", "Buy players", "Fichar", "選手獲得", "簽入球員"));
        Screen(ContentsID._50003_MarketSell, new("선수 판매", "Sell players", "Vender", "選手売却", "出售球員"));
        Screen(ContentsID._50004_MarketWishList, new("관심 선수", "Wish list", "Favoritos", "お気に入り", "關注球員"));
        Screen(ContentsID._60000_Club, new("클럽", "Clubs", "Clubes", "クラブ", "俱樂部"));
        Screen(ContentsID._60001_ClubEntry, new("클럽 찾기", "Find a club", "Buscar club", "クラブを探す", "尋找俱樂部"));
        // With this one the table has 31 rows, well within the 1000 ids between titles and mails.
        Screen(ContentsID._60002_ClubMain, new("내 클럽", "Your club", "Tu club", "マイクラブ", "我的俱樂部"));

        void Screen(ContentsID id, Languages title, Item? counted = null) =>
            table.Row(id.ToString(), "", show, counted?.id ?? 0, show, output.Name(titles + table.rows, title));
    }
}
