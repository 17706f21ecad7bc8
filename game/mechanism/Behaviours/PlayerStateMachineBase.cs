namespace Tarq.Mechanism;

public abstract class PlayerStateMachineBase : StateBehaviour { }
