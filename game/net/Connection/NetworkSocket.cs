using System.Net.Sockets;

public enum CONNECTION_STATUS
{
    eCS_WAIT = 0,
    eCS_CONNECTING = 1,

    /// <summary>The servers have not yet accepted the client.</summary>
    eCS_CONNECTED = 2,
    eCS_AUTH = 3,
    eCS_DISCONNECTED = 4,
    eCS_INVALID = 5,
}

/// <summary>One connection, from its first attempt until it is closed.</summary>
public sealed class NetworkSocket(SERVER_TYPE serverType, Socket socket)
{
    /// <summary>TCP_USER_TIMEOUT of Linux, in milliseconds.</summary>
    const int tcpUserTimeout = 18;

    internal readonly Socket socket = socket;

    public SERVER_TYPE ServerType { get; } = serverType;
    public PacketStream packets { get; } = new() { cipher = new AESCipher() };
    public CONNECTION_STATUS m_eConnectStatus { get; set; }

    /// <summary>When the attempt to connect is given up; 0 until the first step has seen it.</summary>
    public double fConnectEnd;

    /// <summary>When the next heartbeat is due; 0 until the first is planned.</summary>
    public double fHeartBeat;

    /// <summary>Heartbeats sent since the server was last heard. Only one that has echoed a heartbeat owes an echo.</summary>
    public int unansweredBeats;
    public bool hasEchoed;
    public bool IsPauseConnectionState;
    public double fCheckTime,
        fLatencyCheckTime;
    public int sLatency,
        rLatency;

    public bool isConnected => socket.Connected;
    public bool isOpen => isConnected && m_eConnectStatus is CONNECTION_STATUS.eCS_CONNECTED or CONNECTION_STATUS.eCS_AUTH;

    /// <summary>True when the other side has gone.</summary>
    public bool isLost
    {
        get
        {
            try
            {
                return socket.Poll(0, SelectMode.SelectRead) && socket.Available == 0;
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException)
            {
                return true;
            }
        }
    }

    public int available => socket.Available;

    public int Receive(Span<byte> into) => socket.Receive(into);

    /// <summary>Sends all of it, or raises an error.</summary>
    public void Write(ReadOnlySpan<byte> bytes)
    {
        while (bytes.Length > 0)
            bytes = bytes[socket.Send(bytes)..];
    }

    /// <summary>
    /// A machine that has lost its power or its line says no goodbye. With this the connection to it ends after a minute. Both sides need it:
    /// when the line is back, the one that only listens would not notice that the other has given up.
    /// </summary>
    public static void KeepAlive(Socket socket)
    {
        try
        {
            socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true);
            socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, 30);
            socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, 10);
            socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveRetryCount, 3);
            // Linux asks nobody who still owes an acknowledgement, and sends to him for a quarter of an hour.
            if (OperatingSystem.IsLinux())
                socket.SetRawSocketOption((int)SocketOptionLevel.Tcp, tcpUserTimeout, BitConverter.GetBytes(60_000));
        }
        catch (SocketException)
        { /* not every system has them all, and the connection is good without */
        }
    }

    public void Close()
    {
        try
        {
            if (socket.Connected)
                socket.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException)
        { /* the other side was quicker */
        }
        socket.Dispose();
        packets.cipher?.Dispose();
        packets.cipher = null;
        m_eConnectStatus = CONNECTION_STATUS.eCS_WAIT;
    }
}
