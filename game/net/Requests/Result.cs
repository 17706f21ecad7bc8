/*
 * Joins the server's code and the client's code for one message, and counts as OK only when both
 * are 0. The constructors fill the codes from a send, a read or a full set of values; the static
 * properties make results that name no message.
 */
namespace Net;

/// <summary>What came of a request: the code of the server's answer, and that of the client itself.</summary>
public readonly record struct Result
{
    public const short okValue = 0,
        failValue = -1,
        lockValue = -2;

    readonly ushort mServerType,
        mPacketType;
    readonly short mServerCode,
        mClientCode;

    /// <summary>
    /// Server type, packet and server code stay 0. This constructor logs a lock or a failure; the
    /// others log nothing, even with the same codes.
    /// </summary>
    public Result(short client)
    {
        mClientCode = client;
        if (client == lockValue)
            Log.Error("Packet is locked!!!");
        else if (client == failValue)
            Log.Error("Packet is failed!!!");
    }

    /// <summary>
    /// An unsent request gives server 0 and client -1: isServerOK stays true, yet isFailed is true
    /// too.
    /// </summary>
    public Result(PacketWriter writer, bool sent)
        : this(writer.serverType, writer.packetType, 0, sent ? okValue : failValue) { }

    public Result(PacketRead reader, bool read)
        : this(reader.serverType, reader.packetType, 0, read ? okValue : failValue) { }

    public Result(PacketRead reader, short server, short client)
        : this(reader.serverType, reader.packetType, server, client) { }

    public Result(SERVER_TYPE serverType, ushort packetType, short server, short client) =>
        (mServerType, mPacketType, mServerCode, mClientCode) = ((ushort)serverType, packetType, server, client);

    public static Result OK => new(okValue);
    public static Result Failed => new(failValue);
    public static Result Locked => new(lockValue);

    public ushort packet => mPacketType;
    public short server => mServerCode;
    public short client => mClientCode;

    public bool isServerOK => mServerCode == 0;
    public bool isClientOK => mClientCode == 0;
    public bool isOK => isServerOK && isClientOK;
    public bool isFailed => !isOK;
    public bool isLocked => mClientCode == lockValue;

    public override string ToString() => Utility.GetPacketResult(this);

    // Nothing in the game uses this.
    public ushort svType => mServerType;
}

public static partial class Utility
{
    /// <summary>
    /// The server's code comes first: a locked request reads 0/-2.
    /// </summary>
    public static string GetPacketResult(Result result) => $"{result.server}/{result.client}";
}
