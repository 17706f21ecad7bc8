/*
 * Supplies the given and family names for each origin and puts a pair of them together into what
 * is shown of a person. The names stand in plain text, which Read cuts into Words of three
 * writings; Join multiplies beginnings by endings to get more family names. Family and Given
 * return the list of one origin, and PersonName.Of sets a given and a family name in the order and
 * with the separator of that origin. The value of an Origin is the index into families and givens,
 * so the enum and both arrays must keep the same order.
 */
namespace Tools;

/// <summary>A name as it is written in English, Korean and Japanese.</summary>
public readonly record struct Word(string english, string korean, string japanese);

/// <summary>Where a family comes from: how its names are put together.</summary>
public enum Origin
{
    /// <summary>
    /// Value 0, and so the first block in families and givens. Its 24 beginnings and 11 endings add
    /// 264 compounds, by far the largest share of invented names.
    /// </summary>
    English,
    /// <summary>
    /// Sixteen beginnings and ten endings give 160 compounds. Some are listed in families too, such
    /// as Altamar from "Alta" and "mar", and are kept once.
    /// </summary>
    Latin,
    /// <summary>
    /// Gets no compounds, so families has to hold all its family names. PersonName.Of treats it
    /// apart, with the whole name as the short one in Korean.
    /// </summary>
    Korean,
    /// <summary>
    /// The third writing is in kanji here, for compounds as well: "Aki" and "mine" give Akimine,
    /// 아키미네, 秋峰.
    /// </summary>
    Japanese,
    /// <summary>
    /// Has no compounds either. Its family names come first in Korean and Japanese, but the short
    /// name is the family name alone.
    /// </summary>
    Chinese,
    /// <summary>
    /// Five beginnings and four endings add 20 compounds to a short list. From here on
    /// PersonName.Of uses its default order, given name first.
    /// </summary>
    Nordic,
    /// <summary>
    /// Four beginnings and four endings add 16 compounds, such as Berkdam.
    /// </summary>
    Dutch,
    /// <summary>
    /// Four beginnings and four endings add 16 compounds, such as Dharpura.
    /// </summary>
    Indian,
    /// <summary>
    /// Five beginnings and four endings add 20 compounds, such as Adebanu.
    /// </summary>
    African,
    /// <summary>
    /// The last index, 9. A member added after it needs a block at the end of both arrays; without
    /// one in families, building allFamilies throws for every origin, not just the new one.
    /// </summary>
    Pacific,
}

/// <summary>The names that people are made of. Family names are rare or invented, so that nobody is a known player.</summary>
public static class NamePool
{
    /// <summary>
    /// The first call builds the lists of all origins, later ones just pick from them. Callers get
    /// the shared array itself, not a copy.
    /// </summary>
    public static IReadOnlyList<Word> Family(Origin origin) => allFamilies.Value[(int)origin];

    /// <summary>
    /// Unlike family names these are only the listed ones, with no compounds added and no check for
    /// repeated names.
    /// </summary>
    public static IReadOnlyList<Word> Given(Origin origin) => givens[(int)origin];

    /// <summary>
    /// Lazy because static fields are set in the order they are written: families stands further
    /// down and would still be null if this were built at once. Listed names come before compounds,
    /// and DistinctBy lets each English spelling through once, whatever the other two writings are.
    /// </summary>
    static readonly Lazy<Word[][]> allFamilies = new(() =>
        [
            .. Enum.GetValues<Origin>()
                .Select(origin => families![(int)origin].Concat(Compounds(origin)).DistinctBy(w => w.english).ToArray()),
        ]
    );

    /// <summary>More family names, each made of a beginning and an ending.</summary>
    static IEnumerable<Word> Compounds(Origin origin) =>
        origin switch
        {
            Origin.English => Join(
                """
                Ald 올드 オールド; Bram 브램 ブラム; Brack 브랙 ブラック; Cald 콜드 コールド; Cran 크랜 クラン; Dun 던 ダン; Elm 엘름 エルム; Fen 펜 フェン;
                Gar 가 ガー; Hal 핼 ハル; Hem 헴 ヘム; Ken 켄 ケン; Lang 랭 ラング; Lin 린 リン; Mar 마 マー; Nor 노 ノー; Oak 오크 オーク; Pem 펨 ペム;
                Rad 래드 ラド; Sel 셀 セル; Stan 스탠 スタン; Thorn 손 ソーン; Wex 웩스 ウェクス; Win 윈 ウィン
                """,
                """
                brook 브룩 ブルック; by 비 ビー; combe 컴 カム; croft 크로프트 クロフト; dale 데일 デール; gate 게이트 ゲート; holt 홀트 ホルト;
                mere 미어 ミア; stead 스테드 ステッド; vale 베일 ベイル; wick 윅 ウィック
                """
            ),
            Origin.Latin => Join(
                """
                Alta 알타 アルタ; Bela 벨라 ベラ; Cala 칼라 カラ; Campo 캄포 カンポ; Casa 카사 カサ; Costa 코스타 コスタ; Fonte 폰테 フォンテ; Loma 로마 ロマ;
                Mira 미라 ミラ; Monte 몬테 モンテ; Pina 피나 ピナ; Rio 리오 リオ; Roca 로카 ロカ; Sola 솔라 ソラ; Torre 토레 トレ; Vega 베가 ベガ
                """,
                """
                bal 발 バル; dero 데로 デロ; lindo 린도 リンド; mar 마르 マル; nal 날 ナル; nero 네로 ネロ; real 레알 レアル; sol 솔 ソル;
                tano 타노 タノ; verde 베르데 ベルデ
                """
            ),
            Origin.Japanese => Join(
                "Aki 아키 秋; Fuyu 후유 冬; Hoshi 호시 星; Kiri 기리 霧; Nagi 나기 凪; Sagi 사기 鷺; Tsuki 쓰키 月; Yuki 유키 雪",
                "mine 미네 峰; mori 모리 森; no 노 野; oka 오카 岡; sato 사토 里; se 세 瀬"
            ),
            Origin.Nordic => Join(
                "Ask 아스크 アスク; Ek 에크 エク; Gran 그란 グラン; Rand 란드 ランド; Sten 스텐 ステン",
                "dal 달 ダール; heim 헤임 ヘイム; mo 모 モ; vik 비크 ビーク"
            ),
            Origin.Dutch => Join(
                "Berk 베르크 ベルク; Hey 헤이 ヘイ; Riet 리트 リート; Veen 페인 フェーン",
                "dam 담 ダム; horst 호르스트 ホルスト; kamp 캄프 カンプ; laar 라르 ラール"
            ),
            Origin.Indian => Join(
                "Dhar 다르 ダル; Kal 칼 カル; Man 만 マン; Sar 사르 サル",
                "deep 디프 ディープ; nekar 네카르 ネカル; wadi 와디 ワディ; pura 푸라 プラ"
            ),
            Origin.African => Join(
                "Ade 아데 アデ; Baka 바카 バカ; Eze 에제 エゼ; Mako 마코 マコ; Olu 올루 オル",
                "banu 바누 バヌ; demi 데미 デミ; kari 카리 カリ; tayo 타요 タヨ"
            ),
            Origin.Pacific => Join(
                "Kai 카이 カイ; Lani 라니 ラニ; Manu 마누 マヌ; Tui 투이 トゥイ",
                "hoku 호쿠 ホク; kea 케아 ケア; moa 모아 モア; nui 누이 ヌイ"
            ),
            _ => [],
        };

    /// <summary>
    /// Pairs each beginning with each ending and joins them writing by writing, without a space.
    /// Endings are therefore written in lower case. All endings of one beginning come before the
    /// next beginning: Aldbrook, Aldby, Aldcombe and so on.
    /// </summary>
    static IEnumerable<Word> Join(string beginnings, string endings) =>
        from a in Read(beginnings)
        from b in Read(endings)
        select new Word(a.english + b.english, a.korean + b.korean, a.japanese + b.japanese);

    /// <summary>
    /// One block for each Origin, in the order of the enum. Nothing checks this: two blocks swapped
    /// would give people family names of the wrong origin without an error.
    /// </summary>
    static readonly Word[][] families =
    [
        Read(
            """
            Marrow 매로 マロー; Castel 카스텔 カステル; Briskin 브리스킨 ブリスキン; Quade 퀘이드 クエイド; Ivers 아이버스 アイバース; Lomax 로맥스 ロマックス;
            Drayton 드레이턴 ドレイトン; Wicker 위커 ウィッカー; Pellam 펠럼 ペラム; Hale 헤일 ヘイル; Ashgrove 애시그로브 アッシュグローブ; Barlock 발록 バーロック;
            Brennick 브레닉 ブレニック; Carrow 캐로 カロウ; Corwen 코웬 コーウェン; Crandle 크랜들 クランドル; Dallow 댈로 ダロウ; Dunnick 더닉 ダニック;
            Elmhurst 엘름허스트 エルムハースト; Farrant 패런트 ファラント; Fennick 페닉 フェニック; Garrow 개로 ガロウ; Gethin 게신 ゲシン; Haddon 해던 ハドン;
            Harkin 하킨 ハーキン; Hesper 헤스퍼 ヘスパー; Hollin 홀린 ホリン; Jessop 제숍 ジェソップ; Kellow 켈로 ケロウ; Kendry 켄드리 ケンドリー;
            Lanner 래너 ラナー; Leddick 레딕 レディック; Mabry 메이브리 メイブリー; Marden 마든 マーデン; Mossley 모슬리 モスリー; Nettle 네틀 ネトル;
            Norrick 노릭 ノリック; Oakden 오크던 オークデン; Orrin 오린 オーリン; Pascoe 패스코 パスコー; Penhale 펜헤일 ペンヘイル; Pickard 피카드 ピカード;
            Quill 퀼 クイル; Radnor 래드너 ラドナー; Redmayne 레드메인 レッドメイン; Rookwood 룩우드 ルックウッド; Saltram 솔트럼 ソルトラム; Selwick 셀윅 セルウィック;
            Stannard 스태너드 スタナード; Storrow 스토로 ストロウ; Tarrant 태런트 タラント; Thackery 새커리 サッカリー; Trewin 트레윈 トレウィン; Underhill 언더힐 アンダーヒル;
            Varley 발리 バーリー; Vickery 비커리 ビッカリー; Wardlow 워들로 ウォードロウ; Wexley 웩슬리 ウェクスリー; Whitlow 휘틀로 ウィットロウ; Yardley 야들리 ヤードリー;
            Yelland 옐런드 イェランド; Zeller 젤러 ゼラー; Ambrey 앰브리 アンブリー; Birchall 버첼 バーチャル; Coldridge 콜드리지 コールドリッジ; Dwyne 드와인 ドワイン;
            Elstow 엘스토 エルストウ; Fallowby 팰로비 ファロービー; Gristwood 그리스트우드 グリストウッド; Hartnoll 하트놀 ハートノル
            """
        ),
        Read(
            """
            Ondera 온데라 オンデラ; Reyla 레일라 レイラ; Altamar 알타마르 アルタマル; Baralt 바랄트 バラルト; Brisol 브리솔 ブリソル; Caldera 칼데라 カルデラ;
            Camposol 캄포솔 カンポソル; Carvallo 카르바요 カルバジョ; Castanar 카스타냐르 カスタニャル; Coralta 코랄타 コラルタ; Delmar 델마르 デルマル; Escudal 에스쿠달 エスクダル;
            Espadin 에스파딘 エスパディン; Farola 파롤라 ファロラ; Fontalba 폰탈바 フォンタルバ; Garzol 가르솔 ガルソル; Guaral 과랄 グアラル; Herrador 에라도르 エラドル;
            Ladera 라데라 ラデラ; Maresol 마레솔 マレソル; Monteluz 몬텔루스 モンテルス; Morante 모란테 モランテ; Navarez 나바레스 ナバレス; Olivar 올리바르 オリバル;
            Palmero 팔메로 パルメロ; Pardilla 파르디야 パルディジャ; Pedregal 페드레갈 ペドレガル; Quintar 킨타르 キンタル; Riolobo 리올로보 リオロボ; Robledal 로블레달 ロブレダル;
            Salvatier 살바티에르 サルバティエル; Solana 솔라나 ソラナ; Tamarin 타마린 タマリン; Torrealta 토레알타 トレアルタ; Ubaldo 우발도 ウバルド; Valdoro 발도로 バルドロ;
            Velador 벨라도르 ベラドル; Villarosa 비야로사 ビジャロサ; Zafral 사프랄 サフラル; Zamoral 사모랄 サモラル; Arenal 아레날 アレナル; Brazal 브라살 ブラサル;
            Cardenal 카르데날 カルデナル; Luzardo 루사르도 ルサルド
            """
        ),
        Read(
            """
            Ock 옥 オク; Guk 국 クク; Tak 탁 タク; Maeng 맹 メン; Pyeon 편 ピョン; Wi 위 ウィ; Myeong 명 ミョン; Dan 단 ダン; Ban 반 バン; Namgung 남궁 ナムグン;
            Seonu 선우 ソヌ; Dokgo 독고 トッコ; Hwangbo 황보 ファンボ; Jegal 제갈 チェガル; Seomun 서문 ソムン; Sagong 사공 サゴン; Gam 감 カム; Bin 빈 ピン; Seol 설 ソル; Pung 풍 プン;
            Bok 복 ポク; Bong 봉 ポン; Bu 부 プ; Chae 채 チェ; Doh 도 ト; Dong 동 トン; Eo 어 オ; Eum 음 ウム; Ga 가 カ; Gil 길 キル; Gye 계 ケ; Gyeon 견 キョン; Ham 함 ハム;
            Ho 호 ホ; Hyeon 현 ヒョン; Ihn 인 イン; Je 제 チェ; Ma 마 マ; Mo 모 モ; Mok 목 モク; Ohn 온 オン; Pi 피 ピ; Pyo 표 ピョ; Sa 사 サ; Seok 석 ソク; Seung 승 スン;
            Soh 소 ソ; Tae 태 テ; Wang 왕 ワン; Ye 예 イェ; Yeo 여 ヨ; Yeom 염 ヨム; Yeon 연 ヨン; Yong 용 ヨン; Yook 육 ユク
            """
        ),
        Read(
            """
            Hiiragi 히이라기 柊木; Kirisawa 기리사와 霧沢; Asanagi 아사나기 朝凪; Tomono 도모노 灯野; Hamuro 하무로 葉室; Saginuma 사기누마 鷺沼; Mizukura 미즈쿠라 水倉;
            Tsukishiro 쓰키시로 月代; Kazehaya 가제하야 風早; Kurosato 구로사토 黒里; Hoshizaki 호시자키 星崎; Minase 미나세 水瀬; Tomine 도미네 遠峰; Shirogane 시로가네 白銀;
            Kumogai 구모가이 雲谷; Ishidori 이시도리 石鳥; Amagiri 아마기리 天霧; Otowa 오토와 音羽; Matsukaze 마쓰카제 松風; Takarabe 다카라베 財部; Urushido 우루시도 漆戸;
            Hinokuma 히노쿠마 日隈; Nagisawa 나기사와 凪沢; Yukishita 유키시타 雪下
            """
        ),
        Read(
            """
            Ouyang 어우양 オウヤン; Situ 쓰투 スートゥー; Shangguan 상관 シャングアン; Murong 무룽 ムーロン; Duanmu 돤무 ドゥアンムー; Xiahou 샤허우 シアホウ;
            Qiao 차오 チャオ; Rong 룽 ロン; Wen 원 ウェン; Ji 지 ジー; Bai 바이 バイ; Chai 차이 チャイ; Gong 궁 ゴン; Hua 화 ホア; Kuang 쾅 クアン; Lan 란 ラン;
            Mei 메이 メイ; Ning 닝 ニン; Pei 페이 ペイ; Shao 사오 シャオ; Tong 퉁 トン; Yue 웨 ユエ; Zhuo 줘 ジュオ
            """
        ),
        Read(
            "Torvald 토르발드 トルバルド; Birkvall 비르크발 ビルクバル; Dahlen 달렌 ダーレン; Haugland 헤우글란 ハウグラン; Lindqvar 린드크바르 リンドクバル; Ransby 란스뷔 ランスビー; Ulveng 울벵 ウルベン"
        ),
        Read(
            "Zandvoort 잔드보르트 ザンドボールト; Achterveld 아흐터벨트 アハターフェルト; Vanterpol 반터폴 バンターポル; Molendam 몰렌담 モーレンダム; Rietmeer 리트메이르 リートメール; Duinhof 다윈호프 ダインホフ"
        ),
        Read(
            "Sandhu 산두 サンドゥ; Bhandal 반달 バンダル; Dhoraj 도라즈 ドラジ; Kalsiwal 칼시왈 カルシワル; Mehrotan 메로탄 メロタン; Varadhan 바라단 バラダン"
        ),
        Read(
            "Okorin 오코린 オコリン; Adekola 아데콜라 アデコラ; Bakarin 바카린 バカリン; Ekwame 에크와메 エクワメ; Iyeni 이예니 イエニ; Mokolo 모콜로 モコロ; Okelun 오켈룬 オケルン"
        ),
        Read(
            "Kaloa 칼로아 カロア; Kamalei 카말레이 カマレイ; Nakoa 나코아 ナコア; Tavita 타비타 タビタ; Leimana 레이마나 レイマナ; Manutai 마누타이 マヌタイ"
        ),
    ];

    /// <summary>
    /// Also one block for each Origin in the order of the enum. The lists differ in length, so an
    /// index has to be drawn from the Count of the origin's own list.
    /// </summary>
    static readonly Word[][] givens =
    [
        Read(
            """
            Jonah 조나 ジョナ; Reid 리드 リード; Caleb 케일럽 ケイレブ; Owen 오언 オーウェン; Miles 마일스 マイルズ; Everett 에버렛 エベレット; Grant 그랜트 グラント; Silas 사일러스 サイラス;
            Wyatt 와이엇 ワイアット; Emmett 에밋 エメット; Dane 데인 デイン; Colton 콜턴 コルトン; Jasper 재스퍼 ジャスパー; Rowan 로언 ローワン; Tobias 토비아스 トバイアス; Weston 웨스턴 ウェストン;
            Nolan 놀런 ノーラン; Graham 그레이엄 グレアム; Ellis 엘리스 エリス; Beckett 베킷 ベケット; Harlan 할런 ハーラン; Spencer 스펜서 スペンサー; Dorian 도리언 ドリアン; Felix 펠릭스 フェリックス;
            Gideon 기디언 ギデオン; Hugo 휴고 ヒューゴ; Lyle 라일 ライル; Marcus 마커스 マーカス; Neil 닐 ニール; Percy 퍼시 パーシー; Quentin 퀜틴 クエンティン; Ross 로스 ロス;
            Simon 사이먼 サイモン; Theo 시오 テオ; Vaughn 본 ボーン; Wesley 웨슬리 ウェスリー; Abel 에이블 エイベル; Bryce 브라이스 ブライス; Conrad 콘래드 コンラッド; Desmond 데즈먼드 デズモンド
            """
        ),
        Read(
            """
            Rafael 라파엘 ラファエル; Mateo 마테오 マテオ; Joaquin 호아킨 ホアキン; Emilio 에밀리오 エミリオ; Renato 레나토 レナト; Ignacio 이그나시오 イグナシオ; Tomas 토마스 トマス; Ruben 루벤 ルベン;
            Esteban 에스테반 エステバン; Fabian 파비안 ファビアン; Gael 가엘 ガエル; Horacio 오라시오 オラシオ; Isandro 이산드로 イサンドロ; Julian 훌리안 フリアン; Leandro 레안드로 レアンドロ; Marcelo 마르셀로 マルセロ;
            Nestor 네스토르 ネストル; Octavio 옥타비오 オクタビオ; Pablo 파블로 パブロ; Rodrigo 로드리고 ロドリゴ; Santiago 산티아고 サンティアゴ; Teodoro 테오도로 テオドロ; Ulises 울리세스 ウリセス; Vicente 비센테 ビセンテ;
            Wilmer 윌메르 ウィルメル; Yadiel 야디엘 ヤディエル; Adrian 아드리안 アドリアン; Benicio 베니시오 ベニシオ; Cesar 세사르 セサル; Dario 다리오 ダリオ
            """
        ),
        Read(
            """
            Yunseo 윤서 ユンソ; Doyul 도율 ドユル; Raon 라온 ラオン; Haeon 해언 ヘオン; Sion 시온 シオン; Daon 다온 ダオン; Hangyeol 한결 ハンギョル; Eungyeol 은결 ウンギョル; Garam 가람 ガラム; Nuri 누리 ヌリ;
            Dodam 도담 ドダム; Maru 마루 マル; Saeron 새론 セロン; Eden 이든 イドゥン; Jieum 지음 ジウム; Chansol 찬솔 チャンソル; Haram 하람 ハラム; Hanul 한울 ハヌル; Hwigyeom 휘겸 フィギョム; Taeo 태오 テオ;
            Roun 로운 ロウン; Seha 세하 セハ; Yugeon 유건 ユゴン; Ganghwi 강휘 カンフィ
            """
        ),
        Read(
            """
            Ritsu 리쓰 律; Sota 소타 奏太; Haruto 하루토 陽翔; Minato 미나토 湊; Kaito 가이토 海翔; Ren 렌 蓮; Yuma 유마 悠真; Itsuki 이쓰키 樹; Asahi 아사히 朝陽; Takumi 다쿠미 匠; Riku 리쿠 陸; Sora 소라 空;
            Naoki 나오키 直生; Kazuma 가즈마 一真; Shion 시온 紫苑; Genta 겐타 源太; Toma 도마 冬馬; Hayate 하야테 颯; Subaru 스바루 昴; Issei 잇세이 一誠
            """
        ),
        Read(
            """
            Haoran 하오란 ハオラン; Zimo 쯔모 ズーモー; Yuchen 위천 ユーチェン; Jingyi 징이 ジンイー; Boyuan 보위안 ボーユエン; Ruize 루이쩌 ルイズー; Tianyu 톈위 ティエンユー; Kaiwen 카이원 カイウェン;
            Minghui 밍후이 ミンフイ; Shaofeng 사오펑 シャオフォン; Lichuan 리촨 リーチュアン; Weiran 웨이란 ウェイラン
            """
        ),
        Read(
            "Anders 안데르스 アンデルス; Elias 엘리아스 エリアス; Gunnar 군나르 グンナル; Lars 라르스 ラース; Nils 닐스 ニルス; Rasmus 라스무스 ラスムス; Sindre 신드레 シンドレ; Torsten 토르스텐 トルステン"
        ),
        Read(
            "Jelle 옐러 イェレ; Pieter 피터르 ピーテル; Willem 빌럼 ウィレム; Joris 요리스 ヨリス; Sander 산더르 サンダー; Thijs 테이스 テイス"
        ),
        Read(
            "Arjun 아르준 アルジュン; Harvir 하르비르 ハルビール; Rohan 로한 ローハン; Kabir 카비르 カビール; Nikhil 니킬 ニキル; Vikram 비크람 ビクラム"
        ),
        Read(
            "Chidi 치디 チディ; Femi 페미 フェミ; Obi 오비 オビ; Tunde 툰데 トゥンデ; Emeka 에메카 エメカ; Jabari 자바리 ジャバリ; Zuberi 주베리 ズベリ"
        ),
        Read("Ikaika 이카이카 イカイカ; Kekoa 케코아 ケコア; Makoa 마코아 マコア; Sefa 세파 セファ; Keoni 케오니 ケオニ; Tane 타네 タネ"),
    ];

    /// <summary>
    /// Entries are divided by semicolons and their three writings by spaces, so no writing may
    /// contain a space itself. Trimming takes away the line break in front of an entry that starts
    /// a new line; a break inside an entry would not divide two writings. Fewer than three words,
    /// or a semicolon after the last entry, throws an IndexOutOfRangeException, while words after
    /// the third are dropped.
    /// </summary>
    static Word[] Read(string text) =>
        [
            .. text.Split(';')
                .Select(one => one.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
                .Select(w => new Word(w[0], w[1], w[2])),
        ];
}

/// <summary>The three names of a person in the three languages that names have; the back name is the same in all.</summary>
public sealed record PersonName(Word full, Word shortName, string back)
{
    /// <summary>
    /// English puts the given name first for every origin; the switch decides about Korean and
    /// Japanese. Yunseo Ock becomes 옥윤서 without a space and オク・ユンソ, and Sota Hiiragi becomes 히이라기
    /// 소타 and 柊木 奏太, with a space instead of the dot. The back name is the English family name in
    /// capitals, such as HIIRAGI, made with the invariant culture so that the machine's language
    /// can't change its letters.
    /// </summary>
    public static PersonName Of(Origin origin, Word given, Word family) =>
        origin switch
        {
            // In Korea the whole name is short enough.
            Origin.Korean => new(
                new($"{given.english} {family.english}", family.korean + given.korean, $"{family.japanese}・{given.japanese}"),
                family with
                {
                    korean = family.korean + given.korean,
                },
                family.english.ToUpperInvariant()
            ),
            Origin.Japanese => new(
                new($"{given.english} {family.english}", $"{family.korean} {given.korean}", $"{family.japanese} {given.japanese}"),
                family,
                family.english.ToUpperInvariant()
            ),
            Origin.Chinese => new(
                new($"{given.english} {family.english}", $"{family.korean} {given.korean}", $"{family.japanese}・{given.japanese}"),
                family,
                family.english.ToUpperInvariant()
            ),
            _ => new(
                new($"{given.english} {family.english}", $"{given.korean} {family.korean}", $"{given.japanese}・{family.japanese}"),
                family,
                family.english.ToUpperInvariant()
            ),
        };
}
