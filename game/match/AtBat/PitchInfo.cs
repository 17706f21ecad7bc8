namespace Match;

/// <summary>The current pitch. Positions lie in the plane of the strike zone.</summary>
public struct PitchInfo
{
    public int pitchTID;
    public Vector2 pitchPos;
    public Vector2 indicatorPos;
    public Vector2 indicatorStartPos;
    public PitchRelease pitchRelease;

    /// <summary>Where the release gauge stood.</summary>
    public float pitchReleaseRate;
    public CarelessPitchType carelessPitch;
    public float ballSpeedRatio;

    /// <summary>Seconds from the release to the plate.</summary>
    public float ballReachTime;
    public float ballMovement;

    public void Reset()
    {
        var center = new Vector2(MatchUtility.strikeZoneCenter.X, MatchUtility.strikeZoneCenter.Y);
        this = new()
        {
            pitchPos = center,
            indicatorPos = center,
            pitchRelease = PitchRelease.Max,
            carelessPitch = CarelessPitchType.Max,
        };
    }

    public override readonly string ToString() =>
        $"{pitchTID}, {pitchPos:F3}, {indicatorPos:F3}, {pitchRelease}, {carelessPitch}, {ballSpeedRatio}, {ballReachTime}, {ballMovement}";
}
