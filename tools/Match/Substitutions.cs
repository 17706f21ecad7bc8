using Lineup;
using static BatterChangePointDataType;
using static DefenderChangePointDataType;
using static PitcherChangePointDataType;
using static RunnerChangePointDataType;

namespace Tools;

/// <summary>When the computer changes players, and for whom. Points add up to a chance in percent, asked at every batter.</summary>
sealed class Substitutions : Topic
{
    const int any = -1,
        fifth = 5;

    static readonly Sheet<PitcherChangePointDataType> pitcher = new()
    {
        // Points to begin with, by his role. A starter comes to the first sum after five innings with two runs, a reliever after his inning.
        { P_ChangePoint_SP, 30 },
        { P_ChangePoint_RP, 95 },
        { P_ChangePoint_CP, 82 },
        // Points for each of these.
        { P_ChangePoint_Inn, 8 }, // inning: of the game for a starter, of his own for a reliever
        { P_ChangePoint_Ball, 0.5 }, // ball of the count
        { P_ChangePoint_Out, -30 }, // out of the inning: so he leaves before it, or when it goes badly
        { P_ChangePoint_ER, 8 }, // earned run
        { P_ChangePoint_HIT, 2 }, // hit
        { P_ChangePoint_HR, 4 }, // home run
        // Late and close: the inning, the largest difference in runs, and the points. The first that fits counts.
        { P_ChangePoint_Inn1, 9 },
        { P_ChangePoint_Inn1Score, 3 },
        { P_ChangePoint_Inn1Point, 28 },
        { P_ChangePoint_Inn2, 8 },
        { P_ChangePoint_Inn2Score, 3 },
        { P_ChangePoint_Inn2Point, 14 },
        { P_ChangePoint_Inn3, 7 },
        { P_ChangePoint_Inn3Score, 3 },
        { P_ChangePoint_Inn3Point, 10 },
        // Points for a runner on each base.
        { P_ChangePoint_1BaseRunner, 2 },
        { P_ChangePoint_2BaseRunner, 4 },
        { P_ChangePoint_3BaseRunner, 4 },
        // From each sum of points on, the chance in percent.
        { P_ChangePoint_ChangePoint1, 85 },
        { P_ChangePoint_ChangePoint2, 100 },
        { P_ChangePoint_ChangePoint3, 115 },
        { P_ChangePoint_ChangeProtage1, 12 },
        { P_ChangePoint_ChangeProtage2, 40 },
        { P_ChangePoint_ChangeProtage3, 90 },
        { P_ChangePoint_Fatigue, 0 }, // nothing reads this
    };

    static readonly Sheet<BatterChangePointDataType> batter = new()
    {
        // The inning and its points.
        { B_ChangePoint_Inn1, 7 },
        { B_ChangePoint_Inn1Point, 8 },
        { B_ChangePoint_Inn2, 8 },
        { B_ChangePoint_Inn2Point, 14 },
        { B_ChangePoint_Inn3, 9 },
        { B_ChangePoint_Inn3Point, 20 },
        // Times at bat without a hit, and the points; the last also counts for more.
        { B_ChangePoint_AB1, 2 },
        { B_ChangePoint_AB1Point, 4 },
        { B_ChangePoint_AB2, 3 },
        { B_ChangePoint_AB2Point, 12 },
        { B_ChangePoint_AB3, 4 },
        { B_ChangePoint_AB3Point, 18 },
        { B_ChangePoint_SO, 4 }, // points for each strikeout
        // Points by his condition, from the best to the worst.
        { B_ChangePoint_Cond0, -6 },
        { B_ChangePoint_Cond1, -3 },
        { B_ChangePoint_Cond2, 0 },
        { B_ChangePoint_Cond3, 6 },
        { B_ChangePoint_Cond4, 12 },
        // From each sum of points on, the chance in percent.
        { B_ChangePoint_ChangePoint1, 30 },
        { B_ChangePoint_ChangePoint2, 40 },
        { B_ChangePoint_ChangePoint3, 50 },
        { B_ChangePoint_ChangeProtage1, 4 },
        { B_ChangePoint_ChangeProtage2, 12 },
        { B_ChangePoint_ChangeProtage3, 25 },
    };

    static readonly Sheet<RunnerChangePointDataType> runner = new()
    {
        // Only in the last two innings of a close game: the inning, the exact difference in runs, and the points.
        { R_ChangePoint_Inn1, 8 },
        { R_ChangePoint_Inn1Score, 0 },
        { R_ChangePoint_Inn1Point, 15 },
        { R_ChangePoint_Inn2, 8 },
        { R_ChangePoint_Inn2Score, 1 },
        { R_ChangePoint_Inn2Point, 18 },
        { R_ChangePoint_Inn3, 9 },
        { R_ChangePoint_Inn3Score, 0 },
        { R_ChangePoint_Inn3Point, 28 },
        { R_ChangePoint_Inn4, 9 },
        { R_ChangePoint_Inn4Score, 1 },
        { R_ChangePoint_Inn4Point, 30 },
        // Points for a runner on each base.
        { R_ChangePoint_1BRunner, 5 },
        { R_ChangePoint_2BRunner, 14 },
        { R_ChangePoint_3BRunner, 0 },
        // From each sum of points on, the chance in percent.
        { R_ChangePoint_ChangePoint1, 25 },
        { R_ChangePoint_ChangePoint2, 40 },
        { R_ChangePoint_ChangePoint3, 46 },
        { R_ChangePoint_ChangeProtage1, 4 },
        { R_ChangePoint_ChangeProtage2, 15 },
        { R_ChangePoint_ChangeProtage3, 30 },
    };

    static readonly Sheet<DefenderChangePointDataType> defender = new()
    {
        // In this inning, with this lead to be held: the chance in percent, at each batter, and how many players at most.
        { D_ChangePoint_Inn1, 8 },
        { D_ChangePoint_Inn1Score, 1 },
        { D_ChangePoint_Inn1Point, 1.5 },
        { D_ChangePoint_Inn1PlayerCount, 1 },
        { D_ChangePoint_Inn2, 8 },
        { D_ChangePoint_Inn2Score, 2 },
        { D_ChangePoint_Inn2Point, 1.2 },
        { D_ChangePoint_Inn2PlayerCount, 1 },
        { D_ChangePoint_Inn3, 9 },
        { D_ChangePoint_Inn3Score, 1 },
        { D_ChangePoint_Inn3Point, 6 },
        { D_ChangePoint_Inn3PlayerCount, 2 },
        { D_ChangePoint_Inn4, 9 },
        { D_ChangePoint_Inn4Score, 2 },
        { D_ChangePoint_Inn4Point, 5 },
        { D_ChangePoint_Inn4PlayerCount, 2 },
        { D_ChangePoint_Inn5, 9 },
        { D_ChangePoint_Inn5Score, 3 },
        { D_ChangePoint_Inn5Point, 4 },
        { D_ChangePoint_Inn5PlayerCount, 2 },
        { D_ChangePoint_Inn6, 9 },
        { D_ChangePoint_Inn6Score, 4 },
        { D_ChangePoint_Inn6Point, 2.5 },
        { D_ChangePoint_Inn6PlayerCount, 2 },
    };

    // Places in the staff are counted from the fifth starter: six relievers from 1, the closer 7.
    const int lastStarter = 4,
        closer = Optimizer.closerSlot - lastStarter;

    // Line-ups put the best reliever into the first of these places.
    static readonly int[] best = [.. Optimizer.reliefSlots.Select(static slot => slot - lastStarter)],
        middle = [best[1], best[0], best[4], best[3], best[2], best[5]];

    static IEnumerable<int> TakeTurns(int[] who, int first) => [.. who[(first % who.Length)..], .. who[..(first % who.Length)]];

    public override void Write(Output output)
    {
        pitcher.WriteLines(output, "PitcherChangePoint");
        batter.WriteLines(output, "BatterChangePoint");
        runner.WriteLines(output, "RunnerChangePoint");
        defender.WriteLines(output, "DefenderChangePoint");

        // Who is tied (0), ahead (1) or behind (2), by at most and at least how much; then the lowest condition, and the least stamina that he must have. A fresh reliever has some 54.
        var pitchers = output.Table("PitcherChangeCondition", 14);
        void Relief(int inning, int lead, int most, int least, int stamina, int[] who) =>
            pitchers.Row(any, any, inning, lead, most, least, 0, stamina, who);
        for (int inning = 9; inning <= 12; inning++)
        {
            Relief(inning, 1, 3, 1, 22, [closer, .. best[..5]]);
            Relief(inning, 0, any, any, 22, [closer, .. best[..5]]);
        }
        // The two best set up a close game. The others share the rest by inning and score, so that nobody pitches every day; the weakest comes when the game is decided.
        Relief(8, 1, 3, any, 42, best);
        Relief(8, 0, any, any, 42, best);
        Relief(7, 1, 3, any, 42, [best[1], best[0], .. best[2..]]);
        Relief(7, 0, any, any, 42, [best[1], best[0], .. best[2..]]);
        for (int inning = 1; inning <= 9; inning++)
        for (int lead = 1; lead <= 2; lead++)
        {
            // Who leads after four innings by more than a run gets the fifth, and with it the win.
            if ((inning, lead) == (fifth, 1))
                continue;
            int turn = inning + 2 * lead;
            Relief(inning, lead, 2, any, 36, [.. TakeTurns(best[2..5], turn), best[1], best[0], best[5]]);
            Relief(inning, lead, any, any, 36, [.. TakeTurns(best[2..], turn), best[1], best[0]]);
        }
        // When nobody is rested enough for this, the man on the mound stays.
        Relief(any, 0, any, any, 16, middle);
        Relief(any, 1, 1, any, 16, middle);
        Relief(any, 2, any, any, 16, middle);
        for (int inning = 1; inning <= 12; inning++)
            if (inning != fifth)
                Relief(inning, 1, any, any, 16, middle);

        // Somebody for his place who is no weaker, rather one who bats from the better side. Below -1, the least that he must be better.
        var batters = output.Table("BatterChangeCondition", 9);
        batters.Row(any, any, 1, 1, 2, 0, any, 0, any);
        batters.Row(any, any, 1, 0, 2, 0, any, 0, any);

        var runners = output.Table("RunnerChangeCondition", 7);
        foreach (int from in new[] { 2, 1, 3 })
            runners.Row(any, any, 1, from, 1, any, any);

        // The corners first, where the bats stand. Not first base: many know it only a little.
        output
            .Table("DefenderChangeCondition", 14)
            .Row(
                any,
                any,
                1,
                1,
                -4,
                any,
                new[] { Place.LF, Place.RF, Place.TB, Place.SB, Place.CF, Place.SS, Place.C, Place.C }.Select(place => (int)place)
            );
    }
}
