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
        scrolledFrames = 300;
    const float unitsInFrame = 30;

    static TeamManageSceneUI? sceneUI => (AppScene.scene as TeamManageScene)?.sceneUI;

    [Command("team", "with a full inventory: opening each page, sorting, the automatic line-ups and scrolling")]
    public static int Run(string[] args) => StartSpeed.InLobby(static window => new TeamSpeed(window).Measure());

    void Measure()
    {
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
        foreach (var key in inventory.sortUI.playerItems)
            Report($"sorting by {key.type}", key.OnClick, static () => { });
        Scroll(inventory.list.scroll);
    }

    static void FillInventory()
    {
        const int firstUID = 1_000_000;
        var players = UserInfo.Inst.team.players;
        int room = ManageInventoryTBL.Find(static row => row.addInvenValue == 0)!.currCount;
        foreach (var (i, row) in PlayerTBL.all.Values.Take(room - players.GetPlayers().Count).Index())
            players.BuildCard(firstUID + i, row.cardTID)!.SetEnchant(i % 11);
        Console.WriteLine($"{players.GetPlayers().Count} cards");
    }

    static void Open(Page page) => sceneUI!.OnChange((int)page);

    static T Shown<T>()
        where T : UIBase => World.FindAll<T>().First();

    /// <summary>From the click to the end of the frame that shows its result.</summary>
    void Report(string what, Action click, Action undo)
    {
        List<double> times = [];
        for (int i = 0; i < repeats; i++)
        {
            long start = Stopwatch.GetTimestamp();
            click();
            Frame();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            Settle();
            undo();
            Settle();
        }
        Program.Report(what, Program.Median(times), "ms", actionLimit);
        Program.Report("  the first time", times[0], "ms", actionLimit);
    }

    void Scroll(RecyclingListView list)
    {
        var content = list.GetComponent<ScrollRect>()!.content!;
        List<double> frames = [];
        for (int i = 0; i < scrolledFrames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            list.VerticalNormalizedPosition = 1 - i * unitsInFrame / content.height % 1;
            Frame();
            frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Program.Report("a frame while the inventory scrolls", Program.Median(frames), "ms", frameLimit);
        Program.Report("  but for one in twenty", frames.Order().ElementAt(frames.Count * 19 / 20), "ms", frameLimit);
    }

    void Frame() => window.Frame(1 / 60f);

    void Settle()
    {
        for (int i = 0; i < 20; i++)
        {
            Frame();
            Thread.Sleep(2);
        }
    }
}
