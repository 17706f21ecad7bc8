/*
 * Holds the clubs and the two all-star sides, and works out from a side's id the numbers by which
 * tables refer to it. Clubs parses its rows of text once, when the class is first used: Read cuts
 * a row into cells, and Name cuts a cell into languages. A malformed row therefore stops whatever
 * touches Clubs first. Club stores only what a row says; league, division, stadium and colour ids
 * are computed on each call, so ids must keep their order and ranges.
 */
namespace Tools;

/// <summary>A club, or the all-stars of a league (ids 101 and 102). Main colour: dark enough for white text; second colour: pale.</summary>
public sealed record Club(int id, Languages city, Languages nickname, string code, string mark, string color, string second, Languages park)
{
    /// <summary>
    /// League, division, stadium and emblem branch on this. An id of 31 would count as an all-star
    /// side and get league 31 - 100 = -69, so more clubs need more than a new row.
    /// </summary>
    public bool isClub => id <= 30;
    /// <summary>
    /// Whole division makes blocks of fifteen: id 15 gives 14 / 15 + 1 = 1 and id 16 gives 2. The
    /// all-star ids 101 and 102 give 1 and 2.
    /// </summary>
    public int league => isClub ? (id - 1) / 15 + 1 : id - 100;
    /// <summary>
    /// Place within the league first, then blocks of five: id 12 gives 11 / 5 + 1 = 3, and id 16
    /// starts again at 1. An all-star side has no division and gets 0.
    /// </summary>
    public int division => isClub ? (id - 1) % 15 / 5 + 1 : 0;
    /// <summary>
    /// All-stars play in the park of their league's first club: 1 * 15 - 14 = 1 gives 210001, and 2
    /// * 15 - 14 = 16 gives 210016. Their rows in sides repeat the park names of clubs 1 and 16, so
    /// change both together.
    /// </summary>
    public int stadium => 210000 + (isClub ? id : league * 15 - 14);
    public int uniform => id;
    public int homeParts => id * 10 + 1;
    public int awayParts => id * 10 + 2;
    /// <summary>
    /// Ten ids are set apart for each side, so club 7 has 71 and 72, and side 101 has 1011 and
    /// 1012. ColorTables writes the rows of TeamColor under these ids.
    /// </summary>
    public int mainColor => id * 10 + 1;
    public int secondColor => id * 10 + 2;
    /// <summary>
    /// Both all-star sides have the nickname All-Stars, so only the city tells them apart.
    /// </summary>
    public string emblem => isClub ? nickname.english : city.english;

    /// <summary>
    /// The languages join differently: Japanese takes a middle dot, while Chinese takes no blank
    /// and ends in 隊.
    /// </summary>
    public Languages fullName =>
        new(
            $"{city.korean} {nickname.korean}",
            $"{city.english} {nickname.english}",
            $"{city.spanish} {nickname.spanish}",
            $"{city.japanese}・{nickname.japanese}",
            $"{city.chinese}{nickname.chinese}隊"
        );
}

/// <summary>Two leagues, six divisions, thirty clubs; five a division, in the order of their ids.</summary>
public static class Clubs
{
    /// <summary>
    /// The cells are id, city, nickname, code, mark, main colour, second colour and park. A row's
    /// place decides nothing in Club; its id does, so swapping two ids moves those clubs between
    /// divisions or leagues.
    /// </summary>
    public static readonly IReadOnlyList<Club> all = Read(
        """
        1 | Port Calder, 포트콜더, ポートコルダー, 科爾德港 | Lanterns, 랜턴스, ランタンズ, 燈籠 | PCL | lantern | #A8322C | #FFD98A | Lantern Field, 랜턴 필드, ランタン・フィールド, 燈籠球場
        2 | Harrow Vale, 해로베일, ハロウベール, 哈羅谷 | Foxes, 폭시스, フォクシーズ, 狐狸 | HRV | fox | #6E2A3C | #F4E4CC | Vale Park, 베일 파크, ベール・パーク, 山谷公園球場
        3 | Northmere, 노스미어, ノースミア, 北湖城 | Owls, 아울스, オウルズ, 貓頭鷹 | NOR | owl | #46357E | #E4DAF8 | Nightwatch Park, 나이트워치 파크, ナイトウォッチ・パーク, 守夜公園球場
        4 | Elderwood, 엘더우드, エルダーウッド, 老林鎮 | Acorns, 에이콘스, エイコーンズ, 橡果 | ELD | acorn | #2E6A3C | #F0E6C4 | Oak Green, 오크 그린, オーク・グリーン, 橡樹球場
        5 | Stavergate, 스테이버게이트, ステイバーゲート, 斯塔弗門 | Anvils, 앤빌스, アンビルズ, 鐵砧 | STV | anvil | #3A4252 | #F2C75C | Forge Yard, 포지 야드, フォージ・ヤード, 鍛爐球場
        6 | Marisol Bay, 마리솔베이, マリソルベイ, 瑪麗索灣 | Suns, 선스, サンズ, 烈日 | MSB | sun | #0E6A66 | #FFE49A | Bayside Bowl, 베이사이드 볼, ベイサイド・ボウル, 海灣球場
        7 | Thornbury, 손버리, ソーンベリー, 索恩伯里 | Arrows, 애로스, アローズ, 飛箭 | THB | arrow | #7A2F1F | #F7DDB5 | Quiver Park, 퀴버 파크, クイバー・パーク, 箭袋公園球場
        8 | Brackenford, 브래컨퍼드, ブラッケンフォード, 蕨灘 | Gears, 기어스, ギアーズ, 齒輪 | BRK | gear | #4A4E57 | #DCE6EE | Millworks Field, 밀웍스 필드, ミルワークス・フィールド, 工坊球場
        9 | Halvik, 할비크, ハルビク, 哈爾維克 | Anchors, 앵커스, アンカーズ, 船錨 | HLV | anchor | #17406B | #F3EBD3 | Pier Nine, 피어 나인, ピア・ナイン, 九號碼頭球場
        10 | Silverdale, 실버데일, シルバーデール, 銀谷 | Moons, 문스, ムーンズ, 明月 | SLV | moon | #2B3A67 | #E9EDF7 | Crescent Park, 크레센트 파크, クレセント・パーク, 新月公園球場
        11 | Copper Mesa, 코퍼메사, コッパーメサ, 銅臺城 | Mustangs, 머스탱스, マスタングズ, 野馬 | CPM | horseshoe | #7B3B22 | #F5D7B8 | Corral Field, 커랠 필드, コラル・フィールド, 馬欄球場
        12 | Cedar Gap, 시더갭, シーダーギャップ, 雪松口 | Hammers, 해머스, ハマーズ, 鐵錘 | CDG | hammer | #5A2A2A | #F1D9A7 | Timber Yard, 팀버 야드, ティンバー・ヤード, 木場球場
        13 | Vellmont, 벨몬트, ベルモント, 維爾蒙特 | Quills, 퀼스, クイルズ, 羽筆 | VLM | feather | #5B2B5E | #F2D8EA | Inkwell Park, 잉크웰 파크, インクウェル・パーク, 墨池公園球場
        14 | Highgate Rock, 하이게이트록, ハイゲートロック, 高門巖 | Towers, 타워스, タワーズ, 高塔 | HGR | tower | #2F4858 | #E8E0C8 | Bastion Park, 바스천 파크, バスティオン・パーク, 堡壘公園球場
        15 | Lowick, 로윅, ローウィック, 洛威克 | Keys, 키스, キーズ, 金鑰 | LWK | key | #6B4A12 | #FBE7A8 | Keystone Field, 키스톤 필드, キーストーン・フィールド, 拱心石球場
        16 | Saint Orla, 세인트올라, セントオーラ, 聖奧拉 | Bells, 벨스, ベルズ, 鐘聲 | STO | bell | #1F4FA3 | #FFFFFF | Belfry Park, 벨프리 파크, ベルフリー・パーク, 鐘樓公園球場
        17 | Gull Harbor, 걸하버, ガルハーバー, 海鷗港 | Whalers, 웨일러스, ホエイラーズ, 捕鯨人 | GUL | tail | #0F6A88 | #DFF3F2 | Harpoon Yard, 하푼 야드, ハープーン・ヤード, 魚叉球場
        18 | Kingsreach, 킹스리치, キングスリーチ, 王渡城 | Crowns, 크라운스, クラウンズ, 王冠 | KGR | crown | #6C2D72 | #F6CF6A | Regent Park, 리젠트 파크, リージェント・パーク, 攝政公園球場
        19 | Fernleigh, 펀리, ファーンリー, 蕨草地 | Pines, 파인스, パインズ, 青松 | FNL | pine | #1D5A4C | #CBE9BE | Evergreen Field, 에버그린 필드, エバーグリーン・フィールド, 常青球場
        20 | Galvan City, 갤번시티, ガルバンシティ, 加爾萬城 | Bolts, 볼츠, ボルツ, 閃電 | GLV | bolt | #262B38 | #F8DE55 | Dynamo Park, 다이너모 파크, ダイナモ・パーク, 電機公園球場
        21 | Hollin Point, 홀린포인트, ホリンポイント, 霍林角 | Comets, 코메츠, コメッツ, 彗星 | HPT | comet | #1A2750 | #F5B5C0 | Observatory Field, 옵저버토리 필드, オブザバトリー・フィールド, 天文臺球場
        22 | Wexcombe, 웩스컴, ウェクスカム, 韋克斯灣 | Waves, 웨이브스, ウェーブズ, 海浪 | WXC | wave | #1B5E8C | #D9F0F7 | Breakwater Park, 브레이크워터 파크, ブレイクウォーター・パーク, 防波堤球場
        23 | Honeyfield, 허니필드, ハニーフィールド, 蜜野 | Hives, 하이브스, ハイブズ, 蜂巢 | HNF | hive | #5C4310 | #FFE08A | Clover Green, 클로버 그린, クローバー・グリーン, 三葉草球場
        24 | Tarn Pass, 탄패스, ターンパス, 冰湖隘口 | Peaks, 피크스, ピークス, 雪峰 | TNP | peak | #35566B | #EAF4F8 | Summit Field, 서밋 필드, サミット・フィールド, 頂峰球場
        25 | Calloway, 캘러웨이, キャロウェイ, 卡洛韋 | Drums, 드럼스, ドラムズ, 戰鼓 | CWY | drum | #8A2447 | #F8DCE2 | Parade Ground, 퍼레이드 그라운드, パレード・グラウンド, 閱兵場球場
        26 | Amberley, 앰벌리, アンバリー, 琥珀原 | Clovers, 클로버스, クローバーズ, 三葉草 | AMB | clover | #2C5E2E | #DDF0B8 | Meadow Park, 메도 파크, メドウ・パーク, 草甸公園球場
        27 | Sable Dunes, 세이블듄스, セーブルデューンズ, 黑沙丘 | Thorns, 손스, ソーンズ, 荊棘 | SBD | cactus | #3D5A2A | #F4E3A1 | Mirage Field, 미라지 필드, ミラージュ・フィールド, 蜃樓球場
        28 | Whitecliff, 화이트클리프, ホワイトクリフ, 白崖 | Frost, 프로스트, フロスト, 寒霜 | WHC | flake | #2A5C93 | #EAF6FF | Icehouse Park, 아이스하우스 파크, アイスハウス・パーク, 冰屋公園球場
        29 | Windham Cross, 윈덤크로스, ウィンダムクロス, 風十字 | Kites, 카이츠, カイツ, 風箏 | WDC | kite | #912B39 | #CFE8F5 | Skyline Field, 스카이라인 필드, スカイライン・フィールド, 天際球場
        30 | Pearl Sound, 펄사운드, パールサウンド, 珍珠灣 | Shells, 셸스, シェルズ, 貝殼 | PRL | shell | #4B3F72 | #F9E6DC | Tidewater Park, 타이드워터 파크, タイドウォーター・パーク, 潮水公園球場
        """
    );

    /// <summary>
    /// Spreads all, so it must stay below it.
    /// </summary>
    public static readonly IReadOnlyList<Club> sides =
    [
        .. all,
        .. Read(
            """
            101 | Kestrel, 케스트럴, ケストレル, 紅隼 | All-Stars, 올스타, オールスターズ, 全明星 | KES | kestrel | #C8453B | #FFE3DE | Lantern Field, 랜턴 필드, ランタン・フィールド, 燈籠球場
            102 | Osprey, 오스프리, オスプレイ, 魚鷹 | All-Stars, 올스타, オールスターズ, 全明星 | OSP | osprey | #2F6FBF | #E1EEFC | Belfry Park, 벨프리 파크, ベルフリー・パーク, 鐘樓公園球場
            """
        ),
    ];

    /// <summary>
    /// League 1 comes first, in step with the all-star ids 101 and 102. These names are given
    /// Korean first, unlike the rows above, which begin with English.
    /// </summary>
    public static readonly IReadOnlyList<Languages> leagues =
    [
        new("케스트럴 리그", "Kestrel League", "Liga Kestrel", "ケストレル・リーグ", "紅隼聯盟"),
        new("오스프리 리그", "Osprey League", "Liga Osprey", "オスプレイ・リーグ", "魚鷹聯盟"),
    ];

    /// <summary>
    /// The raw string has no line break at its end, so each line is a row; an empty line would fail
    /// in int.Parse. Trimming takes the blanks around the bars.
    /// </summary>
    static Club[] Read(string text) =>
        [
            .. text.Split('\n')
                .Select(line => line.Split('|', StringSplitOptions.TrimEntries))
                .Select(c => new Club(int.Parse(c[0]), Name(c[1]), Name(c[2]), c[3], c[4], c[5], c[6], Name(c[7]))),
        ];

    /// <summary>
    /// The pattern fits exactly four parts, so a comma and blank inside a name would make five and
    /// throw. Spanish isn't among them; Languages.Name has to do with these four.
    /// </summary>
    static Languages Name(string cell) =>
        cell.Split(", ") is [var english, var korean, var japanese, var chinese]
            ? Languages.Name(english, korean, japanese, chinese)
            : throw new FormatException($"four languages are needed: {cell}");
}
