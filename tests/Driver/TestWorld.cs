using Engine;

namespace Tests.Driver;

/// <summary>
/// The servers of one home and players with clients of their own, each in a realm. They take turns: a frame of one player is
/// a frame of all. An error that anyone logs and the test does not take fails it in the end.
/// </summary>
public sealed class TestWorld : IDisposable
{
    public const float frame = 0.02f;

    readonly string home = Path.Combine(Path.GetTempPath(), "pennant-" + Guid.NewGuid().ToString("n"));
    readonly Realm server = new("server");
    readonly List<Player> players = [];
    readonly Action stepServer;

    /// <summary>What else takes its turn with every frame.</summary>
    public Action? meanwhile;

    public TestWorld()
    {
        string folder = home;
        stepServer = server.Run(() => ServerSide.Start(folder));
    }

    /// <summary>A new player, before his first scene. The same name is the same person, with what he has kept.</summary>
    public Player Enter(string name)
    {
        var player = new Player(this, name);
        players.Add(player);
        return player;
    }

    /// <summary>Code for the servers' side, such as a look into the database.</summary>
    public T Server<T>(Func<T> code) => server.Run(code);
    public void Server(Action code) => server.Run(code);

    void StepOthers(Player active)
    {
        foreach (var player in players) if (player != active) player.step();
        meanwhile?.Invoke();
        stepServer();
    }

    public string[] TakeErrors() => [.. server.Run(static () => Errors.Take()), .. players.SelectMany(static p => p.TakeErrors())];

    public void Dispose()
    {
        try
        {
            foreach (var player in players) player.End();
            server.Run(static () => ServerSide.End());
            Assert.Empty(TakeErrors());
        }
        finally
        {
            foreach (var player in players) player.realm.Dispose();
            server.Dispose();
            Directory.Delete(home, true);
        }
    }

    /// <summary>One person with a client. What he does on the screen, and what his client knows, are lambdas that run there.</summary>
    public sealed class Player
    {
        internal readonly Realm realm;
        internal readonly Action step;
        readonly object user;

        internal Player(TestWorld world, string name)
        {
            realm = new(name);
            string home = world.home, folder = Path.Combine(world.home, name);
            Action meanwhile = () => world.StepOthers(this);
            user = realm.Run<object>(() => PlayerSide.Start(home, folder, meanwhile));
            step = realm.Run<Action>(static () => static () => World.Step(frame));
        }

        /// <summary>Uses the screen.</summary>
        public void Do(Action<ScreenUser> acts) => realm.Call(acts, user);
        /// <summary>Looks into the client.</summary>
        public T Get<T>(Func<T> looks) => realm.Run(looks);
        public void Run(Action code) => realm.Run(code);

        public string[] TakeErrors() => realm.Run(static () => Errors.Take());
        internal void End() => realm.Run(static () => PlayerSide.End());
    }
}

/// <summary>What went wrong in this realm.</summary>
static class Errors
{
    static readonly List<string> all = [];

    public static void Listen()
    {
        Log.enabled = false;
        Log.written += static (level, text) => { if (level == LogLevel.Error) all.Add(text); };
    }

    /// <summary>Tables that are still to be made say so; that is not the matter here.</summary>
    public static string[] Take()
    {
        string[] taken = [.. all.Where(static e => !e.Contains("[TBL]") && !e.Contains("VideoClip"))];
        all.Clear();
        return taken;
    }
}
