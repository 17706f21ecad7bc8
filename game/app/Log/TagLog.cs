using System.Diagnostics;

/// <summary>What the lines of a log begin with.</summary>
public interface ILogTag
{
    static abstract string logChunk { get; }
}

/// <summary>The levels of a log that one part of the game writes under its own tag.</summary>
public abstract class TagLog<T>
    where T : ILogTag
{
    static string Line(string format, object?[] args) => LogLine.Make(T.logChunk, format, args);

    public static void Detail(string format, params object?[] args) => Engine.Log.Info(Line(format, args));

    public static void Output(string format, params object?[] args) => Engine.Log.Info(Line(format, args));

    public static void Warning(string format, params object?[] args) => Engine.Log.Warning(Line(format, args));

    public static void Error(string format, params object?[] args) => Engine.Log.Error(Line(format, args));

    /// <summary>An error that only a slip in the code can bring about.</summary>
    public static void Break(string format, params object?[] args) => LogLine.Break(Line(format, args));
}

/// <summary>The log of what loads resources: errors always, the rest only in a build with one of the symbols.</summary>
public abstract class ResourceLog<T> : TagLog<T>
    where T : ILogTag
{
    [Conditional("_ASSET_LOG_"), Conditional("_MODEL_LOG_")]
    public static new void Output(string format, params object?[] args) => TagLog<T>.Output(format, args);

    [Conditional("_DEBUG_LOG_")]
    public static void Debug(string format, params object?[] args) => TagLog<T>.Warning("<<debug>> " + format, args);

    [Conditional("_ASSET_LOG_"), Conditional("_MODEL_LOG_")]
    public static new void Warning(string format, params object?[] args) => TagLog<T>.Warning(format, args);
}
