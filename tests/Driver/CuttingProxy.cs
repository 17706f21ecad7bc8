using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Net;

namespace Tests.Driver;

/// <summary>Stands between a client and its server, and breaks the first connection after so many packets to the client, or at one of them.</summary>
sealed class CuttingProxy : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly int target;
    readonly byte[] buffer = new byte[1 << 20];
    Socket? client,
        server;
    int left = int.MaxValue,
        filled;
    PROTOCOL_TYPE? lost;

    public int port => ((IPEndPoint)listener.LocalEndpoint).Port;
    public bool hasCut { get; private set; }

    public CuttingProxy(int target)
    {
        this.target = target;
        listener.Start();
    }

    public CuttingProxy(int target, int packets)
        : this(target) => left = packets;

    /// <summary>The next message of this kind is lost, and the connection with it. Others may come before it: events, a heartbeat.</summary>
    public void CutAt(PROTOCOL_TYPE message) => lost = message;

    public void Step()
    {
        if (client == null)
        {
            if (!listener.Pending())
                return;
            client = listener.AcceptSocket();
            server = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            server.Connect(IPAddress.Loopback, target);
            filled = 0;
        }
        if (client.Poll(0, SelectMode.SelectRead))
        {
            // A client that leaves with something unread resets the connection.
            int got = client.Receive(buffer, filled, buffer.Length - filled, SocketFlags.None, out _);
            if (got == 0)
            {
                Close();
                return;
            }
            server!.Send(buffer, filled, got, SocketFlags.None);
        }
        if (server!.Available == 0)
            return;
        filled += server.Receive(buffer, filled, buffer.Length - filled, SocketFlags.None);
        for (int size; filled >= 8 && (size = BinaryPrimitives.ReadUInt16LittleEndian(buffer)) <= filled; filled -= size)
        {
            if (!hasCut && (left-- == 0 || lost == (PROTOCOL_TYPE)BinaryPrimitives.ReadUInt16LittleEndian(buffer.AsSpan(6))))
            {
                hasCut = true;
                Close();
                return;
            }
            client.Send(buffer, size, SocketFlags.None);
            Buffer.BlockCopy(buffer, size, buffer, 0, filled - size);
        }
    }

    void Close()
    {
        client?.Dispose();
        server?.Dispose();
        (client, server) = (null, null);
    }

    public void Dispose()
    {
        Close();
        listener.Dispose();
    }
}
