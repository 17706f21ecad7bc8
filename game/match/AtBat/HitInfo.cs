namespace Match;

/// <summary>The batted ball at contact.</summary>
public struct HitInfo
{
    public bool active;
    public bool hitSlice;
    public Vector3 hitPos;

    /// <summary>Launch angle in degrees.</summary>
    public float LHValue;

    /// <summary>Direction in degrees, positive towards first base.</summary>
    public float LRValue;

    /// <summary>In the game's own units: <see cref="Tarq.BallPhysicsUtil.ConvertForce"/> makes momentum of it.</summary>
    public float hitForce;

    /// <summary>Degrees by which the ball curves away from the middle of the field.</summary>
    public float sliceAngle;

    /// <summary>The share of its first arc after which it begins to curve.</summary>
    public float slicePoint;
    public float hitTiming;

    public void Reset() => this = default;

    public override readonly string ToString() =>
        $"{active}, {hitPos:F3}, {LHValue}, {LRValue}, {hitForce}, {hitSlice}, {sliceAngle}, {slicePoint}, {hitTiming}";
}
