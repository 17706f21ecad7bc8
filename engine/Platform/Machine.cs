using System.Diagnostics;
using System.Globalization;

namespace Engine;

/// <summary>What the operating system tells about this machine and its user.</summary>
public static class Machine
{
    static CultureInfo Culture => CultureInfo.InstalledUICulture;

    public static DeviceLanguage language => LanguageOf(Culture.Name);

    /// <summary>The game has only Traditional Chinese; Simplified Chinese gets the default language.</summary>
    public static DeviceLanguage LanguageOf(string culture) =>
        culture.Split('-') switch
        {
            ["ko", ..] => DeviceLanguage.Korean,
            ["en" or "", ..] => DeviceLanguage.English,
            ["es", ..] => DeviceLanguage.Spanish,
            ["ja", ..] => DeviceLanguage.Japanese,
            ["zh", "Hant" or "TW" or "HK" or "MO", ..] => DeviceLanguage.Chinese,
            _ => DeviceLanguage.Other,
        };

    /// <summary>Two letters; empty where the system names no country.</summary>
    public static string region
    {
        get
        {
            try
            {
                return Culture.Name.Contains('-') ? new RegionInfo(Culture.Name).TwoLetterISORegionName : "";
            }
            catch (ArgumentException)
            {
                return "";
            }
        }
    }

    /// <summary>Made at random once and kept in the game's home.</summary>
    public static string deviceId
    {
        get
        {
            string file = Path.Combine(Host.dataFolder, "device");
            try
            {
                if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: 32 } known)
                    return known;
                Directory.CreateDirectory(Host.dataFolder);
                string made = Guid.NewGuid().ToString("N");
                File.WriteAllText(file, made);
                return made;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"the device id can't be kept: {e.Message}");
                return Guid.NewGuid().ToString("N");
            }
        }
    }

    public static void OpenAddress(Uri address)
    {
        if (address.Scheme is not ("http" or "https"))
            return;
        try
        {
            // The address is one argument of its own: no shell reads it.
            if (OperatingSystem.IsWindows())
                Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            else
                Process
                    .Start(new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open") { ArgumentList = { address.AbsoluteUri } })
                    ?.Dispose();
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or IOException)
        {
            Log.Warning($"no browser for {address}: {e.Message}");
        }
    }
}
