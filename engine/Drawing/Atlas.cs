using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture's place in the atlas, in texels. For a glyph the last two say where its upper left corner lies against its
/// origin, y down; for a sprite, from which row to which it is plain white.
/// </summary>
readonly record struct AtlasSlot(int x, int y, int width, int height, int left, int top)
{
    public bool isEmpty => width == 0;
}

/// <summary>
/// One texture for every glyph and sprite on show, so that a screen is drawn in few calls. It fills up as things are first
/// shown; when it is full, rows that no frame has shown for a while make room. Only when all of it is needed does it start
/// afresh.
/// </summary>
sealed class Atlas
{
    readonly record struct GlyphKey(Face face, ushort glyph, int size, int phase, bool italic);
    readonly record struct SpriteKey(SpriteImage image, int width, int height);
    readonly record struct PanelKey(SpriteImage image, Vector4 border, int width, int height, float scale);
    public readonly record struct Upload(int x, int y, int width, int height, byte[] pixels);

    const int margin = 1, framesKept = 10;

    readonly Dictionary<GlyphKey, AtlasSlot> glyphs = [];
    readonly Dictionary<SpriteKey, AtlasSlot> sprites = [];
    readonly Dictionary<PanelKey, AtlasSlot> panels = [];
    /// <summary>From the top down, without gaps.</summary>
    readonly List<(int y, int height, int used)> shelves = [];
    /// <summary>The frame that last showed something of the shelf whose pictures begin in this row.</summary>
    int[] seen = [];
    int frame;

    /// <summary>Pictures painted since the graphics side last took them.</summary>
    public readonly List<Upload> uploads = [];

    public int size { get; private set; } = 2048;
    /// <summary>Something found no room: the frame must be painted again after <see cref="StartAfresh"/>.</summary>
    public bool isFull { get; private set; }
    /// <summary>Pictures that are held now.</summary>
    public int count => glyphs.Count + sprites.Count + panels.Count;
    /// <summary>Grows when a place in the atlas may show something else than before.</summary>
    public int version { get; private set; }
    /// <summary>Plain white, for what has no picture.</summary>
    public Vector2 white { get; private set; }

    public Atlas() => Clear();

    void Clear()
    {
        glyphs.Clear();
        sprites.Clear();
        panels.Clear();
        shelves.Clear();
        uploads.Clear();
        isFull = false;
        seen = new int[size];
        var pixels = new byte[4 * 4 * 4];
        Array.Fill(pixels, (byte)255);
        Place(4, 4, out int x, out int y);
        uploads.Add(new(x, y, 4, 4, pixels));
        white = new Vector2(x + 2, y + 2) / size;
    }

    /// <summary>Empties the atlas; a frame that fills it alone gets a larger one.</summary>
    public void StartAfresh(bool grow)
    {
        if (grow && size < 8192) size *= 2;
        version++;
        Clear();
    }

    public void EndFrame() => seen[margin] = ++frame; // plain white is always needed

    AtlasSlot See(AtlasSlot slot)
    {
        seen[slot.y] = frame;
        return slot;
    }

    /// <summary>The sizes of glyphs go in steps of a quarter pixel, their places across as well.</summary>
    public AtlasSlot Glyph(Face face, ushort glyph, float pixels, int phase, bool italic)
    {
        var key = new GlyphKey(face, glyph, (int)MathF.Round(pixels * 4), phase, italic);
        return glyphs.TryGetValue(key, out var slot) ? See(slot) : glyphs[key] = Paint(key);
    }

    AtlasSlot Paint(GlyphKey key)
    {
        var (face, glyph, _, phase, italic) = key;
        float exact = key.size / 4f, shift = phase / 4f;
        var bounds = face.Bounds(glyph, exact, italic);
        if (bounds.Width <= 0 || bounds.Height <= 0) return default;
        int left = (int)MathF.Floor(bounds.Left + shift), top = (int)MathF.Floor(bounds.Top);
        int width = (int)MathF.Ceiling(bounds.Right + shift) - left, height = (int)MathF.Ceiling(bounds.Bottom) - top;
        return Add(width, height, left, top, canvas => face.Draw(canvas, glyph, exact, italic, shift - left, -top));
    }

    public AtlasSlot Sprite(SpriteImage image, int width, int height)
    {
        var key = new SpriteKey(image, width, height);
        if (sprites.TryGetValue(key, out var slot)) return See(slot);
        if (!Place(width, height, out int x, out int y)) return default;
        var pixels = image.Paint(width, height);
        Fill(x, y, width, height, pixels);
        int from = 0, row = width * 4;
        while (from < height && !IsWhite(pixels.AsSpan(from * row, row))) from++;
        int to = from;
        while (to < height && IsWhite(pixels.AsSpan(to * row, row))) to++;
        return sprites[key] = new(x, y, width, height, from, to);
    }

    /// <summary>A sprite stretched between its borders to a size in pixels; empty when it is too small for them.</summary>
    public AtlasSlot Panel(Sprite sprite, SpriteImage image, int width, int height, float scale)
    {
        var key = new PanelKey(image, sprite.border, width, height, scale);
        return panels.TryGetValue(key, out var slot) ? See(slot) : Stretch(key, sprite);
    }

    AtlasSlot Stretch(PanelKey key, Sprite sprite)
    {
        var (image, _, width, height, scale) = key;
        int w = Math.Max(1, (int)MathF.Round(sprite.size.X * scale)), h = Math.Max(1, (int)MathF.Round(sprite.size.Y * scale));
        var border = sprite.border * scale;
        var middle = new SKRectI((int)MathF.Ceiling(border.X), (int)MathF.Ceiling(border.W), w - (int)MathF.Ceiling(border.Z), h - (int)MathF.Ceiling(border.Y));
        if (middle.Width < 1 || middle.Height < 1 || width < w - middle.Width || height < h - middle.Height) return panels[key] = default;
        using var whole = SKImage.FromPixelCopy(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul), image.Paint(w, h));
        var slot = Add(width, height, 0, 0, canvas => canvas.DrawImageNinePatch(whole, middle, new SKRect(0, 0, width, height), SKFilterMode.Linear));
        return slot.isEmpty ? slot : panels[key] = slot;
    }

    static bool IsWhite(ReadOnlySpan<byte> pixels) => pixels.IndexOfAnyExcept((byte)255) < 0;

    unsafe AtlasSlot Add(int width, int height, int left, int top, Action<SKCanvas> draw)
    {
        if (!Place(width, height, out int x, out int y)) return default;
        var pixels = new byte[width * height * 4];
        fixed (byte* start = pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)start, width * 4);
            draw(surface.Canvas);
        }
        Fill(x, y, width, height, pixels);
        return new(x, y, width, height, left, top);
    }

    /// <summary>Takes the empty margin along, so that nothing of an older picture shines through at the edges.</summary>
    void Fill(int x, int y, int width, int height, byte[] pixels)
    {
        int full = width + 2 * margin;
        var padded = new byte[full * (height + 2 * margin) * 4];
        for (int row = 0; row < height; row++)
            Buffer.BlockCopy(pixels, row * width * 4, padded, ((row + margin) * full + margin) * 4, width * 4);
        uploads.Add(new(x - margin, y - margin, full, height + 2 * margin, padded));
    }

    /// <summary>Rows of pictures of about one height.</summary>
    bool Place(int width, int height, out int x, out int y)
    {
        int w = width + 2 * margin, h = height + 2 * margin, best = -1;
        for (int i = 0; i < shelves.Count; i++)
        {
            var s = shelves[i];
            if (s.height >= h && s.height <= h + h / 2 + 4 && s.used + w <= size && (best < 0 || s.height < shelves[best].height)) best = i;
        }
        if (best < 0)
        {
            int top = shelves.Count == 0 ? 0 : shelves[^1].y + shelves[^1].height;
            // A little higher than asked for, so that the next picture, a little higher than this one, fits as well.
            int step = h < 64 ? 4 : 32, room = (h + step - 1) / step * step;
            if (w <= size && top + h <= size)
            {
                best = shelves.Count;
                shelves.Add((top, Math.Min(room, size - top), 0));
            }
            else if (w > size || (best = MakeRoom(room)) < 0)
            {
                (x, y, isFull) = (0, 0, true);
                return false;
            }
        }
        var shelf = shelves[best];
        shelves[best] = shelf with { used = shelf.used + w };
        (x, y) = (shelf.used + margin, shelf.y + margin);
        seen[y] = frame;
        return true;
    }

    /// <summary>Forgets shelves beside each other that were not shown for a while, those longest unseen first; gives the empty shelf in their place, or -1.</summary>
    int MakeRoom(int height)
    {
        int first = -1, count = 0, oldest = frame - framesKept;
        for (int i = 0; i < shelves.Count; i++)
        {
            int room = 0, last = int.MinValue;
            for (int end = i; end < shelves.Count && room < height; end++)
            {
                last = Math.Max(last, seen[shelves[end].y + margin]);
                if (last >= oldest) break;
                room += shelves[end].height;
                if (room >= height) (first, count, oldest) = (i, end - i + 1, last);
            }
        }
        if (first < 0) return -1;
        int top = shelves[first].y, bottom = shelves[first + count - 1].y + shelves[first + count - 1].height;
        Forget(glyphs, top, bottom);
        Forget(sprites, top, bottom);
        Forget(panels, top, bottom);
        shelves.RemoveRange(first, count);
        shelves.Insert(first, (top, height, 0));
        if (top + height < bottom)
        {
            shelves.Insert(first + 1, (top + height, bottom - top - height, 0));
            seen[top + height + margin] = oldest;
        }
        version++;
        return first;
    }

    static void Forget<T>(Dictionary<T, AtlasSlot> held, int top, int bottom) where T : notnull
    {
        foreach (var (key, slot) in held)
            if (slot.isEmpty || slot.y >= top && slot.y < bottom) held.Remove(key);
    }
}
