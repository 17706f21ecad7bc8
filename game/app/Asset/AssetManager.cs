/*
 * Turns a path, a folder and file, or a row of AssetLoadTBL into one path and loads the asset
 * there. With fromBundles the downloaded bundles are searched before the built-in assets; without
 * it the bundles are passed over. What a load finds therefore depends on the bundles added up to
 * then.
 */
using Tarq.Asset;

/// <summary>Loads what screens and tables show and read.</summary>
public static class AssetManager
{
    /// <summary>Null when there is none; nothing is logged.</summary>
    public static T? LoadAsset<T>(string path, bool fromBundles)
        where T : class => fromBundles ? Resources.LoadFromAB<T>(path, true) : Assets.Load<T>(path);

    public static T? LoadAsset<T>(string folder, string file, bool fromBundles)
        where T : class => LoadAsset<T>(string.IsNullOrWhiteSpace(folder) ? file : $"{folder}/{file}", fromBundles);

    public static T? LoadAsset<T>(int assetTID)
        where T : class => AssetLoadTBL.GetData(assetTID) is { } data ? LoadAsset<T>(data.rescPath, true) : null;

    /// <summary>
    /// Joins the file to the row's rescDir, not to its rescPath; an ID without a row gives null.
    /// </summary>
    public static T? LoadAsset<T>(int assetTID, string file)
        where T : class => AssetLoadTBL.GetData(assetTID) is { } data ? LoadAsset<T>(data.rescDir, file, true) : null;

    public static bool AddAssetBundle(string name, Bundle? bundle) => Bundles.Add(name, bundle);

    // Nothing in the game uses these.
    public static bool isPatchMode => Config.isPatchMode;

    public static bool GetAssetBundle(string name, out Bundle? bundle) => (bundle = Bundles.Find(name)) != null;

    public static void UnloadAssetBundle() => Bundles.Clear();
}
