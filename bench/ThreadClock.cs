using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>The time that a processor has spent on this thread. Waiting for one on a busy machine doesn't count.</summary>
static unsafe class ThreadClock
{
    const int threadClock = 3,
        threadUsage = 1;

    /// <summary>Where the system's table of what a thread has used counts the pages read from disk, and how long it is.</summary>
    const int pagesRead = 9,
        usageLength = 18;

    /// <summary>Where the system doesn't tell a thread's time finely, the wall clock stands in.</summary>
    public static double milliseconds =>
        OperatingSystem.IsLinux() && clock_gettime(threadClock, out var time) == 0
            ? time.seconds * 1e3 + time.nanoseconds / 1e6
            : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    /// <summary>
    /// Pages of programs and files that this thread had to wait for: each can take longer than a frame. Some systems drop those that haven't
    /// been used for a minute.
    /// </summary>
    public static long pageReads
    {
        get
        {
            long* usage = stackalloc long[usageLength];
            return OperatingSystem.IsLinux() && getrusage(threadUsage, usage) == 0 ? usage[pagesRead] : 0;
        }
    }

    readonly record struct ClockTime(long seconds, long nanoseconds);

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out ClockTime time);

    [DllImport("libc")]
    static extern int getrusage(int whose, long* usage);
}
