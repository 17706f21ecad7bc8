using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Net;

namespace Server;

/// <summary>One client on one of the servers. Non-blocking: output is buffered until it can be sent.</summary>
public sealed class Connection(SERVER_TYPE server, Socket socket) : IDisposable
{
    /// <summary>A client that lets this much pile up has stopped reading.</summary>
    const int maxUnsentBytes = 2 << 20;

    /// <summary>These keep one busy client from starving the others. The packet that passes the time is the last one of its step.</summary>
    const int maxPacketsPerStep = 100,
        maxMillisecondsPerStep = 10;
    static int count;

    readonly PacketStream packets = new();
    readonly MemoryStream output = new();

    /// <summary>Identifies the client in the log, since its token is secret.</summary>
    readonly int number = ++count;

    public SERVER_TYPE server { get; } = server;
    public Socket socket { get; } = socket;
    public bool isClosed { get; private set; }

    /// <summary>The handshake is done.</summary>
    public bool isAccepted { get; private set; }

    /// <summary>The local address that the client connected to.</summary>
    public string address { get; } = ((IPEndPoint)socket.LocalEndPoint!).Address.ToString();

    /// <summary>The address that the client comes from.</summary>
    public IPAddress peer { get; } = ((IPEndPoint)socket.RemoteEndPoint!).Address;

    /// <summary>The client runs on the machine of the servers.</summary>
    public bool isFromHere => peer.Equals(((IPEndPoint)socket.LocalEndPoint!).Address);

    /// <summary>Names this connection when its session is resumed.</summary>
    public int token { get; private set; }

    /// <summary>Since when the handshake or the rest of a packet is awaited; null when neither is.</summary>
    public double? waitingSince { get; private set; } = Clock.preciseRealTime;

    /// <summary>When something last came from the client. One that plays is never silent for long.</summary>
    public double heardAt { get; private set; } = Clock.preciseRealTime;

    /// <summary>The account that signed in here; 0 before that.</summary>
    public int account { get; set; }

    /// <summary>Signed in on the platform, but without an account yet; and the language that he plays in.</summary>
    public (string player, int language)? newPlayer { get; set; }

    public long unsent => isClosed ? 0 : output.Length;
    public bool hasUnsent => unsent > 0;

    /// <summary>Received packets are still waiting to be handled.</summary>
    public bool hasWaiting { get; private set; }

    public void Accept(byte[] key, int token)
    {
        packets.cipher = new AESCipher(key);
        (isAccepted, this.token) = (true, token);
    }

    /// <summary>Reads what has arrived and hands on each packet.</summary>
    public void Receive(Action<Connection, ReceivedPacket> handle)
    {
        try
        {
            if (!hasWaiting)
            {
                int got = socket.Receive(packets.Room(ushort.MaxValue), SocketFlags.None, out var error);
                if (error is SocketError.WouldBlock)
                    return;
                if (got == 0)
                {
                    Close();
                    return;
                }
                packets.Arrived(got);
                heardAt = Clock.preciseRealTime;
            }
            int taken = 0;
            bool wasAccepted = isAccepted;
            long began = Stopwatch.GetTimestamp();
            hasWaiting = false;
            while (!hasWaiting && !isClosed && packets.Take(out var packet))
            {
                handle(this, packet);
                taken++;
                // A greeting is always heard, so what comes with it has to wait: it may be dear.
                hasWaiting =
                    taken == maxPacketsPerStep
                    || isAccepted != wasAccepted
                    || Stopwatch.GetElapsedTime(began).TotalMilliseconds >= maxMillisecondsPerStep;
            }
            if (!isAccepted)
                return;
            if (hasWaiting || packets.buffered == 0)
                waitingSince = null;
            else if (taken > 0 || waitingSince == null)
                waitingSince = Clock.preciseRealTime;
        }
        catch (BrokenStreamException e)
        {
            Log.Warning($"{this} sent a damaged packet: {e.Message}");
            Close();
        }
    }

    /// <summary>Serializes a message; throws if it is too long for a packet.</summary>
    public static PacketWriter Pack(Body body)
    {
        var tag = Catalogue.Of(body.GetType()).tag;
        var writer = new PacketWriter(null, 256)._HeaderEx(tag.packetType, PACKET_ENCRYPT_TYPE.pET_NONE);
        body.Exchange(new Wire(writer));
        return writer.fits ? writer : throw new BodyException($"{tag} is too long");
    }

    public void Send(PacketWriter packed)
    {
        if (isClosed)
            return;
        output.Position = output.Length;
        packets.Frame(output, packed.packetType, packed.encryptType, packed.body);
    }

    public void Flush()
    {
        if (isClosed || !hasUnsent)
            return;
        byte[] bytes = output.GetBuffer();
        int gone = Math.Max(0, socket.Send(bytes.AsSpan(0, (int)output.Length), SocketFlags.None, out var error)),
            left = (int)output.Length - gone;
        if (error is not (SocketError.Success or SocketError.WouldBlock) || left > maxUnsentBytes)
        {
            Close();
            return;
        }
        Buffer.BlockCopy(bytes, gone, bytes, 0, left);
        output.SetLength(left);
        if (left == 0 && output.Capacity > 1 << 20)
            output.Capacity = 0;
    }

    public void Close()
    {
        if (isClosed)
            return;
        isClosed = true;
        socket.Dispose();
        packets.cipher?.Dispose();
    }

    public void Dispose() => Close();

    public override string ToString() => $"{server} client {number}{(account > 0 ? $" (account {account})" : "")}";
}
