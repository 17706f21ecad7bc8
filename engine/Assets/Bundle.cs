using System.IO.Compression;

namespace Engine;

/// <summary>Downloaded assets in one file. It holds data, never code.</summary>
public sealed class Bundle
{
    readonly Dictionary<string, List<ZipArchiveEntry>> files = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Weak cache: callers share a texture for as long as one of them holds it.</summary>
    readonly Dictionary<ZipArchiveEntry, WeakReference<Texture>> pictures = [];
    readonly Dictionary<ZipArchiveEntry, AudioClip> sounds = [];
    readonly ZipArchive zip;

    /// <summary>Throws when the bytes are no bundle.</summary>
    public Bundle(string name, byte[] content)
    {
        this.name = name;
        zip = new ZipArchive(new MemoryStream(content, false), ZipArchiveMode.Read);
        foreach (var entry in zip.Entries)
        {
            string asset = Path.GetFileNameWithoutExtension(entry.Name);
            if (!files.TryGetValue(asset, out var same))
                files[asset] = same = [];
            same.Add(entry);
        }
    }

    public string name { get; }

    /// <summary>The first text, picture or sound of that name that is a T; null when there is none.</summary>
    public T? Load<T>(string asset)
        where T : class
    {
        foreach (var entry in files.GetValueOrDefault(asset) ?? [])
            if ((Known(entry) ?? Make(asset, entry)) is T found)
                return found;
        return null;
    }

    object? Known(ZipArchiveEntry entry) =>
        pictures.TryGetValue(entry, out var held) && held.TryGetTarget(out var picture) ? picture : sounds.GetValueOrDefault(entry);

    object? Make(string asset, ZipArchiveEntry entry)
    {
        switch (Path.GetExtension(entry.Name).ToLowerInvariant())
        {
            // Texts are read once, so they are not cached.
            case ".csv" or ".txt" or ".json":
                return new TextAsset(asset, Read(entry));
            case ".png" or ".jpg":
                var picture = Texture.Decode(Read(entry), asset);
                if (picture != null)
                    pictures[entry] = new(picture);
                return picture;
            case ".wav":
                var sound = AudioClip.FromWave(asset, Read(entry));
                if (sound != null)
                    sounds[entry] = sound;
                return sound;
            default:
                return null;
        }
    }

    static byte[] Read(ZipArchiveEntry entry)
    {
        using var from = entry.Open();
        using var to = new MemoryStream();
        from.CopyTo(to);
        return to.ToArray();
    }

    /// <summary>Releases the bundle; nothing can be loaded from it afterwards.</summary>
    public void Unload()
    {
        files.Clear();
        pictures.Clear();
        sounds.Clear();
        zip.Dispose();
    }
}
