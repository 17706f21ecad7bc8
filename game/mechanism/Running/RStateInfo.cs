namespace Tarq.Mechanism;

/// <summary>A runner's state, with its times on the offense clock.</summary>
public sealed class RStateInfo(RunnerState state, float enterTime, float exitTime) : InfoBase(RunnerInfoType.State)
{
    public RunnerState state = state;
    public float enterTime = enterTime;
    public float exitTime = exitTime;

    public RStateInfo(RunnerState state, float enterTime)
        : this(state, enterTime, enterTime) { }

    public override string ToString() => $"State : {state}, Enter Time : {enterTime}, Exit Time : {exitTime}";

    // Nothing in the game uses this.
    public RStateInfo GetInfo() => this;
}
