/*
 * Plays the whole game headlessly with seeded random input and reports the faults it meets. Run
 * reads the arguments and makes a temporary home. The static Play then sets up the client's global
 * state, starts the servers in a separate copy of the game and runs the loop. Each turn of the
 * loop interferes, acts, pauses and checks, and gestures count themselves in acts through Note.
 * Gestures and waits go through Frames, which steps the game and then the servers. The servers
 * must have started before their ports are read, and the client is released before they end.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Net;

namespace Bench.Hands;

/// <summary>
/// Someone who presses, drags and types at random all over the game, without a window and against the real servers, while
/// connections break, servers fall silent and days pass. Run it as "hands N [SEED]".
/// </summary>
public sealed partial class RandomHands
{
    /// <summary>
    /// Seconds of the game in one step, so 25 steps make a second.
    /// </summary>
    const float frame = 0.04f;
    const int reportEvery = 5000;

    static readonly DateTime firstDay = new(2026, 4, 1, 9, 0, 0, DateTimeKind.Utc);
    /// <summary>
    /// Escape is left out because Act gives it a share of its own.
    /// </summary>
    static readonly Key[] keys = [.. Enum.GetValues<Key>().Where(static key => key is not (Key.None or Key.Escape))];
    /// <summary>
    /// Enter stands here twice, so it is drawn two times in eight.
    /// </summary>
    static readonly Key[] commonKeys = [Key.Enter, Key.Enter, Key.Space, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down];
    /// <summary>
    /// Chosen to upset parsing, layout and storage: a number too large for 64 bits, unclosed
    /// markup, a broken format string, a quote that ends an SQL text, wildcards, characters outside
    /// the basic plane and a very long line.
    /// </summary>
    static readonly string[] texts =
    [
        "",
        " ",
        "a",
        "0",
        "-1",
        "7",
        "2500",
        "99999999999999999999",
        "Manager1",
        "<b>Ace</b>",
        "<size=900>x",
        "{0} {1",
        "'; --",
        "%_\\",
        "야구단",
        "野球クラブ",
        "\U0001F600\U0001F600",
        new('W', 300),
    ];

    /// <summary>From this act on the whole log is printed: for a second run with the seed of a fault.</summary>
    static int tracesFrom = int.MaxValue;

    /// <summary>
    /// Curiosity draws from this same generator, so one more or one fewer draw anywhere changes all
    /// later choices of a seed.
    /// </summary>
    readonly Random random;
    readonly Curiosity curiosity;
    readonly Findings findings;
    readonly SeparateGame servers;
    readonly Action<float> stepServers;
    readonly Action<string> print;
    /// <summary>
    /// Raised by Note alone in the code here; a turn of the loop can add more than one.
    /// </summary>
    int acts,
        presses;

    RandomHands(string home, int seed, SeparateGame servers, Action<string> print, int comparesEvery)
    {
        (this.servers, this.print, this.comparesEvery) = (servers, print, comparesEvery);
        random = new(seed);
        curiosity = new(random);
        findings = new(print);
        // The findings must exist before the servers start, because Start is handed their Fault as
        // the receiver of errors.
        Action<string> onError = findings.Fault;
        stepServers = servers.Get(() => SteppedServers.Start(home, onError));
    }

    [Command(
        "hands",
        "N [SEED [LOG-FROM]]: random presses, keys and texts in all scenes, with broken connections, silent servers and skipped days"
    )]
    static int Run(string[] args) => Run(args, 0);

    static int Run(string[] args, int comparesEvery)
    {
        // The command's own name is args[0], so N is looked for at 1. Without arguments it plays
        // 10,000 acts with seed 1.
        int count = args.Length > 1 ? int.Parse(args[1]) : 10_000,
            seed = args.Length > 2 ? int.Parse(args[2]) : 1;
        if (args.Length > 3)
            tracesFrom = int.Parse(args[3]);
        string home = Directory.CreateTempSubdirectory("pennant-bench").FullName;
        try
        {
            // The exit code is 1 as soon as there was a single fault, so a script can rely on it.
            return Play(home, count, seed, Console.WriteLine, comparesEvery).faults > 0 ? 1 : 0;
        }
        finally
        {
            Directory.Delete(home, true);
        }
    }

    /// <summary>Plays from the first start of the game; says how many different faults it met, and in which scenes it has been.</summary>
    public static (int faults, string[] scenes) Play(string home, int count, int seed, Action<string> print, int comparesEvery = 0)
    {
        Directory.CreateDirectory(home);
        (Host.dataFolder, Host.platform) = (home, new HeadlessPlatform());
        Prefs.file = Path.Combine(home, "preferences.json");
        Engine.Log.enabled = false;
        Clock.Reset(firstDay);
        Chance.Play.Seed(seed);
        // The two generators get neighbouring seeds, 1 and 2 for seed 1, so that they don't run in
        // step.
        Chance.Show.Seed(seed + 1);
        AppConfig.Setting();
        // Disposed when the method is left, which is after the finally block below has ended the
        // servers inside it.
        using var servers = new SeparateGame($"servers {seed}", firstDay);
        var hands = new RandomHands(home, seed, servers, print, comparesEvery);
        // Start, called by the constructor above, has written this file into the same home; read
        // any earlier, it would not be there.
        ServerPorts.current = ServerPorts.Read(home)!;
        Engine.Log.written += hands.OnLog;
        try
        {
            hands.Play(count);
        }
        finally
        {
            // The event is static: left subscribed, these hands would go on hearing the log of the
            // next play.
            Engine.Log.written -= hands.OnLog;
            NetworkManager.Inst.Release();
            servers.Do(SteppedServers.End);
        }
        return (hands.findings.faultCount, hands.findings.scenes);
    }

    void Play(int count)
    {
        var clock = Stopwatch.StartNew();
        AppScene.Load(SceneType.LogoScene, true);
        // The count is a lower bound, as the last turn may add two acts. For the same reason a
        // report may come late, at act 5001, say; the next is still due at 10000.
        for (int reportAt = reportEvery; acts < count; )
        {
            Interfere();
            Act();
            Pause();
            WatchTheWay();
            Compare();
            if (acts < reportAt)
                continue;
            reportAt += reportEvery;
            // Each comparison leaves a copy of the game behind, so the memory grows with their number.
            string memory = $"{GC.GetTotalMemory(true) >> 20} MB with what {comparisons} comparisons left";
            print($"{acts} acts in {clock.Elapsed.TotalSeconds:0} s, {findings.faultCount} faults, {memory}");
        }
        findings.Summarize();
        print($"{acts} acts, {presses} of them presses, on {curiosity.controlsUsed} controls; {Clock.realTime / 3600:0.0} hours of play");
        print($"{cuts} broken connections, {silentTimes} silences of the servers, {lostAnswers} answers lost with them");
        print($"{comparisons} comparisons with a new start, differences {differences.Count}");
        print($"{days} days skipped, {waysHome} ways back to the lobby");
    }

    void Act()
    {
        var targets = Target.FindAll();
        // Films and loading pages would use up the acts.
        for (int second = 0; second < 3 && targets.Count == 0; second++)
        {
            Wait(1);
            targets = Target.FindAll();
        }
        // One draw falls through the cases in order. With a text field focused, 70 in 100 type.
        // Otherwise 75 try an errand, and if none is run the same number goes on to the next
        // cases: a 40 then uses a target, or presses anywhere when there are no targets.
        int kind = random.Next(100);
        if (InputField.focused != null && kind < 70)
            Type(random.Next(2) == 0 ? $"Name{random.Next(1000)}" : Any(texts));
        else if (kind < 75 && RunErrand(targets))
            return;
        else if (kind < 88 && targets.Count > 0)
            Use(curiosity.Choose(targets));
        else if (kind < 90)
            Press("anywhere", Anywhere());
        else if (kind < 92)
            Drag("anything", Anywhere(), Anywhere());
        else if (kind < 96)
            Strike(random.Next(2) == 0 ? Any(commonKeys) : Any(keys));
        else
            Strike(Key.Escape);
    }

    /// <summary>
    /// The wait lasts at most a second of the game, and the press follows even if the place still
    /// ignores it. Without an event system nothing is waited for.
    /// </summary>
    void Use(Target target)
    {
        // Most people wait until a popup takes presses.
        if (random.Next(8) > 0)
            Until(() => EventSystem.current?.IgnoresPress(target.gameObject, target.at) != true, 1);
        if (target.isOnlyDragged || random.Next(30) == 0)
            Drag(target.name, target.at, Anywhere());
        else
            Press(target.name, target.at, random.Next(30) == 0 ? 30 : 1);
        // The first press may have changed the screen, so this one hits whatever is there now, as
        // an impatient double press would.
        if (random.Next(20) == 0)
            Press("the same place again", target.at);
    }

    T Any<T>(IReadOnlyList<T> all) => all[random.Next(all.Count)];

    Vector2 Anywhere() => new Vector2(random.NextSingle(), random.NextSingle()) * Host.canvasSize;

    /// <summary>
    /// Counts an act and logs it; Tell alone logs under the number of the act before.
    /// </summary>
    void Note(string what)
    {
        acts++;
        Tell(what);
    }

    void Tell(string what)
    {
        findings.Step($"{acts}. {what}");
        if (acts >= tracesFrom)
            print($"{acts}. {what}");
    }

    /// <summary>
    /// The finger stays down for this many frames, so 30 make a long press of 1.2 seconds. The
    /// frame after the release lets the game react before the next act.
    /// </summary>
    void Press(string name, Vector2 at, int frames = 1)
    {
        Note($"press {name}");
        presses++;
        Input.PointerMoved(at);
        Input.FingerDown(0, at);
        Frames(frames);
        Input.FingerUp(0, at);
        Frames(1);
    }

    void Drag(string name, Vector2 from, Vector2 to)
    {
        const int moves = 4;
        Note($"drag {name}");
        Input.FingerDown(0, from);
        // The finger passes the quarters of the way, 0.25 to 1, with a frame before each. Without
        // the cast the division would give 0 until the last move.
        for (int i = 1; i <= moves; i++)
        {
            Frames(1);
            Input.FingerMoved(0, Vector2.Lerp(from, to, i / (float)moves));
        }
        Frames(1);
        Input.FingerUp(0, to);
        Frames(1);
    }

    void Strike(Key key)
    {
        Note($"key {key}");
        curiosity.LoseTrack();
        Input.KeyDown(key);
        Frames(1);
        Input.KeyUp(key);
    }

    /// <summary>
    /// Counts as two acts, since Strike notes the closing Enter as well.
    /// </summary>
    void Type(string text)
    {
        Note($"type '{text[..Math.Min(text.Length, 30)]}'");
        // One time in four the old text stays. Otherwise up to 12 characters are deleted, fewer
        // when the field is empty or loses the focus, so a longer text keeps its rest.
        for (int left = random.Next(4) == 0 ? 0 : 12; left > 0 && InputField.focused is { text.Length: > 0 }; left--)
        {
            Input.KeyDown(Key.Backspace);
            Input.KeyUp(Key.Backspace);
            Frames(1);
        }
        foreach (char character in text)
            Input.Type(character);
        Frames(1);
        Strike(Key.Enter);
    }

    /// <summary>Between two acts: often until the screen has settled, sometimes not at all.</summary>
    void Pause()
    {
        if (random.Next(10) > 0)
        {
            Frames(2);
            Until(static () => !isWaiting, longestWait);
            // A longer look of 50 frames, two seconds, comes one time in four in a match and one
            // in twenty elsewhere; otherwise 0 to 5 frames pass.
            Frames(random.Next(isInMatch ? 4 : 20) == 0 ? 50 : random.Next(6));
        }
        findings.LookAround();
    }

    /// <summary>False when it has not happened within this many seconds of the game, or the game has been quit.</summary>
    bool Until(Func<bool> holds, double seconds)
    {
        for (double end = Clock.preciseRealTime + seconds; Clock.preciseRealTime < end && !Host.isQuitting; Frames(1))
            if (holds())
                return true;
        // Asked once more, because the last frame may have brought it about after the loop's last
        // check.
        return holds();
    }

    /// <summary>
    /// Fractions of a frame are dropped; one second gives 25 frames.
    /// </summary>
    void Wait(float seconds) => Frames((int)(seconds / frame));

    /// <summary>
    /// Neither the game nor the servers are stepped while it sleeps for a download or a connection.
    /// After that the game goes first in each frame and the servers follow. A count of 0 steps
    /// nothing.
    /// </summary>
    void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Downloads and new connections take real time.
            while (WebRequest.isFetching || NetworkManager.Inst.isConnecting)
                Thread.Sleep(1);
            World.Step(frame);
            StepServers();
            WatchTheWaiting();
        }
    }
}
