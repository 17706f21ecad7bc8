using System.IO.Compression;

namespace Engine;

/// <summary>Downloaded assets in one file. It holds data, never code.</summary>
public sealed class Bundle
{
    readonly Dictionary<string, List<ZipArchiveEntry>> files = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<ZipArchiveEntry, object> loaded = [];
    readonly ZipArchive zip;

    /// <summary>Throws when the bytes are no bundle.</summary>
    public Bundle(string name, byte[] content)
    {
        this.name = name;
        zip = new ZipArchive(new MemoryStream(content, false), ZipArchiveMode.Read);
        foreach (var entry in zip.Entries)
        {
            string asset = Path.GetFileNameWithoutExtension(entry.Name);
            if (!files.TryGetValue(asset, out var same)) files[asset] = same = [];
            same.Add(entry);
        }
    }

    public string name { get; }

    /// <summary>The first text, picture or sound of that name that is a T; null when there is none.</summary>
    public T? Load<T>(string asset) where T : class
    {
        foreach (var entry in files.GetValueOrDefault(asset) ?? [])
        {
            if (!loaded.TryGetValue(entry, out object? made))
            {
                made = Make(asset, entry);
                // Texts are read once and would only fill the memory.
                if (made is Texture or AudioClip) loaded[entry] = made;
            }
            if (made is T found) return found;
        }
        return null;
    }

    static object? Make(string asset, ZipArchiveEntry entry) => Path.GetExtension(entry.Name).ToLowerInvariant() switch
    {
        ".csv" or ".txt" or ".json" => new TextAsset(asset, Read(entry)),
        ".png" or ".jpg" => Texture.Decode(Read(entry), asset),
        ".wav" => AudioClip.FromWave(asset, Read(entry)),
        _ => null,
    };

    static byte[] Read(ZipArchiveEntry entry)
    {
        using var from = entry.Open();
        using var to = new MemoryStream();
        from.CopyTo(to);
        return to.ToArray();
    }

    /// <summary>Gives back what it holds; nothing can be loaded from it afterwards.</summary>
    public void Unload()
    {
        files.Clear();
        loaded.Clear();
        zip.Dispose();
    }
}
