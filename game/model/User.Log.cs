/*
 * Tags the log lines about user data: LogLine.Make builds each from the [USER] chunk, the format
 * and its arguments, before it is written.
 */
namespace User;

/// <summary>The log of the user's data.</summary>
public static class Log
{
    public const string logChunk = "<color=yellow>[USER]</color>";

    public static void Warning(string format, params object?[] args) => Engine.Log.Warning(LogLine.Make(logChunk, format, args));
    public static void Error(string format, params object?[] args) => Engine.Log.Error(LogLine.Make(logChunk, format, args));
    public static void Break(string format, params object?[] args) => LogLine.Break(LogLine.Make(logChunk, format, args));
}
