namespace Market;

/// <summary>The log of the market.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=black>[MARKET]</color>";
}
