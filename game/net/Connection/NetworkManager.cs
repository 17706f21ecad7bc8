using System.Net;
using System.Net.Sockets;
using Net;
using Log = Engine.Log;

/// <summary>
/// The client's connections: at most one to each server. Once a fixed step <see cref="frameUpdate"/> reads, sends and hands
/// back one event. All but the end of a connect runs on the main thread.
/// </summary>
public sealed partial class NetworkManager : Singleton<NetworkManager>
{
    const int slots = (int)SERVER_TYPE.SERVER_MAX;

    /// <summary>While this many events wait, nothing more is read. One event is handled in each step.</summary>
    const int mostWaiting = 1024;
    const float heartBeatPeriod = 10;

    /// <summary>The server is gone when this many heartbeats in a row have brought nothing.</summary>
    const int mostUnansweredBeats = 3;

    /// <summary>The time for all that a connection takes, in seconds: finding the address, connecting, being accepted, resuming the session.</summary>
    const double connectTimeout = 15;

    /// <summary>Guards the queues and the state of the connections against the thread that ends a connect.</summary>
    readonly object queues = new();
    readonly NetworkSocket?[] sockets = new NetworkSocket?[slots];
    readonly bool[] bReconnecting = new bool[slots];
    readonly int[] m_GameToken = new int[slots];
    readonly Dictionary<SERVER_TYPE, ReconnectTicket> tickets = [];
    readonly Dictionary<SERVER_TYPE, ConnectAddress> addresses = [];
    readonly Queue<NetworkSend> NetworkSendQ = new(),
        NetworkSystemQ = new();
    readonly Queue<NetworkAction> NetworkActionQ = new();

    /// <summary>Bodies are written into it, and batches are sent from it.</summary>
    readonly MemoryStream sendBuffer = new(NetworkConstants.DEFAULT_BUFFER_SIZE);
    g_NetManager? host;

    NetworkManager() { }

    /// <summary>Begins anew. Addresses and waiting requests survive, tickets and pending events don't.</summary>
    public void Initialize(INetworkAction? action)
    {
        Release();
        lock (queues)
        {
            NetworkSystemQ.Clear();
            NetworkActionQ.Clear();
        }
        Array.Clear(bReconnecting);
        Array.Clear(m_GameToken);
        tickets.Clear();
        host = World.FindAll<g_NetManager>().FirstOrDefault();
        if (host != null)
        {
            host.KeepAction(action);
            return;
        }
        var made = new GameObject("[Network]");
        made.KeepAcrossScenes();
        host = made.AddComponent<g_NetManager>();
        host.Initialize(this, action);
    }

    public void Release()
    {
        lock (queues)
            for (int i = 0; i < slots; i++)
            {
                sockets[i]?.Close();
                sockets[i] = null;
            }
    }

    public void UpdateAddress(SERVER_TYPE server, string address, ushort port)
    {
        addresses[server] = new(address, port);
        Log.Info($"#Network New Address {server} {address} {port}");
    }

    public void UpdateServerInfo(SERVER_TYPE server, string address, ushort port)
    {
        addresses[server] = new(address, port);
        Log.Info($"#Network Update Address {server} {address} {port}");
    }

    public ConnectAddress? FindAddress(SERVER_TYPE server) => addresses.GetValueOrDefault(server);

    // Connecting

    /// <summary>An attempt is still on its way.</summary>
    public bool isConnecting
    {
        get
        {
            lock (queues)
                return Array.Exists(sockets, static s => s is { m_eConnectStatus: CONNECTION_STATUS.eCS_WAIT });
        }
    }

    /// <summary>A connection to the server is open or on its way.</summary>
    public bool HasConnection(SERVER_TYPE server) => Slot(server) != null;

    /// <summary>Starts to connect; the outcome comes later, through the callback.</summary>
    public void ConnectToServerEx(NetworkCallBack.OnConnectResult? callback, SERVER_TYPE server)
    {
        if (Slot(server) != null)
        {
            Log.Error($"#Network Connected {server} Force Disconnect!!!");
            Drop(server);
        }
        if (!addresses.TryGetValue(server, out var address))
        {
            Log.Error($"#Network Connect Info Not Found {server}");
            return;
        }
        Log.Info($"#Network Connect Try {server}");
        if (callback != null)
            host?.SetConnectCallback(server, callback);
        try
        {
            // A name may stand for addresses of both kinds.
            var socket = IPAddress.TryParse(address.IPAddress, out var literal)
                ? new Socket(literal.AddressFamily, SocketType.Stream, ProtocolType.Tcp)
                : new Socket(SocketType.Stream, ProtocolType.Tcp);
            socket.NoDelay = true;
            var made = new NetworkSocket(server, socket);
            lock (queues)
            {
                // Only the game server resumes a session. To the others, what a match or a club has left behind would go out before the login.
                if (server != SERVER_TYPE.GSERVER)
                    Discard(NetworkSendQ, server);
                sockets[(int)server] = made;
            }
            // It looks the name up, too, which may take long.
            socket
                .ConnectAsync(address.IPAddress, address.Port)
                .ContinueWith(t => OnConnected(made, socket, t.Exception), TaskScheduler.Default);
        }
        catch (Exception e) when (e is SocketException or ArgumentException)
        {
            Log.Warning($"#Network Connect Failed {server} : {e.Message}");
            Disconnect(server);
            lock (queues)
                NetworkActionQ.Enqueue(new(NETWORK_ACTION.eNET_ONCONNECT, server, false));
        }
    }

    /// <summary>Runs on a thread of the socket layer.</summary>
    void OnConnected(NetworkSocket made, Socket socket, Exception? failure)
    {
        bool isConnected = failure == null && socket.Connected;
        lock (queues)
        {
            // A later attempt may have taken the place of this one.
            if (sockets[(int)made.ServerType] != made)
                return;
            if (isConnected)
                Greet(made, socket);
            else
            {
                made.Close();
                sockets[(int)made.ServerType] = null;
                NetworkActionQ.Enqueue(new(NETWORK_ACTION.eNET_ONCONNECT, made.ServerType, false));
            }
        }
        // Out of the lock: the log has listeners.
        if (isConnected)
            Log.Info($"#Network Connected {made.ServerType}");
        else
            Log.Warning($"#Network Connect Failed {made.ServerType} : {failure?.GetBaseException().Message}");
    }

    /// <summary>The first packet says who we are.</summary>
    void Greet(NetworkSocket made, Socket socket)
    {
        socket.ReceiveTimeout = socket.SendTimeout = 1000;
        // Not before: a socket with these options can't try the second address of a name.
        NetworkSocket.KeepAlive(socket);
        made.m_eConnectStatus = CONNECTION_STATUS.eCS_CONNECTED;
        // In a buffer of its own: the shared one belongs to the main thread.
        var hello = new PacketWriter(this, 64);
        hello.Serialize(NetworkConstants.ConnectUUID);
        hello.Serialize((byte)0);
        hello.Serialize(made.packets.cipher!.GetKey());
        NetworkSystemQ.Enqueue(
            new(made.ServerType, (ushort)PROTOCOL_SYSTEM.NET_CONNECT, PACKET_ENCRYPT_TYPE.pET_NONE, hello.body.ToArray())
        );
    }

    /// <summary>Sends all that is queued now instead of in the next steps: the connection is about to close.</summary>
    public void SendWaiting()
    {
        // One call sends to one server.
        for (int i = 0; i < slots; i++)
            Send(NetworkSendQ, false);
    }

    /// <summary>Closes a connection without telling anyone.</summary>
    public void Disconnect(SERVER_TYPE server)
    {
        Log.Info($"#Network Disconnect! {server}");
        Drop(server);
    }

    internal NetworkSocket? Slot(SERVER_TYPE server)
    {
        lock (queues)
            return sockets[(int)server];
    }

    void Drop(SERVER_TYPE server)
    {
        lock (queues)
        {
            sockets[(int)server]?.Close();
            sockets[(int)server] = null;
            // These were meant for that connection; the next one begins with its own.
            Discard(NetworkSystemQ, server);
        }
    }

    static void Discard(Queue<NetworkSend> queue, SERVER_TYPE server)
    {
        for (int n = queue.Count; n > 0; n--)
            if (queue.Dequeue() is var waiting && waiting.serverType != server)
                queue.Enqueue(waiting);
    }

    /// <summary>Closes a connection and queues the news.</summary>
    public void Lose(SERVER_TYPE server)
    {
        Drop(server);
        lock (queues)
            NetworkActionQ.Enqueue(new(NETWORK_ACTION.eNET_ONDISCONNECT, server, false));
    }

    // Sessions

    public void RegistRecvCallback(NetworkCallBack.OnRecvMessage? callback) => host?.SetRecvCallback(callback);

    public bool IsReconnect(SERVER_TYPE server) => bReconnecting[(int)server];

    public void Reconnect(SERVER_TYPE server, bool on) => bReconnecting[(int)server] = on;

    public void UpdateTicket(SERVER_TYPE server, int userKey, int loginToken)
    {
        if (!tickets.TryGetValue(server, out var ticket))
            tickets[server] = ticket = new();
        (ticket.GameToken, ticket.TokenKey, ticket.LoginToken) = (m_GameToken[(int)server], userKey, loginToken);
    }

    public ReconnectTicket? FindTicket(SERVER_TYPE server) => tickets.GetValueOrDefault(server);
}
