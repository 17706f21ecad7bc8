using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Writes what goes wrong in this process into a file, for whoever looks into a failure later: errors, warnings, and exceptions that
/// nobody catches, of every thread.
/// </summary>
public sealed partial class KeptLog : IDisposable
{
    /// <summary>A larger file is renamed to NAME.old, in the place of the last such file.</summary>
    const int mostBytes = 1 << 20;
    const int longestText = 10_000;

    /// <summary>How many different texts are remembered.</summary>
    const int mostSeen = 10_000;

    readonly string file;

    /// <summary>How often each text has come, by its hash code.</summary>
    readonly Dictionary<int, int> seen = [];

    public KeptLog(string file)
    {
        this.file = file;
        Log.written += Write;
        AppDomain.CurrentDomain.UnhandledException += OnUnhandled;
        TaskScheduler.UnobservedTaskException += OnUnobserved;
    }

    void OnUnhandled(object from, UnhandledExceptionEventArgs e) => Write(LogLevel.Error, $"nobody caught {e.ExceptionObject}");

    void OnUnobserved(object? from, UnobservedTaskExceptionEventArgs e) => Write(LogLevel.Error, $"a task failed: {e.Exception}");

    void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Info)
            return;
        lock (seen)
        {
            int times = Count(text);
            // A fault may come again in each frame: after the first time it is written for the 2nd, 4th, 8th ...
            if (!BitOperations.IsPow2(times))
                return;
            string again = times > 1 ? $" ({times} times by now)" : "";
            text = Colours().Replace(text.Length > longestText ? text[..longestText] : text, "");
            try
            {
                Append(file, $"{Host.version}, {(level == LogLevel.Error ? "error" : "warning")}{again}: {text}");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            { /* a disk that is full must not make it worse */
            }
        }
    }

    /// <summary>They are for a console that shows them.</summary>
    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex Colours();

    /// <summary>Texts that differ only in their numbers, such as the time, are taken for the same.</summary>
    int Count(string text)
    {
        int what = string.Concat(text.Where(static c => !char.IsAsciiDigit(c))).GetHashCode(StringComparison.Ordinal);
        if (seen.Count >= mostSeen)
            seen.Clear();
        return seen[what] = seen.GetValueOrDefault(what) + 1;
    }

    /// <summary>Adds a text with the present time to a file of limited size. Several processes may do so. I/O errors are thrown.</summary>
    public static void Append(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        if (new FileInfo(file) is { Exists: true, Length: > mostBytes })
            File.Move(file, file + ".old", true);
        using var stream = new FileStream(file, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
        stream.Write(Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{Clock.now:yyyy-MM-dd HH:mm:ss}, {text}\n")));
    }

    public void Dispose()
    {
        Log.written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= OnUnhandled;
        TaskScheduler.UnobservedTaskException -= OnUnobserved;
    }
}
