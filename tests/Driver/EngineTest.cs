using System.Diagnostics;
using Engine;

namespace Tests.Driver;

/// <summary>A test that uses the scene: it begins with an empty one and a game that has not run, and fails when an error is logged that it did not take.</summary>
public abstract class EngineTest : IDisposable
{
    protected readonly List<string> errors = [];

    /// <summary>All that the test's copy of the game keeps; it is gone afterwards.</summary>
    protected readonly string home = Path.Combine(Path.GetTempPath(), "pennant-" + Guid.NewGuid().ToString("n"));

    protected EngineTest()
    {
        Host.dataFolder = home;
        Prefs.file = Path.Combine(home, "preferences.json");
        World.Clear();
        Clock.Reset(new DateTime(2026, 4, 1, 9, 0, 0, DateTimeKind.Utc));
        Chance.Play.Seed(1);
        Chance.Show.Seed(1);
        Log.enabled = false;
        Log.written += Listen;
    }

    void Listen(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            errors.Add(text);
    }

    /// <summary>The errors logged so far; they no longer fail the test.</summary>
    protected string[] TakeErrors()
    {
        var taken = errors.ToArray();
        errors.Clear();
        return taken;
    }

    /// <summary>Loads all through the manager, which catches and logs what goes wrong.</summary>
    protected static void Load(params ITable[] tables)
    {
        TableManager.Inst.Destroy();
        foreach (var table in tables)
        {
            table.Destroy();
            TableManager.Inst.Register(table);
        }
        TableManager.Inst.Initialize(false);
    }

    protected static void Frames(int n, float seconds = 0.02f)
    {
        for (int i = 0; i < n; i++)
            World.Step(seconds);
    }

    /// <summary>Long, for machines with much else to do.</summary>
    protected const int timeoutSeconds = 60;

    /// <summary>Steps until something holds that other threads or processes bring about. They take real time, and so does the game.</summary>
    protected static void Until(Func<bool> condition)
    {
        var clock = Stopwatch.StartNew();
        for (double last = 0, now; !condition(); World.Step((float)(now - last)), last = now)
        {
            Thread.Sleep(1);
            now = clock.Elapsed.TotalSeconds;
            Assert.True(now < timeoutSeconds, "it did not happen in time");
        }
    }

    public virtual void Dispose()
    {
        FreshGame.Restore();
        if (Directory.Exists(home))
            Directory.Delete(home, true);
        None(errors);
    }

    /// <summary>No error was logged; those that were are shown in full.</summary>
    internal static void None(ICollection<string> errors) =>
        Assert.True(errors.Count == 0, $"Errors in the log:\n{string.Join('\n', errors.Distinct())}");
}
