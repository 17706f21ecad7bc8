namespace Tarq.Mechanism;

public static partial class CalculateUtility { }
