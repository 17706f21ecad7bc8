namespace Season;

/// <summary>The log of the season.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=Green>[SEASON]</color>";
}
