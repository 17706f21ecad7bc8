/*
 * Measures what a click costs in the pages of team management, up to the end of the frame after
 * it. Run gets a window in the lobby of a new team from StartSpeed.InLobby, and Measure fills the
 * inventory there and goes from page to page. All figures come from CostOf, which does one change
 * and draws one frame. Clicks are repeated and undone with pauses between them, while scrolling is
 * measured frame by frame.
 */
using System.Diagnostics;
using Engine;
using TeamManage;
using Page = TeamManage.SceneType;

namespace Bench;

/// <summary>The pages of team management in the real window. The inventory is filled on the client's side only.</summary>
sealed class TeamSpeed(GameWindow window)
{
    const double actionLimit = 100,
        frameLimit = 16.7;
    const int repeats = 5,
        scrolledFrames = 300,
        faceSize = 82;
    const float unitsInFrame = 30;

    /// <summary>In milliseconds: the work of the game's thread, that of all threads, and the time that has passed.</summary>
    readonly record struct Cost(double work, double allWork, double passed);

    /// <summary>
    /// Looked up anew at each use, and null until the team's scene is the current one, which
    /// Measure waits for.
    /// </summary>
    static TeamManageSceneUI? sceneUI => (AppScene.scene as TeamManageScene)?.sceneUI;

    [Command("team", "with a full inventory: opening each page, sorting, the automatic line-ups and scrolling")]
    public static int Run(string[] args) => StartSpeed.InLobby(static window => new TeamSpeed(window).Measure());

    void Measure()
    {
        MeasureFaces();
        FillInventory();
        AppMove.Action(ContentsID._11002_PitcherLineup);
        while (sceneUI == null)
            Frame();
        Settle();
        Page[] pages =
        [
            Page.BatterLineup,
            Page.PlayerInven,
            Page.PlayerEnchant,
            Page.PlayerTrade,
            Page.PlayerTraining,
            Page.TeamDeck,
            Page.PlayerPotential,
        ];
        foreach (var page in pages)
            Report($"opening {page}", () => Open(page), () => Open(Page.PitcherLineup));

        Report("automatic staff", () => Shown<PitcherLineupSceneUI>().OnClickAutoLineup(), () => sceneUI.Shuts());
        Open(Page.BatterLineup);
        Report("automatic batters", () => Shown<BatterLineupSceneUI>().OnClickAutoLineup(), () => sceneUI.Shuts());

        Open(Page.PlayerInven);
        var inventory = Shown<PlayerInvenSceneUI>();
        // Nothing is undone here: the next click meets the order that the last one left.
        foreach (var key in inventory.sortUI.playerItems)
            Report($"sorting by {key.type}", key.OnClick, static () => { });
        Scroll(inventory.list.scroll);
    }

    /// <summary>The faces of 25 men of one team after the other: composed, and painted for small cards on all threads, as the window does.</summary>
    void MeasureFaces()
    {
        var teams = PlayerTBL.all.Values.DistinctBy(static card => card.uPlayerID).GroupBy(static card => card.teamTID);
        // ToList runs the measurements once, for both reports. The grouping is finished before the
        // first CostOf starts its clock, so it isn't part of a cost.
        var costs = teams.Select(team => CostOf(() => Paint(team.Take(25)))).ToList();
        Report("25 faces of a team", costs, Program.Median, actionLimit);
        Report("  of the first team", costs, static times => times[0], actionLimit);

        // ToArray fetches the portraits on the calling thread; only the painting is spread over
        // several. A missing face or image is skipped.
        static void Paint(IEnumerable<PlayerData> cards) =>
            Parallel.ForEach(cards.Select(Portraits.Get).ToArray(), static face => face?.image?.Paint(faceSize, faceSize));
    }

    static void FillInventory()
    {
        const int firstUID = 1_000_000;
        var players = UserInfo.Inst.team.players;
        int room = ManageInventoryTBL.Find(static row => row.addInvenValue == 0)!.currCount;
        // Fills up to the count of the row without added places. With room for 200 and 25 cards
        // there, 175 are built, numbered from 1,000,000 to 1,000,174. Their enchant levels go
        // round from 0 to 10, so the cards differ when sorted.
        foreach (var (i, row) in PlayerTBL.all.Values.Take(room - players.GetPlayers().Count).Index())
            players.BuildCard(firstUID + i, row.cardTID)!.SetEnchant(i % 11);
        Console.WriteLine($"{players.GetPlayers().Count} cards");
    }

    static void Open(Page page) => sceneUI!.OnChange((int)page);

    /// <summary>
    /// Throws when no such page is there, so Open has to come first.
    /// </summary>
    static T Shown<T>()
        where T : UIBase => World.FindAll<T>().First();

    /// <summary>From the click to the end of the frame that shows its result.</summary>
    void Report(string what, Action click, Action undo)
    {
        List<Cost> costs = [];
        for (int i = 0; i < repeats; i++)
        {
            // Only the click and its frame are measured. Settling and undoing stay outside, so
            // that what one click leaves running isn't charged to the next.
            costs.Add(CostOf(click));
            Settle();
            undo();
            Settle();
        }
        Report(what, costs, Program.Median, actionLimit);
        Report("  the first time", costs, static times => times[0], actionLimit);
    }

    void Scroll(RecyclingListView list)
    {
        var content = list.GetComponent<ScrollRect>()!.content!;
        List<Cost> frames = [];
        // Goes down from 1 by 30 units a frame and starts over at the end. With a content height
        // of 6000, frame 100 stands at 0.5 and frame 200 at 1 again.
        for (int i = 0; i < scrolledFrames; i++)
            frames.Add(CostOf(() => list.VerticalNormalizedPosition = 1 - i * unitsInFrame / content.height % 1));
        Report("a frame while the inventory scrolls", frames, Program.Median, frameLimit);
        // Of 300 sorted times this takes the one at index 285, so 14 stand above it.
        Report("  but for one in twenty", frames, static times => times.Order().ElementAt(times.Count * 19 / 20), frameLimit);
    }

    /// <summary>
    /// Has to run on the thread that draws, since ThreadClock counts the calling thread. The work
    /// of all threads can exceed the time passed; that of this thread falls short of it while it
    /// waits.
    /// </summary>
    Cost CostOf(Action change)
    {
        long start = Stopwatch.GetTimestamp();
        double worked = ThreadClock.milliseconds;
        var allWorked = Environment.CpuUsage.TotalTime;
        change();
        Frame();
        return new(
            ThreadClock.milliseconds - worked,
            (Environment.CpuUsage.TotalTime - allWorked).TotalMilliseconds,
            Stopwatch.GetElapsedTime(start).TotalMilliseconds
        );
    }

    /// <summary>The limit is held against the game's own work, since the time that passes depends on who else uses the machine.</summary>
    static void Report(string what, List<Cost> costs, Func<List<double>, double> pick, double limit)
    {
        Program.Report(what, Of(static cost => cost.work), "ms", limit);
        Console.WriteLine($"    {Of(static cost => cost.allWork):0} ms on all threads, {Of(static cost => cost.passed):0} ms by the clock");

        // Each figure is picked by itself, so the medians printed together can stem from different
        // repeats. ConvertAll keeps the order, on which times[0] as the first time relies.
        double Of(Converter<Cost, double> figure) => pick(costs.ConvertAll(figure));
    }

    void Frame() => window.Frame(1 / 60f);

    /// <summary>
    /// A third of a second in the game's time, and at least 40 ms of real time for work on other
    /// threads.
    /// </summary>
    void Settle()
    {
        for (int i = 0; i < 20; i++)
        {
            Frame();
            Thread.Sleep(2);
        }
    }
}
