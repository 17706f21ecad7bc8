/*
 * Uploads a mesh the first time it is asked for and hands out the same vertex array after that.
 * Each request stamps the entry with the current frame number, which EndFrame advances. Every 60th
 * EndFrame frees the GPU objects of meshes that went unused for 300 frames; one asked for again
 * later is simply uploaded anew.
 */
using Raylib_cs;

namespace Engine;

/// <summary>GPU copies of meshes, dropped after long disuse.</summary>
sealed unsafe class MeshStore
{
    const int floatType = 0x1406,
        byteType = 0x1401,
        framesKept = 300;

    sealed record Held(uint array, uint vertices, uint indices)
    {
        public int seen;
    }

    /// <summary>A triangle without an area.</summary>
    static readonly Mesh point = new(new MeshVertex[3], [0, 1, 2]);

    /// <summary>
    /// The key keeps the mesh itself alive until its entry is dropped.
    /// </summary>
    readonly Dictionary<Mesh, Held> held = [];
    int frame;

    public uint Get(Mesh mesh)
    {
        if (!held.TryGetValue(mesh, out var known))
            held[mesh] = known = Load(mesh);
        known.seen = frame;
        return known.array;
    }

    public void Draw(Mesh mesh)
    {
        Rlgl.EnableVertexArray(Get(mesh));
        Rlgl.DrawVertexArrayElements(0, mesh.indices.Length, null);
    }

    /// <summary>Has the driver complete the shader in use, and changes no pixel.</summary>
    public void DrawNothing() => Draw(point);

    /// <summary>Keeps the mesh on the GPU. True when it had to be uploaded.</summary>
    public bool Keep(Mesh mesh)
    {
        int before = held.Count;
        Get(mesh);
        return held.Count > before;
    }

    static Held Load(Mesh mesh)
    {
        uint array = Rlgl.LoadVertexArray(),
            vertices,
            indices;
        Rlgl.EnableVertexArray(array);
        fixed (MeshVertex* p = mesh.vertices)
            vertices = Rlgl.LoadVertexBuffer(p, mesh.vertices.Length * sizeof(MeshVertex), false);
        // These slots and byte offsets must match MeshVertex and the "layout(location = …)" lines
        // of the shaders. The three byte attributes are scaled, so a shader sees 0 to 1 and not 0
        // to 255.
        Attribute(0, 3, floatType, false, 0);
        Attribute(1, 3, floatType, false, 12);
        Attribute(2, 2, floatType, false, 24);
        Attribute(3, 4, byteType, true, 32);
        Attribute(4, 4, byteType, true, 36);
        Attribute(5, 4, byteType, true, 40);
        // The vertex array records which index buffer is bound, so this upload has to come before
        // the array is disabled.
        fixed (ushort* p = mesh.indices)
            indices = Rlgl.LoadVertexBufferElement(p, mesh.indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        return new(array, vertices, indices);

        static void Attribute(uint at, int parts, int type, bool scaled, int offset)
        {
            Rlgl.SetVertexAttribute(at, parts, type, scaled, sizeof(MeshVertex), offset);
            Rlgl.EnableVertexAttribute(at);
        }
    }

    public void EndFrame()
    {
        if (++frame % 60 == 0)
            DropOlderThan(framesKept);
    }

    /// <summary>Drops what has not been drawn for this many frames.</summary>
    public void DropOlderThan(int frames)
    {
        // With 300 frames, a mesh last used in frame 10 survives the sweep at 300 (age 290) and
        // goes at 360. Passing 0 drops everything.
        foreach (var (mesh, h) in held)
        {
            if (frame - h.seen < frames)
                continue;
            Rlgl.UnloadVertexArray(h.array);
            Rlgl.UnloadVertexBuffer(h.vertices);
            Rlgl.UnloadVertexBuffer(h.indices);
            held.Remove(mesh);
        }
    }
}
