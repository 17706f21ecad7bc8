namespace Tarq.Mechanism;

// TODO(throwing)
public sealed partial class DFieldFormationManager { }
