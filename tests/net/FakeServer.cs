using System.Net;
using System.Net.Sockets;
using Net;

namespace Tests.NetLayer;

/// <summary>The other end of the client's connections: writes down what comes and sends what a test wants, sound or not.</summary>
sealed class FakeServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    Socket? socket;

    public PacketStream packets { get; private set; } = new();

    /// <summary>Messages by their names, a list for each read that brought any.</summary>
    public List<string[]> batches { get; } = [];
    public bool accepts = true;

    /// <summary>It takes connections, as the system does for a process that stands still, but does nothing with them.</summary>
    public bool isSilent;
    public int port => ((IPEndPoint)listener.LocalEndpoint).Port;
    public SERVER_TYPE server { get; }
    public bool isConnected => socket != null;

    public FakeServer(SERVER_TYPE server)
    {
        this.server = server;
        listener.Start();
    }

    public void Step()
    {
        if (isSilent)
            return;
        if (socket == null)
        {
            if (!listener.Pending())
                return;
            socket = listener.AcceptSocket();
            // The system would hold answers back for some milliseconds, in which a test's clock runs far.
            socket.NoDelay = true;
            packets = new();
        }
        if (socket.Poll(0, SelectMode.SelectRead) && socket.Available == 0)
        {
            Cut();
            return;
        }
        if (socket.Available == 0)
            return;
        packets.Arrived(socket.Receive(packets.Room(ushort.MaxValue)));
        var names = new List<string>();
        while (packets.Take(out var packet))
        {
            names.Add(new Packet.Tag(server, packet.type).ToString());
            if (packet.type == (ushort)PROTOCOL_SYSTEM.HEART_BEAT)
                Send(packet.type, [0, 0, 0, 0]);
            if (packet.type != (ushort)PROTOCOL_SYSTEM.NET_CONNECT)
                continue;
            packets.cipher = new AESCipher(packet.body[17..33]);
            Send((ushort)PROTOCOL_SYSTEM.NETCONNECT_RESULT, [9, 0, 0, 0, (byte)(accepts ? 1 : 0)]);
        }
        batches.Add([.. names]);
    }

    public void Send(PROTOCOL_TYPE type, params byte[] body) => Send((ushort)type, body);

    public void Send(ushort type, byte[] body)
    {
        var bytes = new MemoryStream();
        packets.Frame(bytes, type, PACKET_ENCRYPT_TYPE.pET_NONE, body);
        SendRaw(bytes.ToArray());
    }

    public void SendRaw(byte[] bytes) => socket!.Send(bytes);

    /// <summary>Breaks the connection; the next one is accepted again.</summary>
    public void Cut()
    {
        socket?.Dispose();
        socket = null;
    }

    /// <summary>Nobody answers here any more.</summary>
    public void Dispose()
    {
        Cut();
        listener.Dispose();
    }
}
