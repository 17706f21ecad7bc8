using System.Numerics;

namespace Engine;

/// <summary>Draws nothing and makes no sound, but answers like a machine with both: for tests and tools.</summary>
public sealed class HeadlessPlatform : IPlatform
{
    public string region { get; set; } = "US";
    public DeviceLanguage language { get; set; } = DeviceLanguage.English;
    public string deviceName { get; set; } = "Headless";
    public string deviceId { get; set; } = "headless";
    public Vector2 windowSize { get; set; } = new(Canvas.minWidth, Canvas.minHeight);
    public float dpi { get; set; } = 96;
    public string clipboard { get; set; } = "";
    public bool isFullScreen { get; set; }

    /// <summary>The last address that the game opened.</summary>
    public Uri? opened { get; private set; }

    public void OpenAddress(Uri address) => opened = address;

    public ISoundOutput sound { get; set; } = new TimedSound();
}
