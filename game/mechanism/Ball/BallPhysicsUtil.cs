using Tarq.Mechanism;
using static BallPhysicsConstantsType;

/// <summary>The constants of ball flight, and the arithmetic that its segments and launchers share. Angles are degrees.</summary>
public static partial class BallPhysicsUtil
{
    public const float cfRadian = 0.017453292f;
    public const float cfRad2Angle = 57.295776f;
    public const float cfGravity = 9.81f;

    /// <summary>For the first arc of a throw, which is flatter than a real one.</summary>
    public const float cfGravity_ThrowBall = 4.905f;
    public const float cfBallMass = 0.145f;
    public const float cfBallRadius = 0.077f;

    /// <summary>This many units of launch force make <see cref="cfUnitConvertForce"/> of momentum.</summary>
    const float cfUnitForce = 160;
    const float cfUnitConvertForce = 2.71f;

    /// <summary>The height at which an arc meets the ground.</summary>
    public const float cfBallImpactY = 0.02f;

    /// <summary>Arcs and rolls of a path.</summary>
    public const int cfBallImpactCount = 10,
        cfBallRollCount = 3;

    /// <summary>The momentum that a rolling ball keeps at a hard wall, and at a fence or net.</summary>
    public const float cfRollingNormal = 0.85f,
        cfRollingFence = 0.55f;

    /// <summary>What a bounce keeps at elevations of 0, 15, 30 and 90 degrees.</summary>
    public const float cfBoundAtten1 = 0.98f,
        cfBoundAtten2 = 0.84f,
        cfBoundAtten3 = 0.56f,
        cfBoundAtten4 = 0.28f;

    public static float ConvertForce(float fForce) => fForce * cfUnitConvertForce / cfUnitForce;

    public static float RevertForce(float fForce) => fForce * cfUnitForce / cfUnitConvertForce;

    public static int MakeLayer(GameObjectLayer layer) => 1 << (int)layer;

    public static int MakeLayer(GameObjectLayer l1, GameObjectLayer l2) => MakeLayer(l1) | MakeLayer(l2);

    public static int MakeLayer(GameObjectLayer l1, GameObjectLayer l2, GameObjectLayer l3) => MakeLayer(l1, l2) | MakeLayer(l3);

    /// <summary>Both are not a number for a height that the ball never has.</summary>
    internal static (float rising, float falling) TimesAtHeight(float gravity, float upSpeed, float startY, float targetY)
    {
        float root = MathF.Sqrt(upSpeed * upSpeed - 2 * gravity * (targetY - startY));
        return ((upSpeed - root) / gravity, (upSpeed + root) / gravity);
    }

    /// <summary>How a ball leaves a surface. Off the ground it leaves at a flatter angle than it came.</summary>
    public static void CalcReflectDir(
        int BoundIdx,
        Vector3 v3Dir,
        Vector3 v3Normal,
        bool bGroundReflect,
        out float fLHDegree,
        out float fLRDegree,
        out Vector3 v3Reflect
    )
    {
        v3Reflect = Vector3.Reflect(v3Dir.Normalized(), v3Normal);
        float level = v3Reflect.Flat().Length();
        float vertical = MathF.Abs(v3Reflect.Y);
        if (bGroundReflect)
        {
            const float cap = DDefine.Ball_Bounce_Correction_Max;
            var row = BoundIdx == 0 ? BallFirstBounce_XAngle_Correction : BallAfterFirstBounce_XAngle_Correction;
            float flattened = level * BallPhysicsConstantsTBL.GetData(row);
            level = flattened >= cap ? Math.Max(cap, level) : flattened;
            vertical = MathF.Sqrt(1 - level * level);
        }
        float elevation = float.IsNaN(vertical) ? 0 : MathF.Atan2(vertical, level) * cfRad2Angle;
        fLHDegree = v3Reflect.Y > 0 ? elevation : -elevation;
        fLRDegree = XZNormalAngle(Vector3.Zero, v3Reflect);
    }

    /// <summary>Positive counter-clockwise; 0 when one of the two has no length.</summary>
    internal static float SignedAngle(Vector2 from, Vector2 to)
    {
        float cosine = Vector2.Dot(Vector2.Normalize(from), Vector2.Normalize(to));
        if (!float.IsFinite(cosine))
            return 0;
        float angle = MathF.Acos(Math.Clamp(cosine, -1, 1)) * cfRad2Angle;
        return from.X * to.Y - from.Y * to.X > 0 ? angle : -angle;
    }

    /// <summary>The yaw from the first point to the second.</summary>
    public static float XZNormalAngle(Vector3 v3Pos1, Vector3 v3Pos2) =>
        MathF.Atan2(v3Pos2.X - v3Pos1.X, v3Pos2.Z - v3Pos1.Z) * cfRad2Angle;

    /// <summary>The horizontal distance.</summary>
    public static float TriangleXDist(Vector3 v3Start, Vector3 v3End) => (v3End - v3Start).Flat().Length();

    internal static Quaternion YawRotation(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * cfRadian);

    /// <summary>A ray from one point to another. Only a collider with a tag counts.</summary>
    internal static bool CastTagged(Vector3 start, Vector3 end, int mask, out Vector3 point, out Attribute? tag, out Vector3 normal)
    {
        tag = Physics.Linecast(start, end, out var hit, mask) ? hit.collider.GetComponent<Attribute>() : null;
        (point, normal) = tag == null ? default : (hit.point, hit.normal);
        return tag != null;
    }

    // Nothing in the game uses these.
    /// <summary>When a ball comes down to a height.</summary>
    public static float CalcImpactTime(float Gravity, float Velocity, float LHDegree, float fStartY, float fTargetY) =>
        TimesAtHeight(Gravity, Velocity * MathF.Sin(LHDegree * cfRadian), fStartY, fTargetY).falling;

    public static float GetAngleYZ(Vector3 v3Pos1, Vector3 v3Pos2) => SignedAngle(new(v3Pos1.Y, v3Pos1.Z), new(v3Pos2.Y, v3Pos2.Z));

    /// <summary>The vertical distance.</summary>
    public static float TriangleYDist(Vector3 v3Start, Vector3 v3End) => MathF.Abs(v3End.Y - v3Start.Y);

    public static float CalcDgreeDiff(Quaternion qStart, Quaternion qEnd) => MathF.Abs(Angles.From(qStart).Y - Angles.From(qEnd).Y);
}
