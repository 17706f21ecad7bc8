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
