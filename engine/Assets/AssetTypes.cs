using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A text file of the game's assets.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    public string name { get; } = name;
    public byte[] bytes { get; } = bytes;
    public string text => System.Text.Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
}

/// <summary>The ways in which a texture repeats beyond its edges.</summary>
public enum Tiling
{
    None,
    Sideways,
    Both,
}

/// <summary>How a texture is shown smaller than it is. In software the nearest size costs a third less than a blend of two.</summary>
public enum Mipmaps
{
    Blended,
    Nearest,
    None,
}

/// <summary>A picture of its own, outside the atlas.</summary>
public class Texture
{
    public string name { get; init; } = "";
    public int width { get; protected set; }
    public int height { get; protected set; }
    public Tiling tiling { get; init; }
    public Mipmaps mipmaps { get; init; }

    /// <summary>
    /// Its copy on the GPU stays until the scene is left. Otherwise what has been hidden for a while is painted again, and holds up the
    /// frame that shows it.
    /// </summary>
    public bool isKept { get; init; }

    /// <summary>Painted from this at the size that the window needs.</summary>
    public SpriteImage? image { get; }

    /// <summary>Red, green, blue and alpha, premultiplied, top row first.</summary>
    public byte[]? pixels => given ?? Painting()?.Value;

    readonly byte[]? given;
    readonly Func<byte[]>? paint;
    Lazy<byte[]>? painting;

    /// <summary>
    /// Starts to paint it on another thread where that is still to be done. Whoever needs it before a thread is free paints it himself:
    /// a new screen can keep them all busy.
    /// </summary>
    Lazy<byte[]>? Painting()
    {
        if (painting != null || paint == null)
            return painting;
        var begun = painting = new(paint);
        Task.Run(() => begun.Value);
        return begun;
    }

    /// <summary>Whether its pixels can be read without waiting.</summary>
    internal bool isPainted => Painting() is not { IsValueCreated: false };

    /// <summary>What was painted can be painted again, so it isn't kept once it is on the GPU.</summary>
    internal void DropPainted() => painting = null;

    static int looks;

    /// <summary>A version stamp, unique among all textures; it changes with the content.</summary>
    internal int look { get; private set; } = Interlocked.Increment(ref looks);

    internal void Change() => look = Interlocked.Increment(ref looks);

    /// <summary>Fully opaque.</summary>
    internal bool isSolid => solid ??= pixels != null && MemoryMarshal.Cast<byte, uint>(pixels).IndexOfAnyInRange(0u, 0xFEFFFFFF) < 0;
    bool? solid;

    protected Texture() { }

    public Texture(SpriteImage image) =>
        (this.image, width, height) = (image, (int)MathF.Ceiling(image.size.X), (int)MathF.Ceiling(image.size.Y));

    public Texture(int width, int height, byte[] pixels)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException("a texture needs four bytes for each of its pixels");
        (this.width, this.height, given) = (width, height, pixels);
    }

    /// <summary>A texture that is painted in the background; reading its pixels waits for that.</summary>
    internal Texture(int width, int height, Func<byte[]> paint)
    {
        (this.width, this.height, this.paint) = (width, height, paint);
        Painting();
    }

    /// <summary>Reads a PNG or JPEG file; null for anything else.</summary>
    public static Texture? Decode(byte[] file, string name = "")
    {
        using var data = SkiaSharp.SKData.CreateCopy(file);
        using var codec = SkiaSharp.SKCodec.Create(data);
        if (codec == null)
            return null;
        var info = codec.Info with { ColorType = SkiaSharp.SKColorType.Rgba8888, AlphaType = SkiaSharp.SKAlphaType.Premul };
        using var read = SkiaSharp.SKBitmap.Decode(codec, info);
        return read == null ? null : new Texture(read.Width, read.Height, read.Bytes) { name = name };
    }
}

/// <summary>A texture that is drawn into.</summary>
public class RenderTexture : Texture
{
    public RenderTexture(int width, int height) => (this.width, this.height) = (width, height);

    /// <summary>Frees what the texture holds: it is not drawn into or shown again.</summary>
    public void Release() => isReleased = true;

    internal bool isReleased { get; private set; }
}

/// <summary>A named picture of an atlas. Borders (left, bottom, right, top) keep their size when it is stretched.</summary>
public sealed class Sprite(string name, Vector2 size, Vector4 border = default)
{
    public string name { get; } = name;
    public Vector2 size { get; } = size;
    public Vector4 border { get; } = border;

    /// <summary>What is painted into the atlas.</summary>
    public SpriteImage? image { get; init; }
    public Texture? texture { get; init; }
}

public abstract class SpriteAtlas
{
    readonly HashSet<string> missing = [];

    public string name { get; init; } = "";

    /// <summary>Null when the atlas has no such sprite.</summary>
    public abstract Sprite? GetSprite(string name);

    /// <summary>For a sprite that should be there: one that isn't is logged, once in whatever colours.</summary>
    public Sprite? ExpectSprite(string name)
    {
        var sprite = GetSprite(name);
        if (sprite != null)
            return sprite;
        string piece = name.Split(' ')[0];
        if (missing.Add(piece))
            Log.Warning($"there is no picture {piece} in {this.name}");
        return null;
    }
}

/// <summary>A sound that a source can play.</summary>
public sealed class AudioClip(string name, float length)
{
    public string name { get; } = name;
    public float length { get; } = length;

    // Seconds. Longer sounds stay in their files, since all of them together would take 60 MB.
    const float longestHeld = 2;

    byte[]? held;
    Func<byte[]?>? read;

    /// <summary>A whole WAV or QOA file; null for a silent clip that only has a length.</summary>
    public byte[]? wave
    {
        get => held ?? read?.Invoke();
        init => held = value;
    }

    public bool isSilent => held == null && read == null;

    /// <summary>A long sound stays in its file, and is read from there whenever it is played.</summary>
    internal void LeaveInFile(Func<byte[]?> read)
    {
        if (length > longestHeld)
            (held, this.read) = (null, read);
    }

    public bool isPacked { get; private init; }

    /// <summary>Reads a QOA file, as a published game has them; null for anything else.</summary>
    public static AudioClip? FromPacked(string name, byte[] file)
    {
        if (file.Length < 16 || !file.AsSpan(0, 4).SequenceEqual("qoaf"u8))
            return null;
        float samples = BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(4));
        // The rate has three bytes, after one for the channels.
        uint rate = BinaryPrimitives.ReadUInt32BigEndian(file.AsSpan(8)) & 0xffffff;
        return rate == 0 ? null : new AudioClip(name, samples / rate) { wave = file, isPacked = true };
    }

    /// <summary>Reads a WAV file; null for anything else.</summary>
    public static AudioClip? FromWave(string name, byte[] file)
    {
        if (file.Length < 44 || !file.AsSpan(0, 4).SequenceEqual("RIFF"u8) || !file.AsSpan(8, 4).SequenceEqual("WAVE"u8))
            return null;
        int bytesPerSecond = 0;
        for (int at = 12; at + 8 <= file.Length; )
        {
            uint size = BitConverter.ToUInt32(file, at + 4);
            if (file.AsSpan(at, 4).SequenceEqual("fmt "u8) && at + 20 <= file.Length)
                bytesPerSecond = BitConverter.ToInt32(file, at + 16);
            if (file.AsSpan(at, 4).SequenceEqual("data"u8) && bytesPerSecond > 0)
                return new AudioClip(name, Math.Min(size, file.Length - at - 8) / (float)bytesPerSecond) { wave = file };
            if (size > file.Length)
                return null;
            at += 8 + (int)(size + (size & 1));
        }
        return null;
    }
}
