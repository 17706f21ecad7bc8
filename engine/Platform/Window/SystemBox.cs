using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A box of the system's, for what must be said where the game has no window.</summary>
public static unsafe class SystemBox
{
    const uint errorSign = 0x10;

    /// <summary>Shows nothing to somebody who started the program from a console: the log stands there.</summary>
    public static void Show(string title, string text)
    {
        if (!Console.IsErrorRedirected)
            return;
        if (OperatingSystem.IsWindows())
            ShowOnWindows(title, text);
        else if (OperatingSystem.IsMacOS())
            Start("osascript", "-e", "on run argv", "-e", $"display alert \"{title}\" message (item 1 of argv)", "-e", "end run", text);
        else
            // Which of them is there depends on the desktop.
            _ =
                Start("zenity", "--error", "--no-markup", "--title", title, "--text", text)
                || Start("kdialog", "--title", title, "--error", text)
                || Start("xmessage", "-center", "-title", title, text);
    }

    /// <summary>It stays when this program has ended. False when there is no such program.</summary>
    static bool Start(string program, params string[] arguments)
    {
        // Whoever reads this program's output must not wait for the box.
        var start = new ProcessStartInfo(program, arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            using var box = Process.Start(start);
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    static void ShowOnWindows(string title, string text)
    {
        nint entry = NativeLibrary.GetExport(NativeLibrary.Load("user32.dll"), "MessageBoxW");
        var messageBox = (delegate* unmanaged<nint, char*, char*, uint, int>)entry;
        fixed (char* shownText = text)
        fixed (char* shownTitle = title)
            messageBox(0, shownText, shownTitle, errorSign);
    }
}
