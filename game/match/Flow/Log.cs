namespace Match;

/// <summary>The log of matches.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=orange>[MATCH]</color>";
}
