namespace Net;

/// <summary>The match server that the game server named.</summary>
public sealed class ServerInfo : Singleton<ServerInfo>
{
    ServerInfo() { }

    public int matchUID,
        matchServerIndex;
    public string svrAdress = "";
    public ushort svrPort;
}
