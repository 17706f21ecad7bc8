using System.Diagnostics;

namespace Table;

/// <summary>The log of the data tables.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=white>[TBL]</color>";

    // Loading is verbose, so these lines are compiled in only on request.

    [Conditional("_TBL_DETAIL_LOG_")]
    public static new void Detail(string format, params object?[] args) => TagLog<Log>.Detail(format, args);

    [Conditional("_TBL_LOG_")]
    public static new void Output(string format, params object?[] args) => TagLog<Log>.Output(format, args);
}
