namespace Engine;

/// <summary>Case-insensitive lookup of the files below one folder.</summary>
sealed class AssetFolder
{
    public static readonly string[] texts = [".csv", ".txt", ".json", ".xml"];

    readonly string folder;

    /// <summary>Actual paths by their lower-case form.</summary>
    readonly SortedDictionary<string, string> files = new(StringComparer.Ordinal);

    public AssetFolder(string folder)
    {
        this.folder = folder;
        if (!Directory.Exists(folder))
            return;
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            string path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            files.TryAdd(path.ToLowerInvariant(), path);
        }
    }

    /// <summary>Only files that were listed are ever opened, so no path leads out of the folder.</summary>
    static string Key(string path) => path.Replace('\\', '/').ToLowerInvariant();

    public byte[]? Read(string file)
    {
        if (!files.TryGetValue(Key(file), out string? path))
            return null;
        try
        {
            return File.ReadAllBytes(Path.Combine(folder, path));
        }
        catch (IOException e)
        {
            Log.Fault($"{path} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>The file for a path without extension.</summary>
    public string? Find(string path, string[] endings)
    {
        string key = Key(path);
        foreach (string ending in endings)
            if (files.TryGetValue(key + ending, out string? file))
                return file;
        return null;
    }

    public IEnumerable<string> List(string below)
    {
        string start = Key(below).TrimEnd('/') + "/";
        return files.Where(f => f.Key.StartsWith(start, StringComparison.Ordinal)).Select(f => f.Value);
    }
}
