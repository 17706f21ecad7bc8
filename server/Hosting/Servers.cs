using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Net;

namespace Server;

/// <summary>
/// The servers of one home folder: game, match and club, each with a port of its own. Single-threaded:
/// call <see cref="Step"/> in a loop.
/// </summary>
public sealed partial class Servers : IDisposable
{
    /// <summary>Timeout for the handshake, and for the rest of a partly received packet.</summary>
    const double receiveTimeoutSeconds = 10;

    /// <summary>A household has fewer: several players, each on up to three servers.</summary>
    const int crowd = 30;

    /// <summary>What one machine's connections may take of a step together. The others wait for the next one.</summary>
    const double maxMillisecondsPerPeer = 20;

    /// <summary>Those who come and go at once are found out by the same step, before they take anybody's room.</summary>
    const int maxAcceptedPerStep = 200;

    /// <summary>What all clients together may leave unread; else many of them could fill the memory.</summary>
    const long maxUnsentInAll = 64 << 20;

    /// <summary>More would be refused by the system's own limits.</summary>
    internal int maxConnections { get; set; } = 1000;

    readonly List<(SERVER_TYPE server, Socket socket)> listeners = [];
    readonly List<Connection> connections = [];
    readonly Dictionary<(SERVER_TYPE, int account), Connection> players = [];
    readonly Dispatcher dispatcher;
    readonly List<Socket> toRead = [],
        toWrite = [];
    readonly Dictionary<IPAddress, double> usedByPeer = [];

    /// <summary>How much news one machine's messages may bring players on others, and how many teams it may found: at once, and then each second.</summary>
    internal readonly Allowance news = new(100, 2),
        teams = new(50, 1 / 60.0);

    /// <summary>Each step begins with another connection.</summary>
    int turn;

    public string home { get; }
    public Db db { get; }
    public ServerPorts ports { get; private set; }
    public int connectionCount => connections.Count;

    /// <summary>Packets handled since the start.</summary>
    public long handled { get; private set; }

    Servers(string home)
    {
        this.home = home;
        Directory.CreateDirectory(home);
        db = Db.Open(Path.Combine(home, "server.db"));
        Calendar.Load(db);
        if (db.hasLostRows)
            Managers.Mend(db);
        dispatcher = new(this);
        // Reuse the previous ports if they are free, so that clients can reconnect.
        var old = ServerPorts.Read(home) ?? new(0, 0, 0, 0);
        ports = new(
            Listen(SERVER_TYPE.GSERVER, NetworkSettings.gamePort > 0 ? NetworkSettings.gamePort : old.game),
            Listen(SERVER_TYPE.ASERVER, old.match),
            Listen(SERVER_TYPE.CSERVER, old.club),
            old.content
        );
    }

    /// <summary>Opens the servers of a home folder and writes their ports into it.</summary>
    public static Servers Start(string home)
    {
        var servers = new Servers(home);
        servers.ports.Write(home);
        return servers;
    }

    int Listen(SERVER_TYPE server, int port)
    {
        var address = NetworkSettings.listenAddress;
        var socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { Blocking = false };
        try
        {
            socket.Bind(new IPEndPoint(address, port));
        }
        catch (SocketException) when (port != 0)
        {
            if (port == NetworkSettings.gamePort)
                Log.Error($"port {port} of network.json is taken: other machines can't join");
            socket.Bind(new IPEndPoint(address, 0));
        }
        socket.Listen(128);
        listeners.Add((server, socket));
        return ((IPEndPoint)socket.LocalEndPoint!).Port;
    }

    /// <summary>Handles pending input and due timers, waiting up to the given time for input. False when none came.</summary>
    public bool Step(int milliseconds = 0)
    {
        toRead.Clear();
        toWrite.Clear();
        foreach (var (_, socket) in listeners)
            toRead.Add(socket);
        // A timer or a failed send may have closed some at the end of the last step.
        connections.RemoveAll(SignOutIfClosed);
        foreach (var c in connections)
        {
            toRead.Add(c.socket);
            if (c.hasUnsent)
                toWrite.Add(c.socket);
        }
        bool any = connections.Exists(static c => c.hasWaiting);
        Socket.Select(toRead, toWrite, null, any ? 0 : milliseconds * 1000);
        any |= toRead.Count > 0;

        var ready = new HashSet<Socket>(toRead);
        foreach (var (server, socket) in listeners)
            if (ready.Contains(socket))
                Accept(server, socket);
        usedByPeer.Clear();
        turn = (turn + 1) % Math.Max(1, connections.Count);
        for (int i = 0; i < connections.Count; i++)
        {
            var c = connections[(i + turn) % connections.Count];
            // What was handled before may have closed it.
            if (!c.isClosed && (c.hasWaiting || ready.Contains(c.socket)))
            {
                double used = usedByPeer.GetValueOrDefault(c.peer);
                // Who has not said who he is costs nothing, and may be gone already.
                if (used >= maxMillisecondsPerPeer && c.isAccepted)
                    continue;
                long began = Stopwatch.GetTimestamp();
                c.Receive(Handle);
                usedByPeer[c.peer] = used + Stopwatch.GetElapsedTime(began).TotalMilliseconds;
            }
            // Only now: when this process has stood still, what it waits for has come long ago.
            if (Clock.preciseRealTime - c.waitingSince > receiveTimeoutSeconds)
                c.Close();
        }
        connections.RemoveAll(SignOutIfClosed);
        ReportDisconnects();
        RunTimers();
        foreach (var c in connections)
            c.Flush();
        if (connections.Sum(static c => c.unsent) > maxUnsentInAll)
            connections.MaxBy(static c => c.unsent)!.Close();
        return any;
    }

    void Accept(SERVER_TYPE server, Socket listener)
    {
        try
        {
            for (int i = 0; i < maxAcceptedPerStep; i++)
            {
                var socket = listener.Accept();
                if (connections.Count >= maxConnections && !MakeRoom())
                {
                    socket.Dispose();
                    continue;
                }
                socket.Blocking = false;
                socket.NoDelay = true;
                NetworkSocket.KeepAlive(socket);
                connections.Add(new(server, socket));
            }
        }
        catch (SocketException)
        { /* no more pending connections */
        }
    }

    /// <summary>
    /// Closes a connection so that nobody is locked out: the oldest one that has not signed in, where who is founding a team goes last. When
    /// all have signed in, the address with most connections gives one up, unless it has no more than a household.
    /// </summary>
    bool MakeRoom()
    {
        // The machine that keeps most connections from signing in gives one up.
        var idle = connections
            .Where(static c => c.account == 0)
            .GroupBy(static c => c.peer)
            .MaxBy(static peer => peer.Count())
            ?.MinBy(static c => c.newPlayer != null);
        if (idle == null && connections.GroupBy(static c => c.peer).MaxBy(static peer => peer.Count()) is { } most && most.Count() > crowd)
            idle = most.MinBy(c => (Find(SERVER_TYPE.ASERVER, c.account) != null, Find(SERVER_TYPE.GSERVER, c.account)?.heardAt));
        if (idle == null)
            return false;
        idle.Close();
        SignOut(idle);
        return connections.Remove(idle);
    }

    bool SignOutIfClosed(Connection c)
    {
        if (!c.isClosed)
            return false;
        SignOut(c);
        return true;
    }

    void Handle(Connection from, ReceivedPacket packet)
    {
        handled++;
        try
        {
            if (packet.type < NetworkConstants.MAX_SYSTEM_PROTOCOL)
                OnSystem(from, packet);
            else if (from.isAccepted)
                dispatcher.Handle(from, packet);
            else
                from.Close();
        }
        catch (Exception e) when (e is not BrokenStreamException)
        {
            // An error on one connection must not stop the servers.
            Log.Error($"{from} : {e}");
            from.Close();
        }
    }

    /// <summary>The connection on which an account is signed in, or null.</summary>
    public Connection? Find(SERVER_TYPE server, int account) => players.GetValueOrDefault((server, account));

    /// <summary>The connections of all who are signed in on the game server.</summary>
    internal IEnumerable<Connection> gameClients => players.Values.Where(static c => c.server == SERVER_TYPE.GSERVER);

    /// <summary>Signs an account in, and signs its previous connection out.</summary>
    public void SignIn(Connection c, int account)
    {
        if (Find(c.server, account) is { } other && other != c)
        {
            if (c.server == SERVER_TYPE.GSERVER)
                other.Send(Connection.Pack(new GProtocol.E_USER_LOGOUT { logoutType = 1 }));
            SignOut(other);
        }
        if (c.account != account)
            SignOut(c);
        players[(c.server, account)] = c;
        (c.account, c.newPlayer) = (account, null);
    }

    void SignOut(Connection c)
    {
        if (c.account > 0)
        {
            players.Remove((c.server, c.account));
            signedOut.Enqueue((c, c.account));
        }
        c.account = 0;
    }

    public void Dispose()
    {
        foreach (var (_, socket) in listeners)
            socket.Dispose();
        foreach (var c in connections)
            c.Dispose();
        db.Dispose();
    }
}
