global using Engine;

namespace Server;

/// <summary>The log of the servers. Keys, tickets and receipts never go into it.</summary>
static class Log
{
    const string logChunk = "<color=cyan>[SERVER]</color>";

    public static void Info(string text) => Engine.Log.Info(LogLine.Make(logChunk, text));

    public static void Warning(string text) => Engine.Log.Warning(LogLine.Make(logChunk, text));

    public static void Error(string text) => Engine.Log.Error(LogLine.Make(logChunk, text));
}
