/*
 * Drives the real window through lists of cards, single cards and club lobbies, and reports memory
 * before the tour and after each round. Scroll, OpenAll and VisitClubs change what is shown and
 * call the Frame function they are given, which draws and takes the times. Whatever they open they
 * destroy again, so that the reports in the lobby can be compared.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using MainMenu;

namespace Bench;

/// <summary>What the game holds after a long look around: every card in every size and language, and the lobby of every club. Run it as "memory".</summary>
static class MemoryTour
{
    const double limit = 500;
    /// <summary>
    /// The first round also pays for what is loaded once; growth from the first report to the
    /// second shows what is kept beyond that.
    /// </summary>
    const int rounds = 2;
    /// <summary>
    /// Part of a row's height per frame: rows of 86 move by 34.4, so new rows come into view
    /// gradually.
    /// </summary>
    const float rowsInFrame = 0.4f;
    static readonly (string layout, Vector2 cell, int perRow)[] sizes =
    [
        ("PlayerCard_Mini", new(70, 86), 17),
        ("PlayerCard_Small", new(124, 128), 10),
        ("PlayerCard_Large", new(240, 310), 5),
    ];

    public static void Run(GameWindow window)
    {
        PlayerBase[] cards = [.. PlayerTBL.all.Values.Select(static p => new PlayerBase(p.cardTID))];
        Report(window, "in the lobby");
        for (int round = 1; round <= rounds; round++)
        {
            List<double> times = [],
                work = [];
            // Takes two times for a frame: the thread's processor time in work, and the time by
            // the clock, waiting included, in times.
            void Frame()
            {
                World.Touch();
                long start = Stopwatch.GetTimestamp();
                double worked = ThreadClock.milliseconds;
                window.Frame(1 / 60f);
                work.Add(ThreadClock.milliseconds - worked);
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            foreach (var language in Enum.GetValues<Option.Language.Type>())
            {
                // Max only marks the end of the enum.
                if (language == Option.Language.Type.Max)
                    continue;
                Option.Language.system = Option.Language.player = language;
                // The large cards are listed in English only; the other languages get the first
                // two sizes.
                foreach (var (layout, cell, perRow) in language == Option.Language.Type.ENG ? sizes : sizes[..2])
                    Scroll(layout, cell, perRow, cards, Frame);
            }
            Option.Language.system = Option.Language.player = Option.Language.Type.ENG;
            // Printed before OpenAll and VisitClubs, which add their own frames to the same lists.
            // Of 1000 sorted times, the one at 500 is the middle and the one at 990 leaves out the
            // slowest hundredth.
            Console.WriteLine(
                FormattableString.Invariant(
                    $"round {round}: {times.Count} frames of the lists, {times.Order().ElementAt(times.Count / 2):0.0} ms in the middle, {times.Order().ElementAt(times.Count * 99 / 100):0.0} ms but for one in a hundred, {times.Max():0.0} ms the longest, {times.Count(static t => t > 50)} over 50 ms"
                )
            );
            Console.WriteLine(
                FormattableString.Invariant(
                    $"  the game's own work in them: {Program.Median(work):0.0} ms in the middle, {work.Max():0.0} ms the longest, {work.Count(static t => t > 50)} over 50 ms"
                )
            );
            OpenAll(cards, Frame);
            VisitClubs(Frame);
            // As long as it takes to forget what is no longer shown.
            for (int i = 0; i < 400; i++)
                Frame();
            Report(window, $"in the lobby after round {round}");
        }
    }

    /// <summary>
    /// The high sorting order puts the lists and cards in front of the lobby, which stays open
    /// behind them.
    /// </summary>
    static Transform Canvas()
    {
        var canvas = Controls.Canvas();
        canvas.gameObject.GetComponent<Canvas>()!.sortingOrder = 30000;
        return canvas;
    }

    static void Scroll(string layout, Vector2 cell, int perRow, PlayerBase[] cards, Action frame)
    {
        var canvas = Canvas();
        var content = CardList.Open(canvas, layout, cell, perRow, cards.Length, cards);
        frame();
        for (float at = 0; at < content.rect.height; at += cell.Y * rowsInFrame)
        {
            content.anchoredPosition = new(0, at);
            frame();
        }
        canvas.gameObject.Destroy();
        frame();
    }

    /// <summary>Each card by itself, as large as the window has room for.</summary>
    static void OpenAll(PlayerBase[] cards, Action frame)
    {
        // One card object is filled again for every player, so this exercises the pictures and
        // texts and not the building of cards.
        var canvas = Canvas();
        var opened = Assets.Load<GameObject>("UIs/PlayerCard/PlayerCard_Large")!.Copy(canvas);
        opened.transform.localScale = new(2);
        var card = opened.GetComponent<PlayerCard_Small>()!;
        foreach (var player in cards)
        {
            card.SetPlayer(player);
            frame();
        }
        canvas.gameObject.Destroy();
        frame();
    }

    /// <summary>The lobby in the colours of each club, with its best batter.</summary>
    static void VisitClubs(Action frame)
    {
        var lobby = World.FindAll<MainMenuSceneUI>().First();
        foreach (var club in PlayerTBL.all.Values.GroupBy(static p => p.teamTID))
        {
            // Pitchers are left out first, so a club with nobody else gives null and is skipped
            // below.
            var star = club.Where(static p => !PlayerDefinePositionIdTBL.IsPitcher(p.mainposition))
                .MaxBy(static p => new PlayerBase(p.cardTID).overall);
            if (TeamInfoTBL.GetData(club.Key) is not { } team || star == null)
                continue;
            lobby.unit_TeamUI.Apply(team);
            lobby.jersey.Apply(star, team);
            UIUtil.SetRawImage(lobby.texture_Player, Portraits.GetBack(star));
            for (int i = 0; i < 5; i++)
                frame();
        }
        // The loop leaves the last club's look in place, so the lobby is refreshed before memory
        // is reported.
        lobby.RefreshTeamUI();
    }

    static void Report(GameWindow window, string when)
    {
        // The second collection frees objects that the first one could only hand to their
        // finalizers.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        using var self = Process.GetCurrentProcess();
        var heap = GC.GetGCMemoryInfo();
        // Bytes to MB, at 1024 times 1024. Only the first figure is reported against the limit;
        // the others pass 0.
        double all = self.WorkingSet64 / 1048576.0,
            kept = GC.GetTotalMemory(false) / 1048576.0,
            heaps = heap.TotalCommittedBytes / 1048576.0;
        Program.Report($"memory {when}", all, "MB", limit);
        Program.Report("  objects", kept, "MB", 0);
        Program.Report("  room for objects", heaps, "MB", 0);
        Program.Report("  pictures on the graphics side", window.textureBytes / 1048576.0, "MB", 0);
        // The room for objects already includes the objects, so they aren't subtracted again. It
        // is an estimate, because committed memory need not be in the working set: 400 in all,
        // with 120 of heap and 80 of pictures, leaves 200.
        Program.Report("  everything else", all - heaps - window.textureBytes / 1048576.0, "MB", 0);
    }
}
