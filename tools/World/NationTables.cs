/*
 * Turns two literals, the continents and a packed list of nations, into the rows of one table, and
 * registers the names of nations and continents in five languages. Write cuts the list at its
 * semicolons, an entry at its first two spaces and the names at the slashes. A nation's id is its
 * place in the list, and its text id follows from that, so the order of the list is part of the
 * data.
 */
namespace Tools;

/// <summary>Where users may come from. The region code is the one that their device reports.</summary>
sealed class NationTables : Topic
{
    /// <summary>
    /// The digit that opens an entry of the list below, less one, is the index here: 3 ES finds
    /// Europe at index 2. Reordering these rows would move nations to other continents.
    /// </summary>
    static readonly Languages[] continents =
    [
        new("아시아", "Asia", "Asia", "アジア", "亞洲"),
        new("아메리카", "Americas", "América", "アメリカ大陸", "美洲"),
        new("유럽", "Europe", "Europa", "ヨーロッパ", "歐洲"),
        new("오세아니아", "Oceania", "Oceanía", "オセアニア", "大洋洲"),
        new("아프리카", "Africa", "África", "アフリカ", "非洲"),
    ];

    // Continent, region, then the name in Korean, English, Spanish, Japanese and Chinese. New nations go to the end: users keep their number.
    const string nations = """
        1 KR 대한민국/South Korea/Corea del Sur/韓国/韓國; 1 JP 일본/Japan/Japón/日本/日本; 1 TW 대만/Taiwan/Taiwán/台湾/臺灣; 1 CN 중국/China/China/中国/中國;
        1 HK 홍콩/Hong Kong/Hong Kong/香港/香港; 1 PH 필리핀/Philippines/Filipinas/フィリピン/菲律賓; 1 TH 태국/Thailand/Tailandia/タイ/泰國; 1 VN 베트남/Vietnam/Vietnam/ベトナム/越南;
        1 ID 인도네시아/Indonesia/Indonesia/インドネシア/印尼; 1 MY 말레이시아/Malaysia/Malasia/マレーシア/馬來西亞; 1 SG 싱가포르/Singapore/Singapur/シンガポール/新加坡;
        1 IN 인도/India/India/インド/印度; 1 PK 파키스탄/Pakistan/Pakistán/パキスタン/巴基斯坦; 1 LK 스리랑카/Sri Lanka/Sri Lanka/スリランカ/斯里蘭卡; 1 IL 이스라엘/Israel/Israel/イスラエル/以色列;
        1 TR 튀르키예/Türkiye/Turquía/トルコ/土耳其; 2 US 미국/United States/Estados Unidos/アメリカ/美國; 2 CA 캐나다/Canada/Canadá/カナダ/加拿大; 2 MX 멕시코/Mexico/México/メキシコ/墨西哥;
        2 CU 쿠바/Cuba/Cuba/キューバ/古巴; 2 DO 도미니카 공화국/Dominican Republic/República Dominicana/ドミニカ共和国/多明尼加共和國; 2 PR 푸에르토리코/Puerto Rico/Puerto Rico/プエルトリコ/波多黎各;
        2 VE 베네수엘라/Venezuela/Venezuela/ベネズエラ/委內瑞拉; 2 PA 파나마/Panama/Panamá/パナマ/巴拿馬; 2 CO 콜롬비아/Colombia/Colombia/コロンビア/哥倫比亞; 2 NI 니카라과/Nicaragua/Nicaragua/ニカラグア/尼加拉瓜;
        2 CW 퀴라소/Curaçao/Curazao/キュラソー/庫拉索; 2 AW 아루바/Aruba/Aruba/アルバ/阿魯巴; 2 BS 바하마/Bahamas/Bahamas/バハマ/巴哈馬; 2 JM 자메이카/Jamaica/Jamaica/ジャマイカ/牙買加;
        2 BR 브라질/Brazil/Brasil/ブラジル/巴西; 2 AR 아르헨티나/Argentina/Argentina/アルゼンチン/阿根廷; 2 CL 칠레/Chile/Chile/チリ/智利; 2 PE 페루/Peru/Perú/ペルー/秘魯;
        2 EC 에콰도르/Ecuador/Ecuador/エクアドル/厄瓜多; 2 GT 과테말라/Guatemala/Guatemala/グアテマラ/瓜地馬拉; 2 CR 코스타리카/Costa Rica/Costa Rica/コスタリカ/哥斯大黎加; 2 HN 온두라스/Honduras/Honduras/ホンジュラス/宏都拉斯;
        2 SV 엘살바도르/El Salvador/El Salvador/エルサルバドル/薩爾瓦多; 2 UY 우루과이/Uruguay/Uruguay/ウルグアイ/烏拉圭; 3 ES 스페인/Spain/España/スペイン/西班牙; 3 IT 이탈리아/Italy/Italia/イタリア/義大利;
        3 NL 네덜란드/Netherlands/Países Bajos/オランダ/荷蘭; 3 DE 독일/Germany/Alemania/ドイツ/德國; 3 FR 프랑스/France/Francia/フランス/法國; 3 GB 영국/United Kingdom/Reino Unido/イギリス/英國;
        3 IE 아일랜드/Ireland/Irlanda/アイルランド/愛爾蘭; 3 PT 포르투갈/Portugal/Portugal/ポルトガル/葡萄牙; 3 BE 벨기에/Belgium/Bélgica/ベルギー/比利時; 3 CH 스위스/Switzerland/Suiza/スイス/瑞士;
        3 AT 오스트리아/Austria/Austria/オーストリア/奧地利; 3 CZ 체코/Czechia/Chequia/チェコ/捷克; 3 PL 폴란드/Poland/Polonia/ポーランド/波蘭; 3 SE 스웨덴/Sweden/Suecia/スウェーデン/瑞典;
        3 NO 노르웨이/Norway/Noruega/ノルウェー/挪威; 3 DK 덴마크/Denmark/Dinamarca/デンマーク/丹麥; 3 FI 핀란드/Finland/Finlandia/フィンランド/芬蘭; 3 GR 그리스/Greece/Grecia/ギリシャ/希臘;
        3 HU 헝가리/Hungary/Hungría/ハンガリー/匈牙利; 3 RO 루마니아/Romania/Rumanía/ルーマニア/羅馬尼亞; 3 UA 우크라이나/Ukraine/Ucrania/ウクライナ/烏克蘭; 4 AU 호주/Australia/Australia/オーストラリア/澳洲;
        4 NZ 뉴질랜드/New Zealand/Nueva Zelanda/ニュージーランド/紐西蘭; 5 ZA 남아프리카 공화국/South Africa/Sudáfrica/南アフリカ/南非; 5 NG 나이지리아/Nigeria/Nigeria/ナイジェリア/奈及利亞; 5 UG 우간다/Uganda/Uganda/ウガンダ/烏干達;
        5 KE 케냐/Kenya/Kenia/ケニア/肯亞; 5 GH 가나/Ghana/Ghana/ガーナ/迦納; 5 EG 이집트/Egypt/Egipto/エジプト/埃及; 5 MA 모로코/Morocco/Marruecos/モロッコ/摩洛哥
        """;

    public override void Write(Output output)
    {
        // The 5 equals the number of cells that each Row below receives.
        var table = output.Table("UserInfoNationList", 5);
        int id = 0;
        // Trimming removes the line breaks and indents that follow the semicolons. Empty entries
        // are kept, so a semicolon after the last nation would give an entry without head[2] and
        // throw.
        foreach (string nation in nations.Split(';', StringSplitOptions.TrimEntries))
        {
            // The limit of 3 keeps the spaces inside names: 1 HK 홍콩/Hong Kong/... becomes "1",
            // "HK" and one uncut string of names, which must hold five parts.
            string[] head = nation.Split(' ', 3),
                names = head[2].Split('/');
            // Continent text ids count from 0, so Asia sits at TextId.continent itself. Its name
            // is handed over again for each of its nations, with the same id and words.
            int continent = int.Parse(head[0]) - 1;
            // Raised before use, so KR is 1 and JP is 2.
            id++;
            table.Row(
                id,
                output.Name(TextId.nation + id, new(names[0], names[1], names[2], names[3], names[4])),
                output.Name(TextId.continent + continent, continents[continent]),
                $"flag_{head[1].ToLowerInvariant()}",
                head[1]
            );
        }
    }
}
