namespace User;

/// <summary>The log of the user's data.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=yellow>[USER]</color>";
}
