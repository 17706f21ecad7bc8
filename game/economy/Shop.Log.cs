/*
 * Sends shop messages, together with the shop's tag, to the engine log at the matching level;
 * inside the Shop namespace the plain name Log means this class.
 */
namespace Shop;

/// <summary>The log of the shop.</summary>
public static class Log
{
    public const string logChunk = "<color=Cyan>[SHOP]</color>";

    public static void Output(string format, params object?[] args) => Engine.Log.Info(LogLine.Make(logChunk, format, args));
    public static void Warning(string format, params object?[] args) => Engine.Log.Warning(LogLine.Make(logChunk, format, args));
    public static void Error(string format, params object?[] args) => Engine.Log.Error(LogLine.Make(logChunk, format, args));
    public static void Break(string format, params object?[] args) => LogLine.Break(LogLine.Make(logChunk, format, args));
}
