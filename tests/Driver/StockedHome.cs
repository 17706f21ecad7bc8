using Engine;
using Server;

namespace Tests.Driver;

/// <summary>
/// A new home that has its computer managers already. Creating them takes longer than most tests do, so it is done once for each
/// date, and every test gets a copy of that database.
/// </summary>
static class StockedHome
{
    const string file = "server.db";

    static readonly Dictionary<DateTime, byte[]> databases = [];

    /// <summary>Call it before the servers of the home start.</summary>
    public static void Make(string home, DateTime utcNow)
    {
        if (!databases.TryGetValue(utcNow, out var database))
            databases[utcNow] = database = Create(utcNow);
        Directory.CreateDirectory(home);
        File.WriteAllBytes(Path.Combine(home, file), database);
    }

    /// <summary>Starts the servers of such a home on the test's own date.</summary>
    public static Servers Start(string home)
    {
        Make(home, Clock.utcNow);
        return Servers.Start(home);
    }

    static byte[] Create(DateTime utcNow)
    {
        string home = Directory.CreateTempSubdirectory("pennant-").FullName;
        try
        {
            using var game = new GameCopy("servers", utcNow);
            game.Do(() =>
            {
                ServerSide.Start(home);
                ServerSide.servers.Run((Probe p) => Managers.CreateIfMissing(p.db));
            });
            EngineTest.None(game.Get(() => ServerSide.End()));
            return File.ReadAllBytes(Path.Combine(home, file));
        }
        finally
        {
            Directory.Delete(home, true);
        }
    }
}
