using System.Diagnostics;
using Match;

namespace Bench.Relay;

/// <summary>
/// Live matches whose clients lose their connection at any moment, one of them or both, also while they are coming back. At each pitch
/// both must stand where the referee does.
/// </summary>
sealed class CutBench
{
    /// <summary>From one cut to the next, on the game's clock.</summary>
    const int mostSecondsBetween = 60;

    /// <summary>No step of two players who never dawdle takes so long: the referee has waited for somebody in vain.</summary>
    const double longestStep = Server.Referee.stepSeconds - 5;

    readonly LiveRig rig;
    readonly Random chance;
    readonly HashSet<string> faults = [];
    string lastCut = "before the first cut",
        step = "";
    double stepStart;
    int cuts;

    [Command(
        "cuts",
        "N [FIRST-SEED] [DELAY-MS]: N live matches whose clients are cut off at any moment, and have to come back to the same turn"
    )]
    static int Run(string[] args)
    {
        int Number(int at, int otherwise) => args.Length > at ? int.Parse(args[at]) : otherwise;
        int broken = Enumerable.Range(Number(2, 1), Number(1, 2)).Count(seed => !Play(seed, Number(3, 60)));
        Console.WriteLine($"broken {broken}");
        return broken == 0 ? 0 : 1;
    }

    static bool Play(int seed, int delay)
    {
        var clock = Stopwatch.StartNew();
        using var rig = new LiveRig(seed, static (name, start) => new(name, start)) { delay = delay };
        var bench = new CutBench(rig, seed);
        bench.Play();
        Console.WriteLine(
            $"seed {seed}: {bench.cuts} cuts, {rig.turns.Length} turns to {rig.turns.LastOrDefault()}; {bench.faults.Count} faults; "
                + $"{rig.seconds / 60:0} minutes of play in {clock.Elapsed.TotalSeconds:0} s"
        );
        foreach (string fault in bench.faults)
            Console.WriteLine($"    {fault}");
        return bench.faults.Count == 0;
    }

    CutBench(LiveRig rig, int seed) => (this.rig, chance) = (rig, new(seed));

    bool isOver => step == $"{Server.Referee.Step.End}";
    string states => string.Join(", ", rig.persons.Select(static person => person.state));

    void Play()
    {
        rig.StartFriendly(rig.Enter(), rig.Enter().account, innings: 9);
        rig.meanwhile = Watch;
        try
        {
            rig.RunUntil("the first pitch", () => rig.isBeforePitch);
            while (!isOver)
            {
                double next = rig.seconds + chance.NextDouble() * mostSecondsBetween;
                rig.RunUntil("the next cut", () => rig.seconds >= next || isOver);
                if (!isOver)
                    Cut();
            }
            rig.RunUntil("the end", () => rig.persons.TrueForAll(static person => person.isOver || person.state == GameStateType.None));
        }
        catch (TimeoutException e)
        {
            faults.Add($"{lastCut}: {e.Message}");
        }
        // That is how a client notes an answer that was lost with its connection.
        faults.UnionWith(rig.Faults().Where(static fault => !fault.Contains("Packet force unlock")));
    }

    void Cut()
    {
        int[] cut = chance.Next(4) == 0 ? [0, 1] : [chance.Next(2)];
        lastCut = $"cut {++cuts} at {rig.seconds:0.0} s, client {string.Join(" and ", cut)}, referee at {step}, clients in {states}";
        foreach (int i in cut)
            rig.persons[i].line.Cut();
    }

    void Watch()
    {
        string now = rig.server.Get(static () => LiveServer.current.step);
        if (now != step)
            (step, stepStart) = (now, rig.seconds);
        if (rig.seconds - stepStart > longestStep && !isOver)
            faults.Add($"{lastCut}: the referee stays at {step}, the clients in {states}");
        if (rig.isBeforePitch)
            faults.UnionWith(rig.Disagreements().Select(difference => $"{lastCut}: {difference}"));
    }
}
