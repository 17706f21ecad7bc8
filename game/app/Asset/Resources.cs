namespace Tarq.Asset;

/// <summary>Finds assets by path: in the downloaded bundles, and among those built in.</summary>
public static class Resources
{
    /// <summary>The bundle that a path leads to, and the asset's name in it.</summary>
    public readonly record struct ABInfo(string abName, string rcName)
    {
        public bool isValid => !string.IsNullOrEmpty(abName);
    }

    /// <summary>A bundle is named after its folder, or after one above it.</summary>
    public static ABInfo GetABInfo(string path)
    {
        path = path.Replace('\\', '/');
        int cut = path.LastIndexOf('/');
        if (cut < 0)
            return default;
        string bundle = path[..cut].ToLowerInvariant().Replace('/', '_').Replace('.', '_');
        for (; ; )
        {
            if (Bundles.Contains(bundle))
                return new(bundle, path[(cut + 1)..]);
            int shorter = bundle.LastIndexOf('_');
            if (shorter < 0)
                return default;
            bundle = bundle[..shorter];
        }
    }

    static string GetRCPath(string abName, string path) => $"{abName.Replace('_', '/')}/{path}";

    public static T? LoadFromAB<T>(string path, bool orBuiltIn)
        where T : class
    {
        var info = GetABInfo(path);
        return (info.isValid ? LoadFromAB<T>(info.abName, info.rcName, false) : null) ?? (orBuiltIn ? Assets.Load<T>(path) : null);
    }

    static T? LoadFromAB<T>(string abName, string path, bool orBuiltIn)
        where T : class
    {
        int cut = path.LastIndexOf('/');
        return Bundles.Find(abName)?.Load<T>(cut > 0 ? path[(cut + 1)..] : path)
            ?? (orBuiltIn ? Assets.Load<T>(GetRCPath(abName, path)) : null);
    }

    /// <summary>For other layers: a missing asset is reported in their own log.</summary>
    internal static T? LoadFor<T>(string path, Action<string, object?[]> error)
        where T : class
    {
        var found = LoadFromAB<T>(path, true);
        if (found == null)
            error("Asset load failed!!! : {0}", [path]);
        return found;
    }

    // Nothing in the game uses these.
    public static bool IsExistsAB(string abName) => Bundles.Find(abName) != null;

    static T? LoadFromRC<T>(string path, bool bundleFirst)
        where T : class => (bundleFirst ? LoadFromAB<T>(path, false) : null) ?? Assets.Load<T>(path);
}
