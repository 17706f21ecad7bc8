namespace Shop;

/// <summary>The log of the shop.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=Cyan>[SHOP]</color>";
}
