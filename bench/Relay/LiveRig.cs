using Match;

namespace Bench.Relay;

/// <summary>
/// The servers and real clients, each in a copy of the game, stepped in turn on one clock. Only the sockets between them take real time: on
/// a busy machine a packet may come a step later, and the match of a seed takes another course.
/// </summary>
public sealed class LiveRig : IDisposable
{
    /// <summary>A person at his client, whose way to the relay leads through a proxy.</summary>
    public sealed record Person(SeparateGame game, LagProxy line)
    {
        public int account => game.Get(static () => UserInfo.Inst.accountID);
        public GameStateType state => (GameStateType)game.Get(static () => (int)LiveClient.state);
        public bool isOver => state == GameStateType.GameEnd;

        /// <summary>Also before the match.</summary>
        public bool hasLeft => state == GameStateType.None;
        public bool isInLobby => game.Get(static () => LiveClient.isInLobby);
        public int turnCount => game.Get(static () => LiveClient.current.turns.Count);
        public string[] turns => game.Get(static () => LiveClient.current.turns.ToArray());
        public string[] corrections => game.Get(static () => LiveClient.current.corrections.ToArray());
        public string orders => game.Get(static () => LiveClient.current.orders);
        public string boxScore => game.Get(static () => LiveClient.boxScore);

        /// <summary>What the watcher has found, but for faults of the picture only.</summary>
        public string[] faults => game.Get(static () => LiveClient.current.Faults(onlyLooks: false));
        public string[] flaws => game.Get(static () => LiveClient.current.Faults(onlyLooks: true));

        /// <summary>Only of a client that has been told to watch its picture.</summary>
        public string[] jumps => game.Get(static () => LiveClient.current.jumps);
    }

    public const float stepSeconds = 0.02f;

    /// <summary>The proxies step twice in each step of the game.</summary>
    const int proxyMilliseconds = 10;

    /// <summary>The relay tells whole numbers.</summary>
    const int staminaRounding = 2;

    static readonly DateTime start = new(2026, 4, 1, 9, 0, 0, DateTimeKind.Utc);

    readonly string home = Directory.CreateTempSubdirectory("pennant-").FullName;
    readonly Func<string, DateTime, SeparateGame> newGame;
    readonly int seed;
    readonly Random jitter;

    public readonly SeparateGame server;
    public readonly List<Person> persons = [];

    /// <summary>From one client to the other, in milliseconds. Each packet takes up to a third more or less.</summary>
    public int delay { get; init; }

    /// <summary>His program stands still, and his connection stays open.</summary>
    public Person? frozen { get; set; }

    /// <summary>Runs after each step.</summary>
    public Action? meanwhile { get; set; }
    public int gamePort => server.Get(static () => LiveServer.current.servers.ports.game);
    public int relayPort => server.Get(static () => LiveServer.current.servers.ports.match);
    public double seconds { get; private set; }
    public string[] turns => server.Get(static () => LiveServer.current.turns.ToArray());
    public string boxScore => server.Get(static () => LiveServer.current.boxScore);

    public LiveRig(int seed, Func<string, DateTime, SeparateGame> newGame)
    {
        (this.seed, this.newGame, jitter) = (seed, newGame, new(seed));
        server = newGame($"servers {seed}", start);
        string folder = home;
        server.Do(() => LiveServer.Start(folder));
    }

    /// <summary>A new person, signed in on the game server.</summary>
    public Person Enter()
    {
        string name = $"person {seed} {persons.Count}",
            folder = Path.Combine(home, name);
        var line = new LagProxy(() => relayPort, LegSteps);
        var person = new Person(newGame(name, start), line);
        var (port, linePort, botSeed) = (gamePort, line.port, seed * 10 + persons.Count);
        person.game.Do(() => LiveClient.Start(folder, port, linePort, botSeed));
        persons.Add(person);
        RunUntil("the login", () => person.game.Get(static () => LiveClient.current.isSignedIn));
        return person;
    }

    /// <summary>Between one client and the relay.</summary>
    int LegSteps() => (int)Math.Round(delay / 2.0 * (1 + (jitter.NextDouble() * 2 - 1) / 3) / proxyMilliseconds);

    /// <param name="guest">His account; 0 for a computer manager.</param>
    /// <param name="innings">0 for a simulated match.</param>
    public void StartFriendly(Person host, int guest, int innings)
    {
        int hostID = host.account;
        host.game.Do(() => LiveClient.current.innings = innings);
        server.Do(() => LiveServer.current.OpenFriendly(hostID, guest));
    }

    public void Step()
    {
        foreach (var person in persons)
        {
            if (person != frozen)
                person.game.Do(LiveClient.Frame);
            person.line.Step();
        }
        server.Do(static () => LiveServer.current.Step());
        foreach (var person in persons)
            person.line.Step();
        seconds += stepSeconds;
        meanwhile?.Invoke();
    }

    /// <param name="mostSeconds">On the game's clock.</param>
    public void RunUntil(string what, Func<bool> holds, double mostSeconds = 600)
    {
        for (double end = seconds + mostSeconds; !holds(); Step())
        {
            if (seconds < end)
                continue;
            string states = string.Join(", ", persons.Select(static person => person.state));
            string step = server.Get(static () => LiveServer.current.step);
            throw new TimeoutException(
                $"Waited for {what}: the referee is at {step}, the clients in {states}.\n{string.Join('\n', Faults())}"
            );
        }
    }

    public void PlayToEnd(params Person[] players) =>
        RunUntil("the end", () => Array.TrueForAll(players, static person => person.isOver), mostSeconds: 2 * 60 * 60);

    /// <summary>Everybody waits for the same pitch.</summary>
    public bool isBeforePitch =>
        server.Get(static () => LiveServer.current.step) == $"{Server.Referee.Step.Ready2Hit}"
        && persons.TrueForAll(static person => person.state == GameStateType.Ready2Hit);

    /// <summary>
    /// Score, outs, runners, count, batter or the pitchers' stamina that a client has otherwise than the referee. Ask only before a pitch.
    /// </summary>
    public string[] Disagreements()
    {
        string referee = server.Get(static () => LiveServer.current.standing);
        int[] stamina = server.Get(static () => LiveServer.current.stamina);
        return
        [
            .. persons
                .Select(static (person, i) => (i, own: person.game.Get(static () => LiveClient.standing)))
                .Where(client => client.own != referee)
                .Select(client => $"client {client.i} has {client.own}, the referee {referee}"),
            .. persons
                .Select(static (person, i) => (i, own: person.game.Get(static () => LiveClient.stamina)))
                .Where(client => client.own.Zip(stamina).Any(static pair => Math.Abs(pair.First - pair.Second) > staminaRounding))
                .Select(client =>
                    $"client {client.i} has the stamina {string.Join(' ', client.own)}, the referee {string.Join(' ', stamina)}"
                ),
        ];
    }

    /// <summary>Broken rules and errors, of the servers and all clients.</summary>
    public string[] Faults() =>
        [
            .. server.Get(static () => LiveServer.current.errors.ToArray()),
            .. persons.SelectMany(static (person, i) => person.faults.Select(fault => $"client {i}, {fault}")),
        ];

    public void Dispose()
    {
        foreach (var (game, line) in persons)
        {
            game.Do(static () => LiveClient.current.End());
            game.Dispose();
            line.Dispose();
        }
        server.Do(static () => LiveServer.current.End());
        server.Dispose();
        Directory.Delete(home, true);
    }
}
