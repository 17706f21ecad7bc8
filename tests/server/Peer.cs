/*
 * Talks to one of the servers over a real socket, from the same thread that steps them. The
 * constructor connects and, unless told not to, greets and takes the token from the answer.
 * Everything sent goes through Frame and SendRaw; everything received goes through Pump into a
 * queue, from which Next picks the kind that is wanted. Since nothing arrives unless Pump runs, a
 * test that only sends has to pump before it looks at isClosed.
 */
using System.Net;
using System.Net.Sockets;
using Net;
using Server;

namespace Tests.ServerSide;

/// <summary>A bare client of the servers: sends bodies, waits for bodies. It steps the servers while it waits.</summary>
sealed class Peer : IDisposable
{
    readonly Servers servers;
    readonly SERVER_TYPE server;
    readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
    readonly PacketStream packets = new() { cipher = new AESCipher() };
    /// <summary>
    /// Whole packets that have arrived and that nobody has asked for yet, in order of arrival.
    /// </summary>
    readonly Queue<ReceivedPacket> waiting = new();

    public int token { get; private set; }
    public bool isClosed { get; private set; }

    /// <summary>
    /// With greets false it stops after connecting and token stays 0, so that a test can send its
    /// own greeting, or none.
    /// </summary>
    public Peer(Servers servers, SERVER_TYPE server = SERVER_TYPE.GSERVER, bool greets = true)
    {
        (this.servers, this.server) = (servers, server);
        int port = server switch { SERVER_TYPE.GSERVER => servers.ports.game, SERVER_TYPE.ASERVER => servers.ports.match, _ => servers.ports.club };
        socket.Connect(IPAddress.Loopback, port);
        if (!greets) return;
        Greet(NetworkConstants.ConnectUUID);
        var answer = System(PROTOCOL_SYSTEM.NETCONNECT_RESULT);
        token = answer.ReadInt32();
        Assert.True(answer.ReadBoolean());
    }

    /// <summary>
    /// The key of this client's cipher goes along unencrypted, as the other side cannot read
    /// anything encrypted with it before it has it.
    /// </summary>
    public void Greet(Guid identity) => SendSystem(PROTOCOL_SYSTEM.NET_CONNECT, w =>
    {
        w.Serialize(identity);
        w.Serialize((byte)0);
        w.Serialize(packets.cipher!.GetKey());
    });

    public void SendSystem(PROTOCOL_SYSTEM type, Action<PacketWriter> fill, PACKET_ENCRYPT_TYPE encryption = PACKET_ENCRYPT_TYPE.pET_NONE)
    {
        var writer = new PacketWriter(null, 64);
        fill(writer);
        Frame((ushort)type, encryption, writer.body);
    }

    public void Send(Body body)
    {
        var writer = new PacketWriter(null, 64);
        body.Exchange(new Wire(writer));
        // Packet type and encryption come from the catalogue by the type of the body, so a body
        // has to be listed there to be sent.
        var entry = Catalogue.Of(body.GetType());
        Frame(entry.tag.packetType, entry.encryption, writer.body);
    }

    void Frame(ushort type, PACKET_ENCRYPT_TYPE encryption, ReadOnlySpan<byte> body)
    {
        var bytes = new MemoryStream();
        packets.Frame(bytes, type, encryption, body);
        SendRaw(bytes.ToArray());
    }

    public void SendRaw(byte[] bytes)
    {
        // A connection the servers have cut is a result tests look for, so a failed send sets
        // isClosed and does not throw.
        try { socket.Send(bytes); }
        catch (SocketException) { isClosed = true; }
    }

    /// <summary>Sends a request and gives its answer.</summary>
    public A Ask<A>(Request<A> request) where A : Answer, new()
    {
        Send(request);
        return Get<A>();
    }

    /// <summary>The next message of this kind; others before it are passed over.</summary>
    public B Get<B>() where B : Body, new()
    {
        var body = new B();
        var reader = Next(Catalogue.Of(typeof(B)).tag.packetType);
        body.Exchange(new Wire(reader));
        // Bytes left over would mean that the body reads fewer fields than the servers wrote.
        Assert.Equal(0, reader.left);
        return body;
    }

    public PacketReader System(PROTOCOL_SYSTEM type) => Next((ushort)type);

    PacketReader Next(ushort type)
    {
        for (int tries = 0; tries < 500; tries++)
        {
            // Packets of other types are dropped for good, so messages must be asked for in the
            // order in which they come.
            while (waiting.TryDequeue(out var packet))
                if (packet.type == type) return new(new Packet.Tag(server, type), packet.body);
            // With 500 tries of up to 10 ms each, a missing message is given up after about 5 s of
            // waiting.
            Pump(10);
        }
        throw new TimeoutException($"{new Packet.Tag(server, type)} did not come");
    }

    /// <summary>Lets the servers work and reads what they sent.</summary>
    public void Pump(int milliseconds = 0)
    {
        servers.Step(milliseconds);
        try
        {
            // Poll also says yes when the other side has closed. Receive then gives 0, and
            // isClosed ends a loop that would otherwise go on for ever.
            while (!isClosed && socket.Poll(0, SelectMode.SelectRead))
            {
                int got = socket.Receive(packets.Room(ushort.MaxValue));
                isClosed = got == 0;
                packets.Arrived(got);
                while (packets.Take(out var packet)) waiting.Enqueue(packet);
            }
        }
        catch (SocketException) { isClosed = true; }
    }

    public void Dispose() => socket.Dispose();
}
