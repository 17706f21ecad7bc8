namespace Tarq.Mechanism;

public sealed class ActorAnimation;
