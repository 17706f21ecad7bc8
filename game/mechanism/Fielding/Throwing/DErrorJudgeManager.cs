namespace Tarq.Mechanism;

// TODO(throwing)
public sealed class DErrorJudgeManager { }
