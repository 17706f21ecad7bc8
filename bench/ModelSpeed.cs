using System.Diagnostics;

namespace Bench;

/// <summary>How long the data of cards takes: `dotnet run --project bench -c Release -- model`.</summary>
static class ModelSpeed
{
    public static void Run()
    {
        TableRegister.OnMatchTBLs();
        TableRegister.OnCommonTBLs();
        TableRegister.OnPlayerTBLs();
        Engine.Log.enabled = false;
        TableManager.Inst.Initialize(false);
        var cards = PlayerTBL.all.Values.Take(900).Select((row, i) => Grown(i + 1, row.cardTID)).ToList();
        List<PlayerBase> batters = [.. cards.Where(c => !c.isPitcher).Take(500)], pitchers = [.. cards.Where(c => c.isPitcher)];

        const int reads = 10_000_000;
        var card = pitchers[0];
        card.SetPlayMatch(true);
        long sum = 0;
        Say("a stat read", "ns", 1e9 / reads, () =>
        {
            for (int i = 0; i < reads; i++) sum += card.GetStat((PlayerStat)(i % 6));
        });
        Say("an overall read", "ns", 1e9 / reads, () =>
        {
            for (int i = 0; i < reads; i++) sum += card.overall;
        });
        Say($"a line-up from {batters.Count} cards", "ms", 1e3 / 20, () =>
        {
            for (int i = 0; i < 20; i++) sum += Lineup.OptimizerUtility.BatterOptimize(batters, null, true)!.Count;
        });
        Say($"a staff from {pitchers.Count} cards", "ms", 1e3 / 20, () =>
        {
            for (int i = 0; i < 20; i++) sum += Lineup.OptimizerUtility.PitcherOptimize(pitchers)!.Count;
        });
    }

    static PlayerBase Grown(long uID, int tID)
    {
        var card = Factory.Player.BuildNewCard(uID, tID);
        card.SetEnchant((int)(uID % 11));
        card.SetTrainingStepValue(1, PlayerBase.Training.State.Good, [1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1]);
        return card;
    }

    static void Say(string what, string unit, double scale, Action action)
    {
        double best = double.MaxValue;
        long bytes = 0;
        for (int run = 0; run < 5; run++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            action();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Console.WriteLine($"{what}: {best * scale:f2} {unit}, {bytes} bytes in all");
    }
}
