/// <summary>The role that the ball has now.</summary>
public enum BallType
{
    PitchBall,
    ThrowBall,
    HitBall,
    CatchBall,
    DirectionThrowBall,
    LoseBall,
    None,
}
