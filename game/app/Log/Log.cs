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
    public abstract class Log : ResourceLog<Log>, ILogTag
    {
        public static string logChunk => "[ASSET]";
    }
}

namespace Tarq.Model
{
    /// <summary>The log of the model resources.</summary>
    public abstract class Log : ResourceLog<Log>, ILogTag
    {
        public static string logChunk => "[MODEL]";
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
