namespace Bench;

/// <summary>An argument names nothing that its command knows. The program then ends with a list of the known names.</summary>
sealed class UnknownNameException(string name, IEnumerable<string> known)
    : Exception($"There is no '{name}'. Known are: {string.Join(", ", known)}");
