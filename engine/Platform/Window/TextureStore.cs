using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>GPU copies of textures outside the atlas: uploaded when first drawn, dropped after long disuse.</summary>
sealed unsafe class TextureStore
{
    const int linear = 0x2601,
        nearestMipmap = 0x2701,
        linearMipmaps = 0x2703,
        magnify = 0x2800,
        minify = 0x2801,
        wrapS = 0x2802,
        wrapT = 0x2803,
        clamp = 0x812F,
        repeat = 0x2901;
    const int framesKept = 300;

    sealed class Held
    {
        public uint id,
            framebuffer,
            depth;
        public int seen;

        /// <summary>Of the picture that was last drawn into it.</summary>
        public ulong hash;
    }

    readonly Dictionary<Texture, Held> held = [];
    int frame;

    /// <summary>Bytes of all textures, depth buffers included.</summary>
    public long bytes => held.Sum(static h => (long)h.Key.width * h.Key.height * (h.Value.framebuffer != 0 ? 8 : 4));

    /// <summary>Pixels of what is drawn into now.</summary>
    public static Vector2 boundSize { get; private set; }

    public uint Get(Texture texture) => Find(texture).id;

    /// <summary>Keeps a texture that is on show, though it need not be drawn now.</summary>
    public void Keep(Texture texture)
    {
        if (held.TryGetValue(texture, out var known))
            known.seen = frame;
    }

    /// <summary>Keeps a texture on the GPU once it is painted. True when it had to be uploaded.</summary>
    public bool Prepare(Texture texture)
    {
        if (!held.ContainsKey(texture) && !texture.isPainted)
            return false;
        int before = held.Count;
        Find(texture);
        return held.Count > before;
    }

    /// <summary>Whether a texture has to be drawn anew: its picture had another hash until now.</summary>
    public bool NeedsUpdate(RenderTexture texture, ulong hash)
    {
        var known = Find(texture);
        if (known.hash == hash)
            return false;
        known.hash = hash;
        texture.Change();
        return true;
    }

    uint Framebuffer(RenderTexture texture) => Find(texture).framebuffer;

    /// <summary>From now on everything is drawn into the texture.</summary>
    public void Bind(RenderTexture target)
    {
        Rlgl.EnableFramebuffer(Framebuffer(target));
        Rlgl.Viewport(0, 0, target.width, target.height);
        boundSize = new(target.width, target.height);
    }

    public static void BindWindow(Vector2 size)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        boundSize = size;
    }

    /// <summary>A texture to draw into, of that size; none for no size. The old one goes when it does not fit.</summary>
    public static RenderTexture? Fit(RenderTexture? old, Vector2 size)
    {
        var (width, height) = size == default ? (0, 0) : (Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y));
        if ((old?.width ?? 0, old?.height ?? 0) == (width, height))
            return old;
        old?.Release();
        return width > 0 ? new(width, height) : null;
    }

    Held Find(Texture texture)
    {
        if (!held.TryGetValue(texture, out var known))
            held[texture] = known = texture is RenderTexture ? Target(texture) : Picture(texture);
        known.seen = frame;
        return known;
    }

    static Held Picture(Texture texture)
    {
        var pixels = texture.pixels ?? texture.image?.Paint(texture.width, texture.height) ?? new byte[texture.width * texture.height * 4];
        // Photographs are often shown much smaller than they are.
        bool hasLevels = texture is { name: not "", pixels: not null, mipmaps: not Mipmaps.None };
        int levels = 1;
        var colors = MemoryMarshal.Cast<byte, uint>(pixels);
        uint id;
        fixed (uint* p = hasLevels ? MipLevels.Make(colors, texture.width, texture.height, out levels) : colors)
            id = Rlgl.LoadTexture(p, texture.width, texture.height, PixelFormat.UncompressedR8G8B8A8, levels);
        Smooth(id);
        if (texture.tiling != Tiling.None)
            Rlgl.TextureParameters(id, wrapS, repeat);
        if (texture.tiling == Tiling.Both)
            Rlgl.TextureParameters(id, wrapT, repeat);
        if (hasLevels)
            Rlgl.TextureParameters(id, minify, texture.mipmaps == Mipmaps.Nearest ? nearestMipmap : linearMipmaps);
        texture.DropPainted();
        return new() { id = id };
    }

    static Held Target(Texture texture)
    {
        uint id = Rlgl.LoadTexture(null, texture.width, texture.height, PixelFormat.UncompressedR8G8B8A8, 1),
            depth = Rlgl.LoadTextureDepth(texture.width, texture.height, true),
            buffer = Rlgl.LoadFramebuffer();
        Smooth(id);
        uint bound = Rlgl.GetActiveFramebuffer();
        Rlgl.FramebufferAttach(buffer, id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(buffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        if (!Rlgl.FramebufferComplete(buffer))
            Log.Error($"a texture of {texture.width} x {texture.height} can't be drawn into");
        // The calls above have bound the window: it would be cleared instead, perhaps half drawn.
        Rlgl.EnableFramebuffer(buffer);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableFramebuffer(bound);
        return new()
        {
            id = id,
            framebuffer = buffer,
            depth = depth,
        };
    }

    internal static void Smooth(uint id)
    {
        Rlgl.TextureParameters(id, magnify, linear);
        Rlgl.TextureParameters(id, minify, linear);
        Rlgl.TextureParameters(id, wrapS, clamp);
        Rlgl.TextureParameters(id, wrapT, clamp);
    }

    public void EndFrame()
    {
        if (++frame % 60 == 0)
            Drop(onlyUnused: true);
    }

    public void DropAll() => Drop(onlyUnused: false);

    void Drop(bool onlyUnused)
    {
        foreach (var (texture, h) in held)
        {
            bool isUsed = texture.isKept || frame - h.seen < framesKept;
            // A render target's content can't be uploaded again, so it lives as long as its texture.
            if (onlyUnused && isUsed || texture is RenderTexture { isReleased: false })
                continue;
            Rlgl.UnloadTexture(h.id);
            if (h.framebuffer != 0)
                Rlgl.UnloadFramebuffer(h.framebuffer);
            held.Remove(texture);
        }
    }
}
