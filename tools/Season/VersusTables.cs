/*
 * Fills the game's data tables for two modes of play against others, league games and ranked
 * games, from short lists and the shared numbers of Economy and Items. Write is the way in: it
 * writes one settings row for each mode, then hands the same Output to three helpers for ranked
 * play, the league and the season pass. The helpers pass nothing to each other and share only
 * constants and read-only lists. Prizes start as a budget of worth, which is split by shares and
 * turned into items by Economy.Amount. A change in Economy therefore moves many rows at once.
 */
using static PvPActionDefineType;
using static PvPSimulDefineType;
using MissionType = Versus.Mission.Type;
using RankType = Versus.RankType;
using RewardType = PvPSimulGameResultRewardData.RewardType;

namespace Tools;

/// <summary>Play against others: tickets, grades, missions, the season pass and prizes.</summary>
sealed class VersusTables : Topic
{
    /// <summary>Everybody begins at 1,000 points. The last grade is for the ten best above the last step, where some 25 arrive.</summary>
    static readonly (int from, Languages name)[] grades =
    [
        (0, new("연습생", "Trainee", "Recluta", "練習生", "練習生")),
        (1_000, new("신인", "Rookie", "Novato", "ルーキー", "新秀")),
        (1_100, new("주전", "Starter", "Titular", "レギュラー", "先發")),
        (1_250, new("에이스", "Ace", "As", "エース", "王牌")),
        (1_400, new("올스타", "All-Star", "Estelar", "オールスター", "全明星")),
        (1_600, new("최우수 선수", "MVP", "MVP", "MVP", "最有價值球員")),
        (1_600, new("명예의 전당", "Hall of Fame", "Salón de la Fama", "殿堂入り", "名人堂")),
    ];
    /// <summary>
    /// A top of 99,999 serves as "no upper limit" for two scales: the points of the highest grades
    /// and the ranks from 201 down. The limit best is written for the last grade only; the others
    /// get -1.
    /// </summary>
    const int best = 10,
        top = 99_999;

    /// <summary>Goals grow so that the tenth takes a keen player about a season of 28 days.</summary>
    static readonly (MissionType type, int goal, Languages name, Languages text)[] missions =
    [
        (
            MissionType.PlayCount,
            10,
            new("꾸준한 도전", "Regular", "Constancia", "常連", "常客"),
            new(
                "리그 경기를 {0}번 치르세요.",
                "Play {0} league games.",
                "Juega {0} partidos de liga.",
                "リーグの試合を{0}回戦いましょう。",
                "進行{0}場聯賽比賽。"
            )
        ),
        (
            MissionType.Win,
            5,
            new("승리 수집가", "Collector of wins", "Coleccionista de victorias", "勝利の収集家", "勝利收藏家"),
            new(
                "리그 경기에서 {0}번 이기세요.",
                "Win {0} league games.",
                "Gana {0} partidos de liga.",
                "リーグの試合で{0}回勝ちましょう。",
                "贏得{0}場聯賽比賽。"
            )
        ),
        (
            MissionType.Homerun,
            10,
            new("거포", "Slugger", "Toletero", "大砲", "重砲手"),
            new(
                "리그에서 홈런을 {0}개 치세요.",
                "Hit {0} home runs in the league.",
                "Conecta {0} jonrones en la liga.",
                "リーグで本塁打を{0}本打ちましょう。",
                "在聯賽中擊出{0}支全壘打。"
            )
        ),
        (
            MissionType.RBI,
            40,
            new("해결사", "Run producer", "Impulsor", "勝負強さ", "打點製造機"),
            new(
                "리그에서 타점을 {0}점 올리세요.",
                "Drive in {0} runs in the league.",
                "Impulsa {0} carreras en la liga.",
                "リーグで打点を{0}点挙げましょう。",
                "在聯賽中獲得{0}分打點。"
            )
        ),
        (
            MissionType.PStrikeOut,
            80,
            new("닥터 K", "Strikeout artist", "Rey del ponche", "奪三振王", "三振大師"),
            new(
                "리그에서 삼진을 {0}개 잡으세요.",
                "Strike out {0} batters in the league.",
                "Poncha a {0} bateadores en la liga.",
                "リーグで三振を{0}個奪いましょう。",
                "在聯賽中投出{0}次三振。"
            )
        ),
        (
            MissionType.Save,
            2,
            new("뒷문 단속", "Door shut", "Cerrojo", "守護神", "守護神"),
            new(
                "리그에서 세이브를 {0}번 올리세요.",
                "Earn {0} saves in the league.",
                "Consigue {0} salvamentos en la liga.",
                "リーグでセーブを{0}回挙げましょう。",
                "在聯賽中獲得{0}次救援成功。"
            )
        ),
    ];
    /// <summary>
    /// Steps of each record mission, so six missions make 60 rows. WriteLeague also divides its
    /// budget by this number.
    /// </summary>
    const int classes = 10;

    /// <summary>Prizes of a week by rank, as multiples of the prize in the middle. Some 300 managers are ranked.</summary>
    static readonly (int from, int to, double times)[] ranks =
    [
        (1, 1, 12),
        (2, 3, 8),
        (4, 10, 5),
        (11, 30, 3),
        (31, 60, 2),
        (61, 100, 1.5),
        (101, 200, 1),
        (201, top, 0.6),
    ];

    // A game and half of the wins: some 20 points; four games a day fill the pass in its 28 days.
    const int playPoints = 10,
        winPoints = 15,
        losePoints = 5,
        stepCount = 30,
        terms = 12;

    public override void Write(Output output)
    {
        // Refilling five tickets at 120 minutes each takes ten hours. The season's days and the
        // number of passes come from the same constants that WriteLeague and WritePass calculate
        // with, so the settings and the tables stay in step.
        new Sheet<PvPSimulDefineType>
        {
            // Times in minutes. A full set of tickets lasts for the day's games, and comes back overnight.
            { eVersusDefine_TicketTID, Items.versusTicket.id },
            { eVersusDefine_TicketCount, 1 },
            { eVersusDefine_StartTicketCount, 5 },
            { eVersusDefine_MaxRefillTicketCount, 5 },
            { eVersusDefine_RefillTime, 120 },
            { eVersusDefine_FreeRefreshCoolTime, 60 },
            { eVersusDefine_RefreshItem, Items.gold.id },
            { eVersusDefine_RefreshItemCount, Economy.Round(Economy.leagueGame / 2.0) },
            { eVersusDefine_SeasonPeriod, Economy.passDays },
            { eVersusDefine_SeasonPassCount, terms },
            { eVersusDefine_SeasonPassChargeCode, Economy.passProduct },
        }.WriteOneLine(output, "PvPSimulDefine");
        // Ranked play has its own ticket item, so its five tickets are counted apart from those of
        // the league.
        new Sheet<PvPActionDefineType>
        {
            { eActionDefine_TicketTID, Items.rankedTicket.id },
            { eActionDefine_TicketCount, 1 },
            { eActionDefine_StartTicketCount, 5 },
            { eActionDefine_MaxRefillTicketCount, 5 },
            { eActionDefine_RefillTime, 120 },
            { eActionDefine_GameInning, 3 },
            { eActionDefine_SP_Physical, 60 },
        }.WriteOneLine(output, "PvPActionDefine");

        WriteRanked(output);
        WriteLeague(output);
        WritePass(output);
    }

    /// <summary>
    /// Writes the ladder of grades and the weekly prizes. Grades are numbered from 1 by their place
    /// in the list, and their names take text keys by the same place, so inserting one renumbers
    /// those after it.
    /// </summary>
    static void WriteRanked(Output output)
    {
        var table = output.Table("PvPActionGrade", 11);
        for (int i = 0; i < grades.Length; i++)
        {
            var (from, name) = grades[i];
            // A grade ends one point below the next higher start: 1,000 runs to 1,099. The
            // comparison is strict, so the two grades that start at 1,600 skip each other. They
            // find nothing higher, get the default 0, and both end at top.
            int to = grades.FirstOrDefault(grade => grade.from > from).from is > 0 and var next ? next - 1 : top;
            // A new season begins a grade lower.
            table.Row(
                i + 1,
                output.Name(EconomyText.rankedGrade + i, name),
                $"rank_{i + 1}",
                from,
                to,
                i == grades.Length - 1 ? best : -1,
                Math.Max(1, i),
                grades[Math.Max(0, i - 1)].from,
                from,
                to,
                i
            );
        }

        // The 11 columns are three plain values and four pairs of item and count. Where there is
        // no pack, two zeros keep the row's width.
        var weekly = output.Table("PvPActionWeeklyReward", 11);
        foreach (var type in new[] { RankType.User, RankType.StreakWin })
        foreach (var (from, to, times) in ranks)
        {
            // The multiple applies to a week's worth, of which 70% goes to the list by user and
            // 30% to the one by winning streak. Rank 1 by user gets 12 * 0.7 = 8.4 weeks' worth,
            // split 50/30/20 into gold, free cash and tickets. The pack for ranks 1 to 10 comes on
            // top of that.
            double value = Economy.day * Economy.weekDays * times * (type == RankType.User ? 0.7 : 0.3);
            weekly.Row(
                (int)type,
                from,
                to,
                Economy.Amount(Items.gold, value * 0.5),
                Economy.Amount(Items.freeCash, value * 0.3),
                Economy.Amount(Items.rankedTicket, value * 0.2),
                times >= 5 ? [Items.Pack(4).id, 1] : new int[2]
            );
        }
    }

    /// <summary>
    /// Writes the record missions, which share one budget for the season, and the gold for what
    /// happens in a single game.
    /// </summary>
    static void WriteLeague(Output output)
    {
        var records = output.Table("PvPSimulRecordMission", 9);
        // The six missions get equal parts of this budget. The worth of two whetstones is taken
        // off each part first, and the rest is divided by 1 + 2 + ... + 10 = 55. A part must be
        // worth more than its two whetstones, or the gold would turn negative.
        double all = Economy.passDays * Economy.leagueGamesADay * Economy.leagueGame * Economy.recordShare;
        // Each class pays its number times the first one's gold; every fifth adds a stone.
        double firstClass = (all / missions.Length - classes / 5 * Items.whetstone.worth) / Enumerable.Range(1, classes).Sum();
        for (int i = 0; i < missions.Length; i++)
        {
            // The goal here is that of step 1 and grows evenly: 10 games at step 1, 50 at step 5,
            // 100 at step 10. The text has {0} in place of the number, so one text does for all
            // ten steps.
            var (type, goal, name, text) = missions[i];
            for (int step = 1; step <= classes; step++)
            {
                // Step 10 pays ten times the gold of step 1. The whetstones of steps 5 and 10 are
                // already paid for in firstClass; changing how often they come means changing the
                // 5 in both places.
                double value = firstClass * step;
                records.Row(
                    output.Name(EconomyText.recordMission + i, name),
                    output.Name(EconomyText.recordGoal + i, text),
                    (int)type,
                    step,
                    goal * step,
                    Economy.Amount(Items.gold, value),
                    step % 5 == 0 ? [Items.whetstone.id, 1] : new int[2]
                );
            }
        }

        // Each share is a part of Economy.leagueGame, so a win is worth 0.35 of it and a perfect
        // game ten times as much as the whole. The shares are independent and need not add up to
        // 1.
        var results = output.Table("PvPSimulGameResultReward", 3);
        foreach (
            var (type, share) in new[]
            {
                (RewardType.Win, 0.35),
                (RewardType.Lose, 0.1),
                (RewardType.Hit, 0.015),
                (RewardType.Homerun, 0.08),
                (RewardType.RBI, 0.015),
                (RewardType.Runs, 0.015),
                (RewardType.StealSuccess, 0.03),
                (RewardType.Ball4, 0.01),
                (RewardType.PStrikeOut, 0.015),
                (RewardType.QS, 0.08),
                (RewardType.HitForTheCycle, 2),
                (RewardType.NoHitter, 4),
                (RewardType.PerfectGame, 10),
                (RewardType.GamePlay, 0.1),
            }
        )
            results.Row((int)type, Economy.Amount(Items.gold, Economy.leagueGame * share));
    }

    /// <summary>
    /// Writes how many points a game brings, then 30 steps for each of the 12 passes.
    /// </summary>
    static void WritePass(Output output)
    {
        var points = output.Table("PvPSimulSeasonPassPoint", 2);
        foreach (
            var (type, value) in new[] { (RewardType.Win, winPoints), (RewardType.Lose, losePoints), (RewardType.GamePlay, playPoints) }
        )
            points.Row((int)type, value);

        var steps = output.Table("PvPSimulSeasonPassReward", 8);
        // Expected points of a season: 10 for playing plus (15 + 5) / 2 for an even record make 20
        // a game. That division is in whole numbers, so an odd sum would lose a half. With 28 days
        // of four games it gives 2,240. The steps ask for 90% of that, rounded down to tens: 60
        // points for step 1 and 2,010 for step 30.
        double all = Economy.passDays * Economy.leagueGamesADay * (playPoints + (winPoints + losePoints) / 2),
            worth = Economy.day * Economy.passDays * Economy.passShare / stepCount;
        Item[] gifts = [Items.gold, Items.training, Items.versusTicket, Items.potential, Items.freeCash];
        for (int term = 1; term <= terms; term++)
        for (int step = 1; step <= stepCount; step++)
        {
            bool last = step == stepCount;
            // The gifts take turns, and each pass starts one further: step 1 gives versus tickets
            // in the first pass and potential in the second. The last step ignores this and gives
            // packs.
            var gift = gifts[(step + term) % gifts.Length];
            // The paid pass adds four times as much.
            steps.Row(
                term,
                last ? 2 : 1,
                step,
                (int)(all * 0.9 * step / stepCount / 10) * 10,
                last ? [Items.Pack(4).id, 1] : Economy.Amount(gift, worth),
                last ? [Items.Pack(5).id, 1] : Economy.Amount(gift, worth * 4)
            );
        }
    }
}
