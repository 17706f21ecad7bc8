using Bench.Hands;
using Engine;
using Match;

namespace Bench.Relay;

/// <summary>Gives all the orders that the panels of a match offer, with keys and a finger, at any moment and often too many of them.</summary>
sealed class RestlessUser(int seed)
{
    const int finger = 3,
        longestPress = 60,
        longestInterest = 700;

    /// <summary>Of the orders that he gives, those that the state of the match doesn't ask for.</summary>
    const double misplacedShare = 0.15;

    sealed record Order(string what, params Key[] keys);

    static readonly Order pause = new("pause", Key.P),
        walk = new("intentional walk", Key.I);

    static readonly Order[] atBat =

        [
            new("steal", Key.Digit1, Key.Digit2, Key.Digit3),
            new("steal", Key.Digit1, Key.Digit2, Key.Digit3),
            new("bunt", Key.A, Key.D),
            new("auto contact", Key.T),
            new("swing", Key.Space),
        ],
        onMound =

        [
            new("pick-off", Key.Digit1, Key.Digit2, Key.Digit3),
            new("catcher's lead", Key.T),
            new("pitch", Key.Space),
            new("choice of a pitch", Key.Q, Key.W, Key.E, Key.A, Key.S, Key.D),
        ],
        running =

        [
            new("run on", Key.Digit2, Key.Digit3, Key.Digit4),
            new("run back", Key.Q, Key.W, Key.E),
            new("all on", Key.D),
            new("all back", Key.A),
        ],
        throwing = [new("throw", Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4), new("throw to the relay man", Key.Space)];

    readonly Random chance = new(seed);
    readonly List<(int at, Action act)> later = [];
    int step,
        playSteps;

    /// <summary>Some plays are full of orders, others are left alone.</summary>
    double zeal = 1;

    /// <summary>How many orders of each kind he has given.</summary>
    public readonly Dictionary<string, int> counts = [];

    readonly Queue<string> last = [];

    /// <summary>For whoever looks into a fault.</summary>
    public string lastOrders => $" after {string.Join("; ", last)}";

    bool Sometimes(double share) => chance.NextDouble() < share;

    /// <summary>The steps after which he does what a state needs of him: mostly soon, but he also lets a countdown run out.</summary>
    public int ChooseDelay() => Sometimes(0.05) ? 3000 : chance.Next(5, Sometimes(0.3) ? 400 : 60);

    public void Step(GameManager match)
    {
        step++;
        foreach (var (_, act) in later.FindAll(due => due.at <= step))
            act();
        later.RemoveAll(due => due.at <= step);
        var state = match.GetGameState();
        if (state is GameStateType.GameEnd or GameStateType.GameExit)
            return;
        if (match.gameInfo.pause || state == GameStateType.Pause)
            UsePause(match, state);
        else
            Play(match, state);
    }

    void Play(GameManager match, GameStateType state)
    {
        // Two who never let go would keep a runner between two bases for ever.
        playSteps = state == GameStateType.Control ? playSteps + 1 : 0;
        if (playSteps > longestInterest)
            return;
        bool isBatting = match.attackTeam.isMyTeam;
        if (state == GameStateType.Ready2Hit)
        {
            if (Sometimes(0.05))
                zeal = chance.Next(4) switch
                {
                    0 => 0,
                    1 => 0.3,
                    2 => 1,
                    _ => 3,
                };
            if (Sometimes(0.001))
                Give(pause, state);
            if (Sometimes(0.0015) && !isBatting)
                Give(walk, state);
        }
        bool isPitching = state is GameStateType.Ready2Hit or GameStateType.ThrowRelease or GameStateType.ThrowWait;
        bool isBeforePlay = isPitching || state is GameStateType.ThrowStart or GameStateType.Throw;
        bool isInPlay = state is GameStateType.ThrowEnd or GameStateType.Hit or GameStateType.Control or GameStateType.Hold;
        if (!Sometimes(zeal * (isInPlay || isPitching ? 0.04 : 0.01)))
            return;
        var orders = isBeforePlay != Sometimes(misplacedShare) ? (isBatting ? atBat : onMound) : (isBatting ? running : throwing);
        Give(orders[chance.Next(orders.Length)], state);
    }

    /// <summary>He wanders through the menus, and sometimes substitutes somebody.</summary>
    void UsePause(GameManager match, GameStateType state)
    {
        if (!match.gameInfo.pause && Sometimes(0.01))
            Give(pause, state);
        if (!Sometimes(0.08) || Input.touches.Any(static touch => touch.fingerId == finger))
            return;
        var targets = Target.FindAll().FindAll(static target => IsOfPause(target.name) && !target.name.EndsWith("GiveUp"));
        if (targets.Count == 0)
            return;
        var target = targets[chance.Next(targets.Count)];
        Note(target.name, state);
        Input.FingerDown(finger, target.at);
        later.Add((step + 2, () => Input.FingerUp(finger, target.at)));
    }

    static bool IsOfPause(string name) => name.Contains("GamePauseUI") || name.Contains("PlayerChangeUI") || name.Contains("GameOptionUI");

    void Give(Order order, GameStateType state)
    {
        var key = order.keys[chance.Next(order.keys.Length)];
        if (Input.IsHeld(key))
            return;
        counts[order.what] = counts.GetValueOrDefault(order.what) + 1;
        Note($"{order.what} {key}", state);
        Input.KeyDown(key);
        later.Add((step + chance.Next(1, order.what == "bunt" ? longestPress : 5), () => Input.KeyUp(key)));
    }

    void Note(string what, GameStateType state)
    {
        last.Enqueue($"{state} {what}");
        if (last.Count > 5)
            last.Dequeue();
    }
}
