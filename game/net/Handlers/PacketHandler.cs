using Net;
using Log = Engine.Log;

/// <summary>Which action handles which message.</summary>
public class PacketHandler<T>(string logKeyword)
    where T : notnull
{
    readonly Dictionary<T, Action<PacketReader>?> dicAction = new(16);

    public void Register(T key, Action<PacketReader>? action)
    {
        if (!dicAction.TryAdd(key, action))
            Log.Error($"It already exists to handler!!! : {logKeyword} {key}");
    }

    protected IEnumerable<T> keys => dicAction.Keys;

    public void Release(T key) => dicAction.Remove(key);

    public virtual void Cleanup() => dicAction.Clear();

    /// <summary>False when nobody handles the message.</summary>
    public bool OnRecvMessage(T key, PacketReader reader, bool logsErrors)
    {
        bool exists = dicAction.TryGetValue(key, out var action);
        if (action != null)
        {
            action(reader);
            return true;
        }
        if (logsErrors)
            Log.Error($"{(exists ? "The action is null pointer!!!" : "It not exists to handler!!!")} : {logKeyword} {key}");
        return false;
    }
}

/// <summary>The messages of a scene; what it doesn't know goes to the table below it.</summary>
public sealed class PacketHandlerEx(string logKeyword) : PacketHandler<Packet.Tag>(logKeyword)
{
    PacketHandlerEx? subHandler;

    public void SetSubHandler(PacketHandlerEx? table) => subHandler = table;

    public override void Cleanup()
    {
        subHandler = null;
        base.Cleanup();
    }

    /// <summary>
    /// Gives up the requests whose answers this table reads. Those that may change the user's data stay known, in case the answer is lost.
    /// </summary>
    public void GiveUpRequests()
    {
        foreach (var tag in keys)
            if (
                Catalogue.Find(tag) is { } entry
                && entry.body.IsSubclassOf(typeof(Answer))
                && Catalogue.Find(entry.request) is { isSafe: true }
            )
                Packet.Unlock(entry.request);
    }

    public bool OnRecvMessageEx(Packet.Tag tag, PacketReader reader) =>
        OnRecvMessage(tag, reader, false) || (subHandler?.OnRecvMessageEx(tag, reader) ?? false);
}
