namespace Season;

/// <summary>The log of the season.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    /// <summary>Marks a state that the season should never get into.</summary>
    const string broken = "!!!--ERROR--!!!";

    public static string logChunk => "<color=Green>[SEASON]</color>";

    /// <summary>Logs an error and answers false.</summary>
    public static bool Fail(string format, params object?[] args)
    {
        Error(format, args);
        return false;
    }

    /// <summary>Logs at break level and answers false.</summary>
    public static bool Broken(string format = broken, params object?[] args)
    {
        Break(format, args);
        return false;
    }
}
