using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Tests.Driver;

/// <summary>Stands between a client and its server, and breaks the first connection after so many packets to the client.</summary>
sealed class CuttingProxy : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly int target;
    readonly byte[] buffer = new byte[1 << 20];
    Socket? client,
        server;
    int left,
        filled;

    public int port => ((IPEndPoint)listener.LocalEndpoint).Port;
    public bool hasCut { get; private set; }

    public CuttingProxy(int target, int packets)
    {
        (this.target, left) = (target, packets);
        listener.Start();
    }

    /// <summary>The next packet to the client is lost, and the connection with it.</summary>
    public void CutNext() => left = 0;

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
            int got = client.Receive(buffer, filled, buffer.Length - filled, SocketFlags.None);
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
            if (left-- == 0 && !hasCut)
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
