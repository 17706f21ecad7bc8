using Engine;
using Server;
using Server.Content;

namespace Tests.App;

/// <summary>All servers of a home, stepped by the test; the client is told their ports.</summary>
sealed class TestServers : IDisposable
{
    readonly ContentServer content;
    readonly Servers servers;

    public TestServers(string home)
    {
        content = new ContentServer(Assets.root);
        new ServerPorts(0, 0, 0, content.port).Write(home);
        servers = Servers.Start(home);
        ServerPorts.current = ServerPorts.Read(home)!;
    }

    public void Step() => servers.Step();

    /// <summary>The content server is away; the others stay.</summary>
    public void StopContent() => content.Dispose();

    public void Dispose()
    {
        NetworkManager.Inst.Release();
        servers.Dispose();
        content.Dispose();
        Tarq.Asset.Bundles.Clear();
    }
}
