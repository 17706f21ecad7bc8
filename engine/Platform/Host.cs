using System.Numerics;

namespace Engine;

public enum PlatformKind
{
    EditorOnWindows,
    Windows,
    Linux,
    Mac,
    Android,
    IPhone,
}

public enum DeviceLanguage
{
    Korean,
    English,
    Spanish,
    Japanese,
    Chinese,
    Other,
}

/// <summary>The platform interface. One implementation opens a window, the other is headless.</summary>
public interface IPlatform
{
    string region { get; }
    DeviceLanguage language { get; }
    string deviceName { get; }
    string deviceId { get; }

    /// <summary>In pixels.</summary>
    Vector2 windowSize { get; }
    float dpi { get; }
    string clipboard { get; set; }
    void OpenAddress(Uri address);

    bool isFullScreen { get; set; }

    /// <summary>Takes one picture with a camera that has a target texture.</summary>
    void Render(Camera camera) { }

    void UnloadUnused() { }
    ISoundOutput sound { get; }
}

/// <summary>Plays a sound; returns a handle, or 0 when it can't.</summary>
public interface ISoundOutput
{
    int Play(AudioClip clip, float volume, bool loop);
    void SetVolume(int handle, float volume);
    void SetPaused(int handle, bool paused);
    void Stop(int handle);
}

/// <summary>The machine and the running application.</summary>
public static class Host
{
    /// <summary>Set once by the program, before the first step.</summary>
    public static IPlatform? platform { get; set; }

    /// <summary>False when nothing is drawn: what is only seen need not be built then.</summary>
    public static bool hasWindow => platform is not (null or HeadlessPlatform);

    /// <summary>The back key and the sign-in of the game depend on this answer.</summary>
    public static PlatformKind kind { get; set; } = PlatformKind.EditorOnWindows;

    /// <summary>The build's, from Directory.Build.props.</summary>
    public static string version { get; set; } = typeof(Host).Assembly.GetName().Version!.ToString(3);

    /// <summary>All that a running copy keeps lies here. A new user's folder for such things may not exist yet.</summary>
    public static string dataFolder { get; set; } =
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "Pennant"
        );
    public static bool keepsScreenOn { get; set; }

    /// <summary>For loading that does a little in each frame: the window then runs as many frames between two pictures as it can.</summary>
    public static bool isHurried { get; set; }

    /// <summary>The language of the texts: the same Chinese character looks different in Korean, Japanese and Chinese.</summary>
    public static DeviceLanguage textLanguage
    {
        get => Fonts.language;
        set => Fonts.language = value;
    }

    /// <summary>The most pixels that are drawn, before the picture is stretched to the window; null for the window's own.</summary>
    public static Vector2? resolution { get; set; }

    /// <summary>Asks the program to end after this frame.</summary>
    public static bool isQuitting { get; internal set; }

    public static void Quit() => isQuitting = true;

    /// <summary>Asked when the user closes the window. False: a question is shown, and its answer decides.</summary>
    public static Func<bool>? mayClose { get; set; }

    /// <summary>The window's own close button, or the system's keys for it.</summary>
    public static void Close()
    {
        if (mayClose?.Invoke() != false)
            Quit();
    }

    /// <summary>The canvas covers the window with at least 1280 x 720 units.</summary>
    public static Vector2 canvasSize
    {
        get
        {
            var window = platform?.windowSize ?? new(Canvas.minWidth, Canvas.minHeight);
            float scale = Math.Min(window.X / Canvas.minWidth, window.Y / Canvas.minHeight);
            return scale > 0 ? window / scale : new(Canvas.minWidth, Canvas.minHeight);
        }
    }

    /// <summary>The part of the canvas that nothing of the device covers: on a desktop all of it.</summary>
    public static Rect safeArea => Rect.Between(Vector2.Zero, canvasSize);

    /// <summary>Opens an absolute http or https address in the browser; refuses all else.</summary>
    public static bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return false;
        platform?.OpenAddress(uri);
        return true;
    }

    /// <summary>Gives the memory of all that is no longer used back to the system. It takes a moment: for the change of a large scene.</summary>
    public static void UnloadUnused() => platform?.UnloadUnused();

    /// <summary>Does nothing on a desktop.</summary>
    public static void Vibrate() { }
}
