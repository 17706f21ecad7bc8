using System.Diagnostics;

namespace Net;

/// <summary>The log of the connections and messages.</summary>
public static class Log
{
    public const string logChunk = "<color=red>[NET]</color>";

    [Conditional("_NET_LOG_")]
    public static void Output(string format, params object?[] args) => Engine.Log.Info(LogLine.Make(logChunk, format, args));
    public static void Warning(string format, params object?[] args) => Engine.Log.Warning(LogLine.Make(logChunk, format, args));
    public static void Error(string format, params object?[] args) => Engine.Log.Error(LogLine.Make(logChunk, format, args));

    /// <summary>Logs an error and ends the present call with it.</summary>
    public static void Break(string format, params object?[] args)
    {
        string line = LogLine.Make(logChunk, format, args);
        Engine.Log.Error(line);
        throw new InvalidOperationException(line);
    }
}
