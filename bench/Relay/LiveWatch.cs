namespace Bench.Relay;

/// <summary>
/// Watches a live match: the referee must never wait for somebody in vain, and at each pitch both clients must stand where he does. It
/// can also cut their connections at any moment, one of them or both, even while they are coming back. Whoever stays cut off for so long
/// that he finds the lobby goes on with the match from there.
/// </summary>
sealed class LiveWatch
{
    /// <summary>From one cut to the next, on the game's clock.</summary>
    const int mostSecondsBetween = 60;

    /// <summary>Longer than a client tries to get back.</summary>
    const int stepsOfOutage = 600;
    const double secondsInLobby = 5;

    /// <summary>A step that the referee has ended himself is nearly as long.</summary>
    const double tolerance = 2;

    readonly LiveRig rig;
    readonly Random chance;
    readonly bool isCutting;
    string lastCut = "",
        step = "";
    double stepStart,
        nextCut = double.MaxValue;

    /// <summary>When those who are in the lobby go on.</summary>
    readonly Dictionary<LiveRig.Person, double> returns = [];

    public readonly HashSet<string> faults = [];
    public int cuts { get; private set; }
    public int returnsFromLobby { get; private set; }

    /// <summary>The match has stood still.</summary>
    public int standstills { get; private set; }

    public LiveWatch(LiveRig rig, int seed, bool isCutting)
    {
        (this.rig, chance, this.isCutting) = (rig, new(seed), isCutting);
        rig.meanwhile = Look;
    }

    public bool isOver => step == $"{Server.Referee.Step.End}";
    string states => string.Join(", ", rig.persons.Select(static person => person.state));

    void Look()
    {
        string now = rig.server.Get(static () => LiveServer.current.step);
        if (now != step)
            (step, stepStart) = (now, rig.seconds);
        bool isPause = step == $"{Server.Referee.Step.Pause}";
        double longest = (isPause ? Server.Referee.longStepSeconds : Server.Referee.stepSeconds) - tolerance;
        if (rig.seconds - stepStart > longest && !isOver && faults.Add($"{lastCut}the referee stays at {step}, the clients in {states}"))
            standstills++;
        if (rig.isBeforePitch)
        {
            faults.UnionWith(rig.Disagreements().Select(difference => lastCut + difference));
            if (isCutting && nextCut == double.MaxValue)
                nextCut = DrawNextCut();
        }
        if (rig.seconds >= nextCut && !isOver)
            Cut();
        if (isCutting && !isOver)
            foreach (var person in rig.persons)
                ReturnFromLobby(person);
    }

    void ReturnFromLobby(LiveRig.Person person)
    {
        if (!person.isInLobby)
            returns.Remove(person);
        else if (!returns.TryAdd(person, rig.seconds + secondsInLobby) && rig.seconds >= returns[person])
        {
            person.game.Do(static () => LiveClient.current.GoOn());
            returns[person] = rig.seconds + secondsInLobby;
            returnsFromLobby++;
        }
    }

    void Cut()
    {
        int[] cut = chance.Next(4) == 0 && rig.persons.Count > 1 ? [0, 1] : [chance.Next(rig.persons.Count)];
        bool isOutage = chance.Next(6) == 0;
        lastCut = $"cut {++cuts} at {rig.seconds:0.0} s, client {string.Join(" and ", cut)}, referee at {step}, clients in {states}: ";
        foreach (int i in cut)
            if (isOutage)
                rig.persons[i].line.BreakDown(stepsOfOutage);
            else
                rig.persons[i].line.Cut();
        nextCut = DrawNextCut();
    }

    double DrawNextCut() => rig.seconds + chance.NextDouble() * mostSecondsBetween;
}
