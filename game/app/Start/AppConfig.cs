/// <summary>The fixed settings of this build.</summary>
public static class AppConfig
{
    static string dataPath => Host.dataFolder;

    /// <summary>For those who build the game: the log goes on after the login, and the account's number stands in a corner.</summary>
    public static bool isDeveloper { get; set; }

    public static void Setting()
    {
        Config.OnProjectType(Config.ProjectType.VRX);
        Config.OnDataPath(dataPath);
        BundleCache.folder = Config.assetBundleDir;
        Config.OnWithoutDH(false);
        Config.OnPatchMode(true);
    }
}

/// <summary>The build's switches, as they stand in app_config.json.</summary>
public sealed class AppConfigData
{
    public enum CDN
    {
        FTP,
        HTTP,
        total,
    }

    public enum BundleMode
    {
        full,
        patch,
        total,
    }

    public CDN patchMode = CDN.HTTP;
    public BundleMode bundleMode = BundleMode.full;
    public bool useBundleLoadLog,
        useErrorLogPopup;

    // Nothing in the game uses these.

    public string? gameVersion,
        aosVersion,
        iosVersion,
        oneVersion;
}

public static class AppConfigUtility
{
    public const string appConfigJsonPath = "System/app_config";

    public static AppConfigData Load()
    {
        try
        {
            return JsonLoader.Load<AppConfigData>(Assets.Load<TextAsset>(appConfigJsonPath)!.text);
        }
        catch (Exception e)
        {
            throw new InvalidDataException("[Error] Not Found ./Assets/Resource_InBuild/Resources/app_config.json", e);
        }
    }
}
