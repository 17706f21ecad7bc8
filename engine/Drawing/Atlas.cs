using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture's place in the atlas, in texels. For a glyph the last two say where its upper left corner lies against its
/// origin, y down; for a sprite, from which row to which it is plain white.
/// </summary>
readonly record struct AtlasSlot(AtlasCell? cell, int width, int height, int left, int top)
{
    public bool isEmpty => cell == null;
    public int x => cell!.x;
    public int y => cell!.y;
}

/// <summary>Room for one picture, without the margin around it.</summary>
sealed class AtlasCell(int x, int y, int room)
{
    public readonly int x = x,
        y = y;

    /// <summary>How much of its shelf's width it takes, the margins with it.</summary>
    public readonly int room = room;

    /// <summary>The last frame that used it.</summary>
    public int seen;

    /// <summary>Evicted: its place now holds another picture.</summary>
    public bool isGone;
}

/// <summary>
/// One texture for every glyph and sprite on show, so that a screen is drawn in few calls. It fills up as things are first
/// shown; when it is full, the least recently used are evicted. It is cleared only when the current frame still finds no room.
/// </summary>
sealed class Atlas
{
    readonly record struct GlyphKey(Face face, ushort glyph, int size, int phase, bool italic);

    readonly record struct SpriteKey(SpriteImage image, int width, int height);

    readonly record struct PanelKey(SpriteImage image, Vector4 border, int width, int height, float scale);

    public readonly record struct Upload(int x, int y, int width, int height, byte[] pixels);

    sealed class Shelf(int y, int height)
    {
        public readonly int y = y,
            height = height;

        /// <summary>From left to right, without gaps.</summary>
        public readonly List<AtlasCell> cells = [];
        public int used => cells.Count == 0 ? 0 : cells[^1].x - margin + cells[^1].room;

        public AtlasCell Put(int index, int x, int room)
        {
            var cell = new AtlasCell(x + margin, y + margin, room);
            cells.Insert(index, cell);
            return cell;
        }
    }

    const int margin = 1,
        framesKept = 2,
        mostGone = 100;

    readonly Dictionary<GlyphKey, AtlasSlot> glyphs = [];
    readonly Dictionary<SpriteKey, AtlasSlot> sprites = [];
    readonly Dictionary<PanelKey, AtlasSlot> panels = [];

    /// <summary>What other threads are painting for it, and the frame that last asked for that.</summary>
    readonly Dictionary<SpriteKey, (Task<byte[]> pixels, int asked)> begun = [];

    /// <summary>From the top down, without gaps.</summary>
    readonly List<Shelf> shelves = [];
    int frame,
        gone;

    /// <summary>Pictures waiting to be uploaded to the GPU.</summary>
    public readonly List<Upload> uploads = [];

    public int size { get; private set; } = 2048;

    /// <summary>Something found no room: the frame must be painted again after <see cref="StartAfresh"/>.</summary>
    public bool isFull { get; private set; }

    /// <summary>This frame shows every picture at once, however long that takes.</summary>
    public bool isPatient { get; set; }

    /// <summary>The number of entries, including some evicted ones.</summary>
    public int count => glyphs.Count + sprites.Count + panels.Count;

    /// <summary>Incremented whenever a place in the atlas gets new content.</summary>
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
        (isFull, gone) = (false, 0);
        var pixels = new byte[4 * 4 * 4];
        Array.Fill(pixels, (byte)255);
        var cell = Place(4, 4)!;
        cell.seen = int.MaxValue; // always needed
        uploads.Add(new(cell.x, cell.y, 4, 4, pixels));
        white = new Vector2(cell.x + 2, cell.y + 2) / size;
    }

    /// <summary>Empties the atlas; a frame that fills it alone gets a larger one.</summary>
    public void StartAfresh(bool grow)
    {
        if (grow && size < 8192)
            size *= 2;
        version++;
        Clear();
        // What was on show may not vanish for a moment.
        isPatient = true;
    }

    public void EndFrame()
    {
        frame++;
        isPatient = false;
        foreach (var (key, (_, asked)) in begun)
            if (frame - asked > framesKept)
                begun.Remove(key);
        if (gone < mostGone)
            return;
        gone = 0;
        Forget(glyphs);
        Forget(sprites);
        Forget(panels);
    }

    static void Forget<T>(Dictionary<T, AtlasSlot> held)
        where T : notnull
    {
        foreach (var (key, slot) in held)
            if (slot.cell is null or { isGone: true })
                held.Remove(key);
    }

    /// <summary>The entry for a key, unless it was evicted.</summary>
    bool Find<T>(Dictionary<T, AtlasSlot> held, T key, out AtlasSlot slot)
        where T : notnull
    {
        if (!held.TryGetValue(key, out slot) || slot.cell is { isGone: true })
            return false;
        if (slot.cell != null)
            slot.cell.seen = frame;
        return true;
    }

    /// <summary>Glyph sizes and horizontal offsets are quantized to quarter pixels.</summary>
    public AtlasSlot Glyph(Face face, ushort glyph, float pixels, int phase, bool italic)
    {
        var key = new GlyphKey(face, glyph, (int)MathF.Round(pixels * 4), phase, italic);
        return Find(glyphs, key, out var slot) ? slot : glyphs[key] = Paint(key);
    }

    AtlasSlot Paint(GlyphKey key)
    {
        var (face, glyph, _, phase, italic) = key;
        float exact = key.size / 4f,
            shift = phase / 4f;
        var bounds = face.Bounds(glyph, exact, italic);
        if (bounds.Width <= 0 || bounds.Height <= 0)
            return default;
        int left = (int)MathF.Floor(bounds.Left + shift),
            top = (int)MathF.Floor(bounds.Top);
        int width = (int)MathF.Ceiling(bounds.Right + shift) - left,
            height = (int)MathF.Ceiling(bounds.Bottom) - top;
        return Add(width, height, left, top, canvas => face.Draw(canvas, glyph, exact, italic, shift - left, -top));
    }

    /// <param name="isLate">It is still being painted: until then it has its old size, or isn't there.</param>
    public AtlasSlot Sprite(SpriteImage image, int width, int height, out bool isLate)
    {
        isLate = false;
        var key = new SpriteKey(image, width, height);
        if (Find(sprites, key, out var slot))
            return slot;
        if (image.isSlow && SpriteImage.readsAhead && !isPatient && !IsPainted(key))
        {
            isLate = true;
            return OfOtherSize(image);
        }
        if (Place(width, height) is not { } cell)
            return default;
        var pixels = begun.Remove(key, out var painted) ? painted.pixels.Result : image.Paint(width, height);
        Fill(cell, width, height, pixels);
        int from = 0,
            row = width * 4;
        while (from < height && !IsWhite(pixels.AsSpan(from * row, row)))
            from++;
        int to = from;
        while (to < height && IsWhite(pixels.AsSpan(to * row, row)))
            to++;
        return sprites[key] = new(cell, width, height, from, to);
    }

    bool IsPainted(SpriteKey key)
    {
        var pixels = begun.TryGetValue(key, out var known) ? known.pixels : Task.Run(() => key.image.Paint(key.width, key.height));
        begun[key] = (pixels, frame);
        return pixels.IsCompleted;
    }

    AtlasSlot OfOtherSize(SpriteImage image)
    {
        foreach (var key in sprites.Keys)
            if (key.image == image && Find(sprites, key, out var slot))
                return slot;
        return default;
    }

    /// <summary>A sprite stretched between its borders to a size in pixels; empty when it is too small for them.</summary>
    public AtlasSlot Panel(Sprite sprite, SpriteImage image, int width, int height, float scale)
    {
        var key = new PanelKey(image, sprite.border, width, height, scale);
        return Find(panels, key, out var slot) ? slot : Stretch(key, sprite);
    }

    AtlasSlot Stretch(PanelKey key, Sprite sprite)
    {
        var (image, _, width, height, scale) = key;
        int w = Math.Max(1, (int)MathF.Round(sprite.size.X * scale)),
            h = Math.Max(1, (int)MathF.Round(sprite.size.Y * scale));
        var border = sprite.border * scale;
        var middle = new SKRectI(
            (int)MathF.Ceiling(border.X),
            (int)MathF.Ceiling(border.W),
            w - (int)MathF.Ceiling(border.Z),
            h - (int)MathF.Ceiling(border.Y)
        );
        if (middle.Width < 1 || middle.Height < 1 || width < w - middle.Width || height < h - middle.Height)
            return panels[key] = default;
        using var whole = SKImage.FromPixelCopy(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul), image.Paint(w, h));
        var slot = Add(
            width,
            height,
            0,
            0,
            canvas => canvas.DrawImageNinePatch(whole, middle, new SKRect(0, 0, width, height), SKFilterMode.Linear)
        );
        return slot.isEmpty ? slot : panels[key] = slot;
    }

    static bool IsWhite(ReadOnlySpan<byte> pixels) => pixels.IndexOfAnyExcept((byte)255) < 0;

    unsafe AtlasSlot Add(int width, int height, int left, int top, Action<SKCanvas> draw)
    {
        if (Place(width, height) is not { } cell)
            return default;
        var pixels = new byte[width * height * 4];
        fixed (byte* start = pixels)
        {
            using var surface = SKSurface.Create(
                new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
                (nint)start,
                width * 4
            );
            draw(surface.Canvas);
        }
        Fill(cell, width, height, pixels);
        return new(cell, width, height, left, top);
    }

    /// <summary>Uploads the empty margin too, so that no older picture bleeds in at the edges.</summary>
    void Fill(AtlasCell cell, int width, int height, byte[] pixels)
    {
        int full = width + 2 * margin;
        var padded = new byte[full * (height + 2 * margin) * 4];
        for (int row = 0; row < height; row++)
            Buffer.BlockCopy(pixels, row * width * 4, padded, ((row + margin) * full + margin) * 4, width * 4);
        uploads.Add(new(cell.x - margin, cell.y - margin, full, height + 2 * margin, padded));
    }

    /// <summary>Rows of pictures of about one height.</summary>
    AtlasCell? Place(int width, int height)
    {
        int w = width + 2 * margin,
            h = height + 2 * margin;
        var cell = w > size ? null : AtEnd(w, h) ?? InPlaceOfOthers(w, h);
        if (cell == null)
            isFull = true;
        else
            cell.seen = frame;
        return cell;
    }

    static bool Fits(Shelf shelf, int h) => shelf.height >= h && shelf.height <= h + h / 2 + 4;

    /// <summary>A little higher than asked for, so that the next picture, a little higher than this one, fits as well.</summary>
    static int HeightFor(int h) => h < 64 ? (h + 3) / 4 * 4 : (h + 31) / 32 * 32;

    AtlasCell? AtEnd(int w, int h)
    {
        Shelf? best = null;
        foreach (var s in shelves)
            if (Fits(s, h) && s.used + w <= size && (best == null || s.height < best.height))
                best = s;
        if (best == null)
        {
            int top = shelves.Count == 0 ? 0 : shelves[^1].y + shelves[^1].height;
            if (top + h > size)
                return null;
            shelves.Add(best = new(top, Math.Min(HeightFor(h), size - top)));
        }
        return best.Put(best.cells.Count, best.used, w);
    }

    AtlasCell? InPlaceOfOthers(int w, int h)
    {
        Shelf? best = null;
        int first = 0,
            count = 0,
            oldest = frame - framesKept;
        foreach (var shelf in shelves)
            if (Fits(shelf, h) && FindOld(shelf.cells, static c => c.room, static c => c.seen, w, ref first, ref count, ref oldest))
                best = shelf;
        if (best == null)
        {
            int height = HeightFor(h);
            if (
                !FindOld(
                    shelves,
                    static s => s.height,
                    static s => s.cells.Count == 0 ? int.MinValue : s.cells.Max(static c => c.seen),
                    height,
                    ref first,
                    ref count,
                    ref oldest
                )
            )
                return null;
            int top = shelves[first].y,
                bottom = shelves[first + count - 1].y + shelves[first + count - 1].height;
            for (int i = first; i < first + count; i++)
                GiveAway(shelves[i].cells, 0, shelves[i].cells.Count);
            shelves.RemoveRange(first, count);
            if (top + height < bottom)
                shelves.Insert(first, new(top + height, bottom - top - height));
            shelves.Insert(first, best = new(top, height));
            return best.Put(0, 0, w);
        }
        int left = best.cells[first].x - margin,
            right = best.cells[first + count - 1].x - margin + best.cells[first + count - 1].room;
        GiveAway(best.cells, first, count);
        // The remainder stays unused until a neighbour is evicted.
        if (left + w < right)
            best.Put(first, left + w, right - left - w).seen = oldest;
        return best.Put(first, left, w);
    }

    void GiveAway(List<AtlasCell> cells, int first, int count)
    {
        for (int i = first; i < first + count; i++)
            cells[i].isGone = true;
        cells.RemoveRange(first, count);
        gone += count;
        version++;
    }

    /// <summary>Look for adjacent cells with enough room together, all older than the best run so far.</summary>
    static bool FindOld<T>(List<T> all, Func<T, int> roomOf, Func<T, int> seenOf, int needed, ref int first, ref int count, ref int oldest)
    {
        bool found = false;
        for (int from = 0; from < all.Count; from++)
        {
            int end = from,
                room = 0,
                last = int.MinValue;
            while (end < all.Count && room < needed && last < oldest)
            {
                last = Math.Max(last, seenOf(all[end]));
                room += roomOf(all[end++]);
            }
            if (room < needed || last >= oldest)
                continue;
            (first, count, oldest, found) = (from, end - from, last, true);
        }
        return found;
    }
}
