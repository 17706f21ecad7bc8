namespace Tarq.Mechanism;

public sealed partial class RunnerAI { }
