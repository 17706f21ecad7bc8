using System.Numerics;

namespace Engine;

/// <summary>A vertex while a graphic paints it: in the graphic's own units, its colour not premultiplied.</summary>
struct Corner
{
    public Vector2 position,
        uv;
    public Color color;
}

/// <summary>The part of the target that may be drawn to, in pixels, y down. Turned masks add edges: x and y times two numbers, plus the third, is above 0 inside.</summary>
readonly record struct Clip(float left, float top, float right, float bottom, Vector3[]? edges = null)
{
    public bool isEmpty => right <= left || bottom <= top;

    public Clip With(Clip o) =>
        new(
            Math.Max(left, o.left),
            Math.Max(top, o.top),
            Math.Min(right, o.right),
            Math.Min(bottom, o.bottom),
            edges == null ? o.edges
                : o.edges == null ? edges
                : [.. edges, .. o.edges]
        );
}

/// <summary>
/// What graphics paint themselves with. They give quads in their own units; the brush lets the effects change them, puts
/// them in place and cuts them at the masks.
/// </summary>
sealed class Brush(Atlas atlas, DrawList list)
{
    const int largestInAtlas = 640,
        largestPanel = 128 * 128;

    readonly PictureCache pictures = new();
    Corner[] corners = new Corner[256],
        others = new Corner[256];
    int count;
    Texture? texture;
    Matrix3x2 toPixels;
    bool isExact;
    Clip clip;
    Graphic? graphic;

    /// <summary>Pixels per unit of the graphic: the current scale, and the scale that its pictures are rasterized for.</summary>
    public float scale { get; private set; }
    public float sharpScale { get; private set; }

    /// <summary>Desaturation of all that the graphic has painted, from 0 to 1.</summary>
    public float grey { get; set; }

    /// <summary>The graphic is axis-aligned, so its edges can snap to pixels.</summary>
    public bool isStraight { get; private set; }

    /// <summary>Something was painted for another size than the one it has, because it is moving.</summary>
    public bool isSettling { get; set; }

    public Span<Corner> painted => corners.AsSpan(0, count);

    public void Begin(Graphic graphic, Matrix3x2 toPixels, Clip clip)
    {
        (this.graphic, this.toPixels, this.clip, count, texture, grey) = (graphic, toPixels, clip, 0, null, 0);
        isStraight = MathF.Abs(toPixels.M12) < 1e-4f && MathF.Abs(toPixels.M21) < 1e-4f && toPixels.M11 > 0 && toPixels.M22 < 0;
        // A graphic rotated about the vertical axis keeps its height, and so its raster scale.
        scale = isStraight ? Math.Max(toPixels.M11, -toPixels.M22) : MathF.Sqrt(MathF.Abs(toPixels.GetDeterminant()));
        isExact = isStraight && MathF.Abs(toPixels.M11 + toPixels.M22) < 1e-3f * scale;
        // Rasterize again only for a stable size: a growing graphic keeps its pictures until it stops.
        ref float sharp = ref graphic.sharpScale;
        if (scale != sharp)
        {
            if (scale == graphic.lastScale || scale > sharp * 1.6f || scale < sharp * 0.6f)
                sharp = scale;
            else
                isSettling = true;
        }
        graphic.lastScale = scale;
        sharpScale = sharp;
    }

    /// <summary>Whether any of this rectangle of the graphic can be seen.</summary>
    public bool Sees(Rect r)
    {
        Vector2 a = Vector2.Transform(r.min, toPixels),
            b = Vector2.Transform(r.max, toPixels),
            c = Vector2.Transform(new(r.x, r.yMax), toPixels),
            d = Vector2.Transform(new(r.xMax, r.y), toPixels);
        Vector2 min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)),
            max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return min.X < clip.right && max.X > clip.left && min.Y < clip.bottom && max.Y > clip.top;
    }

    public float SnapX(float x) => isStraight ? (MathF.Round(x * toPixels.M11 + toPixels.M31) - toPixels.M31) / toPixels.M11 : x;

    public float SnapY(float y) => isStraight ? (MathF.Round(y * toPixels.M22 + toPixels.M32) - toPixels.M32) / toPixels.M22 : y;

    /// <summary>Edges on whole pixels, so that lines one unit thick look alike everywhere and none vanishes.</summary>
    public Rect Snap(Rect r)
    {
        if (!isStraight)
            return r;
        float x = SnapX(r.x),
            y = SnapY(r.y),
            right = SnapX(r.xMax),
            top = SnapY(r.yMax),
            across = 1 / toPixels.M11,
            up = -1 / toPixels.M22;
        if (right <= x && r.width > 0)
            right = x + across;
        if (top <= y && r.height > 0)
            y = top - up;
        return new(x, y, right - x, top - y);
    }

    // Painting

    /// <summary>Draws from a texture of its own instead of the atlas; before the first quad.</summary>
    public void Use(Texture? texture) => this.texture = texture;

    public void Quad(Rect r, Vector2 uvTopLeft, Vector2 uvBottomRight, Color color)
    {
        var q = Four();
        q[0] = new()
        {
            position = new(r.x, r.yMax),
            uv = uvTopLeft,
            color = color,
        };
        q[1] = new()
        {
            position = new(r.xMax, r.yMax),
            uv = new(uvBottomRight.X, uvTopLeft.Y),
            color = color,
        };
        q[2] = new()
        {
            position = new(r.xMax, r.y),
            uv = uvBottomRight,
            color = color,
        };
        q[3] = new()
        {
            position = new(r.x, r.y),
            uv = new(uvTopLeft.X, uvBottomRight.Y),
            color = color,
        };
    }

    public void Fill(Rect r, Color color) => Quad(r, atlas.white, atlas.white, color);

    public void Fill(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color color)
    {
        var q = Four();
        q[0] = new()
        {
            position = a,
            uv = atlas.white,
            color = color,
        };
        q[1] = new()
        {
            position = b,
            uv = atlas.white,
            color = color,
        };
        q[2] = new()
        {
            position = c,
            uv = atlas.white,
            color = color,
        };
        q[3] = new()
        {
            position = d,
            uv = atlas.white,
            color = color,
        };
    }

    Span<Corner> Four()
    {
        if (count + 4 > corners.Length)
            Array.Resize(ref corners, corners.Length * 2);
        count += 4;
        return corners.AsSpan(count - 4, 4);
    }

    /// <summary>Replaces the painted vertices with room for this many; the old ones stay readable until the next call.</summary>
    public Span<Corner> PaintAnew(int n, out ReadOnlySpan<Corner> before)
    {
        before = painted;
        if (others.Length < n)
            others = new Corner[Math.Max(n, others.Length * 2)];
        (corners, others, count) = (others, corners, n);
        return painted;
    }

    /// <summary>A glyph with its origin at a place of the graphic.</summary>
    public void Glyph(in PlacedGlyph g, Vector2 at, Color color)
    {
        float pixels = g.size * sharpScale;
        int phase = 0;
        bool exact = isExact && scale == sharpScale;
        Vector2 origin = default;
        if (exact)
        {
            origin = Vector2.Transform(at, toPixels);
            float x = g.isWide || pixels > 40 ? MathF.Round(origin.X) : MathF.Round(origin.X * 4) / 4;
            phase = (int)MathF.Round((x - MathF.Floor(x)) * 4);
            origin = new(MathF.Floor(x), MathF.Round(origin.Y));
        }
        var slot = atlas.Glyph(g.face, g.glyph, pixels, phase, g.italic);
        if (slot.isEmpty)
            return;
        float texel = 1f / atlas.size;
        Rect r;
        if (exact)
        {
            float left = (origin.X + slot.left - toPixels.M31) / toPixels.M11,
                top = (origin.Y + slot.top - toPixels.M32) / toPixels.M22;
            r = new(left, top - slot.height / scale, slot.width / scale, slot.height / scale);
        }
        else
            r = new(
                at.X + slot.left / sharpScale,
                at.Y - (slot.top + slot.height) / sharpScale,
                slot.width / sharpScale,
                slot.height / sharpScale
            );
        Quad(r, new(slot.x * texel, slot.y * texel), new((slot.x + slot.width) * texel, (slot.y + slot.height) * texel), color);
    }

    /// <summary>Finds a picture painted for this size in units; large ones get a texture of their own. False when it can't be shown now.</summary>
    public bool Find(SpriteImage image, Vector2 size, out Vector2 uvTopLeft, out Vector2 uvBottomRight) =>
        Find(image, size, out uvTopLeft, out uvBottomRight, out _, out _);

    /// <summary>Tells as well between which heights (0 is the top, 1 the bottom) the picture is plain white from side to side.</summary>
    public bool Find(
        SpriteImage image,
        Vector2 size,
        out Vector2 uvTopLeft,
        out Vector2 uvBottomRight,
        out float whiteFrom,
        out float whiteTo
    )
    {
        (whiteFrom, whiteTo) = (0, 0);
        int width = Math.Clamp((int)MathF.Round(size.X * sharpScale), 1, 4096),
            height = Math.Clamp((int)MathF.Round(size.Y * sharpScale), 1, 4096);
        (uvTopLeft, uvBottomRight) = (default, Vector2.One);
        if (width > largestInAtlas || height > largestInAtlas)
        {
            (texture, bool isOld) = pictures.Get(image, width, height);
            isSettling |= isOld;
            return true;
        }
        var slot = atlas.Sprite(image, width, height, out bool isLate);
        isSettling |= isLate;
        if (slot.isEmpty)
            return false;
        (whiteFrom, whiteTo) = (slot.left / (float)height, slot.top / (float)height);
        float texel = 1f / atlas.size;
        (uvTopLeft, uvBottomRight) = (new Vector2(slot.x, slot.y) * texel, new Vector2(slot.x + slot.width, slot.y + slot.height) * texel);
        return true;
    }

    /// <summary>
    /// Finds a pre-stretched bordered sprite: one quad instead of nine. Only for small ones, where that
    /// counts, and only once a size has lasted for a frame.
    /// </summary>
    public bool FindPanel(Sprite sprite, SpriteImage image, Vector2 size, out Vector2 uvTopLeft, out Vector2 uvBottomRight)
    {
        (uvTopLeft, uvBottomRight) = (default, default);
        int width = (int)MathF.Round(size.X * scale),
            height = (int)MathF.Round(size.Y * scale);
        bool lasts = graphic!.lastSize == (width, height);
        graphic.lastSize = (width, height);
        if (!isExact || scale != sharpScale || width * height > largestPanel)
            return false;
        if (!lasts)
        {
            isSettling = true;
            return false;
        }
        var slot = atlas.Panel(sprite, image, width, height, scale);
        if (slot.isEmpty)
            return false;
        float texel = 1f / atlas.size;
        (uvTopLeft, uvBottomRight) = (new Vector2(slot.x, slot.y) * texel, new Vector2(slot.x + slot.width, slot.y + slot.height) * texel);
        return true;
    }

    /// <summary>Forgets the large pictures that no frame has shown for a while.</summary>
    public void EndFrame() => pictures.EndFrame();

    // To the target

    /// <summary>Moves everything painted into the frame, cut at the masks.</summary>
    public void End(float alpha)
    {
        for (int i = 0; i < count; i += 4)
        {
            var q = corners.AsSpan(i, 4);
            Vector2 a = Vector2.Transform(q[0].position, toPixels),
                b = Vector2.Transform(q[1].position, toPixels),
                c = Vector2.Transform(q[2].position, toPixels),
                d = Vector2.Transform(q[3].position, toPixels);
            Vector2 min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)),
                max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
            if (min.X >= clip.right || max.X <= clip.left || min.Y >= clip.bottom || max.Y <= clip.top)
                continue;
            (q[0].position, q[1].position, q[2].position, q[3].position) = (a, b, c, d);
            if (clip.edges == null && min.X >= clip.left && max.X <= clip.right && min.Y >= clip.top && max.Y <= clip.bottom)
            {
                var to = list.Add(texture, grey, 4);
                for (int k = 0; k < 4; k++)
                    to[k] = Finish(q[k], alpha);
            }
            else
                Cut(q, alpha);
        }
    }

    static Vertex Finish(in Corner c, float alpha)
    {
        float a = Math.Clamp(c.color.a * alpha, 0, 1) * 255;
        uint Part(float value) => (uint)(Math.Clamp(value, 0, 1) * a + 0.5f);
        return new()
        {
            position = c.position,
            uv = c.uv,
            color = Part(c.color.r) | Part(c.color.g) << 8 | Part(c.color.b) << 16 | (uint)(a + 0.5f) << 24,
        };
    }

    /// <summary>Cuts a quad at the edges of the clip, whatever its shape, and adds what is left.</summary>
    void Cut(ReadOnlySpan<Corner> quad, float alpha)
    {
        // Each edge can add a corner.
        int n = 4,
            edges = 4 + (clip.edges?.Length ?? 0);
        Span<Corner> from = stackalloc Corner[n + edges],
            to = stackalloc Corner[n + edges];
        quad.CopyTo(from);
        for (int edge = 0; edge < edges && n > 0; edge++)
        {
            int kept = 0;
            for (int i = 0; i < n; i++)
            {
                ref Corner p = ref from[i],
                    next = ref from[(i + 1) % n];
                float here = Inside(p.position, edge),
                    there = Inside(next.position, edge);
                if (here >= 0)
                    to[kept++] = p;
                if (here >= 0 != there >= 0)
                    to[kept++] = Mix(p, next, here / (here - there));
            }
            var swap = from;
            from = to;
            to = swap;
            n = kept;
        }
        for (int i = 1; i + 1 < n; i += 2)
        {
            var out4 = list.Add(texture, grey, 4);
            (out4[0], out4[1], out4[2], out4[3]) = (
                Finish(from[0], alpha),
                Finish(from[i], alpha),
                Finish(from[i + 1], alpha),
                Finish(from[Math.Min(i + 2, n - 1)], alpha)
            );
        }
    }

    float Inside(Vector2 p, int edge) =>
        edge switch
        {
            0 => p.X - clip.left,
            1 => clip.right - p.X,
            2 => p.Y - clip.top,
            3 => clip.bottom - p.Y,
            _ => Vector3.Dot(clip.edges![edge - 4], new(p, 1)),
        };

    static Corner Mix(in Corner a, in Corner b, float t) =>
        new()
        {
            position = Vector2.Lerp(a.position, b.position, t),
            uv = Vector2.Lerp(a.uv, b.uv, t),
            color = Color.Lerp(a.color, b.color, t),
        };
}
