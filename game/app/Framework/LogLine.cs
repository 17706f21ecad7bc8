using System.Diagnostics;
using System.Globalization;

/// <summary>The one form of a log line: seconds since the start, the writer's tag, the message.</summary>
public static class LogLine
{
    /// <summary>Without arguments the text is taken as it stands: names and traces may hold braces.</summary>
    public static string Make(string tag, string format, params object?[] args) =>
        string.Create(CultureInfo.InvariantCulture, $"{Clock.realTime:f5}\t{tag} {Fill(format, args)}");

    public static string Fill(string format, object?[] args) =>
        args.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, args);

    /// <summary>Logs an error, then stops in an attached debugger.</summary>
    public static void Break(string line)
    {
        Engine.Log.Error(line);
        if (Debugger.IsAttached)
            Debugger.Break();
    }
}
