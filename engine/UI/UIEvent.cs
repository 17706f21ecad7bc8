namespace Engine;

/// <summary>
/// What happens when a control is used. Bindings of the layout and listeners added while running are two lists:
/// removing all listeners keeps the bindings.
/// </summary>
public sealed class UIEvent
{
    readonly List<Action> bound = [], listeners = [];

    public int listenerCount => listeners.Count;
    public void Bind(Action action) => bound.Add(action);
    public void AddListener(Action action) => listeners.Add(action);
    public void RemoveListener(Action action) => listeners.Remove(action);
    public void RemoveAllListeners() => listeners.Clear();

    public void Invoke()
    {
        foreach (var a in bound.ToArray()) World.Guard(a);
        foreach (var a in listeners.ToArray()) World.Guard(a);
    }
}

/// <inheritdoc cref="UIEvent"/>
public sealed class UIEvent<T>
{
    readonly List<Action<T>> bound = [], listeners = [];

    public int listenerCount => listeners.Count;
    public void Bind(Action<T> action) => bound.Add(action);
    public void AddListener(Action<T> action) => listeners.Add(action);
    public void RemoveListener(Action<T> action) => listeners.Remove(action);
    public void RemoveAllListeners() => listeners.Clear();

    public void Invoke(T value)
    {
        foreach (var a in bound.ToArray()) World.Guard(() => a(value));
        foreach (var a in listeners.ToArray()) World.Guard(() => a(value));
    }
}
