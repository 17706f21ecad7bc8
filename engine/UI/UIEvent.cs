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
    // Copy-on-write: listeners may add or remove others while they run, and invoking does not allocate.
    Action[] bound = [],
        listeners = [];

    Type? IUIEvent.valueType => null;

    void IUIEvent.Bind(Action<object?> action) => Bind(() => action(null));

    public int listenerCount => listeners.Length;

    public void Bind(Action action) => bound = [.. bound, action];

    public void AddListener(Action action) => listeners = [.. listeners, action];

    public void RemoveListener(Action action) => listeners = listeners.Without(action);

    public void RemoveAllListeners() => listeners = [];

    public void Invoke()
    {
        foreach (var a in bound)
            World.Guard(a);
        foreach (var a in listeners)
            World.Guard(a);
    }
}

/// <inheritdoc cref="UIEvent"/>
public sealed class UIEvent<T> : IUIEvent
{
    Action<T>[] bound = [],
        listeners = [];

    Type? IUIEvent.valueType => typeof(T);

    void IUIEvent.Bind(Action<object?> action) => Bind(value => action(value));

    public int listenerCount => listeners.Length;

    public void Bind(Action<T> action) => bound = [.. bound, action];

    public void AddListener(Action<T> action) => listeners = [.. listeners, action];

    public void RemoveListener(Action<T> action) => listeners = listeners.Without(action);

    public void RemoveAllListeners() => listeners = [];

    public void Invoke(T value)
    {
        foreach (var a in bound)
            Call(a, value);
        foreach (var a in listeners)
            Call(a, value);
    }

    static void Call(Action<T> action, T value)
    {
        try
        {
            action(value);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    /// <summary>So that a listener can be added with +=.</summary>
    public static UIEvent<T> operator +(UIEvent<T> e, Action<T> listener)
    {
        e.AddListener(listener);
        return e;
    }

    public static UIEvent<T> operator -(UIEvent<T> e, Action<T> listener)
    {
        e.RemoveListener(listener);
        return e;
    }
}

static class Listeners
{
    /// <summary>Removes the last equal listener.</summary>
    public static T[] Without<T>(this T[] all, T one)
        where T : Delegate
    {
        int at = Array.LastIndexOf(all, one);
        return at < 0 ? all : [.. all[..at], .. all[(at + 1)..]];
    }
}
