/// <summary>The older form of the server list, kept in the same document.</summary>
public sealed class ServerConfig
{
    public sealed class ServerData
    {
        public string? type,
            serverAddress,
            serverPort;

        // Nothing in the game uses this.
        public bool IsValid() => !string.IsNullOrEmpty(serverAddress) && !string.IsNullOrEmpty(serverPort);
    }

    public string? selectedConfig;
    public List<ServerData>? serverList;
    ServerData? selServer;

    public ServerData? GetServer(string? type) => serverList?.Find(s => s.type != null && s.type == type);

    public ServerData? GetServer() => selServer ??= GetServer(selectedConfig);

    public string? GetServerIP() => GetServer()?.serverAddress;

    public ushort GetServerPort() => GetServer() is { } server ? ushort.Parse(server.serverPort ?? "") : (ushort)0;
}
