/*
 * Asks the physics world what lies between two points of the stadium. The IsFloor_NotCheckFromSky
 * overloads hand on to one another, filling in centre field as the start, and end in a
 * line-of-sight test. The other methods cast their own rays, two of them against the stadium layer
 * alone.
 */
namespace Match;

// Ray tests against the stadium. Nothing in the game uses these.
partial class MatchUtility
{
    static readonly int stadiumMask = 1 << (int)GameObjectLayer.VisCollision;

    public static bool IsFloor_NotCheckFromSky(Vector3 pos) => IsFloor_NotCheckFromSky(pos, out _);

    static bool IsFloor_NotCheckFromSky(Vector3 pos, out Vector3 collisionPos) =>
        IsFloor_NotCheckFromSky(Tarq.Mechanism.Utility.CentreField, pos, out collisionPos);

    static bool IsFloor_NotCheckFromSky(Vector3 startPos, Vector3 pos, out Vector3 collisionPos) =>
        Tarq.Mechanism.Utility.IsInSight(startPos, pos, out collisionPos);

    /// <summary>
    /// Looks straight down from one unit above the point to height 0, and is true when stadium
    /// geometry lies between.
    /// </summary>
    public static bool BallOutSide(Vector3 endPos) => Physics.Linecast(endPos + Vector3.UnitY, endPos with { Y = 0 }, out _, stadiumMask);

    public static bool IsBallCollideToObject(
        int mask,
        Vector3 startPos,
        Vector3 endPos,
        out Vector3 collisionPos,
        out GameObject? pickObj,
        out Attribute? pickAttr,
        out Vector3 normal,
        bool CheckSphere = false
    )
    {
        // The sphere cast takes direction and length apart, while the line cast takes both ends.
        var way = endPos - startPos;
        RaycastHit hit;
        bool isHit = CheckSphere
            ? Physics.SphereCast(startPos, BallPhysicsUtil.cfBallRadius, way, out hit, way.Length(), mask)
            : Physics.Linecast(startPos, endPos, out hit, mask);
        (collisionPos, pickObj, normal) = isHit ? (hit.point, hit.gameObject, hit.normal) : default;
        // After a miss the object is null, so the attribute is null too.
        pickAttr = pickObj?.GetComponent<Attribute>();
        return isHit;
    }

    /// <summary>To the fence behind a point as seen from home plate; to the plate when there is none.</summary>
    public static float DistanceFromFenseToPosition(Vector3 pos)
    {
        const float reach = 150;
        var ground = pos with { Y = 0 };
        // Home plate is the origin, so the flattened point also serves as the ray's direction, and
        // the ray runs level at height 1.
        var fence = Physics.Raycast(Vector3.UnitY, ground, out var hit, reach, stadiumMask) ? hit.point : Vector3.Zero;
        return Vector3.Distance(ground, fence with { Y = 1 });
    }
}
