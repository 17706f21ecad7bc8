/// <summary>The role that the ball has now.</summary>
public enum BallType
{
    PitchBall,
    ThrowBall,
    HitBall,
    CatchBall,

    /// <summary>The catcher throws it back to the pitcher.</summary>
    DirectionThrowBall,

    /// <summary>A pitch or a throw that got away.</summary>
    LoseBall,
    None,
}
