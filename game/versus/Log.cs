namespace Versus;

/// <summary>The log of league play and ranked games.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=Green>[VERSUS]</color>";
}
