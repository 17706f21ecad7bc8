/*
 * Answers the packets whose type lies below MAX_SYSTEM_PROTOCOL, which Handle passes here instead
 * of to the dispatcher. The handshake comes first and gives the connection its key and token; only
 * then are heartbeats, connection checks and resumes answered. A resume issues its next ticket
 * with that token, so it relies on the handshake having run.
 */
using Net;

namespace Server;

partial class Servers
{
    /// <summary>The messages of the network layer itself.</summary>
    void OnSystem(Connection from, ReceivedPacket packet)
    {
        var reader = new PacketReader(packet.body);
        var type = (PROTOCOL_SYSTEM)packet.type;
        try
        {
            // The handshake must be the first packet, and may come only once.
            if ((type == PROTOCOL_SYSTEM.NET_CONNECT) == from.isAccepted)
                from.Close();
            else if (type == PROTOCOL_SYSTEM.NET_CONNECT)
                OnConnect(from, reader);
            else if (type == PROTOCOL_SYSTEM.NET_USER_RECONNECT)
                OnReconnect(from, reader);
            else if (type == PROTOCOL_SYSTEM.HEART_BEAT)
                Reply(from, PROTOCOL_SYSTEM.HEART_BEAT, w => w.Serialize(0));
            else if (type == PROTOCOL_SYSTEM.NET_RESUME_CHECK_CONNECTION)
                Reply(from, PROTOCOL_SYSTEM.NET_RESUME_CHECK_CONNECTION_RESULT, _ => { });
            else
                from.Close();
        }
        catch (EndOfStreamException e)
        {
            // Handle logs other exceptions and closes the connection itself, but lets this type
            // through to its caller.
            throw new BrokenStreamException($"{type} : {e.Message}");
        }
    }

    void OnConnect(Connection from, PacketReader reader)
    {
        bool isOurs = reader.ReadGuid() == NetworkConstants.ConnectUUID;
        reader.ReadByte();
        byte[] key = reader.ReadBytes(16);
        // ReadBytes returns what is left instead of throwing, so a key of 10 bytes must be turned
        // into the same error as other short reads.
        if (key.Length < 16)
            throw new EndOfStreamException();
        from.Accept(key, Tickets.NewToken());
        Reply(
            from,
            PROTOCOL_SYSTEM.NETCONNECT_RESULT,
            w =>
            {
                w.Serialize(from.token);
                w.Serialize(isOurs);
            }
        );
        if (isOurs)
            return;
        // Step removes closed connections before it flushes the rest, so this reply must go out
        // before the close.
        from.Flush();
        from.Close();
    }

    /// <summary>Resumes a session after a lost connection.</summary>
    void OnReconnect(Connection from, PacketReader reader)
    {
        int gameToken = reader.ReadInt32(),
            account = reader.ReadInt32(),
            loginToken = reader.ReadInt32();
        if (from.server != SERVER_TYPE.GSERVER || !Tickets.IsValid(db, gameToken, account, loginToken))
        {
            // A refusal leaves the connection open and accepted, so its later packets are still
            // handled.
            Reply(from, PROTOCOL_SYSTEM.NET_USER_RECONNECT_RESULT, w => w.Serialize((byte)1));
            return;
        }
        // If an older connection still holds the account, this signs it out.
        SignIn(from, account);
        int next = Tickets.Issue(db, account, from.token);
        Reply(
            from,
            PROTOCOL_SYSTEM.NET_USER_RECONNECT_RESULT,
            w =>
            {
                w.Serialize((byte)0);
                w.Serialize(0);
                w.Serialize(account);
                w.Serialize(next);
            }
        );
    }

    static void Reply(Connection to, PROTOCOL_SYSTEM type, Action<PacketWriter> fill)
    {
        var writer = new PacketWriter(null, 64)._HeaderEx((ushort)type, PACKET_ENCRYPT_TYPE.pET_NONE);
        fill(writer);
        to.Send(writer);
    }
}
