/*
 * Gives club code a log tagged with a yellow [Club], plus an error for enum values that a switch
 * doesn't handle.
 */
namespace Club;

/// <summary>The log of the clubs.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=yellow>[Club]</color>";

    public static void UndefinedCase<T>(T value)
        where T : Enum => Error("Not define case {0}(<color=red>{1}</color>)..!!", typeof(T).Name, value);
}
