/*
 * Joins folder and file into a path and hands it to LoadFor, along with the Log.Error that reports
 * a miss.
 */
namespace Tarq.World;

/// <summary>Loads what surrounds a match.</summary>
public static class Resources
{
    static T? LoadAsset<T>(string path)
        where T : class => Tarq.Asset.Resources.LoadFor<T>(path, Log.Error);

    public static T? LoadAsset<T>(string folder, string file)
        where T : class => LoadAsset<T>(string.IsNullOrEmpty(folder) ? file : $"{folder}/{file}");
}
