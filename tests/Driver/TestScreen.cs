using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tests.Driver;

/// <summary>
/// A screen for the windows of this process alone, where Xvfb is installed: nobody sees them, and the tests that run beside it
/// have another mouse. Elsewhere they open on the desktop.
/// </summary>
static class TestScreen
{
    /// <summary>It writes the number of its display, and ends when this process closes its input, however that ends.</summary>
    const string script = """
        command -v Xvfb >/dev/null || exit
        Xvfb -displayfd 1 -screen 0 1920x1080x24 $0 2>/dev/null &
        exec >&-
        read end
        kill $!
        wait
        """;

    static Process? screen;

    public static void Open()
    {
        if (screen != null || !OperatingSystem.IsLinux())
            return;
        screen = Start("-noreset", out string? display);
        if (display == null)
            return;
        Set("DISPLAY", display);
        Set("LIBGL_ALWAYS_SOFTWARE", "1");
    }

    /// <summary>Another screen, until its input is closed; without a display where Xvfb isn't installed.</summary>
    /// <param name="option">With -reset it starts anew each time when its last program leaves, with -noreset it stays.</param>
    public static Process Start(string option, out string? display)
    {
        var start = new ProcessStartInfo("sh", ["-c", script, option]) { RedirectStandardInput = true, RedirectStandardOutput = true };
        var process = Process.Start(start)!;
        display = process.StandardOutput.ReadLine() is { } number ? ":" + number : null;
        return process;
    }

    /// <summary>For the libraries of the window too, which don't see what is set in .NET.</summary>
    static void Set(string name, string value)
    {
        Environment.SetEnvironmentVariable(name, value);
        SetForLibraries(name, value, 1);
    }

    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetForLibraries(string name, string value, int overwrite);
}
