namespace Tarq.Mechanism;

/// <summary>Where a fielder carries the ball.</summary>
public enum BallAttachType
{
    None,
    Glove,
    Hand,
}
