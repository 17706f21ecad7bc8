using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>The time that a processor has spent on this thread. Waiting for one on a busy machine doesn't count.</summary>
static class ThreadClock
{
    const int threadClock = 3;

    /// <summary>Where the system doesn't tell a thread's time finely, the wall clock stands in.</summary>
    public static double milliseconds =>
        OperatingSystem.IsLinux() && clock_gettime(threadClock, out var time) == 0
            ? time.seconds * 1e3 + time.nanoseconds / 1e6
            : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    readonly record struct ClockTime(long seconds, long nanoseconds);

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out ClockTime time);
}
