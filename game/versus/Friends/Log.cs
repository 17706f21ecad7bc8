namespace Friend;

/// <summary>The log of friends and friendly matches.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=green>[FRIEND]</color>";
}
