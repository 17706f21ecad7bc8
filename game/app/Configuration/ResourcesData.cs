/*
 * Holds descriptions of bundles, read from JSON or started empty, and finds them by name or
 * position. The inner list may be null until Add makes it, so the count and the lookup by name
 * allow for that. PatchDir only derives paths from Config.
 */
namespace Tarqworks.Service.Patch;

/// <summary>A second list of bundles, kept as a file. Nothing in the game uses it.</summary>
public sealed class ResourcesData
{
    public sealed class AssetBundleData
    {
        public string? bundleName,
            crc,
            crc32,
            targetDirName;
        public int bytes;
    }

    sealed class Document
    {
        public List<AssetBundleData>? assetBundleList;
    }

    readonly Document document;

    public ResourcesData() => document = new();

    public ResourcesData(string json) => document = JsonLoader.Load<Document>(json);

    public int count => document.assetBundleList?.Count ?? 0;
    public AssetBundleData? this[string bundleName] => document.assetBundleList?.Find(d => d.bundleName == bundleName);
    /// <summary>
    /// Needs an index from 0 to count - 1 and throws for others, also when there is no list yet.
    /// </summary>
    public AssetBundleData this[int index] => document.assetBundleList![index];

    bool HasBundleName(string bundleName) => this[bundleName] != null;

    public void Add(AssetBundleData data)
    {
        document.assetBundleList ??= [];
        // The first entry of a name stays; a later one with the same name is dropped silently.
        if (!HasBundleName(data.bundleName ?? ""))
            document.assetBundleList.Add(data);
    }

    public void Remove(string bundleName)
    {
        if (this[bundleName] is { } data)
            document.assetBundleList!.Remove(data);
    }
}

/// <summary>Where downloaded resources lie.</summary>
public static class PatchDir
{
    // Nothing in the game uses these.
    public static string resourcesJsonPath => Path.Combine(Config.dataPath, "resources.json");
    public static string assetBundleDir => Config.assetBundleDir;
}
