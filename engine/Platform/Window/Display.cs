using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the window needs of the system before it opens: without a display the window library crashes.</summary>
static unsafe partial class Display
{
    /// <summary>A display server that has just started, or starts anew, refuses everyone for a moment.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    static readonly Lazy<string?> problem = new(Connect);

    /// <summary>Null, or a sentence that says why no window can open here.</summary>
    public static string? Problem() => OperatingSystem.IsLinux() ? problem.Value : null;

    /// <summary>
    /// Connects to the display, and stays connected until the process ends: some servers start anew when the last program leaves,
    /// and would refuse the window that opens right after this check.
    /// </summary>
    static string? Connect()
    {
        string name = Environment.GetEnvironmentVariable("DISPLAY") ?? "";
        if (name == "")
            return "There is no display here to open a window on. Start the game from a desktop, or set DISPLAY.";
        if (!NativeLibrary.TryLoad("libX11.so.6", out nint library))
            return "The system has no X11 library (libX11), which the window needs.";
        var open = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(library, "XOpenDisplay");
        var clock = Stopwatch.StartNew();
        while (open(0) == 0)
        {
            if (clock.Elapsed > patience)
                return $"The display {name} can't be reached, so no window can open.";
            Thread.Sleep(50);
        }
        return null;
    }

    /// <summary>Keeps the software driver from giving memory back to the system at each draw call, which costs more than the drawing.</summary>
    public static void KeepMemory()
    {
        const int trimThreshold = -1;
        WithAllocator(() => MallocOption(trimThreshold, 512 << 20));
    }

    /// <summary>Gives back what has been kept, once.</summary>
    public static void ReturnMemory() => WithAllocator(() => MallocTrim(0));

    /// <summary>Not every C library has these calls.</summary>
    static void WithAllocator(Func<int> call)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            call();
        }
        catch (EntryPointNotFoundException) { }
        catch (DllNotFoundException) { }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int MallocOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int MallocTrim(nuint pad);
}
