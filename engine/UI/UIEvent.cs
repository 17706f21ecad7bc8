namespace Engine;

/// <summary>Any event of a control, for bindings whose types are known only at run time.</summary>
public interface IUIEvent
{
    /// <summary>Null when the event has no value.</summary>
    Type? valueType { get; }
    void Bind(Action<object?> action);
}

/// <summary>
/// What happens when a control is used. Bindings of the layout and listeners added while running are two lists:
/// removing all listeners keeps the bindings.
/// </summary>
public sealed class UIEvent : IUIEvent
{
    Type? IUIEvent.valueType => null;
    void IUIEvent.Bind(Action<object?> action) => Bind(() => action(null));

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
public sealed class UIEvent<T> : IUIEvent
{
    Type? IUIEvent.valueType => typeof(T);
    void IUIEvent.Bind(Action<object?> action) => Bind(value => action(value));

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
