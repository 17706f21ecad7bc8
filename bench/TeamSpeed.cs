using System.Diagnostics;
using TeamManage;

namespace Bench;

/// <summary>The work behind the pages of team management, with a full inventory.</summary>
static class TeamSpeed
{
    [Command("team", "sorting a full inventory, and the automatic line-ups")]
    public static int Run(string[] args)
    {
        ModelSpeed.LoadTables();
        ManageInventoryTBL.Inst.Initialize(false);
        int room = ManageInventoryTBL.Find(row => row.addInvenValue == 0)!.currCount;
        var cards = PlayerTBL.all.Values.Take(room).Select((row, i) => Factory.Player.BuildNewCard(i + 1, row.cardTID)).ToList();
        Console.WriteLine($"{cards.Count} cards");
        foreach (var key in new[] { PlayerSortUI.Sort.Overall, PlayerSortUI.Sort.Position, PlayerSortUI.Sort.Grade })
            Time($"sort by {key}", () => PlayerSortUI.GetSortPlayers([.. cards], key, false));
        Time("automatic batters", () => Lineup.OptimizerUtility.BatterOptimize(cards.FindAll(card => !card.isPitcher), null, true));
        Time("automatic staff", () => Lineup.OptimizerUtility.PitcherOptimize(cards.FindAll(card => card.isPitcher)));
        return 0;
    }

    static void Time(string what, Action work)
    {
        var watch = Stopwatch.StartNew();
        work();
        Console.WriteLine($"{what}: {watch.Elapsed.TotalMilliseconds:F1} ms");
    }
}
