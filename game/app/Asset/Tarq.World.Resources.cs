namespace Tarq.World;

/// <summary>Loads what surrounds a match.</summary>
public static class Resources
{
    /// <summary>Set by the asset manager: looks into the bundles first.</summary>
    public static Func<string, object?>? loadAsset;

    public static T? LoadAsset<T>(string path) where T : class
    {
        if (loadAsset?.Invoke(path) is T found) return found;
        var built = Assets.Load<T>(path);
        if (built == null) Log.Error("Asset load failed!!! : {0}", path);
        return built;
    }

    public static T? LoadAsset<T>(string folder, string file) where T : class => LoadAsset<T>(string.IsNullOrEmpty(folder) ? file : $"{folder}/{file}");
}
