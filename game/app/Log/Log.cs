using System.Diagnostics;

namespace Tarq
{
    /// <summary>The framework's general log: each caller names itself.</summary>
    public static class Log
    {
        public static void Output(string? tag, string format, params object?[] args) => Engine.Log.Info(Line(tag, format, args));

        public static void Warning(string? tag, string format, params object?[] args) => Engine.Log.Warning(Line(tag, format, args));

        public static void Error(string? tag, string format, params object?[] args) => Engine.Log.Error(Line(tag, format, args));

        static string Line(string? tag, string format, object?[] args) => LogLine.Make("[T]" + tag, ": {0}", LogLine.Fill(format, args));

        /// <summary>Calls of it are built only with the symbol.</summary>
        [Conditional("_TLOG_INGAME_")]
        public static void OnIngame(string? tag, string format, params object?[] args) => Output("[INGAME]" + tag, format, args);
    }
}

namespace Tarq.Asset
{
    /// <summary>The log of the asset layer.</summary>
    public static class Log
    {
        const string logChunk = "[ASSET]";

        [Conditional("_ASSET_LOG_")]
        public static void Output(string format, params object?[] args) => Engine.Log.Info(LogLine.Make(logChunk, format, args));

        [Conditional("_DEBUG_LOG_")]
        public static void Debug(string format, params object?[] args) =>
            Engine.Log.Warning(LogLine.Make(logChunk, "<<debug>> {0}", LogLine.Fill(format, args)));

        [Conditional("_ASSET_LOG_")]
        public static void Warning(string format, params object?[] args) => Engine.Log.Warning(LogLine.Make(logChunk, format, args));

        public static void Error(string format, params object?[] args) => Engine.Log.Error(LogLine.Make(logChunk, format, args));
    }
}

namespace Tarq.Model
{
    /// <summary>The log of the model resources.</summary>
    public static class Log
    {
        const string logChunk = "[MODEL]";

        [Conditional("_MODEL_LOG_")]
        public static void Output(string format, params object?[] args) => Engine.Log.Info(LogLine.Make(logChunk, format, args));

        [Conditional("_DEBUG_LOG_")]
        public static void Debug(string format, params object?[] args) =>
            Engine.Log.Warning(LogLine.Make(logChunk, "<<debug>> {0}", LogLine.Fill(format, args)));

        [Conditional("_MODEL_LOG_")]
        public static void Warning(string format, params object?[] args) => Engine.Log.Warning(LogLine.Make(logChunk, format, args));

        public static void Error(string format, params object?[] args) => Engine.Log.Error(LogLine.Make(logChunk, format, args));
    }
}

namespace Tarq.World
{
    /// <summary>The log of what surrounds a match.</summary>
    public abstract class Log : TagLog<Log>, ILogTag
    {
        public static string logChunk => "[WORLD]";
    }
}
