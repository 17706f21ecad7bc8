/*
 * Writes the MissionAchievement table, one row for each goal in a fixed tree of large groups,
 * middle groups and goals. Write walks the tree in order and derives the ids, group codes and text
 * keys from the position alone. The names go out through output.Name on the way, and what it
 * returns is put into the row. The rewards are the same for each goal and are counted from days of
 * play, so only the steps make one achievement harder than another.
 */
using Mission;

namespace Tools;

/// <summary>Achievements in three levels of groups. The five levels of each pay more and more.</summary>
sealed class Achievements : Topic
{
    /// <summary>
    /// The steps are the targets of the five levels in rising order, and there must be exactly five
    /// to fill the columns of the table. The text holds {0} for the target, and a pair such as
    /// {0:time/times} offers a singular and a plural. The pair matters where a goal starts at 1, as
    /// Championship does; a goal that starts at 5 can do with the plural alone. The languages go by
    /// position: Korean, English, Spanish, Japanese, Chinese.
    /// </summary>
    sealed record Goal(MissionKind kind, int[] steps, Languages name, Languages text);
    sealed record Middle(string icon, Languages name, Goal[] goals);
    sealed record Large(string icon, Languages name, Middle[] parts);

    /// <summary>
    /// The order is part of the data. Ids count the goals from the top, so SeasonGame is 1, Homerun
    /// 6 and Attend 19. A goal put in between moves the id, and with it the text keys, of each goal
    /// after it; a new group does the same to the group names behind it. Only a goal added at the
    /// very end leaves the others as they are.
    /// </summary>
    static readonly Large[] tree =
    [
        new("calendar", new("시즌", "Season", "Temporada", "シーズン", "賽季"),
        [
            new("ball", new("경기", "Games", "Partidos", "試合", "比賽"),
            [
                new(MissionKind.SeasonGame, [10, 100, 300, 1_000, 3_000], new("철인", "Iron man", "Hombre de hierro", "鉄人", "鐵人"),
                    new("시즌 경기를 {0}번 치르기", "Play {0} season {0:game/games}", "Juega {0} partidos de temporada", "シーズンの試合を{0}回戦う", "進行{0}場賽季比賽")),
                new(MissionKind.SeasonWin, [5, 50, 150, 500, 1_500], new("승부사", "Winner", "Ganador", "勝負師", "贏家"),
                    new("시즌 경기에서 {0}번 이기기", "Win {0} season {0:game/games}", "Gana {0} {0:partido/partidos} de temporada", "シーズンの試合で{0}回勝つ", "贏得{0}場賽季比賽")),
            ]),
            new("trophy", new("가을 야구", "Postseason", "Postemporada", "ポストシーズン", "季後賽"),
            [
                new(MissionKind.PostSeason, [1, 3, 5, 10, 20], new("가을의 손님", "October regular", "Asiduo de octubre", "秋の常連", "季後賽常客"),
                    new("포스트시즌에 {0}번 나가기", "Reach the postseason {0} {0:time/times}", "Llega {0} {0:vez/veces} a la postemporada", "ポストシーズンに{0}回進む", "晉級季後賽{0}次")),
                new(MissionKind.Championship, [1, 2, 3, 5, 10], new("왕조", "Dynasty", "Dinastía", "王朝", "王朝"),
                    new("우승 {0}번 하기", "Win the title {0} {0:time/times}", "Gana {0} {0:campeonato/campeonatos}", "{0}回優勝する", "奪得{0}次冠軍")),
            ]),
        ]),
        new("chart", new("기록", "Records", "Récords", "記録", "紀錄"),
        [
            new("bat", new("타격", "Batting", "Bateo", "打撃", "打擊"),
            [
                new(MissionKind.Hit, [50, 500, 2_000, 8_000, 25_000], new("안타 행진", "Hit parade", "Desfile de hits", "安打行進", "安打連線"),
                    new("안타 {0}개 치기", "Get {0} {0:hit/hits}", "Conecta {0} hits", "ヒットを{0}本打つ", "擊出{0}支安打")),
                new(MissionKind.Homerun, [10, 100, 400, 1_500, 5_000], new("거포", "Slugger", "Jonronero", "大砲", "重砲手"),
                    new("홈런 {0}개 치기", "Hit {0} home {0:run/runs}", "Conecta {0} {0:jonrón/jonrones}", "ホームランを{0}本打つ", "擊出{0}支全壘打")),
            ]),
            new("target", new("투구", "Pitching", "Lanzamiento", "投球", "投球"),
            [
                new(MissionKind.StrikeOut, [50, 500, 2_000, 8_000, 25_000], new("닥터 K", "Strikeout king", "Rey del ponche", "奪三振王", "三振王"),
                    new("삼진 {0}개 잡기", "Strike out {0} {0:batter/batters}", "Poncha a {0} bateadores", "三振を{0}個奪う", "投出{0}次三振")),
            ]),
        ]),
        new("grow", new("선수 육성", "Development", "Desarrollo", "選手育成", "球員培育"),
        [
            new("plus", new("강화", "Upgrades", "Mejoras", "強化", "強化"),
            [
                new(MissionKind.Enchant, [5, 30, 100, 300, 1_000], new("대장장이", "Card smith", "Herrero de cartas", "カード職人", "卡片工匠"),
                    new("카드 {0}번 강화하기", "Upgrade cards {0} times", "Mejora cartas {0} veces", "カードを{0}回強化する", "強化卡片{0}次")),
            ]),
            new("grow", new("훈련과 잠재력", "Training and potential", "Entrenamiento y potencial", "練習と潜在能力", "訓練與潛力"),
            [
                new(MissionKind.Training, [10, 50, 200, 600, 2_000], new("호랑이 감독", "Drill master", "Entrenador exigente", "鬼監督", "魔鬼教練"),
                    new("선수 {0}번 훈련시키기", "Train players {0} times", "Entrena jugadores {0} veces", "選手の練習を{0}回する", "訓練球員{0}次")),
                new(MissionKind.Potential, [5, 30, 100, 400, 1_200], new("원석 발굴", "Hidden gems", "Diamantes en bruto", "原石発掘", "發掘璞玉"),
                    new("잠재력 {0}번 키우기", "Raise potential {0} times", "Sube el potencial {0} veces", "潜在能力を{0}回伸ばす", "提升潛力{0}次")),
            ]),
        ]),
        new("cap", new("로스터", "Roster", "Roster", "ロースター", "球員名單"),
        [
            new("box", new("수집", "Collecting", "Colección", "収集", "收集"),
            [
                new(MissionKind.CardDraft, [5, 30, 100, 300, 1_000], new("스카우트의 눈", "Scout's eye", "Ojo de cazatalentos", "スカウトの眼", "球探之眼"),
                    new("카드 팩 {0}개 열기", "Open {0} card packs", "Abre {0} sobres de cartas", "カードパックを{0}個開ける", "打開{0}個卡包")),
                new(MissionKind.CardCount, [40, 80, 120, 200, 300], new("두꺼운 선수층", "Deep bench", "Banca profunda", "厚い選手層", "板凳深度"),
                    new("카드 {0}장 갖기", "Own {0} cards", "Ten {0} cartas", "カードを{0}枚持つ", "擁有{0}張卡片")),
                new(MissionKind.LegendCount, [1, 3, 6, 12, 26], new("전설의 팀", "Team of legends", "Equipo de leyendas", "伝説のチーム", "傳奇之隊"),
                    new("레전드 카드 {0}장 갖기", "Own {0} legend {0:card/cards}", "Ten {0} {0:carta/cartas} de leyenda", "レジェンドカードを{0}枚持つ", "擁有{0}張傳奇卡")),
            ]),
            new("market", new("이적", "Transfers", "Traspasos", "移籍", "轉會"),
            [
                new(MissionKind.Trade, [1, 10, 30, 100, 300], new("협상가", "Negotiator", "Negociador", "交渉人", "談判專家"),
                    new("트레이드 {0}번 하기", "Make {0} {0:trade/trades}", "Haz {0} {0:intercambio/intercambios}", "トレードを{0}回する", "完成{0}次交易")),
                new(MissionKind.MarketSale, [1, 10, 30, 100, 300], new("거래의 달인", "Market master", "Maestro del mercado", "取引の達人", "交易達人"),
                    new("이적 시장에서 카드 {0}장 팔기", "Sell {0} {0:card/cards} on the market", "Vende {0} {0:carta/cartas} en el mercado", "移籍市場でカードを{0}枚売る", "在轉會市場售出{0}張卡片")),
            ]),
        ]),
        new("friends", new("감독", "Manager", "Mánager", "監督", "總教練"),
        [
            new("swap", new("대전", "Head to head", "Duelos", "対戦", "對戰"),
            [
                new(MissionKind.VersusWin, [3, 30, 100, 300, 1_000], new("리그의 강자", "League powerhouse", "Potencia de la liga", "リーグの強豪", "聯賽強豪"),
                    new("리그 경기에서 {0}번 이기기", "Win {0} league {0:game/games}", "Gana {0} {0:partido/partidos} de liga", "リーグの試合で{0}回勝つ", "贏得{0}場聯賽比賽")),
                new(MissionKind.RankedWin, [1, 10, 50, 150, 500], new("승부의 세계", "Head to head", "Cara a cara", "真剣勝負", "真槍實彈"),
                    new("랭킹전에서 {0}번 이기기", "Win {0} ranked {0:game/games}", "Gana {0} {0:partido clasificatorio/partidos clasificatorios}", "ランク戦で{0}回勝つ", "贏得{0}場排名賽")),
            ]),
            new("user", new("발자취", "Career", "Trayectoria", "歩み", "生涯"),
            [
                new(MissionKind.UserLevel, [5, 10, 20, 35, 50], new("명장", "Master manager", "Gran mánager", "名将", "名帥"),
                    new("레벨 {0} 달성하기", "Reach level {0}", "Alcanza el nivel {0}", "レベル{0}になる", "達到等級{0}")),
                new(MissionKind.Attend, [7, 30, 100, 200, 365], new("개근상", "Perfect attendance", "Asistencia perfecta", "皆勤賞", "全勤獎"),
                    new("{0}일 출석하기", "Sign in on {0} days", "Entra {0} días", "{0}日ログインする", "簽到{0}天")),
            ]),
        ]),
    ];

    /// <summary>The five rewards of every achievement, as days of play.</summary>
    static readonly (Item item, double days)[] rewards = [(Items.gold, 0.1), (Items.training, 0.2), (Items.whetstone, 0.4), (Items.freeCash, 0.6), (Items.freeCash, 1.5)];

    public override void Write(Output output)
    {
        // The 26 columns are filled by six cells for ids and texts, one for the kind, five steps,
        // five pairs of item and amount, and four for the icons and group names.
        var table = output.Table("MissionAchievement", 26);
        // Both counters run on through the whole tree and are not reset for a new group, which
        // keeps the keys built from them distinct.
        int groups = 0, id = 0;
        // Counts up before use, so the first group gets 1. Large and middle groups share the one
        // sequence: the season is 1, its two parts are 2 and 3, and the records follow with 4.
        int Group(Languages name) => output.Name(EconomyText.achievementGroup + ++groups, name);
        for (int large = 0; large < tree.Length; large++)
        {
            // Must be named before the loop over its parts, as the call takes the next number.
            // Named later, the same groups would get other keys.
            int largeName = Group(tree[large].name);
            for (int middle = 0; middle < tree[large].parts.Length; middle++)
            {
                var part = tree[large].parts[middle];
                // Called once for each part and not for each goal, so goals of one part share a
                // name and no number is used up twice.
                int middleName = Group(part.name);
                foreach (var goal in part.goals)
                {
                    id++;
                    // The third cell joins both group positions. Homerun lies in the first part of
                    // the second large group, so it gets 10 * 2 + 0 + 1 = 21, next to id 6 and
                    // 1006. The codes stay distinct up to ten parts in a large group; an eleventh
                    // part in group 2 would give 31, which is already the first part of group 3.
                    table.Row(id, large + 1, 10 * (large + 1) + middle + 1, 1000 + id, output.Name(EconomyText.achievementName + id, goal.name), output.Name(EconomyText.achievementGoal + id, goal.text),
                        (int)goal.kind, goal.steps, rewards.SelectMany(reward => new[] { reward.item.id, Economy.Count(reward.item, Economy.day * reward.days) }),
                        "icon-" + tree[large].icon, largeName, "icon-" + part.icon, middleName);
                }
            }
        }
    }
}
