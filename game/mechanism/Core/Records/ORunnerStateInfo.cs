namespace Tarq.Mechanism;

/// <summary>A runner's new state, for the other client.</summary>
public struct ORunnerStateInfo
{
    public E_PLAYER_POSITION runnerRole;
    public byte runnerState;
    public byte runDirection;
    public float enterTime;
    public float exitTime;
}
