using System.Diagnostics;
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>Figures for the speed that the engine promises. Run it by hand, in release, on a machine with nothing else to do.</summary>
static class Program
{
    static int Main()
    {
        Log.enabled = false;
        Log.written += (level, text) => { if (level == LogLevel.Error) Console.Error.WriteLine(text); };
        Host.platform = new HeadlessPlatform();
        IdleFrame();
        RowCopies();
        ModelSpeed.Run();
        return Screen();
    }

    public static void Report(string what, double value, string unit, double limit) =>
        Console.WriteLine(FormattableString.Invariant($"{what,-52}{value,8:0.000} {unit,-3} {(limit > 0 ? value < limit ? $"(under {limit})" : $"TOO SLOW (should be under {limit})" : "")}"));

    public static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);

    static void IdleFrame()
    {
        World.Clear();
        Controls.Screen(2000, 800);
        for (int i = 0; i < 500; i++) World.Step(0.016f);
        var times = new List<double>();
        long before = GC.GetAllocatedBytesForCurrentThread();
        times.Capacity = 1000;
        long lists = GC.GetAllocatedBytesForCurrentThread() - before;
        for (int i = 0; i < 1000; i++)
        {
            long start = Stopwatch.GetTimestamp();
            World.Step(0.016f);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        long allocated = GC.GetAllocatedBytesForCurrentThread() - before - lists;
        Report("idle headless frame of 2,000 objects", Median(times), "ms", 0.5);
        Report("  allocated in each", allocated / 1000.0, "B", 0.5);
    }

    static void RowCopies()
    {
        World.Clear();
        var parent = Controls.Canvas();
        if (Assets.Load<GameObject>("UIs/Frame/StandingsRow") is not { } row) return;
        var times = new List<double>();
        int objects = 0;
        for (int n = 0; n < 60; n++)
        {
            long start = Stopwatch.GetTimestamp();
            var copies = new GameObject[200];
            for (int i = 0; i < 200; i++) copies[i] = row.Copy(parent);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            objects = copies[0].GetAllInChildren<Transform>().Count;
            foreach (var copy in copies) copy.DestroyNow();
        }
        Report($"200 copies of a row layout of {objects} objects", Median(times), "ms", 5);
        Report("  the quickest, when nobody else uses the machine", times.Min(), "ms", 0);
    }

    static int Screen()
    {
        World.Clear();
        using var window = GameWindow.Open("Pennant", 1280, 720, out string? problem);
        if (window == null)
        {
            Console.WriteLine(problem);
            return 2;
        }
        var screen = Controls.Screen(500, 200);
        var first = screen.GetInChildren<Image>()!.rectTransform;
        List<double> full = [], empty = [], painting = [];
        // The two take turns, so that whatever else the machine does slows both.
        for (int round = 0; round < 40; round++)
        {
            screen.gameObject.SetActive(round % 2 == 0);
            for (int i = 0; i < 25; i++)
            {
                first.anchoredPosition += new Vector2(i % 2 * 2 - 1, 0);
                long start = Stopwatch.GetTimestamp();
                window.Frame(0.016f);
                if (i >= 5) (round % 2 == 0 ? full : empty).Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                if (i >= 5 && round % 2 == 0) painting.Add(window.paintTime);
            }
        }
        Report("frame of 500 controls with 200 texts, software GL", Median(full), "ms", 8);
        Report("  the quickest, when nobody else uses the machine", full.Min(), "ms", 0);
        Report("  of that on the game's side", Median(painting), "ms", 0);
        Report("frame of an empty window", Median(empty), "ms", 0);
        CardList.Run(window);
        return 0;
    }
}
