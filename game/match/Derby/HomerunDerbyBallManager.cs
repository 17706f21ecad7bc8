namespace Match;

/// <summary>The balls of a home-run derby, of which several fly at once.</summary>
// TODO(later): all bodies.
public sealed class HomerunDerbyBallManager
{
    public bool hasPitchBall => false;

    /// <summary>Seconds since the release of the ball that is being pitched.</summary>
    public float pitchTiming => 0;

    /// <summary>The ball that was hit last, while it is in use as a batted ball.</summary>
    public GameObject? lastHitBallObject => null;

    public Vector3 FindPosition(float delta) => default;

    /// <summary>Launches the ball that was being pitched, and answers its flight.</summary>
    public BallPhysics? MakeHitBall(
        Vector3 pos,
        float LHValue,
        float LRValue,
        float hitForce,
        bool bSlice,
        float sliceAngle,
        float slicePoint
    ) => null;

    /// <summary>Marks the ball that was hit last.</summary>
    public void SetHomerun() { }

    public void FixedUpdate() { }
}
