using System.Diagnostics.CodeAnalysis;

namespace Manage;

public static partial class Utility
{
    public delegate bool Filtering<T>(T item);

    /// <summary>What the filter accepts, in its order; null when that is nothing.</summary>
    public static List<T>? Filter<T>(List<T>? list, Filtering<T> filter)
    {
        var accepted = list?.FindAll(item => filter(item));
        return accepted is { Count: > 0 } ? accepted : null;
    }

    // Nothing in the game uses these.
    /// <summary>An object that was destroyed is still there.</summary>
    public static bool IsNull<T>([NotNullWhen(false)] T? value)
        where T : class => value is null;

    public static bool TryGetGeneric<T>(List<T> list, Predicate<T> match, [NotNullWhen(true)] out T? found)
        where T : class => (found = list.Find(match)) != null;
}
