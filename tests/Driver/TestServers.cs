using Engine;
using Server;
using Server.Content;

namespace Tests.Driver;

/// <summary>All servers of a home, stepped by the test; the client is told their ports.</summary>
sealed class TestServers : IDisposable
{
    readonly ContentServer content;
    public readonly Servers servers;

    public TestServers(string home)
    {
        content = new ContentServer(Assets.root);
        new ServerPorts(0, 0, 0, content.port).Write(home);
        servers = Servers.Start(home);
        ServerPorts.current = ServerPorts.Read(home)!;
    }

    bool isGameOver;

    /// <summary>Like a stopped process: connections are made, and nobody answers.</summary>
    public bool standsStill;

    public Db db => servers.db;

    public void Step()
    {
        if (!isGameOver && !standsStill)
            servers.Step();
    }

    /// <summary>Nobody answers the game any more; its content is still there.</summary>
    public void StopGame()
    {
        isGameOver = true;
        servers.Dispose();
    }

    /// <summary>The content server is away; the others stay.</summary>
    public void StopContent() => content.Dispose();

    public void Dispose()
    {
        NetworkManager.Inst.Release();
        if (!isGameOver)
            servers.Dispose();
        content.Dispose();
        Tarq.Asset.Bundles.Clear();
    }
}
