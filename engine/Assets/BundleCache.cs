using System.IO.Hashing;

namespace Engine;

/// <summary>Downloaded bundles on disk, by name and hash. Names from outside never lead out of its folders.</summary>
public static class BundleCache
{
    static readonly List<string> folders = [];

    /// <summary>Where new bundles are written. The folders used before are still read.</summary>
    public static string folder
    {
        get => folders.Count > 0 ? folders[0] : folder = Path.Combine(Host.dataFolder, "AssetBundle");
        set
        {
            folders.Remove(value);
            folders.Insert(0, value);
        }
    }

    /// <summary>Letters, digits, "_", "-" and single dots inside.</summary>
    public static bool IsPlainName(string? name) =>
        name is { Length: > 0 and <= 100 }
        && name[0] != '.'
        && name[^1] != '.'
        && !name.Contains("..", StringComparison.Ordinal)
        && name.All(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-' or '.');

    public static bool IsCached(string name, Hash128 hash) => Find(name, hash) != null;

    static string? Find(string name, Hash128 hash)
    {
        if (!IsPlainName(name))
            return null;
        _ = folder;
        return folders.Select(f => Path.Combine(f, name, hash.ToString())).FirstOrDefault(File.Exists);
    }

    internal static byte[]? Read(string name, Hash128 hash) => Find(name, hash) is { } file ? File.ReadAllBytes(file) : null;

    internal static void Write(string name, Hash128 hash, byte[] content) =>
        KeptFile.Write(Path.Combine(folder, name, hash.ToString()), content);

    /// <summary>Removes every version of a bundle.</summary>
    public static void Clear(string name)
    {
        if (!IsPlainName(name))
            return;
        _ = folder;
        foreach (string dir in folders.Select(f => Path.Combine(f, name)).Where(Directory.Exists))
        {
            try
            {
                Directory.Delete(dir, true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning(e.Message);
            }
        }
    }
}

/// <summary>Takes a bundle from the cache, or from its address into the cache.</summary>
public sealed class BundleRequest : IOperation, IDisposable
{
    readonly CancellationTokenSource stop = new();
    long bytesSoFar;
    volatile bool done;

    /// <param name="crc">Checked when it is not 0.</param>
    public BundleRequest(string address, string name, Hash128 hash, uint crc) =>
        WebRequest.Start(async () =>
        {
            try
            {
                bundle = await Get(address, name, hash, crc);
            }
            catch (InvalidDataException)
            {
                World.Post(() => Log.Fault($"the bundle '{name}' ({hash}) is damaged"));
            }
            catch (Exception e)
            {
                error = e.Message;
            }
            done = true;
        });

    public bool isDone => done;

    /// <summary>The download error; null also for content that is not a bundle, which leaves <see cref="bundle"/> empty.</summary>
    public string? error { get; private set; }
    public Bundle? bundle { get; private set; }

    /// <summary>Why the downloaded bundle could not be written to the cache.</summary>
    public string? warning { get; private set; }
    public long received => Interlocked.Read(ref bytesSoFar);

    async Task<Bundle> Get(string address, string name, Hash128 hash, uint crc)
    {
        if (!BundleCache.IsPlainName(name))
            throw new ArgumentException("not a name for a bundle");
        if (BundleCache.Read(name, hash) is { } cached)
        {
            Check(cached, hash, crc);
            return new Bundle(name, cached);
        }
        byte[] content = await WebRequest.Fetch(address, n => Interlocked.Exchange(ref bytesSoFar, n), WebRequest.timeout, stop.Token);
        Check(content, hash, crc);
        var made = new Bundle(name, content);
        // A failed cache write is not fatal: the next start downloads the bundle again.
        try
        {
            BundleCache.Write(name, hash, content);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            warning = e.Message;
        }
        return made;
    }

    static void Check(byte[] content, Hash128 hash, uint crc)
    {
        if (Hash128.Of(content) != hash || crc != 0 && Crc32.HashToUInt32(content) != crc)
            throw new InvalidDataException();
    }

    public void Dispose() => stop.Cancel();
}
