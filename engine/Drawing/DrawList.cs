using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A vertex in the GPU's format. The colour is premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Vertex
{
    public Vector2 position,
        uv;
    public uint color;
}

/// <summary>Cheaper ways to draw certain quads.</summary>
[Flags]
enum DrawWay
{
    Any = 0,

    /// <summary>Fully opaque.</summary>
    Solid = 1,

    /// <summary>One colour, without a picture.</summary>
    Plain = 2,

    /// <summary>Each pixel shows one texel.</summary>
    Exact = 4,
}

/// <summary>Quads that share a texture (null means the atlas), a desaturation and a draw mode.</summary>
readonly record struct Batch(Texture? texture, float grey, DrawWay way, int first, int count);

/// <summary>
/// What is drawn into one target: the window, a texture, or a canvas that hangs in the scene. Of the window it may be an
/// area, which is covered when nothing behind the quads can be seen there.
/// </summary>
readonly record struct Picture(Canvas? surface, int firstBatch, int endBatch, PixelArea area = default, bool isCovered = false);

/// <summary>All quads of a frame, four vertices each.</summary>
sealed class DrawList
{
    public Vertex[] vertices = new Vertex[1 << 15];
    public int count;
    public readonly List<Batch> batches = [];
    public readonly List<Picture> pictures = [];
    int openPicture;

    public void Clear()
    {
        count = 0;
        batches.Clear();
        pictures.Clear();
    }

    public void BeginPicture() => openPicture = batches.Count;

    public void EndPicture(Canvas? surface, PixelArea area = default, bool isCovered = false) =>
        pictures.Add(new(surface, openPicture, batches.Count, area, isCovered));

    /// <summary>Room for more vertices of a texture; the caller fills them.</summary>
    public Span<Vertex> Add(Texture? texture, float grey, int n, DrawWay way = DrawWay.Any)
    {
        if (count + n > vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        if (batches.Count > openPicture && batches[^1] is var last && last.texture == texture && last.grey == grey && last.way == way)
            batches[^1] = last with { count = last.count + n };
        else
            batches.Add(new(texture, grey, way, count, n));
        count += n;
        return vertices.AsSpan(count - n, n);
    }
}
