/*
 * Builds up to 900 cards from the tables, then times reading a stat, reading the overall and
 * proposing line-up and staff. Say runs each job five times and reports the best. The tables must
 * be loaded before the first card is built.
 */
using System.Diagnostics;
using Server;

namespace Bench;

/// <summary>Cards with their stats, and what is worked out from all of them.</summary>
static class ModelSpeed
{
    public static void Run()
    {
        ServerProcess.LoadTables();
        var cards = PlayerTBL.all.Values.Take(900).Select((row, i) => Grown(i + 1, row.cardTID)).ToList();
        List<PlayerBase> batters = [.. cards.Where(c => !c.isPitcher).Take(500)],
            pitchers = [.. cards.Where(c => c.isPitcher)];

        const int reads = 10_000_000;
        var card = pitchers[0];
        card.SetPlayMatch(true);
        // Collects the results of all jobs, so that the reads aren't dropped as unused.
        long sum = 0;
        // The scale turns seconds for the whole loop into nanoseconds for one read: 0.2 s for ten
        // million is 20 ns.
        Say(
            "stat of a card, after the first reading",
            "ns",
            1e9 / reads,
            50,
            () =>
            {
                for (int i = 0; i < reads; i++)
                    sum += card.GetStat((PlayerStat)(i % 6));
            }
        );
        Say(
            "its overall",
            "ns",
            1e9 / reads,
            50,
            () =>
            {
                for (int i = 0; i < reads; i++)
                    sum += card.overall;
            }
        );
        // Here the scale gives milliseconds for one of 20 proposals, so 0.06 s becomes 3 ms.
        Say(
            $"line-up proposed from {batters.Count} cards",
            "ms",
            1e3 / 20,
            5,
            () =>
            {
                for (int i = 0; i < 20; i++)
                    sum += Lineup.OptimizerUtility.BatterOptimize(batters, null, true)!.Count;
            }
        );
        Say(
            $"staff proposed from {pitchers.Count} cards",
            "ms",
            1e3 / 20,
            5,
            () =>
            {
                for (int i = 0; i < 20; i++)
                    sum += Lineup.OptimizerUtility.PitcherOptimize(pitchers)!.Count;
            }
        );
    }

    static PlayerBase Grown(long uID, int tID)
    {
        var card = Factory.Player.BuildNewCard(uID, tID);
        // Levels run from 0 to 10 by card number, so the cards differ but are the same in every
        // run.
        card.SetEnchant((int)(uID % 11));
        card.SetTrainingStepValue(1, PlayerBase.Training.State.Good, [1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1]);
        return card;
    }

    static void Say(string what, string unit, double scale, double limit, Action action)
    {
        double best = double.MaxValue;
        long bytes = 0;
        for (int run = 0; run < 5; run++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(),
                start = Stopwatch.GetTimestamp();
            action();
            // Disturbances only make a run longer, so the shortest is the nearest to the true
            // cost.
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
            // Overwritten each time, so the last run counts and what the first one allocates just
            // once is left out.
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Program.Report(what, best * scale, unit, limit);
        if (unit == "ns")
            Program.Report("  allocated by ten million", bytes, "B", 1);
    }
}
