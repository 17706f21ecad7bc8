using Net;

/// <summary>The requests that wait for their answers: at most one of each message.</summary>
public static class Packet
{
    /// <summary>A message on its connection.</summary>
    public readonly record struct Tag(SERVER_TYPE serverType, ushort packetType)
    {
        public Tag(ushort packetType)
            : this(SERVER_TYPE.SERVER_MAX, packetType) { }

        public Tag(PROTOCOL_TYPE type)
            : this(SERVER_TYPE.GSERVER, (ushort)type) { }

        public Tag(PROTOCOL_TYPE_AX type)
            : this(SERVER_TYPE.ASERVER, (ushort)type) { }

        public Tag(PROTOCOL_TYPE_CX type)
            : this(SERVER_TYPE.CSERVER, (ushort)type) { }

        public static implicit operator Tag(PROTOCOL_TYPE type) => new(type);

        public static implicit operator Tag(PROTOCOL_TYPE_AX type) => new(type);

        public static implicit operator Tag(PROTOCOL_TYPE_CX type) => new(type);

        public override int GetHashCode() => (int)serverType << 16 | packetType;

        /// <summary>The message's name; its number where there is none, and always on the club server.</summary>
        public override string ToString() =>
            (
                serverType == SERVER_TYPE.CSERVER && packetType >= NetworkConstants.MAX_SYSTEM_PROTOCOL
                    ? null
                    : ProtocolNames.Find(serverType, packetType)
            ) ?? packetType.ToString();
    }

    static readonly List<Tag> locks = new(8);

    /// <summary>The requests whose locks were dropped last, before their answers had come.</summary>
    public static List<Tag> dropped { get; private set; } = [];
    static double lockTime;

    /// <summary>As <see cref="IsLock"/>, without a warning.</summary>
    public static bool IsWaiting(Tag tag) => locks.Contains(tag);

    /// <summary>What waits for its answer from a server.</summary>
    public static List<Tag> WaitingFor(SERVER_TYPE server) => locks.FindAll(tag => tag.serverType == server);

    public static bool IsLock(Tag tag)
    {
        if (!locks.Contains(tag))
            return false;
        Engine.Log.Warning($"Packet already lock!!! >> {tag}");
        return true;
    }

    public static bool Lock(Tag tag)
    {
        if (IsLock(tag))
            return false;
        locks.Add(tag);
        // The answer may come between the halves of a double click.
        EventSystem.current?.BlockRepeat();
        RefreshLockTime();
        return true;
    }

    public static bool Unlock(Tag tag) => locks.Remove(tag);

    public static void UnlockAll() => UnlockWhere(_ => true);

    public static void UnlockAll(SERVER_TYPE server) => UnlockWhere(tag => tag.serverType == server);

    /// <summary>True when an answer is overdue: the latest lock is at least this many seconds old.</summary>
    public static bool IsDisorder(float normalTime) => locks.Count > 0 && Clock.preciseRealTime - lockTime >= normalTime;

    public static void RefreshLockTime() => lockTime = Clock.preciseRealTime;

    static void UnlockWhere(Predicate<Tag> chosen)
    {
        dropped = locks.FindAll(chosen);
        foreach (var tag in dropped)
            Engine.Log.Error($"Packet force unlock!!! >> {tag}");
        locks.RemoveAll(chosen);
    }
}
