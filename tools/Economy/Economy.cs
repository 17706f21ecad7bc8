namespace Tools;

/// <summary>
/// What a day of play earns and what things are worth, all in gold. Every price, reward and growth cost of the tables follows
/// from this sheet: a reward is a value divided by the worth of what is given, a cost is a number of days of income.
/// </summary>
public static class Economy
{
    // A keen player's day: ten season games, the daily missions, one day of attendance.
    public const int gamesADay = 10;
    public const int missionsADay = 20_000,
        attendanceADay = 8_000;

    /// <summary>A season game at the middle difficulty, won and lost taken together.</summary>
    const int usualGame = 3_500;

    /// <summary>The same at difficulty 1 to 5.</summary>
    public static int Game(int difficulty) => new[] { 2_000, 2_700, usualGame, 4_500, 5_800 }[difficulty - 1];

    /// <summary>What the game itself pays of that, in gold. The rest comes with the season's prizes.</summary>
    public const double gameGoldShare = 0.6;

    /// <summary>A level of the account takes as many games as its number: the tenth comes within a week, the last after a year and a half.</summary>
    public const int experienceAGame = UserLevelTBL.expPerGame;

    public static int GamesToPass(int level) => level;

    public const int day = gamesADay * usualGame + missionsADay + attendanceADay;

    /// <summary>What the season adds at its end, as shares of what all its games earned: to the first of the table, to the champion, for one award.</summary>
    public const double firstShare = 0.1,
        championShare = 0.15,
        awardShare = 0.01;

    /// <summary>Play against others comes on top of the day: four league games, a pass of 28 days worth a tenth of them, and a weekly prize of half a day in the middle of the ranking.</summary>
    public const int leagueGame = 2_500,
        leagueGamesADay = 4,
        passDays = 28;
    public const double passShare = 0.1,
        weekDays = 0.5;

    /// <summary>All record missions of a league season together, as a share of what its games pay.</summary>
    public const double recordShare = 0.5;

    /// <summary>The store's product that unlocks the paid pass.</summary>
    public const int passProduct = 4;

    // How a day's value is paid out. What is left over comes as tickets, materials and packs.
    public const double goldShare = 0.5,
        trainingShare = 0.16,
        potentialShare = 0.14,
        cashShare = 0.08;

    // One of each, in gold.
    public const int cash = 100,
        mileage = 20,
        training = 40,
        potential = 120;

    public const double goldADay = day * goldShare,
        trainingADay = day * trainingShare / training,
        potentialADay = day * potentialShare / potential,
        cashADay = day * cashShare / cash;

    /// <summary>A card without growth, by its grade from bronze to legend: from minutes of play to three weeks.</summary>
    public static int Card(int grade, CardFamily? family = null) =>
        Round(goldADay * new[] { 0.06, 0.25, 1, 5, 21 }[grade - 1] * (family is { number: > 1 } ? 1.3 : 1));

    /// <summary>Days of income that finish one card: all training steps perfect, and a card of the best potential at its end.</summary>
    public const int trainingDays = 8,
        potentialDays = 60;

    /// <summary>Rounds to two digits, so that no price reads 34,871 or 505.</summary>
    public static int Round(double value)
    {
        int unit = 1;
        while (value / unit >= 100)
            unit *= 10;
        // Low ones may end in a half (125, 13,500), and those from 50 on end in 0 or 5 (65, 8,500).
        double digits = value / unit,
            step = digits >= 50 ? 5
            : digits >= 25 || unit == 1 ? 1
            : 0.5;
        return (int)Math.Max(1, Math.Round(digits / step) * step * unit);
    }

    /// <summary>How many of something make up a value; at least one.</summary>
    public static int Count(Item item, double value) => Round(value / item.worth);

    /// <summary>The same as a table has it: the item's id, then how many.</summary>
    public static int[] Amount(Item item, double value) => [item.id, Count(item, value)];
}
