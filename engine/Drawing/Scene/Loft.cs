using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Stretches a smooth skin over rings, for a material with a <see cref="Painting"/>. A vertex colour is no colour here: red is the
/// number of its paint, green and blue select the back or the front of the print, alpha is the light that reaches it.
/// </summary>
/// <param name="isCoarse">Half the vertices around each ring, and no rings that are only detail.</param>
public sealed class Loft(bool isCoarse)
{
    readonly record struct Face(int a, int b, int c);

    readonly List<MeshVertex> vertices = [];
    readonly List<ushort> indices = [];
    readonly List<(int first, int count, Vector3 center)> rings = [];
    Matrix4x4 space;
    int sides,
        backPaint,
        frontPaint;
    uint bones,
        weights;
    float squareness,
        light;
    bool isPrinted;

    public bool isCoarse { get; } = isCoarse;

    /// <summary>A shape as a mesh with its coarse twin.</summary>
    public static Mesh Build(string name, Matrix4x4[] bindPoses, Action<Loft> shape)
    {
        Mesh Make(bool isCoarse, Mesh? twin)
        {
            var loft = new Loft(isCoarse);
            shape(loft);
            return new([.. loft.vertices], [.. loft.indices])
            {
                name = name,
                bindPoses = bindPoses,
                coarse = twin,
            };
        }
        return Make(false, Make(true, null));
    }

    /// <param name="space">From the space of the rings to the mesh; it may mirror.</param>
    /// <param name="square">2 makes ellipses, more makes the rings squarer.</param>
    public Loft Begin(int sides, Matrix4x4 space, double square = 2)
    {
        this.sides = isCoarse ? Math.Max(4, sides / 4 * 2 + sides % 4) : sides;
        (this.space, squareness, light) = (space, (float)square, 1);
        rings.Clear();
        return this;
    }

    /// <summary>The paint from the next ring on, and another for the half that faces +z.</summary>
    public Loft Paint(int paint, int? front = null, bool printed = false)
    {
        (backPaint, frontPaint, isPrinted) = (paint, front ?? paint, printed);
        return this;
    }

    /// <summary>The bone of the next rings, and the share that a second bone has in them.</summary>
    public Loft On(int bone, int other = 0, double share = 0)
    {
        uint weight = (uint)Math.Round(share * 255);
        bones = (uint)(bone | other << 8);
        weights = 255 - weight | weight << 8;
        return this;
    }

    /// <summary>Below 1 the next rings lie in a baked shade.</summary>
    public Loft Light(double light)
    {
        this.light = (float)light;
        return this;
    }

    /// <summary>A ring around the y axis: half its width, and how far it goes to +z and to -z. Width 0 makes a point, which closes the skin.</summary>
    /// <param name="pitch">Degrees by which its front sinks.</param>
    /// <param name="roll">Degrees by which its +x side rises.</param>
    /// <param name="inner">How far it goes to -x, where that is not its width.</param>
    /// <param name="detail">Left out of the coarse mesh.</param>
    public Loft Ring(
        double y,
        double wide,
        double? front = null,
        double? back = null,
        double x = 0,
        double z = 0,
        double pitch = 0,
        double roll = 0,
        double? inner = null,
        bool detail = false
    )
    {
        if (detail && isCoarse)
            return this;
        var center = new Vector3((float)x, (float)y, (float)z);
        var tilt = Angles.ToRotation(new((float)pitch, 0, (float)roll));
        int count = wide == 0 ? 1 : sides;
        rings.Add((vertices.Count, count, Vector3.Transform(center, space)));
        for (int k = 0; k < count; k++)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.Tau / sides);
            float radius = MathF.Pow(MathF.Pow(MathF.Abs(sin), squareness) + MathF.Pow(MathF.Abs(cos), squareness), -1 / squareness);
            double across = cos < 0 ? inner ?? wide : wide;
            double deep = (sin > 0 ? front : back ?? front) ?? wide;
            var outward = new Vector3(cos * (float)across, 0, sin * (float)deep) * radius;
            AddVertex(center + Vector3.Transform(outward, tilt), isFront: k * 2 < sides);
        }
        return this;
    }

    void AddVertex(Vector3 position, bool isFront)
    {
        float printed = isPrinted ? 1 : 0;
        uint mark = isFront ? MeshVertex.Pack(frontPaint / 255f, 0, printed, light) : MeshVertex.Pack(backPaint / 255f, printed, 0, light);
        vertices.Add(
            new()
            {
                position = Vector3.Transform(position, space),
                bones = bones,
                weights = weights,
                color = mark,
            }
        );
    }

    /// <summary>Joins the rings since <see cref="Begin"/>. Each triangle takes its paint from its last vertex.</summary>
    public Loft End()
    {
        var faces = new List<Face>();
        // The rings may go up or down, in a mirrored space or not: the sum tells which way round is outside.
        float outwards = 0;
        for (int ring = 0; ring + 1 < rings.Count; ring++)
        for (int k = 0; k < sides; k++)
        {
            int here = Vertex(ring, k),
                next = Vertex(ring, k + 1),
                above = Vertex(ring + 1, k),
                aboveNext = Vertex(ring + 1, k + 1);
            foreach (var face in (ReadOnlySpan<Face>)[new(above, aboveNext, here), new(aboveNext, next, here)])
            {
                if (face.a == face.b || face.b == face.c)
                    continue;
                faces.Add(face);
                outwards += Vector3.Dot(Normal(face), vertices[face.c].position - rings[ring].center);
            }
        }
        foreach (var face in faces)
            AddFace(outwards > 0 ? face : new(face.b, face.a, face.c));
        foreach (ref var vertex in CollectionsMarshal.AsSpan(vertices)[rings[0].first..])
            vertex.normal = Vector3.Normalize(vertex.normal);
        return this;
    }

    /// <summary>
    /// Lays a flat piece on the front of another skin: columns from its one end to the other, each with its place and its lower and
    /// upper edge. A column without height is a corner.
    /// </summary>
    /// <param name="lift">Metres off the skin; what lies higher covers what lies lower.</param>
    /// <param name="rows">More than one for a tall piece, so that it follows the skin.</param>
    public Loft Lay(Loft skin, double lift, int columns, Func<double, (double x, double low, double high)> shape, int rows = 1)
    {
        for (int i = 0; i < columns; i++)
        {
            var (x, low, high) = shape(i / (columns - 1d));
            for (int row = 0; row <= rows; row++)
            {
                AddVertex(new((float)x, (float)double.Lerp(low, Math.Max(low, high), (double)row / rows), 0), isFront: true);
                ref var vertex = ref CollectionsMarshal.AsSpan(vertices)[^1];
                // A corner beside the skin moves inwards.
                for (int tries = 0; !skin.Carry(ref vertex, (float)lift) && tries < 50; tries++)
                    vertex.position.X *= 0.97f;
                int here = vertices.Count - 1,
                    before = here - rows - 1;
                if (i == 0 || row == 0)
                    continue;
                AddFlat(before - 1, here - 1, before);
                AddFlat(here - 1, here, before);
            }
        }
        return this;
    }

    void AddFlat(int a, int b, int c)
    {
        float area = Normal(new(a, b, c)).Z;
        if (area != 0)
            indices.AddRange([(ushort)(area < 0 ? b : a), (ushort)(area < 0 ? a : b), (ushort)c]);
    }

    /// <summary>Puts a vertex on the front of this skin, with the normal and the shade that the skin has there, if it has any.</summary>
    bool Carry(ref MeshVertex carried, float lift)
    {
        var at = carried.position;
        float front = float.MinValue;
        for (int i = 0; i < indices.Count; i += 3)
        {
            var (a, b, c) = (vertices[indices[i]], vertices[indices[i + 1]], vertices[indices[i + 2]]);
            Vector3 ab = b.position - a.position,
                ac = c.position - a.position,
                ap = at - a.position;
            float area = ab.X * ac.Y - ab.Y * ac.X,
                u = (ap.X * ac.Y - ap.Y * ac.X) / area,
                v = (ab.X * ap.Y - ab.Y * ap.X) / area,
                z = a.position.Z + u * ab.Z + v * ac.Z;
            if (!(u >= 0 && v >= 0 && u + v <= 1 && z > front))
                continue;
            front = z;
            carried.normal = Vector3.Normalize(a.normal * (1 - u - v) + b.normal * u + c.normal * v);
            carried.position = at with { Z = z } + carried.normal * lift;
            float shade = (a.color >> 24) * (1 - u - v) + (b.color >> 24) * u + (c.color >> 24) * v;
            carried.color = carried.color & 0xFFFFFF | (uint)shade << 24;
        }
        return front > float.MinValue;
    }

    int Vertex(int ring, int side) => rings[ring].first + side % rings[ring].count;

    Vector3 Normal(Face face) =>
        Vector3.Cross(vertices[face.c].position - vertices[face.a].position, vertices[face.b].position - vertices[face.a].position);

    void AddFace(Face face)
    {
        indices.AddRange([(ushort)face.a, (ushort)face.b, (ushort)face.c]);
        var all = CollectionsMarshal.AsSpan(vertices);
        foreach (var (at, one, other) in (ReadOnlySpan<Face>)[face, new(face.b, face.c, face.a), new(face.c, face.a, face.b)])
        {
            // Weighted by the angle at the vertex, so that the diagonals of the quads don't show in the light.
            var toOne = Vector3.Normalize(all[one].position - all[at].position);
            var toOther = Vector3.Normalize(all[other].position - all[at].position);
            all[at].normal += Normal(face) * MathF.Acos(Math.Clamp(Vector3.Dot(toOne, toOther), -1, 1));
        }
    }
}
