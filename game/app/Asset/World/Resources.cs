namespace Tarq.World;

/// <summary>Loads what surrounds a match.</summary>
public static class Resources
{
    /// <summary>Set by the asset manager: looks into the bundles first.</summary>
    public static Func<string, object?>? loadAsset;

    static T? LoadAsset<T>(string path)
        where T : class => Tarq.Asset.Resources.LoadThrough<T>(loadAsset, path, Log.Error);

    public static T? LoadAsset<T>(string folder, string file)
        where T : class => LoadAsset<T>(string.IsNullOrEmpty(folder) ? file : $"{folder}/{file}");
}
