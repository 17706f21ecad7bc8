/// <summary>Which connection a message belongs to; the index of its slot.</summary>
public enum SERVER_TYPE
{
    BSERVER = 0,

    /// <summary>The game server.</summary>
    GSERVER = 1,

    /// <summary>The match server.</summary>
    ASERVER = 2,

    /// <summary>The club server.</summary>
    CSERVER = 3,

    /// <summary>None chosen; also the number of slots.</summary>
    SERVER_MAX = 4,
}

/// <summary>How a body travels; the byte in the packet's header.</summary>
public enum PACKET_ENCRYPT_TYPE : byte
{
    pET_AES = 13,
    pET_NONE = 14,
    pET_XOR = 25,
}

/// <summary>Messages of the network layer itself, the same on every connection.</summary>
public enum PROTOCOL_SYSTEM : ushort
{
    PROTOCOL_SYSTEM_BEGIN = 0,
    NET_CONNECT = 1,
    NETCONNECT_RESULT = 2,
    NET_USER_RECONNECT = 3,
    NET_USER_RECONNECT_RESULT = 4,
    HEART_BEAT = 5,
    NET_SERVER_CONNECT = 6,
    NET_SERVER_CONNECT_RESULT = 7,
    NET_RESUME_CHECK_CONNECTION = 8,
    NET_RESUME_CHECK_CONNECTION_RESULT = 9,
    PTEST = 10,
    PROTOCOL_SYSTEM_END = 100,
}
