namespace Tarq.Mechanism;

public sealed partial class JudgeManager { }
