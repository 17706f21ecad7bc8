using System.Diagnostics;
using Engine;
using Match;

namespace Bench.Matches;

/// <summary>
/// What a match costs in the window: its loading, its frames at each quality, and the memory that many matches leave. With
/// MESA_SHADER_CACHE_DISABLE=true the software driver knows no shader yet, as in the first match on a machine.
/// </summary>
static class MatchFrames
{
    const float frameTime = 1 / 60f;
    const int matches = 20,
        stillFrames = 100,
        worstShown = 5;

    /// <summary>One frame in this many is drawn of a match that is played to measure its memory.</summary>
    const int drawnOneIn = 400;

    static double workMs => Environment.CpuUsage.TotalTime.TotalMilliseconds;

    [Command(
        "match-frames",
        "[inning] [still] [memory]: plays an inning in the window, draws it at each quality, plays twenty matches; prints loading, frame times (of all the match, and from the first pitch on) and memory"
    )]
    static int Run(string[] args) =>
        MatchWindow.Run(window =>
        {
            // A game has its tables and has drawn a screen before any match.
            AppMaster.Checking();
            GameLoadingPageUI.Open();
            window.Frame(frameTime);
            GameLoadingPageUI.Close();
            bool Wants(string part) => args.Length == 1 || args.Contains(part);
            if (Wants("inning"))
                PlayInning(window);
            if (Wants("still"))
                DrawStills(window);
            if (Wants("memory"))
                PlayMatches(window);
        });

    static void Print(string name, double value) => Console.WriteLine(FormattableString.Invariant($"{name} {value:0.##}"));

    static void PlayInning(GameWindow window)
    {
        List<(Reading cost, GameStateType? state)> frames = [];
        using var stage = Load(
            window,
            1,
            "load",
            seconds =>
            {
                var began = Reading.now;
                window.Frame(seconds);
                frames.Add((Reading.now - began, Match.Instance.gameMgr?.GetGameState()));
            }
        );
        stage.frameTime = frameTime;
        frames.Clear();
        double worked = workMs;
        stage.RunUntil(() => stage.match.gameInfo.inning > 1 && stage.state == GameStateType.ThrowStart);
        double workedAFrame = (workMs - worked) / frames.Count;
        Print("frames", frames.Count);
        PrintFrames("", frames);
        // Without the presentation of the teams.
        PrintFrames("-from-first-pitch", frames[frames.FindIndex(frame => frame.state == GameStateType.ThrowStart)..]);
        Print("cpu-ms", workedAFrame);
    }

    static void PrintFrames(string which, List<(Reading cost, GameStateType? state)> frames)
    {
        var times = frames.ConvertAll(frame => frame.cost.clockMs);
        Print($"ms-median{which}", Program.Median(times));
        Print($"ms-99{which}", times.Order().ElementAt(times.Count * 99 / 100));
        Print($"ms-longest{which}", times.Max());
        // Unlike the others it says the same on a busy machine.
        Print($"cpu-ms-longest{which}", frames.Max(frame => frame.cost.ms));
        var mostWork = frames.OrderByDescending(frame => frame.cost.ms).Take(worstShown);
        var longest = frames.OrderByDescending(frame => frame.cost.clockMs).Take(worstShown);
        foreach (var (cost, state) in mostWork.Union(longest))
            Console.WriteLine(cost.ToLine($"in {state}"));
    }

    /// <summary>The first pitch at each quality.</summary>
    static void DrawStills(GameWindow window)
    {
        using var stage = MatchWindow.Stage(1, World.Step);
        stage.RunUntil(() => stage.state == GameStateType.ThrowStart);
        for (int i = 0; i < stillFrames; i++)
            window.Draw();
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
    static MatchStage Load(GameWindow window, int seed, string? name, Action<float> runFrame)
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
        if (name == null)
            return stage;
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

    static void PlayMatches(GameWindow window)
    {
        int frames = 0;
        void Frame(float seconds)
        {
            World.Step(seconds);
            if (++frames % drawnOneIn == 0)
                window.Draw();
        }

        for (int played = 1; played <= matches; played++)
        {
            bool isSecond = played == 2,
                isLast = played == matches;
            string? after =
                isSecond ? "-after-2"
                : isLast ? ""
                : null;
            // The last match is the second one again: others have other teams, and are longer.
            PlayMatch(window, isLast ? 3 : played + 1, isSecond ? "later-load" : null, after, Frame);
            // As the game goes on after a match, and gives back what the match took. Only this tells growth from garbage that lies around.
            var next = Scenes.Load("Gallery");
            while (!next.isDone)
                window.Frame(frameTime);
            Host.UnloadUnused();
            window.Frame(frameTime);
            if (after != null)
                Print($"memory-mb-once-left{after}", Environment.WorkingSet / 1e6);
        }
    }

    /// <summary>Its own method, since a variable of the caller would hold the match that was left.</summary>
    /// <param name="load">The name under which its loading is printed, if it is.</param>
    /// <param name="after">The ending of the names under which its memory is printed, if it is.</param>
    static void PlayMatch(GameWindow window, int seed, string? load, string? after, Action<float> runFrame)
    {
        using var stage = Load(window, seed, load, runFrame);
        stage.PlayToEnd();
        if (after != null)
        {
            Print($"memory-mb{after}", Environment.WorkingSet / 1e6);
            Print($"managed-mb{after}", GC.GetTotalMemory(true) / 1e6);
            Print($"textures-mb{after}", window.textureBytes / 1e6);
        }
    }
}
