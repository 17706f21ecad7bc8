/*
 * Keeps the ids, address and port of the match server in one shared instance, which Set overwrites
 * together so that no old value stays.
 */
namespace Net;

/// <summary>The match server that the game server named.</summary>
public sealed class ServerInfo : Singleton<ServerInfo>
{
    ServerInfo() { }

    public int matchUID,
        matchServerIndex;
    public string svrAdress = "";
    public ushort svrPort;

    public void Set(int matchUID, int matchServerIndex, string svrAdress, ushort svrPort) =>
        (this.matchUID, this.matchServerIndex, this.svrAdress, this.svrPort) = (matchUID, matchServerIndex, svrAdress, svrPort);
}
