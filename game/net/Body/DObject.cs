using System.Diagnostics.CodeAnalysis;

namespace Net;

/// <summary>What a message reader hands to the screens, by name.</summary>
public sealed class DObject
{
    readonly Dictionary<string, object?> values = [];

    public object? this[string key]
    {
        get => values[key];
        set => Add(key, value);
    }

    /// <summary>A name that comes again takes the new value.</summary>
    public void Add(string key, object? value)
    {
        if (values.ContainsKey(key))
            Log.Warning("ArgumentException: An item with the same key has already been added. Key: {0}", $"<color=red>{key}</color>");
        values[key] = value;
    }

    [return: MaybeNull]
    public T Get<T>(string key)
    {
        if (values.TryGetValue(key, out object? value))
            return (T?)value;
        Log.Warning("key({0}) is not find..!!", $"<color=red>{key}</color>");
        return default;
    }
}
