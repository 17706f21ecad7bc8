/*
 * Starts the bench: Main finds the methods marked with a Command attribute in this assembly, runs
 * the one named by the first argument and returns its exit code. The commands here time tables,
 * idle frames, layout copies and drawing, mostly through other classes. Report and Median are the
 * shared means of printing a figure. A command gets the whole argument list, its own name
 * included, so its options start at index 1.
 */
using System.Diagnostics;
using System.Numerics;
using System.Reflection;
using Engine;

namespace Bench;

/// <summary>Figures for the speed that the engine promises. Run it by hand, on a machine with nothing else to do.</summary>
static class Program
{
    const int badArgument = 2;

    static int Main(string[] args)
    {
        var commands = FindCommands();
        string name = args.FirstOrDefault("engine");
        // Find gives a default pair when no name matches. Its method is then null, and the list of
        // commands is printed instead.
        if (commands.Find(c => c.command.name == name).method is { } method)
            return Run(method.CreateDelegate<Func<string[], int>>(), args);
        foreach (var (command, _) in commands)
            Console.WriteLine($"{command.name, -16}{command.help}");
        return badArgument;
    }

    /// <summary>
    /// Only an unknown name is turned into a message and an exit code; any other exception goes on
    /// and ends the program.
    /// </summary>
    static int Run(Func<string[], int> command, string[] args)
    {
        try
        {
            return command(args);
        }
        catch (UnknownNameException e)
        {
            Console.WriteLine(e.Message);
            return badArgument;
        }
    }

    /// <summary>
    /// Private methods count too. Each must be static, take a string array and return an int, or
    /// making the delegate in Main fails.
    /// </summary>
    static List<(CommandAttribute command, MethodInfo method)> FindCommands() =>
        [
            .. from type in typeof(Program).Assembly.GetTypes()
            from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            from command in method.GetCustomAttributes<CommandAttribute>()
            orderby command.name
            select (command, method),
        ];

    [Command("engine", "tables, frames, layouts, models and the window (the default)")]
    static int RunEngine(string[] args)
    {
        MeasureTables();
        // The platform is set before the first frame is stepped, so that the next measurements run
        // without a window.
        Host.platform = new HeadlessPlatform();
        IdleFrame();
        RowCopies();
        ModelSpeed.Run();
        return WindowSpeed.Run();
    }

    [Command("memory", "the memory that a tour of the lobby takes")]
    static int RunMemory(string[] args) => StartSpeed.InLobby(MemoryTour.Run);

    [Command("window", "the speed of drawing")]
    static int RunWindow(string[] args)
    {
        Log.enabled = false;
        return WindowSpeed.Run();
    }

    [Command("load", "the servers under many clients")]
    static int RunLoad(string[] args)
    {
        MeasureTables();
        return ServerBench.Run(args);
    }

    static void MeasureTables()
    {
        Log.enabled = false;
        // Errors go to the error stream and stay out of the figures. Each call adds another
        // handler, so a second call in one process would print errors twice.
        Log.written += (level, text) =>
        {
            if (level == LogLevel.Error)
                Console.Error.WriteLine(text);
        };
        TableSpeed.Run();
    }

    /// <summary>
    /// A limit of 0 prints the figure without a verdict. The value must be below the limit: 0.5
    /// against 0.5 is already too slow. The verdict is only text and leaves the exit code alone.
    /// </summary>
    public static void Report(string what, double value, string unit, double limit) =>
        Console.WriteLine(
            FormattableString.Invariant(
                $"{what, -56}{value, 8:0.000} {unit, -3} {(limit > 0 ? value < limit ? $"(under {limit})" : $"TOO SLOW (should be under {limit})" : "")}"
            )
        );

    /// <summary>
    /// For an even count this is the upper of the two middle values: of 1,000 it takes index 500.
    /// An empty list raises an error.
    /// </summary>
    public static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);

    static void IdleFrame()
    {
        World.Clear();
        Controls.Screen(2000, 800);
        // These frames are not timed; they let start-up work and compiling settle.
        for (int i = 0; i < 500; i++)
            World.Step(0.016f);
        var times = new List<double>();
        long before = GC.GetAllocatedBytesForCurrentThread();
        // The list gets its full size before the loop, and the bytes for that are subtracted
        // below. Otherwise its growth would count as allocation by the frames.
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
        // The average over 1,000 frames, for this thread alone. Under 0.5 means fewer than 500
        // bytes in all, so even one small object in each frame breaks the limit.
        Report("  allocated in each", allocated / 1000.0, "B", 0.5);
    }

    static void RowCopies()
    {
        World.Clear();
        var parent = Controls.Canvas();
        Layouts.Register(typeof(MainUI).Assembly);
        if (Assets.Load<GameObject>("UIs/Option/SoundRow") is not { } row)
            return;
        var times = new List<double>();
        int objects = 0;
        // The first rounds warm up the JIT compiler.
        for (int n = -200; n < 60; n++)
        {
            // Only the copying lies between the two clock readings. Counting, destroying and the
            // emptying frame come after, so they don't add to the time.
            long start = Stopwatch.GetTimestamp();
            var copies = new GameObject[200];
            for (int i = 0; i < 200; i++)
                copies[i] = row.Copy(parent);
            if (n >= 0)
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            objects = copies[0].GetAllInChildren<Transform>().Count;
            foreach (var copy in copies)
                copy.DestroyNow();
            // The layout queue is emptied only by a frame.
            World.Step(0.016f);
        }
        Report($"200 copies of a row layout of {objects} objects", Median(times), "ms", 5);
        // Other programs can only lengthen a round, so the minimum is the steadier figure; it has
        // no limit to meet.
        Report("  the quickest, when nobody else uses the machine", times.Min(), "ms", 0);
    }
}
