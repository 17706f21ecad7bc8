/*
 * Measures how long the game takes from its command to the touch prompt, and what a frame and the
 * memory cost in the lobby. Run starts this program three times in turn on one data folder, so the
 * first start finds it empty and the later ones find what it left. In each of these processes
 * Start opens the window, starts a server beside it, and drives the frames through ReachPrompt and
 * EnterLobby before it measures. InLobby uses the same Start within its own process and hands the
 * window to a visitor in place of the last measurements.
 */
using System.Diagnostics;
using Engine;
using Pylon;

namespace Bench;

/// <summary>From the command to the touch prompt and into the lobby: the first time with download and a new team, then as every day. Run it as "start".</summary>
static class StartSpeed
{
    /// <summary>
    /// In the units of the reports below: seconds, megabytes and milliseconds.
    /// </summary>
    const double promptLimit = 3,
        memoryLimit = 500,
        frameLimit = 10;

    [Command("start", "the time from the start to the lobby")]
    public static int Run(string[] args)
    {
        // Launch passes the folder as second argument, so its presence marks the started process,
        // which measures itself.
        if (args.Length > 1)
            return Start(args[1]);
        string home = Directory.CreateTempSubdirectory("pennant-bench").FullName;
        for (int i = 0; i < 3; i++)
        {
            Console.WriteLine(i == 0 ? "The first start" : "A later start");
            using var game = Launch("start", home);
            game.WaitForExit();
        }
        Directory.Delete(home, true);
        return 0;
    }

    /// <summary>Does something in the lobby of a new team.</summary>
    public static int InLobby(Action<GameWindow> visit)
    {
        string home = Directory.CreateTempSubdirectory("pennant-bench").FullName;
        try
        {
            return Start(home, visit);
        }
        finally
        {
            Directory.Delete(home, true);
        }
    }

    static Process Launch(params string[] args)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!);
        // Under the dotnet host the running executable is dotnet itself, which needs the path of
        // the assembly before the program's own arguments.
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
            start.ArgumentList.Add(typeof(StartSpeed).Assembly.Location);
        foreach (string arg in args)
            start.ArgumentList.Add(arg);
        return Process.Start(start)!;
    }

    /// <summary>From the logo to the prompt that opens the game. Whatever is asked on the way is answered.</summary>
    public static void ReachPrompt(Action frame)
    {
        Scenes.Load("LogoScene");
        AwaitPrompt(frame);
    }

    public static void AwaitPrompt(Action frame)
    {
        if (Auth.playerInfo == null)
            Auth.SignIn(Provider.Guest, static (_, _) => { });
        // A scene that isn't there yet counts as not complete. The loop has no time limit: it ends
        // only when the login does.
        while (World.FindAll<LoginScene>().FirstOrDefault() is not { isLoginComplete: true })
        {
            if (MessagePopupUI.main is { isActive: true } question)
                question.OnOk();
            frame();
        }
    }

    /// <summary>From that prompt on; a new account founds its team.</summary>
    public static void EnterLobby(Action frame)
    {
        // First throws when there is no login scene, so AwaitPrompt has to come before.
        World.FindAll<LoginScene>().First().GameStart();
        while (World.FindAll<MainMenu.MainMenuSceneUI>().FirstOrDefault() == null)
        {
            // The scene can still be there in later frames. With onCreate emptied before the call,
            // this pattern no longer matches, and no second team is asked for.
            if (World.FindAll<TeamCreate.TeamCreateSceneUI>().FirstOrDefault() is { onCreate: { } create } founding)
            {
                // Once is enough.
                founding.onCreate = null;
                create(1, 0);
            }
            frame();
        }
    }

    static int Start(string home, Action<GameWindow>? visit = null)
    {
        // Set before the server and the window start, as both work with this folder.
        Host.dataFolder = home;
        using var self = Process.GetCurrentProcess();
        // Counts from the start of the process, so the loading of the runtime before Run is
        // included.
        double Since() => (DateTime.Now - self.StartTime).TotalSeconds;
        // The server starts on another thread while the window opens. Reading link.Result at the
        // end waits for it if need be.
        var link = Task.Run(() => new Server.ServerLink(home, () => Launch("--server", home)));
        using var window = GameWindow.Open("Pennant", 1280, 720, out string? problem);
        if (window == null)
        {
            Console.WriteLine(problem);
            return GameWindow.noWindow;
        }
        var clock = Stopwatch.StartNew();
        double last = 0,
            films = 0;
        void Frame()
        {
            double now = clock.Elapsed.TotalSeconds;
            window.Frame((float)(now - last));
            last = now;
            Thread.Sleep(1);
        }
        void TimeTheFilms()
        {
            // The sum is assigned, not added up, so it stays right however many frames see the
            // films. With clips of 3 and 4 s and the prompt after 9 s, 2 s are reported.
            if (World.FindAll<LogoSceneUI>().FirstOrDefault() is { videoPlayer.clip: not null } logo)
                films = logo.clips.Sum(static c => c.length);
            Frame();
        }
        ReachPrompt(TimeTheFilms);
        Program.Report("from the command to the touch prompt, less the films", Since() - films, "s", promptLimit);
        EnterLobby(Frame);
        // Frame moves last forward, which ends this loop after two more seconds in the lobby.
        for (double end = last + 2; last < end; )
            Frame();
        Program.Report("memory at the lobby", self.WorkingSet64 / 1048576.0, "MB", memoryLimit);
        if (visit != null)
            visit(window);
        else
        {
            Measure(window, self, "frame of the lobby", static _ => { });
            Measure(window, self, "the same drawn whole, as after a change everywhere", static window => window.Forget());
        }
        NetworkManager.Inst.Release();
        link.Result.Dispose();
        return 0;
    }

    static void Measure(GameWindow window, Process self, string what, Action<GameWindow> before)
    {
        List<double> frames = [],
            painting = [];
        // Process keeps the figures it has read, so it needs a Refresh before each look at the
        // processor time.
        self.Refresh();
        var worked = self.TotalProcessorTime;
        for (int i = 0; i < 600; i++)
        {
            World.Touch();
            // Runs before the clock starts: its own time is missing from the frame's, but is part
            // of the processors' work.
            before(window);
            long start = Stopwatch.GetTimestamp();
            window.Frame(1 / 60f);
            frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            painting.Add(window.paintTime);
        }
        self.Refresh();
        Program.Report(what, Program.Median(frames), "ms", frameLimit);
        Program.Report(
            "  in the quietest moment, when others use the machine",
            frames.Chunk(20).Min(static some => Program.Median([.. some])),
            "ms",
            0
        );
        Program.Report("  of that on the game's side", Program.Median(painting), "ms", 0);
        // Adds up all threads, so it can be more than the frame's time: 3000 ms of work over 600
        // frames are 5 ms for each.
        Program.Report("  work of all processors for it", (self.TotalProcessorTime - worked).TotalMilliseconds / frames.Count, "ms", 0);
    }
}
