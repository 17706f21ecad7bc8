using System.Diagnostics;

namespace Bench.Relay;

/// <summary>Plays whole live matches between real clients through the relay, and holds each turn against the referee's.</summary>
static class LiveBench
{
    const int shownFlaws = 3;

    [Command(
        "live",
        "N [FIRST-SEED] [DELAY-MS] [1|3|9 INNINGS, 0: SIMULATED] [computer] [idle]: plays N live matches of real clients through the relay"
    )]
    static int Run(string[] args)
    {
        int Number(int at, int otherwise) => args.Length > at && int.TryParse(args[at], out int number) ? number : otherwise;
        int count = Number(1, 2),
            firstSeed = Number(2, 1);
        int broken = Enumerable
            .Range(firstSeed, count)
            .Count(seed => !Play(seed, Number(3, 150), Number(4, 9), args.Contains("computer"), args.Contains("idle")));
        Console.WriteLine($"broken {broken}");
        return broken == 0 ? 0 : 1;
    }

    static bool Play(int seed, int delay, int innings, bool againstComputer, bool isHostIdle)
    {
        var clock = Stopwatch.StartNew();
        using var rig = new LiveRig(seed, static (name, start) => new(name, start)) { delay = delay };
        var host = rig.Enter();
        host.game.Do(() => LiveClient.current.isIdle = isHostIdle);
        rig.StartFriendly(host, againstComputer ? 0 : rig.Enter().account, innings);
        try
        {
            rig.PlayToEnd([.. rig.persons]);
            // A simulated match reports its last turn only as it ends.
            rig.RunUntil("the rewards", () => host.game.Get(static () => LiveClient.match!.hasRelayEnded), mostSeconds: 5);
        }
        catch (TimeoutException e)
        {
            Console.WriteLine($"seed {seed}: {e.Message}");
            return false;
        }
        List<string> faults = [.. rig.Faults()];
        foreach (var (i, person) in rig.persons.Index())
        {
            if (innings > 0)
                faults.AddRange(Differences(rig.turns, person.turns).Take(3).Select(line => $"client {i}, turn: {line}"));
            faults.AddRange(
                Differences(rig.boxScore.Split('\n'), person.boxScore.Split('\n')).Select(line => $"client {i}, box score: {line}")
            );
        }
        string[] corrections = [.. rig.persons.SelectMany(static person => person.corrections)];
        string[] looks = [.. rig.persons.SelectMany(static person => person.flaws)];
        Console.WriteLine(
            $"seed {seed}: {rig.turns.Length} turns to {rig.turns.LastOrDefault()}; {faults.Count} faults, {corrections.Length} plays corrected, {looks.Length} flaws of the picture; "
                + $"{rig.seconds / 60:0} minutes of play in {clock.Elapsed.TotalSeconds:0} s"
        );
        var dropped = rig.persons.SelectMany(static person => person.game.Get(static () => LiveClient.current.dropped.ToArray()));
        var drops = dropped.CountBy(static text => text).Select(static drop => $"{drop.Value} x {drop.Key}");
        foreach (string line in faults.Concat(corrections).Concat(drops).Concat(looks.Take(shownFlaws)))
            Console.WriteLine($"    {line}");
        return faults.Count == 0;
    }

    static IEnumerable<string> Differences(string[] referee, string[] client) =>
        Enumerable
            .Range(0, Math.Max(referee.Length, client.Length))
            .Where(i => referee.ElementAtOrDefault(i) != client.ElementAtOrDefault(i))
            .Select(i => $"{client.ElementAtOrDefault(i)} | referee {referee.ElementAtOrDefault(i)}");
}
