namespace Tarq.Mechanism;

// Whether a point lies on the playing surface: in free sight from centre field, with nothing built above it.
public static partial class Utility
{
    const int Walls = 1 << (int)GameObjectLayer.VisCollision;
    const float SightHeight = 0.2f;

    /// <summary>Higher than the stands next to the fence.</summary>
    const float ProbeHeight = 10;

    /// <summary>Every playable point is in free sight from here.</summary>
    internal static readonly Vector3 CentreField = new(0, SightHeight, 65);

    public static bool IsFloor(Vector3 pos) => IsFloor(pos, out _);

    public static bool IsFloor(Vector3 pos, out Vector3 collisionPos) => IsFloor(CentreField, pos, out collisionPos);

    /// <param name="collisionPos">The foot of the wall that is in the way, if one is.</param>
    static bool IsFloor(Vector3 startPos, Vector3 pos, out Vector3 collisionPos) =>
        IsInSight(startPos, pos, out collisionPos) && !IsBuiltOver(startPos, pos, 0);

    /// <summary>No wall stands between the two points.</summary>
    internal static bool IsInSight(Vector3 startPos, Vector3 pos, out Vector3 collisionPos)
    {
        bool isBlocked = Physics.Linecast(startPos, pos with { Y = SightHeight }, out var wall, Walls);
        collisionPos = isBlocked ? wall.point.Flat() : Vector3.Zero;
        return !isBlocked;
    }

    /// <summary>On the floor, with room for a fielder between the point and the walls.</summary>
    public static bool IsFloor_Sphere(Vector3 pos)
    {
        var way = pos with { Y = SightHeight } - CentreField;
        return !Physics.SphereCast(CentreField, 1, way, out _, way.Length(), Walls) && !IsBuiltOver(CentreField, pos, 0.5f);
    }

    static bool IsBuiltOver(Vector3 start, Vector3 pos, float radius)
    {
        float length = Vector3.Distance(start, pos with { Y = -ProbeHeight });
        return Physics.SphereCast(pos with { Y = ProbeHeight }, radius, -Vector3.UnitY, out _, length, Walls);
    }

    /// <summary>Whether a step would take a player into a wall.</summary>
    public static bool Move_PlayerPos_Check_Outside(Vector3 beforePos, Vector3 pos) =>
        !IsFloor(ExtendVector(beforePos, pos, DDefine.Out_Side_Check_Range));

    /// <summary>Whether a foul fly near the stands can be reached, if need be over a low fence.</summary>
    public static bool Is_FoulFenceCatch_Availabe_Pos(Vector3 pos, out Vector3 catchPos, out Foul_Fence_Catch_Level level)
    {
        const float KneeHeight = 0.5f;
        const float FenceDepth = 0.5f;
        catchPos = pos;
        level = Foul_Fence_Catch_Level.None;
        if (IsFloor(pos))
        {
            level = Foul_Fence_Catch_Level.NearFence;
            return true;
        }

        var target = pos with { Y = KneeHeight };
        if (!Physics.Linecast(MoundPos with { Y = KneeHeight }, target, out var fence, Walls))
            return false;
        catchPos = fence.point.Flat();

        var limit = MoundPos with { Y = DDefine.Fence_Foul_Catch_Max_Fence_Height };
        var toFence = (catchPos - limit).Flat();
        bool isTooHigh = Physics.Raycast(limit, toFence, out _, toFence.Length() + FenceDepth, Walls);
        float reach = Vector3.Distance(fence.point, target);
        if (isTooHigh || reach >= DDefine.Fence_Foul_Catch_Level3_Dist)
            return false;
        level = reach < DDefine.Fence_Foul_Catch_Level2_Dist ? Foul_Fence_Catch_Level.OverFence_1 : Foul_Fence_Catch_Level.OverFence_2;
        return true;
    }
}
