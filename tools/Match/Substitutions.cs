using static BatterChangePointDataType;
using static DefenderChangePointDataType;
using static PitcherChangePointDataType;
using static RunnerChangePointDataType;

namespace Tools;

/// <summary>When the computer changes players, and for whom. Points add up to a chance in percent, asked at every batter.</summary>
sealed class Substitutions : Topic
{
    const int any = -1;

    static readonly Sheet<PitcherChangePointDataType> pitcher = new()
    {
        // A starter comes to the first sum after five innings with three runs, a reliever after his inning.
        { P_ChangePoint_SP, P_ChangePoint_CP, 18, 76, 32 },
        { P_ChangePoint_Fatigue, P_ChangePoint_HR, 0, 8, 0.5, -2, 8, 2, 4 },
        // Late and close: inning, runs apart, points.
        { P_ChangePoint_Inn1, P_ChangePoint_Inn3Point, 9, 3, 28, 8, 3, 12, 7, 3, 6 },
        { P_ChangePoint_1BaseRunner, P_ChangePoint_3BaseRunner, 2, 4, 4 },
        { P_ChangePoint_ChangePoint1, P_ChangePoint_ChangeProtage3, 85, 100, 115, 12, 40, 90 },
    };

    static readonly Sheet<BatterChangePointDataType> batter = new()
    {
        { B_ChangePoint_Inn1, B_ChangePoint_Inn3Point, 7, 8, 8, 14, 9, 20 },
        // Two, three, four times up without a hit; each strikeout; his condition from the best to the worst.
        { B_ChangePoint_AB1, B_ChangePoint_AB3Point, 2, 4, 3, 12, 4, 18 },
        { B_ChangePoint_SO, 4 },
        { B_ChangePoint_Cond0, B_ChangePoint_Cond4, -6, -3, 0, 6, 12 },
        { B_ChangePoint_ChangePoint1, B_ChangePoint_ChangeProtage3, 30, 40, 50, 4, 12, 25 },
    };

    static readonly Sheet<RunnerChangePointDataType> runner = new()
    {
        // Only in the last two innings of a game that one run decides: inning, runs apart, points.
        { R_ChangePoint_Inn1, R_ChangePoint_Inn4Point, 8, 0, 15, 8, 1, 18, 9, 0, 28, 9, 1, 30 },
        { R_ChangePoint_1BRunner, R_ChangePoint_3BRunner, 5, 14, 0 },
        { R_ChangePoint_ChangePoint1, R_ChangePoint_ChangeProtage3, 25, 40, 46, 4, 15, 30 },
    };

    static readonly Sheet<DefenderChangePointDataType> defender = new()
    {
        // Inning, the lead to be held, chance, most players.
        { D_ChangePoint_Inn1, D_ChangePoint_Inn3PlayerCount, 8, 1, 6, 1, 8, 2, 5, 1, 9, 1, 25, 2 },
        { D_ChangePoint_Inn4, D_ChangePoint_Inn6PlayerCount, 9, 2, 20, 2, 9, 3, 15, 2, 9, 4, 10, 2 },
    };

    // Places in the staff are counted from the fifth starter: six relievers from 1, the closer 7.
    const int closer = 7;
    static readonly int[] best = [1, 2, 3, 4, 5, 6],
        middle = [2, 1, 5, 4, 3, 6],
        last = [6, 5, 4, 3, 2, 1];

    public override void Write(Output output)
    {
        pitcher.WriteLines(output, "PitcherChangePoint");
        batter.WriteLines(output, "BatterChangePoint");
        runner.WriteLines(output, "RunnerChangePoint");
        defender.WriteLines(output, "DefenderChangePoint");

        // Who is tied (0), ahead (1) or behind (2), by at most and at least how much; then the lowest condition and stamina.
        var pitchers = output.Table("PitcherChangeCondition", 14);
        void Relief(int inning, int lead, int most, int least, int stamina, int[] who) =>
            pitchers.Row(any, any, inning, lead, most, least, 0, stamina, who);
        for (int inning = 9; inning <= 12; inning++)
        {
            Relief(inning, 1, 3, 1, 25, [closer, .. best[..5]]);
            Relief(inning, 0, any, any, 25, [closer, .. best[..5]]);
        }
        // The two best set up a close game. The others share the rest by inning and score, so that nobody pitches every day.
        Relief(8, 1, 3, any, 62, best);
        Relief(8, 0, any, any, 62, best);
        Relief(7, 1, 3, any, 62, [2, 1, .. best[2..]]);
        Relief(7, 0, any, any, 62, [2, 1, .. best[2..]]);
        for (int inning = 1; inning <= 9; inning++)
        for (int lead = 1; lead <= 2; lead++)
            Relief(inning, lead, any, any, 45, [.. Enumerable.Range(inning + 2 * lead, 4).Select(turn => 3 + turn % 4), 2, 1]);
        Relief(any, any, any, any, 20, middle);
        Relief(any, any, any, any, any, last);

        // Somebody for his place who bats from the better side may be a little weaker; otherwise he must be as good.
        var batters = output.Table("BatterChangeCondition", 9);
        batters.Row(any, any, 1, 1, 2, 4, any, 8, any);
        batters.Row(any, any, 1, 0, 2, 0, any, 4, any);

        var runners = output.Table("RunnerChangeCondition", 7);
        foreach (int from in new[] { 2, 1, 3 })
            runners.Row(any, any, 1, from, 1, any, any);

        // The corners first, where the bats stand.
        output
            .Table("DefenderChangeCondition", 14)
            .Row(
                any,
                any,
                1,
                1,
                0,
                any,
                new[] { Place.LF, Place.FB, Place.RF, Place.TB, Place.SB, Place.CF, Place.SS, Place.C }.Select(place => (int)place)
            );
    }
}
