/*
 * Writes the MissionDaily table, one block of rows for each mission season. A block holds the
 * missions that are always there, the one about decks, the season's own pair and a closing mission
 * that asks for most of the others. Rewards are shares of Economy.missionsADay, turned into a
 * number of items by Economy.Count. Row ids include the season but text ids do not, so a mission
 * that returns in each season keeps one name and one text.
 */
using Mission;

namespace Tools;

/// <summary>
/// The daily missions. The last ones differ with each mission season. Servers keep claims by a mission's id: it stays as it is, and a new
/// mission takes one that none had before, from 13 on.
/// </summary>
sealed class DailyMissions : Topic
{
    /// <summary>
    /// The share is a part of Economy.missionsADay: 0.2 means a reward worth 4,000 gold, whatever
    /// the item. The screen in leads is written as its number, and 0 stands for none.
    /// </summary>
    sealed record Daily(int id, MissionKind kind, int goal, Item reward, double share, ContentsID leads, Languages name, Languages text);

    /// <summary>The table has a column for a picture, but the screen shows none.</summary>
    const string noIcon = "";

    /// <summary>
    /// The first entry must stay first, because Write takes it out by index to put the deck mission
    /// right after it. The shares here add up to 0.55; each season's pair brings 0.3 and the
    /// closing mission 0.15, which makes exactly one missionsADay. The deck mission's 0.2 comes on
    /// top. Keep these sums when a reward changes.
    /// </summary>
    static readonly Daily[] always =
    [
        new(0, MissionKind.Attend, 1, Items.gold, 0.05, 0, new("출근 도장", "Clock in", "Ficha tu entrada", "出勤", "上班打卡"),
            new("게임에 접속하세요.", "Open the game.", "Abre el juego.", "ゲームを開きましょう。", "登入遊戲。")),
        new(1, MissionKind.SeasonGame, 5, Items.gold, 0.2, ContentsID._20000_Season, new("시즌 진행", "Play on", "Sigue la temporada", "シーズンを進める", "推進賽季"),
            new("시즌 경기를 5번 치르세요.", "Play 5 season games.", "Juega 5 partidos de temporada.", "シーズンの試合を5回戦いましょう。", "進行5場賽季比賽。")),
        new(2, MissionKind.SeasonWin, 3, Items.training, 0.1, ContentsID._20000_Season, new("승리의 맛", "Taste of victory", "Sabor a victoria", "勝利の味", "勝利的滋味"),
            new("시즌 경기에서 3번 이기세요.", "Win 3 season games.", "Gana 3 partidos de temporada.", "シーズンの試合で3回勝ちましょう。", "贏得3場賽季比賽。")),
        new(3, MissionKind.Training, 3, Items.potential, 0.1, ContentsID._11006_PlayerTraining, new("연습 벌레", "Practice makes perfect", "La práctica hace al maestro", "練習の虫", "練習狂"),
            new("선수를 3번 훈련시키세요.", "Train players 3 times.", "Entrena jugadores 3 veces.", "選手の練習を3回しましょう。", "訓練球員3次。")),
        new(4, MissionKind.VersusGame, 2, Items.versusTicket, 0.1, ContentsID._21000_VersusSimul, new("도전장", "Challenger", "Retador", "挑戦状", "挑戰書"),
            new("리그 경기를 2번 치르세요.", "Play 2 league games.", "Juega 2 partidos de liga.", "リーグの試合を2回戦いましょう。", "進行2場聯賽比賽。")),
    ];

    /// <summary>A set for each mission season, so that the day's work changes. The server counts seasons from 1 and begins again after the last.</summary>
    static readonly Daily[][] bySeason =
    [
        [
            new(5, MissionKind.Homerun, 3, Items.gold, 0.15, ContentsID._20000_Season, new("담장 너머로", "Over the fence", "Por encima de la barda", "フェンスを越えて", "飛越全壘打牆"),
                new("홈런을 3개 치세요.", "Hit 3 home runs.", "Conecta 3 jonrones.", "ホームランを3本打ちましょう。", "擊出3支全壘打。")),
            new(6, MissionKind.StrikeOut, 20, Items.gold, 0.15, ContentsID._20000_Season, new("삼진 쇼", "Strikeout show", "Festival de ponches", "三振ショー", "三振秀"),
                new("삼진을 20개 잡으세요.", "Strike out 20 batters.", "Poncha a 20 bateadores.", "三振を20個奪いましょう。", "投出20次三振。")),
        ],
        [
            new(7, MissionKind.Enchant, 2, Items.gold, 0.1, ContentsID._11005_PlayerEnchant, new("갈고 닦기", "Sharpen up", "Afina tus cartas", "磨きをかける", "精益求精"),
                new("카드를 2번 강화하세요.", "Upgrade cards twice.", "Mejora cartas 2 veces.", "カードを2回強化しましょう。", "強化卡片2次。")),
            new(8, MissionKind.CardDraft, 1, Items.kitbag, 0.2, ContentsID._30002_ShopDraft, new("새 얼굴", "New face", "Cara nueva", "新戦力", "新面孔"),
                new("카드 팩을 1개 여세요.", "Open 1 card pack.", "Abre 1 sobre de cartas.", "カードパックを1個開けましょう。", "打開1個卡包。")),
        ],
        [
            new(9, MissionKind.Hit, 30, Items.training, 0.2, ContentsID._20000_Season, new("안타 제조기", "Hit machine", "Máquina de hits", "安打製造機", "安打製造機"),
                new("안타를 30개 치세요.", "Get 30 hits.", "Conecta 30 hits.", "ヒットを30本打ちましょう。", "擊出30支安打。")),
            new(10, MissionKind.FriendGame, 1, Items.rankedTicket, 0.1, ContentsID._40000_Friend, new("친선 경기", "Friendly game", "Partido amistoso", "親善試合", "友誼賽"),
                new("친구와 1번 겨루세요.", "Play 1 game with a friend.", "Juega 1 partido con un amigo.", "フレンドと1回対戦しましょう。", "與好友對戰1次。")),
        ],
        [
            new(11, MissionKind.MarketListing, 1, Items.key, 0.15, ContentsID._50003_MarketSell, new("이적 담당", "Deal maker", "Negociador", "移籍担当", "轉會達人"),
                new("이적 시장에 카드를 1장 올리세요.", "List 1 card on the market.", "Pon 1 carta en el mercado.", "移籍市場にカードを1枚出しましょう。", "在轉會市場上架1張卡片。")),
            new(12, MissionKind.Release, 3, Items.gold, 0.15, ContentsID._11003_PlayerInven, new("명단 정리", "Roster trim", "Ajuste del roster", "選手枠の整理", "整理名單"),
                new("선수를 3명 방출하세요.", "Release 3 players.", "Da de baja a 3 jugadores.", "選手を3人放出しましょう。", "釋出3名球員。")),
        ],
    ];

    /// <summary>Leads a new manager to his decks.</summary>
    static readonly Daily decks =
        new(50, MissionKind.Deck, 1, Items.gold, 0.2, ContentsID._11009_TeamDeck, new("한 팀으로", "One team", "Un solo equipo", "ひとつのチーム", "團結一心"),
            new("팀 덱으로 모든 능력치를 올리세요.", "Raise all ratings with a team deck.", "Sube los atributos con un mazo.", "デッキで全能力を上げましょう。", "裝備球隊牌組，提升全部能力值。"));

    /// <summary>
    /// Each season gets nine rows: five common missions, the deck mission, two of its own and the
    /// closing one.
    /// </summary>
    public override void Write(Output output)
    {
        var table = output.Table("MissionDaily", 11);
        // Seasons count from 1 as on the server, so the array is read at season - 1.
        for (int season = 1; season <= bySeason.Length; season++)
        {
            var own = bySeason[season - 1];
            // The cast gives the collection expression a type, which foreach alone can't supply.
            // Rows come in the order 0, 50, 1 to 4, then the season's own.
            foreach (var one in (Daily[])[always[0], decks, .. always[1..], .. own]) Row(one);
            // The deck mission is left out of this count. It is 5 + 2 = 7 now, and follows when a
            // list grows.
            int all = always.Length + own.Length;
            // The goal is one less than the count, so 6 at present. Number 99 is the highest that
            // fits below the next season's block, and the mission is built inside the loop because
            // its goal depends on the size of the season's own set.
            Row(new(99, MissionKind.End, all - 1, Items.freeCash, 0.15, 0, new("오늘의 마무리", "Day's work done", "Jornada cumplida", "今日の締めくくり", "今日圓滿"),
                new("오늘의 미션을 끝내세요.", "Finish today's missions.", "Termina las misiones de hoy.", "今日のミッションを終えましょう。", "完成今日任務。")));

            // The row id is the season times 100 plus the mission's number, such as 207 for
            // mission 7 in season 2, so numbers must stay below 100. Text ids use the number
            // alone: two seasons must not give one number to different missions, or these would
            // claim the same text id. Common missions register the same text again in each season.
            void Row(Daily one) => table.Row(season * 100 + one.id, season, output.Name(EconomyText.missionName + one.id, one.name), output.Name(EconomyText.missionGoal + one.id, one.text),
                (int)one.kind, one.goal, one.reward.id, Economy.Count(one.reward, Economy.missionsADay * one.share), noIcon, (int)one.leads, 0);
        }
    }
}
