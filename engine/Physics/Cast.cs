/*
 * Tests one moving ray or sphere against triangles and keeps the nearest hit. Crosses rules out
 * bounding boxes, then Intersect tries a triangle's face and, for a sphere, its edges and corners.
 * Each hit lowers distance, which narrows all later tests, so a Cast must be passed by reference.
 */
using System.Numerics;

namespace Engine;

readonly record struct Triangle(Vector3 a, Vector3 b, Vector3 c)
{
    public readonly Vector3 normal = Vector3.Normalize(Vector3.Cross(c - a, b - a));

    /// <summary>
    /// Without area the cross product is zero, and normalizing it gives NaN.
    /// </summary>
    public bool hasArea => float.IsFinite(normal.X);
}

/// <summary>A ray or a swept sphere with the nearest hit so far. The direction has length 1.</summary>
struct Cast(Vector3 origin, Vector3 direction, float radius, float maxDistance)
{
    /// <summary>Triangles count as this much larger, so that rounding opens no gap between neighbours.</summary>
    const float overlap = 1e-4f;

    readonly Vector3 inverse = new(Inverse(direction.X), Inverse(direction.Y), Inverse(direction.Z));

    public float distance = maxDistance;
    public Vector3 point,
        normal;

    /// <summary>
    /// A huge finite number instead of infinity, since 0 times infinity would be NaN in Crosses.
    /// </summary>
    static float Inverse(float value) => MathF.Abs(value) < 1e-20f ? 1e20f : 1 / value;

    public readonly bool Crosses(Vector3 min, Vector3 max)
    {
        var margin = new Vector3(radius + 10 * overlap);
        Vector3 toMin = (min - margin - origin) * inverse,
            toMax = (max + margin - origin) * inverse;
        Vector3 near = Vector3.MinNative(toMin, toMax),
            far = Vector3.MaxNative(toMin, toMax);
        // Starting at 0 lets a cast begin inside the box; the far side is capped by the nearest
        // hit so far.
        float enter = Math.Max(Math.Max(near.X, near.Y), Math.Max(near.Z, 0));
        return enter <= Math.Min(Math.Min(far.X, far.Y), Math.Min(far.Z, distance));
    }

    public bool Intersect(in Triangle t)
    {
        float approach = -Vector3.Dot(direction, t.normal);
        if (approach > 1e-7f)
        {
            // The way until the sphere touches the plane: 5 above it, radius 1, straight down
            // gives 4.
            float along = (Vector3.Dot(origin - t.a, t.normal) - radius) / approach;
            if (along > distance)
                return false;
            var touch = origin + direction * along - t.normal * radius;
            if (
                along >= 0
                && IsInside(touch, t.a, t.b, t.normal)
                && IsInside(touch, t.b, t.c, t.normal)
                && IsInside(touch, t.c, t.a, t.normal)
            )
            {
                (distance, point, normal) = (along, touch, t.normal);
                return true;
            }
        }
        if (radius == 0 || approach < -1e-7f)
            return false;
        // A single | runs all six, so that the nearest wins; || would stop at the first hit.
        return Edge(t.a, t.b) | Edge(t.b, t.c) | Edge(t.c, t.a) | Corner(t.a) | Corner(t.b) | Corner(t.c);
    }

    /// <summary>
    /// The product grows with the edge's length, so the tolerance is scaled by it too.
    /// </summary>
    static bool IsInside(Vector3 place, Vector3 from, Vector3 to, Vector3 normal) =>
        Vector3.Dot(Vector3.Cross(place - from, to - from), normal) >= -overlap * Vector3.Distance(from, to);

    bool Edge(Vector3 from, Vector3 to)
    {
        // Without the part along the axis, the edge is a point to reach; beyond its ends the
        // corners take over.
        var axis = Vector3.Normalize(to - from);
        Vector3 Across(Vector3 v) => v - axis * Vector3.Dot(v, axis);
        if (!Reaches(Across(origin - from), Across(direction), out float along))
            return false;
        float onEdge = Vector3.Dot(origin + direction * along - from, axis);
        return onEdge >= 0 && onEdge <= Vector3.Distance(from, to) && Touch(from + axis * onEdge, along);
    }

    bool Corner(Vector3 corner) => Reaches(origin - corner, direction, out float along) && Touch(corner, along);

    /// <summary>When an offset that changes at this rate has shrunk to the radius.</summary>
    readonly bool Reaches(Vector3 offset, Vector3 rate, out float along)
    {
        float speed = rate.LengthSquared();
        float closest = -Vector3.Dot(offset, rate) / speed;
        // Steps back from the closest approach by half the chord. A miss takes the root of a
        // negative number, and NaN fails both comparisons below.
        along = closest - MathF.Sqrt((radius * radius - (offset + rate * closest).LengthSquared()) / speed);
        return along >= 0 && along < distance;
    }

    bool Touch(Vector3 place, float along)
    {
        (distance, point, normal) = (along, place, Vector3.Normalize(origin + direction * along - place));
        return true;
    }
}
