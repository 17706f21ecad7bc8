/*
 * Offers a plain observer list and a queue of events that run one at a time. EventCache.Update,
 * called repeatedly, starts the oldest waiting event if none is running; the event then calls the
 * delegate it was given, which frees the place for the next Update.
 */
using System.Diagnostics;

public interface IObserver
{
    void Update();
}

/// <summary>Tells its observers, in the order in which they came. Nothing in the game uses it.</summary>
public class Observer
{
    readonly List<IObserver> observers = [];

    public virtual void AddObserver(IObserver observer) => observers.Add(observer);

    public virtual void RemoveObserver(IObserver observer) => observers.Remove(observer);

    public virtual void ClearObservers() => observers.Clear();

    public virtual void NotifyToObserver()
    {
        // An observer must not add or remove observers in its Update, as changing the list makes
        // this loop throw.
        foreach (var observer in observers)
            observer.Update();
    }

    public int observerCount => observers.Count;
}

/// <summary>Told by an event that it is over.</summary>
public delegate void dgEventFinish(IEvent finished);

public interface IEvent
{
    bool Active(dgEventFinish onFinish);
    void Break();
}

/// <summary>Runs events one after the other.</summary>
public class EventCache(int capacity = 4)
{
    readonly List<IEvent> cache = new(capacity);
    IEvent? current;

    public int count => cache.Count;

    public void Add(IEvent? added)
    {
        if (added != null)
            cache.Add(added);
    }

    public void Update()
    {
        if (current != null || cache.Count == 0)
            return;
        current = cache[0];
        // Taken out and made current before Active, so an event that finishes inside Active is
        // recognised by OnFinish.
        cache.RemoveAt(0);
        current.Active(OnFinish);
    }

    void OnFinish(IEvent finished)
    {
        if (finished != current)
        {
            Engine.Log.Error("[EVENT.CACHE] event finish error!");
            if (Debugger.IsAttached)
                Debugger.Break();
        }
        // Cleared even after a mismatch, so the queue goes on.
        current = null;
    }

    public void Break(bool isAll = false)
    {
        // Stops the running event only; those waiting stay unless isAll is set.
        current?.Break();
        current = null;
        if (isAll)
            cache.Clear();
    }

    /// <summary>
    /// Drops the waiting events and leaves the running one alone.
    /// </summary>
    public void Clear() => cache.Clear();
}
