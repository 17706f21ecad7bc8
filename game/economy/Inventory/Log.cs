namespace Inven;

/// <summary>The log of the inventory and the mailbox.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=yellow>[INVEN]</color>";
}
