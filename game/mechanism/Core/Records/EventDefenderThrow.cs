namespace Tarq.Mechanism;

// TODO(throwing)
public struct EventDefenderThrow { }
