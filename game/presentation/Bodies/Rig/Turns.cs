namespace Bodies;

/// <summary>Rotations as poses need them; angles in degrees.</summary>
static class Turns
{
    public static Vector3 Turned(this Vector3 v, Quaternion by) => Vector3.Transform(v, by);

    public static Vector3 Unit(this Vector3 v) => v.LengthSquared() > 1e-12f ? Vector3.Normalize(v) : Vector3.UnitZ;

    /// <summary>The direction of the part of a vector that is perpendicular to an axis.</summary>
    public static Vector3 Across(this Vector3 v, Vector3 axis) => (v - axis * Vector3.Dot(v, axis)).Unit();

    public static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * Angles.toRadians);

    /// <summary>Turned to the right, then leaning forwards, then tilted to the right.</summary>
    public static Quaternion Of(float turn, float lean = 0, float tilt = 0) => Angles.ToRotation(new(lean, turn, -tilt));

    /// <summary>The shortest rotation from one unit vector to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new(Vector3.Cross(from, to), 1.000001f + Vector3.Dot(from, to)));

    /// <summary>The signed angle about an axis from one direction to another.</summary>
    public static float Around(Vector3 axis, Vector3 from, Vector3 to)
    {
        (from, to) = (from.Across(axis), to.Across(axis));
        return MathF.Atan2(Vector3.Dot(axis, Vector3.Cross(from, to)), Vector3.Dot(from, to)) * Angles.toDegrees;
    }

    public static float Apart(Quaternion a, Quaternion b) =>
        2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(a, b)))) * Angles.toDegrees;

    /// <summary>Two-bone IK: the end is at the target, or as near as it comes, and the joint points towards the pole.</summary>
    /// <param name="front">1 where the joint points along the bones' +z, as a knee does; -1 for an elbow.</param>
    public static (Quaternion upper, Quaternion lower) TwoBones(Vector3 target, float first, float second, Vector3 pole, int front)
    {
        float distance = Math.Clamp(target.Length(), 0.12f, (first + second) * 0.999f);
        float toJoint = (distance * distance + first * first - second * second) / (2 * distance);
        Vector3 along = target.Unit(),
            aside = pole.Across(along),
            hinge = Vector3.Cross(aside, along) * front;
        var joint = along * toJoint + aside * MathF.Sqrt(MathF.Max(0, first * first - toJoint * toJoint));
        return (Pointing(joint, hinge), Pointing(along * distance - joint, hinge));
    }

    static Quaternion Pointing(Vector3 direction, Vector3 hinge)
    {
        Vector3 y = -direction.Unit(),
            z = Vector3.Cross(hinge, y);
        return Quaternion.CreateFromRotationMatrix(new(hinge.X, hinge.Y, hinge.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
