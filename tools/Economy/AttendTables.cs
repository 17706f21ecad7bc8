/*
 * Turns a fixed list of attendance events into three tables: one row per event in AttendActive and
 * in AttendList, and one row in AttendItem for each day of each cycle. Write walks the events and
 * asks Reward for the item and share of a day; the event's value times that share, divided by the
 * item's worth in Economy.Count, gives the number handed out. An event's id links its rows in all
 * three tables and also forms its text ids, so two events must not share one.
 */
using Attendance;

namespace Tools;

/// <summary>Daily attendance rewards.</summary>
sealed class AttendTables : Topic
{
    /// <summary>Value is that of an average day in gold; terms are the cycles of a repeating event.</summary>
    sealed record Event(int id, AttendType type, int days, int terms, int value, int price, Languages title, Languages text);

    /// <summary>
    /// The texts of the achievement event quote this number, so they follow AttendActiveTBL when it
    /// changes.
    /// </summary>
    const int levels = AttendActiveTBL.achievementLevelsPerRun;

    /// <summary>
    /// Rewards scale with the value of an event: at three times attendanceADay, a day with share
    /// 0.5 is worth 12,000 gold instead of 4,000. Only the first event has two cycles and only the
    /// fifth has a price.
    /// </summary>
    static readonly Event[] events =
    [
        new(
            1,
            AttendType.AllUser,
            28,
            2,
            Economy.attendanceADay,
            0,
            new("출석 도장", "Daily rewards", "Recompensas diarias", "ログインボーナス", "每日簽到"),
            new(
                "매일 들러 28일의 보상을 모두 받으세요.",
                "Sign in every day for 28 days of rewards.",
                "Entra cada día y llévate 28 días de recompensas.",
                "毎日顔を出して、28日分の報酬を受け取りましょう。",
                "每天上線，領取28天的獎勵。"
            )
        ),
        new(
            2,
            AttendType.NewUser,
            7,
            1,
            Economy.attendanceADay * 3,
            0,
            new("신임 감독 환영", "Welcome, new manager", "Bienvenido, nuevo mánager", "新任監督歓迎", "歡迎新任總教練"),
            new(
                "첫 7일 동안 팀을 세울 밑천을 드립니다.",
                "Seven days of help to build your team.",
                "Siete días de ayuda para armar tu equipo.",
                "最初の7日間、チーム作りを応援します。",
                "前七天助你打造球隊。"
            )
        ),
        new(
            3,
            AttendType.ReturnUser,
            7,
            1,
            Economy.attendanceADay * 3,
            0,
            new("돌아온 감독 환영", "Welcome back", "Bienvenido de vuelta", "おかえりなさい", "歡迎回來"),
            new(
                "오랜만에 오신 감독님을 위한 7일 동안의 선물입니다.",
                "Seven days of gifts after your time away.",
                "Siete días de regalos tras tu ausencia.",
                "久しぶりの監督に7日間の贈り物です。",
                "獻給久別重逢的你，連續七天的禮物。"
            )
        ),
        new(
            4,
            AttendType.FirstPaidUser,
            7,
            1,
            Economy.attendanceADay * 5,
            0,
            new("첫 구매 감사", "First-purchase thanks", "Gracias por tu primera compra", "初回購入ありがとう", "首購感謝"),
            new(
                "상점에서 처음 사면 7일 동안 열립니다.",
                "Opens for seven days after your first purchase.",
                "Se abre siete días tras tu primera compra.",
                "ショップで初めて買うと7日間開きます。",
                "首次在商店購買後開放七天。"
            )
        ),
        new(
            5,
            AttendType.AttendPaidUser,
            28,
            1,
            Economy.attendanceADay * 2,
            980,
            new("프리미엄 출석", "Premium daily rewards", "Recompensas diarias premium", "プレミアム ログボ", "高級簽到"),
            new(
                "한 번 사면 28일 동안 매일 더 받습니다.",
                "Buy it once and get more every day for 28 days.",
                "Cómpralas una vez y recibe más cada día durante 28 días.",
                "一度買えば28日間、毎日もっと受け取れます。",
                "購買一次，28天每天領取更多。"
            )
        ),
        new(
            6,
            AttendType.AchievClearUser,
            7,
            1,
            Economy.attendanceADay * 4,
            0,
            new("업적 달성 축하", "Achievement party", "Fiesta de logros", "実績達成パーティー", "成就慶祝"),
            new(
                $"업적 보상을 {levels}개 받을 때마다 7일 동안 선물을 드립니다.",
                $"Every {levels} achievement rewards open seven days of gifts.",
                $"Cada {levels} recompensas de logros abren siete días de regalos.",
                $"実績報酬を{levels}個受け取るたびに、7日間の贈り物があります。",
                $"每領取{levels}個成就獎勵，就送上連續七天的賀禮。"
            )
        ),
    ];

    /// <summary>A week's rewards, each as a share of an average day. The seventh day's is the largest.</summary>
    static readonly (Item item, double share)[] week =
    [
        // Tickets come first: a new manager has none, and these are for his first day's games.
        (Items.quickTicket, 0.6),
        (Items.gold, 0.5),
        (Items.training, 0.7),
        (Items.gold, 0.8),
        // More of them: league tickets come back by themselves, and would only pile up.
        (Items.quickTicket, 0.9),
        (Items.potential, 1),
        (Items.freeCash, 2.5),
    ];

    /// <summary>
    /// With the present events this gives 6 rows in each of the first two tables and 112 in
    /// AttendItem: 56 for the two cycles of event 1, 28 for event 5 and 7 for each of the other
    /// four.
    /// </summary>
    public override void Write(Output output)
    {
        // The numbers are column counts and match the cells of the rows below; a new cell needs a
        // higher count here.
        CsvTable active = output.Table("AttendActive", 5),
            list = output.Table("AttendList", 6),
            items = output.Table("AttendItem", 7);
        foreach (var one in events)
        {
            // The currency is written for free events too; their price is simply 0.
            active.Row(one.id, one.id, (int)one.type, (int)MoneyType.Cash, one.price);
            // Title and text ids are a base plus the event's id, such as 118300001 and 118301001
            // for event 1. The bases lie 1000 apart, so an id of 1000 or more would run into the
            // other range.
            list.Row(
                one.id,
                one.days,
                one.terms > 1,
                output.Name(EconomyText.attendTitle + one.id, one.title),
                output.Name(EconomyText.attendText + one.id, one.text),
                $"attend_{one.id}"
            );
            // Cycles and days both count from 1, and Reward relies on that for its last day and
            // its place in the week.
            for (int term = 1; term <= one.terms; term++)
            for (int day = 1; day <= one.days; day++)
            {
                // The share is a part of this event's own value, not of a common day, which lets
                // one week table serve every event.
                var (item, share) = Reward(one, term, day);
                // On the last day the share is 0, and so is the value. Economy.Round never returns
                // less than 1, so an item with a positive worth still comes out as one piece: a
                // single pack.
                items.Row(one.id, term, day, item.id, Economy.Count(item, one.value * share), 0, 0);
            }
        }
    }

    /// <summary>
    /// Picks the item of a day and its share of the event's value. The last day is tested first and
    /// so replaces the week's entry: a 7-day event never reaches the free cash of day seven, while
    /// a 28-day event gives it on days 7, 14 and 21 and the pack on day 28.
    /// </summary>
    static (Item item, double share) Reward(Event one, int term, int day)
    {
        // The last day of an event is a pack; the second cycle brings materials where the first brings points.
        if (day == one.days)
            return (Items.Pack(one.days > 7 ? 4 : 3), 0);
        // Day 8 gives index 0 and starts the week again. The seven shares add up to 7, so a full
        // week without a pack pays one event value a day on average; a changed share should be
        // balanced by another.
        var (item, share) = week[(day - 1) % 7];
        // Only the item changes, not the share, so the second cycle is worth the same and
        // Economy.Count works out the number from the whetstone's worth. A third cycle would give
        // training again.
        return (term == 2 && item == Items.training ? Items.whetstone : item, share);
    }
}
