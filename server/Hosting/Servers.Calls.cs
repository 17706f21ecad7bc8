namespace Server;

/// <summary>Work that no message starts: timers and lost connections.</summary>
partial class Servers
{
    readonly Dictionary<Type, object> memory = [];
    readonly PriorityQueue<Action, (double due, long order)> timers = new();
    readonly Queue<(Connection connection, int account)> signedOut = [];
    long timersStarted;

    /// <summary>Runs a feature's code in a transaction of its own, as <paramref name="account"/> if given. A refusal is thrown.</summary>
    public void Run<T>(Action<T> work, int account = 0)
        where T : Handlers
    {
        var call = new Call(this, Find(SERVER_TYPE.GSERVER, account), account);
        call.Run(() => work((T)call.Create(typeof(T))));
    }

    internal T Memory<T>()
        where T : class, new()
    {
        if (!memory.TryGetValue(typeof(T), out object? state))
            memory[typeof(T)] = state = new T();
        return (T)state;
    }

    internal void Schedule<T>(double seconds, Action<T> work)
        where T : Handlers =>
        timers.Enqueue(() => Guard($"timer of {typeof(T).Name}", () => Run(work)), (Calendar.clock + seconds, timersStarted++));

    void RunTimers()
    {
        // A timer that a timer starts waits for the next step, even when it is due at once.
        long startedBefore = timersStarted;
        while (timers.TryPeek(out _, out var next) && next.due <= Calendar.clock && next.order < startedBefore)
            timers.Dequeue()();
    }

    void ReportDisconnects()
    {
        while (signedOut.TryDequeue(out var gone))
            foreach (var feature in Features.Overriding(nameof(Handlers.OnDisconnected)))
            {
                var call = new Call(this, gone.connection, gone.account);
                Guard($"disconnect in {feature.Name}", () => call.Run(call.Create(feature).OnDisconnected));
            }
    }

    static void Guard(string what, Action work)
    {
        try
        {
            work();
        }
        catch (Refusal refusal)
        {
            Log.Warning($"{what} : {refusal.Message}");
        }
        catch (Exception e)
        {
            Log.Error($"{what} : {e}");
        }
    }
}
