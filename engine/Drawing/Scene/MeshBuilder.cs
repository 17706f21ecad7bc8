/*
 * Gathers the corners and triangles of simple shapes in two lists and copies them into a mesh at
 * the end. Box is made of quads and Ball is a sweep with computed radii, so all corners pass
 * through Add, which stamps them with the current colour and bone. Both must therefore be set
 * before the shape they are for. Nothing empties the lists, so a second Build also holds the
 * shapes of the first.
 */
using System.Numerics;

namespace Engine;

/// <summary>Puts meshes together from simple shapes.</summary>
public sealed class MeshBuilder
{
    readonly List<MeshVertex> vertices = [];
    readonly List<ushort> indices = [];

    public Color color = Color.white;

    /// <summary>The bone that moves what is added next.</summary>
    public int bone;

    public Mesh Build(string name = "", Matrix4x4[]? bindPoses = null) =>
        new([.. vertices], [.. indices]) { name = name, bindPoses = bindPoses };

    /// <summary>
    /// The constructor of the vertex sets the weights to 255, which gives this one bone the whole
    /// say.
    /// </summary>
    int Add(Vector3 position, Vector3 normal, Vector2 uv)
    {
        vertices.Add(new(position, normal, uv, color) { bones = (uint)bone });
        return vertices.Count - 1;
    }

    /// <summary>
    /// An index above 65,535 doesn't fit the cast, but with that many corners Build throws in the
    /// constructor of Mesh.
    /// </summary>
    void Triangle(int a, int b, int c) => indices.AddRange([(ushort)a, (ushort)b, (ushort)c]);

    /// <summary>A flat piece with its corners counter-clockwise as seen from its front.</summary>
    public MeshBuilder Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        // In a left-handed space the front's normal is the cross product the other way round.
        var normal = Vector3.Normalize(Vector3.Cross(c - a, b - a));
        // The normal comes from a, b and c alone, so d must lie in their plane. Quads share no
        // corners, which keeps the edges of a box hard.
        int first = Add(a, normal, new(0, 1));
        Add(b, normal, new(1, 1));
        Add(c, normal, new(1, 0));
        Add(d, normal, new(0, 0));
        Triangle(first, first + 1, first + 2);
        Triangle(first, first + 2, first + 3);
        return this;
    }

    public MeshBuilder Box(Vector3 min, Vector3 max)
    {
        // Picks a corner, 0 for min and 1 for max. With min above max on one axis the faces would
        // point inwards.
        Vector3 P(int x, int y, int z) => new(x == 0 ? min.X : max.X, y == 0 ? min.Y : max.Y, z == 0 ? min.Z : max.Z);
        Quad(P(0, 0, 0), P(1, 0, 0), P(1, 1, 0), P(0, 1, 0));
        Quad(P(1, 0, 1), P(0, 0, 1), P(0, 1, 1), P(1, 1, 1));
        Quad(P(1, 0, 0), P(1, 0, 1), P(1, 1, 1), P(1, 1, 0));
        Quad(P(0, 0, 1), P(0, 0, 0), P(0, 1, 0), P(0, 1, 1));
        Quad(P(0, 1, 0), P(1, 1, 0), P(1, 1, 1), P(0, 1, 1));
        return Quad(P(0, 0, 1), P(1, 0, 1), P(1, 0, 0), P(0, 0, 0));
    }

    /// <summary>A body with round cross-sections along a line: a radius at each of its points. Radii of 0 close its ends.</summary>
    public MeshBuilder Sweep(ReadOnlySpan<Vector3> line, ReadOnlySpan<float> radii, int sides = 8)
    {
        int first = vertices.Count;
        for (int i = 0; i < line.Length; i++)
        {
            int before = Math.Max(i - 1, 0),
                after = Math.Min(i + 1, line.Length - 1);
            var along = Vector3.Normalize(line[after] - line[before]);
            // Crossing with Y would give almost nothing for a steep line, such as that of Ball, so
            // X steps in.
            var across = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
            var third = Vector3.Cross(along, across);
            float slope = (radii[before] - radii[after]) / Math.Max((line[after] - line[before]).Length(), 1e-5f);
            // The last corner repeats the place of the first, so that u reaches 1 at the seam.
            for (int k = 0; k <= sides; k++)
            {
                float angle = k * MathF.Tau / sides;
                var outward = across * MathF.Cos(angle) + third * MathF.Sin(angle);
                Add(
                    line[i] + outward * radii[i],
                    Vector3.Normalize(outward + along * slope),
                    new((float)k / sides, (float)i / (line.Length - 1))
                );
                if (i == 0 || k == 0)
                    continue;
                // A ring has sides + 1 corners: with 8 sides, ring 2 and k 3 give first + 21, and
                // first + 12 below it.
                int here = first + i * (sides + 1) + k,
                    below = here - sides - 1;
                Triangle(below - 1, here - 1, here);
                Triangle(below - 1, here, below);
            }
        }
        return this;
    }

    public MeshBuilder Ball(Vector3 center, float radius, int rings = 8)
    {
        var line = new Vector3[rings + 1];
        var radii = new float[rings + 1];
        for (int i = 0; i <= rings; i++)
        {
            // Runs from the bottom pole to the top: of 8 rings, i = 4 is the equator with the full
            // radius.
            float angle = i * MathF.PI / rings;
            (line[i], radii[i]) = (center + new Vector3(0, -MathF.Cos(angle) * radius, 0), MathF.Sin(angle) * radius);
        }
        return Sweep(line, radii, rings + 4);
    }
}
