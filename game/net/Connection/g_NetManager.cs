using Net;
using Log = Engine.Log;

/// <summary>Gives the network its steps and dispatches what it hands back. It lives as long as the application.</summary>
[StepsInRealTime]
public sealed partial class g_NetManager : Component
{
    const int connectionLostText = 900959,
        connectionWasLostText = 999014;

    const float resumeCheckTime = 5;

    readonly Dictionary<SERVER_TYPE, NetworkCallBack.OnConnectResult> connectCallbacks = [];
    NetworkCallBack.OnConnectResult? lastConnectCallback;
    NetworkCallBack.OnRecvMessage? recvCallback;
    NetworkManager manager = null!;
    INetworkAction? action;
    bool bOnResumeConnectionStatus,
        isAsking;

    public void Initialize(NetworkManager manager, INetworkAction? action)
    {
        (this.manager, this.action) = (manager, action);
        PacketChecker.UnlockAll();
        PacketChecker.Active(gameObject, 30, OnPacketDisorder);
    }

    /// <summary>The first one stays.</summary>
    public void KeepAction(INetworkAction? action) => this.action ??= action;

    /// <summary>Each server has its own callback: a late result must not reach the screen that waits for another server.</summary>
    public void SetConnectCallback(SERVER_TYPE server, NetworkCallBack.OnConnectResult callback) =>
        connectCallbacks[server] = lastConnectCallback = callback;

    public void SetRecvCallback(NetworkCallBack.OnRecvMessage? callback) => recvCallback = callback;

    protected override void OnFixedStep()
    {
        double now = Clock.preciseRealTime;
        CheckResume(now);
        // Another message took the place of the question, or it had to wait: ask again.
        isAsking &= manager.IsReconnect(SERVER_TYPE.GSERVER);
        if (isAsking && MessagePopupUI.main is { isActive: false })
            AskToReconnect();
        // A scene that has opened meanwhile waits for its answer, and would cover the question.
        if (isAsking)
            WaitingUI.Break();
        if (manager.frameUpdate(now) is not { } next)
            return;
        switch (next.eAction)
        {
            case NETWORK_ACTION.eNET_ONCONNECT:
                OnConnectResult(next.bResult, next.ServerType);
                break;
            case NETWORK_ACTION.eNET_ONDISCONNECT:
                OnDisconnectResult(next.ServerType);
                break;
            case NETWORK_ACTION.eNET_RECV_TCP:
                OnReceived(next.ServerType, next.packetType, new PacketReader(next));
                break;
        }
    }

    void OnReceived(SERVER_TYPE server, ushort type, PacketReader reader)
    {
        try
        {
            if (!OnSystemMessage((PROTOCOL_SYSTEM)type, server, reader))
                Dispatch(new(server, type), reader);
        }
        catch (Exception e)
        {
            Log.Error(e.ToString());
            AppCrash.LogFile(e.ToString());
            action?.OnException(new ExceptionParser(e).ToString());
        }
    }

    void Dispatch(Packet.Tag tag, PacketReader reader)
    {
        if (recvCallback == null)
            Log.Error($"The callback function is not registered!!! : {tag}");
        else if (recvCallback(tag, reader))
            return;
        else if (IsLateAnswer(tag) || !manager.HasConnection(tag.serverType))
            Log.Info($"Nobody waits for this any more : {tag}");
        else
            Log.Error($"Unknown protocol receive!!! : {tag}");
    }

    /// <summary>The scene that asked has gone and has given its request up. A match's data follow the answer in a message of their own.</summary>
    static bool IsLateAnswer(Packet.Tag tag) =>
        Catalogue.Find(tag) is { } entry
        && (entry.body == typeof(GProtocol.GX.E_MATCH_DATA) || entry.body.IsSubclassOf(typeof(Answer)) && !Packet.IsWaiting(entry.request));

    bool OnSystemMessage(PROTOCOL_SYSTEM type, SERVER_TYPE server, PacketReader reader)
    {
        switch (type)
        {
            case PROTOCOL_SYSTEM.HEART_BEAT:
                manager.UpdateLatency(server, Clock.preciseRealTime, reader.ReadInt32());
                return true;
            case PROTOCOL_SYSTEM.NET_RESUME_CHECK_CONNECTION_RESULT:
                bOnResumeConnectionStatus = false;
                Log.Warning($"ResumeConnectionStatus = {bOnResumeConnectionStatus}");
                manager.OnResumeConnectionStateSuccess(server);
                return true;
            case PROTOCOL_SYSTEM.NET_USER_RECONNECT_RESULT:
                OnReconnected(server, reader);
                return true;
            default:
                return false;
        }
    }

    // Connections that come and go

    void OnConnectResult(bool result, SERVER_TYPE server)
    {
        if (server != SERVER_TYPE.CSERVER && manager.IsReconnect(server))
        {
            if (result)
                SendTicket(server);
            else
                AskToReconnect();
            return;
        }
        (connectCallbacks.GetValueOrDefault(server) ?? lastConnectCallback)?.Invoke(new(result, server));
    }

    void SendTicket(SERVER_TYPE server)
    {
        Log.Warning("##Newwork Reconnect Protocol Start!");
        if (manager.FindTicket(server) is not { } ticket)
        {
            // The session was never begun, so there is nothing to resume.
            manager.Reconnect(server, false);
            action?.GoToLoginScene(true);
            return;
        }
        var writer = manager.PacketEx(PROTOCOL_SYSTEM.NET_USER_RECONNECT, PACKET_ENCRYPT_TYPE.pET_AES);
        writer.Serialize(ticket.GameToken);
        writer.Serialize(ticket.TokenKey);
        writer.Serialize(ticket.LoginToken);
        writer.Serialize(Clock.now.ToOADate());
        writer.SendPacket(server, true);
    }

    void OnReconnected(SERVER_TYPE server, PacketReader reader)
    {
        WaitingUI.Active(false);
        if (reader.ReadByte() != 0)
        {
            manager.Disconnect(server);
            Log.Error("###network Reconnect Fail!");
            manager.Reconnect(server, false);
            action?.GoToLoginScene(false);
            return;
        }
        reader.ReadInt32();
        int userKey = reader.ReadInt32();
        manager.UpdateTicket(server, userKey, reader.ReadInt32());
        manager.Reconnect(server, false);
        Log.Warning("##Newwork Reconnect Success Final!");
        action?.OnBreakGamePlay();
    }

    void OnDisconnectResult(SERVER_TYPE server)
    {
        Log.Warning($"###network disconnected!!! {server}");
        if (Packet.WaitingFor(server) is { Count: > 0 } lost)
            action?.OnRequestsLost(server, lost);
        // The game server still answers when only another one is gone.
        if (server == SERVER_TYPE.GSERVER)
            PacketChecker.UnlockAll();
        else
            Packet.UnlockAll(server);
        // The answers that it waits for may never come.
        WaitingUI.Break();
        if (server == SERVER_TYPE.GSERVER)
            UpdateReconnectMode(server, true);
        else if (server == SERVER_TYPE.ASERVER)
            action?.OnMatchServerLost();
        else
            action?.GoToMenuScene();
    }

    void UpdateReconnectMode(SERVER_TYPE server, bool on)
    {
        if (!on || manager.IsReconnect(server) && isAsking)
            return;
        manager.Reconnect(server, true);
        Log.Info("##Newwork Reconnect Mode!!");
        AskToReconnect();
    }

    void AskToReconnect()
    {
        isAsking = true;
        if (action is { putsOffReconnecting: true })
            return;
        MessagePopupUI.Open(
            MsgType.Ok,
            _ =>
            {
                isAsking = false;
                Reconnect();
            },
            Manage.Utility.GetString(connectionLostText),
            Manage.Utility.GetStringFormat(connectionWasLostText, SERVER_TYPE.GSERVER)
        );
    }

    void Reconnect()
    {
        const SERVER_TYPE server = SERVER_TYPE.GSERVER;
        Log.Warning("##Newwork Reconnect Try!");
        if (!manager.IsReconnect(server))
            return;
        // Servers that had to start again may have found their port taken.
        int port = NetworkSettings.server?.Port ?? ServerPorts.current.game;
        if (port > 0 && manager.FindAddress(server) is { } known && known.Port != port)
            manager.UpdateAddress(server, known.IPAddress, (ushort)port);
        // Until the session is back or the question comes again.
        WaitingUI.Active(true);
        manager.ConnectToServerEx(null, server);
    }

    /// <summary>
    /// Whoever waited for an answer waits no more. When it may have bought or given something, its server counts as gone: a late answer must
    /// not reach anybody, or the user might do it twice.
    /// </summary>
    void OnPacketDisorder()
    {
        WaitingUI.Break();
        foreach (var lost in Packet.dropped.GroupBy(static tag => tag.serverType))
            if (lost.Any(static tag => Catalogue.Find(tag) is not { isSafe: true }))
            {
                action?.OnRequestsLost(lost.Key, [.. lost]);
                manager.Lose(lost.Key);
            }
        action?.OnPacketDisorder();
    }

    // The application pauses, resumes and ends

    protected override void OnPaused(bool paused)
    {
        Log.Info($"Network pause : {paused}");
        if (paused)
        {
            manager.OnPauseConnectionState(SERVER_TYPE.GSERVER);
            manager.OnPauseConnectionState(SERVER_TYPE.ASERVER);
            return;
        }
        Host.keepsScreenOn = true;
        if (bOnResumeConnectionStatus)
            return;
        double now = Clock.preciseRealTime;
        bOnResumeConnectionStatus =
            manager.OnResumeConnectionState(SERVER_TYPE.GSERVER, now) | manager.OnResumeConnectionState(SERVER_TYPE.ASERVER, now);
    }

    void CheckResume(double now)
    {
        // A connection that was lost meanwhile answers no more.
        bOnResumeConnectionStatus &=
            manager.GetResumeConnectionState(SERVER_TYPE.GSERVER) || manager.GetResumeConnectionState(SERVER_TYPE.ASERVER);
        if (!bOnResumeConnectionStatus || !IsOverdue(SERVER_TYPE.GSERVER) && !IsOverdue(SERVER_TYPE.ASERVER))
            return;
        Log.Error("#Network : Resume Check Error!!");
        bOnResumeConnectionStatus = false;
        manager.Disconnect(SERVER_TYPE.GSERVER);
        manager.Disconnect(SERVER_TYPE.ASERVER);
        action?.GoToLoginScene(true);

        bool IsOverdue(SERVER_TYPE server) =>
            manager.GetResumeConnectionState(server) && now - manager.GetResumeConnectionStateTime(server) > resumeCheckTime;
    }

    protected override void OnQuit()
    {
        manager.Release();
        Log.Info("Network quit");
    }
}
