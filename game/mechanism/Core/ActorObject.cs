namespace Tarq.Mechanism;

public sealed class ActorObject;
