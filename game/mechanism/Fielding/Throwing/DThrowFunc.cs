namespace Tarq.Mechanism;

// TODO(throwing)
public static partial class DThrowFunc { }
