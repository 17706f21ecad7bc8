/// <summary>The stores that a build can be made for.</summary>
public enum BuildMarket
{
    AppStore = 1,
    GooglePlay = 2,
    OneStore = 3,
    None = 9,
    Max = 10,
}

/// <summary>Facts of the running build.</summary>
public static class BuildConfig
{
    public static BuildMarket buildMarket =>
        Host.kind switch
        {
            PlatformKind.IPhone => BuildMarket.AppStore,
            PlatformKind.Android => BuildMarket.GooglePlay,
            _ => BuildMarket.None,
        };

    public static string VersionName => Host.version;

    // Nothing in the game uses this.
    public static DeviceLanguage FindLanagage() =>
        Config.project switch
        {
            Config.ProjectType.VRX => Host.platform?.language ?? DeviceLanguage.Other,
            Config.ProjectType.TWKA => DeviceLanguage.Chinese,
            _ => DeviceLanguage.Korean,
        };
}
