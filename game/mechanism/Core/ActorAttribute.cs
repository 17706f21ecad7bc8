namespace Tarq.Mechanism;

public sealed class ActorAttribute;
