namespace Tarq.Mechanism;

public sealed class AdditionalObjectManager { }
