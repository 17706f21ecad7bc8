namespace Tarq.Mechanism;

public static partial class AIFunc { }
