/*
 * Carries out one network step on the main thread: what has arrived at each server's socket
 * becomes events in NetworkActionQ, then queued packets go out, and one event is handed back. Its
 * writers fill sendBuffer, AppendNetworkSendQ copies the body into one of two queues, and Send
 * frames batches from there into the same buffer. The queues and the socket slots are touched
 * under the lock, because the end of a connect comes from another thread. A connection that fails
 * is closed and its news queued, so callers learn of it as an event and not as an exception.
 */
using Net;
using Log = Engine.Log;

partial class NetworkManager
{
    /// <summary>All the work of one step; hands back at most one event.</summary>
    public NetworkAction? frameUpdate(double now)
    {
        for (var server = SERVER_TYPE.GSERVER; server < SERVER_TYPE.SERVER_MAX; server++)
        {
            Read(server);
            LimitAttempt(server, now);
        }
        // The greeting waits in the system queue, so that queue goes first; ordinary requests are
        // held while sendCount is 0.
        Send(NetworkSystemQ, true);
        Send(NetworkSendQ, false);
        HeartBeat(now);
        lock (queues)
            return NetworkActionQ.TryDequeue(out var next) ? next : null;
    }

    /// <summary>Whoever is called may be asleep, or no server at all: the user must not wait for him for ever.</summary>
    void LimitAttempt(SERVER_TYPE server, double now)
    {
        // An accepted connection is still limited while its session is being resumed, since only
        // then is the attempt complete.
        if (Slot(server) is not { } socket || socket.m_eConnectStatus == CONNECTION_STATUS.eCS_AUTH && !IsReconnect(server))
            return;
        // The time runs from the first step that sees the socket: seen at 100, it is given up in
        // the first step after 115.
        if (socket.fConnectEnd <= 0)
            socket.fConnectEnd = now + connectTimeout;
        if (now <= socket.fConnectEnd)
            return;
        Log.Warning($"#Network Connect Timeout {server}");
        // Drop and not Lose, so that the host hears of one failed connect and no disconnect. A
        // connect that ends later finds its slot taken from it and reports nothing.
        Drop(server);
        lock (queues)
            NetworkActionQ.Enqueue(new(NETWORK_ACTION.eNET_ONCONNECT, server, false));
    }

    /// <summary>
    /// Turns the bytes that have arrived into packets. A packet that is still incomplete stays in
    /// the socket's stream until a later step brings the rest.
    /// </summary>
    void Read(SERVER_TYPE server)
    {
        NetworkSocket? socket;
        lock (queues)
        {
            socket = sockets[(int)server];
            // The limit is checked once, before reading, so one read may still carry the queue
            // beyond it. Unread bytes stay with the system.
            if (socket is not { isOpen: true } || NetworkActionQ.Count >= mostWaiting)
                return;
        }
        // A closed socket also has nothing available, so the loop below would not notice the end.
        // Bytes that came before the end are read first, as isLost is true only when none are
        // left.
        if (socket.isLost)
        {
            Lose(server);
            return;
        }
        try
        {
            int taken = 0,
                length = socket.packets.buffered;
            // The amount is taken once, so bytes that arrive meanwhile wait for the next step.
            // With 100000 available, the first round asks for at most 65535 and the next for what
            // remains.
            for (int left = socket.available; left > 0; )
            {
                int got = socket.Receive(socket.packets.Room(Math.Min(left, ushort.MaxValue)));
                if (got == 0)
                    break;
                // Whatever the server sends counts as a sign of life, not just the echo of a
                // heartbeat.
                socket.unansweredBeats = 0;
                left -= got;
                length += got;
                socket.packets.Arrived(got);
                // False means that the connection has been closed, so its socket and stream must
                // not be used again.
                if (!Parse(server, socket, ref taken))
                    return;
            }
            int waiting = socket.packets.buffered;
            if (waiting > 0)
                Log.Error($"##Network : Packet yet =>{(taken > 0 ? 0 : waiting)}, {length - waiting},{taken}");
        }
        catch (BrokenStreamException e)
        {
            Log.Error(e.Message);
            // Events queued from earlier packets stay in the queue and are handed out before the
            // disconnect.
            Lose(server);
        }
        catch (System.Net.Sockets.SocketException e)
        {
            Log.Warning($"#Network Read Failed {server} : {e.Message}");
            Lose(server);
        }
    }

    /// <summary>False when the connection ended.</summary>
    bool Parse(SERVER_TYPE server, NetworkSocket socket, ref int taken)
    {
        for (; socket.packets.Take(out var packet); taken++)
        {
            // Only the answer to the greeting is handled at once, as it changes the connection's
            // state; the rest waits its turn as events.
            if (packet.type != (ushort)PROTOCOL_SYSTEM.NETCONNECT_RESULT)
            {
                lock (queues)
                    NetworkActionQ.Enqueue(new(NETWORK_ACTION.eNET_RECV_TCP, server) { packetType = packet.type, body = packet.body });
                continue;
            }
            if (!OnAccepted(server, socket, new PacketReader(packet.body)))
                return false;
        }
        return true;
    }

    bool OnAccepted(SERVER_TYPE server, NetworkSocket socket, PacketReader reader)
    {
        // Four bytes of token and one for the verdict.
        if (reader.left < 5)
            throw new BrokenStreamException("Network!! Packet size error!! size:" + reader.left);
        int token = reader.ReadInt32();
        if (!reader.ReadBoolean())
        {
            // A refusal reaches the host as a disconnect, not as a failed connect.
            Lose(server);
            return false;
        }
        // Stored before the event goes out, because UpdateTicket copies the token from here.
        m_GameToken[(int)server] = token;
        socket.m_eConnectStatus = CONNECTION_STATUS.eCS_AUTH;
        lock (queues)
            NetworkActionQ.Enqueue(new(NETWORK_ACTION.eNET_ONCONNECT, server));
        return true;
    }

    /// <summary>Sends what is queued for one server, in one write.</summary>
    void Send(Queue<NetworkSend> queue, bool isSystem)
    {
        NetworkSocket? to = null;
        lock (queues)
        {
            if (queue.Count == 0)
                return;
            // This discards a message that is begun but not yet sent, since the writers use the
            // same buffer.
            sendBuffer.SetLength(0);
            while (queue.TryPeek(out var next))
            {
                var socket = sockets[(int)next.serverType];
                // A connection may open between the two queues: its first packet has to be the one that says who we are.
                bool canGo =
                    socket is { isOpen: true } && (isSystem || socket.packets.sendCount > 0 && !bReconnecting[(int)next.serverType]);
                // The first packet picks the server, and the batch ends at the first packet for
                // another. From A1 A2 B1 A3, this call sends A1 and A2 and leaves A3 B1.
                if (!canGo || (to ?? socket) != socket)
                {
                    PutBack(queue, next.serverType);
                    break;
                }
                queue.Dequeue();
                to = socket!;
                to.packets.Frame(sendBuffer, next.packetType, next.eENC, next.body);
            }
        }
        if (to == null)
            return;
        try
        {
            // Outside the lock, so that a slow write doesn't hold up the thread that ends a
            // connect. Only the first Length bytes of the buffer are valid.
            to.Write(sendBuffer.GetBuffer().AsSpan(0, (int)sendBuffer.Length));
        }
        catch (System.Net.Sockets.SocketException e)
        {
            Log.Warning($"#Network Send Failed {to.ServerType} : {e.Message}");
            Lose(to.ServerType);
        }
    }

    /// <summary>Takes back the requests that no connection was there for: the screens that wait for their answers are about to go.</summary>
    public void WithdrawRequests(SERVER_TYPE server)
    {
        lock (queues)
            for (int n = NetworkSendQ.Count; n > 0; n--)
            {
                // Each packet is taken out once and put back unless withdrawn, so one full round
                // keeps the order of the rest.
                var next = NetworkSendQ.Dequeue();
                var tag = new Packet.Tag(next.serverType, next.packetType);
                // Packets that aren't in the catalogue, or whose body is no Request, stay queued.
                // Plain Packet would mean this class's method, hence global.
                if (next.serverType == server && Catalogue.Find(tag)?.body.IsSubclassOf(typeof(Request)) == true)
                    global::Packet.Unlock(tag);
                else
                    NetworkSendQ.Enqueue(next);
            }
    }

    /// <summary>Everything for this server goes behind the others, in its order.</summary>
    static void PutBack(Queue<NetworkSend> queue, SERVER_TYPE server)
    {
        // A server that can't be sent to would otherwise block the others from the head of the
        // queue.
        var all = queue.ToArray();
        queue.Clear();
        foreach (var other in all)
            if (other.serverType != server)
                queue.Enqueue(other);
        foreach (var held in all)
            if (held.serverType == server)
                queue.Enqueue(held);
    }

    void HeartBeat(double now)
    {
        const SERVER_TYPE server = SERVER_TYPE.GSERVER;
        if (Slot(server) is not { isOpen: true } socket || IsReconnect(server))
            return;
        // The first step on an open connection only plans the first beat, one period ahead.
        if (socket.fHeartBeat <= 0)
        {
            socket.fHeartBeat = now + heartBeatPeriod;
            return;
        }
        if (now <= socket.fHeartBeat)
            return;
        // If nothing comes after beats at 10, 20 and 30 seconds, the connection is given up when
        // the next is due, just after 40.
        if (socket.hasEchoed && socket.unansweredBeats >= mostUnansweredBeats)
        {
            Log.Warning($"#Network Silence {server}");
            Lose(server);
            return;
        }
        socket.unansweredBeats++;
        Log.Info($"#Network Heart Beat !! {server}");
        var beat = PacketEx(PROTOCOL_SYSTEM.HEART_BEAT, PACKET_ENCRYPT_TYPE.pET_NONE);
        beat.Serialize(socket.rLatency);
        beat.SendPacket(server, true);
        socket.fHeartBeat = now + heartBeatPeriod;
    }

    public void UpdateLatency(SERVER_TYPE server, double now, int sendLatency)
    {
        if (Slot(server) is not { isConnected: true } socket)
            return;
        socket.hasEchoed = true;
        socket.sLatency = sendLatency;
        // Echoes should be one period apart, and what exceeds it counts as delay: after 100, an
        // echo at 110.25 gives 250 ms, and one before 110 gives 0.
        socket.rLatency = (int)(Math.Max(0, now - socket.fLatencyCheckTime - heartBeatPeriod) * 1000);
        socket.fLatencyCheckTime = now;
    }

    // Writers

    /// <summary>A message of the network layer; the caller names its server when he sends it.</summary>
    public PacketWriter PacketEx(PROTOCOL_SYSTEM type, PACKET_ENCRYPT_TYPE encryption)
    {
        Log.Info($"MAKE Packet >> {type} !!");
        return Packet((ushort)type, encryption);
    }

    /// <summary>
    /// The enum of the identifier picks the server, here and in the next two overloads.
    /// </summary>
    public PacketWriter PacketEx(PROTOCOL_TYPE type, PACKET_ENCRYPT_TYPE encryption) =>
        Packet(SERVER_TYPE.GSERVER, (ushort)type, encryption);

    public PacketWriter PacketEx(PROTOCOL_TYPE_AX type, PACKET_ENCRYPT_TYPE encryption) =>
        Packet(SERVER_TYPE.ASERVER, (ushort)type, encryption);

    public PacketWriter PacketEx(PROTOCOL_TYPE_CX type, PACKET_ENCRYPT_TYPE encryption) =>
        Packet(SERVER_TYPE.CSERVER, (ushort)type, encryption);

    public PacketWriter Packet(SERVER_TYPE server, ushort type, PACKET_ENCRYPT_TYPE encryption) =>
        Packet(type, encryption)._SendServer(server);

    /// <summary>All writers share one buffer: send a message before you begin the next.</summary>
    PacketWriter Packet(ushort type, PACKET_ENCRYPT_TYPE encryption)
    {
        sendBuffer.SetLength(0);
        return new PacketWriter(this, sendBuffer)._HeaderEx(type, encryption);
    }

    public bool AppendNetworkSendQ(
        ushort type,
        PACKET_ENCRYPT_TYPE encryption,
        MemoryStream body,
        ushort length,
        bool isSystem,
        SERVER_TYPE server
    )
    {
        // Copied, because the next message overwrites the shared buffer. True means queued, not
        // sent.
        var copy = body.GetBuffer().AsSpan(0, length).ToArray();
        lock (queues)
            (isSystem ? NetworkSystemQ : NetworkSendQ).Enqueue(new(server, type, encryption, copy));
        return true;
    }

    // The check after a pause

    public void OnPauseConnectionState(SERVER_TYPE server)
    {
        if (Slot(server) is { isConnected: true } socket)
            socket.IsPauseConnectionState = true;
    }

    /// <summary>Asks the server whether it still knows us; false when there is nothing to ask.</summary>
    public bool OnResumeConnectionState(SERVER_TYPE server, double now)
    {
        // Only a connection marked by OnPauseConnectionState is asked.
        if (Slot(server) is not { isConnected: true, IsPauseConnectionState: true } socket)
            return false;
        var check = PacketEx(PROTOCOL_SYSTEM.NET_RESUME_CHECK_CONNECTION, PACKET_ENCRYPT_TYPE.pET_NONE);
        check.Serialize((byte)server);
        socket.fCheckTime = now;
        return check.SendPacket(server, true);
    }

    /// <summary>
    /// Stays true from the pause until OnResumeConnectionStateSuccess, so a caller can compare the
    /// time of the question with the clock while he waits.
    /// </summary>
    public bool GetResumeConnectionState(SERVER_TYPE server) => Slot(server) is { isConnected: true, IsPauseConnectionState: true };

    public double GetResumeConnectionStateTime(SERVER_TYPE server) => Slot(server)?.fCheckTime ?? 0;

    public void OnResumeConnectionStateSuccess(SERVER_TYPE server)
    {
        if (Slot(server) is not { } socket)
            return;
        socket.IsPauseConnectionState = false;
        socket.fCheckTime = 0;
    }
}
