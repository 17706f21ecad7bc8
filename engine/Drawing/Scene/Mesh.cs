using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of a mesh. Light that never changes is baked into the colour; up to four bones move a corner, their weights adding up to 255.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshVertex
{
    public Vector3 position,
        normal;
    public Vector2 uv;
    public uint color,
        bones,
        weights;

    public MeshVertex(Vector3 position, Vector3 normal, Vector2 uv, Color color)
    {
        (this.position, this.normal, this.uv) = (position, normal, uv);
        this.color = Pack(color.r, color.g, color.b, color.a);
        weights = 255;
    }

    /// <summary>Four numbers from 0 to 1 as bytes, the first one lowest.</summary>
    public static uint Pack(float a, float b, float c, float d)
    {
        static uint Part(float v) => (uint)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
        return Part(a) | Part(b) << 8 | Part(c) << 16 | Part(d) << 24;
    }
}

/// <summary>Triangles of up to 65,536 corners, counter-clockwise as seen from outside.</summary>
public sealed class Mesh
{
    public const int mostBones = 60;

    public string name { get; init; } = "";
    public MeshVertex[] vertices { get; }
    public ushort[] indices { get; }

    /// <summary>A ball around the origin of the mesh that holds all of it.</summary>
    public float radius { get; }

    /// <summary>For each bone, from the mesh to the bone as it was when the mesh was made; null for a mesh without bones.</summary>
    public Matrix4x4[]? bindPoses { get; init; }

    /// <summary>The same with fewer vertices, for its shadow and for a painted mesh far away.</summary>
    public Mesh? coarse { get; init; }

    public Mesh(MeshVertex[] vertices, ushort[] indices)
    {
        if (vertices.Length > 1 << 16)
            throw new ArgumentException("a mesh holds at most 65,536 corners");
        (this.vertices, this.indices) = (vertices, indices);
        float farthest = 0;
        foreach (ref readonly var v in vertices.AsSpan())
            farthest = Math.Max(farthest, v.position.LengthSquared());
        radius = MathF.Sqrt(farthest);
    }
}

/// <summary>How the surface of a mesh looks.</summary>
public sealed class Material
{
    /// <summary>The vec4s that the shader of <see cref="Scenery"/> gets by name.</summary>
    internal readonly Dictionary<string, Vector4> values = [];

    public Vector4 Get(string name, Vector4 otherwise = default) => values.GetValueOrDefault(name, otherwise);

    public void Set(string name, Vector4 value)
    {
        if (values.TryGetValue(name, out var old) && old == value)
            return;
        values[name] = value;
        World.Touch();
    }

    public string name { get; init; } = "";
    public Color color
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    } = Color.white;
    public Texture? texture
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    }

    /// <summary>For a mesh from a <see cref="Loft"/>; nothing else of the material counts then.</summary>
    public Painting? painting
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    }

    /// <summary>Light that the surface gives off by itself.</summary>
    public Color emission
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    } = Color.clear;

    /// <summary>Off: shows its colours as they are, whatever the light.</summary>
    public bool isLit
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    } = true;

    /// <summary>Drawn after all solid surfaces, the farthest first.</summary>
    public bool isTransparent
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    }
}
