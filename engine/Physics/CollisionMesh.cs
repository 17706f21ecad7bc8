using System.Numerics;

namespace Engine;

/// <summary>Triangles in a tree of bounding boxes, split at the median. They are hit only from their front.</summary>
public sealed class CollisionMesh
{
    const int trianglesInLeaf = 4;

    /// <summary>A leaf has no children and holds the triangles from first to before end.</summary>
    sealed record Node(Vector3 min, Vector3 max, int first, int end, Node? left, Node? right);

    readonly Triangle[] triangles;
    readonly Node? root;

    /// <param name="corners">Three for each triangle, counter-clockwise as seen from its front.</param>
    public CollisionMesh(IEnumerable<Vector3> corners)
    {
        triangles = [.. corners.Chunk(3).Select(c => new Triangle(c[0], c[1], c[2])).Where(t => t.hasArea)];
        root = triangles.Length > 0 ? Split(0, triangles.Length) : null;
    }

    Node Split(int first, int end)
    {
        var span = triangles.AsSpan(first..end);
        Vector3 min = span[0].a,
            max = min;
        foreach (var t in span)
        {
            min = Vector3.Min(Vector3.Min(min, t.a), Vector3.Min(t.b, t.c));
            max = Vector3.Max(Vector3.Max(max, t.a), Vector3.Max(t.b, t.c));
        }
        if (span.Length <= trianglesInLeaf)
            return new(min, max, first, end, null, null);
        var size = max - min;
        int axis =
            size.X >= size.Y && size.X >= size.Z ? 0
            : size.Y >= size.Z ? 1
            : 2;
        span.Sort((p, q) => (p.a + p.b + p.c)[axis].CompareTo((q.a + q.b + q.c)[axis]));
        int middle = (first + end) / 2;
        return new(min, max, first, end, Split(first, middle), Split(middle, end));
    }

    /// <summary>Shortens the cast to the nearest hit; false when there is none within its distance.</summary>
    internal bool Intersect(ref Cast cast) => root != null && Intersect(root, ref cast);

    bool Intersect(Node node, ref Cast cast)
    {
        if (!cast.Crosses(node.min, node.max))
            return false;
        if (node is { left: { } left, right: { } right })
            return Intersect(left, ref cast) | Intersect(right, ref cast);
        bool found = false;
        for (int i = node.first; i < node.end; i++)
            found |= cast.Intersect(triangles[i]);
        return found;
    }
}
