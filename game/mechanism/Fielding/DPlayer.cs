namespace Tarq.Mechanism;

public sealed partial class DPlayer : Component;
