using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Whole pixels of the window, y down; the right and lower edges lie outside.</summary>
readonly record struct PixelArea(int left, int top, int right, int bottom)
{
    public long size => (long)(right - left) * (bottom - top);

    public PixelArea With(PixelArea o) =>
        new(Math.Min(left, o.left), Math.Min(top, o.top), Math.Max(right, o.right), Math.Max(bottom, o.bottom));
}

/// <summary>
/// Finds which parts of the window look different from the frame before, and what is to be drawn there. The window is
/// divided into tiles, and each gets a hash of all quads that touch it, in their order: a tile whose hash differs
/// from the previous frame's has changed.
/// </summary>
sealed class Redraw(Atlas atlas)
{
    const int side = 16,
        narrowGap = 4,
        mostAreas = 4,
        mostRuns = 100;

    // Two areas are joined when that adds fewer pixels than this, which cost as much as another area.
    const long worthJoining = 16384;

    // A quad of at least this many pixels may get its own draw call, which costs about as much as ten thousand pixels.
    const float largeQuad = 32768;
    const uint black = 0xFF000000;
    const ulong mixer = 0x9E3779B97F4A7C15;

    ulong[] hashes = [],
        before = [];
    Vector2 size;
    ulong scenes;
    readonly List<PixelArea> areas = [];

    /// <summary>What is to be drawn: for each changed area a picture of its own, and before them those of other surfaces.</summary>
    public readonly DrawList list = new();

    /// <summary>The next frame is drawn whole.</summary>
    public void Forget() => size = default;

    public void Begin() => list.Clear();

    /// <summary>Takes over the picture of another surface as it is.</summary>
    public void Keep(DrawList frame, Picture picture)
    {
        list.BeginPicture();
        for (int i = picture.firstBatch; i < picture.endBatch; i++)
        {
            var batch = frame.batches[i];
            for (int at = batch.first; at < batch.first + batch.count; at += 4)
                frame.vertices.AsSpan(at, 4).CopyTo(list.Add(batch.texture, batch.grey, 4));
        }
        list.EndPicture(picture.surface);
    }

    /// <summary>A hash of all that a picture shows.</summary>
    public ulong Hash(DrawList frame, Picture picture)
    {
        ulong hash = atlasHash;
        for (int i = picture.firstBatch; i < picture.endBatch; i++)
        {
            var batch = frame.batches[i];
            ulong source = Hash(batch);
            for (int at = batch.first; at < batch.first + batch.count; at += 4)
                hash = hash * mixer + Hash(frame.vertices.AsSpan(at, 4), source);
        }
        return hash;
    }

    // After an atlas change, equal coordinates may show different content.
    ulong atlasHash => Mix((uint)atlas.version, (uint)atlas.size);

    static ulong Hash(in Batch batch) => Mix((uint)(batch.texture?.look ?? 0), BitConverter.SingleToUInt32Bits(batch.grey));

    static ulong Mix(ulong a, ulong b)
    {
        a = (a ^ b) * mixer;
        return a ^ a >> 32;
    }

    static ulong Hash(ReadOnlySpan<Vertex> quad, ulong source)
    {
        foreach (ulong part in MemoryMarshal.Cast<Vertex, ulong>(quad))
            source = Mix(source, part);
        return source;
    }

    /// <summary>Adds the changed areas of the window to the list.</summary>
    /// <param name="background">The colour behind all quads; null for a scene that moves there.</param>
    public void Find(DrawList frame, Picture window, Vector2 size, uint? background)
    {
        int width = (int)size.X,
            height = (int)size.Y,
            columns = (width + side - 1) / side,
            rows = (height + side - 1) / side;
        (hashes, before) = (before, hashes);
        if (hashes.Length != columns * rows)
            hashes = new ulong[columns * rows];
        Array.Fill(hashes, Mix(atlasHash, background ?? ++scenes << 32));
        for (int i = window.firstBatch; i < window.endBatch; i++)
        {
            var batch = frame.batches[i];
            ulong source = Hash(batch);
            for (int at = batch.first; at < batch.first + batch.count; at += 4)
                Touch(frame.vertices.AsSpan(at, 4), batch.texture, source, width, height, columns);
        }
        areas.Clear();
        if (this.size == size)
            FindAreas(columns, rows, width, height, background == null ? 1 : mostAreas);
        else
            areas.Add(new(0, 0, width, height));
        this.size = size;
        foreach (var area in areas)
            Take(frame, window, area, background);
    }

    void Touch(ReadOnlySpan<Vertex> quad, Texture? texture, ulong source, int width, int height, int columns)
    {
        var (min, max) = Bounds(quad);
        if (!(max.X > 0 && max.Y > 0 && min.X < width && min.Y < height))
            return;
        ulong hash = Hash(quad, source);
        int left = Math.Max(0, (int)min.X) / side,
            top = Math.Max(0, (int)min.Y) / side;
        int right = ((int)MathF.Ceiling(Math.Min(max.X, width)) + side - 1) / side,
            bottom = ((int)MathF.Ceiling(Math.Min(max.Y, height)) + side - 1) / side;
        // Where a solid quad covers a square, nothing below it counts.
        bool covers = max.X - min.X >= side && max.Y - min.Y >= side && IsUpright(quad) && IsSolid(quad, texture);
        for (int y = top; y < bottom; y++)
        {
            bool coversRow = covers && min.Y <= y * side && max.Y >= Math.Min((y + 1) * side, height);
            var row = hashes.AsSpan(y * columns, columns);
            for (int x = left; x < right; x++)
            {
                bool hides = coversRow && min.X <= x * side && max.X >= Math.Min((x + 1) * side, width);
                row[x] = (hides ? 0 : row[x]) * mixer + hash;
            }
        }
    }

    static (Vector2 min, Vector2 max) Bounds(ReadOnlySpan<Vertex> q) =>
        (
            Vector2.Min(Vector2.Min(q[0].position, q[1].position), Vector2.Min(q[2].position, q[3].position)),
            Vector2.Max(Vector2.Max(q[0].position, q[1].position), Vector2.Max(q[2].position, q[3].position))
        );

    /// <summary>Its corners go round from the upper left one, or that of its mirror image.</summary>
    static bool IsUpright(ReadOnlySpan<Vertex> q) =>
        q[0].position.X == q[3].position.X
        && q[1].position.X == q[2].position.X
        && q[0].position.Y == q[1].position.Y
        && q[2].position.Y == q[3].position.Y;

    bool IsWhite(ReadOnlySpan<Vertex> q, Texture? texture) =>
        texture == null && q[0].uv == atlas.white && q[1].uv == atlas.white && q[2].uv == atlas.white && q[3].uv == atlas.white;

    bool IsSolid(ReadOnlySpan<Vertex> q, Texture? texture) =>
        (q[0].color & q[1].color & q[2].color & q[3].color) >= 0xFF000000 && (texture?.isSolid ?? IsWhite(q, texture));

    // Areas

    void FindAreas(int columns, int rows, int width, int height, int most)
    {
        for (int y = 0; y < rows; y++)
        {
            int start = -1,
                end = -1;
            for (int x = 0; x < columns; x++)
            {
                if (hashes[y * columns + x] == before[y * columns + x])
                    continue;
                if (start >= 0 && x - end > narrowGap)
                {
                    Add(start, end, y);
                    start = -1;
                }
                if (start < 0)
                    start = x;
                end = x + 1;
            }
            if (start >= 0)
                Add(start, end, y);
        }
        Join(most);
        // Clearing the whole window is faster than filling most of it.
        var whole = new PixelArea(0, 0, width, height);
        for (int i = 0; i < areas.Count; i++)
            if (areas[i].size * 10 > whole.size * 9)
            {
                areas.Clear();
                areas.Add(whole);
            }

        void Add(int from, int to, int row)
        {
            var run = new PixelArea(from * side, row * side, Math.Min(to * side, width), Math.Min((row + 1) * side, height));
            int above = areas.Count - 1;
            while (above >= 0 && (areas[above].bottom, areas[above].left, areas[above].right) != (run.top, run.left, run.right))
                above--;
            if (above >= 0)
                areas[above] = areas[above].With(run);
            else if (areas.Count < mostRuns)
                areas.Add(run);
            else
                areas[0] = areas[0].With(run);
        }
    }

    /// <summary>Merges areas that lie close together.</summary>
    void Join(int most)
    {
        while (areas.Count > 1)
        {
            var (best, first, second) = (long.MaxValue, 0, 0);
            for (int i = 0; i < areas.Count; i++)
            for (int k = i + 1; k < areas.Count; k++)
                if (areas[i].With(areas[k]).size - areas[i].size - areas[k].size is var waste && waste < best)
                    (best, first, second) = (waste, i, k);
            if (best > worthJoining && areas.Count <= most)
                return;
            areas[first] = areas[first].With(areas[second]);
            areas.RemoveAt(second);
        }
    }

    /// <summary>Adds what can be seen in an area: nothing that lies outside it, or below a solid quad that covers it.</summary>
    void Take(DrawList frame, Picture window, PixelArea area, uint? background)
    {
        int from = Lowest(frame, window, area, background == black);
        // The batch of small quads that is being filled, and whether all of them are exact.
        var (filled, isExact) = (-1, false);
        list.BeginPicture();
        bool isFilled = from < 0 && background != null && area.size < (long)size.X * (long)size.Y;
        if (isFilled)
            Fill(area, background!.Value);
        for (int i = window.firstBatch; i < window.endBatch; i++)
        {
            var batch = frame.batches[i];
            for (int at = Math.Max(batch.first, from); at < batch.first + batch.count; at += 4)
            {
                var quad = frame.vertices.AsSpan(at, 4);
                var (min, max) = Bounds(quad);
                if (LiesOutside(min, max, area))
                    continue;
                var extent = max - min;
                var way = WayOf(quad, batch);
                // The previous frame must not show through the lowest quad.
                if (at == from)
                    way |= DrawWay.Solid;
                bool isLarge = at == from || extent.X * extent.Y >= largeQuad && way != DrawWay.Any;
                if (isLarge)
                    Close();
                quad.CopyTo(list.Add(batch.texture, batch.grey, 4, isLarge ? way : DrawWay.Any));
                if (isLarge)
                    continue;
                if (filled != list.batches.Count - 1)
                {
                    Close();
                    (filled, isExact) = (list.batches.Count - 1, true);
                }
                isExact &= (way & (DrawWay.Exact | DrawWay.Plain)) != 0;
            }
        }
        Close();
        list.EndPicture(null, area, from >= 0 || isFilled);

        void Close()
        {
            if (filled >= 0 && isExact)
                list.batches[filled] = list.batches[filled] with { way = DrawWay.Exact };
            filled = -1;
        }
    }

    void Fill(PixelArea area, uint color)
    {
        ReadOnlySpan<Vector2> corners =
        [
            new(area.left, area.top),
            new(area.right, area.top),
            new(area.right, area.bottom),
            new(area.left, area.bottom),
        ];
        var quad = list.Add(null, 0, 4, DrawWay.Plain | DrawWay.Solid);
        for (int i = 0; i < 4; i++)
            quad[i] = new()
            {
                position = corners[i],
                uv = atlas.white,
                color = color,
            };
    }

    /// <summary>
    /// The last quad that hides all below it in an area; -1 for none. Over black the first one needs not be solid: with its
    /// colours premultiplied it looks the same as if it were drawn over nothing.
    /// </summary>
    int Lowest(DrawList frame, Picture window, PixelArea area, bool isOverBlack)
    {
        int found = -1;
        bool isFirst = true;
        for (int i = window.firstBatch; i < window.endBatch; i++)
        {
            var batch = frame.batches[i];
            for (int at = batch.first; at < batch.first + batch.count; at += 4)
            {
                var quad = frame.vertices.AsSpan(at, 4);
                var (min, max) = Bounds(quad);
                if (LiesOutside(min, max, area))
                    continue;
                bool covers = min.X <= area.left && max.X >= area.right && min.Y <= area.top && max.Y >= area.bottom && IsUpright(quad);
                if (covers && (isFirst && isOverBlack || IsSolid(quad, batch.texture)))
                    found = at;
                isFirst = false;
            }
        }
        return found;
    }

    /// <summary>The cheapest way to draw a quad that looks the same.</summary>
    DrawWay WayOf(ReadOnlySpan<Vertex> quad, in Batch batch)
    {
        if (batch.grey != 0)
            return DrawWay.Any;
        var way =
            IsWhite(quad, batch.texture) ? DrawWay.Plain
            : IsExact(quad, batch.texture is { } t ? new(t.width, t.height) : new(atlas.size)) ? DrawWay.Exact
            : DrawWay.Any;
        return IsSolid(quad, batch.texture) ? way | DrawWay.Solid : way;
    }

    /// <summary>Each pixel shows one texel.</summary>
    static bool IsExact(ReadOnlySpan<Vertex> q, Vector2 texels)
    {
        if (!IsUpright(q) || q[0].uv.X != q[3].uv.X || q[1].uv.X != q[2].uv.X || q[0].uv.Y != q[1].uv.Y || q[2].uv.Y != q[3].uv.Y)
            return false;
        Vector2 from = q[0].uv * texels,
            span = q[2].uv * texels - from,
            extent = q[2].position - q[0].position;
        return IsAligned(from.X, span.X, q[0].position.X, extent.X) && IsAligned(from.Y, span.Y, q[0].position.Y, extent.Y);

        static bool IsAligned(float texel, float texels, float pixel, float pixels)
        {
            const float near = 0.01f;
            float shift = pixels * texels > 0 ? texel - pixel : texel + pixel;
            return MathF.Abs(MathF.Abs(texels) - MathF.Abs(pixels)) < near && MathF.Abs(shift - MathF.Round(shift)) < near;
        }
    }

    static bool LiesOutside(Vector2 min, Vector2 max, PixelArea area) =>
        min.X >= area.right || max.X <= area.left || min.Y >= area.bottom || max.Y <= area.top;
}
