namespace Tarq.Mechanism;

/// <summary>Vector sums on the field, where height is often ignored and a vector may have no length.</summary>
public static class Vec
{
    /// <summary>Catch heights are kept in centimetres.</summary>
    public const float CentimetresPerMetre = 100;

    const float ShortestDirection = 1e-5f;

    /// <summary>The point on the ground below.</summary>
    public static Vector3 Flat(this Vector3 v) => new(v.X, 0, v.Z);

    /// <summary>The unit vector, or zero for a vector without length.</summary>
    public static Vector3 Normalized(this Vector3 v)
    {
        float length = v.Length();
        return length > ShortestDirection ? v / length : Vector3.Zero;
    }

    public static float FlatDistance(Vector3 a, Vector3 b) => (a - b).Flat().Length();

    /// <summary>Degrees from centre field, positive toward first base.</summary>
    public static float Yaw(Vector3 direction) => MathF.Atan2(direction.X, direction.Z) * Angles.toDegrees;

    /// <summary>The upright rotation that faces a direction; no turn for a direction without length.</summary>
    public static Quaternion LookRotation(Vector3 direction) =>
        direction.Length() > ShortestDirection
            ? Quaternion.CreateFromYawPitchRoll(
                MathF.Atan2(direction.X, direction.Z),
                -MathF.Atan2(direction.Y, direction.Flat().Length()),
                0
            )
            : Quaternion.Identity;

    /// <summary>Limited to 0..1; not a number counts as 0.</summary>
    public static float Clamp01(float t) => t > 0 ? MathF.Min(t, 1) : 0;

    public static float Lerp(float from, float to, float t) => from + (to - from) * Clamp01(t);

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => Vector3.Lerp(from, to, Clamp01(t));

    public static Quaternion Lerp(Quaternion from, Quaternion to, float t) => Quaternion.Lerp(from, to, Clamp01(t));
}
