using System.Collections;

namespace Tarq.Asset;

public static class Utility
{
    /// <summary>Fetches a text; the reader is called only when it came, the end in every case.</summary>
    public static IEnumerator DownloadTextFile(string url, Action<string>? onRead, Action? onDone)
    {
        using (var request = new WebRequest(url))
        {
            yield return request;
            if (request.error is { } error)
                Log.Error("Web request error : {0}, url({1})", error, url);
            else if (onRead != null)
            {
                onRead(request.text);
                yield return null;
            }
        }
        onDone?.Invoke();
    }

    /// <summary>A size as people read it.</summary>
    public static string GetDataSize(long bytes)
    {
        double size = bytes;
        int unit = 0;
        while (size > 1000)
        {
            size /= 1024;
            unit++;
        }
        return unit switch
        {
            1 => $"{size:n2}KB",
            2 => $"{size:n2}MB",
            3 => $"{size:n2}GB",
            _ => $"{bytes}bytes",
        };
    }

    // Nothing in the game uses this.
    /// <summary>Makes a folder beside the data folder the one that new bundles are written to.</summary>
    public static void ReadyCache(string name)
    {
        string folder = $"{Path.GetDirectoryName(Config.dataPath)}/{name}".Replace('\\', '/');
        Directory.CreateDirectory(folder);
        BundleCache.folder = folder;
    }
}
