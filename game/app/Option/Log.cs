namespace Option;

/// <summary>The log of the settings.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=orange>[[ OPTION ]]</color>";
}
