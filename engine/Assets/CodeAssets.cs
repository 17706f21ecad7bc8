namespace Engine;

/// <summary>Assets that code makes. <see cref="Assets"/> finds them as if files of those paths held them, and does not keep them.</summary>
public static class CodeAssets
{
    static readonly List<(string prefix, Func<string, object?> make)> makers = [];

    /// <param name="prefix">The beginning of their paths, such as "Parts/".</param>
    /// <param name="make">Gets the rest of the path; gives null for one that it doesn't know.</param>
    public static void Register(string prefix, Func<string, object?> make) => makers.Add((prefix, make));

    internal static object? Make(string path)
    {
        foreach (var (prefix, make) in makers)
            if (path.StartsWith(prefix, StringComparison.OrdinalIgnoreCase) && make(path[prefix.Length..]) is { } made)
                return made;
        return null;
    }
}
