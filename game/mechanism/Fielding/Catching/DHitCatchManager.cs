namespace Tarq.Mechanism;

public sealed class DHitCatchManager;
