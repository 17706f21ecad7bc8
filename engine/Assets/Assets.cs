namespace Engine;

/// <summary>The built-in assets, found by path without ending; letter case does not count. Rooted paths and ".." find nothing.</summary>
public static class Assets
{
    /// <summary>The atlas of a sprite that is named without one.</summary>
    const string commonAtlas = "Common";

    static string folder = FindRoot();
    static AssetFolder? files;
    static readonly Dictionary<(Type, string), object?> loaded = [];

    /// <summary>The folder that holds them.</summary>
    public static string root
    {
        get => folder;
        set
        {
            folder = value;
            Forget();
        }
    }

    static AssetFolder all => files ??= new(folder);

    /// <summary>A TextAsset, Texture, SpriteAtlas, Sprite, AudioClip, AnimationClip, AnimatorController or GameObject (a layout, to be copied); null when there is none.</summary>
    public static T? Load<T>(string path)
        where T : class => Load(path, typeof(T)) as T;

    /// <summary>The bytes of a file by its path with ending.</summary>
    public static byte[]? Read(string file) => all.Read(file);

    /// <summary>Paths with ending of all files below a folder, in order.</summary>
    public static IEnumerable<string> List(string below) => all.List(below);

    /// <summary>Incremented whenever the cache is cleared.</summary>
    public static int version { get; private set; }

    /// <summary>Clears the cache, so that changed files are read again.</summary>
    public static void Forget()
    {
        version++;
        files = null;
        loaded.Clear();
        Layouts.Forget();
    }

    internal static bool IsAsset(Type type) =>
        type == typeof(GameObject)
        || type == typeof(TextAsset)
        || type == typeof(Sprite)
        || type == typeof(SpriteAtlas)
        || type == typeof(Texture)
        || type == typeof(AudioClip)
        || type == typeof(VideoClip)
        || type == typeof(AnimationClip)
        || type == typeof(AnimatorController);

    internal static object? Load(string path, Type type)
    {
        if (CodeAssets.Make(path) is { } made && type.IsInstanceOfType(made))
            return made;
        if (type == typeof(GameObject))
            return Layouts.Load(path);
        // Texts are mostly read once and are not cached; everything else is shared.
        if (type == typeof(TextAsset))
            return all.Find(path, AssetFolder.texts) is { } file
                ? new TextAsset(Path.GetFileNameWithoutExtension(file), all.Read(file)!)
                : null;
        var key = (type, path.ToLowerInvariant());
        if (!loaded.TryGetValue(key, out object? asset))
            loaded[key] = asset = Make(path, type);
        return asset;
    }

    static object? Make(string path, Type type)
    {
        string name = Path.GetFileName(path);
        if (type == typeof(SpriteAtlas))
            return ArtAtlas.Read(path.StartsWith("Atlas/", StringComparison.OrdinalIgnoreCase) ? path[6..] : path);
        if (type == typeof(Sprite))
        {
            int slash = path.LastIndexOf('/');
            string atlas = slash < 0 ? commonAtlas : path[..slash];
            return (Load<SpriteAtlas>(atlas) ?? Folder(atlas))?.GetSprite(path[(slash + 1)..]);
        }
        if (type == typeof(SvgSheet))
            return ReadSheet(path);
        if (type == typeof(AnimationClip))
            return ClipReader.Load(path);
        if (type == typeof(AnimatorController))
            return ControllerReader.Load(path);
        if (type == typeof(ArtAtlas))
            return all.Find(path, [".xml"]) == null ? null : ArtAtlas.ReadFolder(path);
        if (type == typeof(Texture))
        {
            if (Sheet(path) is { } drawing)
                return new Texture(SpriteImage.Whole(drawing)) { name = name };
            if (all.Find(path, [".png", ".jpg"]) is not { } file || all.Read(file) is not { } bytes)
                return Path.GetDirectoryName(path) is { Length: > 0 } folder && Folder(folder)?.GetSprite(name)?.image is { } image
                    ? new Texture(image) { name = name }
                    : null;
            var texture = Texture.Decode(bytes, name);
            if (texture == null)
                Log.Fault($"{file} is no picture");
            return texture;
        }
        if (type == typeof(VideoClip))
            return Layouts.Load(path) is { } film ? new VideoClip(name, film) : null;
        if (type == typeof(AudioClip))
        {
            var folder = all;
            if (folder.Find(path, [".wav", ".qoa"]) is not { } file || folder.Read(file) is not { } bytes)
                return null;
            var clip = AudioClip.FromWave(name, bytes) ?? AudioClip.FromPacked(name, bytes);
            if (clip == null)
                Log.Fault($"{file} is no sound");
            clip?.LeaveInFile(() => folder.Read(file));
            return clip;
        }
        return null;
    }

    /// <summary>Pictures of a folder that one file describes.</summary>
    static ArtAtlas? Folder(string path) => Load(path, typeof(ArtAtlas)) as ArtAtlas;

    /// <summary>A drawing whose pieces become sprites, or that is a texture as a whole.</summary>
    internal static SvgSheet? Sheet(string path) => Load(path, typeof(SvgSheet)) as SvgSheet;

    static SvgSheet? ReadSheet(string path)
    {
        if (all.Find(path, [".svg"]) is not { } file || all.Read(file) is not { } bytes)
            return null;
        try
        {
            return new SvgSheet(System.Text.Encoding.UTF8.GetString(bytes));
        }
        catch (System.Xml.XmlException e)
        {
            Log.Fault($"{file}({e.LineNumber}): {e.Message}");
            return null;
        }
    }

    /// <summary>Beside the program when it was published, else the folder of the source tree that it was built in.</summary>
    static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            string folder = Path.Combine(at.FullName, "assets");
            if (File.Exists(Path.Combine(folder, StyleSheet.file)))
                return folder;
        }
        return Path.Combine(AppContext.BaseDirectory, "assets");
    }
}
