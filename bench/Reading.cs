using System.Diagnostics;
using System.Runtime;

namespace Bench;

/// <summary>What this thread has used so far; the difference of two tells what lay between them.</summary>
readonly record struct Reading(double ms, double clockMs, double compilerMs, double pausedMs, long bytes, long pageReads)
{
    public static Reading now =>
        new(
            ThreadClock.milliseconds,
            Stopwatch.GetElapsedTime(0).TotalMilliseconds,
            JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds,
            GC.GetTotalPauseDuration().TotalMilliseconds,
            GC.GetAllocatedBytesForCurrentThread(),
            ThreadClock.pageReads
        );

    /// <summary>On some virtual machines a thread's clock leaps ahead now and then, but nothing works longer than it lasts.</summary>
    public static Reading operator -(Reading a, Reading b) =>
        new(
            Math.Min(a.ms - b.ms, a.clockMs - b.clockMs),
            a.clockMs - b.clockMs,
            a.compilerMs - b.compilerMs,
            a.pausedMs - b.pausedMs,
            a.bytes - b.bytes,
            a.pageReads - b.pageReads
        );

    /// <summary>A line of a list of the costliest.</summary>
    /// <param name="where">Which step or frame it was.</param>
    public string ToLine(string where) =>
        FormattableString.Invariant(
            $"    {ms:F2} {where}, {clockMs:F2} by the clock, compiling {compilerMs:F2}, collecting {pausedMs:F2}, {pageReads} pages read"
        );
}
