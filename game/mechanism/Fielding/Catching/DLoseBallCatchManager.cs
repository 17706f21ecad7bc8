namespace Tarq.Mechanism;

public sealed class DLoseBallCatchManager;
