namespace Engine;

/// <summary>The built-in assets, found by path without ending; letter case does not count. Rooted paths and ".." find nothing.</summary>
public static class Assets
{
    static string folder = FindRoot();
    static AssetFolder? files;

    /// <summary>The folder that holds them.</summary>
    public static string root
    {
        get => folder;
        set { folder = value; Forget(); }
    }

    static AssetFolder all => files ??= new(folder);

    /// <summary>A TextAsset, Texture, SpriteAtlas, Sprite, AudioClip or GameObject (a layout, to be copied); null when there is none.</summary>
    public static T? Load<T>(string path) where T : class => Load(path, typeof(T)) as T;

    /// <summary>The bytes of a file by its path with ending.</summary>
    public static byte[]? Read(string file) => all.Read(file);

    /// <summary>Paths with ending of all files below a folder, in order.</summary>
    public static IEnumerable<string> List(string below) => all.List(below);

    /// <summary>Drops all that was read, so that changed files are seen.</summary>
    public static void Forget()
    {
        files = null;
        Layouts.Forget();
    }

    internal static bool IsAsset(Type type) =>
        type == typeof(GameObject) || type == typeof(TextAsset) || type == typeof(Sprite) || type == typeof(SpriteAtlas)
        || type == typeof(Texture) || type == typeof(AudioClip) || type == typeof(VideoClip);

    internal static object? Load(string path, Type type)
    {
        if (type == typeof(GameObject)) return Layouts.Load(path);
        if (type == typeof(TextAsset)) return all.Find(path, AssetFolder.texts) is { } file ? new TextAsset(Path.GetFileNameWithoutExtension(file), all.Read(file)!) : null;
        return null;
    }

    /// <summary>Beside the program when it was published, else the folder of the source tree that it was built in.</summary>
    static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            string folder = Path.Combine(at.FullName, "assets");
            if (File.Exists(Path.Combine(folder, StyleSheet.file))) return folder;
        }
        return Path.Combine(AppContext.BaseDirectory, "assets");
    }
}
