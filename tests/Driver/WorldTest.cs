namespace Tests.Driver;

/// <summary>A test with servers and players of its own.</summary>
public abstract class WorldTest : IDisposable
{
    protected readonly TestWorld world = new();

    /// <summary>The person at the screen, for what is done in his game.</summary>
    protected static ScreenUser user => OtherSide.user;

    /// <summary>What the servers keep, for what is done on their side.</summary>
    protected static Server.Db db => ServerSide.db;

    protected static Server.Servers servers => ServerSide.servers;

    /// <summary>The account of the only player, on the servers' side.</summary>
    protected static int account => db.One($"SELECT id FROM account WHERE NOT computer", r => r.Int());

    /// <summary>Runs server code as a message of that player would.</summary>
    protected static void As(Action<Probe> work) => servers.Run(work, account);

    public void Dispose() => world.Dispose();
}
