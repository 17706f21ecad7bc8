using System.Diagnostics;
using Engine;
using Match;

namespace Bench.Matches;

/// <summary>What a match costs in the window: its loading, its frames at each quality, and the memory that many matches leave.</summary>
static class MatchFrames
{
    const float frameTime = 1 / 60f;
    const int usualMatches = 20,
        stillFrames = 200;

    /// <summary>Of a match that is played for its memory, one frame in so many is drawn.</summary>
    const int drawnOneIn = 40;

    static double workMs => Environment.CpuUsage.TotalTime.TotalMilliseconds;

    [Command("match-frames", "[MATCHES]: plays an inning in the window, then so many matches; prints loading, frame times and memory")]
    static int Run(string[] args) =>
        MatchWindow.Run(window =>
        {
            // The lobby has done this before any match.
            AppMaster.Checking();
            PlayInning(window);
            PlayMatches(window, args.Length > 1 ? int.Parse(args[1]) : usualMatches);
        });

    static void Print(string name, double value) => Console.WriteLine(FormattableString.Invariant($"{name} {value:0.##}"));

    static void PlayInning(GameWindow window)
    {
        List<double> times = [];
        using var stage = Load(window, 1, "load", seconds => times.Add(Timed(() => window.Frame(seconds))));
        stage.frameTime = frameTime;
        times.Clear();
        double worked = workMs;
        stage.RunUntil(() => stage.match.gameInfo.inning > 1 && stage.state == GameStateType.ThrowStart);
        Print("frames", times.Count);
        Print("ms-median", Program.Median(times));
        Print("ms-99", times.Order().ElementAt(times.Count * 99 / 100));
        Print("ms-longest", times.Max());
        Print("cpu-ms", (workMs - worked) / times.Count);

        DrawStill(window, "still");
        Option.Graphic.isBloom = Option.Graphic.isLUT = false;
        DrawStill(window, "still-no-effects");
        Option.Graphic.isBloom = Option.Graphic.isLUT = true;
        foreach (var quality in new[] { Option.Graphic.Quality.Middle, Option.Graphic.Quality.Low })
        {
            Option.Graphic.quality = quality;
            DrawStill(window, $"still-{quality}".ToLowerInvariant());
        }
        Option.Graphic.quality = Option.Graphic.Quality.High;
    }

    /// <summary>Behind the loading page, to the first picture of the match. The page is drawn no more often than the game would draw it.</summary>
    static MatchStage Load(GameWindow window, int seed, string name, Action<float> runFrame)
    {
        var (clock, worked) = (Stopwatch.StartNew(), workMs);
        var pace = Stopwatch.StartNew();
        GameLoadingPageUI.Open();
        var stage = MatchWindow.Stage(
            seed,
            seconds =>
            {
                if (seconds > 0)
                {
                    runFrame(seconds);
                    return;
                }
                if (TimeSpan.FromSeconds(frameTime) - pace.Elapsed is { Ticks: > 0 } rest)
                    Thread.Sleep(rest);
                pace.Restart();
                window.Frame(0);
            }
        );
        window.Frame(frameTime);
        Print($"{name}-seconds", clock.Elapsed.TotalSeconds);
        Print($"{name}-cpu-seconds", (workMs - worked) / 1000);
        return stage;
    }

    static double Timed(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The scene as it stands, without the game running.</summary>
    static void DrawStill(GameWindow window, string name)
    {
        window.Draw();
        double worked = workMs;
        Print($"ms-{name}", Program.Median([.. Enumerable.Range(0, stillFrames).Select(_ => Timed(() => window.Draw()))]));
        Print($"cpu-ms-{name}", (workMs - worked) / stillFrames);
    }

    static void PlayMatches(GameWindow window, int count)
    {
        int frames = 0;
        void Frame(float seconds)
        {
            World.Step(seconds);
            if (++frames % drawnOneIn == 0)
                window.Draw();
        }

        for (int played = 1; played <= count; played++)
        {
            using var stage = played == 1 ? Load(window, 2, "second-load", Frame) : MatchWindow.Stage(played + 1, Frame);
            stage.PlayToEnd();
            if (played != 2 && played != count)
                continue;
            string after = played == count ? "" : "-after-2";
            Print($"memory-mb{after}", Environment.WorkingSet / 1e6);
            Print($"managed-mb{after}", GC.GetTotalMemory(true) / 1e6);
            Print($"textures-mb{after}", window.textureBytes / 1e6);
        }
    }
}
