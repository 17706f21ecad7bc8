namespace Tarq.Mechanism;

/// <summary>What decides how a runner arrives.</summary>
public sealed class RReachMotionCondition
{
    public E_PLAYER_POSITION role;
    public MBaseType currentBase;
    public MBaseType targetBase;
    public RunnerState state;
    public float runnerSpeed;
    public bool steal;
    public bool advance;
    public bool curve;
    public bool leftHand;

    /// <summary>Seconds until the ball, and until the runner, can be at the target base.</summary>
    public float defTime,
        runTime;

    /// <summary>The batted ball's direction; positive towards first base.</summary>
    public float LRValue;

    /// <summary>The state's parameter; for a pick-off, the way back that he has chosen.</summary>
    public int forceMotion;
}
