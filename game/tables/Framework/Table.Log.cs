/*
 * Puts the tables' tag before each message and passes it to the engine's log, or to LogLine.Break
 * for Break.
 */
using System.Diagnostics;

namespace Table;

/// <summary>The log of the data tables.</summary>
public static class Log
{
    public const string logChunk = "<color=white>[TBL]</color>";

    /// <summary>
    /// Where the symbol isn't defined, the compiler drops the call along with its arguments, so an
    /// argument must not do work that the caller relies on.
    /// </summary>
    [Conditional("_TBL_DETAIL_LOG_")]
    public static void Detail(string format, params object?[] args) => Engine.Log.Info(LogLine.Make(logChunk, format, args));
    [Conditional("_TBL_LOG_")]
    public static void Output(string format, params object?[] args) => Engine.Log.Info(LogLine.Make(logChunk, format, args));
    public static void Warning(string format, params object?[] args) => Engine.Log.Warning(LogLine.Make(logChunk, format, args));
    public static void Error(string format, params object?[] args) => Engine.Log.Error(LogLine.Make(logChunk, format, args));
    public static void Break(string format, params object?[] args) => LogLine.Break(LogLine.Make(logChunk, format, args));
}
