namespace Tarq.Mechanism;

/// <summary>
/// Geometry on the plane of the field, in degrees. Yaws count clockwise as seen from above;
/// <see cref="GetAngleXZ"/> and <see cref="RotateVectorToAngle"/> count the other way.
/// </summary>
public static partial class CalculateUtility
{
    const float Radian = BallPhysicsUtil.cfRadian;
    const float Rad2Angle = BallPhysicsUtil.cfRad2Angle;

    static Vector2 XZ(Vector3 v) => new(v.X, v.Z);

    /// <summary>From the first direction to the second; 0 when one of them has no length.</summary>
    public static float GetAngleXZ(Vector3 v3Pos1, Vector3 v3Pos2) => BallPhysicsUtil.SignedAngle(XZ(v3Pos1), XZ(v3Pos2));

    /// <summary>The yaw from one point to another.</summary>
    public static float GetAngle(Vector3 vSrc, Vector3 vDst) => BallPhysicsUtil.XZNormalAngle(vSrc, vDst);

    /// <summary>The direction from the first point to the second: 0 to 360, counter-clockwise from x.</summary>
    static float Vector2Angle(Vector2 pos1, Vector2 pos2)
    {
        var way = pos2 - pos1;
        if (way.Length() < 1e-15f)
            return 0;
        float angle = MathF.Atan2(way.Y, way.X) * Rad2Angle;
        return angle < 0 ? angle + 360 : angle;
    }

    public static Vector3 RotateVectorToAngle(Vector3 vS, float fAngle)
    {
        var (sin, cos) = MathF.SinCos(fAngle * Radian);
        return new(vS.X * cos - vS.Z * sin, 0, vS.Z * cos + vS.X * sin);
    }

    /// <summary>The direction of a yaw.</summary>
    public static Vector3 AngleToXZNormal(float fAngle) => new(MathF.Sin(fAngle * Radian), 0, MathF.Cos(fAngle * Radian));

    /// <summary>The yaw of a place, as seen from where the ball was hit.</summary>
    public static float GetHitBallAngle(Vector3 v3pos) => GetAngleXZ(v3pos - Instance.INFO_CONTAINER.hitPos, Vector3.UnitZ);

    /// <summary>Halfway along the clockwise turn from one rotation to the other, or the opposite of that.</summary>
    public static Vector3 CalcMidRotPosition(Quaternion qStart, Quaternion qEnd, bool bLeft)
    {
        float start = Angles.From(qStart).Y;
        float sweep = Angles.From(qEnd).Y - start;
        if (sweep <= 0)
            sweep += 360;
        return AngleToXZNormal(start + sweep / 2 + (bLeft ? 0 : 180));
    }

    public static Vector3 CalcCurveMarkPoint(Vector3 startPos, Vector3 endPos, float angle, float dist) =>
        startPos.Flat() + AngleToXZNormal(GetAngle(startPos, endPos) - angle) * dist;

    /// <summary>Adds an offset, sideways and forward, that is turned as the front would be to point along the vector.</summary>
    public static Vector3 CalcAdjustXZPosition(Vector3 baseFront, Vector3 baseVector, Vector3 pos, float adjustX, float adjustZ) =>
        pos + RotateVectorToAngle(new(adjustX, 0, adjustZ), GetAngleXZ(baseFront, baseVector));

    public static Vector3 CalcAdjustXZPosition(Vector3 baseVector, Vector3 pos, float adjustX, float adjustZ) =>
        CalcAdjustXZPosition(Vector3.UnitZ, baseVector, pos, adjustX, adjustZ);

    /// <summary>Forward is away from home plate.</summary>
    public static Vector3 CalcAdjustXZPosition(Vector3 pos, float adjustX, float adjustZ) =>
        CalcAdjustXZPosition(pos, pos, adjustX, adjustZ);

    /// <summary>The catcher faces the other way when he is in front of the plate.</summary>
    public static Vector3 CalcAdjustXZPosition(Vector3 pos, float adjustX, float adjustZ, E_PLAYER_POSITION role) =>
        CalcAdjustXZPosition(pos, role == E_PLAYER_POSITION.ePP_C && pos.Z > 0 ? -adjustX : adjustX, adjustZ);

    public static int MakeLayer(GameObjectLayer l1) => BallPhysicsUtil.MakeLayer(l1);

    public static int MakeLayer(GameObjectLayer l1, GameObjectLayer l2) => BallPhysicsUtil.MakeLayer(l1, l2);

    public static int MakeLayer(GameObjectLayer l1, GameObjectLayer l2, GameObjectLayer l3) => BallPhysicsUtil.MakeLayer(l1, l2, l3);

    /// <summary>How far from the origin a point lies along the line in a direction.</summary>
    static float Project(Vector2 point, Vector2 direction)
    {
        float between = Vector2Angle(Vector2.Zero, point) - Vector2Angle(Vector2.Zero, direction);
        return MathF.Abs(point.Length() * MathF.Cos(between * Radian));
    }

    static Vector3 OnBallLine(BallPhysics ball, float distance) => Vector3.Transform(new Vector3(0, 0, distance), ball.Rotate);

    /// <summary>Where and when the ball passes a player. False when it does not get that far.</summary>
    public static bool GetNearestPosition(BallPhysics ball, Vector3 playerPos, out Vector3 v3NearPos, out float fballTime) =>
        Passes(ball, Project(XZ(playerPos), XZ(ball.GetImpactPosition(0))), out v3NearPos, out fballTime);

    static bool Passes(BallPhysics ball, float distance, out Vector3 place, out float time)
    {
        time = ball.Calc_Distance_Time(distance);
        place = time > 0 ? OnBallLine(ball, distance) : new(0, 0, distance);
        return time > 0;
    }

    /// <summary>The same along one arc, at its local time.</summary>
    public static Vector3 GetNearestPosition(BallPhysics ball, int index, Vector3 playerPos, out float fballTime)
    {
        float distance = Project(XZ(playerPos), XZ(ball.GetImpactPosition(index)));
        fballTime = ball.Calc_Distance_Time(index, distance);
        return OnBallLine(ball, distance);
    }

    /// <summary>To the point of the line that is as far from home plate.</summary>
    static float DistanceBetweenPointAndLine(Vector3 pointVector, Vector3 lineVectorStart, Vector3 lineVectorEnd)
    {
        float from = lineVectorStart.Length(),
            to = lineVectorEnd.Length();
        float along = Project(XZ(pointVector), XZ(lineVectorEnd));
        float share = to == from ? 0 : (along - from) / (to - from);
        return Vector3.Distance(pointVector, Vec.Lerp(lineVectorStart, lineVectorEnd, share));
    }

    /// <summary>Metres to the wall in the direction of a yaw; -1 when there is none.</summary>
    public static float GetFenceImpactDistance(Vector3 startPos, float fLRAngle, out Vector3 pos)
    {
        const float reach = 300;
        bool found = Physics.Raycast(startPos, AngleToXZNormal(fLRAngle), out var hit, reach, MakeLayer(GameObjectLayer.VisCollision));
        pos = hit.point.Flat();
        return found ? hit.distance : -1;
    }

    // Nothing in the game uses these.

    /// <summary>For a player who stands deeper than the ball goes, its resting place and the time 0.</summary>
    public static Vector3 GetNearestPosition2(BallPhysics ball, Vector3 playerPos, out float fTime)
    {
        fTime = 0;
        var rest = ball.GetPosition(ball.LiveTime);
        if (rest.Length() < playerPos.Length())
            return rest;
        float distance = Project(XZ(playerPos), XZ(ball.GetImpactPosition(0)));
        fTime = ball.Calc_Distance_Time(distance);
        return OnBallLine(ball, distance) + ball.StartPos;
    }

    /// <summary>The point of the bat that is nearest to the ball, as the pitcher sees them.</summary>
    public static Vector3 GetMeetPos(Vector3 BatStart, Vector3 BatEnd, Vector3 Ball)
    {
        var bat = BatEnd - BatStart;
        return BatStart + bat.Normalized() * Project((Ball - BatStart).AsVector2(), bat.AsVector2());
    }

    public static Vector3 GetScale(Vector3 start, Vector3 end, float scale) => (end - start) * scale + start;

    public static float GetScale(float start, float end, float scale) => (end - start) * scale + start;

    /// <summary>The same along the first roll.</summary>
    public static bool GetNearestPosition_Roll(BallPhysics ball, Vector3 playerPos, out Vector3 v3NearPos, out float fballTime)
    {
        var start = XZ(ball.GetBallRollItem(0).StartPos);
        return Passes(ball, Project(XZ(playerPos) - start, start) + start.Length(), out v3NearPos, out fballTime);
    }
}
