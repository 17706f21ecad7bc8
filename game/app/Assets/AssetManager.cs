/// <summary>Loads what the game shows and plays, by resource path.</summary>
public sealed class AssetManager : Singleton<AssetManager>
{
    /// <summary>
    /// Singleton makes the instance by reflection and throws for a class with a public constructor.
    /// </summary>
    AssetManager() { }

    public static T? LoadAsset<T>(string path, bool isAB) where T : class => Assets.Load<T>(path);
    /// <summary>
    /// A blank path leaves the file name alone, without a leading slash.
    /// </summary>
    public static T? LoadAsset<T>(string path, string file, bool isAB) where T : class => LoadAsset<T>(string.IsNullOrWhiteSpace(path) ? file : $"{path}/{file}", isAB);
    public static T? LoadAsset<T>(int tID) where T : class => AssetLoadTBL.GetData(tID) is { } row ? LoadAsset<T>(row.rescPath, true) : null;
}
