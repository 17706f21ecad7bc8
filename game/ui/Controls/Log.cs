namespace Tarq.UI;

/// <summary>The log of the controls.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=green>[UI]</color>";
}
