namespace Net;

/// <summary>Names of messages. An enumeration's own text won't do: several first messages share their number with a range marker.</summary>
public static class ProtocolNames
{
    static readonly Dictionary<ushort, string> system = Read<PROTOCOL_SYSTEM>(),
        game = Read<PROTOCOL_TYPE>(),
        match = Read<PROTOCOL_TYPE_AX>(),
        club = Read<PROTOCOL_TYPE_CX>();

    /// <summary>The name of a message on a connection, or nothing.</summary>
    public static string? Find(SERVER_TYPE server, ushort type)
    {
        var names =
            type < NetworkConstants.MAX_SYSTEM_PROTOCOL
                ? system
                : server switch
                {
                    SERVER_TYPE.GSERVER => game,
                    SERVER_TYPE.ASERVER => match,
                    SERVER_TYPE.CSERVER => club,
                    _ => null,
                };
        return names?.GetValueOrDefault(type);
    }

    /// <summary>The number of a message by its name; messages and nothing else, no range markers.</summary>
    public static bool TryParse(SERVER_TYPE server, string name, out ushort type)
    {
        var names = server switch
        {
            SERVER_TYPE.GSERVER => game,
            SERVER_TYPE.ASERVER => match,
            SERVER_TYPE.CSERVER => club,
            _ => system,
        };
        foreach (var (number, known) in names)
            if (known == name)
            {
                type = number;
                return true;
            }
        type = 0;
        return false;
    }

    static Dictionary<ushort, string> Read<E>()
        where E : struct, Enum
    {
        var names = new Dictionary<ushort, string>();
        foreach (string name in Enum.GetNames<E>())
            if (!name.StartsWith("PROTOCOL_", StringComparison.Ordinal) && name != nameof(PROTOCOL_TYPE_AX.VERSUS_MAX))
                names.Add(Convert.ToUInt16(Enum.Parse<E>(name)), name);
        return names;
    }
}
