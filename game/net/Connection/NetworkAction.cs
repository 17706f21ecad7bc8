using Net;

public enum NETWORK_ACTION
{
    /// <summary>A connect ended, well or not.</summary>
    eNET_ONCONNECT = 0,
    eNET_RECV_TCP = 1,
    eNET_RECV_UDP = 2,
    eNET_ONDISCONNECT = 3,
    eNET_MAX = 4,
}

/// <summary>One event of the network, for the host to dispatch.</summary>
public sealed record NetworkAction(NETWORK_ACTION eAction, SERVER_TYPE ServerType = SERVER_TYPE.SERVER_MAX, bool bResult = true)
{
    public ushort packetType { get; init; }
    public byte[] body { get; init; } = [];
}

/// <summary>A packet that waits to be sent.</summary>
public sealed record NetworkSend(SERVER_TYPE serverType, ushort packetType, PACKET_ENCRYPT_TYPE eENC, byte[] body);

/// <summary>Where a server listens.</summary>
public sealed record ConnectAddress(string IPAddress, ushort Port);

/// <summary>What resumes a session on a new connection.</summary>
public sealed class ReconnectTicket
{
    public int GameToken,
        TokenKey,
        LoginToken;
}

/// <summary>What a connect callback gets.</summary>
public sealed record NetworkResult(bool bResult, SERVER_TYPE ServerType, string strErrorMessage = "");

public static class NetworkCallBack
{
    public delegate void OnConnectResult(NetworkResult result);

    /// <summary>False: nobody handles the message.</summary>
    public delegate bool OnRecvMessage(Packet.Tag tag, PacketReader reader);
}

/// <summary>How the application answers to what happens on the network.</summary>
public interface INetworkAction
{
    /// <summary>What is under way doesn't need the game server, and to reconnect would end it.</summary>
    bool putsOffReconnecting => false;
    void GoToMenuScene();
    void OnMatchServerLost() => GoToMenuScene();
    void OnRequestsLost(SERVER_TYPE server, List<Packet.Tag> requests) { }
    void GoToLoginScene(bool force);
    void OnBreakGamePlay();
    void OnReconnectMode(Action? reconnect);
    void OnPacketDisorder();
    void OnException(string text);
}
