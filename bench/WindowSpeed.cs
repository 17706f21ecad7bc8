/*
 * Measures frames of the real window with a scene shown and with it hidden, in turns. Run builds a
 * screen of controls and then a park, and hands each to Compare with two actions: one that
 * switches the scene on or off, and one that changes something before each frame. CardList gets
 * the same window at the end.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>Frames of the real window, each beside those of an empty one.</summary>
static class WindowSpeed
{
    /// <summary>
    /// Half of the rounds show the scene. Without the first 5 frames of each, 20 rounds of 20
    /// frames make 400 times for either side.
    /// </summary>
    const int rounds = 40,
        framesEach = 25;

    public static int Run()
    {
        World.Clear();
        using var window = GameWindow.Open("Pennant", 1280, 720, out string? problem);
        if (window == null)
        {
            Console.WriteLine(problem);
            return GameWindow.noWindow;
        }
        var screen = Controls.Screen(500, 200);
        var moving = screen.GetInChildren<Image>()!.rectTransform;
        // The last action moves one control by -1 in even frames and by +1 in odd ones, so each
        // frame has something new to draw.
        Compare(
            window,
            "500 controls with 200 texts",
            8,
            screen.gameObject.SetActive,
            i => moving.anchoredPosition += new Vector2(i % 2 * 2 - 1, 0)
        );
        // Nothing moves this time, but the window forgets its picture before each frame.
        Compare(window, "the same, all of it drawn anew", 8, screen.gameObject.SetActive, _ => window.Forget());

        World.Clear();
        Park.Build();
        Controls.Screen(40, 40);
        var effects = new GameObject("Effects").AddComponent<PostEffects>();
        // A copy, taken once all is built, so that the hidden objects can be switched on again.
        // The camera and the effects are among them and go off in the empty rounds too.
        var all = World.rootObjects.ToArray();
        var camera = all.First(o => o.name == "Camera").transform;
        foreach (bool hasEffects in new[] { false, true })
        {
            effects.bloom = effects.grading = hasEffects;
            Compare(
                window,
                $"a park with 15 people behind 40 controls{(hasEffects ? ", effects" : "")}",
                12,
                on =>
                {
                    foreach (var o in all)
                        o.SetActive(on);
                },
                i => camera.position += new Vector3(i % 2 * 0.2f - 0.1f, 0, 0)
            );
        }
        CardList.Run(window);
        return 0;
    }

    public static void Compare(GameWindow window, string what, double limit, Action<bool> show, Action<int> change)
    {
        List<double> full = [],
            empty = [],
            painting = [];
        using var self = Process.GetCurrentProcess();
        double work = 0;
        // The two take turns, so that whatever else the machine does slows both.
        for (int round = 0; round < rounds; round++)
        {
            bool isFull = round % 2 == 0;
            show(isFull);
            self.Refresh();
            var worked = self.TotalProcessorTime;
            for (int i = 0; i < framesEach; i++)
            {
                change(i);
                World.Touch();
                long start = Stopwatch.GetTimestamp();
                window.Frame(0.016f);
                // The first frames after a switch also bear the cost of showing or hiding, so they
                // don't count.
                if (i < 5)
                    continue;
                (isFull ? full : empty).Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                if (isFull)
                    painting.Add(window.paintTime);
            }
            self.Refresh();
            if (isFull)
                work += (self.TotalProcessorTime - worked).TotalMilliseconds;
        }
        Program.Report($"frame of {what}", Program.Median(full), "ms", limit);
        Program.Report("  the quickest, when nobody else uses the machine", full.Min(), "ms", 0);
        Program.Report("  of that on the game's side", Program.Median(painting), "ms", 0);
        // The processor time covers whole rounds, with the 5 frames left out above, so it is
        // divided by 20 * 25 = 500 frames and not by 400.
        Program.Report("  work of all processors for it", work / (rounds / 2 * framesEach), "ms", 0);
        Program.Report("  an empty window at the same time", Program.Median(empty), "ms", 0);
    }
}
