namespace Tarq.Mechanism;

public sealed class Judge { }
