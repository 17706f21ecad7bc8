namespace Tarq.Mechanism;

public sealed class CallBackManager;
