using System.Net;
using System.Net.Sockets;
using Net;

namespace Bench;

/// <summary>A client without a game: sends bodies and waits for bodies.</summary>
/// <param name="meanwhile">Runs again and again while it waits: for servers that live on the same thread.</param>
/// <param name="from">Another loopback address, to pass for another machine.</param>
public sealed class BareClient(SERVER_TYPE server, int port, Action? meanwhile = null, IPAddress? from = null) : IDisposable
{
    /// <summary>Long, for machines with much else to do.</summary>
    const int timeoutMs = 60_000;

    readonly Socket socket = Open(port, from);
    readonly PacketStream packets = new() { cipher = new AESCipher() };
    readonly Queue<ReceivedPacket> waiting = new();

    public int token { get; private set; }
    public bool isClosed { get; private set; }

    static Socket Open(int port, IPAddress? from)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        if (from != null)
            socket.Bind(new IPEndPoint(from, 0));
        socket.Connect(IPAddress.Loopback, port);
        return socket;
    }

    /// <summary>Says who it is; false when it isn't let in.</summary>
    public bool Greet(Guid? identity = null)
    {
        SendSystem(
            PROTOCOL_SYSTEM.NET_CONNECT,
            w =>
            {
                w.Serialize(identity ?? NetworkConstants.ConnectUUID);
                w.Serialize((byte)0);
                w.Serialize(packets.cipher!.GetKey());
            }
        );
        var answer = GetSystem(PROTOCOL_SYSTEM.NETCONNECT_RESULT);
        token = answer.ReadInt32();
        return answer.ReadBoolean();
    }

    /// <summary>Asks for the session of a connection that is lost; the answer begins with 0 when it goes on.</summary>
    public PacketReader Resume(int lostToken, int account, int loginToken)
    {
        SendSystem(
            PROTOCOL_SYSTEM.NET_USER_RECONNECT,
            w =>
            {
                w.Serialize(lostToken);
                w.Serialize(account);
                w.Serialize(loginToken);
                w.Serialize(0.0);
            },
            PACKET_ENCRYPT_TYPE.pET_AES
        );
        return GetSystem(PROTOCOL_SYSTEM.NET_USER_RECONNECT_RESULT);
    }

    public void SendSystem(PROTOCOL_SYSTEM type, Action<PacketWriter> fill, PACKET_ENCRYPT_TYPE encryption = PACKET_ENCRYPT_TYPE.pET_NONE)
    {
        var writer = new PacketWriter(null, 64);
        fill(writer);
        SendRaw(Frame((ushort)type, encryption, writer.body));
    }

    public void Send(Body body)
    {
        var writer = new PacketWriter(null, 64);
        body.Exchange(new Wire(writer));
        var entry = Catalogue.Of(body.GetType());
        SendRaw(Frame(entry.tag.packetType, entry.encryption, writer.body));
    }

    /// <summary>The next packet as it would travel.</summary>
    public byte[] Frame(ushort type, PACKET_ENCRYPT_TYPE encryption, ReadOnlySpan<byte> body)
    {
        var bytes = new MemoryStream();
        packets.Frame(bytes, type, encryption, body);
        return bytes.ToArray();
    }

    public void SendRaw(byte[] bytes)
    {
        try
        {
            if (!isClosed)
                socket.Send(bytes);
        }
        catch (SocketException)
        {
            isClosed = true;
        }
    }

    /// <summary>Sends a request and gives its answer.</summary>
    public A Ask<A>(Request<A> request)
        where A : Answer, new()
    {
        Send(request);
        return Get<A>();
    }

    /// <summary>The next message of this kind; others before it are passed over.</summary>
    public B Get<B>()
        where B : Body, new()
    {
        var body = new B();
        var reader = Next(Catalogue.Of(typeof(B)).tag.packetType);
        body.Exchange(new Wire(reader));
        if (reader.left > 0)
            throw new InvalidDataException($"{typeof(B).Name} left {reader.left} bytes");
        return body;
    }

    public PacketReader GetSystem(PROTOCOL_SYSTEM type) => Next((ushort)type);

    /// <summary>The next message with this number, unread.</summary>
    public PacketReader Next(ushort type)
    {
        for (long end = Environment.TickCount64 + timeoutMs; Environment.TickCount64 < end && !(isClosed && waiting.Count == 0); )
        {
            while (waiting.TryDequeue(out var packet))
                if (packet.type == type)
                    return new(new Packet.Tag(server, type), packet.body);
            Pump(10);
        }
        throw new IOException($"{new Packet.Tag(server, type)} did not come{(isClosed ? ": the connection is closed" : "")}");
    }

    /// <summary>Reads what has come, or waits for it a moment.</summary>
    public void Pump(int milliseconds = 0)
    {
        meanwhile?.Invoke();
        Read(meanwhile == null ? milliseconds : 0);
    }

    /// <summary>Reads what has come, and lets nobody else take a turn.</summary>
    public void Read(int milliseconds = 0)
    {
        try
        {
            while (!isClosed && socket.Poll(milliseconds * 1000, SelectMode.SelectRead))
            {
                int got = socket.Receive(packets.Room(ushort.MaxValue));
                isClosed = got == 0;
                packets.Arrived(got);
                while (packets.Take(out var packet))
                    waiting.Enqueue(packet);
                milliseconds = 0;
            }
        }
        catch (SocketException)
        {
            isClosed = true;
        }
    }

    /// <summary>Takes the next message that has come, whatever it is.</summary>
    public bool TryNext(out ReceivedPacket packet) => waiting.TryDequeue(out packet);

    public void Close()
    {
        isClosed = true;
        socket.Dispose();
    }

    public void Dispose() => Close();
}
