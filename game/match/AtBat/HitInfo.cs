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
    public float hitForce;
    public float sliceAngle;
    public float slicePoint;
    public float hitTiming;

    public void Reset() => this = default;

    public override readonly string ToString() =>
        $"{active}, {hitPos:F3}, {LHValue}, {LRValue}, {hitForce}, {hitSlice}, {sliceAngle}, {slicePoint}, {hitTiming}";
}
