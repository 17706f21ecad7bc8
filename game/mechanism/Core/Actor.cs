namespace Tarq.Mechanism;

public sealed class Actor;
