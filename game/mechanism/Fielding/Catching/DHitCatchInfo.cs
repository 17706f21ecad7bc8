namespace Tarq.Mechanism;

public sealed class DHitCatchInfo;
