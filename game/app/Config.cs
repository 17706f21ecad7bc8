/// <summary>What holds for the whole running build.</summary>
public static class Config
{
    public enum ProjectType
    {
        NON,
        VRX,
        QDX,
        SJT,
        TWKA,
    }

    static string folder = Host.dataFolder;

    public static ProjectType project { get; private set; }
    public static string dataPath => folder;

    /// <summary>Where downloaded bundles are kept.</summary>
    public static string assetBundleDir => Path.Combine(folder, "AssetBundle");

    /// <summary>Assets come from downloaded bundles first.</summary>
    public static bool isPatchMode { get; private set; }

    /// <summary>Teams may play without a designated hitter.</summary>
    public static bool isWithoutDH { get; private set; }

    /// <summary>The server list that was asked for with <see cref="LoadServerConfig"/>.</summary>
    public static ServerConfig? serverConfig { get; private set; }

    public static bool isVRX => project == ProjectType.VRX;

    public static void OnProjectType(ProjectType type) => project = type;

    public static void OnDataPath(string path) => folder = path;

    public static void OnWithoutDH(bool value) => isWithoutDH = value;

    public static void OnPatchMode(bool value) => isPatchMode = value;

    public static ServerConfig? LoadServerConfig()
    {
        if (Assets.Load<TextAsset>("System/server_config") is { } asset)
            return LoadServerConfig(asset.text);
        Log.Error("[LOCAL RESOURCE] Error : Failed to server_config.json");
        return null;
    }

    public static ServerConfig LoadServerConfig(string json) => serverConfig = JsonLoader.Load<ServerConfig>(json);

    // Nothing in the game uses these.
    public static bool isSecurity { get; private set; }
    public static bool isQDX => project == ProjectType.QDX;
    public static bool isSJT => project == ProjectType.SJT;
    public static bool isTWKA => project == ProjectType.TWKA;

    [System.Diagnostics.Conditional("_CONFIG_LOG_")]
    public static void LOG(string format, params object?[] args) =>
        Log.Info(LogLine.Make("<color=yellow>[[ CONFIG ]]</color>", format, args));
}
