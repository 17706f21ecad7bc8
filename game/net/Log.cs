using System.Diagnostics;

namespace Net;

/// <summary>The log of the connections and messages.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=red>[NET]</color>";

    [Conditional("_NET_LOG_")]
    public static new void Output(string format, params object?[] args) => TagLog<Log>.Output(format, args);

    /// <summary>Logs an error and ends the present call with it.</summary>
    public static new void Break(string format, params object?[] args)
    {
        string line = LogLine.Make(logChunk, format, args);
        Engine.Log.Error(line);
        throw new InvalidOperationException(line);
    }
}
