/*
 * Times three searches of the market over all cards, without servers, and fails with exit code 1
 * when the slowest median reaches the limit. The tables must be loaded first, since the searches
 * run over them.
 */
using System.Diagnostics;
using Market;
using Server;
using TeamManage;

namespace Bench;

/// <summary>The market's searches over all cards.</summary>
static class MarketSpeed
{
    const double limitMs = 50;

    [Command("market", "name suggestions and searches over all cards")]
    public static int Run(string[] args)
    {
        ServerProcess.LoadTables();
        var market = MarketManager.Inst;
        var byName = new Search.FilterData();
        byName.SetPlayerName("an");
        Console.WriteLine($"{PlayerTBL.all.Count} cards, such as {PlayerTBL.all.Values.First().fullName}");
        double[] times =
        [
            Time("suggestions for two letters", () => Market.Utility.SearchNameListByString("an").Count),
            Time("search by two letters, sorted", () => Find(byName)),
            Time("search without a filter, sorted", () => Find(new())),
        ];
        return times.Max() < limitMs ? 0 : 1;

        // SearchPlayer leaves its result in the market's shared list, so sorting has to follow at
        // once, and both are timed together.
        int Find(Search.FilterData filter)
        {
            market.search.SearchPlayer(filter);
            return Market.Utility.SortCards(market.searchPlayerList, PlayerSortUI.Sort.Overall, false).Count;
        }
    }

    static double Time(string what, Func<int> work)
    {
        int found = 0;
        List<double> times = [];
        // With 21 runs the median is the eleventh, with ten on each side. The first run, slowed by
        // compilation and cold caches, hardly moves it and is printed apart.
        for (int run = 0; run < 21; run++)
        {
            var watch = Stopwatch.StartNew();
            found = work();
            times.Add(watch.Elapsed.TotalMilliseconds);
        }
        double median = times.Order().ElementAt(times.Count / 2);
        Console.WriteLine($"{what}: {found} found, first {times[0]:F1} ms, median {median:F1} ms");
        return median;
    }
}
