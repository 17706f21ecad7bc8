/*
 * Writes the settings' lines to the engine's info log, marked with logChunk.
 */
namespace Option;

public static class Log
{
    public const string logChunk = "<color=orange>[[ OPTION ]]</color>";

    public static void Output(string format, params object?[] args) => Engine.Log.Info(LogLine.Make(logChunk, format, args));
}
