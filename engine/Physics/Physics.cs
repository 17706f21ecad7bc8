using System.Numerics;

namespace Engine;

/// <summary>Where a cast met a collider. The distance is the way that the ray, or the middle of the sphere, has gone.</summary>
public readonly record struct RaycastHit(Vector3 point, Vector3 normal, float distance, Collider collider)
{
    public GameObject gameObject => collider.gameObject;
}

/// <summary>Ray and sphere casts against the colliders of the scene. A mask has one bit for each layer of objects.</summary>
public static class Physics
{
    /// <summary>The nearest surface that faces the ray. The direction may have any length but 0.</summary>
    public static bool Raycast(Vector3 origin, Vector3 direction, out RaycastHit hit, float maxDistance, int layerMask) =>
        SphereCast(origin, 0, direction, out hit, maxDistance, layerMask);

    public static bool Linecast(Vector3 start, Vector3 end, out RaycastHit hit, int layerMask) =>
        Raycast(start, end - start, out hit, Vector3.Distance(start, end), layerMask);

    /// <summary>The first surface that a moving sphere touches; not what it touches already at its start.</summary>
    public static bool SphereCast(Vector3 origin, float radius, Vector3 direction, out RaycastHit hit, float maxDistance, int layerMask)
    {
        hit = default;
        float length = direction.Length();
        if (!float.IsFinite(length + origin.LengthSquared()) || length == 0 || !(maxDistance > 0))
            return false;
        var cast = new Cast(origin, direction / length, radius, maxDistance);
        Collider? nearest = null;
        foreach (var collider in Collider.shown)
            if ((layerMask & 1 << collider.gameObject.layer) != 0 && collider.mesh?.Intersect(ref cast) == true)
                nearest = collider;
        if (nearest != null)
            hit = new(cast.point, cast.normal, cast.distance, nearest);
        return nearest != null;
    }
}
