namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The engine's log. Everything that goes wrong ends here; a test fails when it holds an error that it did not expect.</summary>
public static class Log
{
    /// <summary>Stands before each error that is written out.</summary>
    public const string errorMark = "error: ";

    /// <summary>Off: only faults are written out. Listeners still get everything.</summary>
    public static bool enabled = true;
    public static event Action<LogLevel, string>? written;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>An error in the game's assets or code; always written out.</summary>
    public static void Fault(string text) => Write(LogLevel.Error, text, true);

    public static void Exception(Exception e) => Fault(e.ToString());

    static void Write(LogLevel level, string text, bool always = false)
    {
        written?.Invoke(level, text);
        if (!enabled && !always)
            return;
        try
        {
            (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(level == LogLevel.Error ? errorMark + text : text);
        }
        catch (IOException)
        { /* the console has been closed, or is a file on a full disk */
        }
    }
}
